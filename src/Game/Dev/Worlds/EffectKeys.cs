namespace Quorvanel;

/// <summary>
/// Shows the sky and the effects in front of a camera. N chooses day, night or the full cycle, in which T skips a twentieth
/// of a day. F starts a firework show and G one burst of the next kind, B shows the respawn beams, and K some particles of
/// the next kind.
/// </summary>
internal sealed class EffectKeys : Component, IUpdate
{
    private static readonly MapMeta _anyMap = new("", "");

    private SkysManager _sky = null!;
    private double _sunrise;
    private int _fireworks;
    private ParticleType _particle;

    public void Update()
    {
        if (Input.WasPressed(Key.N))
            ShowNextSky();
        if (Input.WasPressed(Key.T))
            _sunrise -= DayCycle.Seconds / 20;
        if (Input.WasPressed(Key.F))
            LightFireworks(Vector3i.Floor(GroundAhead(20)));
        if (Input.WasPressed(Key.G))
            FireworksManager.Fireworks[_fireworks++ % FireworksManager.Fireworks.Count].Spawn(GroundAhead(22));
        if (Input.WasPressed(Key.B))
            ShowBeams();
        if (Input.WasPressed(Key.K))
            SpawnNextParticles();
    }

    protected override void OnEnable()
    {
        _sky = SkysManager.Instance;
        _sky.RoomTime = () => Time.Real - _sunrise;
    }

    protected override void OnDisable() => _sky.RoomTime = null;

    private static void LightFireworks(Vector3i cell) =>
        FireworksManager.PlayFireworks(FireworksManager.CreateShow(StandOnMapCategory.Invalid, cell));

    private void ShowNextSky()
    {
        _sunrise = Time.Real;
        var storedMode = ((int)_sky.Mode + 1) % 3 + 1;
        _sky.ShowSkyBox(storedMode, MapsManager.activedMapManager?.meta ?? _anyMap);
    }

    private void ShowBeams()
    {
        VEParticlesManager.instance.SpawnParticles("BeamUpBlue", GroundAhead(6) - Transform.Right * 2, 2);
        VEParticlesManager.instance.SpawnParticles("BeamUpRed", GroundAhead(6) + Transform.Right * 2, 2);
    }

    private void SpawnNextParticles()
    {
        _particle = _particle == ParticleType.blood ? ParticleType.hugeexplosion : _particle + 1;
        Log.Info($"Particles: {_particle}");
        var isExplosion = _particle <= ParticleType.largeexplode;
        for (var i = 0; i < (isExplosion ? 1 : 12); i++)
        {
            var place = Transform.Position + Transform.Forward * (isExplosion ? 10 : 3) + ParticleItem.Scatter / 2;
            ParticlesManager.instance.SpawnParticle(MapsManager.activedMap, _particle, place, Vector3.Zero);
        }
    }

    private Vector3 GroundAhead(float distance)
    {
        var place = Transform.Position + VEMath.Normalize(Transform.Forward with { Y = 0 }) * distance;
        if (MapsManager.activedMap is { } map)
            place.Y = MapUtils.GetMaxYBelow(map, Vector3i.Floor(place)) + 1;
        return place;
    }
}
