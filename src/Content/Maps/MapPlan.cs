using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quorvanel.Content;

/// <summary>A map that comes with the game.</summary>
/// <param name="Build">Builds it on an empty site of its size.</param>
/// <param name="Source">The file that it is written in.</param>
internal sealed record MapPlan(MapLayout Layout, Action<Site> Build, [CallerFilePath] string Source = "")
{
    private const int WorldSize = 256;

    public string Folder => Layout.Folder;

    /// <summary>Its bounds, as far as the world has room for them.</summary>
    public MapCell Size { get; init; } = new(Layout.Max.X + 1, Layout.Max.Y + 1, Math.Min(Layout.Max.Z + 1, WorldSize));

    /// <summary>Where a player begins, and the first view: up or down, and around, in degrees.</summary>
    public required (Vector3 Place, Vector2 Look) Start { get; init; }

    /// <summary>Where the icon is seen from, and what is in the middle of it.</summary>
    public required (Vector3 Eye, Vector3 Target) Image { get; init; }

    public MiniMap? MiniMap { get; init; }

    /// <summary>Whether players change copies of it. Such maps are stored as those of players are.</summary>
    public bool IsEditable => Layout is BuildingLayout;
}
