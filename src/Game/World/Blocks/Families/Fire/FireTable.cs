/*
 * Declares fire as type 51, with a single block that glows at 15.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Blocks of fire.</summary>
internal static class FireTable
{
    public static BlockType[] Declare() =>
    [
        new(51, Plant, new FireBlock("fire_layer_0") { name = "Fire" }) { Glow = 15 },
    ];
}
