using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>
/// A figure of the player with everything that it wears. All creatures in it have the skins that the player has chosen for them.
/// </summary>
/// <param name="Type">The type of the figure, which is one of <see cref="ModelType"/>.</param>
/// <param name="Name">The name of the human, of the kind of creature or of the custom body; null for the classic figure.</param>
public sealed record Outfit(int Type, string? Name = null)
{
    public static Outfit Classic => new(ModelType.Classic);

    /// <summary>
    /// The figure that the player has chosen, in its own proportions and without clothes. It is the classic one if the custom
    /// body was deleted or has no voxels.
    /// </summary>
    public static Outfit Bare => Profile.Type switch
    {
        ModelType.Modern => new Outfit(Profile.Type, Profile.Modern),
        ModelType.Creature => new Outfit(Profile.Type, Profile.Other),
        ModelType.CustomBody when ItemDeformationsManager.GetDeformation(Profile.Deformation) is not { IsEmpty: false } =>
            Classic with { Scales = Profile.Scales },
        ModelType.CustomBody => new Outfit(Profile.Type, Profile.Deformation),
        _ => new Outfit(Profile.Type) { Scales = Profile.Scales },
    };

    /// <summary>The kind of creature on which the figure rides.</summary>
    public string? Mount { get; init; }

    /// <summary>The name of a cape's skin, or of a crafted cape. It replaces a banner.</summary>
    public string? Cape { get; init; }

    /// <summary>The name of a banner's skin.</summary>
    public string? Banner { get; init; }

    /// <inheritdoc cref="Profile.Scales"/>
    public string? Scales { get; init; }

    public int Helmet { get; init; }
    public int Chestplate { get; init; }
    public int Legs { get; init; }
    public int Boots { get; init; }

    /// <summary>Whether the figure has hands and can ride.</summary>
    public bool IsHumanShaped => Type is ModelType.Modern || HasBack;

    /// <summary>Whether the figure can wear a cape or a banner.</summary>
    public bool HasBack => Type == ModelType.Classic || Type == ModelType.Creature && ItemMobsManager.IsHumanShaped(Name);

    /// <summary>Returns the figure with everything that the player has chosen and enabled.</summary>
    public Outfit Dressed() => WithChosenArmor() with
    {
        Mount = Profile.MountEnabled ? Profile.Mount : null,
        Cape = ProfileAppearance.Cape,
        Banner = Profile.BannerEnabled ? SkinOf(ItemSkin.BannerKind) : null,
        Scales = Profile.Scales,
    };

    public Outfit WithChosenArmor() => this with
    {
        Helmet = Profile.Helmet,
        Chestplate = Profile.Chestplate,
        Legs = Profile.Legs,
        Boots = Profile.Boots,
    };

    public Outfit With(ItemArmor piece) => piece.part switch
    {
        ArmorPart.Helmet => this with { Helmet = piece.id },
        ArmorPart.Chestplate => this with { Chestplate = piece.id },
        ArmorPart.Legs => this with { Legs = piece.id },
        _ => this with { Boots = piece.id },
    };

    /// <summary>Converts the outfit to an appearance, or returns null if the type of the figure is unknown.</summary>
    public NetworkMsgPlayerAppearanceData? ToAppearance() => Type switch
    {
        ModelType.Modern => new NetworkMsgPlayerAppearanceModern
        {
            modelName = Name,
            mobRiding = Mount,
            mobRidingSkin = SkinOf(Mount),
        },
        ModelType.Classic => new NetworkMsgPlayerAppearancePlayer
        {
            skin = SkinOf(ItemSkin.PlayerKind),
            mobRiding = Mount,
            mobRidingSkin = SkinOf(Mount),
            cape = Cape,
            banner = Cape == null ? Banner : null,
            scale = Scales,
            helmet = Helmet,
            chestplate = Chestplate,
            legs = Legs,
            boots = Boots,
        },
        ModelType.Creature when HasBack => new NetworkMsgPlayerAppearanceHuman
        {
            mob = Name,
            skin = SkinOf(Name),
            mobRiding = Mount,
            mobRidingSkin = SkinOf(Mount),
            cape = Cape,
            banner = Cape == null ? Banner : null,
        },
        ModelType.Creature => new NetworkMsgPlayerAppearanceOthers { mob = Name, skin = SkinOf(Name) },
        ModelType.CustomBody => new NetworkMsgPlayerAppearanceOthers
        {
            mob = NetworkMsgPlayerAppearanceOthers.Deformation,
            skin = Name,
        },
        _ => null,
    };

    private static string? SkinOf(string? mob) => string.IsNullOrEmpty(mob) ? null : VEPlayerData.GetMobSkin(mob);
}
