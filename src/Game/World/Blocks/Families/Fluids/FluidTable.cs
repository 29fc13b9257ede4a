/*
 * Declares water and lava under two ids each. The still kinds differ from the others only in id
 * and name, as both are made by the same helper.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Water and lava.</summary>
internal static class FluidTable
{
    public static BlockType[] Declare() =>
    [
        new(8, Plant, Water("Water")),
        new(9, Plant, Water("Still Water")),
        new(10, Plant, Lava("Lava")),
        new(11, Plant, Lava("Still Lava")),
    ];

    private static Block Water(string name) => new FluidBlock("water_flow") { name = name };

    private static Block Lava(string name) => new FluidBlock("lava_flow") { name = name, isLava = true };
}
