namespace Quorvanel;

/// <summary>The tabs in the list of pets.</summary>
public enum PetCategory { Dog, Others }

/// <summary>A kind of creature, with its price, its uses and a pool of its models.</summary>
public abstract class ItemMob(Type mobType, CreatureShape shape) : VEItemPersistent
{
    private const int MaxCapeScale = 3;
    private const int MaxPlayerScale = 4;

    private readonly List<MobBase> _mobs = [];

    /// <summary>The class of the models.</summary>
    public Type type => mobType;

    public CreatureShape Shape => shape;

    /// <summary>The name that saved data and messages use.</summary>
    public string mobName => Shape.Name;

    /// <summary>The size of the skins in their lowest resolution.</summary>
    public int skinWidth => Shape.SkinWidth;

    public int skinHeight => Shape.SkinHeight;

    /// <summary>Whether the creature can't be bought, but only won in an event.</summary>
    public bool isAwarded { get; init; }

    /// <summary>Whether players can choose the creature as their own body.</summary>
    public bool isPlayerable { get; init; }

    public bool isRidable { get; init; }
    public bool isPetable { get; init; }
    public PetCategory petCategory { get; init; }

    /// <summary>The position of a rider's hips, relative to the feet of the creature.</summary>
    public Vector3 asRidingSaddlePos { get; init; }

    /// <summary>The scale of the model while it is ridden, or zero for the usual scale.</summary>
    public Vector3 asRidingScale { get; init; }

    /// <summary>The height of the head in blocks. It is only known after a model was created.</summary>
    public float headHeight { get; private set; }

    /// <summary>The height of the whole body in blocks. It is only known after a model was created.</summary>
    public float totalHeight { get; private set; }

    /// <summary>Whether the creature is listed. One that can only be won appears after the player has won it.</summary>
    public bool IsVisible => !isAwarded || VEPlayerData.IsMobPurchased(mobName);

    public bool IsAvailable => IsFree || VEPlayerData.IsMobPurchased(mobName);

    public bool IsValidSkin(Texture texture) => IsValidSkin(texture.Width, texture.Height);

    /// <summary>
    /// Whether an image of this size has the layout of the creature's skins, in normal or a higher resolution.
    /// </summary>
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

    /// <summary>Takes a model with the default skin from the pool. <see cref="ItemMobsManager.Release"/> returns it.</summary>
    public MobBase Get(Transform? parent = null)
    {
        // Models that were never returned were destroyed together with their scene.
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

    /// <summary>
    /// Takes a model that can walk from the pool. Returns null for capes and banners, whose names other players might send.
    /// </summary>
    public MobBaseMoveable? GetMoveable(Transform? parent = null) =>
        type.IsAssignableTo(typeof(MobBaseMoveable)) ? (MobBaseMoveable)Get(parent) : null;

    /// <summary>Shows the creature walking, in the skin that the player chose for it.</summary>
    public override Action ShowInPreview(Transform camera, Transform container)
    {
        var mob = Get(container);
        mob.skinTexture = ItemSkinsManager.GetLocalSkin(mobName)?.skin;
        if (mob is MobBaseMoveable moveable)
            moveable.StartTask(Walk(moveable));
        return () => ItemMobsManager.Release(mob);
    }

    /// <summary>Creates models in advance, to save time when they are needed.</summary>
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

/// <summary>A kind of creature whose models have the class <typeparamref name="T"/>.</summary>
public sealed class ItemMob<T>(CreatureShape shape) : ItemMob(typeof(T), shape) where T : MobBase, new()
{
    protected override MobBase CreateComponent() =>
        ItemMobsManager.Container.CreateChild(mobName).GameObject.AddComponent(new T { meta = this });
}
