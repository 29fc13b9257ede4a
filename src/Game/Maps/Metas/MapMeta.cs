namespace Quorvanel;

/// <summary>Describes a map: its name, its bounds and its properties.</summary>
public class MapMeta(string gameId, string mapName)
{
    public string gameId = gameId;
    public string mapName = mapName;

    /// <summary>The unique key among all loaded maps; empty if the game's id or the map's name is missing.</summary>
    public string gameMapKey = gameId == "" || mapName == "" ? "" : $"{gameId}_{mapName}";

    /// <summary>The corners of the box that contains all blocks of the map.</summary>
    public Vector3i minBlock;
    public Vector3i maxBlock = new(Map.MaskX, Map.MaskY, Map.MaskZ);

    /// <summary>The row of the water that extends around the map to the horizon; null if there is none.</summary>
    public int? Sea { get; init; }

    /// <summary>The characters that stand on the map.</summary>
    public IReadOnlyList<MapNpcMeta> npc_metas = [];

    public string DisplayName => VELocalization.Get($"{gameId.ToLowerInvariant()}_map_{mapName}");

    /// <summary>Whether the map comes with the game.</summary>
    public virtual bool IsBuiltIn => false;

    /// <summary>The map's sky: 1 for day, 2 for night, 3 for both in turn.</summary>
    public virtual int DayNightMode => 1;

    /// <summary>Whether stars surround the map, by day too.</summary>
    public virtual bool IsInSpace => false;

    /// <summary>Whether the map lies on a planet without air: the sun lights it, and stars shine by day.</summary>
    public bool IsAirless { get; init; }

    /// <summary>The id of the game that the map is made for.</summary>
    public virtual string GameClass => gameId;

    /// <summary>The settings for the rules of the map's game, as text. Only maps that players made have them.</summary>
    public virtual string? LogicText { get => null; set { } }

    /// <summary>Whether the map's game needs banners for two teams.</summary>
    public bool HasTeamBanners => ClassesManager.GetMeta(GameClass) is ClassMetaGame { hasTeamBanners: true };

    /// <summary>The positions of the two teams' banners; null if the map has none.</summary>
    public TeamBanners? Banners => HasTeamBanners ? TeamBanners.Read(LogicText) : null;

    /// <summary>Moves a team's banner, if the map has banners.</summary>
    /// <param name="name">The name of the banner's skin.</param>
    /// <param name="cell">The banner's new cell.</param>
    public void PlaceBanner(string name, Vector3i cell)
    {
        if (HasTeamBanners)
            LogicText = $"{(Banners ?? default).With(name, cell)}";
    }

    /// <summary>Returns a random x and z within the map's bounds.</summary>
    public Vector2 GetRandomPosition() => new(
        GameRandom.Shared.Between(minBlock.x, maxBlock.x + 1),
        GameRandom.Shared.Between(minBlock.z, maxBlock.z + 1));

    /// <summary>The first and the last cell of the box in which players can build; null if they can't build.</summary>
    protected virtual (Vector3i Min, Vector3i Max)? BuildRegion => null;

    /// <summary>Whether a position is within the map, so that a player can be there.</summary>
    public bool IsValidPosition(Vector3 position) => position >= minBlock && position <= maxBlock + Vector3i.one;

    /// <summary>Whether players can build in this cell.</summary>
    public bool IsValidCraftPosition(Vector3i pos) => BuildRegion is var (min, max) && pos >= min && pos <= max;
}
