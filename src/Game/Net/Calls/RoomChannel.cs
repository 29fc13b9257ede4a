using System.Diagnostics.CodeAnalysis;

namespace Quorvanel;

/// <summary>
/// Sends and receives the calls of <see cref="RoomCalls"/> between the members of a room. Received calls are untrusted: handlers
/// only get those that obey their rules, and an exception in a handler affects only that call.
/// </summary>
public static class RoomChannel
{
    /// <summary>The maximum size of one player's calls that wait for the map.</summary>
    private const long MaxHeldBytes = 16 << 20;

    private static Traffic Now => RoomSession.Current.Traffic;

    /// <summary>Subscribes to the events of the room service. Called once in a process.</summary>
    public static void Open()
    {
        Backend.Rooms.CallReceived += Receive;
        Backend.Rooms.MemberLeft += OnPlayerLeftRoom;
        Backend.Rooms.MasterChanged += _ => MsgUpdatePlayer.FollowNewMaster();
        Backend.Rooms.MasterChanged += _ => RoomEdits.RepeatRequests();
    }

    /// <summary>
    /// Sends a call. Each argument is a byte array, an int or null. If the local player is a target, the handler runs at once,
    /// unless the call is ordered.
    /// </summary>
    public static void Send(string name, CallTarget target, params object?[] arguments) =>
        Backend.Rooms.Call(name, target, arguments);

    /// <summary>Sends a call to the sender of another call. If that member has left, nothing happens.</summary>
    public static void Reply(this RemoteCall call, string name, params object?[] arguments) =>
        Backend.Rooms.Call(name, call.Sender, arguments);

    /// <summary>Deserializes an argument, compressed or not. Returns false if it is missing or invalid.</summary>
    public static bool TryRead<T>(this RemoteCall call, int index, [NotNullWhen(true)] out T? record) where T : class
    {
        record = null;
        return call.BytesAt(index) is { Length: > 0 } bytes && Records.TryDecode(bytes, call.Name, out record);
    }

    /// <summary>Queues all calls that change the map from now on, until <see cref="ReleaseMapCalls"/>, and drops earlier ones.</summary>
    public static void HoldMapCalls()
    {
        Now.Held = [];
        Now.HeldBytes.Clear();
    }

    public static void ReleaseMapCalls()
    {
        var held = Now.Held ?? [];
        Now.Held = null;
        foreach (var call in held)
            Handle(RoomCalls.Find(call.Name)!, call);
    }

    private static void Receive(RemoteCall call)
    {
        if (NetworkRoom.logic == null || RoomCalls.Find(call.Name) is not { } rule || IsTooFrequent(rule, call))
            return;
        if (FindProblem(rule, call) is { } problem)
            Log.Warning($"{call.Name} of member {call.Sender.ActorNumber} was refused: {problem}");
        else if (rule.ChangesMap && Now.Held != null)
            Hold(Now.Held, call);
        else
            Handle(rule, call);
    }

    private static void OnPlayerLeftRoom(RoomMember member)
    {
        RoomSession.Current.OutgoingMaps.Remove(member.Identify);
        PlayersManager.OnRemotePlayerDisconnected(member.Identify);
    }

    /// <summary>
    /// Limits the calls of a member by the server's time. So a game that could not read for a while still accepts all, and all games
    /// refuse the same ones.
    /// </summary>
    private static bool IsTooFrequent(RoomCallRule rule, RemoteCall call)
    {
        if (call.Time >= Now.CountsEnd)
        {
            Now.Counts.Clear();
            Now.CountsEnd = (Math.Floor(call.Time / RoomCallRule.Period) + 1) * RoomCallRule.Period;
        }
        var key = (call.Sender.Identify, rule.Name, call.Target);
        var count = Now.Counts[key] = Now.Counts.GetValueOrDefault(key) + 1;
        if (count == rule.MaxPerPeriod + 1)
            Log.Warning($"Member {call.Sender.ActorNumber} calls {call.Name} too often.");
        return count > rule.MaxPerPeriod;
    }

    private static string? FindProblem(RoomCallRule rule, RemoteCall call)
    {
        if (!MayCall(rule.From, call))
            return "The sender is not the master.";
        if (rule.ChangesMap && call.Target is CallTarget.Master or CallTarget.Member)
            return "Not all members have got it.";

        var size = SizeOf(call);
        return size > rule.MaxBytes ? $"It has {size} bytes." : null;
    }

    private static bool MayCall(RoomCaller wanted, RemoteCall call) => wanted switch
    {
        RoomCaller.Master => call.IsFromMaster,
        RoomCaller.Senior => Backend.Rooms.Room is { } room && call.Sender == room.SeniorOf(room.Self),
        _ => true,
    };

    /// <summary>Returns the size of all arguments after decompression.</summary>
    private static long SizeOf(RemoteCall call)
    {
        var size = 0L;
        for (var i = 0; i < call.Arguments.Count; i++)
        {
            if (call.Arguments[i] is byte[] bytes)
                size += Records.PlainLength(bytes);
        }
        return size;
    }

    private static void Hold(List<RemoteCall> held, RemoteCall call)
    {
        var total = Now.HeldBytes.GetValueOrDefault(call.Sender.Identify) + SizeOf(call);
        if (total > MaxHeldBytes)
            return;
        Now.HeldBytes[call.Sender.Identify] = total;
        held.Add(call);
    }

    private static void Handle(RoomCallRule rule, RemoteCall call)
    {
        try
        {
            rule.Handler(call);
        }
        catch (Exception failure)
        {
            Log.Error($"{call.Name} of member {call.Sender.ActorNumber} failed: {failure}");
        }
    }

    /// <summary>The recent calls of a room's members.</summary>
    public sealed class Traffic
    {
        public Dictionary<(string Identify, string Name, CallTarget Target), int> Counts { get; } = [];

        /// <summary>The shared time at which the numbers of calls are reset.</summary>
        public double CountsEnd { get; set; }

        /// <summary>The calls that wait for the room's map; null if none have to wait.</summary>
        public List<RemoteCall>? Held { get; set; }

        public Dictionary<string, long> HeldBytes { get; } = [];
    }
}
