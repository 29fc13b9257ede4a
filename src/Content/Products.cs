namespace Quorvanel.Content;

/// <summary>Everything the build makes, longest work first.</summary>
internal static class Products
{
    private static readonly string[]
        _soundTools = ["Sounds/Filter.cs", "Sounds/Loudness.cs", "Sounds/WaveFile.cs"],
        _pictureTools = ["Pixels.cs", "PictureSheet.cs", "Fonts.cs"];

    public static readonly IReadOnlyList<Product> All =
    [
        new("main menu music", ["Music", .. _soundTools], Songs.MakeMainMenu),
        new("xmas title music", ["Music", .. _soundTools], Songs.MakeXmasTitle),
        new("block atlases", ["Tiles", "RecordFile.cs", .. _pictureTools], BlockAtlases.Make),
        .. MapMaker.Products,
        new("interface atlas", ["Interface", .. _pictureTools], SpriteAtlas.Make),
        new("interface pictures", ["Interface", .. _pictureTools], PictureFiles.Make),
        new("extra block atlases", ["Tiles", .. _pictureTools], ExtraAtlases.Make),
        new("models", ["Models", "RecordFile.cs", .. _pictureTools], ModelMaker.Make),
        new("sounds", ["Sounds"], SoundMaker.Make),
        new("block shaders", ["Shaders"], BlockShaders.Make),
        new("texts", ["Texts"], TextBook.Make),
        new("fonts", ["Fonts.cs"], Fonts.Make),
    ];
}
