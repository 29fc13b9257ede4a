namespace Quorvanel;

/// <summary>The catalogue of creatures, and the place where their idle models wait.</summary>
public static class ItemMobsManager
{
    /// <summary>Enough for a full room, so that nobody's arrival costs a frame.</summary>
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

    /// <summary>For when the scene is cleared, and their models are gone.</summary>
    internal static void ForgetKinds() => Metas = [];

    public static List<ItemMob> GetMetas(Func<ItemMob, bool> predicate) => [.. Metas.Where(predicate)];

    public static ItemMob? GetMeta(string? mobName) => Metas.FirstOrDefault(meta => meta.mobName == mobName);

    public static ItemMob GetMeta<T>() where T : MobBase => Metas.First(meta => meta.type == typeof(T));

    /// <summary>Whether a kind has two arms and two legs, so that it can ride and carry things.</summary>
    public static bool IsHumanShaped(string? mobName) => typeof(MobHuman).IsAssignableFrom(GetMeta(mobName)?.type);

    /// <summary>Gives a borrowed model back, with all that it carries.</summary>
    public static void Release(MobBase? mob)
    {
        if (mob == null || mob.IsDestroyed)
            return;
        mob.CleanVEComponent();
        mob.active = false;
        mob.parent = Container;
    }

    /// <summary>Gives back the models among the direct children of a node.</summary>
    public static void ReleaseMobs(Transform container)
    {
        for (var at = container.ChildCount - 1; at >= 0; at--)
            Release(container.Children[at].GameObject.GetComponent<MobBase>());
    }

    /// <summary>A model that its borrower merely hides is not.</summary>
    internal static bool IsIdle(MobBase mob) => !mob.active && mob.parent == Container;
}
