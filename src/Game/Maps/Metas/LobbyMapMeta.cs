namespace Quorvanel;

/// <summary>A world behind the main menu.</summary>
public sealed class LobbyMapMeta(string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock)
    : MapMetaLocal(ClassesManager.LOBBY, mapName, rawMinBlock, rawMaxBlock)
{
    /// <summary>The one in use; null until the catalogue of classes is filled.</summary>
    public static LobbyMapMeta? actived { get; set; }

    /// <summary>Where the player's figure stands, how it is turned, and how large it is.</summary>
    public Vector3 mobPosition, mobAngles, mobScale = Vector3.One;

    /// <summary>Where the camera rests.</summary>
    public Vector3 cameraPosition, cameraAngles;

    /// <summary>How far it sways to either side, in blocks, and how fast, in radians a second.</summary>
    public float cameraYawDistance = 0.25f, cameraYawTime = 0.8f;

    public string music = "";

    /// <summary>The name of an effect; empty for none.</summary>
    public string weather = "";

    public Vector3 weatherPosition;

    private LobbySpecials? _specials;

    public void RefreshMusic() => VEAudioPlayer.instance?.PlayMusic(music);

    /// <summary>Shows its weather and presents, which are made the first time.</summary>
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

    /// <summary>Whether a ray meets its presents.</summary>
    public bool CheckRayCast(Ray ray) => _specials?.GiftsBounds is { } gifts && ray.Cross(gifts) != null;
}
