namespace Quorvanel;

/// <summary>What the maps of game rooms and crafting rooms have in common on their way to the members.</summary>
internal static class RoomMaps
{
    private const int MaxLogicLength = 1 << 10;
    private const int LastDayNightMode = 3;

    private static readonly Vector3i _lastCell = new(Map.MaskX, Map.MaskY, Map.MaskZ);

    /// <summary>Checks what a member has said of a map.</summary>
    /// <exception cref="InvalidDataException">There can be no such map.</exception>
    public static void Check(string? name, int dayNightMode, string? logic, params ReadOnlySpan<Vector3i> corners)
    {
        if (!VEPath.IsPlainName(name) || dayNightMode is < 0 or > LastDayNightMode || logic?.Length > MaxLogicLength)
            throw new InvalidDataException("A map's name, sky or settings are wrong.");
        foreach (var corner in corners)
        {
            if (!(corner >= Vector3i.zero && corner <= _lastCell))
                throw new InvalidDataException($"A map can't reach to {corner}.");
        }
    }

    /// <summary>Runs the loading of a map. If the room ends meanwhile, no half of it stays behind.</summary>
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
