using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Makes an appearance of what the player has chosen in his profile.</summary>
public static class ProfileAppearance
{
    /// <summary>The id of the tail that he wears; 0 for none.</summary>
    public static int Tail => Profile.TailEnabled ? Profile.Tail : 0;

    private static string? Mount => Profile.MountEnabled ? Profile.Mount : null;
    public static string? Cape => Profile.CapeEnabled ? SkinOf("Cape") : null;
    private static string? Banner => Profile.BannerEnabled && !Profile.CapeEnabled ? SkinOf("Banner") : null;

    /// <summary>Null when the profile names no known kind of figure.</summary>
    public static NetworkMsgPlayerAppearanceData? Create(bool ignorePet)
    {
        if (CreateFigure() is not { } appearance)
            return null;
        appearance.tail = Tail;
        if (ignorePet || !Profile.PetEnabled || Profile.PetEquiped is not { Length: > 0 } pet)
            return appearance;
        var isRare = pet == Profile.PetRare;
        appearance.mobPet = isRare ? NetworkMsgPlayerAppearanceData.RarePet : pet;
        appearance.mobPetSkin = isRare ? pet : SkinOf(pet);
        return appearance;
    }

    private static NetworkMsgPlayerAppearanceData? CreateFigure() => Profile.Type switch
    {
        ModelType.Modern => new NetworkMsgPlayerAppearanceModern
        {
            modelName = Profile.Modern,
            mobRiding = Mount,
            mobRidingSkin = SkinOf(Mount),
        },
        ModelType.Classic => new NetworkMsgPlayerAppearancePlayer
        {
            skin = SkinOf("Player"),
            mobRiding = Mount,
            mobRidingSkin = SkinOf(Mount),
            cape = Cape,
            banner = Banner,
            scale = Profile.Scales,
            helmet = Profile.Helmet,
            chestplate = Profile.Chestplate,
            legs = Profile.Legs,
            boots = Profile.Boots,
        },
        ModelType.Creature when ItemMobsManager.IsHumanShaped(Profile.Other) => new NetworkMsgPlayerAppearanceHuman
        {
            mob = Profile.Other,
            skin = SkinOf(Profile.Other),
            mobRiding = Mount,
            mobRidingSkin = SkinOf(Mount),
            cape = Cape,
            banner = Banner,
        },
        ModelType.Creature => new NetworkMsgPlayerAppearanceOthers { mob = Profile.Other, skin = SkinOf(Profile.Other) },
        ModelType.CustomBody => new NetworkMsgPlayerAppearanceOthers
        {
            mob = NetworkMsgPlayerAppearanceOthers.Deformation,
            skin = Profile.Deformation,
        },
        _ => null,
    };

    private static string? SkinOf(string? mob) => string.IsNullOrEmpty(mob) ? null : VEPlayerData.GetMobSkin(mob);
}
