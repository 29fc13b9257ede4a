namespace Quorvanel;

/// <summary>The catalogue of guns.</summary>
public static class ItemGunsManager
{
    /// <summary>
    /// The damage with the best rating. It is limited, because sniper rifles would push the ratings
    /// of all others to the bottom.
    /// </summary>
    private const float MaxRatedDamage = 40;

    /// <summary>The parent of unused models.</summary>
    public static Transform container { get; private set; } = null!;

    /// <summary>The guns of each category, in the order of the shop.</summary>
    public static Dictionary<ItemGunCategory, List<ItemGun>> Guns { get; private set; } = [];

    /// <summary>All guns by their ids.</summary>
    public static Dictionary<string, ItemGun> GunsById { get; private set; } = [];

    public static void InitItemGunsManager()
    {
        container = VEPersistent.instance.CreateChild("Guns");
        var guns = GunTable.All.Select(entry => new ItemGun(entry) { price = entry.Price }).ToList();
        Guns = guns.GroupBy(gun => gun.category).ToDictionary(group => group.Key, group => group.ToList());
        GunsById = guns.ToDictionary(gun => gun.id);
        CalcGunsProperties(guns);
        ItemIcons.Attach(GunTable.Folder, guns, gun => gun.id);
    }

    /// <summary>Returns a gun, or null if the id is unknown.</summary>
    public static ItemGun? GetItemGun(string? name) => name == null ? null : GunsById.GetValueOrDefault(name);

    public static List<ItemGun>? GetItemGuns(ItemGunCategory category) => Guns.GetValueOrDefault(category);

    private static void CalcGunsProperties(List<ItemGun> guns)
    {
        var damageOf = Rank(guns, gun => Math.Min(gun.CommonSettings.damage, MaxRatedDamage));
        var spreadOf = Rank(guns, gun => gun.AccuracySettings.aimMaxSpread * gun.AccuracySettings.sizeMultiplier);
        var fireRateOf = Rank(guns, gun => gun.CommonSettings.fireRate);
        var capacityOf = Rank(guns, gun => gun.CommonSettings.ammos);
        foreach (var gun in guns)
        {
            var details = new Dictionary<GunQualityProperty, float>();
            details[GunQualityProperty.Damage] = float.Lerp(0.3f, 0.92f, damageOf(gun));
            if (gun.CommonSettings.ammos > 0)
            {
                details[GunQualityProperty.Accuracy] = float.Lerp(0.3f, 0.96f, 1 - spreadOf(gun));
                details[GunQualityProperty.FireRate] = float.Lerp(0.24f, 0.86f, fireRateOf(gun));
                details[GunQualityProperty.Capacity] = float.Lerp(0.46f, 0.96f, capacityOf(gun));
            }
            details[GunQualityProperty.MoveSpeed] = float.Lerp(0.28f, 0.9f, 1 - gun.CommonSettings.decreaseSpeed);
            gun.qualityDetails = details;
        }
    }

    /// <summary>Returns a function that rates a gun's value from 0 for the lowest to 1 for the highest of all guns.</summary>
    private static Func<ItemGun, float> Rank(List<ItemGun> guns, Func<ItemGun, float> valueOf)
    {
        var lowest = guns.Min(valueOf);
        var range = guns.Max(valueOf) - lowest;
        return gun => (valueOf(gun) - lowest) / range;
    }
}
