using Quorvanel;

namespace VoxelEngine;

/// <summary>Climbs ladders: up, down and sideways along the wall, and off it at both ends.</summary>
public sealed class CharacterLadderingMotor : CharacterSubMotor
{
    private const float Acceleration = 8, Speed = 1.2f;

    /// <summary>How far from the wall a body still holds on, and where it hangs, as shares of the cell.</summary>
    private const float FarthestFromWall = 0.8625f, DistanceFromWall = 0.4625f;

    /// <summary>From -1, down, to 1, up.</summary>
    public float inputVerticalMove;

    /// <summary>Away from the wall of the ladder that the body holds on to.</summary>
    public BlockDirection ladderDirection { get; private set; }

    /// <summary>Whether a ladder is in reach, at the feet or above them. Who comes to one is pulled close to it.</summary>
    public bool IsOnLadder()
    {
        if (MapsManager.activedMap is not { } map)
            return false;
        var feet = Vector3i.Floor(position);
        if (!IsInReach(map, feet) && !IsInReach(map, feet + Vector3i.up))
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
            // Who looks away from the wall at either end walks off, and does not climb behind his back.
            target = inputMoveDirection;
        else if (inputVerticalMove != 0 && !GoesOn(map, 0.5f * MathF.Sign(inputVerticalMove)))
            // Off the ladder: over the edge above, or backwards onto the ground.
            target -= outward * MathF.Sign(inputVerticalMove);
        else if (inputVerticalMove < 0)
            // Who backs over the edge above takes hold, and does not fall past the ladder.
            velocity -= outward * Vector3.Dot(velocity, outward);
        return VEMath.MoveTowards(velocity, target * Speed, Acceleration * CharacterMotor.StepTime);
    }

    private bool GoesOn(Map map, float up) => IsLadder(map.GetBlock(Vector3i.Floor(position + new Vector3(0, up, 0))));

    private static bool IsLadder(DataBlock cell) => cell.blockID is BlockId.Ladder or BlockId.Ladder3D;

    private bool IsInReach(Map map, Vector3i pos)
    {
        var cell = map.GetBlock(pos);
        if (!IsLadder(cell))
            return false;
        ladderDirection = cell.direction;
        return GetDistanceFromWall() <= FarthestFromWall;
    }

    /// <summary>From the wall behind the ladder, within the cell.</summary>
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
