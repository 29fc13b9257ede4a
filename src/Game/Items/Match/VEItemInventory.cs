namespace Quorvanel;

/// <summary>A stack of one item in a match.</summary>
/// <param name="stackable">Whether other stacks of that item may join this one.</param>
/// <param name="parameters">What a game keeps of it beside its item, such as the rounds left in a gun.</param>
public sealed record VEItemInventory(VEItem item, int amount = 1, bool stackable = false, string? parameters = null)
{
    private const string HandGrenade = "O5", RocketLauncher = "H6";

    /// <summary>What the player has in hand after choosing the stack: grenades are thrown, and the others are held as they are.</summary>
    public VEItem HeldItem =>
        item is ItemWeapon { id: WeaponId.GrenadeBullet } ? ItemGunsManager.GetItemGun(HandGrenade) ?? item : item;

    /// <summary>How much of a cell its icon takes, so that the icons of all kinds look equally large.</summary>
    public float IconShare => item switch
    {
        ItemBlock => 0.62f,
        ItemArmor { part: ArmorPart.Chestplate } => 0.8f,
        ItemArmor { part: ArmorPart.Boots } => 0.5f,
        ItemArmor => 0.6f,
        _ => 0.8f,
    };

    /// <summary>Whether another stack can join this one without a loss.</summary>
    public bool CanTake(VEItemInventory other) =>
        other.item == item && other.parameters == parameters && other.amount <= int.MaxValue - amount;

    /// <summary>The name of the item, in a colour that tells its worth.</summary>
    /// <param name="force_english">For texts that must be the same for all players.</param>
    public string GetDisplayTitle(bool force_english = false)
    {
        if (item is ItemWeapon { id: >= WeaponId.Iron and <= WeaponId.Crystal } ingot)
            return VELocalization.Get(force_english, $"bw_{ingot.id}_name");
        var key = item switch
        {
            ItemBlock block => $"block_{block.id}_{block.subId}",
            ItemWeapon weapon => $"weapon_{weapon.id}",
            ItemArmor armor => $"armor_{armor.id}",
            ItemGun gun => $"gun_{gun.id}",
            _ => "na_text",
        };
        var color = NetworkRoom.logic?.items_system?.GetTitleColor(item) ?? VEColors.green;
        return VEColors.SingleColorText(VELocalization.Get(force_english, key), color);
    }

    /// <summary>What the item does in a match, in a few lines.</summary>
    /// <inheritdoc cref="GetDisplayTitle"/>
    public string GetDisplayDescription(bool force_english = false)
    {
        return item switch
        {
            ItemBlock block => Get("bw_block_x_info", block.block.hardness),
            ItemWeapon { id: WeaponId.Bow } => Get("bw_bow_info"),
            ItemWeapon { id: WeaponId.Arrow or WeaponId.Snowball } ammo => Get("bw_x_attack", ammo.bedwars_damage),
            ItemWeapon { id: >= WeaponId.Iron and <= WeaponId.Crystal } ingot => Get($"bw_{ingot.id}_desc"),
            ItemWeapon { id: >= WeaponId.PistolBullets and <= WeaponId.RocketBullet } bullets => Get($"info_weapon_{bullets.id}"),
            ItemWeapon weapon => string.Join('\n', DescribeWeapon(weapon)),
            ItemArmor armor => Get("bw_x_defense", armor.defence),
            ItemGun { id: HandGrenade } => Get("gun_bullet_2"),
            ItemGun { id: RocketLauncher } => Get("gun_bullet_3"),
            ItemGun gun => Get(gun.category == ItemGunCategory.Pistol ? "gun_bullet_0" : "gun_bullet_1"),
            _ => VEColors.SingleColorText(Get("na_text"), VEColors.yellow),
        };

        IEnumerable<string> DescribeWeapon(ItemWeapon weapon)
        {
            var (hurts, pushes) = (weapon.bedwars_damage > 0, weapon.bedwars_damage > 0 || weapon.bedwars_hitback);
            yield return weapon.damageBlock > 0
                ? Get("bw_x_destroy", MathF.Round(weapon.damageBlock * 100))
                : Get("bw_no_destroy");
            yield return Get(pushes ? "bw_x_hitback_yes" : "bw_x_hitback_no");
            if (hurts)
                yield return Get("bw_x_attack", weapon.bedwars_damage);
            else if (pushes)
                yield return Get("bw_x_no_damage");
        }

        string Get(string key, params object?[] values) => VELocalization.Get(force_english, key, values);
    }
}
