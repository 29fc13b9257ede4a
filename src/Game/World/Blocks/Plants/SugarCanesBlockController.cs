namespace VoxelEngine;

/// <summary>Reeds stand on cubes and on each other. Once planted, they need no ground.</summary>
public sealed class SugarCanesBlockController(SugarCanesBlock block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.GetBlock(pos + Vector3i.down).block is CubeBlock or SugarCanesBlock;
}
