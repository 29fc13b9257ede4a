using Quorvanel;

namespace VoxelEngine;

/// <summary>The map remembers which box belongs to a block: at first the cell in front of it.</summary>
public sealed class RegionVisibleBlockController(RegionVisibleBlock block) : ThirdPartyModelBlockController(block)
{
    public override void OnCreate(Map map, Vector3i pos)
    {
        OnRemove(map, pos);
        var direction = map.GetBlock(pos).direction;
        var front = pos + direction.ToVector3i();
        map.actived_regions.Add(new RegionVisibleBlocksData { Pos = pos, Direction = direction, Min = front, Max = front });
    }

    public override void OnRemove(Map map, Vector3i pos) => map.actived_regions.RemoveAll(region => region.Pos == pos);

    /// <summary>Lets builders say how large the box is.</summary>
    public override bool OnClick(Map map, Vector3i pos)
    {
        if (PlayersManager.localPlayer is not { canCraft: true })
            return false;
        if (map.actived_regions.Find(region => region.Pos == pos) is { } data)
            PanelPopupBlock.Open<PanelPopupRegionVisible>(dialog => dialog.RegionData = data);
        return true;
    }
}
