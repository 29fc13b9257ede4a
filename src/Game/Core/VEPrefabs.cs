namespace VoxelEngine;

/// <summary>Ready-made things by name, such as "WoodBox" or "Parachute", each with the code that builds one.</summary>
public static class VEPrefabs
{
    private static readonly Dictionary<string, Func<GameObject>> _prefabMaps = [];

    /// <summary>Says how a thing is built. Each name can be given once.</summary>
    public static void Register(string name, Func<GameObject> build) => _prefabMaps.Add(name, build);

    /// <summary>A new one at the origin of the world; null if there is none of that name.</summary>
    public static GameObject? SpawnInstance(string name) => _prefabMaps.GetValueOrDefault(name)?.Invoke();
}
