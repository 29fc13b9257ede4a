namespace Quorvanel.Catalog;

/// <summary>The data of a built-in map on which the content generator and the game must agree.</summary>
/// <param name="GameId">The id of the game mode or class that the map belongs to.</param>
/// <param name="Max">The last cell of the map.</param>
public record MapLayout(string GameId, string Name, MapCell Max)
{
    /// <summary>The first cell of the map.</summary>
    public MapCell Min { get; init; }

    /// <summary>The row of the map's water, if that goes on around the map to the horizon.</summary>
    public int? Sea { get; init; }

    /// <summary>Whether the map lies on a planet without air, where stars shine by day.</summary>
    public bool IsAirless { get; init; }

    /// <summary>The map's folder below "Maps".</summary>
    public string Folder => $"{GameId}/{Name}";
}

/// <summary>A built-in map in which players build. It is stored like the maps that players make.</summary>
/// <param name="RawBuildRegion">The region in which players may build, in raw positions.</param>
public record BuildingLayout(string GameId, string Name, MapCell Max, MapBox RawBuildRegion) : MapLayout(GameId, Name, Max)
{
    public MapBox BuildRegion => RawBuildRegion.Lowered;
}

public enum HomeDimension { Small, Middle, Large }

/// <summary>A house with which a player can start a new map.</summary>
public sealed record HomeLayout(string Name, HomeDimension Dimension, MapCell Max, MapBox RawBuildRegion)
    : BuildingLayout(GameIds.HomeTemplate, Name, Max, RawBuildRegion);

/// <summary>A world behind the main menu, with the positions of the player's figure and of the camera.</summary>
public sealed record LobbyLayout(string Name, MapCell Max, Vector3 Figure, Vector3 Camera, Vector3 CameraAngles)
    : MapLayout(GameIds.Lobby, Name, Max);

/// <summary>A map of the block party: a hall around the dance floor. The floor is laid by the game.</summary>
public sealed record BlockPartyLayout(string Name, MapCell Max, MapBox RawStage) : MapLayout(GameIds.BlockParty, Name, Max);

/// <summary>A map of TNT run: a shaft with its top floor. The game copies that floor to the other rows.</summary>
/// <param name="RawFloors">The raw rows of the explosive floors, from the top down.</param>
public sealed record TntRunLayout(string Name, MapCell Max, int[] RawFloors) : MapLayout(GameIds.TntRun, Name, Max);

/// <summary>A map for a red and a blue team.</summary>
public sealed record TeamLayout(string GameId, string Name, MapCell Max, MapCell Red, MapCell Blue)
    : MapLayout(GameId, Name, Max);

/// <summary>A map of the battle royale, with loot on the ground.</summary>
/// <param name="LootRegions">
/// The areas of ground on which loot can lie. Rooms send their indices, so their order must not change.
/// </param>
public sealed record BattleRoyaleLayout(string Name, MapCell Max, MapBox[] LootRegions)
    : MapLayout(GameIds.BattleRoyale, Name, Max);

/// <summary>The base of a team in bed wars, in raw positions.</summary>
/// <param name="Generator">The position at which the generator's drops appear.</param>
public sealed record BedWarsBase(
    MapCell Spawn, MapCell Bed1, MapCell Bed2, MapCell Generator, MapCell ItemKeeper, MapCell UpgradeKeeper);

/// <summary>
/// A map of bed wars: islands in the air. Generators are given by the raw position at which their drops appear.
/// </summary>
public sealed record BedWarsLayout(string Name, MapCell Max, BedWarsBase[] Bases, MapCell[] Diamonds, MapCell[] Crystals)
    : MapLayout(GameIds.BedWars, Name, Max)
{
    /// <summary>Returns the cell on which the drops of a generator land.</summary>
    public static MapCell LandingOf(MapCell generator) => generator with { Y = generator.Y - 2 };
}
