using System.Diagnostics.CodeAnalysis;

namespace Quorvanel;

/// <summary>
/// How the members of a room talk: by the calls of <see cref="RoomCalls"/>. Whatever arrives may be a lie, so a handler
/// gets only calls that keep to their rule, and one that fails costs nothing but that call.
/// </summary>
public static class RoomChannel
{
    /// <summary>Of one player's calls that wait for the map.</summary>
    private const long MaxHeldBytes = 16 << 20;

    private static Traffic Now => RoomSession.Current.Traffic;

    /// <summary>Begins to listen to the room service, once in a process.</summary>
    public static void Open()
    {
        Backend.Rooms.CallReceived += Receive;
        Backend.Rooms.MemberLeft += OnPlayerLeftRoom;
        Backend.Rooms.MasterChanged += OnMasterChanged;
    }

    /// <summary>Each argument is a byte array, an int or null. A caller who is a target himself is called at once.</summary>
    public static void Send(string name, CallTarget target, params object?[] arguments) =>
        Backend.Rooms.Call(name, target, arguments);

    /// <summary>Calls the sender of a call. If he has left, nothing happens.</summary>
    public static void Reply(this RemoteCall call, string name, params object?[] arguments) =>
        Backend.Rooms.Call(name, call.Sender, arguments);

    /// <summary>Reads an argument as a record, plain or packed. False if there is none, or it is refused.</summary>
    public static bool TryRead<T>(this RemoteCall call, int index, [NotNullWhen(true)] out T? record) where T : class
    {
        record = null;
        return call.BytesAt(index) is { Length: > 0 } bytes && Records.TryDecode(bytes, call.Name, out record);
    }

    /// <summary>Keeps back the calls that change the map, until <see cref="ReleaseMapCalls"/>.</summary>
    public static void HoldMapCalls() => Now.Held = [];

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

    private static void OnPlayerLeftRoom(RoomMember member) => PlayersManager.OnRemotePlayerDisconnected(member.UserId);

    /// <summary>The states that the old master had gathered are lost, and an appearance is sent only once.</summary>
    private static void OnMasterChanged(RoomMember master) => PlayersManager.localPlayer.ResendAppearance();

    private static bool IsTooFrequent(RoomCallRule rule, RemoteCall call)
    {
        if (Time.Real >= Now.CountsEnd)
        {
            Now.Counts.Clear();
            Now.CountsEnd = Time.Real + RoomCallRule.Period;
        }
        var key = (call.Sender.UserId, rule.Name);
        var count = Now.Counts[key] = Now.Counts.GetValueOrDefault(key) + 1;
        if (count == rule.MaxPerPeriod + 1)
            Log.Warning($"Member {call.Sender.ActorNumber} calls {call.Name} too often.");
        return count > rule.MaxPerPeriod;
    }

    private static string? FindProblem(RoomCallRule rule, RemoteCall call)
    {
        if (!MayCall(rule.From, call.Sender))
            return "He is not the master.";

        var size = SizeOf(call);
        return size > rule.MaxBytes ? $"It has {size} bytes." : null;
    }

    private static bool MayCall(RoomCaller wanted, RoomMember sender) => wanted switch
    {
        RoomCaller.Master => sender.UserId == NetworkRoom.MasterClientId,
        RoomCaller.Senior => Backend.Rooms.Room is { } room && sender == room.SeniorOf(room.Self),
        _ => true,
    };

    /// <summary>Unpacked.</summary>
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
        var total = Now.HeldBytes.GetValueOrDefault(call.Sender.UserId) + SizeOf(call);
        if (total > MaxHeldBytes)
            return;
        Now.HeldBytes[call.Sender.UserId] = total;
        held.Add(call);
    }

    private static void Handle(RoomCallRule rule, RemoteCall call)
    {
        // Nobody could see him, nor find him in the list of players.
        if (rule.ChangesMap && MsgPlayerReady.IsUnannounced(call.Sender))
            return;
        try
        {
            rule.Handler(call);
        }
        catch (Exception failure)
        {
            Log.Error($"{call.Name} of member {call.Sender.ActorNumber} failed: {failure}");
        }
    }

    /// <summary>What the members of a room have called lately.</summary>
    public sealed class Traffic
    {
        public Dictionary<(string PlayerId, string Name), int> Counts { get; } = [];

        /// <summary>The real time at which counting begins anew.</summary>
        public double CountsEnd { get; set; }

        /// <summary>Calls that wait for the room's map; null while none need to.</summary>
        public List<RemoteCall>? Held { get; set; }

        public Dictionary<string, long> HeldBytes { get; } = [];
    }
}
