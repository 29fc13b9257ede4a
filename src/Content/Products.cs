namespace Quorvanel.Content;

/// <summary>Everything the build makes, longest work first.</summary>
internal static class Products
{
    public static readonly IReadOnlyList<Product> All =
    [
        new("interface atlas", ["Interface"], SpriteAtlas.Make),
        new("models", ["Models", "RecordFile.cs"], ModelMaker.Make),
        new("sounds", ["Sounds"], SoundMaker.Make),
        new("texts", ["Texts"], TextBook.Make),
        new("fonts", ["Interface/Fonts.cs"], Fonts.Make),
    ];
}
