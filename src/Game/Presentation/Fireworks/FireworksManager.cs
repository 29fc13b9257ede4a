namespace Quorvanel;

/// <summary>Plays firework shows: a rocket stands on a block and sends up one burst after another.</summary>
public static class FireworksManager
{
    public const int FIREWORK_ITEM_ID = 803;

    // Limits for shows, which other players send and could otherwise make as long as they like.
    public const int MaxBursts = 32;
    private const int MaxShows = 96;
    private const float MaxPauseSeconds = 10;

    private static readonly List<VEFireworkRocket> _fireworks_rockets = [];

    public static IReadOnlyList<VEFirework> Fireworks { get; } =
        [.. FireworkTemplates.All.Select(template => new VEFirework(template.Id, template.Build))];

    /// <summary>The parent of all rockets and bursts.</summary>
    public static Transform FireworksContainer => field is { GameObject.IsDestroyed: false }
        ? field
        : field = VEPersistent.instance.CreateChild("Fireworks");

    /// <summary>Creates the show that a player lights in a cell: ten random bursts, the first after three seconds.</summary>
    public static NetworkMsgPlayerPlayFirework CreateShow(StandOnMapCategory standOnMap, Vector3i cell) => new()
    {
        stand_on_map = standOnMap,
        position = cell,
        ids = [.. Enumerable.Range(0, 10).Select(_ => Fireworks[GameRandom.Shared.Next(Fireworks.Count)].id)],
        delta_times = [3, .. Enumerable.Range(1, 9).Select(_ => GameRandom.Shared.Between(0.8f, 1.6f))],
    };

    /// <summary>Starts a show, unless its message is invalid or too many shows are running.</summary>
    public static void PlayFireworks(NetworkMsgPlayerPlayFirework msg)
    {
        if (msg.IsValid() && _fireworks_rockets.Count(rocket => rocket is { IsDestroyed: false, active: true }) < MaxShows)
            VEPersistent.instance.StartTask(DoPlayFireworks(msg));
    }

    private static IEnumerator<Wait> DoPlayFireworks(NetworkMsgPlayerPlayFirework msg)
    {
        var rocket = GetFree(_fireworks_rockets, () => FireworksContainer.CreateChild<VEFireworkRocket>("rocket"));
        rocket.Light(msg.position + new Vector3(0.5f, 0, 0.5f));
        foreach (var (id, seconds) in msg.ids!.Zip(msg.delta_times!))
        {
            yield return Wait.Seconds(seconds > 0 ? MathF.Min(seconds, MaxPauseSeconds) : 0);
            if ((PlayersManager.activeLocalPlayer?.standOnMap ?? StandOnMapCategory.Invalid) != msg.stand_on_map)
                break;
            Fireworks.FirstOrDefault(kind => kind.id == id)?.Spawn(rocket.Muzzle);
        }
        rocket.active = false;
    }

    /// <summary>Returns a component of the pool that is switched off. When there is none, two more are created.</summary>
    internal static T GetFree<T>(List<T> pool, Func<T> create) where T : VEComponent
    {
        pool.RemoveAll(item => item.IsDestroyed);
        if (pool.Find(item => !item.active) is { } free)
            return free;
        for (var i = 0; i < 2; i++)
        {
            var item = create();
            item.active = false;
            pool.Add(item);
        }
        return pool[^2];
    }
}
