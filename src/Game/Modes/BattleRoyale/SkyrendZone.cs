namespace Quorvanel;

/// <summary>
/// The dangerous parts of the map. First four circles grow, one after the other, in which it hurts to be; then there is one that
/// shrinks, and it hurts to be outside. All members compute them from the clock of the round.
/// </summary>
public sealed class SkyrendZone(IReadOnlyList<SkyrendServerDataCircle> circles)
{
    private const float GrowSpeed = 0.3f, SecondsPerDamage = 1.5f;

    private static readonly (float StartTime, bool IsNuclear)[] _schedule =
        [(60, true), (120, true), (220, true), (320, true), (450, false)];

    /// <summary>In eighths of the map: where x and z of each circle's centre lie, each in a span of two.</summary>
    private static readonly (int X, int Z)[] _corners = [(1, 1), (5, 1), (1, 5), (5, 5)];

    private int _announced;
    private double _nextDamage;

    /// <summary>The seconds of the round that have passed.</summary>
    public float Elapsed { get; private set; }

    /// <summary>The one circle in which one is safe, once there is one.</summary>
    public SkyrendServerDataCircle? SafeCircle => Started.FirstOrDefault(circle => !circle.Nuclear);

    /// <summary>The circles that there are by now.</summary>
    public IEnumerable<SkyrendServerDataCircle> Started => circles.Where(circle => circle.HasStarted(Elapsed));

    public static List<SkyrendServerDataCircle> Draw(MapMeta map) => [.. _schedule.Select((entry, i) => new SkyrendServerDataCircle
    {
        StartTime = entry.StartTime,
        Nuclear = entry.IsNuclear,
        GrowSpeed = GrowSpeed,
        Center = i < _corners.Length ? DrawPlace(map, _corners[i], span: 2) : DrawCentralPlace(map),
    })];

    /// <summary>A place in the middle half of the map.</summary>
    public static Vector2 DrawCentralPlace(MapMeta map) => DrawPlace(map, (2, 2), span: 4);

    public bool IsDangerous(Vector3 place) => SafeCircle is { } safe
        ? !safe.IsInCircle(place, Elapsed)
        : Started.Any(circle => circle.IsInCircle(place, Elapsed));

    /// <summary>Announces each new circle, and hurts the player who is in a dangerous place.</summary>
    public void Update(float elapsed, LocalPlayer player)
    {
        Elapsed = elapsed;
        for (; _announced < circles.Count && circles[_announced].HasStarted(elapsed); _announced++)
        {
            var key = circles[_announced].Nuclear ? "circle_nuclear" : "circle_safe";
            PanelHUD.Instance.information.ShowInformations(VELocalization.Get(key), VELocalization.Get($"{key}_sub"));
        }
        if (!player.IsAlive || Time.Real < _nextDamage || !IsDangerous(player.position))
            return;
        _nextDamage = Time.Real + SecondsPerDamage;
        player.ReceiveLocalDamage(1);
    }

    private static Vector2 DrawPlace(MapMeta map, (int X, int Z) corner, int span)
    {
        var size = map.maxBlock - map.minBlock + new Vector3i(1, 1, 1);
        return new Vector2(map.minBlock.x + Draw(corner.X) * size.x, map.minBlock.z + Draw(corner.Z) * size.z);

        float Draw(int from) => GameRandom.Shared.Between(from, from + span) / 8;
    }
}
