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
}
