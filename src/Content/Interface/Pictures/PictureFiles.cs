using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Draws the pictures that are files of their own, each named by the path under which the game asks for it.</summary>
internal static class PictureFiles
{
    public static void Make(AssetFolder assets)
    {
        Sprite[] pictures =
            [.. Backdrops.All, .. GameCards.All, .. LobbyButtons.All, .. Controls.All, .. TaskPictures.All, .. SmallPictures.All];
        var files = pictures.AsParallel().Select(picture => (picture.Name, Png: Draw(picture))).ToList();
        foreach (var (name, png) in files)
            assets.Write($"{name}.png", png);
        Palettes.Make(assets);
        assets.Write("../sheets/interface-pictures.png", SpriteSheet.Draw([.. pictures.Except(Backdrops.All)]));
    }

    private static byte[] Draw(Sprite picture)
    {
        var (width, height) = (picture.Width * SpriteAtlas.PixelsPerUnit, picture.Height * SpriteAtlas.PixelsPerUnit);
        return Pixels.Draw(width, height, canvas =>
        {
            canvas.Scale(SpriteAtlas.PixelsPerUnit);
            picture.Draw(canvas);
        }).ToPng().ToArray();
    }
}
