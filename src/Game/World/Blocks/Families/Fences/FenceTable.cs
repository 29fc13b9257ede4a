/*
 * Lists fences, gates and walls as block types. Each wooden fence and gate has an id of its own,
 * while the six walls share id 139. The helpers give each block a name and one tile, and the class
 * they choose brings the behaviour: fences and walls join their neighbours, gates open.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Fences, fence gates and walls.</summary>
internal static class FenceTable
{
    public static BlockType[] Declare() =>
    [
        new(85, Wood, Fence("Oak Fence", "planks_oak")),
        new(113, Wood, Fence("Nether Brick Fence", "nether_brick")),
        new(188, Wood, Fence("Spruce Fence", "planks_spruce")),
        new(189, Wood, Fence("Birch Fence", "planks_birch")),
        new(190, Wood, Fence("Jungle Fence", "planks_jungle")),
        new(191, Wood, Fence("Dark Oak Fence", "planks_big_oak")),
        new(192, Wood, Fence("Acacia Fence", "planks_acacia")),

        new(107, Wood, Gate("Oak Fence Gate", "planks_oak")),
        new(183, Wood, Gate("Spruce Fence Gate", "planks_spruce")),
        new(184, Wood, Gate("Birch Fence Gate", "planks_birch")),
        new(185, Wood, Gate("Jungle Fence Gate", "planks_jungle")),
        new(186, Wood, Gate("Dark Oak Fence Gate", "planks_big_oak")),
        new(187, Wood, Gate("Acacia Fence Gate", "planks_acacia")),

        new(139, Stone,
            Wall("Cobblestone Wall", "cobblestone"),
            Wall("Mossy Cobblestone Wall", "cobblestone_mossy"),
            Wall("Sandstone Wall", "sandstone_normal"),
            Wall("Red Sandstone Wall", "sandstone_normal"),
            Wall("Prismarine Wall", "prismarine_rough"),
            Wall("Diorite Wall", "stone_diorite")),
    ];

    /// <summary>
    /// Joining tests the class and not the tile, so a fence added here connects to the others at
    /// once.
    /// </summary>
    private static Block Fence(string name, string tile) => new FenceBlock { name = name, unifiedFaces = tile };

    /// <summary>
    /// Fences and walls both accept the gate's class in Joins, so they connect to gates of any
    /// tile.
    /// </summary>
    private static Block Gate(string name, string tile) => new FenceGateBlock { name = name, unifiedFaces = tile };

    private static Block Wall(string name, string tile) => new CobblestoneWallBlock { name = name, unifiedFaces = tile };
}
