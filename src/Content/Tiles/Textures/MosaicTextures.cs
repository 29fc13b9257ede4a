using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>
/// The four mosaics in every dye. Each is a quarter of its pattern: on a wall every second one is mirrored, so that four make
/// a whole.
/// </summary>
internal static class MosaicTextures
{
    public const int Kinds = 4;

    /// <summary>Returns the name of a mosaic. Unlike in other names, light grey is called by its proper name.</summary>
    public static string NameOf(int dye, int kind) =>
        $"{(Dyes[dye].Name == "silver" ? "light_gray" : Dyes[dye].Name)}_glazed_{kind + 1}";

    public static Tile Draw(int dye, int kind)
    {
        var (_, ink) = Dyes[dye];
        var bright = ink.R + ink.G + ink.B > 600;
        var light = bright ? ink.Mix("#3E78A8", 0.42f) : ink.Mix("#FFFFFF", 0.62f);
        var dark = bright ? ink.Mix("#2B4A66", 0.7f) : ink.Mix("#14101E", 0.4f);
        var tile = new Tile().Draw(Shape.Box(0, 0, 64, 64), ink);
        return kind switch
        {
            0 => tile.Draw(Shape.Disc(0, 0, 58), light).Draw(Shape.Disc(0, 0, 50), ink).Draw(Shape.Disc(0, 0, 34), dark)
                .Draw(Shape.Disc(0, 0, 27), light)
                .Draw(Shape.Disc(0, 0, 12), dark).Draw(Shape.Corners(64, 44, 64, 64, 44, 64), dark),
            1 => tile.Draw(Shape.Line(0, 64, 64, 0, 13), light).Draw(Shape.Line(0, 64, 64, 0, 5), dark)
                .Draw(Shape.Corners(0, 0, 22, 0, 0, 22), dark)
                .Draw(Shape.Corners(64, 42, 64, 64, 42, 64), light).Draw(Shape.Disc(18, 18, 4), light)
                .Draw(Shape.Disc(46, 46, 4), dark),
            2 => tile.Draw(Shape.Leaf(0, 0, 64, 64, 30), light).Draw(Shape.Leaf(8, 8, 56, 56, 14), ink)
                .Draw(Shape.Leaf(64, 0, 38, 26, 12), dark)
                .Draw(Shape.Leaf(0, 64, 26, 38, 12), dark).Draw(Shape.Disc(0, 0, 9), dark).Draw(Shape.Disc(64, 64, 9), dark),
            _ => tile.Draw(Shape.Box(0, 0, 56, 56), light).Draw(Shape.Box(0, 0, 48, 48), ink).Draw(Shape.Box(0, 0, 36, 36), dark)
                .Draw(Shape.Box(0, 0, 28, 28), ink)
                .Draw(Shape.Box(0, 0, 14, 14), light).Draw(Shape.Box(56, 56, 8, 8), dark),
        };
    }
}
