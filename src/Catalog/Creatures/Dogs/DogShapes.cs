/*
 * Describes each breed of dog by its poses, a recipe for its boxes and, for a tail of several
 * joints, a TailChain. DogBreed runs the recipe when the parts are first needed, with a DogBuilder
 * that knows the standing pose. In the recipes y grows downward to the ground at 24, and z grows
 * toward the rear. Order matters: Chest comes before Head, which reads the height of the
 * shoulders, and Head before Snout, Jowls and the ears; a loose Block, Hanging or Curl is fixed to
 * the last part begun.
 */
namespace Quorvanel.Catalog;

/// <summary>The breeds of dogs. Chest, body and head are given by their top, their front and their size.</summary>
public static class DogShapes
{
    /// <summary>
    /// Each tail piece starts at the end of the last one, less 0.3 of the width as overlap: after
    /// (4, 154) the next root lies 3.7 along, about 3.3 higher and 1.6 further back. Angles past
    /// 180 lean forward.
    /// </summary>
    public static readonly DogBreed Beagle = new("Beagle", DogPoses.Beagle, dog => dog
        .Chest(13, -5.5, (6, 6, 6)).Body(13, 0, (5, 6, 7)).Legs().Tail(1, (4, 154), (3, 172), (2, 190))
        .Head(7.5, -9.5, (6, 6, 4)).Snout((3, 3, 4)).DropEars((1, 7, 3)));

    /// <summary>
    /// The net of the chest is 2 * (8 + 8) = 32 texels wide and that of the body 2 * (7 + 10) = 34.
    /// They cannot lie side by side in a width of 64, so the skin needs more height.
    /// </summary>
    public static readonly DogBreed BMDog = new("BMDog", DogPoses.BMDog, dog => dog
        .Chest(8.5, -7.5, (8, 9, 8)).Hanging("ruff", (0, 10.5, -7.2), (7, 4, 3)).Hanging("ruff", (0, 14, -6.7), (5, 4, 3))
        .Body(8.5, 0, (7, 8, 10)).Legs(3).JointedTail()
        .Head(1.5, -10.5, (7, 7, 5)).Snout((4, 3, 4)).DropEars((1, 5, 4), splay: 14),
        new TailChain(3, -5, -5, -4), skinHeight: 120);

    /// <summary>
    /// The jowls end 1.5 below the chin: their top is at 2.5 + 7 + 1.5 - 4 = 7 and their height is
    /// 4. The dewlap has an x other than 0, so it gets a mirror image; it follows the head.
    /// </summary>
    public static readonly DogBreed Bloodhound = new("Bloodhound", DogPoses.Bloodhound, dog => dog
        .Chest(11, -6.5, (7, 6, 7)).Body(11, 0, (6, 5, 8)).Legs().JointedTail()
        .Head(2.5, -9.5, (5, 7, 5)).Snout((3, 3, 4)).Jowls((1, 4, 3), 3, drop: 1.5).DropEars((1, 9, 3), splay: 5, lower: 1.5)
        .Hanging("dewlap", (1, 9, -8), (1, 4, 2), pitch: 10),
        new TailChain(1, 7, 3));

    public static readonly DogBreed Boxer = new("Boxer", DogPoses.Boxer, dog => dog
        .Chest(12.5, -6, (7, 7, 6)).Body(13, -0.5, (5, 5, 7)).Legs().Tail(1, (3, 155))
        .Head(5.5, -8.5, (6, 6, 5)).Snout((3, 3, 3)).Jowls((1, 3, 2), 3.4, drop: 0.6).PrickEars(2, 2, 2, splay: 11));

    /// <summary>
    /// Snout would place a level box, so Hanging is used to tilt it: the pitch of 29 drops the
    /// front end, 3 before the pivot, by about 1.5.
    /// </summary>
    public static readonly DogBreed BullTerrier = new("BullTerrier", DogPoses.BullTerrier, dog => dog
        .Chest(11, -6.5, (7, 7, 7)).Body(11, 0, (6, 6, 9)).Legs().Tail(1, (5, 112), (6, 133))
        .Head(3.5, -9, (5, 6, 4)).Hanging("snout", (0, 5.7, -10), (3, 3, 6), pitch: 29)
        .Hanging("jaw", (0, 8.6, -10.5), (3, 1, 4), pitch: 10).PrickEars(2, 2, 2, splay: 4));

    public static readonly DogBreed Chihuahua = new("Chihuahua", DogPoses.Chihuahua, dog => dog
        .Chest(11.5, -6, (5, 6, 6)).Body(11.5, -0.5, (4, 6, 9)).Legs(1).Tail(1, (3, 163), (3, 190), (4, 235))
        .Head(3.5, -9.5, (7, 6, 5)).Snout((3, 2, 3)).PrickEars(3, 4, 2, splay: 38));

    public static readonly DogBreed Corgi = new("Corgi", DogPoses.Corgi, dog =>
        CorgiBuild(dog).JointedTail().CorgiHead(earTip: 2),
        new TailChain(2, -7, -3));

    public static readonly DogBreed Dachshund = new("Dachshund", DogPoses.Dachshund, dog => dog
        .Chest(16, -7, (6, 6, 6)).Body(16, -1.5, (5, 5, 10)).Legs().Tail(1, (4, 112), (4, 119))
        .Head(9.5, -10.5, (5, 5, 4)).Snout((3, 2, 5)).DropEars((1, 5, 3), splay: 6));

    public static readonly DogBreed Dalmatian = new("Dalmatian", DogPoses.Dalmatian, dog => dog
        .Chest(11, -6.5, (6, 6, 7)).Body(11, 0, (6, 5, 8)).Legs().JointedTail()
        .Head(3.5, -9, (6, 6, 4)).Snout((3, 3, 4)).DropEars((1, 4, 2), splay: 14),
        new TailChain(1, 5, 7));

    public static readonly DogBreed Doberman = new("Doberman", DogPoses.Doberman, dog => dog
        .Chest(11.5, -6, (6, 6, 6)).Body(12, -0.5, (5, 4, 8)).Legs().Tail(1, (3, 148))
        .Head(3, -9, (5, 6, 4)).Snout((3, 3, 5)).PrickEars(2, 2, 3, splay: 2));

    public static readonly DogBreed FrenchBull = new("FrenchBull", DogPoses.FrenchBull, dog => dog
        .Chest(11.5, -4.5, (8, 8, 7)).Body(11.5, 1.5, (6, 6, 8)).Legs().Tail(2, (1, 77))
        .Head(5.5, -8, (8, 6, 5)).Snout((4, 3, 2)).Jowls((2, 3, 2), 4, drop: 0.5).PrickEars(3, 2, 1, splay: 16));

    /// <summary>
    /// Part returns the CreatureBuilder, so these boxes are counted from the pivot of their part
    /// and get no automatic growth. Head is not called, so Snout or PrickEars would find no skull
    /// size here.
    /// </summary>
    public static readonly DogBreed GermanShepherd = new("GermanShepherd", DogPoses.GermanShepherd, dog =>
    {
        dog.Part("mane").Box("chest", (-3, 0, 0), (6, 7, 6), uv: (10, 34), grow: -0.01)
            .Box("ridge", (-3, -1, 0), (6, 1, 1), uv: (50, 15));
        dog.Part("head")
            .Box("head", (-3, -3, -2), (6, 6, 4), uv: (0, 0))
            .Box("snout", (-1.5, -0.2, -5), (3, 3, 4), uv: (0, 12))
            .Pair("ear", (-3, -6, 0), (1, 3, 1), uv: (16, 48))
            .Pair("ear", (-0.9, -6.3, 0), (1, 4, 1), uv: (14, 48), turn: (0, 0, -19.9), grow: -0.01);
        dog.Part("body").Box("body", (-3, 0, 0), (6, 6, 9), uv: (19, 16));
        dog.Part("nape").Box("neck", (-3, -3, -3), (6, 4, 9), uv: (21, 0), grow: -0.02);
        dog.Part("collar").Box("collar", (-3.5, 0, 0), (7, 1, 7), uv: (25, 55));
        // Opposite mirrors the last part, so it must directly follow the finished right leg; the
        // left one shares its net.
        dog.Part("legRR").Box("hindLeg", (-1, 0, -1), (2, 8, 2), uv: (0, 22)).Opposite("legLR");
        dog.Part("legRF").Box("frontLeg", (-1, 0, -1), (2, 8, 2), uv: (9, 22)).Opposite("legLF");
        dog.JointedTail();
    }, new TailChain(2, 2, 2, 4, 2, 4));

    public static readonly DogBreed GreatDane = new("GreatDane", DogPoses.GreatDane, dog => dog
        .Chest(9.5, -6, (7, 7, 6)).Body(10, -0.5, (6, 5, 9)).Legs().JointedTail()
        .Head(0.5, -9, (5, 6, 5)).Snout((3, 3, 5)).Jowls((1, 3, 4), 2.6, drop: 1).PrickEars(2, 3, 2, splay: 6),
        new TailChain(1, 2, 2, 4, 2, 3));

    /// <summary>
    /// The ruffs come before Body and so move with the shoulders. The tail curls over: 135 rises
    /// backward, 245 runs forward and still up, 300 forward and down.
    /// </summary>
    public static readonly DogBreed Husky = new("Husky", DogPoses.Husky, dog => dog
        .Chest(10, -6, (7, 7, 7)).Block("ruff", 11, -7, (8, 4, 2)).Block("ruff", 14, -6.7, (5, 3, 1))
        .Body(11, 0, (6, 6, 9)).Legs().Tail(2, (4, 135), (4, 185), (3, 245), (3, 300))
        .Head(3.5, -9, (6, 6, 4)).Snout((3, 3, 4)).PrickEars(2, 2, 1, splay: 3)
        .Hanging("cheek", (3, 6.5, -6.5), (1, 3, 2), splay: 15));

    public static readonly DogBreed JRT = new("JRT", DogPoses.JRT, dog =>
    {
        // The ears are two separate boxes rather than a Pair, each with a net of its own: 6 by 4
        // texels at v = 9 and v = 14, so that they do not overlap.
        dog.Part("head")
            .Box("head", (-3, -7, -2), (6, 6, 4), uv: (0, 0))
            .Box("snout", (-1.5, -4, -5), (3, 3, 3), uv: (0, 11), mirror: true)
            .Box("ear", (-1, -2.8, -4), (2, 3, 1), uv: (49, 9), at: (0, -4, 0), turn: (-7, -90, 0))
            .Box("ear", (-1, -6.8, -4.5), (2, 3, 1), uv: (49, 14), turn: (-7, 90, 0));
        dog.Part("nape").Box("neck", (-3, 1, 0), (6, 4, 10), uv: (0, 50), grow: -0.02);
        dog.Part("mane").Box("chest", (-3, -3, -3), (6, 7, 7), uv: (21, 0));
        dog.Part("body").Box("body", (-3, 0, 0), (6, 6, 8), uv: (18, 14), grow: -0.01);
        dog.Part("collar").Box("collar", (-3.5, 0, 0), (7, 1, 5), uv: (19, 35));
        dog.Part("legRF").Box("frontLeg", (-1, 0, -1), (2, 8, 2), uv: (0, 19)).Opposite("legLF");
        dog.Part("legRR").Box("hindLeg", (-1, 0, -1), (2, 8, 2), uv: (9, 30)).Opposite("legLR");
        dog.JointedTail();
    }, new TailChain(1, 2, 3));

    public static readonly DogBreed Labrador = new("Labrador", DogPoses.Labrador, dog => dog
        .Chest(11, -6.5, (7, 7, 7)).Body(11, 0, (6, 6, 8)).Legs().JointedTail()
        .Head(3, -10, (6, 6, 5)).Snout((4, 3, 4)).DropEars((1, 4, 3), splay: 16),
        new TailChain(2, 5, 4));

    public static readonly DogBreed Mastiff = new("Mastiff", DogPoses.Mastiff, dog => dog
        .Chest(8, -7.5, (9, 10, 8)).Body(8.5, 0, (7, 8, 10)).Legs(3).JointedTail()
        .Head(2, -10.5, (8, 7, 6)).Snout((4, 4, 3)).Jowls((1, 5, 3), 4.4, drop: 1.5).DropEars((1, 4, 4), splay: 12),
        new TailChain(2, -5, -5), skinHeight: 92);

    public static readonly DogBreed PembrokeCorgi = new("PembrokeCorgi", DogPoses.PembrokeCorgi, dog =>
        CorgiBuild(dog).Tail(2, (2, 126)).CorgiHead(earTip: 1));

    /// <summary>
    /// A puff belongs to the part begun before it, so its place in the chain matters. Those of (3,
    /// 3, 3) on body and tail share one net, having the same name and size. The leg puffs are added
    /// before the right leg is mirrored, so the left legs get them too.
    /// </summary>
    public static readonly DogBreed Poodle = new("Poodle", DogPoses.Poodle, dog => dog
        .Chest(11, -6, (5, 5, 5)).Block("puff", 10, -7.5, (8, 7, 8))
        .Body(11, -1, (4, 5, 9)).Hanging("puff", (1.7, 10.3, 6), (3, 3, 3))
        .Legs(1, (leg, ground) => leg.Box("puff", (-1, ground - 4, -1), (2, 3, 2), grow: 0.2))
        .Tail(1, (3, 142), (2, 175)).Hanging("puff", (0, 4.8, 9), (3, 3, 3))
        .Head(2.5, -8.5, (5, 5, 4)).Snout((2, 2, 4)).Block("puff", -1, -9, (6, 4, 5))
        .Hanging("puff", (3.2, 3.5, -6.3), (2, 5, 3), splay: 6));

    /// <summary>
    /// Curl must come before Legs, so that the tail is fixed to the body; after Legs it would be
    /// fixed to a hind leg. Its root is given on the standing dog.
    /// </summary>
    public static readonly DogBreed Pug = new("Pug", DogPoses.Pug, dog => dog
        .Chest(12.5, -6, (7, 7, 6)).Body(13, -0.5, (7, 6, 6)).Curl((0, 13.5, 5), 1, (2, 140), (2, 200), (2, 280), (2, 350)).Legs()
        .Head(6.5, -8.5, (7, 6, 5)).Snout((4, 3, 2)).Hanging("ear", (3.3, 6, -7.7), (2, 2, 2), pitch: -20, splay: 25));

    /// <summary>
    /// The lift leaves the snout between 7.5 and 9.5, above the chin at 10, and the middle beard
    /// hangs from 9. The body's skirt is added before Legs so that it stays on the body.
    /// </summary>
    public static readonly DogBreed Schnauzer = new("Schnauzer", DogPoses.Schnauzer, dog => dog
        .Chest(11, -6.5, (6, 7, 7)).Body(11, 0, (6, 6, 7)).Block("skirt", 16.5, -2, (5, 2, 6))
        .Legs(2, (leg, ground) => leg.Box("skirt", (-1, ground - 4, -1), (2, 4, 2), grow: 0.3)).Tail(1, (3, 163))
        .Head(4, -9.5, (6, 6, 4)).Snout((4, 2, 4), lift: 0.5).Hanging("beard", (0, 9, -10.8), (3, 4, 3))
        .Hanging("beard", (2, 8.3, -10.8), (1, 3, 3), splay: 12)
        .Hanging("beard", (1.6, 4.7, -9.8), (2, 1, 1), splay: -14)
        .Hanging("ear", (2.6, 2.6, -8.3), (2, 2, 2), pitch: -25, splay: 15));

    public static readonly DogBreed StBernard = new("StBernard", DogPoses.StBernard, dog => dog
        .Chest(8.5, -8, (9, 9, 8)).Block("ruff", 10.5, -9.3, (7, 7, 4)).Body(8.5, -0.5, (8, 8, 10)).Legs(3).JointedTail()
        .Head(1.5, -11.5, (8, 7, 6)).Snout((4, 3, 4)).Jowls((1, 4, 3), 4.2, drop: 1.5).DropEars((1, 5, 4), splay: 9)
        .Block("keg", 10, -12.3, (4, 3, 3)),
        new TailChain(3, 5, 5, 4), skinHeight: 92);

    public static readonly DogBreed Weimaraner = new("Weimaraner", DogPoses.Weimaraner, dog => dog
        .Chest(11, -6.5, (6, 7, 7)).Body(11.5, 0, (5, 4, 9)).Legs().Tail(1, (5, 142))
        .Head(3, -9.5, (5, 6, 5)).Snout((3, 3, 4)).DropEars((1, 6, 3), splay: 7));

    /// <summary>
    /// Ends with a leg as the last part, so callers must begin another with Tail, JointedTail or
    /// Head before they add loose boxes.
    /// </summary>
    private static DogBuilder CorgiBuild(DogBuilder dog) => dog
        .Chest(14, -6, (8, 7, 6)).Block("ruff", 15, -7.5, (6, 5, 2)).Body(14, -0.5, (7, 6, 9)).Legs();

    /// <summary>
    /// The splay grows with the tip: 16 degrees for a tip of 2, 8 for a tip of 1.
    /// </summary>
    private static DogBuilder CorgiHead(this DogBuilder dog, int earTip) => dog
        .Head(7.5, -10, (6, 6, 4)).Snout((3, 2, 4), lift: 0.3).PrickEars(3, 3, earTip, splay: 8 * earTip);
}
