/*
 * Checks the shape of blocks that adapt to their neighbours, such as fences, walls, panes and
 * wires, by measuring the geometry they produce. Most tests build a small map with
 * BlockSight.MapOf, whose positions are offsets from BlockSight.Center, and then inspect the drawn
 * mesh or the collision boxes. The last two call ChunkBuilder directly because they compare
 * texture coordinates.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

public class JoinTests
{
    private const int Stone = 1, Glass = 20, Slab = 44, Stair = 53, RedstoneWire = 55, Fence = 85, StainedGlass = 95, Bars = 101,
        Pane = 102, Gate = 107, BrickFence = 113, Wall = 139, Carpet = 171, StainedPane = 160, Wire = 242, Tile = 246;

    /// <summary>
    /// Each row gives a block, the neighbours it reaches towards and those it does not, where 0 is
    /// an empty cell. Joining need not be mutual: RedstoneWire reaches towards Wire, but Wire does
    /// not reach back.
    /// </summary>
    [Theory]
    [InlineData(Fence, new[] { Stone, Tile, Fence, BrickFence, Gate }, new[] { 0, Glass, Slab, Stair, Pane, Wall })]
    [InlineData(Wall, new[] { Stone, Wall, Gate }, new[] { 0, Glass, Slab, Pane, Fence })]
    [InlineData(Pane, new[] { Stone, Glass, StainedGlass, StainedPane, Bars }, new[] { 0, Slab, Stair, Fence, Wall, Gate })]
    [InlineData(Bars, new[] { Stone, Glass, Pane, Bars }, new[] { 0, Slab, Fence, Wall })]
    [InlineData(Wire, new[] { Stone, Glass, Wire }, new[] { 0, Slab, Stair, RedstoneWire })]
    [InlineData(RedstoneWire, new[] { Stone, RedstoneWire, Slab, Wire }, new[] { 0, Fence, Carpet })]
    public void BlocksJoinTheirOwnKind(int id, int[] joined, int[] others)
    {
        // The neighbours are added and removed in the same map.
        var map = BlockSight.MapOf((Vector3i.zero, new DataBlock(id)));
        // Alternates joined and other neighbours, so each arm that appears must vanish again at
        // the next step. The others are doubled because Zip stops at the shorter list:
        // RedstoneWire has four joined neighbours but only three others. The loop then appends the
        // full list of others, so none is left out.
        var inTurns = joined.Zip(others.Concat(others)).SelectMany(pair => new[] { pair.First, pair.Second });
        foreach (var neighbour in inTurns.Concat(others))
        {
            map.SetBlock(BlockSight.Center + Vector3i.forward, new DataBlock(neighbour));
            Assert.True(joined.Contains(neighbour) == map.Draw().ReachesForward(), $"{id} beside {neighbour}");
        }
    }

    [Fact]
    public void WiresOfDifferentColorsDoNotMeet()
    {
        // Both cells hold the same block id and differ only in subId, which must be enough to keep
        // them apart.
        var map = BlockSight.MapOf((Vector3i.zero, new DataBlock(Wire)), (Vector3i.forward, new DataBlock(Wire) { subId = 1 }));
        Assert.False(map.Draw().ReachesForward());
    }

    /// <summary>
    /// Each box is written as its lowest x and z, then its highest. Opposite neighbours share one
    /// box through the cell, while a corner needs two that overlap at the post: "back right" gives
    /// one from z 0 to 0.5 and another from x 0.5 to 1.
    /// </summary>
    [Theory]
    [InlineData("", "0.325 0.325 to 0.675 0.675")]
    [InlineData("right", "0.5 0.325 to 1 0.675")]
    [InlineData("left right", "0 0.325 to 1 0.675")]
    [InlineData("back", "0.325 0 to 0.675 0.5")]
    [InlineData("back right", "0.325 0 to 0.675 0.5, 0.5 0.325 to 1 0.675")]
    [InlineData("back forward left", "0.325 0 to 0.675 1, 0 0.325 to 0.5 0.675")]
    public void AFenceIsTouchedWhereItStands(string neighbours, string boxes)
    {
        var map = BlockSight.MapOf((Vector3i.zero, new DataBlock(Fence)));
        foreach (var neighbour in neighbours.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            map.SetBlock(BlockSight.Center + BlockSight.Step(neighbour), new DataBlock(Fence));
        Assert.Equal(boxes, string.Join(", ", map.GetBoxes().Select(box =>
            $"{box.min.X:0.###} {box.min.Z:0.###} to {box.max.X:0.###} {box.max.Z:0.###}")));
    }

    /// <summary>
    /// The numbers are block ids, so 1 is Stone, which a wall joins. The post is missing only when
    /// exactly two opposite sides are joined; a third neighbour brings it back.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, true)]
    [InlineData(0, 1, 0, 0, true)]
    [InlineData(1, 0, 1, 0, true)]
    [InlineData(1, 1, 0, 0, false)]
    [InlineData(0, 0, 1, 1, false)]
    [InlineData(1, 1, 1, 0, true)]
    public void AWallHasAPostUnlessItRunsStraight(int left, int right, int back, int front, bool hasPost)
    {
        var map = BlockSight.MapOf((Vector3i.zero, new DataBlock(Wall)), (Vector3i.left, new DataBlock(left)),
            (Vector3i.right, new DataBlock(right)), (Vector3i.back, new DataBlock(back)),
            (Vector3i.forward, new DataBlock(front)));
        // The highest vertex tells the two shapes apart: a post fills the cell up to 1, a straight
        // wall ends at 13/16.
        Assert.Equal(hasPost ? 1 : 13f / 16, map.Draw().vertices.Items.ToArray().Max(vertex => vertex.Y));
    }

    /// <summary>
    /// One neighbour takes a quad away from the lone pane, 6 to 5. Between two blocks the pane has
    /// 12, and glass above it leaves 9 because the covered edge is not drawn.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 6)]
    [InlineData(Stone, 0, 0, 5)]
    [InlineData(Stone, Stone, 0, 12)]
    [InlineData(Stone, Stone, Glass, 9)]
    public void APaneShowsItsEdgeWhereItEnds(int left, int right, int above, int quads)
    {
        var map = BlockSight.MapOf((Vector3i.zero, new DataBlock(Pane)), (Vector3i.left, new DataBlock(left)),
            (Vector3i.right, new DataBlock(right)), (Vector3i.up, new DataBlock(above)));
        Assert.Equal(quads, map.Draw().quads.count);
    }

    [Theory]
    [InlineData(BlockDirection.Forward)]
    [InlineData(BlockDirection.Backward)]
    [InlineData(BlockDirection.Right)]
    [InlineData(BlockDirection.Left)]
    public void AGateOpensTowardsWhoPlacedIt(BlockDirection dir)
    {
        var map = new Map();
        var controller = new DataBlock(Gate).block!.controller;
        map.SetBlock(BlockSight.Center, controller.Create(map, BlockSight.Center, dir));
        // Closed, the gate lies across the middle and extends 1/16 towards the placer. Open, its
        // wings reach 7/16 that way and leave the space for a player free.
        Assert.Equal((true, 1 / 16f), (IsInTheWay(), GetReach()));
        Assert.True(controller.OnClick(map, BlockSight.Center, user: null));
        Assert.Equal((false, 7 / 16f), (IsInTheWay(), GetReach()));
        // Opening the gate must leave exactly one chunk marked for rebuilding.
        Assert.Single(map.dirtyChunks);
        controller.OnClick(map, BlockSight.Center, user: null);
        Assert.True(IsInTheWay());

        // A player is four fifths of a block wide.
        bool IsInTheWay() => map.GetBoxes().Any(box => box is { min: { X: < 0.9f, Z: < 0.9f }, max: { X: > 0.1f, Z: > 0.1f } });

        // Returns how far the gate extends from the middle of the cell.
        float GetReach() =>
            map.Draw().vertices.Items.ToArray().Max(vertex => Vector3.Dot(vertex - new Vector3(0.5f), dir.ToVector3i()));
    }

    [Fact]
    public void AWireUnderPowerLooksDifferent()
    {
        var map = BlockSight.MapOf((Vector3i.zero, new DataBlock(Wire)));
        var chunk = map.GetChunk(2, 2, 2)!;
        var dark = Draw();
        // The status is set directly, so the wire needs no source. The same chunk is then drawn
        // again into a new mesh and compared by its first texture coordinate.
        MapElectrics.SetBlockElectricStatus(map, BlockSight.Center, true);
        Assert.NotEqual(dark, Draw());

        Vector2 Draw()
        {
            var mesh = new MeshBuilder();
            ChunkBuilder.Build(mesh, chunk, map, new Lightmap());
            return mesh.texCoords.buffer[0];
        }
    }

    [Fact]
    public void TilesAreMirroredWhereTheyMeet()
    {
        var map = new Map();
        // Both bounds are included, which makes a cube of 4 x 4 x 4 tiles inside one chunk.
        Map.ExecuteForBlocks(new(4, 4, 4), new(7, 7, 7), (x, y, z) => map.SetBlock(x, y, z, new DataBlock(Tile)));
        var mesh = new MeshBuilder();
        ChunkBuilder.Build(mesh, map.GetChunk(0, 0, 0)!, map, new Lightmap());

        // Groups the vertices that share a position and a normal, which are the corners where
        // tiles of one face meet. Only the first count entries of the buffers are read.
        var corners = Enumerable.Range(0, mesh.vertices.count)
            .GroupBy(i => (mesh.vertices.buffer[i], mesh.normals.buffer[i]), i => mesh.texCoords.buffer[i]);
        // A face of 4 x 4 tiles has 5 x 5 corners, so six faces give 150. Faces drawn between
        // tiles inside the cube would add more.
        Assert.Equal(6 * 25, corners.Count());
        // Tiles that meet must agree on the texture coordinate of their shared corner. Plain
        // repetition would fail, as the end of one tile would meet the start of the next.
        Assert.All(corners, uvs => Assert.Single(uvs.Distinct()));
    }
}
