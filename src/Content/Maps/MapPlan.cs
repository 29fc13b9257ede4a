using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quorvanel.Content;

/// <summary>The building plan of a built-in map.</summary>
/// <param name="Build">Builds the map on an empty site of the right size.</param>
/// <param name="Source">The path of the source file that contains the plan.</param>
internal sealed record MapPlan(MapLayout Layout, Action<Site> Build, [CallerFilePath] string Source = "")
{
    private const int WorldSize = 256;

    public string Folder => Layout.Folder;

    /// <summary>The size of the map, as far as the world has room for it.</summary>
    public MapCell Size { get; init; } = new(Layout.Max.X + 1, Layout.Max.Y + 1, Math.Min(Layout.Max.Z + 1, WorldSize));

    /// <summary>
    /// The position where players start, and the angles of their first view in degrees: up or down, and around.
    /// </summary>
    public required (Vector3 Place, Vector2 Look) Start { get; init; }

    /// <summary>The position of the camera that draws the icon, and the point at which it looks.</summary>
    public required (Vector3 Eye, Vector3 Target) IconView { get; init; }

    public Decor Decor { get; init; } = Decor.Usual;

    public MiniMap? MiniMap { get; init; }

    /// <summary>Whether players change copies of the map. Such maps are stored like those that players make.</summary>
    public bool IsEditable => Layout is BuildingLayout;

    /// <summary>
    /// Returns the start for a game that places its players at a base: their feet are in a cell, and they look towards another.
    /// </summary>
    public static (Vector3 Place, Vector2 Look) StartAt(MapCell feet, MapCell target) => (
        new Vector3(feet.X + 0.5f, feet.Y, feet.Z + 0.5f),
        new Vector2(0, float.RadiansToDegrees(MathF.Atan2(target.X - feet.X, target.Z - feet.Z))));
}
