namespace Quorvanel;

/// <summary>A weapon, a tool or another item that can be held. <see cref="ItemWeaponsManager"/> finds it by its id.</summary>
public abstract class ItemWeapon(int id) : VEItemPersistent
{
    protected ItemWeapon(WeaponEntry entry)
        : this(entry.Id)
    {
        price = entry.Price;
        packageSize = entry.PackageSize;
        damage = entry.Damage;
        damageBlock = entry.DamageBlock;
        bedwars_hitback = entry.BedWarsHitback;
        bedwars_damage = entry.BedWarsDamage;
    }

    public int id { get; } = id;

    /// <summary>The amount that a purchase gives. Below 2, the item is bought once and never used up.</summary>
    public int packageSize { get; }

    /// <summary>The damage of a hit on another player.</summary>
    public float damage { get; } = WeaponEntry.UsualDamage;

    /// <summary>
    /// The share by which the tool shortens the time for breaking a block. With 0, it can't break blocks that have a hardness.
    /// </summary>
    public float damageBlock { get; }

    /// <summary>Whether a hit in bed wars throws the other player back, although it causes no damage.</summary>
    public bool bedwars_hitback { get; }

    public float bedwars_damage { get; }

    /// <summary>Whether the first-person view shows a thrust instead of a swing.</summary>
    public virtual bool IsThrust => false;

    /// <summary>
    /// The id of the item that the weapon shoots or throws, which can be its own. Null for weapons that only strike.
    /// </summary>
    public int? AmmoId => id switch
    {
        WeaponId.Bow => WeaponId.Arrow,
        WeaponId.Snowball or WeaponId.RedSnowball or WeaponId.BlueSnowball => id,
        _ => null,
    };

    public bool IsFireworks => id == FireworksManager.FIREWORK_ITEM_ID;

    /// <summary>The amount that the player owns.</summary>
    public int Count => VEPlayerData.Items.GetWeaponCount(id);

    public bool IsAvailable => IsFree || Count > 0;

    /// <summary>Whether the item is used up.</summary>
    public bool IsPackage => packageSize > 1;

    public void Consume(int delta = 1) => VEPlayerData.Items.SetWeaponCount(id, Count - delta);

    /// <summary>Gives the item to the player. The caller has to subtract the price.</summary>
    public void Purchase() => VEPlayerData.Items.SetWeaponCount(id, IsPackage ? Count + packageSize : 1);
}
