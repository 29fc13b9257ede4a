using MessagePack;

namespace Quorvanel;

/// <summary>The data that the master sends at the start of a round, or to a player who joins it later.</summary>
[MessagePackObject]
public sealed class BedWarsStartGameParameters
{
    /// <summary>
    /// The recipient: 0 for all players at the start of a round, 1 for a player who joins later and has no team.
    /// </summary>
    [Key(0)] public int mode;

    /// <summary>The players' ids for each team, in lower case.</summary>
    [Key(1)] public Dictionary<int, string?[]?>? player_teams;

    /// <summary>The present content of all beds' cells, for a player who joins later.</summary>
    [Key(2)] public Dictionary<Vector3i, DataBlock>? bed_blocks;

    /// <summary>All other cells that were changed in this round, for a player who joins later.</summary>
    [Key(3)] public Dictionary<Vector3i, DataBlock>? exist_blocks;

    /// <summary>The state of the generators, for a player who joins later and might become the master.</summary>
    [Key(4)] public BedWarsServerData? summoners;
}

/// <summary>The state of all generators, which the master sends with its states. See <see cref="SummonerSlot"/>.</summary>
[MessagePackObject]
public sealed class BedWarsServerData
{
    /// <summary>The slots of the teams' generators, four for each team.</summary>
    [Key(0)] public ushort[]? summoners_data_teams;

    [Key(1)] public ushort[]? summoners_data_diamonds;
    [Key(2)] public ushort[]? summoners_data_crystals;
}

/// <summary>The state of a generator's slot. It is sent as two bytes, with the level in the upper two bits.</summary>
/// <param name="Count">The number of items on the ground.</param>
public readonly record struct SummonerSlot(int Level, int Count)
{
    public const int MaxLevel = 3;

    private const int CountBits = 14, MaxCount = (1 << CountBits) - 1;

    public static SummonerSlot FromWord(ushort word) => new(word >> CountBits, word & MaxCount);

    public ushort ToWord() => (ushort)(Level << CountBits | Math.Min(Count, MaxCount));
}
