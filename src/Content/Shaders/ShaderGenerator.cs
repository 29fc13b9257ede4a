namespace Quorvanel.Content;

/// <summary>Writes the files of the world's shaders: a few texts, and for each material its settings.</summary>
internal static class ShaderGenerator
{
    // Water comes before glass, so that a lake is visible through a window. Some materials are drawn in two passes: water
    // so that only its nearest layer shows, glass so that its panes never hide each other, but its frames do.
    private static readonly (string Name, string Settings)[] _blocks =
    [
        ("Standard", "queue 2000"),
        ("Standard-Alpha", "queue 3001\nblend alpha\ndepth read"),
        ("Standard-Alpha-First", "queue 2450\ndefine FRAMES"),
        ("Standard-Alpha-Cull-Off", "queue 2450\ncull none\ndefine CUT_OUT"),
        ("Water", "queue 3000\nblend alpha\ncull none\ndefine FLUID"),
        ("Water-First", "queue 2999\nblend alpha\ncull none\ndefine FLUID_FIRST"),
        ("Sea", "queue 2440\ncull none\ndefine SEA"),
        ("Fire", "queue 2450\ncull none\ndefine FIRE"),
        ("Breaking", "queue 2460\nblend alpha\ndepth read\ndefine CRACKS"),
        ("Decoration", "queue 2000\ndefine DECORATION"),
        ("Artifact", "queue 2000\ndefine ARTIFACT"),
        ("Fan", "queue 2000\ndefine FAN"),
    ];

    private static readonly (string Name, string Settings)[] _sky =
    [
        ("Stars", "queue 2901\nblend add\ncull none\norigin camera\ndefine STARS"),
        ("Space", "queue 2901\nblend add\ncull none\norigin camera\ndefine SPACE"),
        ("Body", "queue 2902\nblend alpha\ncull none\norigin camera\ndefine BODY"),
        ("Clouds", "queue 2903\nblend alpha\ndefine CLOUDS"),
        ("Hills", "queue 2910\ncull none\norigin camera\ndefine HILLS"),
    ];

    private static readonly (string Name, string Settings)[] _particles =
    [
        ("Particles", "queue 3003\nblend alpha\ndepth read"),
        ("BlockParticles", "queue 2450\ndefine CUT_OUT"),
    ];

    private static readonly (string Name, string Settings)[] _editors = [("Voxels", "queue 2000")];

    public static void Make(AssetFolder assets)
    {
        Write(assets, "Block", "AtlasMaterials", _blocks);
        Write(assets, "Sky", "SkyBoxes", _sky);
        Write(assets, "Particle", "Particles", _particles);
        Write(assets, "Voxel", "Editors", _editors);
    }

    private static void Write(AssetFolder assets, string source, string folder, (string Name, string Settings)[] materials)
    {
        using var reader = new StreamReader(typeof(ShaderGenerator).Assembly.GetManifestResourceStream($"Shaders/{source}.shader")!);
        var text = reader.ReadToEnd();
        foreach (var (name, settings) in materials)
            assets.Write($"{folder}/{name}.shader", $"{settings}\n{text}");
    }
}
