namespace Quorvanel.Game.Tests;

/// <summary>A shipped map, loaded and shown, for a game to lay its floors in.</summary>
internal sealed class PartyMap<TMeta> : IDisposable where TMeta : MapMetaLocal
{
    private readonly GameScene _scene = new();

    public PartyMap(MapLayout layout)
    {
        Startup.Run();
        Meta = ClassesManager.GetMapMeta<TMeta>(layout.GameId, layout.Name)!;
        _scene.Finish(MapsManager.instance.DoLoadMap(Meta));
        Manager = MapsManager.instance.ShowMap(Meta)!;
    }

    public TMeta Meta { get; }

    public MapManager Manager { get; }

    public Map Map => Manager.map;

    /// <summary>Those of the floors, not of the chunks.</summary>
    public int DrawnFaces => Manager.extraRenderers.Sum(renderer => renderer.mesh?.VertexCount ?? 0) / 4;

    /// <summary>Lets the map build what has been edited.</summary>
    public void Settle() => _scene.Run(0.1);

    public int OpenFacesOf(IEnumerable<Vector3i> cells) => cells.Where(cell => Map.GetBlock(cell).hasValue)
        .Sum(cell => Vector3i.directions.Count(step => Map.GetBlock(cell + step).isTransparent));

    public void Dispose() => _scene.Dispose();
}
