namespace Quorvanel.Content;

/// <summary>A kind of block, as the tables of the game number it.</summary>
/// <param name="Name">What players call it.</param>
/// <param name="Tile">The image on its sides.</param>
internal sealed record MapBlock(string Name, byte Id, int Sub, string Tile, BlockForm Form = BlockForm.Cube)
{
    /// <summary>The image on top, where it is another one.</summary>
    public string Top { get; init; } = Tile;

    /// <summary>Whether its cells remember where it faces.</summary>
    public bool HasFacing => Form is BlockForm.Fronted or BlockForm.Stairs or BlockForm.Gate or BlockForm.Door
        or BlockForm.Trapdoor or BlockForm.Chest or BlockForm.Ladder or BlockForm.Vine or BlockForm.Bed or BlockForm.Model;

    /// <summary>Fills its whole cell and hides what lies behind.</summary>
    public bool IsSolid => Form is BlockForm.Cube or BlockForm.Fronted;

    public bool IsLeaves => Tile.StartsWith("leaves_", StringComparison.Ordinal);

    public Cell Facing(Side side) => new Cell(this).Facing(side);

    /// <summary>In the upper half of its cell.</summary>
    public Cell Upper => new(this, IsUpper: true);
}

/// <summary>What stands in one cell of a map; air has no block.</summary>
/// <param name="IsUpper">Hangs in the upper half of its cell. Of a door: its hinge is on the other side.</param>
/// <param name="IsMarked">An open gate or trapdoor, a bed's head, a tall plant's upper half, a door's lower one.</param>
internal readonly record struct Cell(MapBlock? Block, Side Side = Side.Forward, bool IsUpper = false, bool IsMarked = false)
{
    public static readonly Cell Air;

    /// <summary>A block with the data byte of its cell.</summary>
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
        // The upper half of a door knows only where it hangs.
        { Form: BlockForm.Door } when !IsMarked => IsUpper ? 0x40 : 0,
        _ => Block.Sub | (int)Side << 4 | (IsUpper ? 0x40 : 0) | (IsMarked ? 0x80 : 0),
    });

    public Cell Facing(Side side) => this with { Side = Block is { HasFacing: true } ? side : Side.Forward };
}
