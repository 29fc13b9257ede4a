namespace Quorvanel;

/// <summary>The map of the battle royale.</summary>
public sealed class SkyrendMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(GameIds.BattleRoyale, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>
    /// The regions where loot may lie. Members of a room send each
    /// other positions as indices into this list, so its order matters.
    /// </summary>
    public IReadOnlyList<SkyrendRegion> ValidStaffRegions = [];
}

/// <summary>A region of the ground on which loot may lie, given by two corners.</summary>
public readonly record struct SkyrendRegion(Vector3i Min, Vector3i Max)
{
    private Vector3i Size => Max - Min + new Vector3i(1, 1, 1);

    /// <summary>The number of cells in the region.</summary>
    public int Volume => Size.x * Size.y * Size.z;

    /// <summary>Returns the centre of a cell's upper side. Cells are numbered along x, then z, then y.</summary>
    public Vector3 ToBlockCenterPosition(int index)
    {
        var (layer, place) = Math.DivRem(index, Size.x * Size.z);
        var (row, column) = Math.DivRem(place, Size.x);
        return new Vector3(Min.x + column + 0.5f, Min.y + layer + 1, Min.z + row + 0.5f);
    }
}
