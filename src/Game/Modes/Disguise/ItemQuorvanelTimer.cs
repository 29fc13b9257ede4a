namespace Quorvanel;

/// <summary>
/// An item that sets how long a hider must stand still to turn into a real block. A bought one lasts for one round.
/// </summary>
/// <param name="id">The id under which the player's record counts these items.</param>
/// <param name="cdTime">The time in seconds.</param>
public sealed class ItemQuorvanelTimer(int id, int cdTime) : VEItemPersistent
{
    public int id { get; } = id;
    public int cdTime { get; } = cdTime;
    public string sprite => $"Timer{cdTime}";
    public int Count => VEPlayerData.Items.GetTimersCount(id);
    public bool IsAvailable => Count > 0;

    public void Consume() => VEPlayerData.Items.ChangeTimersCount(id, -1);

    public void Deposit() => VEPlayerData.Items.ChangeTimersCount(id, 1);

    public override Action ShowInPreview(Transform camera, Transform container)
    {
        camera.LocalEuler = ItemPose.FromAbove;
        var clock = container.CreateChild("SO_Clock").GameObject;
        PrefabModel.BuildLikeFigure(clock);
        return clock.Destroy;
    }
}

public static class ItemQuorvanelTimersManager
{
    /// <summary>All timers. The first is free for everybody.</summary>
    public static IReadOnlyList<ItemQuorvanelTimer> Timers { get; } =
    [
        new(5004, cdTime: 5),
        new(5000, cdTime: 4) { price = 8 },
        new(5001, cdTime: 3) { price = 12 },
        new(5002, cdTime: 2) { price = 16 },
        new(5003, cdTime: 1) { price = 24 },
    ];
}
