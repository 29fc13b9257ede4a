using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>
/// Every block of the game: its id, its sound and its sub-types. Saved maps hold the ids and the places of the sub-types,
/// so neither may ever change.
/// </summary>
internal static class BlockTable
{
    private static readonly (string Name, string Tile)[] Colours =
    [
        ("White", "white"), ("Orange", "orange"), ("Magenta", "magenta"), ("Light Blue", "light_blue"),
        ("Yellow", "yellow"), ("Lime", "lime"), ("Pink", "pink"), ("Gray", "gray"),
        ("Light Gray", "silver"), ("Cyan", "cyan"), ("Purple", "purple"), ("Blue", "blue"),
        ("Brown", "brown"), ("Green", "green"), ("Red", "red"), ("Black", "black"),
    ];

    /// <summary>Made anew with each call: the faces look their tiles up in the layout that is loaded then.</summary>
    public static BlockType[] Declare() =>
    [
        new(1, Stone,
            Cube("Stone", "stone"),
            Cube("Granite", "stone_granite"),
            Cube("Polished Granite", "stone_granite_smooth"),
            Cube("Diorite", "stone_diorite"),
            Cube("Polished Diorite", "stone_diorite_smooth"),
            Cube("Andesite", "stone_andesite"),
            Cube("Polished Andesite", "stone_andesite_smooth")),
        new(2, Plant, Cube("Grass", "grass_side", "grass_top", "dirt")),
        new(3, Plant,
            Cube("Dirt", "dirt"),
            Cube("Coarse Dirt", "coarse_dirt"),
            Cube("Podzol", "dirt_podzol_side", "dirt_podzol_top", "dirt")),
        new(4, Stone, Cube("Cobblestone", "cobblestone")),
        new(5, Wood,
            Cube("Oak Planks", "planks_oak"),
            Cube("Spruce Planks", "planks_spruce"),
            Cube("Birch Planks", "planks_birch"),
            Cube("Jungle Planks", "planks_jungle"),
            Cube("Acacia Planks", "planks_acacia"),
            Cube("Dark Oak Planks", "planks_big_oak")),
        new(7, Wood, Cube("Bedrock", "bedrock")) { Hardness = 2.6f },
        new(8, Plant, Fluid("Water", "water_flow")),
        new(9, Plant, Fluid("Still Water", "water_flow")),
        new(10, Plant, Fluid("Lava", "lava_flow")),
        new(11, Plant, Fluid("Still Lava", "lava_flow")),
        new(12, Stone, Cube("Sand", "sand"), Cube("Red Sand", "red_sand")),
        new(13, Stone, Cube("Gravel", "gravel")),
        new(14, Stone, Cube("Gold Ore", "gold_ore")),
        new(15, Stone, Cube("Iron Ore", "iron_ore")),
        new(16, Stone, Cube("Coal Ore", "coal_ore")),
        new(17, Wood,
            Cube("Oak Wood", "log_oak", "log_oak_top"),
            Cube("Spruce Wood", "log_spruce", "log_spruce_top"),
            Cube("Birch Wood", "log_birch", "log_birch_top"),
            Cube("Jungle Wood", "log_jungle", "log_jungle_top")) { Hardness = 2 },
        new(18, Plant,
            Cube("Oak Leaves", "leaves_oak_opaque"),
            Cube("Spruce Leaves", "leaves_spruce_opaque"),
            Cube("Birch Leaves", "leaves_birch_opaque"),
            Cube("Jungle Leaves", "leaves_jungle_opaque")),
        new(19, Plant, Cube("Sponge", "sponge"), Cube("Wet Sponge", "sponge_wet")),
        new(20, Glass, GlassCube("Glass", "glass")),
        new(21, Stone, Cube("Lapis Ore", "lapis_ore")),
        new(22, Stone, Cube("Lapis Block", "lapis_block")),
        new(23, Stone, Directed("Dispenser", "dispenser_front_horizontal", "dispenser_front_vertical", "dispenser_front_vertical")),
        new(24, Stone,
            Cube("Sandstone", "sandstone_normal", "sandstone_top", "sandstone_bottom"),
            Cube("Chiseled Sandstone", "sandstone_carved", "sandstone_top", "sandstone_bottom"),
            Cube("Smooth Sandstone", "sandstone_smooth", "sandstone_top", "sandstone_bottom")),
        new(25, Wood, Cube("Note Block", "noteblock")),
        new(35, Plant, Coloured((colour, tile) => Cube($"{colour} Wool", $"wool_colored_{tile}"))) { Hardness = 1.4f },
        new(41, Stone, Cube("Gold Block", "gold_block")),
        new(42, Stone, Cube("Iron Block", "iron_block")),
        new(43, Stone,
            Cube("Double Stone Slab", "stone_slab_side", "stone_slab_top"),
            Cube("Double Sandstone Slab", "sandstone_normal", "sandstone_top", "sandstone_bottom"),
            Cube("Double Oak Slab", "planks_oak"),
            Cube("Double Cobblestone Slab", "cobblestone"),
            Cube("Double Brick Slab", "brick"),
            Cube("Double Stone Brick Slab", "stonebrick"),
            Cube("Double Nether Brick Slab", "nether_brick"),
            Cube("Double Quartz Slab", "quartz_block_side", "quartz_block_top", "quartz_block_bottom")),
        new(45, Stone, Cube("Bricks", "brick")),
        new(46, Wood, Cube("TNT", "tnt_side", "tnt_top", "tnt_bottom")),
        new(47, Wood, Cube("Bookshelf", "bookshelf", "planks_oak")),
        new(48, Stone, Cube("Mossy Cobblestone", "cobblestone_mossy")),
        new(49, Stone, Cube("Obsidian", "obsidian")),
        new(52, Iron, AlphaCube("Monster Spawner", "mob_spawner")),
        new(56, Stone, Cube("Diamond Ore", "diamond_ore")),
        new(57, Iron, Cube("Diamond Block", "diamond_block")),
        new(58, Wood, Cube("Crafting Table", "crafting_table_side", "crafting_table_top", "planks_oak")),
        new(60, Plant, Cube("Farmland", "soul_sand")),
        new(61, Stone, Directed("Furnace", "furnace_front_off", "furnace_side", "furnace_top")),
        new(62, Stone, Directed("Furnace Burning", "furnace_front_on", "furnace_side", "furnace_top")) { Glow = 13 },
        new(73, Stone, Cube("Redstone Ore", "redstone_ore")) { Glow = 9 },
        new(74, Stone, Cube("Glowing Redstone Ore", "redstone_ore")) { Glow = 15 },
        new(79, Glass, Cube("Ice", "ice")),
        new(80, Plant, Cube("Snow Block", "snow")),
        new(82, Wood, Cube("Clay", "clay")),
        new(84, Wood, Cube("JukeBox", "jukebox_side", "jukebox_top", "jukebox_side")),
        new(86, Wood, Directed("Pumpkin", "pumpkin_face_off", "pumpkin_side", "pumpkin_top")),
        new(87, Stone, Cube("Netherrack", "netherrack")),
        new(88, Plant, Cube("Soul Sand", "soul_sand")),
        new(89, Stone, Cube("Glowstone", "glowstone")) { Glow = 15 },
        new(91, Wood, Directed("Jack O Lantern", "pumpkin_face_on", "pumpkin_side", "pumpkin_top")) { Glow = 15 },
        new(93, Iron, Cube("Fan", TileAt(BlockMaterial.Fan, column: 5, row: 8))),
        new(95, Glass, Coloured((colour, tile) => GlassCube($"{colour} Stained Glass", $"glass_{tile}"))) { Hardness = 1 },
        new(97, Stone,
            Cube("Stone Monster Egg", "stone"),
            Cube("Cobblestone Monster Egg", "cobblestone"),
            Cube("Stone Brick Monster Egg", "stonebrick"),
            Cube("Mossy Stone Brick Monster Egg", "stonebrick_mossy"),
            Cube("Cracked Stone Brick Monster Egg", "stonebrick_cracked"),
            Cube("Chiseled Stone Brick Monster Egg", "stonebrick_carved")),
        new(98, Stone,
            Cube("Stone Bricks", "stonebrick"),
            Cube("Mossy Stone Bricks", "stonebrick_mossy"),
            Cube("Cracked Stone Bricks", "stonebrick_cracked"),
            Cube("Chiseled Stone Bricks", "stonebrick_carved")),
        new(99, Plant, Cube("Brown Mushroom Block", "brown_mushroom_block")),
        new(100, Plant, Cube("Red Mushroom Block", "red_mushroom_block")),
        new(103, Plant, Cube("Melon", "melon_side", "melon_top")),
        new(110, Wood, Cube("Mycelium", "mycelium_side", "mycelium_top", "dirt")),
        new(112, Wood, Cube("Nether Bricks", "nether_brick")),
        new(121, Stone, Cube("End Stone", "end_stone")) { Hardness = 3.2f },
        new(123, Wood, Cube("Redstone Lamp", "redstone_lamp_off")),
        new(124, Wood, Cube("Redstone Lamp On", "redstone_lamp_on")) { Glow = 15 },
        new(125, Wood,
            Cube("Double Oak Slab", "planks_oak"),
            Cube("Double Spruce Slab", "planks_spruce"),
            Cube("Double Birch Slab", "planks_birch"),
            Cube("Double Jungle Slab", "planks_jungle"),
            Cube("Double Acacia Slab", "planks_acacia"),
            Cube("Double Dark Oak Slab", "planks_big_oak")),
        new(129, Stone, Cube("Emerald Ore", "emerald_ore")),
        new(133, Stone, Cube("Emerald Block", "emerald_block")),
        new(137, Iron, Cube("Command Block", "command_block")),
        new(152, Stone, Cube("Redstone Block", "redstone_block")),
        new(153, Stone, Cube("Nether Quartz Ore", "quartz_ore")) { Hardness = 8 },
        new(155, Stone,
            Cube("Quartz Block", "quartz_block_side", "quartz_block_top", "quartz_block_bottom"),
            Cube("Chiseled Quartz Block", "quartz_block_chiseled", "quartz_block_chiseled_top"),
            Cube("Quartz Pillar", "quartz_pillar", "quartz_pillar_top")),
        new(159, Wood, Coloured((colour, tile) => Cube($"{colour} Concrete", $"hardened_clay_stained_{tile}"))) { Hardness = 4 },
        new(161, Plant, Cube("Acacia Leaves", "leaves_acacia_opaque"), Cube("Dark Oak Leaves", "leaves_big_oak_opaque")),
        new(162, Wood,
            Cube("Acacia Wood", "log_acacia", "log_acacia_top"),
            Cube("Dark Oak Wood", "log_big_oak", "log_big_oak_top")),
        new(165, Plant, Cube("Slime Block", "slime")),
        new(168, Stone,
            Cube("Prismarine", "prismarine_rough"),
            Cube("Prismarine Bricks", "prismarine_bricks"),
            Cube("Dark Prismarine", "prismarine_dark")),
        new(169, Stone, Cube("Sea Lantern", "sea_lantern")) { Glow = 15 },
        new(170, Plant, Cube("Hay Block", "hay_block_side", "hay_block_top")),
        new(172, Stone, Cube("Hardened Clay", "hardened_clay")),
        new(173, Stone, Cube("Coal Block", "coal_block")),
        new(174, Glass, Cube("Packed Ice", "ice_packed")),
        new(179, Stone,
            Cube("Red Sandstone", "sandstone_normal", "sandstone_top", "sandstone_bottom"),
            Cube("Chiseled Red Sandstone", "sandstone_carved", "sandstone_top", "sandstone_bottom"),
            Cube("Smooth Red Sandstone", "sandstone_smooth", "sandstone_top", "sandstone_bottom")),
        new(181, Stone,
            Cube("Double Red Sandstone Slab", "sandstone_normal", "sandstone_top", "sandstone_bottom"),
            Cube("Double Prismarine Brick Slab", "prismarine_bricks"),
            Cube("Double Prismarine Slab", "prismarine_rough"),
            Cube("Double Nether Brick Slab", "nether_brick"),
            Cube("Double Red Nether Brick Slab", "red_nether_brick"),
            Cube("Double Diorite Slab", "stone_diorite")),
        new(201, Plant, Cube("Purpur Block", "purpur_block")),
        new(202, Plant, Cube("Purpur Pillar", "purpur_pillar", "purpur_pillar_top")),
        new(204, Wood, Cube("Double Purpur Slab", "purpur_block")),
        new(206, Stone, Cube("End Stone Bricks", "end_bricks")),
        new(210, Iron, Cube("Repeating Command Block", "repeating_command_block")),
        new(211, Iron, Cube("Chain Command Block", "chain_command_block")),
        new(212, Glass, Cube("Frosted Ice", "frosted_ice_0")),
        new(213, Wood, Cube("Magma Block", "magma")) { Glow = 3 },
        new(214, Plant, Cube("Nether Wart Block", "nether_wart_block")),
        new(215, Wood, Cube("Red Nether Bricks", "red_nether_brick")),
        new(216, Stone, Cube("Bone Block", "bone_block_side", "bone_block_top")),
        new(251, Wood, Coloured((colour, tile) => Cube($"{(tile == "silver" ? "Silver" : colour)} Concrete", $"hardened_clay_stained_{tile}"))),
        new(252, Plant, Powders()),
    ];

    private static Block Cube(string name, string tile) => new CubeBlock { name = name, unifiedFaces = tile };

    private static Block Cube(string name, Face face) => new CubeBlock { name = name, UnifiedFaces = face };

    private static Block Cube(string name, string sides, string ends) =>
        new CubeBlock { name = name, sideFaces = sides, yFaces = ends };

    private static Block Cube(string name, string sides, string top, string bottom) =>
        new CubeBlock { name = name, sideFaces = sides, top = new Face(top), bottom = new Face(bottom) };

    private static Block Directed(string name, string front, string sides, string ends) =>
        new CubeBlock { name = name, isDirected = true, sideFaces = sides, front = new Face(front), yFaces = ends };

    private static Block AlphaCube(string name, string tile) => new CubeBlock { name = name, unifiedAlphaFaces = tile };

    private static Block GlassCube(string name, string tile) => new GlassBlock { name = name, unifiedAlphaFaces = tile };

    private static Block Fluid(string name, string tile) => new FluidBlock { name = name, flowingFace = tile };

    private static Block[] Coloured(Func<string, string, Block> make) =>
        Array.ConvertAll(Colours, colour => make(colour.Name, colour.Tile));

    /// <summary>The sixteen powders have no tile names: they fill a column of the atlas, white on top.</summary>
    private static Block[] Powders()
    {
        var row = 16;
        return Coloured((colour, _) => Cube($"{colour} Concrete Powder", TileAt(BlockMaterial.Standard, column: 7, --row)));
    }

    /// <summary>A tile by its place, with row 0 at the bottom of the atlas.</summary>
    private static Face TileAt(BlockMaterial material, int column, int row) =>
        new(material, new Rect(column * Face.faceWidth, row * Face.faceHeight, Face.faceWidth, Face.faceHeight));
}
