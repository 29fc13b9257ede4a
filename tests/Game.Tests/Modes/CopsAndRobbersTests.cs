/*
 * Plays whole rounds between two robbers and two cops and compares the final points. The
 * constructor hosts the room and admits three peers, and Begin then sets the variant, assigns the
 * teams and lets the start pass. The tests change kills, deaths, places or members directly, and
 * AwaitResult runs the game until the logic has ended the round. Conditions of returning players
 * have to be set before Begin.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>The local player is the master and a robber, like one of the others. The remaining two are cops.</summary>
[Collection(GameScene.Name)]
public sealed class CopsAndRobbersTests : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game;
    private readonly VavoRIdudeLogic _logic = new();
    private readonly Peer _robber, _cop, _otherCop;

    public CopsAndRobbersTests(LocalServer server)
    {
        _game = new OnlineGame(server);
        _game.Host(_logic, MapLayouts.CopsAndRobbers[0]);
        (_robber, _cop, _otherCop) = (_game.Admit(), _game.Admit(), _game.Admit());
    }

    private static LocalPlayer Local => PlayersManager.localPlayer;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheTeamWithMoreKillsWinsWhenTheTimeIsUp()
    {
        Begin(CopsAndRobbersVariant.Deathmatch);
        (Find(_cop).killed, Find(_robber).killed) = (118, 2);
        // The test sets the kills on the player and also reports them to the logic, whose result
        // has them per player and per team.
        _logic.OnPlayerKillEnemies(_cop.Id, 118);
        _logic.OnPlayerKillEnemies(_robber.Id, 2);
        _logic.timer.ResetTimer(600, 0);
        // A winner without kills gets 4 points. With these, 118 kills would make 122, but the cop
        // ends at 120.
        Assert.Equal([(_cop.Id, 120), (_otherCop.Id, 4), (_robber.Id, 2), (Local.identify!, 0)], AwaitResult());
        // In each of these texts the last number is the kills of the team, and the second is 1 for
        // the winners.
        Assert.Equal(["2,1,118", "1,0,2"], _logic.paramFinishGame!.groups.Select(group => group.parameters));
        Assert.Equal("2", _logic.paramFinishGame.parameters);
    }

    [Fact]
    public void TheLastTeamAliveWins()
    {
        Begin(CopsAndRobbersVariant.Survival);
        Find(_robber).killed = 2;
        (Find(_cop).killedBy, Find(_otherCop).killedBy) = (_robber.Id, _robber.Id);
        Find(_otherCop).killed = 1;
        // Winning is worth 8 here, and kills are added: 8 + 2 = 10 for the robber. The cops are
        // listed first although they lose, and each team is sorted by points.
        Assert.Equal([(_otherCop.Id, 1), (_cop.Id, 0), (_robber.Id, 10), (Local.identify!, 8)], AwaitResult());
    }

    [Fact]
    public void ATeamThatBringsTheFlagHomeWins()
    {
        Begin(CopsAndRobbersVariant.CaptureTheFlag);
        // Reaching the enemy's base is enough to pick up the flag, and the carrier then shows the
        // blue banner.
        Local.Teleport(_logic.Sides.BlueBase + new Vector3(0.5f, 0.1f, 0.5f));
        _game.RunUntil(() => _logic.CarriesFlag);
        Assert.Equal(TeamBanners.BlueName, (_logic.OverridedAppearance() as NetworkMsgPlayerAppearancePlayer)?.banner);
        Local.Teleport(_logic.Sides.RedBase + new Vector3(0.5f, 0.1f, 0.5f));
        Assert.Equal([0, 0, 4, 4], AwaitResult().Select(entry => entry.Points));
    }

    [Fact]
    public void ARoundOfOneTeamEnds()
    {
        Begin(CopsAndRobbersVariant.Deathmatch);
        _cop.Rooms.LeaveRoom();
        _otherCop.Rooms.LeaveRoom();
        // A win without opponents brings no points. As both have 0, the robber is sorted to the
        // front, since false comes before true.
        Assert.Equal([(_robber.Id, 0), (Local.identify!, 0)], AwaitResult().OrderBy(entry => entry.Id != _robber.Id));
    }

    /// <summary>The local player has left the round, and come back to it. The others have sent what they remember.</summary>
    [Fact]
    public void WhoComesBackToARoundGoesOnWithTheSameHealthAndAmmunition()
    {
        // Only guns with more than one magazine can show a spare one.
        var guns = GunBar.All.Where(item => item.CommonSettings.mags > 1).ToArray();
        var (gun, newGun, size) = (guns[0], guns[1], guns[0].CommonSettings.ammos);
        // One round more than a magazine holds has to be split into a full spare and one loaded
        // round. With a size of 30, 31 rounds become 1 and one spare.
        _logic.Conditions[Local.identify!] = new PlayerCondition { health = 30, rounds = new() { [gun.id] = size + 1 } };
        Begin(CopsAndRobbersVariant.Survival);
        Assert.Equal(30, Local.hp);
        var magazine = _logic.assets.GetGunFpvController(gun)!.Magazine;
        Assert.Equal((1, 1), (magazine.Rounds, magazine.Spares));
        // A gun that the condition does not mention starts with its usual rounds.
        Assert.Equal(newGun.CommonSettings.ammos, _logic.assets.GetGunFpvController(newGun)!.Magazine.AllRounds);
    }

    [Fact]
    public void WhoWasKilledInASurvivalOnlyWatchesAfterAReturn()
    {
        // In this condition no health is set, which the logic takes for a player who has been
        // killed.
        _logic.Conditions[Local.identify!] = new PlayerCondition();
        Begin(CopsAndRobbersVariant.Survival);
        Assert.True(Local.isUnseen);
    }

    private static RemotePlayer Find(Peer peer) => PlayersManager.GetRemotePlayer(peer.Id)!;

    private void Begin(CopsAndRobbersVariant variant)
    {
        NetworkRoom.room!.mode = (int)variant;
        _logic.status = GameStatus.Playing;
        var point = string.Concat(Enumerable.Repeat("0\t", 6));
        // One line for each team: six numbers, then the ids of its members, each followed by a
        // tab. The robbers come first.
        _logic.SetParametersForStartGame(
            Records.Encode($"{point}{Local.identify}\t{_robber.Id}\t\n{point}{_cop.Id}\t{_otherCop.Id}\t"));
        // The start takes time, and the checks below and in the tests need the players at their
        // places.
        _game.Run(21);

        var banner = _logic.Sides.RedBase + new Vector3(0.5f, 0, 0.5f);
        // The product is positive if the player stands on that side of the own banner which faces
        // the blue base, and negative behind it.
        var isInFront = Vector3.Dot(Local.position - banner, _logic.Sides.BlueBase - banner) > 0;
        Assert.True(isInFront, "The player's own banner hides the view.");
    }

    /// <summary>
    /// The game runs at once when this is called, while the entries are read from the result later.
    /// The teams are joined into one list in the order of the result.
    /// </summary>
    private IEnumerable<(string Id, int Points)> AwaitResult()
    {
        _game.RunUntil(() => _logic.status != GameStatus.Playing);
        return _logic.paramFinishGame!.groups.SelectMany(group => group.players).Select(entry => (entry.id, entry.points));
    }
}
