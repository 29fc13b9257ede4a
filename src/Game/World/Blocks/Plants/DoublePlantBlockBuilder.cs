namespace VoxelEngine;

public sealed class DoublePlantBlockBuilder(DoublePlantBlock block) : BlockBuilder(block)
{
    /// <summary>A single cell has room for one half only: the one with the blossom.</summary>
    public override void Build(MeshBuilder builder) => CrossShapes.Plant.Build(builder, BlockPosition.zero, _block.faces[1]);

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        if (cell.additional)
            CrossShapes.UpperHalf.Build(builder, pos, _block.faces[1]);
        else
            CrossShapes.LowerHalf.Build(builder, pos, _block.faces[0]);
    }
}
