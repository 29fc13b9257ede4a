namespace Quorvanel;

/// <summary>A map in which players can build, within a box that may be smaller than the map.</summary>
public class MapMetaCraftable(string gameId, string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(gameId, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>The corners of the box in which blocks can be changed.</summary>
    public Vector3i allowedMinBlock;
    public Vector3i allowedMaxBlock;

    public Vector3i AllowedMinBlockRaw { set => allowedMinBlock = FromRaw(value); }
    public Vector3i AllowedMaxBlockRaw { set => allowedMaxBlock = FromRaw(value); }

    protected override (Vector3i Min, Vector3i Max)? BuildRegion => (allowedMinBlock, allowedMaxBlock);
}
