namespace VoxelEngine;

/// <summary>Moves a flying character. The owner of the character switches it on and off.</summary>
public sealed class CharacterFlyingMotor : CharacterSubMotor
{
    private const float Acceleration = 20, Speed = 6;

    /// <summary>The vertical movement, from -1 for down to 1 for up.</summary>
    public float inputVerticalMove;

    protected override Vector3 Accelerate(Map map, Vector3 velocity)
    {
        var direction = inputMoveDirection with { Y = inputVerticalMove };
        return VEMath.MoveTowards(velocity, direction * Speed, Acceleration * CharacterMotor.StepTime);
    }
}
