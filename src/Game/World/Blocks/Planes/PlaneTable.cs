/*
 * Lists the flat blocks, each with its number, its material and the names of its pictures.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Flat things on walls and on the ground.</summary>
internal static class PlaneTable
{
    /// <summary>
    /// Makes new block objects on each call, so the results of two calls share none.
    /// </summary>
    public static BlockType[] Declare() =>
    [
        new(28, Wood, new PlaneBlock { name = "Detector Rail Block", horizon = ["rail_detector", "rail_normal_turned"] }),
        new(65, Wood, new PlaneBlock { name = "Ladder", vertical = "ladder" }),
        new(111, Plant, new PlaneBlock { name = "Lily Pad", horizon = ["waterlily"] }),
    ];
}
