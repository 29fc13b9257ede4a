/*
 * Adds the boxes of a rail in world space, and one shadow rectangle as large as the cell for flat
 * and rising rails alike.
 */
namespace VoxelEngine;

/// <summary>A collider with a thin box for a flat rail, or with five steps for one that rises.</summary>
public sealed class RailBlockCollider(TrackBlock block) : BlockCollider(block)
{
    private const int Steps = 5;

    private static readonly Box _sheet = Box.Pixels(0, 0, 0, 16, 1, 16);

    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result)
    {
        if (_block is not RailLeanBlock)
        {
            // No direction is needed, since the sheet fills the whole square.
            result.Add(_sheet.TransformBox(pos));
            return;
        }
        for (var i = 0; i < Steps; i++)
        {
            // Step 0 reaches from z 0 to 0.2 and is 0.2 high; step 4 reaches from 0.8 to 1 and is
            // 1 high.
            var step = Box.MinMax(new Vector3(0, 0, (float)i / Steps), new Vector3(1, (i + 1f) / Steps, (i + 1f) / Steps));
            result.Add(step.TransformBox(pos, cell.direction));
        }
    }

    public override void GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square, List<VEShadowRect> result) =>
        AddShadow(pos.y, new Rect(pos.x, pos.z, 1, 1), square, result);
}
