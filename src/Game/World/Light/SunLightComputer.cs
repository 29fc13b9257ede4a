using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>Sunlight falls straight down without loss until something is in its way, and spreads from there.</summary>
internal static class SunLightComputer
{
    /// <summary>Read from a later place, a run of it is lit from a lower cell on.</summary>
    private static readonly byte[] _edge = [.. Enumerable.Repeat((byte)0, 16), .. Enumerable.Repeat((byte)Lightmap.MaxLight, 16)];

    public static void Compute(LightWindow window, LightField light)
    {
        var columns = LightWindow.Columns;
        Span<int> lowestLit = stackalloc int[columns.Length];
        var lowest = Map.SizeY;
        for (var i = 0; i < columns.Length; i++)
        {
            lowestLit[i] = GetLowestLit(window, columns[i]);
            lowest = Math.Min(lowest, lowestLit[i]);
        }

        // Light from the side gets no further down than it has levels.
        var bottom = Math.Max(lowest - Lightmap.MaxLight, 0) >> Chunk.BitsY;
        light.UseLayers(bottom, window.Layers - 1);
        for (var layer = bottom; layer < window.Layers; layer++)
        {
            for (var i = 0; i < columns.Length; i++)
            {
                var run = LightWindow.ToRun(layer, columns[i]);
                var shaded = Math.Clamp(lowestLit[i] - layer * Chunk.SizeY, 0, Chunk.SizeY);
                light.SetRun(run, Vector128.LoadUnsafe(ref _edge[Chunk.SizeY - shaded]));
                if ((~window.Solid[run] & ((1 << shaded) - 1)) != 0)
                    light.Touch(run);
            }
        }
        light.Flow();
    }

    private static int GetLowestLit(LightWindow window, int column)
    {
        for (var layer = window.Layers - 1; layer >= 0; layer--)
        {
            var run = LightWindow.ToRun(layer, column);
            var blocking = window.Solid[run] | window.Dim[run];
            if (blocking != 0)
                return layer * Chunk.SizeY + BitOperations.Log2((uint)blocking) + 1;
        }
        return 0;
    }
}
