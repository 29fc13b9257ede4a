/*
 * Checks that a region's two inclusive corners follow from its block, facing and size.
 */
using static VoxelEngine.BlockDirection;

namespace Quorvanel.Game.Tests;

public class RegionTests
{
    /// <summary>
    /// Width runs across the facing, with the spare cell of an even width on the lower side: width
    /// 4 at x 10 gives 8 to 11. Depth starts one cell ahead.
    /// </summary>
    [Theory]
    [InlineData(Forward, 3, 2, 3, "(9, 5, 21) to (11, 6, 23)")]
    [InlineData(Forward, 4, 1, 1, "(8, 5, 21) to (11, 5, 21)")]
    [InlineData(Backward, 1, 1, 3, "(10, 5, 17) to (10, 5, 19)")]
    [InlineData(Right, 2, 1, 16, "(11, 5, 19) to (26, 5, 20)")]
    [InlineData(Left, 3, 16, 2, "(8, 5, 19) to (9, 20, 21)")]
    public void ABoxLiesInFrontOfItsBlock(BlockDirection dir, int width, int height, int depth, string box)
    {
        var region = new RegionVisibleBlocksData { Pos = new(10, 5, 20), Direction = dir, Size = new(width, height, depth) };
        Assert.Equal(box, $"{region.Min} to {region.Max}");
        Assert.Equal(new Vector3i(width, height, depth), region.Size);
        region.Check();
    }
}
