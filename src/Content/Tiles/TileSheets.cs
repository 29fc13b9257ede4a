using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Draws sheets of the tiles for the people who work on them: single tiles, walls, and the styles of the packs.
/// </summary>
internal static class TileSheets
{
    /// <summary>The tiles that cover most of a world.</summary>
    private static readonly string[] _samples =
    [
        "grass_top", "grass_side", "stone", "cobblestone", "stonebrick", "brick", "sand", "planks_oak", "log_oak",
        "leaves_oak_opaque", "wool_colored_red", "gold_ore", "bookshelf", "flower_rose",
    ];

    private static IEnumerable<string> Names => BlockTextures.All.Keys.Order(StringComparer.Ordinal);

    public static byte[] Tiles() =>
        SpriteSheet.Draw(Names.Select(name => Wall(name, Packs.All[0], name, times: 1, Tile.Size)), Tones.Rim);

    /// <summary>Draws each tile several times side by side. Seams and uneven patches only show in such a wall.</summary>
    public static byte[] Walls() => SpriteSheet.Draw(
        Names.Where(name => BlockTextures.All[name].IsFilled).Select(name => Wall(name, Packs.All[0], name, times: 3, Tile.Size)),
        Tones.Rim);

    /// <summary>Draws the most common tiles, in a row for each pack.</summary>
    public static byte[] PackStyles() => SpriteSheet.Draw(
        from pack in Packs.All
        from name in _samples
        select Wall(name == _samples[0] ? pack.Folder : "", pack, name, times: 2, side: 46),
        Tones.Rim);

    private static SpriteArt Wall(string caption, Pack pack, string name, int times, int side) =>
        new(caption, times * side, times * side, canvas =>
        {
            using var image = pack.PackStyle.Draw(name, BlockTextures.All[name], pack.Resolution).ToImage();
            for (var i = 0; i < times * times; i++)
                canvas.DrawImage(image, SKRect.Create(i % times * side, i / times * side, side, side), SKSamplingOptions.Default);
        });
}
