/*
 * Runs one laser for each powered laser block, kept in map.runtime_lasers by the position of the
 * block. Switching on adds a laser that points in the direction of the block, and switching off
 * takes it out and destroys it.
 */
namespace VoxelEngine;

/// <summary>A block that emits a laser beam from its front while it is powered.</summary>
public sealed class LaserBlock : ElectricStatusBlock, IElectricConsumer
{
    public override void Init()
    {
        base.Init();
        controller = new LaserBlockController(this);
    }

    public void OnElectricOn(Map map, Vector3i pos) =>
        map.runtime_lasers.TryAdd(pos, new RuntimeLaserBlock(map, pos, map.GetRealBlock(pos).direction.ToVector3i()));

    public void OnElectricOff(Map map, Vector3i pos)
    {
        // Remove returns false if no laser runs here, so removing a block that was never powered
        // does nothing.
        if (map.runtime_lasers.Remove(pos, out var laser))
            laser.Destroy();
    }
}

public sealed class LaserBlockController(LaserBlock block) : BlockController(block)
{
    public override void OnRemove(Map map, Vector3i pos) => block.OnElectricOff(map, pos);
}
