/*
 * Starts a game for each test and ends it afterwards, with helpers that borrow creatures from the
 * pool and step them by hand.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>A running game with an object to which tests add creatures.</summary>
public abstract class MobScene : IDisposable
{
    protected MobScene()
    {
        Startup.Run();
        Stage = new GameObject("Stage").Transform;
    }

    /// <summary>
    /// Initialised before the constructor's body runs, so the scene exists when Startup.Run is
    /// called.
    /// </summary>
    protected GameScene Game { get; } = new();
    protected Transform Stage { get; }

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected T Get<T>() where T : MobBase => (T)ItemMobsManager.GetMeta<T>().Get(Stage);

    protected static void Walk(MobBaseMoveable mob, float speed, int updates)
    {
        for (var update = 0; update < updates; update++)
            mob.UpdateMobConstrained(speed, speed > 0 ? Vector3.UnitZ : Vector3.Zero, Vector2.Zero);
    }

    /// <summary>
    /// A NaN in either vector fails too, as its comparison is false.
    /// </summary>
    protected static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{actual} is not {expected}");
}
