namespace Quorvanel.Game.Tests;

/// <summary>One of the game's own maps, loaded and shown, in which a game mode can build its floors.</summary>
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

    /// <summary>The number of drawn faces of the floors, without those of the chunks.</summary>
    public int DrawnFaces => Manager.extraRenderers.Sum(renderer => renderer.mesh?.VertexCount ?? 0) / 4;

    /// <summary>Waits until the edited chunks have been rebuilt.</summary>
    public void Settle() => _scene.Run(0.1);

    public int OpenFacesOf(IEnumerable<Vector3i> cells) => cells.Where(cell => Map.GetBlock(cell).hasValue)
        .Sum(cell => Vector3i.directions.Count(step => Map.GetBlock(cell + step).isTransparent));

    public void Dispose() => _scene.Dispose();
}
