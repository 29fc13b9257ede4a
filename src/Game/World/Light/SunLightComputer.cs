using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>Sunlight falls straight down without loss until something is in its way, and spreads from there.</summary>
internal static class SunLightComputer
{
    /// <summary>Follows the bits of a run's own cells, and says that the sun was stopped further up.</summary>
    private const int Covered = 1 << Chunk.SizeY;

    /// <summary>
    /// What falls into a run: two for each number of cells in the shade, the second where the highest of them is dim.
    /// </summary>
    private static readonly Vector128<byte>[] _fallen =
        [.. Enumerable.Range(0, (Chunk.SizeY + 2) * 2).Select(i => MakeRun(shaded: i / 2, isDim: i % 2 == 1))];

    public static void Compute(LightWindow window, LightField light)
    {
        Span<int> cover = stackalloc int[LightWindow.LayerSize];
        cover.Clear();
        var top = window.Layers - 1;
        light.UseLayers(0, top);

        // Light from the side gets no further than into the first layer that the sun does not reach by itself.
        var bottom = top + 1;
        for (var isReached = true; isReached && bottom > 0;)
            isReached = Fall(window, light, --bottom, cover);
        light.UseLayers(bottom, top);
        light.Flow();
    }

    /// <summary>Lets the sun shine through one layer.</summary>
    /// <param name="cover">For each column, whether it is <see cref="Covered"/> above the layer; afterwards, below it.</param>
    /// <returns>Whether it shone on any cell.</returns>
    private static bool Fall(LightWindow window, LightField light, int layer, Span<int> cover)
    {
        var levels = light.GetLayer(layer);
        var solid = window.GetSolid(layer);
        var dim = window.GetDim(layer);
        var lowestShaded = Chunk.SizeY;
        foreach (var column in LightWindow.Columns)
        {
            var blocking = cover[column] | solid[column] | dim[column];
            var shaded = 32 - int.LeadingZeroCount(blocking);
            _fallen[shaded * 2 + (dim[column] << 1 >> shaded & 1)].CopyTo(levels[(column * Chunk.SizeY)..]);

            // The cell that stops the sun has all it can get. Those below it wait for light from the side.
            var below = ((1 << shaded) - 1) >> 1;
            if ((below & ~solid[column]) != 0)
                light.Touch(layer, column);
            cover[column] = blocking == 0 ? 0 : Covered;
            lowestShaded = Math.Min(lowestShaded, shaded);
        }
        return lowestShaded < Chunk.SizeY;
    }

    private static Vector128<byte> MakeRun(int shaded, bool isDim)
    {
        var levels = new byte[Chunk.SizeY];
        for (var cell = 0; cell < levels.Length; cell++)
        {
            if (cell >= shaded)
                levels[cell] = Lightmap.MaxLight;
            else if (cell == shaded - 1 && isDim)
                levels[cell] = Lightmap.MaxLight - 1 - Block.HalfSolidAlpha;
        }
        return Vector128.Create(levels);
    }
}
