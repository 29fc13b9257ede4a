using MessagePack;

namespace Quorvanel;

/// <summary>What the master tells at the start of a round, or one who joins it later.</summary>
[MessagePackObject]
public sealed class BedWarsStartGameParameters
{
    /// <summary>0 at the start of a round; 1 for a late joiner, who has no team.</summary>
    [Key(0)] public int mode;

    /// <summary>The ids of the players of each team, in lower case.</summary>
    [Key(1)] public Dictionary<int, string?[]?>? player_teams;

    /// <summary>For a late joiner: what the cells of all beds hold now.</summary>
    [Key(2)] public Dictionary<Vector3i, DataBlock>? bed_blocks;

    /// <summary>For a late joiner: all other cells that have changed in this round.</summary>
    [Key(3)] public Dictionary<Vector3i, DataBlock>? exist_blocks;

    /// <summary>For a late joiner, who may soon be the master.</summary>
    [Key(4)] public BedWarsServerData? summoners;
}

/// <summary>The state of all generators, which the master sends with each of his states. See <see cref="SummonerSlot"/>.</summary>
[MessagePackObject]
public sealed class BedWarsServerData
{
    /// <summary>Four for each team.</summary>
    [Key(0)] public ushort[]? summoners_data_teams;

    [Key(1)] public ushort[]? summoners_data_diamonds;
    [Key(2)] public ushort[]? summoners_data_crystals;
}

/// <summary>A slot of a generator. It is sent as two bytes, with the level in the upper two bits.</summary>
/// <param name="Count">How many things lie there.</param>
public readonly record struct SummonerSlot(int Level, int Count)
{
    public const int MaxLevel = 3;

    private const int CountBits = 14, MaxCount = (1 << CountBits) - 1;

    public static SummonerSlot FromWord(ushort word) => new(word >> CountBits, word & MaxCount);

    public ushort ToWord() => (ushort)(Level << CountBits | Math.Min(Count, MaxCount));
}
