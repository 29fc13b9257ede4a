namespace Quorvanel;

/// <param name="Normal">Where the side that is hit looks.</param>
public readonly record struct HitBlockInformation(DataBlock Block, Vector3 Position, Vector3 Normal);

/// <summary>What a line of fire meets first: a player or a block.</summary>
public static class VERaycastPlayer
{
    /// <summary>Answers at most one of the two; of equally near ones the player. The room's game says who can be hit.</summary>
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
