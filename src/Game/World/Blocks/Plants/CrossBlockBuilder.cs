namespace VoxelEngine;

public sealed class CrossBlockBuilder(CrossBlock block) : BlockBuilder(block)
{
    public override void BuildX(MeshBuilder builder, DataBlock blockData, BlockPosition pos, DataBlock prev, DataBlock next) =>
        CrossShapes.Plant.Build(builder, pos, _block.faces[0]);
}
