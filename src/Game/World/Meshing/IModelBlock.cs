namespace VoxelEngine;

/// <summary>A block that is drawn as a model: it adds model instances to a mesh instead of faces.</summary>
public interface IModelBlock
{
    /// <summary>
    /// Returns the model at a position of the map, or the default model without a map. Has to be thread-safe.
    /// </summary>
    VEThirdPartyModel? GetModelData(Map? map, Vector3i pos);

    /// <summary>
    /// Returns the material for a texture of the model, or null if the texture is a tile of the block
    /// atlas. Has to be thread-safe.
    /// </summary>
    Material? GetMaterial(string texture);
}
