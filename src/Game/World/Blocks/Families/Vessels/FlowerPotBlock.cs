/*
 * Builds a pot from four thin walls around a lower block of soil and passes the finished shape to
 * VesselBlock. A cactus is part of that shape, whereas any other plant is set through cross and
 * drawn as content on top of it. Both shapes collide as the same plain box, so a cactus adds
 * nothing to the touch.
 */
namespace VoxelEngine;

/// <summary>A flower pot, empty or with a plant.</summary>
public class FlowerPotBlock : VesselBlock
{
    /// <summary>
    /// Indices into faces. The constructor fills the last two only with hasCactus, so _empty must
    /// not use them.
    /// </summary>
    private const int Clay = 0, Soil = 1, CactusSide = 2, CactusTop = 3;

    private static readonly Box _pot = Box.Pixels(5, 0, 5, 11, 6, 11);

    /// <summary>
    /// The soil ends at pixel 5 and the walls at 6, which leaves a rim one pixel high.
    /// </summary>
    private static readonly ShapePart[] _parts =
    [
        Make(Box.Pixels(5, 0, 5, 11, 6, 6), Clay, Clay),
        Make(Box.Pixels(5, 0, 10, 11, 6, 11), Clay, Clay),
        Make(Box.Pixels(5, 0, 6, 6, 6, 10), Clay, Clay),
        Make(Box.Pixels(10, 0, 6, 11, 6, 10), Clay, Clay),
        Make(Box.Pixels(6, 0, 6, 10, 5, 10), Clay, Soil),
    ];

    private static readonly CellShape
        _empty = new(_parts, [_pot]),
        _withCactus = new([.. _parts, Make(Box.Pixels(6, 5, 6, 10, 14, 10), CactusSide, CactusTop)], [_pot]);

    public FlowerPotBlock(bool hasCactus = false) : base(hasCactus ? _withCactus : _empty) =>
        faces = hasCactus
            ? [ToFace("flower_pot"), ToFace("dirt"), ToFace("cactus_side"), ToFace("cactus_top")]
            : [ToFace("flower_pot"), ToFace("dirt")];

    /// <summary>Sets the tile of the plant in the pot.</summary>
    public string cross
    {
        set => content = (CrossShapes.Potted, Face.TwoSided(value));
    }

    private static Face ToFace(string tile) => new(BlockMaterial.Standard_Alpha, tile);

    private static ShapePart Make(Box box, int sides, int top) =>
        new(box) { Images = [sides, sides, sides, sides, top, sides] };
}
