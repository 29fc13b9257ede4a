namespace Quorvanel;

/// <summary>
/// A part of a creature: a pivot that carries boxes. Its position is in skin pixels with y downward and its angles are in
/// radians, while the y axis of its node points up.
/// </summary>
public class MobRenderer
{
    private readonly MeshRenderer _renderer;
    private Vector3 _angles;

    /// <summary>Creates the part's node below a parent, in its resting pose.</summary>
    public MobRenderer(Transform parent, CreatureShape shape, CreaturePart part)
    {
        container = parent.CreateChild(part.Name);
        _renderer = container.GameObject.AddComponent<MeshRenderer>();
        _renderer.Mesh = MobMeshes.Of(shape, part);
        Part = part;
        RestAngles = Vector3.DegreesToRadians(part.Placement.Angles);
        Place(part.Placement);
    }

    public Transform container { get; }

    /// <summary>The description that the part was built from.</summary>
    public CreaturePart Part { get; }

    public Vector3 RestAngles { get; }

    public Vector3 rotationPoint
    {
        get => FlipY(container.LocalPosition);
        set => container.LocalPosition = FlipY(value);
    }

    public float rotationPointX { get => rotationPoint.X; set => rotationPoint = rotationPoint with { X = value }; }
    public float rotationPointY { get => rotationPoint.Y; set => rotationPoint = rotationPoint with { Y = value }; }
    public float rotationPointZ { get => rotationPoint.Z; set => rotationPoint = rotationPoint with { Z = value }; }

    /// <summary>The angles that were set last. Setting them also undoes any other rotation of the node.</summary>
    public Vector3 rotateAngles
    {
        get => _angles;
        set
        {
            _angles = value;
            container.LocalRotation = RotationOf(value);
        }
    }

    public float rotateAngleX { get => _angles.X; set => rotateAngles = _angles with { X = value }; }
    public float rotateAngleY { get => _angles.Y; set => rotateAngles = _angles with { Y = value }; }
    public float rotateAngleZ { get => _angles.Z; set => rotateAngles = _angles with { Z = value }; }

    public Material SharedMaterial { set => _renderer.Material = value; }

    /// <summary>Converts a part's angles to the rotation of its node.</summary>
    public static Quaternion RotationOf(Vector3 angles) => Quaternion.CreateFromYawPitchRoll(angles.Y, -angles.X, -angles.Z);

    public void setRotationPoint(float x, float y, float z) => rotationPoint = new Vector3(x, y, z);

    /// <summary>Turns the part by these angles, relative to its resting pose.</summary>
    public void Lean(float x = 0, float y = 0, float z = 0) => rotateAngles = RestAngles + new Vector3(x, y, z);

    public void Place(PartPlacement placement)
    {
        rotationPoint = placement.Point;
        rotateAngles = Vector3.DegreesToRadians(placement.Angles);
    }

    /// <summary>Replaces the part's boxes with those that another shape has for it.</summary>
    public void ShowBoxesOf(CreatureShape shape) => _renderer.Mesh = MobMeshes.Of(shape, shape[Part.Name]);

    /// <summary>Copies the part's position and rotation to a node with the same parent.</summary>
    public void CopyToTransform(Transform node)
    {
        node.LocalPosition = container.LocalPosition;
        node.LocalRotation = container.LocalRotation;
    }

    private static Vector3 FlipY(Vector3 point) => point with { Y = -point.Y };
}
