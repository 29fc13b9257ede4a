namespace Quorvanel;

/// <content>
/// Replays the player's actions at their original intervals, delayed by one state message. Edits of the map are not among them:
/// <see cref="RoomEdits"/> applies them at once.
/// </content>
public sealed partial class RemotePlayer
{
    /// <summary>The maximum number of waiting actions. Only a flood of messages exceeds it, and is then cut off.</summary>
    private const int MaxQueuedActions = 4096;

    /// <summary>
    /// The maximum number of actions that are replayed in a second, and at once after a pause. The others wait.
    /// </summary>
    private const float ActionsPerSecond = 120, MaxBurstActions = 240;

    /// <summary>The waiting actions, and whether the player was the room's master when they arrived.</summary>
    private readonly Queue<(NetworkMsgPlayerAction Action, bool IsFromMaster)> _actions = [];

    private float _allowance;

    /// <summary>
    /// Returns whether the local player has been revived since an action. Actions come late if the master's game or the own one has
    /// been blocked.
    /// </summary>
    public bool IsFromBeforeRevival(NetworkMsgPlayerAction action) => _clockStart + action.occurredTime < Local.RevivalTime;

    /// <summary>Replays the remaining actions of the game, before the player is removed.</summary>
    public void FinishActions()
    {
        while (_actions.TryDequeue(out var queued))
        {
            if (queued.Action is NetworkMsgPlayerLogicRelated)
                TryReplay(queued.Action, queued.IsFromMaster);
        }
    }

    private void CleanActions()
    {
        _actions.Clear();
        _clockStart = double.PositiveInfinity;
        _allowance = MaxBurstActions;
    }

    private void QueueActions(NetworkMsgPlayerRegularData state, bool isMaster)
    {
        _lapsedTime = state.lapsedTime;
        foreach (var action in state.actions)
        {
            if (action is NetworkMsgPlayerLogicRelated related)
                (related.isFromLiving, related.isFromMaster) = (IsAlive, isMaster);
            if (action != null && !RoomEdits.IsOrdered(action) && !MovesGroundItem(action, isMaster) && _actions.Count < MaxQueuedActions)
                _actions.Enqueue((action, isMaster));
        }
    }

    /// <summary>
    /// Handles actions with items on the ground at once, in the order of the messages. All members then agree on who has an item.
    /// </summary>
    private bool MovesGroundItem(NetworkMsgPlayerAction action, bool isMaster)
    {
        if (action is not (NetworkMsgPlayerDropItem or NetworkMsgPlayerServerPickItem))
            return false;
        var ground = NetworkRoom.logic is { status: GameStatus.Playing, items_system: { } items } ? items.ground : null;
        if (action is NetworkMsgPlayerDropItem drop)
            ground?.OnDropped(identify!, _remotePosition, drop);
        else if (isMaster)
            ground?.OnPicked((NetworkMsgPlayerServerPickItem)action);
        return true;
    }

    private void ReplayDueActions()
    {
        _lapsedTime += Time.Delta;
        _allowance = MathF.Min(_allowance + ActionsPerSecond * Time.Delta, MaxBurstActions);
        while (_allowance >= 1 && _actions.TryPeek(out var next) && next.Action.occurredTime <= _lapsedTime)
        {
            _actions.Dequeue();
            _allowance--;
            TryReplay(next.Action, next.IsFromMaster);
        }
    }

    /// <summary>Replays an action. If it fails, the others still take place, and a player who leaves is still removed.</summary>
    private void TryReplay(NetworkMsgPlayerAction action, bool isFromMaster)
    {
        try
        {
            Replay(action, isFromMaster);
        }
        catch (Exception failure)
        {
            Log.Error($"A {action.GetType().Name} of {identify} failed: {failure}");
        }
    }

    private void Replay(NetworkMsgPlayerAction action, bool isFromMaster)
    {
        switch (action)
        {
            case NetworkMsgPlayerUpdatePet pet:
                Pet.remotePosition = pet.Position;
                break;
            case NetworkMsgPlayerUpdateStatistics statistics:
                ping = statistics.ping;
                break;
            case NetworkMsgPlayerChat chat:
                ShowChat(chat);
                break;
            case NetworkMsgPlayerLogicRelated related when related.game == NetworkRoom.room?.game:
                NetworkRoom.logic?.HandleLogicRelatedAction(this, related);
                break;
            case NetworkMsgPlayerStartDrive drive when IsNewRide(drive):
                PutOnRailCart(drive.cart ?? "", drive.block_pos, drive.direction);
                break;
            case NetworkMsgPlayerStopDrive stop:
                PutOffRailCart(stop.stop_position);
                break;
            case NetworkMsgPlayerKickPlayer kick when kick.be_kicked_player == Local.identify:
                RemoveLocalPlayer();
                break;
            case NetworkMsgPlayerFriendRequest request when request.request_friend_id == Local.identify
                && !RoomSession.Current.FriendRequests.Contains(identify!):
                RoomSession.Current.FriendRequests.Enqueue(identify!);
                break;
            case NetworkMsgPlayerFriendResponse response when response.friend_id == Local.identify && hasRequestFriend:
                hasRequestFriend = false;
                SocialManager.AddFriend(this);
                PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("become_friend", nickName)]);
                break;
            case var _ when !IsOutOfSight:
                ReplayInSight(action, isFromMaster);
                break;
        }
    }

    private void ReplayInSight(NetworkMsgPlayerAction action, bool isFromMaster)
    {
        switch (action)
        {
            case NetworkMsgPlayerActionAnimation animation:
                tpvController.Avatar.Attack(animation.type);
                break;
            case NetworkMsgPlayerActionBlockDust dust:
                ParticlesManager.instance.SpawnBlockDustParticle(
                    MapsManager.activedMap, dust.blockPos, dust.normal, dust.blockId, dust.blockCategory);
                break;
            case NetworkMsgPlayerActionFire shot:
                AmmosManager.LaunchAmmo(shot, this);
                break;
            case NetworkMsgPlayerActionAttack attack when !IsFromBeforeRevival(attack):
                ReplayAttack(attack);
                break;
            case NetworkMsgPlayerPlayEmotion emotion when !IsSitDown && !IsKilled:
                tpvController.PlayEmotion(emotion.id, emotion.looped);
                break;
            case NetworkMsgPlayerStopEmotion when !IsKilled:
                tpvController.StopEmotion(sendMessage: false);
                break;
            case NetworkMsgPlayerPlayEmoji sign when EmojisManager.GetEmoji(sign.id) is { } emoji:
                tpvController.PlayEmoji(emoji);
                break;
            case NetworkMsgPlayerPlayFirework show:
                FireworksManager.PlayFireworks(show);
                break;
            case NetworkMsgPlayerAdvancedOperation { action_id: BlockOperations.SitDown } sitting:
                TakeSeat(sitting);
                break;
            case NetworkMsgPlayerAdvancedOperation { action_id: BlockOperations.RefuseSeat } refusal when isFromMaster:
                HandleRefusedSeat(refusal.action_content);
                break;
        }
    }

    /// <summary>
    /// Returns whether a ride in a cart starts here. Otherwise, the player rides on another map or as a ghost, or the ride is
    /// already shown: it is sent again for each new player on the map, and then starts where no cart can be placed.
    /// </summary>
    private bool IsNewRide(NetworkMsgPlayerStartDrive drive) => !isUnseen && standOnMap == Local.standOnMap
        && !(isOnRail && MapsManager.activedMap is { } map && !ItemCartsManager.CanPutCart(map, drive.block_pos, out _));

    private void ShowChat(NetworkMsgPlayerChat chat)
    {
        if (!muteOn && !VEPlayerData.Settings.MuteChat && chat.ToColoredText() is { } line)
            PanelHUD.Instance.messages.AddChatMessage(nickName, line);
    }

    /// <summary>Shows an attack, which only causes damage during a round.</summary>
    public void ReplayAttack(NetworkMsgPlayerActionAttack attack)
    {
        if (attack.playerId != Local.identify)
            PlayersManager.GetRemotePlayer(attack.playerId)?.OnHitted(this, attack.hitPos, attack.hitNormal);
        else if (NetworkRoom.logic is { status: GameStatus.Playing } logic && logic.AreEnemies(this, Local))
            Local.ReceiveAttack(this, attack, logic.GetProtection());
    }

    private void RemoveLocalPlayer()
    {
        if (identify == NetworkRoom.room?.creatorId)
            OnlineRoomScene.Instance?.LeaveRoomForBeKicked();
    }
}
