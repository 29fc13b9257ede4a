/*
 * Checks the compact record and the vote table of the impostor mode without a scene or a network.
 * Most vote tests build a table with Count, where colour 0 means skipping, and then ask it for the
 * leader, the counts or whether the vote is over.
 */
namespace Quorvanel.Game.Tests;

public sealed class ImpostorRecordTests
{
    [Fact]
    public void ACrewmatesRecordIsShort()
    {
        var record = new ZivuvIdaziviriPlayerData { Tasks = 3 };
        // Comparing exact bytes instead of a round trip also catches a changed field order or
        // format.
        Assert.Equal("97C20300C000C0C0", Convert.ToHexString(Records.Encode(record)));
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("3 3 7 7 0", 3)]
    [InlineData("1 1 0 0", 0)]
    [InlineData("16 16 2", 16)]
    public void TiesGoToSkipAndThenToTheLowerColor(string votes, int leader)
    {
        var tally = Count(votes);
        Assert.Equal(leader, tally.Leader);
    }

    /// <summary>
    /// With "2 2 2 5" and eight living, four open votes could lift colour 5 from one to five, past
    /// the three of colour 2. With "0 0 0" and four living, the last vote can't catch up with three
    /// skips.
    /// </summary>
    [Theory]
    [InlineData("2 2 2 5", 8, false)]
    [InlineData("2 2 2 2 2 2 5 7", 8, true)]
    [InlineData("2 2 3 3", 4, false)]
    [InlineData("0 0 0", 4, true)]
    public void AVoteIsDecidedWhenNobodyCanChangeItAnyMore(string votes, int living, bool isDecided) =>
        Assert.Equal(isDecided, Count(votes).IsAllPlayersVoted([.. Enumerable.Range(1, living)]));

    [Fact]
    public void ACountStopsAtFifteenAndLeavesItsNeighbourAlone()
    {
        var tally = Count(string.Join(' ', Enumerable.Repeat(3, 16)));
        Assert.Equal((15, 0), (tally.GetVotes(3), tally.GetVotes(4)));
        // Two counts of four bits share a byte. Colour 3 fills the upper half of byte 1, so a
        // sixteenth vote would overflow it.
        Assert.Equal(0xF0, tally.VotedPlayers![1]);
    }

    [Fact]
    public void ADamagedTableOfVotesIsIgnored()
    {
        // Three bytes have room for colours 0 to 5 only, so looking up colour 16 would read past
        // the end.
        var sent = Records.Encode(new ZivuvIdaziviriVoteDataMaster { VotedPlayers = new byte[3] });
        Assert.Equal(0, Records.Decode<ZivuvIdaziviriVoteDataMaster>(sent).GetVotes(16));
    }

    /// <summary>Counts the votes of the players with colours 1, 2, 3 and so on.</summary>
    private static ZivuvIdaziviriVoteDataMaster Count(string votes)
    {
        var tally = new ZivuvIdaziviriVoteDataMaster();
        // Index starts at 0 but voters' colours at 1. Removing empty entries turns "" into a table
        // without votes.
        foreach (var (voter, color) in votes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index())
            tally.Vote(voter + 1, int.Parse(color));
        return tally;
    }
}
