namespace Quorvanel.Catalog;

/// <summary>The price and the effects of a built-in weapon.</summary>
/// <param name="Id">The id of the weapon, unique among all weapons. It is saved and sent.</param>
/// <param name="Price">The price in coins; 0 if the weapon is free.</param>
public abstract record WeaponEntry(int Id, int Price)
{
    public const float UsualDamage = 25;

    /// <summary>The number of pieces that the player gets for the price; 0 for a weapon that is owned for good.</summary>
    public int PackageSize { get; init; }

    public float Damage { get; init; } = UsualDamage;

    /// <summary>The share of a block's hardness that the weapon saves when digging.</summary>
    public float DamageBlock { get; init; }

    public bool BedWarsHitback { get; init; }
    public float BedWarsDamage { get; init; }

    /// <summary>The key of the weapon's name among the game's texts.</summary>
    public string NameKey => $"weapon_{Id}";
}

/// <summary>The place where a hand holds a flat item. The item's image is drawn to suit it.</summary>
public enum ItemGrip
{
    /// <summary>The hand holds the lower left end of a thing that lies along the diagonal.</summary>
    Handle,

    /// <summary>The hand is below a small upright thing.</summary>
    Palm,

    /// <summary>The hand holds the middle of a bow that shoots towards the lower right.</summary>
    Bow,
}

/// <summary>A weapon or item whose model is an extruded image.</summary>
public sealed record FlatWeapon(int Id, string Name, int Price, ItemGrip Grip = ItemGrip.Handle) : WeaponEntry(Id, Price)
{
    /// <summary>Whether the item is neither sold nor awarded, but only used by game modes.</summary>
    public bool IsHidden { get; init; }
}

/// <summary>The folders in which a pack keeps its models.</summary>
public enum ItemDefault3DType { block, item }

/// <summary>A weapon with a solid model, which is found by its name within a pack.</summary>
public sealed record SolidWeapon(int Id, string Pack, string SubName, int Price) : WeaponEntry(Id, Price)
{
    public string PackFolder => Pack.Replace(' ', '_').ToLowerInvariant();
    public string ModelPath => $"weapons_3d/{PackFolder}/meshes/{ItemDefault3DType.item}/{SubName}";
    public string IconPath => $"weapons_3d/icons/{Id}";
}
