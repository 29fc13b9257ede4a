namespace Quorvanel;

/// <summary>A world behind the main menu.</summary>
public sealed class LobbyMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(GameIds.Lobby, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>The lobby's map that is in use; null until the catalogue of worlds and games is filled.</summary>
    public static LobbyMapMeta? actived { get; set; }

    /// <summary>The position, angles and scale of the player's figure.</summary>
    public Vector3 mobPosition, mobAngles, mobScale = Vector3.One;

    /// <summary>The position and angles of the camera at rest.</summary>
    public Vector3 cameraPosition, cameraAngles;

    /// <summary>The distance by which the camera sways to either side, in blocks, and its speed in radians per second.</summary>
    public float cameraYawDistance = 0.25f, cameraYawTime = 0.8f;

    public string music = "";

    /// <summary>The name of the weather effect; empty for none.</summary>
    public string weather = "";

    public Vector3 weatherPosition;

    private LobbySpecials? _specials;

    public void RefreshMusic() => VEAudioPlayer.instance?.PlayMusic(music);

    /// <summary>Shows the map's weather and presents, which are created the first time.</summary>
    public void RefreshSpecial()
    {
        _specials ??= LobbySpecials.Create(this);
        _specials.active = true;
    }

    public void OnLobbyDisabled()
    {
        if (_specials is { IsDestroyed: false })
            _specials.active = false;
    }

    /// <summary>Whether a ray hits the map's presents.</summary>
    public bool CheckRayCast(Ray ray) => _specials?.GiftsBounds is { } gifts && ray.Cross(gifts) != null;
}
