namespace Quorvanel;

/// <summary>
/// A part of a creature: a pivot that carries boxes. It is placed in skin pixels with y downward and turned in radians;
/// its node has y upward.
/// </summary>
public class MobRenderer
{
    private readonly MeshRenderer _renderer;
    private Vector3 _angles;

    /// <summary>Stands in a parent as it does while the creature rests.</summary>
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

    /// <summary>The boxes that it was built with.</summary>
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

    /// <summary>The angles last written. Writing them also undoes whatever else has turned the node since.</summary>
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

    /// <summary>How the node of a part with these angles is turned.</summary>
    public static Quaternion RotationOf(Vector3 angles) => Quaternion.CreateFromYawPitchRoll(angles.Y, -angles.X, -angles.Z);

    public void setRotationPoint(float x, float y, float z) => rotationPoint = new Vector3(x, y, z);

    /// <summary>Turns it so far from how it rests.</summary>
    public void Lean(float x = 0, float y = 0, float z = 0) => rotateAngles = RestAngles + new Vector3(x, y, z);

    public void Place(PartPlacement placement)
    {
        rotationPoint = placement.Point;
        rotateAngles = Vector3.DegreesToRadians(placement.Angles);
    }

    /// <summary>Shows the boxes that another shape has for this part.</summary>
    public void ShowBoxesOf(CreatureShape shape) => _renderer.Mesh = MobMeshes.Of(shape, shape[Part.Name]);

    /// <summary>Gives a node with the same parent this part's place and rotation.</summary>
    public void CopyToTransform(Transform node)
    {
        node.LocalPosition = container.LocalPosition;
        node.LocalRotation = container.LocalRotation;
    }

    private static Vector3 FlipY(Vector3 point) => point with { Y = -point.Y };
}
