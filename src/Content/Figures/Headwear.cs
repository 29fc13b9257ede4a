/*
 * Adds hats, hair and facial details to the head of a figure, one method for each piece, and
 * returns the builder for chaining. Pieces are stacked from boxes, balls and discs, or painted
 * onto what the head already has. Turn rotates only the box added last, with its twin, so it must
 * directly follow the box it is meant for. Dyes and bands do not touch boxes that are added after
 * them, which several pieces rely on to keep their own colours. Items worn on one side switch
 * mirroring off, and it stays off until a joint is selected with On again.
 */
using static Quorvanel.Content.Clothes;
using static Quorvanel.Content.Fabric;

namespace Quorvanel.Content;

/// <summary>Hats, hair and details of the face that only one of the humans has.</summary>
internal static class Headwear
{
    public static FigureBuilder RosyCheeks(this FigureBuilder figure) => figure.Face(Pink, (3, 4.5), (27, 28));

    /// <summary>
    /// Only the tip leans back. Its upper rear edge moves to about y = 36.7, z = -4.4, which lies
    /// inside the bobble, so a change to the tip or its angle needs the bobble moved as well.
    /// </summary>
    public static FigureBuilder SantaHat(this FigureBuilder figure) => figure.On(Head).Box(White, 5.7, (31, 33), 5.2)
        .Box(Red, 4.5, (33, 35.5), 4).Box(Red, 2.7, (35, 38), (-4, 1.5)).Turn(-25)
        .Ball(White, 1.6, (35.5, 38.7), (-6.7, -3.5), 0.5f);

    /// <summary>
    /// The negative tilt raises the outer end of each ear by 1.65 * sin 30°, about 0.8, so the tips
    /// point up and outward.
    /// </summary>
    public static FigureBuilder PointedEars(this FigureBuilder figure) => figure.On(Head)
        .Box(Pale, (5, 8.3), (28.3, 29.8), (0, 0.8)).Turn(0, 0, -30);

    public static FigureBuilder ElfHat(this FigureBuilder figure) => figure.On(Head).Box(Red, 5.6, (32, 33.5), 5.2)
        .Box(Green, 4.2, (33.5, 35.5), 3.8).Box(Green, 2.7, (35.5, 37.5), (-3, 2)).Box(Green, 1.3, (37.5, 39.5), (-2.7, 0))
        .Box(Gold, 0.9, (39, 40.8), (-3.8, -2));

    /// <summary>
    /// The turn applies to the two loose ends behind the head: their tops lean forward and inward,
    /// so the lower ends stand off and spread.
    /// </summary>
    public static FigureBuilder Bandana(this FigureBuilder figure) => figure.On(Head)
        .Box(Spots(Red, 2, 0.5f, White), 5.4, (31, 33.5), 5).Box(Red, (0.3, 1.8), (28, 31.5), (-6, -5)).Turn(15, 0, -25);

    public static FigureBuilder Pigtails(this FigureBuilder figure) => figure.On(Head)
        .Box(Red, (5, 6.3), (31, 33), (-2.5, -0.5)).Ball(Strands(Blond), (5.7, 9.2), (26, 33), (-3.3, 0.3));

    /// <summary>
    /// The nose is 2.6 wide and the cut is taken from both ends. The default of 0.75 would leave
    /// arms only 1.1 wide, while 0.4 leaves 1.8.
    /// </summary>
    public static FigureBuilder ClownFace(this FigureBuilder figure) => figure.Face(Red, 3, (25, 26.5))
        .Face(Red, (2.5, 3.5), (26, 27)).Face(White, 2, (25.5, 26)).Face(Blue, (2, 3), (30, 32))
        .Ball(Red, 1.3, (26.4, 29), (4, 6.8), 0.4f);

    public static FigureBuilder ClownHair(this FigureBuilder figure) => figure.On(Head)
        .Ball(Strands(Orange), (3.8, 9), (28, 34), (-4, 2.5), 1).Box(Strands(Orange), 5, (27, 32), (-5.5, -4));

    public static FigureBuilder TinyHat(this FigureBuilder figure) => figure.On(Head).Disc(Green, 3.2, (33, 33.7))
        .Box(Green, 1.8, (33.7, 36.5), 1.8);

    public static FigureBuilder DarkMakeUp(this FigureBuilder figure) => figure.Face(Pale, 2.5, (25.5, 26.5))
        .Face(Wine, 1, (25.5, 26)).Face(Black, (1.5, 3.5), (27.5, 28));

    /// <summary>
    /// Both the hair and the pink streak stay on one side. The streak starts at z = 4.8, so it
    /// colours only what lies in front of that.
    /// </summary>
    public static FigureBuilder HairOverOneEye(this FigureBuilder figure) => figure.OnOneSide(Head)
        .Box(Strands(Black), (1, 5.6), (27, 32.5), (4.5, 5.3)).Box(Black, (-2, 1), (30, 32.5), (4.5, 5.2))
        .Dye(Pink, (2, 3), (27, 34), (4.8, 6));

    /// <summary>
    /// The side bars overlap the upper bar and share its top at y = 26.9. The builder therefore
    /// makes them 0.04 larger than that bar, so the faces do not flicker.
    /// </summary>
    public static FigureBuilder FaceGuard(this FigureBuilder figure) => figure.On(Head)
        .Box(Silver, 5, (26.3, 26.9), (5.6, 6.2)).Box(Silver, 4, (24.4, 25), (5.6, 6.2))
        .Box(Silver, (4.6, 5.4), (24.4, 26.9), (3, 6.1));

    /// <summary>
    /// Only the pin is tilted. It reaches 4.5 to each side and the bun 2.7, so both ends stick out.
    /// </summary>
    public static FigureBuilder HairBun(this FigureBuilder figure) => figure.On(Head)
        .Ball(Strands(Silver), 2.7, (33, 37.5), (-4, 1.5)).Box(Brown, 4.5, (35, 35.5), (-1.5, -1)).Turn(0, 0, 15);

    public static FigureBuilder BushyBrows(this FigureBuilder figure) => figure.On(Head)
        .Box(White, (1, 4), (30.3, 31.3), (4.5, 5.1)).Face(0xD8A67F, 2.5, (32, 32.5));

    /// <summary>
    /// The two lower dyes cover the cheeks and the back of the head, and leave the mouth and chin
    /// free for x within 2.5. The red crest comes last: the teal band would otherwise colour its
    /// part below y = 33.
    /// </summary>
    public static FigureBuilder WrestlingMask(this FigureBuilder figure) => figure.On(Head).Band(Teal, 27, 33)
        .Dye(Teal, (2.5, 6), (24, 27), Extent.Whole).Dye(Teal, 5, (24, 27), (-5, 0)).Face(Gold, (1, 4), (27.5, 30.5))
        .Face(Gold, (3, 5), (30, 32)).Face(White, (1.5, 3.5), (28, 30)).Face(Black, (1.5, 2.5), (28, 29.5))
        .Box(Red, 0.7, (31, 34.5), (-4.8, 4.8));

    public static FigureBuilder PeakedCrown(this FigureBuilder figure) => figure.On(Head).Box(Khaki, 3, (35.2, 36.7), 2.7);

    public static FigureBuilder Cowlick(this FigureBuilder figure) => figure.On(Head).Box(Ginger, 0.5, (33.5, 36), (-3, -2))
        .Turn(-25);

    public static FigureBuilder TeethAndFreckles(this FigureBuilder figure) => figure.Face(White, 1, (24.5, 25.5))
        .Face(Checks(0.5f, Tan, Pale), (2.5, 4.5), (26.5, 27.5));

    public static FigureBuilder Stubble(this FigureBuilder figure) => figure.Face(0xAE8C68, (2, 5), (24, 26))
        .Face(0xAE8C68, 2, (24, 25));

    public static FigureBuilder PrisonCap(this FigureBuilder figure) => figure.On(Head)
        .Box(Stripes(1, Black, White), 5.3, (31.5, 35), 4.8);

    /// <summary>
    /// The bars are half a unit wide. Their z range starts at 6, so they appear on the front of the
    /// guard, which ends at 6.2.
    /// </summary>
    public static FigureBuilder ChinGuard(this FigureBuilder figure) => figure.On(Head)
        .Box(Red, 5.7, (23.7, 26.7), (3, 6.2)).Dye(Pleats(0.5f, Black, Red), 2, (24.5, 26), (6, 7));

    /// <summary>
    /// Leaning the top back pushes the lower edge forward by about 0.4, as on a visor that is
    /// flipped up.
    /// </summary>
    public static FigureBuilder RaisedVisor(this FigureBuilder figure) => figure.On(Head)
        .Box(Navy, 5.4, (31, 33.3), (5, 5.9)).Turn(-20);

    public static FigureBuilder FlatTop(this FigureBuilder figure) => figure.On(Head).Box(Strands(Black), 5, (33, 35), 4.5);

    /// <summary>
    /// Paints hair without adding volume: all round above y = 31.5, and down to 27 only behind z =
    /// -1, so the face stays free.
    /// </summary>
    public static FigureBuilder CroppedHair(this FigureBuilder figure) => figure.On(Head).Band(Black, 31.5, 33)
        .Dye(Black, 5, (27, 33), (-5, -1));

    public static FigureBuilder StickingPlaster(this FigureBuilder figure) => figure.OnOneSide(Head)
        .Dye(Cream, (2.5, 4.5), (26.5, 27.5), (4, 5));

    /// <summary>
    /// The ball ends at z = 4.4. The second box carries the hair further forward, but only above y
    /// = 31.7, to keep the face clear.
    /// </summary>
    public static FigureBuilder Afro(this FigureBuilder figure) => figure.On(Head)
        .Ball(Strands(Black), 8, (29.5, 39.5), (-7.5, 4.4), 1.6f).Box(Strands(Black), 5.5, (31.7, 37), (4, 5.8));

    /// <summary>
    /// The glass stands in front of the face from z = 4.5 to 5.3, so the eyes are painted again on
    /// its front.
    /// </summary>
    public static FigureBuilder DivingMask(this FigureBuilder figure) => figure.On(Head)
        .Box(Sky, 4.2, (27.5, 30.5), (4.5, 5.3)).Dye(Black, (1.5, 2.5), (28, 29.5), (5.2, 5.3)).Glasses(Orange)
        .Box(Orange, 4.6, (30.3, 31), (4.5, 5.7)).Box(Orange, 4.6, (27, 27.7), (4.5, 5.7));

    /// <summary>
    /// The mouthpiece is centred, but the tube would appear on both sides without the one-sided
    /// selection. Its two parts overlap at the corner, where x is 6 to 7 and y is 25 to 26.
    /// </summary>
    public static FigureBuilder Snorkel(this FigureBuilder figure) => figure.On(Head)
        .Box(Charcoal, 1.2, (24.7, 26.5), (4.5, 6)).OnOneSide(Head).Box(Orange, (0, 7), (25, 26), (4.6, 5.6))
        .Box(Orange, (6, 7), (25, 37), (3.7, 4.7));

    /// <summary>
    /// Only the crown tips back, while the ribbed rim stays level.
    /// </summary>
    public static FigureBuilder Beanie(this FigureBuilder figure) => figure.On(Head)
        .Box(Pleats(0.5f, Gold, 0xC9921F), 5.6, (31.3, 33.3), 5.1).Box(Gold, 4.7, (33, 36), (-5, 3.7)).Turn(-14);

    public static FigureBuilder Sombrero(this FigureBuilder figure) => figure
        .Hat(Strands(Blond), Checks(0.6f, Red, Green), 11, 3).Disc(Red, 11.4, (31.9, 32.4))
        .Box(Strands(Blond), 3, (35.7, 38.5), 2.7);

    public static FigureBuilder PressCard(this FigureBuilder figure) => figure.OnOneSide(Head)
        .Box(Stripes(1, White, Silver), (1.5, 4), (33.3, 36.5), (4.2, 4.5)).Turn(0, 0, 12);

    public static FigureBuilder ThinMoustache(this FigureBuilder figure) => figure.Face(Black, (0.5, 2.5), (26.5, 27));

    public static FigureBuilder Chignon(this FigureBuilder figure) => figure.On(Head)
        .Ball(Strands(Black), 2.7, (28, 33), (-8.5, -4));

    public static FigureBuilder Earrings(this FigureBuilder figure) => figure.On(Head)
        .Box(Gold, (5.1, 5.6), (24.7, 27), (-0.5, 1));

    public static FigureBuilder HairFlower(this FigureBuilder figure) => figure.OnOneSide(Head)
        .Ball(Red, (3.3, 7), (30.5, 34.2), (1.5, 5.2), 0.6f);

    /// <summary>
    /// Starts at z = 4.6, so a face surface at 4.5 keeps its colour and only what protrudes turns
    /// white.
    /// </summary>
    public static FigureBuilder SunscreenOnNose(this FigureBuilder figure) => figure.On(Head)
        .Dye(White, 0.7, (27, 28), (4.6, 6));

    public static FigureBuilder Topknot(this FigureBuilder figure) => figure.On(Head)
        .Ball(Silver, 1.8, (32.5, 36.5), (-2.8, 0.8), 0.5f).Box(Wine, 3.5, (34.3, 34.9), (-1.3, -0.7));

    /// <summary>
    /// A positive tilt leans the tops outward, which lowers the outer ends of the brows by about
    /// 0.35.
    /// </summary>
    public static FigureBuilder WhiteBrows(this FigureBuilder figure) => figure.On(Head)
        .Box(White, (1, 5), (30.3, 31.2), (4.5, 5.1)).Turn(0, 0, 10);

    public static FigureBuilder LongBeard(this FigureBuilder figure) => figure.On(Head)
        .Box(White, (2, 2.8), (22.5, 26.5), (4.5, 5.2)).Box(Strands(White), 1.2, (19, 25), (4, 5.2));

    /// <summary>
    /// The sky blue leaves a silver rim of 0.5 on all four edges of each glass, and its thin z
    /// range keeps it to the front.
    /// </summary>
    public static FigureBuilder Goggles(this FigureBuilder figure) => figure.On(Head)
        .Box(Silver, (0.5, 4.3), (30.8, 33.8), (5, 6)).Dye(Sky, (1, 3.8), (31.3, 33.3), (5.9, 6));

    public static FigureBuilder CaptainsCap(this FigureBuilder figure) => figure.On(Head).Box(Black, 5.4, (31.3, 32.8), 5)
        .Box(Black, 4.3, (31.2, 31.8), (5, 7.3)).Box(White, 6.2, (32.8, 34.8), (-5.6, 6))
        .Box(Gold, 1.1, (32, 34.2), (5.9, 6.3)).Box(Gold, 4.5, (31.8, 32.3), (5, 5.3));

    public static FigureBuilder ChefsHat(this FigureBuilder figure) => figure.On(Head)
        .Box(Pleats(1, White, 0xE0E2E4), 5.2, (31.5, 36), 4.8).Ball(White, 6.7, (35, 40), 6.2, 1);

    /// <summary>
    /// The straps at the sides reach down to y = 24 and overlap the chin strap, which ends at 24.4.
    /// The plume has negative x and no twin, so it is on the left only.
    /// </summary>
    public static FigureBuilder BearskinHat(this FigureBuilder figure) => figure.On(Head)
        .Ball(Strands(Black), 6.5, (30, 42), (-6.2, 5.6), 0.9f).Box(Strands(Black), 5.6, (27, 31), (-5.3, -1))
        .Box(Gold, (4.9, 5.3), (24, 30.5), (2.5, 3.3)).Box(Gold, 5.2, (23.7, 24.4), (2.5, 4.7)).OnOneSide(Head)
        .Box(Red, (-7.1, -6.3), (34, 40), (0, 1.7));

    /// <summary>
    /// Turning the board by 45 degrees brings its corners to 6.3 * √2, about 8.9, on the x and z
    /// axes. The cord runs along x towards the right corner, and the tassel hangs from its end.
    /// </summary>
    public static FigureBuilder Mortarboard(this FigureBuilder figure) => figure.On(Head).Box(Navy, 5.1, (33, 35), 4.7)
        .Box(Navy, 6.3, (35, 35.7), 6.3).Turn(0, 45).OnOneSide(Head).Box(Gold, (0, 7.5), (35.7, 36), 0.3)
        .Box(Gold, (7.3, 8.2), (31.5, 36), 0.45);

    /// <summary>
    /// The negative x range puts the flower on the left. The yellow heart starts at z = 5.7 and so
    /// meets only the foremost box of the ball, which ends at 5.8.
    /// </summary>
    public static FigureBuilder LargeHairFlower(this FigureBuilder figure) => figure.OnOneSide(Head)
        .Ball(Pink, (-7, -3), (30, 34), (3, 5.8), 0.7f).Dye(Yellow, (-5.5, -4.5), (31.5, 32.5), (5.7, 6));

    /// <summary>
    /// The checks must come before the peak and the badge, which reach into the same heights and
    /// would be painted over.
    /// </summary>
    public static FigureBuilder PoliceHelmetTrim(this FigureBuilder figure) => figure.On(Head)
        .Band(Checks(1, Navy, White), 31, 33).Box(Black, 4.5, (30.8, 31.4), (5, 7)).Box(Gold, 1, (32, 34.3), (5, 5.6));

    public static FigureBuilder SailorCap(this FigureBuilder figure) => figure.On(Head).Box(Blue, 4.9, (33, 34.2), 4.6)
        .Disc(White, 6.7, (34.2, 35.6)).Ball(Red, 1.3, (35.2, 37.6), 1.3, 0.4f);

    public static FigureBuilder Bangs(this FigureBuilder figure) => figure.On(Head)
        .Box(Strands(Brown), 4.8, (30.6, 32), (4.5, 5));

    /// <summary>
    /// The ribbon is a little larger than the braid on all four sides, so it wraps round it.
    /// </summary>
    public static FigureBuilder Braids(this FigureBuilder figure) => figure.On(Head)
        .Box(Stripes(1, Brown, 0x6B4225), (5, 6.8), (22, 30), (-3.5, -1.7))
        .Box(Yellow, (4.8, 7.1), (23, 24.2), (-3.8, -1.4));

    public static FigureBuilder MoustacheEnds(this FigureBuilder figure) => figure.On(Head)
        .Box(Black, (3.2, 4.2), (26, 28), (4.5, 5.3));
}
