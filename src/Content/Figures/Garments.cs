/*
 * Adds one garment per method to a figure under construction and returns the builder, so pieces
 * can be chained. A chain selects joints, directly or through a helper, then puts boxes on the
 * first of them or dyes what is there. Dyes reach only boxes that exist at the time of the call,
 * and the later of two overlapping dyes wins, so garments must be added after the body and in a
 * deliberate order. A box whose x range is not centred on zero gets a twin on the left, unless the
 * joint was selected for one side.
 */
using static Quorvanel.Content.Clothes;
using static Quorvanel.Content.Fabric;

namespace Quorvanel.Content;

/// <summary>Pieces of clothing that only one of the humans wears.</summary>
internal static class Garments
{
    /// <summary>
    /// The six bands are one unit high and repeat every six units of y. They follow the height in
    /// the figure, not in the box, so chest, hips and sleeves line up: at y = 17.5 each shows band
    /// 17 % 6 = 5, teal.
    /// </summary>
    private static readonly Fabric _serape = Stripes(1, Red, Yellow, Green, White, Red, Teal);

    /// <summary>
    /// The belt reaches 4.7 to the front but only 2.7 to the back. The buckle starts inside it at z
    /// = 4.5 and ends at 5, so 0.3 stands out.
    /// </summary>
    public static FigureBuilder WideBelt(this FigureBuilder figure) => figure.On(Hips)
        .Box(Black, 4.7, (14, 15.5), (-2.7, 4.7)).Box(Gold, 1.3, (13.6, 15.9), (4.5, 5));

    public static FigureBuilder FurHems(this FigureBuilder figure) => figure.On(Hips)
        .Box(White, 4.8, (11, 12.5), (-2.8, 4.8)).On(Shin).Box(White, (0, 4.7), (4, 5.5), 2.5);

    public static FigureBuilder FurCuffs(this FigureBuilder figure) => figure.On(Forearm)
        .Box(White, (4.2, 7.8), (14.5, 16), 1.8);

    /// <summary>
    /// The tip starts at y = 3.3, below the top of the green part at 3.5, so the two overlap
    /// without a gap.
    /// </summary>
    public static FigureBuilder CurledShoeTips(this FigureBuilder figure) => figure.On(Shin)
        .Box(Green, (1.3, 3.3), (1, 3.5), (3.5, 5)).Box(Gold, (1.7, 2.9), (3.3, 4.5), (3.2, 4.4));

    public static FigureBuilder OpenVest(this FigureBuilder figure) => figure.Front(Black, 4.5, (14, 24))
        .Front(Grey, 2, (13.5, 24));

    /// <summary>
    /// With the default cut of 0.75, the first of the three crossing boxes keeps x from 0 to 5 but
    /// shrinks to y 0.75 to 2.45 and z 2.75 to 6.75.
    /// </summary>
    public static FigureBuilder ClownShoeTips(this FigureBuilder figure) => figure.On(Shin)
        .Ball(Red, (0, 5), (0, 3.2), (2, 7.5));

    public static FigureBuilder Ruff(this FigureBuilder figure) => figure.On(Chest)
        .Disc(Pleats(1, White, Pink), 6, (23, 24.2));

    public static FigureBuilder BlackHood(this FigureBuilder figure) => figure.On(Chest)
        .Box(Black, 4, (21.5, 24.5), (-4.5, -2.5));

    public static FigureBuilder ChestPads(this FigureBuilder figure) => figure.On(Chest).Box(Blue, 4.8, (18, 24), 3);

    /// <summary>
    /// The band recolours all upper arm boxes added so far between these heights, so a sleeve under
    /// the pad gets the yellow edge too.
    /// </summary>
    public static FigureBuilder ShoulderPads(this FigureBuilder figure) => figure.On(UpperArm)
        .Box(Blue, (4, 8.7), (21, 24.5), 2.7).Band(Yellow, 21, 21.8);

    public static FigureBuilder Shawl(this FigureBuilder figure) => figure.On(Chest)
        .Box(Checks(0.5f, Pink, White), 5, (22, 24.2), 3);

    /// <summary>
    /// Adds no box, so the trouser legs must exist already. The denim ground replaces their colour
    /// between the spots.
    /// </summary>
    public static FigureBuilder FlowerHems(this FigureBuilder figure) => figure.On(Shin)
        .Band(Spots(Denim, 2, 0.7f, Yellow, Pink), 1.5, 3.5);

    /// <summary>
    /// Dyes only where x is 3 to 5 from the middle on either side, front and back, so the strip
    /// between keeps the colour of the shirt.
    /// </summary>
    public static FigureBuilder SuedeVest(this FigureBuilder figure) => figure.On(Chest, Hips)
        .Dye(Tan, (3, 5), (13, 24), Extent.Whole);

    public static FigureBuilder ChampionBelt(this FigureBuilder figure) => figure.On(Hips).Box(Black, 4.7, (12.5, 15), 2.7)
        .Ball(Gold, 2.5, (11.7, 15.8), (1.8, 3.6), 0.6f);

    /// <summary>
    /// The stripe must follow the box it paints. Its x range of 4.9 to 5 catches the outer side of
    /// the leg, and the 0.6 makes it 1.2 wide.
    /// </summary>
    public static FigureBuilder RidingBreeches(this FigureBuilder figure) => figure.On(Thigh)
        .Box(Navy, (0.2, 5), (7, 11), 2.4).Dye(Yellow, (4.9, 5), (7, 11), 0.6);

    /// <summary>
    /// The negative tilt leans the top to the left (-x). The strap is 10.5 long and turns about its
    /// middle at y = 19.25, so its top moves by 5.25 * sin 32°, about 2.8. Mirroring stays off
    /// until a joint is selected with On again.
    /// </summary>
    public static FigureBuilder ShoulderBelt(this FigureBuilder figure) => figure.OnOneSide(Chest)
        .Box(Brown, 0.5, (14, 24.5), 2.7).Turn(0, 0, -32);

    public static FigureBuilder PrisonNumber(this FigureBuilder figure) => figure.Front(White, 3, (18, 22.5))
        .Back(White, 3, (18, 22.5)).Print(Black, "###.#.#.###/..#.#.#.#../###.###.###/#.....#...#/###...#.###", 21.5f);

    /// <summary>
    /// Two units of height with checks of size one give two rows. Chest and hips share one pattern,
    /// as it depends on the place in the figure and not on the joint.
    /// </summary>
    public static FigureBuilder CheckeredStripe(this FigureBuilder figure) => figure.On(Chest, Hips)
        .Band(Checks(1, White, Black), 19, 21);

    public static FigureBuilder RaceNumber(this FigureBuilder figure) => figure.Front(White, 2.5, (15.5, 20))
        .Back(White, 2.5, (15.5, 20)).Print(Black, "#.#.###/#.#...#/###.###/..#.#../..#.###", 19);

    /// <summary>
    /// The lime pocket has a z range of 2.9 to 3, so it shows on the front of the apron, which ends
    /// at z = 3. The last band goes round all hip boxes and forms the waist string.
    /// </summary>
    public static FigureBuilder GreenApron(this FigureBuilder figure) => figure.Front(Green, 3, (17, 21.5))
        .Straps(Green, 21).On(Hips).Box(Green, 4, (9, 17), (2.5, 3)).Dye(Lime, 2, (12, 14.5), (2.9, 3)).Band(Green, 15, 16);

    public static FigureBuilder WideWaistband(this FigureBuilder figure) => figure.On(Hips).Box(White, 4.7, (13, 15), 2.7);

    public static FigureBuilder Medallion(this FigureBuilder figure) => figure.On(Chest)
        .Box(Gold, 0.8, (19.5, 21), (2.5, 3));

    public static FigureBuilder WideCollar(this FigureBuilder figure) => figure.On(Chest)
        .Box(Purple, (2, 5), (22.3, 23.8), (2.5, 3)).Turn(0, 0, 20);

    /// <summary>
    /// Pleats follow x + z, so on the flat top of a flipper the stripes run diagonally, in the same
    /// direction on both feet.
    /// </summary>
    public static FigureBuilder Flippers(this FigureBuilder figure) => figure.On(Shin)
        .Box(Pleats(1, Yellow, Gold), (0, 5.3), (0, 0.8), (3, 8.5));

    public static FigureBuilder Scarf(this FigureBuilder figure) => figure.On(Chest).Box(Teal, 3.5, (22, 24), 3.3);

    /// <summary>
    /// The chest and hip boxes overlap from y = 17 to 17.5. The fringe starts at 13.5, half a unit
    /// below the hip box, so it also colours the trousers there.
    /// </summary>
    public static FigureBuilder Poncho(this FigureBuilder figure) => figure.On(Chest).Box(_serape, 4.9, (17, 24.2), 3.1)
        .On(Hips).Box(_serape, 3.3, (14, 17.5), 3).Band(Pleats(0.5f, Yellow, Red), 13.5, 14.5).On(UpperArm)
        .Box(_serape, (4.5, 8), (20, 24), 2.3);

    public static FigureBuilder HoodiePocket(this FigureBuilder figure) => figure.Front(0x6A3DA3, 2.5, (13, 15.5));

    public static FigureBuilder BaggyTrouserLegs(this FigureBuilder figure) => figure.On(Shin)
        .Box(Denim, (0, 4.8), (2, 6), 2.5);

    public static FigureBuilder GoldChain(this FigureBuilder figure) => figure.Neckline(Gold, 6).Neckline(Purple, 4.5f)
        .On(Chest).Box(Gold, 1.3, (16.5, 19), (2.5, 3.2));

    public static FigureBuilder PurpleHood(this FigureBuilder figure) => figure.On(Chest)
        .Box(Purple, 4.2, (21, 24.5), (-5, -2.5));

    public static FigureBuilder CoatButtons(this FigureBuilder figure) => figure.Front(DarkBrown, (1.5, 2.5), (16, 17));

    public static FigureBuilder Sash(this FigureBuilder figure) => figure.On(Hips).Box(Red, 4.7, (13, 15), 2.7);

    /// <summary>
    /// Leaning the top forward by 10 degrees about the middle swings the lower end back, by 3.25 *
    /// sin 10° or about 0.6.
    /// </summary>
    public static FigureBuilder CoatTails(this FigureBuilder figure) => figure.On(Hips)
        .Box(Black, (0.5, 4), (6.5, 13), (-3.4, -2.8)).Turn(10);

    public static FigureBuilder BlackToecaps(this FigureBuilder figure) => figure.On(Shin).Dye(Black, 5, 2, (2, 4));

    /// <summary>
    /// The two boxes meet at x = 0 and look like one hem across both legs. The black band comes
    /// last because it has to reach them.
    /// </summary>
    public static FigureBuilder Flounces(this FigureBuilder figure) => figure.On(Shin)
        .Box(Pleats(1, Red, Wine), (0, 6.2), (3, 6.3), 4.3).Band(Black, 3, 3.7);

    public static FigureBuilder RuffledSleeves(this FigureBuilder figure) => figure.On(UpperArm)
        .Box(Pleats(1, Red, Wine), (4.2, 8.3), (21, 23), 2.2);

    public static FigureBuilder WideSleeves(this FigureBuilder figure) => figure.On(Forearm)
        .Box(White, (4.3, 8.3), (14.5, 17.5), 2.4).Band(Wine, 14.5, 15);

    /// <summary>
    /// Turn affects only the last pair, so the belt stays level. The tops of the two ends lean
    /// inward and their lower ends spread apart.
    /// </summary>
    public static FigureBuilder KnottedBelt(this FigureBuilder figure) => figure.On(Hips).Box(Black, 4.9, (13.5, 15), 3.2)
        .Box(Black, (0.4, 1.5), (10, 14), (3.5, 3.9)).Turn(0, 0, -18);

    public static FigureBuilder ZipAndPockets(this FigureBuilder figure) => figure.Front(Gold, 0.3, (14, 23))
        .Front(DarkBrown, (1.5, 3.5), (15.5, 17.5));

    /// <summary>
    /// The loose end has to be on one side, as its x range would otherwise give it a twin. Its lean
    /// lowers the far end by about 1.6, and its turn swings that end to the right.
    /// </summary>
    public static FigureBuilder FlyingScarf(this FigureBuilder figure) => figure.On(Chest)
        .Box(Strands(Cream), 5, (22.3, 24), 3.1).Box(White, 3, (22.5, 24), (2, 3.8)).OnOneSide(Chest)
        .Box(White, (1, 3.5), (21.5, 22.3), (-10, -2.5)).Turn(-25, -20);

    public static FigureBuilder GoldEpaulettes(this FigureBuilder figure) => figure.On(UpperArm)
        .Box(Gold, (4.3, 7.9), (23.3, 24.1), 1.7);

    public static FigureBuilder WhiteApron(this FigureBuilder figure) => figure.On(Hips)
        .Box(White, 4.2, (8.5, 14.5), (2.5, 3));

    public static FigureBuilder Neckerchief(this FigureBuilder figure) => figure.On(Chest).Box(Red, 3, (22.7, 24), 2.9);

    public static FigureBuilder WhiteEpaulettes(this FigureBuilder figure) => figure.On(UpperArm)
        .Box(White, (4.5, 7.6), (23.3, 23.9), 1);

    public static FigureBuilder GownSleeves(this FigureBuilder figure) => figure.On(Forearm)
        .Box(Navy, (4.3, 8.3), (14.5, 18), 2.5);

    public static FigureBuilder Stole(this FigureBuilder figure) => figure.On(Chest)
        .Box(Gold, (1.7, 3.3), (14, 24.1), (2.5, 3.2));

    public static FigureBuilder BareShoulders(this FigureBuilder figure) => figure.On(Chest).Band(Bronze, 21.5, 24);

    public static FigureBuilder FlowerBelt(this FigureBuilder figure) => figure.On(Hips)
        .Box(Checks(1, Pink, Yellow), 4.9, (13, 14.3), 3.2);

    /// <summary>
    /// The first boxes run over both shoulders from back to front. The second closes the necklace
    /// across the chest and overlaps them from y = 21 to 21.4.
    /// </summary>
    public static FigureBuilder FlowerNecklace(this FigureBuilder figure) => figure.On(Chest)
        .Box(Checks(1, Pink, White), (2, 3.7), (21, 24.2), (-2.8, 3.4))
        .Box(Checks(1, Pink, Yellow), 2.7, (19.7, 21.4), (2.5, 3.5));

    public static FigureBuilder Whistle(this FigureBuilder figure) => figure.On(Chest)
        .Box(Silver, 0.5, (22, 23), (2.5, 3.7));

    public static FigureBuilder ChestPockets(this FigureBuilder figure) => figure.Front(Blue, (1.5, 3.5), (19, 19.5));

    /// <summary>
    /// The x range lies to the right of zero, so each hip gets one.
    /// </summary>
    public static FigureBuilder Holster(this FigureBuilder figure) => figure.On(Hips)
        .Box(Black, (2.5, 4), (11.5, 14.5), (2.5, 3.5));

    /// <summary>
    /// The white line has a z range of -3 to -2.9 and so marks the back face of the collar.
    /// </summary>
    public static FigureBuilder SailorCollar(this FigureBuilder figure) => figure.On(Chest)
        .Box(Blue, 4, (19.5, 24.1), (-3, -2.5)).Dye(White, 4, (20, 20.5), (-3, -2.9)).Box(Red, 0.8, (16, 19), (2.5, 3.1));

    public static FigureBuilder BroadChest(this FigureBuilder figure) => figure.On(Chest)
        .Box(Stripes(1, Red, White), 4.8, (18.5, 24), 3.3);

    public static FigureBuilder LiftingBelt(this FigureBuilder figure) => figure.On(Hips).Box(Brown, 4.8, (13, 16), 2.8)
        .Box(Gold, 1.2, (13.3, 15.7), (2.5, 3.1));

    public static FigureBuilder Biceps(this FigureBuilder figure) => figure.On(UpperArm)
        .Ball(Fair, (4, 9.2), (18, 24.3), 2.8);
}
