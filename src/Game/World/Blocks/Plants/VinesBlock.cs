namespace VoxelEngine;

/// <summary>
/// Vines on the walls around a cell. Each bit of the sub-type stands for a wall. Without any, they hang on the one that
/// they were planted on.
/// </summary>
public sealed class VinesBlock : Block
{
    /// <summary>Where the vines look to that hang on the wall of a bit.</summary>
    private static readonly BlockDirection[] _directionsOfBits =
        [BlockDirection.Backward, BlockDirection.Right, BlockDirection.Forward, BlockDirection.Left];

    /// <summary>By the bits of the sub-type.</summary>
    private static readonly BlockDirection[][] _directions =
    [
        .. Enumerable.Range(0, 16)
            .Select(bits => _directionsOfBits.Where((_, bit) => BuildUtils.IsSet(bits, 1 << bit)).ToArray()),
    ];

    private static readonly BlockDirection[][] _plantedDirections =
        Array.ConvertAll(Enum.GetValues<BlockDirection>(), dir => new[] { dir });

    public VinesBlock(string tile) => faces = [Face.TwoSided(tile)];

    public override bool isSolid => false;
    public override bool GivesWay => true;
    public override bool isDirected => true;

    /// <summary>Where the vines of a cell look to, each from the wall across.</summary>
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

/// <summary>Nobody bumps into vines, but they are picked where they hang.</summary>
public sealed class VinesBlockCollider(VinesBlock block) : BlockCollider(block)
{
    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result)
    {
        foreach (var dir in VinesBlock.GetDirections(cell))
            result.Add(PlaneShapes.GetWallBox(dir, pos));
    }
}
