/*
 * Draws a plant as one shape with one picture, whatever its neighbours are.
 */
namespace VoxelEngine;

public sealed class CrossBlockBuilder(CrossBlock block) : BlockBuilder(block)
{
    /// <summary>
    /// Read once here, so Shape must be ready before Init makes the builder.
    /// </summary>
    private readonly SheetBuilder _shape = block.Shape;

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next) =>
        _shape.Build(builder, pos, _block.faces[0]);
}
