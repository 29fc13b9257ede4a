namespace Quorvanel;

/// <summary>
/// The set on which a clip is filmed, with a camera of its own. It stands far from the world that is being played, which
/// stays as it is.
/// </summary>
internal sealed class AdStage : VEComponent
{
    private const float ViewDistance = 90;

    /// <summary>Covers screens and dialogs, and leaves the layer of the clip's own widgets in front.</summary>
    private const float CameraOrder = 4.5f;

    private static readonly Vector3 _place = new(-1024, 0, -1024);

    private AdShot _shot = null!;
    private Camera? _camera;
    private AdActor[] _cast = [];

    /// <summary>Whether there is something to film.</summary>
    public bool IsBuilt => _camera != null;

    /// <summary>The task that builds the shot's map on other threads. A map that can't be read leaves it unbuilt.</summary>
    public IEnumerator<Wait> Build(AdShot shot)
    {
        _shot = shot;
        position = _place;
        var path = Path.Combine(Folders.Assets, "Maps", shot.Layout.GameId, shot.Layout.Name, "data.bin");
        var reading = Task.Run(() => RecordFile.ReadLZMA<Map>(path));
        yield return Wait.For(reading);
        if (reading.Result is not { } map)
            yield break;

        foreach (var column in ColumnBuilder.BuildAhead(map, map.spawnPosition))
        {
            if (!column.IsCompleted)
                yield return Wait.For(column);
            Array.ForEach(column.Result, Add);
        }
        var spawn = CreateChild("Spawn");
        spawn.LocalPosition = map.spawnPosition;
        spawn.LocalEuler = new Vector3(0, map.spawnForward.Y, 0);
        _cast = Array.ConvertAll(shot.Cast, role => new AdActor(role, spawn));
        _camera = CreateCamera(spawn);
    }

    /// <summary>Moves camera and cast on by one update.</summary>
    /// <param name="time">The seconds since the clip began.</param>
    /// <param name="length">The seconds of the whole clip.</param>
    public void Film(float time, float length)
    {
        var (eye, target) = _shot.At(time / length);
        _camera!.Transform.LocalPosition = eye;
        _camera.Transform.LocalRotation = Rotation.Look(target - eye);
        foreach (var actor in _cast)
            actor.Act(time, _camera.Transform.Position);
    }

    private void Add(BuiltChunk built)
    {
        if (built.Mesh == null)
            return;
        var renderer = CreateChild<VEChunkRenderer>("Chunk");
        renderer.InitVEComponent();
        renderer.localPosition = WorldPosition.ToWorldPosition(built.Chunk.position);
        renderer.mesh = built.Mesh;
        renderer.sharedMaterials = built.Materials;
        renderer.RefreshMesh();
    }

    private static Camera CreateCamera(Transform parent)
    {
        var camera = parent.CreateChild<Camera>("Camera");
        camera.Order = CameraOrder;
        camera.Far = ViewDistance;
        // The layers above belong to previews and to the screen.
        camera.LayerMask = (1u << VEConfiguration.LayerPreview) - 1;
        return camera;
    }
}
