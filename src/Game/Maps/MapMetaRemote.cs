namespace Quorvanel;

/// <summary>A map that came from another player in a room.</summary>
public class MapMetaRemote(string mapName) : MapMeta("Remote", mapName)
{
    /// <summary>What the rules of its game need to know of the map.</summary>
    public string logicProperties = "";
}
