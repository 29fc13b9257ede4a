namespace VoxelEngine;

public sealed class PlaneBlockBuilder(PlaneBlock block) : BlockBuilder(block)
{
    private readonly PlaneBlock _plane = block;

    public override void BuildY(MeshBuilder builder, DataBlock blockData, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        if (_plane.type == PlaneBlock.Type.Vertical)
            PlaneShapes.GetWall(blockData.direction).Build(builder, pos, _block.faces[0]);
        else if (blockData.upsideDown)
            PlaneShapes.GetSlope(blockData.direction).Build(builder, pos, _block.faces[0]);
        else
            PlaneShapes.FloorSheet.Build(builder, pos, _block.faces[blockData.additional ? ^1 : 0], -blockData.direction.ToAngle());
    }
}
