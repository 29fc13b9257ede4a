namespace VoxelEngine;

/// <summary>
/// A way of moving other than on foot. While it is enabled, the <see cref="CharacterMotor"/> leaves the body to it.
/// </summary>
public abstract class CharacterSubMotor : VEComponent
{
    /// <summary>Where to go, with a length of 1 or 0.</summary>
    public Vector3 inputMoveDirection;

    internal CharacterMotor Owner { get; set; } = null!;

    protected virtual float stepOverHeight => CharacterMotor.StepOver;

    internal void Step(Map map) =>
        Owner.collider.Move(map, Accelerate(map, Owner.velocityDirection) * CharacterMotor.StepTime, stepOverHeight);

    /// <summary>The speed for this step, from that of the last one.</summary>
    protected abstract Vector3 Accelerate(Map map, Vector3 velocity);
}
