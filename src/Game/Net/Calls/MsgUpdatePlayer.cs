namespace Quorvanel;

/// <summary>
/// Sends the states of players to all members. In a small room each member sends its state directly to all others. In a large one
/// the master collects the states, and sends them on in one batch.
/// </summary>
public static class MsgUpdatePlayer
{
    /// <summary>The seconds between two states of a player.</summary>
    public const double Interval = 0.2;

    private static Outbox Now => RoomSession.Current.Outbox;

    private static bool IsDirect => NetworkRoom.room is not { UsingImmediatelyNetworkMessage: false };

    private static bool IsRelay => !IsDirect && NetworkRoom.IsMasterClient;

    /// <summary>Sends all messages that are due. Called at the end of every frame in a room.</summary>
    public static void TriggerNetworkEvent()
    {
        try
        {
            if (Time.Real >= Now.NextLocalState)
                SendLocalState();
            FlushIfDue();
        }
        catch (Exception failure)
        {
            Log.Error($"The player's state could not be sent: {failure}");
        }
    }

    /// <param name="member">The sender, or null if the sender has left meanwhile.</param>
    /// <param name="state">The new state. If it causes an error, the other states are still processed.</param>
    public static void ProcessPlayerMessage(RoomMember? member, NetworkMsgPlayerRegularData state)
    {
        var id = member?.UserId ?? "";
        var isMaster = id == NetworkRoom.MasterClientId;
        if (PlayersManager.GetRemotePlayer(id) is not { } player)
        {
            SubmitEdits(id, isMaster, state);
            return;
        }
        try
        {
            player.SetPlayerUpdatedData(isMaster, state);
            if (state.game_data?.gameRelatedData is { Length: > 0 } data)
                NetworkRoom.logic?.SetGameRelatedData(id, data);
        }
        catch (InvalidDataException damage)
        {
            Log.Warning($"The game data of {id} was refused: {damage.Message}");
        }
        catch (Exception failure)
        {
            Log.Error($"A state of {id} failed: {failure}");
        }
    }

    public static void ProcessPlayersMessages(NetworkMsgPlayerMessages batch)
    {
        foreach (var (actorNumber, states) in batch.messages ?? [])
        {
            if (actorNumber == NetworkRoom.ActorId || states == null)
                continue;
            foreach (var state in states)
            {
                if (state != null)
                    ProcessPlayerMessage(NetworkRoom.GetPlayer(actorNumber), state);
            }
        }
    }

    internal static void OnMsgUpdatePlayerNow(RemoteCall call)
    {
        if (call.TryRead<NetworkMsgPlayerRegularData>(0, out var state))
            ProcessPlayerMessage(call.Sender, state);
    }

    internal static void OnMsgUpdatePlayerLater(RemoteCall call)
    {
        if (!IsRelay || !call.TryRead<NetworkMsgPlayerRegularData>(0, out var state))
            return;
        Now.States.AddMessage(call.Sender.ActorNumber, state);
        // The batch is sent as soon as it is full, so that a burst of states never makes it too large.
        FlushIfDue();
    }

    internal static void OnMsgUpdatePlayers(RemoteCall call)
    {
        if (call.TryRead<NetworkMsgPlayerMessages>(0, out var batch))
            ProcessPlayersMessages(batch);
    }

    private static void SendLocalState()
    {
        Now.NextLocalState = Time.Real + Interval;
        if (PlayersManager.localPlayer.GetPlayerUpdatedData() is not { } state)
            return;
        var bytes = Records.Encode(state);
        state.actions.Clear();
        if (IsDirect)
            RoomChannel.Send(nameof(OnMsgUpdatePlayerNow), CallTarget.Others, bytes);
        else
            RoomChannel.Send(nameof(OnMsgUpdatePlayerLater), CallTarget.Master, bytes);
    }

    private static void FlushIfDue()
    {
        if (!IsRelay || !Now.States.NeedSendMessages())
            return;
        try
        {
            RoomChannel.Send(nameof(OnMsgUpdatePlayers), CallTarget.Others, Records.EncodeLZ4(Now.States));
            ProcessPlayersMessages(Now.States);
        }
        finally
        {
            Now.States.ResetMessages();
        }
    }

    /// <summary>Applies changes to lasting maps, even if the sender is not known yet or has just left.</summary>
    private static void SubmitEdits(string senderId, bool isMaster, NetworkMsgPlayerRegularData state)
    {
        if (!RemoteEdit.IsLasting(state.StandOnMap))
            return;
        foreach (var action in state.actions.Where(RemoteEdit.ChangesMap))
            PlayersManager.remoteEdits.Submit(new RemoteEdit(action!, senderId, isMaster, state.StandOnMap, state.position));
    }

    /// <summary>The queue of unsent messages in a room.</summary>
    public sealed class Outbox
    {
        /// <summary>The states of all members, which the master sends on.</summary>
        public NetworkMsgPlayerMessages States { get; } = new();

        /// <summary>The real time at which the local player's next state is due.</summary>
        public double NextLocalState { get; set; }
    }
}
