/*
 * Defines the coats of every dog breed and hands them to the generator as one flat list. All lists
 * the breeds, and Coats turns each breed's colour pairs into skins that share one marking recipe.
 * When a skin is painted, a new DogPainter runs the recipe and then Finish, which adds fur
 * texture, eyes, nose and collar on top. Recipes are chains in which later markings cover earlier
 * ones, so the order of the calls is part of the design.
 */
using static Quorvanel.Content.Shades;

namespace Quorvanel.Content;

/// <summary>The skins of dogs. Each breed has its own markings, in the colours that real dogs of the breed have.</summary>
internal static class DogSkins
{
    private const int Jet = 0x33313B, Rust = 0xBE6E30, Tan = 0xD49A55, Fawn = 0xE0B87E, Liver = 0x6E4128, Ginger = 0xDD8637;
    /// <summary>
    /// Brindle is more than a colour: Brindled compares the coat with it to decide whether to paint
    /// stripes. A coat in a slightly different brown would stay plain.
    /// </summary>
    private const int Slate = 0x6C7687, Lemon = 0xEBCB84, Sable = 0x9A6438, Brindle = 0x6B4A30, Amber = 0xD9A02E, Ice = 0x56B8F0;

    /// <summary>
    /// Coats picks from these by position, so their order decides which coat wears which collar.
    /// </summary>
    private static readonly int[] _collars = [Red, Blue, Green];

    /// <summary>
    /// All returns one sequence per breed, and SelectMany joins them in that order. The sequences
    /// are lazy, and the spread into a list is what creates the skins.
    /// </summary>
    public static void Make(AssetFolder assets) => SkinGenerator.Make(assets, "dogs", [.. All().SelectMany(coats => coats)]);

    /// <summary>
    /// The two colours of a coat mean what the breed's lambda calls them: a back, a mask, spots, or
    /// for the Jack Russell (JRT) the head and a patch, since its coat is painted white. Broad
    /// markings go before narrow ones. For BMDog, Socks(marks, 6) followed by Socks(White, 2) gives
    /// white feet below coloured legs, while the reverse order would hide the white. In the same
    /// way the Dalmatian gets spots all over first, and then its face and snout are filled with the
    /// coat colour to clear them.
    /// </summary>
    private static IEnumerable<CreatureSkin>[] All() =>
    [
        Coats(DogShapes.Beagle, [("Classic", Tan, Jet), ("Lemon", Lemon, Lemon), ("Red", Ginger, Liver)],
            (dog, coat, back) => dog
                .Coat(coat).Saddle(back, 3.5, from: -3).Belly(White).Socks(White, 4).Bib(White, 5).Blaze(White).Snout(White)
                .Ears(Of(coat, 0.8)).TailTip(White)),
        Coats(DogShapes.BMDog, [("Classic", Jet, Rust), ("Havana", Liver, Tan), ("Slate", Slate, Fawn)],
            (dog, coat, marks) => dog
                .Coat(coat).Socks(marks, 6).Socks(White, 2).Cheeks(marks).Brows(marks).Bib(White).Blaze(White).Snout(White)
                .With(s => s["tailTip"].Rows(2).Fill(White))),
        Coats(DogShapes.Bloodhound, [("BlackAndTan", Rust, Jet), ("Liver", Tan, Liver), ("Red", 0xA9562B, 0x8C4423)],
            (dog, coat, back) => dog
                .Coat(coat).Saddle(back, 4, from: -6).Ears(Mix(coat, back, 0.6)).Wrinkles().Snout(Mix(coat, back, 0.3))
                .With(s => s["head"].Front.Folded.Patch(0.5, 4, 1, 0.5, 0xD9655E))),
        Coats(DogShapes.Boxer, [("Amber", 0xC97F3C, Jet), ("Brindle", Brindle, Jet), ("White", White, Tan)],
            (dog, coat, mask) => dog
                .Coat(coat).With(s => Brindled(s, coat)).Mask(mask).Blaze(White).Bib(White).Socks(White, 2)
                .InnerEars(Of(coat, 0.6))),
        Coats(DogShapes.BullTerrier, [("BlackEye", White, Jet), ("Brindle", Brindle, Brindle), ("Red", Ginger, Ginger)],
            (dog, coat, patch) => dog
                .Coat(coat).With(s => Brindled(s, coat)).With(s => s["head"].Blob((-2, 5, -9), (2.4, 2.2, 2.5)).Fill(patch))
                .Blaze(White).Snout(White).Bib(White, 5).Socks(White, 3).TailTip(White).InnerEars()),
        Coats(DogShapes.Chihuahua, [("Apricot", 0xE8B373, Cream), ("Chocolate", Liver, Tan), ("Tricolour", Jet, White)],
            (dog, coat, marks) => dog
                .Coat(coat).Snout(marks).Brows(marks).Bib(marks, 3).Belly(marks, 0.5).Socks(marks, 3).TailTip(marks).InnerEars()),
        Coats(DogShapes.Corgi, [("BlueMerle", 0x97A3B5, Jet), ("Brindle", Brindle, Jet), ("Sable", Sable, Liver)],
            (dog, coat, spots) => dog
                .Coat(coat).With(s => s.Spots(3.5, 1.1).Fill(spots)).Cheeks(Tan).Blaze(White).Snout(White).Bib(White, 8)
                .Belly(White, 1)
                .With(s => s["neck"].Fill(White)).Socks(White, 3).TailTip(White).InnerEars()),
        Coats(DogShapes.Dachshund, [("Auburn", 0xA4532A, 0xB9662F), ("BlackAndTan", Jet, Rust), ("Cream", Lemon, Cream)],
            (dog, coat, marks) => dog
                .Coat(coat).Snout(marks).Brows(marks).Bib(marks, 3).Socks(marks, 1.5).Ears(Of(coat, 0.72))),
        Coats(DogShapes.Dalmatian, [("Black", White, Jet), ("Lemon", White, Tan), ("Liver", White, Liver)],
            (dog, coat, spots) => dog
                .Coat(coat).With(s => s.Spots(2.4, 0.62).Fill(spots)).With(s => s["head"].Front.Fill(coat)).Snout(coat)
                .Ears(spots)),
        Coats(DogShapes.Doberman, [("Black", Jet, Rust), ("Blue", Slate, Tan), ("Red", 0x74381F, Tan)],
            (dog, coat, marks) => dog
                .Coat(coat).Socks(marks, 4).Brows(marks).Cheeks(marks).With(s => s["snout"].Rows(1).Fill(marks))
                .With(s => s["chest"].Front.Folded.Patch(0.5, 2.5, 2, 1.5, marks)).InnerEars(marks)),
        Coats(DogShapes.FrenchBull, [("Blue", Slate, Slate), ("Fawn", Fawn, Liver), ("Pied", White, Jet)],
            (dog, coat, mask) => dog
                .Coat(coat).With(s => s["body"].Blob((0, 12, 6), (4.5, 3, 3)).Fill(mask)).Mask(Of(mask, 0.8)).Blaze(White)
                .Bib(White)
                .Socks(White, 1).Ears(mask).InnerEars()),
        Coats(DogShapes.GermanShepherd, [("BlackAndTan", 0xC4853F, Jet), ("Sable", 0x9A8468, 0x5A4C40), ("White", White, Cream)],
            (dog, coat, back) => dog
                .Coat(coat).Saddle(back, 4, from: -4).TailTip(back).Snout(back).Blaze(Mix(coat, back, 0.6))
                .Ears(Mix(coat, back, 0.7))
                .Bib(Of(coat, 1.2))),
        Coats(DogShapes.GreatDane, [("Apricot", 0xDDAE6B, Jet), ("Blue", Slate, Slate), ("Harlequin", White, Jet)],
            (dog, coat, mask) => dog
                .Coat(coat).With(s => s.Spots(5, coat == White ? 1.8 : 0).Fill(Jet)).Snout(mask).Ears(Mix(coat, mask, 0.6))
                .InnerEars()),
        Coats(DogShapes.Husky, [("Ash", 0x6D7482, White), ("Black", Jet, White), ("Copper", 0xB0602F, White)],
            (dog, coat, light) => dog
                .Coat(coat).Belly(light, 2.5).Socks(light, 8).Bib(light, 6).Cheeks(light).Snout(light).TailTip(light)
                .InnerEars(light)
                .With(s => s["head"].Front.Folded.Draw(0, 0.5, "..11./.1111/11111/11111/11111/11111/111111", light)), iris: Ice),
        Coats(DogShapes.JRT, [("Amber", Ginger, Ginger), ("Black", Jet, Jet), ("Tricolour", Tan, Jet)],
            (dog, head, patch) => dog
                .Coat(White).With(s => s["head ear"].Fill(head))
                .With(s => s["body"].Blob((0, 11, 5.5), (4.6, 3.2, 2.8)).Fill(patch))
                .With(s => s["tail"].Fill(patch)).Blaze(White).Ears(Of(patch, 0.85))),
        Coats(DogShapes.Labrador, [("Barley", 0xEDCB8A, Cream), ("Black", Jet, Black), ("Chocolate", Liver, Leather)],
            (dog, coat, light) => dog
                .Coat(coat).Bib(light).Snout(Mix(coat, light, 0.6)).Ears(Of(coat, 0.86)), pants: true),
        Coats(DogShapes.Mastiff, [("Apricot", 0xCF9A5C, Jet), ("Brindle", Brindle, Jet), ("Fawn", 0xDCC6A0, Jet)],
            (dog, coat, mask) => dog
                .Coat(coat).With(s => Brindled(s, coat)).Mask(mask).Wrinkles().Ears(Mix(coat, mask, 0.8)).Bib(Of(coat, 1.15))),
        Coats(DogShapes.PembrokeCorgi, [("Red", Ginger, Ginger), ("Sable", Tan, Sable), ("Tricolour", Tan, Jet)],
            (dog, coat, back) => dog
                .Coat(coat).Saddle(back, 3.5).Blaze(White).Snout(White).Cheeks(White).Bib(White, 8).Belly(White, 1)
                .Socks(White, 3)
                .With(s => s["body"].Rear.Rows(2.5).Fill(White)).InnerEars(), pants: true),
        Coats(DogShapes.Poodle, [("Alabaster", 0xEBD5CF, White), ("Apricot", 0xD29560, 0xF0BC84), ("Black", 0x55535E, Jet)],
            (dog, shorn, curls) => dog
                .Coat(shorn).With(s => s["puff"].Fill(curls).Spots(1.4, 0.4).Shade(0.9))),
        Coats(DogShapes.Pug, [("Apricot", 0xE3C08C, Jet), ("Black", 0x45434E, Jet), ("Silver", 0xCBC5BB, Jet)],
            (dog, coat, mask) => dog
                .Coat(coat).Mask(mask).Wrinkles().Ears(mask), pants: true),
        Coats(DogShapes.Schnauzer, [("Ash", 0x7C818B, 0xE2E3E6), ("Black", Jet, Silver), ("Wheaten", 0xB89B6E, Cream)],
            (dog, coat, beard) => dog
                .Coat(coat).Ears(Of(coat, 0.75)).Bib(beard).Socks(beard, 2)
                .With(s => s["beard skirt"].Fill(beard).Around.Stripes(texel => texel.Local.X + texel.Local.Z, 1, 0.5)
                    .Shade(0.9))),
        Coats(DogShapes.StBernard, [("Chestnut", 0xA85F2C, Jet), ("Mahogany", 0x74381F, Jet), ("Orange", Ginger, Liver)],
            (dog, patch, mask) => dog
                .Coat(White).Saddle(patch, 5, from: -3).With(s => s["head"].Fill(patch)).Mask(mask).Snout(White).Blaze(White, 2)
                .Ears(Mix(patch, mask, 0.6))
                .With(s => s["keg"].Fill(Wood).Folded.Patch(0.5, 0, 0.5, 3, Leather).Front.Draw(1, 0.5, ".1/11/11/.1", Red))),
        Coats(DogShapes.Weimaraner, [("Ash", 0xA39C9C, 0xB8B1B0), ("Blue", Slate, Gray), ("Mouse", 0x857870, 0x9A8D84)],
            (dog, coat, light) => dog
                .Coat(coat).Bib(light).Snout(light).Ears(Of(coat, 0.88)), iris: Amber, nose: 0x7A5A58),
    ];

    /// <summary>
    /// Makes one skin for each entry in coats, all painted by the same mark callback. The iris,
    /// nose and pants settings are handed to Finish unchanged, so they hold for all coats of the
    /// breed and cannot differ between them.
    /// </summary>
    private static IEnumerable<CreatureSkin> Coats(
        DogBreed breed, (string Name, int First, int Second)[] coats, Action<DogPainter, int, int> mark,
        int iris = Hazel, int nose = Ink, bool pants = false) =>
        coats.Select((coat, index) => new CreatureSkin(breed, coat.Name, skin =>
        {
            // Each skin needs its own painter, because the painter is bound to one SkinArea. It
            // looks up the front of the head at once, and derives the eye position from the head
            // and the snout, so a breed's shape needs boxes with both names.
            var dog = new DogPainter(skin);
            // The callback returns nothing, so the markings count only through what they paint on
            // the skin.
            mark(dog, coat.First, coat.Second);
            // Finish has to come after the markings, or fills such as Snout and Mask would cover
            // the nose, the mouth and the eyes. The collar depends on the coat's index and the
            // length of the breed's name. With a name of 6 letters the coats get (0 + 6) % 3 = 0,
            // then 1, then 2, which is red, blue and green. Three coats of a breed therefore never
            // share a collar, but a fourth would repeat the first.
            dog.Finish(_collars[(index + breed.Name.Length) % _collars.Length], iris, nose, pants);
        }));

    /// <summary>
    /// Adds dark stripes to the trunk and neck, and does nothing for coats of another colour, so a
    /// recipe can call it for all its coats. Recipes call it straight after Coat: any earlier and
    /// the coat would cover the stripes, any later and they would run across the mask and the white
    /// markings. The brindle Corgi has no stripes, as its recipe doesn't call this.
    /// </summary>
    private static void Brindled(SkinArea skin, int coat)
    {
        // The stripes run along the body and shift by half a pixel for every two pixels of height,
        // which makes them slant in steps. The cast and the integer division make the steps: Y =
        // 10 and Y = 11 both add 2.5, and Y = 12 adds 3.
        if (coat == Brindle)
            skin["chest body neck"].Stripes(texel => texel.Place.Z + (int)texel.Place.Y / 2 * 0.5, 1.5, 0.5).Shade(0.6);
    }
}
