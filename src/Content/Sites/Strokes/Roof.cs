namespace Quorvanel.Content;

/// <summary>The materials of a roof.</summary>
/// <param name="Cover">The stairs that form its surface.</param>
/// <param name="Ridge">The slab on top, where two slopes meet.</param>
/// <param name="Lining">The whole blocks below the stairs, which keep the daylight out.</param>
/// <param name="Verge">The stairs along the gables.</param>
/// <param name="Gable">The material that fills the gable walls.</param>
internal sealed record RoofStyle(MapBlock Cover, MapBlock Ridge, MapBlock Lining, MapBlock Verge, Mix Gable)
{
    /// <summary>The block at each end of the ridge, between the verges.</summary>
    public MapBlock Beam { get; init; } = Blocks.DarkOakPlanks;
}

/// <summary>
/// A roof of several parts, each over a box of walls. Where parts meet, the higher one continues and a valley forms. The eaves
/// jut out over the walls by one cell. Parts are given by two corners of their walls and the first row above those.
/// </summary>
internal sealed class Roof(RoofStyle style)
{
    private readonly List<Part> _parts = [];

    /// <summary>Adds a part with two slopes and two gables. Its ridge runs along x or z.</summary>
    /// <param name="rise">The number of rows by which the roof rises with each cell.</param>
    public Roof Gable(int x1, int z1, int x2, int z2, int y, bool alongX, int rise = 1)
    {
        _parts.Add(new(x1, z1, x2, z2, y, rise, alongX));
        return this;
    }

    public void Build(Site site)
    {
        for (var z = _parts.Min(part => part.Z1) - 1; z <= _parts.Max(part => part.Z2) + 1; z++)
        {
            for (var x = _parts.Min(part => part.X1) - 1; x <= _parts.Max(part => part.X2) + 1; x++)
            {
                var top = _parts.Select(part => part.At(x, z)).MaxBy(place => place.Row);
                if (top.Row > 0)
                    Cover(site, x, z, top);
            }
        }
    }

    private void Cover(Site site, int x, int z, Place place)
    {
        var part = place.Part!;
        var isEaves = place.Step < 0;
        var row = place.Row + part.Rise - 1;
        site[x, row, z] = place.IsRidge ? style.Ridge : (place.IsVerge ? style.Verge : style.Cover).Facing(place.Side);
        if (part.Rise > 1)
            site.Column(x, z, place.Row, row - 1, style.Cover.IsSolid && !place.IsVerge ? style.Cover : style.Lining);
        if (place.IsVerge)
        {
            if (!isEaves)
                site[x, place.Row - 1, z] = place.IsRidge ? style.Beam : style.Verge.Upper.Facing(place.Side.Opposite());
        }
        else if (place.IsEnd && !isEaves)
        {
            for (var y = part.Y; y < place.Row; y++)
                site[x, y, z] = style.Gable.At(x, y, z);
        }
        else if (place.Step > 0)
        {
            site[x, place.Row - 1, z] = style.Lining;
        }
    }

    /// <summary>The shape of one part of the roof in a column.</summary>
    /// <param name="Step">The distance from the wall below the eaves. At the eaves it is -1.</param>
    /// <param name="IsEnd">Whether the column is above a gable wall.</param>
    /// <param name="IsVerge">Whether the column is outside a gable wall.</param>
    private readonly record struct Place(Part? Part, int Row, int Step, Side Side, bool IsRidge, bool IsEnd, bool IsVerge);

    private sealed record Part(int X1, int Z1, int X2, int Z2, int Y, int Rise, bool IsAlongX)
    {
        public Place At(int x, int z)
        {
            if (x < X1 - 1 || x > X2 + 1 || z < Z1 - 1 || z > Z2 + 1)
                return default;
            // The distances from the walls at both sides, and from the nearest gable.
            var (near, far) = IsAlongX ? (z - Z1, Z2 - z) : (x - X1, X2 - x);
            var end = IsAlongX ? Math.Min(x - X1, X2 - x) : Math.Min(z - Z1, Z2 - z);
            var step = Math.Min(near, far);
            var side = IsAlongX ? near < far ? Backward : Forward : near < far ? Left : Right;
            return new Place(this, Y + step * Rise, step, side, IsRidge: near == far, IsEnd: end == 0, IsVerge: end < 0);
        }
    }
}
