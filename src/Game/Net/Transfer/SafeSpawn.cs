namespace Quorvanel;

/// <summary>
/// Moves the spawn of a player's map to solid ground. It is where the player was when the map was saved, perhaps flying over the
/// void, and nobody can fly in a game room. All members find the same ground.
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
        var nearestDistance = float.MaxValue;
        Map.ExecuteForBlocks(bounds.minBlock, bounds.maxBlock, (x, y, z) =>
        {
            var cell = new Vector3i(x, y, z);
            var distance = Vector3.DistanceSquared(cell, start);
            if (distance >= nearestDistance || !CanStandOn(map, cell))
                return;
            nearest = cell;
            nearestDistance = distance;
        });
        return nearest;
    }

    private static bool CanStandOn(Map map, Vector3i cell) =>
        map.GetBlock(cell) is { isSolid: true } ground && ground.block!.HasFlatTop(ground)
        && !map.GetBlock(cell + Vector3i.up).isSolid && !map.GetBlock(cell + Vector3i.up * 2).isSolid;

    /// <summary>Places a block in the middle of a map that has no solid ground.</summary>
    private static Vector3i BuildGround(MapManager manager)
    {
        var bounds = manager.meta!;
        var cell = ((bounds.minBlock + bounds.maxBlock) / 2) with { y = 1 };
        manager.SetBlockAndRebuild(cell, new DataBlock(BlockId.Stone));
        return cell;
    }
}
