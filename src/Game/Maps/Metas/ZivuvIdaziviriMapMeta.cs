namespace Quorvanel;

/// <summary>The ship of the impostors' game: where one meets, and where the tasks are.</summary>
public sealed class ZivuvIdaziviriMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(ClassesManager.IMPOSTORS, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>The middle of the table.</summary>
    public Vector3i MeetingRoomCenter;

    public Dictionary<AIRoomCategory, ZivuvIdaziviriRoomMeta> Rooms = [];

    /// <summary>The 16 seats at the table.</summary>
    public ZivuvIdaziviriSeatMeta[] Seats = [];

    public override bool IsInSpace => true;

    /// <summary>The room whose lever stands in a cell; the meeting room, which has no tasks, for any other cell.</summary>
    public AIRoomCategory GetRoom(Vector3i pos) => Rooms.FirstOrDefault(room => room.Value.LeverPosition == pos).Key;
}

/// <summary>A room of the ship, and the colour of its marker.</summary>
/// <param name="Position">On the floor, in the middle of the cell that carries its lever.</param>
public sealed record ZivuvIdaziviriRoomMeta(string IndicatorColorHex, Vector3 Position, BlockDirection Direction)
{
    public Vector3i LeverPosition => Vector3i.Floor(Position) + Vector3i.up;

    public Color IndicatorColor { get; } = VEColors.HexToColor(IndicatorColorHex);
}

/// <summary>A seat at the table.</summary>
/// <param name="Direction">Leads clockwise around the table.</param>
public sealed record ZivuvIdaziviriSeatMeta(Vector3i Position, BlockDirection Direction)
{
    /// <summary>Where somebody who sits there looks: at the table.</summary>
    public BlockDirection Facing => Direction.GetNextDirection();
}
