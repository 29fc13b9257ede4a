/*
 * Builds the farm and forest animal skins in their colour variants and passes them to
 * SkinGenerator. Each factory method pairs a shape and a name with a painting lambda, which runs
 * only when the skin is turned into pixels. The lambda first fills the whole skin, because a texel
 * left unset makes SkinCanvas.Finish throw, and then layers markings, fur and details. Later calls
 * cover or shade earlier ones, so the order of lines decides what stays visible. Choosing calls
 * such as Front or Rows narrow the area for the rest of a chain, while painting calls return the
 * area they were given.
 */
using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>The skins of the animals of farm and forest.</summary>
internal static class AnimalSkins
{
    private const int Rose = 0xF2A9A6, Hoof = 0x4A3C36;

    /// <summary>
    /// The name follows the shape's name in the output path, so two skins of one shape must not
    /// share a name.
    /// </summary>
    public static void Make(AssetFolder assets) => SkinGenerator.Make(assets, "animals",
    [
        Wolf("Ash", 0x868C98, White), Wolf("Black", 0x3B3B46, Gray), Wolf("Snow", 0xE6E9EE, White),
        Wolf("Timber", 0x8B6F50, Cream),
        Pig("Blush", Rose, Rose), Pig("Ginger", 0xC9793D, 0xC9793D), Pig("Spotted", 0xF3C3B8, Black),
        Cow("BlackPied", White, Black), Cow("Jersey", 0xC5935A, 0xA97440), Cow("RedPied", White, 0xA4522C),
        Horse("Bay", 0x96562C, 0x2F2A2E, Blue), Horse("Black", 0x38363F, Ink, Red),
        Horse("Dapple", 0xD5D8DE, Gray, Purple, spots: 0xA9AFBA),
        Horse("Mule", 0x8A7B6C, 0x3E3630, Green, isMule: true), Horse("Palomino", 0xE0B166, Cream, Teal),
        Ocelot("Golden", 0xE8B55C, 0x4A3020), Ocelot("Midnight", 0x3D3C48, 0x26252E), Ocelot("Snow", 0xE3E1DC, 0x666A74),
        Spider("Cross", 0x7A5236, Cream), Spider("Jewel", 0x3B5FA8, Yellow), Spider("Redback", 0x38353F, Red),
        Turtle("Green", 0x86B85A, 0x8A6234), Turtle("Pond", 0x4F7F4C, 0x39563A), Turtle("Sand", 0xC9B074, 0xC98A36),
        Hedgehog("Brown", 0x6B4A30, 0xE6C79A), Hedgehog("Pepper", 0x55535C, White), Hedgehog("Sandy", 0xB98B54, Cream),
    ]);

    private static CreatureSkin Wolf(string name, int coat, int light) => new(AnimalShapes.Wolf, name, s =>
    {
        s.Fill(coat);
        s["body chest"].Y(0, 12.5).Middle(4).Shade(0.78);
        s["body chest"].Y(15.5).Fill(light);
        // The remainder shifts the stripes by one pixel on every other row, which breaks them into
        // tufts: at Z 0.25 a texel is shaded in row 14, but not in row 15, where the measure is
        // 1.25.
        s["chest"].Stripes(texel => texel.Place.Z + (int)texel.Place.Y % 2, 3, 1).Shade(0.9);
        s["leg"].Rows(5).Fill(light);
        s["tail"].Rows(6).Shade(0.55);
        s["head"].Rows(3.5).Depth(0, 3).Fill(light);
        s["snout"].Rows(1).Fill(light);
        s.Fur(1.4);
        s["ear"].Shade(0.8).Front.Patch(0.5, 0.5, 1, 1.5, Rose);
        // Eyes returns the unfolded area, so Folded is needed again to mirror the brow. At two
        // texels per pixel, its last character lands half a pixel lower and nearer the middle,
        // which gives a frown.
        s["head"].Front.Eyes(0.5, 1.5, Gold).Folded.Draw(0.5, 1, "111./...1", Of(coat, 0.55));
        s["snout"].Rows(0, 1).Depth(0, 0.5).Middle(2).Fill(Ink);
        s["snout"].Around.Rows(2, 2.5).Depth(0, 3).Fill(Black).Sides.Patch(0.5, 2, 0.5, 0.5, White);
    });

    private static CreatureSkin Pig(string name, int coat, int spots) => new(AnimalShapes.Pig, name, s =>
    {
        s.Fill(coat);
        // Spots scales the radius by 0.7 to 1.2, so these are 1.4 to 2.4 pixels in radius. If both
        // colours are equal, as for Ginger, they disappear into the coat.
        s["body"].Spots(6, 2).Fill(spots);
        s["body"].Y(16.5).Shade(1.12);
        s["ear"].Fill(Of(spots, 0.88));
        s.Fur(0.5);
        s["leg"].Rows(5).Fill(Hoof).Front.Middle(1).Shade(0.6);
        s["snout"].Fill(0xE88A8E).Front.Shade(1.12).Folded.Patch(0.5, 1, 1, 1, 0x8E3F4A);
        s["head"].Front.Eyes(1, 2, Blue).Folded.Patch(0.5, 4.5, 1, 1, Mix(coat, Red, 0.25))
            .Draw(2, 7, "1.../.111", Of(coat, 0.6));
    });

    private static CreatureSkin Cow(string name, int coat, int patches) => new(AnimalShapes.Cow, name, s =>
    {
        s.Fill(coat);
        // Seed 3 also uses 4 and 5 for the position of a spot, so it shares no seed with the
        // default, which uses 0 to 2.
        s["body"].Spots(7, 2.7, seed: 3).Fill(patches);
        s["head ear"].Fill(patches);
        // This restores a blaze of the coat colour, so it must follow the line that covers the
        // whole head with the patch colour.
        s["head"].Middle(2).Depth(0, 3).Fill(coat);
        s["tail"].Rows(3).Fill(Of(patches, 0.8));
        s.Fur(0.7);
        s["leg"].Rows(10.5).Fill(Hoof).Front.Middle(1).Shade(0.6);
        s["udder"].Fill(Rose);
        s["horn"].Fill(Horn).Rows(0, 1).Shade(0.7);
        s["ear"].Front.Patch(0.5, 0.5, 2, 1, Rose);
        s["muzzle"].Fill(Rose).Front.Folded.Patch(1, 0.5, 1, 1, 0x8E4F52).Patch(1.5, 2.5, 2, 0.5, 0xC97C7E);
        s["head"].Front.Folded.Draw(0.5, 2, "1111/1231/1221/1221", White, Ink, White);
    });

    private static CreatureSkin Horse(string name, int coat, int hair, int blanket, int? spots = null, bool isMule = false) =>
        new(AnimalShapes.Horse, name, s =>
        {
            s.Fill(coat);
            // Without a spot colour the spots are filled with the coat, which changes nothing
            // because no shading has been applied yet.
            s["body neck leg"].Spots(3, 0.8).Fill(spots ?? coat);
            s["body"].Rows(8.5).Shade(1.08);
            s["shin"].Rows(3).Fill(isMule ? hair : White);
            s["head mouthTop"].Top.Middle(1).Fill(isMule ? coat : White);
            s["mouthTop mouthBottom"].Depth(0, 2).Fill(isMule ? Cream : Of(coat, 0.6));
            s.Fur(0.6);
            // The new fill removes the light fur painted above, so the hair gets only the stronger
            // strokes.
            s["mane forelock tail"].Fill(hair).Fur(2.5);
            s["hoof"].Fill(Hoof);
            s["head"].Sides.Draw(1.5, 1, "221/231/221", White, Ink, Silver);
            s["mouthTop"].Front.Folded.Patch(0.5, 0.5, 1, 1, Ink);
            s["saddle bridle strap rein pack"].Fill(0x5E3A22).Rim(0.85);
            s["pack"].Fill(Wood).Rim(0.8).Sides.Patch(0, 2.5, 6, 0.5, Leather).Patch(2.5, 2, 1, 1.5, Gold);
            s["bit stirrup"].Fill(Silver);
            s["blanket"].Fill(blanket).Rows(4.5, 5.5).Fill(Gold);
            // The shape holds both pairs of ears, and box names match whole, so "ear" does not
            // select "muleEar". Erasing comes last because an earlier hole in the pack would be
            // filled again by the lines that paint it.
            s[isMule ? "ear" : "muleEar pack"].Erase();
        });

    private static CreatureSkin Ocelot(string name, int coat, int spots) => new(AnimalShapes.Ocelot, name, s =>
    {
        s.Fill(coat);
        s["body"].Y(19).Fill(Of(coat, 1.55));
        s["body leg"].Spots(2.6, 0.85).Fill(spots);
        // The same spacing and seed give the same cells and random numbers as the line above, so
        // these smaller spots fall near the centres of the dark ones and turn them into rings. The
        // legs are left out and keep solid spots.
        s["body"].Spots(2.6, 0.35).Fill(Of(coat, 0.8));
        s["tail tailTip"].Stripes(texel => texel.Local.Y, 2, 1).Fill(spots);
        s["leg"].Rows(-1).Fill(Of(coat, 1.55));
        s["head"].Top.Folded.Patch(1.5, 0, 0.5, 4, spots);
        s["head"].Sides.Draw(0.5, 2, "111.../...111/....../.111..", spots);
        s["head"].Front.Folded.Draw(0.5, 0, "..3/..3/121/121", Lime, Ink, spots).Patch(0, 2.5, 1, 0.5, White)
            .Patch(0, 3.5, 1, 0.5, White);
        s["ear"].Front.Patch(0.5, 0.5, 1, 1, Rose);
        s["snout"].Fill(White).Front.Folded.Draw(0.5, 0, ".1/../.2/2.", 0xE8808A, Gray);
    });

    private static CreatureSkin Spider(string name, int coat, int mark) => new(AnimalShapes.Spider, name, s =>
    {
        s.Fill(coat);
        s["neck"].Shade(0.75);
        s["leg"].Stripes(texel => texel.Local.X + 3, 5, 1).Fill(mark);
        // Folded measures from the nearer edge, so every row is read from the outside towards the
        // middle and only half of the mark is written.
        s["body"].Top.Folded.Draw(2, 1.5,
            ".....1/....11/.....1/....../....11/....11/.11111/111111/.11111/....11/....11/....11/...111/....11/.....1", mark);
        s["body"].Sides.Spots(4, 0.8).Fill(mark);
        s.Fur(2);
        s["fang"].Fill(Of(coat, 0.7)).Rows(2).Fill(White);
        s["head"].Front.Folded.Draw(0.5, 0.5, "...32../...22../32...../22.111./..11111/..13221/..12221/..12221/...111.", White,
            Ink, Silver);
    });

    private static CreatureSkin Turtle(string name, int hide, int shell) => new(AnimalShapes.Turtle, name, s =>
    {
        s.Fill(hide).Scales(0.8);
        s["shell dome"].Fill(Of(shell, 0.72));
        // The leading slash makes an empty first row, which leaves the dark base visible above the
        // plates, just as the dots leave seams between them.
        s["shell"].Around.Draw(0, 0, "/.1111.1111.1111/.1221.1221.1221/.1221.1221.1221/.1111.1111.1111", shell, Of(shell, 1.3));
        s["shell"].Top.Checks(2).Fill(shell);
        // The second Rect is still measured from the corner of the face, not of the first one: 1.5
        // to 3.5 lies centred in 0.5 to 4.5 and leaves a border one pixel wide.
        s["dome"].Top.Rect(0.5, 0.5, 4, 4).Fill(shell).Rect(1.5, 1.5, 2, 2).Shade(1.3);
        s["rim"].Fill(Of(shell, 1.3)).Checks(1.5).Shade(0.8);
        s["belly"].Fill(Cream);
        s["leg"].Front.Draw(0, 3.5, "1.1.", Horn);
        s["head"].Fill(hide).Rows(2).Fill(Of(hide, 1.3));
        s["head"].Front.Beads(0, 0.5).Folded.Draw(0, 2, "1../.11", Of(hide, 0.5));
        // Continues the front eyes around the corner; both cover heights 0.5 to 1.5, so they must
        // be moved together.
        s["head"].Sides.Patch(0, 0.5, 0.5, 1, Ink);
    });

    private static CreatureSkin Hedgehog(string name, int spikes, int fur) => new(AnimalShapes.Hedgehog, name, s =>
    {
        s.Fill(fur).Fur(0.7);
        s["back"].Fill(Of(spikes, 0.8)).Fur(3);
        s["spike"].Fill(spikes).Rows(0, 1).Fill(Mix(spikes, Cream, 0.7));
        // Starts the spikes 1.5 pixels behind the front edge, so that a strip of fur remains above
        // the face.
        s["head"].Top.Depth(1.5).Fill(spikes);
        s["ear foot"].Fill(0xD99A88);
        s["nose"].Fill(Ink);
        s["head"].Front.Beads(0.5, 1).Folded.Patch(0, 2.5, 1, 0.5, Rose);
    });
}
