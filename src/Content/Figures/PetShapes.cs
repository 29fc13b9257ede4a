/*
 * Builds the pets from boxes and balls that hang on named joints. All starts each animal with
 * Beast or Bird, which make the trunk, the limbs and the joints, and then adds the head, the tail
 * and the markings. The small helpers below add features that several animals share, and return
 * the same builder so that chains can go on. Shapes go to the joint chosen by the last On, so a
 * helper without its own On relies on the caller to have chosen the right one. PetGenerator passes
 * the finished list on.
 */
using static Quorvanel.Catalog.PetJoints;
using static Quorvanel.Content.Fabric;

namespace Quorvanel.Content;

/// <summary>The shapes of the animated pets, in sixteenths of a block.</summary>
internal static class PetShapes
{
    /// <summary>
    /// Coat and skin colours as red, green and blue bytes. They are plain integers, so they serve
    /// both as a flat colour, as in Box(Rose, ...), and as the base of a pattern, as in
    /// Strands(Rust). Several are shared: a change to Honey alters both the Chihuahua and the
    /// Labrador, and Rose colours the Pig as well as the Cow's udder.
    /// </summary>
    private const int Rose = 0xF3ADB0, Rust = 0xE2712B, Fawn = 0xDDAE70, Ash = 0x8F9199, Honey = 0xE8C27C, Bay = 0xA9703F;
    /// <summary>
    /// Used by the Bull alone: through Strands on its trunk, shoulders and legs, and flat on its
    /// head and tail.
    /// </summary>
    private const int Liver = 0x5C4340;

    /// <summary>
    /// Lets one On call choose both leg joints, so that a Band after it colours front and hind legs
    /// alike. The right legs are enough, because the builder mirrors them to the left. It suits
    /// only figures made by Beast, since Bird has no front leg joint.
    /// </summary>
    private static readonly string[] _legs = [RightFrontLeg, RightHindLeg];

    /// <summary>
    /// Ranges are x, y, z from the figure's origin, not from the joint; PaintedFigure subtracts the
    /// pivot. A single number n means -n to n, and a pair for x is mirrored unless OnOneSide comes
    /// first, as for the Cow's eye patch. Turn tilts the shape just before it. A Dye range with
    /// equal ends, such as (11.5, 11.5) on the Pig's snout, picks the face in that plane. The
    /// Raccoon's rings are 1.5 long: z = -6.5 gives 4, even and black, while z = -8 gives 5 and
    /// stays grey.
    /// </summary>
    public static FigureBuilder[] All() =>
    [
        Bird("Rooster", Strands(Ginger), width: 3, belly: 4, back: 10, length: 3.5, wings: Strands(Wine), feet: Gold).On(Head)
            .Box(Strands(Gold), 2, (8, 12), (1, 5)).Box(Strands(Gold), 2, (12, 15), (1.5, 5.5)).SideEyes(2, 13, 4)
            .Box(Yellow, 0.9, (12.3, 13.5), (5.5, 7.3)).Box(Red, 0.7, (10, 12.3), (5, 6.3)).Box(Red, 0.5, (15, 16), (1, 5.5))
            .Box(Red, 0.5, (16, 17), (4.3, 5.5)).Box(Red, 0.5, (16, 17.5), (2.5, 3.7)).Box(Red, 0.5, (16, 17), (0.7, 1.9))
            .On(Tail).Box(0x1F6B58, 1, (9, 16), (-5.5, -3.5)).Turn(-18).Box(0x1F6B58, 1, (14.5, 16), (-9.5, -5)).Turn(-25)
            .Box(Teal, (0.8, 1.8), (8.5, 14), (-6.5, -4.7)).Turn(-48, 0, 15).Box(Navy, 0.7, (10, 11.5), (-8.5, -3)).Turn(30),

        Bird("Chick", Strands(Yellow), width: 2.5, belly: 1.5, back: 6, length: 2.5, wings: Gold, feet: Orange).On(Head)
            .Ball(Strands(Yellow), 2.7, (4.7, 10), (-1, 4), 0.5f).Eyes(1.3, 7, 4).Box(Orange, 0.8, (6, 7), (4, 5.3))
            .Box(White, 2.5, (9.3, 10.7), (-0.8, 3.8)).Box(White, 1.6, (10.7, 11.6), (0, 3))
            .Dye(Pleats(1, White, Yellow), 3, (9.3, 9.8), 9).On(Tail).Box(Yellow, 1, (4.5, 6), (-4, -2)).Turn(30),

        Bird("Duck", Strands(0xD9D2C4), width: 3, belly: 2, back: 7, length: 4.5, wings: Strands(Brown), feet: Orange)
            .On(RightWing).Dye(Blue, 9, (3, 5), (-3, -1.5)).On(Body).Dye(0x8A4A30, 9, (2, 7), (2.5, 5)).On(Head)
            .Box(0x1E8A52, 1.4, (6, 9.5), (2, 4.8)).Band(White, 7.3, 8.2).Box(0x1E8A52, 2, (9, 12.5), (1.5, 5.8))
            .SideEyes(2, 10.5, 4.3).Box(Yellow, 1.5, (9.2, 10.3), (5.8, 8.6)).On(Tail)
            .Box(White, 2, (6, 7.3), (-7, -3.5)).Turn(30).Box(Black, 0.5, (7.5, 9), (-5.5, -4.5)),

        Beast("Bear", Strands(Brown), width: 5.5, belly: 5, back: 15, length: 8, leg: 4).On(Body)
            .Box(Strands(Brown), 4, (14, 16.3), (1, 7)).On(_legs).Band(DarkBrown, 0, 1.5).Paws(DarkBrown, 5.5, 8, 4).On(Head)
            .Box(Strands(Brown), 4.5, (9, 17), (7, 14)).Eyes(2.3, 13.5, 14).Muzzle(Fawn, 2.2, (9.5, 13), 14, 2.5)
            .Ball(Brown, (2.5, 5.5), (16, 19), (8.5, 11), 0.5f).Dye(Fawn, (3.3, 4.7), (17, 18.3), (10.9, 11)).On(Tail)
            .Box(Brown, 1.2, (11.5, 14), (-9.7, -7.5)),

        Beast("Pig", Rose, width: 4, belly: 2.5, back: 10, length: 5.5, leg: 2.5).On(_legs).Band(Brown, 0, 1).On(Body)
            .Box(Rose, 4.4, (3.5, 9), (-4, 3)).On(Head).Box(Rose, 3.5, (4, 10.7), (4.5, 10)).Eyes(2.2, 7.7, 10)
            .Box(0xE8838F, 1.8, (5, 7.5), (10, 11.5)).Dye(Wine, (0.4, 1.2), (5.7, 6.9), (11.5, 11.5))
            .Box(0xE8838F, (2, 4.5), (10, 12.7), (7.5, 8.3)).Turn(35, 0, 25).On(Tail).Box(0xE8838F, 0.4, (8, 8.8), (-7.7, -5))
            .Box(0xE8838F, 0.4, (8.8, 10.5), (-8, -7.2)).Box(0xE8838F, 0.4, (9.9, 10.7), (-7.2, -6.2)),

        Beast("Fox", Strands(Rust), width: 2.5, belly: 4, back: 9, length: 5.5, leg: 1.7).On(_legs).Band(Black, 0, 3).On(Body)
            .Dye(White, 2, (4, 8), (4, 6)).On(Head).Box(Rust, 3.2, (7.5, 12.3), (4, 8.5)).Band(White, 7.5, 9.3)
            .Box(White, (3, 4.2), (7.7, 9.5), (5, 7.5)).Eyes(1.8, 9.8, 8.5).Muzzle(White, 1.1, (7.7, 9.5), 8.5, 2.7)
            .PointedEars(Rust, Black, 2, 12.3, 5.5, 3).On(Tail).Ball(Strands(Rust), 2.3, (5.5, 10.2), (-13.5, -5))
            .Box(White, 1.2, (6.7, 9), (-15, -13)).Dye(White, 3, 12, (-15, -11.5)),

        Beast("Raccoon", Strands(Ash), width: 3.3, belly: 3, back: 9, length: 4.5, leg: 2).On(_legs).Band(Black, 0, 2).On(Body)
            .Box(Strands(Ash), 2.7, (8, 10), (-4, 1)).On(Head).Box(Ash, 3.5, (5.5, 11), (3.5, 8))
            .Box(White, (3.3, 4.5), (6, 7.7), (4.5, 7.3)).Dye(White, 4, (5.5, 10), (6.5, 8)).Dye(Black, 4, (7.3, 9.3), (5.5, 8))
            .Eyes(1.9, 7.6, 8).Muzzle(White, 1.1, (5.8, 7.5), 8, 1.8).PointedEars(White, Black, 2.4, 11, 5, 2).On(Tail)
            .Box(Ash, 1.6, (7, 10.2), (-13, -4)).Turn(18)
            .Dye(Black, point => point.Z < -5.5f && (int)(-point.Z / 1.5f) % 2 == 0),

        Beast("Skunk", Strands(Black), width: 2.8, belly: 2, back: 7, length: 4.5, leg: 1.8).On(Body)
            .Dye(White, (0.6, 2), (6.5, 7), 9).On(Head).Box(Black, 2.5, (3.5, 8), (3.5, 7.7)).Dye(White, 0.5, (5, 8), (7, 8))
            .Box(White, 1.5, (8, 8.8), (3.5, 6.7)).Eyes(1.5, 5.6, 7.7).Muzzle(Charcoal, 1, (3.7, 5.2), 7.7, 1.5, Pink)
            .Box(Pink, (1.7, 2.9), (7.7, 9), (4.7, 5.3)).On(Tail).Ball(Strands(Black), 2.6, (5.5, 14.5), (-8.5, -4))
            .Ball(Strands(Black), 2.4, (11.5, 15.5), (-11.5, -5)).Dye(Strands(White), 1, (5, 16), (-12, -3)),

        Beast("Stag", Strands(Bay), width: 3, belly: 9, back: 15.5, length: 7, leg: 1.7).On(_legs).Band(Black, 0, 1.2).On(Body)
            .Band(Cream, 9, 10).Dye(Spots(Bay, 2.5f, 0.5f, Cream), 4, (12.5, 15), (-6, 3)).On(Head)
            .Box(Strands(Bay), 1.8, (13, 21), (5, 8.7)).Turn(15).Dye(Cream, 1.2, (13, 19), (8.5, 9))
            .Box(Bay, 2.4, (19, 23.3), (6, 10.7)).Eyes(1.5, 21.2, 10.7).Muzzle(Fawn, 1.3, (19, 21), 10.7, 2.5)
            .Box(Bay, (2.2, 5), (21.7, 23.2), (6.7, 7.4)).Turn(0, 0, -20)
            .Box(Cream, (2, 2.9), (23, 30), (7, 7.9)).Turn(0, 0, 22)
            .Box(Cream, (2.5, 6.5), (26, 26.8), (7, 7.8)).Turn(0, 0, -20).Box(Cream, (5.8, 6.6), (27, 30), (7, 7.8))
            .Box(Cream, (1.3, 2.1), (24.7, 25.5), (7.5, 10.7)).Turn(-30)
            .Box(Cream, (1.8, 2.6), (27.7, 30.5), (7, 7.8)).Turn(0, 0, -25).On(Tail)
            .Box(White, 1, (13.5, 16.5), (-8.3, -7)).Turn(-25),

        Beast("Bull", Strands(Liver), width: 5, belly: 6, back: 15, length: 8, leg: 3.2).On(_legs).Band(Grey, 0, 1.5).On(Body)
            .Box(Strands(Liver), 5.5, (7, 17.5), (0.5, 7.5)).On(Head).Box(Liver, 3.8, (9, 16), (7, 13)).Eyes(2.3, 13, 13)
            .Box(0x9C8580, 2.8, (8.5, 12), (12, 15)).Dye(Black, (0.8, 1.8), (10.3, 11.3), (15, 15))
            .Box(Gold, 1.3, (7.3, 8), (15, 15.5)).Box(Gold, (0.8, 1.4), (8, 10.3), (15, 15.5))
            .Box(Cream, (3.5, 7.5), (14.5, 16), (10, 11.5)).Box(Cream, (6.4, 7.6), (15.5, 19), (10.5, 11.7)).Turn(20)
            .Box(Strands(DarkBrown), 2, (15.5, 16.8), (10, 13.3)).Tassel(Liver, Black, 14, -8),

        Beast("Cow", White, width: 4.5, belly: 6, back: 14.5, length: 7.5, leg: 2.7).On(_legs).Band(Charcoal, 0, 1.3).On(Body)
            .Dye(Black, (1, 5), (10, 15), (1, 5)).Dye(Black, 5, (8.5, 12), (2, 4)).Dye(Black, 5, (11.5, 15), (-6.5, -2.5))
            .Dye(Black, (2, 5), (9, 12), (-7.5, -4)).Dye(Black, (4, 5), (6, 9), (-2.5, 0)).Box(Rose, 2, (4.3, 6), (-4, 0))
            .Box(Gold, 1.1, (7, 9.3), (7.5, 9.5)).On(Head).Box(White, 3.4, (10.5, 17), (6.5, 12)).OnOneSide(Head)
            .Dye(Black, (0.7, 4), (13, 17), (8, 12)).On(Head).Eyes(2, 14, 12).Box(Rose, 2.9, (10, 13.2), (11, 14))
            .Dye(Wine, (0.8, 1.8), (11.5, 12.5), (14, 14)).Box(Black, (3.4, 6), (14.5, 16), (8, 8.8)).Turn(0, 0, 12)
            .Box(Cream, (1.7, 2.7), (17, 18.7), (8.5, 9.5)).Tassel(White, Black, 13.5, -7.5),

        Beast("Bernard", Strands(White), width: 4, belly: 5, back: 12.5, length: 6.5, leg: 3).Paws(White, 4, 6.5, 3).On(Body)
            .Dye(Strands(Bay), 5, (8, 13), (-7, 2.5)).Box(Brown, 2.3, (6, 9), (6.5, 9.3)).Dye(Gold, (1, 1.5), (6, 9), (6.6, 10))
            .Dye(Red, 0.5, (7, 8), (9.3, 9.3)).On(Head).Box(Bay, 3.8, (10, 16.7), (5, 11))
            .Dye(DarkBrown, 3, (12.5, 15.3), (11, 11)).Dye(White, 0.8, (10, 17), (7, 11)).Eyes(2, 13.3, 11)
            .Muzzle(White, 2.4, (9.7, 13), 11, 2.7).Tongue(9, 12.5).HangingEars(DarkBrown, 3.8, (11, 16.3), 7.5).On(Tail)
            .Box(Strands(Bay), 1.3, (9, 11.5), (-13, -6)).Turn(-25).Dye(White, 2, (9, 12), (-13, -11)),

        Beast("BullDog", Fawn, width: 4, belly: 3, back: 8.5, length: 4.5, leg: 2.7).Paws(White, 4, 4.5, 2.7).On(Body)
            .Box(Fawn, 4.7, (3.5, 9.3), (0, 5)).Dye(White, 2.5, (3, 8), (4, 5)).On(Head).Box(Red, 4.2, (5.2, 11), (4, 5.2))
            .Box(Silver, (4.2, 5.2), (9, 9.8), (4.2, 5)).Box(Silver, (1.5, 2.3), (11, 12), (4.2, 5))
            .Box(Fawn, 3.8, (5.5, 11.7), (5, 9.5)).Dye(White, 0.8, (8, 12), (7, 10)).Dye(Tan, (1, 3), (10.7, 11.2), (9.5, 9.5))
            .Eyes(2.2, 9, 9.5).Muzzle(White, 2, (6.5, 8.8), 9.5, 1.2).Box(White, (1.8, 3.5), (4.7, 8.2), (8.5, 10.5))
            .Box(Rose, 1.8, (5, 6.2), (9, 11.2)).Box(White, (1, 1.6), (6.2, 7.2), (10.7, 11.2))
            .Box(Brown, (3, 5), (10.7, 12.2), (6, 7.7)).Turn(0, 0, 25).On(Tail).Box(Fawn, 0.7, (7.5, 9.3), (-5.7, -4.3)),

        Beast("Chihuahua", Honey, width: 1.7, belly: 3, back: 6, length: 3, leg: 1.1).On(Body)
            .Dye(Stripes(1, Pink, White), 2, (3, 6), (-1, 3)).On(_legs).Band(White, 0, 1).On(Head)
            .Ball(Honey, 3, (5.3, 10.7), (1, 6), 0.5f).Eyes(1.4, 7.6, 6).Muzzle(Cream, 0.9, (6, 7.4), 6, 1.3)
            .Box(Honey, (2, 4.7), (9, 13), (2.7, 3.4)).Turn(0, 0, 35).Dye(Rose, (2.7, 4.1), (9.8, 12.4), (3.4, 3.4)).On(Tail)
            .Box(Honey, 0.4, (5.5, 9), (-4, -3.2)).Turn(-20).Box(Honey, 0.4, (8.5, 9.3), (-4.3, -2.5)),

        Beast("Poodle", 0xEBCFD6, width: 1.8, belly: 7, back: 10.5, length: 5, leg: 1.2).On(Body)
            .Ball(Strands(White), 3.4, (5.7, 12.3), (-0.5, 6.3)).Ball(Strands(White), 2.8, (7, 11.7), (-6, -2.3))
            .On(RightFrontLeg).Ball(White, (0, 2.7), (0.8, 3.6), (2.5, 5.3), 0.4f).On(RightHindLeg)
            .Ball(White, (0, 2.7), (0.8, 3.6), (-5.3, -2.5), 0.4f).On(Head).Box(Pink, 1.4, (10, 13), (3.5, 6))
            .Box(0xF6E6E6, 2.2, (12.7, 16.3), (3, 7.3)).Eyes(1.2, 14.3, 7.3).Muzzle(0xF6E6E6, 0.9, (12.8, 14.3), 7.3, 2.7)
            .Ball(Strands(White), 2.8, (15.7, 19.3), (2.3, 7.5)).Ball(Strands(White), (2, 4.4), (11.3, 16), (3.3, 6.5), 0.5f)
            .Box(Pink, (0.2, 1.7), (18.3, 19.8), (6, 7)).On(Tail).Box(0xEBCFD6, 0.4, (10, 14), (-6.5, -5.7)).Turn(-15)
            .Ball(White, 1.6, (13, 16.2), (-8.5, -5.3), 0.5f),

        Beast("Labrador", Strands(Honey), width: 3, belly: 5.5, back: 11, length: 6, leg: 2.2).Paws(Honey, 3, 6, 2.2).On(Body)
            .Dye(Cream, 2, (5.5, 10), (5, 6)).On(Head).Box(Blue, 2.5, (9.3, 11), (3.7, 7.7))
            .Box(Gold, 0.6, (8.2, 9.6), (7.5, 8)).Box(Honey, 2.9, (10.5, 15.3), (4.5, 9.5)).Eyes(1.5, 12.9, 9.5)
            .Muzzle(Cream, 1.6, (10.7, 12.8), 9.5, 2.7).Ball(Lime, 1.2, (8.8, 11.2), (10, 12.4), 0.35f)
            .HangingEars(Tan, 2.9, (11.3, 15), 6.5).On(Tail).Box(Honey, 0.8, (11, 12.5), (-11.5, -5.3)).Turn(35),
    ];

    /// <summary>
    /// Adds a trunk on four legs, and joints for a head and a tail. Width and length are half of the trunk's.
    /// </summary>
    private static FigureBuilder Beast(
        string name, Fabric fur, double width, double belly, double back, double length, double leg)
    {
        // Distance from the middle of the trunk to the middle of a leg, along z. It leaves the leg
        // half a unit short of the trunk's end: for the Bear, 8 - 0.5 - 2 = 5.5, so its front leg
        // runs from 3.5 to 7.5 under a trunk that ends at 8.
        var hip = length - 0.5 - leg / 2;
        // The legs stand 0.2 inside the trunk's side, so the two surfaces don't share a plane. The
        // Bear's run from 1.3 to 5.3 under a half width of 5.5. The leg must be no thicker than
        // width - 0.2, or it would cross the middle and run into its mirror image.
        Extent across = (width - 0.2 - leg, width - 0.2);
        // Body comes before Head and Tail because PaintedFigure looks up a parent's placement
        // while it goes through the joints in order. The body's pivot lies above the hind legs, at
        // z = -hip, so the trunk turns about its rear end. The legs have no parent and stay in
        // place when it does. They reach 2 above the belly with their pivot halfway into that
        // overlap, which hides the joint when they swing. The hind leg is chosen last, so callers
        // must continue with On or with Paws.
        return new FigureBuilder(name, PetJoints.Unit)
            .Joint(Body, null, 0, belly + 1, -hip).Box(fur, width, (belly, back), length)
            .Joint(Head, Body, 0, back - 2, length - 1).Joint(Tail, Body, 0, back - 1, -length + 0.5)
            .Joint(RightFrontLeg, null, width - leg / 2, belly + 1, hip)
            .Box(fur, across, (0, belly + 2), (hip - leg / 2, hip + leg / 2))
            .Joint(RightHindLeg, null, width - leg / 2, belly + 1, -hip)
            .Box(fur, across, (0, belly + 2), (-hip - leg / 2, -hip + leg / 2));
    }

    /// <summary>
    /// Adds a round trunk with one wing and one leg on the right, which the builder mirrors. Width
    /// and length are again halves: the Rooster's 3 and 3.5 give a trunk 6 wide and 7 long. The
    /// wing hangs on Body and follows it, while the leg has no parent and uses the hind leg joint.
    /// The foot reaches 1 to each side of width / 2, from 0.5 to 2.5 for the Rooster, so a width
    /// below 2 would push it across the middle. As in Beast, the leg is chosen last, so callers
    /// must go on with On.
    /// </summary>
    private static FigureBuilder Bird(
        string name, Fabric plumage, double width, double belly, double back, double length, Fabric wings, Fabric feet) =>
        new FigureBuilder(name, PetJoints.Unit)
            .Joint(Body, null, 0, belly + 1, 0).Ball(plumage, width, (belly, back), length, 0.5f)
            .Joint(Head, Body, 0, back - 1.5, length / 2).Joint(Tail, Body, 0, back - 1, -length + 0.5)
            .Joint(RightWing, Body, width, back - 1, 0)
            .Box(wings, (width - 0.2, width + 0.7), (belly + 1.3, back - 0.8), (-length, length / 2))
            .Joint(RightHindLeg, null, width / 2, belly + 0.5, 0)
            .Box(feet, (width / 2 - 0.4, width / 2 + 0.4), (0, belly + 1), 0.4)
            .Box(feet, (width / 2 - 1, width / 2 + 1), (0, 0.5), (-0.5, 2));

    /// <summary>
    /// Adds a paw around the foot of each leg. Width, length and leg must repeat the values given
    /// to Beast, because the leg's position is worked out from them again. The paw starts 0.2
    /// behind the leg and ends 1 in front of it: the Bear's front leg runs from 3.5 to 7.5 and its
    /// paw from 3.3 to 8.5. It chooses its joints itself and leaves the hind leg chosen.
    /// </summary>
    private static FigureBuilder Paws(this FigureBuilder pet, Fabric fur, double width, double length, double leg) => pet
        .On(RightFrontLeg).Box(fur, (width - 0.3 - leg, width), (0, 1.3), (length - 0.7 - leg, length + 0.5))
        .On(RightHindLeg).Box(fur, (width - 0.3 - leg, width), (0, 1.3), (0.3 - length, 1.5 + leg - length));

    /// <summary>Adds dark eyes with a white outer edge. They protrude from the face at the given depth.</summary>
    private static FigureBuilder Eyes(this FigureBuilder pet, double x, double y, double z) =>
        pet.Box(White, (x - 0.6, x + 0.9), (y, y + 1.5), (z - 0.2, z + 0.1))
            .Box(Black, (x - 0.6, x + 0.45), (y, y + 1.15), (z, z + 0.2));

    /// <summary>
    /// Adds eyes to the sides of a narrow head, where x is half the head's width. The white stands
    /// out by 0.1 and the pupil by 0.2, so the pupil stays visible on top: on the Rooster, with x =
    /// 2, they end at 2.1 and 2.2. The pupil also reaches 0.1 further forward than the white, so it
    /// shows from the front.
    /// </summary>
    private static FigureBuilder SideEyes(this FigureBuilder pet, double x, double y, double z) =>
        pet.Box(White, (x - 0.9, x + 0.1), (y, y + 1.4), (z, z + 1.6))
            .Box(Black, (x - 0.6, x + 0.2), (y + 0.2, y + 1.2), (z + 0.6, z + 1.7));

    /// <summary>
    /// Adds a snout with a nose, where z is the front of the face. The snout starts 0.5 inside the
    /// head, so no gap can show. The nose is half as wide and stands 0.2 above and 0.3 in front of
    /// it: the Bear's snout ends at y = 13 and z = 16.5, its nose at 13.2 and 16.8. The nose is an
    /// int and not a Fabric because a default value must be a constant; the Skunk alone passes
    /// another colour.
    /// </summary>
    private static FigureBuilder Muzzle(
        this FigureBuilder pet, Fabric fur, double width, Extent y, double z, double length, int nose = Black) =>
        pet.Box(fur, width, y, (z - 0.5, z + length))
            .Box(nose, width / 2, (y.To - 0.9, y.To + 0.2), (z + length - 0.7, z + length + 0.3));

    /// <summary>
    /// Hangs a tongue from a snout, so y must lie near the snout's lower edge and z short of its
    /// front. For the Bernard it runs from y = 8.5 to 10, which hides the upper 0.3 inside a snout
    /// that starts at 9.7.
    /// </summary>
    private static FigureBuilder Tongue(this FigureBuilder pet, double y, double z) =>
        pet.Box(Pink, 0.8, (y - 0.5, y + 1), (z, z + 0.6));

    /// <summary>
    /// Builds each ear from two boxes, where y is the top of the head. The fur fills the lower 60
    /// percent of the height; the narrower tip starts at 20 percent and reaches the full height.
    /// The Fox's ears of height 3 have fur from 12.3 to 14.1 and a tip from 12.9 to 15.3. The tip
    /// lies 0.1 further forward, so its colour also shows in front of the fur.
    /// </summary>
    private static FigureBuilder PointedEars(
        this FigureBuilder pet, Fabric fur, Fabric tip, double x, double y, double z, double height) =>
        pet.Box(fur, (x - 1.1, x + 1.1), (y, y + height * 0.6), (z, z + 0.9))
            .Box(tip, (x - 0.5, x + 0.7), (y + height * 0.2, y + height), (z + 0.1, z + 1));

    /// <summary>
    /// Lays an ear of thickness 1 against the side of the head, so x must be half the head's width:
    /// 3.8 for the Bernard, 2.9 for the Labrador. The range y applies before the tilt. Turn must
    /// directly follow the box, as it acts on the last shape added.
    /// </summary>
    private static FigureBuilder HangingEars(this FigureBuilder pet, Fabric fur, double x, Extent y, double z) =>
        pet.Box(fur, (x, x + 1), y, (z - 1.3, z + 1.5)).Turn(0, 0, -10);

    /// <summary>Adds the hanging tail of cattle.</summary>
    private static FigureBuilder Tassel(this FigureBuilder pet, Fabric fur, Fabric tuft, double y, double z) =>
        pet.On(Tail).Box(fur, 0.5, (y - 6, y), (z - 1, z + 0.2)).Box(tuft, 0.9, (y - 8, y - 5.5), (z - 1.5, z + 0.1));
}
