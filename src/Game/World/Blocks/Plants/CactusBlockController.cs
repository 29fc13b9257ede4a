namespace VoxelEngine;

/// <summary>Grows on cubes and on another cactus.</summary>
public sealed class CactusBlockController(CactusBlock block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.GetBlock(pos + Vector3i.down).block is CubeBlock or CactusBlock;
}
