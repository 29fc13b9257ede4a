using System.Text.Json;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Generates two atlases that all texture packs share: mosaics in "MoreBlocks", electric parts in "MoreBlocks_1". Each comes
/// with a list of names and their rectangles "xmin,ymin,xmax,ymax", from 0 to 1 with y upward.
/// </summary>
internal static class ExtraAtlases
{
    private const int PartColumns = 8;
    private const int PartRows = 4;
    private static readonly JsonSerializerOptions _indented = new() { WriteIndented = true };

    public static void Make(AssetFolder assets)
    {
        MakeMosaics(assets);
        MakeParts(assets);
    }

    /// <summary>Generates the atlas of mosaics, with a row for each kind and a column for each dye.</summary>
    private static void MakeMosaics(AssetFolder assets)
    {
        var atlas = new Pixels(Colors.Dyes.Length * Tile.Size, MosaicTextures.Kinds * Tile.Size);
        var places = new Dictionary<string, string>();
        for (var kind = 0; kind < MosaicTextures.Kinds; kind++)
        {
            for (var dye = 0; dye < Colors.Dyes.Length; dye++)
            {
                atlas.Put(PackStyle.Plain.Draw("mosaic", MosaicTextures.Draw(dye, kind), Tile.Size), dye * Tile.Size,
                    kind * Tile.Size);
                places.Add(MosaicTextures.NameOf(dye, kind),
                    Place(atlas, dye * Tile.Size, kind * Tile.Size, Tile.Size, Tile.Size));
            }
        }
        Write(assets, "MoreBlocks", atlas, places);
    }

    private static void MakeParts(AssetFolder assets)
    {
        var atlas = new Pixels(PartColumns * Tile.Size, PartRows * Tile.Size);
        var places = new Dictionary<string, string>();
        for (var i = 0; i < ElectricTextures.All.Length; i++)
        {
            var (name, width, height, draw) = ElectricTextures.All[i];
            var (left, top) = (i % PartColumns * Tile.Size, i / PartColumns * Tile.Size);
            var part = new Tile();
            draw(part);
            // The edge of a small part is repeated around it, so that nothing else shows through there.
            var padded = new Tile().Each((x, y, _) => part[Math.Min(x, width - 1), Math.Min(y, height - 1)]);
            atlas.Put(PackStyle.Plain.Draw(name, padded, Tile.Size), left, top);
            places.Add(name, Place(atlas, left, top, width, height));
        }
        Write(assets, "MoreBlocks_1", atlas, places);
    }

    private static string Place(Pixels atlas, int left, int top, int width, int height) =>
        IconAtlas.CornersOf(SKRectI.Create(left, top, width, height), atlas);

    private static void Write(AssetFolder assets, string folder, Pixels atlas, Dictionary<string, string> places)
    {
        assets.Write($"{folder}/atlas.png", atlas.ToPng());
        assets.Write($"{folder}/uvs.json", JsonSerializer.Serialize(places, _indented));
    }
}
