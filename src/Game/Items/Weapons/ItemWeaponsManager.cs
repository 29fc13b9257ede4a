namespace Quorvanel;

/// <summary>Finds weapons by their ids: flat ones, those with a 3D model, and those that the player crafted.</summary>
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

    /// <summary>Returns the weapon with an id, or every player's first weapon if the id is unknown.</summary>
    public static ItemWeapon GetWeapon(int id) => _builtIn.GetValueOrDefault(id) ?? Store.Find(id) ?? (ItemWeapon)Weapons2D[0];
}
