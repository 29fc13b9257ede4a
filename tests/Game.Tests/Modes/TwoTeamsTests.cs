/*
 * Checks the two-team bookkeeping that game modes share: the text by which the master deals the
 * teams, latecomers, records from peers and the bases read from a map. The text has one line for
 * red and one for blue, with ids separated by tabs. Begin reads it and also places players whom it
 * does not name, while AssignLatecomer picks a team for one id and returns a text of the same
 * form.
 */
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
        // The callback puts a field of its own before the ids of each line; Begin must skip it as
        // it matches no player.
        _sides.Begin(_sides.Assign(team => $"{team}\t"));
        Assert.Equal((2, 2), (_sides.PlayersOf(TeamId.Red).Count, _sides.PlayersOf(TeamId.Blue).Count));
    }

    [Theory]
    [InlineData("Me\t\nDummy", TeamId.Red)]
    [InlineData("Dummy\nMe", TeamId.Blue)]
    [InlineData("1\t\tMe\n\t\tMe", TeamId.Red)]
    public void ANewMemberReceivesItsTeam(string text, TeamId team)
    {
        // Empty fields, "Dummy" and "1" match no player and are passed over. If both lines name
        // the same player, the first one counts, and the player is in one team only.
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
        // In the second text bob is in blue and "nobody" is not present, so red is empty and takes
        // the local player. For the empty text either team will do.
        if (text != "")
            Assert.Equal(TeamId.Red, _sides.LocalTeam);
        Assert.NotEqual(TeamId.Invalid, _sides.LocalTeam);
    }

    [Fact]
    public void WhoComesBackKeepsTheTeamEvenIfItIsTheLargerOne()
    {
        _ground.Join("bob", new Vector3(0, 0, 5));
        // Both players are in red, so by size alone bob would be sent to blue.
        _sides.Begin($"{Me}\tbob\t\n");

        // The line without a newcomer holds "Dummy", so the text keeps its two lines.
        Assert.Equal("bob\nDummy", _sides.AssignLatecomer("bob"));
        Assert.Equal("Dummy\ncleo", _sides.AssignLatecomer("cleo"));
    }

    [Fact]
    public void FriendsWhoJoinAtTheSameTimeAreSpreadOverBothTeams()
    {
        string[] friends = ["Ann", "Bob", "Cleo"];
        _sides.Begin($"{Me}\t\n");
        foreach (var id in friends)
            _ground.Join(id, new Vector3(0, 0, 5));
        // Each choice must count at once. If the sizes changed only later, all three would see red
        // with one player and blue with none, and go to blue.
        foreach (var id in friends)
            _sides.AssignLatecomer(id);
        Assert.Equal((2, 2), (_sides.PlayersOf(TeamId.Red).Count, _sides.PlayersOf(TeamId.Blue).Count));
    }

    [Fact]
    public void TheMastersCountIsUsedAndOthersOnlySetTheirTeam()
    {
        _ground.Join("bob", new Vector3(0, 0, 5));
        _sides.Begin($"{Me}\t\n");
        // The 50 kills are bob's claim; only his team is taken over from the record.
        _sides.Receive("bob", new TwoTeamsRecord { teamId = TeamId.Blue, teamRedKills = 50 });
        Assert.Equal((TeamId.Blue, 0), (_sides.TeamOf("bob"), _sides.RedKills));
        // A number that is no team is stored as Invalid and not as 9.
        _sides.Receive("bob", new TwoTeamsRecord { teamId = (TeamId)9 });
        Assert.Equal(TeamId.Invalid, _sides.TeamOf("bob"));
    }

    [Theory]
    [InlineData(10, 10, 10, 10)]
    [InlineData(30, 10, 31, 10)]
    [InlineData(60, 10, 47, 10)]
    public void ABannerInAWallOrOverTheVoidMovesTheBaseToTheGroundBesideIt(int x, int y, int baseX, int baseY)
    {
        // A house of solid stone, whose outer wall is at x = 30.
        var map = _ground.Map;
        Map.ExecuteForBlocks(new Vector3i(25, 10, 5), new Vector3i(30, 14, 15), (blockX, blockY, blockZ) =>
            map.SetBlock(new Vector3i(blockX, blockY, blockZ), new DataBlock(BlockId.Stone)));
        var meta = new MapMetaRemote("Own")
        {
            game = GameIds.Snowball,
            logicProperties = $"{x},{y},10,10,10,40",
            maxBlock = new Vector3i(60, 47, 47),
        };
        _ground.Scene.Finish(MapsManager.instance.DoLoadRemoteMap(meta, map));

        _sides.ReadBases(MapsManager.instance.GetMap(meta)!);

        // From x = 30, inside the wall, the base moves out to 31; from x = 60, beyond the ground,
        // it moves back to 47.
        Assert.Equal((new Vector3i(baseX, baseY, 10), new Vector3i(10, 10, 40)), (_sides.RedBase, _sides.BlueBase));
    }
}
