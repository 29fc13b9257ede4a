/*
 * Measures the game as master of a full crafting room, then as the last to enter a full waiting
 * room. Both halves use the same members, who are logged in once by the constructor and act only
 * when this code gives them a turn. MeasureBuilding has to run first, because MeasureJoining
 * begins by taking everybody out of the room it opened. Waiting is done through RunUntil, with
 * conditions on what the game itself has noticed.
 */
using System.Diagnostics;
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>
/// The real game in a full room. First it is the master of a crafting room, through whom all states pass; then it joins a
/// waiting room in which 23 stand already.
/// </summary>
internal sealed class CrowdBench : RoomBench
{
    private const int Others = NetworkRoomData.MaxCapacity - 1;
    private const int WarmUpUpdates = 600, MeasuredUpdates = 900, UpdatesAState = 12;

    private readonly CrowdMember[] _members;

    private CrowdBench(Uri server) : base(server) =>
        _members = [.. Enumerable.Range(0, Others).Select(number => new CrowdMember(server, number))];

    public static void Run() => Run(Others + 1, server =>
    {
        using var bench = new CrowdBench(server);
        bench.MeasureBuilding();
        bench.MeasureJoining();
    });

    public override void Dispose()
    {
        // The members go first, while the base class still has what it set up for the bench.
        Array.ForEach(_members, member => member.Dispose());
        base.Dispose();
    }

    private static RoomCreation DescribeRoom(int lobby, string creatorId) =>
        DescribeRoom(lobby, GameIds.Parkour, NetworkRoomData.MaxCapacity, creatorId);

    private void MeasureBuilding()
    {
        // The room data and the map to craft on are in place before the room is opened.
        NetworkRoom.SetupGameRoomData();
        NetworkRoom.MapsDataCraft = new RoomMapsDataCraft
        {
            name = Home.mapName,
            data = File.ReadAllBytes(Home.DataPath),
            max_block = Home.maxBlock,
            max_block_valid = Home.maxBlock,
            owner_position = -Vector3.UnitY,
        };
        Open(DescribeRoom(NetworkRoomData.CraftingRoom, VEPlayerData.Identify));
        foreach (var member in _members)
            member.Join(NetworkRoom.room!.id);
        // Measuring begins only when the game counts every member as a player; otherwise the first
        // updates would be those of a smaller crowd.
        RunUntil(() => PlayersManager.GetRemotePlayersCount() == Others);

        // A run whose result is dropped, so that the first appearances and first edits stay out of
        // the figures.
        Build(WarmUpUpdates);
        var (time, bytes) = Build(MeasuredUpdates);
        Figure.Print("crowd.update", time.TotalMilliseconds / MeasuredUpdates, "ms");
        Figure.Print("crowd.allocated", (double)bytes / MeasuredUpdates, "bytes");
    }

    /// <summary>The members' turns are spread evenly over the updates.</summary>
    private (TimeSpan Time, long Bytes) Build(int updates)
    {
        var (time, bytes) = (TimeSpan.Zero, 0L);
        for (var update = 0; update < updates; update++)
        {
            // With 23 members, update 0 serves members 0 and 12, and update 11 serves member 11
            // alone. So no update has more than two turns.
            for (var number = update % UpdatesAState; number < Others; number += UpdatesAState)
            {
                _members[number].Rooms.Dispatch();
                _members[number].Act(MapsManager.activedMap!.spawnPosition);
            }
            // Only this is counted. The members' own work above stays out of the time and the
            // bytes.
            var (spent, allocated) = Update();
            time += spent;
            bytes += allocated;
        }
        return (time, bytes);
    }

    private void MeasureJoining()
    {
        Array.ForEach(_members, member => member.Leave());
        RoomScene.Current!.Leave();
        // Being back takes three things: the lobby scene, the connection to the lobby, and the end
        // of the fade.
        RunUntil(() => Scene.Current == Lobby.SceneName && IsInLobby && Script.IsGone(nameof(PanelFadeInOut)));
        var room = DescribeRoom(NetworkRoomData.GameRoom, _members[0].Id);
        _members[0].Host(room, HomeMaps);
        RunUntil(() => NetworkLobby.rooms.Any(listed => listed.id == room.Name));
        foreach (var member in _members[1..])
            member.Join(room.Name);

        // Started after the members have joined, so that only the way of the local player is
        // timed, up to the moment he sees all others.
        var watch = Stopwatch.StartNew();
        NetworkRoom.Join(NetworkLobby.rooms.First(listed => listed.id == room.Name));
        RunUntil(() =>
        {
            // Their answers to the newcomer are sent from within Dispatch, so the wait could not
            // end without it.
            Array.ForEach(_members, member => member.Rooms.Dispatch());
            return IsPlaying && PlayersManager.GetRemotePlayersCount() == Others;
        });
        Figure.Print("crowd.join", watch.Elapsed.TotalMilliseconds, "ms");
    }
}
