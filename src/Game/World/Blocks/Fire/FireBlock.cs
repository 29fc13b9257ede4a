namespace VoxelEngine;

/// <summary>Flames on the ground. They burn on when the ground is taken away.</summary>
public class FireBlock : Block
{
    public string unifiedFace
    {
        set => faces = [new Face(BlockMaterial.Fire, value)];
    }

    public override bool isSolid => false;

    public override void Init()
    {
        builder = new FireBlockBuilder(this);
        controller = new GroundedBlockController(this);
    }
}
