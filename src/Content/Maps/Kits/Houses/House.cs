namespace Quorvanel.Content;

/// <summary>
/// Any building that is entered, from a floor plan for each storey: walls, doors, windows, stairs, light, furniture and roof
/// follow from the letters. See the README of the maps for what they mean.
/// </summary>
/// <param name="storeys">The plans from the ground floor up.</param>
internal sealed class House(HouseStyle style, params string[] storeys)
{
    private readonly FloorPlan[] _plans = [.. storeys.Select(rows => new FloorPlan(rows, style.Bay))];
    private readonly List<(Side Side, int Bay, int Storey)> _entrances = [];
    private readonly Dictionary<char, Furnishing> _furnishings = new(style.Rooms);

    /// <summary>Adds doors from outside, each in the outermost wall to a side.</summary>
    /// <param name="bays">Counted from x = 0 for the front and the back, and from z = 0 for left and right.</param>
    public House Entrance(Side side, params int[] bays) => EntranceOn(0, side, bays);

    public House EntranceOn(int storey, Side side, params int[] bays)
    {
        _entrances.AddRange(bays.Select(bay => (side, bay, storey)));
        return this;
    }

    /// <summary>Gives a small letter, and its capital, a meaning of its own in this house.</summary>
    public House With(char letter, Furnishing furnishing)
    {
        _furnishings[letter] = furnishing;
        return this;
    }

    /// <param name="site">Its cell (0, 0, 0) becomes the front left corner of the floor that one walks on.</param>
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

    /// <param name="front">Its cell (0, 0, 0) becomes the middle of the front.</param>
    public void BuildCentred(Site front) => Build(front.At(-_plans[0].Bounds.MiddleX, 0, 0));

    private Furnishing FurnishingOf(PlannedRoom room) => _furnishings.GetValueOrDefault(char.ToLowerInvariant(room.Letter))
        ?? throw new ArgumentException($"The letter '{room.Letter}' of a floor plan means nothing.");
}
