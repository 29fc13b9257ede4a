/*
 * Measures what one update costs the hosting game in a crowded round, and how long a late join
 * takes. Run starts the round, has FillMap build the scenery and let it settle, and only then has
 * Measure time it. Play is the step they share: the members due in this update act, then the game
 * makes one update and its time and allocation are handed back. JoinLate must come last, because
 * it reads the state of the running round and then ends it.
 */
using System.Diagnostics;
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>
/// A round of bed wars with 16 members, 5,000 built blocks, and 200 things on the ground. First the game is its master, through
/// whom all states pass; then it joins such a round late.
/// </summary>
internal sealed class BedWarsBench : RoomBench
{
    private const int Others = 15, TeamSize = 2, Blocks = 5000, Things = 200;
    private const int UpdatesAState = 12, QuietUpdates = 120, Updates = 900;

    private static readonly BedWarsLayout _map = MapLayouts.Named<BedWarsLayout>("Glacier");

    private readonly BedWarsMember[] _members;

    private BedWarsBench(Uri server) : base(server) =>
        _members = [.. Enumerable.Range(0, Others).Select(number => new BedWarsMember(server, number))];

    /// <summary>
    /// Looked up at each use, because the room changes between the two halves of the bench. It
    /// holds only while a bed wars room is open: the logic of another game makes the cast throw.
    /// </summary>
    private static BedWarsLogic Logic => (BedWarsLogic)NetworkRoom.logic!;

    public static void Run() => Run(Others + 1, server =>
    {
        using var bench = new BedWarsBench(server);
        bench.StartRound(_map, Describe(VEPlayerData.Identify), bench._members);
        bench.FillMap();
        bench.Measure();
        bench.JoinLate();
    });

    public override void Dispose()
    {
        Array.ForEach(_members, member => member.Dispose());
        base.Dispose();
    }

    /// <summary>A place of the block number i, in the air over the islands.</summary>
    private static Vector3i CellOf(int i) => new(20 + i % 70 * 2, 41, 20 + i / 70 * 2);

    private static RoomCreation Describe(string creator)
    {
        var room = DescribeRoom(NetworkRoomData.GameRoom, _map.GameId, Others + 1, creator);
        // The copy leaves the properties of the described room as they were. LobbyKeys is filled
        // after the mode is added, so that the mode is among the listed keys too.
        var properties = new Dictionary<string, string?>(room.Properties) { [RoomKeys.Mode] = $"{TeamSize}" };
        return room with { Properties = properties, LobbyKeys = [.. properties.Keys] };
    }

    private void FillMap()
    {
        var manager = Logic.GetMap(StandOnMapCategory.Game)!;
        // Rows of 70 with a gap of one cell between blocks: block 0 is at (20, 41, 20), and block
        // 4999 at (78, 41, 162), as 4999 % 70 is 29 and 4999 / 70 is 71.
        for (var i = 0; i < Blocks; i++)
            manager.SetBlockAndRebuild(CellOf(i), new DataBlock(BlockId.Wool));
        var thing = new VEItemInventory(Logic.items_system!.Currencies[0].item, 5, stackable: true);
        for (var i = 0; i < Things; i++)
        {
            // Spreads the things over all blocks, one on every 25th: thing 1 belongs to block 25
            // at (70, 41, 20) and lies at (70.5, 42.5, 20.5).
            var place = CellOf(i * Blocks / Things) + new Vector3(0.5f, 1.5f, 0.5f);
            Logic.items_system.ground.Add($"sys_{i}", thing, place, place);
        }
        // The results are dropped, so that work left over from filling the map does not count in
        // Measure.
        for (var update = 0; update < QuietUpdates; update++)
            Play(update);
    }

    private void Measure()
    {
        var (time, worst, bytes) = (TimeSpan.Zero, TimeSpan.Zero, 0L);
        for (var update = 0; update < Updates; update++)
        {
            var (spent, allocated) = Play(update);
            time += spent;
            bytes += allocated;
            worst = spent > worst ? spent : worst;
        }
        Figure.Print("bedwars.update", time.TotalMilliseconds / Updates, "ms");
        Figure.Print("bedwars.allocated", (double)bytes / Updates, "bytes");
        Figure.Print("bedwars.stall", worst.TotalMilliseconds, "ms");
    }

    private (TimeSpan Time, long Bytes) Play(int update)
    {
        // With 15 members and 12 updates a state, update 0 serves members 0 and 12, while update 3
        // serves member 3 alone. Each member gets one turn in 12 updates.
        for (var number = update % UpdatesAState; number < Others; number += UpdatesAState)
        {
            _members[number].Rooms.Dispatch();
            _members[number].Act(CellOf(number * 9) + Vector3i.up * 2);
        }
        return Update();
    }

    /// <summary>From the click on the room until the player flies over the map.</summary>
    private void JoinLate()
    {
        // Gathered before anyone leaves, because the logic and its ground items are read from the
        // current room. Member 0 keeps it for the new room, which he hosts.
        _members[0].Round = new NetworkMsgResponseData
        {
            status = GameStatus.Playing,
            start_game_parameters = Logic.GetParametersForStartGameLater(VEPlayerData.Identify),
            ground_items = Logic.items_system!.ground.DescribeAll(),
        };
        Array.ForEach(_members, member => member.Leave());
        RoomScene.Current!.Leave();
        RunUntil(() => Scene.Current == Lobby.SceneName && IsInLobby && Script.IsGone(nameof(PanelFadeInOut)));
        var room = Describe(_members[0].Id);
        _members[0].Host(room, MapsOf(_map));
        // The listing has to arrive first: the call of First below throws when the room is not in
        // the list.
        RunUntil(() => NetworkLobby.rooms.Any(listed => listed.id == room.Name));
        foreach (var member in _members[1..])
            member.Join(room.Name);

        var watch = Stopwatch.StartNew();
        NetworkRoom.Join(NetworkLobby.rooms.First(listed => listed.id == room.Name));
        RunUntil(() =>
        {
            // The members are dispatched within the condition, so that they can handle what the
            // newcomer sends while this thread waits.
            Array.ForEach(_members, member => member.Rooms.Dispatch());
            return IsPlaying && PlayersManager.localPlayer.standOnMap == StandOnMapCategory.Game;
        });
        Figure.Print("bedwars.join", watch.Elapsed.TotalMilliseconds, "ms");
        // Looks at the block that was placed last, which a map passed on only in part would lack.
        if (Logic.GetMap(StandOnMapCategory.Game)!.map.GetBlock(CellOf(Blocks - 1)).blockID != BlockId.Wool)
            throw new InvalidOperationException("The late joiner does not see what was built.");
    }
}
