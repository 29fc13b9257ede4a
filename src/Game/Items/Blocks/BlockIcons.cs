namespace Quorvanel;

/// <summary>
/// The atlas of block icons. The game draws it itself, so that icons look as the blocks do in the player's texture pack:
/// all blocks stand in a grid before one camera, which takes them row by row.
/// </summary>
internal static class BlockIcons
{
    private const int Columns = 24;
    private const int IconPixels = 80;

    /// <summary>How much of its square a block fills; the rest keeps neighbours apart when the atlas is smoothed.</summary>
    private const float Filled = 0.95f;

    /// <summary>Blocks that are thinner than this are seen from their broad side.</summary>
    private const float Flat = 0.3f;

    /// <summary>Clear, but light: what can be seen through takes on some of its colour.</summary>
    private static readonly Color _background = new(0.5f, 0.57f, 0.65f, 0);

    private static RenderTexture? _atlas;

    /// <summary>Is drawn when it is first needed.</summary>
    public static Texture Atlas => _atlas ?? Draw();

    private static int Rows => (ItemBlocksManager.Blocks.Count() + Columns - 1) / Columns;

    /// <summary>Gives every block item its place in the atlas.</summary>
    public static void Arrange()
    {
        var rows = Rows;
        foreach (var (i, item) in ItemBlocksManager.Blocks.Index())
        {
            var (row, column) = Math.DivRem(i, Columns);
            item.uvRect = new Rect((float)column / Columns, (float)row / rows, 1f / Columns, 1f / rows);
        }
    }

    /// <summary>What shows an icon already keeps its atlas, and sees the new texture pack in it.</summary>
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

    /// <summary>The angles of a camera that shows a block well.</summary>
    private static Vector3 ViewOf(Block block, Vector3 size) => (block, size) switch
    {
        (RailLeanBlock, _) => new Vector3(20, 30, 0),
        (_, { Y: < Flat }) => new Vector3(55, 205, 0),
        (_, { X: < Flat } or { Z: < Flat }) => new Vector3(15, 200, 0),
        _ => new Vector3(30, 225, 0),
    };

    /// <summary>Turns a block as if it were seen at these angles, and fits it into the unit square around a point.</summary>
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

        // Drawn twice as large and then reduced, its edges are smooth.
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
