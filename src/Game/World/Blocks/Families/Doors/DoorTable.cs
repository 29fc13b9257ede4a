/*
 * Builds the table of door-like blocks, pairing each number with an AudioDestroy value and a
 * configured block. Declare calls one factory per kind, and each call creates new block objects.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Doors, trapdoors and door guards. The fence gates are among the fences.</summary>
internal static class DoorTable
{
    public static BlockType[] Declare() =>
    [
        new(64, Wood, Door("Oak Door", "wood")),
        new(71, Iron, Door("Iron Door", "iron")),
        new(193, Wood, Door("Spruce Door", "spruce")),
        new(194, Wood, Door("Birch Door", "birch")),
        new(195, Wood, Door("Jungle Door", "jungle")),
        new(196, Wood, Door("Acacia Door", "acacia")),
        new(197, Wood, Door("Dark Oak Door", "dark_oak")),
        new(96, Wood, Trapdoor("Oak Trapdoor", "trapdoor")),
        new(144, Wood, Trapdoor("Dark Oak Trapdoor", "trapdoor")),
        new(167, Iron, Trapdoor("Iron Trapdoor", "iron_trapdoor")),
        new(253, Iron, Guard("Door Guard Block", "door_guard")),
    ];

    /// <summary>
    /// The tile "wood" gives door_wood_upper and door_wood_lower. The upper one must come first,
    /// because the builder draws faces[0] on the upper cell and faces[1] on the main part.
    /// </summary>
    private static Block Door(string name, string tile) =>
        new DoorBlock($"door_{tile}_upper", $"door_{tile}_lower") { name = name };

    /// <summary>
    /// Both wooden trapdoors pass the same tile, so they share a texture.
    /// </summary>
    private static Block Trapdoor(string name, string tile) => new TrapdoorBlock { name = name, unifiedAlphaFaces = tile };

    private static Block Guard(string name, string part) =>
        new DoorGuardBlock { name = name, sharedFace = Face.OfPart($"{part}_side"), front = Face.OfPart($"{part}_front") };
}
