namespace Quorvanel;

/// <summary>A house from which a player starts a map of his own. Its file is only ever copied.</summary>
public sealed class HomeTemplateMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(ClassesManager.HOME_TEMPLATE, mapName, rawMinBlock, rawMaxBlock)
{
    public HomeDimension dimension;

    /// <summary>Where he may build, in raw positions.</summary>
    public Vector3i allowedMinBlockRaw, allowedMaxBlockRaw;
}
