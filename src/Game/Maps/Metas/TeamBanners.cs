namespace Quorvanel;

/// <summary>
/// The cells in which the banners of a red and a blue team stand on a map that a player made. They are stored as a text: x, y
/// and z of the red one, then of the blue one, with commas between.
/// </summary>
public readonly record struct TeamBanners(Vector3i Red, Vector3i Blue)
{
    /// <summary>The names of their skins.</summary>
    public const string RedName = "bannerRed", BlueName = "bannerBlue";

    /// <summary>A banner takes its cell and the two above.</summary>
    private const int Height = 3;

    /// <summary>Null for a text with less than six fields. One that is no number counts as 0.</summary>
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

    /// <summary>Whether one of them takes this cell.</summary>
    public bool Holds(Vector3i cell) => IsWithin(cell - Red) || IsWithin(cell - Blue);

    public override string ToString() => $"{Red.x},{Red.y},{Red.z},{Blue.x},{Blue.y},{Blue.z}";

    private static bool IsWithin(Vector3i offset) => offset is { x: 0, y: >= 0 and < Height, z: 0 };
}
