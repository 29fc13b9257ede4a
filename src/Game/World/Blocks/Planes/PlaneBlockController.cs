namespace VoxelEngine;

/// <summary>Needs something solid that carries it, and falls off when that changes.</summary>
public sealed class PlaneBlockController(PlaneBlock block) : BlockController(block)
{
    private readonly PlaneBlock _plane = block;

    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => new(_block, dir);

    public override bool CanCreate(Map map, DataBlock blockData, Vector3i pos) =>
        map.GetBlock(_plane.GetCarrier(blockData, pos)).isSolid;

    public override void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos)
    {
        if (adjacentPos == _plane.GetCarrier(map.GetBlock(pos), pos))
            map.ChangeBlock(pos, DataBlock.empty);
    }
}
