namespace Quorvanel;

/// <param name="Normal">The direction of the side that was hit.</param>
public readonly record struct HitBlockInformation(DataBlock Block, Vector3 Position, Vector3 Normal);

/// <summary>Finds the first player or block on the path of a shot.</summary>
public static class VERaycastPlayer
{
    /// <summary>
    /// Returns the nearest hit. If a player and a block are equally near, it is the player. The room's game decides who can be
    /// hit.
    /// </summary>
    public static (HitPlayerInformation? Player, HitBlockInformation? Block) Raycast(
        PlayerBase owner, Map map, Ray ray, float distance)
    {
        var player = NetworkRoom.logic?.GetHitPlayerInformation(owner, new Segment(ray, distance));
        var block = MapRaycast.Raycast(map, ray, distance, out var point, out var normal);
        var isPlayerFirst = player is { } hit
            && Vector3.Distance(ray.Origin, hit.hitPosition) <= Vector3.Distance(ray.Origin, point);
        return block.isEmpty || isPlayerFirst ? (player, null) : (null, new HitBlockInformation(block, point, normal));
    }
}
