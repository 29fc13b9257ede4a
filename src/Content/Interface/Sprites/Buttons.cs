/*
 * Lists the sprites of buttons, tabs, steps and switches. Plain buttons come from Plate as raised
 * or sunk faces, Tab changes the corners of a plate, and Step, Switch and SignButton paint on the
 * canvas themselves once the sprite is drawn.
 */
using SkiaSharp;
using static Quorvanel.Content.Plate;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Buttons with the sprites that they show while they are pressed, tabs and switches.</summary>
internal static class Buttons
{
    /// <summary>
    /// Must stay above All: static fields are set from top to bottom, and All reads this colour
    /// while it is built. Below it, the entries would get the default colour, transparent black.
    /// </summary>
    private static readonly SKColor _neutral = Rim.Darker(0.12f);

    public static readonly SpriteArt[] All =
    [
        Raised("Panel4A", Blue),
        Sunk("Panel3A", Blue),
        Raised("Panel4", Green.Darker(0.16f)),
        Sunk("Panel10", Green.Darker(0.16f)),
        Raised("Panel7A", _neutral),
        Sunk("Panel8A", _neutral),
        Sunk("Panel13A", _neutral),
        Raised("Panel27A", _neutral),
        Sunk("Panel26A", _neutral),
        Sunk("Panel27", _neutral),
        Sunk("Panel26", _neutral),
        Raised("PanelGreen", Green.Darker(0.3f)),
        Raised("PanelGreen2", Green),
        Raised("PanelRed", Red),
        Sunk("PanelRedPressed", Red),
        Raised("Btn2", _neutral),
        Flat("Btn3", Night.Faint(0.92f), Night.Faint(0.92f), Rim, 4),

        // Small buttons and chips.
        Flat("PanelGreenBgThin", Green.Darker(0.12f), Green.Darker(0.25f), Green.Lighter(0.25f), 2, 6),
        Raised("PanelGreenBgThin3", Green),
        Flat("PanelRedBgThin", Red.Lighter(0.06f), Red.Darker(0.15f), Red.Lighter(0.35f), 2),

        // Tabs. The selected one is lit.
        Raised("Btn1On", Blue),
        Sunk("Btn1Off", _neutral),
        Tab("TabBtnOn", Blue, [10, 10, 0, 0]),
        Tab("TabBtnOff", _neutral.Darker(0.3f), [10, 10, 0, 0]),
        Tab("TabBtnDisabled", Night, [10, 10, 0, 0]),
        Tab("TabBtnLA", Blue, [10, 0, 0, 0]),
        Tab("TabBtnLD", _neutral.Darker(0.3f), [10, 0, 0, 0]),
        Tab("TabBtnRA", Blue, [0, 10, 0, 0]),
        Tab("TabBtnRD", _neutral.Darker(0.3f), [0, 10, 0, 0]),
        Step("Panel19", Night, notch: false, point: true),
        Step("Panel19A", Blue.Darker(0.2f), notch: false, point: true),
        Step("Panel20", Night, notch: true, point: true),
        Step("Panel20A", Blue.Darker(0.2f), notch: true, point: true),
        Step("Panel21", Night, notch: true, point: false),
        Step("Panel21A", Blue.Darker(0.2f), notch: true, point: false),

        Switch("Radio1Off", 136, 57, on: false),
        Switch("Radio1On", 136, 57, on: true),
        Switch("Radio2Off", 82, 48, on: false),
        Switch("Radio2On", 82, 48, on: true),
        Switch("Radio2Btn", 82, 48, on: true),

        SignButton("BtnAdd", Green, "M30 16V40M18 28H42"),
        SignButton("BtnDel", Red, "M18 28H42"),
    ];

    /// <summary>
    /// Copies the plate with a value for each corner, as tabs differ in which ones are rounded; the
    /// last two are 0 in all entries above.
    /// </summary>
    private static SpriteArt Tab(string name, SKColor color, float[] corners) =>
        (Of(color.Lighter(0.08f), color.Darker(0.1f), color.Lighter(0.25f), 2) with { Corners = corners }).ToSprite(name);

    /// <summary>A step in a row of steps. Each points into the next one, which lies under its point.</summary>
    private static SpriteArt Step(string name, SKColor color, bool notch, bool point) => new(name, 96, 80, canvas =>
    {
        // The border keeps 42 units at each side. The notch reaches to 38 and the point begins at
        // 58, so the 12 units between hold only straight edges and can stretch.
        using var paint = new SKPaint { IsAntialias = true, Color = color, StrokeWidth = 3, StrokeJoin = SKStrokeJoin.Round };
        var right = point ? "H58L94 40L58 78" : "H84Q94 2 94 12V68Q94 78 84 78";
        var left = notch ? "H2L38 40L2 2" : "H12Q2 78 2 68V12Q2 2 12 2";
        // The outline runs clockwise: the right part ends on the lower edge and the left part
        // leads back. The start must equal its last point, (2, 2) with a notch or (12, 2) without,
        // or Z would add an edge along the top.
        using var shape = SKPath.ParseSvgPathData($"M{(notch ? 2 : 12)} 2{right}{left}Z");
        canvas.DrawPath(shape, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.Color = color.Lerp(Mist, 0.35f);
        canvas.DrawPath(shape, paint);
    })
    { Border = new Border(42, 0, 42, 0) };

    private static SpriteArt Switch(string name, int width, int height, bool on) => new(name, width, height, canvas =>
    {
        const float edge = 3;
        var color = on ? Green : Depth;
        var radius = height / 2f;
        using var paint = new SKPaint { IsAntialias = true, Color = on ? Green.Darker(0.45f) : Steel };
        canvas.DrawRoundRect(0, 0, width, height, radius, radius, paint);
        paint.Color = color;
        // The radius shrinks by as much as the capsule is inset, which keeps the rim 3 units wide
        // around the ends too.
        canvas.DrawRoundRect(edge, edge, width - 2 * edge, height - 2 * edge, radius - edge, radius - edge, paint);

        var knob = on ? width - radius : radius;
        paint.Color = (on ? White : Steel).Darker(0.4f);
        // This darker disc lies 2.5 units lower than the knob painted over it and shows below it
        // as a shadow.
        canvas.DrawCircle(knob, radius + 1.5f, radius - 2 * edge - 0.5f, paint);
        paint.Color = on ? White : Mist;
        canvas.DrawCircle(knob, radius - 1, radius - 2 * edge - 0.5f, paint);

        paint.Color = on ? White : Steel;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = height / 11f;
        paint.StrokeCap = SKStrokeCap.Round;
        // The sign stands in the middle of the part that the knob leaves free. At 136 by 57 that
        // is 39.5 when on, with the knob at 107.5, and 96.5 when off, with the knob at 28.5.
        var sign = (on ? width - height : width + height) / 2f;
        if (on)
            canvas.DrawLine(sign, radius - height / 7f, sign, radius + height / 7f, paint);
        else
            canvas.DrawCircle(sign, radius, height / 7f, paint);
    });

    private static SpriteArt SignButton(string name, SKColor color, string sign)
    {
        var face = RaisedFace(color);
        return new SpriteArt(name, 60, 56, canvas =>
        {
            face.Draw(canvas, 60, 56);
            using var paint = new SKPaint
            {
                IsAntialias = true, Color = Ink.Faint(0.45f), StrokeWidth = 11, Style = SKPaintStyle.Stroke,
                StrokeCap = SKStrokeCap.Round,
            };
            using var path = SKPath.ParseSvgPathData(sign);
            // Comes after the face, so that only the sign moves: its middle goes from y = 28 to
            // 25.
            canvas.Translate(0, -3);
            // The path is drawn 11 wide in ink and then 7 wide in white, which leaves an edge of 2
            // units around the sign.
            canvas.DrawPath(path, paint);
            paint.Color = White;
            paint.StrokeWidth = 7;
            canvas.DrawPath(path, paint);
        })
        { Border = face.Border };
    }
}
