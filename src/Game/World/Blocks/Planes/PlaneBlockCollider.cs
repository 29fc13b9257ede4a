namespace VoxelEngine;

public sealed class PlaneBlockCollider(PlaneBlock block) : BlockCollider(block)
{
    private readonly PlaneBlock _plane = block;

    public override void GetColliders(Map map, DataBlock block, Vector3i pos, List<Box> result)
    {
        var box = _plane.type == PlaneBlock.Type.Vertical ? PlaneShapes.Wall : PlaneShapes.Floor;
        result.Add(box.TransformBox(pos, _plane.type == PlaneBlock.Type.Vertical ? block.direction : BlockDirection.Forward));
    }

    public override VEShadowRect[]? GetShadows(Map map, DataBlock blockData, Vector3i pos, in Rect square) =>
        _plane.type == PlaneBlock.Type.Horizon && CalcShadowMap(pos.y + PlaneShapes.Floor.max.Y, new Rect(pos.x, pos.z, 1, 1), square) is { } shadow
            ? [shadow]
            : null;
}
