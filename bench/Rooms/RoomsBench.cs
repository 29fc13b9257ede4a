using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Diagnostics;
using Quorvanel.Game.Tests;
using Quorvanel.Services;
using static Quorvanel.Game.Tests.HeadlessMember;

namespace Quorvanel.Bench;

/// <summary>
/// The real server program with full rooms, over TLS on loopback. Five times a second each member sends its state to the master,
/// and the master sends a batch of all states to the others. The delay is that of each call from sender to receiver.
/// </summary>
internal static class RoomsBench
{
    private const int Rooms = 100;
    private const int Members = 24;
    private const int StateBytes = 60;
    private const double SendInterval = 0.2;
    private const double WarmUpSeconds = 5;
    private const double MeasuredSeconds = 20;

    public static void Run()
    {
        using var server = new TemporaryServer($"--Limits:NewAccountsPerMinute={Rooms * Members}");
        var notice = server.Start();
        var delays = new DelayLog();
        var members = new ConcurrentBag<BenchMember>();
        Parallel.ForAsync(0, Rooms, async (_, _) => await FillRoomAsync(notice, delays, members)).Wait();
        Measure(Process.GetProcessById(notice.ProcessId), [.. members], delays);
    }

    private static void Measure(Process server, BenchMember[] members, DelayLog delays)
    {
        Random.Shared.Shuffle(members);
        Play(members, WarmUpSeconds, isMeasured: false);
        server.Refresh();
        var workBefore = server.TotalProcessorTime;
        var watch = Stopwatch.StartNew();
        var expected = Play(members, MeasuredSeconds, isMeasured: true);
        server.Refresh();
        var cores = (server.TotalProcessorTime - workBefore) / watch.Elapsed;
        SpinWait.SpinUntil(() => delays.Count >= expected, TimeSpan.FromSeconds(5));

        Figure.Print("rooms.delay", delays.Percentile(0.99), "ms");
        Figure.Print("rooms.delay.median", delays.Percentile(0.5), "ms");
        Figure.Print("rooms.cores", cores, "cores");
        Figure.Print("rooms.memory", server.PeakWorkingSet64 >> 20, "MB");
        Figure.Print("rooms.lost", expected - delays.Count, "calls");
    }

    /// <summary>The members take their turns evenly spread over the interval. Returns how many calls should arrive.</summary>
    private static int Play(BenchMember[] members, double seconds, bool isMeasured)
    {
        var watch = Stopwatch.StartNew();
        var turnSeconds = SendInterval / members.Length;
        var expected = 0;
        for (var turn = 0; turn * turnSeconds < seconds; turn++)
        {
            if (turn * turnSeconds > watch.Elapsed.TotalSeconds)
                Thread.Sleep(1);
            expected += members[turn % members.Length].Send(isMeasured);
        }
        return expected;
    }

    private static async Task FillRoomAsync(ServerNotice server, DelayLog delays, ConcurrentBag<BenchMember> members)
    {
        var name = Guid.NewGuid().ToString();
        var link = new ServerLink();
        using var accounts = new AccountsClient(link);
        Expect(await link.OpenAsync(server.Address, server.Fingerprint));
        for (var number = 0; number < Members; number++)
        {
            Expect(await accounts.LoginWithDeviceAsync(Guid.NewGuid().ToString(), AccountRules.NewSecret()));
            Expect(await accounts.ClaimPlayerAsync(Guid.NewGuid().ToString()));
            var member = new BenchMember(link, isMaster: number == 0, delays);
            await member.EnterAsync(name).WaitAsync(TimeSpan.FromMinutes(1));
            members.Add(member);
        }
    }

    private sealed class BenchMember
    {
        private readonly TaskCompletionSource _hasEntered = new(TaskCreationOptions.RunContinuationsAsynchronously);
        private readonly RoomSocket _socket;
        private readonly DelayLog _delays;
        private readonly bool _isMaster;
        private readonly byte[] _call;

        public BenchMember(ServerLink link, bool isMaster, DelayLog delays)
        {
            _isMaster = isMaster;
            _delays = delays;
            _call = isMaster
                ? RemoteCall.Write("OnMsgUpdatePlayers", CallTarget.Others, 0, [new byte[Members * StateBytes]])
                : RemoteCall.Write("OnMsgUpdatePlayerLater", CallTarget.Master, 0, [new byte[StateBytes]]);
            _socket = new RoomSocket(link, "eu", "bench", Receive);
        }

        public Task EnterAsync(string room)
        {
            if (_isMaster)
            {
                _socket.Send(RoomWire.Write(RoomMessage.CreateRoom, new RoomCreation(room, Members, [], [])));
                _socket.Send(RoomWire.Write(RoomMessage.SetRoomFlags, new RoomFlags(IsOpen: true, IsVisible: true)));
            }
            else
            {
                _socket.Send(RoomWire.Write(RoomMessage.JoinRoom, new RoomJoin(room, "")));
            }
            return _hasEntered.Task;
        }

        /// <summary>A measured call ends with the time of its sending. Returns how many members should receive it.</summary>
        public int Send(bool isMeasured)
        {
            var call = _call.ToArray();
            BinaryPrimitives.WriteInt64LittleEndian(call.AsSpan(^sizeof(long)), isMeasured ? Stopwatch.GetTimestamp() : 0);
            _socket.Send(call);
            return _isMaster ? Members - 1 : 1;
        }

        private void Receive(byte[] message)
        {
            var kind = (RoomMessage)message[0];
            if (kind == (_isMaster ? RoomMessage.RoomFlagsChanged : RoomMessage.Joined))
                _hasEntered.SetResult();
            var sent = kind == RoomMessage.Call ? BinaryPrimitives.ReadInt64LittleEndian(message.AsSpan(^sizeof(long))) : 0;
            if (sent != 0)
                _delays.Add(Stopwatch.GetElapsedTime(sent));
        }
    }

    /// <summary>Adds a delay. Any thread may call it.</summary>
    private sealed class DelayLog
    {
        private readonly float[] _milliseconds = new float[(int)(2 * Rooms * Members * MeasuredSeconds / SendInterval)];
        private int _count;

        public int Count => Volatile.Read(ref _count);

        public void Add(TimeSpan delay) => _milliseconds[Interlocked.Increment(ref _count) - 1] = (float)delay.TotalMilliseconds;

        public double Percentile(double part) => _milliseconds[..Count].Order().ElementAt((int)(part * (Count - 1)));
    }
}
