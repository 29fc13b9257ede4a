namespace VoxelEngine;

/// <summary>Flies in all directions alike. It is switched on and off by the owner of the body.</summary>
public sealed class CharacterFlyingMotor : CharacterSubMotor
{
    private const float Acceleration = 20, Speed = 6;

    /// <summary>From -1, down, to 1, up.</summary>
    public float inputVerticalMove;

    protected override Vector3 Accelerate(Map map, Vector3 velocity)
    {
        var direction = inputMoveDirection with { Y = inputVerticalMove };
        return VEMath.MoveTowards(velocity, direction * Speed, Acceleration * CharacterMotor.StepTime);
    }
}
