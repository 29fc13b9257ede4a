using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Generates the sheet of every album of paintings, and the wood of the frames.</summary>
internal static class AlbumGenerator
{
    private const int PixelsPerBlock = 48;
    private const int SheetSize = PaintingPlace.SheetBlocks * PixelsPerBlock;

    /// <summary>
    /// The painters of each album, by its id. The paintings are in the order in which the album offers them.
    /// </summary>
    private static readonly Action<Easel>[][] _albums =
    [
        LandscapeAlbum.All, StillLifeAlbum.All, AnimalAlbum.All, HeroAlbum.All, SeaAlbum.All,
        SpaceAlbum.All, FlowerAlbum.All, FoodAlbum.All, PatternAlbum.All, CityAlbum.All,
    ];

    public static void Make(AssetFolder assets)
    {
        var sheets = Album.All.SelectParallel(Paint);
        foreach (var (id, sheet) in sheets.Index())
            assets.Write($"albums/arts/album_{id}.png", sheet.ToPng());
        assets.Write("albums/frame.png", Frame().ToPng());
        foreach (var (page, group) in sheets.Index().Chunk(4).Index())
        {
            var images = group.Select(sheet => SpriteArt.Of($"album_{sheet.Index}", sheet.Item, 720, 720));
            assets.Write($"../sheets/paintings-{page + 1}.png", SpriteSheet.Draw(images));
        }
    }

    private static Pixels Paint(Album album)
    {
        var paintings = _albums[album.Id];
        if (paintings.Length != album.Paintings.Length)
            throw new InvalidDataException($"album {album.Id} has {paintings.Length} of its {album.Paintings.Length} paintings");
        return Pixels.Draw(SheetSize, SheetSize, canvas =>
        {
            canvas.Clear(Tones.Night);
            foreach (var (id, paint) in album.Paintings.Zip(paintings))
            {
                var place = PaintingPlace.All[id];
                var (width, height) = (place.Width * PixelsPerBlock, place.Height * PixelsPerBlock);
                using var _ = new SKAutoCanvasRestore(canvas);
                canvas.Translate(place.X * PixelsPerBlock, SheetSize - place.Y * PixelsPerBlock - height);
                canvas.ClipRect(new SKRect(0, 0, width, height));
                paint(new Easel(canvas, width, height, seed: 100 * album.Id + id));
            }
        });
    }

    /// <summary>
    /// The texture of the frames: dark wood around a line of gold. A frame's bars show the outermost sixteenth of it.
    /// </summary>
    private static Pixels Frame()
    {
        const int Size = 64;
        uint[] moulding = [0x5A3A22, 0x7A5230, 0x8E6238, 0xDDB04C];
        var frame = new Pixels(Size, Size);
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var fromSide = Math.Min(x, Size - 1 - x);
                var fromEdge = fromSide < moulding.Length ? fromSide : Math.Min(y, Size - 1 - y);
                frame[x, y] = Easel.Opaque(fromEdge < moulding.Length ? moulding[fromEdge] : 0xB98B54);
            }
        }
        return frame;
    }
}
