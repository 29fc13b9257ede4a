namespace VoxelEngine;

/// <summary>A model in a cell of a mesh.</summary>
public struct VEThirdPartyModelInstance
{
    public string? PackName;
    public byte Id;
    public byte SubId;
    public BlockDirection Direction;
    public ChunkPosition ChunkPos;
    public BlockPosition LocalPos;

    /// <summary>The offset of the model from its cell.</summary>
    public Vector3 DeltaPos;

    /// <summary>The model, or null until <see cref="LoadModelData"/> has found it.</summary>
    public VEThirdPartyModel? Data;

    public void LoadModelData(Map? map)
    {
        if (BlocksManager.GetBlock(Id, SubId) is IModelBlock block)
            Data = block.GetModelData(map, WorldPosition.ToWorldPosition(ChunkPos, LocalPos));
    }

    /// <summary>Returns the material for one of the model's textures, or null if it is a tile of the block atlas.</summary>
    public readonly Material? GetMaterial(string texture) =>
        (BlocksManager.GetBlock(Id, SubId) as IModelBlock)?.GetMaterial(texture);
}
