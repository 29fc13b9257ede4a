namespace VoxelEngine;

/// <summary>For blocks that can only be put onto firm ground. They stay when the ground is taken away later.</summary>
public class GroundedBlockController(Block block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) => map.GetBlock(pos + Vector3i.down).isFirmGround;
}
