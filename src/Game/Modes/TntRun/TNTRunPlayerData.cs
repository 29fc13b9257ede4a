using MessagePack;

namespace Quorvanel;

/// <summary>The data that a player of a TNT run sends to the others.</summary>
[MessagePackObject]
public sealed class TNTRunPlayerData : FallRecord, ICheckedRecord
{
    /// <summary>The cells that the player has removed since the last record, by the row of their floor's TNT.</summary>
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
