/*
 * Measures a room at its full capacity, from two sides. MeasureBuilding opens a crafting room as
 * master and times the updates in which all members send their states and edits. MeasureJoining
 * then times how long the game takes to enter a room created by member 0. Both use the same
 * members, so the order in Run decides what they have sent before.
 */
using Quorvanel.Game.Tests;
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>
/// The real game in a full room. First it is the master of a crafting room, through whom all states pass; then it joins a
/// waiting room in which 23 stand already.
/// </summary>
internal sealed class CrowdBench : RoomBench<CrowdMember>
{
    private const int Others = NetworkRoomData.MaxCapacity - 1;
    /// <summary>
    /// The first updates include the members' appearances, which are sent only once, so they are
    /// run but not measured.
    /// </summary>
    private const int WarmUpUpdates = 600, MeasuredUpdates = 900;

    private CrowdBench(Uri server) : base(server, Others, (address, number) => new CrowdMember(address, number)) { }

    public static void Run() => Run(Others + 1, server =>
    {
        using var bench = new CrowdBench(server);
        bench.MeasureBuilding();
        bench.MeasureJoining();
    });

    private static RoomCreation DescribeRoom(int lobby, string creatorId) =>
        HeadlessMember.DescribeRoom(lobby, GameIds.Parkour, NetworkRoomData.MaxCapacity, creatorId);

    private void MeasureBuilding()
    {
        // The room's data is set up before the map is put into it, and both before the room opens.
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

        Build(WarmUpUpdates);
        var (time, bytes, _) = Build(MeasuredUpdates);
        Figure.Print("crowd.update", time.TotalMilliseconds / MeasuredUpdates, "ms");
        Figure.Print("crowd.allocated", (double)bytes / MeasuredUpdates, "bytes");
    }

    private (TimeSpan Time, long Bytes, TimeSpan Worst) Build(int updates) =>
        Play(updates, (member, _) => member.Act(MapsManager.activedMap!.spawnPosition));

    private void MeasureJoining()
    {
        var room = DescribeRoom(NetworkRoomData.GameRoom, _members[0].Id);
        // Joining ends only when all the others are present as players, not when the scene is
        // shown.
        var time = MeasureJoining(room, HomeMaps, () => PlayersManager.GetRemotePlayersCount() == Others);
        Figure.Print("crowd.join", time.TotalMilliseconds, "ms");
    }
}
