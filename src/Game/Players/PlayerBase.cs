namespace Quorvanel;

/// <summary>The base of the local player and of remote players. The position of a player is the point between the feet.</summary>
public abstract partial class PlayerBase : VEComponent, IUpdate, IAfterUpdate
{
    protected const float HeadHeight = 1.65f;

    private const float ParachuteTurnRate = 8;
    private const double HitSoundInterval = 0.5;

    protected static readonly string[] _hitSounds = ["HitBody1", "HitBody2", "HitBody3"];
    private static readonly string[] _deathSounds = ["die1", "die2", "die3", "die4"];
    private static readonly Bounds _body = new(new Vector3(-0.5f, 0, -0.5f), new Vector3(0.5f, 1.8f, 0.5f));

    public string? identify;
    public string? nickName;

    /// <summary>The player's team, or -1 without one.</summary>
    public int teamId;

    public StandOnMapCategory standOnMap;

    /// <summary>The box that weapons hit.</summary>
    public Bounds boundingBox;

    public bool isUntouchable, isUnseen;
    public bool isJumping, isSneaking, isRunning, isAiming, isSwimming, isGrounding, isFlying, isLaddering;
    public BlockDirection ladderDirection;
    public bool isOnRail, IsSitDown, isOnVehicle, isOnParachute;

    /// <summary>The speed that the player wants, and the actual one, in blocks a second.</summary>
    public float targetVelocity, velocity;
    public Vector3 velocityDirection;

    /// <summary>The player's kills, and the player's deaths.</summary>
    public short killed, deaded;

    /// <summary>The id of the killer, which is the player's own after an accident. Empty while the player is alive.</summary>
    public string? killedBy;

    public VEItem? equipedItem;
    public NetworkMsgPlayerAppearanceData? appearance;

    protected PetBase _pet = null!;

    /// <summary>The player's cart; null unless the player rides one.</summary>
    protected CartController? _cart;

    /// <summary>The real time of the player's last state message.</summary>
    protected float _lapsedTime;

    private GameObject _parachute = null!, _unTouchableShield = null!;
    private double _nextTimePlayBeHittedAudio;

    /// <summary>The node that turns horizontally with the player's view.</summary>
    public Transform rotationYaw { get; private set; } = null!;

    /// <summary>The player's head. Its position and its forward direction are those of the player's view.</summary>
    public Transform rotationPitch { get; private set; } = null!;

    /// <summary>The icon of the player's skin.</summary>
    public abstract Texture? avatar { get; }

    /// <summary>Finds the crafted items in the player's appearance.</summary>
    public abstract ICraftedWear CraftedWear { get; }

    public Appearance appearanceType => appearance?.appearance ?? Appearance.Invalid;
    public bool isBlock => appearanceType is Appearance.MovingBlock or Appearance.StaticBlock;

    /// <summary>The block as which the player is disguised; null without a disguise.</summary>
    public ItemBlock? DisguiseItem => appearance switch
    {
        NetworkMsgPlayerAppearanceMovingBlock block => ItemBlocksManager.GetBlock(block.id, block.subId),
        NetworkMsgPlayerAppearanceStaticBlock block => ItemBlocksManager.GetBlock(block.id, block.subId),
        _ => null,
    };

    public bool IsKilled => !string.IsNullOrEmpty(killedBy);

    /// <summary>Whether the player is neither killed nor a spectator.</summary>
    public bool IsAlive => !IsKilled && !isUnseen;

    /// <summary>
    /// The cell in which the player stands. The small offset makes up for rounding, which may put the feet slightly below the
    /// ground.
    /// </summary>
    public Vector3i FeetCell => Vector3i.Floor(position + new Vector3(0, 0.001f, 0));

    /// <summary>Whether the player's figure has legs with which it can sit on a chair.</summary>
    public bool CanSitDown => appearanceType is Appearance.Player or Appearance.Human;

    /// <summary>The direction of the player's view in degrees from 0 to 360: downward, and around.</summary>
    public Vector2 headDirection
    {
        get => new(rotationPitch.LocalEuler.X, rotationYaw.LocalEuler.Y);
        set
        {
            rotationYaw.LocalEuler = new Vector3(0, value.Y, 0);
            rotationPitch.LocalEuler = new Vector3(value.X, 0, 0);
        }
    }

    /// <summary>The extra height at which the player's parachute is drawn.</summary>
    protected virtual float ParachuteRaise => 0;

    /// <summary>The model that is shown while the player is disguised as a block.</summary>
    protected BlockDisguise Disguise { get; private set; } = null!;

    private Vector3 HeadPosition => position + new Vector3(0, HeadHeight, 0);

    protected override void InitVEComponent()
    {
        rotationYaw = CreateChild("RotationYaw");
        rotationPitch = rotationYaw.CreateChild("RotationPitch", new Vector3(0, HeadHeight, 0));
        Disguise = CreateChild<BlockDisguise>("ModelBlock");
        _parachute = CreateGear("Parachute", Vector3.Zero, Vector3.Zero);
        _unTouchableShield = CreateGear("PowerupShield", Vector3.UnitY, new Vector3(-90, 0, 0));
    }

    /// <summary>Resets all values of the player, and moves the player to the origin of the world.</summary>
    public override void CleanVEComponent()
    {
        if (isOnRail)
            PutOffRailCart(position);
        Transform.Normalize();
        rotationYaw.Normalize();
        headDirection = Vector2.Zero;
        CleanPet();
        Disguise.CleanVEComponent();
        CleanFooting();
        _parachute.IsActive = _unTouchableShield.IsActive = false;

        identify = nickName = killedBy = null;
        standOnMap = StandOnMapCategory.Invalid;
        teamId = -1;
        killed = deaded = 0;
        equipedItem = null;
        appearance = null;
        targetVelocity = velocity = _lapsedTime = 0;
        velocityDirection = Vector3.Zero;
        isJumping = isSneaking = isRunning = isAiming = isSwimming = isGrounding = isFlying = isLaddering = false;
        isOnParachute = IsSitDown = isOnVehicle = isUntouchable = isUnseen = false;
        _nextTimePlayBeHittedAudio = 0;
    }

    public void Update()
    {
        if (MapsManager.activedMap is { } map)
        {
            CheckLava(map);
            // A plate stays pressed until its cell is left. Who joins later has not seen the landing, so resting there is enough.
            if (IsAlive && (isGrounding || velocity == 0))
                PressureBlockController.OnPlayerStandOn(map, FeetCell);
        }
        OnPlayerUpdated();
        _unTouchableShield.IsActive = isUntouchable;
        if (_pet.active)
            _pet.UpdatePetPerFrame(this);
        if (!IsKilled && appearanceType == Appearance.MovingBlock)
            Disguise.TurnTowards(rotationYaw.Forward);
        UpdateBoundingBox();
        TrackFall();
        UpdateParachute();
        if (!IsKilled && isRunning)
            _dust.Spawn(position);
        if (!IsKilled)
            PlayFootSounds();
        Disguise.Tumble.Update();
    }

    public void AfterUpdate() => _lastPosition = position;

    /// <summary>Rebuilds the models for the player's current appearance and activity.</summary>
    public virtual void RefreshPlayerModel()
    {
        if (appearance is NetworkMsgPlayerAppearanceStaticBlock { Block: not null } standing)
            position = standing.blockPos + new Vector3(0.5f, 0, 0.5f);
        Disguise.Show(appearance);
        RefreshPet();
    }

    /// <summary>Changes the item in the player's hand; null leaves it empty.</summary>
    public abstract void RefreshPlayerModelItem(VEItem? item);

    public void CleanPet()
    {
        _pet.CleanVEComponent();
        _pet.active = false;
    }

    public virtual void OnDead()
    {
        VEAudioPlayer.instance?.Play3DSound(_deathSounds, HeadPosition);
        if (isBlock)
            Disguise.Tumble.Start(this);
    }

    /// <summary>Shows a hit on the player with its sound. The victim's own game subtracts the damage.</summary>
    public virtual void OnHitted(PlayerBase attacker, Vector3 hitPos, Vector3 hitNormal)
    {
        if (Time.Real < _nextTimePlayBeHittedAudio)
            return;
        _nextTimePlayBeHittedAudio = Time.Real + HitSoundInterval;
        VEAudioPlayer.instance?.Play3DSound(_hitSounds, hitPos);
    }

    /// <summary>Puts the player into a cart on a rail. If the cart's name is unknown, the player stays in place.</summary>
    public void PutOnRailCart(string cart, Vector3i block_pos, BlockDirection direction)
    {
        ItemCartsManager.RemoveCart(this);
        _cart = ItemCartsManager.GetUnusedCart(cart);
        isOnRail = _cart != null;
        IsSitDown = false;
        RefreshPlayerModel();
        _cart?.StartCart(this, block_pos, direction);
    }

    public void PutOffRailCart(Vector3 off_position)
    {
        isOnRail = IsSitDown = false;
        ItemCartsManager.RemoveCart(this);
        _cart = null;
        position = off_position;
        RefreshPlayerModel();
    }

    /// <summary>
    /// Moves the player from a chair to the next cell, or onto the block there. If there is no room, the player stays seated.
    /// </summary>
    public void StandUpFromChair(Vector3 moveDirection)
    {
        if (MapsManager.activedMap is not { } map)
            return;
        var feet = FeetCell + BlockDirectionUtils.ToBlockDirection(moveDirection).ToVector3i();
        if (map.GetBlock(feet).isSolid)
            feet += Vector3i.up;
        if (map.GetBlock(feet).isSolid || map.GetBlock(feet + Vector3i.up).isSolid)
            return;
        IsSitDown = false;
        position = feet + new Vector3(0.5f, 0.1f, 0.5f);
        RefreshPlayerModel();
    }

    /// <summary>Updates what differs between local and remote players. Called once a frame.</summary>
    protected abstract void OnPlayerUpdated();

    protected virtual void UpdateBoundingBox() => boundingBox = new Bounds(position + _body.Min, position + _body.Max);

    private GameObject CreateGear(string name, Vector3 place, Vector3 euler)
    {
        var gear = VEPrefabs.SpawnInstance(name)!;
        gear.Transform.NormalizeToParent(Transform);
        gear.Transform.LocalPosition = place;
        gear.Transform.LocalEuler = euler;
        gear.IsActive = false;
        return gear;
    }

    private void RefreshPet()
    {
        if (isOnRail || appearance is not { mobPet.Length: > 0 })
        {
            if (_pet.active)
                CleanPet();
            return;
        }
        if (!_pet.active)
        {
            _pet.CleanVEComponent();
            _pet.position = position + new Vector3(0, 0.5f, 0);
            _pet.active = true;
        }
        _pet.RefreshPetModel(appearance.mobPet, appearance.mobPetSkin, nickName);
    }

    private void UpdateParachute()
    {
        isOnParachute &= !isGrounding && !isLaddering;
        _parachute.IsActive = isOnParachute;
        if (!isOnParachute)
            return;
        var parachute = _parachute.Transform;
        parachute.LocalPosition = new Vector3(0, ParachuteRaise, 0);
        parachute.Rotation = Rotation.Look(Vector3.Lerp(parachute.Forward, rotationYaw.Forward, Time.Delta * ParachuteTurnRate));
    }
}
