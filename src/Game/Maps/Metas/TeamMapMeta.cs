namespace Quorvanel;

/// <summary>
/// A map with the bases of a red and a blue team. Their positions are given in the world that the map was cut out of.
/// </summary>
public abstract class TeamMapMeta(string gameId, string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(gameId, mapName, rawMinBlock, rawMaxBlock)
{
    public Vector3i TeamRedSpawnPos { get; set => field = value - deltaBlockPos; }
    public Vector3i TeamBlueSpawnPos { get; set => field = value - deltaBlockPos; }
}

/// <summary>A map for cops and robbers.</summary>
public sealed class VavoRIdudeMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : TeamMapMeta(GameIds.CopsAndRobbers, mapName, rawMinBlock, rawMaxBlock);

public sealed class SnowballMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : TeamMapMeta(GameIds.Snowball, mapName, rawMinBlock, rawMaxBlock);
