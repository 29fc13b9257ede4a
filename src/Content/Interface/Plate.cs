using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// The shape of panels, buttons and frames: a rounded face with a rim, lit from above. The sprite can be stretched, because
/// its gradient lies in the part that stretches.
/// </summary>
internal sealed record Plate
{
    private const int Middle = 12;

    /// <summary>The radii of the corners: top left, top right, bottom right, bottom left.</summary>
    public float[] Corners { get; init; } = [10, 10, 10, 10];

    public SKColor Top { get; init; }
    public SKColor Bottom { get; init; }
    public SKColor Rim { get; init; }
    public float RimWidth { get; init; }

    /// <summary>The height of the darker edge on which a raised button stands.</summary>
    public int Lip { get; init; }

    /// <summary>The height of the shadow that the upper edge casts into a sunken plate.</summary>
    public int Shadow { get; init; }

    public Border Border
    {
        get
        {
            var side = (int)MathF.Ceiling(MathF.Max(Corners.Max(), RimWidth)) + 2;
            return new Border(side, side + Lip, side, side + Shadow);
        }
    }

    /// <summary>The face of a raised button.</summary>
    public static Plate RaisedFace(SKColor color) => new() { Top = color.Lighter(0.1f), Bottom = color.Darker(0.06f), Lip = 6 };

    public static SpriteArt Raised(string name, SKColor color) => RaisedFace(color).ToSprite(name);

    /// <summary>A pressed button, or a recess in a panel.</summary>
    public static SpriteArt Sunk(string name, SKColor color) =>
        (Of(color.Darker(0.42f), color.Darker(0.3f), color, 1.5f) with { Shadow = 5 }).ToSprite(name);

    /// <summary>A flat plate, neither raised nor sunken.</summary>
    public static Plate Of(SKColor top, SKColor bottom, SKColor rim, float rimWidth, float corner = 10) =>
        new() { Corners = Even(corner), Top = top, Bottom = bottom, Rim = rim, RimWidth = rimWidth };

    public static SpriteArt Flat(string name, SKColor top, SKColor bottom, SKColor rim, float rimWidth = 2, float corner = 8) =>
        Of(top, bottom, rim, rimWidth, corner).ToSprite(name);

    /// <summary>A rim without a face.</summary>
    public static SpriteArt Frame(string name, SKColor rim, float width, float corner) =>
        Flat(name, Tones.Clear, Tones.Clear, rim, width, corner);

    public static float[] Even(float corner) => [corner, corner, corner, corner];

    public SpriteArt ToSprite(string name)
    {
        var (width, height) = (Border.Left + Middle + Border.Right, Border.Top + Middle + Border.Bottom);
        return new SpriteArt(name, width, height, canvas => Draw(canvas, width, height)) { Border = Border };
    }

    public void Draw(SKCanvas canvas, float width, float height)
    {
        using var paint = new SKPaint { IsAntialias = true };
        var face = new SKRect(0, 0, width, height - Lip);
        if (Lip > 0)
        {
            paint.Color = Bottom.Darker(0.45f);
            using var edge = Round(new SKRect(0, 0, width, height), 0);
            canvas.DrawRoundRect(edge, paint);
        }

        using var outer = Round(face, 0);
        using (var shade = SKShader.CreateLinearGradient(new SKPoint(0, Border.Top), new SKPoint(0, height - Border.Bottom),
            [Top, Bottom], SKShaderTileMode.Clamp))
        {
            paint.Shader = shade;
            canvas.DrawRoundRect(outer, paint);
            paint.Shader = null;
        }

        canvas.Save();
        canvas.ClipRoundRect(outer, antialias: true);
        if (Shadow > 0)
        {
            paint.Color = Tones.Depth.Faint(0.35f);
            canvas.DrawRect(0, 0, width, Shadow, paint);
        }
        else if (Lip > 0)
        {
            paint.Color = Tones.White.Faint(0.28f);
            canvas.DrawRect(0, 0, width, 2, paint);
        }
        canvas.Restore();

        if (RimWidth > 0)
        {
            paint.Color = Rim;
            using var inner = Round(face, RimWidth);
            canvas.DrawRoundRectDifference(outer, inner, paint);
        }
    }

    private SKRoundRect Round(SKRect area, float inset)
    {
        area.Inflate(-inset, -inset);
        var shape = new SKRoundRect();
        shape.SetRectRadii(area, [.. Corners.Select(corner => MathF.Max(corner - inset, 0))
            .Select(radius => new SKPoint(radius, radius))]);
        return shape;
    }
}
