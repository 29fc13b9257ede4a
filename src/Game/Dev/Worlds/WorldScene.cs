using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// A test scene for the look of worlds: a flight through the game's own maps. M opens the next map. The script command
/// <c>print tour</c> takes a <see cref="MapTour"/>, and <c>print tour X,Y,Z,YAW,PITCH ...</c> up to nine screenshots from
/// those positions of the feet.
/// </summary>
public static class WorldScene
{
    public static readonly MapMetaLocal Lobby = BuiltInMaps.Describe(MapLayouts.XmasLobby);

    public static string NameOf(MapLayout layout) => $"world/{layout.Name}";

    public static void Build() => Build(MapLayouts.XmasLobby);

    public static void Build(MapLayout layout)
    {
        var camera = new GameObject("Camera").AddComponent<Camera>();
        ShowWorldIn(camera);
        camera.GameObject.AddComponent<EffectKeys>();
        Script.Queries["tour"] = places =>
            MapsManager.activedMapManager is { } manager ? new MapTour(layout, manager, camera).Take(places) : "";
        camera.StartTask(Show(layout, camera.GameObject.AddComponent<FlyingCamera>()));
    }

    /// <summary>Gives a camera a wide angle of view and the underwater fog, and makes it the world's main camera.</summary>
    public static void ShowWorldIn(Camera camera)
    {
        camera.FieldOfView = 70;
        camera.Far = 110;
        camera.LayerMask = VEConfiguration.WorldLayers;
        camera.GameObject.AddComponent<FluidView>();
        VECamera.SetCamera(camera);
    }

    private static IEnumerator<Wait> Show(MapLayout layout, FlyingCamera camera)
    {
        var meta = BuiltInMaps.Describe(layout);
        var loading = LoadingScreen.Show();
        yield return camera.StartTask(Load(meta, loading.SetProgress));
        loading.active = false;
        var angles = PlaceAtStart(camera.GameObject.GetComponent<Camera>()!, meta);
        camera.Turn(new Vector2(angles.Y, -angles.X));
        if (meta is LobbyMapMeta { weather: not "" } lobby)
            VEPrefabs.SpawnInstance(lobby.weather)!.Transform.Position = lobby.weatherPosition;
        if (layout is BattleRoyaleLayout)
        {
            var plane = new GameObject("Plane").AddComponent<SkyrendPlane>();
            plane.InitPlane(meta.minBlock, meta.maxBlock);
        }

        yield return Wait.Until(() => Input.WasPressed(Key.M));
        Scene.Load(NameOf(MapLayouts.All[(Array.IndexOf(MapLayouts.All, layout) + 1) % MapLayouts.All.Length]));
    }

    /// <summary>Loads a built-in map and shows it.</summary>
    public static IEnumerator<Wait> Load(MapMetaLocal meta, Action<float>? progress = null)
    {
        AtlasesManager.LoadCurrentAtlas(meta is ZivuvIdaziviriMapMeta ? "ai" : null);
        var maps = MapsManager.instance;
        // A home template is only ever copied and never opened as a map, so it is loaded like the map of a room.
        yield return maps.StartTask(meta is HomeTemplateMapMeta
            ? maps.DoLoadRemoteMap(meta, RecordFile.Read<Map>(meta.DataPath)!, progress)
            : maps.DoLoadMap(meta, progress));
        maps.ShowMap(meta);
    }

    /// <summary>
    /// Places the camera as in the main menu for a lobby, and at the spawn point of any other map, and lets it see as far as
    /// players do.
    /// </summary>
    /// <returns>The camera's angles.</returns>
    public static Vector3 PlaceAtStart(Camera camera, MapMetaLocal meta)
    {
        var lobby = meta as LobbyMapMeta;
        var map = MapsManager.instance.GetMap(meta)!.map;
        camera.Far = LocalPlayerMainCameraController.DistanceOn(meta);
        camera.Transform.Position = lobby?.cameraPosition
            ?? map.spawnPosition + Vector3.UnitY * VEConfiguration.humanPlayerEyeHeight;
        return camera.Transform.Euler = lobby?.cameraAngles ?? new Vector3(map.spawnForward, 0);
    }
}
