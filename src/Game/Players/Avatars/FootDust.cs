namespace Quorvanel;

/// <summary>The dust that running players raise from the ground.</summary>
public sealed class FootDust
{
    private const double Interval = 0.03;

    private double _nextTime;

    /// <summary>Creates the dust of one frame of running. There is none in the air.</summary>
    public void Spawn(Vector3 feet)
    {
        if (Time.Game < _nextTime || MapsManager.activedMap is not { } map)
            return;
        var cell = Vector3i.Floor(feet - new Vector3(0, 0.5f, 0));
        var ground = map.GetBlock(cell);
        if (ground.isEmpty)
            return;
        _nextTime = Time.Game + Interval;
        var place = feet + GameRandom.Shared.InsideSphere() / 2;
        ParticlesManager.instance.SpawnFootStepParticle(map, place with { Y = cell.y + 1.01f }, ground.blockID, ground.subId);
    }
}
