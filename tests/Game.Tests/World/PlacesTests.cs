/*
 * Pins down the arithmetic of places: comparing, dividing and rounding Vector3i, turning
 * directions, sides, vertices and boxes by quarter turns, and converting world positions to chunk
 * and block indices and back. All of it is pure calculation and needs neither map nor scene.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

public class PlacesTests
{
    [Fact]
    public void VectorsAreOrderedOnlyWhenAllAxesAgree()
    {
        // Here y is greater but z is smaller, so neither comparison holds. The negation of >= is
        // therefore not the same as <.
        Assert.False(new Vector3i(1, 5, 1) >= new Vector3i(1, 1, 2));
        Assert.False(new Vector3i(1, 5, 1) < new Vector3i(1, 1, 2));
        Assert.True(new Vector3i(1, 5, 2) >= new Vector3i(1, 1, 2));
    }

    [Fact]
    public void NoDivisorThrows()
    {
        // Plain int division would throw for a zero divisor and for int.MinValue / -1. Here the
        // first gives 0 and the second stays int.MinValue. Other quotients are cut toward zero, so
        // -7 / 2 is -3.
        Assert.Equal(Vector3i.zero, new Vector3i(7, -7, 0) / 0);
        Assert.Equal(new Vector3i(int.MinValue, -1, 0), new Vector3i(int.MinValue, 1, 0) / -1);
        Assert.Equal(new Vector3i(-3, 3, 4), new Vector3i(-7, 7, 9) / 2);
    }

    /// <summary>
    /// 0.5 and -0.5 both go to 0 and 1.5 goes to 2, as ties go to the even number.
    /// </summary>
    [Fact]
    public void HalvesRoundToTheEvenNeighbour() =>
        Assert.Equal(new Vector3i(0, 2, 0), Vector3i.Round(new Vector3(0.5f, 1.5f, -0.5f)));

    [Theory]
    [InlineData(BlockDirection.Forward, BoxSide.Front, BlockDirection.Left, BlockDirection.Right)]
    [InlineData(BlockDirection.Right, BoxSide.Right, BlockDirection.Forward, BlockDirection.Backward)]
    [InlineData(BlockDirection.Backward, BoxSide.Back, BlockDirection.Right, BlockDirection.Left)]
    [InlineData(BlockDirection.Left, BoxSide.Left, BlockDirection.Backward, BlockDirection.Forward)]
    public void ABlockTurnsAsAWhole(BlockDirection dir, BoxSide front, BlockDirection left, BlockDirection right)
    {
        var step = dir.ToVector3i();
        Assert.Equal(step, BlockDirectionUtils.TransformVector(dir, Vector3i.forward));
        Assert.Equal(BoxSideUtils.ToVector3(front), step);
        Assert.Equal(front, BlockDirectionUtils.TransformBoxSide(dir, BoxSide.Front));
        Assert.Equal(BoxSide.Front, BlockDirectionUtils.InverseTransformBoxSide(dir, front));
        Assert.Equal(-step, dir.Invert().ToVector3i());
        // Quarter turns wrap around: 5 is one full turn and one step to the right, and -1 is one
        // step to the left.
        Assert.Equal(right, dir.Rotate(5));
        Assert.Equal(left, dir.Rotate(-1));

        var middleOfFront = new Vector3(0.5f, 0.5f, 1);
        // The turn goes around the middle of the block and not around its corner, so the middle of
        // the front always ends half a step from (0.5, 0.5, 0.5).
        Assert.Equal(new Vector3(0.5f) + (Vector3)step / 2, BlockDirectionUtils.TransformBlockVertex(dir, middleOfFront));
    }

    [Fact]
    public void ATurnedBoxKeepsItsCornersInOrder()
    {
        var half = Box.MinMax(Vector3.Zero, new Vector3(0.5f, 1, 1));
        // Half a turn maps x to 1 - x, so 0 to 0.5 becomes 1 to 0.5. The corners must be sorted
        // again before the offset of 10 gives 10.5 to 11.
        var turned = half.TransformBox(new Vector3(10, 0, 0), BlockDirection.Backward);
        Assert.Equal((new Vector3(10.5f, 0, 0), new Vector3(11, 1, 1)), (turned.min, turned.max));
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(15, 16, 255)]
    [InlineData(47, 128, 31)]
    [InlineData(255, 255, 255)]
    public void IndicesLeadBackToThePosition(int x, int y, int z)
    {
        var pos = new Vector3i(x, y, z);
        // For example, (47, 128, 31) is chunk (2, 8, 1) and cell (15, 0, 15) within it.
        var chunk = ChunkIndex.ToPosition(WorldPosition.ToChunkIndex(pos));
        Assert.Equal(pos, WorldPosition.ToWorldPosition(chunk, BlockIndex.ToPosition(WorldPosition.ToBlockIndex(pos))));
    }
}
