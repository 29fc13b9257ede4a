/*
 * Answers two script queries about appearance: "profile" reads the stored choices of the local
 * player, while "figure" inspects the components and texture that another player's object really
 * has in the scene. Comparing the two shows whether a choice made in one game arrives in another.
 */
using static Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Script queries about the player's choices in the wardrobe. Parts that are switched off return "none".</summary>
internal static class ProfileQueries
{
    public static void Register()
    {
        Script.Queries["profile"] = DescribeProfile;
        Script.Queries["figure"] = DescribeFigure;
    }

    /// <summary>
    /// The drawing is looked up from the chosen tail even while tails are switched off, so it can
    /// be named although "tail" says "none".
    /// </summary>
    private static string DescribeProfile(string[] words) => Script.Describe(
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

    /// <summary>Describes the first other player with a classic figure, as it is visible in this game.</summary>
    private static string DescribeFigure(string[] words)
    {
        // Only remote players are searched, so the local figure is never described by mistake.
        var figure = PlayersManager.GetPlayers(player => player is RemotePlayer)
            .SelectMany(player => player.GameObject.GetComponentsBelow<MobPlayer>()).FirstOrDefault();
        // Without a figure the list is empty, and the values below fall back to 0 or empty text
        // instead of failing.
        var creatures = figure?.GameObject.GetComponentsBelow<MobBase>().Select(mob => mob.meta.mobName) ?? [];
        // The order is fixed and a missing piece is written as 0, so "0 12 0 0" means that only
        // ArmorC is set.
        ItemArmor?[] armor = [figure?.ArmorH, figure?.ArmorC, figure?.ArmorL, figure?.ArmorB];
        return Script.Describe(
            words,
            ("creatures", string.Join(' ', creatures.Order())),
            ("colors", figure?.skinTexture?.Pixels.ToArray().Where(texel => texel.A > 0).Distinct().Count() ?? 0),
            ("armor", string.Join(' ', Array.ConvertAll(armor, piece => piece?.id ?? 0))),
            ("head", figure?.ScaleH.X ?? 0),
            ("particles", (figure?.equipedTail as ItemTail3rd)?.details.Count ?? 0));
    }

    private static string IfOn(bool isOn, object? choice) => isOn ? $"{choice}" : "none";
}
