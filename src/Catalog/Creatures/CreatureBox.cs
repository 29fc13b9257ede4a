namespace Quorvanel.Catalog;

/// <summary>A box of a creature. Its six faces lie in the skin as a net: top and bottom above a band of the four sides.</summary>
/// <param name="Name">
/// The name by which the skin generator selects boxes. Boxes with the same name and size share a net, unless they were given
/// their own.
/// </param>
/// <param name="Corner">The upper front corner of the box, on the right side of the creature.</param>
public sealed record CreatureBox(string Name, Vector3 Corner, int Width, int Height, int Depth)
{
    /// <summary>The upper left corner of the box's net, counted from the upper left corner of the skin.</summary>
    public (int U, int V) Net { get; init; }

    /// <summary>The length by which the box is enlarged on every side. It gets no more pixels for that.</summary>
    public float Growth { get; init; }

    /// <summary>Whether the box shows its net flipped from left to right.</summary>
    public bool IsMirrored { get; init; }

    /// <summary>Whether the faces of the box are also seen from within, through holes in the skin.</summary>
    public bool IsDoubleSided { get; init; }

    /// <summary>Where the box stands in its part, if it is shifted or turned against it.</summary>
    public PartPlacement Placement { get; init; }

    /// <summary>The lowest corner of the box in the space of meshes, where y grows upward.</summary>
    public Vector3 Min => new Vector3(Corner.X, -Corner.Y - Height, Corner.Z) - new Vector3(Growth);

    public Vector3 Max => new Vector3(Corner.X + Width, -Corner.Y, Corner.Z + Depth) + new Vector3(Growth);

    /// <summary>The mirror image of the box, on the other side of its part.</summary>
    public CreatureBox Mirrored =>
        this with { Corner = Corner with { X = -Corner.X - Width }, IsMirrored = !IsMirrored, Placement = Placement.Mirrored };
}
