namespace Quorvanel;

/// <summary>A map for bed wars. All of its positions are raw: the actual cell is three rows lower.</summary>
public sealed class BedWarsMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(GameIds.BedWars, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>The teams' bases, indexed by team.</summary>
    public BedWarsMetaTeam[] teams_meta = [];

    public BedWarsMetaSummoner[] summoners_meta_diamonds = [];
    public BedWarsMetaSummoner[] summoners_meta_crystals = [];

    public int TeamsCount => teams_meta.Length;

    protected override (Vector3i Min, Vector3i Max)? BuildRegion => (minBlock, maxBlock);
}

/// <summary>The base of a team.</summary>
public sealed record BedWarsMetaTeam(
    Vector3i spawn_position, Vector3i bed_position_1, Vector3i bed_position_2, BedWarsMetaSummoner summoner);

/// <summary>A generator of ingots, with the positions where they appear and where they land.</summary>
public sealed record BedWarsMetaSummoner(Vector3i ingot_from_position, Vector3i ingot_position);
