namespace Quorvanel;

/// <summary>
/// The cells in which the banners of the red and the blue team stand on a map that a player made. They are stored as text: x, y
/// and z of the red one, then of the blue one, separated by commas.
/// </summary>
public readonly record struct TeamBanners(Vector3i Red, Vector3i Blue)
{
    /// <summary>The names of the banners' skins.</summary>
    public const string RedName = "bannerRed", BlueName = "bannerBlue";

    /// <summary>The height of a banner: its own cell and the two above.</summary>
    public const int Height = 3;

    /// <summary>
    /// Parses the stored text; returns null if it has fewer than six fields. A field that is not a number counts as 0.
    /// </summary>
    public static TeamBanners? Read(string? text)
    {
        if (text.AsSpan().Count(',') < 5)
            return null;
        var fields = new FieldReader(text, ',');
        fields.TryRead(out Vector3i red);
        fields.TryRead(out Vector3i blue);
        return new TeamBanners(red, blue);
    }

    public TeamBanners With(string name, Vector3i cell) => name switch
    {
        RedName => this with { Red = cell },
        BlueName => this with { Blue = cell },
        _ => this,
    };

    /// <summary>Whether one of the banners occupies this cell.</summary>
    public bool Holds(Vector3i cell) => IsWithin(cell - Red) || IsWithin(cell - Blue);

    public override string ToString() => $"{Red.x},{Red.y},{Red.z},{Blue.x},{Blue.y},{Blue.z}";

    private static bool IsWithin(Vector3i offset) => offset is { x: 0, y: >= 0 and < Height, z: 0 };
}
