/*
 * Lists the textures of electric parts as entries of a name, a size and an action that paints the
 * tile. The entries combine a few base drawings, such as Metal, Plate and Cap, with details put on
 * top, so a change to a base shows in every entry built on it. The actions run only when called,
 * and each base fills the whole tile before it adds shapes, so it has to come first in a chain.
 */
using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>
/// The textures of wires, lasers, buttons and door guards. Their sizes differ: each lies in the upper left corner of its tile,
/// as wide and high as given. Names that end in "_a" or "_on" show the part under power.
/// </summary>
internal static class ElectricTextures
{
    private static readonly Pigment _casing = "#6E7783";
    private static readonly Pigment _case = "#AEB6BE";

    /// <summary>
    /// The action isn't told the width and height of its entry. Numbers inside it, such as those
    /// passed to Plate, have to be changed together with the size, or the raised edge no longer
    /// follows the border of the texture.
    /// </summary>
    public static readonly (string Name, int Width, int Height, Action<Tile> Draw)[] All =
    [
        ("wire_red_core", 64, 64, tile => Core(tile, "#8E2A26", "#5A1715")),
        ("wire_red_core_a", 64, 64, tile => Core(tile, "#E03A30", "#FFD0B0")),
        ("wire_red", 64, 16, tile => Cable(tile, "#8E2A26")),
        ("wire_red_a", 64, 16, tile => Cable(tile, "#FF5A45")),
        ("wire_blue_core", 64, 64, tile => Core(tile, "#2C4C94", "#16284F")),
        ("wire_blue_core_a", 64, 64, tile => Core(tile, "#3F86E8", "#D5F0FF")),
        ("wire_blue", 64, 16, tile => Cable(tile, "#2C4C94")),
        ("wire_blue_a", 64, 16, tile => Cable(tile, "#62AEFF")),

        ("electric_station", 64, 64, tile => Metal(tile).Draw(Shape.Box(10, 10, 44, 44, 4), Night)
            .Draw(Shape.Corners(37, 13, 19, 36, 30, 36, 26, 51, 45, 27, 34, 27), "#FFD83B").Shade(Shape.Box(0, 61, 64, 3), -1)),
        ("laser_face_off", 64, 64, tile => Lens(tile, "#5A2426")),
        ("laser_face_on", 64, 64, tile => Lens(tile, "#FF4A3A")),
        ("laser_side", 64, 64, tile => Metal(tile).Press(Shape.Box(10, 12, 44, 40, 3), 2)
            .Draw(Shape.Box(16, 20, 32, 4) + Shape.Box(16, 30, 32, 4) + Shape.Box(16, 40, 32, 4), Night)),
        ("laser_top", 64, 64, tile => Metal(tile).Press(Shape.Box(10, 10, 44, 44, 3), 2)
            .Draw(Shape.Corners(32, 44, 22, 28, 42, 28), "#FFD83B")),

        ("btn_base_face", 64, 48, tile => Plate(tile, 64, 48)),
        ("btn_base_face_lever", 64, 48, tile => Plate(tile, 64, 48)
            .Draw(Shape.Box(15, 8, 7, 32, 2) + Shape.Box(42, 8, 7, 32, 2), Night)),
        ("btn_base_side_left_right", 48, 16, tile => Plate(tile, 48, 16)),
        ("btn_base_side_top_bottom", 64, 16, tile => Plate(tile, 64, 16)),
        ("btn_face", 64, 48, tile => Cap(tile, "#B23A32")),
        ("btn_face_a", 64, 48, tile => Cap(tile, "#FF6E55").Draw(Shape.Box(16, 12, 32, 24, 6), "#FFD9B8")),
        ("btn_face_repeat", 64, 48, tile => Cap(tile, "#2F64B0").Pulse("#BFD8F4")),
        ("btn_face_repeat_a", 64, 48, tile => Cap(tile, "#59A8FF").Pulse("#FFFFFF")),
        ("btn_side_left_right", 48, 48, tile => tile.Fill(_case, -1).Shade(Shape.Box(0, 0, 48, 4), 1)),
        ("btn_side_top_bottom", 48, 64, tile => tile.Fill(_case, -1).Shade(Shape.Box(0, 0, 4, 64), 1)),
        ("lever_beam", 64, 12, tile => tile.Fill("#B23A32").Shade(Shape.Box(0, 0, 64, 3), 1).Shade(Shape.Box(0, 9, 64, 3), -1)),
        ("lever_beam_a", 64, 12, tile => tile.Fill("#4FB94A").Shade(Shape.Box(0, 0, 64, 3), 2).Shade(Shape.Box(0, 9, 64, 3), -1)),
        ("lever_beam_end", 24, 24, tile => tile.Raise(Shape.Box(0, 0, 24, 24), _casing, 4)),
        ("btn_lever_stick", 64, 12, tile => tile.Fill(_case).Shade(Shape.Box(0, 0, 64, 3), 1).Shade(Shape.Box(0, 9, 64, 3), -1)),

        ("door_guard_front", 40, 60, tile => Keypad(tile)),
        ("door_guard_side", 40, 60, tile => Plate(tile, 40, 60)),
    ];

    /// <summary>
    /// The heart sits in the centre, as 18 + 28 + 18 = 64. The states with and without power differ
    /// only in the two colours.
    /// </summary>
    private static Tile Core(Tile tile, Pigment shell, Pigment heart) => tile.Fill(shell).Rim(7)
        .Raise(Shape.Box(18, 18, 28, 28, 5), heart, 4);

    private static Tile Cable(Tile tile, Pigment ink)
    {
        // The light and dark strips lie at rows 0 to 3 and 12 to 15, the two sides of a cable 16
        // texels high.
        tile.Fill(ink).Shade(Shape.Box(0, 0, 64, 4), 1).Shade(Shape.Box(0, 12, 64, 4), -1);
        // Marks start at x = 6, 22, 38 and 54. Their distance of 16 divides 64, so the rhythm goes
        // on where two cables meet.
        for (var x = 6; x < 64; x += 16)
            tile.Shade(Shape.Box(x, 0, 3, 16), -1);
        return tile;
    }

    private static Tile Metal(Tile tile)
    {
        tile.Fill(_casing).Rim(4);
        // Rivets keep the same distance from all sides: the far ones end at 56 + 3 = 59, which
        // leaves 5 texels, as at the near side.
        foreach (var (x, y) in new[] { (5, 5), (56, 5), (5, 56), (56, 56) })
            tile.Draw(Shape.Box(x, y, 3, 3), _casing, -2);
        return tile;
    }

    /// <summary>
    /// Drawn from back to front. The radii 21, 16 and 12 leave a ring of 5 texels of case and one
    /// of 4 texels of darkness around the glowing ball. The small bright disc comes last, up and
    /// left of the centre, as a reflection.
    /// </summary>
    private static Tile Lens(Tile tile, Pigment glow) => Metal(tile).Raise(Shape.Disc(32, 32, 21), _case, 3)
        .Draw(Shape.Disc(32, 32, 16), Night)
        .Ball(Shape.Disc(32, 32, 12), glow).Draw(Shape.Disc(28, 27, 3), glow, 2);

    /// <summary>
    /// The raised box starts at (0, 0) and has the size of the texture, so its edges lie on the
    /// texture's border and not on that of the tile.
    /// </summary>
    private static Tile Plate(Tile tile, int width, int height) => tile.Fill(_casing)
        .Raise(Shape.Box(0, 0, width, height), _casing, 4);

    /// <summary>
    /// Fits only textures of 64 by 48, as the size of the box is fixed.
    /// </summary>
    private static Tile Cap(Tile tile, Pigment ink) => tile.Fill(ink).Raise(Shape.Box(0, 0, 64, 48), ink, 6);

    private static Tile Pulse(this Tile tile, Pigment ink) => tile.Draw(
        Shape.Box(12, 28, 12, 5) + Shape.Box(20, 16, 5, 17) + Shape.Box(20, 16, 14, 5) + Shape.Box(30, 16, 5, 17)
        + Shape.Box(30, 28, 12, 5) + Shape.Box(40, 16, 5, 17) + Shape.Box(40, 16, 12, 5), ink);

    private static Tile Keypad(Tile tile)
    {
        Plate(tile, 40, 60).Draw(Shape.Box(7, 7, 26, 12, 1), "#8FE0B0").Shade(Shape.Box(7, 7, 26, 3), -1);
        // The remainder gives the column and the quotient the row: key 5 lies at x = 7 + 2 * 9 =
        // 25 and y = 25 + 1 * 10 = 35. The last key ends at (33, 53), 7 texels from the right and
        // lower borders of the plate.
        for (var key = 0; key < 9; key++)
            tile.Raise(Shape.Box(7 + key % 3 * 9, 25 + key / 3 * 10, 8, 8, 1), Paper, 1.5f);
        return tile;
    }
}
