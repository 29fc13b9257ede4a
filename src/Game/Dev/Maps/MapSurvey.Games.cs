namespace Quorvanel;

/// <content>The requirements of each game mode for its maps.</content>
public sealed partial class MapSurvey
{
    private const int TntId = 46;

    /// <summary>The area around a base, in cells, where players spawn and fetch ammunition.</summary>
    private const int BaseReach = 3;

    /// <summary>The width of a gap in cells that no player can jump.</summary>
    private const int Gap = 4;

    /// <summary>The smallest fair ratio between what the two teams have, such as places with cover.</summary>
    private const float FairShare = 0.9f;

    private void CheckGame(WalkRange range)
    {
        switch (Layout)
        {
            case LobbyLayout lobby:
                Standing("the figure", Vector3i.Floor(lobby.Figure));
                return;
            case BedWarsLayout islands:
                CheckIslands(islands);
                return;
            case TntRunLayout shaft:
                CheckShaft(shaft);
                return;
            case BlockPartyLayout hall:
                CheckStage(hall.RawStage.Lowered, range);
                return;
            case TeamLayout teams:
                CheckBase(range, "the red base", teams.Red);
                CheckBase(range, "the blue base", teams.Blue);
                CheckFairness(teams, range);
                break;
            case SpaceshipLayout ship:
                CheckShip(ship, range);
                break;
            case BattleRoyaleLayout city:
                Report("no loot can lie on", city.LootRegions.SelectMany(CellsOf)
                    .Where(pos => !HasRoom(pos + Vector3i.up) || !range.Reaches(_graph.At(pos.x, pos.y, pos.z))));
                break;
            case BuildingLayout { GameId: GameIds.BuildBattle } plot:
                Report("the plot is not free at",
                    CellsOf(plot.BuildRegion).Where(pos => pos.y > plot.BuildRegion.Min.Y && _map.GetBlock(pos).hasValue));
                break;
        }
        CheckOnFoot(range);
    }

    /// <summary>
    /// Validates a team's base. In a snowball fight its position is that of the ground, in cops and robbers the cell above
    /// it.
    /// </summary>
    private void CheckBase(WalkRange range, string what, Vector3i cell)
    {
        var feet = Layout.GameId == GameIds.Snowball ? cell + Vector3i.up : cell;
        Report($"{what} is not level and free at", Around(feet, BaseReach).Where(pos => !HasRoom(pos)));
        Visit(range, what, feet);
    }

    /// <summary>
    /// Validates that both teams have about the same distance to the middle, and about as much cover on the way.
    /// </summary>
    private void CheckFairness(TeamLayout teams, WalkRange range)
    {
        var (red, blue) = (Nearest((Vector3i)teams.Red), Nearest((Vector3i)teams.Blue));
        var middle = Nearest((red.Feet + blue.Feet) / 2);
        Compare("steps to the middle and back", home => new WalkRange(_graph, home).RoundTrip(middle).Count);
        Compare("places with cover", home => range.Reached.Count(place =>
            Vector3.Distance(place.Feet, home.Feet) < Vector3.Distance(red.Feet, blue.Feet) / 2 && HasCover(place)));

        Foothold Nearest(Vector3 point) => range.Reached.MinBy(place => Vector3.DistanceSquared(place.Feet, point));

        void Compare(string what, Func<Foothold, int> measure)
        {
            var (ofRed, ofBlue) = (measure(red), measure(blue));
            if (Math.Min(ofRed, ofBlue) < FairShare * Math.Max(ofRed, ofBlue))
                _problems.Add($"it is unfair: red has {ofRed} {what}, blue {ofBlue}");
        }
    }

    /// <summary>Whether there is a block beside the head of a player who stands there.</summary>
    private bool HasCover(Foothold place) =>
        Vector3i.directions.Take(4).Any(step => _map.GetBlock(place.Cell + Vector3i.up * 2 + step).isSolid);

    private void CheckShip(SpaceshipLayout ship, WalkRange range)
    {
        foreach (var room in ship.Rooms.Skip(1))
            Visit(range, $"the lever of the room {room.Category}", ((Vector3i)room.Device) + Vector3i.directions[room.Direction]);
        Report("there is no seat at", ship.Seats.Select(seat => (Vector3i)seat.Position)
            .Where(pos => _map.GetBlock(pos).block is not ChairBlock || _map.GetBlock(pos + Vector3i.up * 2).hasValue));
        Visit(range, "the table", (Vector3i)ship.Table + Vector3i.forward * 2);
    }

    /// <summary>
    /// Validates that each team can walk to everything on its own island, but needs a bridge to get anywhere else.
    /// </summary>
    private void CheckIslands(BedWarsLayout islands)
    {
        var shared = islands.Diamonds.Concat(islands.Crystals).Select(Generator).ToList();
        shared.ForEach(feet => Explore("a generator", feet));
        foreach (var (team, place) in islands.Bases.Index())
        {
            Report($"team {team} has no bed at", new Vector3i[] { place.Bed1.Lowered, place.Bed2.Lowered }
                .Where(pos => _map.GetBlock(pos).block is not BedBlock || !_map.GetBlock(pos + Vector3i.down).isSolid));
            if (Explore($"the spawn of team {team}", place.Spawn.Lowered) is not { } range)
                continue;
            Report("a spawn needs a third free cell at",
                new[] { place.Spawn.Lowered + Vector3i.up * 2 }.Where(pos => _map.GetBlock(pos).hasValue));
            Visit(range, "a keeper", place.ItemKeeper.Lowered);
            Visit(range, "a keeper", place.UpgradeKeeper.Lowered);
            Visit(range, "a generator", Generator(place.Generator));
            if (!range.Reaches(_graph.At(place.Bed1.X, place.Bed1.Lowered.Y, place.Bed1.Z)))
                _problems.Add($"team {team} does not get to its bed");
            var others = islands.Bases.Where(other => other != place).Select(other => (Vector3i)other.Spawn.Lowered)
                .Concat(shared);
            Report($"team {team} needs no bridge to", others.Where(feet => range.Reaches(_graph.Below(feet))));
        }
    }

    /// <summary>
    /// Returns the cell in which the items of a generator land. Reports a problem if a block is in the cell where they
    /// appear.
    /// </summary>
    private Vector3i Generator(MapCell raw)
    {
        if (_map.GetBlock(raw.Lowered).hasValue)
            _problems.Add($"the drops at {raw.Lowered} start in a block");
        return BedWarsLayout.LandingOf(raw).Lowered;
    }

    /// <summary>Validates that there is nothing to stand on anywhere below the top floor.</summary>
    private void CheckShaft(TntRunLayout shaft)
    {
        var row = shaft.RawFloors[0] - MapCell.RawRows;
        var floor = CellsOf(new((0, row, 0), shaft.Max with { Y = row })).Where(pos => _map.GetBlock(pos).blockID == TntId)
            .ToList();
        if (_map.GetBlock(Vector3i.Floor(_map.spawnPosition) with { y = row }).blockID != TntId)
            _problems.Add("the start is not over the explosives");
        Report("the top floor has no surface on", floor.Where(pos => !_map.GetBlock(pos + Vector3i.up).isSolid));
        Report("a fall ends on", floor.SelectMany(pos => Around(pos, 1)).Distinct()
            .SelectMany(pos => Enumerable.Range(0, row).Select(y => _graph.At(pos.x, y, pos.z))).OfType<Foothold>());
    }

    /// <summary>
    /// Validates that nobody can jump to safety from the dance floor, and that those who fell can't leave the stands.
    /// </summary>
    private void CheckStage(MapBox stage, WalkRange range)
    {
        var (min, max) = (stage.Min, stage.Max);
        var near = new MapBox((min.X - Gap, min.Y - 2, min.Z - Gap), (max.X + Gap, max.Y + 4, max.Z + Gap));
        Report("too near the dance floor:", CellsOf(near).Where(pos => _map.GetBlock(pos).hasValue));
        Report("a spectator gets down to", range.Reached.Where(place => place.Height < min.Y).Concat(range.Exits));
    }

    private static IEnumerable<Vector3i> Around(Vector3i pos, int reach) =>
        CellsOf(new((pos.x - reach, pos.y, pos.z - reach), (pos.x + reach, pos.y, pos.z + reach)));

    private static IEnumerable<Vector3i> CellsOf(MapBox box)
    {
        var cells = new List<Vector3i>();
        Map.ExecuteForBlocks(box.Min, box.Max, (x, y, z) => cells.Add(new(x, y, z)));
        return cells;
    }
}
