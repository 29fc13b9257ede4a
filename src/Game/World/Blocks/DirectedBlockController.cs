namespace VoxelEngine;

/// <summary>The block looks at the player who places it.</summary>
public class DirectedBlockController(Block block) : BlockController(block)
{
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => new(_block, dir);
}
