/*
 * Declares the cauldron under id 118 and the whole family of flower pots under id 140. The plain
 * pot and the cactus pot are constructed directly, because a cactus belongs to the shape of its
 * block; the other plants go through Potted, which only has to set a tile.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Pots and cauldrons.</summary>
internal static class VesselTable
{
    public static BlockType[] Declare() =>
    [
        new(118, Stone, new CauldronBlock { name = "Cauldron" }),
        new(140, Plant,
            new FlowerPotBlock { name = "Flower Pot" },
            Potted("Wither Rose", "flower_rose"),
            Potted("Dandelion", "flower_dandelion"),
            Potted("Oak Sapling", "sapling_oak"),
            Potted("Spruce Sapling", "sapling_spruce"),
            Potted("Birch Sapling", "sapling_birch"),
            Potted("Jungle Sapling", "sapling_jungle"),
            Potted("Red Mushroom", "mushroom_red"),
            Potted("Brown Mushroom", "mushroom_brown"),
            new FlowerPotBlock(hasCactus: true) { name = "Potted Cactus" },
            Potted("Dead Bush", "deadbush"),
            Potted("Fern", "fern"),
            Potted("Acacia Sapling", "sapling_acacia"),
            Potted("Dark Oak Sapling", "sapling_roofed_oak"),
            Potted("Blue Orchid", "flower_blue_orchid"),
            Potted("Allium", "flower_allium")),
    ];

    /// <summary>
    /// Potted("Fern", "fern") gives a block named "Potted Fern" whose content shows the tile
    /// "fern".
    /// </summary>
    private static Block Potted(string name, string tile) => new FlowerPotBlock { name = $"Potted {name}", cross = tile };
}
