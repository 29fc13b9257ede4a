namespace Quorvanel;

/// <summary>Where the number of a weapon becomes the weapon: a flat one, a solid one, or one that the player crafted.</summary>
public static partial class ItemWeaponsManager
{
    private static Dictionary<int, ItemWeapon> _builtIn = [];

    public static IReadOnlyList<ItemDefault2D> Weapons2D { get; private set; } = [];
    public static IReadOnlyList<ItemDefault3D> Weapons3D { get; private set; } = [];

    public static void LoadWeaponsSystem()
    {
        Weapons2D = ItemDefault2DsManager.InitItemDefault2DsManager();
        Weapons3D = ItemDefault3DsManager.InitItemDefault3DsManager();
        _builtIn = Weapons2D.Concat<ItemWeapon>(Weapons3D).ToDictionary(weapon => weapon.id);
    }

    /// <summary>The weapon of a number; everybody's first weapon for a number that is unknown.</summary>
    public static ItemWeapon GetWeapon(int id) => _builtIn.GetValueOrDefault(id) ?? Store.Find(id) ?? (ItemWeapon)Weapons2D[0];

    /// <summary>Gives the player up to so many solid weapons that they don't own; null if they own all.</summary>
    public static List<ItemDefault3D>? AwardRandomWeapons3D(int count)
    {
        var candidates = Weapons3D.Where(weapon => !weapon.IsAvailable).ToArray();
        if (candidates.Length == 0)
            return null;
        GameRandom.Shared.Shuffle(candidates);
        var awarded = candidates.Take(count).ToList();
        awarded.ForEach(weapon => weapon.Purchase());
        return awarded;
    }

    /// <summary>Gives the player so many flat weapons: new ones, or packages, which may come more than once.</summary>
    public static List<ItemDefault2D> AwardRandomWeapons2D(int count)
    {
        var pool = Weapons2D.Where(CanBeAwarded).ToList();
        var awarded = new List<ItemDefault2D>();
        while (awarded.Count < count)
        {
            var weapon = pool.GetRandomItem();
            weapon.Purchase();
            awarded.Add(weapon);
            if (!weapon.IsPackage)
                pool.Remove(weapon);
        }
        return awarded;
    }

    private static bool CanBeAwarded(ItemDefault2D weapon) =>
        !weapon.isHidden && weapon.id != WeaponId.Bow && (weapon.IsPackage || !weapon.IsAvailable);
}
