using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Moves a character through the current map, according to the inputs that its owner sets. It moves the character on foot; for
/// swimming, flying and climbing, it calls the motor that is enabled. In each step, the speed is derived from the distance
/// that the character really covered in the last one.
/// </summary>
public sealed class CharacterMotor : VEComponent, IPhysicsUpdate
{
    internal const float StepTime = Time.RealDelta;
    internal const float StepOver = 0.64f;

    private const float MaxFallSpeed = 15;
    private const float GroundAcceleration = 20, AirAcceleration = 5;

    private const float HitBackTime = 0.12f;
    private const float HitBackHeight = 0.4f;

    private const float HighJump = 2;

    /// <summary>Holding the jump key prolongs the rise for the time in which its first speed covers so many blocks.</summary>
    private const float HeldJump = 1.4f;

    /// <summary>The maximum height of steps that are climbed without a jump.</summary>
    public float stepOverHeight = StepOver;

    /// <summary>Returns whether something else currently moves the character, such as a cart.</summary>
    public Func<bool> isCarried = static () => false;

    /// <summary>The direction to move in, with a length of 1 or 0.</summary>
    public Vector3 inputMoveDirection;
    public float inputTargetSpeed;
    public bool inputJump;
    public float inputJumpHeight;

    /// <summary>Whether the jump key is held, which makes a jump higher.</summary>
    public bool inputJumpHolding;

    /// <summary>The gravity, in blocks per second squared.</summary>
    public float inputGravity;

    private bool _isHitBack;
    private double _hitBackEnd;
    private Vector3 _hitBackDirection;

    private bool _isJumping;
    private double _jumpStart;

    public CharacterCollider collider { get; private set; } = null!;
    public CharacterSwimmingMotor swimmingMotor { get; private set; } = null!;
    public CharacterFlyingMotor flyingMotor { get; private set; } = null!;
    public CharacterLadderingMotor ladderingMotor { get; private set; } = null!;

    public Vector3 velocityDirection => collider.delta / StepTime;
    public bool isGrounded => collider.isGrounded;
    public bool isSwimming => swimmingMotor.IsEnabled;
    public bool isFlying => flyingMotor.IsEnabled;
    public bool isLaddering => ladderingMotor.IsEnabled;

    protected override void InitVEComponent()
    {
        collider = GameObject.AddComponent<CharacterCollider>();
        swimmingMotor = AddMotor<CharacterSwimmingMotor>();
        flyingMotor = AddMotor<CharacterFlyingMotor>();
        ladderingMotor = AddMotor<CharacterLadderingMotor>();
    }

    /// <summary>Changes the size of the character.</summary>
    /// <param name="ignore_height">Whether a small character climbs steps as high as a large one does.</param>
    public void UpdateCollider(float height, float radius, bool ignore_height)
    {
        collider.height = height;
        collider.radius = height - 2 * radius < 0.2f ? (height - 0.2f) / 2 : radius;
        stepOverHeight = height < 1 && !ignore_height ? Math.Clamp(height / 2, 0.2f, 0.4f) : StepOver;
    }

    /// <summary>Sets the speed to zero.</summary>
    public void Stop()
    {
        collider.Stop();
        _hitBackEnd = 0;
    }

    /// <summary>Throws the character back for a moment, after a hit.</summary>
    public void InputHitBack(Vector3 direction)
    {
        _hitBackDirection = VEMath.Normalize(direction with { Y = 0 });
        _hitBackEnd = Time.Real + HitBackTime;
        _isHitBack = true;
    }

    /// <summary>Returns the contact with a cell that the character overlaps, or null.</summary>
    public Contact? GetContactWithBlockPosition(in Vector3i blockPos) => BoxCharacterCollision.GetContact(blockPos, collider);

    /// <summary>Returns the contact with a box that the character overlaps, or null.</summary>
    public Contact? GetContactWithBlockPosition(in Vector3 min, in Vector3 max) =>
        BoxCharacterCollision.GetContact(min, max, collider);

    public void PhysicsUpdate()
    {
        if (MapsManager.activedMap is { } map && !isCarried())
            Step(map);
    }

    internal static float CalcJumpForce(float height, float gravity) => MathF.Sqrt(2 * height * gravity);

    private void Step(Map map)
    {
        var isThrown = Time.Real < _hitBackEnd;
        ladderingMotor.IsEnabled = !isFlying && !isThrown && ladderingMotor.IsOnLadder();
        swimmingMotor.IsEnabled = !isFlying && !isThrown && !isLaddering && map.IsSwimming(position, 1.65f);
        if (isFlying)
            flyingMotor.Step(map);
        else if (isLaddering)
            ladderingMotor.Step(map);
        else if (isSwimming)
            swimmingMotor.Step(map);
        else
            MoveOnFoot(map, isThrown ? FlyBack(velocityDirection) : Walk(velocityDirection));
    }

    private void MoveOnFoot(Map map, Vector3 velocity)
    {
        var mayStepDown = isGrounded && velocity.Y <= 0;
        collider.Move(map, velocity * StepTime, stepOverHeight);
        if (mayStepDown && !isGrounded)
            collider.StepDown(map, stepOverHeight);
    }

    private Vector3 Walk(Vector3 velocity) => Jump(Fall(Accelerate(velocity, inputMoveDirection * inputTargetSpeed)));

    private Vector3 FlyBack(Vector3 velocity)
    {
        if (_isHitBack)
        {
            _isHitBack = false;
            var up = isGrounded ? CalcJumpForce(HitBackHeight, inputGravity) : velocity.Y;
            return _hitBackDirection * VEConfiguration.runSpeed + new Vector3(0, up, 0);
        }
        var left = Math.Clamp((float)(_hitBackEnd - Time.Real) / HitBackTime, 0, 1);
        return Accelerate(Fall(velocity), _hitBackDirection * VEConfiguration.runSpeed * left);
    }

    /// <summary>
    /// Accelerates towards the target speed. On the ground, the vertical speed becomes zero. In the air it is kept, and the
    /// character is harder to steer.
    /// </summary>
    private Vector3 Accelerate(Vector3 velocity, Vector3 target) => isGrounded
        ? VEMath.MoveTowards(velocity with { Y = 0 }, target, GroundAcceleration * StepTime)
        : VEMath.MoveTowards(velocity, target with { Y = velocity.Y }, AirAcceleration * StepTime);

    private Vector3 Fall(Vector3 velocity) =>
        velocity with { Y = MathF.Max(velocity.Y - inputGravity * StepTime, -MaxFallSpeed) };

    private Vector3 Jump(Vector3 velocity)
    {
        _isJumping &= !isGrounded;
        var force = CalcJumpForce(inputJumpHeight, inputGravity);
        if (inputJump && isGrounded)
        {
            _isJumping = true;
            _jumpStart = Time.Game;
            velocity.Y = force;
            if (inputJumpHeight >= HighJump)
                VEAudioPlayer.instance?.Play3DSound("big_jump", position);
        }
        if (_isJumping && inputJumpHolding && Time.Game - _jumpStart < HeldJump / force)
            velocity.Y += inputGravity * StepTime;
        return velocity;
    }

    private T AddMotor<T>() where T : CharacterSubMotor, new()
    {
        var motor = GameObject.AddComponent<T>();
        motor.Owner = this;
        motor.IsEnabled = false;
        return motor;
    }
}
