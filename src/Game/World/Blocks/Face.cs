namespace VoxelEngine;

/// <summary>One picture of a block: its material and its place in the atlas. Shared between sides and sub-types.</summary>
public sealed class Face
{
    /// <summary>The size of one tile: the atlas holds 32 in a row and 16 rows, whatever its size in pixels.</summary>
    public const float faceWidth = 1f / 32;
    public const float faceHeight = 1f / 16;

    /// <summary>
    /// Rounding takes the edge of a face a little too far; without this, single pixels of the next tile would show.
    /// </summary>
    private const float Margin = 1f / 65536;

    public readonly BlockMaterial material;
    public readonly int materialID;

    /// <summary>The part of the atlas that is shown.</summary>
    public readonly Rect uvRect;

    /// <summary>The corners: lower left, upper left, upper right, lower right.</summary>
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

    /// <summary>A tile with holes in it, on a sheet that is seen from both sides.</summary>
    public static Face TwoSided(string tile) => new(BlockMaterial.Standard_Alpha_CullOff, tile);

    /// <summary>A picture of an electric part. All texture packs share them.</summary>
    public static Face OfPart(string name) => new(BlockMaterial.Additional_Standard_1, BlocksManager.AdditionalUvs[name]);

    public bool isTransparent => material is BlockMaterial.Standard_Alpha or BlockMaterial.Standard_Alpha_CullOff;
}
