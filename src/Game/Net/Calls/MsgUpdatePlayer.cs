namespace Quorvanel;

/// <summary>
/// Keeps every member's view of the others up to date. In a small room each sends his state to all. In a large one he
/// sends it to the master, who passes all states on in one batch.
/// </summary>
public static class MsgUpdatePlayer
{
    /// <summary>The seconds between two states of a player.</summary>
    public const double Interval = 0.2;

    private static Outbox Now => RoomSession.Current.Outbox;

    private static bool IsDirect => NetworkRoom.room is not { UsingImmediatelyNetworkMessage: false };

    private static bool IsRelay => !IsDirect && NetworkRoom.IsMasterClient;

    /// <summary>Sends what is due. Called at the end of every frame in a room.</summary>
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

    /// <param name="member">Null if he has left meanwhile.</param>
    /// <param name="state">If it fails, no other state is harmed.</param>
    public static void ProcessPlayerMessage(RoomMember? member, NetworkMsgPlayerRegularData state)
    {
        var id = member?.UserId ?? "";
        var isMaster = id == NetworkRoom.MasterClientId;
        if (PlayersManager.GetRemotePlayer(id) is not { } player)
        {
            KeepEdits(id, isMaster, state);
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
            Log.Warning($"What {id} told of the game was refused: {damage.Message}");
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
        // At once, so that no burst of states makes a batch too large to be sent.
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

    /// <summary>What is done to a lasting map counts even if its sender is not known yet, or has just left.</summary>
    private static void KeepEdits(string senderId, bool isMaster, NetworkMsgPlayerRegularData state)
    {
        if (!RemoteEdit.IsLasting(state.StandOnMap))
            return;
        foreach (var action in state.actions.Where(RemoteEdit.ChangesMap))
            PlayersManager.remoteEdits.Submit(new RemoteEdit(action!, senderId, isMaster, state.StandOnMap, state.position));
    }

    /// <summary>What is still to be sent in a room.</summary>
    public sealed class Outbox
    {
        /// <summary>Of all members, for the master to pass on.</summary>
        public NetworkMsgPlayerMessages States { get; } = new();

        /// <summary>The real time at which the state of the local player is due.</summary>
        public double NextLocalState { get; set; }
    }
}
