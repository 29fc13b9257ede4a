namespace Quorvanel;

/// <summary>A map from another player, in which everybody builds.</summary>
public class MapMetaRemoteCraftable(string mapName) : MapMetaRemote(mapName)
{
    public Vector3i allowedMinBlock;
    public Vector3i allowedMaxBlock;

    public override bool IsValidCraftPosition(Vector3i pos) => pos >= allowedMinBlock && pos <= allowedMaxBlock;

    public override bool IsValidCraftPosition(Vector3 point) => point >= allowedMinBlock && point <= allowedMaxBlock;
}
