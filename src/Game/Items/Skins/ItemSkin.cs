namespace Quorvanel;

/// <summary>A picture that all boxes of a kind of creature wear.</summary>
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

    /// <summary>The name of its kind.</summary>
    public string mob { get; }

    public string name { get; }

    /// <summary>Stays the same texture when its pixels or its size change, so that its wearers change with it.</summary>
    public Texture skin { get; }

    /// <summary>Whether it is square and leaves out a corner that only arms of four pixels need.</summary>
    public static bool IsSlimPlayerSkin(Texture skin) =>
        skin.Width == skin.Height && skin.Width >= SkinLayout.Size
        && SkinLayout.SlimMarker.Read(skin, SkinLayout.RatioOf(skin)).All(pixel => pixel.A == 0);

    /// <summary>Head, chest and upper arms from the front.</summary>
    public static Texture CreateSkinIconForPlayer(Texture skin) => SkinPortraits.Bust(skin);

    /// <summary>The whole figure from the front.</summary>
    public static Texture CreateSkinPreviewForPlayer(Texture skin) => SkinPortraits.WholeFigure(skin);

    public static Texture CreateSkinIconForCape(Texture skin) => SkinPortraits.Cape(skin);

    /// <summary>Shows its kind, in the skin that the player chose for that.</summary>
    public override Action? ShowInPreview(Transform camera, Transform container) =>
        ItemMobsManager.GetMeta(mob)?.ShowInPreview(camera, container);

    /// <summary>Takes a picture of a model that wears it.</summary>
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

    /// <summary>The icon, for the two kinds whose icons are cut from the skin; null for the others.</summary>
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

/// <summary>A skin that another player in the room wears.</summary>
public sealed class ItemSkinRemote(string mob, string name, Texture skin) : ItemSkin(mob, name, skin);
