namespace VoxelEngine;

/// <summary>The sixteen colours, in the order in which they are numbered wherever a block comes in all of them.</summary>
internal static class Dyes
{
    private static readonly (string Name, string Tile)[] _colors =
    [
        ("White", "white"), ("Orange", "orange"), ("Magenta", "magenta"), ("Light Blue", "light_blue"),
        ("Yellow", "yellow"), ("Lime", "lime"), ("Pink", "pink"), ("Gray", "gray"),
        ("Light Gray", "silver"), ("Cyan", "cyan"), ("Purple", "purple"), ("Blue", "blue"),
        ("Brown", "brown"), ("Green", "green"), ("Red", "red"), ("Black", "black"),
    ];

    /// <summary>Makes a sub-type for each colour, from what players call it and what its tiles are called by.</summary>
    public static Block[] Each(Func<string, string, Block> make) =>
        Array.ConvertAll(_colors, color => make(color.Name, color.Tile));
}
