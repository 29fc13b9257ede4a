namespace VoxelEngine;

/// <summary>
/// A flat thing: it hangs on a wall or lies on the ground. Some that lie there can also rise towards the way they face, or
/// show a second picture.
/// </summary>
public sealed class PlaneBlock : Block
{
    /// <param name="hangs">Whether it hangs on a wall instead of lying on the ground.</param>
    /// <param name="tiles">The picture, then the second one if there is any.</param>
    public PlaneBlock(bool hangs, params string[] tiles)
    {
        Hangs = hangs;
        faces = Array.ConvertAll(tiles, Face.TwoSided);
    }

    public bool Hangs { get; }

    public override bool isDirected => true;

    /// <summary>Things lie on flat ground, but do not hang in the air before a wall.</summary>
    public override bool HasFlatTop(DataBlock cell) => !Hangs;

    public override void Init()
    {
        builder = new PlaneBlockBuilder(this);
        collider = new PlaneBlockCollider(this);
        controller = new PlaneBlockController(this);
    }

    /// <summary>The cell that carries the one at a position.</summary>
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

    /// <summary>None fall on what hangs on a wall.</summary>
    public override void GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square, List<VEShadowRect> result)
    {
        if (!block.Hangs)
            AddShadow(GetBox(cell, pos).max.Y, new Rect(pos.x, pos.z, 1, 1), square, result);
    }

    private Box GetBox(DataBlock cell, Vector3i pos) =>
        block.Hangs ? PlaneShapes.GetWallBox(cell.direction, pos) : PlaneShapes.GetFloorBox(pos);
}

/// <summary>Needs something solid that carries it, and falls off when that changes.</summary>
public sealed class PlaneBlockController(PlaneBlock block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.GetBlock(block.GetCarrier(cell, pos)).isSolid;

    public override void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos)
    {
        if (adjacentPos == block.GetCarrier(map.GetBlock(pos), pos))
            TakeAway(map, pos);
    }
}
