namespace VoxelEngine;

/// <summary>Finds the first block that a ray hits. A miss is an empty cell.</summary>
public static class MapRaycast
{
    /// <summary>What stops bullets and the like: solid blocks that can be seen.</summary>
    /// <param name="hitNormal">The step back to where the ray came from.</param>
    public static DataBlock Raycast(Map map, in Ray ray, float distance, out Vector3 hitPos, out Vector3 hitNormal)
    {
        hitPos = Vector3.Zero;
        hitNormal = Vector3.UnitZ;
        var hitDistance = distance;
        var block = Raycast(map, ray, ref hitDistance, default, out var pos, out var prevPos);
        // The last cell may hold a slab that is still out of reach: what flies must not jump to it.
        if (block.isEmpty || hitDistance > distance)
            return DataBlock.empty;
        (hitPos, hitNormal) = (ray.At(hitDistance), prevPos - pos);
        return block;
    }

    /// <summary>What the player aims at.</summary>
    /// <param name="pos">The cell that is hit, or the last one within the distance.</param>
    /// <param name="prevPos">The cell in front of the side that is hit; the same cell if the ray starts in the block.</param>
    public static DataBlock Raycast(
        Map map, in Ray ray, float distance, out Vector3i pos, out Vector3i prevPos,
        bool pickFluid, bool pickNotSolid = true, bool pickInvisible = true) =>
        Raycast(map, ray, ref distance, new Picks(pickFluid, pickNotSolid, pickInvisible), out pos, out prevPos);

    /// <summary>How far one can go along a ray before something solid is in the way, seen or not.</summary>
    /// <param name="distance">The farthest to look; it becomes the distance of what is hit.</param>
    public static DataBlock Raycast(Map map, in Ray ray, ref float distance) =>
        Raycast(map, ray, ref distance, new Picks(Fluid: false, NotSolid: false, Invisible: true), out _, out _);

    private static DataBlock Raycast(Map map, in Ray ray, ref float distance, Picks picks, out Vector3i pos, out Vector3i prevPos)
    {
        var direction = BoxRaycast.WithoutZeros(ray.Direction);
        var step = new Vector3i(Sign(direction.X), Sign(direction.Y), Sign(direction.Z));
        var nextSide = Vector3i.Max(step, Vector3i.zero);
        pos = prevPos = Vector3i.Floor(ray.Origin);

        var hit = Hit.None;
        // The first cell is never entered, so that what has no shape of its own is not hit from within.
        var entry = -1f;
        while (entry < distance)
        {
            var cell = map.GetBlock(pos);
            if (cell.hasValue && picks.Includes(cell))
            {
                var found = HitBlock(map, cell, pos, prevPos, ray, entry);
                hit = found.Distance <= hit.Distance ? found : hit;
            }

            // Computed anew for each cell, just as for the sides of boxes: no ray slips through between two of them.
            var exits = ((Vector3)(pos + nextSide) - ray.Origin) / direction;
            entry = MathF.Min(exits.X, MathF.Min(exits.Y, exits.Z));
            // A box may reach into the next cells, and there may be something before it.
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
        // The eye may stand in something that stops nobody, such as an unseen light, and looks out of it.
        if (distance < 0 || pos == prevPos && face == Vector3i.zero && !cell.isSolid)
            return Hit.None;
        // Whoever looks down at a slab sees its top through the side of its cell. What is put there belongs onto the slab, not
        // beside it. Close to a fence, the eye is in its cell already.
        return new Hit(cell, pos, distance > entry ? pos + face : prevPos, distance);
    }

    private static int Sign(float value) => value < 0 ? -1 : 1;

    private readonly record struct Picks(bool Fluid, bool NotSolid, bool Invisible)
    {
        public bool Includes(DataBlock cell) => cell.block switch
        {
            null => false,
            InvisibleBlock when !Invisible => false,
            { isFluid: true } => Fluid,
            { isSolid: false } => NotSolid,
            _ => true,
        };
    }

    private readonly record struct Hit(DataBlock Block, Vector3i Pos, Vector3i PrevPos, float Distance)
    {
        public static readonly Hit None = new(DataBlock.empty, Vector3i.zero, Vector3i.zero, float.PositiveInfinity);
    }
}
