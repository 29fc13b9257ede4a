namespace VoxelEngine;

/// <summary>
/// Moves a character in another way than on foot. While it is enabled, <see cref="CharacterMotor"/> leaves the movement to it.
/// </summary>
public abstract class CharacterSubMotor : VEComponent
{
    /// <summary>The direction to move in, with a length of 1 or 0.</summary>
    public Vector3 inputMoveDirection;

    internal CharacterMotor Owner { get; set; } = null!;

    protected virtual float stepOverHeight => CharacterMotor.StepOver;

    internal void Step(Map map) =>
        Owner.collider.Move(map, Accelerate(map, Owner.velocityDirection) * CharacterMotor.StepTime, stepOverHeight);

    /// <summary>Returns the speed for this step, based on that of the last one.</summary>
    protected abstract Vector3 Accelerate(Map map, Vector3 velocity);
}
