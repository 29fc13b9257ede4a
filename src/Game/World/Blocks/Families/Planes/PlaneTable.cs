/*
 * Declares a detector rail, a ladder and a lily pad, which are all PlaneBlocks and differ in
 * sound, tiles and whether they hang.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Flat blocks on walls and on the ground.</summary>
internal static class PlaneTable
{
    public static BlockType[] Declare() =>
    [
        new(28, Wood, new PlaneBlock(hangs: false, "rail_detector", "rail_normal_turned") { name = "Detector Rail Block" }),
        new(65, Wood, new PlaneBlock(hangs: true, "ladder") { name = "Ladder" }),
        new(111, Plant, new PlaneBlock(hangs: false, "waterlily") { name = "Lily Pad" }),
    ];
}
