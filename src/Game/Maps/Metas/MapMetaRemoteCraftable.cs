namespace Quorvanel;

/// <summary>A map from another player, in which all members of the room can build.</summary>
public class MapMetaRemoteCraftable(string mapName) : MapMetaRemote(mapName)
{
    public Vector3i allowedMinBlock;
    public Vector3i allowedMaxBlock;

    /// <summary>The file-backed map of the room's creator, as which the changes are saved; null for all other members.</summary>
    public ThirdPartyMapMeta? original;

    protected override (Vector3i Min, Vector3i Max)? BuildRegion => (allowedMinBlock, allowedMaxBlock);
}
