namespace Quorvanel.Catalog;

/// <summary>The rectangle of a painting on the sheet of its album, in blocks from the lower left corner.</summary>
public readonly record struct PaintingPlace(byte Id, int X, int Y, int Width, int Height)
{
    /// <summary>The length of a sheet's sides, in blocks.</summary>
    public const int SheetBlocks = 16;

    /// <summary>The places of all paintings, by id. All albums share them, and no album uses two that overlap.</summary>
    public static readonly IReadOnlyList<PaintingPlace> All =
    [
        new(0, 0, 15, 1, 1), new(1, 1, 15, 1, 1), new(2, 2, 15, 1, 1), new(3, 3, 15, 1, 1),
        new(4, 4, 15, 1, 1), new(5, 5, 15, 1, 1), new(6, 6, 15, 1, 1), new(7, 0, 10, 1, 2),
        new(8, 1, 10, 1, 2), new(9, 0, 13, 2, 1), new(10, 2, 13, 2, 1), new(11, 6, 13, 2, 1),
        new(12, 4, 13, 2, 1), new(13, 8, 13, 2, 1), new(14, 0, 6, 2, 2), new(15, 2, 6, 2, 2),
        new(16, 4, 6, 2, 2), new(17, 6, 6, 2, 2), new(18, 8, 6, 2, 2), new(19, 10, 6, 2, 2),
        new(20, 0, 8, 4, 2), new(21, 12, 9, 4, 3), new(22, 12, 6, 4, 3), new(23, 0, 0, 4, 4),
        new(24, 4, 0, 4, 4), new(25, 8, 0, 4, 4), new(26, 8, 12, 2, 1), new(27, 0, 4, 2, 2),
        new(28, 12, 3, 4, 3), new(29, 12, 0, 4, 3), new(30, 0, 12, 2, 1), new(31, 2, 12, 2, 1),
        new(32, 7, 15, 3, 1), new(33, 0, 14, 2, 1), new(34, 2, 14, 2, 1), new(35, 4, 14, 1, 1),
        new(36, 5, 14, 1, 1), new(37, 6, 14, 1, 1), new(38, 7, 14, 3, 1), new(39, 10, 13, 1, 3),
        new(40, 11, 13, 1, 3), new(41, 0, 12, 4, 1), new(42, 2, 10, 1, 2), new(43, 3, 10, 1, 2),
        new(44, 4, 10, 1, 3), new(45, 5, 10, 2, 3), new(46, 0, 4, 2, 2), new(47, 2, 4, 2, 2),
        new(48, 4, 4, 2, 2), new(49, 6, 4, 2, 2), new(50, 8, 4, 2, 2), new(51, 10, 4, 2, 2),
    ];
}
