namespace Quorvanel;

/// <content>
/// Moves the player smoothly. From the positions that arrive five times a second follows where the player should be now, and the
/// figure follows that place.
/// </content>
public sealed partial class RemotePlayer
{
    /// <summary>
    /// The seconds by which the figure is behind the expected position. A player who stops is then not shown beyond that place.
    /// </summary>
    private const float Delay = (float)MsgUpdatePlayer.Interval;

    /// <summary>The maximum number of blocks by which a falling figure is behind, because only the ground stops it.</summary>
    private const float MaxLag = 1.2f;

    /// <summary>The seconds for which a player is expected to go on moving without another state message.</summary>
    private const double MaxForesight = 2 * MsgUpdatePlayer.Interval;

    /// <summary>The speed, in blocks a second, from which on a movement was a jump that does not go on.</summary>
    private const float MaxVelocity = 20;

    /// <summary>The minimum speed of a figure that is not yet where it should be.</summary>
    private const float MinSpeed = 1;

    /// <summary>The seconds by which the estimate of the other clock may grow with each state message.</summary>
    private const double ClockDrift = 0.004;

    private const float HeadTurnRate = 14;

    /// <summary>The position of hidden players and pets.</summary>
    public static readonly Vector3 OutOfSight = new(0, 9999, 0);

    /// <summary>
    /// Whether the player is teleported to the received position in the next visible frame, instead of walking there.
    /// </summary>
    public bool instantMoveTo;

    private Vector3 _remotePosition;
    private Vector2 _remoteHeadDirection;

    /// <summary>The expected velocity until the next state message, and the last one that was measured.</summary>
    private Vector3 _remoteVelocity, _measuredVelocity;

    /// <summary>The game time at which the player was at the received position.</summary>
    private double _remoteTime;

    /// <summary>
    /// The game time here when the player's clock showed 0, according to the state message that arrived fastest.
    /// </summary>
    private double _clockStart;

    /// <summary>Whether the local player can't see this player, whose actions then have no visible effect either.</summary>
    public bool IsOutOfSight => isUnseen || isHidden || standOnMap == StandOnMapCategory.Invalid
        || standOnMap != Local.standOnMap || isOnVehicle && !Local.isOnVehicle;

    /// <summary>The position to which the player moves. A player who stands as a block is in the middle of its cell.</summary>
    private Vector3 Destination => appearance is NetworkMsgPlayerAppearanceStaticBlock standing
        ? standing.blockPos + new Vector3(0.5f, 0, 0.5f)
        : Foresee((float)Math.Clamp(Time.Game - _remoteTime, 0, MaxForesight));

    private void LeaveSight()
    {
        position = OutOfSight;
        velocity = 0;
        instantMoveTo = true;
        tpvController.RemoveShadow();
    }

    /// <param name="seconds">The seconds since the player was at the received position.</param>
    private Vector3 Foresee(float seconds)
    {
        var place = _remotePosition + _remoteVelocity * seconds;
        if (_remoteVelocity.Y >= 0 || MapsManager.activedMap is not { } map)
            return place;
        var drop = MathF.Max(-_remoteVelocity.Y * Delay - MaxLag, 0) - _remoteVelocity.Y * seconds;
        var free = drop;
        MapRaycast.Raycast(map, new Ray(_remotePosition, -Vector3.UnitY), ref free);
        return place with { Y = _remotePosition.Y - MathF.Min(drop, free) };
    }

    private void FollowRemotePosition()
    {
        if (instantMoveTo)
            JumpToDestination();
        var (start, end) = (position, Destination);
        if (!isOnRail)
            position = VEMath.MoveTowards(start, end, MathF.Max(Vector3.Distance(start, end) / Delay, MinSpeed) * Time.Delta);
        velocityDirection = position == start ? Vector3.Zero : (position - start) / Time.Delta;
        velocity = velocityDirection.Length();
        if (IsSitDown && velocityDirection != Vector3.Zero)
            StandUpFromChair(velocityDirection);
        TurnHead();
    }

    private void JumpToDestination()
    {
        instantMoveTo = false;
        _remoteVelocity = Vector3.Zero;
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

    /// <param name="received">The player's position.</param>
    /// <param name="previousTime">The time of the previous state message, on the player's clock.</param>
    private void TakePosition(Vector3 received, double previousTime)
    {
        var time = previousTime + MsgUpdatePlayer.Interval;
        _clockStart = Math.Min(_clockStart + ClockDrift, Time.Game - time);
        _remoteTime = _clockStart + time;
        var velocity = (received - _remotePosition) / (float)MsgUpdatePlayer.Interval;
        if (velocity.Length() >= MaxVelocity)
            velocity = Vector3.Zero;
        // A falling player gets faster.
        var gain = isGrounding || velocity.Y >= 0 ? 0 : MathF.Min(velocity.Y - _measuredVelocity.Y, 0);
        _remoteVelocity = velocity + Vector3.UnitY * gain;
        _measuredVelocity = velocity;
        _remotePosition = received;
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
