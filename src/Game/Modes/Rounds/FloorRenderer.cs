namespace Quorvanel;

/// <summary>
/// Draws cubes that a game writes straight into its map, where they carry the players but are in no chunk's mesh. So a floor
/// can change at any moment without light being worked out or a chunk being built.
/// </summary>
public sealed class FloorRenderer
{
    /// <summary>As bright as a cell can be.</summary>
    public static readonly Lightmap.Values FullLight = new(0, Lightmap.MaxLight, Lightmap.MaxLight);

    /// <summary>The light of a cell that a block of the floor fills.</summary>
    public static readonly Lightmap.Values Solid = new(Block.SolidAlpha, 0, 0);

    private readonly Map _map;
    private readonly Func<Vector3i, Lightmap.Values> _lightFunc;
    private readonly VEChunkRenderer _renderer = VEPool<VEChunkRenderer>.instance.Get();

    /// <param name="manager">Shows and hides it with its map, and releases it in the end.</param>
    /// <param name="lightFunc">Tells the light of the cells in and around the floor.</param>
    public FloorRenderer(MapManager manager, Func<Vector3i, Lightmap.Values> lightFunc)
    {
        _map = manager.map;
        _lightFunc = lightFunc;
        _renderer.position = Vector3.Zero;
        manager.AddExtraRenderer(_renderer);
    }

    /// <summary>Shows what the map now holds in these cells, and nothing else.</summary>
    public void Draw(ReadOnlySpan<Vector3i> cells)
    {
        var builder = MeshBuilder.instance;
        builder.Clear();
        foreach (var pos in cells)
        {
            if (_map.GetBlock(pos).block is { } cube)
                AddOpenFaces(builder, pos, cube);
        }
        _renderer.mesh = builder.ToMesh();
        _renderer.sharedMaterials = builder.isEmpty ? [] : builder.GetMaterials(BlocksManager.materials);
        _renderer.RefreshMesh();
    }

    private void AddOpenFaces(MeshBuilder builder, Vector3i pos, Block cube)
    {
        for (var side = BoxSide.Front; side <= BoxSide.Bottom; side++)
        {
            if (_map.GetBlock(pos + Vector3i.directions[(int)side]).isTransparent)
                BoxFaceBuilder.standard.BuildFaceWithLight(builder, side, pos, cube, _lightFunc);
        }
    }
}
