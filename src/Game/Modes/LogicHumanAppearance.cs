using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>The classic figure with the player's own skin and cape. Some games use it for all players during a round.</summary>
public sealed class LogicHumanAppearance
{
    public LogicHumanAppearance(bool with_armors, bool with_tails) => Dress(with_armors, with_tails);

    public NetworkMsgPlayerAppearancePlayer Appearance { get; } = new();

    /// <summary>The name of the skin. A game can replace the player's own.</summary>
    public string? Skin
    {
        set => Appearance.skin = value;
    }

    /// <summary>Updates the appearance with the armour of the player's profile.</summary>
    public NetworkMsgPlayerAppearancePlayer RefreshFromProfile()
    {
        Dress(withArmor: true, withTail: true);
        return Appearance;
    }

    /// <summary>Updates the appearance with the armour that the player wears in a match.</summary>
    public NetworkMsgPlayerAppearancePlayer RefreshFromItemsSystem(VEItemsSystemManager items)
    {
        Dress(withArmor: false, withTail: false);
        Appearance.helmet = IdOf(ArmorPart.Helmet);
        Appearance.chestplate = IdOf(ArmorPart.Chestplate);
        Appearance.legs = IdOf(ArmorPart.Legs);
        Appearance.boots = IdOf(ArmorPart.Boots);
        return Appearance;

        int IdOf(ArmorPart part) => items.slots.GetArmor(part)?.id ?? 0;
    }

    private void Dress(bool withArmor, bool withTail)
    {
        Appearance.skin = VEPlayerData.GetMobSkin(ItemSkin.PlayerKind);
        Appearance.cape = ProfileAppearance.Cape;
        Appearance.helmet = withArmor ? Profile.Helmet : 0;
        Appearance.chestplate = withArmor ? Profile.Chestplate : 0;
        Appearance.legs = withArmor ? Profile.Legs : 0;
        Appearance.boots = withArmor ? Profile.Boots : 0;
        Appearance.tail = withTail ? ProfileAppearance.Tail : 0;
    }
}
