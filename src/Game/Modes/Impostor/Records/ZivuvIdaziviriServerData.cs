using MessagePack;

namespace Quorvanel;

/// <summary>The roles and colours in a round, which the master assigns. Players may only see their own role.</summary>
[MessagePackObject]
public sealed class ZivuvIdaziviriServerData : ICheckedRecord
{
    public const int Colors = 16;

    private const int ColorBits = 0xFF, ImpostorBit = 0x100, LatecomerBit = 0x200;
    private const int MaxPlayers = 256;

    /// <summary>
    /// The role of each player by id: the number of the colour from 1, a bit for impostors, and a bit for players who joined late
    /// or have left.
    /// </summary>
    [Key(0)] public Dictionary<string, int>? TeamIds;

    /// <summary>Assigns the colours in the order of the list.</summary>
    public static ZivuvIdaziviriServerData AssignRoles(IReadOnlyList<string> shuffledIds, IReadOnlyCollection<string> impostors) => new()
    {
        TeamIds = shuffledIds.Take(Colors).Index().ToDictionary(
            player => player.Item, player => player.Index + 1 | (impostors.Contains(player.Item) ? ImpostorBit : 0)),
    };

    /// <summary>Gives a player who joins during the round the first free colour, if there is one.</summary>
    public void AddLatecomer(string playerId, IEnumerable<int> takenColors)
    {
        var free = Enumerable.Range(1, Colors).Except(takenColors).FirstOrDefault();
        TeamIds ??= [];
        TeamIds[playerId] = free | LatecomerBit | PartOf(playerId) & ImpostorBit;
    }

    /// <summary>Removes a player who has left from those who take part, also after a return.</summary>
    public void Leave(string playerId)
    {
        if (TeamIds?.ContainsKey(playerId) == true)
            TeamIds[playerId] |= LatecomerBit;
    }

    /// <summary>Returns the number of a player's colour; 0 for a player without a colour.</summary>
    public int ColorOf(string? playerId) => PartOf(playerId) & ColorBits;

    /// <summary>Whether the player was an impostor at the start of the round.</summary>
    public bool IsImpostor(string? playerId) => (PartOf(playerId) & ImpostorBit) != 0;

    /// <summary>Whether the player has been in the round since its start.</summary>
    public bool TakesPart(string? playerId) => ColorOf(playerId) > 0 && (PartOf(playerId) & LatecomerBit) == 0;

    public void Check()
    {
        if (TeamIds is { } parts && (parts.Count > MaxPlayers || parts.Values.Any(part => (part & ColorBits) > Colors)))
            throw new InvalidDataException("A colour is out of range, or there are too many players.");
    }

    private int PartOf(string? playerId) => TeamIds?.GetValueOrDefault(playerId ?? "") ?? 0;
}
