namespace Quorvanel;

/// <content>Moves the player smoothly between the positions that arrive five times a second.</content>
public sealed partial class RemotePlayer
{
    /// <summary>
    /// The distance to the received position from which on the speed is multiplied by the factor in each frame.
    /// </summary>
    private const float CatchUpDistance = 8, CatchUpFactor = 10;

    private const float ArrivalDistanceSquared = 0.00001f;

    /// <summary>
    /// A walking player slows down this many seconds before the last known position, to this share of the speed at the least. If
    /// the next state message is late, the player is then still moving.
    /// </summary>
    private const float BrakingTime = 0.12f, MinSpeedShare = 0.25f;

    private const float HeadTurnRate = 14;

    /// <summary>The position of hidden players and pets.</summary>
    public static readonly Vector3 OutOfSight = new(0, 9999, 0);

    /// <summary>
    /// Whether the player is teleported to the received position in the next visible frame, instead of walking there.
    /// </summary>
    public bool instantMoveTo;

    private Vector3 _remotePosition;
    private Vector2 _remoteHeadDirection;

    /// <summary>Whether the player was walking according to the last state message.</summary>
    private bool _isWalking;

    /// <summary>The speed of falling between the last two state messages, which the received speed does not include.</summary>
    private float _fallSpeed;

    /// <summary>Whether the local player can't see this player, whose actions then have no visible effect either.</summary>
    public bool IsOutOfSight => isUnseen || isHidden || standOnMap == StandOnMapCategory.Invalid
        || standOnMap != Local.standOnMap || isOnVehicle && !Local.isOnVehicle;

    /// <summary>The position to which the player moves. A player who stands as a block is in the middle of its cell.</summary>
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

    /// <summary>
    /// Returns whether the player sits on a chair. If the moment of sitting down was not visible, the position tells: only
    /// sitting players are exactly in the middle of a chair.
    /// </summary>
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
        return _isWalking ? Math.Clamp(distance / BrakingTime, targetVelocity * MinSpeedShare, targetVelocity) : targetVelocity;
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
