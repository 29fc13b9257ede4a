namespace Quorvanel;

/// <summary>The guns, by category and by id.</summary>
public static class ItemGunsManager
{
    /// <summary>More damage than this rates no higher, or sniper rifles would leave all others at the bottom.</summary>
    private const float BestDamage = 40;

    /// <summary>Keeps the models that nobody shows.</summary>
    public static Transform container { get; private set; } = null!;

    /// <summary>In the order of the shop.</summary>
    public static Dictionary<ItemGunCategory, List<ItemGun>> Guns { get; private set; } = [];

    /// <inheritdoc cref="Guns"/>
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

    /// <summary>Null for an id that no gun has.</summary>
    public static ItemGun? GetItemGun(string? name) => name == null ? null : GunsById.GetValueOrDefault(name);

    public static List<ItemGun>? GetItemGuns(ItemGunCategory category) => Guns.GetValueOrDefault(category);

    private static void CalcGunsProperties(List<ItemGun> guns)
    {
        var damageOf = Rank(guns, gun => Math.Min(gun.CommonSettings.damage, BestDamage));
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

    /// <summary>Where a gun's value lies between the lowest of all guns (0) and the highest (1).</summary>
    private static Func<ItemGun, float> Rank(List<ItemGun> guns, Func<ItemGun, float> valueOf)
    {
        var lowest = guns.Min(valueOf);
        var range = guns.Max(valueOf) - lowest;
        return gun => (valueOf(gun) - lowest) / range;
    }
}
