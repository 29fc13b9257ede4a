/*
 * Pairs each question word with a value from the player's data and lets Script.Tell answer from
 * these pairs. The values are read anew on each call.
 */
using static Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Tells scripts what the player has chosen in the wardrobe. What he has switched off is "none".</summary>
internal static class ProfileAnswers
{
    /// <summary>
    /// An unset human or creature is told as an empty text, but unset scales or an unset drawing as
    /// "none".
    /// </summary>
    public static string Tell(string[] words) => Script.Tell(
        words,
        ("type", VEPlayerData.Profile.Type),
        ("human", Modern ?? ""),
        ("creature", Other ?? ""),
        ("skin", VEPlayerData.GetMobSkin(ItemSkin.PlayerKind)),
        ("weapon", IfOn(VEPlayerData.WeaponEnabled, VEPlayerData.Weapon)),
        ("armor", $"{Helmet} {Chestplate} {Legs} {Boots}"),
        ("mount", IfOn(MountEnabled, Mount)),
        ("scales", Scales ?? "none"),
        ("tail", IfOn(TailEnabled, Tail)),
        ("drawing", Tails3rd.GetValueOrDefault(Tail) ?? "none"),
        ("cape", IfOn(CapeEnabled, VEPlayerData.GetMobSkin(ItemSkin.CapeKind))),
        ("banner", IfOn(BannerEnabled, VEPlayerData.GetMobSkin(ItemSkin.BannerKind))),
        ("pet", IfOn(PetEnabled, PetEquiped)));

    /// <summary>
    /// A choice that is switched on but null gives an empty text, not "none".
    /// </summary>
    private static string IfOn(bool isOn, object? choice) => isOn ? $"{choice}" : "none";
}
