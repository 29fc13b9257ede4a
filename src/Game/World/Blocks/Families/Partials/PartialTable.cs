/*
 * Declares low blocks by id, most of them as a PartialBlock whose height in pixels is given to
 * Layer. Cake and carpets have their own classes, since their controller ties them to the ground.
 * Carpets set no thickness, so it stays 0 and they are one pixel high.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Blocks that lie on the ground and are lower than a cube.</summary>
internal static class PartialTable
{
    /// <summary>
    /// Snow grows by two pixels per layer: layer 1 is 2 pixels high, and layer 8 is 16, which fills
    /// the cell and covers its top side.
    /// </summary>
    public static BlockType[] Declare() =>
    [
        new(70, Stone, Layer(1, "Stone Pressure Plate", "stone")),
        new(72, Wood, Layer(1, "Oak Pressure Plate", "planks_oak")),
        new(78, Plant, [.. Enumerable.Range(1, 8).Select(layers => Layer(layers * 2, $"Snow Layer {layers}", "snow"))]),
        new(92, Plant, new CakeBlock { name = "Cake", sideFaces = "cake_side", top = new Face("cake_top"), bottom = new Face("cake_bottom") }),
        new(147, Wood, Layer(1, "Light Weighted Pressure Plate", "gold_block")),
        new(148, Iron, Layer(1, "Heavy Weighted Pressure Plate", "iron_block")),
        new(151, Wood, Layer(6, "Daylight Detector", "daylight_detector_side", "daylight_detector_top", "daylight_detector_side")),
        new(171, Plant, Dyes.Each((color, tile) => new CarpetBlock { name = $"{color} Carpet", unifiedFaces = $"wool_colored_{tile}" })),
        new(178, Wood, Layer(6, "Inverted Daylight Sensor", "daylight_detector_side", "daylight_detector_inverted_top", "daylight_detector_side")),
        new(208, Plant, Layer(15, "Grass Path", "grass_path_side", "grass_path_top", "dirt")),
    ];

    /// <param name="height">The height in pixels, where a block has sixteen.</param>
    private static Block Layer(int height, string name, string tile) => Layer(height, name, tile, tile, tile);

    /// <summary>
    /// The height must be from 1 to 16, because thickness is an index into the sixteen shapes of
    /// PartialBlock. A plate of 1 pixel gets thickness 0, a path of 15 gets 14.
    /// </summary>
    private static Block Layer(int height, string name, string sides, string top, string bottom) => new PartialBlock
    {
        name = name,
        thickness = height - 1,
        sideFaces = sides,
        top = new Face(top),
        bottom = new Face(bottom),
    };
}
