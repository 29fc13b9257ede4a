using System.Numerics;
using System.Runtime.Intrinsics;

namespace Quorvanel.Engine;

/// <summary>
/// Tells which boxes a camera need not draw: those outside its view, and those that solid blocks hid in an earlier frame, as
/// long as the camera has not moved far enough since to uncover them. The depth of that frame is stored for tiles of 8 x 8
/// pixels.
/// </summary>
internal sealed class Occlusion
{
    public const int TileSize = 8;

    // Near the edges of a wide view, things move past each other up to this many times faster than in its middle.
    private const float EdgeParallax = 2.5f;

    // Reading the depth makes the processor wait for the graphics driver, so a camera that only turns reads it in every
    // fourth frame, and one that stands still four times a second.
    private const int MaxFramesPerDepth = 4;
    private const int MaxStillFramesPerDepth = 16;
    private const float SmallStep = 0.02f;

    private (float Nearest, float Farthest)[] _tiles = [];
    private int _columns, _rows;
    private Vector2 _tilesInHalfView;
    private Matrix4x4 _lastViewProjection;
    private Vector3 _lastEye;
    private float _lastFocalLength;
    private bool _hasDepth;
    private int _framesSinceDepth;

    private CameraView _view;
    private Frustum _frustum;

    /// <summary>Whether the depth of this frame should be passed to <see cref="Remember"/>.</summary>
    public bool WantsDepth => !_hasDepth || Vector3.Distance(_view.Position, _lastEye) > SmallStep
        || _framesSinceDepth >= (IsStill ? MaxStillFramesPerDepth : MaxFramesPerDepth);

    private bool IsStill => _view.View * _view.Projection == _lastViewProjection;

    /// <summary>Begins a frame with the camera's new position and direction.</summary>
    public void Begin(in CameraView view)
    {
        _view = view;
        _framesSinceDepth++;
        _frustum = new Frustum(view.View * view.Projection);
    }

    /// <summary>Discards the stored depth. Call this when the landscape has changed.</summary>
    public void Forget() => _hasDepth = false;

    /// <summary>Stores the depth of the frame that is being drawn, for use in the next ones.</summary>
    /// <param name="depth">Rows of pixels from the bottom; 0 at the camera's near plane, the maximum at its far plane.</param>
    public void Remember(ReadOnlySpan<uint> depth, int width)
    {
        var height = depth.Length / width;
        _columns = (width + TileSize - 1) / TileSize;
        _rows = (height + TileSize - 1) / TileSize;
        if (_tiles.Length != _columns * _rows)
            _tiles = new (float, float)[_columns * _rows];
        for (var i = 0; i < _tiles.Length; i++)
        {
            var left = Math.Min(i % _columns * TileSize, width - TileSize);
            var bottom = Math.Min(i / _columns * TileSize, height - TileSize);
            _tiles[i] = ReadTile(depth[(bottom * width + left)..], width);
        }
        _tilesInHalfView = new Vector2(width, height) / (2 * TileSize);
        _lastViewProjection = _view.View * _view.Projection;
        _lastEye = _view.Position;
        _lastFocalLength = _view.Projection.M22 * _tilesInHalfView.Y;
        _hasDepth = true;
        _framesSinceDepth = 0;
    }

    public bool Hides(in Bounds box) =>
        !_frustum.Sees(box) || box.DistanceTo(_view.Position) > _view.HazeDistance || _hasDepth && WasCovered(box);

    private bool WasCovered(in Bounds box)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var distance = float.MaxValue;
        for (var i = 0; i < 8; i++)
        {
            var corner = new Vector3(
                (i & 1) == 0 ? box.Min.X : box.Max.X, (i & 2) == 0 ? box.Min.Y : box.Max.Y, (i & 4) == 0 ? box.Min.Z : box.Max.Z);
            var seen = Vector4.Transform(corner, _lastViewProjection);
            if (seen.W < 1)
                return false;
            var tile = (new Vector2(seen.X, seen.Y) / seen.W + Vector2.One) * _tilesInHalfView;
            min = Vector2.Min(min, tile);
            max = Vector2.Max(max, tile);
            distance = MathF.Min(distance, seen.W);
        }

        // The box's own front face is in the stored depth, and must not count as something in front of it.
        distance *= 0.98f;
        if (NearestCover(min, max, distance) is not { } nearest)
            return false;
        var parallax = new Vector2(Vector3.Distance(_view.Position, _lastEye) * _lastFocalLength * EdgeParallax / nearest);
        return NearestCover(min - parallax, max + parallax, distance) != null;
    }

    /// <summary>
    /// Returns the distance of the nearest thing in an area; null unless things nearer than a distance covered all of it.
    /// </summary>
    private float? NearestCover(Vector2 min, Vector2 max, float distance)
    {
        if (!(min.X >= 0 && min.Y >= 0 && max.X < _columns && max.Y < _rows))
            return null;
        var nearest = distance;
        for (var row = (int)min.Y; row <= (int)max.Y; row++)
        {
            foreach (var tile in _tiles.AsSpan(row * _columns + (int)min.X, (int)max.X - (int)min.X + 1))
            {
                if (tile.Farthest >= distance)
                    return null;
                nearest = MathF.Min(nearest, tile.Nearest);
            }
        }
        return nearest;
    }

    private (float Nearest, float Farthest) ReadTile(ReadOnlySpan<uint> depth, int width)
    {
        var (least, most) = (Vector128<uint>.AllBitsSet, Vector128<uint>.Zero);
        for (var row = 0; row < TileSize; row++)
        {
            var pixels = depth.Slice(row * width, TileSize);
            var (left, right) = (Vector128.Create(pixels), Vector128.Create(pixels[4..]));
            least = Vector128.Min(least, Vector128.Min(left, right));
            most = Vector128.Max(most, Vector128.Max(left, right));
        }
        return (
            ToDistance(Math.Min(Math.Min(least[0], least[1]), Math.Min(least[2], least[3]))),
            ToDistance(Math.Max(Math.Max(most[0], most[1]), Math.Max(most[2], most[3]))));
    }

    private float ToDistance(uint depth) =>
        (float)(_view.Projection.M43 / (depth * (2.0 / uint.MaxValue) - 1 - _view.Projection.M33));
}
