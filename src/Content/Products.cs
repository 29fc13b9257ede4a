namespace Quorvanel.Content;

/// <summary>Everything the build makes, longest work first.</summary>
internal static class Products
{
    private static readonly string[] _soundTools = ["Sounds/Filter.cs", "Sounds/Loudness.cs", "Sounds/WaveFile.cs"];

    public static readonly IReadOnlyList<Product> All =
    [
        new("main menu music", ["Music", .. _soundTools], Songs.MakeMainMenu),
        new("xmas title music", ["Music", .. _soundTools], Songs.MakeXmasTitle),
        new("block atlases", ["Tiles", "Pixels.cs", "RecordFile.cs", "Interface/Fonts.cs"], BlockAtlases.Make),
        new("extra block atlases", ["Tiles", "Pixels.cs"], ExtraAtlases.Make),
        new("interface pictures", ["Interface", "Pixels.cs"], PictureFiles.Make),
        new("interface atlas", ["Interface", "Pixels.cs"], SpriteAtlas.Make),
        new("maps", ["Maps", "Tiles", "Pixels.cs", "RecordFile.cs"], MapMaker.Make),
        new("models", ["Models", "RecordFile.cs"], ModelMaker.Make),
        new("sounds", ["Sounds"], SoundMaker.Make),
        new("block shaders", ["Shaders"], BlockShaders.Make),
        new("texts", ["Texts"], TextBook.Make),
        new("fonts", ["Interface/Fonts.cs"], Fonts.Make),
    ];
}
