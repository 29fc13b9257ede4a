namespace Quorvanel;

/// <summary>A creature made of boxes, all of which wear one skin. It is borrowed from its <see cref="ItemMob"/>.</summary>
public abstract class MobBase : VEComponent
{
    /// <summary>A pixel of the skin, in blocks.</summary>
    public const float PixelSize = 0.0525f;

    private const float RootHeight = 1.27f;

    private readonly Dictionary<string, MobRenderer> _parts = [];
    private Material _skinMaterial = null!;

    /// <summary>Its kind; set before it is initialised.</summary>
    public ItemMob meta { get; internal set; } = null!;

    public virtual Texture? skinTexture
    {
        get => _skinMaterial.Texture;
        set => _skinMaterial.Texture = value;
    }

    /// <summary>Any skin of the kind that this machine has, or else its default one.</summary>
    public string? skinTextureName
    {
        set => Wear(
            ItemSkinsManager.GetSkinFromAllAvailable(meta.mobName, value) ?? ItemSkinsManager.GetDefaultSkin(meta.mobName));
    }

    public Color skinColor
    {
        get => _skinMaterial.Color;
        set => _skinMaterial.Color = value;
    }

    /// <summary>What the parts stand in: measured in pixels, and turned so that the face looks forward.</summary>
    protected Transform Root { get; private set; } = null!;

    /// <summary>A part, by the name that it has in the shape of the kind.</summary>
    public MobRenderer Part(string name) => _parts[name];

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        Root = Transform.CreateChild("Root", new Vector3(0, RootHeight, 0));
        Root.LocalEuler = new Vector3(0, 180, 0);
        Root.LocalScale = new Vector3(PixelSize);
        _skinMaterial = ItemSkinsManager.SkinMaterial;
        foreach (var part in meta.Shape.Parts)
            _parts[part.Name] = CreatePart(part.Parent == null ? Root : _parts[part.Parent].container, part);
        DoCreateMobRenderers();
    }

    public override void CleanVEComponent()
    {
        // Its last owner may have made it see-through.
        foreach (var part in _parts.Values)
            part.SharedMaterial = _skinMaterial;
        skinColor = Rendering.Ambient;
        localPosition = Vector3.Zero;
        localRotation = Quaternion.Identity;
        Wear(ItemSkinsManager.GetDefaultSkin(meta.mobName));
    }

    /// <summary>Runs once the parts stand: the kind picks those that it moves, and adds nodes of its own.</summary>
    protected virtual void DoCreateMobRenderers() { }

    protected virtual MobRenderer CreatePart(Transform parent, CreaturePart part) => new(parent, meta.Shape, part);

    protected MobRenderer[] Parts(params string[] names) => [.. names.Select(Part)];

    /// <summary>The parts whose names begin alike, in the order of the shape.</summary>
    protected MobRenderer[] PartsNamed(string beginning) =>
        [.. meta.Shape.Parts.Where(part => part.Name.StartsWith(beginning)).Select(part => Part(part.Name))];

    private void Wear(ItemSkin? skin)
    {
        if (skin != null)
            skinTexture = skin.skin;
    }
}

/// <summary>A flag on a pole, which stands in the world or is carried on the back.</summary>
public sealed class MobBanner : MobBase;

/// <summary>Hangs within a biped, which is measured in pixels already.</summary>
public sealed class MobCape : MobBase
{
    protected override void DoCreateMobRenderers()
    {
        Root.LocalPosition = Vector3.Zero;
        Root.LocalScale = Vector3.One;
    }
}
