using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>Sunlight falls straight down without loss until something is in its way, and spreads from there.</summary>
internal static class SunLightComputer
{
    /// <summary>Sixteen dark cells and sixteen lit ones: read from further on, a run is lit from a lower cell upwards.</summary>
    private static readonly byte[] _edge = [.. Enumerable.Repeat((byte)0, 16), .. Enumerable.Repeat((byte)Lightmap.MaxLight, 16)];

    public static void Compute(LightWindow window, LightField light)
    {
        Span<int> lowestLit = stackalloc int[LightWindow.LayerSize];
        var lowest = FindLowestLit(window, lowestLit);

        // Light from the side gets no further down than it has levels.
        var bottom = Math.Max(lowest - Lightmap.MaxLight, 0) >> Chunk.BitsY;
        light.UseLayers(bottom, window.Layers - 1);
        for (var layer = window.Layers - 1; layer >= bottom; layer--)
        {
            var levels = light.GetLayer(layer);
            var solid = window.GetSolid(layer);
            foreach (var column in LightWindow.Columns)
            {
                var shaded = Math.Clamp(lowestLit[column] - layer * Chunk.SizeY, 0, Chunk.SizeY);
                Vector128.LoadUnsafe(ref _edge[Chunk.SizeY - shaded]).StoreUnsafe(ref levels[column * Chunk.SizeY]);
                if ((~solid[column] & ((1 << shaded) - 1)) != 0)
                    light.Touch(layer, column);
            }
        }
        light.Flow();
    }

    /// <summary>Finds how far down the sun shines in each column.</summary>
    /// <returns>The lowest of all.</returns>
    private static int FindLowestLit(LightWindow window, Span<int> lowestLit)
    {
        lowestLit.Clear();
        var shadedColumns = 0;
        var lowest = Map.SizeY;
        for (var layer = window.Layers - 1; layer >= 0 && shadedColumns < LightWindow.Columns.Length; layer--)
        {
            var solid = window.GetSolid(layer);
            var dim = window.GetDim(layer);
            foreach (var column in LightWindow.Columns)
            {
                var blocking = solid[column] | dim[column];
                if (blocking == 0 || lowestLit[column] != 0)
                    continue;
                lowestLit[column] = layer * Chunk.SizeY + BitOperations.Log2((uint)blocking) + 1;
                lowest = lowestLit[column];
                shadedColumns++;
            }
        }
        return shadedColumns < LightWindow.Columns.Length ? 0 : lowest;
    }
}
