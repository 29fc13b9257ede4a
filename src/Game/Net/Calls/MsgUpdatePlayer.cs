namespace Quorvanel;

/// <summary>
/// Sends the states of players to all members. In a small room each member sends its state directly to all others. In a large one
/// the master collects the states, and sends them on in one batch. All members process states with changes of the map in the same
/// order, their own included, because these come back from the server.
/// </summary>
public static class MsgUpdatePlayer
{
    /// <summary>The seconds between two states of a player.</summary>
    public const double Interval = 0.2;

    /// <summary>The maximum memory of a state in a batch. Those of a full room must fit together, or receivers refuse all.</summary>
    private const long MaxStateMemory = 1 << 20;

    private static Outbox Now => RoomSession.Current.Outbox;

    private static bool IsDirect => NetworkRoom.room is not { UsingImmediatelyNetworkMessage: false };

    private static bool IsRelay => !IsDirect && NetworkRoom.IsMasterClient;

    /// <summary>Sends all messages that are due. Called at the end of every frame in a room.</summary>
    public static void TriggerNetworkEvent() => Send(isUrgent: false);

    /// <summary>Sends the player's state and the master's batch at once, before the player leaves the room or the map.</summary>
    public static void SendNow() => Send(isUrgent: true);

    /// <summary>Sends all states to the new master that the old one has not sent on.</summary>
    public static void FollowNewMaster()
    {
        Now.States.ResetMessages();
        Now.FullBatches.Clear();
        foreach (var (_, bytes) in Now.Unreturned)
            SendToMaster(bytes);
    }

    /// <summary>Processes a state. Those of the local player with changes of the map come back too.</summary>
    /// <param name="member">The sender, who may have left meanwhile.</param>
    /// <param name="wasMaster">Whether the sender was the master when the state arrived.</param>
    /// <param name="state">The new state. If it causes an error, the other states are still processed.</param>
    public static void ProcessPlayerMessage(RoomMember member, bool wasMaster, NetworkMsgPlayerRegularData state)
    {
        // Whoever plays is listed, also before or without a profile, so that nobody builds unseen.
        if (PlayersManager.GetPlayerById(member.Identify) == null && NetworkRoom.logic is { HasEntered: true }
            && NetworkRoom.HasMember(member.Identify))
        {
            PlayersManager.OnRemotePlayerConnected(member.Identify, new NetworkMsgPlayerData(), null);
        }
        if (PlayersManager.GetRemotePlayer(member.Identify) is { } player)
            ProcessPlayerMessage(player, member.Identify, state);
        // The rules for edits may depend on the author's team, which is in the same state.
        RoomEdits.Receive(member.Identify, wasMaster, state);
    }

    internal static void OnMsgUpdatePlayerNow(RemoteCall call)
    {
        if (call.TryRead<NetworkMsgPlayerRegularData>(0, out var state))
            ProcessPlayerMessage(call.Sender, call.IsFromMaster, state);
    }

    internal static void OnMsgUpdatePlayerLater(RemoteCall call)
    {
        if (!IsRelay || call.BytesAt(0) is not { } state || !Records.IsPlain(state, MaxStateMemory))
            return;
        Now.States.AddMessage(call.Sender.ActorNumber, state);
        // A burst of states fills several batches, because one would be too large. They wait for the end of the frame: after the
        // game has hung, the next message may say that another member has become master.
        if (Now.States.NeedSendMessages())
            CloseBatch();
    }

    internal static void OnMsgUpdatePlayers(RemoteCall call)
    {
        if (!call.TryRead<NetworkMsgPlayerMessages>(0, out var batch))
            return;
        foreach (var (actorNumber, states) in batch.messages ?? [])
        {
            if (states == null || NetworkRoom.GetPlayer(actorNumber) is not { } member)
                continue;
            foreach (var relayed in states)
            {
                if (relayed.State is not { } state)
                    continue;
                if (actorNumber == NetworkRoom.ActorId)
                    ForgetUntil(state);
                ProcessPlayerMessage(member, wasMaster: member == call.Sender, state);
            }
        }
    }

    private static void ProcessPlayerMessage(RemotePlayer player, string id, NetworkMsgPlayerRegularData state)
    {
        try
        {
            player.SetPlayerUpdatedData(id == NetworkRoom.MasterClientId, state);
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

    private static void Send(bool isUrgent)
    {
        try
        {
            if (isUrgent || Time.Real >= Now.NextLocalState)
                SendLocalState();
            if (IsRelay)
                SendBatches(isUrgent);
        }
        catch (Exception failure)
        {
            Log.Error($"The player's state could not be sent: {failure}");
        }
    }

    private static void SendLocalState()
    {
        // The tolerance of half a frame makes all intervals equal.
        Now.NextLocalState = Time.Real + Interval - Time.RealDelta / 2;
        if (PlayersManager.localPlayer.GetPlayerUpdatedData() is not { } state)
            return;
        var bytes = Records.Encode(state);
        var target = state.actions.Exists(RoomEdits.IsOrdered) ? CallTarget.Ordered : CallTarget.Others;
        state.actions.Clear();
        if (IsDirect)
        {
            RoomChannel.Send(nameof(OnMsgUpdatePlayerNow), target, bytes);
            return;
        }
        Now.Unreturned.Enqueue((state.lapsedTime, bytes));
        SendToMaster(bytes);
    }

    /// <summary>
    /// Sends a state to the master by number. If that master has left meanwhile, the server drops it, and it is sent again later.
    /// </summary>
    private static void SendToMaster(byte[] state)
    {
        if (Backend.Rooms.Room is { } room)
            Backend.Rooms.Call(nameof(OnMsgUpdatePlayerLater), room.Master, state);
    }

    private static void SendBatches(bool isUrgent)
    {
        if (isUrgent || Now.States.NeedSendMessages())
            CloseBatch();
        while (Now.FullBatches.TryDequeue(out var batch))
            RoomChannel.Send(nameof(OnMsgUpdatePlayers), CallTarget.Ordered, batch);
    }

    private static void CloseBatch()
    {
        Now.FullBatches.Enqueue(Records.EncodeLZ4(Now.States));
        Now.States.ResetMessages();
    }

    /// <summary>Removes a state that has come back, and all earlier ones, from those that may have to be sent again.</summary>
    private static void ForgetUntil(NetworkMsgPlayerRegularData state)
    {
        while (Now.Unreturned.TryDequeue(out var sent) && sent.Time != state.lapsedTime)
        {
            // The master has refused this state.
        }
    }

    /// <summary>The queue of unsent messages in a room.</summary>
    public sealed class Outbox
    {
        /// <summary>The states of all members, which the master sends on.</summary>
        public NetworkMsgPlayerMessages States { get; } = new();

        /// <summary>The master's encoded batches, which are sent at the end of the frame.</summary>
        public Queue<byte[]> FullBatches { get; } = [];

        /// <summary>The local player's states that no batch has contained yet, with their times.</summary>
        public Queue<(float Time, byte[] State)> Unreturned { get; } = [];

        /// <summary>The real time at which the local player's next state is due.</summary>
        public double NextLocalState { get; set; }
    }
}
