namespace Quorvanel;

/// <summary>A stack of an item in a match.</summary>
/// <param name="stackable">Whether stacks of the same item can be joined.</param>
/// <param name="parameters">Additional data of the game mode, such as the ammunition left in a gun.</param>
public sealed record VEItemInventory(VEItem item, int amount = 1, bool stackable = false, string? parameters = null)
{
    private const string HandGrenade = "O5", RocketLauncher = "H6";

    /// <summary>The item in the player's hand when this stack is selected. Grenades have a special item for throwing.</summary>
    public VEItem HeldItem =>
        item is ItemWeapon { id: WeaponId.GrenadeBullet } ? ItemGunsManager.GetItemGun(HandGrenade) ?? item : item;

    /// <summary>The size of the icon relative to its cell, so that all kinds of icons look equally large.</summary>
    public float IconShare => item switch
    {
        ItemBlock => 0.62f,
        ItemArmor { part: ArmorPart.Chestplate } => 0.8f,
        ItemArmor { part: ArmorPart.Boots } => 0.5f,
        ItemArmor => 0.6f,
        _ => 0.8f,
    };

    /// <summary>Whether another stack can join this one without losing any data.</summary>
    public bool CanTake(VEItemInventory other) =>
        other.item == item && other.parameters == parameters && other.amount <= int.MaxValue - amount;

    /// <summary>Returns the name of the item, in a colour that shows its value.</summary>
    /// <param name="force_english">Whether to use English, for texts that have to be the same for all players.</param>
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

    /// <summary>Returns a short description of what the item does in a match.</summary>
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
