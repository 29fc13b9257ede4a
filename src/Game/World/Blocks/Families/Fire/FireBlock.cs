namespace VoxelEngine;

/// <summary>Flames on the ground. They keep burning when the ground is removed.</summary>
public sealed class FireBlock : Block
{
    public FireBlock(string tile) => faces = [new Face(BlockMaterial.Fire, tile)];

    public override bool isSolid => false;

    public override void Init()
    {
        builder = new FireBlockBuilder(this);
        controller = new GroundedBlockController(this);
    }
}
