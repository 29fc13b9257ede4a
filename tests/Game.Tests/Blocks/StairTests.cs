/*
 * Checks stairs and slabs through their collision boxes, drawn faces, shadows and the cells that
 * placing them creates. The corner test surrounds one stair with neighbours, turns the whole
 * arrangement and samples the boxes at four points. The heap test fills part of one chunk from a
 * seeded random source and compares two sets in half-block units: solid parts from the colliders
 * and faces from the built mesh. The remaining tests place blocks between given neighbours and ask
 * a stair for its shadows.
 */
using System.Numerics;
using static VoxelEngine.BlockDirection;

namespace Quorvanel.Game.Tests;

public class StairTests
{
    /// <summary>
    /// The quarters of the cell that the step of a stair facing forward covers, depending on its neighbours: the back first,
    /// from left to right, then the front.
    /// </summary>
    public static TheoryData<BlockDirection?, BlockDirection?, BlockDirection?, BlockDirection?, string> Corners => new()
    {
        // The neighbours in front, behind, to the left and to the right.
        { null, null, null, null, "## .." },
        { Left, null, null, null, "## .#" },
        { Right, null, null, null, "## #." },
        { null, Right, null, null, "#. .." },
        { null, Left, null, null, ".# .." },
        { Forward, Backward, null, null, "## .." },
        { null, null, Left, Right, "## .." },
        { Left, null, Forward, null, "## .#" },
        { Left, null, null, Forward, "## .." },
        { Right, null, null, Forward, "## #." },
        { null, Right, Forward, null, "#. .." },
        { null, Right, null, Forward, "## .." },
        { null, Left, null, Forward, ".# .." },
        { Left, Right, Forward, Forward, "## .." },
    };

    /// <summary>
    /// A stair facing forward has its step at the back, and one facing left has it on the right. A
    /// left-facing neighbour in front therefore adds the right front quarter, "## .#". If the right
    /// neighbour also faces forward, that corner is dropped and the step stays "## ..".
    /// </summary>
    [Theory]
    [MemberData(nameof(Corners))]
    public void StairsMakeCorners(
        BlockDirection? front, BlockDirection? back, BlockDirection? left, BlockDirection? right, string step)
    {
        // Neighbours, facings and sample points are all turned by the same amount, so one expected
        // text holds for the four directions and both halves.
        foreach (var turn in Enum.GetValues<BlockDirection>())
        {
            foreach (var upsideDown in new[] { false, true })
            {
                var map = BlockSight.MapOf((Vector3i.zero, Stair(Forward)));
                Put(Vector3i.forward, front);
                Put(Vector3i.back, back);
                Put(Vector3i.left, left);
                Put(Vector3i.right, right);
                // Stairs of the other half of a cell, and those above, do not count as neighbours.
                map.SetBlock(BlockSight.Center + Vector3i.up, Stair(Left));
                Assert.Equal(step, ReadStep(map.GetBoxes()));

                // A null place is not left empty. It gets a stair of the opposite half, which must
                // have the same effect on the shape as no neighbour.
                void Put(Vector3i place, BlockDirection? dir) => map.SetBlock(
                    BlockSight.Center + BlockDirectionUtils.TransformVector(turn, place),
                    dir is { } looks ? Stair(looks) : Stair(Left) with { upsideDown = !upsideDown });

                DataBlock Stair(BlockDirection dir) => new(53)
                {
                    direction = BlockDirectionUtils.ToBlockDirection(BlockDirectionUtils.TransformVector(turn, dir.ToVector3i())),
                    upsideDown = upsideDown,
                };

                string ReadStep(Box[] boxes)
                {
                    // The order gives the text its layout: z 0.25 is the back row and z 0.75 the
                    // front row, each with the left quarter, x 0.25, first.
                    var quarters = new[] { (0.25f, 0.25f), (0.75f, 0.25f), (0.25f, 0.75f), (0.75f, 0.75f) }.Select(place =>
                    {
                        // The step is in the upper half of an upright stair and in the lower half
                        // of one upside down. Sampling the other half would hit the slab part,
                        // which fills all four quarters.
                        var inStep = new Vector3(place.Item1, upsideDown ? 0.25f : 0.75f, place.Item2);
                        var point = BlockDirectionUtils.TransformBlockVertex(turn, inStep);
                        // A box without extent stands for the sample point. It lies at the centre
                        // of a quarter, away from the edges where boxes meet.
                        return boxes.Any(box => box.Contains(new Box(point, point))) ? '#' : '.';
                    }).ToArray();
                    return $"{quarters[0]}{quarters[1]} {quarters[2]}{quarters[3]}";
                }
            }
        }
    }

    /// <summary>
    /// Builds heaps of stairs, slabs, stones and snow. In units of half a block, every face between a solid part and air must
    /// be drawn, and must point outward.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AHeapOfStairsHasNoHoles(int seed)
    {
        // A fixed seed gives the same heap on each run with the same random algorithm, so a
        // reported hole can be looked into again.
        var random = new Random(seed);
        var map = new Map();
        var solid = new HashSet<Vector3i>();
        var drawn = new HashSet<(Vector3i, Vector3i)>();
        // This is also the corner of chunk 2, 2, 2, as chunks are 16 cells wide. The heap must
        // stay inside that one chunk, since no other is built, and the mesh's vertices are moved
        // by this corner to get map positions.
        var min = new Vector3i(32, 32, 32);
        var max = min + new Vector3i(9, 9, 9);
        Map.ExecuteForBlocks(min, max, (x, y, z) => map.SetBlock(x, y, z, random.Next(9) switch
        {
            0 => DataBlock.empty,
            1 => TestBlocks.Stone,
            2 => new DataBlock(78) { subId = random.Next(2) == 0 ? 3 : 7 },
            3 => new DataBlock(44) { upsideDown = random.Next(2) == 0 },
            _ => new DataBlock(53) { upsideDown = random.Next(2) == 0, direction = (BlockDirection)random.Next(4) },
        }));

        Map.ExecuteForBlocks(min, max, (x, y, z) =>
        {
            var boxes = new List<Box>();
            var cell = map.GetBlock(x, y, z);
            cell.block?.collider.GetColliders(map, cell, new Vector3i(x, y, z), boxes);
            foreach (var box in boxes)
                solid.UnionWith(Split(box.min, box.max));
        });
        var mesh = new MeshBuilder();
        var light = new Lightmap();
        light.Compute(map, 2, 2);
        ChunkBuilder.Build(mesh, map.GetChunk(2, 2, 2)!, map, light);
        for (var quad = 0; quad < mesh.quads.count; quad++)
        {
            // Four vertices in a row make one quad. The faces are flat, so the normal of the first
            // corner serves for the whole quad.
            var corners = mesh.vertices.buffer.AsSpan(quad * 4, 4).ToArray().Select(corner => corner + (Vector3)min).ToArray();
            var normal = mesh.normals.buffer[quad * 4];
            // The half-block cubes behind the face.
            var inner = corners.Select(corner => corner - normal * 0.5f).Concat(corners).ToArray();
            // The corners and their copies half a block further in span the solid layer under the
            // face. For the top of a full block at y 32, that is y 32.5 to 33, or 65 to 66 when
            // doubled, which gives four parts.
            var covered = Split(inner.Aggregate(Vector3.Min), inner.Aggregate(Vector3.Max));
            drawn.UnionWith(covered.Select(eighth => (eighth, Vector3i.Round(normal))));
        }

        // A side needs a face just where no solid part adjoins it. Because the face's normal is
        // part of the key, a face that points inward does not count for the part behind it.
        Assert.All(solid, eighth => Assert.All(Vector3i.directions, side =>
            Assert.True(solid.Contains(eighth + side) || drawn.Contains((eighth, side)),
                $"A hole at {(Vector3)eighth / 2} towards {side}.")));

        static IEnumerable<Vector3i> Split(Vector3 from, Vector3 to)
        {
            // Doubling turns half blocks into whole numbers, and the upper end is left out: a
            // block from 32 to 33 becomes 64 and 65 on each axis, eight parts in all.
            var (first, last) = (Vector3i.Round(from * 2), Vector3i.Round(to * 2));
            for (var x = first.x; x < last.x; x++)
            {
                for (var y = first.y; y < last.y; y++)
                {
                    for (var z = first.z; z < last.z; z++)
                        yield return new Vector3i(x, y, z);
                }
            }
        }
    }

    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(0, 20, true)]
    [InlineData(0, 44, true)]
    [InlineData(0, 53, true)]
    [InlineData(0, 85, false)]
    [InlineData(0, 0, false)]
    [InlineData(1, 1, false)]
    public void SlabsAndStairsWithoutSupportHangFromAbove(int below, int above, bool hangs)
    {
        var map = BlockSight.MapOf((Vector3i.down, new DataBlock(below)), (Vector3i.up, new DataBlock(above)));
        // Whole cells are compared. The slab is expected without a direction set, while the stair
        // takes over the one passed to Create.
        Assert.Equal(new DataBlock(44) { upsideDown = hangs }, Place(44));
        Assert.Equal(new DataBlock(53) { upsideDown = hangs, direction = Right }, Place(53));

        // Only full cubes extend down to the block then.
        map.SetBlock(BlockSight.Center + Vector3i.up, new DataBlock(above) { upsideDown = true });
        // Rows that did not hang before must still not hang; the others keep hanging only if the
        // block above is a CubeBlock.
        Assert.Equal(hangs && new DataBlock(above).block is CubeBlock, Place(44).upsideDown);

        DataBlock Place(int id) => new DataBlock(id).block!.controller.Create(map, BlockSight.Center, Right);
    }

    [Fact]
    public void AShadowFallsOnEveryStep()
    {
        var map = BlockSight.MapOf((Vector3i.zero, new DataBlock(53)));
        var cell = map.GetBlock(BlockSight.Center);
        List<VEShadowRect> shadows = [];
        cell.block!.collider.GetShadows(map, cell, BlockSight.Center, new Rect(40, 40, 1, 1), shadows);
        // Each shadow lies 0.02 above its surface. The one on the lower step reaches to z 41, the
        // end of the cell, and the one on the upper step stops halfway, at 40.5.
        Assert.Equal([(40.52f, 41f), (41.02f, 40.5f)], shadows.Select(shadow => (MathF.Round(shadow.y, 2), shadow.zMax)));
        cell.upsideDown = true;
        shadows.Clear();
        cell.block!.collider.GetShadows(map, cell, BlockSight.Center, new Rect(40, 40, 1, 1), shadows);
        // Upside down, the stair has one flat top, so a second shadow would be wrong.
        Assert.Single(shadows);
    }
}
