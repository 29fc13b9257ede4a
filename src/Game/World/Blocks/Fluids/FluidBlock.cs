namespace VoxelEngine;

/// <summary>Water or lava: it fills its cell, stays where it is, and everybody falls into it.</summary>
public sealed class FluidBlock : Block
{
    /// <summary>Whether nobody sees anything in it.</summary>
    public bool isLava { get; init; }

    public FluidBlock(string tile) => faces = [new Face(BlockMaterial.Water, tile)];

    public override bool isSolid => false;
    public override bool isFluid => true;

    public override void Init() => builder = new FluidBlockBuilder(this, faces[0]);
}
