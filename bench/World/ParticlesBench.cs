/*
 * Keeps 512 particles alive over a small stone floor and measures time, allocations and draw calls
 * per frame. RunThreeFrames tops up the particles before each frame, so the load stays level while
 * old ones die. It serves both the timed run and the counted one, and CountingDevice counts the
 * draws without performing them.
 */
namespace Quorvanel.Bench;

/// <summary>What 512 living particles cost: crumbs, smoke and blood that fall on the ground and are spawned anew.</summary>
internal static class ParticlesBench
{
    private const int Living = 512;
    private const int Frames = 600;

    private static readonly ParticleType[] _kinds =
        [ParticleType.smoke, ParticleType.blood, ParticleType.crit, ParticleType.flame];

    public static void Run()
    {
        Startup.Reset();
        Startup.LoadTables();
        var map = new Map();
        Map.ExecuteForBlocks(new(0, 0, 0), new(15, 0, 15), (x, y, z) => map.SetBlock(x, y, z, new DataBlock(1)));
        new GameObject("Camera").AddComponent<Camera>().Transform.Position = new Vector3(8, 2, -4);
        var (particles, device) = (ParticlesManager.instance, new CountingDevice());
        var loop = new Loop(new JumpingClock(), new NullWindow(), device);

        // Each particle takes a step in every third frame.
        Figure.Print("particles.update", Figure.BestSeconds(Frames, RunThreeFrames) / 3 * 1000, "ms");
        var before = GC.GetAllocatedBytesForCurrentThread();
        // The timed run has already counted calls, so the counter starts again here.
        device.Calls = 0;
        // Each call runs three frames, so 200 calls make up the 600 that the totals are divided
        // by.
        for (var frame = 0; frame < Frames; frame += 3)
            RunThreeFrames();
        var allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames;
        Figure.Print("particles.allocated", allocated, "bytes");
        Figure.Print("particles.calls", (double)device.Calls / Frames, "calls");
        Startup.Reset();

        void RunThreeFrames()
        {
            for (var frame = 0; frame < 3; frame++)
            {
                // Crumbs come first, at most every twelfth frame and when there is room for 8;
                // otherwise the loop below would take all the places.
                if (particles.Living.Count <= Living - 8 && Time.Frame % 12 == 0)
                    particles.SpawnBlockCrackParticle(map, new Vector3i(8, 1, 8), 1, 0);
                // Cycles through the four kinds and spreads them over x from 0 to 15, the width of
                // the floor.
                for (var i = particles.Living.Count; i < Living; i++)
                    particles.SpawnParticle(map, _kinds[i % _kinds.Length], new Vector3(i % 16, 2, 8), Vector3.Zero);
                loop.RunFrames();
            }
        }
    }

    private sealed class CountingDevice : NullDevice
    {
        public int Calls { get; set; }

        internal override void Draw(in DrawCall call) => Calls++;
    }
}
