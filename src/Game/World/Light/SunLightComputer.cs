using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>Sunlight falls straight down without loss until something is in its way, and spreads from there.</summary>
internal static class SunLightComputer
{
    private static readonly Vector128<byte> _rows = Vector128.Create((byte)0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15);

    public static void Compute(Lightmap lightmap, LightPlane light)
    {
        Span<short> lowestLit = stackalloc short[Lightmap.ColumnCount];
        var lowest = Map.SizeY;
        for (var z = 0; z < Lightmap.Size; z++)
        {
            for (var x = 0; x < Lightmap.Size; x++)
            {
                var column = Lightmap.ToColumn(x, z);
                var height = GetLowestLit(lightmap, column);
                lowestLit[column] = (short)height;
                lowest = Math.Min(lowest, height);
            }
        }

        // Light from the side gets no further down than it has levels.
        var bottom = Math.Max(lowest - Lightmap.MaxLight, 0) >> Chunk.BitsY;
        light.Clear(bottom, lightmap.UsedLayers - 1);
        for (var layer = bottom; layer < lightmap.UsedLayers; layer++)
        {
            for (var z = 0; z < Lightmap.Size; z++)
            {
                for (var x = 0; x < Lightmap.Size; x++)
                {
                    var column = Lightmap.ToColumn(x, z);
                    var shaded = Math.Clamp(lowestLit[column] - layer * Chunk.SizeY, 0, Chunk.SizeY);
                    light.SetRun(layer, column, Vector128.GreaterThanOrEqual(_rows, Vector128.Create((byte)shaded)) & Vector128.Create((byte)Lightmap.MaxLight));
                    var solid = lightmap.GetSolid(layer, column);
                    if ((~solid & ((1 << shaded) - 1)) != 0)
                        light.Open(layer, column, solid, lightmap.GetDim(layer, column));
                }
            }
        }
        light.Flow(forwardFirst: false);
    }

    private static int GetLowestLit(Lightmap lightmap, int column)
    {
        for (var layer = lightmap.UsedLayers - 1; layer >= 0; layer--)
        {
            var blocking = lightmap.GetSolid(layer, column) | lightmap.GetDim(layer, column);
            if (blocking != 0)
                return layer * Chunk.SizeY + BitOperations.Log2((uint)blocking) + 1;
        }
        return 0;
    }
}
