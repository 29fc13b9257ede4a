namespace VoxelEngine;

/// <summary>
/// The texture of a block's side: a material and a rectangle in the atlas. Sides and sub-types can share faces.
/// </summary>
public sealed class Face
{
    /// <summary>Insets the texture coordinates, because rounding errors would show single pixels of the next tile.</summary>
    private const float Margin = 1f / 65536;

    public readonly BlockMaterial material;
    public readonly int materialID;

    /// <summary>The rectangle of the atlas that is shown.</summary>
    public readonly Rect uvRect;

    /// <summary>The texture coordinates of the corners: lower left, upper left, upper right, lower right.</summary>
    public readonly Vector2[] uvs;

    public Face(string texture) : this(BlockMaterial.Standard, texture) { }

    public Face(BlockMaterial material, string texture) : this(material, AtlasesManager.GetTile(texture)) { }

    public Face(BlockMaterial material, Rect uv)
    {
        this.material = material;
        materialID = (int)material;
        uvRect = new Rect(uv.X + Margin, uv.Y + Margin, uv.Width - 2 * Margin, uv.Height - 2 * Margin);
        uvs =
        [
            new(uvRect.X, uvRect.Y),
            new(uvRect.X, uvRect.Top),
            new(uvRect.Right, uvRect.Top),
            new(uvRect.Right, uvRect.Y),
        ];
    }

    /// <summary>Creates a face with a tile that has holes and is visible from both sides.</summary>
    public static Face TwoSided(string tile) => new(BlockMaterial.Standard_Alpha_CullOff, tile);

    /// <summary>Creates a face for an electric part. These textures are the same in all texture packs.</summary>
    public static Face OfPart(string name) => new(BlockMaterial.Additional_Standard_1, BlocksManager.AdditionalUvs[name]);

    public bool isTransparent => material is BlockMaterial.Standard_Alpha or BlockMaterial.Standard_Alpha_CullOff;
}
