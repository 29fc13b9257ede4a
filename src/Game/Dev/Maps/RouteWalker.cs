namespace Quorvanel;

/// <summary>
/// Moves a simulated player along a route through the shown map, with the game's real player physics but without any time
/// passing. Doors on the route are removed.
/// </summary>
internal static class RouteWalker
{
    private const float Speed = 2.5f, JumpHeight = 0.7f, Gravity = 20;
    private const int MaxStepsPerCell = 300;

    /// <returns>The first foothold that the player could not reach; null if the whole route works.</returns>
    public static Foothold? Walk(IReadOnlyList<Foothold> route)
    {
        var map = MapsManager.activedMap!;
        foreach (var pos in route.SelectMany(place => new[] { place.Cell + Vector3i.up, place.Cell + Vector3i.up * 2 }))
        {
            if (map.GetBlock(pos).block is DoorBlock or FenceGateBlock)
                map.SetBlock(pos, DataBlock.empty);
        }

        var motor = new GameObject("Walker").AddComponent<CharacterMotor>();
        motor.UpdateCollider(1.65f, 0.32f, ignore_height: false);
        motor.inputGravity = Gravity;
        motor.inputJumpHeight = JumpHeight;
        motor.inputTargetSpeed = Speed;
        motor.swimmingMotor.inputEmersion = true;
        motor.position = route[0].Feet;
        var missed = route.SkipWhile(place => WalkTo(motor, place.Feet)).Cast<Foothold?>().FirstOrDefault();
        motor.GameObject.Destroy();
        return missed;
    }

    private static bool WalkTo(CharacterMotor motor, Vector3 goal)
    {
        for (var step = 0; step < MaxStepsPerCell; step++)
        {
            var way = goal - motor.position;
            var ahead = way with { Y = 0 };
            var isLevel = MathF.Abs(way.Y) < 0.6f || motor.swimmingMotor.IsInWater();
            if (isLevel && ahead.Length() < (motor.isLaddering ? 0.45f : 0.25f))
                return true;
            var heading = VEMath.Normalize(ahead);
            motor.inputMoveDirection = motor.swimmingMotor.inputMoveDirection = motor.ladderingMotor.inputMoveDirection = heading;
            motor.ladderingMotor.inputVerticalMove = way.Y < -0.2f ? -1 : 1;
            motor.inputJump = way.Y > 0.3f && step > 5 && Vector3.Dot(motor.velocityDirection, heading) < Speed / 4;
            motor.PhysicsUpdate();
        }
        return false;
    }
}
