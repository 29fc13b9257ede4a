namespace Quorvanel;

/// <summary>
/// Adapts the scenery to the player's height: from high above, the city
/// has a desert around it, a simplified mesh, and no clouds in front.
/// </summary>
public sealed class SkyrendScenery : VEComponent, IAfterUpdate
{
    /// <summary>The height above which the clouds are hidden, because they would cover the city.</summary>
    private const float CloudHeight = 150;

    /// <summary>
    /// The height below which the simplified mesh is replaced by the real map, because players can look into the houses.
    /// </summary>
    private const float RoofHeight = 90;

    private SkyrendPlane _plane = null!;
    private SkyrendDesert _desert = null!;
    private SkyrendRoofs _roofs = null!;

    /// <param name="meta">The description of the city's map.</param>
    public void Build(SkyrendPlane plane, MapManager city, MapMeta meta)
    {
        _plane = plane;
        _desert = CreateChild<SkyrendDesert>("Desert");
        _desert.Surround(meta.minBlock, meta.maxBlock);
        _roofs = CreateChild<SkyrendRoofs>("Roofs");
        _roofs.Build(city, meta);
    }

    /// <summary>Shows the parts that belong to the player's height.</summary>
    public void AfterUpdate()
    {
        var player = PlayersManager.localPlayer;
        // The cabin stands still, so the city moves below it. The offset
        // makes players land where they see the ground under the ramp.
        position = player.isOnVehicle ? _plane.position - _plane.Position : Vector3.Zero;
        SkysManager.Instance.Clouds.active = player.position.Y < CloudHeight;
        _desert.active = player.isOnVehicle || player.isOnParachute;
        _roofs.IsShown = player.position.Y > RoofHeight;
    }

    protected override void OnDisable() => _roofs.IsShown = false;
}
