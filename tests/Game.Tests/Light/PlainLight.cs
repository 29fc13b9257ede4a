namespace Quorvanel.Game.Tests.Light;

/// <summary>The light of a column of chunks, worked out cell by cell: what the fast way has to agree with.</summary>
internal sealed class PlainLight
{
    private const int Size = Lightmap.Size, Height = Map.SizeY;

    private readonly int[,,] _alpha = new int[Size, Height, Size];

    public readonly int[,,] Sun = new int[Size, Height, Size];
    public readonly int[,,] Artificial = new int[Size, Height, Size];

    public PlainLight(Map map, int cx, int cz)
    {
        for (var x = 0; x < Size; x++)
        for (var z = 0; z < Size; z++)
        for (var (y, isOpen) = (Height - 1, true); y >= 0; y--)
        {
            var cell = map.GetBlock(cx * 16 - Lightmap.Border + x, y, cz * 16 - Lightmap.Border + z);
            _alpha[x, y, z] = cell.alpha;
            isOpen &= cell.alpha == 0;
            Sun[x, y, z] = isOpen ? 15 : 0;
            Artificial[x, y, z] = cell.glow;
        }

        for (var pass = 0; pass < 3 && Sweep(Sun, -1) | Sweep(Sun, 1); pass++) { }
        for (var pass = 0; pass < 3 && Sweep(Artificial, 1) | Sweep(Artificial, -1); pass++) { }
    }

    private bool Sweep(int[,,] light, int step)
    {
        var hasChanged = false;
        for (var z = step > 0 ? 0 : Size - 1; z is >= 0 and < Size; z += step)
        for (var x = step > 0 ? 0 : Size - 1; x is >= 0 and < Size; x += step)
        for (var y = step > 0 ? 0 : Height - 1; y is >= 0 and < Height; y += step)
        {
            var before = Math.Max(Get(light, x, y - step, z), Math.Max(Get(light, x - step, y, z), Get(light, x, y, z - step)));
            var candidate = before - 1 - _alpha[x, y, z];
            if (candidate <= light[x, y, z])
                continue;
            light[x, y, z] = candidate;
            hasChanged = true;
        }
        return hasChanged;
    }

    private static int Get(int[,,] light, int x, int y, int z) =>
        x is >= 0 and < Size && y is >= 0 and < Height && z is >= 0 and < Size ? light[x, y, z] : 0;
}
