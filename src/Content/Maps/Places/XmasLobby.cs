using System.Numerics;
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Side;

namespace Quorvanel.Content;

/// <summary>
/// The square of a village in winter, behind the main menu. One looks at it from the middle of its east side; the player's
/// figure stands there in the free space at (120, 70).
/// </summary>
internal static class XmasLobby
{
    private const int Square = 4;
    private const int TreeX = 86, TreeZ = 70;

    private static readonly Mix _paving = new((StoneBricks, 5), (PolishedAndesite, 3), (CrackedStoneBricks, 1), (Andesite, 1));
    private static readonly Mix _needles = new((SpruceLeaves, 5), (DarkOakLeaves, 1));

    public static readonly MapPlan Plan = new("LB/XmasLobby", 127, 56, 122, Build)
    {
        Start = (new(118.5f, 5, 66.5f), new(0, -95)),
        Picture = (new(125.64f, 6.38f, 72.15f), new(110, 9.2f, 69.4f)),
    };

    private static void Build(Site site)
    {
        site.Terrain(0, 0, 126, 121, HeightAt, SnowBlock, Stone);
        Paving(site);
        Houses(site);
        BigTree(site);
        Rink(site.At(104, Square, 69));
        Woods(site);
    }

    /// <summary>Flat where people live, hills around, and mountains in the west.</summary>
    private static int HeightAt(int x, int z)
    {
        var edge = Math.Max(Noise.Ramp(24, 2, z), Noise.Ramp(108, 122, z));
        var west = Noise.Ramp(52, 12, x);
        var hills = Noise.Hills(x, z, 26);
        return Square + (int)(edge * (4 + hills * 12) + west * (6 + hills * 44));
    }

    private static void Paving(Site site)
    {
        site.Disc(TreeX, TreeZ, Square, Square, 15.5f, _paving).Disc(104, 69, Square, Square, 12.5f, _paving);
        site.Path(7, _paving, (126, 71), (112, 70));
        site.Path(4, _paving, (86, 70), (70, 44)).Path(4, _paving, (86, 70), (66, 72), (40, 78)).Path(4, _paving, (86, 70), (74, 92));
    }

    private static void Houses(Site site)
    {
        void Place(int x, int z, Side depth, TimberHouse house) => house.Build(site.At(x, Square, z, depth));

        // The far side of the square, from left to right.
        Place(64, 52, Left, new(10, 9, 2) { HasFrontGable = true, Walls = Plaster.White });
        Place(62, 64, Left, new(13, 10, 2) { Walls = SmoothSandstone });
        Place(64, 79, Left, new(9, 9, 3) { HasFrontGable = true, Walls = Plaster.White });

        // The left side.
        Place(108, 40, Backward, new(12, 9, 2) { Walls = SmoothSandstone });
        Place(94, 40, Backward, new(9, 9, 2) { HasFrontGable = true });
        Place(83, 40, Backward, new(11, 9, 2) { Walls = Plaster.White });

        // The right side.
        Place(74, 95, Forward, new(11, 9, 2) { Walls = SmoothSandstone });
        Place(87, 95, Forward, new(9, 10, 3) { HasFrontGable = true });
        Place(98, 95, Forward, new(13, 9, 2));
    }

    private static void BigTree(Site site)
    {
        site.Spruce(TreeX, Square + 1, TreeZ, 27, 9.5f, _needles);
        Mix baubles = new((Wool.Red, 3), (GoldBlock, 2), (Wool.Blue, 1), (Lamp, 4));
        for (var y = Square + 4; y < Square + 27; y++)
            for (var z = TreeZ - 11; z <= TreeZ + 11; z++)
                for (var x = TreeX - 11; x <= TreeX + 11; x++)
                    if (site[x, y, z].Block is { Form: BlockForm.Cube } leaf && (leaf == SpruceLeaves || leaf == DarkOakLeaves)
                        && site[x, y + 1, z].IsAir && Noise.Grain(x, y, z) < 0.16f)
                        site[x, y, z] = baubles.At(x, y, z);
        site.Column(TreeX, TreeZ, Square + 28, Square + 29, Glowstone);
    }

    private static void Rink(Site site)
    {
        site.Disc(0, 0, 0, 0, 8.5f, new Mix((Ice, 3), (PackedIce, 1)));
        site.Ring(0, 0, 1, 1, 9.5f, SpruceFence);
    }

    private static void Woods(Site site)
    {
        for (var z = 3; z < 119; z += 3)
            for (var x = 3; x < 124; x += 3)
            {
                var (treeX, treeZ) = (x + (int)(Noise.Grain(x, 1, z) * 3), z + (int)(Noise.Grain(x, 2, z) * 3));
                var top = HeightAt(treeX, treeZ);
                if (top > Square + 1 && top < 42 && Noise.Wave(x, z, 9, 5) > 0.42f && site[treeX, top + 1, treeZ].IsAir)
                    site.Spruce(treeX, top + 1, treeZ, 7 + (int)(Noise.Grain(x, 3, z) * 7), 2.6f + Noise.Grain(x, 4, z), _needles);
            }
    }
}
