namespace Quorvanel;

/// <summary>
/// A player's map begins where he was when it was saved, and he may have been flying over the void. Nobody flies in a game
/// room, so every member moves such a spawn to the same ground.
/// </summary>
internal static class SafeSpawn
{
    public static void Ensure(MapManager manager)
    {
        var map = manager.map;
        var start = Vector3i.Floor(map.spawnPosition);
        if (HasGroundBelow(map, start))
            return;

        var ground = FindNearestGround(map, manager.meta!, start) ?? BuildGround(manager);
        map.spawnPosition = ground + new Vector3(0.5f, 1, 0.5f);
    }

    private static bool HasGroundBelow(Map map, Vector3i cell)
    {
        for (var y = cell.y; y >= 0; y--)
        {
            if (map.GetBlock(cell.x, y, cell.z).isSolid)
                return true;
        }
        return false;
    }

    private static Vector3i? FindNearestGround(Map map, MapMeta bounds, Vector3i start)
    {
        Vector3i? nearest = null;
        var least = float.MaxValue;
        Map.ExecuteForBlocks(bounds.minBlock, bounds.maxBlock, (x, y, z) =>
        {
            var cell = new Vector3i(x, y, z);
            var distance = Vector3.DistanceSquared(cell, start);
            if (distance >= least || !CanStandOn(map, cell))
                return;
            nearest = cell;
            least = distance;
        });
        return nearest;
    }

    private static bool CanStandOn(Map map, Vector3i cell) =>
        map.GetBlock(cell) is { isSolid: true } ground && ground.block!.HasFlatTop(ground)
        && !map.GetBlock(cell + Vector3i.up).isSolid && !map.GetBlock(cell + Vector3i.up * 2).isSolid;

    /// <summary>For a map with nothing to stand on.</summary>
    private static Vector3i BuildGround(MapManager manager)
    {
        var bounds = manager.meta!;
        var cell = ((bounds.minBlock + bounds.maxBlock) / 2) with { y = 1 };
        manager.SetBlockAndRebuild(cell, new DataBlock(BlockId.Stone));
        return cell;
    }
}
