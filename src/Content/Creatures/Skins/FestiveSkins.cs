/*
 * Paints the Christmas creatures: Santa on foot and in his sleigh, elves, reindeer and trees.
 * Santa and Deer hold the painting that several skins share, so the sleigh uses both, and Wrap
 * paints the presents of the sleigh and of the trees. Each callback lays down base colours first
 * and details after them. Zigzag and wavy edges come from small formulas on a pixel's place in its
 * box.
 */
using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>
/// The skins of creatures that players can win at Christmas. The sleigh is so large that it needs no half pixels.
/// </summary>
internal static class FestiveSkins
{
    private const int Tone = 0xF5C6A4, Scarlet = 0xCF332F;

    public static void Make(AssetFolder assets) => SkinGenerator.Make(assets, "festive",
    [
        SantaMan("Classic", Scarlet), SantaMan("Frost", Blue),
        new(FestiveShapes.Santa, "Classic", Sleigh, Fineness: 1),
        Elf("Holly", Green, Scarlet), Elf("Icicle", Sky, Navy), Elf("Poppy", Scarlet, Green),
        Reindeer("Chestnut", 0x96633A, Scarlet), Reindeer("Gray", 0x8C8478, Ink), Reindeer("Snow", 0xE8E4DC, 0xD98C8C),
        Tree("Classic", 0x2F8548, Gold), Tree("Snowy", 0x3E7F7A, White), Tree("Tinsel", 0xD5DDE6, Purple),
    ]);

    private static CreatureSkin SantaMan(string name, int suit) => new(HumanoidShapes.SantaMan, name, s =>
    {
        Santa(s, suit);
        s["bib"].Middle(2).Fill(White);
        s["toe"].Fill(Black);
    });

    /// <summary>
    /// Fills the entire creature with the suit colour, so it must run before anything else is
    /// painted. SantaMan and Sleigh both start with it.
    /// </summary>
    private static void Santa(SkinArea s, int suit)
    {
        s.Fill(suit).Smooth();
        s["belly coat"].Depth(0, 3).Middle(2).Fill(White);
        s["belly"].Rows(-2).Fill(White).Fur();
        s["belly"].Rows(3, 5).Fill(Black);
        // The inner black area is one pixel smaller than the gold on every side, which leaves a
        // frame as the buckle. It relies on the belt being painted already.
        s["belly"].Front.Middle(4).Rows(2, 6).Fill(Gold).Middle(2).Rows(3, 5).Fill(Black);
        s["arm"].Rows(7).Fill(White).Rows(9).Fill(0x2F6E3E);
        // The boots cover all but the top row of the white, which remains as a fur edge.
        s["leg"].Rows(-5).Fill(White).Rows(-4).Fill(Black);
        // The head turns white all over as hair, and the next step cuts the face out of it.
        s["head beard brim bobble"].Fill(White).Fur(1.3);
        s["head"].Front.Rect(1, 0, 6, 6).Fill(Tone).Folded
            .Patch(1, 2, 2, 1, Silver).Patch(2, 3, 1, 1, Ink).Patch(1, 4, 1, 1, 0xF0948C).Patch(3, 4, 1, 1, 0xE8736E);
        s["beard"].Front.Patch(3, 1, 2, 1, 0xB5505A);
        // Trims the beard to a point around X = 4: at Y = 6 it spans X = 1 to 7, at Y = 8 only 3
        // to 5.
        s["beard"].Where(texel => Math.Abs(texel.Local.X - 4) > 9 - texel.Local.Y).Erase();
    }

    /// <summary>
    /// Santa goes first because he fills everything. Deer paints only boxes that it names, and
    /// shares no box name with Santa, so neither spoils the other.
    /// </summary>
    private static void Sleigh(SkinArea s)
    {
        Santa(s, Scarlet);
        Deer(s, 0x96633A, Scarlet);
        s["side"].Fill(0xA8262A).Where(texel => texel.Local.Y < 1).Fill(Gold);
        s["side"].Sides.Y(12, 13).Stripes(texel => texel.Place.Z, 4, 2).Fill(Gold);
        s["floor shaft"].Fill(Wood).Fur(2);
        s["runner"].Fill(Gold);
        s["rein"].Fill(Leather);
        s["sack"].Fill(0xB08C58).Fur(2);
        s["sack"].Y(0, 1).Fill(Yellow);
        Wrap(s["present"], Green, Yellow);
        Wrap(s["parcel"], Blue, White);
    }

    private static CreatureSkin Reindeer(string name, int coat, int nose) => new(FestiveShapes.Reindeer, name, s =>
    {
        Deer(s, coat, nose);
        s["blanket"].Fill(0x2F8548).Rows(4.5, 5.5).Fill(Gold);
        s["blanket"].Sides.Draw(2.5, 1, "..11../1.11.1/.1111./.1111./1.11.1/..11..", White);
    });

    /// <summary>
    /// Leaves the blanket and the sleigh's own boxes to its callers. A new box of the deer needs a
    /// fill here, since Reindeer has no fill for the whole creature.
    /// </summary>
    private static void Deer(SkinArea s, int coat, int nose)
    {
        s["body neck face deerEar thigh shin"].Fill(coat);
        s["body"].Rows(-2).Fill(Mix(coat, Cream, 0.7));
        s["fluff muzzle tail"].Fill(Cream);
        s["body neck face thigh shin fluff"].Fur();
        s["shin"].Rows(-2).Fill(0x40342E);
        s["antler"].Fill(0xD9BF8C);
        s["nose"].Fill(nose);
        s["harness"].Fill(Scarlet).Checks(1).Stripes(texel => texel.Local.Y, 2, 1).Fill(Gold);
        s["face"].Front.Folded.Patch(0, 1, 1, 2, White).Patch(1, 1, 1, 2, Ink);
    }

    private static CreatureSkin Elf(string name, int suit, int trim) => new(HumanoidShapes.Elf, name, s =>
    {
        s.Fill(suit).Smooth();
        s["head nose ear"].Fill(Tone);
        // Hair covers the top row all around, and reaches down to row 5 only towards the back,
        // where Z is above 3.5.
        s["head"].Where(texel => texel.Local.Y < 1 || texel.Local.Z > 3.5 && texel.Local.Y < 5).Fill(0xCB6A2A).Fur(2);
        s["head"].Front.Eyes(0.5, 1.5, Green).Folded.Patch(0, 3.5, 1, 1, 0xF0948C).Draw(1.5, 4.5, "1../.11", 0xA8484E);
        s["brim"].Fill(trim);
        s["bell"].Fill(Gold);
        s["body"].Where(texel => texel.Local.Y < 1 + Zigzag(texel)).Fill(trim);
        s["body"].Front.Middle(1).Rows(3, 6).Stripes(texel => texel.Local.Y, 1.5, 1).Fill(Gold);
        s["skirt"].Rows(0, 1).Fill(Black).Front.Middle(2).Fill(Gold);
        s["skirt"].Where(texel => texel.Local.Y > 3.5 + Zigzag(texel)).Erase();
        s["arm"].Rows(6).Fill(White).Rows(7).Fill(Tone);
        s["leg"].Fill(White).Stripes(texel => texel.Local.Y, 2, 1).Fill(trim);

        // Swings between 1.5 and 0 every 2 pixels, so the collar is 1 to 2.5 pixels deep and the
        // skirt ends between 3.5 and 5. The sum of X and Z keeps the points going around corners.
        static double Zigzag(SkinTexel texel) => 1.5 * Math.Abs((texel.Local.X + texel.Local.Z) % 2 - 1);
    });

    private static CreatureSkin Tree(string name, int needles, int garland) => new(FestiveShapes.Tree, name, s =>
    {
        s.Fill(needles).Scales(2, size: 2);
        s["branch"].Rows(-3).Shade(1.14);
        s["branch"].Where(texel => Math.Abs(texel.Local.Y - Swag(texel)) < 0.5).Fill(garland);
        // Cuts the lower edge into needles: up to 1.5 pixels vanish where X is even, and nothing
        // where it is odd.
        s["branch"].Where(texel => texel.Box.Height - texel.Local.Y < 1.5 * Math.Abs(texel.Local.X % 2 - 1)).Erase();
        s["trunk"].Fill(Leather).Fur(3);
        s["pot"].Fill(0xB5583A).Rows(0, 1.5).Shade(1.2);
        s["bauble"].Fill(Scarlet).Patch(0.5, 0.5, 0.5, 0.5, White);
        s["ball"].Fill(Yellow).Patch(0.5, 0.5, 0.5, 0.5, White);
        s["candy"].Erase().Draw(0, 0, ".1221./221122/11..11/22..22/....11/....22/....11/....22/....11/....22", White, Scarlet);
        s["starCore"].Fill(Yellow);
        // Everything is erased first, so that only the drawn star remains, on the front and the
        // back of its box.
        s["star"].Erase().Where(texel => Math.Abs(texel.Normal.Z) > 0.5).Folded.Draw(0, 0,
            "......1/......1/.....11/.....11/1111111/.111121/..11121/...1111/...1132/..11111/..1111./.111.../.11....", Yellow,
                Ink, Gold);
        Wrap(s["present"], Scarlet, Yellow);
        Wrap(s["parcel"], Blue, White);
        Wrap(s["gift"], Purple, Lime);

        // The garland hangs lowest in the middle. On a box 12 high it is at Y = 7 at both ends and
        // at 8.5 halfway.
        static double Swag(SkinTexel texel) => texel.Box.Height - 5 + 1.5 * Math.Sin(texel.Local.X / texel.Box.Width * Math.PI);
    });

    private static void Wrap(SkinArea present, int paper, int ribbon)
    {
        present.Fill(paper).Middle(1).Fill(ribbon);
        // This is the second ribbon, which crosses the first one on top. Dividing by 2f keeps it
        // centred for odd depths: at a depth of 5 it covers Z from 2 to 3.
        present.Where(texel => Math.Abs(texel.Local.Z - texel.Box.Depth / 2f) < 0.5).Fill(ribbon);
    }
}
