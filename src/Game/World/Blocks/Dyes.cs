namespace VoxelEngine;

/// <summary>The sixteen dye colours. Blocks that exist in all colours use this order for their sub-types.</summary>
internal static class Dyes
{
    private static readonly (string Name, string Tile)[] _colors =
    [
        ("White", "white"), ("Orange", "orange"), ("Magenta", "magenta"), ("Light Blue", "light_blue"),
        ("Yellow", "yellow"), ("Lime", "lime"), ("Pink", "pink"), ("Gray", "gray"),
        ("Light Gray", "silver"), ("Cyan", "cyan"), ("Purple", "purple"), ("Blue", "blue"),
        ("Brown", "brown"), ("Green", "green"), ("Red", "red"), ("Black", "black"),
    ];

    /// <summary>
    /// Creates a sub-type for each colour. The callback gets the colour's name for players and its name in the atlas.
    /// </summary>
    public static Block[] Each(Func<string, string, Block> make) =>
        Array.ConvertAll(_colors, color => make(color.Name, color.Tile));
}
