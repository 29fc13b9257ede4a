namespace VoxelEngine;

public sealed class PlaneBlockCollider(PlaneBlock block) : BlockCollider(block)
{
    private readonly bool _hangs = block.type == PlaneBlock.Type.Vertical;

    public override void GetColliders(Map map, DataBlock block, Vector3i pos, List<Box> result) => result.Add(GetBox(block, pos));

    /// <summary>None fall on what hangs on a wall.</summary>
    public override VEShadowRect[]? GetShadows(Map map, DataBlock blockData, Vector3i pos, in Rect square) =>
        !_hangs && CalcShadowMap(GetBox(blockData, pos).max.Y, new Rect(pos.x, pos.z, 1, 1), square) is { } shadow ? [shadow] : null;

    private Box GetBox(DataBlock cell, Vector3i pos) =>
        _hangs ? PlaneShapes.GetWallBox(cell.direction, pos) : PlaneShapes.GetFloorBox(pos);
}
