/*
 * Lists the stairs, with one block for each id, and then the slabs, where an id can hold several
 * materials as sub-types in the order given. The sound is passed once for the whole type, and an
 * initializer can replace it for a single block. Stair and the two Slab overloads turn names and
 * tiles into blocks.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Stairs and slabs.</summary>
internal static class StairTable
{
    /// <summary>
    /// The initializer after type 44 changes the audio of the block at index 2, counted from zero.
    /// That is the Half Oak Slab, which sounds like wood among slabs of stone. The index must
    /// follow if a slab is inserted before it.
    /// </summary>
    public static BlockType[] Declare() =>
    [
        new(53, Wood, Stair("Oak Stairs", "planks_oak")),
        new(67, Stone, Stair("Cobblestone Stairs", "cobblestone")),
        new(108, Stone, Stair("Brick Stairs", "brick")),
        new(109, Stone, Stair("Stone Brick Stairs", "stonebrick")),
        new(114, Wood, Stair("Nether Brick Stairs", "nether_brick")),
        new(117, Wood, Stair("Diorite Stairs", "stone_diorite")),
        new(128, Stone, Stair("Sandstone Stairs", "sandstone_normal")),
        new(134, Wood, Stair("Spruce Stairs", "planks_spruce")),
        new(135, Wood, Stair("Birch Stairs", "planks_birch")),
        new(136, Wood, Stair("Jungle Stairs", "planks_jungle")),
        new(156, Stone, Stair("Quartz Stairs", "quartz_block_side")),
        new(163, Wood, Stair("Acacia Stairs", "planks_acacia")),
        new(164, Wood, Stair("Dark Oak Stairs", "planks_big_oak")),
        new(180, Stone, Stair("Red Sandstone Stairs", "sandstone_normal")),
        new(203, Wood, Stair("Purpur Stairs", "purpur_block")),
        new(207, Wood, Stair("Prismarine Stairs", "prismarine_rough")),
        new(209, Wood, Stair("Prismarine Brick Stairs", "prismarine_bricks")),

        new(44, Stone,
            Slab("Half Stone Slab", "stone_slab_side", "stone_slab_top", "stone_slab_top"),
            Slab("Half Sandstone Slab", "sandstone_normal", "sandstone_top", "sandstone_bottom"),
            Slab("Half Oak Slab", "planks_oak"),
            Slab("Half Cobblestone Slab", "cobblestone"),
            Slab("Half Brick Slab", "brick"),
            Slab("Half Stone Brick Slab", "stonebrick"),
            Slab("Half Nether Brick Slab", "nether_brick"),
            Slab("Half Quartz Slab", "quartz_block_side", "quartz_block_top", "quartz_block_bottom")) { [2] = { audio = Wood } },
        new(126, Wood,
            Slab("Half Oak Slab", "planks_oak"),
            Slab("Half Spruce Slab", "planks_spruce"),
            Slab("Half Birch Slab", "planks_birch"),
            Slab("Half Jungle Slab", "planks_jungle"),
            Slab("Half Acacia Slab", "planks_acacia"),
            Slab("Half Dark Oak Slab", "planks_big_oak")),
        new(182, Stone,
            Slab("Half Red Sandstone Slab", "sandstone_normal", "sandstone_top", "sandstone_bottom"),
            Slab("Half Prismarine Brick Slab", "prismarine_bricks"),
            Slab("Half Prismarine Slab", "prismarine_rough"),
            Slab("Half Nether Brick Slab", "nether_brick"),
            Slab("Half Red Nether Brick Slab", "red_nether_brick"),
            Slab("Half Diorite Slab", "stone_diorite")),
        new(205, Wood, Slab("Half Purpur Slab", "purpur_block")),
    ];

    /// <summary>
    /// One block is enough for all directions and corners, because StairBlock chooses its shape
    /// from the cell and its neighbours.
    /// </summary>
    private static Block Stair(string name, string tile) => new StairBlock { name = name, unifiedFaces = tile };

    private static Block Slab(string name, string tile) => new SlabBlock { name = name, unifiedFaces = tile };

    /// <summary>
    /// For materials whose top or bottom differs from the sides. Both must be given even if they
    /// are equal, as for the Half Stone Slab, which passes stone_slab_top twice.
    /// </summary>
    private static Block Slab(string name, string sides, string top, string bottom) =>
        new SlabBlock { name = name, sideFaces = sides, top = new Face(top), bottom = new Face(bottom) };
}
