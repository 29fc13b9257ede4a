using MessagePack;

namespace Quorvanel;

/// <summary>The state of the round, which the master sends to a new member.</summary>
[MessagePackObject]
public sealed class NetworkMsgResponseData
{
    [Key(0)] public GameStatus status;

    /// <summary>The parameters of the running round; null while none is played.</summary>
    [Key(1)] public byte[]? start_game_parameters;

    /// <summary>The paintings that visitors have hung; null in crafting rooms.</summary>
    [Key(2)] public List<NetworkMsgPlayerActionPutPainting?>? paintings;

    /// <summary>The doors and levers of the waiting room that were used.</summary>
    [Key(3)] public NetworkMsgPlayerAdvancedOperation?[]? switches;

    /// <summary>The items on the ground; null in games without items.</summary>
    [Key(4)] public List<NetworkMsgPlayerDropItem?>? ground_items;

    /// <summary>The doors and levers of the game's map that were used.</summary>
    [Key(5)] public NetworkMsgPlayerAdvancedOperation?[]? game_switches;

    /// <summary>The conditions of the round's players by id, also of those who have left the room.</summary>
    [Key(6)] public Dictionary<string, PlayerCondition?>? conditions;
}

/// <summary>
/// The handshake of a new member. When the room's maps are loaded, the new member sends its profile to all others. Each of them
/// replies with a profile, and the master also with the state of the round. If the new member has become the master meanwhile,
/// the state comes from the next in line.
/// </summary>
public static class MsgPlayerReady
{
    /// <summary>The seconds after which a new master assumes that the next in line is still loading too.</summary>
    private const double MasterTimeoutSeconds = 3;

    private static Handshake Now => RoomSession.Current.Handshake;

    private static byte[] OwnProfile => Records.EncodeLZ4(NetworkRoom.playerData);

    /// <summary>Runs the handshake of the local player. If it succeeds, the logic has entered the room afterwards.</summary>
    public static IEnumerator<Wait> TriggerNetworkEvent(LogicBase logic)
    {
        var deadline = Time.Real + NetworkRoom.TimeoutSeconds;
        var handshake = Now;
        handshake.IsWaiting = true;
        try
        {
            // If the master leaves before the response, the handshake is repeated with the next master.
            while (!logic.HasEntered && Time.Real < deadline)
            {
                var asked = NetworkRoom.MasterClientId;
                handshake.MustRepeat = false;
                RoomChannel.Send(nameof(OnMsgPlayerReady), CallTarget.Ordered, OwnProfile);
                if (NetworkRoom.IsMasterClient)
                    yield return RoomTasks.Start(TakeOverRoom(logic));
                else
                    yield return Wait.Until(IsOver, deadline - Time.Real);

                bool IsOver() => logic.HasEntered || handshake.MustRepeat || NetworkRoom.MasterClientId != asked;
            }
        }
        finally
        {
            handshake.IsWaiting = false;
        }
    }

    /// <summary>
    /// Responds to a new member. The message also returns to the new member, as the mark from which on it has to apply the edits of
    /// the others: the response describes the maps as they are at this place in the order of all edits.
    /// </summary>
    internal static void OnMsgPlayerReady(RemoteCall call)
    {
        if (call.Sender.ActorNumber == NetworkRoom.ActorId)
        {
            if (NetworkRoom.logic is { HasEntered: false } and not CraftingLogic)
                RoomChannel.HoldMapCalls();
            return;
        }
        if (!call.TryRead<NetworkMsgPlayerData>(0, out var profile))
            return;
        PlayersManager.OnRemotePlayerConnected(call.Sender.Identify, profile, null);
        NetworkRoom.logic?.ReservePaintings();
        if (NetworkRoom.logic is { HasEntered: true } logic && IsSeniorOf(call.Sender))
            SendRound(logic, call.Sender);
        else if (NetworkRoom.IsMasterClient)
            Now.Unanswered.Add(call.Sender);
        var appearance = PlayersManager.localPlayer.regularDataAppearance;
        call.Reply(nameof(OnMsgPlayerReadyToo), OwnProfile, appearance == null ? null : Records.EncodeLZ4(appearance));
    }

    internal static void OnMsgPlayerReadyResponse(RemoteCall call)
    {
        if (!Now.IsWaiting || NetworkRoom.logic is not { HasEntered: false } logic)
            return;
        if (!call.TryRead<NetworkMsgResponseData>(0, out var round))
        {
            Now.MustRepeat = call.Arguments.Count == 0;
            return;
        }
        var goesOn = !NetworkRoom.IsMasterClient || round.status == GameStatus.Playing && logic.CanLatecomerLead;
        // The round begins with the kills that the player had before.
        foreach (var (id, condition) in round.conditions ?? [])
            logic.Conditions.TryAdd(id, condition);
        logic.Enter(goesOn ? round.status : GameStatus.Idle, round.start_game_parameters);
        UseSwitches(logic, StandOnMapCategory.WaitingRoom, round.switches);
        UseSwitches(logic, StandOnMapCategory.Game, round.game_switches);
        // After the pistons have moved, because only free cells are reserved.
        foreach (var painting in round.paintings?.OfType<NetworkMsgPlayerActionPutPainting>() ?? [])
            logic.AddPutPaintingAction(painting);
        if (logic.status == GameStatus.Playing)
            logic.items_system?.ground.AddAll(round.ground_items ?? []);
        RoomChannel.ReleaseMapCalls();
    }

    internal static void OnMsgPlayerReadyToo(RemoteCall call)
    {
        if (!call.TryRead<NetworkMsgPlayerData>(0, out var profile))
            return;
        call.TryRead<NetworkMsgPlayerAppearanceData>(1, out var look);
        PlayersManager.OnRemotePlayerConnected(call.Sender.Identify, profile, look);
    }

    /// <summary>
    /// Opens the room as its master. Rooms are created closed and hidden, so that nobody joins before the maps can be downloaded.
    /// </summary>
    private static IEnumerator<Wait> TakeOverRoom(LogicBase logic)
    {
        if (Backend.Rooms.Room?.Members.Count > 1)
            yield return Wait.Until(() => logic.HasEntered, MasterTimeoutSeconds);
        if (!logic.HasEntered)
        {
            logic.Enter(GameStatus.Idle, null);
            RoomChannel.ReleaseMapCalls();
        }
        // Those who could not get a response yet have to ask again, because the maps have changed since.
        foreach (var joiner in Now.Unanswered)
            Backend.Rooms.Call(nameof(OnMsgPlayerReadyResponse), joiner);
        Backend.Rooms.SetRoomFlags(isOpen: true, isVisible: true);
    }

    private static bool IsSeniorOf(RoomMember member) => Backend.Rooms.Room is { } room && room.SeniorOf(member) == room.Self;

    private static void SendRound(LogicBase logic, RoomMember joiner) =>
        Backend.Rooms.Call(nameof(OnMsgPlayerReadyResponse), joiner, Records.EncodeLZ4(DescribeRound(logic, joiner)));

    private static NetworkMsgResponseData DescribeRound(LogicBase logic, RoomMember joiner) => new()
    {
        status = logic.status,
        start_game_parameters = logic.status == GameStatus.Playing ? logic.GetParametersForStartGameLater(joiner.Identify) : null,
        paintings = logic is CraftingLogic ? null : [.. logic.putPaintings.Where(painting => !painting.isUnderWay)],
        switches = DescribeSwitches(logic, StandOnMapCategory.WaitingRoom),
        game_switches = DescribeSwitches(logic, StandOnMapCategory.Game),
        ground_items = logic.items_system?.ground.DescribeAll(),
        conditions = logic.Conditions,
    };

    private static NetworkMsgPlayerAdvancedOperation?[]? DescribeSwitches(LogicBase logic, StandOnMapCategory category) =>
        logic.GetSharedMap(category) is { } manager
            ? [.. SwitchRecords.Describe(SharedMap.Of(manager).Agreed).Take(Map.MaxOfOneKind)]
            : null;

    private static void UseSwitches(
        LogicBase logic, StandOnMapCategory category, IEnumerable<NetworkMsgPlayerAdvancedOperation?>? switches) =>
        logic.ChangeMap(category, manager =>
            SwitchRecords.Apply(manager.map, switches?.OfType<NetworkMsgPlayerAdvancedOperation>() ?? []));

    /// <summary>The state of the handshakes in a room.</summary>
    public sealed class Handshake
    {
        /// <summary>Whether the local player is waiting for the state of the round.</summary>
        public bool IsWaiting { get; set; }

        /// <summary>Whether the local player has to ask again, because the master was still joining too.</summary>
        public bool MustRepeat { get; set; }

        /// <summary>
        /// The members who asked the local player, as the master, before the local player knew the state of the round.
        /// </summary>
        public HashSet<RoomMember> Unanswered { get; } = [];
    }
}
