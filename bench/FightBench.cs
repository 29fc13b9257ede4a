namespace Quorvanel.Bench;

/// <summary>
/// A round of cops and robbers with ten members, who all fire automatic guns and throw grenades. The local player does so too,
/// behind the real HUD, and is the master.
/// </summary>
internal sealed class FightBench : RoomBench
{
    private const int Others = 9, UpdatesAState = 12, Updates = 900, UpdatesAGun = 120;

    /// <summary>The number of updates after which everybody is seen. The first shots follow, and are measured.</summary>
    private const int QuietUpdates = 120;

    private readonly FightMember[] _members;

    private FightBench(Uri server) : base(server) =>
        _members = [.. Enumerable.Range(0, Others).Select(number => new FightMember(server, number))];

    public static void Run() => Run(Others + 1, server =>
    {
        using var bench = new FightBench(server);
        bench.BeginRound();
        bench.Measure();
    });

    public override void Dispose()
    {
        Array.ForEach(_members, member => member.Dispose());
        base.Dispose();
    }

    private void BeginRound()
    {
        var map = MapLayouts.CopsAndRobbers[0];
        StartRound(map, DescribeRoom(NetworkRoomData.GameRoom, map.GameId, Others + 1, VEPlayerData.Identify), _members);
        RunUntil(() => PlayersManager.localPlayer.rig.fpvController.Gun != null);
    }

    private void Measure()
    {
        Fight(QuietUpdates, fires: false);
        InputsManager.SetButtonValue(nameof(ButtonAttack), true);
        var (time, bytes, worst) = Fight(Updates, fires: true);
        InputsManager.SetButtonValue(nameof(ButtonAttack), false);
        Figure.Print("fight.update", time.TotalMilliseconds / Updates, "ms");
        Figure.Print("fight.allocated", (double)bytes / Updates, "bytes");
        Figure.Print("fight.stall", worst.TotalMilliseconds, "ms");
    }

    /// <summary>The members' turns are spread evenly over the updates. The local player changes guns now and then.</summary>
    private (TimeSpan Time, long Bytes, TimeSpan Worst) Fight(int updates, bool fires)
    {
        var player = PlayersManager.localPlayer;
        var (time, bytes, worst) = (TimeSpan.Zero, 0L, TimeSpan.Zero);
        for (var update = 0; update < updates; update++)
        {
            for (var number = update % UpdatesAState; number < Others; number += UpdatesAState)
            {
                _members[number].Rooms.Dispatch();
                _members[number].Act(player.position, player, fires);
            }
            if (update % UpdatesAGun == 0)
                PanelHUD.Instance.shortcuts.GetShortcut(1 + update / UpdatesAGun % 2)!.Click();
            var (spent, allocated) = Update();
            time += spent;
            bytes += allocated;
            worst = spent > worst ? spent : worst;
        }
        return (time, bytes, worst);
    }
}
