namespace VoxelEngine;

/// <summary>Finds the first block that a ray hits. The result is an empty cell if there is none.</summary>
public static class MapRaycast
{
    /// <summary>Finds the block that stops a projectile. Only solid and visible blocks do.</summary>
    /// <param name="hitNormal">The normal of the side that is hit.</param>
    public static DataBlock Raycast(Map map, in Ray ray, float distance, out Vector3 hitPos, out Vector3 hitNormal)
    {
        hitPos = Vector3.Zero;
        hitNormal = Vector3.UnitZ;
        var hitDistance = distance;
        var block = Raycast(map, ray, ref hitDistance, default, out var pos, out var prevPos);
        // The last cell may contain a slab beyond the distance, which the projectile has not reached yet.
        if (block.isEmpty || hitDistance > distance)
            return DataBlock.empty;
        (hitPos, hitNormal) = (ray.At(hitDistance), prevPos - pos);
        return block;
    }

    /// <summary>Finds the block that the player aims at.</summary>
    /// <param name="pos">The position of the cell that is hit, or of the last one within the distance.</param>
    /// <param name="prevPos">
    /// The position of the cell in front of the side that is hit, or of the same cell if the ray starts in the block.
    /// </param>
    public static DataBlock Raycast(
        Map map, in Ray ray, float distance, out Vector3i pos, out Vector3i prevPos,
        bool pickFluid, bool pickNotSolid = true, bool pickInvisible = true) =>
        Raycast(map, ray, ref distance, new Picks(pickFluid, pickNotSolid, pickInvisible), out pos, out prevPos);

    /// <summary>Finds the first solid block on a ray, visible or not.</summary>
    /// <param name="distance">The maximum distance. It is set to the distance of the block that is hit.</param>
    public static DataBlock Raycast(Map map, in Ray ray, ref float distance) =>
        Raycast(map, ray, ref distance, new Picks(Fluid: false, NotSolid: false, Invisible: true), out _, out _);

    private static DataBlock Raycast(Map map, in Ray ray, ref float distance, Picks picks, out Vector3i pos, out Vector3i prevPos)
    {
        var direction = BoxRaycast.WithoutZeros(ray.Direction);
        var step = new Vector3i(Sign(direction.X), Sign(direction.Y), Sign(direction.Z));
        var nextSide = Vector3i.Max(step, Vector3i.zero);
        pos = prevPos = Vector3i.Floor(ray.Origin);

        var hit = Hit.None;
        // The ray does not enter its first cell from outside, so a block without boxes can't be hit from within.
        var entry = -1f;
        while (entry < distance)
        {
            var cell = map.GetBlock(pos);
            if (cell.hasValue && picks.Includes(cell))
            {
                var found = HitBlock(map, cell, pos, prevPos, ray, entry);
                hit = found.Distance <= hit.Distance ? found : hit;
            }
            else if (cell.isEmpty && picks.NotSolid)
            {
                var found = HitModelBelow(map, pos + Vector3i.down, prevPos, ray);
                hit = found.Distance <= hit.Distance ? found : hit;
            }

            // The distances are calculated from scratch for each cell, as for the sides of boxes. This way, no ray
            // slips through between two cells.
            var exits = ((Vector3)(pos + nextSide) - ray.Origin) / direction;
            entry = MathF.Min(exits.X, MathF.Min(exits.Y, exits.Z));
            // A box can extend into the next cells, where another block may be nearer.
            if (hit.Distance <= entry)
                break;

            prevPos = pos;
            if (entry == exits.X)
                pos.x += step.x;
            else if (entry == exits.Y)
                pos.y += step.y;
            else
                pos.z += step.z;
        }
        if (hit.Block.hasValue)
            (pos, prevPos, distance) = (hit.Pos, hit.PrevPos, hit.Distance);
        return hit.Block;
    }

    private static Hit HitBlock(Map map, DataBlock cell, Vector3i pos, Vector3i prevPos, in Ray ray, float entry)
    {
        var distance = BlockRaycast.Raycast(map, cell, pos, ray, entry, out var face);
        // The camera may be inside a block that is not solid, such as an invisible light. The player looks through it.
        if (distance < 0 || pos == prevPos && face == Vector3i.zero && !cell.isSolid)
            return Hit.None;
        // When the player looks down at a slab, the ray enters its cell from the side, but a new block belongs on top of the
        // slab. Close to a fence, the camera is already in the fence's cell.
        return new Hit(cell, pos, distance > entry ? pos + face : prevPos, distance);
    }

    /// <summary>
    /// Finds a model whose upper part is in the empty cell above. It stops no projectiles or players there, but they can aim at it.
    /// </summary>
    private static Hit HitModelBelow(Map map, Vector3i pos, Vector3i prevPos, in Ray ray)
    {
        var cell = map.GetBlock(pos);
        return cell.block is ThirdPartyModelBlock { RisesAboveCell: true } model
            && ray.Cross(model.collider.GetBounds(map, cell, pos)) is ( > 0 and var entry, _)
                ? new Hit(cell, pos, prevPos, entry)
                : Hit.None;
    }

    private static int Sign(float value) => value < 0 ? -1 : 1;

    private readonly record struct Picks(bool Fluid, bool NotSolid, bool Invisible)
    {
        public bool Includes(DataBlock cell) => cell.block switch
        {
            null => false,
            InvisibleBlock when !Invisible => false,
            FluidBlock => Fluid,
            { isSolid: false } => NotSolid,
            _ => true,
        };
    }

    private readonly record struct Hit(DataBlock Block, Vector3i Pos, Vector3i PrevPos, float Distance)
    {
        public static readonly Hit None = new(DataBlock.empty, Vector3i.zero, Vector3i.zero, float.PositiveInfinity);
    }
}
