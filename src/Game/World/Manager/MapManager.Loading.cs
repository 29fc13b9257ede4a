using System.Collections.Concurrent;
using System.Diagnostics;

namespace VoxelEngine;

/// <content>The first building of a map that was just read.</content>
public sealed partial class MapManager
{
    /// <summary>Reading the file comes before and is this share of the work.</summary>
    private const float ProgressAtStart = 0.2f;

    /// <summary>How long finished chunks are handed to the graphics card in a frame, while others are still being built.</summary>
    private static readonly TimeSpan _showTimeAFrame = TimeSpan.FromMilliseconds(6);

    private bool _isLoading;

    /// <summary>
    /// Repairs what older maps lack and shows the chunks, beginning around the player's start. The window answers
    /// meanwhile, and chunks that are edited are built again afterwards.
    /// </summary>
    public IEnumerator<Wait> LoadMapFromSerialize(Action<float>? progress = null)
    {
        RemoveFurniture();
        map.actived_electric_switches.RemoveAll(pos => !map.GetBlock(pos).isElectricPower);
        map.dirtyChunks.Clear();

        _isLoading = true;
        var total = Math.Max(1, map.chunks.Count(chunk => chunk != null));
        var finished = new ConcurrentQueue<BuiltChunk[]>();
        var building = ColumnBuilder.BuildLater(map, map.spawnPosition, finished.Enqueue);
        for (var shown = 0; !building.IsCompleted || !finished.IsEmpty;)
        {
            for (var start = Stopwatch.GetTimestamp();
                 Stopwatch.GetElapsedTime(start) < _showTimeAFrame && finished.TryDequeue(out var column);
                 shown += column.Length)
            {
                Show(column);
            }
            progress?.Invoke(ProgressAtStart + (1 - ProgressAtStart) * shown / total);
            yield return Wait.EndOfFrame;
            if (IsDestroyed)
                yield break;
        }
        _isLoading = false;
        building.GetAwaiter().GetResult();
        hasBlocksChanged = false;
    }

    /// <summary>Furniture of old maps is no longer drawn: its cells become free.</summary>
    private void RemoveFurniture()
    {
        foreach (var furniture in map.decorations.Values.OfType<ChunkDecorationFurniture>().ToArray())
        {
            Map.ExecuteForBlocks(furniture.blockMin, furniture.blockMax, (x, y, z) =>
            {
                if (map.GetBlock(x, y, z) is { blockID: BlockId.Decoration } cell)
                    map.SetBlock(x, y, z, CountDecorations(cell, -1));
            });
            map.RemoveDecoration(furniture);
        }
    }
}
