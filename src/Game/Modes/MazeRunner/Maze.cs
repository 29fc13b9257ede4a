using MessagePack;

namespace Quorvanel;

/// <summary>The map of a round, which the master generates and sends to all players.</summary>
[MessagePackObject]
public sealed class Maze : ICheckedRecord
{
    /// <summary>A new GUID, which is used as the map's name.</summary>
    [Key(0)] public string name = null!;

    [Key(1)] public Vector3i minBlock;
    [Key(2)] public Vector3i maxBlock;

    /// <summary>The cell of the goal.</summary>
    [Key(3)] public Vector3i terminalPosition;

    [Key(4), MessagePackFormatter(typeof(MapFormatter))] public Map map = null!;

    /// <summary>Whether a position is within one block of the goal, at any height.</summary>
    public bool IsAtTerminal(Vector3 position) =>
        new Vector2(position.X - terminalPosition.x, position.Z - terminalPosition.z).LengthSquared() <= 1;

    public void Check()
    {
        if (!Guid.TryParseExact(name, "D", out _) || map == null)
            throw new InvalidDataException("The maze has no name or no map.");
        if (!IsInWorld(minBlock) || !IsInWorld(maxBlock) || !IsInWorld(terminalPosition))
            throw new InvalidDataException("The maze is larger than the world.");
    }

    private static bool IsInWorld(Vector3i block) => WorldPosition.Check(block.x, block.y, block.z);
}
