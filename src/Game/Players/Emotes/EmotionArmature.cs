using System.Collections.Immutable;

namespace Quorvanel;

/// <summary>A bone of the figure that plays emotes, in its rest pose relative to its parent.</summary>
/// <param name="Joint">The joint that turns the bone. Bones without one only have a scale.</param>
/// <param name="Roll">The rotation about z in degrees. The arms are stretched out in the rest pose.</param>
public sealed record EmotionBone(string name, string? parent, Vector3 local_position, HumanJoint? Joint, float Roll = 0);

/// <summary>
/// The bones of the figure that plays emotes. Like other figures of boxes they face -z, and every clip turns the first bone
/// around. A unit is 16 texels of the skin.
/// </summary>
public static class EmotionArmature
{
    public const float TexelSize = 1f / 16;

    public static readonly ImmutableList<EmotionBone> bones =
    [
        new("anchor", null, new(0, 0.75f, -0.25f), HumanJoint.Hips),
        new("body", "anchor", new(0, 0, 0.25f), null),
        new("low_body", "body", new(0, 0.375f, 0), HumanJoint.Chest),
        new("head", "low_body", new(0, 0.375f, 0), HumanJoint.Head),
        new("left_arm", "low_body", new(0.375f, 0.25f, 0), HumanJoint.LeftUpperArm, Roll: 90),
        new("low_left_arm", "left_arm", new(0, -0.25f, 0), HumanJoint.LeftForearm),
        new("low_left_arm_end", "low_left_arm", new(0, -0.25f, 0), null),
        new("right_arm", "low_body", new(-0.375f, 0.25f, 0), HumanJoint.RightUpperArm, Roll: -90),
        new("low_right_arm", "right_arm", new(0, -0.25f, 0), HumanJoint.RightForearm),
        new("low_right_arm_end", "low_right_arm", new(0, -0.25f, 0), null),
        new("right_leg", "anchor", new(-0.125f, 0, 0.25f), HumanJoint.RightThigh),
        new("low_leg_right", "right_leg", new(0, -0.375f, 0), HumanJoint.RightShin),
        new("low_leg_right_end", "low_leg_right", new(0, -0.375f, 0), null),
        new("left_leg", "anchor", new(0.125f, 0, 0.25f), HumanJoint.LeftThigh),
        new("low_left_leg", "left_leg", new(0, -0.375f, 0), HumanJoint.LeftShin),
        new("low_left_leg_end", "low_left_leg", new(0, -0.375f, 0), null),
    ];

    /// <summary>Returns the index of a bone, or -1 if there is none of that name.</summary>
    public static int GetBoneIndex(string? name) => bones.FindIndex(bone => bone.name == name);

    /// <summary>Returns the position of a bone in the figure while its arms hang down.</summary>
    public static Vector3 PositionOf(int bone) =>
        bone < 0 ? Vector3.Zero : bones[bone].local_position + PositionOf(GetBoneIndex(bones[bone].parent));

    /// <summary>Creates the nodes of all bones, and returns them in the order of the table.</summary>
    public static List<Transform> CreateBonesHierarchy(Transform root)
    {
        var made = new List<Transform>();
        foreach (var bone in bones)
        {
            var parent = bone.parent == null ? root : made[GetBoneIndex(bone.parent)];
            made.Add(parent.CreateChild(bone.name, bone.local_position));
            made[^1].LocalEuler = new Vector3(0, 0, bone.Roll);
        }
        return made;
    }
}
