namespace Quorvanel;

/// <summary>A dropped magazine. It falls to the ground with a sound, and disappears after a while.</summary>
public sealed class MagScript : VEComponent, IUpdate
{
    private const float Gravity = 9.8f;

    /// <summary>The remaining seconds until the magazine disappears.</summary>
    public float despawnTimer = 30;

    public AudioSource? audioSource;

    private float _fallSpeed;
    private bool _hasLanded;

    public void Update()
    {
        despawnTimer -= Time.Delta;
        if (despawnTimer <= 0)
            GameObject.Destroy();
        else if (!_hasLanded && MapsManager.activedMap is { } map)
            Fall(map);
    }

    private void Fall(Map map)
    {
        _fallSpeed += Gravity * Time.Delta;
        var down = new Ray(position, -Vector3.UnitY);
        _hasLanded = MapRaycast.Raycast(map, down, _fallSpeed * Time.Delta, out var ground, out _).hasValue;
        position = _hasLanded ? ground : down.At(_fallSpeed * Time.Delta);
        if (_hasLanded)
            audioSource?.Play();
    }
}
