namespace Quorvanel;

/// <summary>The pet of the player at this machine. It walks, swims and flies after him with a body of its own.</summary>
public sealed class PetLocal : PetBase
{
    /// <summary>So near to its owner, it rests.</summary>
    private const float RestDistance = 3;

    private const float Gravity = 20;

    /// <summary>It never jumps, and so takes a whole block as a step.</summary>
    private const float StepOver = 1.1f;

    private CharacterMotor _motor = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _motor = GameObject.AddComponent<CharacterMotor>();
        _motor.InitVEComponent();
        _motor.stepOverHeight = StepOver;
        _motor.inputGravity = Gravity;
        _motor.isCarried = static () => PlayersManager.activeLocalPlayer is { IsSitDown: true };
    }

    protected override void Follow(PlayerBase owner)
    {
        var direction = HasModel ? Approach(owner) : Vector3.Zero;
        // No motor moves while he sits, and the speed of its last step would keep its legs going.
        Pose(owner, owner.IsSitDown ? 0 : _motor.velocityDirection.Length(), direction);
        Steer(owner, direction);
    }

    /// <summary>Answers the way to go; zero if there is none.</summary>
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
