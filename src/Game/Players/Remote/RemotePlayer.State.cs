namespace Quorvanel;

/// <content>Applies the player's state messages.</content>
public sealed partial class RemotePlayer
{
    private const string CraftedWeaponPrefix = "CW_";
    private const float RespawnEffectHeight = 3;

    /// <summary>Whether the player's name tag has a badge.</summary>
    public bool isVip;

    private bool _shareSkins;

    /// <summary>The id of the held item in the last state message.</summary>
    private string? _heldItemId;

    /// <param name="isMaster">Whether the player is the room's master, whose state of the round applies to all.</param>
    /// <param name="regularData">The state, which is already validated.</param>
    public void SetPlayerUpdatedData(bool isMaster, NetworkMsgPlayerRegularData regularData)
    {
        var game = regularData.game_data;
        if (isMaster)
            NetworkRoom.logic?.FollowMaster(regularData.Status, game?.secondsLeft);
        // What a player's first state tells has happened before that player or the local one joined.
        var isNews = standOnMap != StandOnMapCategory.Invalid;
        var hasChangedMap = regularData.StandOnMap != standOnMap;
        var wasKilled = IsKilled;

        standOnMap = regularData.StandOnMap;
        instantMoveTo |= hasChangedMap || regularData.IsInstantMove;
        if (hasChangedMap && standOnMap == Local.standOnMap)
            Local.ResendRide();
        if (game != null)
            TakeScore(game, isNews);
        TakeMovement(regularData);
        _shareSkins = regularData.IsSharingSkins;
        isVip = regularData.HasBadge;
        if (regularData.appearance is { } look)
            CompareAppearance(look);
        TakeHeldItem(regularData.equipedItem);
        QueueActions(regularData, isMaster);
        TakeKiller(game != null ? game.killedBy : regularData.IsDeadWaitingRoom ? identify : null, isNews);
        UpdateHUD();
        var hasAppeared = (hasChangedMap || wasKilled && !IsKilled) && !IsOutOfSight;
        if (hasAppeared && !CloseViewer.IsInside(_remotePosition, RespawnEffectHeight))
            NetworkRoom.logic?.PlayRespawnEffect(this, _remotePosition);
    }

    private void TakeScore(NetworkMsgPlayerRegularDataGame game, bool isNews)
    {
        teamId = game.teamId;
        deaded = game.deaded;
        if (isNews && game.killed > killed)
            NetworkRoom.logic?.OnPlayerKillEnemies(identify!, game.killed - killed);
        killed = game.killed;
        if (standOnMap == StandOnMapCategory.Game && game.condition is { } condition)
            NetworkRoom.logic?.Conditions[identify!] = condition;
        // Kills may also arrive while the player waits on another map.
        NetworkRoom.logic?.Conditions.GetValueOrDefault(identify!)?.killed = killed;
    }

    private void TakeMovement(NetworkMsgPlayerRegularData state)
    {
        _remoteHeadDirection = state.headDirection;
        targetVelocity = state.targetVelocity;
        isOnVehicle = state.IsOnVehicle;
        isUntouchable = state.IsUnTouchable;
        isUnseen = state.IsUnseen;
        isLaddering = state.IsLaddering;
        ladderDirection = state.LadderDirection;
        isGrounding = state.IsGrounding;
        isRunning = state.IsRunning;
        isSneaking = state.IsSneaking;
        isSwimming = state.IsSwimming;
        TakePosition(state.position, state.lapsedTime);
    }

    private void TakeHeldItem(string? id)
    {
        if (id == _heldItemId)
            return;
        _heldItemId = id;
        RefreshPlayerModelItem(FindHeldItem());
    }

    private VEItem? FindHeldItem() => _heldItemId?.StartsWith(CraftedWeaponPrefix, StringComparison.Ordinal) == true
        ? _crafted.Weapon
        : ItemsManager.StringIdToItem(_heldItemId);

    /// <param name="killer">The id of the killer; empty while the player is alive.</param>
    /// <param name="isNews">Whether a death has to be counted and announced.</param>
    private void TakeKiller(string? killer, bool isNews)
    {
        if ((killer ?? "") == (killedBy ?? ""))
            return;
        var wasKilled = IsKilled;
        killedBy = killer;
        instantMoveTo = true;
        if (!IsKilled)
            RefreshPlayerModel();
        else if (!wasKilled)
            Die(killer!, isNews);
    }

    private void Die(string killer, bool isNews)
    {
        if (isNews)
            CountDeath(killer);
        // Also for a player who was dead before: the impostor game hides the dead.
        NetworkRoom.logic?.OnPlayerKillEnemy(killer, identify!);
        OnDead();
    }

    private void CountDeath(string killer)
    {
        if (killer == Local.identify)
        {
            Local.killed++;
            PanelHUD.Instance.messages.AddSystemMessage(VELocalization.Get("you_killed", nickName));
            NetworkRoom.logic?.OnPlayerKillEnemies(killer, 1);
        }
        else if (PlayersManager.GetRemotePlayer(killer) is { } other
            && GameRules.Current.DescribeKill(other, this) is { } message)
        {
            PanelHUD.Instance.messages.AddSystemMessage(message);
        }
    }
}
