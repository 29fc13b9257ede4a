namespace Quorvanel;

/// <summary>
/// The dangerous areas of the map. First four dangerous circles appear one by one, and grow. Then a safe circle appears and
/// shrinks, and everything outside is dangerous. All members compute the circles from the clock of the round.
/// </summary>
public sealed class SkyrendZone(IReadOnlyList<SkyrendServerDataCircle> circles)
{
    private const float GrowSpeed = 0.3f, SecondsPerDamage = 1.5f;

    private static readonly (float StartTime, bool IsNuclear)[] _schedule =
        [(60, true), (120, true), (220, true), (320, true), (450, false)];

    /// <summary>
    /// The areas for the centres of the four dangerous circles, in eighths of the map. Each area is two eighths wide.
    /// </summary>
    private static readonly (int X, int Z)[] _corners = [(1, 1), (5, 1), (1, 5), (5, 5)];

    private int _announced;
    private double _nextDamage;

    /// <summary>The time since the start of the round, in seconds.</summary>
    public float Elapsed { get; private set; }

    /// <summary>The safe circle; null until it has appeared.</summary>
    public SkyrendServerDataCircle? SafeCircle => Started.FirstOrDefault(circle => !circle.Nuclear);

    /// <summary>The circles that have appeared.</summary>
    public IEnumerable<SkyrendServerDataCircle> Started => circles.Where(circle => circle.HasStarted(Elapsed));

    public static List<SkyrendServerDataCircle> CreateCircles(MapMeta map) =>
    [
        .. _schedule.Select((entry, i) => new SkyrendServerDataCircle
        {
            StartTime = entry.StartTime,
            Nuclear = entry.IsNuclear,
            GrowSpeed = GrowSpeed,
            Center = i < _corners.Length ? GetRandomPlace(map, _corners[i], span: 2) : GetRandomCentralPlace(map),
        }),
    ];

    /// <summary>Returns a random position in the middle half of the map.</summary>
    public static Vector2 GetRandomCentralPlace(MapMeta map) => GetRandomPlace(map, (2, 2), span: 4);

    public bool IsDangerous(Vector3 place) => SafeCircle is { } safe
        ? !safe.IsInCircle(place, Elapsed)
        : Started.Any(circle => circle.IsInCircle(place, Elapsed));

    /// <summary>Announces new circles, and damages the player in dangerous areas.</summary>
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

    private static Vector2 GetRandomPlace(MapMeta map, (int X, int Z) corner, int span)
    {
        var size = map.maxBlock - map.minBlock + new Vector3i(1, 1, 1);
        return new Vector2(map.minBlock.x + RandomAt(corner.X) * size.x, map.minBlock.z + RandomAt(corner.Z) * size.z);

        float RandomAt(int from) => GameRandom.Shared.Between(from, from + span) / 8;
    }
}
