/*
 * Builds the lotus map: Plan hands Build to the map system, and Build shapes a round lake in rocky
 * land, floods it and works outward from a site at its centre. Quarter is run once for each side
 * of the compass, so walks, gates and leaves are described once and turned. Shrine lays the heart
 * of the flower, and Blossom surrounds it with rings of petals drawn by Petals, which also draws
 * the small flowers on the leaves. Tea houses, trees and clutter follow, and lily pads fill in on
 * what open water remains.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A shrine in the heart of a giant lotus, on a lake of great leaves between tea houses and steep rocks.</summary>
internal static class LotusMap
{
    private const int Lake = 3, Feet = Lake + 1, MiddleX = 66, MiddleZ = 69, LakeRadius = 49, Heart = 17;

    public static readonly MapPlan Plan = new(MapLayouts.Named("Lotus"), Build)
    {
        Decor = Decor.Flowers(Peony, FancyChair),
        Start = (new(MiddleX + 0.5f, Feet, 20.5f), new(-22, 0)),
        IconView = (new(48, 44, 2), new(MiddleX, 15, MiddleZ)),
    };

    private static readonly HouseStyle _style = new(BirchPlanks, Plaster.Red)
    {
        HasPosts = true, Door = null, Floor = JunglePlanks, Ceiling = SprucePlanks, Glazing = DarkOakFence,
        InnerWall = Mix.Panelled(DarkOakPlanks, Wool.White), Joinery = BlockSet.DarkOak, Roofing = BlockSet.NetherBrick,
        RoofShape = RoofShape.LowHipped, SlopeCells = 10, Rug = (Carpet.Red, Carpet.Yellow), Light = Glowstone,
        HasPaintings = true,
    };

    private static readonly Piece
        _lantern = Piece.Row(CobblestoneWall).Under(Glowstone).Under(StoneBrickSlab),
        _teaTable = Piece.Row(Wool.Red, DarkOakSlab, Wool.Red),
        _bonsai = Piece.Row(HardenedClay).Under(JungleLeaves),
        _offering = Piece.Row(GoldBlock, Cauldron, GoldBlock).Under(Cake, Cell.Air, PottedOrchid),
        _bud = Piece.Row(Plaster.Green).Under(Wool.Pink);

    /// <summary>
    /// Both furnishings copy pieces from the fields above while the class is initialised, so they
    /// must stay below them.
    /// </summary>
    private static readonly Furnishing
        _teaRoom = new() { Middle = [_teaTable], Walls = [_bonsai, Pieces.LowBookcase, Cauldron, Wool.Red, NoteBlock] },
        _shrine = new() { Middle = [_offering, _teaTable], Walls = [_offering, _bonsai, EmeraldBlock, Pieces.Vase] };

    private static readonly (int X, int Z, Side Back, string[] Storeys)[] _teaHouses =
    [
        (23, 28, Backward, ["##kkt fffff fffff", "##hbb _fff_ _____"]),
        (110, 28, Backward, ["##ttw aaaaa aaaaa", "##hbb _yyy_ _yyy_"]),
        (23, 111, Forward, ["##yyy yyyyy eeeee", "##hoo _hbb_ _____"]),
        (110, 111, Forward, ["##kkk uuuff uuuff", "##hww bbhBB __h__"]),
    ];

    private static void Build(Site site)
    {
        site.Land((x, z) => Height(site, x, z), Grass, Mix.Patches(5, MossyCobblestone, Stone, Andesite, Diorite));
        site.Flood(Plot.Around(MiddleX, MiddleZ, LakeRadius + 3), Lake, Mix.Patches(9, Sand, Grass, Grass));
        var centre = site.At(MiddleX, Lake, MiddleZ);
        // Two rings one cell apart make a gravel path around the lake, just beyond the gates at
        // LakeRadius + 2.
        centre.Ring(0, 0, 0, 0, LakeRadius + 4, Gravel).Ring(0, 0, 0, 0, LakeRadius + 5, Gravel);
        foreach (var side in Compass.All)
            Quarter(centre.At(0, 0, 0, side));
        Shrine(centre);
        Blossom(centre);
        centre.Scatter(Plot.Around(0, 0, Heart + 6), 0, 40, _lantern, _bud, _bonsai, GoldBlock);
        foreach (var (x, z, back, storeys) in _teaHouses)
            TeaHouse(site.At(x, Lake, z, back), storeys);
        // Trees keep outside the gravel path, which ends at LakeRadius + 5, and off the rocks,
        // where the ground is more than two above Feet.
        site.Woods(8, new Mix((Wool.Pink, 3), (Wool.White, 1)),
            (x, z) => float.Hypot(x - MiddleX, z - MiddleZ) > LakeRadius + 7 && site.TopOf(x, z) <= Feet + 2);
        site.ScatterOutside(site.Whole, Lake, 170, _lantern, _bonsai, _bud, _bud, Melon, MossyCobblestone, HayBlock, Cauldron);
        // Pads come after the leaves, walks and buildings, so the check for water below and air
        // above finds only cells that are still open lake.
        foreach (var (x, z) in site.Whole.Cells.Where(cell => Noise.Grain(cell.X, cell.Z) < 0.03f))
        {
            if (site[x, Lake, z].Block == Water && site[x, Feet, z].IsAir)
                site[x, Feet, z] = LilyPad;
        }
        site.Scatter(site.Whole, 0.08f, new Mix((Fern, 3), (PinkTulip, 1), (BlueOrchid, 1))).Enclose(site.Whole);
    }

    private static float Height(Site site, int x, int z)
    {
        // These rocks continue up to the edge of the map, or there would be a pit behind them.
        var foot = site.Whole.Grown(-8);
        var peak = Noise.Ramp(0.35f, 0.8f, Noise.Wave(Math.Clamp(x, foot.X1, foot.X2), Math.Clamp(z, foot.Z1, foot.Z2), 11, 4));
        // The rocks are at most about 3 high at z = 0 and gain their full height from z = 60 on,
        // which keeps the side of the start and the icon's view low.
        var rocks = site.Rim(x, z, 11) * (3 + 30 * peak * Noise.Ramp(0, 60, z));
        // The ramp runs backwards: it is 1 within 46 cells of the centre, which puts the bed two
        // below Lake, and 0 from 50 on, so the bank slopes up over four cells.
        return Lake + rocks - 2 * Noise.Ramp(LakeRadius + 1, LakeRadius - 3, float.Hypot(x - MiddleX, z - MiddleZ));
    }

    /// <summary>Builds a walk with a bridge and a gate from the flower to the shore, and the leaves beside it.</summary>
    private static void Quarter(Site site)
    {
        // In this frame z points outward from the flower. The bridge covers 31 to 41, and both
        // walks share one cell with it, so no gap can open at either end.
        const int BridgeStart = 31, BridgeLength = 11, Gate = LakeRadius + 2;
        site.Floor((-2, Heart, 2, BridgeStart), 0, SprucePlanks);
        site.Floor((-2, BridgeStart + BridgeLength - 1, 2, Gate), 0, SprucePlanks);
        site.At(-1, 1, BridgeStart).Footbridge(3, BridgeLength, BlockSet.Acacia);
        site.Column(-3, Gate, 1, 6, Plaster.Red).Column(3, Gate, 1, 6, Plaster.Red).Fill(-4, 5, Gate, 4, 5, Gate, Plaster.Red);
        site.Fill(-5, 7, Gate, 5, 7, Gate, NetherBricks).Put(0, 6, Gate, Glowstone);
        foreach (var (x, z, radius) in new[] { (12, 38, 6.4f), (27, 29, 7.4f), (39, 12, 5.4f), (21, 19, 4.4f) })
        {
            // Lime cells in line with the leaf's centre draw a cross of veins. The ring is added
            // afterwards because it recolours the rim of the disc.
            site.Disc(x, z, 0, 0, radius, new Mix((cellX, _, cellZ) => cellX == x || cellZ == z ? Plaster.Lime : Wool.Green));
            site.Ring(x, z, 0, 0, radius, Plaster.Lime);
        }
        var flower = site.At(27, 0, 29).Fill(-1, 1, -1, 1, 1, 1, Glowstone);
        // With a Width of 1 each row is narrower than the 1.3 border in Petals, so the whole
        // flower takes the edge colour, pink; white only selects that edge.
        Petals(flower, new(Foot: 2, Swell: 1, Lean: 2, Height: 4, Width: 1), Plaster.White);
    }

    private static void Shrine(Site site)
    {
        // The green disc goes first and reaches 7 cells further than the floor, which replaces its
        // middle and leaves a green rim.
        site.Disc(0, 0, -2, 0, Heart + 7, Wool.Green).Disc(0, 0, 0, 0, Heart, Mix.Checker(SmoothSandstone, Plaster.Yellow, 2));
        new House(_style with { Wall = Quartz, Trim = GoldBlock, RoofShape = RoofShape.Flat, Roofing = BlockSet.Sandstone },
            "##eyy eeeee eeeee eeeee eeeee", "##fff f^^^f f^^^f f^^^f fffff", "##eyy _eee_ _eee_ _eee_ _____")
            .With('e', _shrine).With('f', _teaRoom).With('_', _teaRoom)
            .Entrance(Backward, 2).Entrance(Forward, 2).Entrance(Left, 2).Entrance(Right, 2).BuildCentred(site.At(0, 0, -10));
        site.Dome(0, 16, 0, 6.4f, 9, GoldBlock).Column(0, 0, 25, 43, Mix.Layers(2, GoldBlock, Glowstone));
        site.Ball(0, 41, 0, 2.4f, 3.4f, 2.4f, GoldBlock).Brighten(Plot.Around(0, 0, Heart + 6), 4);
    }

    private static void Blossom(Site site)
    {
        // The inner ring leans in by 2 and stands 35 high like a closed bud, while the outer one
        // leans out by 16 and is only 12 high. The pink ring has Turn 0, so some of its petals
        // stand over the four walks; raising it by 5 lets people pass beneath.
        Petals(site, new(Foot: Heart - 1, Swell: 3, Lean: -2, Height: 35, Width: 5.5f), Plaster.White);
        Petals(site.At(0, 5, 0), new(Foot: Heart, Swell: 4, Lean: 12, Height: 21, Width: 6.5f, Turn: 0), Plaster.Pink);
        Petals(site, new(Foot: Heart + 3, Swell: 3, Lean: 16, Height: 12, Width: 6.5f), Plaster.White);
    }

    private static void Petals(Site site, PetalRing ring, MapBlock blade)
    {
        const int Count = 8;
        const float Step = 0.4f;
        var edge = blade == Plaster.Pink ? Plaster.Magenta : Plaster.Pink;
        for (var petal = 0; petal < Count; petal++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (petal + ring.Turn) / Count);
            // The divisor approximates the length of a petal from foot to tip, so each step along
            // it stays under one block and the surface has no holes. The first ring gives 35 + 2 +
            // 6 = 43, about 107 rows.
            for (var share = 0f; share <= 1; share += Step / (ring.Height + Math.Abs(ring.Lean) + 2 * ring.Swell))
            {
                // The sine is 0 at foot and tip and 1 halfway, so petals are pointed at both ends
                // and bulge in the middle.
                var swell = MathF.Sin(MathF.PI * share);
                var width = ring.Width * swell;
                for (var aside = -width; aside <= width; aside += Step)
                {
                    // The squared term pulls the sides inward and cups the petal: 5.5 cells from
                    // its middle line the radius is about 1.5 smaller.
                    var radius = ring.Foot + ring.Swell * swell + ring.Lean * share - aside * aside / 20;
                    var (x, z) = ((int)MathF.Round(radius * cos - aside * sin), (int)MathF.Round(radius * sin + aside * cos));
                    // The border is 1.3 wide, and the top fifth is edge colour throughout. Near
                    // the foot, where the width is below 1.3, the whole row is edge colour too.
                    site[x, 1 + (int)(share * ring.Height), z] = Math.Abs(aside) > width - 1.3f || share > 0.8f ? edge : blade;
                }
            }
        }
    }

    private static void TeaHouse(Site site, string[] storeys)
    {
        // The ground is cut clear to a height of 20 and paved before the house is built, since a
        // house placed earlier would be cut away with the rock.
        site.Fill((-13, -4, 13, 15), 1, 20, Cell.Air).Floor((-13, -4, 13, 15), 0, Landscape.Paving);
        new House(_style, storeys).With('f', _teaRoom).With('e', _shrine).With('_', _teaRoom)
            .Entrance(Backward, 1, 3).Entrance(Left, 1).Entrance(Right, 1).BuildCentred(site);
        // The outer eave uses upper slabs one block lower, so its top is half a block below the
        // inner one and the roof seems to slope. The extra slab on each corner turns the tips
        // upward.
        site.Walls((-11, -1, 11, 13), 5, 5, NetherBrickSlab).Walls((-12, -2, 12, 14), 4, 4, NetherBrickSlab.Upper);
        foreach (var (x, z) in new Plot(-12, -2, 12, 14).Corners)
            site.Put(x, 5, z, NetherBrickSlab).Put(x, 3, z, RedstoneBlock);
    }

    /// <param name="Foot">The distance of the petals' feet from the middle.</param>
    /// <param name="Swell">The distance by which the petals bulge outward at half their height.</param>
    /// <param name="Lean">The distance by which the petals' tips are further out than their feet.</param>
    /// <param name="Width">The distance from the middle line of a petal to its edge.</param>
    /// <param name="Turn">
    /// The angle by which the ring is turned, in petals. Half a petal leaves gaps for the four walks.
    /// </param>
    private sealed record PetalRing(float Foot, float Swell, float Lean, float Height, float Width, float Turn = 0.5f);
}
