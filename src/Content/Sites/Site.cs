namespace Quorvanel.Content;

/// <summary>
/// Ground to build on. A map is one site; a house or a tree gets a smaller one on it, with a corner and a direction of its
/// own, and is built there without knowing where it stands. What would lie outside the map is left out.
/// </summary>
internal sealed class Site
{
    private readonly Cell[] _cells;
    private readonly (int X, int Y, int Z) _corner;
    private readonly Side _depth;
    private readonly bool _isMirrored;

    public Site(int width, int height, int depth)
        : this(new Cell[width * height * depth], (width, height, depth), default, Side.Forward, false)
    {
    }

    private Site(Cell[] cells, (int, int, int) size, (int, int, int) corner, Side depth, bool isMirrored) =>
        (_cells, Size, _corner, _depth, _isMirrored) = (cells, size, corner, depth, isMirrored);

    /// <summary>The size of the whole map.</summary>
    public (int X, int Y, int Z) Size { get; }

    /// <summary>What stands in a cell. Outside the map there is air.</summary>
    public Cell this[int x, int y, int z]
    {
        get => IndexOf(x, y, z) is var index and >= 0 ? FromMap(_cells[index]) : Cell.Air;
        set
        {
            if (IndexOf(x, y, z) is var index and >= 0)
                _cells[index] = ToMap(value);
        }
    }

    /// <summary>A site whose corner lies here and whose z axis runs to a side.</summary>
    public Site At(int x, int y, int z, Side depth = Side.Forward) =>
        new(_cells, Size, PlaceOf(x, y, z), ToMap(depth), _isMirrored);

    /// <summary>The same site with its x axis running the other way.</summary>
    public Site Mirrored(int x = 0) => new(_cells, Size, PlaceOf(x, 0, 0), _depth, !_isMirrored);

    /// <summary>Where a place of this site lies in the map.</summary>
    public (int X, int Y, int Z) PlaceOf(int x, int y, int z)
    {
        var (along, across) = (_depth.Step(), _depth.Turned(_isMirrored ? -1 : 1).Step());
        return (_corner.X + x * across.X + z * along.X, _corner.Y + y, _corner.Z + x * across.Z + z * along.Z);
    }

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

    private Cell ToMap(Cell cell) => Mirror(cell.Facing(ToMap(cell.Side)));

    private Cell FromMap(Cell cell) => Mirror(cell.Facing(FromMap(cell.Side)));

    /// <summary>The upper half of a door says on which side it hangs.</summary>
    private Cell Mirror(Cell cell) =>
        _isMirrored && cell is { Block.Form: BlockForm.Door, IsMarked: false } ? cell with { IsUpper = !cell.IsUpper } : cell;
}
