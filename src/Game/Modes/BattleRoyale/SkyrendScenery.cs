namespace Quorvanel;

/// <summary>What makes the city look right from high above: sand around it, roofs instead of rooms, and no clouds before it.</summary>
public sealed class SkyrendScenery
{
    /// <summary>Who is higher than this looks down on the clouds.</summary>
    private const float CloudHeight = 150;

    /// <summary>From here on down one sees into the houses.</summary>
    private const float RoofHeight = 90;

    private readonly SkyrendDesert _desert = new GameObject("Desert").AddComponent<SkyrendDesert>();
    private readonly SkyrendRoofs _roofs = new GameObject("Roofs").AddComponent<SkyrendRoofs>();

    /// <param name="meta">Describes the map of the city.</param>
    public SkyrendScenery(MapManager city, MapMeta meta)
    {
        _desert.Surround(meta.minBlock, meta.maxBlock);
        _roofs.Build(city, meta);
    }

    /// <summary>Shows what belongs to the player's place.</summary>
    public void Follow(LocalPlayer player)
    {
        SkysManager.Instance.Clouds.active = player.position.Y < CloudHeight;
        _desert.active = player.isOnVehicle || player.isOnParachute;
        _roofs.IsShown = player.position.Y > RoofHeight;
    }

    public void Hide() => _desert.active = _roofs.IsShown = false;

    public void Destroy()
    {
        _desert.GameObject.Destroy();
        _roofs.GameObject.Destroy();
    }
}
