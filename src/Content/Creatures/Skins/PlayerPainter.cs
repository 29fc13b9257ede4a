/*
 * Paints a player's figure through a chain of calls. Each public method paints on the one SkinArea
 * given to the constructor and returns the painter, so the order of calls is the order of paint,
 * and later paint covers earlier paint. Body stores the skin tone that Grin, Hair and Shirt read.
 * Skin and close clothes go on head, body, arm and leg; hair volume, jackets, skirts and shoes
 * also use hat, coat, sleeve and gaiter. Row ranges leave out their end, and a limb has rows 0 to
 * 11.
 */
using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>
/// Ponytail and Braids have no arm of their own in Hair's switch and share its default shape;
/// FinishHair tells them apart. A new style also gets that default shape unless an arm is added for
/// it.
/// </summary>
internal enum HairStyle { Crop, Short, Parted, Spiky, Curly, Bob, Long, Ponytail, Braids }

/// <summary>
/// Paints the skin of a player's figure, from the body outward. Clothes that stand off the body are painted on its second
/// layer.
/// </summary>
internal sealed class PlayerPainter(SkinArea skin)
{
    /// <summary>
    /// Set by Body alone; before that it is 0, which would mix black into brows, collar and grin.
    /// </summary>
    private int _tone;

    /// <summary>Paints the bare figure with its face. This must come first.</summary>
    public PlayerPainter Body(int tone, int eyes, bool lashes = false)
    {
        _tone = tone;
        // Clears clothes and hair too, so a second call to Body starts the figure afresh.
        skin.Erase();
        skin["head body arm leg"].Fill(tone).Bottom.Shade(0.88);
        skin["arm"].Rows(11).Shade(0.94);
        skin["head"].Sides.Patch(4, 4, 1, 2, Of(tone, 0.86));
        var lips = Mix(tone, 0xC2504E, lashes ? 0.8 : 0.6);
        // Digits pick from the colour list, counting from 1, so 3 is the eye colour. The last
        // group lands on row 3 + 3 = 6 and holds the lips; Grin repaints columns 2 and 3 of that
        // same row.
        skin["head"].Front.Folded.Draw(0, 3, ".12./.13./.5.4/..76",
            White, Ink, eyes, Of(tone, 0.95), Mix(tone, 0xF0646E, lashes ? 0.3 : 0.1), lips, Mix(tone, lips, 0.2));
        if (lashes)
            skin["head"].Front.Folded.Draw(0, 3, "1", Of(tone, 0.45));
        return this;
    }

    public PlayerPainter Grin() => With(s => s["head"].Front.Folded.Draw(2, 6, "12", Of(_tone, 0.72), White));

    public PlayerPainter Hair(int color, HairStyle style)
    {
        // The numbers are lengths in rows for PaintHair, on the head and on the hat layer; the
        // strings are the masks for the front, one group per row. A volume of 0, as for Crop,
        // skips the hat layer.
        var (scalp, hairline, volume, fringe) = style switch
        {
            HairStyle.Crop => (3, "11111111/1......1", 0, ""),
            HairStyle.Short => (3, "11111111/11111111/1......1", 2, "11111111/1.11.1.1"),
            HairStyle.Parted => (3, "11111111/11111111/1......1", 3, "11111211/11111..1/11.....1"),
            HairStyle.Spiky => (3, "11111111/11111111/1......1", 2, "12112121/1.1.11.1/..1....."),
            HairStyle.Curly => (4, "11111111/11111111/1......1", 4, "11111111/11111111/1......1/1......1"),
            HairStyle.Bob => (7, "11111111/11111111/1......1", 7,
                "11111111/11211211/1......1/1......1/1......1/1......1/1......1"),
            HairStyle.Long => (8, "11111111/111..111/1......1", 8,
                "11122111/111..111/1......1/1......1/1......1/1......1/1......1/1......1"),
            _ => (5, "11111111/11111111/1......1", 5, "11111211/1111...1/1......1/1......1/1......1"),
        };
        // Row 2 lies just above the eyes, which Body starts at row 3.
        skin["head"].Front.Folded.Patch(1, 2, 2, 1, Mix(_tone, Of(color, 0.8), 0.6));
        PaintHair(skin["head"], color, scalp, hairline);
        if (volume > 0)
            PaintHair(skin["hat"], color, volume, fringe);
        FinishHair(color, style);
        return this;
    }

    /// <summary>
    /// Part of the beard goes on the hat layer, over what Hair has left there, so Beard belongs
    /// after Hair.
    /// </summary>
    public PlayerPainter Beard(int color)
    {
        skin["head"].Front.Folded.Draw(0, 5, "1.../111./1111", color);
        skin["head"].Sides.Draw(0, 3, "...1/..11/1111/1111/111.", color);
        skin["head"].Bottom.Depth(0, 4).Fill(color);
        skin["hat"].Front.Folded.Draw(0, 6, "11../.111", Of(color, 1.08));
        return this;
    }

    public PlayerPainter Moustache(int color) => With(s => s["hat"].Front.Folded.Draw(1, 5, ".11/1..", color));

    public PlayerPainter Glasses(int frame) => With(s =>
    {
        s["hat"].Front.Folded.Draw(0, 2, ".11./1..1/1.../.11.", frame);
        s["hat"].Sides.Patch(0, 3, 4, 1, frame);
    });

    public PlayerPainter Sunglasses(int lens = Ink) => With(s =>
    {
        s["hat"].Front.Draw(0, 3, "12111211/.11..11.", lens, Of(lens, 1.45));
        s["hat"].Sides.Patch(0, 3, 4, 1, lens);
    });

    /// <param name="color">The colour of the cloth.</param>
    /// <param name="sleeves">How far the sleeves reach down the arms, of 12 pixels.</param>
    public PlayerPainter Shirt(int color, int sleeves = 4)
    {
        skin["body"].Fill(color).Smooth(2);
        skin["body"].Front.Folded.Draw(0, 0, "..21/...2/..../..../..../2.../2...", _tone, Of(color, 0.86));
        skin["body"].Rear.Draw(1, 6, "1...../.1..../....../...11.", Of(color, 0.9));
        // With sleeves at 4, rows 0 to 3 take the cloth and row 3 is darkened as a cuff. At 0 the
        // range is empty and the arm stays bare; Math.Max then keeps the cuff from asking for row
        // -1.
        skin["arm"].Rows(0, sleeves).Fill(color).Rows(Math.Max(0, sleeves - 1)).Shade(0.86);
        return this;
    }

    /// <summary>
    /// Goes after Shirt, which repaints the whole body, and takes the same sleeve length; a larger
    /// one would put stripes on the bare arm.
    /// </summary>
    public PlayerPainter Striped(int color, int sleeves = 4) => With(s =>
    {
        s["body"].Around.Rows(2, 11).Stripes(texel => texel.Local.Y, 2, 1).Fill(color);
        s["arm"].Around.Rows(1, sleeves).Stripes(texel => texel.Local.Y, 2, 1).Fill(color);
    });

    public PlayerPainter Plaid(int sleeves) => With(s =>
    {
        // Plaid only darkens, so the cloth must already have its colour. Texels where the two sets
        // of lines cross are shaded twice.
        foreach (var cloth in (SkinArea[])[s["body"].Rows(1), s["arm"].Rows(0, sleeves)])
        {
            cloth.Stripes(texel => texel.Local.Y + 1, 3, 1).Shade(0.72);
            // On the front X varies while Z stays the same, and on the sides it is the reverse, so
            // the sum gives upright lines on both.
            cloth.Stripes(texel => (int)texel.Local.X + (int)texel.Local.Z + 2, 3, 1).Shade(0.72);
        }
    });

    /// <param name="color">The colour of the cloth.</param>
    /// <param name="length">How far the trousers reach down the legs, of 12 pixels.</param>
    public PlayerPainter Trousers(int color, int length = 12)
    {
        // The waistband takes the last row of the body, so a Shirt painted afterwards would hide
        // it.
        skin["body"].Rows(11).Fill(Of(color, 0.88));
        var legs = skin["leg"].Rows(0, length).Fill(color);
        legs.Outer.Rect(2, 0, 1, 12).Shade(0.88);
        legs.Front.Rect(1, 4, 2, 2).Shade(1.1);
        // Darkens the texels within 0.9 of the figure's middle, where the legs meet.
        legs.Where(texel => Math.Abs(texel.Place.X) < 0.9).Shade(0.88);
        legs.Rows(length - 1).Shade(0.88);
        return this;
    }

    /// <summary>
    /// The cloth is on the gaiter layer, with a darker copy on the leg beneath. That copy replaces
    /// trousers or socks down to the given length: Nova's skirt of 4 ends where her socks begin, at
    /// row 4.
    /// </summary>
    public PlayerPainter Skirt(int color, int length = 5)
    {
        skin["leg"].Rows(0, length).Fill(Of(color, 0.8));
        skin["coat"].Around.Rows(10).Fill(color);
        var cloth = skin["gaiter"].Around.Rows(0, length).Fill(color);
        cloth.Stripes(texel => (int)texel.Local.X + (int)texel.Local.Z, 2, 1).Shade(0.88);
        cloth.Rows(length - 1).Shade(1.3);
        return this;
    }

    public PlayerPainter Shoes(int color, int height = 2, int? sole = null)
    {
        skin["leg"].Rows(12 - height).Fill(color);
        skin["gaiter"].Rows(12 - height).Fill(color).Rows(11).Fill(sole ?? Of(color, 0.62));
        // Stops short of the sole: a height of 3 lightens rows 9 and 10, and a height of 1 gives a
        // rectangle without rows.
        skin["gaiter"].Front.Rect(1, 12 - height, 2, height - 1).Shade(1.2);
        return this;
    }

    public PlayerPainter Socks(int color, int from) => With(s => s["leg"].Rows(from).Fill(color));

    /// <summary>
    /// Belongs after Shirt and Jacket, as a sleeve of 10 rows would cover row 9, the edge of the
    /// glove.
    /// </summary>
    public PlayerPainter Gloves(int color) => With(s => s["arm"].Rows(9).Fill(color).Rows(9, 10).Shade(0.8));

    /// <summary>
    /// Jacket and Skirt also fill row 10 of the coat, so the belt has to follow them.
    /// </summary>
    public PlayerPainter Belt(int color = Leather, int buckle = Gold) =>
        With(s => s["coat"].Around.Rows(10, 11).Fill(color).Front.Middle(2).Fill(buckle));

    /// <param name="color">The colour of the cloth.</param>
    /// <param name="opening">The width of the gap in front, through which the shirt is seen.</param>
    /// <param name="sleeves">How far the sleeves reach down the arms, of 12 pixels; 0 for a waistcoat.</param>
    /// <param name="tails">How far the jacket reaches down the legs.</param>
    public PlayerPainter Jacket(int color, int opening = 2, int sleeves = 10, int tails = 0)
    {
        // Without tails the coat ends with row 10; with tails it also takes row 11 and so meets
        // the cloth on the legs.
        skin["coat"].Rows(0, tails > 0 ? 12 : 11).Around.Fill(color).Rows(10, 11).Shade(0.86);
        skin["coat"].Top.Fill(color);
        // Shades two columns more than the gap, so one dark column is left on each side once the
        // gap is erased: an opening of 2 shades 4 columns and clears the middle 2.
        skin["coat"].Front.Middle(opening + 2).Rows(0, 5).Shade(0.8);
        skin["coat"].Front.Folded.Patch(0, 8, 2, 1, Of(color, 0.76));
        skin["coat"].Front.Middle(opening).Erase();
        skin["coat"].Front.Middle(opening + 2).Rows(0, 1).Erase();
        skin["sleeve"].Rows(0, sleeves).Fill(color).Rows(Math.Max(0, sleeves - 1)).Shade(0.8);
        skin["arm"].Rows(0, sleeves).Fill(Of(color, 0.8));
        // Leaves out texels that have Z at or below 0 and X within 1 of the middle, so the tails
        // stay open there.
        skin["gaiter"].Around.Rows(0, tails).Where(texel => texel.Place.Z > 0 || Math.Abs(texel.Place.X) > 1).Fill(color);
        return this;
    }

    /// <summary>
    /// Calls Shirt, so a shirt or print painted earlier is lost.
    /// </summary>
    public PlayerPainter Hoodie(int color) => Shirt(color, sleeves: 11).With(s =>
    {
        s["coat"].Rear.Folded.Draw(0, 0, "1111/.122/..11", Of(color, 0.8), Of(color, 0.62));
        s["coat"].Front.Folded.Draw(0, 0, ".11./..2./..2./..../..../..../..../..11/.111/.111", Of(color, 0.84), White);
    });

    public PlayerPainter Dungarees(int color) => Trousers(color).With(s =>
    {
        s["coat"].Around.Rows(8).Fill(color);
        s["coat"].Front.Folded.Draw(0, 0, ".1../.1../.1../.211/.111/.113/.113/.111", color, Gold, Of(color, 0.8));
        s["coat"].Rear.Folded.Draw(0, 0, ".1../.1../..1./..1./...1/...1/..11/.111", color);
    });

    public PlayerPainter Scarf(int color) => With(s =>
    {
        s["coat"].Around.Rows(0, 2).Fill(color);
        s["coat"].Front.Draw(5, 2, "11/22/11/22/1.", color, Of(color, 1.4));
    });

    /// <summary>Covers the hair with a hat down to a row of the head, and paints a band along its edge.</summary>
    public PlayerPainter Hat(int color, int band, int rows = 2) => With(s =>
    {
        // Replaces the hair volume in these rows, so Hair comes first. Lower rows keep their hair,
        // such as a ponytail that starts at row 3.
        s["hat"].Rows(0, rows).Fill(color).Rim(0.93);
        s["hat"].Around.Rows(rows - 1, rows).Fill(band);
    });

    /// <summary>Covers the whole head with a hood, except for some rows of the face.</summary>
    public PlayerPainter Hood(int color, int from, int to) =>
        With(s => s["hat"].Fill(color).Rim(0.88).Front.Rect(1, from, 6, to - from).Erase());

    /// <summary>Draws a small image on the chest.</summary>
    public PlayerPainter Print(int x, int y, string image, params int[] colors) =>
        With(s => s["body"].Front.Draw(x, y, image, colors));

    /// <summary>Paints something that only this figure wears.</summary>
    public PlayerPainter With(Action<SkinArea> paint)
    {
        paint(skin);
        return this;
    }

    private static void PaintHair(SkinArea head, int color, int length, string front)
    {
        // A length of 3 covers 6 rows of the rear and 3 of the sides, or 5 where Z is above 5. The
        // front is not filled, because the mask drawn below decides where hair shows there.
        SkinArea[] areas =
        [
            head.Top,
            head.Rear.Rows(0, length + 3),
            head.Sides.Where(texel => texel.Local.Y < length + (texel.Local.Z > 5 ? 2 : 0)),
        ];
        foreach (var area in areas)
            area.Fill(color).Fur(2);
        head.Front.Draw(0, 0, front, color, Of(color, 0.8));
        head.Top.Draw(1, 1, "11.11/1....", Of(color, 1.16));
    }

    /// <summary>
    /// Runs after PaintHair, whose fill would cover these details. Long, Ponytail and Braids also
    /// paint on the coat, so a Jacket put on after Hair would hide those strands.
    /// </summary>
    private void FinishHair(int color, HairStyle style)
    {
        var dark = Of(color, 0.8);
        switch (style)
        {
            case HairStyle.Curly:
                skin["hat"].Checks(1).Shade(1.1);
                break;
            case HairStyle.Long:
                skin["coat"].Rear.Draw(0, 0, "11211211/12112121/.121121./.1.12.1.", color, dark);
                skin["coat"].Front.Folded.Draw(0, 0, "11/12/1.", color, dark);
                break;
            case HairStyle.Ponytail:
                skin["hat"].Rear.Draw(3, 3, "33/12/21/12/21", color, dark, Pink);
                skin["coat"].Rear.Draw(3, 0, "12/21/12/.1", color, dark);
                break;
            case HairStyle.Braids:
                skin["hat"].Front.Folded.Draw(0, 3, "2/1/2/1/2", color, dark);
                skin["coat"].Front.Folded.Draw(0, 0, "12/21/12/21/33/1.", color, dark, Red);
                break;
        }
    }
}
