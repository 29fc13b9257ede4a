namespace VoxelEngine;

/// <summary>Knows the atlas that blocks are drawn from.</summary>
public static class AtlasesManager
{
    /// <summary>The layout that all texture packs share. Needed before the first block is declared.</summary>
    public static AtlasReferenceMeta MetaReference { get; set; } = new();

    /// <summary>The tile of a name; an unknown one shows the corner of the atlas, where the missing tile lies.</summary>
    public static Rect GetTile(string texture) =>
        MetaReference.uvs.TryGetValue(texture, out var uv) ? new Rect(uv.X, uv.Y, Face.faceWidth, Face.faceHeight) : default;
}
