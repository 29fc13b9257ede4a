namespace Quorvanel.Content;

/// <summary>What stands in a room of some purpose.</summary>
internal sealed record Furnishing
{
    /// <summary>Stand against a wall, once each, before anything else takes the room.</summary>
    public Piece[] Once { get; init; } = [];

    /// <summary>Line the walls, drawn by chance.</summary>
    public Piece[] Walls { get; init; } = [];

    /// <summary>Stand free, in rows, drawn by chance.</summary>
    public Piece[] Middle { get; init; } = [];

    /// <summary>How many cells are free between the pieces in the middle.</summary>
    public int Aisle { get; init; } = 2;

    /// <summary>How much of the walls is lined, from 0 to 1.</summary>
    public float Density { get; init; } = 0.6f;

    /// <summary>Its own floor, in place of that of the house.</summary>
    public Mix? Floor { get; init; }

    public bool HasRug { get; init; }

    /// <summary>It has a door, and is not walked through.</summary>
    public bool IsPrivate { get; init; }
}
