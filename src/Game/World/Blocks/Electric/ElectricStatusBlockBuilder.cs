/*
 * Swaps only the front face under power; SetBlockElectricStatus marks the block dirty, so the
 * change gets drawn.
 */
namespace VoxelEngine;

public sealed class ElectricStatusBlockBuilder(ElectricStatusBlock block) : CubeBlockBuilder(block)
{
    protected override Face GetFace(MeshBuilder builder, BlockPosition pos, BoxSide side) =>
        side == BoxSide.Front && builder.HasPower(pos) ? block.front_on : base.GetFace(builder, pos, side);
}
