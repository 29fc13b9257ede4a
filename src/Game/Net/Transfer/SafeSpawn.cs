namespace Quorvanel;

/// <summary>
/// Finds solid ground for players who appear on a map that a player made. All members of a room find the same ground.
/// </summary>
internal static class SafeSpawn
{
    /// <summary>
    /// Moves the map's spawn to solid ground. It is where the author was when the map was saved, perhaps flying over the void,
    /// and nobody can fly in a game room.
    /// </summary>
    public static void Ensure(MapManager manager)
    {
        var map = manager.map;
        var start = Vector3i.Floor(map.spawnPosition);
        if (HasGroundBelow(map, start))
            return;

        var bounds = manager.meta!;
        var ground = FindNearestGround(map, bounds.minBlock, bounds.maxBlock, start) ?? BuildGround(manager);
        map.spawnPosition = ground + new Vector3(0.5f, 1, 0.5f);
    }

    /// <summary>
    /// Returns the cell of a team's base: the banner's, or the nearest free one on the ground if the banner is inside of a wall or
    /// over the void. The banners of a ready-made map are in its corners, whatever is there, until the author moves them.
    /// </summary>
    public static Vector3i FindBase(MapManager manager, Vector3i banner)
    {
        var (map, bounds) = (manager.map, manager.meta!);
        if (HasGroundBelow(map, banner) && HasRoomAbove(map, banner + Vector3i.down, TeamBanners.Height))
            return banner;

        // Players would fall off a higher place, like the top of a hedge around the map.
        var highest = bounds.maxBlock with { y = banner.y - 1 };
        var ground = FindNearestGround(map, bounds.minBlock, highest, banner + Vector3i.down, TeamBanners.Height);
        return ground + Vector3i.up ?? banner;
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

    /// <param name="room">The number of free cells that must be above the ground.</param>
    private static Vector3i? FindNearestGround(Map map, Vector3i min, Vector3i max, Vector3i start, int room = 2)
    {
        Vector3i? nearest = null;
        var nearestDistance = float.MaxValue;
        Map.ExecuteForBlocks(min, max, (x, y, z) =>
        {
            var cell = new Vector3i(x, y, z);
            var distance = Vector3.DistanceSquared(cell, start);
            if (distance >= nearestDistance || !CanStandOn(map, cell, room))
                return;
            nearest = cell;
            nearestDistance = distance;
        });
        return nearest;
    }

    private static bool CanStandOn(Map map, Vector3i cell, int room) =>
        map.GetBlock(cell) is { isSolid: true } ground && ground.block!.HasFlatTop(ground) && HasRoomAbove(map, cell, room);

    private static bool HasRoomAbove(Map map, Vector3i cell, int room)
    {
        for (var height = 1; height <= room; height++)
        {
            if (map.GetBlock(cell + Vector3i.up * height).isSolid)
                return false;
        }
        return true;
    }

    /// <summary>Places a block in the middle of a map that has no solid ground.</summary>
    private static Vector3i BuildGround(MapManager manager)
    {
        var bounds = manager.meta!;
        var cell = ((bounds.minBlock + bounds.maxBlock) / 2) with { y = 1 };
        manager.SetBlockAndRebuild(cell, new DataBlock(BlockId.Stone));
        return cell;
    }
}
