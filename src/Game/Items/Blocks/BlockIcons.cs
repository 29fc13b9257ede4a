namespace Quorvanel;

/// <summary>
/// The atlas of block icons. It is rendered by the game itself, so that icons match the player's texture pack. For that, all
/// blocks are placed in a grid, and a camera renders it row by row.
/// </summary>
internal static class BlockIcons
{
    private const int Columns = 24;
    private const int IconPixels = 80;

    /// <summary>The share of its square that a block fills. The rest separates the icons when the atlas is scaled.</summary>
    private const float Filled = 0.95f;

    /// <summary>Blocks that are thinner than this are shown from their broad side.</summary>
    private const float Flat = 0.3f;

    /// <summary>The transparent background. Its colour is light, because it shines through transparent blocks.</summary>
    private static readonly Color _background = new(0.5f, 0.57f, 0.65f, 0);

    private static RenderTexture? _atlas;

    /// <summary>The atlas, which is rendered on first use.</summary>
    public static Texture Atlas => _atlas ?? Draw();

    private static int Rows => (ItemBlocksManager.Blocks.Count() + Columns - 1) / Columns;

    /// <summary>Assigns a rectangle of the atlas to every block item.</summary>
    public static void Arrange()
    {
        var rows = Rows;
        foreach (var (i, item) in ItemBlocksManager.Blocks.Index())
        {
            var (row, column) = Math.DivRem(i, Columns);
            item.uvRect = new Rect((float)column / Columns, (float)row / rows, 1f / Columns, 1f / rows);
        }
    }

    /// <summary>
    /// Renders the atlas again after a change of the texture pack. Visible icons use the same atlas, so they are updated too.
    /// </summary>
    public static void Redraw()
    {
        if (_atlas != null)
            Draw();
    }

    private static RenderTexture Draw()
    {
        var rows = Rows;
        _atlas ??= new RenderTexture(Columns * IconPixels, rows * IconPixels)
        {
            Name = "blocks", Filter = TextureFilter.Smooth, HasDepth = false,
        };
        var stage = new GameObject("Block icons") { Layer = VEConfiguration.LayerPreview }.Transform;
        foreach (var (i, item) in ItemBlocksManager.Blocks.Index())
        {
            var (row, column) = Math.DivRem(i, Columns);
            if (item.CreateRenderer(stage) is { } renderer)
                Place(renderer, ViewOf(item.block, renderer.mesh!.Bounds.Size), new Vector3(column + 0.5f, row + 0.5f, 0));
        }
        Photograph(stage, _atlas, rows);
        VEPool<VERenderer>.instance.ReleaseFirstLevel(stage);
        stage.GameObject.Destroy();
        return _atlas;
    }

    /// <summary>Returns the camera angles that show a block best.</summary>
    private static Vector3 ViewOf(Block block, Vector3 size) => (block, size) switch
    {
        (RailLeanBlock, _) => new Vector3(20, 30, 0),
        (_, { Y: < Flat }) => new Vector3(55, 205, 0),
        (_, { X: < Flat } or { Z: < Flat }) => new Vector3(15, 200, 0),
        _ => new Vector3(30, 225, 0),
    };

    /// <summary>
    /// Turns a block as if a camera saw it at the given angles, and fits it into the unit square around a point.
    /// </summary>
    private static void Place(VERenderer renderer, Vector3 view, Vector3 middle)
    {
        renderer.localRotation = Quaternion.Inverse(Rotation.FromEuler(view));
        var seen = renderer.bounds;
        var scale = Filled / MathF.Max(seen.Size.X, seen.Size.Y);
        renderer.scale = new Vector3(scale);
        renderer.localPosition = middle - seen.Center * scale;
    }

    private static void Photograph(Transform stage, RenderTexture atlas, int rows)
    {
        var camera = stage.CreateChild<Camera>("Camera");
        camera.LayerMask = 1u << stage.GameObject.Layer;
        camera.IsOrthographic = true;
        camera.OrthographicSize = 0.5f;
        camera.Clear = Clear.Color;
        camera.Background = _background;

        // Rendering at twice the size and scaling down makes the edges smooth.
        camera.Target = new RenderTexture(2 * atlas.Width, 2 * IconPixels) { Filter = TextureFilter.Smooth };
        for (var row = 0; row < rows; row++)
        {
            camera.Transform.LocalPosition = new Vector3(Columns / 2f, row + 0.5f, -2);
            camera.Render();
            Rendering.Blit(camera.Target, atlas, viewport: new Rect(0, (float)row / rows, 1, 1f / rows));
        }
        camera.Target.Destroy();
    }
}
