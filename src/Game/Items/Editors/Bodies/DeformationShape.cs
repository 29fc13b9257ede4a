using static Quorvanel.BodyPartEnum;

namespace Quorvanel;

/// <summary>The rules by which the parts of a custom body grow and shrink, and its joints move.</summary>
/// <param name="data">Is changed in place.</param>
public sealed class DeformationShape(ItemCraftedDataDeformation data)
{
    /// <summary>What the whole body must fit in, in voxels of the usual resolution.</summary>
    public Vector3i Limit => ItemDeformationsManager.GetMaxDimension(data.is_4_legs);

    /// <summary>How many voxels a unit of the joints is long.</summary>
    public int Resolution => data.is_hd ? 2 : 1;

    /// <summary>A part grows by a unit on both sides at once.</summary>
    private int Step => 2 * Resolution;

    /// <summary>The joints of a part: its own, or for the body one for each part that joins it.</summary>
    public Joint[] JointsOf(BodyPartEnum part)
    {
        var normals = ItemDeformationsManager.GetJointNormals(part, data.is_4_legs);
        return [.. normals.Select((normal, index) => new Joint(part, index, normal)).Where(joint => joint.Normal != default)];
    }

    /// <summary>From the middle of the part to the joint, which lies on one of its faces, in voxels.</summary>
    public Vector3 PlaceOf(Joint joint)
    {
        var inFace = Offset(joint) * (Vector3i.one - Vector3i.Abs(joint.Normal)) * Resolution;
        return (Vector3)inFace + joint.Normal * data.body_parts[joint.Part].dimension / 2f;
    }

    /// <param name="delta">One step along one axis.</param>
    public bool CanScale(BodyPartEnum part, Vector3i delta) => delta >= Vector3i.zero
        ? SizeOfWhole(part, delta) <= Limit * Resolution
        : data.body_parts[part].dimension + delta * Step > Vector3i.zero;

    /// <summary>Does nothing if the step is not possible. Joints that would stick out move in.</summary>
    public void Scale(BodyPartEnum part, Vector3i delta)
    {
        if (!CanScale(part, delta))
            return;
        data.body_parts[part].ResizeMesh(data.is_hd, delta);
        foreach (var joint in JointsOf(part))
            Move(joint, Vector3i.zero);
    }

    public bool CanMove(Joint joint, Vector3i delta) => Moved(joint, delta) != Offset(joint);

    /// <summary>Moves a joint along its face, as far as that reaches.</summary>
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

    /// <summary>In voxels, if one part had grown by a step. Limbs count as joined to the middle of a face.</summary>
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

    /// <param name="Part">What it lies on.</param>
    /// <param name="Index">Its place among the joints of that part in the record.</param>
    /// <param name="Normal">From the middle of the part to the face that it lies on.</param>
    public readonly record struct Joint(BodyPartEnum Part, int Index, Vector3i Normal)
    {
        /// <summary>The two directions in which it can move.</summary>
        public Vector3i[] Axes => [Normal.x == 0 ? Vector3i.right : Vector3i.up, Normal.z == 0 ? Vector3i.forward : Vector3i.up];
    }
}
