namespace Quorvanel.Content;

/// <summary>
/// Ground to build on. A map is one site; a house or a tree gets a smaller one on it, with a corner and a direction of its
/// own, and is built there without knowing its position on the map. Blocks outside the map are left out.
/// </summary>
internal sealed class Site
{
    private readonly Cell[] _cells;
    private readonly (int X, int Y, int Z) _corner;
    private readonly Side _depth;
    private readonly bool _isMirrored;

    /// <summary>The directions in the map of a step along the site's z axis and along its x axis.</summary>
    private readonly (int X, int Z) _along, _across;

    public Site(int width, int height, int depth)
        : this(new Cell[width * height * depth], (width, height, depth), default, Side.Forward, false)
    {
    }

    private Site(Cell[] cells, (int, int, int) size, (int, int, int) corner, Side depth, bool isMirrored)
    {
        _cells = cells;
        Size = size;
        _corner = corner;
        _depth = depth;
        _isMirrored = isMirrored;
        _along = depth.Step();
        _across = depth.Turned(isMirrored ? -1 : 1).Step();
    }

    /// <summary>The size of the whole map.</summary>
    public (int X, int Y, int Z) Size { get; }

    /// <summary>The area in which nothing is scattered, in cells of the whole map.</summary>
    public Plot? Clearing { get; init; }

    public Decor Decor { get; init; } = Decor.Usual;

    /// <summary>The ground of the whole map.</summary>
    public Plot Whole => new(0, 0, Size.X - 1, Size.Z - 1);

    /// <summary>The content of a cell. Outside the map there is air.</summary>
    public Cell this[int x, int y, int z]
    {
        get => IndexOf(x, y, z) is var index and >= 0 ? FromMap(_cells[index]) : Cell.Air;
        set
        {
            if (IndexOf(x, y, z) is var index and >= 0)
                _cells[index] = ToMap(value);
        }
    }

    /// <summary>Returns a site whose corner is the given cell and whose z axis runs towards a side.</summary>
    public Site At(int x, int y, int z, Side depth = Side.Forward) =>
        new(_cells, Size, PlaceOf(x, y, z), ToMap(depth), _isMirrored) { Clearing = Clearing, Decor = Decor };

    /// <summary>Returns a site on one edge of a plot: x runs along the edge, and z into the plot.</summary>
    public Site Along(Plot plot, int y, Side edge) => edge switch
    {
        Side.Backward => At(plot.X1, y, plot.Z1, Side.Forward),
        Side.Left => At(plot.X1, y, plot.Z2, Side.Right),
        Side.Forward => At(plot.X2, y, plot.Z2, Side.Backward),
        _ => At(plot.X2, y, plot.Z1, Side.Left),
    };

    /// <summary>
    /// Returns a random generator whose seed depends on a cell of this site, so that every build makes the same map.
    /// </summary>
    public SeededRandom RandomAt(int x, int y, int z)
    {
        var place = PlaceOf(x, y, z);
        return new SeededRandom(place.X * 1021 + y * 613 + place.Z * 7919 + 17);
    }

    /// <summary>Returns the same site with its x axis running the other way.</summary>
    public Site Mirrored(int x = 0) =>
        new(_cells, Size, PlaceOf(x, 0, 0), _depth, !_isMirrored) { Clearing = Clearing, Decor = Decor };

    /// <summary>Returns a copy of the whole map without anything above a row.</summary>
    public Site CutAbove(int top)
    {
        if (top >= Size.Y - 1)
            return this;
        var cut = new Site(Size.X, top + 1, Size.Z);
        for (var column = 0; column < Size.X * Size.Z; column++)
            _cells.AsSpan(column * Size.Y, top + 1).CopyTo(cut._cells.AsSpan(column * (top + 1)));
        return cut;
    }

    /// <summary>Returns the position in the map of a cell of this site.</summary>
    public (int X, int Y, int Z) PlaceOf(int x, int y, int z) =>
        (_corner.X + x * _across.X + z * _along.X, _corner.Y + y, _corner.Z + x * _across.Z + z * _along.Z);

    private int IndexOf(int x, int y, int z)
    {
        var place = PlaceOf(x, y, z);
        var isInside = (uint)place.X < Size.X && (uint)place.Y < Size.Y && (uint)place.Z < Size.Z;
        return isInside ? (place.Z * Size.X + place.X) * Size.Y + place.Y : -1;
    }

    private Side ToMap(Side side) =>
        (_isMirrored && side.IsAlongX() ? side.Opposite() : side).Turned(Array.IndexOf(Compass.All, _depth));

    private Side FromMap(Side side)
    {
        var turned = side.Turned(-Array.IndexOf(Compass.All, _depth));
        return _isMirrored && turned.IsAlongX() ? turned.Opposite() : turned;
    }

    private Cell ToMap(Cell cell) => cell.Block is { HasFacing: true } ? Mirror(cell.Facing(ToMap(cell.Side))) : cell;

    private Cell FromMap(Cell cell) => cell.Block is { HasFacing: true } ? Mirror(cell.Facing(FromMap(cell.Side))) : cell;

    /// <summary>Mirrors a door. Its upper half stores on which side the hinge is.</summary>
    private Cell Mirror(Cell cell) =>
        _isMirrored && cell is { Block.Form: BlockForm.Door, IsMarked: false } ? cell with { IsUpper = !cell.IsUpper } : cell;
}
