/*
 * Draws kelp and the water around it into the same cell.
 */
namespace VoxelEngine;

public sealed class KelpBlockBuilder(KelpBlock block, Face water) : FluidBlockBuilder(block, water)
{
    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        CrossShapes.Kelp.Build(builder, pos, _block.faces[0]);
        // Adds the water; without this call only the plant would be drawn.
        base.BuildX(builder, cell, pos, prev, next);
    }
}
