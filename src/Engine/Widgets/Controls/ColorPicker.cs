/*
 * Keeps a colour as hue, saturation and brightness, and turns it into a Color only when Value is
 * read or the marks are drawn. A press decides whether the strip or the field is being changed,
 * and Pick then turns each touch position into shares from 0 to 1. Draw places the marks by the
 * same shares. Both Pick and the Value setter call Changed, but only Pick raises Picked.
 */
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Lets the player choose a colour: its hue on a strip, and its saturation and brightness on a field above.</summary>
public sealed class ColorPicker : Widget
{
    private const int StripHeight = 32;
    private const int Gap = 8;
    private const int MarkSize = 14;

    // Hue, saturation and brightness, each from 0 to 1. The hue is stored separately because grey and black have none.
    private float _hue;
    private float _saturation;
    private float _brightness = 1;
    private bool _isOnStrip;
    private TouchBox? _box;

    /// <summary>Raised when the player chooses another colour.</summary>
    public event Action<Color>? Picked;

    public Color Value
    {
        get => Color.Mix(Color.Black, Color.Mix(Color.White, Pure(_hue), _saturation), _brightness);
        set
        {
            var (r, g, b, _) = value;
            _brightness = MathF.Max(r, MathF.Max(g, b));
            var range = _brightness - MathF.Min(r, MathF.Min(g, b));
            _saturation = range > 0 ? range / _brightness : 0;
            // Grey and black have no range, so the hue stays as it was and the strip's mark does
            // not jump.
            if (range > 0)
            {
                var sixths = _brightness == r ? (g - b) / range : _brightness == g ? 2 + (b - r) / range : 4 + (r - g) / range;
                // Adding 6 before the remainder wraps negative sixths: (1, 0, 0.5) gives -0.5,
                // then 5.5, and a hue of about 0.92.
                _hue = (sixths + 6) % 6 / 6;
            }
            Changed();
        }
    }

    private Rect Strip => LocalRect with { Height = StripHeight };

    private Rect Field => LocalRect with { Y = Strip.Top + Gap, Height = Height - StripHeight - Gap };

    protected override void OnEnable()
    {
        base.OnEnable();
        // The handlers are attached once, however often the widget is enabled.
        if (_box != null)
            return;
        _box = GameObject.AddComponent<TouchBox>();
        _box.Pressed += touch =>
        {
            // Decided only at the press, so a drag that leaves the strip still changes the hue.
            // The gap counts as strip.
            _isOnStrip = FromScreen(touch.Position).Y < Field.Y;
            Pick(touch);
        };
        _box.Dragged += Pick;
    }

    private protected override void Draw(WidgetMesh mesh)
    {
        var (field, strip) = (Field, Strip);
        mesh.AddAcross(field, GlyphPage.Solid, Color, Pure(_hue) * Color);
        mesh.Add(field, GlyphPage.Solid, Color.Black * Color, Color.Clear);
        for (var sixth = 0; sixth < 6; sixth++)
        {
            var place = strip with { X = strip.X + strip.Width * sixth / 6, Width = strip.Width / 6 };
            mesh.AddAcross(place, GlyphPage.Solid, Pure(sixth / 6f) * Color, Pure((sixth + 1) / 6f) * Color);
        }
        DrawMark(mesh, field, new Vector2(_saturation, _brightness), MarkSize, Value);
        DrawMark(mesh, strip, new Vector2(_hue, 0.5f), StripHeight, Pure(_hue));
    }

    /// <summary>Draws the chosen colour in a white and a black frame, so that the marker is visible on any colour.</summary>
    private void DrawMark(WidgetMesh mesh, Rect area, Vector2 share, int height, Color color)
    {
        // Subtracting the mark's size keeps it inside the area at shares 0 and 1.
        var place = new Rect(
            area.X + (area.Width - MarkSize) * share.X, area.Y + (area.Height - height) * share.Y, MarkSize, height);
        foreach (var layer in (ReadOnlySpan<Color>)[Color.Black, Color.White, color])
        {
            mesh.Add(place, GlyphPage.Solid, layer * Color);
            place = new Rect(place.X + 2, place.Y + 2, place.Width - 4, place.Height - 4);
        }
    }

    private void Pick(Touch touch)
    {
        var (point, field) = (FromScreen(touch.Position), Field);
        var across = Math.Clamp((point.X - field.X) / field.Width, 0, 1);
        if (_isOnStrip)
            _hue = across;
        else
            (_saturation, _brightness) = (across, Math.Clamp((point.Y - field.Y) / field.Height, 0, 1));
        Changed();
        Picked?.Invoke(Value);
    }

    /// <summary>
    /// Each channel is a clamped ramp over six sixths: hue 1/6 gives 1, 1 and -1, clamped to yellow
    /// (1, 1, 0).
    /// </summary>
    private static Color Pure(float hue) => new(
        Math.Clamp(MathF.Abs(hue * 6 - 3) - 1, 0, 1),
        Math.Clamp(2 - MathF.Abs(hue * 6 - 2), 0, 1),
        Math.Clamp(2 - MathF.Abs(hue * 6 - 4), 0, 1));
}
