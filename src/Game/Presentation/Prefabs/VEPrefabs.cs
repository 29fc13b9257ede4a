using static Quorvanel.PrefabEffects;

namespace Quorvanel;

/// <summary>Creates props and effects by name, such as barrels, flames, glitter and beams.</summary>
public static class VEPrefabs
{
    /// <summary>The snowfall of the winter lobby.</summary>
    public const string Snow = "PW_3D_Snow02_Pixel_Moderate";

    private static readonly Dictionary<string, Action<GameObject>> _prefabMaps = new()
    {
        ["WoodBox"] = PrefabModel.Build,
        ["Barrel_03"] = PrefabModel.Build,
        ["Parachute"] = PrefabModel.Build,
        ["PowerupShield"] = PrefabModel.Build,
        ["SC_Christmas_Presents_06"] = PrefabModel.Build,
        ["SC_Christmas_Presents_07"] = PrefabModel.Build,
        ["SC_Christmas_Presents_08"] = PrefabModel.Build,

        ["TorchFireYellow"] = BuildFlame,
        ["ItemSparkleSoftYellow"] = BuildSparkle,
        ["ConfettiDirectionalRainbow"] = BuildConfetti,
        ["BeamUpBlue"] = BuildBlueBeamUp,
        ["BeamUpRed"] = BuildRedBeamUp,
        [Snow] = BuildSnow,

        ["BlueLaserStart"] = BuildLaserStart,
        ["BlueLaserBeam"] = BuildLaserBeam,
        ["BlueLaserEnd"] = BuildLaserEnd,
    };

    public static IReadOnlyCollection<string> Names => _prefabMaps.Keys;

    /// <summary>Creates a new object at the origin of the world, or returns null if the name is unknown.</summary>
    public static GameObject? SpawnInstance(string name)
    {
        if (!_prefabMaps.TryGetValue(name, out var build))
            return null;
        var instance = new GameObject(name);
        build(instance);
        return instance;
    }
}
