namespace VoxelEngine;

/// <summary>A model that stands in a cell of a mesh.</summary>
public struct VEThirdPartyModelInstance
{
    public string? PackName;
    public byte Id;
    public byte SubId;
    public BlockDirection Direction;
    public ChunkPosition ChunkPos;
    public BlockPosition LocalPos;

    /// <summary>Moves the model away from its cell.</summary>
    public Vector3 DeltaPos;

    /// <summary>None until <see cref="LoadModelData"/> has found it.</summary>
    public VEThirdPartyModel? Data;

    public void LoadModelData(Map? map)
    {
        if (BlocksManager.GetBlock(Id, SubId) is IModelBlock block)
            Data = block.GetModelData(map, WorldPosition.ToWorldPosition(ChunkPos, LocalPos));
    }

    /// <summary>The material of one of the model's textures; none for a tile of the block atlas.</summary>
    public readonly Material? GetMaterial(string texture) =>
        (BlocksManager.GetBlock(Id, SubId) as IModelBlock)?.GetMaterial(texture);
}
