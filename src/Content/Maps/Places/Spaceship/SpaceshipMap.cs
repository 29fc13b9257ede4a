/*
 * Builds the ship on a shared Site when the delegate in Plan is called, taking the rooms from
 * ShipRooms and the corridors and shafts from its own tables. The order in Build matters: solid
 * shells first, then hollow insides, and then the steps that look for air to find doorways and
 * outer walls. Shafts and the game's own furniture follow, and decoration comes last because it
 * has to keep clear of both. The deck stands on a foot above the hull, and the shafts run in the
 * rows between them.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// The ship of the impostors' game: thirteen rooms and crooked corridors on a hull among the stars, with shafts below the deck
/// that only impostors can enter.
/// </summary>
internal static class SpaceshipMap
{
    /// <summary>
    /// Rows 94 to 97 lie between hull and floor. DigShaft needs all four of them for its passage
    /// with a bottom and a cover, so moving either height affects the shafts.
    /// </summary>
    private const int Hull = 93, Floor = ShipRooms.Floor, CorridorCeiling = Floor + 5;

    private static readonly SpaceshipLayout _layout = MapLayouts.Spaceship;
    /// <summary>
    /// Plan's initializer reads this field and _layout, so both must stay above it.
    /// </summary>
    private static readonly SpaceshipSeat _seat = _layout.Seats[0];

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        // The rooms are higher than the layout's bounds.
        Size = _layout.Max with { X = _layout.Max.X + 1, Y = _layout.Max.Y + 13, Z = _layout.Max.Z + 1 },
        Decor = Decor.Tub(IronBlock, BirchLeaves, PilotChair),
        Start = MapPlan.StartAt(_seat.Position + (0, 1, 0), _seat.Position.Moved(_seat.Direction, 1)),
        IconView = (new(2, 150, -14), new(74, 90, 66)),
        MiniMap = new("ZivuvIdaziviriAssets/spaceship_map", (15, 16, 138, 114), 592) { Top = Floor + 4 },
    };

    /// <summary>
    /// The corridors, each as the straight parts between its corners. They end in the walls of the rooms that they join.
    /// </summary>
    private static readonly Plot[][] _corridors =
    [
        [(29, 58, 38, 60), (36, 58, 38, 65), (36, 63, 54, 65)],
        [(78, 60, 92, 62), (90, 54, 92, 62), (90, 54, 104, 56), (102, 54, 104, 64), (102, 62, 118, 64)],
        [(58, 33, 60, 42), (58, 40, 66, 42), (64, 40, 66, 50)],
        [(64, 74, 66, 86), (58, 84, 66, 86), (58, 84, 60, 96)],
        [(47, 79, 64, 81)],
        [(66, 78, 74, 80), (72, 78, 74, 86), (72, 84, 82, 86)],
        [(72, 102, 86, 104), (84, 94, 86, 104), (84, 94, 100, 96), (84, 90, 86, 96)],
        [(108, 38, 110, 48), (108, 46, 114, 48), (112, 46, 114, 62)],
        [(106, 64, 108, 74), (106, 72, 112, 74), (110, 72, 112, 86)],
        [(80, 44, 82, 52), (80, 50, 88, 52), (86, 50, 88, 60)],
        [(84, 62, 86, 70), (84, 68, 92, 70), (90, 68, 92, 76)],
        [(92, 40, 95, 42), (93, 33, 95, 42), (93, 33, 98, 35)],
        [(120, 35, 122, 37)],
        [(126, 46, 128, 49)],
        [(40, 47, 42, 54), (40, 52, 46, 54), (44, 52, 46, 63)],
        [(48, 65, 50, 71), (42, 69, 50, 71), (42, 69, 44, 74)],
        [(34, 26, 36, 30), (34, 28, 41, 30), (39, 28, 41, 34)],
        [(44, 20, 50, 22)],
        [(66, 24, 72, 26), (70, 24, 72, 34), (70, 32, 76, 34)],
        [(26, 40, 28, 49), (26, 40, 30, 42)],
    ];

    /// <summary>
    /// The colours repeat after five corridors, so the sixth is cyan again. All parts of one
    /// corridor share a colour.
    /// </summary>
    private static readonly MapBlock[] _stripes = [Plaster.Cyan, Plaster.Orange, Plaster.LightBlue, Plaster.Lime, Plaster.Magenta];

    /// <summary>
    /// The shafts below the deck, from vent to vent. Between two vents, a shaft leads first along x and then along z.
    /// </summary>
    private static readonly (int X, int Z)[][] _shafts =
    [
        [(27, 65), (44, 36), (45, 76), (54, 98)],
        [(90, 30), (101, 36), (120, 68), (102, 88), (84, 78)],
        [(42, 17), (64, 19)],
    ];

    private static void Build(Site site)
    {
        BuildHull(site);
        Plot[] corridors = [.. _corridors.SelectMany(parts => parts)];
        // One entry for each corridor, not for each part, as a list because both the shells and
        // the hollowing go through it.
        var stripes = Enumerable.Range(0, _corridors.Length).Select(index => _stripes[index % _stripes.Length]).ToList();
        // All shells must stand before any hollowing, because a shell also fills its inside and
        // would block a neighbour that is already open. Rooms follow corridors so that their walls
        // win where the two overlap.
        foreach (var (parts, stripe) in _corridors.Zip(stripes))
        {
            foreach (var part in parts)
                BuildShell(site, part, CorridorCeiling, stripe, Plaster.LightGray);
        }
        foreach (var room in ShipRooms.All)
            BuildShell(site, room.Inside, room.Ceiling, room.Color, room.Wall);
        // The corridors end in the walls of the rooms, so clearing them cuts the doorways that
        // FrameDoors looks for.
        foreach (var (parts, stripe) in _corridors.Zip(stripes))
            HollowCorridor(site, parts, stripe);
        foreach (var room in ShipRooms.All)
            HollowRoom(site, room);
        foreach (var room in ShipRooms.All)
            FrameDoors(site, room);
        PutWindows(site, [.. corridors, .. ShipRooms.All.Select(room => room.Inside)]);
        // The trapdoors stand just above the floor, in a row that the hollowing clears, so the
        // shafts have to come after it.
        foreach (var shaft in _shafts)
            DigShaft(site, shaft);

        // The encoder reads ids from the site and writes its blocks back through the two
        // delegates. BlockOf throws on an id that it does not know. This runs before the
        // decoration so that the game's furniture already occupies its cells.
        new MapEncoderZivuvIdaziviri(
            _layout, cell => site[cell.X, cell.Y, cell.Z].Id,
            (cell, id, data) => site[cell.X, cell.Y, cell.Z] = Cell.Of(BlockOf(id, data), data)).CreateAdditional();
        // Every vent is passed on, so that no decoration is put on or right beside a trapdoor.
        ShipRooms.Furnish(site, _layout, [.. _shafts.SelectMany(shaft => shaft)]);
        foreach (var corridor in corridors.Where(plot => Math.Max(plot.Width, plot.Depth) > 9))
            site.Furnish(corridor, Floor, new() { Walls = [Pieces.Crates, Pieces.Shrub, ServerRack, Pieces.Barrels], Density = 0.12f });
    }

    /// <summary>Returns the block that the encoder of the ship's furniture asks for.</summary>
    private static MapBlock BlockOf(byte id, byte data) => id switch
    {
        ShipModels.BlockId => ShipDevices[data & 15],
        var chair when chair == OfficeChair.Id => OfficeChair,
        var terracotta when terracotta == Terracotta.White.Id => Terracotta.All[data & 15],
        _ => new[] { SeaLantern, OakFence, Blocks.Barrier }.Single(block => block.Id == id),
    };

    /// <summary>
    /// Builds the hull: a plate that is thickest in the middle, with two wings at the stern and the engines between them.
    /// </summary>
    private static void BuildHull(Site site)
    {
        foreach (var (x, z) in new Plot(_layout.Min.X, _layout.Min.Z, _layout.Max.X, _layout.Max.Z).Cells)
        {
            // The centre is (77, 62), and both distances are fractions of the hull's half size.
            var (across, along) = (Math.Abs(x - 77) / 65.5f, Math.Abs(z - 62) / 58.5f);
            var inside = 1 - MathF.Pow(across, 3.6f) - MathF.Pow(along, 3.6f);
            // A wing lies between a slanted inner edge and a straight outer one. At z = 90 the
            // inner edge is at 0.402 of the half width, and at z = 110 at 0.598, so the wing
            // narrows towards the stern.
            var isWing = z > 80 && across < 0.92f && across > 0.5f + (z - 100) * 0.0098f;
            if (inside < 0 && !isWing)
                continue;
            // The plate reaches from 93 down to 86 at the centre, but only to 92 at the rim and on
            // wing cells outside the oval, where Math.Max replaces a negative value.
            site.Column(x, z, Hull - 1 - (int)(Math.Max(inside, 0) * 6), Hull, Mix.Layers(2, Plaster.Gray, IronBlock));
            // Lamps sit on every second crossing of the grey lines: (69, 62) has one, (77, 62) has
            // not. Red is tested first, so the rim stays unbroken.
            site[x, Hull, z] = inside is > 0 and < 0.12f || isWing && across > 0.85f ? Plaster.Red
                : x % 16 == 5 && z % 8 == 6 ? SeaLantern : x % 8 == 5 || z % 8 == 6 ? Plaster.Gray : Plaster.LightGray;
        }
        foreach (var x in new[] { 57, 77, 97 })
        {
            for (var z = 115; z <= 141; z++)
            {
                // The tail shrinks evenly from 4.95 at z = 133 to 0.55 at z = 141; the loop ends
                // before the radius would be 0.
                var radius = z < 133 ? 6.4f : (142 - z) * 0.55f;
                site.Ball(x, Floor - 2, z, radius, radius, 0.5f, z >= 133 ? SeaLantern : z % 6 == 0 ? Plaster.Red : IronBlock);
            }
        }
    }

    /// <summary>Builds the walls and the roof of a room or corridor, on a foot that stands on the hull.</summary>
    private static void BuildShell(Site site, Plot inside, int ceiling, MapBlock color, MapBlock wall) => site
        .Fill(inside.Grown(1), Hull + 1, Floor - 1, Mix.Layers(2, Plaster.Gray, IronBlock))
        .Fill(inside.Grown(1), Floor, ceiling,
            new Mix((x, y, z) => y == Floor + 1 ? Plaster.Gray : y == Floor + 4 ? color : (x + z) % 6 == 0 ? IronBlock : wall))
        .Floor(inside.Grown(1), ceiling + 1, color)
        .Floor(inside.Grown(-1), ceiling + 1, Mix.Checker(Plaster.White, IronBlock, 4));

    private static void HollowCorridor(Site site, Plot[] parts, MapBlock stripe)
    {
        // Parts overlap at the corners, and a later one repaints the shared cells. In the first
        // corridor, the grey edge of the second part at x = 36 interrupts the stripe of the first
        // for one cell.
        foreach (var part in parts)
        {
            site.Fill(part, Floor + 1, CorridorCeiling - 1, Cell.Air);
            foreach (var (x, z) in part.Cells)
            {
                // The parts are three cells wide or a little more, so the stripe is the strip
                // between two grey edges.
                site[x, Floor, z] = part.DepthOf(x, z) == 0 ? Plaster.Gray : stripe;
                site[x, CorridorCeiling, z] = part.DepthOf(x, z) > 0 && (x + z) % 5 == 0 ? SeaLantern : IronBlock;
            }
            site.Brighten(part, Floor + 4);
        }
    }

    private static void HollowRoom(Site site, ShipRoom room)
    {
        site.Fill(room.Inside, Floor + 1, room.Ceiling - 1, Cell.Air).Floor(room.Inside, Floor, room.Floor);
        foreach (var (x, z) in room.Inside.Cells)
        {
            // IsLit expects distances from the corner of the room, not positions on the map.
            var (across, along) = (x - room.Inside.X1, z - room.Inside.Z1);
            site[x, room.Ceiling, z] = room.IsLit(across, along) ? room.Lamp : room.Roof;
        }
        // BuildShell has put a second, opaque layer over the ceiling. Under a glass roof it has to
        // go, or no sky would be seen; its coloured border above the walls remains.
        if (room.Roof == Glass)
            site.Floor(room.Inside, room.Ceiling + 1, Cell.Air);
        site.Brighten(room.Inside, Floor + 4);
    }

    /// <summary>Gives each doorway a frame in the colour of the room behind it.</summary>
    private static void FrameDoors(Site site, ShipRoom room)
    {
        foreach (var edge in Compass.All)
        {
            // In this turned site, x runs along the wall, row 0 is the floor and z = -1 is the
            // wall itself, so one loop serves all four sides.
            var wall = site.Along(room.Inside, Floor, edge);
            var length = room.Inside.LengthOf(edge);
            for (var x = 0; x < length; x++)
            {
                // An open place gets a lintel in row 4 and a sill in the floor, and the solid
                // places beside it get posts. An opening at places 8 to 10 thus has posts at 7 and
                // 11. Row 1 of the opening stays air, so the later tests of its neighbours still
                // hold.
                if (wall[x, 1, -1].IsAir)
                    wall.Put(x, 4, -1, room.Color).Put(x, 0, -1, room.Color);
                else if (IsOpen(x - 1) || IsOpen(x + 1))
                    wall.Column(x, -1, 1, 4, room.Color);
            }

            // Places beyond the ends of the wall count as closed, so nothing outside this wall can
            // cause a post.
            bool IsOpen(int x) => x >= 0 && x < length && wall[x, 1, -1].IsAir;
        }
    }

    /// <summary>Puts wide windows into the walls that have space behind them.</summary>
    private static void PutWindows(Site site, Plot[] inside)
    {
        const int Width = 4, Spacing = 6;
        foreach (var wall in inside.SelectMany(plot =>
            Compass.All.Select(side => (Site: site.Along(plot, Floor, side), Length: plot.LengthOf(side)))))
        {
            // A wall of 23 cells is tried at 1, 7 and 13, which leaves two cells between windows.
            // Starting at 19 would take in the last cell of the wall, so the condition refuses it.
            for (var x = 1; x + Width < wall.Length; x += Spacing)
            {
                // One blocked place rules out the whole window; it is neither shifted nor made
                // narrower.
                if (Enumerable.Range(x, Width).All(place => IsOuter(wall.Site, place)))
                    wall.Site.Fill(x, 2, -1, x + Width - 1, 4, -1, Glass);
            }
        }

        // Looks at the three cells behind the wall, at distances 2, 3 and 4. Row 5 is where
        // corridors have their ceiling, so a corridor does not pass for open space although its
        // row 2 is air. The last test spares doorways.
        static bool IsOuter(Site wall, int x) =>
            Enumerable.Range(2, 3).All(distance => wall[x, 2, -distance].IsAir && wall[x, 5, -distance].IsAir) && !wall[x, 2, -1].IsAir;
    }

    /// <summary>
    /// Digs a crawlway below the deck, with a trapdoor and a ladder at each of its vents. Impostors arrive four rows below the
    /// deck.
    /// </summary>
    private static void DigShaft(Site site, (int X, int Z)[] vents)
    {
        const int Low = Floor - 3, High = Floor - 2;
        // Each pair of neighbouring vents gives two straight ways that meet in a corner. From (27,
        // 65) to (44, 36), the first runs along z = 65 up to x = 44 and the second along x = 44
        // between z = 36 and 65. Min and Max put the bounds in ascending order whichever way the
        // shaft leads.
        var ways = vents.Zip(vents.Skip(1)).SelectMany(way => new Plot[]
        {
            new(Math.Min(way.First.X, way.Second.X), way.First.Z, Math.Max(way.First.X, way.Second.X), way.First.Z),
            new(way.Second.X, Math.Min(way.First.Z, way.Second.Z), way.Second.X, Math.Max(way.First.Z, way.Second.Z)),
        }).ToList();
        foreach (var way in ways)
        {
            foreach (var (x, z) in way.Grown(1).Cells)
            {
                // Encases the way with iron where it crosses open space, and keeps blocks that are
                // already there.
                for (var y = Low - 1; y <= High + 1; y++)
                    site[x, y, z] = site[x, y, z].IsAir ? IronBlock : site[x, y, z];
            }
        }
        // Carving waits until all ways are encased; otherwise the casing of a later way would fill
        // the passage of an earlier one where they meet.
        foreach (var (x, z) in ways.SelectMany(way => way.Cells))
            site.Column(x, z, Low, High, Cell.Air).Put(x, Low - 1, z, (x + z) % 7 == 0 ? Lamp : Plaster.Black);
        // The ladder fills rows 97 and 98, which joins the passage, whose top row is 96, to the
        // trapdoor at 99.
        foreach (var (x, z) in vents)
            site.Put(x, Floor + 1, z, IronTrapdoor).Column(x, z, High + 1, Floor, Ladder);
    }
}
