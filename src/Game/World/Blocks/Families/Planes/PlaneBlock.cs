namespace VoxelEngine;

/// <summary>
/// A flat block that hangs on a wall or lies on the ground. One on the ground can also slope up in its
/// direction, or show a second texture.
/// </summary>
public sealed class PlaneBlock : Block
{
    /// <param name="hangs">Whether the block hangs on a wall instead of lying on the ground.</param>
    /// <param name="tiles">The tile, and optionally a second one.</param>
    public PlaneBlock(bool hangs, params string[] tiles)
    {
        Hangs = hangs;
        faces = Array.ConvertAll(tiles, Face.TwoSided);
    }

    public bool Hangs { get; }

    public override bool isDirected => true;

    /// <summary>Only a block on the ground has a top on which something can lie.</summary>
    public override bool HasFlatTop(DataBlock cell) => !Hangs;

    public override void Init()
    {
        builder = new PlaneBlockBuilder(this);
        collider = new PlaneBlockCollider(this);
        controller = new PlaneBlockController(this);
    }

    /// <summary>Returns the position of the block that this one is attached to.</summary>
    public Vector3i GetCarrier(DataBlock cell, Vector3i pos) =>
        pos - (Hangs ? cell.direction.ToVector3i() : Vector3i.up);
}

public sealed class PlaneBlockBuilder(PlaneBlock block) : BlockBuilder(block)
{
    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        if (block.Hangs)
            PlaneShapes.GetWall(cell.direction).Build(builder, pos, _block.faces[0]);
        else if (cell.upsideDown)
            PlaneShapes.GetSlope(cell.direction).Build(builder, pos, _block.faces[0]);
        else
            PlaneShapes.FloorSheet.Build(builder, pos, _block.faces[cell.additional ? ^1 : 0], -cell.direction.ToAngle());
    }
}

public sealed class PlaneBlockCollider(PlaneBlock block) : BlockCollider(block)
{
    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result) => result.Add(GetBox(cell, pos));

    /// <summary>Shadows do not fall on a block that hangs on a wall.</summary>
    public override void GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square, List<VEShadowRect> result)
    {
        if (!block.Hangs)
            AddShadow(GetBox(cell, pos).max.Y, new Rect(pos.x, pos.z, 1, 1), square, result);
    }

    private Box GetBox(DataBlock cell, Vector3i pos) =>
        block.Hangs ? PlaneShapes.GetWallBox(cell.direction, pos) : PlaneShapes.GetFloorBox(pos);
}

/// <summary>Handles flat blocks, which need a solid block to be attached to. They disappear when that block changes.</summary>
public sealed class PlaneBlockController(PlaneBlock block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.GetBlock(block.GetCarrier(cell, pos)).isSolid;

    public override void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos)
    {
        if (adjacentPos == block.GetCarrier(map.GetBlock(pos), pos))
            RemoveBlock(map, pos);
    }
}
