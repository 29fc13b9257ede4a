using Quorvanel;

namespace VoxelEngine;

/// <summary>A scene for whoever works on the look of worlds: a flight through the lobby, by day and by night.</summary>
public static class WorldScene
{
    public static readonly MapMetaLocal Lobby = new("LB", "XmasLobby", Vector3i.zero, new(126, 55, 121));

    public static void Build()
    {
        AtlasesManager.InitAtlasesManager();
        BlocksManager.InitBlocksManager();
        AtlasesManager.LoadCurrentAtlas(null);
        VEPool<VEChunkRenderer>.instance.Create(512, 64);

        var camera = new GameObject("Camera").AddComponent<Camera>();
        camera.FieldOfView = 70;
        camera.Far = 110;
        camera.GameObject.AddComponent<DayAndNight>();
        camera.GameObject.AddComponent<FluidView>();
        camera.StartTask(Load(camera.GameObject.AddComponent<FlyingCamera>()));
        Script.Answers["block"] = words =>
            $"{MapsManager.activedMap?.GetBlock(int.Parse(words[0]), int.Parse(words[1]), int.Parse(words[2]))}";
    }

    private static IEnumerator<Wait> Load(FlyingCamera camera)
    {
        yield return MapsManager.instance.StartTask(MapsManager.instance.DoLoadMap(Lobby));
        var map = MapsManager.instance.ShowMap(Lobby)!.map;
        camera.Transform.Position = map.spawnPosition + new Vector3(0, VEConfiguration.humanPlayerEyeHeight, 0);
        camera.Turn(new Vector2(map.spawnForward.Y, -map.spawnForward.X));
    }
}
