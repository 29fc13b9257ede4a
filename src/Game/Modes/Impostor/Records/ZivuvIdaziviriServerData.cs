using MessagePack;

namespace Quorvanel;

/// <summary>Who plays which part in a round, as the master has drawn it. Only the own part may be shown.</summary>
[MessagePackObject]
public sealed class ZivuvIdaziviriServerData : ICheckedRecord
{
    public const int Colors = 16;

    private const int ColorBits = 0xFF, ImpostorBit = 0x100, LatecomerBit = 0x200;
    private const int MaxPlayers = 256;

    /// <summary>By player id: the colour's number from 1, and a bit each for impostors and for those who joined late.</summary>
    [Key(0)] public Dictionary<string, int>? TeamIds;

    /// <summary>Draws the parts: the first players are the impostors, and the colours follow the same order.</summary>
    public static ZivuvIdaziviriServerData Draw(IReadOnlyList<string> shuffledIds, int impostors) => new()
    {
        TeamIds = shuffledIds.Take(Colors).Index().ToDictionary(
            player => player.Item, player => player.Index + 1 | (player.Index < impostors ? ImpostorBit : 0)),
    };

    /// <summary>Gives a player who joins a running round the first colour that nobody has, if there is one.</summary>
    public void AddLatecomer(string playerId, IEnumerable<int> takenColors)
    {
        var free = Enumerable.Range(1, Colors).Except(takenColors).FirstOrDefault();
        TeamIds ??= [];
        TeamIds.Remove(playerId);
        if (free > 0)
            TeamIds[playerId] = free | LatecomerBit;
    }

    /// <summary>Returns 0 for a player who has no colour.</summary>
    public int ColorOf(string? playerId) => PartOf(playerId) & ColorBits;

    public bool IsImpostor(string? playerId) => (PartOf(playerId) & ImpostorBit) != 0;

    /// <summary>Whether the player has been in the round from its start.</summary>
    public bool TakesPart(string? playerId) => ColorOf(playerId) > 0 && (PartOf(playerId) & LatecomerBit) == 0;

    public void Check()
    {
        if (TeamIds is { } parts && (parts.Count > MaxPlayers || parts.Values.Any(part => (part & ColorBits) > Colors)))
            throw new InvalidDataException("There are no such colours, or too many players.");
    }

    private int PartOf(string? playerId) => TeamIds?.GetValueOrDefault(playerId ?? "") ?? 0;
}
