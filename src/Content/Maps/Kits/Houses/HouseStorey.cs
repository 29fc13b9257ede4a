/*
 * Turns one floor plan into blocks, in steps that House calls for all storeys before it goes on to
 * the next step: shell, roof, stairs, openings, interior. The steps share no fields that change;
 * they communicate through the blocks in the site, which later steps read and overwrite. Stairs
 * must follow every shell, because a flight cuts through the floor of the storey above, which that
 * storey's shell would otherwise close again. The interior comes last, since lamps need a finished
 * ceiling and torches take only cells that furniture left free.
 */
using static Quorvanel.Content.PlannedRoom;

namespace Quorvanel.Content;

/// <summary>
/// Builds one storey of a <see cref="House"/>. Its floor is row 0 of the site, its ceiling the row below the next floor.
/// </summary>
internal sealed class HouseStorey(Site site, HouseStyle style, FloorPlan plan, Func<PlannedRoom, Furnishing> furnishingOf)
{
    /// <summary>
    /// The foundation reaches down to row -12 at most. The torch row is the third above the floor,
    /// over the two that a player fills.
    /// </summary>
    private const int DeepestFoundation = 12, TorchRow = 3;

    /// <summary>
    /// Null for the top storey. Comparisons with true or a list pattern then treat it as nothing
    /// above.
    /// </summary>
    public FloorPlan? Above { get; init; }
    public bool IsGroundFloor { get; init; }

    /// <summary>
    /// With a height of 4, the floor is row 0, the rooms take rows 1 to 4 and the ceiling is row 5.
    /// </summary>
    private int CeilingRow => style.Height + 1;

    public void BuildShell()
    {
        // Neighbouring bays share the line of cells between them, so going by cells builds each
        // shared wall once.
        foreach (var (x, z) in plan.Bounds.Cells.Where(cell => plan.IsBuiltAt(cell.X, cell.Z)))
        {
            var rooms = plan.RoomsAt(x, z);
            // Terraces count as unroofed like the outside, so the wall between a room and a
            // terrace is an outer wall too.
            var isOuterWall = rooms.Any(room => room.HasRoof) && !rooms.All(room => room.HasRoof);
            if (IsGroundFloor && style.HasFoundation)
                BuildFoundation(x, z);
            // Past this test the rooms of the cell are either all roofed or all unroofed, so the
            // first one speaks for the rest.
            if (isOuterWall)
                BuildOuterWall(x, z);
            else if (rooms[0].HasRoof)
                BuildIndoors(x, z, rooms);
            else
                BuildTerrace(x, z, isEdge: rooms.Length > 1);
        }
    }

    public void BuildRoof()
    {
        var covered = plan.Bounds.Cells.Where(cell => plan.HasRoofAt(cell.X, cell.Z)).ToHashSet();
        var roof = new RoofCover(style.RoofShape, style.Roofing, style.RoofShape.IsFlat() ? style.Deck : style.Wall,
            style.SlopeCells);
        // A storey wholly covered by the next gets no roof. Otherwise the full outline is passed
        // on, and the cells under the next storey are marked as spared.
        if (covered.Any(cell => Above?.IsBuiltAt(cell.X, cell.Z) != true))
            roof.Build(site, covered, style.StoreyHeight, isSpared: (x, z) => Above?.IsBuiltAt(x, z) == true);
    }

    /// <summary>Builds a straight flight of stairs along a long wall of each staircase that continues above.</summary>
    public void BuildStairs()
    {
        foreach (var room in plan.Rooms.Where(room => room.Letter == Stairs))
        {
            var inside = Plot.BoundsOf(plan.CellsOf(room));
            // Only a staircase that is also one in the plan above gets a flight, so the top storey
            // has none.
            if (Above?.RoomsAt(inside.X1, inside.Z1) is not [{ Letter: Stairs }])
                continue;
            // The two extra cells leave a landing at each end: 6 rows need 8 cells. Among walls
            // that are long enough, the one with the fewest bays towards other rooms wins, which
            // keeps the others free for doorways. The cast to a nullable side makes an empty
            // result null instead of the default side.
            var wall = Compass.All
                .Where(side => inside.LengthOf(side) >= style.StoreyHeight + 2)
                .OrderBy(side => plan.Walls.Count(wall => wall.Room == room && wall.Side == side && wall.Beyond.HasRoof))
                .Cast<Side?>().FirstOrDefault()
                ?? throw new ArgumentException($"A staircase must be {style.StoreyHeight + 2} cells long between its walls.");
            BuildFlight(site.Along(inside, 0, wall), inside.LengthOf(wall), inside.LengthOf(wall.Turned(1)));
        }
    }

    public void BuildOpenings(IEnumerable<(Side Side, int Bay)> entrances)
    {
        var openings = new WallOpenings(site, style);
        var doors = entrances.Select(entrance => OutermostWall(entrance.Side, entrance.Bay)).ToList();
        doors.ForEach(openings.Entrance);
        doors.AddRange(ConnectRooms(openings));
        // Walls creates new BayWall objects each time it is read. Except still finds the doors,
        // because records compare by value.
        foreach (var wall in plan.Walls.Where(wall => wall.Room.HasRoof && !wall.Beyond.HasRoof).Except(doors))
            openings.Window(wall);
        // An inner wall is listed from both of its rooms; taking two of the four sides keeps it
        // once.
        var inner = plan.Walls.Where(wall => wall.Side is Forward or Right && wall.Room.HasRoof && wall.Beyond.HasRoof);
        foreach (var wall in inner.Where(wall => style.HasPaintings || wall.Room.Letter == Stairs || wall.Beyond.Letter == Stairs))
            openings.HangPainting(wall);
    }

    public void BuildInterior()
    {
        foreach (var room in plan.Rooms)
        {
            // A gallery has no floor to put furniture on. For other rooms the site is raised by
            // one, so that pieces stand on the floor and not in it.
            if (room.Letter != Gallery)
                new Furnisher(site.At(0, 1, 0), plan.CellsOf(room)).Furnish(furnishingOf(room), style.Rug);
            // Lighting follows furnishing: a torch in row 3 would stop a piece three cells high,
            // such as TallBookcase, from fitting.
            if (room.HasRoof)
                room.Bays.ForEach(bay => Light(room, bay));
        }
    }

    private void BuildFoundation(int x, int z)
    {
        // Stops above the first solid block: with ground at row -4, rows -1 to -3 are filled.
        for (var y = -1; y >= -DeepestFoundation && site[x, y, z].Block is not { IsSolid: true }; y--)
            site[x, y, z] = style.Plinth.At(x, y, z);
    }

    private void BuildOuterWall(int x, int z)
    {
        var isPost = plan.IsCorner(x, z) || style.HasPosts && IsBetweenBays(x, z);
        var goesOnAsGallery = Above?.RoomsAt(x, z).Any(room => room.Letter == Gallery) == true;
        // The full column goes first, and its bottom and top rows are then overwritten.
        site.Column(x, z, 0, CeilingRow, isPost ? style.Trim : style.Wall);
        site.Column(x, z, 0, 0, IsGroundFloor ? style.Plinth : style.Trim);
        if (!goesOnAsGallery && Above?.HasRoofAt(x, z) != true)
            site.Column(x, z, CeilingRow, CeilingRow, style.Trim);
    }

    private void BuildIndoors(int x, int z, PlannedRoom[] rooms)
    {
        // Clearing the floor and ceiling rows as well leaves an open shaft where a gallery gets no
        // floor and the room below it no ceiling.
        site.Clear(x, 0, z, x, CeilingRow, z);
        // A room's own floor covers only the cells inside it; below inner walls, and so in
        // doorways, lies the floor of the style.
        if (rooms is not [{ Letter: Gallery }])
            site.Column(x, z, 0, 0, (rooms is [var room] ? furnishingOf(room).Floor : null) ?? style.Floor);
        if (Above?.RoomsAt(x, z) is not [{ Letter: Gallery }])
            site.Column(x, z, CeilingRow, CeilingRow, style.Ceiling);
        if (rooms.Length == 1)
            return;
        var isShutOff = rooms.Any(room => furnishingOf(room).IsPrivate || room.Letter == Stairs);
        // Towards a gallery, rooms that are neither private nor staircases stay open, with posts
        // at the bay corners and a fence between them.
        if (isShutOff || !rooms.Any(room => room.Letter == Gallery))
            site.Column(x, z, 1, style.Height, style.InnerWall);
        else if (IsBetweenBays(x, z))
            site.Column(x, z, 1, style.Height, style.Trim);
        else
            site[x, 1, z] = style.Joinery.Fence;
    }

    private void BuildTerrace(int x, int z, bool isEdge)
    {
        site.Clear(x, 1, z, x, style.Height, z).Column(x, z, 0, 0, isEdge && !IsGroundFloor ? style.Trim : style.Deck);
        // On the ground floor the edge stays open, so players can walk onto the terrace.
        if (isEdge && !IsGroundFloor)
            site[x, 1, z] = style.Joinery.Fence;
    }

    /// <param name="wall">The site of the wall. The flight climbs along its x axis.</param>
    private void BuildFlight(Site wall, int length, int width)
    {
        // A staircase 5 cells wide gets a flight 2 wide, one of 8 gets 3.
        var (steps, tread) = (style.StoreyHeight, Math.Clamp(width / 2, 1, 3));
        var first = (length - steps) / 2;
        // Opens the ceiling and the floor above it over the whole flight, so that nobody is
        // stopped on the way up.
        wall.Clear(first, CeilingRow, 0, first + steps - 1, steps, tread - 1);
        for (var step = 0; step < steps; step++)
        {
            wall.Fill(first + step, step + 1, 0, first + step, step + 1, tread - 1, style.Joinery.Stairs.Facing(Left));
            // Upside-down stairs close the underside. The first step needs none, as it rests on
            // the floor.
            if (step > 0)
                wall.Fill(first + step, step, 0, first + step, step, tread - 1, style.Joinery.Stairs.Upper.Facing(Right));
        }
        // The railing on the next floor takes one cell of width, so it is built only if at least
        // two remain to walk past.
        if (width - tread >= 3)
            wall.Fill(first, steps + 1, tread, first + steps - 1, steps + 1, tread, style.Joinery.Fence);
    }

    /// <summary>
    /// Cuts doorways into the walls between neighbouring rooms, halls first. A private room gets no more doorways than are
    /// needed to reach all rooms.
    /// </summary>
    private List<BayWall> ConnectRooms(WallOpenings openings)
    {
        var opened = new List<BayWall>();
        // Each room starts as its own part; a doorway merges two parts, so equal values mean that
        // a way already exists.
        var partOf = plan.Rooms.ToDictionary(room => room, room => room);
        // Comparing indices keeps one direction of each inner wall. A wall to a terrace is kept
        // from the room's side.
        var neighbours = plan.Walls
            .Where(wall => wall.Room.HasRoof && wall.Room.Letter != Gallery && wall.Beyond.Letter is not (Gallery or Outside))
            .Where(wall => !wall.Beyond.HasRoof || plan.Rooms.IndexOf(wall.Room) < plan.Rooms.IndexOf(wall.Beyond))
            .GroupBy(wall => (wall.Room, wall.Beyond))
            .OrderBy(pair => PrivacyOf(pair.Key.Room) + PrivacyOf(pair.Key.Beyond));
        foreach (var pair in neighbours)
        {
            var (one, other) = pair.Key;
            var isPrivate = furnishingOf(one).IsPrivate || furnishingOf(other).IsPrivate;
            // Public pairs have been handled by now. If hall and living room are joined and the
            // hall opened into a bedroom, the living room gets no door to it.
            if (isPrivate && other.HasRoof && partOf[one] == partOf[other])
                continue;
            var walls = pair.ToList();
            // Tries the middle wall first: five walls are tried in the order 2, 3, 4, 0, 1.
            var fromTheMiddle = walls.Skip(walls.Count / 2).Concat(walls.Take(walls.Count / 2));
            var hasDoor = isPrivate || !other.HasRoof;
            if (fromTheMiddle.FirstOrDefault(wall => openings.TryDoorway(wall, hasDoor)) is not { } door)
                continue;
            opened.Add(door);
            // Read before the loop, which overwrites this very entry.
            var joined = partOf[other];
            foreach (var room in plan.Rooms.Where(room => partOf[room] == joined).ToList())
                partOf[room] = partOf[one];
        }
        return opened;
    }

    /// <summary>
    /// Two public rooms add up to 2 at most and a private one alone to 4, so pairs with a private
    /// room come last.
    /// </summary>
    private int PrivacyOf(PlannedRoom room) => furnishingOf(room).IsPrivate ? 4 : room.Letter is 'h' or 'H' ? 0 : 1;

    /// <summary>
    /// In a bay with several walls facing the side, the one farthest in its direction wins; a
    /// negative step favours the smallest coordinate. With bays of 6 cells, bay 2 means plots that
    /// start at 12.
    /// </summary>
    private BayWall OutermostWall(Side side, int bay) => plan.Walls
        .Where(wall => wall.Side == side && wall.Room.HasRoof && (side.IsAlongX() ? wall.Bay.Z1 : wall.Bay.X1) == bay * style.Bay)
        .MaxBy(wall => wall.Bay.X1 * side.Step().X + wall.Bay.Z1 * side.Step().Z)
        ?? throw new ArgumentException($"There is no room behind the entrance in bay {bay} on the side {side}.");

    /// <summary>
    /// Puts lamps into the ceiling of a bay, or hangs them on chains in a gallery. Since they would leave the corners dim,
    /// invisible torches are added above the players' heads.
    /// </summary>
    private void Light(PlannedRoom room, (int X, int Z) bay)
    {
        var plot = plan.PlotOf(bay);
        var (x, z) = (plot.MiddleX, plot.MiddleZ);
        // Doubled coordinates measure the distance from the middle without fractions: in a plot
        // from 0 to 6, x = 3 gives 0 and x = 2 gives 2. Cells without a solid ceiling, as below a
        // gallery, get no lamp.
        var lamps = plot.Grown(-1).Cells
            .Where(cell => site[cell.X, CeilingRow, cell.Z].Block is { IsSolid: true })
            .OrderBy(cell => Math.Abs(2 * cell.X - plot.X1 - plot.X2) + Math.Abs(2 * cell.Z - plot.Z1 - plot.Z2));
        // The list is fixed before the loop, since the query reads the blocks that the loop
        // changes.
        foreach (var lamp in lamps.Take(style.Bay > 4 ? 2 : 1).ToList())
            site[lamp.X, CeilingRow, lamp.Z] = style.Light;
        if (room.Letter == Gallery && bay.X % 2 == 0 && bay.Z % 2 == 0 && site[x, CeilingRow, z].Block == style.Light)
            site.Chandelier(x, CeilingRow - 1, z, DepthBelow(x, z) + CeilingRow - 7, style.Joinery.Fence, style.Light);
        (int X, int Z)[] corners = [(plot.X1 + 1, plot.Z1 + 1), (plot.X2 - 1, plot.Z2 - 1)];
        // Cells that furniture has filled are left alone.
        foreach (var corner in corners.Where(cell => site[cell.X, TorchRow, cell.Z].IsAir))
            site[corner.X, TorchRow, corner.Z] = Blocks.Torch;
    }

    /// <summary>Returns the number of rows of air below the floor.</summary>
    private int DepthBelow(int x, int z) =>
        Enumerable.Range(0, 4 * style.StoreyHeight).TakeWhile(y => site[x, -y, z].IsAir).Count() - 1;

    /// <summary>
    /// True where the corners of bays meet: with bays of 6, at (6, 12) but not at (6, 3).
    /// </summary>
    private bool IsBetweenBays(int x, int z) => x % style.Bay == 0 && z % style.Bay == 0;
}
