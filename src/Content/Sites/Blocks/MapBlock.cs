namespace Quorvanel.Content;

/// <summary>A kind of block, with the ids that the game's tables give it.</summary>
/// <param name="Name">The English name of the block.</param>
/// <param name="Tile">The name of the tile on its sides.</param>
internal sealed record MapBlock(string Name, byte Id, int Sub, string Tile, BlockForm Form = BlockForm.Cube)
{
    /// <summary>The name of the tile on top, if it differs from that on the sides.</summary>
    public string Top { get; init; } = Tile;

    /// <summary>Whether the cells of the block store the direction that it faces.</summary>
    public bool HasFacing => Form is BlockForm.Fronted or BlockForm.Stairs or BlockForm.Gate or BlockForm.Door
        or BlockForm.Trapdoor or BlockForm.Chest or BlockForm.Ladder or BlockForm.Vine or BlockForm.Bed or BlockForm.Model;

    /// <summary>Whether the block fills its whole cell and hides what is behind it.</summary>
    public bool IsSolid => Form is BlockForm.Cube or BlockForm.Fronted;

    public bool IsLeaves => Tile.StartsWith("leaves_", StringComparison.Ordinal);

    public Cell Facing(Side side) => new Cell(this).Facing(side);

    /// <summary>The block in the upper half of its cell.</summary>
    public Cell Upper => new(this, IsUpper: true);
}

/// <summary>The content of one cell of a map. Air has no block.</summary>
/// <param name="IsUpper">
/// Whether the block hangs in the upper half of its cell. For a door, whether its hinge is on the other side.
/// </param>
/// <param name="IsMarked">
/// Whether this is an open gate or trapdoor, the head of a bed, the upper half of a tall plant or the lower half of a door.
/// </param>
internal readonly record struct Cell(MapBlock? Block, Side Side = Side.Forward, bool IsUpper = false, bool IsMarked = false)
{
    public static readonly Cell Air;

    /// <summary>Returns a block with the data byte of its cell.</summary>
    public static Cell Of(MapBlock block, byte data) =>
        new(block, (Side)(data >> 4 & 3), IsUpper: (data & 0x40) != 0, IsMarked: (data & 0x80) != 0);

    public static implicit operator Cell(MapBlock block) => new(block);

    public bool IsAir => Block == null;

    public bool StopsPlayers => Block?.Form is not (null or BlockForm.Plant or BlockForm.TallPlant or BlockForm.Sheet
        or BlockForm.Snow or BlockForm.Vine or BlockForm.Water);

    public byte Id => Block?.Id ?? 0;

    public byte Data => (byte)(Block switch
    {
        null => 0,
        { Form: BlockForm.Vine } => Side switch { Side.Backward => 1, Side.Right => 2, Side.Forward => 4, _ => 8 },
        // The upper half of a door only stores the side of its hinge.
        { Form: BlockForm.Door } when !IsMarked => IsUpper ? 0x40 : 0,
        _ => Block.Sub | (int)Side << 4 | (IsUpper ? 0x40 : 0) | (IsMarked ? 0x80 : 0),
    });

    public Cell Facing(Side side) => this with { Side = Block is { HasFacing: true } ? side : Side.Forward };
}
