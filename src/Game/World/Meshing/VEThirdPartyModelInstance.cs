using MessagePack;

namespace VoxelEngine;

/// <summary>A model that stands in a cell of a mesh.</summary>
[MessagePackObject]
public sealed class VEThirdPartyModelInstance
{
    [Key(0)] public string? PackName;
    [Key(1)] public byte Id;
    [Key(2)] public byte SubId;
    [Key(3)] public BlockDirection Direction;
    [Key(4)] public ChunkPosition ChunkPos;
    [Key(5)] public BlockPosition LocalPos;

    /// <summary>Moves the model away from its cell.</summary>
    [Key(6)] public Vector3 DeltaPos;

    /// <summary>None until <see cref="LoadModelData"/> has found it.</summary>
    [IgnoreMember] public VEThirdPartyModel? Data;

    public void LoadModelData(Map? map)
    {
        if (BlocksManager.GetBlock(Id, SubId) is IModelBlock block)
            Data = block.GetModelData(map, WorldPosition.ToWorldPosition(ChunkPos, LocalPos));
    }

    /// <summary>The material of one of the model's textures; none for a tile of the block atlas.</summary>
    public Material? GetMaterial(string texture) => (BlocksManager.GetBlock(Id, SubId) as IModelBlock)?.GetMaterial(texture);
}
