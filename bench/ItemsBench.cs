using Quorvanel;

namespace Quorvanel.Bench;

/// <summary>How long the longest list of items takes from the click to its first frame, all but the drawing.</summary>
internal static class ItemsBench
{
    public static void Run()
    {
        var loop = new Loop(new JumpingClock(), new NullWindow(), new NullDevice());
        Startup.Run();
        loop.RunFrames();
        Figure.Print("items.materials.first", Figure.BestSeconds(1, Open) * 1000, "ms");
        Figure.Print("items.materials.again", Figure.BestSeconds(20, Open) * 1000, "ms");
        Startup.Reset();

        void Open()
        {
            var panel = PanelsManager.ShowUIPanel<PanelMaterials>();
            loop.RunFrames();
            panel.active = false;
        }
    }
}
