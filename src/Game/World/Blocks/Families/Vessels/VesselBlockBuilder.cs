/*
 * Draws the vessel's shape through the base class, then its content if there is any, both for a
 * block built alone and for a cell of the map.
 */
namespace VoxelEngine;

public sealed class VesselBlockBuilder(VesselBlock block) : ShapedBlockBuilder(block)
{
    public override void Build(MeshBuilder builder)
    {
        base.Build(builder);
        BuildContent(builder, BlockPosition.zero);
    }

    /// <summary>
    /// Content hangs on this pass alone; adding it to BuildX or BuildY as well would draw it twice.
    /// </summary>
    public override void BuildZ(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        base.BuildZ(builder, cell, pos, prev, next);
        BuildContent(builder, pos);
    }

    private void BuildContent(MeshBuilder builder, BlockPosition pos)
    {
        if (block.content is var (sheets, face))
            sheets.Build(builder, pos, face);
    }
}
