/*
 * Turns a site into a compact grid of look numbers once, then renders it by ray casting. Take
 * sends several rays through each pixel; ColourOf finds what a ray meets and lights it, sending a
 * second ray towards the sun for shadow. Both use TryHit, which walks the grid cell by cell and
 * tests the boxes of each occupied cell with TryEnter. The grid and the looks are only read after
 * construction, which lets the rows of a picture be computed in parallel.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Takes pictures of a map by following a ray for each point. Blocks show their tiles and roughly their shape; the sun casts
/// shadows.
/// </summary>
internal sealed class MapCamera
{
    private const int TileSize = 16;
    /// <summary>
    /// Rays per pixel along each axis, so a pixel averages 2 * 2 = 4 rays.
    /// </summary>
    private const int RaysAcross = 2;
    private const float ShadowReach = 60;

    /// <summary>
    /// Points from the scene towards the sun, so it serves directly as the direction of shadow
    /// rays.
    /// </summary>
    private static readonly Vector3 _sun = Vector3.Normalize(new(-0.45f, 0.8f, -0.4f));
    /// <summary>
    /// Drawn when the first look is made, then shared by all cameras.
    /// </summary>
    private static readonly Lazy<Dictionary<string, SKColor[]>> _tiles = new(DrawTiles);

    private readonly (int X, int Y, int Z) _size;

    /// <summary>The look of each cell, 0 where there is nothing to see.</summary>
    private readonly ushort[] _cells;

    /// <summary>
    /// The empty first entry reserves index 0 for cells with nothing to see, so real looks start at
    /// 1.
    /// </summary>
    private readonly List<Box[]> _looks = [[]];

    public MapCamera(Site site)
    {
        _size = site.Size;
        _cells = new ushort[_size.X * _size.Y * _size.Z];
        // Cells that agree in id, data and side share one look, so boxes are worked out once per
        // kind.
        var known = new Dictionary<(byte, byte, Side), ushort>();
        for (var z = 0; z < _size.Z; z++)
            for (var x = 0; x < _size.X; x++)
                for (var y = 0; y < _size.Y; y++)
                {
                    var cell = site[x, y, z];
                    if (cell.Block is null or { Form: BlockForm.Hidden })
                        continue;
                    var kind = (cell.Id, cell.Data, cell.Side);
                    if (!known.TryGetValue(kind, out var look))
                    {
                        // The count before adding is the index that the new look will get.
                        known[kind] = look = (ushort)_looks.Count;
                        _looks.Add(LookOf(cell));
                    }
                    _cells[IndexOf(x, y, z)] = look;
                }
    }

    public int Width { get; init; } = 480;
    public int Height { get; init; } = 270;

    /// <summary>A JPEG of what can be seen from a place.</summary>
    /// <param name="angle">From the lower to the upper edge, in degrees.</param>
    public byte[] Take(Vector3 eye, Vector3 target, float angle = 55)
    {
        // The eye and the target must differ, and the view must not be vertical: either would
        // leave a zero vector to normalize here or in the next step.
        var forward = Vector3.Normalize(target - eye);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, forward));
        var up = Vector3.Cross(forward, right);
        // Half the angle in radians, as 360 combines the halving with the conversion: 55 degrees
        // gives tan 27.5, about 0.52.
        var half = MathF.Tan(angle * MathF.PI / 360);
        var points = new SKColor[Width * Height];
        Parallel.For(0, Height, y =>
        {
            for (var x = 0; x < Width; x++)
            {
                var sum = Vector3.Zero;
                for (var ray = 0; ray < RaysAcross * RaysAcross; ray++)
                {
                    // Both offsets are measured in half heights, which keeps pixels square: at 480
                    // by 270, across runs from about -1.78 to 1.78 and down from -1 to 1.
                    var across = (x + (ray % RaysAcross + 0.5f) / RaysAcross - Width / 2f) / Height * 2;
                    var down = (y + (ray / RaysAcross + 0.5f) / RaysAcross) / Height * 2 - 1;
                    sum += ColourOf(eye, Vector3.Normalize(forward + (right * across - up * down) * half));
                }
                // Sunlit faces can be brighter than 1, so the clamp keeps the cast to byte from
                // overflowing.
                var colour = Vector3.Clamp(sum / (RaysAcross * RaysAcross) * 255, Vector3.Zero, new Vector3(255));
                points[y * Width + x] = new SKColor((byte)colour.X, (byte)colour.Y, (byte)colour.Z);
            }
        });
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque)) { Pixels = points };
        using var data = bitmap.Encode(SKEncodedImageFormat.Jpeg, 88);
        return data.ToArray();
    }

    private static Dictionary<string, SKColor[]> DrawTiles() => BlockPictures.Draw().AsParallel().ToDictionary(tile => tile.Key, tile =>
    {
        var picture = Manner.Plain.Draw(tile.Key, tile.Value, TileSize);
        // Flattened row by row, the order in which TryHit looks up a texel.
        return Enumerable.Range(0, TileSize * TileSize).Select(i => picture[i % TileSize, i / TileSize]).ToArray();
    });

    private static Box[] LookOf(Cell cell)
    {
        var block = cell.Block!;
        // The mark means opposite things: a marked tall plant is the upper half, but a marked door
        // is the lower one.
        var isUpperHalf = block.Form == BlockForm.TallPlant ? cell.IsMarked : block.Form == BlockForm.Door && !cell.IsMarked;
        var (side, top) = (_tiles.Value[isUpperHalf ? block.Top : block.Tile], _tiles.Value[block.Top]);
        return [.. BlockBoxes.Of(cell).Select(box => new Box(box.Min, box.Max, side, top, BlockBoxes.Glows(block)))];
    }

    /// <summary>
    /// Cells of one column lie next to each other. In a site of 10 by 20 by 30, (1, 2, 3) is at (3
    /// * 10 + 1) * 20 + 2 = 622.
    /// </summary>
    private int IndexOf(int x, int y, int z) => (z * _size.X + x) * _size.Y + y;

    private Vector3 ColourOf(Vector3 eye, Vector3 direction)
    {
        // A miss shows the sky, pale at and below the horizon and fully blue once direction.Y
        // reaches 0.625.
        if (!TryHit(eye, direction, float.MaxValue, out var hit))
            return Vector3.Lerp(new(0.86f, 0.93f, 0.98f), new(0.42f, 0.68f, 0.93f), Math.Clamp(direction.Y * 1.6f, 0, 1));
        if (hit.Glows)
            return hit.Colour;
        var light = new Vector3(0.62f, 0.65f, 0.72f) * (hit.Normal.Y > 0 ? 1 : 0.88f);
        var slant = Vector3.Dot(hit.Normal, _sun);
        // Faces turned away from the sun need no shadow ray. The ray starts slightly off the
        // surface so that it doesn't hit the face it leaves.
        if (slant > 0 && !TryHit(hit.Place + hit.Normal * 0.01f, _sun, ShadowReach, out _))
            light += new Vector3(0.52f, 0.48f, 0.38f) * (0.35f + 0.65f * slant);
        return hit.Colour * light;
    }

    /// <summary>Follows a ray from cell to cell until it meets something.</summary>
    private bool TryHit(Vector3 origin, Vector3 direction, float reach, out Hit hit)
    {
        hit = default;
        // The distance along the ray per cell of each axis; a direction component of 0.5 gives 2.
        var perCell = Vector3.One / direction;
        if (!TryEnter(Vector3.Zero, new(_size.X, _size.Y, _size.Z), origin, perCell, out var start, out _))
            return false;
        // An eye inside the map has a negative start and begins where it is. The small extra
        // pushes the point past the border, so that rounding down picks the cell being entered.
        var first = origin + direction * (Math.Max(start, 0) + 0.0001f);
        var (x, y, z) = ((int)MathF.Floor(first.X), (int)MathF.Floor(first.Y), (int)MathF.Floor(first.Z));
        var (stepX, stepY, stepZ) = (MathF.Sign(direction.X), MathF.Sign(direction.Y), MathF.Sign(direction.Z));
        // Distances from the origin to the next border on each axis: the far edge of the cell when
        // moving up the axis, its near edge when moving down.
        var next = (new Vector3(x + Math.Max(stepX, 0), y + Math.Max(stepY, 0), z + Math.Max(stepZ, 0)) - origin) * perCell;
        var length = Vector3.Abs(perCell);
        // A negative coordinate becomes a huge uint, so one comparison covers both edges of the
        // map.
        for (var at = 0f; at < reach && (uint)x < _size.X && (uint)y < _size.Y && (uint)z < _size.Z;)
        {
            var look = _cells[IndexOf(x, y, z)];
            if (look > 0 && TryHit(_looks[look], new Vector3(x, y, z), origin, direction, perCell, out hit))
                return true;
            // Crosses whichever border comes first, so cells are visited in the order in which the
            // ray passes them.
            at = Math.Min(next.X, Math.Min(next.Y, next.Z));
            if (at == next.X)
                (x, next.X) = (x + stepX, next.X + length.X);
            else if (at == next.Y)
                (y, next.Y) = (y + stepY, next.Y + length.Y);
            else
                (z, next.Z) = (z + stepZ, next.Z + length.Z);
        }
        return false;
    }

    private static bool TryHit(Box[] look, Vector3 cell, Vector3 origin, Vector3 direction, Vector3 perCell, out Hit hit)
    {
        hit = default;
        var nearest = float.MaxValue;
        foreach (var box in look)
        {
            // A box that the ray starts in has a negative entry and is skipped, as is one behind a
            // closer hit.
            if (!TryEnter(cell + box.Min, cell + box.Max, origin, perCell, out var enter, out var normal) || enter < 0 || enter >= nearest)
                continue;
            var place = origin + direction * enter;
            // The limit of 0.999 keeps a point on the far edge within texel 15.
            var inside = Vector3.Clamp(place - cell, Vector3.Zero, new Vector3(0.999f)) * TileSize;
            var column = (int)(normal.X != 0 ? inside.Z : inside.X);
            // Pictures count rows from the top, so heights are flipped: 0.25 up a side is row 15 -
            // 4 = 11.
            var row = normal.Y != 0 ? (int)inside.Z : TileSize - 1 - (int)inside.Y;
            var texel = (normal.Y != 0 ? box.Top : box.Side)[row * TileSize + column];
            // A clear texel doesn't count as a hit, so the ray can go on through gaps to other
            // boxes and cells.
            if (texel.Alpha == 0)
                continue;
            nearest = enter;
            hit = new Hit(place, normal, new Vector3(texel.Red, texel.Green, texel.Blue) / 255, box.Glows);
        }
        return nearest < float.MaxValue;
    }

    private static bool TryEnter(Vector3 min, Vector3 max, Vector3 origin, Vector3 perCell, out float enter, out Vector3 normal)
    {
        // Distances to the two planes of each axis. They swap when the ray runs down the axis,
        // hence the sorting below.
        var (first, second) = ((min - origin) * perCell, (max - origin) * perCell);
        var near = Vector3.Min(first, second);
        var far = Vector3.Max(first, second);
        // The ray is inside once it has passed the near plane of all three axes, and leaves at the
        // first far plane. From x = -2 along +x, a box from 0 to 1 gives 2 and 3.
        enter = Math.Max(near.X, Math.Max(near.Y, near.Z));
        var leave = Math.Min(far.X, Math.Min(far.Y, far.Z));
        // The plane passed last is the face that was hit, and its normal points against the ray.
        normal = enter == near.X ? new(-MathF.Sign(perCell.X), 0, 0)
            : enter == near.Y ? new(0, -MathF.Sign(perCell.Y), 0) : new(0, 0, -MathF.Sign(perCell.Z));
        return enter <= leave && leave > 0;
    }

    /// <summary>
    /// The corners are relative to the cell, not to the map.
    /// </summary>
    private readonly record struct Box(Vector3 Min, Vector3 Max, SKColor[] Side, SKColor[] Top, bool Glows);

    private readonly record struct Hit(Vector3 Place, Vector3 Normal, Vector3 Colour, bool Glows);
}
