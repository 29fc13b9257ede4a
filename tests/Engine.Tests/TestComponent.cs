/*
 * Lets a test follow a component's life through the list in Seen, and run code of its own in each
 * update through OnUpdate.
 */
namespace Quorvanel.Engine.Tests;

/// <summary>Records which of its methods are called.</summary>
internal sealed class TestComponent : Component, IUpdate
{
    public List<string> Seen { get; } = [];
    public Action? OnUpdate { get; set; }

    public void Update()
    {
        // Noted first, so an update whose action throws is still recorded.
        Seen.Add("update");
        OnUpdate?.Invoke();
    }

    protected override void OnEnable() => Seen.Add("enable");

    protected override void OnDisable() => Seen.Add("disable");

    protected override void OnDestroy() => Seen.Add("destroy");
}
