/*
 * Checks what a ray from the eye meets in a block map, which decides what a player aims at and
 * where a block is built. Most tests place blocks around one target cell, shoot a ray and compare
 * the hit cell with the cell in front of it, which tells the side that was hit. Other overloads
 * give the distance, or the point and normal. Special cases cover partial shapes, rays along cell
 * edges, block kinds that are passed over, and a comparison with a plain search through all cells.
 * The last tests check the build position and the outline of a block.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class AimTests
{
    /// <summary>
    /// Away from the origin, so that the cells around it have positive coordinates too.
    /// </summary>
    private static readonly Vector3i _target = new(20, 20, 20);

    private static readonly DataBlock
        _stone = new(1), _water = new(9), _grass = new(31), _slab = new(44), _stair = new(53),
        _door = new(64, DoorBlock.MainPartMask), _fence = new(85), _barrier = new(BlockId.Barrier);

    private readonly Map _map = new();

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(-1, 0, 0)]
    [InlineData(0, 1, 0)]
    [InlineData(0, -1, 0)]
    [InlineData(0, 0, 1)]
    [InlineData(0, 0, -1)]
    public void EachSideOfABlockIsHitFromItsFront(int x, int y, int z)
    {
        _map.SetBlock(_target, _stone);
        var side = new Vector3i(x, y, z);
        // The eye is three blocks out from the middle of the cell and shifted on all axes, so the
        // ray runs at a slant and not along an axis.
        var eye = _target + new Vector3(0.5f) + side * 3f + new Vector3(0.3f, 0.2f, -0.4f);
        var distance = 10f;
        var ray = Towards(eye, _target + new Vector3(0.5f) + side * 0.5f);
        Assert.Equal(_stone, MapRaycast.Raycast(_map, ray, 10, out var pos, out var prevPos, false));
        Assert.Equal((_target, _target + side), (pos, prevPos));

        Assert.True(MapRaycast.Raycast(_map, new Ray(eye, -side), ref distance).hasValue);
        // The face is 0.5 from the middle and the eye 3, plus its shift along the side. For (1, 0,
        // 0) the distance is 3 + 0.3 - 0.5 = 2.8, and taking off the shift leaves 2.5 for each
        // side.
        Assert.Equal(2.5f, distance + Vector3.Dot(new Vector3(-0.3f, -0.2f, 0.4f), side), 0.0001);
    }

    /// <summary>The positions of the eye and of the point that it looks at are relative to the target's cell.</summary>
    [Theory]
    [InlineData("Slab", 2.5f, 1.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0, 1, 0)]
    [InlineData("Slab", 2.5f, 0.3f, 0.5f, 1, 0.3f, 0.5f, 1, 0, 0)]
    [InlineData("Slab", 0.5f, -1.5f, 0.5f, 0.5f, 0, 0.5f, 0, -1, 0)]
    [InlineData("Stair", 0.5f, 1.6f, 3.5f, 0.5f, 0.75f, 0.5f, 0, 0, 1)]
    [InlineData("Stair", 0.5f, 1.6f, 3.5f, 0.5f, 0.5f, 0.7f, 0, 1, 0)]
    [InlineData("Fence", 2.5f, 0.5f, 0.5f, 0.7f, 0.5f, 0.5f, 1, 0, 0)]
    [InlineData("Fence", 0.5f, 2.5f, 0.5f, 0.5f, 1, 0.5f, 0, 1, 0)]
    [InlineData("Fence", 0.95f, 0.6f, 0.5f, 0.6f, 0.5f, 0.5f, 1, 0, 0)]
    [InlineData("Door", 0.5f, 1.5f, -2.5f, 0.5f, 0.2f, 0.875f, 0, 0, -1)]
    [InlineData("Door", 0.5f, 0.5f, 2.5f, 0.5f, 0.9f, 1, 0, 0, 1)]
    public void ShapesAreHitWhereTheyAre(
        string name, float ex, float ey, float ez, float x, float y, float z, int nx, int ny, int nz)
    {
        Place(name);
        var (eye, point) = (_target + new Vector3(ex, ey, ez), _target + new Vector3(x, y, z));
        Assert.True(MapRaycast.Raycast(_map, Towards(eye, point), 10, out var pos, out var prevPos, false).hasValue);
        // The cell in front follows from the face of the shape, not from the cell through which
        // the ray came in. The ray onto the top of the slab enters the target's cell from the
        // side, but must still give the cell above.
        Assert.Equal((_target, _target + new Vector3i(nx, ny, nz)), (pos, prevPos));
    }

    [Theory]
    [InlineData("Slab", 3, 0.7f, 0.5f, -1, 0, 0)]
    [InlineData("Fence", 3, 0.5f, 0.1f, -1, 0, 0)]
    [InlineData("Door", 3, 0.5f, 0.5f, -1, 0, 0)]
    public void RaysPassWhereNothingIs(string name, float ex, float ey, float ez, float dx, float dy, float dz)
    {
        Place(name);
        // The stone stands behind the target, so hitting it proves that the ray went through the
        // target's cell: above the slab at 0.7, beside the fence post at z = 0.1, or in front of
        // the door leaf, which begins at z = 0.875.
        _map.SetBlock(_target + Vector3i.left * 2, _stone);
        var ray = new Ray(_target + new Vector3(ex, ey, ez), new Vector3(dx, dy, dz));
        Assert.Equal(_stone, MapRaycast.Raycast(_map, ray, 10, out _, out _, false));
    }

    [Fact]
    public void TheBackOfAChairIsHitAboveItsCell()
    {
        _map.SetBlock(_target, new DataBlock(237));
        _map.SetBlock(_target + Vector3i.forward * 3, _stone);
        var ray = new Ray(_target + new Vector3(0.5f, 1.2f, -2), Vector3.UnitZ);
        // At height 1.2 the ray runs through the cell above, which is empty, yet the chair's own
        // cell must be reported.
        Assert.Equal(237, MapRaycast.Raycast(_map, ray, 10, out var pos, out _, false).blockID);
        Assert.Equal(_target, pos);
        // From here the back of the chair is behind the eye, and the stone is only one block high,
        // so the ray passes over it.
        ray = ray with { Origin = _target + new Vector3(0.5f, 1.2f, 0.5f) };
        Assert.True(MapRaycast.Raycast(_map, ray, 10, out _, out _, false).isEmpty);
    }

    [Theory]
    [InlineData(31)]
    [InlineData(50)]
    public void AnEyeInsideAPlantOrALightSeesPastIt(int inside)
    {
        _map.SetBlock(_target, new DataBlock(inside));
        _map.SetBlock(_target + Vector3i.forward, _grass);
        var ray = new Ray(_target + new Vector3(0.5f), Vector3.UnitZ);
        // The eye's own cell is left out although it holds a plant or a light, but the same kind
        // of block in the next cell is hit.
        Assert.Equal(_grass, MapRaycast.Raycast(_map, ray, 10, out var pos, out var prevPos, false));
        Assert.Equal((_target + Vector3i.forward, _target), (pos, prevPos));
        Assert.True(MapRaycast.Raycast(_map, ray, 10, out _, out _, false, pickNotSolid: false).isEmpty);
    }

    /// <summary>
    /// Rays along edges and through corners must neither miss a cell nor hit the side of a cell that is covered by another.
    /// </summary>
    [Fact]
    public void EdgesOfCellsHideNothing()
    {
        // One layer of stone with its top at y = 20, the height at which all the rays below are
        // aimed.
        Map.ExecuteForBlocks(new(10, 19, 10), new(30, 19, 30), (x, y, z) => _map.SetBlock(x, y, z, _stone));
        // Whole numbers in x or z put the eye exactly on the border between cells, where rounding
        // could choose either one.
        Vector3[] eyes = [new(20, 21.54f, 20), new(20, 21, 20.5f), new(20.5f, 20.25f, 20), new(20.3f, 21.54f, 20.7f)];
        foreach (var eye in eyes)
        {
            for (var x = -9; x <= 9; x++)
            {
                for (var z = -9; z <= 9; z++)
                {
                    var ray = Towards(eye, new Vector3(20 + x, 20, 20 + z));
                    var cell = MapRaycast.Raycast(_map, ray, 40, out var pos, out var prevPos, false);
                    Assert.True(cell.hasValue, $"from {eye} to the corner {x}, {z}");
                    // The side faces of the layer's inner cells are covered by their neighbours,
                    // so a hit from anywhere but above is wrong.
                    Assert.Equal(Vector3i.up, prevPos - pos);
                }
            }
        }
    }

    /// <summary>Among blocks of all kinds, a raycast must find the same block as testing every single cell.</summary>
    [Fact]
    public void TheNearestOfAllBlocksIsHit()
    {
        const int size = 8;
        // The fixed seed gives the same blocks and rays in each run, so a failure can be repeated.
        var random = new Random(3);
        var blocks = BlocksManager.blockTable.OfType<Block[]>().Select(subTypes => subTypes[0])
            .Where(block => block is CubeBlock or ShapedBlock or PlaneBlock).ToArray();
        // 64 blocks go into 512 cells; a cell that is drawn twice keeps the later block.
        for (var i = 0; i < size * size; i++)
        {
            _map.SetBlock(_target + new Vector3i(random.Next(size), random.Next(size), random.Next(size)),
                new DataBlock(blocks[random.Next(blocks.Length)], (BlockDirection)random.Next(4)));
        }
        for (var i = 0; i < 5000; i++)
        {
            // The eye lies in a cube of 24 blocks around the heap of 8, from -8 to 16 on each
            // axis, so some rays start inside the heap.
            var ray = Towards(_target + Next() * 3 * size - new Vector3(size), _target + Next() * size);
            var nearest = float.PositiveInfinity;
            Map.ExecuteForBlocks(_target, _target + Vector3i.one * size, (x, y, z) =>
            {
                var (pos, cell) = (new Vector3i(x, y, z), _map.GetBlock(x, y, z));
                // A negative distance means that the block is missed; the smallest of the others
                // is what the raycast must find.
                if (cell.isSolid && BlockRaycast.Raycast(_map, cell, pos, ray, -1, out _) is >= 0 and var distance)
                    nearest = MathF.Min(nearest, distance);
            });
            var found = 100f;
            var hit = MapRaycast.Raycast(_map, ray, ref found);
            // If neither search finds a block, there is nothing to compare, as one value is then
            // infinite and the other still 100. If only one finds a block, the comparison fails.
            if (hit.hasValue || float.IsFinite(nearest))
                Assert.Equal(nearest, found, 0.001);
        }

        Vector3 Next() => new(random.NextSingle(), random.NextSingle(), random.NextSingle());
    }

    [Fact]
    public void ARaycastHitsOnlyTheRequestedKindsOfBlocks()
    {
        _map.SetBlock(_target, _water);
        _map.SetBlock(_target + Vector3i.right, _barrier);
        _map.SetBlock(_target + Vector3i.right * 2, _stone);
        var ray = new Ray(_target + new Vector3(-2.5f, 0.5f, 0.5f), Vector3.UnitX);
        // The three kinds stand in a row, so each call shows what it passes over: nothing, then
        // the water, then the barrier as well.
        Assert.Equal(_water, MapRaycast.Raycast(_map, ray, 10, out _, out _, pickFluid: true));
        Assert.Equal(_barrier, MapRaycast.Raycast(_map, ray, 10, out _, out _, pickFluid: false));
        Assert.Equal(_stone, MapRaycast.Raycast(_map, ray, 10, out var point, out var normal));
        Assert.Equal((_target + new Vector3(2, 0.5f, 0.5f), -Vector3.UnitX), (point, normal));
        // The stone's face is exactly 4.5 away, from -2.5 to 2, and a hit right at the limit no
        // longer counts.
        Assert.True(MapRaycast.Raycast(_map, ray, 4.5f, out point, out normal).isEmpty);
        // Without a hit, the point and normal have these fixed values, so callers must look at the
        // returned block first.
        Assert.Equal((Vector3.Zero, Vector3.UnitZ), (point, normal));
    }

    [Fact]
    public void ARayDownOntoASlabHitsItsRealTop()
    {
        Place("Slab");
        var ray = new Ray(_target + new Vector3(0.5f, 0.9f, 0.5f), -Vector3.UnitY);
        // The eye is at 0.9 inside the slab's own cell and the top at 0.5, so the hit is 0.4 away:
        // out of reach at 0.3 and within it at 0.5.
        Assert.True(MapRaycast.Raycast(_map, ray, 0.3f, out _, out _).isEmpty);
        Assert.Equal(_slab, MapRaycast.Raycast(_map, ray, 0.5f, out var point, out var normal));
        Assert.Equal((_target + new Vector3(0.5f), Vector3.UnitY), (point, normal));
    }

    /// <summary>The upper half of tall grass stands above the lower one.</summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(31, 0)]
    [InlineData(50, 0)]
    [InlineData(83, 1)]
    [InlineData(175, 0)]
    public void PlantsAndUnseenLightsGiveWayToWhatIsBuilt(int aimed, int expectedHeight)
    {
        // Tall grass is aimed at by its upper half, yet the new block must take the place of the
        // lower one.
        var top = aimed == 175 ? _target + Vector3i.up : _target;
        _map.SetBlock(_target, new DataBlock(aimed));
        // SetBlock fills one cell only; the controller adds what else belongs to the block, such
        // as the upper half.
        _map.GetBlock(_target).block!.controller.OnCreate(_map, _target);
        Assert.Equal(_target.y + expectedHeight, _map.GetBuildPosition(top, top + Vector3i.up).y);
    }

    [Theory]
    [InlineData("Slab", 10)]
    [InlineData("Stair", 14)]
    public void OnlyRealEdgesAreOutlined(string name, float length)
    {
        Place(name);
        var (boxes, ends) = (new List<Box>(), new List<Vector3>());
        _map.GetBlock(_target).block!.collider.GetColliders(_map, _map.GetBlock(_target), _target, boxes);
        BoxOutline.AddEdges(boxes, ends);
        // Each pair of points is one edge. The slab has 4 * (1 + 0.5 + 1) = 10. The stair has two
        // L-shaped sides with an outline of 4 each and six edges across, which makes 14; a seam
        // between its boxes would add to that.
        Assert.Equal(length, ends.Chunk(2).Sum(edge => Vector3.Distance(edge[0], edge[1])), 0.001);
    }

    /// <summary>
    /// The direction has length one, so distances along the ray are in blocks.
    /// </summary>
    private static Ray Towards(Vector3 eye, Vector3 point) => new(eye, Vector3.Normalize(point - eye));

    private void Place(string name)
    {
        // Any other name gives the door, so a misspelt name in the test data would not be noticed
        // here.
        var cell = name switch { "Slab" => _slab, "Stair" => _stair, "Fence" => _fence, _ => _door };
        _map.SetBlock(_target, cell);
        cell.block!.controller.OnCreate(_map, _target);
    }
}
