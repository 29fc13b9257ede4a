using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>The figure in the shared preview, on which the wardrobe tries things. What it can't wear, it goes without.</summary>
public static class PreviewFigure
{
    /// <summary>Whether the figure that the player is can ride and hold a weapon.</summary>
    public static bool IsChosenHumanShaped => Profile.Type switch
    {
        ModelType.Creature => ItemMobsManager.IsHumanShaped(Profile.Other),
        ModelType.CustomBody => false,
        _ => true,
    };

    /// <summary>The figure, if it is a biped made of boxes.</summary>
    public static MobHuman? Biped => Find<MobHuman>();

    private static PanelPreviewModel Turntable => PanelsManager.preview.model;

    private static HumanAnimatorController? Human => Find<HumanAnimatorController>();

    /// <summary>The creature of a kind that is shown, be it the figure, its mount or its banner.</summary>
    public static MobBase? CreatureOf(string mob) =>
        Turntable.modelsContainer.GameObject.GetComponentsBelow<MobBase>().FirstOrDefault(shown => shown.meta.mobName == mob);

    /// <summary>Shows a figure without anything on it. The classic one has the shape that the player gave it.</summary>
    public static void Show(VEItem? figure)
    {
        Turntable.CreateItemModel(figure);
        if (Biped is MobPlayer)
            Reshape(Profile.GetScalesAsArray());
    }

    public static void ShowClassic() => Show(ItemMobsManager.GetMeta<MobPlayer>());

    /// <summary>Shows the figure that the player is.</summary>
    public static void ShowChosen() => Show(Profile.Type switch
    {
        ModelType.Modern => ItemHumansManager.GetItemHuman(Profile.Modern),
        ModelType.Classic => ItemMobsManager.GetMeta<MobPlayer>(),
        ModelType.Creature => ItemMobsManager.GetMeta(Profile.Other),
        _ => ItemDeformationsManager.GetDeformation(Profile.Deformation),
    });

    /// <summary>Shows a figure with all that the player has chosen and switched on.</summary>
    public static void ShowDressed(VEItem figure)
    {
        Show(figure);
        // Before it mounts, the first creature is the figure itself.
        var creature = Find<MobBaseMoveable>();
        if (Profile.CapeEnabled)
            Biped?.SetEquipedCape(VEPlayerData.GetMobSkin(ItemSkin.CapeKind));
        else if (Profile.BannerEnabled)
            Biped?.SetEquipedBanner(VEPlayerData.GetMobSkin(ItemSkin.BannerKind));
        WearChosenArmor();
        if (Profile.MountEnabled && Profile.Mount is { } mount)
            Ride(mount);
        if (VEPlayerData.WeaponEnabled)
            Hold(ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon));
        Fit();
        var tail = ItemTailsManager.GetItemTail(ProfileAppearance.Tail);
        Human?.equipedTail = tail;
        creature?.equipedTail = tail;
    }

    public static void Reshape(Vector3[]? scales)
    {
        Find<MobPlayer>()?.SetScales(scales);
        Fit();
    }

    public static void WearChosenArmor()
    {
        foreach (var part in Enum.GetValues<ArmorPart>())
            Find<MobPlayer>()?.SetEquipedArmor(part, Profile.GetArmor(part));
    }

    public static void Wear(ItemArmor piece)
    {
        Find<MobPlayer>()?.SetEquipedArmor(piece.part, piece);
        Fit();
    }

    /// <param name="name">That of a skin, or of a crafted cape.</param>
    public static void WearCape(string name)
    {
        Biped?.SetEquipedCape(name);
        Fit();
    }

    /// <summary>Seats it on a creature, which has the skin that the player chose for it. False if it can't ride.</summary>
    public static bool Ride(string mob)
    {
        var skin = VEPlayerData.GetMobSkin(mob);
        if (Human is { } human)
            human.SetEquipedRiding(mob, skin);
        else if (Biped is { } biped)
            biped.SetEquipedRiding(mob, skin);
        else
            return false;
        return true;
    }

    /// <summary>False if it has no hands.</summary>
    public static bool Hold(ItemWeapon weapon)
    {
        if (Human is { } human)
            human.SetEquipedItem(weapon);
        else if (Biped is { } biped)
            biped.SetEquipedWeapon(weapon);
        else
            return false;
        return true;
    }

    /// <summary>Brings all of it into view after it has grown or shrunk.</summary>
    public static void Fit()
    {
        // What it has just been given changes its pose.
        Biped?.UpdateMobInPreview(needMovement: false);
        Turntable.RefreshBoundaryOfContents(ignorClamp: false);
    }

    private static T? Find<T>() where T : Component =>
        Turntable.modelsContainer.GameObject.GetComponentsBelow<T>().FirstOrDefault();
}
