/*
 * Measures physics steps of 100 walkers and the casting of 1000 rays in the lobby map. Run loads
 * the tables and the chunk pool before it opens the map, and the two measurements then share that
 * map. Each prepares its bodies or rays beforehand and hands the repeated work to Print, which
 * reports time and allocations.
 */
namespace Quorvanel.Bench;

/// <summary>What it costs to move bodies through a village, and to look along a ray there.</summary>
internal static class WalkBench
{
    private const int Walkers = 100, Steps = 120;
    private const int Rays = 1000, RayLength = 50;

    /// <summary>
    /// Shared by both measurements, so the rays depend on how many directions the walkers drew
    /// before.
    /// </summary>
    private static readonly Random _random = new(5);

    public static void Run()
    {
        Startup.LoadTables();
        VEPool<VEChunkRenderer>.instance.Create(512, 64);
        var map = WorldBench.Open(WorldScene.Lobby).map;
        MeasureSteps(map);
        MeasureRays(map);
        Scene.Clear();
    }

    /// <summary>All begin at the lobby's start in each run, and spread over the streets.</summary>
    private static void MeasureSteps(Map map)
    {
        var walkers = Enumerable.Range(0, Walkers).Select(_ => AddWalker()).ToArray();
        // Divided by the steps but not by the walkers, so the figure is one step of all 100.
        Print("walk.step", Steps, 1e3, "ms", () =>
        {
            foreach (var walker in walkers)
            {
                // Put back in each run; otherwise later runs would begin wherever the last one
                // ended.
                walker.position = map.spawnPosition;
                walker.inputMoveDirection = Vector3.Transform(Vector3.UnitZ, Rotation.About(Vector3.UnitY, _random.Next(360)));
            }
            for (var step = 0; step < Steps; step++)
            {
                foreach (var walker in walkers)
                    walker.PhysicsUpdate();
            }
        });
    }

    private static CharacterMotor AddWalker()
    {
        var walker = new GameObject("Walker").AddComponent<CharacterMotor>();
        walker.UpdateCollider(1.65f, 0.32f, false);
        walker.inputGravity = 20;
        walker.inputTargetSpeed = VEConfiguration.moveSpeed;
        return walker;
    }

    /// <summary>Rays over the roofs and through the branches, so that they are long.</summary>
    private static void MeasureRays(Map map)
    {
        var rays = new List<Ray>();
        // Keeps only rays that meet no block within 50, with fluids ignored, and draws again until
        // there are 1000. A start with no open view would keep this loop from ending.
        while (rays.Count < Rays)
        {
            var eye = map.spawnPosition + new Vector3(0, _random.Next(1, 30), 0);
            var look = Rotation.FromEuler(new(_random.Next(-20, 20), _random.Next(360), 0));
            var ray = new Ray(eye, Vector3.Transform(Vector3.UnitZ, look));
            if (MapRaycast.Raycast(map, ray, RayLength, out _, out _, pickFluid: false).isEmpty)
                rays.Add(ray);
        }
        Print("walk.ray", Rays, 1e6, "us", () =>
        {
            foreach (var ray in rays)
                MapRaycast.Raycast(map, ray, RayLength, out _, out _, pickFluid: false);
        });
    }

    private static void Print(string name, int times, double units, string unit, Action work)
    {
        // The best of 100 runs, per item: 0.012 s for 120 steps is 0.1 ms.
        Figure.Print(name, Figure.BestSeconds(100, work) / times * units, unit);
        // Counted in one more run after the timed ones, when the code is warm. Unlike the time, it
        // is the total of the run and not per item.
        var before = GC.GetAllocatedBytesForCurrentThread();
        work();
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        Figure.Print($"{name}.allocated", allocated, "B");
    }
}
