using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Takes pictures of maps by following a ray for each point. Blocks show their tiles and roughly their shape; the sun casts
/// shadows.
/// </summary>
internal sealed class MapCamera
{
    private const int TileSize = 16;
    private const int Finer = 2;
    private const int Reach = 400;

    private static readonly Vector3 _sun = Vector3.Normalize(new(-0.45f, 0.8f, -0.4f));

    private readonly Dictionary<string, SKColor[]> _tiles;

    public int Width { get; init; } = 480;
    public int Height { get; init; } = 270;

    public MapCamera()
    {
        var names = new HashSet<string>(AtlasLayout.Places.Values);
        _tiles = BlockPictures.Draw().Where(tile => names.Contains(tile.Key)).AsParallel().ToDictionary(tile => tile.Key, tile =>
        {
            var picture = Manner.Plain.Draw(tile.Key, tile.Value, TileSize);
            return Enumerable.Range(0, TileSize * TileSize).Select(i => picture[i % TileSize, i / TileSize]).ToArray();
        });
    }

    /// <summary>A JPEG of what can be seen from a place.</summary>
    public byte[] Take(Site site, Vector3 eye, Vector3 target, float angle = 55)
    {
        var forward = Vector3.Normalize(target - eye);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, forward));
        var up = Vector3.Cross(forward, right);
        var half = MathF.Tan(angle * MathF.PI / 360);
        var points = new SKColor[Width * Height];
        Parallel.For(0, Height, y =>
        {
            for (var x = 0; x < Width; x++)
            {
                var sum = Vector3.Zero;
                for (var part = 0; part < Finer * Finer; part++)
                {
                    var (dx, dy) = ((part % Finer + 0.5f) / Finer, (part / Finer + 0.5f) / Finer);
                    var direction = forward + right * ((x + dx - Width / 2f) / Height * 2 * half) - up * (((y + dy) / Height * 2 - 1) * half);
                    sum += Look(site, eye, Vector3.Normalize(direction));
                }
                sum = Vector3.Clamp(sum / (Finer * Finer) * 255, Vector3.Zero, new Vector3(255));
                points[y * Width + x] = new SKColor((byte)sum.X, (byte)sum.Y, (byte)sum.Z);
            }
        });
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque)) { Pixels = points };
        using var data = bitmap.Encode(SKEncodedImageFormat.Jpeg, 88);
        return data.ToArray();
    }

    private Vector3 Look(Site site, Vector3 eye, Vector3 direction)
    {
        if (!TryHit(site, eye, direction, Reach, out var hit))
            return Vector3.Lerp(new(0.86f, 0.93f, 0.98f), new(0.42f, 0.68f, 0.93f), Math.Clamp(direction.Y * 1.6f, 0, 1));
        var facing = Vector3.Dot(hit.Normal, _sun);
        var isSunny = facing > 0 && !TryHit(site, hit.Place + hit.Normal * 0.01f, _sun, 60, out _);
        var light = new Vector3(0.56f, 0.6f, 0.68f) * (hit.Normal.Y > 0.5f ? 1 : 0.88f);
        if (isSunny)
            light += new Vector3(0.52f, 0.48f, 0.38f) * (0.35f + 0.65f * facing);
        return hit.Colour * (hit.Glows ? Vector3.One : light);
    }

    private bool TryHit(Site site, Vector3 origin, Vector3 direction, float reach, out Hit hit)
    {
        hit = default;
        var size = new Vector3(site.Size.X, site.Size.Y, site.Size.Z);
        if (!TryEnter(Vector3.Zero, size, origin, direction, out var at, out _, out var end))
            return false;
        at = Math.Max(at, 0);
        end = Math.Min(end, reach);
        while (at < end)
        {
            var inside = origin + direction * (at + 0.0005f);
            var cell = Vector3.Create(MathF.Floor(inside.X), MathF.Floor(inside.Y), MathF.Floor(inside.Z));
            if (site[(int)cell.X, (int)cell.Y, (int)cell.Z].Block is { Form: not BlockForm.Hidden } block
                && TryHitBlock(block, site[(int)cell.X, (int)cell.Y, (int)cell.Z], cell, origin, direction, out hit))
                return true;
            TryEnter(cell, cell + Vector3.One, origin, direction, out _, out _, out var next);
            at = Math.Max(next, at + 0.0005f);
        }
        return false;
    }

    private bool TryHitBlock(MapBlock block, Cell value, Vector3 cell, Vector3 origin, Vector3 direction, out Hit hit)
    {
        hit = default;
        var nearest = float.MaxValue;
        foreach (var (min, max) in BlockBoxes.Of(value))
        {
            if (!TryEnter(cell + min, cell + max, origin, direction, out var enter, out var normal, out _) || enter < 0 || enter >= nearest)
                continue;
            var place = origin + direction * enter;
            var local = Vector3.Clamp(place - cell, Vector3.Zero, new Vector3(0.999f));
            var (u, v) = normal.Y != 0 ? (local.X, local.Z) : normal.X != 0 ? (local.Z, 1 - local.Y) : (local.X, 1 - local.Y);
            var texel = _tiles[normal.Y != 0 || value.IsMarked && block.Form == BlockForm.TallPlant ? block.Top : block.Tile]
                [Math.Min((int)(v * TileSize), TileSize - 1) * TileSize + Math.Min((int)(u * TileSize), TileSize - 1)];
            if (texel.Alpha == 0)
                continue;
            nearest = enter;
            hit = new Hit(place, normal, new Vector3(texel.Red, texel.Green, texel.Blue) / 255, BlockBoxes.Glows(block));
        }
        return nearest < float.MaxValue;
    }

    private static bool TryEnter(Vector3 min, Vector3 max, Vector3 origin, Vector3 direction, out float enter, out Vector3 normal, out float leave)
    {
        var first = (min - origin) / direction;
        var second = (max - origin) / direction;
        var (near, far) = (Vector3.Min(first, second), Vector3.Max(first, second));
        enter = Math.Max(near.X, Math.Max(near.Y, near.Z));
        leave = Math.Min(far.X, Math.Min(far.Y, far.Z));
        normal = enter == near.X ? new(-MathF.Sign(direction.X), 0, 0)
            : enter == near.Y ? new(0, -MathF.Sign(direction.Y), 0) : new(0, 0, -MathF.Sign(direction.Z));
        return enter <= leave && leave > 0;
    }

    private readonly record struct Hit(Vector3 Place, Vector3 Normal, Vector3 Colour, bool Glows);
}
