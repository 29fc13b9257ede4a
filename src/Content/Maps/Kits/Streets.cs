using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// Builds roads, cars and other things that stand in a town. Those with a site of their own stand on the ground below its row
/// 0.
/// </summary>
internal static class Streets
{
    private const int Pavement = 2;

    /// <summary>
    /// Builds roads with pavements, centre lines, lamps, and crossings where they meet. Each plot includes its pavements.
    /// </summary>
    public static Site Roads(this Site site, int y, params Plot[] roads)
    {
        var lanes = roads.Select(road => road.Width > road.Depth
            ? road with { Z1 = road.Z1 + Pavement, Z2 = road.Z2 - Pavement }
            : road with { X1 = road.X1 + Pavement, X2 = road.X2 - Pavement }).ToArray();
        foreach (var road in roads)
            site.Floor(road, y, SmoothStone);
        foreach (var lane in lanes)
            site.Floor(lane, y, Powder.Gray);
        foreach (var lane in lanes)
            MarkRoad(site, lane, y, [.. roads.Where((_, index) => lanes[index] != lane)]);
        return site;
    }

    public static Site StreetLamp(this Site site, int x, int y, int z) =>
        site.LampPost(x, y, z, 4, NetherBrickFence, SeaLantern, StoneSlab);

    /// <summary>Builds railings around a plot, four rows high: bars between piers on a low wall.</summary>
    public static Site Railings(this Site site, Plot plot, int y, MapBlock stone, MapBlock bars) =>
        site.Walls(plot, y, y + 3, new Mix((x, row, z) => row == y || (x + z) % 6 == 0 ? stone : bars));

    /// <summary>Builds a car three cells wide and six long, which heads forward.</summary>
    public static Site Car(this Site site, MapBlock paint)
    {
        site.Fill(0, 0, 0, 2, 0, 5, StoneSlab.Upper).Fill(0, 1, 0, 2, 1, 5, paint);
        foreach (var (x, z) in new Plot(0, 1, 2, 4).Corners)
            site[x, 0, z] = CoalBlock;
        site.Fill(0, 2, 1, 2, 2, 3, StainedGlass.LightBlue).Fill(0, 2, 2, 2, 2, 2, paint).Fill(0, 3, 1, 2, 3, 3, QuartzSlab);
        return site.Put(0, 1, 5, SeaLantern).Put(2, 1, 5, SeaLantern).Put(0, 1, 0, RedstoneBlock).Put(2, 1, 0, RedstoneBlock);
    }

    /// <summary>Builds a lorry or a bus, four cells wide, which heads forward.</summary>
    /// <param name="band">The material of a band along its body, such as glass for a bus.</param>
    public static Site Lorry(this Site site, int length, MapBlock paint, MapBlock band)
    {
        var front = length - 1;
        site.Fill(0, 0, 0, 3, 0, front, StoneSlab.Upper).Fill(0, 1, 0, 3, 3, front, paint).Walls(0, 2, 0, 3, 2, front - 3, band);
        foreach (var (x, z) in new Plot(0, 1, 3, front - 2).Corners)
            site[x, 0, z] = CoalBlock;
        site.Fill(0, 2, front - 1, 3, 2, front, StainedGlass.LightBlue).Fill(0, 3, front, 3, 3, front, QuartzSlab);
        return site.Put(0, 1, front, SeaLantern).Put(3, 1, front, SeaLantern);
    }

    /// <summary>Builds a fountain: a round basin around a column that carries a bowl.</summary>
    public static Site Fountain(this Site site, float radius, BlockSet stone)
    {
        site.Disc(0, 0, -1, 0, radius, stone.Block).Disc(0, 0, 0, 0, radius - 1.2f, Water);
        site.Column(0, 0, 0, 4, stone.Block).Put(0, 0, 0, SeaLantern).Put(0, 5, 0, Beacon);
        foreach (var side in Compass.All)
        {
            site.At(0, 3, 0, side).Put(0, 0, 1, stone.Stairs.Upper).Put(1, 0, 1, stone.Slab.Upper)
                .Put(0, 1, 1, StainedGlass.LightBlue);
        }
        return site;
    }

    public static Site Well(this Site site, BlockSet stone, BlockSet roof)
    {
        var rim = Plot.Around(0, 0, 1);
        site.Fill(rim, -1, 0, stone.Block).Put(0, 0, 0, Water);
        foreach (var (x, z) in rim.Corners)
            site.Column(x, z, 1, 2, roof.Fence);
        return site.Roof(Plot.Around(0, 0, 0), 3, RoofShape.Hipped, roof).Put(0, 3, 0, Lamp);
    }

    public static Site Parasol(this Site site, int x, int y, int z, MapBlock cloth) => site
        .Column(x, z, y, y + 2, BirchFence).Disc(x, z, y + 3, y + 3, 2.3f, Mix.Checker(cloth, Wool.White))
        .Put(x, y + 4, z, BirchSlab);

    /// <summary>Builds a striped roof of cloth on four poles.</summary>
    public static Site Awning(this Site site, Plot plot, int y, MapBlock cloth)
    {
        foreach (var (x, z) in plot.Corners)
            site.Column(x, z, y, y + 2, SpruceFence);
        return site.Floor(plot, y + 3, Mix.Stripes(1, cloth, Wool.White));
    }

    /// <summary>Builds a pergola: beams on posts, with leaves growing over them.</summary>
    public static Site Pergola(this Site site, Plot plot, int y, BlockSet wood, MapBlock leaves)
    {
        foreach (var (x, z) in plot.Corners)
            site.Column(x, z, y, y + 2, wood.Fence);
        return site.Floor(plot, y + 3, new Mix((x, _, z) =>
            Noise.Wave(x, z, 2.5f) > 0.6f ? leaves : (x - plot.X1) % 2 == 0 || plot.DepthOf(x, z) == 0 ? wood.Slab : Cell.Air));
    }

    /// <summary>Builds a lit swimming pool, with its rim on the edge of a plot whose surface is row y.</summary>
    public static Site Pool(this Site site, Plot plot, int y, Mix rim) => site
        .Fill(plot, y - 2, y, rim)
        .Floor(plot.Grown(-1), y - 2, new Mix((x, _, z) => x % 3 == 0 && z % 3 == 0 ? SeaLantern : Plaster.LightBlue))
        .Fill(plot.Grown(-1), y - 1, y, Water);

    /// <summary>
    /// Builds a gateway with rounded corners through a wall that runs along x. The cells from 0 to the width are cleared.
    /// </summary>
    public static Site Arch(this Site site, int width, int height, int thickness, MapBlock stairs) => site
        .Clear(0, 0, 0, width - 1, height - 1, thickness - 1)
        .Fill(0, height - 1, 0, 0, height - 1, thickness - 1, stairs.Upper.Facing(Right))
        .Fill(width - 1, height - 1, 0, width - 1, height - 1, thickness - 1, stairs.Upper.Facing(Left));

    /// <summary>Builds an arched footbridge that leads forward, from ground to ground.</summary>
    public static Site Footbridge(this Site site, int width, int length, BlockSet wood)
    {
        for (var z = 0; z < length; z++)
        {
            var halves = Math.Min(3, Math.Min(z, length - 1 - z));
            site.Fill(0, halves / 2, z, width - 1, halves / 2, z, halves % 2 == 0 ? wood.Slab : wood.Slab.Upper);
            foreach (var x in new[] { -1, width })
                site.Put(x, halves / 2, z, wood.Block).Put(x, halves / 2 + 1, z, wood.Fence);
        }
        return site;
    }

    private static void MarkRoad(Site site, Plot lane, int y, Plot[] others)
    {
        var start = lane.Width > lane.Depth ? Left : Backward;
        var (road, width, length) = (site.Along(lane, y, start), lane.LengthOf(start), lane.LengthOf(start.Turned(1)));
        for (var z = 0; z < length; z++)
        {
            var (x, cellZ) = start == Left ? (lane.X1 + z, lane.MiddleZ) : (lane.MiddleX, lane.Z1 + z);
            var toJunction = others.Select(other => other.DistanceTo(x, cellZ)).DefaultIfEmpty(length).Min();
            if (toJunction is >= 1 and <= 2)
                road.Fill(0, 0, z, width - 1, 0, z, Mix.Stripes(1, Powder.Gray, Powder.White));
            else if (toJunction > 3 && z % 6 < 3)
                road[width / 2, 0, z] = Powder.White;
            if (toJunction > 3 && z % 7 == 3)
                road.StreetLamp(z % 14 == 3 ? -1 : width, 1, z);
        }
    }
}
