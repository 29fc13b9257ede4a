using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Pistons, and the cell that the plate of an extended piston occupies.</summary>
internal static class PistonTable
{
    public static BlockType[] Declare() =>
    [
        new(29, Wood, new PistonBlock("piston_top_sticky") { name = "Sticky Piston" }),
        new(33, Wood, new PistonBlock("piston_top_normal") { name = "Piston" }),
        new(34, Wood, new PistonHeadBlock { name = "Piston Head" }),
    ];
}
