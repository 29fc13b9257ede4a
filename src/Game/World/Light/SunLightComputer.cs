using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// Calculates sunlight. It falls straight down without loss until a block is in the way, and spreads sideways from there.
/// </summary>
internal static class SunLightComputer
{
    /// <summary>A bit above those of the run's cells, which marks that a block further up has stopped the sun.</summary>
    private const int Covered = 1 << Chunk.SizeY;

    /// <summary>
    /// The light levels of a run by the number of its shaded cells. There are two entries for each number: in the second, the
    /// highest shaded cell only dims the light.
    /// </summary>
    private static readonly Vector128<byte>[] _fallen =
        [.. Enumerable.Range(0, (Chunk.SizeY + 2) * 2).Select(i => MakeRun(shaded: i / 2, isDim: i % 2 == 1))];

    public static void Compute(LightWindow window, LightField light)
    {
        Span<int> cover = stackalloc int[LightWindow.LayerSize];
        cover.Clear();
        var top = window.Layers - 1;
        light.UseLayers(0, top);

        // Light from the side ends in the first layer without any direct sunlight, so the layers below stay dark.
        var bottom = top + 1;
        for (var isReached = true; isReached && bottom > 0;)
            isReached = Fall(window, light, --bottom, cover);
        light.UseLayers(bottom, top);
        light.Flow();
    }

    /// <summary>Lets the sun shine through one layer.</summary>
    /// <param name="cover">For each column, whether the sun was stopped (<see cref="Covered"/>) above the layer. Updated for
    /// the next layer below.</param>
    /// <returns>Whether direct sunlight reached any cell of the layer.</returns>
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

            // The cell that stops the sun already has its final level. The cells below it can still
            // receive light from the side.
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
