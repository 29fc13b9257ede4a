/*
 * Gives a plane block one box, on the wall or on the ground, and takes the height of its shadow
 * from that same box.
 */
namespace VoxelEngine;

public sealed class PlaneBlockCollider(PlaneBlock block) : BlockCollider(block)
{
    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result) => result.Add(GetBox(cell, pos));

    /// <summary>None fall on what hangs on a wall.</summary>
    public override VEShadowRect[]? GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square) =>
        !block.Hangs && CalcShadowMap(GetBox(cell, pos).max.Y, new Rect(pos.x, pos.z, 1, 1), square) is { } shadow
            ? [shadow]
            : null;

    /// <summary>
    /// Does not look at upsideDown, so a sheet that is drawn rising keeps the flat box of the
    /// floor.
    /// </summary>
    private Box GetBox(DataBlock cell, Vector3i pos) =>
        block.Hangs ? PlaneShapes.GetWallBox(cell.direction, pos) : PlaneShapes.GetFloorBox(pos);
}
