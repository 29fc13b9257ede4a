namespace VoxelEngine;

/// <summary>Water or lava. It fills its cell and does not flow, and players swim in it.</summary>
public sealed class FluidBlock : Block
{
    /// <summary>Whether the fluid is lava, in which players can't see anything.</summary>
    public bool isLava { get; init; }

    public FluidBlock(string tile) => faces = [new Face(BlockMaterial.Water, tile)];

    public override bool isSolid => false;
    public override bool isFluid => true;

    public override void Init() => builder = new FluidBlockBuilder(this, faces[0]);
}
