/*
 * Lists the block types of the electric family, each with its id, a value of AudioDestroy and one
 * or more blocks. Types 240 and 243 group several blocks under one id: two buttons with the lever,
 * and four pressure plates. The entries only choose classes, names and faces; reactions to power
 * or to players live in the block classes and their controllers.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Sources and consumers of power. The wires between them have a table of their own.</summary>
internal static class ElectricTable
{
    public static BlockType[] Declare() =>
    [
        new(231, Iron, new ButtonThirdPartyBlock("Common", "lever_off", "lever") { name = "Scifi Lever" }),
        new(238, Iron, new RegionVisibleBlock("Furture", "region_visible_off", "region_visible")
        {
            name = "Region Visible Controller",
        }),
        new(239, Iron, new LaserBlock
        {
            name = "Laser Block",
            sharedFace = Face.OfPart("laser_side"),
            top = Face.OfPart("laser_top"),
            bottom = Face.OfPart("laser_top"),
            front = Face.OfPart("laser_face_off"),
            front_on = Face.OfPart("laser_face_on"),
        }),
        new(240, Iron,
            new ButtonBlock("btn_face") { name = "Reset Button" },
            new ButtonBlock("btn_face_repeat") { name = "Repeat Button" },
            new LeverBlock { name = "Lever Button" }),
        new(241, Iron, new ElectricStationBlock
        {
            name = "Electric Station",
            sharedFace = Face.OfPart("electric_station"),
        }) { Glow = 15 },
        new(243, Plant,
            Plate("Stone Pressure", "stone"),
            Plate("Wooden Pressure", "planks_oak"),
            Plate("Weighted Pressure", "gold_block"),
            Plate("Weighted Pressure", "iron_block")),
    ];

    /// <summary>
    /// Plates differ only in name and tile. Both weighted plates have the same name, so a name
    /// doesn't identify a plate.
    /// </summary>
    private static Block Plate(string name, string tile) => new PressureBlock { name = name, unifiedFaces = tile };
}
