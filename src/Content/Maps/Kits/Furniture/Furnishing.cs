namespace Quorvanel.Content;

/// <summary>The furniture of a kind of room, such as a kitchen or a classroom.</summary>
internal sealed record Furnishing
{
    /// <summary>The pieces that stand against a wall, one of each. They are placed first.</summary>
    public Piece[] Once { get; init; } = [];

    /// <summary>The pieces that line the walls. They are drawn at random.</summary>
    public Piece[] Walls { get; init; } = [];

    /// <summary>The pieces that stand in rows in the middle of the room. They are drawn at random.</summary>
    public Piece[] Middle { get; init; } = [];

    /// <summary>The number of free cells between the pieces in the middle.</summary>
    public int Aisle { get; init; } = 2;

    /// <summary>The share of the walls that is lined with furniture, from 0 to 1.</summary>
    public float Density { get; init; } = 0.6f;

    /// <summary>The material of the floor, if it is not that of the house.</summary>
    public Mix? Floor { get; init; }

    public bool HasRug { get; init; }

    /// <summary>Whether the room has doors, and no way to other rooms leads through it.</summary>
    public bool IsPrivate { get; init; }
}
