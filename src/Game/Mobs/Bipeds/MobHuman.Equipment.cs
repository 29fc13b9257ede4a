namespace Quorvanel;

public abstract partial class MobHuman
{
    /// <summary>The length of the body, and of a leg, in blocks.</summary>
    public const float LimbLength = 12 * PixelSize;

    private const float CapeRestAngle = 10 * MathF.PI / 180;

    private Transform _capesDummy = null!;
    private MobBanner? _mobBanner;
    private MobBaseMoveable? _mobRiding;
    private Action? _weaponsCleaner;

    /// <summary>The kind of creature that is being ridden, or null.</summary>
    public ItemMob? Mount => _mobRiding?.meta;

    /// <summary>Whether the cape is one that does not swing.</summary>
    public bool IsCapeStatic { get; set; }

    /// <summary>The scale of the head along each axis; 1 is the usual size.</summary>
    public Vector3 ScaleH { get; protected set; } = Vector3.One;

    /// <summary>The scale of the body along each axis.</summary>
    public Vector3 ScaleB { get; protected set; } = Vector3.One;

    /// <summary>The scale of the arms along each axis.</summary>
    public Vector3 ScaleA { get; protected set; } = Vector3.One;

    /// <summary>The scale of the legs along each axis.</summary>
    public Vector3 ScaleL { get; protected set; } = Vector3.One;

    protected Transform CapeHolder { get; private set; } = null!;

    /// <summary>A node that moves with the right arm, for the held item.</summary>
    protected Transform WeaponsDummy { get; private set; } = null!;

    protected Transform WeaponHolder { get; private set; } = null!;

    /// <summary>The position of the cape, in skin pixels with y upward.</summary>
    protected virtual Vector3 CapePosition => new(0, 0, 2.48f);

    /// <summary>The position of the hand relative to the right shoulder, in skin pixels with y upward.</summary>
    protected virtual Vector3 HandPosition => new(-1, -8, 0);

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        SetEquipedCape(null);
        SetEquipedBanner(null);
        SetEquipedRiding(null, null);
        SetEquipedWeapon(null);
    }

    public override void UpdateMobConstrained(float velocity, Vector3 moveDir, Vector2 headDirection)
    {
        if (!motor.isRiding || _mobRiding is not { } mount)
        {
            base.UpdateMobConstrained(velocity, moveDir, headDirection);
            return;
        }
        base.UpdateMobConstrained(0, moveDir, headDirection);
        mount.forward = forward;
        mount.motor.UpdateHeadDirection(new Vector3(headDirection, 0));
        mount.motor.isRunning = motor.isRunning;
        mount.motor.SetMoveVelocity(velocity);
        mount.motor.UpdateMotorAnimation();
    }

    /// <summary>Animates the figure on the spot. When it rides, only the mount walks.</summary>
    public override void UpdateMobInPreview(bool needMovement)
    {
        base.UpdateMobInPreview(needMovement: false);
        if (motor.isRiding)
            _mobRiding?.UpdateMobInPreview(needMovement);
    }

    /// <param name="cape">The name of a cape that the player crafted, or else of a cape's skin; empty for none.</param>
    public void SetEquipedCape(string? cape)
    {
        var crafted = ItemCraftedCapesManager.GetCapeCraftedByName(cape);
        SetEquipedRemoteCape(crafted);
        if (crafted == null && !string.IsNullOrEmpty(cape))
            ItemMobsManager.GetMeta<MobCape>().Get(CapeHolder).skinTextureName = cape;
    }

    /// <summary>Puts on a crafted cape that is not among the player's own, such as one that another player sent.</summary>
    public void SetEquipedRemoteCape(ItemCraftedCape? cape)
    {
        CapeHolder.LocalPosition = CapePosition;
        ItemMobsManager.ReleaseMobs(CapeHolder);
        VEPool<VERenderer>.instance.ReleaseFirstLevel(CapeHolder);
        IsCapeStatic = cape?.IsCapeStatic() ?? false;
        cape?.CreateRenderer(CapeHolder);
    }

    /// <summary>Attaches a model in place of the cape. The caller has to remove it again.</summary>
    public void AttachItemToCape(Transform node)
    {
        SetEquipedCape(null);
        node.NormalizeToParent(CapeHolder);
    }

    /// <param name="banner">The name of the banner's skin; empty for no banner.</param>
    public void SetEquipedBanner(string? banner)
    {
        CarryBanner(!string.IsNullOrEmpty(banner));
        _mobBanner?.skinTextureName = banner;
    }

    /// <param name="id">The kind of creature to ride. An unknown kind, or one that can't move, means to dismount.</param>
    /// <param name="skin">The name of the mount's skin.</param>
    public void SetEquipedRiding(string? id, string? skin)
    {
        if (_mobRiding?.meta.mobName != id)
        {
            ItemMobsManager.Release(_mobRiding);
            _mobRiding = ItemMobsManager.GetMeta(id)?.GetMoveable(Transform);
        }
        motor.isRiding = _mobRiding != null;
        _mobRiding?.skinTextureName = skin;
        StandOrMount();
    }

    /// <summary>Puts an item into the right hand; null empties the hand.</summary>
    public void SetEquipedWeapon(VEItem? item)
    {
        motor.heldItemRight = 0;
        motor.isAiming = false;
        _weaponsCleaner?.Invoke();
        _weaponsCleaner = item?.ShowInHand(WeaponHolder, motor);
    }

    /// <summary>
    /// Places the figure with its feet on the ground, or with its hips in the saddle of a mount that stands there.
    /// </summary>
    protected void StandOrMount()
    {
        var bodyGrowth = (ScaleB.Y - 1) * LimbLength;
        if (_mobRiding is not { } mount)
        {
            localPosition = new Vector3(0, bodyGrowth + (ScaleL.Y - 1) * LimbLength, 0);
            return;
        }
        var saddle = mount.meta.asRidingSaddlePos;
        var height = saddle.Y + bodyGrowth - LimbLength;
        localPosition = new Vector3(0, height, 0);
        mount.localPosition = new Vector3(-saddle.X, -height, -saddle.Z);
        if (mount.meta.asRidingScale != Vector3.Zero)
            mount.scale = mount.meta.asRidingScale;
    }

    private void CreateHolders()
    {
        _capesDummy = Root.CreateChild("CapesDummy");
        CapeHolder = _capesDummy.CreateChild("Capes", CapePosition);
        WeaponsDummy = Root.CreateChild("WeaponsDummy");
        WeaponHolder = WeaponsDummy.CreateChild("Weapons", HandPosition);
    }

    private void CarryBanner(bool carries)
    {
        if (!carries)
        {
            ItemMobsManager.Release(_mobBanner);
            _mobBanner = null;
        }
        else if (_mobBanner == null)
        {
            _mobBanner = (MobBanner)ItemMobsManager.GetMeta<MobBanner>().Get(Transform);
            _mobBanner.localPosition = new Vector3(0, 0.3f, -0.24f);
            _mobBanner.localEuler = new Vector3(0, 180, 0);
            _mobBanner.scale = new Vector3(0.75f);
        }
    }

    private void PoseEquipment(float limbSwing, float limbSwingAmount)
    {
        var flutter = Flutter(limbSwing, limbSwingAmount) + CapeRestAngle;
        _capesDummy.LocalRotation = bipedBody.container.LocalRotation;
        CapeHolder.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, IsCapeStatic ? 0 : -flutter);
        bipedRightArm.CopyToTransform(WeaponsDummy);
    }
}
