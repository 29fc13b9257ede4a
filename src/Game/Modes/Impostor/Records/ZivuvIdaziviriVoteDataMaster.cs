using MessagePack;

namespace Quorvanel;

/// <summary>All votes of a meeting. The master's count is authoritative.</summary>
[MessagePackObject]
public sealed class ZivuvIdaziviriVoteDataMaster : ICheckedRecord
{
    private const int CountBytes = ZivuvIdaziviriServerData.Colors / 2, MaxCount = 15;

    /// <summary>A bit for each player who has voted. The lowest bit stands for colour 1.</summary>
    [Key(0)] public ushort VotedPlayersMask;

    [Key(1)] public byte VotedPlayersSkip;

    /// <summary>
    /// The number of votes against each colour, in four bits each. Colour 1
    /// is in the upper half of the first byte. Null before the first vote.
    /// </summary>
    [Key(2)] public byte[]? VotedPlayers;

    [Key(3)] public bool IsVoteFinished;

    /// <summary>Whether the player who was voted out was an impostor.</summary>
    [Key(4)] public bool IsVoteCorrect;

    /// <summary>The number of living impostors after the vote.</summary>
    [Key(5)] public byte AliveImpostorsLeft;

    /// <summary>The id of the player who was voted out; null if nobody was.</summary>
    [Key(6)] public string? ResultPlayerId;

    /// <summary>The colour with the most votes, or the lower one in a tie; 0 if skipping has at least as many votes.</summary>
    [IgnoreMember]
    public int Leader
    {
        get
        {
            var leader = 0;
            for (var color = 1; color <= ZivuvIdaziviriServerData.Colors; color++)
            {
                if (GetVotes(color) > GetVotes(leader))
                    leader = color;
            }
            return leader;
        }
    }

    /// <summary>Returns the number of votes against a colour.</summary>
    /// <param name="color">The colour; 0 returns the number of players who have skipped.</param>
    public int GetVotes(int color) => color switch
    {
        0 => VotedPlayersSkip,
        < 0 or > ZivuvIdaziviriServerData.Colors => 0,
        _ => VotedPlayers is { } counts ? counts[(color - 1) / 2] >> ShiftOf(color) & MaxCount : 0,
    };

    public bool IsPlayerVoted(int color) => color > 0 && (VotedPlayersMask >> color - 1 & 1) != 0;

    /// <summary>Counts a vote. It is ignored if the player has no colour, or has voted already.</summary>
    /// <param name="votedColor">The colour of the player to vote out; 0 to skip.</param>
    public void Vote(int voterColor, int votedColor)
    {
        if (voterColor is < 1 or > ZivuvIdaziviriServerData.Colors || IsPlayerVoted(voterColor))
            return;
        VotedPlayersMask |= (ushort)(1 << voterColor - 1);
        if (votedColor == 0)
        {
            VotedPlayersSkip++;
        }
        else if (votedColor is > 0 and <= ZivuvIdaziviriServerData.Colors && GetVotes(votedColor) < MaxCount)
        {
            VotedPlayers ??= new byte[CountBytes];
            VotedPlayers[(votedColor - 1) / 2] += (byte)(1 << ShiftOf(votedColor));
        }
    }

    /// <summary>Removes the votes against a colour, so that those who gave them can vote again.</summary>
    public void Return(int votedColor, IEnumerable<int> voterColors)
    {
        if (votedColor is < 1 or > ZivuvIdaziviriServerData.Colors)
            return;
        VotedPlayers?[(votedColor - 1) / 2] &= (byte)~(MaxCount << ShiftOf(votedColor));
        foreach (var voter in voterColors)
            VotedPlayersMask &= (ushort)~(1 << voter - 1);
    }

    /// <summary>Whether the result is certain, because the missing votes can't change it.</summary>
    /// <param name="livingColors">The colours of all living players, who can vote and be voted out.</param>
    public bool IsAllPlayersVoted(IReadOnlyCollection<int> livingColors)
    {
        if (livingColors.Count == 0)
            return false;
        var outstanding = livingColors.Count(color => !IsPlayerVoted(color));
        int[] votes = [.. livingColors.Append(0).Select(GetVotes).OrderDescending()];
        return votes[0] > votes[1] + outstanding;
    }

    public void Check()
    {
        if (VotedPlayers is { Length: not CountBytes })
            VotedPlayers = null;
        if (!PeerLimits.IsName(ResultPlayerId))
            throw new InvalidDataException("The id of the player who was voted out is invalid.");
    }

    private static int ShiftOf(int color) => color % 2 * 4;
}
