/*
 * Measures the HUD by difference: the same 60 frames are run before and after it is shown, and the
 * first result is taken off the second. The order in Run therefore matters, as the bare figures
 * must be taken before HudGallery shows anything. The flood is the exception, and is printed
 * whole.
 */
namespace Quorvanel.Bench;

/// <summary>What the HUD of a game adds to an update, all but the drawing.</summary>
internal static class HudBench
{
    private const int Frames = 60, Messages = 1000;

    public static void Run()
    {
        var loop = new Loop(new JumpingClock(), new NullWindow(), new NullDevice());
        Startup.Reset();
        Startup.Run();
        PlayersManager.localPlayer.active = true;
        var hud = PanelHUD.Instance;
        var (bareSeconds, bareBytes) = (Seconds(() => { }), Allocated());

        HudGallery.Show(DisguiseMode.Hiding);
        // At six lines a call this makes 167 calls, enough to bring the feed past a thousand lines
        // before it is measured.
        for (var count = 0; count < Messages; count += 6)
            HudGallery.FillFeed();
        // Each run begins with six new lines, so that the feed is never empty.
        PrintTime("hud.update", Seconds(HudGallery.FillFeed));
        Figure.Print("hud.allocated", Allocated() - bareBytes, "B");

        var flood = Figure.BestSeconds(20, () =>
        {
            for (var count = 0; count < Messages; count++)
                hud.messages.AddChatMessage("Nora", "A thousand of these arrive in one update.");
            loop.RunFrames();
        });
        Figure.Print("hud.flood", flood * 1000, "ms");
        Startup.Reset();

        void PrintTime(string name, double seconds) => Figure.Print(name, (seconds - bareSeconds) / Frames * 1000, "ms");

        double Seconds(Action first) => Figure.BestSeconds(100, () =>
        {
            first();
            RunFrames();
        });

        // Gives the bytes of all 60 frames together, and only those of this thread.
        long Allocated()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            RunFrames();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        void RunFrames()
        {
            for (var frame = 0; frame < Frames; frame++)
                loop.RunFrames();
        }
    }
}
