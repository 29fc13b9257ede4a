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
