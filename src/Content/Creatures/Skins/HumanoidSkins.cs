/*
 * Paints villagers, zombies, skeletons, endermen and iron golems, and hands them to the generator
 * as one set. The four villagers are callbacks that call Villager for the common body and then add
 * the clothes of their trade. Zombie and ZombieVillager build on Undead in the same way. The other
 * methods take a name and colours and paint their creature alone. The shared methods fill the
 * whole skin, so they have to run before the details.
 */
using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>The skins of villagers, of the undead and of two giants.</summary>
internal static class HumanoidSkins
{
    private const int Bone = 0xEFE8D4, Glow = 0xFFD95A;

    public static void Make(AssetFolder assets) => SkinGenerator.Make(assets, "humanoids",
    [
        new(HumanoidShapes.Villager, "farmer", Farmer),
        new(HumanoidShapes.Villager, "librarian", Librarian),
        new(HumanoidShapes.Villager, "priest", Priest),
        new(HumanoidShapes.Villager, "smith", Smith),
        Zombie("Clerk", 0xA9BF96, 0x6B5A78), Zombie("Frozen", 0xA9C6DE, 0x8E3B3B), Zombie("Swamp", 0x8FA35C, 0x7A6240),
        ZombieVillager("Farmhand", 0xA9BF96, 0x9A6A3F), ZombieVillager("Miller", 0xB7A9C9, 0xCFC6B0),
        Skeleton("Bleached", Bone, Red), Skeleton("Gilded", 0xE8C35A, Purple), Skeleton("Mossy", 0xBFC9A0, Teal),
        Enderman("Dusk", 0x4257B4, Glow), Enderman("Ember", 0x9A4456, 0xFFAE5A), Enderman("Forest", 0x35806F, 0xC9F58A),
        IronGolem("Boiler", 0x7D8CA0, 0xC98A3C), IronGolem("Copper", 0xC47B4A, 0x56B3A0), IronGolem("Stove", 0x4B4E58, Silver),
    ]);

    private static void Farmer(SkinArea s)
    {
        Villager(s, 0xE8B88C, hair: 0x8A5A2E, robe: 0xC9533F);
        s["robe arm"].Stripes(texel => texel.Local.Y, 2, 0.5).Shade(0.75);
        // Fills the robe from row 7 as trousers. The next step adds the straps and the bib in the
        // same colour, so that they join up.
        s["robe"].Rows(7).Fill(Denim).Fur(0.6);
        s["robe"].Front.Folded.Patch(1.5, 0, 1, 7, Denim).Patch(1.5, 4, 3, 3, Denim).Patch(1.5, 4, 1, 1, Gold);
        // The upper rows of the head become a straw hat, and its band is painted after the scales
        // to stay smooth.
        s["head"].Rows(0, 2.5).Fill(0xE8CB74).Scales(1.5).Rows(1.5, 2).Fill(Red);
    }

    private static void Librarian(SkinArea s)
    {
        Villager(s, 0xF3CBA8, hair: Silver, robe: 0x2F7A72);
        s["robe"].Front.Middle(2).Rows(0, 11).Fill(White).Folded.Draw(3, 0.5, "1./11/1.", Red);
        // Puts the skin colour back over the hair on top, which leaves a bald crown. The tone must
        // match the one passed to Villager.
        s["head"].Top.Depth(0, 6).Middle(6).Fill(0xF3CBA8);
        s["head"].Front.Folded.Draw(0.5, 3.5, ".1111../1....1./1....11/1....1./1....1./.1111..", Gold);
        s["hands"].Middle(5).Fill(0x9A2F2F).Front.Fill(Cream);
    }

    private static void Priest(SkinArea s)
    {
        Villager(s, 0xB57C52, hair: 0x35292A, robe: White);
        s["robe"].Front.Folded.Patch(1.5, 0, 1.5, 16, Gold).Patch(1.5, 14, 1.5, 0.5, Red);
        s["robe"].Rows(0, 1.5).Fill(Gold);
        s["head"].Rows(0, 2).Fill(0xB53730).Rows(1.5).Fill(Gold);
    }

    private static void Smith(SkinArea s)
    {
        Villager(s, 0xD9A070, hair: 0xB5501F, robe: 0x6C7687);
        s["robe"].Front.Middle(6).Rows(2, 17).Fill(0x5E3A22).Fur().Rect(2.5, 12, 3, 2.5).Shade(0.7);
        s["head"].Rows(8).Depth(0, 4).Fill(0xB5501F).Fur(2);
        s["head"].Around.Rows(1.5, 2.5).Fill(Black);
    }

    /// <summary>
    /// Paints what all villagers have. It starts by filling everything with the robe colour, so
    /// callers must add their own details afterwards.
    /// </summary>
    private static void Villager(SkinArea s, int tone, int hair, int robe)
    {
        // The folds start at row 11, just below the belt.
        s.Fill(robe).Stripes(texel => texel.Local.X + texel.Local.Z, 3, 0.5).Rows(11).Shade(0.88);
        s["robe"].Rows(-1).Shade(0.75);
        s["robe"].Rows(10, 11).Fill(Leather);
        s["leg"].Fill(0x5A5048).Rows(10).Fill(0x3E2E24);
        s["hands"].Middle(4).Fill(tone).Middle(0.6).Shade(0.8);
        // Hair covers the top 2 rows all around. Further back than Z = 2.5 it hangs lower the
        // deeper it gets: at Z = 5 it reaches row 6.
        s["head"].Fill(tone).Where(texel => texel.Local.Y < 2 || texel.Local.Y < 2 + texel.Local.Z * 0.8 && texel.Local.Z > 2.5)
            .Fill(hair).Fur(2);
        s["nose"].Fill(Mix(tone, Red, 0.18));
        s["head"].Front.Eyes(1.5, 4.5, Blue).Folded
            .Draw(1, 3, ".111/1...", hair).Patch(0.5, 6.5, 1.5, 1, Mix(tone, Red, 0.3))
            .Draw(1, 7.5, "1...../.11111/..1111", hair);
    }

    private static CreatureSkin Zombie(string name, int tone, int suit) => new(HumanoidShapes.Zombie, name, s =>
    {
        Undead(s, tone, suit, eyeRow: 2.5);
        s["body"].Front.Folded.Draw(2, 0, "1111/1112/.112/.112/..12/..12/..12/...2/...2", White, Red);
        // Undead has erased the hat, and this fill brings its top 2 rows back as hair. The
        // remainder by 3 then changes from column to column, so the strands end at different
        // heights, the shortest at 0.6.
        s["hat"].Rows(0, 2).Fill(0x40343E).Fur(2).Where(texel => texel.Local.Y > 0.6 + (texel.X / 2 * 7 % 3) * 0.7).Erase();
    });

    private static CreatureSkin ZombieVillager(string name, int tone, int smock) => new(HumanoidShapes.ZombieVillager, name, s =>
    {
        Undead(s, tone, smock, eyeRow: 3.5);
        s["nose"].Fill(Of(tone, 0.88));
        s["body"].Rows(8, 9).Fill(0xC9A85C).Checks(0.5).Shade(0.8);
        s["head"].Rows(0, 2.5).Fill(0xC9A85C).Scales(2).Rows(1.5, 2).Fill(Leather);
    });

    /// <summary>Paints an undead creature in rags, with stitches and one eye larger than the other.</summary>
    private static void Undead(SkinArea s, int tone, int cloth, double eyeRow)
    {
        s.Fill(tone).Spots(4, 0.7).Shade(0.88);
        s["hat"].Erase();
        s["body"].Fill(cloth).Fur().Rect(0.5, 8.5, 2, 2).Fill(Of(cloth, 1.4)).Checks(0.5).Shade(0.85);
        // The remainder makes the sleeves ragged: X = 1 gives 5 % 3 = 2 and an end at 7.2, X = 2
        // gives 6.6 and X = 3 gives 6. The trousers below use the same pattern, starting from 7.5.
        s["arm"].Where(texel => texel.Local.Y < 6 + texel.X * 5 % 3 * 0.6).Fill(cloth).Fur();
        s["leg"].Where(texel => texel.Local.Y < 7.5 + texel.X * 5 % 3 * 0.6).Fill(Of(cloth, 0.62)).Fur();
        s["leg"].Rows(10.5).Fill(0x3E2E24);
        var face = s["head"].Front;
        // The face isn't folded, since its two eyes differ. Here a dark socket comes first, then
        // the eyeball within it and the pupil on top. The other eye is smaller and sits a little
        // lower.
        face.Disc(2, eyeRow + 1, 1.9).Shade(0.7).Disc(2, eyeRow + 1, 1.4).Fill(0xFBF6D8).Patch(2, eyeRow + 0.5, 1, 1, Ink);
        face.Disc(6, eyeRow + 1.25, 1.3).Shade(0.7).Patch(5.5, eyeRow + 1, 1, 1, 0xFBF6D8)
            .Patch(5.5, eyeRow + 1.5, 0.5, 0.5, Ink);
        // The mouth is placed from the bottom of the face, so it fits heads of different heights.
        face.Draw(1.5, face.BoxHeight - 2, "1121111211/.11111111./....121...", 0x4A2A36, White);
        s["head"].Sides.Draw(2, 4, ".1.1.1./1111111/.1.1.1.", Of(tone, 0.5));
    }

    private static CreatureSkin Skeleton(string name, int bone, int bowTie) => new(HumanoidShapes.Skeleton, name, s =>
    {
        s.Fill(bone).Smooth(1.5);
        s["hat"].Erase();
        // Clears the body and paints back only bones. The top row stays, then every second row
        // down to row 7 as ribs, and all from row 10 on as the hips. The gap between them shows
        // the spine.
        s["body"].Erase().Where(texel => texel.Local.Y is < 1 or > 10 || texel.Local.Y < 7 && texel.Local.Y % 2 < 1).Fill(bone);
        s["spine"].Stripes(texel => texel.Local.Y, 1, 0.5).Shade(0.85);
        s["body"].Front.Middle(1).Rows(0, 7).Fill(bone);
        s["body"].Front.Folded.Draw(2, 0, "11../1112/11..", bowTie, Of(bowTie, 0.7));
        s["arm leg"].Rows(5.5, 6).Shade(0.6);
        s["arm leg"].Rows(10.5).Stripes(texel => texel.X, 2, 1).Shade(0.7);
        s["head"].Front.Folded.Draw(0.5, 2,
            ".111.../11111../11211../11111../.111..1/.....11/......./3....../.333333/..3.3.3/..33333", 0x35303C, White,
                Of(bone, 0.5));
        s["head"].Top.Draw(4, 0.5, "1../.1./.11/1..", Of(bone, 0.6));
    });

    /// <summary>The enderman is a piece of the night sky on stilts, with a moon on its chest.</summary>
    private static CreatureSkin Enderman(string name, int night, int stars) => new(HumanoidShapes.Enderman, name, s =>
    {
        // The moon above a starry robe, which fades towards the feet like the sky towards the horizon.
        var moon = Mix(stars, White, 0.45);
        s.Fill(night).Rows(-3).Shade(1.15);
        // Rows from 20 lie within those from 12, so they are lightened twice and the limbs grow
        // paler towards the feet.
        s["limb"].Rows(12).Shade(1.2).Rows(20).Shade(1.25);
        // The stars come after the shading, which would otherwise change their colour near the
        // feet.
        s["body limb cap"].Spots(3, 0.4).Fill(stars);
        s["jaw"].Fill(Of(moon, 0.5));
        s["head"].Fill(moon).Spots(3.5, 0.9).Shade(0.86);
        s["head"].Rows(0, 1.5).Fill(night).Rows(1).Fill(White);
        s["head"].Top.Fill(night);
        s["tassel"].Fill(White);
        // Filling the face again removes the craters behind the eyes and mouth. It starts at row
        // 1.5 to spare the cap and its white edge.
        var face = s["head"].Front.Rows(1.5).Fill(moon);
        face.Eyes(1, 3, night);
        face.Folded.Patch(0.5, 5, 1, 0.5, Mix(moon, Red, 0.4)).Draw(2.5, 5.5, "1../.11", Of(night, 0.6));
    });

    /// <summary>The iron golem is made of riveted plates around a fire.</summary>
    private static CreatureSkin IronGolem(string name, int metal, int trim) => new(HumanoidShapes.IronGolem, name, s =>
    {
        s.Fill(metal).Smooth().Rim(0.78);
        s["arm leg waist"].Stripes(texel => texel.Local.Y, 2, 0.5).Shade(0.7);
        s["plate bolt nose foot"].Fill(trim).Rim(0.8);
        s["chimney"].Fill(Black);
        s["bolt"].Top.Middle(3).Depth(0.5, 3.5).Shade(0.4);
        s["fist"].Rows(4).Stripes(texel => texel.Local.Z + 0.5, 2, 0.5).Shade(0.6);
        // Picks two thin rows, near the top and the bottom of the chest, and lightens one spot in
        // every 4 pixels as a rivet.
        s["chest"].Around.Where(texel => texel.Local.Y is > 1 and < 1.5f or > 10.5f and < 11).Stripes(texel => texel.X, 4, 1)
            .Shade(1.5);
        var chest = s["chest"].Front;
        // The fire is inset by 1 pixel on each side of the plate, which leaves a frame around it.
        // The glow fills its lowest 2 rows.
        chest.Patch(4.5, 2.5, 9, 7, trim).Patch(5.5, 3.5, 7, 5, Orange).Patch(5.5, 6.5, 7, 2, Glow);
        // The bars use the same rectangle as the fire, so the two must be moved together.
        chest.Rect(5.5, 3.5, 7, 5).Stripes(texel => texel.Local.X + 1, 1.5, 0.5).Fill(Black);
        chest.Folded.Disc(2.3, 4.3, 1.3).Fill(White).Patch(2, 3.5, 0.5, 1, Red);
        var face = s["head"].Front.Folded;
        face.Disc(2, 3.3, 1.7).Fill(Black).Disc(2, 3.3, 1.2).Fill(0x8CF0F5).Patch(2, 3, 0.5, 1, Ink);
        face.Draw(1.5, 7.5, "11111/12121/11111", Black, Silver);
    });
}
