namespace Quorvanel.Catalog;

/// <summary>A cell of a map.</summary>
public readonly record struct MapCell(int X, int Y, int Z);

/// <summary>What the maker and the game must agree on about a map that comes with the game.</summary>
/// <param name="GameId">The class of games it belongs to.</param>
/// <param name="Max">Its last cell; the first is the origin.</param>
public sealed record MapLayout(string GameId, string Name, MapCell Max)
{
    /// <summary>The first and the last cell in which players may build; null where they may not.</summary>
    public (MapCell Min, MapCell Max)? BuildRegion { get; init; }

    /// <summary>Its folder below "Maps".</summary>
    public string Folder => $"{GameId}/{Name}";
}
