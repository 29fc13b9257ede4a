namespace Quorvanel.Bench;

/// <summary>How long lists of items take from the click to their first frame, all but the drawing.</summary>
internal static class ItemsBench
{
    public static void Run()
    {
        var loop = new Loop(new JumpingClock(), new NullWindow(), new NullDevice());
        Startup.Run();
        loop.RunFrames();
        // In play the hotbar has the blocks' icons drawn, while the screen is still dark.
        Figure.Print("items.icons", Figure.BestSeconds(1, () => _ = ItemBlocksManager.Blocks.First().icon) * 1000, "ms");
        Figure.Print("items.materials.first", Figure.BestSeconds(1, Open) * 1000, "ms");
        Figure.Print("items.materials.again", Figure.BestSeconds(20, Open) * 1000, "ms");
        OpenWardrobe(loop);
        Startup.Reset();

        void Open()
        {
            var panel = PanelsManager.ShowUIPanel<PanelMaterials>();
            loop.RunFrames();
            panel.active = false;
        }
    }

    /// <summary>Opens each tab once, and the pages that have lists or models of their own.</summary>
    private static void OpenWardrobe(Loop loop)
    {
        string[][] pages = [["0"], ["0", "2"], ["0", "1"], ["1"], ["2"], ["3"], ["4"], ["4", "1"], ["4", "2"], ["4", "3"]];
        foreach (var page in pages)
        {
            var seconds = Figure.BestSeconds(1, () =>
            {
                PanelsManager.ShowUIPanel<PanelProfile>(page);
                loop.RunFrames();
            });
            Figure.Print($"items.wardrobe.{string.Join('.', page)}", seconds * 1000, "ms");
            PanelsManager.HideUIPanel<PanelProfile>();
        }
    }
}
