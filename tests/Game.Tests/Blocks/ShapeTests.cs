using System.Numerics;

namespace Quorvanel.Game.Tests;

public class ShapeTests
{
    private const float Pixel = 1.01f / 16;

    private static readonly Vector3i _place = new(8, 8, 8);

    private static IEnumerable<Block> AllBlocks => BlocksManager.blockTable.SelectMany(subTypes => subTypes ?? []);

    /// <summary>
    /// The cursor's outline, the drawn shape and the collision boxes must agree, whichever way a block faces and whether it
    /// is open or closed.
    /// </summary>
    [Fact]
    public void DrawnShapeOutlineAndCollisionBoxesAgree()
    {
        var differing = new List<string>();
        var (mesh, light) = (new MeshBuilder(), new Lightmap());
        foreach (var block in AllBlocks.Where(block => !IsTouchedElsewhere(block)))
        {
            foreach (var (dir, map) in PlaceInEveryWay(block))
            {
                ChunkBuilder.Build(mesh, map.GetChunk(0, 0, 0)!, map, light);
                if (mesh.ToMesh()?.Bounds is not { } drawn)
                    continue;
                var (outline, obstacle) = Touch(map);
                if (Differ(drawn, outline, HasAirAround(block) ? 3.5f * Pixel : Pixel))
                    differing.Add($"{block.name} facing {dir}: {drawn} is outlined as {outline}");
                // Nobody bumps into what protrudes at the top of a cell.
                if (obstacle.Max.Y % 1 == 0 && outline.Max.Y > obstacle.Max.Y)
                    outline = outline with { Max = outline.Max with { Y = obstacle.Max.Y } };
                if (block.isSolid && Differ(outline, obstacle, Pixel))
                    differing.Add($"{block.name} facing {dir}: {outline} is in the way at {obstacle}");
            }
        }
        Assert.Empty(differing);
    }

    [Fact]
    public void ThePlateOfAPistonStandsInTheCellInFront()
    {
        var map = new Map();
        foreach (var (code, facing) in PistonBlock.Facings.Index())
        {
            var cell = new DataBlock(33) { upperValue = code };
            map.SetBlock(_place, ((PistonBlock)cell.block!).SetStatus(cell, true));
            var mesh = new MeshBuilder();
            ChunkBuilder.Build(mesh, map.GetChunk(0, 0, 0)!, map, new Lightmap());
            Vector3 front = _place + Vector3i.directions[(int)facing];
            Assert.Equal(new Bounds(Vector3.Min(_place, front), Vector3.Max(_place, front) + Vector3.One), mesh.ToMesh()!.Bounds);
        }
    }

    /// <summary>Only blocks that are never visible may be invisible in a player's hand.</summary>
    [Fact]
    public void EveryBlockCanBeShownByItself()
    {
        var mesh = new MeshBuilder();
        var empty = AllBlocks.Where(block =>
        {
            mesh.Clear();
            block.builder.Build(mesh);
            return mesh.ToMesh() == null;
        });
        Assert.Equal(
            ["Piston Head", "Torch", "Redstone Torch", "Barrier", "Artifact", "Placehold", "Decoration"],
            empty.Select(block => block.name));
    }

    private static IEnumerable<(BlockDirection, Map)> PlaceInEveryWay(Block block)
    {
        foreach (var dir in Enum.GetValues<BlockDirection>())
        {
            var map = new Map();
            map.SetBlock(_place, block.controller.Create(map, _place, dir) with { subId = block.subId });
            block.controller.OnCreate(map, _place);
            yield return (dir, map);

            // The plate of a piston does not block players.
            if (block is not IBlockWithStatus opening || block is PistonBlock)
                continue;
            map.SetBlock(_place, opening.SetStatus(map.GetBlock(_place), true));
            yield return (dir, map);
        }
    }

    private static (Bounds Outline, Bounds Obstacle) Touch(Map map)
    {
        var (outline, obstacle) = (Bounds.Empty, Bounds.Empty);
        var boxes = new List<Box>();
        Map.ExecuteForBlocks(Vector3i.zero, Vector3i.one * 15, (x, y, z) =>
        {
            if (map.GetBlock(x, y, z) is not { hasValue: true } part)
                return;
            var pos = new Vector3i(x, y, z);
            outline = outline.Union(part.block!.collider.GetBounds(map, part, pos));
            boxes.Clear();
            part.block.collider.GetColliders(map, part, pos, boxes);
            obstacle = boxes.Aggregate(obstacle, (all, box) => all.Union(BlockCollider.ToBounds(box)));
        });
        return (outline, obstacle);
    }

    private static bool Differ(Bounds a, Bounds b, float tolerance) =>
        MaxOf(Vector3.Abs(a.Min - b.Min)) > tolerance || MaxOf(Vector3.Abs(a.Max - b.Max)) > tolerance;

    private static float MaxOf(Vector3 v) => MathF.Max(v.X, MathF.Max(v.Y, v.Z));

    /// <summary>
    /// Whether a block's outline may be larger than its drawn shape: the textures of plants have transparent margins, and
    /// fences and panes are made easy to hit.
    /// </summary>
    private static bool HasAirAround(Block block) => block is CrossBlock or DoublePlantBlock or JoinedBlock or FenceGateBlock;

    /// <summary>
    /// Whether a block's outline differs from its collision boxes: levers swing, wires lie flat, and plants in pots block
    /// nobody.
    /// </summary>
    private static bool IsTouchedElsewhere(Block block) => block is LeverBlock or RedStoneWireBlock or FlowerPotBlock;
}
