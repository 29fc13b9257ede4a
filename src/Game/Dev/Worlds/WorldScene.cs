using Quorvanel;

namespace VoxelEngine;

/// <summary>A scene for whoever works on the look of worlds: a flight through the lobby, by day and by night.</summary>
public static class WorldScene
{
    public static readonly MapMetaLocal Lobby = new(
        MapLayouts.XmasLobby.GameId, MapLayouts.XmasLobby.Name, Vector3i.zero, MapLayouts.XmasLobby.Max.ToVector3i());

    public static void Build()
    {
        var camera = new GameObject("Camera").AddComponent<Camera>();
        ShowWorldIn(camera);
        camera.StartTask(Load(camera.GameObject.AddComponent<FlyingCamera>()));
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
