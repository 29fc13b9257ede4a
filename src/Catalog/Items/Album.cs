namespace Quorvanel.Catalog;

/// <summary>An album of paintings that are sold together and lie on one texture, the sheet.</summary>
/// <param name="Paintings">
/// The ids of the album's places in <see cref="PaintingPlace.All"/>, in the order in which they are offered.
/// </param>
public sealed record Album(byte Id, int Price, int[] Paintings)
{
    public static readonly IReadOnlyList<Album> All =
    [
        new(0, 0, Ids(0, 25)),
        new(1, 0, [.. Ids(0, 11), 26, .. Ids(12, 25)]),
        new(2, 400, Ids(0, 25)),
        new(3, 300, [.. Ids(0, 18), .. Ids(20, 24)]),
        new(4, 400, Ids(0, 25)),
        new(5, 400, Ids(0, 25)),
        new(6, 400, [.. Ids(0, 14), 27, .. Ids(15, 21), 28, 29, .. Ids(22, 25)]),
        new(7, 400, Ids(0, 25)),
        new(8, 400, [.. Ids(0, 11), 30, 31, 12, 13, 14, 27, .. Ids(15, 21), 28, 29, .. Ids(22, 25)]),
        new(9, 400, Ids(0, 25)),
    ];

    private static int[] Ids(int first, int last) => [.. Enumerable.Range(first, last - first + 1)];
}
