namespace Quorvanel;

/// <summary>What makes the city look right from high above: sand around it, roofs instead of rooms, and no clouds before it.</summary>
public sealed class SkyrendScenery : VEComponent, IAfterUpdate
{
    /// <summary>Who is higher than this looks down on the clouds.</summary>
    private const float CloudHeight = 150;

    /// <summary>From here on down one sees into the houses.</summary>
    private const float RoofHeight = 90;

    private SkyrendPlane _plane = null!;
    private SkyrendDesert _desert = null!;
    private SkyrendRoofs _roofs = null!;

    /// <param name="meta">Describes the map of the city.</param>
    public void Build(SkyrendPlane plane, MapManager city, MapMeta meta)
    {
        _plane = plane;
        _desert = CreateChild<SkyrendDesert>("Desert");
        _desert.Surround(meta.minBlock, meta.maxBlock);
        _roofs = CreateChild<SkyrendRoofs>("Roofs");
        _roofs.Build(city, meta);
    }

    /// <summary>Shows what belongs to the player's place.</summary>
    public void AfterUpdate()
    {
        var player = PlayersManager.localPlayer;
        // The cabin stands still, so the city passes below it: whoever jumps lands on what lies under the ramp.
        position = player.isOnVehicle ? _plane.position - _plane.Position : Vector3.Zero;
        SkysManager.Instance.Clouds.active = player.position.Y < CloudHeight;
        _desert.active = player.isOnVehicle || player.isOnParachute;
        _roofs.IsShown = player.position.Y > RoofHeight;
    }

    protected override void OnDisable() => _roofs.IsShown = false;
}
