namespace Quorvanel;

/// <summary>Describes a map: what it is called and how far it reaches.</summary>
public class MapMeta(string gameId, string mapName)
{
    public string gameId = gameId;
    public string mapName = mapName;

    /// <summary>Names the map among all loaded ones; empty when it has no full name.</summary>
    public string gameMapKey = gameId == "" || mapName == "" ? "" : $"{gameId}_{mapName}";

    /// <summary>The first and the last cell with something in it.</summary>
    public Vector3i minBlock;
    public Vector3i maxBlock = new(Map.MaskX, Map.MaskY, Map.MaskZ);

    /// <summary>Whether players may build there.</summary>
    public virtual bool IsValidCraftPosition(Vector3i pos) => false;

    public virtual bool IsValidCraftPosition(Vector3 point) => false;
}
