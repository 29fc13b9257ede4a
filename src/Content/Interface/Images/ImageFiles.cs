namespace Quorvanel.Content;

/// <summary>Draws the images that have a file of their own. Each is named by the path under which the game loads it.</summary>
internal static class ImageFiles
{
    public static void Make(AssetFolder assets)
    {
        SpriteArt[] images =
        [
            .. Backdrops.All, .. GameCards.All, .. LobbyButtons.All, .. Controls.All, .. TaskImages.All, .. SmallImages.All,
            .. Emojis.All,
        ];
        var files = images.SelectParallel(image =>
        {
            var pixels = image.ToPixels();
            return (Png: pixels.ToPng(), Sprite: SpriteArt.Of(image.Name, pixels, image.Width, image.Height));
        });
        foreach (var (png, sprite) in files)
            assets.Write($"{sprite.Name}.png", png);
        assets.Write("WindowIcon.png", WindowIcon.Draw().ToPng());
        Palettes.Make(assets);
        assets.Write("../sheets/interface-images.png", SpriteSheet.Draw(files.Select(file => file.Sprite)));
    }
}
