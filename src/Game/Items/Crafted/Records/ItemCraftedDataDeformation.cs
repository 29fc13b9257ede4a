using MessagePack;

namespace Quorvanel;

/// <summary>The record of a custom body that a player built from six parts.</summary>
[MessagePackObject]
public sealed class ItemCraftedDataDeformation : ICheckedRecord, ICraftedRecord<ItemCraftedDataDeformation>
{
    /// <summary>The number in the names of the files.</summary>
    [Key(0)] public int int_id;

    /// <summary>A GUID that stays the same on all machines.</summary>
    [Key(1)] public string? id;

    [Key(2)] public DateTime updated;

    /// <summary>Whether the parts have twice the normal resolution.</summary>
    [Key(3)] public bool is_hd;

    [Key(4)] public bool is_4_legs;

    /// <summary>The voxels of all six parts.</summary>
    [Key(5)] public Dictionary<BodyPartEnum, ItemCraftedData> body_parts = null!;

    /// <summary>
    /// The positions of the joints relative to the middle of each part, in voxels of the normal resolution. Head
    /// and limbs have one joint, where they are attached to the body. The body has one for each part, in their
    /// order; its own entry is unused.
    /// </summary>
    [Key(6)] public Dictionary<BodyPartEnum, Vector3i[]> body_parts_joints = null!;

    string? ICraftedRecord.RecordId { get => id; set => id = value; }
    DateTime ICraftedRecord.Updated => updated;
    bool ICraftedRecord.IsBlank => body_parts.Values.All(part => part.mesh == null);

    /// <summary>Copies the record without its meshes, for other players.</summary>
    public ItemCraftedDataDeformation Duplicate() => Duplicate(part => part.Duplicate());

    public ItemCraftedDataDeformation DuplicateWithMeshes() => Duplicate(part => part.DuplicateWithMeshes());

    public ItemCraftedDataDeformation DuplicateContent()
    {
        var copy = Duplicate(part => part.DuplicateContent());
        (copy.int_id, copy.id, copy.updated) = (0, null, default);
        return copy;
    }

    /// <summary>Builds the mesh of each part. Thread-safe as long as no other thread uses the record.</summary>
    public void Bake()
    {
        foreach (var part in body_parts.Values)
        {
            part.mesh = part.CreateItemCraftedMesh();
            part.mesh?.scale = is_hd ? 0.5f : 1;
        }
    }

    public void Check()
    {
        var parts = Enum.GetValues<BodyPartEnum>();
        var largest = ItemDeformationsManager.GetMaxDimension(is_4_legs);
        if (body_parts?.Count != parts.Length)
            throw new InvalidDataException("A custom body has too few parts or too many.");
        foreach (var part in parts)
        {
            if (body_parts.GetValueOrDefault(part) is not { } data || !(data.dimension <= largest * (is_hd ? 2 : 1)))
                throw new InvalidDataException($"The {part} of a custom body is missing or too large.");
            var joints = body_parts_joints?.GetValueOrDefault(part);
            var count = part == BodyPartEnum.Body ? parts.Length : 1;
            if (joints?.Length != count || !joints.All(joint => joint >= -largest && joint <= largest))
                throw new InvalidDataException($"The joints of the {part} of a custom body are damaged.");
        }
    }

    private ItemCraftedDataDeformation Duplicate(Func<ItemCraftedData, ItemCraftedData> duplicatePart)
    {
        var copy = (ItemCraftedDataDeformation)MemberwiseClone();
        copy.body_parts = body_parts.ToDictionary(part => part.Key, part => duplicatePart(part.Value));
        copy.body_parts_joints = body_parts_joints.ToDictionary(part => part.Key, part => part.Value.ToArray());
        return copy;
    }
}
