using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>Paints markings that suit every breed of dogs. Each one covers those before it.</summary>
internal sealed class DogPainter(SkinArea skin)
{
    private const string Legs = "frontLeg hindLeg";
    private const string Muzzle = "snout jowl jaw";

    private readonly SkinArea _face = skin["head"].Front;

    /// <summary>The distance from the top of the head to the eyes, which stand just above the snout.</summary>
    private double EyeRow => Math.Clamp(Math.Round(2 * (skin["snout"].Highest - _face.Highest)) / 2 - 1.5, 1, 2.5);

    private double EyeColumn => _face.BoxWidth >= 7 ? 1 : 0.5;

    public DogPainter Coat(int color) => With(s => s.Fill(color));

    /// <summary>Paints a stripe from the snout up between the eyes.</summary>
    public DogPainter Blaze(int color, double width = 1) => With(s =>
    {
        _face.Middle(width).Fill(color);
        _face.Rows(EyeRow + 1).Middle(width + 1).Fill(color);
        s["head"].Top.Middle(width).Depth(0, 2).Fill(color);
        s["snout"].Top.Middle(width + 1).Fill(color);
    });

    public DogPainter Snout(int color) => With(s => s[Muzzle].Fill(color));

    public DogPainter Cheeks(int color) => With(s =>
    {
        s["head"].Rows(EyeRow + 2).Depth(0, 2.5).Fill(color);
        s.Optional("cheek").Fill(color);
    });

    /// <summary>Darkens the fur around the eyes and all over the snout.</summary>
    public DogPainter Mask(int color) => Snout(color).With(_ =>
    {
        _face.Folded.Rect(EyeColumn - 0.5, EyeRow - 0.5, 2.5, 2.5).Fill(color);
        _face.Rows(EyeRow + 1.5).Middle(4).Fill(color);
    });

    public DogPainter Brows(int color) => With(_ => _face.Folded.Patch(EyeColumn + 0.5, EyeRow - 1, 1, 0.5, color));

    public DogPainter Wrinkles() =>
        With(_ => _face.Rows(0.5, EyeRow).Middle(3).Stripes(texel => texel.Local.Y + 0.5, 1, 0.5).Shade(0.78));

    public DogPainter Ears(int color) => With(s => s["ear earTip"].Fill(color));

    /// <summary>Colours the inside of ears that stand.</summary>
    public DogPainter InnerEars(int color = 0xEBA7A0) =>
        With(s => s["ear"].Front.Where(texel => Math.Abs(texel.Local.X - texel.Box.Width / 2f) < texel.Box.Width / 2f - 0.5)
            .Fill(color));

    /// <summary>Colours the throat and the front of the chest.</summary>
    public DogPainter Bib(int color, double width = 4) => With(s =>
    {
        s["chest neck"].Where(texel => texel.Normal.Z < -0.5).Middle(width).Fill(color);
        s["chest"].Under.Middle(width).Fill(color);
        s.Optional("ruff").Fill(color);
    });

    public DogPainter Belly(int color, double height = 1.5) => With(s => s["chest body"].Where(texel =>
        texel.Box.Height - texel.Local.Y < height + Ragged(texel.Place.Z)).Fill(color));

    /// <summary>Colours the back from behind the shoulders, and the flanks down to a depth.</summary>
    public DogPainter Saddle(int color, double depth, double from = -2.5) => With(s =>
    {
        s["chest body"].Z(from).Where(texel => texel.Local.Y < depth + Ragged(texel.Place.Z)).Fill(color);
        s.Optional("tail").Fill(color);
    });

    /// <summary>Colours the legs from the ground up to a height.</summary>
    public DogPainter Socks(int color, double height) => With(s =>
    {
        s[Legs].Where(texel => CreatureShape.Ground - texel.Place.Y < height + Ragged(texel.Place.Z + texel.Place.X)).Fill(color);
        s.Optional("paw").Fill(color);
    });

    public DogPainter TailTip(int color) => With(s => s["tailTip"].Fill(color));

    public DogPainter With(Action<SkinArea> paint)
    {
        paint(skin);
        return this;
    }

    /// <summary>Adds what every dog has: the texture of its fur, its face and its collar.</summary>
    public void Finish(int collar, int iris = Hazel, int nose = Ink, bool pants = false)
    {
        skin.Fur();
        skin.Optional("paw").Front.Rows(0.5).Stripes(texel => texel.Local.X + 0.5, 1, 0.5).Shade(0.8);
        _face.Eyes(EyeColumn, EyeRow, iris);
        var snout = skin["snout"];
        var noseWidth = Math.Min(2, snout.BoxWidth - 1);
        snout.Rows(0, 1).Depth(0, 0.5).Middle(noseWidth).Fill(nose).Top.Shade(1.25);
        snout.Around.Rows(-1, -0.5).Depth(0, 2.5).Shade(0.55);
        if (pants)
            snout.Front.Rows(-0.5).Middle(1).Fill(0xF0788C);
        skin["collar"].Fill(collar).Around.Stripes(texel => texel.Local.X + texel.Local.Z, 2, 0.5).Shade(1.35);
        skin.Optional("tag").Fill(Gold);
    }

    /// <summary>Returns an offset of half a pixel or none, which makes the edge of a marking uneven.</summary>
    private static double Ragged(float along) => (int)MathF.Floor(along) % 2 == 0 ? 0.5 : 0;
}
