using State = Quorvanel.NetworkMsgPlayerRegularData;

namespace Quorvanel;

/// <content>What the others in the room learn of him.</content>
public partial class LocalPlayer
{
    private const double StatisticsInterval = 10;

    /// <summary>He was put somewhere since his last state record.</summary>
    public bool isInstantMoving;

    private readonly State _regularData = new() { actions = [] };
    private readonly NetworkMsgPlayerRegularDataGame _regularDataGame = new();
    private double _next_time_update_statistics;
    private bool _isAppearanceDue;

    /// <summary>The ids of those who asked to be his friends, and have no answer yet.</summary>
    public Queue<string> addFriendRequests { get; } = [];

    /// <summary>How the others see him: the appearance that was sent last.</summary>
    public NetworkMsgPlayerAppearanceData? regularDataAppearance { get; private set; }

    public static bool IsDifferentAppearance(
        NetworkMsgPlayerAppearanceData? old_appearance, NetworkMsgPlayerAppearanceData? new_appearance) =>
        old_appearance == null || old_appearance != new_appearance;

    /// <summary>Lets the others in the room see what he did. Outside a room nothing is sent.</summary>
    public void AddNetworkMsgAction(NetworkMsgPlayerAction action)
    {
        if (action is ITimedEdit edit)
            NoteEdit(edit);
        QueueNetworkMsgAction(action);
    }

    protected virtual void QueueNetworkMsgAction(NetworkMsgPlayerAction action) => _regularData.AddNetworkMsgPlayerAction(action);

    /// <summary>It has been made here, and may be newer than what others are about to tell of the same cells.</summary>
    private void NoteEdit(ITimedEdit edit)
    {
        edit.roomTime = NetworkRoom.ServerTime;
        var cell = MapsManager.activedMap?.GetBlock(edit.position) ?? DataBlock.empty;
        var (min, max) = cell.block?.controller.GetCells(cell, edit.position) ?? (edit.position, edit.position);
        PlayersManager.remoteEdits.order.Note(edit, identify ?? "", standOnMap, min, max);
    }

    public void RegisterLogicRelatedAction(NetworkMsgPlayerLogicRelated action) => AddNetworkMsgAction(action);

    /// <summary>Says something, in the colours that he has chosen.</summary>
    public void AddChatMessage(string chatMessage)
    {
        var chat = NetworkMsgPlayerChat.InChosenColors(chatMessage);
        if (chat.ToColoredText() is { } line)
            Hud.messages.AddChatMessage(nickName, line);
        AddNetworkMsgAction(chat);
    }

    /// <summary>
    /// His state, to be sent now; null while he is on no map. It is always the same object, and whoever sends it empties
    /// its actions.
    /// </summary>
    public State? GetPlayerUpdatedData()
    {
        if (!active || standOnMap == StandOnMapCategory.Invalid)
            return null;
        var logic = NetworkRoom.logic;
        var status = logic?.status ?? GameStatus.Idle;

        _regularData.appearance = TakeChangedAppearance(logic?.OverridedAppearance() ?? appearance);
        WriteFlags(status);
        _regularData.lapsedTime = _lapsedTime;
        _lapsedTime = (float)Time.Real;
        _regularData.position = position;
        _regularData.headDirection = headDirection;
        _regularData.targetVelocity = targetVelocity;
        _regularData.equipedItem = Role.HidesHeldItem ? null : ItemsManager.ItemToStringId(equipedItem);
        _regularData.game_data = logic is { status: GameStatus.Playing or GameStatus.Summary } ? WriteGameData(logic) : null;
        if (_pet is { active: true, position: var pet })
            AddNetworkMsgAction(new NetworkMsgPlayerUpdatePet { pos_x = pet.X, pos_y = pet.Y, pos_z = pet.Z });
        return _regularData;
    }

    /// <summary>Puts his appearance into the next state record, changed or not.</summary>
    public void ResendAppearance() => _isAppearanceDue = true;

    /// <summary>Tells of the cart that he rides in, if any, for somebody who did not see him get in.</summary>
    public void ResendRide()
    {
        if (_cart != null)
            AddNetworkMsgAction(_cart.DescribeRide());
    }

    private void CleanNetworkState()
    {
        regularDataAppearance = _regularData.appearance = null;
        _regularData.actions.Clear();
        addFriendRequests.Clear();
        _next_time_update_statistics = 0;
        isInstantMoving = false;
    }

    private NetworkMsgPlayerAppearanceData? TakeChangedAppearance(NetworkMsgPlayerAppearanceData? shown)
    {
        if (!_isAppearanceDue && !IsDifferentAppearance(regularDataAppearance, shown))
            return null;
        _isAppearanceDue = false;
        // A copy, because games change the parts of an appearance in place.
        regularDataAppearance = shown == null ? null : shown with { };
        return regularDataAppearance;
    }

    private void WriteFlags(GameStatus status)
    {
        var diedBeforeRound = status is GameStatus.Idle or GameStatus.Counting && IsKilled && killedBy == identify;
        _regularData.SetByteValues(status, standOnMap, ladderDirection);
        _regularData.bool_values = (byte)(State.Badge
            | Bit(isUntouchable, State.UnTouchable)
            | Bit(isUnseen, State.Unseen)
            | Bit(isLaddering, State.Laddering)
            | Bit(isGrounding, State.Grounding)
            | Bit(isRunning, State.Running)
            | Bit(isSneaking, State.Sneaking)
            | Bit(isSwimming, State.Swimming));
        _regularData.bool_values2 = (byte)(Bit(VEPlayerData.Settings.ShareSkin, State.SharingSkins)
            | Bit(isOnVehicle, State.OnVehicle)
            | Bit(diedBeforeRound, State.DeadWaitingRoom)
            | Bit(isInstantMoving, State.InstantMove));
        isInstantMoving = false;

        static int Bit(bool isSet, byte bit) => isSet ? bit : 0;
    }

    private NetworkMsgPlayerRegularDataGame WriteGameData(LogicBase logic)
    {
        _regularDataGame.secondsLeft = (short)logic.timer.secondsLeft;
        _regularDataGame.teamId = (sbyte)teamId;
        _regularDataGame.killed = killed;
        _regularDataGame.deaded = deaded;
        _regularDataGame.killedBy = killedBy;
        _regularDataGame.gameRelatedData = logic.GetGameRelatedData();
        return _regularDataGame;
    }

    private void SendStatistics()
    {
        if (Time.Real < _next_time_update_statistics)
            return;
        _next_time_update_statistics = Time.Real + StatisticsInterval;
        if (NetworkLobby.IsConnected)
            AddNetworkMsgAction(new NetworkMsgPlayerUpdateStatistics { ping = short.CreateSaturating(NetworkRoom.Ping) });
    }

    /// <summary>He is asked about one stranger at a time. A friend who asks again gets his yes at once.</summary>
    private void RespondToFriendRequests()
    {
        while (addFriendRequests.Count > 0 && PanelsManager.GetShownPanel<PanelRequestFriend>() == null)
        {
            var id = addFriendRequests.Dequeue();
            if (PlayersManager.GetRemotePlayer(id) is not { } player)
                continue;
            if (!SocialManager.IsFriendByPlayerId(id))
            {
                PanelRequestFriend.Open(player);
                return;
            }
            SocialManager.UpdateFriend(player);
            AddNetworkMsgAction(new NetworkMsgPlayerFriendResponse { friend_id = id });
        }
    }
}
