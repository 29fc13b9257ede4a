using Quorvanel;

namespace VoxelEngine;

/// <summary>A scene for whoever works on the look of worlds: a flight through the lobby, from the main menu's view on.</summary>
public static class WorldScene
{
    public static readonly MapMetaLocal Lobby = BuiltInMaps.Describe(MapLayouts.XmasLobby);

    public static void Build()
    {
        var camera = new GameObject("Camera").AddComponent<Camera>();
        ShowWorldIn(camera);
        camera.GameObject.AddComponent<EffectKeys>();
        camera.StartTask(Load(camera.GameObject.AddComponent<FlyingCamera>()));
    }

    /// <summary>Gives a camera a wide view and the fog under water, and makes it the world's.</summary>
    public static void ShowWorldIn(Camera camera)
    {
        camera.FieldOfView = 70;
        camera.Far = 110;
        camera.LayerMask = VEConfiguration.WorldLayers;
        camera.GameObject.AddComponent<FluidView>();
        VECamera.SetCamera(camera);
    }

    private static IEnumerator<Wait> Load(FlyingCamera camera)
    {
        var loading = LoadingScreen.Show();
        yield return MapsManager.instance.StartTask(MapsManager.instance.DoLoadMap(Lobby, loading.SetProgress));
        loading.active = false;
        MapsManager.instance.ShowMap(Lobby);
        camera.Transform.Position = new Vector3(125.64f, 6.38f, 72.15f);
        camera.Turn(new Vector2(-100, 10));
        VEPrefabs.SpawnInstance(VEPrefabs.Snow)!.Transform.Position = new Vector3(120, 5, 67);
    }
}
