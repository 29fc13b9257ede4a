namespace Quorvanel;

/// <summary>Knows the loaded maps and which of them is shown.</summary>
public static class MapsManager
{
    /// <summary>The one that is shown; null while there is none.</summary>
    public static MapManager? activedMapManager { get; set; }

    public static Map? activedMap => activedMapManager?.map;
}
