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

    /// <summary>The row of the water that goes on around it to the horizon; null if there is none.</summary>
    public int? Sea { get; init; }

    /// <summary>The characters that stand in it.</summary>
    public IReadOnlyList<MapNpcMeta> npc_metas = [];

    public string DisplayName => VELocalization.Get($"{gameId.ToLowerInvariant()}_map_{mapName}");

    /// <summary>The sky above it: 1 for day, 2 for night, 3 for both in turn.</summary>
    public virtual int DayNightMode => 1;

    /// <summary>Whether stars are all around it, at any time.</summary>
    public virtual bool IsInSpace => false;

    /// <summary>The class of games that it is made for.</summary>
    public virtual string GameClass => gameId;

    /// <summary>What the rules of its game need to know of it. Only maps that players made have such a text.</summary>
    public virtual string? LogicText { get => null; set { } }

    /// <summary>Whether its game wants banners for two teams.</summary>
    public bool HasTeamBanners => ClassesManager.GetMeta(GameClass) is ClassMetaGame { hasTeamBanners: true };

    /// <summary>Null on a map without banners.</summary>
    public TeamBanners? Banners => HasTeamBanners ? TeamBanners.Read(LogicText) : null;

    /// <summary>Moves a team's banner, on a map that has any.</summary>
    /// <param name="name">The name of its skin.</param>
    /// <param name="cell">Its new cell.</param>
    public void PlaceBanner(string name, Vector3i cell)
    {
        if (HasTeamBanners)
            LogicText = $"{(Banners ?? default).With(name, cell)}";
    }

    /// <summary>Any x and z within its bounds.</summary>
    public Vector2 GetRandomPosition() => new(
        float.Lerp(minBlock.x, maxBlock.x + 1, GameRandom.Shared.NextSingle()),
        float.Lerp(minBlock.z, maxBlock.z + 1, GameRandom.Shared.NextSingle()));

    /// <summary>Whether players may build there.</summary>
    public virtual bool IsValidCraftPosition(Vector3i pos) => false;

    public virtual bool IsValidCraftPosition(Vector3 point) => false;
}
