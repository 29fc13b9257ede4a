/*
 * Draws kelp and the water around it in one cell: KelpBlockBuilder adds the crossed sheets in
 * BuildX and inherits the rest from the fluid builder.
 */
namespace VoxelEngine;

/// <summary>A plant under water. Its cell counts as full of water.</summary>
public class KelpBlock : Block
{
    public KelpBlock() => faces = [Face.TwoSided("kelp")];

    public override bool isSolid => false;
    public override bool isFluid => true;

    public override void Init() => builder = new KelpBlockBuilder(this, new Face(BlockMaterial.Water, "water_flow"));
}

public sealed class KelpBlockBuilder(KelpBlock block, Face water) : FluidBlockBuilder(block, water)
{
    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        CrossShapes.Kelp.Build(builder, pos, _block.faces[0]);
        // Without this call, the override would replace the fluid builder's own work for this
        // axis.
        base.BuildX(builder, cell, pos, prev, next);
    }
}
