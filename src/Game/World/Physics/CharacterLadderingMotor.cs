using Quorvanel;

namespace VoxelEngine;

/// <summary>Moves a character on a ladder: up, down and sideways along the wall, and off the ladder at both ends.</summary>
public sealed class CharacterLadderingMotor : CharacterSubMotor
{
    private const float Acceleration = 8, Speed = 1.2f;

    /// <summary>
    /// The maximum distance from the wall for holding on to the ladder, and the distance while
    /// climbing, as shares of the cell.
    /// </summary>
    private const float MaxDistanceFromWall = 0.8625f, DistanceFromWall = 0.4625f;

    /// <summary>The vertical movement, from -1 for down to 1 for up.</summary>
    public float inputVerticalMove;

    /// <summary>The direction that the ladder faces, away from its wall.</summary>
    public BlockDirection ladderDirection { get; private set; }

    /// <summary>
    /// Whether there is a ladder at the character's feet or in the cell above. A character that has just
    /// reached one is pulled close to it.
    /// </summary>
    public bool IsOnLadder()
    {
        if (MapsManager.activedMap is not { } map)
            return false;
        var feet = Vector3i.Floor(position);
        if (!IsWithinGrasp(map, feet) && !IsWithinGrasp(map, feet + Vector3i.up))
            return false;
        if (IsEnabled)
            return true;
        position += ladderDirection.ToVector3i() * (DistanceFromWall - GetDistanceFromWall());
        inputMoveDirection = Vector3.Zero;
        inputVerticalMove = 0;
        return true;
    }

    protected override Vector3 Accelerate(Map map, Vector3 velocity)
    {
        Vector3 outward = ladderDirection.ToVector3i();
        var away = Vector3.Dot(inputMoveDirection, outward);
        var target = inputMoveDirection - outward * away;
        target.Y = inputVerticalMove;
        if (inputVerticalMove > 0 && away > 0 && !(GoesOn(map, 0.5f) && GoesOn(map, -0.5f)))
            // At either end of the ladder, a character that moves away from the wall walks off instead of climbing on.
            target = inputMoveDirection;
        else if (inputVerticalMove != 0 && !GoesOn(map, 0.5f * MathF.Sign(inputVerticalMove)))
            // Leave the ladder: over the edge at the top, or backwards onto the ground.
            target -= outward * MathF.Sign(inputVerticalMove);
        else if (inputVerticalMove < 0)
            // A character that steps backwards over the edge at the top grabs the ladder instead of falling past it.
            velocity -= outward * Vector3.Dot(velocity, outward);
        return VEMath.MoveTowards(velocity, target * Speed, Acceleration * CharacterMotor.StepTime);
    }

    private bool GoesOn(Map map, float up) => IsLadder(map.GetBlock(Vector3i.Floor(position + new Vector3(0, up, 0))));

    private static bool IsLadder(DataBlock cell) => cell.blockID is BlockId.Ladder or BlockId.Ladder3D;

    private bool IsWithinGrasp(Map map, Vector3i pos)
    {
        var cell = map.GetBlock(pos);
        if (!IsLadder(cell))
            return false;
        ladderDirection = cell.direction;
        return GetDistanceFromWall() <= MaxDistanceFromWall;
    }

    /// <summary>Returns the distance from the wall behind the ladder, within the cell.</summary>
    private float GetDistanceFromWall()
    {
        var inCell = position - Vector3i.Floor(position);
        return ladderDirection switch
        {
            BlockDirection.Forward => inCell.Z,
            BlockDirection.Backward => 1 - inCell.Z,
            BlockDirection.Right => inCell.X,
            _ => 1 - inCell.X,
        };
    }
}
