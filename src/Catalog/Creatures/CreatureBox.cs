namespace Quorvanel.Catalog;

/// <summary>A box of a creature. Its six faces lie in the skin as a net: top and bottom above a band of the four sides.</summary>
/// <param name="Name">What painters call it. Boxes of one name and size that were given no net share one.</param>
/// <param name="Corner">The upper front corner on the right side.</param>
public sealed record CreatureBox(string Name, Vector3 Corner, int Width, int Height, int Depth)
{
    /// <summary>The upper left corner of the net, counted from that of the skin.</summary>
    public (int U, int V) Net { get; init; }

    /// <summary>Added on every side, without any more pixels.</summary>
    public float Growth { get; init; }

    /// <summary>Whether it shows its net flipped from left to right.</summary>
    public bool IsMirrored { get; init; }

    /// <summary>Whether its faces are also seen from within, through holes in the skin.</summary>
    public bool IsDoubleSided { get; init; }

    /// <summary>How it is fixed to its part, if it is shifted or turned against it.</summary>
    public PartPlacement Placement { get; init; }

    /// <summary>The lowest corner with y upward, as meshes have it.</summary>
    public Vector3 Min => new Vector3(Corner.X, -Corner.Y - Height, Corner.Z) - new Vector3(Growth);

    public Vector3 Max => new Vector3(Corner.X + Width, -Corner.Y, Corner.Z + Depth) + new Vector3(Growth);

    /// <summary>The same on the other side of its part.</summary>
    public CreatureBox Mirrored =>
        this with { Corner = Corner with { X = -Corner.X - Width }, IsMirrored = !IsMirrored, Placement = Placement.Mirrored };
}
