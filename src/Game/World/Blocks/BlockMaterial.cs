namespace VoxelEngine;

/// <summary>
/// The materials of block faces. The number is the index in the list of materials and of a mesh's sub-meshes.
/// </summary>
public enum BlockMaterial
{
    Standard = 0,
    Standard_Alpha = 1,
    Standard_Alpha_CullOff = 2,
    Water = 3,
    Fire = 4,
    Additional_Standard = 5,
    Breaking = 6,
    Additional_Standard_1 = 7,
    Additional_Standard_1_Alpha = 8,
    Fan = 9,
}
