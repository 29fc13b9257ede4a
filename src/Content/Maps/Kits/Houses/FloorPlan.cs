namespace Quorvanel.Content;

/// <summary>A room of a <see cref="FloorPlan"/>: the bays with one letter that touch each other.</summary>
internal sealed class PlannedRoom(char letter)
{
    public const char Outside = '.', Terrace = '_', Gallery = '^', Stairs = '#';

    public char Letter => letter;
    public List<(int X, int Z)> Bays { get; } = [];
    public bool HasRoof => letter is not (Outside or Terrace);
}

/// <summary>
/// The rooms of one storey, read from rows of letters. Each letter is a bay, a square part of a room. The last row is the
/// front, at z = 0.
/// </summary>
internal sealed class FloorPlan
{
    private readonly Dictionary<(int X, int Z), PlannedRoom> _roomOfBay = [];
    private readonly PlannedRoom _outside = new(PlannedRoom.Outside);
    private readonly int _bay;

    /// <param name="rows">The rows of letters, separated by spaces or line breaks.</param>
    /// <param name="bay">The width of each letter in cells.</param>
    public FloorPlan(string rows, int bay)
    {
        _bay = bay;
        var lines = rows.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Reverse().ToArray();
        var letters = lines
            .SelectMany((line, z) => line.Select((letter, x) => (Bay: (X: x, Z: z), Letter: letter)))
            .Where(entry => entry.Letter != PlannedRoom.Outside)
            .ToDictionary(entry => entry.Bay, entry => entry.Letter);
        foreach (var (first, letter) in letters.Where(entry => !_roomOfBay.ContainsKey(entry.Key)))
        {
            var room = new PlannedRoom(letter);
            room.Bays.AddRange(Compass.Flood(first, place => letters.GetValueOrDefault(place) == letter));
            room.Bays.ForEach(place => _roomOfBay[place] = room);
            Rooms.Add(room);
        }
        Bounds = new Plot(0, 0, lines.Max(line => line.Length) * bay, lines.Length * bay);
    }

    public List<PlannedRoom> Rooms { get; } = [];

    /// <summary>The area of the storey in cells, with its walls.</summary>
    public Plot Bounds { get; }

    /// <summary>
    /// The walls of all bays that lie between two rooms, or between a room and the outside. Inner walls are listed once for
    /// each room.
    /// </summary>
    public IEnumerable<BayWall> Walls =>
        from room in Rooms
        from bay in room.Bays
        from side in Compass.All
        let beyond = RoomOf(bay.X + side.Step().X, bay.Z + side.Step().Z)
        where beyond != room
        select new BayWall(room, beyond, PlotOf(bay), side);

    /// <summary>Returns the area of a bay with its walls.</summary>
    public Plot PlotOf((int X, int Z) bay) => new(bay.X * _bay, bay.Z * _bay, (bay.X + 1) * _bay, (bay.Z + 1) * _bay);

    /// <summary>Returns the rooms that meet in a cell: one inside a room, more in a wall.</summary>
    public PlannedRoom[] RoomsAt(int x, int z) => [.. BaysAt(x, z).Distinct()];

    /// <summary>Returns whether a cell is a corner in the outline of the roofed rooms.</summary>
    public bool IsCorner(int x, int z) => BaysAt(x, z).Count(room => room.HasRoof) % 2 == 1;

    public bool HasRoofAt(int x, int z) => BaysAt(x, z).Any(room => room.HasRoof);

    public bool IsBuiltAt(int x, int z) => BaysAt(x, z).Any(room => room != _outside);

    /// <summary>Returns the cells between the walls of a room.</summary>
    public HashSet<(int X, int Z)> CellsOf(PlannedRoom room) =>
        [.. room.Bays.SelectMany(bay => PlotOf(bay).Cells).Where(cell => RoomsAt(cell.X, cell.Z).Length == 1)];

    private PlannedRoom[] BaysAt(int x, int z) =>
        Array.ConvertAll(new Plot(BayOf(x - 1), BayOf(z - 1), BayOf(x), BayOf(z)).Corners, bay => RoomOf(bay.X, bay.Z));

    private int BayOf(int cell) => cell < 0 ? -1 : cell / _bay;

    private PlannedRoom RoomOf(int x, int z) => _roomOfBay.GetValueOrDefault((x, z), _outside);
}

/// <summary>The wall on one side of a bay.</summary>
internal sealed record BayWall(PlannedRoom Room, PlannedRoom Beyond, Plot Bay, Side Side)
{
    /// <summary>Returns a site on the floor of the room, whose x runs along the wall and z into the room.</summary>
    public Site On(Site storey) => storey.Along(Bay, 0, Side);
}
