namespace Quorvanel;

/// <summary>Colours to draw with: a tiny picture with one pixel for each. A clear pixel is a gap.</summary>
public sealed class Palette(Texture texture)
{
    public Texture texture { get; } = texture;

    /// <summary>That in the upper left corner.</summary>
    public Color FirstColor => texture[0, texture.Height - 1];

    /// <summary>False outside the picture and in its gaps. Rows count from the bottom.</summary>
    public bool TryGetColor(int column, int row, out Color color)
    {
        var isInside = column >= 0 && column < texture.Width && row >= 0 && row < texture.Height;
        color = isInside ? texture[column, row] : Color.Clear;
        return color.A > 0;
    }
}

/// <summary>The palettes of the game. All editors share the one that is chosen.</summary>
public static class PalettesManager
{
    private static Palette[] _palettes = [];
    private static int _chosen;

    public static Palette palette => _palettes[_chosen];

    public static void InitPalettesManager()
    {
        _palettes = [.. Resources.AllIn("palettes", ".png").Select(path => new Palette(Resources.Texture(path)!))];
        _chosen = 0;
    }

    /// <summary>Chooses the next one, or with -1 the one before. After the last comes the first.</summary>
    public static void Step(int way) => _chosen = (_chosen + way + _palettes.Length) % _palettes.Length;
}
