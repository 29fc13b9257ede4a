namespace Quorvanel;

/// <summary>A weapon, tool or other thing for the hand. <see cref="ItemWeaponsManager"/> finds it by its id.</summary>
public abstract class ItemWeapon(int id, string displayName) : VEItemPersistent
{
    protected ItemWeapon(WeaponEntry entry, string displayName)
        : this(entry.Id, displayName)
    {
        price = entry.Price;
        packageSize = entry.PackageSize;
        damage = entry.Damage;
        damageBlock = entry.DamageBlock;
        bedwars_hitback = entry.BedWarsHitback;
        bedwars_damage = entry.BedWarsDamage;
    }

    public int id { get; } = id;

    /// <summary>The catalogue's own English name. Players read the text "weapon_" with the id.</summary>
    public string displayName { get; } = displayName;

    /// <summary>How many pieces a purchase gives; below 2 for what is owned once.</summary>
    public int packageSize { get; }

    /// <summary>Of a hit on another player.</summary>
    public float damage { get; } = WeaponEntry.UsualDamage;

    /// <summary>Where blocks have a hardness, it breaks them in that times (1 - this) seconds; with 0 not at all.</summary>
    public float damageBlock { get; }

    /// <summary>Whether a hit in bed wars throws back although it does no damage.</summary>
    public bool bedwars_hitback { get; }

    public float bedwars_damage { get; }

    /// <summary>Whether it is thrust in first person, instead of swung.</summary>
    public virtual bool IsThrust => false;

    /// <summary>The id of what it shoots or throws, which may be itself; null for what one strikes with.</summary>
    public int? AmmoId => id switch
    {
        WeaponId.Bow => WeaponId.Arrow,
        WeaponId.Snowball or WeaponId.RedSnowball or WeaponId.BlueSnowball => id,
        _ => null,
    };

    public bool IsFireworks => id == FireworksManager.FIREWORK_ITEM_ID;

    /// <summary>How many the player owns.</summary>
    public int Count => VEPlayerData.Items.GetWeaponCount(id);

    public bool IsAvailable => IsFree || Count > 0;

    /// <summary>Whether it is counted in pieces that are used up.</summary>
    public bool IsPackage => packageSize > 1;

    public void Consume(int delta = 1) => VEPlayerData.Items.SetWeaponCount(id, Count - delta);

    /// <summary>Gives it to the player. The caller takes the price.</summary>
    public void Purchase() => VEPlayerData.Items.SetWeaponCount(id, IsPackage ? Count + packageSize : 1);
}
