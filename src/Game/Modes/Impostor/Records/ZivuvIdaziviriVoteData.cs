using MessagePack;

namespace Quorvanel;

/// <summary>A player's vote in a meeting, and a line of chat that is sent once.</summary>
[MessagePackObject]
public sealed class ZivuvIdaziviriVoteData
{
    [Key(0)] public bool IsVoted;

    /// <summary>The colour of the player to vote out; 0 to skip.</summary>
    [Key(1)] public byte VotedPlayerTeamId;

    [Key(2)] public string? ChatMessage;

    /// <summary>Whether this is a vote to vote out the player of a colour.</summary>
    public bool IsFor(int color) => IsVoted && VotedPlayerTeamId == color;

    public void Vote(int color)
    {
        IsVoted = true;
        VotedPlayerTeamId = (byte)color;
    }
}
