namespace Quorvanel;

/// <summary>The tab in which a pet is listed.</summary>
public enum PetCategory { Dog, Others }

/// <summary>A kind of creature: what it costs, what it can be used for, and a pool of its models.</summary>
public abstract class ItemMob(Type mobType, CreatureShape shape) : VEItemPersistent
{
    private const int MaxCapeScale = 3;
    private const int MaxPlayerScale = 4;

    private readonly List<MobBase> _mobs = [];

    /// <summary>The class of its models.</summary>
    public Type type => mobType;

    public CreatureShape Shape => shape;

    /// <summary>What names the kind in saved games and to other players.</summary>
    public string mobName => Shape.Name;

    /// <summary>The size of its skins at their lowest resolution.</summary>
    public int skinWidth => Shape.SkinWidth;

    public int skinHeight => Shape.SkinHeight;

    /// <summary>Whether it can only be won in an event.</summary>
    public bool isAwarded { get; init; }

    /// <summary>Whether a player can be one.</summary>
    public bool isPlayerable { get; init; }

    public bool isRidable { get; init; }
    public bool isPetable { get; init; }
    public PetCategory petCategory { get; init; }

    /// <summary>Where a rider's hips are, from the feet of the mount.</summary>
    public Vector3 asRidingSaddlePos { get; init; }

    /// <summary>The scale of a model while it is ridden; zero for its usual one.</summary>
    public Vector3 asRidingScale { get; init; }

    /// <summary>In blocks; known once a model has been borrowed.</summary>
    public float headHeight { get; private set; }

    /// <inheritdoc cref="headHeight"/>
    public float totalHeight { get; private set; }

    /// <summary>Whether it is listed: awards are once they are won.</summary>
    public bool IsVisible => !isAwarded || VEPlayerData.IsMobPurchased(mobName);

    public bool IsAvailable => IsFree || VEPlayerData.IsMobPurchased(mobName);

    public bool IsValidSkin(Texture texture) => IsValidSkin(texture.Width, texture.Height);

    /// <summary>Whether a picture of this size has the layout of the kind's skins, at their resolution or a higher one.</summary>
    public bool IsValidSkin(int width, int height)
    {
        if (type == typeof(MobPlayer))
        {
            return width % skinWidth == 0 && width / skinWidth is >= 1 and <= MaxPlayerScale
                && (height == width || height == width / 2);
        }
        if (type == typeof(MobCape) && width > MaxCapeScale * skinWidth)
            return false;
        return width >= skinWidth && (long)width * skinHeight == (long)height * skinWidth;
    }

    /// <summary>Borrows a model in its default skin. <see cref="ItemMobsManager.Release"/> gives it back.</summary>
    public MobBase Get(Transform? parent = null)
    {
        // A model that was never given back has ended with its scene.
        _mobs.RemoveAll(mob => mob.IsDestroyed);
        var mob = _mobs.Find(ItemMobsManager.IsIdle) ?? AddModel();
        if (parent != null)
            mob.parent = parent;
        mob.CleanVEComponent();
        mob.active = true;
        if (totalHeight == 0)
            Measure(mob);
        return mob;
    }

    /// <summary>The same for what has to walk; null for capes and banners, which other players may name all the same.</summary>
    public MobBaseMoveable? GetMoveable(Transform? parent = null) =>
        type.IsAssignableTo(typeof(MobBaseMoveable)) ? (MobBaseMoveable)Get(parent) : null;

    /// <summary>Shows it walking, in the skin that the player chose for it.</summary>
    public override Action ShowInPreview(Transform camera, Transform container)
    {
        var mob = Get(container);
        mob.skinTexture = ItemSkinsManager.GetLocalSkin(mobName)?.skin;
        if (mob is MobBaseMoveable moveable)
            moveable.StartTask(Walk(moveable));
        return () => ItemMobsManager.Release(mob);
    }

    /// <summary>Makes models now that would otherwise be made when they are first needed.</summary>
    internal void Prepare(int count)
    {
        while (_mobs.Count < count)
            AddModel().active = false;
        Measure(_mobs[0]);
    }

    protected abstract MobBase CreateComponent();

    private static IEnumerator<Wait> Walk(MobBaseMoveable mob)
    {
        while (true)
        {
            mob.UpdateMobInPreview(needMovement: true);
            yield return Wait.Frame;
        }
    }

    private MobBase AddModel()
    {
        var mob = CreateComponent();
        mob.meta = this;
        mob.InitVEComponent();
        _mobs.Add(mob);
        return mob;
    }

    private void Measure(MobBase mob)
    {
        if (mob is not MobBaseMoveable moveable)
            return;
        moveable.GetHeightInformation(out var head, out var total);
        headHeight = head;
        totalHeight = total;
    }
}

/// <summary>The kind whose models are of this class.</summary>
public sealed class ItemMob<T>(CreatureShape shape) : ItemMob(typeof(T), shape) where T : MobBase, new()
{
    protected override MobBase CreateComponent() => ItemMobsManager.Container.CreateChild<T>(mobName);
}
