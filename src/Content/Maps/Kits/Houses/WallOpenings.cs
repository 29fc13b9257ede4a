/*
 * Works on one bay of wall at a time: BayWall.On gives a site in which x runs along the wall, z =
 * 0 is the wall itself, and z = -1 and z = 1 are the cells on either side. Row 0 is the floor, so
 * openings start at row 1 or higher. Methods read blocks already placed to decide what fits, so
 * order matters: a painting needs all openings of its wall cut before it.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Cuts doors and windows into the walls of a storey.</summary>
internal sealed class WallOpenings(Site storey, HouseStyle style)
{
    private static readonly MapBlock[] _images =
        [Glazed.White, Glazed.Orange, Glazed.Yellow, Glazed.Lime, Glazed.Pink, Glazed.Cyan, Glazed.Brown, Glazed.Red];

    /// <summary>The one or two cells in the middle of a bay's wall.</summary>
    private (int From, int To) Middle => (style.Bay / 2, (style.Bay + 1) / 2);

    public void Entrance(BayWall bayWall)
    {
        var wall = bayWall.On(storey);
        // A bay of 4 gives (2, 2), a single door; a bay of 5 gives (2, 3), a double door whose
        // first leaf hangs on the other side.
        var (from, to) = Middle;
        if (style.Door is { } door)
        {
            for (var x = from; x <= to; x++)
                wall.Door(x, 1, 0, door, Backward, hangsRight: x == from && to > from);
            wall.Fill(from, 3, 0, to, 3, 0, style.Glazing);
        }
        else
        {
            // Widens a one-cell middle to three: a bay of 4 opens cells 1 to 3, a bay of 5 only 2
            // and 3.
            var spare = style.Bay % 2 == 0 ? 1 : 0;
            wall.Clear(from - spare, 1, 0, to + spare, 3, 0);
        }
        wall.Fill(from, 4, 0, to, 4, 0, style.Light);
        // A step is laid only if the ground lies exactly one row below the floor.
        if (wall[from, 0, -1].IsAir && !wall[from, -1, -1].IsAir)
            wall.Fill(from, 0, -1, to, 0, -1, style.Joinery.Stairs.Facing(Backward));
        if (style.Sill is { } sill)
            wall.Fill(from - 1, 4, -1, to + 1, 4, -1, sill.Upper.Facing(Backward));
    }

    /// <summary>
    /// Cuts a doorway into an inner wall where the floor is free on both sides. Returns false if there is no such place.
    /// </summary>
    public bool TryDoorway(BayWall bayWall, bool hasDoor)
    {
        var wall = bayWall.On(storey);
        // Tries the middle first, then outwards; a bay of 4 gives 2, 1, 3. The posts at 0 and Bay
        // are left out.
        var places = Enumerable.Range(1, style.Bay - 1).OrderBy(x => Math.Abs(x - Middle.From));
        foreach (var x in places.Where(x => IsFreeBeside(wall, x)).Take(1))
        {
            var isWide = x + 1 < style.Bay && IsFreeBeside(wall, x + 1);
            if (hasDoor && style.Door is { } door)
                wall.Door(x, 1, 0, door, Backward);
            else
                wall.Clear(x, 1, 0, isWide ? x + 1 : x, Math.Clamp(style.Height - 1, 2, 3), 0);
            return true;
        }
        return false;
    }

    public void Window(BayWall bayWall)
    {
        var wall = bayWall.On(storey);
        // The last case also catches None, which returns below before its values are used.
        var (from, to, low, high) = style.Windows switch
        {
            WindowShape.Small => (Middle.From, Middle.To, 2, 3),
            WindowShape.Tall => (Middle.From, Middle.To, 2, style.Height),
            WindowShape.Wide => (1, style.Bay - 1, 2, Math.Max(3, style.Height - 1)),
            _ => (1, style.Bay - 1, 1, style.Height),
        };
        // A roof or a neighbouring house may stand in front of the wall.
        if (style.Windows == WindowShape.None || !wall[from, 2, -1].IsAir || !wall[to, 2, -1].IsAir)
            return;
        wall.Fill(from, low, 0, to, high, 0, style.Glazing);
        if (bayWall.Beyond.Letter != PlannedRoom.Outside)
            return;
        // Needs two empty rows at the wall's foot, so ground-level windows get no sill.
        if (style.Sill is { } sill && low > 1 && wall[from, 0, -1].IsAir && wall[from, -1, -1].IsAir)
            wall.Fill(from, low - 1, -1, to, low - 1, -1, sill.Upper.Facing(Backward));
        if (style.HasShutters)
        {
            var shutter = new Cell(OakTrapdoor, Backward, IsMarked: true);
            wall.Column(from - 1, -1, low, high, shutter).Column(to + 1, -1, low, high, shutter);
        }
    }

    /// <summary>Hangs a painting on every other inner wall that has no opening.</summary>
    public void HangPainting(BayWall bayWall)
    {
        var wall = bayWall.On(storey);
        var (from, to) = Middle;
        var random = wall.RandomAt(from, 0, 0);
        // Row 2 crosses every doorway and window, so one solid row proves the wall whole.
        if (random.Below(2) == 0 && Enumerable.Range(1, style.Bay - 1).All(x => wall[x, 2, 0].Block is { IsSolid: true }))
            wall.Fill(from, 2, 0, to, 2 + to - from, 0, _images[random.Below(_images.Length)]);
    }

    private static bool IsFreeBeside(Site wall, int x) => IsFloor(wall, x, 1) && IsFloor(wall, x, -1);

    /// <summary>
    /// Furniture or stairs in the two rows above the floor rule a place out.
    /// </summary>
    private static bool IsFloor(Site wall, int x, int z) =>
        wall[x, 0, z].Block is { IsSolid: true } && wall[x, 1, z].IsAir && wall[x, 2, z].IsAir;
}
