/*
 * Compares three boxes for registered blocks in each direction: the vertices drawn, the bounds the
 * cursor outlines and the boxes that stop players. Put places a block in a new map, Draw meshes
 * the map's chunks, and AreAlike compares the results within Tolerance. Mismatches are gathered in
 * a list, so one run reports them together.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests.World;

/// <summary>What holds for every block of the game.</summary>
public class CatalogueTests
{
    /// <summary>
    /// In blocks: a difference of 3/16 on an axis passes, 4/16 does not.
    /// </summary>
    private const float Tolerance = 3.5f / 16;

    private static readonly Vector3i Place = new(20, 20, 20);

    /// <summary>
    /// These differ on purpose: beds, whose pictures leave free what they do not fill; wires, which can be taken anywhere on
    /// the ground; and pots, whose plants are in nobody's way.
    /// </summary>
    private static readonly int[] Exceptions = [26, 55, 140];

    private static readonly Block[] AllBlocks = [.. BlocksManager.blockTable.SelectMany(subTypes => subTypes ?? [])];

    [Fact]
    public void AllIdsAreTaken() => Assert.Equal(217, BlocksManager.blockTable.Count(subTypes => subTypes != null));

    [Fact]
    public void WhatIsDrawnIsWhatStopsPlayersAndWhatTheCursorOutlines()
    {
        var builder = new MeshBuilder();
        var lightmap = new Lightmap();
        var wrong = new List<string>();
        foreach (var block in AllBlocks.Where(block => !Exceptions.Contains(block.id)))
        {
            foreach (var dir in Enum.GetValues<BlockDirection>())
            {
                var map = Put(block, dir);
                var drawn = Draw(map, builder, lightmap);
                if (drawn.IsEmpty)
                    continue;
                // Read from the map, as OnCreate may have changed the cell since Create made it.
                var cell = map.GetBlock(Place);
                var outlined = block.collider.GetBounds(map, cell, Place);
                if (!AreAlike(drawn, outlined))
                    wrong.Add($"{block.name}, {dir}: drawn {drawn}, outlined {outlined}");
                // Nobody is stopped above the top of the cell.
                if (block.isSolid && GetObstacle(map, cell) is var obstacle && !AreAlike(Lower(drawn, obstacle), obstacle))
                    wrong.Add($"{block.name}, {dir}: drawn {drawn}, stops players at {obstacle}");
            }
        }
        Assert.Empty(wrong);
    }

    private static Map Put(Block block, BlockDirection dir)
    {
        var map = new Map();
        var cell = block.controller.Create(map, Place, dir);
        // Subtype 0 leaves the cell as Create made it; writing 0 would clear low bits that Create
        // may have set.
        if (block.subId > 0)
            cell.subId = block.subId;
        map.SetBlock(Place, cell);
        // OnCreate gets only the place, so the cell must be in the map by now.
        block.controller.OnCreate(map, Place);
        return map;
    }

    private static Bounds Draw(Map map, MeshBuilder builder, Lightmap lightmap)
    {
        var drawn = Bounds.Empty;
        foreach (var chunk in map.chunks.OfType<Chunk>())
        {
            ChunkBuilder.Build(builder, chunk, map, lightmap);
            builder.ToMesh();
            var origin = (Vector3)WorldPosition.ToWorldPosition(chunk.position);
            // Vertices are relative to their chunk, so its origin is added; only the first count
            // entries of the buffer are in use.
            foreach (var vertex in builder.vertices.buffer.AsSpan(0, builder.vertices.count))
                drawn = drawn.Union(origin + vertex);
        }
        return drawn;
    }

    /// <summary>
    /// Joins the boxes into one surrounding box, since AreAlike compares only outer corners.
    /// </summary>
    private static Bounds GetObstacle(Map map, DataBlock cell)
    {
        var boxes = new List<Box>();
        cell.block!.collider.GetColliders(map, cell, Place, boxes);
        return boxes.Aggregate(Bounds.Empty, (all, box) => all.Union(BlockCollider.ToBounds(box)));
    }

    /// <summary>
    /// Cuts the drawing only if the obstacle ends exactly at the cell's top, 21: a drawing up to
    /// 21.5 is then compared as 21, while an obstacle ending at 20.5 leaves it whole.
    /// </summary>
    private static Bounds Lower(Bounds bounds, Bounds other) =>
        other.Max.Y == Place.y + 1 ? bounds with { Max = bounds.Max with { Y = MathF.Min(bounds.Max.Y, other.Max.Y) } } : bounds;

    private static bool AreAlike(Bounds a, Bounds b) => IsNear(a.Min, b.Min) && IsNear(a.Max, b.Max);

    private static bool IsNear(Vector3 a, Vector3 b) => Vector3.Abs(a - b) is var way && MathF.Max(way.X, MathF.Max(way.Y, way.Z)) < Tolerance;
}
