namespace VoxelEngine;

/// <summary>Needs something solid that carries it, and falls off when that changes.</summary>
public sealed class PlaneBlockController(PlaneBlock block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.GetBlock(block.GetCarrier(cell, pos)).isSolid;

    public override void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos)
    {
        if (adjacentPos == block.GetCarrier(map.GetBlock(pos), pos))
            TakeAway(map, pos);
    }
}
