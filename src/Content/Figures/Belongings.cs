/*
 * Adds props to a figure by chaining calls on its builder, each method returning that builder so
 * that props and clothes can be strung together. A method first picks the joint that the prop
 * moves with, then places boxes and balls in the same measures as the body in Clothes: x is
 * negative on the figure's left, y is the height above the ground and z is positive towards the
 * front. Things in the left hand gather around x -6 and a height of 12 to 13, where the forearm
 * ends. Dyes come after the shapes they colour.
 */
using static Quorvanel.Content.Clothes;
using static Quorvanel.Content.Fabric;

namespace Quorvanel.Content;

/// <summary>Things that only one of the humans carries, in the hands or on the back.</summary>
internal static class Belongings
{
    /// <summary>
    /// The sack starts at -2, inside the back that ends at -2.5, so no gap shows between them.
    /// </summary>
    public static FigureBuilder Sack(this FigureBuilder figure) => figure.On(Chest)
        .Ball(Tan, 4.5, (14, 24), (-9.5, -2), 1.2f);

    public static FigureBuilder PomPoms(this FigureBuilder figure) => figure.On(Forearm)
        .Ball(Checks(1, Yellow, Gold), (4, 9.5), (9, 14.5), 2.8, 1);

    /// <summary>
    /// The white lace reaches past the ball on its outer side, so it colours the surface there.
    /// </summary>
    public static FigureBuilder Football(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Ball(Brown, (-9.5, -5.5), (10.5, 14.5), (-2.5, 4.5), 1).Dye(White, (-10, -7.6), (10, 15), (0.5, 1.5));

    public static FigureBuilder Handbag(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(Wine, (-7.3, -4.9), (7, 10.5), 2.7).Box(Gold, (-6.4, -5.8), (10.5, 12), 1.3);

    /// <summary>
    /// The handle runs from front to back through the hand, and the shaft hangs from its front end,
    /// stopping just above the ground.
    /// </summary>
    public static FigureBuilder WalkingStick(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(DarkBrown, (-6.5, -5.5), (0.3, 13.5), (2.5, 3.5)).Box(DarkBrown, (-6.5, -5.5), (12.5, 13.5), (-2.5, 3.5));

    public static FigureBuilder Cape(this FigureBuilder figure) => figure.On(Chest).Box(Red, 5, (12, 24), (-3.9, -3.3))
        .Turn(8);

    /// <summary>
    /// The white pages are set in by 0.4 from both covers but run past the top, the bottom and the
    /// front edge. At the back the dye stops at -2, short of the book's edge at -2.3, which leaves
    /// a spine.
    /// </summary>
    public static FigureBuilder Book(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(Wine, (-9, -7.5), (10.5, 16), 2.3).Dye(White, (-8.6, -7.9), (10, 17), (-2, 3));

    /// <summary>
    /// The shackle is slightly larger than the shin it encloses. The ball overlaps the chain by 0.5
    /// and rests on the ground.
    /// </summary>
    public static FigureBuilder BallAndChain(this FigureBuilder figure) => figure.OnOneSide(Shin)
        .Box(Grey, (0, 4.7), (2.3, 3.5), 2.4).Box(Grey, (2, 2.8), (2, 2.8), (-5, -2))
        .Ball(Charcoal, (0.3, 4.8), (0, 4.5), (-9, -4.5));

    /// <summary>
    /// The red and green goods begin at the rim, at 10, and stick out above it.
    /// </summary>
    public static FigureBuilder GroceryBasket(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(Checks(0.5f, Tan, Brown), (-9, -4.8), (7, 10), 3).Box(Brown, (-7, -6.3), (10, 12), 0.5)
        .Box(Red, (-8.3, -6), (10, 11.3), (1, 2.7)).Box(Lime, (-8.3, -6), (10, 11.5), (-2.7, -1));

    /// <summary>
    /// The blue dye begins 0.1 behind the front of the lens, so it colours little more than that
    /// face.
    /// </summary>
    public static FigureBuilder Camera(this FigureBuilder figure) => figure.On(Chest)
        .Box(Black, 2.7, (16.5, 19.7), (2.5, 4.3)).Box(Silver, 1.2, (17, 19.2), (4.3, 5.5))
        .Dye(Sky, 0.7, (17.5, 18.7), (5.4, 6));

    public static FigureBuilder Backpack(this FigureBuilder figure) => figure.On(Chest)
        .Box(Orange, 3.7, (15, 23), (-6, -2.5)).Box(Yellow, 2.5, (15.5, 18.5), (-6.8, -6));

    public static FigureBuilder BoxingGloves(this FigureBuilder figure) => figure.On(Forearm)
        .Ball(Red, (3.8, 9), (10, 15.5), 2.8).Box(White, (4.2, 7.8), (15.5, 16.5), 1.8);

    public static FigureBuilder RocketPack(this FigureBuilder figure) => figure.On(Chest)
        .Box(Silver, (0.5, 4), (15, 24), (-6.3, -2.7)).Box(Red, (1.2, 3.3), (24, 26.5), (-7, -5))
        .Box(Charcoal, (1, 3.5), (13.5, 15), (-5.8, -3.2)).Box(Yellow, (1.5, 3), (11, 13.5), (-5.3, -3.7));

    public static FigureBuilder AirTanks(this FigureBuilder figure) => figure.On(Chest)
        .Ball(Yellow, (0, 4.2), (13, 23.5), (-6.7, -2.3)).Box(Silver, 2.7, (23.3, 24), (-5.2, -4));

    /// <summary>
    /// A width of 9 to each side is simply more than enough to take in the cup, which lies off
    /// centre.
    /// </summary>
    public static FigureBuilder CoffeeCup(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(White, (-7.2, -4.8), (11.5, 15), (1.5, 3.9)).Dye(Brown, 9, (12.5, 14), (1.6, 4))
        .Box(DarkBrown, (-7.4, -4.6), (15, 15.6), (1.5, 4.1));

    public static FigureBuilder Microphone(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(Black, (-6.5, -5.5), (12.5, 13.5), (-2, 3.5)).Ball(Silver, (-7.2, -4.8), (11.8, 14.2), (3.3, 5.7), 0.4f);

    public static FigureBuilder PressMicrophone(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(Charcoal, (-6.5, -5.5), (12.5, 13.5), (-2, 3)).Box(Blue, (-7.1, -4.9), (11.9, 14.1), (2.5, 4))
        .Ball(Red, (-7.4, -4.6), (11.6, 14.4), (4, 7), 0.5f);

    public static FigureBuilder Fan(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(Pleats(1, Black, Gold), (-7.9, -7.5), (8, 13), 2.5).Turn(45);

    /// <summary>
    /// Three boxes, each narrower and longer than the last, step the ends into a rounded outline.
    /// All are centred at a height of 21 and turned by the same angle, so a change to one must be
    /// made to all three. The unturned strap bridges the space from the back to the board.
    /// </summary>
    public static FigureBuilder Surfboard(this FigureBuilder figure) => figure.On(Chest)
        .Box(Centred(Teal, White), 4, (7, 35), (-7, -6)).Turn(0, 0, -28).Box(Centred(Teal, White), 2.8, (4, 38), (-7, -6))
        .Turn(0, 0, -28).Box(White, 1.3, (2, 40), (-7, -6)).Turn(0, 0, -28).Box(Charcoal, 1, (19, 21), (-6, -2.5));

    public static FigureBuilder FryingPan(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(Brown, (-6.5, -5.5), (8.5, 12), 0.5).Ball(Charcoal, (-7.6, -5), (2.5, 9), 3.2, 0.8f);

    public static FigureBuilder Diploma(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(Cream, (-6.8, -5.2), (12, 13.6), 5).Dye(Red, 9, (12, 13.6), (2.5, 3.5));

    /// <summary>
    /// The white pieces are 0.2 taller at top and bottom than the orange bars, so they cover them
    /// where they overlap.
    /// </summary>
    public static FigureBuilder Lifebelt(this FigureBuilder figure) => figure.On(Hips).Box(Orange, 4, (14, 17), (3.2, 6.5))
        .Box(Orange, 4, (14, 17), (-6.5, -3.2)).Box(White, (3, 6.3), (13.8, 17.2), (1.9, 5.5))
        .Box(White, (3, 6.3), (13.8, 17.2), (-5.5, -1.9));

    public static FigureBuilder StopSign(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(White, (-6.4, -5.6), (8, 12), 0.4).Ball(Red, (-8.8, -4.4), (4, 8.4), 0.9, 0.6f);

    /// <summary>
    /// The flap is 0.1 wider than the bag and stands 0.2 out behind it, so its faces do not
    /// coincide with the bag's.
    /// </summary>
    public static FigureBuilder SchoolBag(this FigureBuilder figure) => figure.On(Chest)
        .Box(Red, 3.8, (15, 22.5), (-6, -2.5)).Box(Wine, 3.9, (19, 22.7), (-6.2, -2.5)).Dye(Gold, 0.6, (19, 20), (-7, -6));

    /// <summary>
    /// Each weight overlaps the bar by 1, which keeps them joined.
    /// </summary>
    public static FigureBuilder Dumbbell(this FigureBuilder figure) => figure.OnOneSide(LeftForearm)
        .Box(Silver, (-6.5, -5.5), (12.5, 13.5), 4).Ball(Charcoal, (-8.8, -4.4), (10.8, 15.2), (3, 7.4))
        .Ball(Charcoal, (-8.8, -4.4), (10.8, 15.2), (-7.4, -3));
}
