using Quorvanel;

namespace VoxelEngine;

/// <summary>A scene for whoever works on the look of worlds: a flight through the lobby, by day and by night.</summary>
public static class WorldScene
{
    public static readonly MapMetaLocal Lobby = new("LB", "XmasLobby", Vector3i.zero, new(126, 55, 121));

    public static void Build()
    {
        Prepare();
        var camera = new GameObject("Camera").AddComponent<Camera>();
        ShowWorldIn(camera);
        camera.StartTask(Load(camera.GameObject.AddComponent<FlyingCamera>()));
        Script.Answers["block"] = TellBlock;
    }

    /// <summary>Starts what every scene with a world needs: texts, sounds, blocks and their cursor.</summary>
    public static void Prepare()
    {
        VELocalization.LoadTexts();
        VEPersistent.instance.CreateChild<VEAudioPlayer>("Sounds").InitVEComponent();
        AtlasesManager.InitAtlasesManager();
        BlocksManager.InitBlocksManager();
        AtlasesManager.LoadCurrentAtlas(null);
        VEPool<VEChunkRenderer>.instance.Create(512, 64);
        VECursor.InitVECursor();
    }

    /// <summary>Gives a camera a wide view, the sky, and the fog under water.</summary>
    public static void ShowWorldIn(Camera camera)
    {
        camera.FieldOfView = 70;
        camera.Far = 110;
        // The layers above belong to previews and to the screen.
        camera.LayerMask = (1u << VEConfiguration.LayerPreview) - 1;
        camera.GameObject.AddComponent<DayAndNight>();
        camera.GameObject.AddComponent<FluidView>();
    }

    /// <summary>What a script is told of the cell at x, y and z.</summary>
    internal static string TellBlock(string[] words)
    {
        var pos = words.Select(word =>
            int.TryParse(word, out var at) ? at : throw new FormatException($"'{word}' is no whole number"));
        return pos.ToArray() is [var x, var y, var z]
            ? TellBlock(MapsManager.activedMap?.GetBlock(x, y, z) ?? DataBlock.empty)
            : throw new FormatException("a block is asked for by x, y and z");
    }

    internal static string TellBlock(DataBlock cell) =>
        cell.block is { } block ? $"{cell.blockID}:{cell.data} {block.name}" : "Air";

    private static IEnumerator<Wait> Load(FlyingCamera camera)
    {
        var loading = LoadingScreen.Show();
        yield return MapsManager.instance.StartTask(MapsManager.instance.DoLoadMap(Lobby, loading.SetProgress));
        loading.active = false;
        var map = MapsManager.instance.ShowMap(Lobby)!.map;
        camera.Transform.Position = map.spawnPosition + new Vector3(0, VEConfiguration.humanPlayerEyeHeight, 0);
        camera.Turn(new Vector2(map.spawnForward.Y, -map.spawnForward.X));
    }
}
