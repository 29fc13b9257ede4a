namespace VoxelEngine;

/// <summary>Grows on firm ground and vanishes when the ground is taken away.</summary>
public class CrossBlockController(Block block) : GroundedBlockController(block)
{
    public override void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos)
    {
        if (adjacentPos != pos + Vector3i.down || map.GetBlock(adjacentPos).hasValue)
            return;
        OnRemove(map, pos);
        TakeAway(map, pos);
    }
}
