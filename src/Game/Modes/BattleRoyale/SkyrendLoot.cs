namespace Quorvanel;

/// <summary>
/// The loot of the battle royale. Members send each other its ids: "bullet_" with a type of magazine, "armor_" with a piece, "hp"
/// for a health pack, or else the id of a gun.
/// </summary>
public static class SkyrendLoot
{
    private const string HealthPack = "hp", Bullet = "bullet_", Armor = "armor_";
    private const float HealthShareOfSupplies = 0.2f;

    /// <summary>The kinds of loot, each with its probability in percent.</summary>
    private static readonly (float Percent, Func<string> Create)[] _kinds =
    [
        (14, () => Bullet + 0), (18, () => Bullet + 1), (1.5f, () => Bullet + 2), (1.5f, () => Bullet + 3),
        (15, () => PickGun(ItemGunCategory.Pistol)), (20, () => PickGun(ItemGunCategory.Rifle)), (5, () => PickGun(ItemGunCategory.Heavy)),
        (25, () => Armor + ItemArmorsManager.PvpArmors.GetRandomItem()),
    ];

    public static string GenerateStaff() => _kinds.GetRandomItem(kind => kind.Percent).Create();

    /// <summary>Returns the random content of a crate, which is a health pack with a small probability.</summary>
    public static string GenerateSupply() =>
        GameRandom.Shared.Chance(HealthShareOfSupplies) ? HealthPack : GenerateStaff();

    /// <summary>Returns random loot for a round, distributed over the map's regions.</summary>
    public static List<SkyrendStaffSpawnData?> GenerateStaffs(IReadOnlyList<SkyrendRegion> regions, int count)
    {
        var staffs = new List<SkyrendStaffSpawnData?>();
        for (var i = 0; i < count && regions.Count > 0; i++)
        {
            var region = GameRandom.Shared.Next(regions.Count);
            staffs.Add(new SkyrendStaffSpawnData
            {
                RegionIndex = (ushort)region,
                RegionSubIndex = (ushort)GameRandom.Shared.Next(regions[region].Volume),
                Id = $"sys_{i}",
                StaffId = GenerateStaff(),
            });
        }
        return staffs;
    }

    /// <summary>Places the loot of a round on the ground. Invalid entries are skipped.</summary>
    public static void SpawnGroundStaffs(
        GroundItems ground, IReadOnlyList<SkyrendRegion> regions, IEnumerable<SkyrendStaffSpawnData?> staffs)
    {
        const float Fall = 0.5f;
        foreach (var staff in staffs)
        {
            if (staff is not { Id: not null } || staff.RegionIndex >= regions.Count
                || staff.RegionSubIndex >= regions[staff.RegionIndex].Volume
                || GetStaffItem(staff.StaffId, Math.Max(1, (int)staff.StaffCount)) is not { } stack)
            {
                continue;
            }
            var place = regions[staff.RegionIndex].ToBlockCenterPosition(staff.RegionSubIndex) + new Vector3(0, Fall, 0);
            ground.Add(staff.Id, stack, place + new Vector3(0, Fall, 0), place);
        }
    }

    /// <summary>Returns the items for a loot id; null if the id is unknown.</summary>
    public static VEItemInventory? GetStaffItem(string? id, int amount = 1)
    {
        if (id == null)
            return null;
        if (id == HealthPack)
            return new VEItemInventory(ItemWeaponsManager.GetWeapon(WeaponId.HealthPack), amount);
        if (id.StartsWith(Bullet, StringComparison.Ordinal))
        {
            return int.TryParse(id[Bullet.Length..], out var kind) && kind is >= 0 and < 4
                ? new VEItemInventory(ItemWeaponsManager.GetWeapon(WeaponId.PistolBullets + kind), amount, stackable: true)
                : null;
        }
        VEItem? item = !id.StartsWith(Armor, StringComparison.Ordinal) ? ItemGunsManager.GetItemGun(id)
            : int.TryParse(id[Armor.Length..], out var armor) ? ItemArmorsManager.GetItemArmor(armor) : null;
        return item == null ? null : new VEItemInventory(item, amount);
    }

    private static string PickGun(ItemGunCategory category) =>
        ItemGunsManager.Guns[category].GetRandomItem().id;
}
