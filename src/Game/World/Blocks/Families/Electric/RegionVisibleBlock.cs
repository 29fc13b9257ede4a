namespace VoxelEngine;

/// <summary>A block that hides all blocks of a region while it is powered.</summary>
public sealed class RegionVisibleBlock(string pack, string modelOff, string modelOn)
    : SwitchedModelBlock(pack, modelOff, modelOn), IElectricConsumer
{
    public override bool isElectricConsumer => true;

    public override void Init()
    {
        base.Init();
        controller = new RegionVisibleBlockController(this);
    }

    public void OnElectricOn(Map map, Vector3i pos)
    {
        if (!map.runtime_region_blocks.ContainsKey(pos) && RegionVisibleBlockController.GetRegion(map, pos) is { } region)
            map.runtime_region_blocks.Add(pos, new RuntimeRegionBlock(map, region));
    }

    public void OnElectricOff(Map map, Vector3i pos)
    {
        if (map.runtime_region_blocks.Remove(pos, out var hidden))
            hidden.Show();
    }
}
