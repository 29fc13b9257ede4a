namespace VoxelEngine;

/// <summary>
/// The visible faces and the collision boxes of a cell. A shape is built once from a few boxes, and shared by
/// all cells that look the same.
/// </summary>
public sealed class CellShape
{
    /// <summary>The distance in front of a face at which another part hides it.</summary>
    private const float Gap = 1f / 256;

    /// <summary>The visible faces. Those that touch another part of the shape are left out.</summary>
    public readonly ShapeFace[] Faces;

    /// <summary>The boxes that players collide with and the cursor selects.</summary>
    public readonly Box[] Boxes;

    /// <summary>The boxes that shadows fall on, because no other box lies on them.</summary>
    public readonly Box[] Floors;

    /// <summary>Creates a shape whose collision boxes are the drawn parts.</summary>
    public CellShape(params ShapePart[] parts) : this(parts, Array.ConvertAll(parts, Place)) { }

    /// <summary>Creates a shape with its own collision boxes.</summary>
    public CellShape(ShapePart[] parts, Box[] boxes)
    {
        Faces = [.. parts.SelectMany(GetFaces).Where(face => !Array.Exists(parts, part => Hides(Place(part), face)))];
        Boxes = boxes;
        Floors = Array.FindAll(boxes, box => !Array.Exists(boxes, other => HidesTop(other, box)));
    }

    /// <summary>Creates a shape for each direction of a block, from parts that face forward.</summary>
    public static CellShape[] Turn(params ShapePart[] parts) => Turn(parts, Array.ConvertAll(parts, Place));

    /// <inheritdoc cref="Turn(ShapePart[])"/>
    public static CellShape[] Turn(ShapePart[] parts, Box[] boxes) =>
        Array.ConvertAll(Enum.GetValues<BlockDirection>(), direction => new CellShape(
            Array.ConvertAll(parts, part => part with { Turn = (BoxSide)direction }),
            Array.ConvertAll(boxes, box => box.TransformBox((BoxSide)direction))));

    private static Box Place(ShapePart part) => part.Box.TransformBox(part.Turn);

    private static IEnumerable<ShapeFace> GetFaces(ShapePart part)
    {
        for (var side = BoxSide.Front; side <= BoxSide.Bottom; side++)
        {
            if (part.Images[(int)side] == ShapePart.None)
                continue;
            var normal = BoxSideUtils.TransformVector(part.Turn, Vector3i.directions[(int)side]);
            var looksAt = (BoxSide)Array.IndexOf(Vector3i.directions, normal);
            yield return new ShapeFace(part, Place(part), looksAt, part.Images[(int)side]);
        }
    }

    private static bool Hides(Box box, ShapeFace face)
    {
        var ahead = BoxSideUtils.ToVector3(face.Side) * Gap;
        return box.Contains(new Box(face.Vertices.Aggregate(Vector3.Min) + ahead, face.Vertices.Aggregate(Vector3.Max) + ahead));
    }

    private static bool HidesTop(Box box, Box other)
    {
        var top = new Vector3(0, other.size.Y + Gap, 0);
        return box.Contains(new Box(other.min + top, other.max with { Y = other.min.Y } + top));
    }
}
