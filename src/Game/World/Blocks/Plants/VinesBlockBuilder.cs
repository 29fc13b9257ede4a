namespace VoxelEngine;

public sealed class VinesBlockBuilder(VinesBlock block) : BlockBuilder(block)
{
    /// <summary>Which way the vines look that a bit stands for.</summary>
    private static readonly BlockDirection[] Directions =
        [BlockDirection.Backward, BlockDirection.Right, BlockDirection.Forward, BlockDirection.Left];

    public override void BuildY(MeshBuilder builder, DataBlock blockData, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        if (blockData.subId == 0)
            PlaneShapes.GetWall(blockData.direction).Build(builder, pos, _block.faces[0]);
        for (var bit = 0; bit < Directions.Length; bit++)
            if (BuildUtils.IsSet(blockData.subId, 1 << bit))
                PlaneShapes.GetWall(Directions[bit]).Build(builder, pos, _block.faces[0]);
    }
}
