namespace Quorvanel;

/// <summary>
/// The pet of the local player. It follows the player by walking, swimming and flying, with collisions of its own.
/// </summary>
public sealed class PetLocal : PetBase
{
    /// <summary>The distance to its owner at which the pet rests.</summary>
    private const float RestDistance = 3;

    private const float Gravity = 20;

    /// <summary>The maximum height of a step. It is a whole block, because the pet never jumps.</summary>
    private const float StepOver = 1.1f;

    private CharacterMotor _motor = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _motor = GameObject.AddComponent<CharacterMotor>();
        _motor.stepOverHeight = StepOver;
        _motor.inputGravity = Gravity;
        _motor.isCarried = static () => PlayersManager.activeLocalPlayer is { IsSitDown: true };
    }

    protected override void Follow(PlayerBase owner)
    {
        var direction = HasModel ? Approach(owner) : Vector3.Zero;
        // The motor pauses while the player sits, but its last speed would keep the pet's legs moving.
        Pose(owner, owner.IsSitDown ? 0 : _motor.velocityDirection.Length(), direction);
        Steer(owner, direction);
    }

    /// <summary>Returns the direction in which the pet moves, or zero if it rests.</summary>
    private Vector3 Approach(PlayerBase owner)
    {
        var way = owner.position - position;
        if (way.Length() <= RestDistance)
        {
            Rest();
            return Vector3.Zero;
        }
        Move(owner);
        if (way.Length() < CatchUpDistance)
            return Vector3.Normalize(way);
        position = owner.position;
        return Vector3.Zero;
    }

    private void Steer(PlayerBase owner, Vector3 direction)
    {
        _motor.flyingMotor.IsEnabled = owner.isFlying;
        _motor.flyingMotor.inputVerticalMove = owner.isJumping ? 1 : owner.isSneaking ? -1 : 0;
        _motor.flyingMotor.inputMoveDirection = direction;
        _motor.swimmingMotor.inputEmersion = true;
        _motor.swimmingMotor.inputMoveDirection = _motor.ladderingMotor.inputMoveDirection = direction;
        _motor.inputMoveDirection = direction with { Y = 0 };
        _motor.inputTargetSpeed = PaceOf(owner);
    }
}
