using static Quorvanel.BodyPartEnum;

namespace Quorvanel;

/// <summary>The rules for changing the sizes of a custom body's parts, and for moving its joints.</summary>
/// <param name="data">The body, which is changed directly.</param>
public sealed class DeformationShape(ItemCraftedDataDeformation data)
{
    /// <summary>The maximum size of the whole body, in voxels of the normal resolution.</summary>
    public Vector3i Limit => ItemDeformationsManager.GetMaxDimension(data.is_4_legs);

    /// <summary>The number of voxels per unit of the joints' positions.</summary>
    public int Resolution => data.is_hd ? 2 : 1;

    /// <summary>The number of voxels that a step adds to a part: one unit on each of two sides.</summary>
    private int Step => 2 * Resolution;

    /// <summary>Returns the joints of a part. The body has one for each other part.</summary>
    public Joint[] JointsOf(BodyPartEnum part)
    {
        var normals = ItemDeformationsManager.GetJointNormals(part, data.is_4_legs);
        return [.. normals.Select((normal, index) => new Joint(part, index, normal)).Where(joint => joint.Normal != default)];
    }

    /// <summary>
    /// Returns the position of a joint relative to the middle of its part, in voxels. A joint is always on a side of the part.
    /// </summary>
    public Vector3 PlaceOf(Joint joint)
    {
        var inFace = Offset(joint) * (Vector3i.one - Vector3i.Abs(joint.Normal)) * Resolution;
        return (Vector3)inFace + joint.Normal * data.body_parts[joint.Part].dimension / 2f;
    }

    /// <param name="delta">One step along one axis.</param>
    public bool CanScale(BodyPartEnum part, Vector3i delta) => delta >= Vector3i.zero
        ? SizeOfWhole(part, delta) <= Limit * Resolution
        : data.body_parts[part].dimension + delta * Step > Vector3i.zero;

    /// <summary>Changes the size of a part, if this is possible. Joints that would be beyond the new edges are moved.</summary>
    public void Scale(BodyPartEnum part, Vector3i delta)
    {
        if (!CanScale(part, delta))
            return;
        data.body_parts[part].ResizeMesh(data.is_hd, delta);
        foreach (var joint in JointsOf(part))
            Move(joint, Vector3i.zero);
    }

    public bool CanMove(Joint joint, Vector3i delta) => Moved(joint, delta) != Offset(joint);

    /// <summary>Moves a joint along its side, but not beyond the edges.</summary>
    public void Move(Joint joint, Vector3i delta) => data.body_parts_joints[joint.Part][joint.Index] = Moved(joint, delta);

    private Vector3i Offset(Joint joint) => data.body_parts_joints[joint.Part][joint.Index];

    private Vector3i NormalOnBody(BodyPartEnum part) => ItemDeformationsManager.GetJointNormalOnBody(part, data.is_4_legs);

    private Vector3i Moved(Joint joint, Vector3i delta)
    {
        var box = data.body_parts[joint.Part];
        var inside = Vector3i.Max(box.min_block / Resolution, Vector3i.Min(Offset(joint) + delta, box.max_block / Resolution));
        var across = Vector3i.Abs(joint.Normal);
        return Offset(joint) * across + inside * (Vector3i.one - across);
    }

    /// <summary>
    /// Returns the size of the whole body in voxels, after one part has grown by a step. Limbs are treated as if they were
    /// attached to the middle of a side.
    /// </summary>
    private Vector3i SizeOfWhole(BodyPartEnum grown, Vector3i delta)
    {
        var min = Vector3i.zero;
        var max = Vector3i.zero;
        foreach (var part in Enum.GetValues<BodyPartEnum>())
        {
            var middle = FromJoint(part);
            if (part is not (Head or Body))
                middle += FromJoint(Body) + NormalOnBody(part) * HalfOf(Body);
            min = Vector3i.Min(min, middle - HalfOf(part));
            max = Vector3i.Max(max, middle + HalfOf(part));
        }
        return max - min;

        Vector3i HalfOf(BodyPartEnum part) => (data.body_parts[part].dimension + (part == grown ? delta * Step : default)) / 2;

        Vector3i FromJoint(BodyPartEnum part)
        {
            var joint = JointsOf(part)[0];
            return -Offset(joint) - joint.Normal * HalfOf(part);
        }
    }

    /// <param name="Part">The part that the joint is on.</param>
    /// <param name="Index">The index among the joints of that part.</param>
    /// <param name="Normal">The normal of the side that the joint is on.</param>
    public readonly record struct Joint(BodyPartEnum Part, int Index, Vector3i Normal)
    {
        /// <summary>The two axes along which the joint can move.</summary>
        public Vector3i[] Axes => [Normal.x == 0 ? Vector3i.right : Vector3i.up, Normal.z == 0 ? Vector3i.forward : Vector3i.up];
    }
}
