namespace VoxelEngine;

/// <summary>
/// The content of a cell: the id of a block and a byte of state. The byte contains a sub-type, a direction and two flags or,
/// for some blocks, a number in its upper four bits.
/// </summary>
public struct DataBlock(int id, byte data = 0) : IEquatable<DataBlock>
{
    public const int _bitSubType = 0x0F;
    public const int _bitDirection = 0x30;
    public const int _bitUpdownSide = 0x40;
    public const int _bitAdditional = 0x80;

    public byte blockID = (byte)id;
    public byte data = data;

    /// <summary>An empty cell (air).</summary>
    public static readonly DataBlock empty;

    public DataBlock(Block? type, byte data = 0) : this(type?.id ?? 0, data) { }

    public DataBlock(Block? type, BlockDirection direction) : this(type) => this.direction = direction;

    /// <summary>The block of the cell, or null for air and unknown ids.</summary>
    public readonly Block? block => BlocksManager.GetBlock(this);

    public int subId
    {
        readonly get => data & _bitSubType;
        set => data = (byte)(data & ~_bitSubType | value & _bitSubType);
    }

    public BlockDirection direction
    {
        readonly get => (BlockDirection)((data & _bitDirection) >> 4);
        set => data = (byte)(data & ~_bitDirection | (int)value << 4 & _bitDirection);
    }

    /// <summary>Whether the block is mounted upside down. Doors use this bit when they are open.</summary>
    public bool upsideDown
    {
        readonly get => GetBit(_bitUpdownSide);
        set => SetBit(_bitUpdownSide, value);
    }

    /// <summary>A flag whose meaning depends on the block. Gates and trapdoors use it when they are open.</summary>
    public bool additional
    {
        readonly get => GetBit(_bitAdditional);
        set => SetBit(_bitAdditional, value);
    }

    /// <summary>The alternative content of the state: a number from 0 to 15. Setting it clears the sub-type.</summary>
    public int upperValue
    {
        readonly get => data >> 4;
        set => data = (byte)(Math.Clamp(value, 0, 15) << 4);
    }

    public readonly bool isEmpty => blockID == 0;
    public readonly bool hasValue => blockID != 0;

    /// <summary>Whether the faces behind this cell are visible.</summary>
    public readonly bool isTransparent => !BlocksManager.opacityTable[blockID];

    /// <summary>How much light the cell absorbs: 0, 1 or 15.</summary>
    public readonly byte alpha => BlocksManager.alphaTable[blockID];

    public readonly bool isSolid => block is { isSolid: true };

    /// <summary>Whether things that need firm ground can be placed on the cell.</summary>
    public readonly bool isFirmGround => block?.IsFirmGround(this) == true;

    public readonly bool isElectric => block is { isElectric: true };
    public readonly bool isElectricPower => block is { isElectricPower: true };
    public readonly bool isElectricConsumer => block is { isElectricConsumer: true };

    /// <summary>The light that the cell emits, from 0 to 15.</summary>
    public readonly int glow => blockID == BlockId.Artifact ? upperValue : block?.glow ?? 0;

    public readonly bool GetBit(int mask) => (data & mask) == mask;

    public void SetBit(int mask, bool set) => data = (byte)(set ? data | mask : data & ~mask);

    public static bool operator ==(DataBlock a, DataBlock b) => a.blockID == b.blockID && a.data == b.data;
    public static bool operator !=(DataBlock a, DataBlock b) => !(a == b);

    public readonly bool Equals(DataBlock other) => this == other;
    public override readonly bool Equals(object? other) => other is DataBlock b && this == b;
    public override readonly int GetHashCode() => blockID | data << 8;
    public override readonly string ToString() => block == null ? "Air" : $"{blockID}";
}
