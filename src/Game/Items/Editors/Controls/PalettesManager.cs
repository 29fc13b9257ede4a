namespace Quorvanel;

/// <summary>A palette, stored as a texture with one pixel for each colour. Transparent pixels are gaps.</summary>
public sealed class Palette(Texture texture)
{
    public Texture texture { get; } = texture;

    /// <summary>The colour in the upper left corner.</summary>
    public Color FirstColor => texture[0, texture.Height - 1];

    /// <summary>
    /// Returns the colour at a position. Returns false outside of the palette and for its gaps. Rows
    /// are counted from the bottom.
    /// </summary>
    public bool TryGetColor(int column, int row, out Color color)
    {
        var isInside = column >= 0 && column < texture.Width && row >= 0 && row < texture.Height;
        color = isInside ? texture[column, row] : Color.Clear;
        return color.A > 0;
    }
}

/// <summary>The palettes of the game. All editors share the selected one.</summary>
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

    /// <summary>Selects the next palette, or with -1 the previous one. The last one is followed by the first.</summary>
    public static void Step(int way) => _chosen = (_chosen + way + _palettes.Length) % _palettes.Length;
}
