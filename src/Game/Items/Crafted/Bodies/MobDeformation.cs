using static Quorvanel.BodyPartEnum;

namespace Quorvanel;

/// <summary>
/// The model of a custom body. It is animated like the creatures made of boxes: its owner calls an update method each frame.
/// </summary>
public abstract class MobDeformation : VEComponent, IMobBody
{
    /// <summary>
    /// The size in blocks of a normal voxel, as used for the height that the game displays and calculates with.
    /// </summary>
    private const float NominalVoxel = 1f / 16;

    private static readonly Vector3 _halfTurn = new(0, 180, 0);

    private ItemCraftedDataDeformation _data = null!;

    /// <summary>The nodes by part. The origin of each node is the part's joint.</summary>
    private Transform[] _nodes = [];

    public MobMotor motor { get; private set; } = null!;

    /// <summary>The number of voxels per unit of the joints' positions.</summary>
    private int Resolution => _data.is_hd ? 2 : 1;

    /// <summary>The height from the soles to the top of the head, in voxels.</summary>
    protected abstract int HeightInVoxels { get; }

    public void CreateMobDeformation(ItemDeformation meta)
    {
        _data = meta.DeformationData;
        motor = new MobMotor(this);
        var voxelSize = MobBase.PixelSize / Resolution;
        var root = CreateChild("root");
        root.LocalEuler = _halfTurn;
        root.LocalScale = new Vector3(voxelSize);
        _nodes = [.. Enum.GetValues<BodyPartEnum>().Select(part => CreatePart(root, part))];
        root.LocalPosition = new Vector3(0, PlaceParts() * voxelSize, 0);
    }

    /// <summary>Removes the model from the scene at once.</summary>
    public void Remove()
    {
        if (IsDestroyed)
            return;
        parent = null;
        GameObject.Destroy();
    }

    /// <summary>Returns the height in blocks.</summary>
    public float GetTotalHeight() => HeightInVoxels * NominalVoxel / Resolution;

    /// <inheritdoc cref="MobBaseMoveable.UpdateMobConstrained"/>
    public void UpdateMobConstrained(float velocity, Vector3 moveDir, Vector2 headDirection)
    {
        motor.SetMoveVelocity(velocity);
        motor.UpdateMotorPoser(moveDir, headDirection);
        motor.UpdateMotorAnimation();
    }

    /// <summary>Animates the body standing or walking on the spot.</summary>
    public void UpdateMobInPreview(bool needMovement)
    {
        motor.SetMoveVelocity(needMovement ? VEConfiguration.moveSpeed : 0);
        motor.UpdateMotorAnimation();
    }

    public void SetHeadDirection(Quaternion rotation) => Node(Head).Rotation = rotation;

    public abstract void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks);

    /// <summary>Positions the nodes of the parts. Returns how many voxels the longest limb extends downwards.</summary>
    protected abstract float PlaceParts();

    protected Transform Node(BodyPartEnum part) => _nodes[(int)part];

    protected Vector3i SizeOf(BodyPartEnum part) => _data.body_parts[part].dimension;

    /// <summary>Returns the position where a part is attached, in voxels from the middle of the body.</summary>
    protected Vector3 JointOnBody(BodyPartEnum part) => _data.body_parts_joints[Body][(int)part] * Resolution;

    /// <param name="part">The part to turn around its joint.</param>
    /// <param name="angles">The angles in radians, as for the parts of a creature.</param>
    protected void Turn(BodyPartEnum part, Vector3 angles) => Node(part).LocalRotation = MobRenderer.RotationOf(angles);

    private Transform CreatePart(Transform root, BodyPartEnum part)
    {
        var node = root.CreateChild(part.ToString().ToLowerInvariant());
        if (_data.body_parts[part].mesh is not { } baked)
            return node;
        Vector3 normal = ItemDeformationsManager.GetJointNormal(part, Head, _data.is_4_legs);
        Vector3 joint = _data.body_parts_joints[part][0] * Resolution;
        var onFace = normal * (SizeOf(part) / 2f) + joint * (Vector3.One - Vector3.Abs(normal));
        var box = node.CreateChild<MeshRenderer>("box", -onFace);
        box.Transform.LocalEuler = _halfTurn;
        box.Mesh = baked.SharedMesh;
        box.Material = ItemCrafted.ModelMaterialWithTexture(baked.Palette);
        return node;
    }
}

/// <summary>A custom body that stands upright, with its arms at its sides.</summary>
public sealed class MobDeformation2Legs : MobDeformation
{
    protected override int HeightInVoxels => SizeOf(Head).y + SizeOf(Body).y + LegLength;

    private int LegLength => Math.Max(SizeOf(RightLeg).y, SizeOf(LeftLeg).y);

    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        var stride = MobBaseMoveable.Stride(limbSwing, limbSwingAmount);
        Turn(RightLeg, new Vector3(stride, 0, 0));
        Turn(LeftLeg, new Vector3(-stride, 0, 0));

        var swing = stride / 1.4f;
        var twist = MobHuman.Twist(motor.onGround);
        var sway = MobHuman.Sway(ageInTicks);
        Turn(Body, new Vector3(0, twist, 0));
        Turn(RightArm, new Vector3(-swing, 0, 0) + MobHuman.Blow(motor.onGround) + sway);
        Turn(LeftArm, new Vector3(swing + twist, twist, 0) - sway);
    }

    protected override float PlaceParts()
    {
        Vector3 body = SizeOf(Body);
        var middle = (-JointOnBody(Head)) with { Y = -body.Y / 2 };
        Node(RightArm).LocalPosition = middle + JointOnBody(RightArm) with { X = -body.X / 2 };
        Node(LeftArm).LocalPosition = middle + JointOnBody(LeftArm) with { X = body.X / 2 };
        Node(RightLeg).LocalPosition = middle + JointOnBody(RightLeg) with { Y = -body.Y / 2 };
        Node(LeftLeg).LocalPosition = middle + JointOnBody(LeftLeg) with { Y = -body.Y / 2 };
        return body.Y + LegLength;
    }
}

/// <summary>A custom body on four legs, two of which are its arms, with the head in front.</summary>
public sealed class MobDeformation4Legs : MobDeformation
{
    private static readonly BodyPartEnum[] _limbs = [RightArm, LeftArm, RightLeg, LeftLeg];

    protected override int HeightInVoxels => Math.Max(SizeOf(Head).y, SizeOf(Body).y) + LimbLength;

    private int LimbLength => _limbs.Max(limb => SizeOf(limb).y);

    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        var stride = new Vector3(MobBaseMoveable.Stride(limbSwing, limbSwingAmount), 0, 0);
        Turn(LeftArm, stride);
        Turn(RightLeg, stride);
        Turn(RightArm, -stride);
        Turn(LeftLeg, -stride);
    }

    protected override float PlaceParts()
    {
        Vector3 body = SizeOf(Body);
        var neck = JointOnBody(Head) with { Z = 0 };
        Node(Head).LocalPosition = Node(Body).LocalPosition = new Vector3(0, 0, -body.Z / 2);
        foreach (var limb in _limbs)
            Node(limb).LocalPosition = JointOnBody(limb) with { Y = -body.Y / 2 } - neck;
        return body.Y / 2 + neck.Y + LimbLength;
    }
}
