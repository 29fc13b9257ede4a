namespace VoxelEngine;

/// <summary>
/// A line of the table of blocks. Its sound, light and hardness apply to all sub-types. Exceptions follow by their index: <c>{
/// [2] = { audio = Wood } }</c>.
/// </summary>
internal sealed class BlockType
{
    public BlockType(byte id, AudioDestroy audio, params Block[] subTypes)
    {
        Id = id;
        SubTypes = subTypes;
        foreach (var block in subTypes)
            block.audio = audio;
    }

    public byte Id { get; }
    public Block[] SubTypes { get; }

    /// <summary>The light that the block emits, from 0 to 15.</summary>
    public int Glow
    {
        init => Array.ForEach(SubTypes, block => block.glow = value);
    }

    /// <summary>Seconds that it takes to break the block by hand.</summary>
    public float Hardness
    {
        init => Array.ForEach(SubTypes, block => block.hardness = value);
    }

    public Block this[int subId] => SubTypes[subId];
}
