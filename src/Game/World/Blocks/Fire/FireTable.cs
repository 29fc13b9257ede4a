/*
 * Declares fire under id 51, with its tile and a glow of 15.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>What burns.</summary>
internal static class FireTable
{
    public static BlockType[] Declare() =>
    [
        new(51, Plant, new FireBlock { name = "Fire", unifiedFace = "fire_layer_0" }) { Glow = 15 },
    ];
}
