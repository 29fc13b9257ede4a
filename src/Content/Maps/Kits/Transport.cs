using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// Builds car parks and trains. They stand on the ground below row 0 of their site, and trains head forward on x = 0.
/// </summary>
internal static class Transport
{
    public const int CarriageLength = 15;

    private const int BayWidth = 5, BayDepth = 8;

    private static readonly MapBlock[] _paints =
        [Plaster.Red, Plaster.White, Plaster.Blue, Plaster.Yellow, Plaster.Cyan, Plaster.Black, Plaster.Orange, Plaster.Lime];

    /// <summary>
    /// Builds a row of marked parking bays along x, five cells wide and eight deep. About half of them are taken.
    /// </summary>
    public static Site ParkedCars(this Site site, int bays)
    {
        var random = site.RandomAt(0, 0, 0);
        var marked = new Mix((x, _, _) => x % BayWidth == 0 ? Powder.White : Powder.Gray);
        site.Floor((0, 0, bays * BayWidth, BayDepth - 1), -1, marked);
        for (var bay = 0; bay < bays; bay++)
        {
            if (random.Below(9) < 5)
                site.At(bay * BayWidth + 1, 0, 1).Car(_paints[random.Below(_paints.Length)]);
        }
        return site;
    }

    public static Site Track(this Site site, int length) => site.Floor((-3, 0, 3, length - 1), -1, new Mix((x, _, z) =>
        Math.Abs(x) == 2 ? IronBlock : z % 2 == 0 ? DarkOakPlanks : Gravel));

    /// <summary>Builds a carriage that can be entered from both ends and both sides.</summary>
    public static Site Carriage(this Site site, MapBlock paint, Furnishing load)
    {
        Plot body = (-3, 1, 3, CarriageLength - 2);
        site.Floor(body, 0, SprucePlanks).Walls(body, 1, 4, paint).Floor(body, 5, QuartzSlab).Floor(body.Grown(-1), 5, Quartz);
        site.Walls(body, 2, 3, new Mix((_, _, z) => z % 3 == 1 ? paint : GlassPane));
        foreach (var (x, z) in new Plot(-3, 2, 3, body.Z2 - 2).Corners)
            site.Fill(x, 0, z, x, 0, z + 1, CoalBlock).Put(x / 3, 5, z, Lamp);
        site.Clear(-3, 1, body.MiddleZ, 3, 3, body.MiddleZ).Clear(0, 1, 1, 0, 3, body.Z2);
        site.Put(0, 0, 0, StoneSlab.Upper).Put(0, 0, CarriageLength - 1, StoneSlab.Upper);
        return site.Furnish(body.Grown(-1), 0, load).Brighten(body, 4);
    }

    /// <summary>Builds a steam engine as long as a carriage, with smoke above it.</summary>
    public static Site Locomotive(this Site site, MapBlock paint)
    {
        Plot cab = (-2, 0, 2, 4);
        site.Fill(-2, 0, 0, 2, 0, 13, CoalBlock).Fill(-2, 0, 14, 2, 0, 14, BrickStairs);
        site.At(0, 3, 5).Tube(2.3f, 9, new Mix((_, _, z) => z % 3 == 1 ? GoldBlock : paint));
        site.Walls(cab, 1, 5, paint).Floor(cab.Grown(1), 6, NetherBrickSlab).Clear(-2, 3, 1, 2, 4, 3).Clear(0, 1, 0, 0, 3, 0);
        site.Put(0, 1, 4, BurningFurnace.Facing(Backward)).Put(0, 5, 2, Lamp).Put(0, 3, 14, Glowstone);
        foreach (var (x, z) in new Plot(-3, 6, 3, 11).Corners)
            site.At(x, 1, z, Right).Tube(1.5f, 1, RedstoneBlock).Put(0, 0, 0, IronBlock);
        site.Column(0, 11, 6, 8, CoalBlock).Put(0, 6, 7, GoldBlock);
        return site.Ball(0, 10, 10, 1.2f, 1.2f, 1.6f, Wool.White).Ball(0, 13, 6, 2, 1.6f, 2.6f, Wool.White);
    }
}
