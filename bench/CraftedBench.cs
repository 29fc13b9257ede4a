namespace Quorvanel.Bench;

/// <summary>Furniture of the largest size: one edit in its editor, baking it, and getting it from another player.</summary>
internal static class CraftedBench
{
    private const int Side = ItemCraftedData.MaxSide;

    public static void Run()
    {
        var device = BenchWindow.Device ?? (GraphicsDevice)new NullDevice();
        var loop = new Loop(new JumpingClock { WaitsForWork = false }, new NullWindow(), device);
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

    /// <summary>
    /// What a click with the eraser adds to its frame, drawing included: the median of many places, each beside an idle frame.
    /// </summary>
    private static double MeasureEdit(Loop loop, ItemCraftedData data)
    {
        const int clicks = 400;
        PanelCraftArtifact.Open(new ItemArtifact(1, CraftedFiles.CreateNewIcon(), data));
        var editor = PanelsManager.GetUIPanel<PanelCraftArtifact>();
        editor.Tools.Choose(CraftTool.Eraser);
        var random = new Random(1);
        var seconds = new double[clicks];
        for (var click = 0; click < clicks; click++)
        {
            var idle = Figure.BestSeconds(1, loop.RunFrames);
            var ray = editor.Events.RayThrough(new Vector2(random.Next(-120, 120), random.Next(-120, 120)));
            seconds[click] = Figure.BestSeconds(1, () =>
            {
                editor.OnClickEvent(ray);
                loop.RunFrames();
            }) - idle;
        }
        // Hiding it would save the item.
        editor.GameObject.Destroy();
        return seconds.Order().ElementAt(clicks / 2);
    }

    /// <summary>
    /// What the slowest frame of three arrivals costs beyond an idle one. Each lasts from the first byte until the placed copy
    /// is shown.
    /// </summary>
    private static double MeasureStall(Loop loop, ItemCraftedData data)
    {
        var manager = VEPersistent.instance.CreateChild<MapManager>();
        manager.map = new Map();
        var (min, size) = (Vector3i.one * 20, data.Anchor);
        manager.SetArtifactAndRebuild(
            new() { id = data.id!, min = min, max = min + size, blockMin = min, blockMax = min + size - Vector3i.one });
        var bytes = Records.EncodeLZ4(data);
        var idle = Figure.BestSeconds(20, loop.RunFrames);
        // The first arrivals have the runtime compile what receives them. A published game is compiled already.
        for (var i = 0; i < 3; i++)
            MeasureArrival();
        return Enumerable.Range(0, 3).Max(_ => MeasureArrival());

        double MeasureArrival()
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
            return longest - idle;
        }
    }
}
