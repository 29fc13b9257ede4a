namespace Quorvanel;

/// <summary>A skin: a texture that all boxes of a creature share.</summary>
public abstract class ItemSkin : VEItem
{
    public const string PlayerKind = "Player", CapeKind = "Cape", BannerKind = "Banner";

    private const int IconSize = 96;

    protected ItemSkin(string mob, string name, Texture skin)
    {
        this.mob = mob;
        this.name = skin.Name = name;
        this.skin = skin;
    }

    /// <summary>The name of the creature that the skin is for.</summary>
    public string mob { get; }

    public string name { get; }

    /// <summary>
    /// The texture. The object remains the same when its pixels or its size change, so that everybody who wears it is updated.
    /// </summary>
    public Texture skin { get; }

    /// <summary>
    /// Whether a player's skin is square and has arms of three pixels. Such skins leave an area
    /// transparent that wider arms need.
    /// </summary>
    public static bool IsSlimPlayerSkin(Texture skin) =>
        skin.Width == skin.Height && skin.Width >= SkinLayout.Size
        && SkinLayout.SlimMarker.Read(skin, SkinLayout.RatioOf(skin)).All(pixel => pixel.A == 0);

    /// <summary>Creates an icon with the head, the chest and the upper arms from the front.</summary>
    public static Texture CreateSkinIconForPlayer(Texture skin) => SkinPortraits.Bust(skin);

    /// <summary>Creates an image of the whole figure from the front.</summary>
    public static Texture CreateSkinPreviewForPlayer(Texture skin) => SkinPortraits.WholeFigure(skin);

    public static Texture CreateSkinIconForCape(Texture skin) => SkinPortraits.Cape(skin);

    /// <summary>Shows the creature, with the skin that the player chose for it.</summary>
    public override Action? ShowInPreview(Transform camera, Transform container) =>
        ItemMobsManager.GetMeta(mob)?.ShowInPreview(camera, container);

    /// <summary>Renders an icon of a model with this skin.</summary>
    public Texture? CreateSkinIconFromModel()
    {
        if (ItemMobsManager.GetMeta(mob)?.Get() is not { } model)
            return null;
        model.skinTexture = skin;
        model.skinColor = Color.White;
        var image = VEIconGenerator.instance.GenerateIcon(model, new Vector3(0, 135, 0), new() { dimension = IconSize });
        ItemMobsManager.Release(model);
        return image;
    }

    /// <summary>Returns the icon for the two creatures whose icons are cut out of the skin, and null for all others.</summary>
    protected Texture? CutIcon() => mob switch
    {
        PlayerKind => CreateSkinIconForPlayer(skin),
        CapeKind => CreateSkinIconForCape(skin),
        _ => null,
    };
}

/// <summary>A skin that comes with the game.</summary>
public sealed class ItemSkinSystem : ItemSkin
{
    public ItemSkinSystem(string mob, Texture skin)
        : base(mob, skin.Name, skin) =>
        icon = CutIcon() ?? Resources.Texture($"MobSkinIcons/{mob}/{name}");
}

/// <summary>A skin that another player in the room has sent.</summary>
public sealed class ItemSkinRemote(string mob, string name, Texture skin) : ItemSkin(mob, name, skin);
