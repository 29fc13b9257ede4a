namespace Quorvanel;

/// <summary>
/// Calculates the few numbers that a creature's pose is made from: stride, attack and directions. Strides and
/// attacks count updates, not seconds.
/// </summary>
public sealed class MobMotor(IMobBody ownerMob)
{
    private const int AttackUpdates = 20;
    private const float FastAnimSpeed = 0.055f;
    private const float AnimSpeedOfWalk = 0.01279f;
    private const float AnimSpeedChange = 0.2f;
    private const float RunFactor = 1.2f;
    private const float SecondsOfTick = 0.035f;
    private const float TurnRate = 8;

    /// <summary>The largest angle between the directions of body and head, in degrees.</summary>
    private const float MaxTwist = 45;

    /// <summary>Compensates the half turn of a creature's root node.</summary>
    private static readonly Quaternion _halfTurn = Rotation.FromEuler(0, 180, 0);

    private float _age;
    private float _curAnimSpeed;
    private float _swingAmount;
    private float _swingPhase;
    private int _attackUpdate;

    /// <summary>The target speed of the limbs, which the animation approaches smoothly.</summary>
    public float animSpeed { get; set; }

    /// <summary>How far the right arm is raised to hold an item; 0 with an empty hand.</summary>
    public float heldItemRight { get; set; }

    public bool isSneaking { get; set; }
    public bool isRiding { get; set; }
    public bool isRunning { get; set; }
    public bool isAiming { get; set; }

    /// <summary>Whether an attack is being animated.</summary>
    public bool isSwinging { get; private set; }

    /// <summary>Whether an attack has begun so recently that another one is refused.</summary>
    public bool IsMidSwing => isSwinging && _attackUpdate is >= 0 and < AttackUpdates - 1;

    /// <summary>The progress of the attack, from 0 to 1.</summary>
    public float swingProgress { get; private set; }

    /// <summary>The value that <see cref="swingProgress"/> had one update earlier.</summary>
    public float onGround { get; private set; }

    /// <summary>Clears everything that the previous owner has set.</summary>
    public void Reset()
    {
        heldItemRight = animSpeed = 0;
        isAiming = isSwinging = isSneaking = isRiding = isRunning = false;
    }

    /// <summary>
    /// Derives the speed of the limbs from that of the body, without a jump between walking and running: the speed of other
    /// players is measured, and varies a little.
    /// </summary>
    /// <param name="velocity">The speed in blocks a second.</param>
    public void SetMoveVelocity(float velocity) => animSpeed = velocity switch
    {
        not > 0 => 0,
        _ when isSneaking => FastAnimSpeed,
        _ => MathF.Min(velocity * AnimSpeedOfWalk, FastAnimSpeed),
    };

    /// <summary>Starts an attack and returns true, unless the previous one is still in the middle of its swing.</summary>
    public bool Attack()
    {
        if (IsMidSwing)
            return false;
        isSwinging = true;
        _attackUpdate = -1;
        if (isAiming && ownerMob.GameObject.GetComponentInParents<PlayerBase>() is { } player)
            SetHeadDirectionImmediately(player.headDirection);
        return true;
    }

    /// <summary>Advances the animation by one update, and poses the creature.</summary>
    public void UpdateMotorAnimation()
    {
        var target = animSpeed * (isSneaking ? 0.5f : isRunning ? RunFactor : 1);
        _curAnimSpeed = VEMath.MoveTowards(_curAnimSpeed, target, AnimSpeedChange * Time.Delta);
        var lastAmount = _swingAmount;
        _swingAmount = MathF.Min(1, 4 * _curAnimSpeed);
        _swingPhase += _swingAmount;
        _age += Time.Delta / SecondsOfTick;
        AdvanceAttack();

        var limbSwing = 2 * _swingPhase - _swingAmount;
        ownerMob.setRotationAngles(limbSwing, (lastAmount + _swingAmount) * (isRunning ? RunFactor : 1), _age);
    }

    /// <summary>
    /// Turns the head to its direction, and the body gradually towards the movement, within a limited angle to the head.
    /// </summary>
    /// <param name="moveDelta">The movement of the body; zero while it stands.</param>
    /// <param name="headDirection">Pitch and yaw in degrees; a positive pitch looks down.</param>
    public void UpdateMotorPoser(Vector3 moveDelta, Vector2 headDirection)
    {
        var forward = ownerMob.forward;
        var heading = moveDelta == Vector3.Zero ? forward with { Y = 0 } : moveDelta;
        var twist = AngleBetween(heading, Heading(headDirection.Y));
        var target = moveDelta != Vector3.Zero || MathF.Abs(twist) > MaxTwist
            ? Heading(headDirection.Y - Math.Clamp(twist, -MaxTwist, MaxTwist))
            : heading;
        ownerMob.forward = Vector3.Lerp(forward, target, MathF.Min(1, TurnRate * Time.Delta));
        UpdateHeadDirection(new Vector3(headDirection, 0));
    }

    /// <param name="headDirection">Euler angles in the world, independent of the body's rotation.</param>
    public void UpdateHeadDirection(Vector3 headDirection) =>
        ownerMob.SetHeadDirection(Rotation.FromEuler(headDirection) * _halfTurn);

    /// <summary>Turns body and head without easing.</summary>
    public void SetHeadDirectionImmediately(Vector2 direction)
    {
        ownerMob.forward = Heading(direction.Y);
        UpdateHeadDirection(new Vector3(direction, 0));
    }

    private void AdvanceAttack()
    {
        if (isSwinging && ++_attackUpdate == AttackUpdates)
            isSwinging = false;
        if (!isSwinging)
            _attackUpdate = 0;
        onGround = swingProgress;
        swingProgress = (float)_attackUpdate / AttackUpdates;
    }

    private static Vector3 Heading(float yaw)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(yaw));
        return new Vector3(sin, 0, cos);
    }

    /// <summary>
    /// Returns the angle between two directions in degrees, negative for a turn to the left. A
    /// difference in height counts too.
    /// </summary>
    private static float AngleBetween(Vector3 from, Vector3 to)
    {
        var angle = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(VEMath.Normalize(from), to), -1, 1)));
        return Vector3.Cross(from, to).Y < 0 ? -angle : angle;
    }
}
