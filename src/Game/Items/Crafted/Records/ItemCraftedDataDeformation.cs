using MessagePack;

namespace Quorvanel;

/// <summary>A body that a player built of six crafted parts.</summary>
[MessagePackObject]
public sealed class ItemCraftedDataDeformation : ICheckedRecord, ICraftedRecord<ItemCraftedDataDeformation>
{
    /// <summary>The number of its files.</summary>
    [Key(0)] public int int_id;

    /// <summary>A GUID that stays the same on other machines.</summary>
    [Key(1)] public string? id;

    [Key(2)] public DateTime updated;

    /// <summary>Whether its parts have twice as many voxels along each axis.</summary>
    [Key(3)] public bool is_hd;

    [Key(4)] public bool is_4_legs;

    /// <summary>All six.</summary>
    [Key(5)] public Dictionary<BodyPartEnum, ItemCraftedData> body_parts = null!;

    /// <summary>
    /// From the middle of each part, in voxels of the usual resolution. Head and limbs have one, where they join the body. The
    /// body has one for each part, in their order; that for itself is not used.
    /// </summary>
    [Key(6)] public Dictionary<BodyPartEnum, Vector3i[]> body_parts_joints = null!;

    string? ICraftedRecord.RecordId { get => id; set => id = value; }
    DateTime ICraftedRecord.Updated => updated;
    bool ICraftedRecord.IsBlank => body_parts.Values.All(part => part.mesh == null);

    /// <summary>A copy without the meshes, for other players.</summary>
    public ItemCraftedDataDeformation Duplicate()
    {
        var copy = (ItemCraftedDataDeformation)MemberwiseClone();
        copy.body_parts = body_parts.ToDictionary(part => part.Key, part => part.Value.Duplicate());
        return copy;
    }

    /// <summary>Gives each part the mesh of what it is now. Any thread may do that for a record of its own.</summary>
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
}
