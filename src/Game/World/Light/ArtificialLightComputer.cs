namespace VoxelEngine;

/// <summary>Block light spreads from glowing blocks, the solid ones too.</summary>
internal static class ArtificialLightComputer
{
    public static void Compute(LightWindow window, LightField light, List<(int Column, int Y, int Glow)> glowing)
    {
        if (glowing.Count == 0)
        {
            light.UseLayers(0, -1);
            return;
        }

        var (lowest, highest) = (Map.SizeY, 0);
        foreach (var (_, y, _) in glowing)
            (lowest, highest) = (Math.Min(lowest, y), Math.Max(highest, y));
        var bottom = Math.Max(lowest - Lightmap.MaxLight, 0) >> Chunk.BitsY;
        var top = Math.Min(highest + Lightmap.MaxLight >> Chunk.BitsY, window.Layers - 1);
        light.UseLayers(bottom, top);
        light.Darken();
        foreach (var (column, y, glow) in glowing)
        {
            light.Set(column, y, glow);
            light.TouchAround(LightWindow.ToRun(y >> Chunk.BitsY, column));
        }
        light.Flow();
    }
}
