/*
 * Checks the places of block tiles in the atlas and what the drawn tiles look like. A tile from
 * BlockTextures.All has 64 x 64 texels, with y counted from the top; the tests read it directly or
 * let a PackStyle draw it as an image of a given resolution. PackStyle.Plain serves where the tile
 * itself is in question, and a loop over Packs.All where the rule must hold in each pack.
 */
using System.Numerics;

namespace Quorvanel.Content.Tests;

public class BlockTileTests
{
    /// <summary>
    /// The key is the column, then the row. In a column of dyed blocks the row selects the colour:
    /// column 3 has white terracotta in row 0 and black in row 15. A name may lie at more than one
    /// place, as ladder_wood does.
    /// </summary>
    [Theory]
    [InlineData(0, 15, "missing")]
    [InlineData(1, 15, "kelp")]
    [InlineData(31, 15, "end_rod")]
    [InlineData(18, 6, "ladder_wood")]
    [InlineData(31, 6, "ladder_wood")]
    [InlineData(3, 0, "terracotta_white")]
    [InlineData(3, 15, "terracotta_black")]
    [InlineData(5, 7, "glazed_terracotta_gray")]
    [InlineData(7, 14, "concrete_powder_red")]
    public void TilesFoundByTheirPlaceLieThere(int column, int row, string name) =>
        Assert.Equal(name, AtlasLayout.Places[(column, row)]);

    /// <summary>
    /// The edges of blocks that are thinner than a cell show these parts of their tile. They are given in sixteenths from the
    /// lower left.
    /// </summary>
    [Theory]
    [InlineData("door_wood_upper", 0, 0, 3, 16)]
    [InlineData("door_acacia_upper", 0, 0, 16, 3)]
    [InlineData("door_iron_upper", 0, 0, 16, 3)]
    [InlineData("trapdoor", 0, 0, 16, 3)]
    [InlineData("iron_trapdoor", 13, 0, 3, 16)]
    [InlineData("glass_pane_top_red", 7, 0, 2, 16)]
    [InlineData("cake_side", 1, 0, 14, 8)]
    [InlineData("flower_pot", 5, 0, 6, 6)]
    [InlineData("piston_side", 0, 12, 16, 4)]
    [InlineData("redstone_dust_cross", 6, 6, 4, 4)]
    [InlineData("anvil_top_damaged_0", 0, 0, 16, 9)]
    [InlineData("cocoa_stage_0", 0, 0, 16, 9)]
    public void EdgesOfThinBlocksHaveNoHoles(string name, int left, int bottom, int width, int height)
    {
        var tile = BlockTextures.All[name];
        // A sixteenth is 4 texels, and y is flipped because the data counts from the bottom. For
        // cake_side (1, 0, 14, 8), x runs from 4 to 59 and y from 32 to 63, the lower half of the
        // tile.
        for (var y = (16 - bottom - height) * 4; y < (16 - bottom) * 4; y++)
        {
            for (var x = left * 4; x < (left + width) * 4; x++)
                Assert.True(tile[x, y].Alpha == 255, $"{name} has a hole at {x}, {y}");
        }
    }

    [Fact]
    public void TheCurvedRailMeetsStraightOnesAtItsLowerAndRightEdge()
    {
        var (straight, curve) = (BlockTextures.All["rail_normal"], BlockTextures.All["rail_normal_turned"]);
        var rail = straight[12, 0].Pigment;
        // Returns the positions along an edge, from 0 to 63, at which an opaque texel has exactly
        // the rail's pigment. Sleepers and gaps drop out, so only the metal is compared.
        int[] Metal(Func<int, Texel> edge) =>
            [.. Enumerable.Range(0, Tile.Size).Where(at => edge(at).Alpha > 0 && edge(at).Pigment == rail)];

        var expected = Metal(x => straight[x, 63]);
        // Up to two texels of the curve's metal may lie beside that of the straight rail. Except
        // looks in one direction only: metal that the curve lacks is not counted. The next line
        // compares distances from the top of the right edge with distances from the left of the
        // bottom edge.
        Assert.InRange(Metal(x => curve[x, 63]).Except(expected).Count(), 0, 2);
        Assert.InRange(Metal(y => curve[63, y]).Except(expected).Count(), 0, 2);
        // Without metal at the bottom edge, the difference above would be empty and the check
        // would pass for nothing.
        Assert.NotEmpty(Metal(x => curve[x, 63]));
    }

    [Fact]
    public void PointsAreThereOrNotAndHideTheColorOfTheirNeighbours()
    {
        foreach (var pack in Packs.All)
        {
            var image = pack.PackStyle.Draw("sapling_oak", BlockTextures.All["sapling_oak"], pack.Resolution);
            var points =
                from x in Enumerable.Range(0, pack.Resolution)
                from y in Enumerable.Range(0, pack.Resolution)
                select image[x, y];
            Assert.All(points, point =>
            {
                Assert.True(point.Alpha is 0 or 255);
                // This holds for transparent points too. Their colour shows when a filter blends
                // them with opaque neighbours, and black would darken the outline of the plant.
                Assert.True(point.Red + point.Green + point.Blue > 0, $"a dark fringe in {pack.Folder}");
            });
        }
    }

    /// <summary>The contrast across a tile's edge must not be stronger than the contrasts inside the tile.</summary>
    [Theory]
    [InlineData("stone")]
    [InlineData("dirt")]
    [InlineData("grass_top")]
    [InlineData("sand")]
    [InlineData("gravel")]
    [InlineData("leaves_oak_opaque")]
    [InlineData("leaves_spruce_opaque")]
    [InlineData("stone_granite")]
    [InlineData("water_flow")]
    [InlineData("lava_flow")]
    [InlineData("wool_colored_red")]
    public void AWallShowsNoSeam(string name)
    {
        var image = PackStyle.Plain.Draw(name, BlockTextures.All[name], Tile.Size);
        // The remainder wraps the last column or row around to the first, as on a wall of equal
        // tiles. Only green is compared.
        int Step(int x, int y, int nextX, int nextY) => Math.Abs(image[x, y].Green - image[nextX % 64, nextY % 64].Green);
        // Entry x is the total contrast between columns x and x + 1. Entry 63 therefore compares
        // column 63 with column 0, which is the seam; the 63 entries before it lie inside the
        // tile.
        var columns = Enumerable.Range(0, 64).Select(x => Enumerable.Range(0, 64).Sum(y => Step(x, y, x + 1, y))).ToArray();
        var rows = Enumerable.Range(0, 64).Select(y => Enumerable.Range(0, 64).Sum(x => Step(x, y, x, y + 1))).ToArray();
        Assert.True(columns[63] <= columns[..63].Max(), $"{name} shows a seam at its side");
        Assert.True(rows[63] <= rows[..63].Max(), $"{name} shows a seam at its top");
    }

    /// <summary>
    /// A mean of several texels would blur the image, and thin joints would be the first details to disappear.
    /// </summary>
    [Theory]
    [InlineData("brick")]
    [InlineData("end_bricks")]
    [InlineData("stonebrick")]
    [InlineData("planks_oak")]
    public void SmallPacksKeepJointsAndMixNoColors(string name)
    {
        var large = PackStyle.Plain.Draw(name, BlockTextures.All[name], Tile.Size);
        // One point now stands for 4 x 4 texels, and its colour must occur somewhere in the large
        // image, which a mean of different colours would rarely do.
        var small = PackStyle.Plain.Draw(name, BlockTextures.All[name], 16);
        var colors = Enumerable.Range(0, 64 * 64).Select(at => large[at % 64, at / 64]).ToHashSet();

        Assert.All(Enumerable.Range(0, 16 * 16), at => Assert.Contains(small[at % 16, at / 16], colors));
        // These tiles have a joint along their bottom edge. It must fill the whole lowest row of
        // the small image in its unchanged colour.
        Assert.All(Enumerable.Range(0, 16), x => Assert.Equal(large[0, 63], small[x, 15]));
        // Two rows higher there must be something other than the joint, or an image of a single
        // colour would pass.
        Assert.NotEqual(small[6, 15], small[6, 13]);
    }

    [Fact]
    public void PlayersCanTellTheSixteenColorsApartInEveryPack()
    {
        foreach (var pack in Packs.All)
        {
            // The list keeps the means, so that the pairs below don't draw the wool again for each
            // comparison.
            var wool = Colors.Dyes.Select(dye => (dye.Name, Color: Mean(pack, $"wool_colored_{dye.Name}"))).ToList();
            // The ordinal comparison yields each pair once and no colour with itself: 16 colours
            // give 16 * 15 / 2 = 120 pairs.
            var pairs =
                from one in wool from other in wool where string.CompareOrdinal(one.Name, other.Name) < 0 select (one, other);
            // The distance is measured in colour steps from 0 to 255. Means that differ by 11 in
            // each channel are about 19.1 apart and fail; with 12 they are about 20.8 apart and
            // pass.
            Assert.All(pairs, pair => Assert.True(
                Vector3.Distance(pair.one.Color, pair.other.Color) > 20,
                $"{pack.Folder}: {pair.one.Name} looks like {pair.other.Name}"));
        }

        // Averages red, green and blue over the whole image, so that the pattern of the wool
        // doesn't matter. Alpha is ignored.
        static Vector3 Mean(Pack pack, string name)
        {
            var (image, sum) = (pack.PackStyle.Draw(name, BlockTextures.All[name], pack.Resolution), Vector3.Zero);
            for (var i = 0; i < pack.Resolution * pack.Resolution; i++)
            {
                var point = image[i % pack.Resolution, i / pack.Resolution];
                sum += new Vector3(point.Red, point.Green, point.Blue);
            }
            return sum / (pack.Resolution * pack.Resolution);
        }
    }
}
