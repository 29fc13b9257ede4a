/*
 * Declares water and lava under ids 8 to 11, two ids each. The two entries of a pair differ in id
 * and name but share a tile.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Water and lava.</summary>
internal static class FluidTable
{
    public static BlockType[] Declare() =>
    [
        new(8, Plant, Fluid("Water", "water_flow")),
        new(9, Plant, Fluid("Still Water", "water_flow")),
        new(10, Plant, Fluid("Lava", "lava_flow")),
        new(11, Plant, Fluid("Still Lava", "lava_flow")),
    ];

    private static Block Fluid(string name, string tile) => new FluidBlock { name = name, flowingFace = tile };
}
