using MessagePack;

namespace Quorvanel;

/// <summary>What a member of a TNT run tells the others.</summary>
[MessagePackObject]
public sealed class TNTRunPlayerData : FallRecord, ICheckedRecord
{
    /// <summary>The cells that have gone under him since his last record, by the height of their floor's explosives.</summary>
    [Key(3)] public Dictionary<int, List<int>?> tntBlocks = [];

    public void AddTntBlock(int floor, int index)
    {
        if (tntBlocks.GetValueOrDefault(floor) is { } indexes)
            indexes.Add(index);
        else
            tntBlocks[floor] = [index];
    }

    public void Check()
    {
        if (tntBlocks == null)
            throw new InvalidDataException("The list of holes is missing.");
    }
}
