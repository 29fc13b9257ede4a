using Quorvanel.Game.Tests;

namespace Quorvanel.Bench;

/// <summary>
/// A round of cops and robbers with ten members, who all fire automatic guns and throw grenades. The local player does so too,
/// behind the real HUD, and is the master.
/// </summary>
internal sealed class FightBench : RoomBench<FightMember>
{
    private const int Others = 9, Updates = 900, UpdatesAGun = 120;

    /// <summary>The number of updates after which everybody is seen. The first shots follow, and are measured.</summary>
    private const int QuietUpdates = 120;

    private FightBench(Uri server) : base(server, Others, (address, number) => new FightMember(address, number)) { }

    public static void Run() => Run(Others + 1, server =>
    {
        using var bench = new FightBench(server);
        bench.BeginRound();
        bench.Measure();
    });

    private void BeginRound()
    {
        var map = MapLayouts.CopsAndRobbers[0];
        StartRound(map, HeadlessMember.DescribeRoom(NetworkRoomData.GameRoom, map.GameId, Others + 1, VEPlayerData.Identify));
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

    /// <summary>All fire. The local player changes guns now and then.</summary>
    private (TimeSpan Time, long Bytes, TimeSpan Worst) Fight(int updates, bool fires)
    {
        var player = PlayersManager.localPlayer;
        return Play(updates, (member, _) => member.Act(player.position, player, fires), update =>
        {
            if (update % UpdatesAGun == 0)
                PanelHUD.Instance.shortcuts.GetShortcut(1 + update / UpdatesAGun % 2)!.Click();
        });
    }
}
