namespace Quorvanel.Content;

/// <summary>Everything the build makes, longest work first.</summary>
internal static class Products
{
    private static readonly string[]
        _soundTools = ["Sounds/Filter.cs", "Sounds/Loudness.cs", "Sounds/WaveFile.cs"],
        _pictureTools = ["Pixels.cs", "Cores.cs", "Tones.cs", "Sprite.cs", "SpriteSheet.cs", "Fonts.cs"],
        _siteTools = ["Sites", "Tiles", "Scenes", .. _pictureTools];

    public static readonly IReadOnlyList<Product> All =
    [
        new("interface pictures", ["Interface", "Maps/Buildings", .. _siteTools], PictureFiles.Make),
        new("block atlases", [.. _siteTools, "RecordFile.cs"], BlockAtlases.Make),
        new("main menu music", ["Music", .. _soundTools], Songs.MakeMainMenu),
        new("xmas title music", ["Music", .. _soundTools], Songs.MakeXmasTitle),
        .. MapMaker.Plans.Select(plan => new Product(
            $"map {plan.Folder.Replace('/', ' ')}", ["Maps", .. _siteTools, "RecordFile.cs"],
            assets => MapMaker.Make(assets, plan))),
        new("interface atlas", ["Interface", .. _pictureTools], SpriteAtlas.Make),
        new("extra block atlases", ["Tiles", .. _pictureTools], ExtraAtlases.Make),
        new("models", ["Models", "Scenes", "RecordFile.cs", .. _pictureTools], ModelMaker.Make),
        new("sounds", ["Sounds"], SoundMaker.Make),
        new("block shaders", ["Shaders"], BlockShaders.Make),
        new("texts", ["Texts"], TextBook.Make),
        new("fonts", ["Fonts.cs"], Fonts.Make),
    ];
}
