namespace Quorvanel.Catalog;

/// <summary>The rooms of the impostors' ship. Tasks are given in all but the first, which also stands for no room.</summary>
public enum AIRoomCategory
{
    Meeting, Engine, Trash, Electrical, Utility, Cafeteria, Workspace, Flowers, Medbay, Quarters, Toilets, Machines, Reactor,
}

/// <summary>A room of the ship.</summary>
/// <param name="Color">Of its marker, as six hexadecimal digits.</param>
/// <param name="Device">The cell on the floor that carries its lever.</param>
/// <param name="Direction">Where the lever looks, as numbered by <see cref="MapDirections"/>.</param>
public sealed record SpaceshipRoom(AIRoomCategory Category, string Color, MapCell Device, int Direction)
{
    public MapCell Lever => Device with { Y = Device.Y + 1 };
}

/// <summary>A seat at the table.</summary>
public readonly record struct SpaceshipSeat(MapCell Position, int Direction);

/// <summary>A ship with a table to meet at, in the middle of the first room, and rooms with tasks.</summary>
/// <param name="Origin">Where its cell (0, 0, 0) lay in the world that its raw bounds are counted in.</param>
public sealed record SpaceshipLayout(string Name, MapCell Max, MapCell Origin, SpaceshipRoom[] Rooms)
    : MapLayout(GameIds.Impostors, Name, Max)
{
    /// <summary>
    /// How far the rows of seats are from the middle of the table, and how many cells are free between two seats.
    /// </summary>
    public const int SeatsFromTable = 4, SeatGap = 1;

    private const int SeatsOfSide = 4;

    public MapCell Table => Rooms[0].Device;

    /// <summary>Four on each side of the table, each with a direction that leads clockwise around it.</summary>
    public SpaceshipSeat[] Seats =>
    [
        .. from side in MapDirections.All
            from seat in Enumerable.Range(0, SeatsOfSide)
            let along = seat * (SeatGap + 1) - (SeatGap * (SeatsOfSide - 1) + SeatsOfSide) / 2
            select new SpaceshipSeat(
                Table.Moved(side, SeatsFromTable).Moved(MapDirections.Clockwise(side), along), MapDirections.Clockwise(side)),
    ];
}
