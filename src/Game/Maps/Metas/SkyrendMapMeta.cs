namespace Quorvanel;

/// <summary>The map of the battle royale.</summary>
public sealed class SkyrendMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(ClassesManager.SKYREND, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>Where loot may lie. The members of a room tell each other places by the numbers in this list.</summary>
    public IReadOnlyList<SkyrendRegion> ValidStaffRegions = [];
}

/// <summary>Ground on which loot may lie, from one corner to another.</summary>
public readonly record struct SkyrendRegion(Vector3i Min, Vector3i Max);
