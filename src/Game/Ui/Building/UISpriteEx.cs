namespace Quorvanel;

/// <summary>Creates the images of the interface: sprites of the atlas, and textures.</summary>
public static class UISpriteEx
{
    /// <summary>Creates a sprite in its own size, or scaled to fit a given size.</summary>
    public static Sprite CreateSimpleSprite(
        this Transform parent, int depth, string sprite, float maxWidth = 0, float maxHeight = 0, Vector3 pos = default)
    {
        var created = parent.CreateChild<Sprite>("S", pos);
        created.Depth = depth;
        created.SpriteName = sprite;
        var size = Fit(FullSize(created), maxWidth, maxHeight);
        created.SetDimensions(size.X, size.Y);
        return created;
    }

    public static Sprite CreateSimpleSprite(
        this Widget parent, int depth, string sprite, float maxWidth = 0, float maxHeight = 0, Vector3 pos = default) =>
        parent.Transform.CreateSimpleSprite(depth, sprite, maxWidth, maxHeight, pos);

    public static Sprite CreateSimpleSprite(this Transform parent, int depth, string sprite, Vector3 pos) =>
        parent.CreateSimpleSprite(depth, sprite, 0, 0, pos);

    public static Sprite CreateSimpleSprite(this Widget parent, int depth, string sprite, Vector3 pos) =>
        parent.Transform.CreateSimpleSprite(depth, sprite, 0, 0, pos);

    /// <summary>Creates a sprite whose borders keep their size while its middle is stretched.</summary>
    public static Sprite CreateSlicedSprite(this Transform parent, string name, int depth, string sprite, Rect rect)
    {
        var created = parent.CreateWidgetOf<Sprite>(name, depth, rect);
        created.Shape = SpriteShape.Sliced;
        created.SpriteName = sprite;
        return created;
    }

    public static Sprite CreateSlicedSprite(this Transform parent, int depth, string sprite, Rect rect) =>
        parent.CreateSlicedSprite("S", depth, sprite, rect);

    public static Sprite CreateSlicedSprite(this Widget parent, string name, int depth, string sprite, Rect rect) =>
        parent.Transform.CreateSlicedSprite(name, depth, sprite, rect);

    public static Sprite CreateSlicedSprite(this Widget parent, int depth, string sprite, Rect rect) =>
        parent.Transform.CreateSlicedSprite("S", depth, sprite, rect);

    /// <summary>Fills a widget with copies of a sprite.</summary>
    public static Sprite CreateTiledSprite(this Widget w, int depth, string sprite)
    {
        var created = w.Transform.CreateWidgetOf<Sprite>("S", depth, w.FullRect());
        created.Shape = SpriteShape.Tiled;
        created.SpriteName = sprite;
        return created;
    }

    public static Image CreateTexture(this Transform parent, int depth, Rect rect, Texture? texture = null, Rect? uv = null)
    {
        var created = parent.CreateWidgetOf<Image>("T", depth, rect);
        created.Texture = texture;
        created.Uv = uv ?? Rect.One;
        return created;
    }

    public static Image CreateTexture(this Widget parent, int depth, Rect rect, Texture? texture = null, Rect? uv = null) =>
        parent.Transform.CreateTexture(depth, rect, texture, uv);

    /// <summary>Scales a sprite so that its longer side has the given length.</summary>
    public static void ResizeSimpleSprite(this Sprite sprite, float max) => sprite.SetLongerSide(FullSize(sprite), max);

    /// <summary>Resizes a sprite to its own size without its transparent edges.</summary>
    public static void ResizeSimpleSprite(this Sprite sprite)
    {
        if (sprite.Info is { } info)
            sprite.SetDimensions(info.Size.X, info.Size.Y);
    }

    /// <summary>
    /// Scales an image so that its longer side has the given length. Without a width and a height, the proportions are those of
    /// the texture.
    /// </summary>
    public static void ResizeSimpleTexture(this Image texture, float max, float width = 0, float height = 0) =>
        texture.SetLongerSide(
            new Vector2(
                VEMath.IsZero(width) ? texture.Texture?.Width ?? 1 : width,
                VEMath.IsZero(height) ? texture.Texture?.Height ?? 1 : height),
            max);

    private static void SetLongerSide(this Widget widget, Vector2 shape, float length)
    {
        var size = shape * length / MathF.Max(shape.X, shape.Y);
        widget.SetDimensions(size.X, size.Y);
    }

    private static Vector2 FullSize(Sprite sprite) => sprite.Info?.FullSize ?? Vector2.One;

    private static Vector2 Fit(Vector2 size, float maxWidth, float maxHeight) => (maxWidth, maxHeight) switch
    {
        (0, 0) => size,
        (_, 0) => size * maxWidth / size.X,
        (0, _) => size * maxHeight / size.Y,
        _ => Vector2.Min(size * maxWidth / size.X, size * maxHeight / size.Y),
    };
}
