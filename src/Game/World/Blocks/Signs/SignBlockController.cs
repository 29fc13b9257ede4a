namespace VoxelEngine;

public sealed class SignBlockController(SignBlock block) : BlockController(block)
{
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => new(_block, dir);

    public override bool CanCreate(Map map, DataBlock blockData, Vector3i pos) =>
        map.GetBlock(pos - blockData.direction.ToVector3i()).isSolid;
}
