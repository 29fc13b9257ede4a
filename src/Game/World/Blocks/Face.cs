namespace VoxelEngine;

/// <summary>One picture of a block: its material and its place in the atlas. Shared between sides and sub-types.</summary>
public sealed class Face
{
    /// <summary>The size of one tile: the atlas holds 32 in a row and 16 rows, whatever its size in pixels.</summary>
    public const float faceWidth = 1f / 32;
    public const float faceHeight = 1f / 16;

    public readonly BlockMaterial material;
    public readonly int materialID;
    public readonly Rect uvRect;

    /// <summary>The corners: lower left, upper left, upper right, lower right.</summary>
    public readonly Vector2[] uvs;

    public Face(string texture) : this(BlockMaterial.Standard, texture) { }

    public Face(BlockMaterial material, string texture) : this(material, AtlasesManager.GetTile(texture)) { }

    public Face(BlockMaterial material, Rect uv)
    {
        this.material = material;
        materialID = (int)material;
        uvRect = uv;
        uvs = [new(uv.X, uv.Y), new(uv.X, uv.Top), new(uv.Right, uv.Top), new(uv.Right, uv.Y)];
    }

    public bool isTransparent => material is BlockMaterial.Standard_Alpha or BlockMaterial.Standard_Alpha_CullOff;
}
