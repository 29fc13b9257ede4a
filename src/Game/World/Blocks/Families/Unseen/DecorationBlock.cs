namespace VoxelEngine;

/// <summary>An invisible block in the cells that paintings cover. Its collision boxes are those of the paintings.</summary>
public sealed class DecorationBlock : Block
{
    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init() => collider = new DecorationBlockCollider(this);
}

public sealed class DecorationBlockCollider(DecorationBlock block) : BlockCollider(block)
{
    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result)
    {
        Vector3 cellMin = pos, cellMax = pos + Vector3i.one;
        foreach (var decoration in map.GetDecorations(pos))
        {
            if (Vector3.Min(decoration.min, cellMax) == decoration.min && Vector3.Max(decoration.max, cellMin) == decoration.max)
                result.Add(Box.MinMax(decoration.min, decoration.max));
        }
    }
}
