using Quorvanel;

namespace VoxelEngine;

/// <summary>Moves a swimming character, which sinks slowly and rises to the surface on demand.</summary>
public sealed class CharacterSwimmingMotor : CharacterSubMotor
{
    private const float Acceleration = 8, Speed = 4;
    private const float Gravity = 20, MaxVerticalSpeed = 5;
    private const float Drag = 0.98f;

    /// <summary>The buoyancy relative to gravity. It is greater for a character that does not move.</summary>
    private const float BuoyancyAtRest = 2.5f, BuoyancyAtSpeed = 1.7f;

    /// <summary>The maximum height of a bank, above the feet, that a rising swimmer can climb.</summary>
    private const float PullUpHeight = 1.3f;

    /// <summary>Whether to rise to the surface.</summary>
    public bool inputEmersion;

    protected override float stepOverHeight => inputEmersion ? PullUpHeight : Owner.stepOverHeight;

    /// <summary>Whether at least the feet are under water.</summary>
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
