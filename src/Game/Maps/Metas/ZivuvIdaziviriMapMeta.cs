namespace Quorvanel;

/// <summary>The spaceship of the impostors' game, with its meeting room and the rooms for tasks.</summary>
public sealed class ZivuvIdaziviriMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(GameIds.Impostors, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>The centre of the table in the meeting room.</summary>
    public Vector3i MeetingRoomCenter;

    public Dictionary<AIRoomCategory, ZivuvIdaziviriRoomMeta> Rooms = [];

    /// <summary>The 16 seats around the table.</summary>
    public ZivuvIdaziviriSeatMeta[] Seats = [];

    public override bool IsInSpace => true;

    /// <summary>
    /// Returns the room whose lever stands in a cell. Any other cell returns the meeting room, which has no tasks.
    /// </summary>
    public AIRoomCategory GetRoom(Vector3i pos) => Rooms.FirstOrDefault(room => room.Value.LeverPosition == pos).Key;
}

/// <summary>A room of the ship, with the colour of its marker.</summary>
/// <param name="Position">The point on the floor, in the middle of the cell that holds the room's lever.</param>
public sealed record ZivuvIdaziviriRoomMeta(string IndicatorColorHex, Vector3 Position, BlockDirection Direction)
{
    public Vector3i LeverPosition => Vector3i.Floor(Position) + Vector3i.up;

    public Color IndicatorColor { get; } = VEColors.HexToColor(IndicatorColorHex);
}

/// <summary>A seat at the table in the meeting room.</summary>
/// <param name="Direction">The direction to the next seat, clockwise around the table.</param>
public sealed record ZivuvIdaziviriSeatMeta(Vector3i Position, BlockDirection Direction)
{
    /// <summary>The direction in which a player on this seat looks: towards the table.</summary>
    public BlockDirection Facing => Direction.GetNextDirection();
}
