/*
 * Draws a sheet for each wall that carries vines in the cell.
 */
namespace VoxelEngine;

public sealed class VinesBlockBuilder(VinesBlock block) : BlockBuilder(block)
{
    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        // A sub-type of 5 has bits 0 and 2 set, which gives two sheets, Backward and Forward.
        foreach (var dir in VinesBlock.GetDirections(cell))
            PlaneShapes.GetWall(dir).Build(builder, pos, _block.faces[0]);
    }
}
