namespace Quorvanel;

/// <summary>The ship of the impostors' game: where one meets, and where the tasks are.</summary>
public sealed class ZivuvIdaziviriMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(ClassesManager.IMPOSTORS, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>The middle of the table.</summary>
    public Vector3i MeetingRoomCenter;

    /// <summary>How many cells are free between two seats of a row.</summary>
    public int SeatsDistance;

    public int SeatsDistanceToCenter;

    public Dictionary<AIRoomCategory, ZivuvIdaziviriRoomMeta> Rooms = [];
}

/// <summary>A room of the ship, and the colour of its marker.</summary>
/// <param name="Position">On the floor, in the middle of the cell that carries its lever.</param>
public sealed record ZivuvIdaziviriRoomMeta(string IndicatorColorHex, Vector3 Position, BlockDirection Direction)
{
    public Vector3i LeverPosition => Vector3i.Floor(Position) + Vector3i.up;

    public Color IndicatorColor { get; } = VEColors.HexToColor(IndicatorColorHex);
}
