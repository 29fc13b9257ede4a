namespace VoxelEngine;

/// <content>Building the meshes of the map.</content>
public sealed partial class MapManager
{
    /// <summary>The maximum number of chunks per frame that are built again because power was switched in them.</summary>
    private const int MaxSwitchedChunks = 32;

    /// <summary>
    /// Lights and builds all chunks that were marked in this frame, and some of those in which power was switched.
    /// </summary>
    private void BuildDirtyChunks()
    {
        hasBlocksChanged |= map.dirtyChunks.Count > 0;
        var switched = Math.Min(map.switchedChunks.Count, MaxSwitchedChunks);
        for (var i = 0; i < switched; i++)
            MapUtils.MarkChunkAsDirty(map, map.switchedChunks[i].position);
        map.switchedChunks.RemoveRange(0, switched);
        if (map.dirtyChunks.Count == 0)
            return;
        var built = ColumnBuilder.Build(map, map.dirtyChunks);
        map.dirtyChunks.Clear();
        Show(built);
    }

    private void Show(BuiltChunk[] chunks)
    {
        foreach (var (chunk, mesh, materials) in chunks)
        {
            BuildDecorations(chunk);
            RefreshSigns(chunk);
            if (!renderers.TryGetValue(chunk, out var renderer))
            {
                if (mesh == null)
                    continue;
                renderer = VEPool<VEChunkRenderer>.instance.Get();
                renderer.isVisible = isShown;
                renderer.position = WorldPosition.ToWorldPosition(chunk.position);
                renderers.Add(chunk, renderer);
            }
            renderer.mesh = mesh;
            renderer.sharedMaterials = materials;
            renderer.RefreshMesh();
        }
    }

    /// <summary>Shows a painting that is no part of the map, until it is removed from <see cref="visitorPaintings"/>.</summary>
    public void ShowVisitorPainting(ChunkDecorationPainting painting)
    {
        visitorPaintings.Add(painting);
        Build(painting);
    }

    /// <summary>
    /// Builds the decorations of a chunk. A decoration can extend into several chunks; the one at its middle counts.
    /// </summary>
    private void BuildDecorations(Chunk chunk)
    {
        foreach (var index in chunk.decorationIndexes)
            BuildIfWithin(map.GetDecoration(index));
        foreach (var painting in visitorPaintings)
            BuildIfWithin(painting);

        void BuildIfWithin(ChunkDecoration? decoration)
        {
            if (decoration != null && WorldPosition.ToChunkPosition(decoration.middle) == chunk.position)
                Build(decoration);
        }
    }

    /// <summary>Creates, lights or hides a decoration.</summary>
    private void Build(ChunkDecoration decoration)
    {
        if (map.IsHidden(decoration.middle))
            decoration.DestroyModels();
        else
            decoration.CreateOrUpdateModels(this, GetLight(decoration.middle));
    }

    /// <summary>Returns the light for a model in a cell.</summary>
    public Color32 GetLight(Vector3i pos) => ChunkLightBuilder.ToColor(BlockLightBuilder.GetBlockLigtValues(map, pos));
}
