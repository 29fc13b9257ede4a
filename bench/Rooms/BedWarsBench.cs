/*
 * Measures a large round twice: as its master, and as a player who comes late. Run goes through
 * fixed steps, each of which needs the one before: the round starts, the map is filled, the
 * updates are measured, and the same state is handed to a member who passes it on as master of a
 * second room. CellOf places the blocks, the things and the members alike, so the final check
 * knows where to look.
 */
using Quorvanel.Game.Tests;
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>
/// A round of bed wars with 16 members, 5,000 built blocks, and 200 things on the ground. First the game is its master, through
/// whom all states pass; then it joins such a round late.
/// </summary>
internal sealed class BedWarsBench : RoomBench<BedWarsMember>
{
    private const int Others = 15, TeamSize = 2, Blocks = 5000, Things = 200;
    /// <summary>
    /// The quiet updates let the game settle after the map was filled; their figures are dropped.
    /// </summary>
    private const int QuietUpdates = 120, Updates = 900;

    private static readonly BedWarsLayout _map = MapLayouts.Named<BedWarsLayout>("Glacier");

    private BedWarsBench(Uri server) : base(server, Others, (address, number) => new BedWarsMember(address, number)) { }

    private static BedWarsLogic Logic => (BedWarsLogic)NetworkRoom.logic!;

    public static void Run() => Run(Others + 1, server =>
    {
        using var bench = new BedWarsBench(server);
        bench.StartRound(_map, Describe(VEPlayerData.Identify));
        bench.FillMap();
        bench.Measure();
        bench.JoinLate();
    });

    /// <summary>A place of the block number i, in the air over the islands.</summary>
    private static Vector3i CellOf(int i) => new(20 + i % 70 * 2, 41, 20 + i / 70 * 2);

    private static RoomCreation Describe(string creator)
    {
        var room = HeadlessMember.DescribeRoom(NetworkRoomData.GameRoom, _map.GameId, Others + 1, creator);
        // The lobby keys are built again from the copied properties, so that they include the
        // mode.
        var properties = new Dictionary<string, string?>(room.Properties) { [RoomKeys.Mode] = $"{TeamSize}" };
        return room with { Properties = properties, LobbyKeys = [.. properties.Keys] };
    }

    private void FillMap()
    {
        var manager = Logic.GetMap(StandOnMapCategory.Game)!;
        // Blocks stand on every second cell, 70 a row. Number 75 is at x = 20 + 5 * 2 = 30 and z =
        // 20 + 1 * 2 = 22, and touches no other.
        for (var i = 0; i < Blocks; i++)
            manager.SetBlockAndRebuild(CellOf(i), new DataBlock(BlockId.Wool));
        var thing = new VEItemInventory(Logic.items_system!.Currencies[0].item, 5, stackable: true);
        for (var i = 0; i < Things; i++)
        {
            // Every 25th block gets a thing: thing 3 belongs to block 75 at (30, 41, 22) and lies
            // at (30.5, 42.5, 22.5), over the middle of the block.
            var place = CellOf(i * Blocks / Things) + new Vector3(0.5f, 1.5f, 0.5f);
            Logic.items_system.ground.Add($"sys_{i}", thing, place, place);
        }
        Play(QuietUpdates);
    }

    private void Measure()
    {
        var (time, bytes, worst) = Play(Updates);
        Figure.Print("bedwars.update", time.TotalMilliseconds / Updates, "ms");
        Figure.Print("bedwars.allocated", (double)bytes / Updates, "bytes");
        Figure.Print("bedwars.stall", worst.TotalMilliseconds, "ms");
    }

    /// <summary>
    /// Members are 9 blocks, or 18 cells, apart along a row. Two cells up, at height 43, the air is
    /// free for their own blocks.
    /// </summary>
    private (TimeSpan Time, long Bytes, TimeSpan Worst) Play(int updates) =>
        Play(updates, (member, number) => member.Act(CellOf(number * 9) + Vector3i.up * 2));

    /// <summary>From the click on the room until the player flies over the map.</summary>
    private void JoinLate()
    {
        // This is taken while the game still runs the round. Member 0 sends it from DescribeRound
        // when the game joins as a newcomer.
        _members[0].Round = new NetworkMsgResponseData
        {
            status = GameStatus.Playing,
            start_game_parameters = Logic.GetParametersForStartGameLater(VEPlayerData.Identify),
            ground_items = Logic.items_system!.ground.DescribeAll(),
        };
        var time = MeasureJoining(
            Describe(_members[0].Id), MapsOf(_map), () => PlayersManager.localPlayer.standOnMap == StandOnMapCategory.Game);
        Figure.Print("bedwars.join", time.TotalMilliseconds, "ms");
        // Logic is read anew here and belongs to the joined round. The last block, 4,999, is at
        // (78, 41, 162); if it is missing, the time was that of an incomplete map.
        if (Logic.GetMap(StandOnMapCategory.Game)!.map.GetBlock(CellOf(Blocks - 1)).blockID != BlockId.Wool)
            throw new InvalidOperationException("The late joiner does not see what was built.");
    }
}
