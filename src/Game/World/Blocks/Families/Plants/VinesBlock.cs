namespace VoxelEngine;

/// <summary>
/// Vines on the walls around a cell, with one bit of the sub-type for each wall. Without any bit, they hang on the
/// wall that they were planted on.
/// </summary>
public sealed class VinesBlock : Block
{
    /// <summary>The direction that vines face, for each bit of the sub-type.</summary>
    private static readonly BlockDirection[] _directionsOfBits =
        [BlockDirection.Backward, BlockDirection.Right, BlockDirection.Forward, BlockDirection.Left];

    /// <summary>The directions that vines face, for each combination of the bits.</summary>
    private static readonly BlockDirection[][] _directions =
    [
        .. Enumerable.Range(0, 16)
            .Select(bits => _directionsOfBits.Where((_, bit) => BuildUtils.IsSet(bits, 1 << bit)).ToArray()),
    ];

    private static readonly BlockDirection[][] _plantedDirections =
        Array.ConvertAll(Enum.GetValues<BlockDirection>(), dir => new[] { dir });

    public VinesBlock(string tile) => faces = [Face.TwoSided(tile)];

    public override bool isSolid => false;
    public override bool IsReplaceable => true;
    public override bool isDirected => true;

    /// <summary>Returns the directions that the vines of a cell face, away from their walls.</summary>
    public static BlockDirection[] GetDirections(DataBlock cell) =>
        cell.subId == 0 ? _plantedDirections[(int)cell.direction] : _directions[cell.subId];

    public override void Init()
    {
        builder = new VinesBlockBuilder(this);
        collider = new VinesBlockCollider(this);
    }
}

public sealed class VinesBlockBuilder(VinesBlock block) : BlockBuilder(block)
{
    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        foreach (var dir in VinesBlock.GetDirections(cell))
            PlaneShapes.GetWall(dir).Build(builder, pos, _block.faces[0]);
    }
}

/// <summary>A collider whose boxes only serve to select vines where they hang. Players walk through vines.</summary>
public sealed class VinesBlockCollider(VinesBlock block) : BlockCollider(block)
{
    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result)
    {
        foreach (var dir in VinesBlock.GetDirections(cell))
            result.Add(PlaneShapes.GetWallBox(dir, pos));
    }
}
