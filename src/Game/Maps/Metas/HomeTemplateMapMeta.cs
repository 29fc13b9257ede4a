namespace Quorvanel;

/// <summary>A house that players can start a map of their own from. The template itself is only copied.</summary>
public sealed class HomeTemplateMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(GameIds.HomeTemplate, mapName, rawMinBlock, rawMaxBlock)
{
    public HomeDimension dimension;

    /// <summary>The corners of the area in which the player can build, as raw positions.</summary>
    public Vector3i allowedMinBlockRaw, allowedMaxBlockRaw;

    public override Vector3i Dimension => allowedMaxBlockRaw - allowedMinBlockRaw + Vector3i.one;
}
