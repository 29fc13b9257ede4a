namespace Quorvanel;

/// <summary>A map in which players build, within a box of its own.</summary>
public class MapMetaCraftable(string gameId, string mapName) : MapMeta(gameId, mapName)
{
    public Vector3i allowedMinBlock;
    public Vector3i allowedMaxBlock = new(Map.MaskX, Map.MaskY, Map.MaskZ);

    /// <summary>Whether a player can be there.</summary>
    public bool IsValidPosition(Vector3 position) => IsWithin(position, minBlock, maxBlock + Vector3i.one);

    public override bool IsValidCraftPosition(Vector3i pos) => pos >= allowedMinBlock && pos <= allowedMaxBlock;

    public override bool IsValidCraftPosition(Vector3 point) => IsWithin(point, allowedMinBlock, allowedMaxBlock);

    private static bool IsWithin(Vector3 point, Vector3 min, Vector3 max) => Vector3.Clamp(point, min, max) == point;
}
