/*
 * Assigns a tile name to positions in the block atlas. Arrange first sets the tiles with fixed
 * positions, then pours the remaining names into the free places, row by row. BlockAtlases draws
 * the images at these positions and writes the layout from the same table, so the two agree, and
 * BlockTextures takes from it the names that must be drawn. A new name in the middle of the list
 * moves the ones after it, but never a fixed tile.
 */
namespace Quorvanel.Content;

/// <summary>
/// The position of each tile in the atlas of 32 x 16 tiles. Columns and rows count from the top left corner.
/// </summary>
internal static class AtlasLayout
{
    /// <summary>
    /// The fixed end rod stands in the last column and the free places are counted in rows of this
    /// width, so another value moves tiles that are found by position.
    /// </summary>
    public const int Columns = 32;
    /// <summary>
    /// Arrange takes one dye for each row, so this may not exceed the sixteen entries of
    /// Colors.Dyes. The last row also holds the tiles for missing names, kelp and the end rod.
    /// </summary>
    public const int Rows = 16;

    /// <summary>The tiles that the game finds by their names.</summary>
    private const string Named = """
        stone stone_granite stone_granite_smooth stone_diorite stone_diorite_smooth stone_andesite
        stone_andesite_smooth cobblestone cobblestone_mossy bedrock obsidian stonebrick stonebrick_mossy
        stonebrick_cracked stonebrick_carved stone_slab_side stone_slab_top brick nether_brick red_nether_brick
        end_bricks hardened_clay bone_block_side bone_block_top sandstone_normal sandstone_carved sandstone_smooth
        sandstone_top sandstone_bottom quartz_block_side quartz_block_top quartz_block_bottom quartz_block_chiseled
        quartz_block_chiseled_top quartz_pillar quartz_pillar_top purpur_block purpur_pillar purpur_pillar_top
        prismarine_rough prismarine_bricks prismarine_dark coal_ore iron_ore gold_ore redstone_ore lapis_ore
        diamond_ore emerald_ore quartz_ore coal_block iron_block gold_block redstone_block lapis_block diamond_block
        emerald_block

        dirt coarse_dirt dirt_podzol_top dirt_podzol_side grass_top grass_side grass_path_top grass_path_side
        mycelium_top mycelium_side sand red_sand gravel clay soul_sand snow ice ice_packed frosted_ice_0 netherrack
        magma end_stone glowstone slime sponge sponge_wet

        planks_oak planks_spruce planks_birch planks_jungle planks_acacia planks_big_oak log_oak log_spruce log_birch
        log_jungle log_acacia log_big_oak log_oak_top log_spruce_top log_birch_top log_jungle_top log_acacia_top
        log_big_oak_top leaves_oak_opaque leaves_spruce_opaque leaves_birch_opaque leaves_jungle_opaque
        leaves_acacia_opaque leaves_big_oak_opaque

        sapling_oak sapling_spruce sapling_birch sapling_jungle sapling_acacia sapling_roofed_oak flower_dandelion
        flower_rose flower_blue_orchid flower_allium azure_bluet red_tulip orange_tulip white_tulip pink_tulip
        oxeye_daisy tall_grass fern deadbush mushroom_brown mushroom_red brown_mushroom_block red_mushroom_block reeds
        vine waterlily cobweb cactus_side cactus_top cactus_bottom hay_block_side hay_block_top melon_side melon_top
        pumpkin_side pumpkin_top pumpkin_face_off pumpkin_face_on double_plant_sunflower_front
        double_plant_sunflower_bottom double_plant_syringa_top double_plant_syringa_bottom double_plant_grass_top
        double_plant_grass_bottom double_plant_fern_top double_plant_fern_bottom double_plant_rose_top
        double_plant_rose_bottom double_plant_paeonia_top double_plant_paeonia_bottom wheat_stage_0 wheat_stage_1
        wheat_stage_2 wheat_stage_3 wheat_stage_4 wheat_stage_5 wheat_stage_6 wheat_stage_7 carrots_stage_0
        carrots_stage_1 carrots_stage_2 carrots_stage_3 potatoes_stage_0 potatoes_stage_1 potatoes_stage_2
        potatoes_stage_3 nether_wart_stage_0 nether_wart_stage_1 nether_wart_stage_2 nether_wart_block

        door_wood_upper door_wood_lower door_spruce_upper door_spruce_lower door_birch_upper door_birch_lower
        door_jungle_upper door_jungle_lower door_acacia_upper door_acacia_lower door_dark_oak_upper
        door_dark_oak_lower door_iron_upper door_iron_lower trapdoor iron_trapdoor ladder iron_bars chest_front
        chest_side chest_top_bottom ender_chest_front ender_chest_side ender_chest_top bookshelf crafting_table_top
        crafting_table_side jukebox_side jukebox_top note_block cake_top cake_side cake_bottom flower_pot
        cauldron_inner cauldron_side cauldron_top anvil_base anvil_top_damaged_0 anvil_top_damaged_1
        anvil_top_damaged_2 cocoa_stage_0 cocoa_stage_1

        furnace_front_off furnace_front_on furnace_side furnace_top dispenser_front_horizontal
        dispenser_front_vertical piston_side piston_bottom piston_inner piston_top_normal piston_top_sticky tnt_side
        tnt_top tnt_bottom redstone_lamp redstone_lamp_on sea_lantern beacon mob_spawner command_block
        repeating_command_block chain_command_block daylight_detector_top daylight_detector_inverted_top
        daylight_detector_side rail_normal rail_normal_turned rail_golden_powered rail_activator_powered rail_detector
        redstone_dust_cross redstone_dust_cross_overlay redstone_dust_line water_flow lava_flow fire_layer_0
        destroy_stage_0 destroy_stage_1 destroy_stage_2 destroy_stage_3 destroy_stage_4 destroy_stage_5
        destroy_stage_6 destroy_stage_7 destroy_stage_8 destroy_stage_9
        """;

    /// <summary>
    /// Must stand above Places: static initialisers run in the order of the text, and Arrange,
    /// which fills Places, already reads this array. Each prefix is joined with the name of each
    /// dye, as in "wool_colored_white", which makes 4 x 16 = 64 names.
    /// </summary>
    private static readonly string[] _dyed = ["wool_colored_", "hardened_clay_stained_", "glass_", "glass_pane_top_"];

    /// <summary>
    /// The positions of all tiles. Some are found by their position alone and must never move: the one that shows for an
    /// unknown name, kelp, the end rod, the wood of the ladder, and the columns of terracotta, glazed terracotta and powder.
    /// </summary>
    public static IReadOnlyDictionary<(int Column, int Row), string> Places { get; } = Arrange();

    /// <summary>
    /// Returns whether a tile belongs to the long strip of wood from which the solid ladder is cut. The game finds it by its
    /// position.
    /// </summary>
    public static bool IsLadderWood(int column, int row) => row == 6 && column >= 18;

    /// <summary>
    /// Builds the table in two stages, and their order matters: the free places are known only
    /// after the fixed tiles are set.
    /// </summary>
    private static Dictionary<(int, int), string> Arrange()
    {
        var places = new Dictionary<(int, int), string>
        {
            [(0, Rows - 1)] = "missing",
            [(1, Rows - 1)] = "kelp",
            [(Columns - 1, Rows - 1)] = "end_rod",
        };
        for (var row = 0; row < Rows; row++)
        {
            // The row is the index of the dye, so white is in row 0 and black in row 15.
            // Reordering Colors.Dyes would therefore change which colour the game finds at a
            // position.
            places[(3, row)] = $"terracotta_{Colors.Dyes[row].Name}";
            places[(5, row)] = $"glazed_terracotta_{Colors.Dyes[row].Name}";
            places[(7, row)] = $"concrete_powder_{Colors.Dyes[row].Name}";
        }
        for (var column = 0; column < Columns; column++)
        {
            for (var row = 0; row < Rows; row++)
            {
                // The strip covers columns 18 to 31 of row 6. These fourteen places share one
                // name, so a name does not always identify a single position.
                if (IsLadderWood(column, row))
                    places[(column, row)] = "ladder_wood";
            }
        }

        // Place 35 is column 35 % 32 = 3 in row 35 / 32 = 1, which terracotta occupies already, so
        // it is dropped. The list is made at once, because the filter reads the dictionary to
        // which the loop below adds. Of 512 places, 3 + 48 + 14 are fixed and 447 remain.
        var free = Enumerable.Range(0, Columns * Rows).Select(place => (place % Columns, place / Columns))
            .Where(place => !places.ContainsKey(place)).ToList();
        // Any white space separates the names, so line breaks and blank lines in the list only
        // group them for the reader. Undyed glass and its pane come next, then the dyed families,
        // each with its sixteen dyes in order.
        var names = Named.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
            .Concat(["glass", "glass_pane_top"])
            .Concat(_dyed.SelectMany(_ => Colors.Dyes, (family, dye) => family + dye.Name)).ToList();
        // The first names go to columns 0, 1 and 2 of row 0; the fourth, "stone_diorite", skips
        // the terracotta and lands in column 4. More names than free places would make free[i]
        // throw, which stops the build instead of dropping tiles.
        for (var i = 0; i < names.Count; i++)
            places.Add(free[i], names[i]);
        return places;
    }
}
