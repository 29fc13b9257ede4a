namespace Quorvanel.Catalog;

/// <summary>What the content generator and the game must agree on about a map that comes with the game.</summary>
/// <param name="GameId">The class of games it belongs to.</param>
/// <param name="Max">Its last cell.</param>
public record MapLayout(string GameId, string Name, MapCell Max)
{
    /// <summary>Its first cell.</summary>
    public MapCell Min { get; init; }

    /// <summary>The row of its water, if that goes on around the map to the horizon.</summary>
    public int? Sea { get; init; }

    /// <summary>Its folder below "Maps".</summary>
    public string Folder => $"{GameId}/{Name}";
}

/// <summary>A map in which players build. It is stored as the maps of players are.</summary>
/// <param name="RawBuildRegion">Where they may, in raw positions.</param>
public record BuildingLayout(string GameId, string Name, MapCell Max, MapBox RawBuildRegion) : MapLayout(GameId, Name, Max)
{
    public MapBox BuildRegion => RawBuildRegion.Lowered;
}

public enum HomeDimension { Small, Middle, Large }

/// <summary>A house with which a player can start a new map.</summary>
public sealed record HomeLayout(string Name, HomeDimension Dimension, MapCell Max, MapBox RawBuildRegion)
    : BuildingLayout(GameIds.HomeTemplate, Name, Max, RawBuildRegion);

/// <summary>A world behind the main menu, with the places of the player's figure and of the camera.</summary>
public sealed record LobbyLayout(string Name, MapCell Max, Vector3 Figure, Vector3 Camera, Vector3 CameraAngles)
    : MapLayout(GameIds.Lobby, Name, Max);

/// <summary>A hall around the dance floor, which the game lays.</summary>
public sealed record BlockPartyLayout(string Name, MapCell Max, MapBox RawStage) : MapLayout(GameIds.BlockParty, Name, Max);

/// <summary>A shaft with the top floor in it; the game copies that to the other rows.</summary>
/// <param name="RawFloors">The raw rows of the explosives, from the top down.</param>
public sealed record TntRunLayout(string Name, MapCell Max, int[] RawFloors) : MapLayout(GameIds.TntRun, Name, Max);

/// <summary>A map for a red and a blue team.</summary>
public sealed record TeamLayout(string GameId, string Name, MapCell Max, MapCell Red, MapCell Blue)
    : MapLayout(GameId, Name, Max);

/// <summary>A map with loot on the ground.</summary>
/// <param name="LootRegions">Ground with air above it. Their numbers travel in rooms, so the order is fixed.</param>
public sealed record BattleRoyaleLayout(string Name, MapCell Max, MapBox[] LootRegions)
    : MapLayout(GameIds.BattleRoyale, Name, Max);

/// <summary>The base of a team in bed wars, in raw positions.</summary>
/// <param name="Generator">Where its drops start.</param>
public sealed record BedWarsBase(
    MapCell Spawn, MapCell Bed1, MapCell Bed2, MapCell Generator, MapCell ItemKeeper, MapCell UpgradeKeeper);

/// <summary>Islands in the air. Generators are given by the raw position where their drops start.</summary>
public sealed record BedWarsLayout(string Name, MapCell Max, BedWarsBase[] Bases, MapCell[] Diamonds, MapCell[] Crystals)
    : MapLayout(GameIds.BedWars, Name, Max)
{
    /// <summary>Where the drops of a generator come to lie.</summary>
    public static MapCell LandingOf(MapCell generator) => generator with { Y = generator.Y - 2 };
}
