using MessagePack;

namespace Quorvanel;

/// <summary>The votes of a meeting. The master's count holds.</summary>
[MessagePackObject]
public sealed class ZivuvIdaziviriVoteDataMaster : ICheckedRecord
{
    private const int CountBytes = ZivuvIdaziviriServerData.Colors / 2, MaxCount = 15;

    /// <summary>The lowest bit stands for the voter of colour 1.</summary>
    [Key(0)] public ushort VotedPlayersMask;

    [Key(1)] public byte VotedPlayersSkip;

    /// <summary>Four bits for each colour, the first colour in the upper half of the first byte; null before the first vote.</summary>
    [Key(2)] public byte[]? VotedPlayers;

    [Key(3)] public bool IsVoteFinished;

    /// <summary>Whether the player who has to leave was an impostor.</summary>
    [Key(4)] public bool IsVoteCorrect;

    /// <summary>Without the one who has to leave.</summary>
    [Key(5)] public byte AliveImpostorsLeft;

    /// <summary>The player who has to leave; null if nobody has.</summary>
    [Key(6)] public string? ResultPlayerId;

    /// <summary>The colour with the most votes, the lower one of two; 0 if skipping has as many.</summary>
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

    /// <param name="color">0 for the number of those who skipped.</param>
    public int GetVotes(int color) => color switch
    {
        0 => VotedPlayersSkip,
        < 0 or > ZivuvIdaziviriServerData.Colors => 0,
        _ => VotedPlayers is { } counts ? counts[(color - 1) / 2] >> ShiftOf(color) & MaxCount : 0,
    };

    public bool IsPlayerVoted(int color) => color > 0 && (VotedPlayersMask >> color - 1 & 1) != 0;

    /// <summary>Counts a vote. A player without a colour has none, and nobody has two.</summary>
    /// <param name="votedColor">0 to skip.</param>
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

    /// <summary>Whether those who have not voted can no longer change who leads.</summary>
    /// <param name="livingColors">Of all who may vote and be voted for.</param>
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
            throw new InvalidDataException("There is no such player.");
    }

    private static int ShiftOf(int color) => color % 2 * 4;
}
