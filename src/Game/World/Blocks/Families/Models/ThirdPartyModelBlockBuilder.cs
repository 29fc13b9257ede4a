/*
 * Records which model stands where, as an instance in the mesh builder's list, instead of adding
 * the model's faces itself.
 */
namespace VoxelEngine;

/// <summary>Adds the block's model to the mesh of a chunk, at the position of its anchor.</summary>
public sealed class ThirdPartyModelBlockBuilder(ThirdPartyModelBlock block) : BlockBuilder(block)
{
    public override void Build(MeshBuilder builder) => Add(builder, _block.subId, BlockDirection.Forward, BlockPosition.zero);

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        // The other cells of a large model add nothing, or it would be drawn once per cell.
        if (!block.HasManyCells || ThirdPartyModelBlock.IsAnchor(cell))
            Add(builder, cell.subId, cell.direction, pos);
    }

    /// <summary>
    /// Both ids are narrowed to a byte, so they must not exceed 255. Without a chunk, the chunk
    /// position is zero.
    /// </summary>
    private void Add(MeshBuilder builder, int subId, BlockDirection direction, BlockPosition pos) =>
        builder.third_party_models.Add(new VEThirdPartyModelInstance
        {
            PackName = block.PackName,
            Id = (byte)_block.id,
            SubId = (byte)subId,
            Direction = direction,
            ChunkPos = builder.chunk?.position ?? ChunkPosition.zero,
            LocalPos = pos,
        });
}
