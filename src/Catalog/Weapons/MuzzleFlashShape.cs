namespace Quorvanel.Catalog;

/// <summary>
/// The layout of the sheet of muzzle flashes. Each flash has one texture seen from the front and one from the side.
/// </summary>
public static class MuzzleFlashShape
{
    /// <summary>The path of the sheet among the game's files, without its extension.</summary>
    public const string Path = $"{GunTable.Folder}/flashes";

    /// <summary>The number of textures in a row and in a column of the sheet.</summary>
    public const int Columns = 10, Rows = 11;

    /// <summary>The number of flashes in each category, in the order of the sheet.</summary>
    public static readonly IReadOnlyList<(MuzzleFlashCategory Category, int Count)> Counts =
    [
        (MuzzleFlashCategory.Heavy, 5), (MuzzleFlashCategory.Pistols, 20), (MuzzleFlashCategory.Rifles, 20),
        (MuzzleFlashCategory.Shotguns, 10),
    ];

    public static int CountOf(MuzzleFlashCategory category) =>
        Counts.FirstOrDefault(each => each.Category == category).Count;

    /// <summary>
    /// Returns the cell of a flash seen from the front. The texture from the side is in the next cell to the right.
    /// </summary>
    /// <param name="number">The index of the flash within its category.</param>
    public static (int Column, int Row) CellOf(MuzzleFlashCategory category, int number)
    {
        var index = 2 * (Counts.TakeWhile(each => each.Category != category).Sum(each => each.Count) + number);
        return (index % Columns, index / Columns);
    }
}
