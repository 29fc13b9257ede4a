namespace Quorvanel.Catalog;

/// <summary>The position of a cell in a map.</summary>
public readonly record struct MapCell(int X, int Y, int Z)
{
    /// <summary>
    /// How many rows a raw position lies above the cell that it stands for. Many positions of the game modes are raw.
    /// </summary>
    public const int RawRows = 3;

    /// <summary>The cell that a raw position stands for.</summary>
    public MapCell Lowered => this with { Y = Y - RawRows };

    public static MapCell operator +(MapCell a, MapCell b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);

    public static implicit operator MapCell((int X, int Y, int Z) cell) => new(cell.X, cell.Y, cell.Z);
}

/// <summary>A box of cells from one corner to another, both included.</summary>
public readonly record struct MapBox(MapCell Min, MapCell Max)
{
    public MapBox Lowered => new(Min.Lowered, Max.Lowered);

    public IEnumerable<MapCell> Cells
    {
        get
        {
            for (var x = Min.X; x <= Max.X; x++)
            {
                for (var z = Min.Z; z <= Max.Z; z++)
                {
                    for (var y = Min.Y; y <= Max.Y; y++)
                        yield return new(x, y, z);
                }
            }
        }
    }

    /// <summary>
    /// Returns the box turned about the cell (0, 0, 0), for an object that faced forward and now faces another direction.
    /// </summary>
    public MapBox Facing(int direction) => direction switch
    {
        MapDirections.Backward => new((-Max.X, Min.Y, -Max.Z), (-Min.X, Max.Y, -Min.Z)),
        MapDirections.Right => new((Min.Z, Min.Y, -Max.X), (Max.Z, Max.Y, -Min.X)),
        MapDirections.Left => new((-Max.Z, Min.Y, Min.X), (-Min.Z, Max.Y, Max.X)),
        _ => this,
    };
}
