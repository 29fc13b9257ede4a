/*
 * Builds the mesh of a vessel: the base builder adds its shape, then BuildContent adds the sheets
 * of its content at the same position.
 */
namespace VoxelEngine;

public sealed class VesselBlockBuilder(VesselBlock block) : ShapedBlockBuilder(block)
{
    private readonly VesselBlock _vessel = block;

    public override void Build(MeshBuilder builder)
    {
        base.Build(builder);
        BuildContent(builder, BlockPosition.zero);
    }

    public override void BuildZ(MeshBuilder builder, DataBlock blockData, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        base.BuildZ(builder, blockData, pos, prev, next);
        BuildContent(builder, pos);
    }

    private void BuildContent(MeshBuilder builder, BlockPosition pos)
    {
        // The pattern fails on null, so without content only the shape is built.
        if (_vessel.content is var (sheets, face))
            sheets.Build(builder, pos, face);
    }
}
