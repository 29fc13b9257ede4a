using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>How a sprite's image fills its widget.</summary>
public enum SpriteShape
{
    /// <summary>The whole image is stretched.</summary>
    Simple,

    /// <summary>The middle of the image is stretched; the borders keep their size.</summary>
    Sliced,

    /// <summary>The image is repeated in its own size.</summary>
    Tiled,

    /// <summary>The image is stretched, but only a part of it is visible, as in a progress bar.</summary>
    Filled,
}

/// <summary>The side where the visible part of a filled sprite begins.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clockwise, CounterClockwise }

/// <summary>A widget that shows an image from the interface's atlas.</summary>
public sealed class Sprite : Widget
{
    private static readonly Lazy<SpriteAtlas> _atlas = new(static () => new SpriteAtlas("Interface"));
    private SpriteInfo? _info;
    private SpriteShape _shape;
    private FillFrom _fillFrom;
    private float _fill = 1;

    /// <summary>The atlas that all sprites come from.</summary>
    public static SpriteAtlas Atlas => _atlas.Value;

    /// <summary>The name of the image in the atlas; empty for none.</summary>
    public string SpriteName
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _info = Atlas.Find(value);
            Changed();
        }
    } = "";

    public SpriteInfo? Info => _info;

    internal override Texture? OwnTexture => _info?.Texture;

    public SpriteShape Shape
    {
        get => _shape;
        set => Set(ref _shape, value);
    }

    public FillFrom FillFrom
    {
        get => _fillFrom;
        set => Set(ref _fillFrom, value);
    }

    /// <summary>The visible fraction of a filled sprite, from 0 to 1.</summary>
    public float Fill
    {
        get => _fill;
        set => Set(ref _fill, Math.Clamp(value, 0, 1));
    }

    private protected override void Draw(WidgetMesh mesh)
    {
        if (_info is not { } info)
            return;
        var uv = info.Uv;
        switch (_shape)
        {
            case SpriteShape.Simple:
                mesh.Add(WithoutMargin(info), uv, Color);
                break;
            case SpriteShape.Sliced:
                Slice(mesh, info, uv);
                break;
            case SpriteShape.Tiled:
                Tile(mesh, info.Size, uv);
                break;
            case SpriteShape.Filled when _fillFrom is FillFrom.Clockwise or FillFrom.CounterClockwise:
                FillAround(mesh, WithoutMargin(info), uv);
                break;
            case SpriteShape.Filled:
                FillAlong(mesh, WithoutMargin(info), uv);
                break;
        }
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Changed();
    }

    private Rect WithoutMargin(SpriteInfo info)
    {
        var rect = LocalRect;
        var scale = new Vector2(rect.Width, rect.Height) / info.FullSize;
        return new Rect(
            rect.X + info.Margin.Left * scale.X, rect.Y + info.Margin.Bottom * scale.Y,
            info.Size.X * scale.X, info.Size.Y * scale.Y);
    }

    private void Slice(WidgetMesh mesh, SpriteInfo info, Rect uv)
    {
        // If the borders are larger than the widget, they are scaled down to share its size.
        var rect = LocalRect;
        var border = info.Border;
        var scaleX = MathF.Min(1, rect.Width / MathF.Max(border.Width, 0.001f));
        var scaleY = MathF.Min(1, rect.Height / MathF.Max(border.Height, 0.001f));
        ReadOnlySpan<float> x = [rect.X, rect.X + border.Left * scaleX, rect.Right - border.Right * scaleX, rect.Right];
        ReadOnlySpan<float> y = [rect.Y, rect.Y + border.Bottom * scaleY, rect.Top - border.Top * scaleY, rect.Top];
        var (across, up) = (uv.Width / info.Size.X, uv.Height / info.Size.Y);
        ReadOnlySpan<float> u = [uv.X, uv.X + border.Left * across, uv.Right - border.Right * across, uv.Right];
        ReadOnlySpan<float> v = [uv.Y, uv.Y + border.Bottom * up, uv.Top - border.Top * up, uv.Top];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var place = new Rect(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (place is { Width: > 0, Height: > 0 })
                    mesh.Add(place, new Rect(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]), Color);
            }
        }
    }

    private void Tile(WidgetMesh mesh, Vector2 size, Rect uv)
    {
        var rect = LocalRect;
        for (var y = rect.Y; y < rect.Top; y += size.Y)
        {
            var height = MathF.Min(size.Y, rect.Top - y);
            for (var x = rect.X; x < rect.Right; x += size.X)
            {
                var width = MathF.Min(size.X, rect.Right - x);
                mesh.Add(new Rect(x, y, width, height),
                    uv with { Width = uv.Width * width / size.X, Height = uv.Height * height / size.Y }, Color);
            }
        }
    }

    private void FillAlong(WidgetMesh mesh, Rect place, Rect uv)
    {
        if (_fill <= 0)
            return;
        var shown = _fillFrom switch
        {
            FillFrom.Left => new Rect(0, 0, _fill, 1),
            FillFrom.Right => new Rect(1 - _fill, 0, _fill, 1),
            FillFrom.Bottom => new Rect(0, 0, 1, _fill),
            _ => new Rect(0, 1 - _fill, 1, _fill),
        };
        mesh.Add(Part(place, shown), Part(uv, shown), Color);
    }

    private static Rect Part(Rect whole, Rect share) => new(
        whole.X + whole.Width * share.X, whole.Y + whole.Height * share.Y,
        whole.Width * share.Width, whole.Height * share.Height);

    /// <summary>Draws the visible sector of the sprite, which begins at the top, in up to eight slices.</summary>
    private void FillAround(WidgetMesh mesh, Rect place, Rect uv)
    {
        const int slices = 8;
        Span<Vector2> corners = stackalloc Vector2[4];
        Span<Vector2> uvs = stackalloc Vector2[4];
        for (var slice = 0; slice < slices && slice < _fill * slices; slice++)
        {
            var share = MathF.Min(1, _fill * slices - slice);
            var from = EdgeAt((float)slice / slices);
            var to = EdgeAt((slice + share) / slices);
            ReadOnlySpan<Vector2> points = [new(0.5f, 0.5f), from, to, new(0.5f, 0.5f)];
            for (var i = 0; i < 4; i++)
            {
                corners[i] = new Vector2(place.X + place.Width * points[i].X, place.Y + place.Height * points[i].Y);
                uvs[i] = new Vector2(uv.X + uv.Width * points[i].X, uv.Y + uv.Height * points[i].Y);
            }
            mesh.Add(corners, uvs, Color);
        }
    }

    /// <summary>Returns the point on the square's edge at a fraction of the full turn.</summary>
    private Vector2 EdgeAt(float turn)
    {
        var (x, y) = MathF.SinCos(turn * MathF.Tau);
        var reach = MathF.Max(MathF.Abs(x), MathF.Abs(y)) * 2;
        return new Vector2(0.5f + (_fillFrom == FillFrom.Clockwise ? x : -x) / reach, 0.5f + y / reach);
    }
}
