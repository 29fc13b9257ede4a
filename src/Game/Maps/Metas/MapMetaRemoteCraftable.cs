namespace Quorvanel;

/// <summary>A map from another player, in which everybody builds.</summary>
public class MapMetaRemoteCraftable(string mapName) : MapMetaRemote(mapName)
{
    public Vector3i allowedMinBlock;
    public Vector3i allowedMaxBlock;

    /// <summary>On the machine of the room's creator, his own map, as which it is saved; null for the others.</summary>
    public ThirdPartyMapMeta? original;

    /// <summary>Whether a player can be there.</summary>
    public bool IsValidPosition(Vector3 position) => position >= minBlock && position <= maxBlock + Vector3i.one;

    public override bool IsValidCraftPosition(Vector3i pos) => pos >= allowedMinBlock && pos <= allowedMaxBlock;

    public override bool IsValidCraftPosition(Vector3 point) => point >= allowedMinBlock && point <= allowedMaxBlock;
}
