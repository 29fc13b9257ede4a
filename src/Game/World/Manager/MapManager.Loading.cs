using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;

namespace VoxelEngine;

/// <content>The first building of a map that was just read.</content>
public sealed partial class MapManager
{
    /// <summary>Reading the file comes before and is this share of the work.</summary>
    private const float ProgressAtStart = 0.2f;

    /// <summary>
    /// How long finished chunks are handed to the graphics card in a frame, while others are still being built.
    /// </summary>
    private static readonly TimeSpan _showTimePerFrame = TimeSpan.FromMilliseconds(10);

    /// <summary>The same for a game whose time does not depend on the machine.</summary>
    private const int ColumnsPerFrame = 8;

    /// <summary>Repairs what older maps lack and builds all chunks. Nothing may be edited before it has ended.</summary>
    /// <param name="progress">Is told how far it is while the window goes on answering. Without it, all is done at once.</param>
    [SuppressMessage("ApiDesign", "RS0030", Justification = "Within a frame the game's clock stands still.")]
    public IEnumerator<Wait> LoadMapFromSerialize(Action<float>? progress = null)
    {
        RemoveFurniture();
        MapElectrics.PowerUp(map);
        var baking = map.PrepareArtifactMesh();
        if (progress != null && !baking.HasEnded())
            yield return Wait.For(baking);
        baking.Wait();
        if (IsDestroyed)
            yield break;

        var (shown, total) = (0, map.chunks.Count(chunk => chunk != null));
        var (frameStart, shownInFrame) = (Stopwatch.GetTimestamp(), 0);
        foreach (var column in ColumnBuilder.BuildAhead(map, map.spawnPosition))
        {
            while (progress != null && (!column.HasEnded() || IsFrameFull()))
            {
                progress(ProgressAtStart + (1 - ProgressAtStart) * shown / total);
                yield return Wait.EndOfFrame;
                if (IsDestroyed)
                    yield break;
                (frameStart, shownInFrame) = (Stopwatch.GetTimestamp(), 0);
            }
            Show(column.Result);
            shownInFrame++;
            shown += column.Result.Length;
        }
        CreateNpcs();
        map.dirtyChunks.Clear();
        hasBlocksChanged = false;
        progress?.Invoke(1);

        bool IsFrameFull() => BackgroundWork.HoldsClock
            ? shownInFrame >= ColumnsPerFrame
            : Stopwatch.GetElapsedTime(frameStart) > _showTimePerFrame;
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
