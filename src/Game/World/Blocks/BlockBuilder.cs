namespace VoxelEngine;

/// <summary>
/// Draws the cells of a block. The base class draws nothing. Several threads build chunks at the same time, so a builder must
/// not keep state between cells, except in the bytes of the mesh builder.
/// </summary>
public class BlockBuilder(Block block)
{
    /// <summary>Lengths in pixels of a block, of which an edge has sixteen.</summary>
    public const float _1P = 1f / 16, _1_5P = 1.5f / 16, _3P = 3f / 16, _6P = 6f / 16, _8P = 8f / 16, _9P = 9f / 16,
        _13P = 13f / 16, _14P = 14f / 16, _15P = 15f / 16;

    protected readonly Block _block = block;

    /// <summary>
    /// The six faces, in the order of <see cref="BoxSide"/>, if all cells of the block look like the same
    /// cube without a rotation; otherwise null. Such cells are drawn from a table, and their builder is only
    /// called beside transparent blocks.
    /// </summary>
    public virtual Face[]? CubeFaces => null;

    /// <summary>Draws a single block at the origin, for an item, an icon or a disguise.</summary>
    public virtual void Build(MeshBuilder builder)
    {
        var cell = new DataBlock(_block) { subId = _block.subId };
        BuildY(builder, cell, BlockPosition.zero, DataBlock.empty, DataBlock.empty);
        BuildX(builder, cell, BlockPosition.zero, DataBlock.empty, DataBlock.empty);
        BuildZ(builder, cell, BlockPosition.zero, DataBlock.empty, DataBlock.empty);
    }

    /// <summary>
    /// Draws the faces between this cell and its neighbours along the x axis. For each chunk, all cells are built for y
    /// first, then for x, then for z.
    /// </summary>
    public virtual void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next) { }

    /// <inheritdoc cref="BuildX"/>
    public virtual void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next) { }

    /// <inheritdoc cref="BuildX"/>
    public virtual void BuildZ(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next) { }
}
