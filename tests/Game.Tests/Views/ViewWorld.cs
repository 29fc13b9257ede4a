/*
 * Sets up a world with the local player active, named, placed at Start and seen in first person.
 * The World initializer runs before the constructor body, so the world exists when Startup runs.
 * The player is shared static state, which is why the constructor sets it anew.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>The local player on the floor of a <see cref="TestWorld"/>, looking along z.</summary>
internal sealed class ViewWorld : IDisposable
{
    public static readonly Vector3 Start = new(20.5f, TestWorld.Floor, 20);

    public ViewWorld()
    {
        Startup.Run();
        Player.active = true;
        Player.nickName = "Ada";
        Player.Teleport(Start);
        Become(new NetworkMsgPlayerAppearancePlayer(), AngleOfView.FirstPerson);
    }

    public TestWorld World { get; } = new();
    public LocalPlayer Player => PlayersManager.localPlayer;
    public Transform Camera => Player.rig.mcController.mcTransform;
    public TpvController Avatar => Below<TpvController>();

    public T Below<T>() where T : class => Player.GameObject.GetComponentsBelow<T>().Single();

    public void Become(NetworkMsgPlayerAppearanceData appearance, AngleOfView view = AngleOfView.FromBack)
    {
        // The appearance is set first so that the model refresh in the next call uses it.
        Player.appearance = appearance;
        Player.SetAngleOfView(view, refreshModel: true);
        Run(0.2);
    }

    public void Run(double seconds) => World.Run(seconds);

    public void Step() => Run(Time.RealDelta);

    public void Dispose() => World.Dispose();
}
