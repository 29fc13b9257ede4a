namespace Quorvanel.Content;

/// <summary>What blocks are drawn with: one text, and for each material its settings.</summary>
internal static class BlockShaders
{
    // Water comes before glass, so that a lake can be seen through a window. Some are drawn in two passes: water so that
    // only its nearest layer shows, glass so that its panes never hide each other, but its frames do.
    private static readonly (string Name, string Settings)[] _materials =
    [
        ("Standard", "queue 2000"),
        ("Standard-Alpha", "queue 3001\nblend alpha\ndepth read\ndefine PANES"),
        ("Standard-Alpha-First", "queue 2450\ndefine FRAMES"),
        ("Standard-Transparent", "queue 3001\nblend alpha\ndepth read"),
        ("Standard-Alpha-Cull-Off", "queue 2450\ncull none\ndefine CUT_OUT"),
        ("Water", "queue 3000\nblend alpha\ncull none\ndefine FLUID"),
        ("Water-First", "queue 2999\nblend alpha\ncull none\ndefine FLUID_FIRST"),
        ("Fire", "queue 2450\ncull none\ndefine FIRE"),
        ("Breaking", "queue 2460\nblend alpha\ndepth read\ndefine CRACKS"),
        ("Fan", "queue 2000\ndefine FAN"),
    ];

    public static void Make(AssetFolder assets)
    {
        using var reader = new StreamReader(typeof(BlockShaders).Assembly.GetManifestResourceStream("Shaders/Block.shader")!);
        var text = reader.ReadToEnd();
        foreach (var (name, settings) in _materials)
            assets.Write($"AtlasMaterials/{name}.shader", $"{settings}\n{text}");
    }
}
