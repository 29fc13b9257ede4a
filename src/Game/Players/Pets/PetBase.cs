namespace Quorvanel;

/// <summary>The pet of a player: a creature of boxes or an animated pet, with a tag that shows the owner's name.</summary>
public abstract class PetBase : VEComponent
{
    /// <summary>The distance from which on a pet is teleported to its owner.</summary>
    protected const float CatchUpDistance = 8;

    private const float TagGap = 0.5f;

    /// <summary>The minimum distance of the camera for showing the tag, which would otherwise fill the view.</summary>
    private const float MinTagDistance = 1.5f;

    private const float SecondsUntilSitting = 1;
    private const float TurnRate = 20;

    private readonly VELightMap _lightMap = new();
    private readonly FootDust _dust = new();
    private Transform _body = null!;
    private double? _restingSince;

    public PlayerHud Hud { get; private set; } = null!;

    /// <summary>The model of a pet that is a creature of boxes; otherwise null.</summary>
    public MobBaseMoveable? petMob { get; private set; }

    /// <summary>The model of an animated pet; otherwise null.</summary>
    public PetAnimatorController? petAnimator { get; private set; }

    protected bool HasModel => petMob != null || petAnimator != null;

    protected override void InitVEComponent()
    {
        _body = CreateChild("Body");
        Hud = CreateChild<PlayerHud>("Hud");
        Hud.MinViewerDistance = MinTagDistance;
        Hud.SetLocalPosition(new Vector3(0, 2.3f, 0));
        layer = VEConfiguration.LayerTpvModels;
    }

    public override void CleanVEComponent()
    {
        RemoveShadow();
        CloseViewer.Hide(_body, false);
        ReleaseCreature();
        ReleaseAnimatedPet();
        _lightMap.ReleaseMaterials();
        _restingSince = null;
    }

    /// <summary>
    /// Updates the model. A creature of the same kind is reused. If the kind or the name is unknown, only the tag is visible.
    /// </summary>
    public void RefreshPetModel(string? mob, string? skin, string? ownerName)
    {
        ReleaseAnimatedPet();
        if (petMob?.meta.mobName != mob)
            ReleaseCreature();
        if (mob == NetworkMsgPlayerAppearanceData.RarePet)
            ShowAnimatedPet(skin);
        else
            ShowCreature(mob, skin);
        Hud.SetHud(showIcon: false, VELocalization.Get("pet_tag", ownerName));
        _lightMap.RefreshMaterials(_body, position);
    }

    /// <summary>Updates the pet. The owner calls this once a frame, after moving.</summary>
    public virtual void UpdatePetPerFrame(PlayerBase owner)
    {
        Follow(owner);
        _lightMap.Follow(position);
        if (owner.isRunning && _restingSince == null)
            CheckAndSpawnFootParticles();
        UpdateTag();
        CloseViewer.Hide(_body, CloseViewer.IsInside(position, Hud.localPosition.Y));
        VEShadowsManager.UpdateShadow(this, MapsManager.activedMap, 0.1f);
    }

    public void CheckAndSpawnFootParticles() => _dust.Spawn(position);

    /// <summary>Returns the speed of a pet that follows its owner.</summary>
    protected static float PaceOf(PlayerBase owner) =>
        owner.targetVelocity > 0 ? owner.targetVelocity : VEConfiguration.moveSpeed;

    /// <summary>Moves the pet or lets it rest, and sets its pose.</summary>
    protected abstract void Follow(PlayerBase owner);

    protected void RemoveShadow() => VEShadowsManager.UpdateShadow(this, null, 0);

    /// <summary>Plays the animation of a resting pet: dogs sit down after a moment, and animated pets begin to eat.</summary>
    protected void Rest()
    {
        _restingSince ??= Time.Real;
        var seconds = (float)(Time.Real - _restingSince.Value);
        (petMob as MobDogBase)?.dogAnimation = seconds >= SecondsUntilSitting ? DogPosition.SITTING : DogPosition.STANDING;
        petAnimator?.PlayIdleAnimation(seconds);
    }

    protected void Move(PlayerBase owner)
    {
        _restingSince = null;
        (petMob as MobDogBase)?.dogAnimation = DogPosition.STANDING;
        petAnimator?.PlayMoveAnimation(owner.isRunning);
    }

    /// <summary>Plays walking at the given speed, while the pet looks at its owner.</summary>
    /// <param name="direction">The direction of movement, which is zero while the pet stands.</param>
    protected void Pose(PlayerBase owner, float velocity, Vector3 direction)
    {
        var toOwner = owner.position - position;
        petAnimator?.Transform.TurnTowards(toOwner with { Y = 0 }, TurnRate);
        if (petMob is not { } mob)
            return;
        mob.motor.isRunning = owner.isRunning;
        mob.motor.isSneaking = owner.isSneaking;
        mob.UpdateMobConstrained(velocity, direction with { Y = 0 }, LookAlong(toOwner + Vector3.UnitY, mob));
    }

    /// <summary>
    /// Returns the angles for looking along a line in degrees: downward, and around. For a vertical line the pet looks straight
    /// ahead.
    /// </summary>
    private static Vector2 LookAlong(Vector3 line, MobBase mob)
    {
        var isAbove = VEMath.IsZero((line with { Y = 0 }).LengthSquared());
        return Rotation.ToEuler(Rotation.Look(isAbove ? mob.forward : line)).AsVector2();
    }

    private void UpdateTag()
    {
        Hud.LookAtTransform(VECamera.cameraTransform);
        Hud.SetEnvironmentLight(_lightMap.EnvironmentLight);
    }

    private void ShowAnimatedPet(string? name)
    {
        petAnimator = ItemPetAnimatorsManager.GetItemPet(name)?.GetUnusedPet(_body);
        if (petAnimator != null)
            PlaceTag(Bounds.Of(petAnimator.GameObject).Max.Y - position.Y);
    }

    private void ShowCreature(string? kind, string? skin)
    {
        petMob ??= ItemMobsManager.GetMeta(kind)?.GetMoveable(_body);
        if (petMob == null)
            return;
        petMob.skinTextureName = skin;
        PlaceTag(petMob.meta.totalHeight);
    }

    private void PlaceTag(float height) => Hud.SetLocalPosition(new Vector3(0, height + TagGap, 0));

    private void ReleaseCreature()
    {
        ItemMobsManager.Release(petMob);
        petMob = null;
    }

    private void ReleaseAnimatedPet()
    {
        ItemPetAnimatorsManager.ReleasePet(petAnimator);
        petAnimator = null;
    }
}
