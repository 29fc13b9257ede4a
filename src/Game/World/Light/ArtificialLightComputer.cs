namespace VoxelEngine;

/// <summary>Block light spreads from glowing blocks, the solid ones too.</summary>
internal static class ArtificialLightComputer
{
    public static void Compute(Lightmap lightmap, LightPlane light, List<(int X, int Y, int Z, int Glow)> glowing)
    {
        light.Clear(0, -1);
        if (glowing.Count == 0)
            return;

        var (x1, y1, z1) = (Lightmap.Size, Map.SizeY, Lightmap.Size);
        var (x2, y2, z2) = (0, 0, 0);
        foreach (var (x, y, z, _) in glowing)
        {
            (x1, y1, z1) = (Math.Min(x1, x), Math.Min(y1, y), Math.Min(z1, z));
            (x2, y2, z2) = (Math.Max(x2, x), Math.Max(y2, y), Math.Max(z2, z));
        }
        x1 = Math.Max(x1 - Lightmap.MaxLight, 0);
        z1 = Math.Max(z1 - Lightmap.MaxLight, 0);
        x2 = Math.Min(x2 + Lightmap.MaxLight, Lightmap.Size - 1);
        z2 = Math.Min(z2 + Lightmap.MaxLight, Lightmap.Size - 1);
        var bottom = Math.Max(y1 - Lightmap.MaxLight, 0) >> Chunk.BitsY;
        var top = Math.Min(y2 + Lightmap.MaxLight, Map.MaskY) >> Chunk.BitsY;

        light.Clear(bottom, top);
        foreach (var (x, y, z, glow) in glowing)
            light.Set(Lightmap.ToColumn(x, z), y, glow);
        for (var layer = bottom; layer <= top; layer++)
        {
            for (var z = z1; z <= z2; z++)
            {
                for (var x = x1; x <= x2; x++)
                {
                    var column = Lightmap.ToColumn(x, z);
                    var solid = lightmap.GetSolid(layer, column);
                    if (solid != ushort.MaxValue)
                        light.Open(layer, column, solid, lightmap.GetDim(layer, column));
                }
            }
        }
        light.Flow(forwardFirst: true);
    }
}
