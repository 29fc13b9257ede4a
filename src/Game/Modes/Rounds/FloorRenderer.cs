namespace Quorvanel;

/// <summary>
/// Draws blocks that a game writes directly into its map, where players can stand on them, but no chunk's mesh contains them. So
/// a floor can change at any moment without updating light or chunks.
/// </summary>
public sealed class FloorRenderer
{
    /// <summary>The maximum light of a cell.</summary>
    public static readonly Lightmap.Values FullLight = new(0, Lightmap.MaxLight, Lightmap.MaxLight);

    /// <summary>The light values for a cell that a block of the floor fills.</summary>
    public static readonly Lightmap.Values Solid = new(Block.SolidAlpha, 0, 0);

    private readonly Map _map;
    private readonly Func<Vector3i, Lightmap.Values> _lightFunc;
    private readonly VEChunkRenderer _renderer = VEPool<VEChunkRenderer>.instance.Get();

    /// <param name="manager">The floor's map. The floor is shown, hidden and destroyed together with it.</param>
    /// <param name="lightFunc">Returns the light of a cell in or next to the floor.</param>
    public FloorRenderer(MapManager manager, Func<Vector3i, Lightmap.Values> lightFunc)
    {
        _map = manager.map;
        _lightFunc = lightFunc;
        _renderer.position = Vector3.Zero;
        manager.AddExtraRenderer(_renderer);
    }

    /// <summary>Shows the present blocks in these cells, and no others.</summary>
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
