using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;

namespace VoxelEngine;

/// <content>Building the meshes of a map that was just loaded.</content>
public sealed partial class MapManager
{
    /// <summary>The progress when this starts: the file was read before, which is this share of the work.</summary>
    private const float ProgressAtStart = 0.2f;

    /// <summary>
    /// The maximum time per frame for uploading finished chunks to the graphics card, while others are still being built.
    /// </summary>
    private static readonly TimeSpan _showTimePerFrame = TimeSpan.FromMilliseconds(10);

    /// <summary>
    /// The number of columns uploaded per frame when the game's time does not depend on the machine, as in scripts.
    /// </summary>
    private const int ColumnsPerFrame = 8;

    /// <summary>
    /// Fixes incomplete data of older maps and builds all chunks. The map must not be edited before this has ended.
    /// </summary>
    /// <param name="progress">
    /// A callback for the progress from 0 to 1, while the window stays responsive. Without it, everything is done at once.
    /// </param>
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
        map.switchedChunks.Clear();
        hasBlocksChanged = false;
        progress?.Invoke(1);

        bool IsFrameFull() => BackgroundWork.HoldsClock
            ? shownInFrame >= ColumnsPerFrame
            : Stopwatch.GetElapsedTime(frameStart) > _showTimePerFrame;
    }

    /// <summary>Removes furniture, which only old maps contain. It is not drawn.</summary>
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
