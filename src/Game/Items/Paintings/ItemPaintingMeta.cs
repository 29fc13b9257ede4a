namespace Quorvanel;

/// <summary>The place of a painting in the textures of the albums, and its meshes, which are centred and face +z.</summary>
public sealed class ItemPaintingMeta(PaintingPlace place)
{
    /// <summary>The width of the frame, and its distance from the wall.</summary>
    public const float Thickness = 1f / 16;

    /// <summary>The size of the frame's texture, in blocks.</summary>
    private const float FrameBlocks = 4;

    private static readonly Dictionary<(int Width, int Height), Mesh> _frameMeshes = [];

    /// <summary>
    /// For each size of painting, the offsets from the target cell to the painting's first cell, along the wall and up. The
    /// first offset with enough room is used.
    /// </summary>
    private static readonly Dictionary<(int Width, int Height), (int X, int Y)[]> _searchPatterns = new()
    {
        [(1, 1)] = [(0, 0)],
        [(1, 2)] = [(0, 0), (0, -1)],
        [(2, 1)] = [(0, 0), (-1, 0)],
        [(2, 2)] = Columns([0, -1], [0, -1]),
        [(3, 1)] = [(-1, 0), (-2, 0), (0, 0)],
        [(1, 3)] = [(0, -1), (0, 0), (0, -2)],
        [(2, 3)] = [(-1, -1), (0, -1), (-1, 0), (0, 0), (-1, -2), (0, -2)],
        [(4, 1)] = [(-2, 0), (-1, 0), (-3, 0), (0, 0)],
        [(4, 2)] = Columns([-1, -2, 0, -3], [0, -1]),
        [(4, 3)] = Columns([-1, -2, 0, -3], [-1, 0, -2]),
        [(4, 4)] = Columns([-1, -2, 0, -3], [-1, -2, 0, -3]),
    };

    public byte id => place.Id;
    public int blockWidth => place.Width;
    public int blockHeight => place.Height;

    public Rect uvRect { get; } = new(
        (float)place.X / PaintingPlace.SheetBlocks, (float)place.Y / PaintingPlace.SheetBlocks,
        (float)place.Width / PaintingPlace.SheetBlocks, (float)place.Height / PaintingPlace.SheetBlocks);

    public IReadOnlyList<(int X, int Y)> searchPatterns => _searchPatterns[(blockWidth, blockHeight)];

    public Mesh contentMesh => field ??= BuildContent();

    /// <summary>The frame, which all paintings of the same size share.</summary>
    public Mesh frameMesh => _frameMeshes.TryGetValue((blockWidth, blockHeight), out var mesh)
        ? mesh
        : _frameMeshes[(blockWidth, blockHeight)] = BuildFrame();

    private static (int X, int Y)[] Columns(int[] xs, int[] ys) => [.. xs.SelectMany(x => ys.Select(y => (x, y)))];

    /// <summary>Builds the canvas. Its edges are hidden by half of the frame.</summary>
    private Mesh BuildContent()
    {
        var max = new Vector3(blockWidth - Thickness, blockHeight - Thickness, Thickness) / 2;
        var builder = new VEBoxBuilder();
        builder.BuildBoxFace(-max with { Z = 0 }, max, uvRect, VEBoxSide.Front, doubleFace: false, mirror: false);
        return builder.CreateMesh();
    }

    private Mesh BuildFrame()
    {
        const float T = Thickness;
        var (right, top) = (blockWidth / 2f, blockHeight / 2f);
        var back = new Rect(0, 0, blockWidth / FrameBlocks, blockHeight / FrameBlocks);
        var upright = back with { Width = T };
        // The texture of the horizontal bars leaves out the parts that the vertical bars use.
        var level = new Rect(T, 0, back.Width * (1 - 2 * T), T);
        var builder = new VEBoxBuilder();

        Add(new(-right, -top), new(-right + T, top), upright, VEBoxSide.Left, VEBoxSide.Front, VEBoxSide.Right);
        Add(new(right - T, -top), new(right, top), upright with { X = 1 - T }, VEBoxSide.Left, VEBoxSide.Front, VEBoxSide.Right);
        Add(new(-right, top - T), new(right, top), level with { Y = 1 - T }, VEBoxSide.Top);
        Add(new(-right + T, top - T), new(right - T, top), level with { Y = 1 - T }, VEBoxSide.Front, VEBoxSide.Bottom);
        Add(new(-right, -top), new(right, -top + T), level, VEBoxSide.Bottom);
        Add(new(-right + T, -top), new(right - T, -top + T), level, VEBoxSide.Front, VEBoxSide.Top);
        builder.BuildBoxFace(new(-right, -top, 0), new(right, top, T), back, VEBoxSide.Back, doubleFace: true, mirror: false);
        return builder.CreateMesh();

        void Add(Vector2 min, Vector2 max, Rect uv, params VEBoxSide[] sides)
        {
            foreach (var side in sides)
                builder.BuildBoxFace(new Vector3(min, 0), new Vector3(max, T), uv, side, doubleFace: false, mirror: false);
        }
    }
}
