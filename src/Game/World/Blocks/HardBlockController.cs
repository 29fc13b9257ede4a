namespace VoxelEngine;

/// <summary>For blocks of any shape that crumbs bounce off.</summary>
public class HardBlockController(Block block) : BlockController(block)
{
    public override bool CanBlockParticle() => true;
}
