using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Handles region blocks. The map stores the region of each block, which at first is only the cell in front of it.
/// </summary>
public sealed class RegionVisibleBlockController(RegionVisibleBlock block) : ThirdPartyModelBlockController(block)
{
    public static RegionVisibleBlocksData? GetRegion(Map map, Vector3i pos) =>
        map.actived_regions.Find(region => region.Pos == pos);

    /// <summary>
    /// Sets the region, whose lowest and highest cells are six integers separated by commas. Values that the dialog does not allow
    /// are ignored.
    /// </summary>
    public override bool Operate(Map map, Vector3i pos, string operation, string? content)
    {
        var fields = new FieldReader(content, ',');
        if (operation != BlockOperations.SetRegion || !fields.TryRead(out Vector3i min) || !fields.TryRead(out Vector3i max)
            || !RegionVisibleBlocksData.Accepts(min, max) || GetRegion(map, pos) is not { } region)
        {
            return false;
        }
        region.Min = min;
        region.Max = max;
        return true;
    }

    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.actived_regions.Count < Map.MaxOfOneKind && base.CanCreate(map, cell, pos);

    public override void OnCreate(Map map, Vector3i pos)
    {
        OnRemove(map, pos);
        var direction = map.GetBlock(pos).direction;
        var front = pos + direction.ToVector3i();
        map.actived_regions.Add(new RegionVisibleBlocksData { Pos = pos, Direction = direction, Min = front, Max = front });
    }

    public override void OnRemove(Map map, Vector3i pos) => map.actived_regions.RemoveAll(region => region.Pos == pos);

    /// <summary>Opens the dialog in which builders choose the region.</summary>
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        if (user is not { CanBuild: true })
            return false;
        if (GetRegion(map, pos) is { } data)
            user.ChooseRegion(data);
        return true;
    }
}
