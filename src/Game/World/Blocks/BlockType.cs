namespace VoxelEngine;

/// <summary>A line of the table of blocks. What it says of sound, light and hardness holds for all sub-types.</summary>
internal sealed class BlockType(byte id, AudioDestroy audio, params Block[] subTypes)
{
    public byte Id => id;
    public AudioDestroy Audio => audio;
    public Block[] SubTypes => subTypes;

    /// <summary>How much light the block gives, 0 to 15.</summary>
    public int Glow { get; init; }

    /// <summary>Seconds it takes to break the block by hand.</summary>
    public float Hardness { get; init; }
}
