namespace Quorvanel;

/// <summary>The tails that come with the game, and those that the player has drawn.</summary>
public static class ItemTailsManager
{
    private static readonly Color _red = new(1, 0, 0), _blue = new(0.35f, 0.35f, 1), _water = new(0.3f, 0.6f, 1);

    public static IReadOnlyList<ItemTailSingle> Tails { get; private set; } = [];

    /// <summary>The tails that the player has drawn. Their ids are higher than the numbers of all particle types.</summary>
    public static List<ItemTail3rd> Tails3rd { get; } = [];

    public static void LoadTailsSystem() => Tails =
    [
        new(ParticleType.heart, 80),
        new(ParticleType.angryVillager, 81),
        new(ParticleType.happyVillager, 82),
        new(ParticleType.note, 64),
        new(ParticleType.dripLava, 113) { color = _red },
        new(ParticleType.dripWater, 113) { color = _water },
        new(ParticleType.flame, 48),
        new(ParticleType.instantSpell, 144, 151),
        new(ParticleType.crit, 65) { color = _red },
        new(ParticleType.portal, 0, 7) { color = _blue },
        new(ParticleType.explode, 0, 7),
        new(ParticleType.spell, 128, 135),
        new(ParticleType.witchMagic, 144, 151) { color = new Color(0.5f, 0, 1) },
        new(ParticleType.largesmoke, 0, 7) { color = new Color(0.3f, 0.3f, 0.3f) },
        new(ParticleType.reddust, 0, 7) { color = _red },
        new(ParticleType.enchantmenttable, 225, 250),
    ];

    /// <summary>Loads the player's own tails from their serialized texts.</summary>
    public static void LoadTails3rd(IReadOnlyDictionary<int, string?> contents)
    {
        Tails3rd.Clear();
        Tails3rd.AddRange(contents.Select(content => new ItemTail3rd(content.Key, content.Value)));
    }

    public static ItemTail? GetItemTail(int id) => Tails.Concat<ItemTail>(Tails3rd).FirstOrDefault(tail => tail.id == id);
}
