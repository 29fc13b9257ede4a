namespace Quorvanel;

/// <summary>A human figure that players can choose, with a pool of its models.</summary>
public sealed class ItemHuman(string name) : VEItemPersistent
{
    private readonly FigurePool<HumanAnimatorController> _humans =
        new(name, $"humans/prefabs/{name}", (human, template) => human.InitHumanAnimatorController(template));

    /// <summary>The name that saved data and messages use.</summary>
    public string name { get; } = name;

    public bool IsAvailable => IsFree || VEPlayerData.Items.IsHumanPurchased(name);

    /// <summary>
    /// Takes a model from the pool; <see cref="ItemHumansManager.ReleaseHuman"/> returns it. Null if the files are missing.
    /// </summary>
    public HumanAnimatorController? GetUnusedHuman(Transform? container = null) =>
        _humans.Borrow(ItemHumansManager.container, container);

    public override Action? ShowInPreview(Transform camera, Transform container)
    {
        if (GetUnusedHuman(container) is not { } human)
            return null;
        human.StartTask(PassTime(human));
        return () => ItemHumansManager.ReleaseHuman(human);
    }

    private static IEnumerator<Wait> PassTime(HumanAnimatorController human)
    {
        while (true)
        {
            human.UpdateHumanInPreview(needMovement: true);
            yield return Wait.Frame;
        }
    }
}
