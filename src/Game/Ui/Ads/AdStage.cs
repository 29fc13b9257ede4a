namespace Quorvanel;

/// <summary>
/// The set on which a video ad is filmed, with a camera of its own. It stands far from the world that is being played, which
/// stays as it is.
/// </summary>
internal sealed class AdStage : VEComponent
{
    private const float ViewDistance = 90;

    /// <summary>The drawing order of the camera: over screens and dialogs, and below the layer of the ad's own widgets.</summary>
    private const float CameraOrder = 4.5f;

    private static readonly Vector3 _place = new(-1024, 0, -1024);

    private AdShot _shot = null!;
    private Camera? _camera;
    private Camera? _worldCamera;
    private AdActor[] _cast = [];

    /// <summary>Whether the set is built and can be filmed.</summary>
    public bool IsBuilt => _camera != null;

    /// <summary>
    /// Returns the task that builds the shot's map on other threads. If the map can't be read, the set stays unbuilt.
    /// </summary>
    public IEnumerator<Wait> Build(AdShot shot)
    {
        _shot = shot;
        position = _place;
        var reading = Task.Run(() => Read(shot.Layout));
        yield return Wait.For(reading);
        var map = reading.Result;
        foreach (var column in ColumnBuilder.BuildAhead(map, map.spawnPosition))
        {
            if (!column.HasEnded())
                yield return Wait.For(column);
            Array.ForEach(column.Result, Add);
        }
        var spawn = CreateChild("Spawn");
        spawn.LocalPosition = map.spawnPosition;
        spawn.LocalEuler = new Vector3(0, map.spawnForward.Y, 0);
        _cast = Array.ConvertAll(shot.Cast, role => new AdActor(role, spawn));
        TakeOverView(spawn.CreateChild<Camera>("Camera"));
    }

    /// <summary>Moves the camera and the figures; called once an update.</summary>
    /// <param name="time">The seconds since the clip began.</param>
    /// <param name="length">The length of the clip in seconds.</param>
    public void PlayClip(float time, float length)
    {
        var (eye, target) = _shot.At(time / length);
        _camera!.Transform.LocalPosition = eye;
        _camera.Transform.LocalRotation = Rotation.Look(target - eye);
        foreach (var actor in _cast)
            actor.Act(time, _camera.Transform.Position);
    }

    protected override void OnDestroy()
    {
        if (_worldCamera is not { IsDestroyed: false })
            return;
        _worldCamera.IsEnabled = true;
        VECamera.SetCamera(_worldCamera);
    }

    private static Map Read(MapLayout layout)
    {
        var bytes = File.ReadAllBytes(Path.Combine(Folders.Assets, "Maps", layout.Folder, "data.bin"));
        return layout is BuildingLayout ? Records.Decode<Map>(bytes) : Records.DecodeLZMA<Map>(bytes);
    }

    private void Add(BuiltChunk built)
    {
        if (built.Mesh == null)
            return;
        var renderer = CreateChild<VEChunkRenderer>("Chunk");
        renderer.localPosition = WorldPosition.ToWorldPosition(built.Chunk.position);
        renderer.mesh = built.Mesh;
        renderer.sharedMaterials = built.Materials;
        renderer.RefreshMesh();
    }

    /// <summary>Has the sky follow this camera, and stops drawing the world behind the clip.</summary>
    private void TakeOverView(Camera camera)
    {
        camera.Order = CameraOrder;
        camera.Far = ViewDistance;
        camera.LayerMask = VEConfiguration.WorldLayers;
        _camera = camera;
        _worldCamera = VECamera.CurrentCamera;
        _worldCamera?.IsEnabled = false;
        VECamera.SetCamera(camera);
    }
}
