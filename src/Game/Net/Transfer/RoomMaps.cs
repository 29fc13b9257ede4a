namespace Quorvanel;

/// <summary>Validates and loads the maps that members of a room receive.</summary>
internal static class RoomMaps
{
    private const int MaxLogicLength = 1 << 10;
    private const int LastDayNightMode = 3;

    private static readonly Vector3i _lastCell = new(Map.MaskX, Map.MaskY, Map.MaskZ);

    /// <summary>Validates the description of a map from another member.</summary>
    /// <exception cref="InvalidDataException">The description is invalid.</exception>
    public static void Check(string? name, int dayNightMode, string? logic, params ReadOnlySpan<Vector3i> corners)
    {
        if (!VEPath.IsPlainName(name) || dayNightMode is < 0 or > LastDayNightMode || logic?.Length > MaxLogicLength)
            throw new InvalidDataException("The map's name, sky or settings are invalid.");
        foreach (var corner in corners)
        {
            if (!(corner >= Vector3i.zero && corner <= _lastCell))
                throw new InvalidDataException($"The map's corner {corner} is outside the world.");
        }
    }

    /// <summary>Runs the task that loads a map. If the room ends meanwhile, the half-loaded map is removed.</summary>
    public static IEnumerator<Wait> Load(MapMeta meta, IEnumerator<Wait> loading)
    {
        var isLoaded = false;
        try
        {
            while (loading.MoveNext())
                yield return loading.Current;
            isLoaded = true;
        }
        finally
        {
            if (!isLoaded)
                MapsManager.instance.DestroyMap(meta);
        }
    }
}
