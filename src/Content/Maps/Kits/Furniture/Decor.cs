using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// The plant and the armchair of one map. They stand wherever its furniture and clutter would have a shrub or a red chair.
/// </summary>
internal sealed record Decor(Piece Plant, MapBlock Chair)
{
    public static readonly Decor Usual = new(Pieces.Shrub, RedChair);

    /// <summary>Returns a decor with a cube of leaves in a tub.</summary>
    public static Decor Tub(MapBlock tub, MapBlock leaves, MapBlock chair) => new(Piece.Row(tub).Under(leaves), chair);

    /// <summary>Returns a decor with a little tree in a tub.</summary>
    public static Decor Tree(MapBlock tub, MapBlock leaves, MapBlock chair) =>
        new(Piece.Row(tub).Under(SpruceFence).Under(leaves), chair);

    /// <summary>Returns a decor with tall flowers in a tub of earth.</summary>
    public static Decor Flowers(MapBlock flowers, MapBlock chair) =>
        new(Piece.Row(Grass).Under(flowers).Under(new Cell(flowers, IsMarked: true)), chair);

    public Piece[] Of(Piece[] pieces) =>
        [.. pieces.Select(piece => piece == Pieces.Shrub ? Plant : piece.Replace(RedChair, Chair))];

    public Furnishing Of(Furnishing furnishing) => furnishing with
    {
        Once = Of(furnishing.Once),
        Walls = Of(furnishing.Walls),
        Middle = Of(furnishing.Middle),
    };
}
