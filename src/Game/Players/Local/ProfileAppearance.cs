using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Creates appearances from the choices in the player's profile.</summary>
public static class ProfileAppearance
{
    /// <summary>The id of the player's tail; 0 for none.</summary>
    public static int Tail => Profile.TailEnabled ? Profile.Tail : 0;

    /// <summary>The name of the player's cape.</summary>
    public static string? Cape => Profile.CapeEnabled ? VEPlayerData.GetMobSkin(ItemSkin.CapeKind) : null;

    /// <summary>The weapon that the player carries for show, or null if the player wants none.</summary>
    public static ItemWeapon? CarriedWeapon =>
        VEPlayerData.WeaponEnabled ? ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon) : null;

    /// <summary>Returns the player's appearance, or null if the profile contains an unknown kind of figure.</summary>
    public static NetworkMsgPlayerAppearanceData? Create(bool ignorePet)
    {
        if (Outfit.Bare.Dressed().ToAppearance() is not { } appearance)
            return null;
        appearance.tail = Tail;
        if (ignorePet || !Profile.PetEnabled || Profile.PetEquiped is not { Length: > 0 } pet)
            return appearance;
        var isRare = pet == Profile.PetRare;
        appearance.mobPet = isRare ? NetworkMsgPlayerAppearanceData.RarePet : pet;
        appearance.mobPetSkin = isRare ? pet : VEPlayerData.GetMobSkin(pet);
        return appearance;
    }
}
