namespace Quorvanel.Catalog;

/// <summary>A cell of a map.</summary>
public readonly record struct MapCell(int X, int Y, int Z)
{
    /// <summary>Many positions of the games, called raw, are counted so many rows above the cell that they stand for.</summary>
    public const int RawRows = 3;

    /// <summary>The cell that a raw position stands for.</summary>
    public MapCell Lowered => this with { Y = Y - RawRows };

    public static implicit operator MapCell((int X, int Y, int Z) cell) => new(cell.X, cell.Y, cell.Z);
}

/// <summary>The cells from one corner to another, both included.</summary>
public readonly record struct MapBox(MapCell Min, MapCell Max)
{
    public MapBox Lowered => new(Min.Lowered, Max.Lowered);

    public bool Contains(int x, int y, int z) => x >= Min.X && x <= Max.X && y >= Min.Y && y <= Max.Y && z >= Min.Z && z <= Max.Z;
}
