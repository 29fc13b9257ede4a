/*
 * Seeds the field with each glowing cell's level, then lets it spread through the layers that
 * lamplight can reach.
 */
namespace VoxelEngine;

/// <summary>Calculates the light of lamps and other glowing blocks, which can also be solid.</summary>
internal static class ArtificialLightComputer
{
    public static void Compute(LightWindow window, LightField light, List<(int Column, int Y, int Glow)> glowing)
    {
        if (glowing.Count == 0)
        {
            // With this empty range, reads at any height from 0 up return the field's level above.
            light.UseLayers(0, -1);
            return;
        }

        var (lowest, highest) = (Map.SizeY, 0);
        foreach (var (_, y, _) in glowing)
            (lowest, highest) = (Math.Min(lowest, y), Math.Max(highest, y));
        // Each step costs at least 1, so MaxLight cells bound the reach.
        var bottom = Math.Max(lowest - Lightmap.MaxLight, 0) >> Chunk.BitsY;
        var top = Math.Min((highest + Lightmap.MaxLight) >> Chunk.BitsY, window.Layers - 1);
        light.UseLayers(bottom, top);
        // UseLayers keeps old levels and Flow only raises them, so stale light would stay.
        for (var layer = bottom; layer <= top; layer++)
            light.GetLayer(layer).Clear();

        foreach (var (column, y, glow) in glowing)
        {
            var layer = y >> Chunk.BitsY;
            light.GetLayer(layer)[column * Chunk.SizeY + (y & Chunk.MaskY)] = (byte)glow;
            // Flow starts only from queued runs.
            light.TouchAround(layer, column);
        }
        light.Flow();
    }
}
