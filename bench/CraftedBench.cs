namespace Quorvanel.Bench;

/// <summary>Furniture of the largest size: one edit in its editor, baking it, and getting it from another player.</summary>
internal static class CraftedBench
{
    private const int Side = ItemCraftedData.MaxSide;

    public static void Run()
    {
        var loop = new Loop(new JumpingClock { WaitsForWork = false }, new NullWindow(), new NullDevice());
        Startup.Run();
        var ball = Furniture(voxel => (voxel + new Vector3(0.5f)).Length() <= Side / 2);
        Figure.Print("crafted.edit", MeasureEdit(loop, Furniture(_ => true)) * 1000, "ms");
        Figure.Print("crafted.bake", Figure.BestSeconds(5, () => ball.CreateItemCraftedMesh(isArtifact: true)) * 1000, "ms");
        Figure.Print("crafted.stall", MeasureStall(loop, ball) * 1000, "ms");
        Startup.Reset();
    }

    private static ItemCraftedData Furniture(Func<Vector3i, bool> isFilled)
    {
        var data = ItemCraftedData.CreateNew(Vector3i.one * Side);
        data.Anchor = Vector3i.one * ItemArtifact.MaxBlocks;
        Map.ExecuteForBlocks(data.min_block, data.max_block - Vector3i.one, (x, y, z) =>
        {
            if (isFilled(new Vector3i(x, y, z)))
                data.AddBlock(new Vector3i(x, y, z), new Color((x + Side) / 16 / 16f, (y + Side) / 16 / 16f, 0.5f));
        });
        return data;
    }

    /// <summary>From a click with the eraser to the end of its frame, all but the drawing: the mean of many places.</summary>
    private static double MeasureEdit(Loop loop, ItemCraftedData data)
    {
        const int clicks = 200;
        PanelCraftArtifact.Open(new ItemArtifact(1, CraftedFiles.CreateNewIcon(), data));
        var editor = PanelsManager.GetUIPanel<PanelCraftArtifact>();
        editor.Tools.Choose(CraftTool.Eraser);
        var random = new Random(1);
        var seconds = Figure.BestSeconds(3, () =>
        {
            for (var click = 0; click < clicks; click++)
            {
                editor.OnClickEvent(editor.Events.RayThrough(new Vector2(random.Next(-120, 120), random.Next(-120, 120))));
                loop.RunFrames();
            }
        });
        // Hiding it would save the item.
        editor.GameObject.Destroy();
        return seconds / clicks;
    }

    /// <summary>The longest frame from its arrival until its placed copy is shown: the best of three times.</summary>
    private static double MeasureStall(Loop loop, ItemCraftedData data)
    {
        var manager = VEPersistent.instance.CreateChild<MapManager>();
        manager.InitVEComponent();
        manager.map = new Map();
        var (min, size) = (Vector3i.one * 20, data.Anchor);
        manager.SetArtifactAndRebuild(
            new() { id = data.id!, min = min, max = min + size, blockMin = min, blockMax = min + size - Vector3i.one });
        var bytes = Records.EncodeLZ4(data);
        return Enumerable.Range(0, 3).Min(_ =>
        {
            var hasArrived = false;
            var longest = 0.0;
            new CraftedInbox().Add(() => CraftedItems.ReadArtifact(bytes), read =>
            {
                manager.map.UpdateArtifactData(read!);
                hasArrived = true;
            });
            for (var framesAfter = 0; framesAfter < 3; framesAfter += hasArrived ? 1 : 0)
            {
                longest = Math.Max(longest, Figure.BestSeconds(1, loop.RunFrames));
                Thread.Sleep(16);
            }
            return longest;
        });
    }
}
