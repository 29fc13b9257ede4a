namespace Quorvanel.Content;

/// <summary>A texture pack: the same tiles in a manner of its own.</summary>
/// <param name="Folder">Its folder below "Atlas".</param>
/// <param name="Resolution">The size of a tile in pixels.</param>
internal sealed record Pack(string Folder, int Resolution, Manner Manner)
{
    public static readonly IReadOnlyList<Pack> All =
    [
        new("SunnyFields", 64, new Manner()),
        new("ClearDay", 32, new Manner()),
        new("Pixels", 16, new Manner()),
        new("Pastel", 32, new Manner()),
        new("Metal", 64, new Manner()),
        new("Paper", 32, new Manner()),
        new("Autumn", 16, new Manner()),
        new("Comic", 16, new Manner()),
        new("Dusk", 16, new Manner()),
        new("DeepSea", 16, new Manner()),
        new("Candy", 16, new Manner()),
        new("Jungle", 16, new Manner()),
        new("Snow", 32, new Manner()),
        new("OldPhoto", 16, new Manner()),
        new("Clay", 16, new Manner()),
        new("ZivuvIdaziviri", 32, new Manner()),
    ];
}
