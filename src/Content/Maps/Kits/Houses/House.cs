namespace Quorvanel.Content;

/// <summary>
/// Any building that players can enter, described by a floor plan for each storey. Walls, doors, windows, stairs, light,
/// furniture and roof follow from the letters, which the README of the maps explains.
/// </summary>
/// <param name="storeys">The floor plans from the ground floor up.</param>
internal sealed class House(HouseStyle style, params string[] storeys)
{
    private readonly FloorPlan[] _plans = [.. storeys.Select(rows => new FloorPlan(rows, style.Bay))];
    private readonly List<(Side Side, int Bay, int Storey)> _entrances = [];
    private readonly Dictionary<char, Furnishing> _furnishings = new(style.Rooms);

    /// <summary>Adds doors from outside, each in the outermost wall of a side.</summary>
    /// <param name="bays">
    /// The bays with a door, counted from x = 0 for the front and the back, and from z = 0 for left and right.
    /// </param>
    public House Entrance(Side side, params int[] bays) => EntranceOn(0, side, bays);

    public House EntranceOn(int storey, Side side, params int[] bays)
    {
        _entrances.AddRange(bays.Select(bay => (side, bay, storey)));
        return this;
    }

    /// <summary>Gives a small letter and its capital another meaning in this house.</summary>
    public House With(char letter, Furnishing furnishing)
    {
        _furnishings[letter] = furnishing;
        return this;
    }

    /// <param name="site">
    /// The site of the house. Its cell (0, 0, 0) becomes the front left corner of the ground floor, in the row in which
    /// players stand.
    /// </param>
    public void Build(Site site)
    {
        var floors = _plans
            .Select((plan, index) => new HouseStorey(site.At(0, index * style.StoreyHeight, 0), style, plan, FurnishingOf)
            {
                Above = _plans.ElementAtOrDefault(index + 1),
                IsGroundFloor = index == 0,
            })
            .ToList();
        floors.ForEach(storey => storey.BuildShell());
        floors.ForEach(storey => storey.BuildRoof());
        floors.ForEach(storey => storey.BuildStairs());
        for (var index = 0; index < floors.Count; index++)
            floors[index].BuildOpenings(_entrances.Where(door => door.Storey == index).Select(door => (door.Side, door.Bay)));
        floors.ForEach(storey => storey.BuildInterior());
    }

    /// <param name="front">The site of the house. Its cell (0, 0, 0) becomes the middle of the front.</param>
    public void BuildCentred(Site front) => Build(front.At(-_plans[0].Bounds.MiddleX, 0, 0));

    private Furnishing FurnishingOf(PlannedRoom room) => _furnishings.GetValueOrDefault(char.ToLowerInvariant(room.Letter))
        ?? throw new ArgumentException($"The letter '{room.Letter}' of a floor plan means nothing.");
}
