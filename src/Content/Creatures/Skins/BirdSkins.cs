/*
 * Builds the bird skins and passes them to SkinGenerator, which runs each painting lambda on a
 * fresh canvas. The lambdas fill the whole skin first, so that no texel is left unset, and then
 * add plumage and features. Many outlines are cut out of plain boxes with Erase, usually after the
 * colours, since a later Fill would close the holes.
 */
using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>The skins of birds.</summary>
internal static class BirdSkins
{
    private const int Beak = 0xF2B233;

    public static void Make(AssetFolder assets) => SkinGenerator.Make(assets, "birds",
    [
        Chicken("Alabaster", White, 0xDDDDE2), Chicken("Brown", 0xBE6E30, 0x6E3A20), Chicken("Speckled", 0x8C929C, Black),
        Ostrich("Black", 0x34333C, White, 0xEBB5A8), Ostrich("Brown", 0x8B7156, Cream, 0xCDB7A4),
        Ostrich("Slate", 0x555E70, White, 0x9FB4D1),
        Peacock("Blue", 0x2360CF, 0x2E9A5C, 0xC08A45), Peacock("Green", 0x1E9C80, 0x7FA83A, 0x2B5C8F),
        Peacock("White", White, 0xE6E6EA, Cream),
        HookHorror("Beetle", 0x3F6F7E), HookHorror("Cave", 0x6F5C86), HookHorror("Rust", 0x9A5532),
    ]);

    private static CreatureSkin Chicken(string name, int feathers, int tips) => new(BirdShapes.Chicken, name, s =>
    {
        s.Fill(feathers);
        s["tail"].Rows(2).Fill(tips);
        s["wing"].Where(texel => texel.Local.Y + texel.Local.Z > 6).Fill(tips);
        s["body wing tail"].Scales();
        // Cuts away the lower front corner along a slope: the wing ends at height 2.6 at its front
        // edge, but at 4.6 two pixels further back.
        s["wing"].Where(texel => texel.Local.Y - texel.Local.Z > 2.6).Erase();
        s["bill"].Fill(Beak).Rows(0.5).Shade(0.85);
        s["wattle comb"].Fill(Red);
        // In the top pixel row this leaves points one pixel long with gaps of half a pixel, the
        // first gap at Z 1 to 1.5.
        s["comb"].Rows(0, 1).Stripes(texel => texel.Local.Z + 0.5, 1.5, 0.5).Erase();
        s["head"].Front.Beads(0, 1);
        s["head"].Sides.Patch(0, 1, 0.5, 1, Ink);
        s["leg"].Fill(Beak);
        // The foot becomes a hole first, so the dots in the image stay transparent and only the
        // toes on the underside are seen.
        s["foot"].Erase().Bottom.Folded.Draw(0, 0, "..1/1.1/1.1/.11/..1/..1", Beak);
    });

    private static CreatureSkin Ostrich(string name, int feathers, int plumes, int hide) => new(BirdShapes.Ostriche, name, s =>
    {
        s.Fill(feathers).Scales(1.6, size: 2);
        s["plume ruff"].Fill(plumes).Stripes(texel => texel.Local.Y + texel.Local.X, 1.5, 0.5).Shade(0.9);
        s["head neck leg foot"].Fill(hide).Fur(0.7);
        s["leg"].Front.Stripes(texel => texel.Local.Y, 1, 0.5).Shade(0.88);
        s["foot"].Depth(0, 1).Fill(Gray).Middle(1).Shade(0.6);
        s["beak"].Fill(0xE8A868).Top.Folded.Patch(0.5, 1.5, 0.5, 0.5, Leather);
        s["head"].Top.Fill(Of(hide, 0.7));
        s["head"].Front.Eyes(0, 0.5, Ink);
        s["head"].Sides.Draw(0, 0, "2222/211./11../11..", White, Black);
    });

    private static CreatureSkin Peacock(string name, int body, int train, int wings) => new(BirdShapes.Peacock, name, s =>
    {
        s.Fill(body).Scales();
        s["wing"].Fill(wings).Stripes(texel => texel.Local.Z + texel.Local.Y, 1.5, 0.5).Shade(0.65);
        s["leg foot beak"].Fill(0xB5A48C);
        s["head"].Fill(body).Sides.Draw(0, 0.5, "1111./.221./.22../1111.", White, Ink);
        // Front and rear both measure X from the same edge, so the holes of the two faces line up.
        s["crest"].Erase().Draw(0, 0, "....11..../11..11..11/11..2...11/.2..2...2./..2.2..2../..2.2.2.../...222..../....2.....",
            body, Black);

        // Each tail feather narrows towards its quill, and ends in an eye.
        var feathers = s["feather"].Fill(train);
        feathers.Stripes(texel => texel.Local.Y + Math.Abs(Across(texel)), 1.5, 0.5).Shade(0.85);
        feathers.Middle(0.6).Fill(Of(train, 1.4));
        // The rings of the eye are painted from the largest to the smallest, because each disc
        // covers the middle of the one before.
        feathers.Where(texel => FromEye(texel) < 2.6).Fill(Mix(wings, Gold, 0.7));
        feathers.Where(texel => FromEye(texel) < 1.8).Fill(Mix(body, 0x3FE0D0, 0.6));
        feathers.Where(texel => FromEye(texel) < 1).Fill(Of(body, 0.6));
        // Above height 4 the tip is rounded to a radius of 4 around the eye; below it the sides
        // taper.
        feathers.Where(texel => texel.Local.Y < 4 ? FromEye(texel) > 4 : Math.Abs(Across(texel)) > HalfWidth(texel)).Erase();

        static double Across(SkinTexel texel) => texel.Local.X - texel.Box.Width / 2.0;
        static double FromEye(SkinTexel texel) => double.Hypot(Across(texel), texel.Local.Y - 4);
        // Falls from 4.5 at height 4 to 1 at the bottom of the box, which must be taller than 4
        // pixels.
        static double HalfWidth(SkinTexel texel) => 1 + 3.5 * (texel.Box.Height - texel.Local.Y) / (texel.Box.Height - 4);
    });

    private static CreatureSkin HookHorror(string name, int shell) => new(BirdShapes.HookHorror, name, s =>
    {
        s.Fill(shell).Scales(1.6, size: 2);
        s["horn"].Fill(Horn).Fur(0.8);
        s["chest"].Fill(Mix(shell, Cream, 0.85)).Stripes(texel => texel.Local.Y, 2, 0.5).Shade(0.8);
        s["head"].Fill(0xD9685A).Fur();
        s["eye"].Fill(White).Front.Folded.Patch(0.5, 0.5, 0.5, 1, Ink);
        s["plume"].Fill(Orange).Rows(0, 1.5).Fill(Yellow);
        // Rows keeps counting from the top of the box, so orange covers 3.5 to 5 and yellow the
        // rest.
        s["feather"].Fill(Of(shell, 1.3)).Rows(3.5).Fill(Orange).Rows(5).Fill(Yellow);
        // Cuts slits half a pixel wide every two pixels, which frays the lower ends.
        s["feather"].Where(texel => texel.Local.Y > 4.5 && texel.Local.Z % 2 < 0.5).Erase();
    });
}
