/*
 * Paints bats, ghasts, squids, withers, silverfish and the blaze, and hands them to the generator
 * as one set. Creatures with several variants have a method that takes a name and colours and
 * returns a skin, while the blaze has a single skin and its method is the paint callback itself.
 * Each callback fills the whole creature first and then repaints named boxes, with faces near the
 * end. Outlines that boxes cannot have, such as wing edges and insect legs, come from erasing
 * pixels by a formula.
 */
using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>The skins of creatures that fly, float or crawl.</summary>
internal static class DrifterSkins
{
    private const int Glow = 0xFFE066;

    public static void Make(AssetFolder assets) => SkinGenerator.Make(assets, "drifters",
    [
        Bat("Dusk", 0x5E5078, 0x40365A), Bat("Fruit", 0xB8763A, 0x3E3236), Bat("Pale", 0xE8E2DC, 0xD9A98F),
        Ghast("Lilac", 0xC9B5F0), Ghast("Mint", 0xA8E6CF), Ghast("Peach", 0xF9C4B0),
        Squid("Coral", 0xF07F62), Squid("Pearl", 0xEBDDE6), Squid("Violet", 0x9563C9),
        Wither("Autumn", 0xE8822E, 0x6E4E34), Wither("Frost", 0xDDE3D6, 0x5C6470),
        new(DrifterShapes.Blaze, "Ember", Blaze),
        Silverfish("Bright", 0xBFC9D6), Silverfish("Bronze", 0xB9955E), Silverfish("Pewter", 0x7B8494),
    ]);

    private static CreatureSkin Bat(string name, int fur, int membrane) => new(DrifterShapes.Bat, name, s =>
    {
        s.Fill(fur);
        s["body"].Front.Middle(4).Rows(1, -1).Shade(1.3);
        s.Fur(1.5);
        s["ear"].Front.Patch(0.5, 1, 2, 2.5, 0xE8A0A8);
        // Cuts the ear along a slope: at X = 3 the rows above 2 vanish, while columns up to X = 1
        // keep their full height.
        s["ear"].Where(texel => texel.Local.Y < texel.Local.X - 1).Erase();
        s["head"].Front.Eyes(0.5, 1.5, Gold).Folded.Draw(1.5, 3, "..1/.11/.../222/.3.", 0xE8A0A8, Ink, White);

        // The wings have fingers, between which their edge hangs in arcs.
        var wings = s["wing wingTip tail"].Fill(membrane);
        // The fingers repeat every 4 pixels, and so do the arcs cut below. The two numbers must
        // change together, or the points of the edge no longer match the fingers.
        wings.Stripes(texel => texel.Local.X, 4, 0.5).Shade(1.3);
        wings.Rows(0, 1).Fill(Of(fur, 0.85));
        // At the start of each 4 pixel cycle the sine is 0 and the membrane reaches down to Hem.
        // Halfway, at X % 4 = 2, it ends 2 pixels higher.
        wings.Where(texel => texel.Local.Y > Hem(texel) - 2 * Math.Sin(texel.Local.X % 4 / 4 * Math.PI)).Erase();

        // The wing's edge slopes: it reaches the bottom of the box where X equals the width, and
        // ends 4 pixels higher at X = 0 on a box 10 wide. The tail has a level edge at 6.
        static double Hem(SkinTexel texel) =>
            texel.Box.Name == "tail" ? 6 : texel.Box.Height - (texel.Box.Width - texel.Local.X) * 0.4;
    });

    /// <summary>The blaze is a flame among burning matches.</summary>
    private static void Blaze(SkinArea s)
    {
        s.Fill(Red);
        // Red stays above the zigzag, orange begins at it and the glow 2.5 pixels further down, so
        // the colours form nested flames.
        s["head"].Where(texel => texel.Local.Y > Tongue(texel)).Fill(Orange).Where(texel => texel.Local.Y > Tongue(texel) + 2.5)
            .Fill(Glow);
        s["head"].Front.Eyes(1.5, 4, Red).Folded.Draw(3, 6, "1./.1", Leather);
        // Each fill covers the upper part of the one before, which leaves one row each of glow,
        // orange and red at the match's head.
        s["stick"].Fill(Wood).Rows(0, 3).Fill(Red).Rows(0, 2).Fill(Orange).Rows(0, 1).Fill(Glow);

        // Falls from 2.66 to 0 and rises again within 2.67 pixels, so three tongues take about 8
        // pixels. Adding X and Z carries the zigzag on around the corners of the head.
        static double Tongue(SkinTexel texel) => 2 * Math.Abs((texel.Local.X + texel.Local.Z) % 2.67 - 1.33);
    }

    /// <summary>The ghast is half a ghost and half a jellyfish.</summary>
    private static CreatureSkin Ghast(string name, int body) => new(DrifterShapes.Ghast, name, s =>
    {
        s.Fill(body);
        s["body"].Rows(0, 4).Spots(4, 1.1).Shade(1.5);
        // The edge of the darker part waves between Y = 13.5 and 14.5, with one arch every 4
        // pixels.
        s["body"].Where(texel => texel.Local.Y > 13.5 + Math.Abs(Math.Sin((texel.Local.X + texel.Local.Z) * Math.PI / 4)))
            .Shade(0.8);
        s["tentacle"].Shade(0.85).Stripes(texel => texel.Local.Y, 3, 1).Shade(1.4);
        var face = s["body"].Front.Folded;
        face.Disc(4.5, 7.5, 2).Fill(0x35305C);
        face.Patch(3.5, 6.5, 1, 1, White).Patch(5, 8, 0.5, 0.5, White).Patch(1.5, 10, 2, 1, Mix(body, 0xF0647E, 0.5));
        // The disc's centre is at row 10, so keeping only the rows from 10 leaves an open mouth
        // with a flat top. The tongue fills it from row 11.
        face.Disc(8, 10, 1.8).Rows(10).Fill(0x35305C).Rows(11).Fill(0xF0788C);
    });

    private static CreatureSkin Squid(string name, int body) => new(DrifterShapes.Squid, name, s =>
    {
        s.Fill(body).Spots(3, 0.6).Shade(0.82);
        s["fin"].Fill(Of(body, 1.25));
        s["body"].Rows(9, 9.5).Shade(0.7);
        s["body"].Rows(9.5).Fill(Of(body, 1.2));
        s["tentacle"].Front.Fill(Of(body, 1.5)).Middle(1).Stripes(texel => texel.Local.Y, 2, 1).Shade(0.75);
        s["tentacle"].Rows(15).Shade(1.3);
        var face = s["body"].Front.Folded;
        face.Disc(2.8, 12.3, 2.3).Fill(White);
        face.Disc(3.2, 12.5, 1.4).Fill(Ink);
        // The glint lies within the pupil, so it has to be painted after it.
        face.Patch(2.5, 11.5, 0.5, 0.5, White).Patch(5.5, 14.5, 0.5, 1, Of(body, 0.5));
    });

    /// <summary>The wither is three pumpkins on a withered branch.</summary>
    private static CreatureSkin Wither(string name, int rind, int wood) => new(DrifterShapes.Wither, name, s =>
    {
        s.Fill(wood).Fur(3);
        s["rib"].Fill(0xC9A85C).Fur(3);
        s["stalk"].Fill(0x5C8A3C);
        s["head smallHead"].Fill(rind).Stripes(texel => texel.X, 4, 1).Shade(0.84);
        s["head"].Front.Folded.Draw(0.5, 1.5, "..1..../.111.../11211../12221../......1/......./11...../121.111/.122221/..11.11",
            0x5A2A14, Glow);
        s["smallHead"].Front.Folded.Draw(0.5, 1, ".11../1221./.11../...../1..../12.11/.1222/..111", 0x5A2A14, Glow);
    });

    private static CreatureSkin Silverfish(string name, int shell) => new(DrifterShapes.Silverfish, name, s =>
    {
        s.Fill(Of(shell, 1.2));
        s["body"].Depth(-1).Fill(Of(shell, 0.6));
        s["body"].Rows(-1).Fill(0x59C2C9);
        s["plate"].Scales(1.6).Rows(-1).Fill(0x59C2C9);
        s["plate"].Top.Depth(-1).Fill(Of(shell, 0.7));
        s["plate"].Top.Middle(1).Fill(0x59C2C9);
        s["feeler"].Fill(0x2F8F99).Stripes(texel => texel.Local.Z, 2, 1).Fill(0x59C2C9);
        s["face"].Front.Eyes(0, 1, 0x2F8F99).Folded.Patch(0, 2.5, 1, 0.5, 0xE8A0A8);
        s["face"].Front.Rows(2.5, 3).Middle(1).Fill(Ink);

        // These boxes are mostly erased. What remains of them are the legs.
        s["bristles"].Erase().Front.Where(IsLeg).Fill(0x2F8F99);

        // Keeps a slanting line at each side of the box. A pixel belongs to a leg if its distance
        // from the nearer side is within 0.6 of its height above the bottom: at height 1 that is a
        // distance between 0.4 and 1.6. Legs end at a height of 2.2.
        static bool IsLeg(SkinTexel texel)
        {
            var height = texel.Box.Height - texel.Local.Y;
            return height < 2.2 && Math.Abs(Math.Min(texel.Local.X, texel.Box.Width - texel.Local.X) - height) < 0.6;
        }
    });
}
