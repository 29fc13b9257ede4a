namespace VoxelEngine;

/// <summary>The cell of the piston is always solid; the plate and its stick stop nobody.</summary>
public sealed class PistonBlockCollider(PistonBlock block) : BlockCollider(block)
{
    private static readonly Box _body = Box.Pixels(0, 0, 0, 16, 16, 12);

    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result) =>
        result.Add(Box.MinSize(pos, Vector3.One));

    /// <summary>While the plate is out, shadows fall on the body alone.</summary>
    public override VEShadowRect[]? GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square)
    {
        if (!block.GetStatus(cell) || PistonBlock.GetFacing(cell) is not { } facing)
            return base.GetShadows(map, cell, pos, square);
        var body = _body.TransformBox(pos, facing);
        return CalcShadowMap(body.max.Y, body.GetRect(BoxSide.Top), square) is { } shadow ? [shadow] : null;
    }
}
