namespace Quorvanel;

/// <summary>A character that a player can be, and a pool of its models.</summary>
public sealed class ItemHuman(string name) : VEItemPersistent
{
    private readonly FigurePool<HumanAnimatorController> _humans =
        new(name, $"humans/prefabs/{name}", (human, template) => human.InitHumanAnimatorController(template));

    /// <summary>What names it in saved games and to other players.</summary>
    public string name { get; } = name;

    public bool IsAvailable => IsFree || VEPlayerData.Items.IsHumanPurchased(name);

    /// <summary>
    /// Borrows a model, which <see cref="ItemHumansManager.ReleaseHuman"/> gives back. Null if its files are missing.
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
