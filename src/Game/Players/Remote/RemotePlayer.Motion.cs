namespace Quorvanel;

/// <content>Five places a second become a steady walk.</content>
public sealed partial class RemotePlayer
{
    /// <summary>From this far behind, his speed grows by the factor in every frame.</summary>
    private const float CatchUpDistance = 8, CatchUpFactor = 10;

    private const float ArrivalDistanceSquared = 0.00001f;

    /// <summary>
    /// A walker who is less than these seconds from his last known place slows down, to this share of his speed at the
    /// least: a record that comes late then finds him still walking.
    /// </summary>
    private const float BrakingTime = 0.12f, SlowestShare = 0.25f;

    private const float HeadTurnRate = 14;

    /// <summary>Where players and pets wait who are not to be seen.</summary>
    public static readonly Vector3 OutOfSight = new(0, 9999, 0);

    /// <summary>The next frame in which he is seen puts him at his place, and he does not walk there.</summary>
    public bool instantMoveTo;

    private Vector3 _remotePosition;
    private Vector2 _remoteHeadDirection;

    /// <summary>Whether he was on his way when he sent his last record, and is followed at his own pace.</summary>
    private bool _isWalking;

    /// <summary>How fast he went down between his last two records. The speed that he tells is only that of his legs.</summary>
    private float _fallSpeed;

    /// <summary>Whether he is neither drawn nor able to touch what the local player sees.</summary>
    public bool IsOutOfSight => isUnseen || isHidden || standOnMap == StandOnMapCategory.Invalid
        || standOnMap != Local.standOnMap || isOnVehicle && !Local.isOnVehicle;

    /// <summary>Who stands as a block stands in the middle of its cell.</summary>
    private Vector3 Destination => appearance is NetworkMsgPlayerAppearanceStaticBlock standing
        ? standing.blockPos + new Vector3(0.5f, 0, 0.5f)
        : _remotePosition;

    private void LeaveSight()
    {
        position = OutOfSight;
        velocity = 0;
        instantMoveTo = true;
        tpvController.RemoveShadow();
    }

    private void FollowRemotePosition()
    {
        if (instantMoveTo)
            JumpToDestination();
        var start = position;
        var distanceSquared = Vector3.DistanceSquared(start, Destination);
        if (distanceSquared >= ArrivalDistanceSquared && !isOnRail)
        {
            var speed = MathF.Max(ChooseSpeed(MathF.Sqrt(distanceSquared)), _fallSpeed);
            position = VEMath.MoveTowards(start, Destination, speed * Time.Delta);
        }
        velocityDirection = position == start ? Vector3.Zero : (position - start) / Time.Delta;
        velocity = velocityDirection.Length();
        if (IsSitDown && velocityDirection != Vector3.Zero)
            StandUpFromChair(velocityDirection);
        TurnHead();
    }

    private void JumpToDestination()
    {
        instantMoveTo = false;
        position = Destination;
        headDirection = _remoteHeadDirection;
        RestartFall();
        if (IsSitDown == IsOnSeat())
            return;
        IsSitDown = !IsSitDown;
        RefreshPlayerModel();
    }

    /// <summary>Who sat down unseen is known by his place: only a sitter gets into the middle of a chair.</summary>
    private bool IsOnSeat() => MapsManager.activedMap?.GetBlock(FeetCell).block is ChairBlock
        && (IsSitDown || CanSitDown && !IsKilled && position == FeetCell + new Vector3(0.5f, 0, 0.5f));

    private float ChooseSpeed(float distance)
    {
        if (targetVelocity <= 0)
            targetVelocity = VEConfiguration.moveSpeed;
        if (distance >= CatchUpDistance)
        {
            targetVelocity *= CatchUpFactor;
            _isWalking = false;
        }
        return _isWalking ? Math.Clamp(distance / BrakingTime, targetVelocity * SlowestShare, targetVelocity) : targetVelocity;
    }

    private void TurnHead()
    {
        var now = headDirection;
        var turn = _remoteHeadDirection - now;
        var shortest = new Vector2(MathF.IEEERemainder(turn.X, 360), MathF.IEEERemainder(turn.Y, 360));
        if (!VEMath.IsZero(shortest.LengthSquared()))
            headDirection = now + shortest * MathF.Min(1, HeadTurnRate * Time.Delta);
    }
}
