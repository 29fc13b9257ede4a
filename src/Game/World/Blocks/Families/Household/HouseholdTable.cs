/*
 * Lists the bed, the chests and the beacon as block types. The bed takes three tiles for each
 * half, in the order end, long side, top, which BedBlock.GetFace relies on.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Chests, the bed and the beacon.</summary>
internal static class HouseholdTable
{
    public static BlockType[] Declare() =>
    [
        // The bed's tiles have unrelated names in the atlas.
        new(26, Wood, new BedBlock(
            feet: ["anvil_base", "anvil_top_damaged_0", "anvil_top_damaged_1"],
            head: ["anvil_top_damaged_2", "cocoa_stage_0", "cocoa_stage_1"]) { name = "Bed" }) { Hardness = 1 },
        new(54, Wood, Chest("Chest", "chest_front", "chest_side", "chest_top_bottom")),
        new(130, Wood, Chest("Ender Chest", "ender_chest_front", "ender_chest_side", "ender_chest_top")),
        new(138, Glass, new BeaconBlock("glass", "beacon") { name = "Beacon" }) { Glow = 15 },
        new(146, Wood, Chest("Trapped Chest", "chest_front", "chest_side", "chest_top_bottom")),
    ];

    /// <summary>
    /// The front has a tile of its own, while top and bottom share one. The normal and the trapped
    /// chest use the same tiles and differ only in id and name.
    /// </summary>
    private static Block Chest(string name, string front, string sides, string ends) =>
        new ChestBlock { name = name, sideFaces = sides, front = new Face(front), yFaces = ends };
}
