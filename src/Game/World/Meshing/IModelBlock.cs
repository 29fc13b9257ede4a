namespace VoxelEngine;

/// <summary>A block that is drawn with ready-made models: it adds their instances to a mesh in place of faces.</summary>
public interface IModelBlock
{
    /// <summary>
    /// The model that stands at a position of the map; outside a map, the usual one. Several threads may ask at once.
    /// </summary>
    VEThirdPartyModel? GetModelData(Map? map, Vector3i pos);

    /// <summary>
    /// The material of a texture that came with the model; none for a tile of the block atlas. Several threads may ask at once.
    /// </summary>
    Material? GetMaterial(string texture);
}
