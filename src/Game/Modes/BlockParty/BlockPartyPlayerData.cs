using MessagePack;

namespace Quorvanel;

/// <summary>The data that a player of the block party sends to the others.</summary>
[MessagePackObject]
public sealed class BlockPartyPlayerData : FallRecord, ICheckedRecord
{
    /// <summary>The player's view of the stage. Only the master's is used.</summary>
    [Key(3)] public BlockPartyStageData? stage;

    public void Check()
    {
        if (stage == null)
            throw new InvalidDataException("The stage is missing.");
    }
}
