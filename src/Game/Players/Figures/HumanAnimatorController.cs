using static Quorvanel.HumanParameters;

namespace Quorvanel;

/// <summary>
/// An animated human, as a player's avatar or in a preview. It converts speed and view to the parameters of its animator, and can
/// have an item, a tail and a mount. The owner sets its position, and calls one of the update methods each frame.
/// </summary>
public sealed class HumanAnimatorController : AnimatedFigure
{
    private const float ModelScale = 0.6f;

    /// <summary>The maximum angle in degrees between the body and the direction of the view.</summary>
    private const float MaxTwist = 45;

    /// <summary>The rate in 1/s at which the body turns to its target direction.</summary>
    private const float TurnRate = 8;

    /// <summary>The speed above which a mount runs. It is halfway between walking and running, whose speeds vary a little.</summary>
    private const float MountRunSpeed = (VEConfiguration.moveSpeed + VEConfiguration.runSpeed) / 2;

    private readonly TailEmitter _tail = new();
    private Transform _leftHandTransform = null!, _rightHandTransform = null!;
    private Action? _putItemAway;
    private MobBaseMoveable? _mobRiding;
    private double _windUpEnd;

    public ItemTail? equipedTail { get => _tail.Tail; set => _tail.Tail = value; }

    /// <summary>The kind of creature that the human rides, or null.</summary>
    public ItemMob? Mount => _mobRiding?.meta;

    public bool IsRiding => _mobRiding != null;

    public void InitHumanAnimatorController(FigureTemplate asset)
    {
        Instantiate(asset, ModelScale);
        Animator.Bind(ItemHumansManager.GetHumanAnimator());
        _leftHandTransform = FindHand(HumanRig.LeftHand);
        _rightHandTransform = FindHand(HumanRig.RightHand);
    }

    public override void CleanVEComponent()
    {
        SetEquipedItem(null);
        _tail.Clear();
        ReleaseMount();
        base.CleanVEComponent();
    }

    /// <summary>Returns whether an attack can start, which is not the case during another one.</summary>
    public bool CanPlayAnimation() =>
        Animator.GetClip(HumanAnimations.ActionLayer)?.Name.Contains(HumanAnimations.AttackMark) != true;

    public void PlayAttackAnimationUnArmed() => PlayOneOf(HumanMoves.Punches, AttackUnArmedId, AttackTriggerUnArmed);
    public void PlayAttackAnimationArmed() => PlayOneOf(HumanMoves.Blows, AttackWeaponId, AttackTriggerWeapon);
    public void PlayAttackAnimationBow() => PlayOneOf(HumanMoves.Shots, AttackBowId, AttackTriggerBow);
    public void PlayAttackAnimationThrow() => Act(AttackTriggerThrow);
    public void PlayBuildAnimation() => Act(BuildTrigger);
    public void PlayBeHittedAnimation() => Animator.SetTrigger(HittedTriggers[GameRandom.Shared.Next(HittedTriggers.Length)]);

    /// <summary>Slows down the wind-up of the current attack, so that it hits after the given number of seconds.</summary>
    public void HitAfter(float seconds, bool isShot)
    {
        var (windUp, swing) = isShot ? (HumanMoves.ShotWindUp, 0) : (HumanMoves.StrikeWindUp, HumanMoves.StrikeSwing);
        Animator.SetFloat(AttackSpeed, windUp / (seconds - swing));
        _windUpEnd = Time.Game + seconds - swing;
    }

    /// <summary>Plays a random death, after which the human lies on the ground until it is cleaned.</summary>
    public void PlayDeadAnimation() => Animator.SetTrigger(DeadTriggers[GameRandom.Shared.Next(DeadTriggers.Length)]);

    public void SetEquipedItem(VEItem? item)
    {
        _putItemAway?.Invoke();
        _putItemAway = item?.ShowInHandModern(_leftHandTransform, _rightHandTransform);
    }

    /// <summary>Seats the human on a creature. If its kind is null or unknown, the human stands.</summary>
    public void SetEquipedRiding(string? id, string? skin)
    {
        if (_mobRiding?.meta.mobName != id)
            ReleaseMount();
        _mobRiding ??= ItemMobsManager.GetMeta(id)?.GetMoveable(Transform);
        Animator.SetFloat(Idle, IsRiding ? 1 : 0);
        Animator.SetBool(IsAstride, IsRiding);
        Model.LocalPosition = _mobRiding?.meta.asRidingSaddlePos ?? Vector3.Zero;
        if (_mobRiding == null)
            return;
        _mobRiding.skinTextureName = skin;
        if (_mobRiding.meta.asRidingScale != Vector3.Zero)
            _mobRiding.scale = _mobRiding.meta.asRidingScale;
    }

    /// <summary>Shows the human in the pose for sitting in a cart.</summary>
    public void SetIsSitting() => Animator.SetFloat(Idle, 1);

    public void SetIsSwimming(bool isSwimming) => Animator.SetBool(IsSwimming, isSwimming);

    /// <param name="velocity">The velocity as a share of the running speed.</param>
    public void SetSwimmingProperties(float velocity) => Animator.SetFloat(SwimmingVelocity, velocity);

    public void SetIsLaddering(bool isLaddering) => Animator.SetBool(IsLaddering, isLaddering);

    /// <summary>Turns the human to the ladder, and plays climbing up, down or resting.</summary>
    public void SetLadderingProperties(BlockDirection ladderDir, float velocityY)
    {
        Animator.SetInteger(LadderMovingDir, velocityY switch { > 0 => 1, < 0 => -1, _ => 0 });
        forward = ladderDir switch
        {
            BlockDirection.Forward => -Vector3.UnitZ,
            BlockDirection.Backward => Vector3.UnitZ,
            BlockDirection.Right => -Vector3.UnitX,
            _ => Vector3.UnitX,
        };
    }

    /// <param name="velocity">The speed in blocks a second.</param>
    /// <param name="moveDir">The velocity as a vector, which is zero while the human stands.</param>
    /// <param name="headDirection">The direction of the view in degrees: downward, and around.</param>
    public void UpdateHumanPoser(float velocity, Vector3 moveDir, Vector2 headDirection)
    {
        if (Time.Game >= _windUpEnd)
            Animator.SetFloat(AttackSpeed, 1);
        var look = TurnedBy(Vector3.UnitZ, headDirection.Y);
        var pitch = headDirection.X > 90 ? headDirection.X - 360 : headDirection.X;
        if (_mobRiding != null)
        {
            TurnBody(moveDir, look);
            MoveMount(_mobRiding.motor, velocity, new Vector3(pitch, headDirection.Y, 0));
        }
        else if (!Animator.GetBool(IsLaddering))
        {
            TurnBody(moveDir, look);
            SetGait(moveDir / VEConfiguration.runSpeed, look);
        }
        Animator.SetFloat(HeadVert, pitch / -HumanAnimations.HeadDegrees);
        Animator.SetFloat(HeadHorz, AngleBetween(forward, look) / HumanAnimations.HeadDegrees);
        CreateHeadTail(VECamera.cameraTransform);
    }

    /// <param name="needMovement">Whether the mount walks on the spot.</param>
    public void UpdateHumanInPreview(bool needMovement)
    {
        _mobRiding?.UpdateMobInPreview(needMovement);
        if (IsRiding || _putItemAway != null)
            Animator.SetInteger(IdleAnimation, 0);
        else if (Animator.GetInteger(IdleAnimation) == 0)
            Animator.SetInteger(IdleAnimation, 1 + GameRandom.Shared.Next(HumanMoves.Idles.Length));
        CreateHeadTail(PanelsManager.PreviewCamera);
    }

    /// <param name="faceTo">The camera to which the tail turns.</param>
    public void CreateHeadTail(Transform? faceTo) => _tail.Update(Model, faceTo, TailEmitter.HeadHeight);

    private static Vector3 TurnedBy(Vector3 direction, float degrees) =>
        Vector3.Transform(direction, Rotation.About(Vector3.UnitY, degrees));

    private static float AngleBetween(Vector3 from, Vector3 to) => Rotation.SignedAngle(from, to, Vector3.UnitY);

    private static void MoveMount(MobMotor motor, float velocity, Vector3 headDirection)
    {
        motor.UpdateHeadDirection(headDirection);
        motor.isRunning = velocity > MountRunSpeed;
        motor.SetMoveVelocity(velocity);
        motor.UpdateMotorAnimation();
    }

    /// <summary>Finds a hand, and turns it so that its x axis points along the arm to the fingers, as items expect it.</summary>
    private Transform FindHand(string name)
    {
        var hand = Model.FindBelow(name) ?? throw new InvalidDataException($"A human lacks the joint '{name}'.");
        hand.LocalEuler = new Vector3(0, 0, -90);
        return hand;
    }

    private void PlayOneOf(StanceClip[] moves, string idParameter, string trigger)
    {
        Animator.SetInteger(idParameter, GameRandom.Shared.Next(moves.Length));
        Act(trigger);
    }

    private void Act(string trigger)
    {
        Animator.SetFloat(AttackSpeed, 1);
        Animator.SetTrigger(trigger);
    }

    private void ReleaseMount()
    {
        ItemMobsManager.Release(_mobRiding);
        _mobRiding = null;
    }

    /// <summary>
    /// Turns the body to the direction of movement, but never further than <see cref="MaxTwist"/> away from the view.
    /// </summary>
    private void TurnBody(Vector3 moveDir, Vector3 look)
    {
        var wanted = moveDir == Vector3.Zero ? forward : moveDir;
        var twist = Math.Clamp(AngleBetween(wanted, look), -MaxTwist, MaxTwist);
        forward = Vector3.Lerp(forward, TurnedBy(look, -twist), Math.Min(1, Time.Delta * TurnRate));
    }

    /// <param name="pace">The velocity as a share of the running speed.</param>
    private void SetGait(Vector3 pace, Vector3 look)
    {
        // The limit is slightly below 90 degrees, because rounding must not turn a sideways step into a forward one.
        var goesForward = MathF.Abs(AngleBetween(pace, look)) < 89.99f;
        Animator.SetBool(IsMoving, pace != Vector3.Zero);
        Animator.SetFloat(VelocityX, goesForward ? 0 : Vector3.Dot(pace, TurnedBy(look, 90)));
        Animator.SetFloat(VelocityZ, goesForward ? pace.Length() : Vector3.Dot(pace, look));
    }
}
