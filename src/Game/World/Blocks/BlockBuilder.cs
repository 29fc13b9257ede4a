namespace VoxelEngine;

/// <summary>
/// Draws the cells of a block. This one draws nothing. Several threads build chunks at the same time, so a builder keeps
/// nothing from one cell to the next but in the mesh builder's own bytes.
/// </summary>
public class BlockBuilder(Block block)
{
    /// <summary>Lengths in pixels of a block, sixteen to an edge.</summary>
    public const float _0P = 0, _0_5P = 0.5f / 16, _1P = 1f / 16, _1_5P = 1.5f / 16, _2P = 2f / 16, _2_5P = 2.5f / 16,
        _3P = 3f / 16, _3_5P = 3.5f / 16, _4P = 4f / 16, _5P = 5f / 16, _6P = 6f / 16, _7P = 7f / 16, _8P = 8f / 16,
        _9P = 9f / 16, _10P = 10f / 16, _11P = 11f / 16, _12P = 12f / 16, _13P = 13f / 16, _13_5P = 13.5f / 16,
        _14P = 14f / 16, _15P = 15f / 16, _16P = 1;

    protected readonly Block _block = block;

    /// <summary>
    /// The six faces, in the order of <see cref="BoxSide"/>, of a block whose cells all look like the same unturned cube.
    /// Such cells are drawn from a table; their builder is only asked beside see-through blocks. Null for all others.
    /// </summary>
    public virtual Face[]? CubeFaces => null;

    /// <summary>Draws one cell by itself at the origin: an item, an icon, a disguise.</summary>
    public virtual void Build(MeshBuilder builder)
    {
        var cell = new DataBlock(_block) { subId = _block.subId };
        BuildY(builder, cell, BlockPosition.zero, DataBlock.empty, DataBlock.empty);
        BuildX(builder, cell, BlockPosition.zero, DataBlock.empty, DataBlock.empty);
        BuildZ(builder, cell, BlockPosition.zero, DataBlock.empty, DataBlock.empty);
    }

    /// <summary>
    /// Draws what lies along the x axis, between the cells before and after. A chunk asks every cell for y, then every
    /// cell for x, then every cell for z.
    /// </summary>
    public virtual void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next) { }

    /// <inheritdoc cref="BuildX"/>
    public virtual void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next) { }

    /// <inheritdoc cref="BuildX"/>
    public virtual void BuildZ(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next) { }
}
