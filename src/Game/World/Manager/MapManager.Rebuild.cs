namespace VoxelEngine;

/// <content>The picture of the map.</content>
public sealed partial class MapManager
{
    /// <summary>Lights and builds every chunk that was marked in this frame.</summary>
    private void BuildDirtyChunks()
    {
        if (map.dirtyChunks.Count == 0)
            return;
        foreach (var ignored in ignoredBlocks)
            map.SetBlock(ignored.blockPos, DataBlock.empty);
        var built = ColumnBuilder.Build(map, map.dirtyChunks);
        foreach (var ignored in ignoredBlocks)
            map.SetBlock(ignored.blockPos, ignored.block);

        foreach (var chunk in built)
            Show(chunk);
        map.dirtyChunks.Clear();
        _hasBlocksChanged = true;
    }

    private void Show(in BuiltChunk built)
    {
        if (!renderers.TryGetValue(built.Chunk, out var renderer))
        {
            if (built.Mesh == null)
                return;
            renderer = VEPool<VEChunkRenderer>.instance.Get();
            renderer.position = WorldPosition.ToWorldPosition(built.Chunk.position);
            renderers.Add(built.Chunk, renderer);
        }
        renderer.mesh = built.Mesh;
        renderer.sharedMaterials = built.Materials;
    }
}
