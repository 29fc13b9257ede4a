/*
 * Lists the plants by numeric id. An entry with several blocks holds them as sub-types in the
 * order given, so a block inserted in the middle shifts those after it. Cross, Crop and Double
 * create most of the blocks from a name and tiles, while kelp, cactus, reeds and vines call their
 * own constructors.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Plants: flowers, crops, mushrooms, reeds, cacti, vines and kelp.</summary>
internal static class PlantTable
{
    /// <summary>
    /// Crops are plain CrossBlocks, one for each stage. Nether Wart, with the images 0, 1, 1, 2,
    /// gives four blocks named "Nether Wart 0" to "Nether Wart 3", and the middle two share the
    /// tile nether_wart_stage_1. Carrots spread four images over eight stages in the same way.
    /// </summary>
    public static BlockType[] Declare() =>
    [
        new(6, Plant,
            Cross("Oak Sapling", "sapling_oak"),
            Cross("Spruce Sapling", "sapling_spruce"),
            Cross("Birch Sapling", "sapling_birch"),
            Cross("Jungle Sapling", "sapling_jungle"),
            Cross("Acacia Sapling", "sapling_acacia"),
            Cross("Dark Oak Sapling", "sapling_roofed_oak")),
        new(30, Plant, Cross("Cobweb", "cobweb")),
        new(31, Plant,
            Cross("Dead Bush", "deadbush"),
            Cross("Tall Grass", "tall_grass"),
            Cross("Fern", "fern")),
        new(32, Plant, Cross("Dead Bush Another", "deadbush")),
        new(36, Plant, new KelpBlock { name = "Kelp" }),
        new(37, Plant, Cross("Dandelion", "flower_dandelion")),
        new(38, Plant,
            Cross("Poppy", "flower_rose"),
            Cross("Blue Orchid", "flower_blue_orchid"),
            Cross("Allium", "flower_allium"),
            Cross("Azure Bluet", "azure_bluet"),
            Cross("Red Tulip", "red_tulip"),
            Cross("Orange Tulip", "orange_tulip"),
            Cross("White Tulip", "white_tulip"),
            Cross("Pink Tulip", "pink_tulip"),
            Cross("Oxeye Daisy", "oxeye_daisy")),
        new(39, Plant, Cross("Brown Mushroom", "mushroom_brown")),
        new(40, Plant, Cross("Red Mushroom", "mushroom_red")),
        new(59, Plant, Crop("Wheat", "wheat", 0, 1, 2, 3, 4, 5, 6, 7)),
        new(81, Plant, new CactusBlock("cactus_side", "cactus_top", "cactus_bottom") { name = "Cactus" }),
        new(83, Plant, new SugarCanesBlock("reeds") { name = "Sugar Cane" }),
        new(106, Plant, new VinesBlock("vine") { name = "Vine" }),
        new(115, Plant, Crop("Nether Wart", "nether_wart", 0, 1, 1, 2)),
        new(141, Plant, Crop("Carrots Stage", "carrots", 0, 0, 1, 1, 2, 2, 2, 3)),
        new(142, Plant, Crop("Potatoes Stage", "potatoes", 0, 0, 1, 1, 2, 2, 2, 3)),
        new(175, Plant,
            Double("Sunflower", "sunflower_front", "sunflower_bottom"),
            Double("Lilac", "syringa_top", "syringa_bottom"),
            Double("Tall Grass", "grass_top", "grass_bottom"),
            Double("Large Fern", "fern_top", "fern_bottom"),
            Double("Rose Bush", "rose_top", "rose_bottom"),
            Double("Peony", "paeonia_top", "paeonia_bottom")),
    ];

    private static Block Cross(string name, string tile) => new CrossBlock(tile) { name = name };

    /// <summary>Creates a sub-type for each stage of growth, with the number of its tile.</summary>
    private static Block[] Crop(string name, string tile, params int[] images) =>
        [.. images.Select((image, stage) => Cross($"{name} {stage}", $"{tile}_stage_{image}"))];

    /// <summary>
    /// The table names the top first, but the constructor expects the lower tile first, so the two
    /// change places here. The Sunflower gets double_plant_sunflower_bottom as face 0 and
    /// double_plant_sunflower_front as face 1.
    /// </summary>
    private static Block Double(string name, string top, string bottom) =>
        new DoublePlantBlock($"double_plant_{bottom}", $"double_plant_{top}") { name = name };
}
