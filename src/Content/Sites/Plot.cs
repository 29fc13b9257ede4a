namespace Quorvanel.Content;

/// <summary>A rectangle of cells on the ground. Both corners are included.</summary>
internal readonly record struct Plot(int X1, int Z1, int X2, int Z2)
{
    public int Width => X2 - X1 + 1;
    public int Depth => Z2 - Z1 + 1;
    public int MiddleX => (X1 + X2) / 2;
    public int MiddleZ => (Z1 + Z2) / 2;

    public IEnumerable<(int X, int Z)> Cells
    {
        get
        {
            for (var z = Z1; z <= Z2; z++)
            {
                for (var x = X1; x <= X2; x++)
                    yield return (x, z);
            }
        }
    }

    public (int X, int Z)[] Corners => [(X1, Z1), (X2, Z1), (X2, Z2), (X1, Z2)];

    public static implicit operator Plot((int X1, int Z1, int X2, int Z2) plot) => new(plot.X1, plot.Z1, plot.X2, plot.Z2);

    /// <summary>Returns the square around a cell that reaches the given distance to each side.</summary>
    public static Plot Around(int x, int z, int reach) => new(x - reach, z - reach, x + reach, z + reach);

    /// <summary>Returns the smallest rectangle that contains all of the given cells.</summary>
    public static Plot BoundsOf(IReadOnlyCollection<(int X, int Z)> cells) =>
        new(cells.Min(cell => cell.X), cells.Min(cell => cell.Z), cells.Max(cell => cell.X), cells.Max(cell => cell.Z));

    /// <summary>Returns the rectangle enlarged on all sides, or reduced by a negative number.</summary>
    public Plot Grown(int by) => new(X1 - by, Z1 - by, X2 + by, Z2 + by);

    public bool Contains(int x, int z) => x >= X1 && x <= X2 && z >= Z1 && z <= Z2;

    public bool Overlaps(Plot other) => X1 <= other.X2 && other.X1 <= X2 && Z1 <= other.Z2 && other.Z1 <= Z2;

    public int LengthOf(Side edge) => edge.IsAlongX() ? Depth : Width;

    /// <summary>Returns the distance of a cell from the rectangle; 0 inside it.</summary>
    public float DistanceTo(int x, int z) => float.Hypot(x - Math.Clamp(x, X1, X2), z - Math.Clamp(z, Z1, Z2));

    /// <summary>Returns the distance of a cell from the edge of the rectangle that contains it; 0 on the edge.</summary>
    public int DepthOf(int x, int z) => Math.Min(Math.Min(x - X1, X2 - x), Math.Min(z - Z1, Z2 - z));
}
