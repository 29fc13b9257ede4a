/*
 * Declares the oak wall sign, whose faces share the planks tile.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

internal static class SignTable
{
    public static BlockType[] Declare() =>
    [
        new(68, Wood, new SignBlock { name = "Oak Wall Sign", unifiedFaces = "planks_oak" }),
    ];
}
