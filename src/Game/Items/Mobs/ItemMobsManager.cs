namespace Quorvanel;

/// <summary>The catalogue of creatures, and the parent of their unused models.</summary>
public static class ItemMobsManager
{
    /// <summary>
    /// The number of player models that are created in advance. It is enough for a full room, so that new
    /// players do not cause a stutter.
    /// </summary>
    private const int PlayerModels = 26;

    public static Transform Container { get; private set; } = null!;

    public static IReadOnlyList<ItemMob> Metas { get; private set; } = [];

    public static void InitItemMobsManager()
    {
        Container = VEPersistent.instance.CreateChild("Mobs");
        Container.GameObject.Layer = VEConfiguration.LayerTpvModels;
        Metas = MobKinds.Create();
        GetMeta<MobPlayer>().Prepare(PlayerModels);
    }

    /// <summary>Clears the catalogue. Called when the scene is cleared and all models are destroyed.</summary>
    internal static void ForgetKinds() => Metas = [];

    public static List<ItemMob> GetMetas(Func<ItemMob, bool> predicate) => [.. Metas.Where(predicate)];

    public static ItemMob? GetMeta(string? mobName) => Metas.FirstOrDefault(meta => meta.mobName == mobName);

    public static ItemMob GetMeta<T>() where T : MobBase => Metas.First(meta => meta.type == typeof(T));

    /// <summary>Whether a kind has two arms and two legs, so that it can ride and carry things.</summary>
    public static bool IsHumanShaped(string? mobName) => typeof(MobHuman).IsAssignableFrom(GetMeta(mobName)?.type);

    /// <summary>Returns a model to its pool, together with everything that it carries.</summary>
    public static void Release(MobBase? mob)
    {
        if (mob == null || mob.IsDestroyed)
            return;
        mob.CleanVEComponent();
        mob.active = false;
        mob.parent = Container;
    }

    /// <summary>Returns all models among the direct children of a node to their pools.</summary>
    public static void ReleaseMobs(Transform container)
    {
        for (var at = container.ChildCount - 1; at >= 0; at--)
            Release(container.Children[at].GameObject.GetComponent<MobBase>());
    }

    /// <summary>Whether a model is in its pool. One that is only hidden by its owner is not.</summary>
    internal static bool IsIdle(MobBase mob) => !mob.active && mob.parent == Container;
}
