namespace VoxelEngine;

/// <summary>A stair is placed so that one can walk up from where one stands.</summary>
public class StairBlockController(StairBlock block) : HalfBlockController(block)
{
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) => base.Create(map, pos, dir) with { direction = dir };

    public override bool CanBlockParticle() => true;
}
