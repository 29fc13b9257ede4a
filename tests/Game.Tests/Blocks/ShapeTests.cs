using System.Numerics;

namespace Quorvanel.Game.Tests.World;

public class ShapeTests
{
    private const float Tolerance = 1.01f / 16;

    private static readonly Vector3i Place = new(8, 8, 8);

    /// <summary>The cursor outlines what is drawn, whichever way it faces.</summary>
    [Fact]
    public void WhatIsDrawnIsWhatIsOutlined()
    {
        var differing = new List<string>();
        var (mesh, light) = (new MeshBuilder(), new Lightmap());
        foreach (var block in BlocksManager.blockTable.SelectMany(subTypes => subTypes ?? []).Where(block => !IsTouchedElsewhere(block)))
        foreach (var dir in Enum.GetValues<BlockDirection>())
        {
            var map = new Map();
            var cell = block.controller.Create(map, Place, dir);
            if (block.subId > 0)
                cell.subId = block.subId;
            map.SetBlock(Place, cell);
            block.controller.OnCreate(map, Place);

            ChunkBuilder.Build(mesh, map.GetChunk(0, 0, 0)!, map, light);
            if (mesh.ToMesh() is not { } drawn)
                continue;
            var outline = Bounds.Empty;
            Map.ExecuteForBlocks(Vector3i.zero, Vector3i.one * 15, (x, y, z) =>
            {
                if (map.GetBlock(x, y, z) is { hasValue: true } part)
                    outline = outline.Union(part.block!.collider.GetBounds(map, part, new Vector3i(x, y, z)));
            });
            if (Differs(drawn.Bounds.Min, outline.Min) || Differs(drawn.Bounds.Max, outline.Max))
                differing.Add($"{block.name} facing {dir}: {drawn.Bounds} is outlined as {outline}");
        }
        Assert.Empty(differing);

        static bool Differs(Vector3 a, Vector3 b) => Vector3.Max(Vector3.Abs(a - b), new Vector3(Tolerance)) != new Vector3(Tolerance);
    }

    /// <summary>Plants and beds are pictures with a lot of air around, levers swing, and fences and panes are easy to hit.</summary>
    private static bool IsTouchedElsewhere(Block block) =>
        block is CrossBlock or DoublePlantBlock or VinesBlock or FlowerPotBlock or BedBlock or LeverBlock or JoinedBlock or FenceGateBlock;
}
