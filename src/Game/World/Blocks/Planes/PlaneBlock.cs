namespace VoxelEngine;

/// <summary>
/// A flat thing: it hangs on a wall or lies on the ground. Some that lie there can also rise towards the way they face, or
/// show a second picture.
/// </summary>
public class PlaneBlock : Block
{
    public enum Type
    {
        Horizon = 0,
        Vertical = 1,
    }

    public Type type;

    /// <summary>The picture, then the second one if there is any.</summary>
    public string[] horizon
    {
        set => (type, faces) = (Type.Horizon, Array.ConvertAll(value, ToFace));
    }

    public string vertical
    {
        set => (type, faces) = (Type.Vertical, [ToFace(value)]);
    }

    /// <summary>Things lie on flat ground, but do not hang in the air before a wall.</summary>
    public override bool HasFlatTop(DataBlock cell) => type == Type.Horizon;

    public override void Init()
    {
        builder = new PlaneBlockBuilder(this);
        collider = new PlaneBlockCollider(this);
        controller = new PlaneBlockController(this);
    }

    /// <summary>The cell that carries the one at a position.</summary>
    public Vector3i GetCarrier(DataBlock cell, Vector3i pos) =>
        pos - (type == Type.Vertical ? cell.direction.ToVector3i() : Vector3i.up);

    private static Face ToFace(string tile) => new(BlockMaterial.Standard_Alpha_CullOff, tile);
}
