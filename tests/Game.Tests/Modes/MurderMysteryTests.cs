/*
 * Plays whole rounds of the murder mode against a hosted game in which the test feeds the logic
 * what remote peers would send. The constructor fixes the roles through the start parameters and
 * gives each peer an empty record. A test then kills players through Kill, which reports the death
 * and sends the victim's record, or drops the local player below the map. AwaitResult runs the
 * game until the logic itself leaves Playing, then reads the ranking.
 */
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class MurderMysteryTests : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game;
    private readonly MurderMysteryLogic _logic = new();
    private readonly Peer _murderer, _detective, _innocent;

    /// <summary>Starts a game in which the local player is the master and the second innocent.</summary>
    public MurderMysteryTests(LocalServer server)
    {
        _game = new OnlineGame(server);
        _game.Host(_logic, MapLayouts.BuildBattle);
        (_murderer, _detective, _innocent) = (_game.Admit(), _game.Admit(), _game.Admit());
        _logic.status = GameStatus.Playing;
        // The two ids name the murderer and the detective in that order; the third peer and the
        // local player are left as innocents.
        _logic.SetParametersForStartGame(Records.Encode($"{_murderer.Id}\t{_detective.Id}"));
        foreach (var peer in (Peer[])[_murderer, _detective, _innocent])
            Tell(peer, new MurderMysteryPlayerData());
        _game.Run(21);
    }

    private static LocalPlayer Local => PlayersManager.localPlayer;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheBowGoesToTheLastInnocentAndTheLaterDeadRankHigher()
    {
        var fireworks = ItemWeaponsManager.GetWeapon(FireworksManager.FIREWORK_ITEM_ID);
        Local.RefreshPlayerModelItem(fireworks);
        Kill(_innocent, by: _murderer);
        Kill(_detective, by: _murderer);
        Assert.Equal(MurderMysteryRole.Detective, _logic.Role);
        Assert.Same(fireworks, Local.equipedItem);
        // The role changes at once, but the item in hand stays until the player picks the
        // shortcut, so the bow is looked for only after this click.
        PanelHUD.Instance.shortcuts.GetShortcut(1)!.Click();
        Assert.Equal(WeaponId.Bow, (Local.equipedItem as ItemWeapon)?.id);

        Local.killedBy = _murderer.Id;
        // The claimed int.MaxValue kills must not overflow or swamp the score: the murderer still
        // ends with 31 points.
        Tell(_murderer, new MurderMysteryPlayerData { killsCorrect = int.MaxValue });

        Assert.Equal([(_murderer.Id, 31), (Local.identify!, 3), (_detective.Id, 2), (_innocent.Id, 1)], AwaitResult());
        Assert.Equal(MurderMysteryLogic.MurdererWon, _logic.paramFinishGame!.parameters);
    }

    [Fact]
    public void AGhostDoesNotFallTwiceAndAMurdererWhoFallsIsNoHero()
    {
        Local.Teleport(Local.position with { Y = -5 });
        _game.RunUntil(() => Local.isUnseen && IsPlaying);
        // The second fall happens as a ghost, which is put back above the ground while killsWrong
        // stays at 1.
        Local.Teleport(Local.position with { Y = -5 });
        _game.Run(1);
        Assert.True(Local is { isUnseen: true, position.Y: > 0 });
        Assert.Equal(1, _logic.GetPlayerData(Local.identify)!.killsWrong);

        Kill(_murderer, by: _murderer);

        Assert.Equal([(_detective.Id, 15), (_innocent.Id, 5), (_murderer.Id, 2), (Local.identify!, 0)], AwaitResult());
        Assert.All(_logic.paramFinishGame!.groups[0].players, entry => Assert.Null(entry.parameters));
    }

    private IEnumerable<(string, int)> AwaitResult()
    {
        _game.RunUntil(() => _logic.status != GameStatus.Playing);
        return _logic.paramFinishGame!.groups.Single().players.Select(entry => (entry.id, entry.points));
    }

    private void Kill(Peer victim, Peer by)
    {
        PlayersManager.GetRemotePlayer(victim.Id)!.killedBy = by.Id;
        _logic.OnPlayerKillEnemy(by.Id, victim.Id);
        Tell(victim, new MurderMysteryPlayerData { killedTime = NetworkRoom.ServerTime });
        // Half a second between two deaths keeps their killedTime values apart, on which the order
        // of the dead depends.
        _game.Run(0.5);
    }

    private void Tell(Peer peer, MurderMysteryPlayerData record) => _logic.SetGameRelatedData(peer.Id, Records.Encode(record));
}
