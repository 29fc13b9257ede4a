namespace Quorvanel.Catalog;

/// <summary>The rooms of the impostors' ship. All but the first have tasks. The first also means "in no room".</summary>
public enum AIRoomCategory
{
    Meeting, Engine, Trash, Electrical, Utility, Cafeteria, Workspace, Flowers, Medbay, Quarters, Toilets, Machines, Reactor,
}

/// <summary>A room of the impostors' ship.</summary>
/// <param name="Color">The colour of the room's marker, as six hexadecimal digits.</param>
/// <param name="Device">The cell on the floor below the lever of the room's task.</param>
/// <param name="Direction">The direction that the lever faces, as numbered by <see cref="MapDirections"/>.</param>
public sealed record SpaceshipRoom(AIRoomCategory Category, string Color, MapCell Device, int Direction)
{
    public MapCell Lever => Device with { Y = Device.Y + 1 };
}

/// <summary>A seat at the meeting table.</summary>
public readonly record struct SpaceshipSeat(MapCell Position, int Direction);

/// <summary>
/// The map of an impostors' ship: the meeting table stands in the middle of the first room, and the other rooms have tasks.
/// </summary>
/// <param name="Origin">The position of the cell (0, 0, 0) in the coordinates that the raw bounds use.</param>
public sealed record SpaceshipLayout(string Name, MapCell Max, MapCell Origin, SpaceshipRoom[] Rooms)
    : MapLayout(GameIds.Impostors, Name, Max)
{
    /// <summary>
    /// The distance of each row of seats from the middle of the table, and the number of free cells between two seats.
    /// </summary>
    public const int SeatsFromTable = 4, SeatGap = 1;

    private const int SeatsOfSide = 4;

    public MapCell Table => Rooms[0].Device;

    /// <summary>
    /// The seats, four on each side of the table. Each has a direction that leads clockwise around the table.
    /// </summary>
    public SpaceshipSeat[] Seats =>
    [
        .. from side in MapDirections.All
            from seat in Enumerable.Range(0, SeatsOfSide)
            let along = seat * (SeatGap + 1) - (SeatGap * (SeatsOfSide - 1) + SeatsOfSide) / 2
            select new SpaceshipSeat(
                Table.Moved(side, SeatsFromTable).Moved(MapDirections.Clockwise(side), along), MapDirections.Clockwise(side)),
    ];
}
