/*
 * Turns a fixed table into one ItemHuman per row, kept by name in table order.
 * InitItemHumansManager has to run before a human is borrowed, because the pool in each ItemHuman
 * creates its models under the container. ReleaseHuman puts them back there, where the pool looks
 * for inactive models to lend again.
 */
namespace Quorvanel;

/// <summary>The catalogue of human figures, and the parent of their unused models.</summary>
public static class ItemHumansManager
{
    /// <summary>
    /// A name is also part of the template path, such as humans/prefabs/Santa, and has to be
    /// unique, as Add throws on a duplicate key.
    /// </summary>
    private static readonly (string Name, int Price)[] _table =
    [
        ("Santa", 160), ("Elf", 160), ("Biker", 0), ("Cheerleader", 0), ("Clown", 250), ("Emo", 280),
        ("Footballer", 350), ("Grandma", 260), ("Grandpa", 260), ("Hippie", 320), ("Luchador", 260), ("Mountie", 240),
        ("Nerd", 250), ("Prisoner", 280), ("Racer", 220), ("Runner", 240), ("ShopKeeper", 280), ("Tourist", 320),
        ("Boxer", 340), ("DareDevil", 260), ("DiscoGuy", 280), ("Diver", 240), ("Hipster", 290), ("Mexican", 310),
        ("Rapper", 270), ("Reporter", 290), ("DancerMan", 260), ("DancerWoman", 280), ("SurferDude", 270),
        ("AsianMaster", 350), ("Aviator", 280), ("Captain", 290), ("Cook", 210), ("Guard", 320), ("Graduate", 320),
        ("HulaGirl", 210), ("LifeSaver", 180), ("RoadCop", 320), ("Sailor", 210), ("SchoolGirl", 250), ("WeightLifter", 270),
    ];

    private static readonly OrderedDictionary<string, ItemHuman> _itemHumans = [];
    private static AnimationController? _humanAnimator;

    public static Transform container { get; private set; } = null!;

    public static void InitItemHumansManager()
    {
        container = VEPersistent.instance.CreateChild("Humans");
        // Without this, a second call would throw at the first name that is added again.
        _itemHumans.Clear();
        foreach (var (name, price) in _table)
            _itemHumans.Add(name, new ItemHuman(name) { price = price });
        ItemIcons.Attach("humans", _itemHumans.Values, human => human.name);
    }

    public static List<ItemHuman> GetItemHumans() => [.. _itemHumans.Values];

    /// <summary>
    /// Null is replaced because a null key would throw; an unknown name gives null.
    /// </summary>
    public static ItemHuman? GetItemHuman(string? name) => _itemHumans.GetValueOrDefault(name ?? "");

    /// <summary>Returns a model to its pool, together with its held item and its mount.</summary>
    public static void ReleaseHuman(HumanAnimatorController? human) =>
        FigurePool<HumanAnimatorController>.Release(human, container);

    /// <summary>
    /// Created on the first call, then shared by later ones; InitItemHumansManager doesn't reset
    /// it.
    /// </summary>
    public static AnimationController GetHumanAnimator() => _humanAnimator ??= HumanAnimations.Create();
}
