/*
 * Draws a plane block as a single sheet on the wall, on a slope or on the ground.
 */
namespace VoxelEngine;

public sealed class PlaneBlockBuilder(PlaneBlock block) : BlockBuilder(block)
{
    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        // Hanging wins over upsideDown. On the ground, additional takes the last picture, which is
        // also the first if there is only one.
        if (block.Hangs)
            PlaneShapes.GetWall(cell.direction).Build(builder, pos, _block.faces[0]);
        else if (cell.upsideDown)
            PlaneShapes.GetSlope(cell.direction).Build(builder, pos, _block.faces[0]);
        else
            PlaneShapes.FloorSheet.Build(builder, pos, _block.faces[cell.additional ? ^1 : 0], -cell.direction.ToAngle());
    }
}
