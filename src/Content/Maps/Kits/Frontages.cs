using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Builds the edge of a map in a city: the fronts of neighbouring houses that nobody can enter.</summary>
internal static class Frontages
{
    public const int Depth = 3;

    private const int HouseWidth = 13, StoreyHeight = 4;

    private static readonly MapBlock[] _awnings = [Wool.Red, Wool.Green, Wool.Blue, Wool.Orange];

    /// <summary>
    /// Lines the edges of the map with houses that stand on row y. Those at the front stay low, to let the sun in.
    /// </summary>
    public static Site Neighbours(this Site site, int y, BlockSet trim, params MapBlock[] walls)
    {
        foreach (var (turn, edge) in Compass.All.Index())
        {
            for (var index = 0; index * HouseWidth < site.Whole.LengthOf(edge); index++)
            {
                var house = site.Along(site.Whole, y, edge).At(index * HouseWidth, 0, 0);
                var random = house.RandomAt(0, 0, 0);
                var storeys = edge is Side.Backward or Side.Left ? 1 + random.Below(2) : 3 + random.Below(3);
                Front(house, storeys, walls[(index + turn) % walls.Length], trim, _awnings[random.Below(_awnings.Length)]);
            }
        }
        return site;
    }

    /// <param name="storeys">The number of storeys above the shop.</param>
    private static void Front(Site site, int storeys, MapBlock wall, BlockSet trim, MapBlock awning)
    {
        const int Face = Depth - 1, Last = HouseWidth - 1;
        var top = (storeys + 1) * StoreyHeight + 1;
        site.Fill(0, 0, 0, Last, top, Face, wall).Fill(0, top, 0, Last, top, Face, trim.Block);
        site.Fill(0, top, Depth, Last, top, Depth, trim.Stairs.Upper).Fill(2, top + 1, 0, 3, top + 2, 1, wall);
        site.Fill(2, 2, Face, 7, 3, Face, StainedGlass.LightBlue).Fill(2, 2, Face - 1, 7, 2, Face - 1, Bookshelf);
        site.Fill(9, 1, Face, 10, 3, Face, DarkOakPlanks).Fill(1, 4, Depth, 8, 4, Depth, Mix.Stripes(1, awning, Wool.White));
        foreach (var (column, storey) in new Plot(0, 1, 2, storeys).Cells)
        {
            var window = site.At(1 + column * 4, storey * StoreyHeight + 2, Face);
            var isLit = window.RandomAt(0, storey, 0).Below(4) == 0;
            window.Fill(1, 0, 0, 2, 1, 0, StainedGlass.LightBlue).Fill(1, 0, -1, 2, 1, -1, isLit ? Glowstone : Plaster.Black);
            window.Fill(1, 0, -Face, 2, 1, -Face, StainedGlass.LightBlue).Fill(1, -1, 1, 2, -1, 1, trim.Slab.Upper);
        }
    }
}
