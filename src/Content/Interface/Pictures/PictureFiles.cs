namespace Quorvanel.Content;

/// <summary>Draws the pictures that are files of their own, each named by the path under which the game asks for it.</summary>
internal static class PictureFiles
{
    public static void Make(AssetFolder assets)
    {
        SpriteArt[] pictures =
        [
            .. Backdrops.All, .. GameCards.All, .. LobbyButtons.All, .. Controls.All, .. TaskPictures.All, .. SmallPictures.All,
            .. Emojis.All,
        ];
        var files = pictures.MakeOfEach(picture =>
        {
            var pixels = picture.ToPixels();
            return (Png: pixels.ToPng(), Sprite: SpriteArt.Of(picture.Name, pixels, picture.Width, picture.Height));
        });
        foreach (var (png, sprite) in files)
            assets.Write($"{sprite.Name}.png", png);
        assets.Write("WindowIcon.png", WindowIcon.Draw().ToPng());
        Palettes.Make(assets);
        assets.Write("../sheets/interface-pictures.png", SpriteSheet.Draw(files.Select(file => file.Sprite)));
    }
}
