/*
 * Builds the reptile skins: each species method returns a CreatureSkin whose delegate paints one
 * shape in the colours passed to it. A delegate fills the whole area first, then adds markings and
 * scales, and paints eyes, claws, beak or teeth after the scales so that these keep flat colours.
 * Baryonyx and Massospondylus leave the first part to Dinosaur and paint over its result; Citipati
 * and Komodo do all of it themselves.
 */
using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>The skins of the dinosaurs and the lizard.</summary>
internal static class ReptileSkins
{
    public static void Make(AssetFolder assets) => SkinGenerator.Make(assets, "reptiles",
    [
        Baryonyx("Marsh", 0x4F9460, Orange), Baryonyx("River", 0x4D7FB3, Yellow), Baryonyx("Rust", 0xB5603A, Teal),
        Citipati("Azure", 0x3B78C9, Red), Citipati("Desert", 0xCF9F5C, Teal), Citipati("Raven", 0x3C3A4A, Yellow),
        Massospondylus("Clay", 0xD19250, 0x8A4C2A), Massospondylus("Fern", 0x7FAE56, 0x3F6E3E),
        Massospondylus("Plum", 0x9A7FB8, 0x54407E),
        Komodo("Dust", 0x857A5E), Komodo("Moss", 0x62824C), Komodo("Slate", 0x5C6472),
    ]);

    private static CreatureSkin Baryonyx(string name, int hide, int accent) => new(ReptileShapes.Baryonyx, name, s =>
    {
        Dinosaur(s, hide, Of(hide, 0.66), accent);
        s["crest"].Fill(accent);
        // Erased first so that the gaps stay clear: of every 1.5 along the edge, 0.75 is tooth.
        s["teeth"].Erase().Around.Stripes(texel => texel.Local.X + texel.Local.Z, 1.5, 0.75).Fill(White);
        s["jaw"].Top.Fill(0xC9606A);
        s["head"].Sides.Draw(0.5, 0.5, "33333/11211/11211/.121.", Yellow, Ink, Of(hide, 0.55));
    });

    private static CreatureSkin Massospondylus(string name, int hide, int marks) => new(ReptileShapes.Massospondylus, name, s =>
    {
        // Passing the hide colour for the stripes as well makes them vanish; the spots below take
        // their place.
        Dinosaur(s, hide, hide, marks);
        s["throat"].Depth(0, 1).Fill(Mix(hide, Cream, 0.75));
        s["body neck throat tail leg"].Rows(0, -3).Spots(4.5, 1.2).Fill(marks);
        s["head"].Sides.Draw(0.5, 0.5, ".11./2211/2311/2211", White, Ink, Silver);
        s["head"].Front.Folded.Patch(0, 0.5, 0.5, 1, Ink);
    });

    private static CreatureSkin Citipati(string name, int feathers, int accent) => new(ReptileShapes.Citipati, name, s =>
    {
        s.Fill(feathers);
        s["body neck tail"].Rows(-1.5).Fill(Cream);
        // Subtracting the distance from the middle bends the stripes into chevrons.
        s["fan"].Stripes(texel => texel.Local.Z - Math.Abs(texel.Place.X), 4, 1.5).Fill(White);
        s["fan"].Z(36).Fill(accent);
        s["wing"].Rows(3).Fill(White).Rows(4).Fill(accent);
        // Comes before legs, beak and head are filled, so those fills replace the scaled colour.
        s.Scales(1.3);
        s["leg foot"].Fill(0xC9A86A).Stripes(texel => texel.Local.Y, 1, 0.5).Shade(0.88);
        s["foot"].Depth(0, 0.5).Fill(Black);
        s["beak"].Fill(Yellow).Rows(2.5, 3).Shade(0.5);
        s["head"].Fill(Of(feathers, 1.35)).Rows(1).Depth(0, 1.5).Fill(Yellow).Sides.Rows(3.5, 4).Shade(0.5);
        s["head"].Sides.Draw(2, 0.5, "221/231/221", White, Ink, Silver);
        s["wattle crest"].Fill(accent);
        s["crest"].Disc(3, 4, 2.2).Shade(1.3);
        // Keeps a disc of radius 3.9 around Z 3.5 and Y 4, which rounds off the crest.
        s["crest"].Where(texel => double.Hypot(texel.Local.Z - 3.5, texel.Local.Y - 4) > 3.9).Erase();
    });

    private static CreatureSkin Komodo(string name, int hide) => new(ReptileShapes.Komodo, name, s =>
    {
        s.Fill(hide);
        s["body neck tail"].Spots(1.8, 0.35).Fill(Of(hide, 1.35));
        s["tail"].Stripes(texel => texel.Local.Z, 4, 1.5).Shade(0.75);
        s["body neck"].Rows(-1.5).Fill(Mix(hide, Cream, 0.55));
        s["jaw"].Fill(Mix(hide, Cream, 0.55)).Top.Fill(0xC9606A);
        s.Scales();
        s["foot"].Depth(0, 1).Stripes(texel => texel.Local.X, 1.25, 0.5).Fill(Horn);
        s["saddle"].Fill(0x7A4026).Rim(0.8);
        s["skull"].Rows(-1).Fill(Mix(hide, Cream, 0.55));
        s["eye"].Fill(Yellow).Around.Draw(0, 0, ".1/.1", Ink);
        s["head"].Front.Folded.Patch(0.5, 0.5, 0.5, 0.5, Ink);
        s["head"].Sides.Rows(1.5).Fill(Of(hide, 0.5));
        // Cleared first, so that only the thin drawn line is left.
        s["tongue"].Erase().Folded.Draw(0, 0, "1../1../.1./.1./..1/..1/..1/..1/..1/..1", 0xF2C14E);
    });

    /// <summary>Paints a striped back, a pale belly and a row of spines.</summary>
    private static void Dinosaur(SkinArea s, int hide, int stripes, int spines)
    {
        s.Fill(hide);
        // Adding a quarter of Y to Z slants the stripes. Between 0.55 and 0.75 of the height the
        // plain hide stays visible, above the pale belly.
        s["body neck tail"].Where(texel => texel.Local.Y < texel.Box.Height * 0.55)
            .Stripes(texel => texel.Place.Z + texel.Local.Y * 0.25, 5, 1.5).Fill(stripes);
        s["body neck tail"].Where(texel => texel.Local.Y > texel.Box.Height * 0.75).Fill(Mix(hide, Cream, 0.75));
        s["jaw"].Fill(Mix(hide, Cream, 0.75));
        s.Scales(0.7);
        s["claw"].Fill(Horn);
        s["foot"].Depth(0, 1).Rows(0.5).Stripes(texel => texel.Local.X, 1.5, 1).Fill(Horn);
        s["snout"].Top.Folded.Patch(0.5, 0.5, 0.5, 1, Ink);
        // Cuts a zigzag that repeats every 2 along Z. At Z 0 the limit is 2 * 1 - 0.3 = 1.7, so
        // texels with Y below 1.7 are erased; at Z 1 it is -0.3, and the spine keeps its full
        // height.
        s["spines"].Fill(spines).Where(texel => texel.Local.Y < 2 * Math.Abs(texel.Local.Z % 2 - 1) - 0.3).Erase();
    }
}
