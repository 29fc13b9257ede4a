using MessagePack;

namespace Quorvanel;

/// <summary>How far the round is, as the master tells one who joins.</summary>
[MessagePackObject]
public sealed class NetworkMsgResponseData
{
    [Key(0)] public GameStatus status;

    /// <summary>Only while a round is played.</summary>
    [Key(1)] public byte[]? start_game_parameters;

    /// <summary>Only in game rooms.</summary>
    [Key(2)] public List<NetworkMsgPlayerActionPutPainting?>? paintings;

    /// <summary>How the doors and levers of the waiting room stand that have been used.</summary>
    [Key(3)] public List<NetworkMsgPlayerAdvancedOperation?>? switches;

    /// <summary>What lies on the ground, in a game where things do.</summary>
    [Key(4)] public List<NetworkMsgPlayerDropItem?>? ground_items;
}

/// <summary>
/// The handshake. Who has built the room's maps sends his profile to all. Each answers with his own, and the master also
/// with the state of the round. One who has become the master on his way in hears that from the next in line.
/// </summary>
public static class MsgPlayerReady
{
    private const int MaxSwitches = 1024;

    /// <summary>The seconds after which a master takes it that the next in line is still loading too.</summary>
    private const double MasterTimeoutSeconds = 3;

    private static Handshake Now => RoomSession.Current.Handshake;

    private static byte[] OwnProfile => Records.EncodeLZ4(NetworkRoom.playerData);

    /// <summary>The handshake of the local player. Unless it fails, his logic has entered the room afterwards.</summary>
    public static IEnumerator<Wait> TriggerNetworkEvent(LogicBase logic)
    {
        var deadline = Time.Real + NetworkRoom.TimeoutSeconds;
        var handshake = Now;
        handshake.ResponsesEnd = deadline;
        handshake.IsWaiting = true;
        try
        {
            // If the master leaves before he has answered, the next one is asked.
            while (!logic.HasEntered && Time.Real < deadline)
            {
                var asked = NetworkRoom.MasterClientId;
                RoomChannel.Send(nameof(OnMsgPlayerReady), CallTarget.Others, OwnProfile);
                if (NetworkRoom.IsMasterClient)
                    yield return RoomTasks.Start(TakeOverRoom(logic));
                else
                    yield return Wait.Until(() => logic.HasEntered || NetworkRoom.MasterClientId != asked, deadline - Time.Real);
            }
        }
        finally
        {
            handshake.IsWaiting = false;
        }
    }

    /// <summary>
    /// Whether a member is in the room without a profile. Who came after the local player sends his before all else; that
    /// of one who was here first may still be on its way.
    /// </summary>
    public static bool IsUnannounced(RoomMember member) =>
        PlayersManager.GetPlayerById(member.UserId) == null && NetworkRoom.GetPlayer(member.ActorNumber) != null
        && (member.ActorNumber > NetworkRoom.ActorId || Time.Real >= Now.ResponsesEnd);

    internal static void OnMsgPlayerReady(RemoteCall call)
    {
        if (!call.TryRead<NetworkMsgPlayerData>(0, out var profile))
            return;
        Register(call.Sender, profile, null);
        if (NetworkRoom.logic is { HasEntered: true } logic && IsSeniorOf(call.Sender))
            TellRound(logic, call.Sender);
        else if (NetworkRoom.IsMasterClient)
            Now.Unanswered.Add(call.Sender);
        var appearance = PlayersManager.localPlayer.regularDataAppearance;
        call.Reply(nameof(OnMsgPlayerReadyToo), OwnProfile, appearance == null ? null : Records.EncodeLZ4(appearance));
    }

    internal static void OnMsgPlayerReadyResponse(RemoteCall call)
    {
        if (!Now.IsWaiting || NetworkRoom.logic is not { HasEntered: false } logic
            || !call.TryRead<NetworkMsgResponseData>(0, out var round))
        {
            return;
        }
        foreach (var painting in round.paintings?.OfType<NetworkMsgPlayerActionPutPainting>() ?? [])
            logic.AddPutPaintingAction(painting);
        foreach (var used in round.switches?.Where(operation => operation?.IsValid() == true) ?? [])
            PlayersManager.remoteEdits.Submit(new RemoteEdit(used!, call.Sender.UserId, true, StandOnMapCategory.WaitingRoom));
        var goesOn = !NetworkRoom.IsMasterClient || round.status == GameStatus.Playing && logic.CanNewcomerLead;
        logic.Enter(goesOn ? round.status : GameStatus.Idle, round.start_game_parameters);
        if (logic.status == GameStatus.Playing)
            logic.items_system?.ground.AddAll(round.ground_items ?? []);
    }

    internal static void OnMsgPlayerReadyToo(RemoteCall call)
    {
        if (call.TryRead<NetworkMsgPlayerData>(0, out var profile))
            Register(call.Sender, profile, call.TryRead<NetworkMsgPlayerAppearanceData>(1, out var look) ? look : null);
    }

    /// <summary>A room is created closed and hidden, so that nobody comes before its maps can be had.</summary>
    private static IEnumerator<Wait> TakeOverRoom(LogicBase logic)
    {
        if (Backend.Rooms.Room?.Members.Count > 1)
            yield return Wait.Until(() => logic.HasEntered, MasterTimeoutSeconds);
        if (!logic.HasEntered)
            logic.Enter(GameStatus.Idle, null);
        foreach (var joiner in Now.Unanswered)
            TellRound(logic, joiner);
        Backend.Rooms.SetRoomFlags(isOpen: true, isVisible: true);
    }

    private static bool IsSeniorOf(RoomMember member) => Backend.Rooms.Room is { } room && room.SeniorOf(member) == room.Self;

    private static void TellRound(LogicBase logic, RoomMember joiner) =>
        Backend.Rooms.Call(nameof(OnMsgPlayerReadyResponse), joiner, Records.EncodeLZ4(DescribeRound(logic, joiner)));

    /// <summary>Who announces himself again stays who he was: muted, dead or in a team.</summary>
    private static void Register(RoomMember member, NetworkMsgPlayerData profile, NetworkMsgPlayerAppearanceData? appearance)
    {
        if (member.ActorNumber == NetworkRoom.ActorId)
            return;
        if (PlayersManager.GetRemotePlayer(member.UserId) == null)
            PlayersManager.OnRemotePlayerConnected(member.UserId, profile, appearance);
        else
            PlayersManager.OnRemotePlayerRefreshed(member.UserId, profile);
    }

    private static NetworkMsgResponseData DescribeRound(LogicBase logic, RoomMember joiner) => new()
    {
        status = logic.status,
        start_game_parameters = logic.status == GameStatus.Playing ? logic.GetParametersForStartGameLater(joiner.UserId) : null,
        paintings = logic is CraftingLogic ? null : [.. logic.putPaintings],
        switches = DescribeSwitches(logic),
        ground_items = logic.items_system?.ground.DescribeAll(),
    };

    private static List<NetworkMsgPlayerAdvancedOperation?>? DescribeSwitches(LogicBase logic)
    {
        if (logic.GetMap(StandOnMapCategory.WaitingRoom) is not { map: var home })
            return null;
        PlayersManager.ReplayQueuedEdits();
        return [.. SwitchRecords.Describe(home).Take(MaxSwitches)];
    }

    /// <summary>How far the handshakes of a room are.</summary>
    public sealed class Handshake
    {
        /// <summary>Whether the local player waits for the state of the round.</summary>
        public bool IsWaiting { get; set; }

        /// <summary>Who has asked the local player, as the master, before the local player knew the round.</summary>
        public HashSet<RoomMember> Unanswered { get; } = [];

        /// <summary>The real time by which all who were here first have answered the local player.</summary>
        public double ResponsesEnd { get; set; } = double.PositiveInfinity;
    }
}

/// <summary>A member tells the others what has changed in his profile.</summary>
public static class MsgPlayerRefresh
{
    public static void TriggerNetworkEvent(NetworkMsgPlayerData delta) =>
        RoomChannel.Send(nameof(OnMsgPlayerRefresh), CallTarget.Others, Records.EncodeLZ4(delta));

    internal static void OnMsgPlayerRefresh(RemoteCall call)
    {
        if (call.TryRead<NetworkMsgPlayerData>(0, out var delta))
            PlayersManager.OnRemotePlayerRefreshed(call.Sender.UserId, delta);
    }
}
