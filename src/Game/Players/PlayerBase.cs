namespace Quorvanel;

/// <summary>Somebody who plays, at this machine or at another one. His position is the point between his feet.</summary>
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

    /// <summary>-1 without a team.</summary>
    public int teamId;

    public StandOnMapCategory standOnMap;

    /// <summary>A bit for each kind of his own things that others may copy.</summary>
    public byte shareSkins;

    /// <summary>What weapons hit.</summary>
    public Bounds boundingBox;

    public bool isUntouchable, isUnseen;
    public bool isJumping, isSneaking, isRunning, isAiming, isSwimming, isGrounding, isFlying, isLaddering;
    public BlockDirection ladderDirection;
    public bool isOnRail, IsSitDown, isOnVehicle, isOnParachute;

    /// <summary>In blocks a second: how fast he wants to go, and how fast he goes.</summary>
    public float targetVelocity, velocity;
    public Vector3 velocityDirection;

    /// <summary>How often he has killed, and died.</summary>
    public short killed, deaded;

    /// <summary>The id of his killer, his own after an accident; empty while he lives.</summary>
    public string? killedBy;

    public VEItem? equipedItem;
    public NetworkMsgPlayerAppearanceData? appearance;

    protected PetBase _pet = null!;

    /// <summary>Null unless he rides.</summary>
    protected CartController? _cart;

    /// <summary>The real time of his last state record.</summary>
    protected float _lapsedTime;

    private GameObject _parachute = null!, _unTouchableShield = null!;
    private double _nextTimePlayBeHittedAudio;

    /// <summary>Turns with his view, about the vertical.</summary>
    public Transform rotationYaw { get; private set; } = null!;

    /// <summary>His head: its place and its forward are the line of his sight.</summary>
    public Transform rotationPitch { get; private set; } = null!;

    /// <summary>Where the crafted items of an appearance are found.</summary>
    public abstract ICraftedWear CraftedWear { get; }

    public bool ShareSkinsMobs => (shareSkins & 0x01) != 0;
    public bool ShareSkinsWeapons => (shareSkins & 0x02) != 0;
    public bool ShareSkinsHelmets => (shareSkins & 0x04) != 0;
    public bool ShareSkinsMaps => (shareSkins & 0x08) != 0;

    public Appearance appearanceType => appearance?.appearance ?? Appearance.Invalid;
    public bool isBlock => appearanceType is Appearance.MovingBlock or Appearance.StaticBlock;

    /// <summary>The block that he looks like; null if he is none.</summary>
    public ItemBlock? DisguiseItem => appearance switch
    {
        NetworkMsgPlayerAppearanceMovingBlock block => ItemBlocksManager.GetBlock(block.id, block.subId),
        NetworkMsgPlayerAppearanceStaticBlock block => ItemBlocksManager.GetBlock(block.id, block.subId),
        _ => null,
    };

    public bool IsKilled => !string.IsNullOrEmpty(killedBy);

    /// <summary>Neither killed nor out of play.</summary>
    public bool IsAlive => !IsKilled && !isUnseen;

    /// <summary>The cell that he stands in. Rounding may leave his feet a hair below the ground that carries them.</summary>
    public Vector3i FeetCell => Vector3i.Floor(position + new Vector3(0, 0.001f, 0));

    /// <summary>Whether he has the legs to sit on a chair.</summary>
    public bool CanSitDown => appearanceType is Appearance.Player or Appearance.Human;

    /// <summary>Where he looks, in degrees from 0 to 360: down, and around.</summary>
    public Vector2 headDirection
    {
        get => new(rotationPitch.LocalEuler.X, rotationYaw.LocalEuler.Y);
        set
        {
            rotationYaw.LocalEuler = new Vector3(0, value.Y, 0);
            rotationPitch.LocalEuler = new Vector3(value.X, 0, 0);
        }
    }

    /// <summary>How much higher than usual his parachute hangs.</summary>
    protected virtual float ParachuteRaise => 0;

    /// <summary>Draws him while he is a block.</summary>
    protected BlockDisguise Disguise { get; private set; } = null!;

    private Vector3 HeadPosition => position + new Vector3(0, HeadHeight, 0);

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        rotationYaw = CreateChild("RotationYaw");
        rotationPitch = rotationYaw.CreateChild("RotationPitch", new Vector3(0, HeadHeight, 0));
        Disguise = CreateChild<BlockDisguise>("ModelBlock");
        Disguise.InitVEComponent();
        _parachute = CreateGear("Parachute", Vector3.Zero, Vector3.Zero);
        _unTouchableShield = CreateGear("PowerupShield", Vector3.UnitY, new Vector3(-90, 0, 0));
    }

    /// <summary>Makes him nobody again, at the origin of the world.</summary>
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
            if (isGrounding && IsAlive)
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

    /// <summary>Makes the models for how he looks and what he does now.</summary>
    public virtual void RefreshPlayerModel()
    {
        if (appearance is NetworkMsgPlayerAppearanceStaticBlock { Block: not null } standing)
            position = standing.blockPos + new Vector3(0.5f, 0, 0.5f);
        Disguise.Show(appearance);
        RefreshPet();
    }

    /// <summary>Puts an item into his hand; null leaves it empty.</summary>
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

    /// <summary>Shows and sounds a hit. What it costs is up to the machine of the one who is hit.</summary>
    public virtual void OnHitted(PlayerBase attacker, Vector3 hitPos, Vector3 hitNormal)
    {
        if (Time.Real < _nextTimePlayBeHittedAudio)
            return;
        _nextTimePlayBeHittedAudio = Time.Real + HitSoundInterval;
        VEAudioPlayer.instance?.Play3DSound(_hitSounds, hitPos);
    }

    /// <summary>Takes him from where he stands or sits into a cart on a rail. Without such a cart he stays.</summary>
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

    /// <summary>Steps off his chair into the next cell, or onto the block there. Without room he stays seated.</summary>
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

    /// <summary>His own work of the frame.</summary>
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
