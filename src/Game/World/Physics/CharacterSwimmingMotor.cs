using Quorvanel;

namespace VoxelEngine;

/// <summary>Sinks slowly, and rises to the surface while the swimmer wants to.</summary>
public sealed class CharacterSwimmingMotor : CharacterSubMotor
{
    private const float Acceleration = 8, Speed = 4;
    private const float Gravity = 20, MaxVerticalSpeed = 5;
    private const float Drag = 0.98f;

    /// <summary>Water carries a body at rest better than one that swims along.</summary>
    private const float BuoyancyAtRest = 2.5f, BuoyancyAtSpeed = 1.7f;

    /// <summary>How high above his feet a swimmer who comes up can pull himself onto the bank.</summary>
    private const float PullUpHeight = 1.3f;

    /// <summary>Whether to come up.</summary>
    public bool inputEmersion;

    protected override float stepOverHeight => inputEmersion ? PullUpHeight : Owner.stepOverHeight;

    /// <summary>Whether as much as the feet are in the water.</summary>
    public bool IsInWater() => MapsManager.activedMap is { } map && GetWaterLevel(map) > 0;

    protected override Vector3 Accelerate(Map map, Vector3 velocity)
    {
        velocity.Y *= Drag;
        var target = inputMoveDirection * Speed;
        velocity = VEMath.MoveTowards(velocity, target with { Y = velocity.Y }, Acceleration * CharacterMotor.StepTime);
        velocity.Y = MathF.Max(velocity.Y - Gravity * CharacterMotor.StepTime, -MaxVerticalSpeed);
        if (!inputEmersion)
            return velocity;

        var level = GetWaterLevel(map);
        var pace = MathF.Min((velocity with { Y = 0 }).Length() / Speed, 1);
        var lift = level * level * Gravity * float.Lerp(BuoyancyAtRest, BuoyancyAtSpeed, pace);
        velocity.Y = MathF.Min(velocity.Y + lift * CharacterMotor.StepTime, MaxVerticalSpeed);
        return velocity;
    }

    private float GetWaterLevel(Map map) => map.GetWaterLevel(position, Owner.collider.height);
}
