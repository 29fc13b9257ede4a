namespace Quorvanel;

/// <summary>A map for the game in which players hide as blocks.</summary>
public sealed class QuorvanelMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(GameIds.Disguise, mapName, rawMinBlock, rawMaxBlock);

public sealed class MurderMysteryMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(GameIds.MurderMystery, mapName, rawMinBlock, rawMaxBlock);

public sealed class BuildBattleMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaCraftable(GameIds.BuildBattle, mapName, rawMinBlock, rawMaxBlock);

public sealed class BlockPartyMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(GameIds.BlockParty, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>The corners of the dance floor, as raw positions.</summary>
    public Vector3i minStagePos, maxStagePos;
}

public sealed class TNTRunMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(GameIds.TntRun, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>The raw rows of the layers of TNT, from top to bottom.</summary>
    public int[] tntFloors = [];
}
