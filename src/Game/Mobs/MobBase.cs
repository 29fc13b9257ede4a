namespace Quorvanel;

/// <summary>
/// A creature made of boxes that share one skin texture. Its <see cref="ItemMob"/> pools these objects and hands them out.
/// </summary>
public abstract class MobBase : VEComponent
{
    /// <summary>The size of a skin pixel, in blocks.</summary>
    public const float PixelSize = 0.0525f;

    private const float RootHeight = 1.27f;

    private readonly Dictionary<string, MobRenderer> _parts = [];
    private Material _skinMaterial = null!;

    /// <summary>The kind of creature.</summary>
    public ItemMob meta { get; internal init; } = null!;

    public virtual Texture? skinTexture
    {
        get => _skinMaterial.Texture;
        set => _skinMaterial.Texture = value;
    }

    /// <summary>
    /// Sets the skin by its name. The kind's default skin takes the place of one that this machine does not have.
    /// </summary>
    public string? skinTextureName
    {
        set => Wear(ItemSkinsManager.GetSkinFromAllAvailable(meta.mobName, value));
    }

    public Color skinColor { set => _skinMaterial.Color = value; }

    /// <summary>The node above all parts. It is scaled to skin pixels, and turned so that the face looks forward.</summary>
    protected Transform Root { get; private set; } = null!;

    /// <summary>Returns a part by its name in the kind's <see cref="CreatureShape"/>.</summary>
    public MobRenderer Part(string name) => _parts[name];

    protected override void InitVEComponent()
    {
        Root = Transform.CreateChild("Root", new Vector3(0, RootHeight, 0));
        Root.LocalEuler = new Vector3(0, 180, 0);
        Root.LocalScale = new Vector3(PixelSize);
        _skinMaterial = ItemSkinsManager.SkinMaterial;
        foreach (var part in meta.Shape.Parts)
            _parts[part.Name] = new(part.Parent == null ? Root : _parts[part.Parent].container, meta.Shape, part);
        DoCreateMobRenderers();
    }

    public override void CleanVEComponent()
    {
        // The previous owner may have made the parts transparent.
        foreach (var part in _parts.Values)
            part.SharedMaterial = _skinMaterial;
        skinColor = Rendering.Ambient;
        localPosition = Vector3.Zero;
        localRotation = Quaternion.Identity;
        Wear(null);
    }

    /// <summary>Sets the skin; null for the kind's default.</summary>
    public void Wear(ItemSkin? skin)
    {
        if ((skin ?? ItemSkinsManager.GetDefaultSkin(meta.mobName)) is { } worn)
            skinTexture = worn.skin;
    }

    /// <summary>
    /// Runs once the parts are created. A kind looks up the parts that it animates here, and adds nodes of its own.
    /// </summary>
    protected virtual void DoCreateMobRenderers() { }

    protected MobRenderer[] Parts(params string[] names) => [.. names.Select(Part)];

    /// <summary>Returns the parts whose names start with a text, in the order of the shape.</summary>
    protected MobRenderer[] PartsNamed(string beginning) =>
        [.. meta.Shape.Parts.Where(part => part.Name.StartsWith(beginning)).Select(part => Part(part.Name))];
}

/// <summary>A flag on a pole, which stands in the world or is carried on a player's back.</summary>
public sealed class MobBanner : MobBase;

/// <summary>A cape on the back of a biped, whose node is scaled to skin pixels already.</summary>
public sealed class MobCape : MobBase
{
    protected override void DoCreateMobRenderers()
    {
        Root.LocalPosition = Vector3.Zero;
        Root.LocalScale = Vector3.One;
    }
}
