using static Quorvanel.BodyPartEnum;

namespace Quorvanel;

/// <summary>The custom bodies that the local player has built, and the geometry of their joints.</summary>
public static class ItemDeformationsManager
{
    internal static readonly CraftedStore<ItemDeformationLocal, ItemCraftedDataDeformation> Store =
        new("deformations", numberBase: 0, _ => true, (data, _) => data.Bake(), (id, icon, data) => new(id, icon, data));

    public static IReadOnlyList<ItemDeformationLocal> Deformations3rd => Store.Items;

    public static string PathDeformations => Store.Folder;

    public static List<ItemDeformationLocal> GetDeformations2Legs() =>
        [.. Deformations3rd.Where(body => !body.DeformationData.is_4_legs)];

    public static List<ItemDeformationLocal> GetDeformations4Legs() =>
        [.. Deformations3rd.Where(body => body.DeformationData.is_4_legs)];

    /// <summary>Returns the body with a record id, or null.</summary>
    public static ItemDeformationLocal? GetDeformation(string? id) => Store.Find(id);

    /// <summary>Creates a body of six empty parts, with the sizes of a normal figure.</summary>
    public static ItemDeformationLocal CreateDeformation(bool is_4_legs)
    {
        var parts = Enum.GetValues<BodyPartEnum>();
        return Store.Create(new ItemCraftedDataDeformation
        {
            id = ItemCraftedData.NewId(),
            updated = DateTime.Now,
            is_4_legs = is_4_legs,
            body_parts = parts.ToDictionary(part => part, part => CreateDeformationBodyPart(part, is_4_legs)),
            body_parts_joints = parts.ToDictionary(part => part, part => FirstJoints(part, is_4_legs)),
        });
    }

    public static void DeleteDeformation(ItemDeformationLocal deformation) => Store.Delete(deformation);

    /// <summary>Returns the maximum size of a whole body, in voxels of the normal resolution.</summary>
    public static Vector3i GetMaxDimension(bool is_4_legs) => new(32, 48, is_4_legs ? 48 : 32);

    /// <summary>Returns the direction from the middle of a part to the side with its joint.</summary>
    public static Vector3i GetJointNormal(BodyPartEnum part, bool is_4_legs) => (part, is_4_legs) switch
    {
        (Head, false) => Vector3i.down,
        (Head, true) => Vector3i.forward,
        (RightArm, false) => Vector3i.right,
        (LeftArm, false) => Vector3i.left,
        _ => Vector3i.up,
    };

    /// <summary>Returns the direction from the middle of the body to the side where a part is attached.</summary>
    public static Vector3i GetJointNormalOnBody(BodyPartEnum part, bool is_4_legs) => -GetJointNormal(part, is_4_legs);

    /// <summary>Returns the direction to any joint of a part. Only the body has several: one for each other part.</summary>
    public static Vector3i GetJointNormal(BodyPartEnum part, BodyPartEnum joined, bool is_4_legs) =>
        part == Body ? GetJointNormalOnBody(joined, is_4_legs) : GetJointNormal(part, is_4_legs);

    /// <summary>Returns the directions to all joints of a part. The body's entry for itself is unused and zero.</summary>
    public static Vector3i[] GetJointNormals(BodyPartEnum part, bool is_4_legs) => part == Body
        ? [.. Enum.GetValues<BodyPartEnum>()
            .Select(other => other == Body ? Vector3i.zero : GetJointNormalOnBody(other, is_4_legs))]
        : [GetJointNormal(part, is_4_legs)];

    private static ItemCraftedData CreateDeformationBodyPart(BodyPartEnum part, bool is_4_legs) =>
        ItemCraftedData.CreateNew(part switch
        {
            Head => new(8, 8, 8),
            Body => is_4_legs ? new(8, 8, 12) : new(8, 12, 4),
            _ => new(4, 12, 4),
        });

    private static Vector3i[] FirstJoints(BodyPartEnum part, bool is_4_legs) => (part, is_4_legs) switch
    {
        (Body, false) => [default, default, new(0, 5, 0), new(0, 5, 0), new(-2, 0, 0), new(2, 0, 0)],
        (Body, true) => [default, default, new(-2, 0, -4), new(2, 0, -4), new(-2, 0, 4), new(2, 0, 4)],
        (RightArm or LeftArm, false) => [new(0, 5, 0)],
        _ => [Vector3i.zero],
    };
}
