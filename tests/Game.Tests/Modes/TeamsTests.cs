/*
 * Checks the bookkeeping of teams by player id: dealing, enmity, latecomers, kills and the final
 * result. Ann starts in red, Bob and Cleo in blue. Join enters an id in the teams and also creates
 * its remote player, whereas a direct call to the teams leaves an id without a player.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class TeamsTests : IDisposable
{
    private const int Red = (int)TeamId.Red, Blue = (int)TeamId.Blue;

    private readonly Playground _ground = new();
    private readonly Teams _teams = new(Red, Blue);
    private readonly RemotePlayer _ann, _bob, _cleo;

    public TeamsTests()
    {
        (_ann, _bob, _cleo) = (Join("Ann", Red), Join("Bob", Blue), Join("Cleo", Blue));
    }

    public void Dispose() => _ground.Dispose();

    [Fact]
    public void TeamsAreDealtEvenly()
    {
        // Players are dealt in turn, so with five of them the first team gets one more.
        var dealt = Teams.Assign(["a", "b", "c", "d", "e"], 2);
        Assert.Equal(["a", "c", "e"], dealt[0]);
        Assert.Equal(["b", "d"], dealt[1]);
    }

    [Fact]
    public void OnlyPlayersOfTwoTeamsAreEnemies()
    {
        // Team 7 is not among the two that the teams were made with, so its member is nobody's
        // enemy.
        var visitor = Join("Dora", team: 7);
        Assert.True(_teams.AreEnemies(_ann, _bob));
        Assert.False(_teams.AreEnemies(_bob, _cleo) || _teams.AreEnemies(_ann, visitor) || _teams.AreEnemies(visitor, _ann));
        _teams.Leave("Ann");
        Assert.False(_teams.AreEnemies(_ann, _bob));
    }

    [Fact]
    public void ANewcomerGoesToTheSmallerTeamAndThenToTheOneWithFewerKills()
    {
        _teams.SetKills(Red, 9);
        // Red has one player against two, and size counts before its 9 kills.
        Assert.Equal(Red, _teams.ChooseForLatecomer());
        Join("Emil", Red);
        Assert.Equal(Blue, _teams.ChooseForLatecomer());
        _teams.SetKills(Blue, 9);
        // With size and kills equal the choice is random; 64 draws make it practically certain
        // that both teams appear.
        Assert.Equal([Red, Blue], Enumerable.Range(0, 64).Select(_ => _teams.ChooseForLatecomer()).Distinct().Order());
    }

    [Fact]
    public void TheResultNamesTheTeamItsKillsAndItsPlayersWhoAreStillThere()
    {
        Assert.Null(_teams.Leader);
        _teams.CountKills("Cleo", 3);
        _teams.CountKills("nobody", 8);
        _cleo.killed = 3;
        _teams.Join("gone", Blue);
        Assert.Equal(Blue, _teams.Leader);

        var group = _teams.ResultOf(Blue, hasWon: true, player => player.killed + 4);
        Assert.Equal("2,1,3", group.parameters);
        // Points come from the callback, 3 + 4 for Cleo and 0 + 4 for Bob, highest first; "gone"
        // has a team but no player and is left out.
        Assert.Equal([("Cleo", 7), ("Bob", 4)], group.players.Select(entry => (entry.id, entry.points)));
    }

    private RemotePlayer Join(string id, int team)
    {
        _teams.Join(id, team);
        return _ground.Join(id, new Vector3(0, 0, 5));
    }
}
