using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class TwoTeamsTests : IDisposable
{
    private readonly Playground _ground = new();
    private readonly TwoTeams _sides = new();

    private string Me => _ground.Player.identify!;

    public void Dispose() => _ground.Dispose();

    [Fact]
    public void AllReadTheTeamsAsTheMasterHasDealtThem()
    {
        foreach (var id in (string[])["Ann", "Bob", "Cleo"])
            _ground.Join(id, new Vector3(0, 0, 5));
        _sides.Begin(_sides.Assign(team => $"{team}\t"));
        Assert.Equal((2, 2), (_sides.PlayersOf(TeamId.Red).Count, _sides.PlayersOf(TeamId.Blue).Count));
    }

    [Theory]
    [InlineData("Me\t\nDummy", TeamId.Red)]
    [InlineData("Dummy\nMe", TeamId.Blue)]
    [InlineData("1\t\tMe\n\t\tMe", TeamId.Red)]
    public void ANewMemberReceivesItsTeam(string text, TeamId team)
    {
        _sides.Begin(text.Replace("Me", Me));
        Assert.Equal(team, _sides.LocalTeam);
        Assert.Single(_sides.PlayersOf(team));
    }

    [Theory]
    [InlineData("")]
    [InlineData("nobody\t\nbob\t")]
    public void PlayersWithoutATeamJoinTheSmallerOne(string text)
    {
        _ground.Join("bob", new Vector3(0, 0, 5));
        _sides.Begin(text);
        if (text != "")
            Assert.Equal(TeamId.Red, _sides.LocalTeam);
        Assert.NotEqual(TeamId.Invalid, _sides.LocalTeam);
    }

    [Fact]
    public void TheMastersCountIsUsedAndOthersOnlySetTheirTeam()
    {
        _ground.Join("bob", new Vector3(0, 0, 5));
        _sides.Begin($"{Me}\t\n");
        _sides.Receive("bob", new TwoTeamsRecord { teamId = TeamId.Blue, teamRedKills = 50 });
        Assert.Equal((TeamId.Blue, 0), (_sides.TeamOf("bob"), _sides.RedKills));
        _sides.Receive("bob", new TwoTeamsRecord { teamId = (TeamId)9 });
        Assert.Equal(TeamId.Invalid, _sides.TeamOf("bob"));
    }
}
