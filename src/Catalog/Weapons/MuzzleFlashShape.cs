namespace Quorvanel.Catalog;

/// <summary>The textures of muzzle flashes: each flash has one seen from in front and one from the side.</summary>
public static class MuzzleFlashShape
{
    /// <summary>Where they lie among the game's files, without the ending.</summary>
    public const string Path = $"{GunTable.Folder}/flashes";

    /// <summary>Counted in textures.</summary>
    public const int Columns = 10, Rows = 11;

    /// <summary>In the order of their textures on the sheet.</summary>
    public static readonly IReadOnlyList<(MuzzleFlashCategory Category, int Count)> Counts =
    [
        (MuzzleFlashCategory.Heavy, 5), (MuzzleFlashCategory.Pistols, 20), (MuzzleFlashCategory.Rifles, 20),
        (MuzzleFlashCategory.Shotguns, 10),
    ];

    public static int CountOf(MuzzleFlashCategory category) =>
        Counts.FirstOrDefault(each => each.Category == category).Count;

    /// <summary>The texture from in front. The one from the side is to its right.</summary>
    /// <param name="number">Counted from 0.</param>
    public static (int Column, int Row) CellOf(MuzzleFlashCategory category, int number)
    {
        var index = 2 * (Counts.TakeWhile(each => each.Category != category).Sum(each => each.Count) + number);
        return (index % Columns, index / Columns);
    }
}
