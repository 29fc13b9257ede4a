using State = Quorvanel.NetworkMsgPlayerRegularData;

namespace Quorvanel;

/// <content>Sends the player's state and actions to the other members of the room.</content>
public partial class LocalPlayer
{
    private const double StatisticsInterval = 10;

    /// <summary>Whether the player was teleported since the last state message.</summary>
    public bool isInstantMoving;

    private readonly State _regularData = new() { actions = [] };
    private readonly NetworkMsgPlayerRegularDataGame _regularDataGame = new();
    private double _next_time_update_statistics;

    /// <summary>The appearance that was last sent to the other players.</summary>
    public NetworkMsgPlayerAppearanceData? regularDataAppearance { get; private set; }

    public static bool IsDifferentAppearance(
        NetworkMsgPlayerAppearanceData? old_appearance, NetworkMsgPlayerAppearanceData? new_appearance) =>
        old_appearance == null || old_appearance != new_appearance;

    /// <summary>Sends an action to the other members of the room. Outside a room this does nothing.</summary>
    public virtual void AddNetworkMsgAction(NetworkMsgPlayerAction action) => _regularData.AddNetworkMsgPlayerAction(action);

    public void RegisterLogicRelatedAction(NetworkMsgPlayerLogicRelated action) => AddNetworkMsgAction(action);

    /// <summary>Sends a chat message with the colours from the player's settings.</summary>
    public void AddChatMessage(string chatMessage)
    {
        var chat = NetworkMsgPlayerChat.InChosenColors(chatMessage);
        if (chat.ToColoredText() is { } line)
            Hud.messages.AddChatMessage(nickName, line);
        AddNetworkMsgAction(chat);
    }

    /// <summary>
    /// Returns the state to send now, or null if the player is on no map. It is always the same object, and the caller clears its
    /// actions after sending.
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

    /// <summary>Sends the player's current ride in a cart again, for players who did not see its start.</summary>
    public void ResendRide()
    {
        if (_cart != null)
            AddNetworkMsgAction(_cart.DescribeRide());
    }

    private void CleanNetworkState()
    {
        regularDataAppearance = _regularData.appearance = null;
        _regularData.actions.Clear();
        _next_time_update_statistics = 0;
        isInstantMoving = false;
    }

    private NetworkMsgPlayerAppearanceData? TakeChangedAppearance(NetworkMsgPlayerAppearanceData? shown)
    {
        if (!IsDifferentAppearance(regularDataAppearance, shown))
            return null;
        // The appearance is copied, because games change its properties in place.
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
        _regularDataGame.condition = logic.DescribeCondition();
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
}
