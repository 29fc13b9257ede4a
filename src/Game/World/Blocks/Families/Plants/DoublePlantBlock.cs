namespace VoxelEngine;

/// <summary>A plant that is two cells high. The additional flag marks its upper half.</summary>
public sealed class DoublePlantBlock : Block
{
    public DoublePlantBlock(string lowerTile, string upperTile) => faces =
        [Face.TwoSided(lowerTile), Face.TwoSided(upperTile)];

    public override bool isSolid => false;
    public override bool IsReplaceable => true;

    public override void Init()
    {
        builder = new DoublePlantBlockBuilder(this);
        collider = new DoublePlantBlockCollider(this);
        controller = new DoublePlantBlockController(this);
    }
}

public sealed class DoublePlantBlockBuilder(DoublePlantBlock block) : BlockBuilder(block)
{
    /// <summary>Draws only the upper half, with the blossom, because an item has the size of a single cell.</summary>
    public override void Build(MeshBuilder builder) => CrossShapes.Plant.Build(builder, BlockPosition.zero, _block.faces[1]);

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        if (cell.additional)
            CrossShapes.UpperHalf.Build(builder, pos, _block.faces[1]);
        else
            CrossShapes.LowerHalf.Build(builder, pos, _block.faces[0]);
    }
}

/// <summary>A collider without collisions. The cursor outlines both halves.</summary>
public sealed class DoublePlantBlockCollider(DoublePlantBlock block) : BlockCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos)
    {
        var root = cell.additional ? pos + Vector3i.down : pos;
        return new Bounds(root + new Vector3(0.1f, 0, 0.1f), root + new Vector3(0.9f, 2, 0.9f));
    }
}
