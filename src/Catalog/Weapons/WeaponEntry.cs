namespace Quorvanel.Catalog;

/// <summary>What a built-in weapon costs and does.</summary>
/// <param name="Id">Unique among all weapons; saved and sent.</param>
/// <param name="Price">In coins; 0 is free.</param>
public abstract record WeaponEntry(int Id, int Price)
{
    public const float UsualDamage = 25;

    /// <summary>How many pieces a purchase gives; 0 for what is owned once.</summary>
    public int PackageSize { get; init; }

    public float Damage { get; init; } = UsualDamage;

    /// <summary>The share of a block's hardness that it saves when digging.</summary>
    public float DamageBlock { get; init; }

    public bool BedWarsHitback { get; init; }
    public float BedWarsDamage { get; init; }

    /// <summary>The key of the name that players read.</summary>
    public string NameKey => $"weapon_{Id}";
}

/// <summary>Where a hand takes hold of a flat item. Its image is drawn to suit.</summary>
public enum ItemGrip
{
    /// <summary>At the lower left end of a thing that lies along the diagonal.</summary>
    Handle,

    /// <summary>Below a small upright thing.</summary>
    Palm,

    /// <summary>In the middle of a bow that shoots towards the lower right.</summary>
    Bow,
}

/// <summary>A weapon or item that is an extruded image.</summary>
public sealed record FlatWeapon(int Id, string Name, int Price, ItemGrip Grip = ItemGrip.Handle) : WeaponEntry(Id, Price)
{
    /// <summary>Game modes use it; it is neither sold nor awarded.</summary>
    public bool IsHidden { get; init; }
}

/// <summary>The folders that a pack keeps its models in.</summary>
public enum ItemDefault3DType { block, item }

/// <summary>A weapon with a model of its own, which has a name within its pack.</summary>
public sealed record SolidWeapon(int Id, string Pack, string SubName, int Price) : WeaponEntry(Id, Price)
{
    public string PackFolder => Pack.Replace(' ', '_').ToLowerInvariant();
    public string ModelPath => $"weapons_3d/{PackFolder}/meshes/{ItemDefault3DType.item}/{SubName}";
    public string IconPath => $"weapons_3d/icons/{Id}";
}
