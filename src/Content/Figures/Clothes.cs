using static Quorvanel.Content.Fabric;

namespace Quorvanel.Content;

/// <summary>
/// Builds the body of a human and the clothes that several humans wear. The legs reach up to a height of 12, the waist is at
/// 14, the shoulders at 24 and the top of the head at 33. The trunk is 4.5 wide to each side and 2.5 deep, the head 5 and 4.5.
/// </summary>
internal static class Clothes
{
    public const string
        Hips = nameof(HumanJoint.Hips), Chest = nameof(HumanJoint.Chest), Head = nameof(HumanJoint.Head),
        UpperArm = nameof(HumanJoint.RightUpperArm), Forearm = nameof(HumanJoint.RightForearm),
        LeftForearm = nameof(HumanJoint.LeftForearm), Thigh = nameof(HumanJoint.RightThigh), Shin = nameof(HumanJoint.RightShin);

    public const int Pale = 0xF8DCC4, Fair = 0xF0C39C, Golden = 0xE0AC76, Bronze = 0xBC8253, Umber = 0x935E3B, Ebony = 0x6B432C;

    /// <summary>The heights down to which sleeves and trouser legs reach.</summary>
    public const double LongSleeves = 14.5, ShortSleeves = 20, NoSleeves = 25, Shorts = 7.5;

    private static readonly Extent _front = (2.4, 9), _back = (-9, -2.4), _face = (4.4, 4.55);

    /// <summary>Returns a figure that has the joints of the human rig, but no boxes.</summary>
    public static FigureBuilder Rig(string name)
    {
        var figure = new FigureBuilder(name, HumanRig.HumanUnit);
        foreach (var joint in Enum.GetValues<HumanJoint>())
        {
            var (parent, pivot) = HumanRig.Joints[(int)joint];
            if (pivot.X >= 0)
                figure.Joint(joint.ToString(), parent?.ToString(), pivot.X, pivot.Y, pivot.Z);
        }
        return figure;
    }

    /// <summary>
    /// Returns a bare body with a friendly face. The halves of a limb overlap, so that a bent joint stays closed.
    /// </summary>
    public static FigureBuilder Body(string name, Fabric skin, int eyes = DarkBrown) => Rig(name)
        .Joint(HumanRig.RightHand, Forearm, 6, 15, 0)
        .On(Hips).Box(skin, 4.5, (11, 19), 2.5)
        .On(Chest).Box(skin, 4.5, (17, 24), 2.5).Box(skin, 2, (23, 25.5), 1.5)
        .On(UpperArm).Box(skin, (4.5, 7.5), (17, 23.5), 1.5)
        .On(Forearm).Box(skin, (4.5, 7.5), (11.5, 19), 1.5).Box(skin, (4.5, 5.5), (12.5, 14), (1.5, 2.2))
        .On(Thigh).Box(skin, (0.25, 4.25), (4.5, 12.5), 2)
        .On(Shin).Box(skin, (0.25, 4.25), (0, 7), 2).Box(skin, (0.25, 4.25), (0, 1.5), (2, 3.5))
        .On(Head).Box(skin, 5, (24, 33), 4.5).Box(skin.Darker(0.07f), (5, 5.6), (27, 29), (-0.5, 1))
        .Face(White, (1.5, 3.5), (28, 30)).Face(eyes, (1.5, 3), (28, 29.5)).Face(Black, (1.5, 2.5), (28, 29))
        .Face(skin.Darker(0.55f), (1.5, 3.5), (30, 30.5))
        .Face(0x8C3A34, 1.5, (25.5, 26)).Face(0x8C3A34, (1.5, 2), (26, 26.5))
        .Box(skin.Darker(0.1f), 0.7, (26.8, 28), (4.5, 5.2));

    public static FigureBuilder Face(this FigureBuilder figure, Fabric fabric, Extent x, Extent y) =>
        figure.On(Head).Dye(fabric, x, y, _face);

    /// <summary>Paints lashes, lips and a blush.</summary>
    public static FigureBuilder MakeUp(this FigureBuilder figure, int lips = 0xD8486A) => figure
        .Face(Black, (3.5, 4), (29.5, 30.5)).Face(lips, 1.5, (25.5, 26)).Face(lips, 1, (25, 25.5))
        .Face(0xE88F86, (3, 4), (26.5, 27.5));

    public static FigureBuilder Grin(this FigureBuilder figure) =>
        figure.Face(White, 2, (25.5, 26.5)).Face(0x8C3A34, 1.5, (25, 25.5));

    public static FigureBuilder Top(this FigureBuilder figure, Fabric fabric, double sleeves = LongSleeves, double hem = 13.5) =>
        figure.On(Chest, Hips).Band(fabric, hem, 24).Sleeves(fabric, sleeves, 24);

    public static FigureBuilder Sleeves(this FigureBuilder figure, Fabric fabric, double from, double to) =>
        figure.On(UpperArm, Forearm).Band(fabric, from, to);

    public static FigureBuilder Trousers(this FigureBuilder figure, Fabric fabric, double hem = 1.5) =>
        figure.On(Hips, Thigh, Shin).Band(fabric, hem, 13.5);

    /// <summary>Paints a top and trousers of the same fabric.</summary>
    public static FigureBuilder Suit(this FigureBuilder figure, Fabric fabric) => figure.Top(fabric).Trousers(fabric);

    /// <summary>Paints trousers that reach up to a height above the waist.</summary>
    public static FigureBuilder HighWaist(this FigureBuilder figure, Fabric fabric, double top) =>
        figure.On(Hips).Band(fabric, 13, top);

    /// <summary>Paints a stripe down the outside of the legs.</summary>
    public static FigureBuilder Seam(this FigureBuilder figure, Fabric fabric, double hem = 2) =>
        figure.On(Hips, Thigh, Shin).Dye(fabric, (4.2, 5), (hem, 13.5), 0.5);

    public static FigureBuilder Socks(this FigureBuilder figure, Fabric fabric, double from, double to) =>
        figure.On(Thigh, Shin).Band(fabric, from, to);

    public static FigureBuilder Shoes(this FigureBuilder figure, Fabric fabric, int sole = Black) =>
        figure.On(Shin).Box(fabric, (0.1, 4.4), (0, 2), (-2.2, 3.7)).Band(sole, 0, 0.5);

    public static FigureBuilder Boots(this FigureBuilder figure, Fabric fabric, double height = 4.5) =>
        figure.On(Shin).Box(fabric, (0.05, 4.45), (1.5, height), 2.25).Shoes(fabric);

    public static FigureBuilder Laces(this FigureBuilder figure, Fabric fabric) =>
        figure.On(Shin).Dye(fabric, (1.5, 3), (2, 4.5), (2, 3));

    /// <summary>Adds wide ends to the trouser legs, for bell-bottoms and turn-ups.</summary>
    public static FigureBuilder Flares(this FigureBuilder figure, Fabric fabric) =>
        figure.On(Shin).Box(fabric, (0, 5), (1.3, 4), 2.8);

    /// <summary>Adds a skirt. Its lower half is fixed to the thighs, so that the legs never poke through it.</summary>
    public static FigureBuilder Skirt(this FigureBuilder figure, Fabric fabric, double hem = 8) =>
        figure.On(Hips).Box(fabric, 4.7, (11, 14), 3).On(Thigh).Box(fabric, (0, 5.3), (hem, 11.5), 3.5);

    public static FigureBuilder Belt(this FigureBuilder figure, Fabric fabric, int buckle = Gold) =>
        figure.On(Hips).Box(fabric, 4.7, (13, 14.5), 2.7).Box(buckle, 1, (12.8, 14.7), (2.5, 3));

    public static FigureBuilder Belly(this FigureBuilder figure, Fabric fabric) =>
        figure.On(Hips).Box(fabric, 4, (12, 19), (2, 4.5));

    /// <summary>Paints the outlines of the muscles on a bare chest.</summary>
    public static FigureBuilder Muscles(this FigureBuilder figure, int color) =>
        figure.Front(color, 3.5, (19.5, 20)).Front(color, 0.3, (15, 23));

    public static FigureBuilder Front(this FigureBuilder figure, Fabric fabric, Extent x, Extent y) =>
        figure.On(Chest, Hips).Dye(fabric, x, y, _front);

    public static FigureBuilder Back(this FigureBuilder figure, Fabric fabric, Extent x, Extent y) =>
        figure.On(Chest, Hips).Dye(fabric, x, y, _back);

    /// <summary>Paints straps over the shoulders, down front and back.</summary>
    public static FigureBuilder Straps(this FigureBuilder figure, Fabric fabric, double hem = 13.5) =>
        figure.On(Chest, Hips).Dye(fabric, (2, 3), (hem, 24), Extent.Whole);

    /// <summary>Paints a V below the neck, through which the clothes below are seen.</summary>
    public static FigureBuilder Neckline(this FigureBuilder figure, Fabric fabric, float depth = 4) =>
        figure.On(Chest, Hips).Dye(fabric, point => point.Z > 2.4f && Math.Abs(point.X) < 2.5f * (1 - (24 - point.Y) / depth));

    public static FigureBuilder Buttons(this FigureBuilder figure, Fabric fabric, Extent x) =>
        figure.Front(fabric, x, (15.5, 16.5)).Front(fabric, x, (18, 19)).Front(fabric, x, (20.5, 21.5));

    public static FigureBuilder Tie(this FigureBuilder figure, Fabric fabric) =>
        figure.On(Chest).Box(fabric, 0.6, (18, 23.5), (2.5, 2.9));

    public static FigureBuilder BowTie(this FigureBuilder figure, Fabric fabric, double size = 1.5) => figure.On(Chest)
        .Box(fabric, (0.5, 0.5 + size), (23.7 - size, 23.7), (2.5, 3.3))
        .Box(fabric.Darker(), 0.5, (23.2 - size / 2, 24.2 - size / 2), (2.5, 3.5));

    /// <summary>Adds a badge on the left side of the chest.</summary>
    public static FigureBuilder Badge(this FigureBuilder figure, Fabric fabric) =>
        figure.OnOneSide(Chest).Box(fabric, (-3.5, -2), (20, 21.5), (2.5, 2.8));

    /// <summary>Prints an image in the middle of chest and back. Slashes separate its rows, and "#" is a dot.</summary>
    public static FigureBuilder Print(this FigureBuilder figure, Fabric fabric, string image, float top = 22, float dot = 0.5f)
    {
        var rows = image.Split('/');
        var left = MathF.Round(rows[0].Length * dot) / 2;
        return figure.OnOneSide(Chest, Hips).Dye(fabric, point =>
        {
            var row = (int)MathF.Floor((top - point.Y) / dot);
            var column = (int)MathF.Floor((left - point.X * Math.Sign(point.Z)) / dot);
            return Math.Abs(point.Z) > 2.4f && rows.ElementAtOrDefault(row)?.ElementAtOrDefault(column) == '#';
        });
    }

    /// <summary>Adds the hair that shows below a hat: at the back of the head and the temples.</summary>
    public static FigureBuilder Fringe(this FigureBuilder figure, Fabric color) =>
        figure.On(Head).Box(Strands(color), 5.3, (26, 32), (-4.9, -1)).Box(Strands(color), (4.8, 5.3), (29, 32), (-1, 2.5));

    public static FigureBuilder Hair(this FigureBuilder figure, Fabric color) =>
        figure.Fringe(color).Box(Strands(color), 5.4, (31.5, 33.7), (-5, 4.9));

    public static FigureBuilder LongHair(this FigureBuilder figure, Fabric color, double ends = 21) =>
        figure.Hair(color).Box(Strands(color), 5.7, (ends, 32.5), (-5.4, -3))
            .Box(Strands(color), (4.6, 5.8), (24, 32.5), (-3, 3));

    public static FigureBuilder Beard(this FigureBuilder figure, Fabric color, double ends = 23) => figure.On(Head)
        .Box(Strands(color), 4, (ends, 25.3), (2.8, 5.2)).Box(Strands(color), (2.3, 5.2), (23.7, 27.2), (1, 4.9))
        .Moustache(color);

    public static FigureBuilder Moustache(this FigureBuilder figure, Fabric color, double width = 2.5) =>
        figure.On(Head).Box(color, (0, width), (26, 27), (4.5, 5.3)).Turn(0, 0, 8);

    public static FigureBuilder Glasses(this FigureBuilder figure, Fabric frame) => figure.On(Head)
        .Box(frame, (0.7, 4.3), (30, 30.5), (4.5, 4.9)).Box(frame, (0.7, 4.3), (27.4, 27.9), (4.5, 4.9))
        .Box(frame, (0.7, 1.2), (27.9, 30), (4.5, 4.9)).Box(frame, (3.8, 4.3), (27.9, 30), (4.5, 4.9))
        .Box(frame, 0.7, (29, 29.5), (4.5, 4.9)).Box(frame, (4.3, 5.2), (29.3, 29.8), (0, 4.8));

    public static FigureBuilder Shades(this FigureBuilder figure, Fabric lens, int frame = Black) => figure.On(Head)
        .Box(lens, (0.7, 4.2), (27.7, 30), (4.5, 5)).Dye(White, (3, 3.5), (29, 29.6), (4.9, 5))
        .Box(frame, 5.2, (29.8, 30.4), (0, 5.1));

    public static FigureBuilder Headband(this FigureBuilder figure, Fabric fabric) =>
        figure.On(Head).Box(fabric, 5.9, (30.8, 32), (-5.5, 5.1));

    public static FigureBuilder Hat(this FigureBuilder figure, Fabric fabric, Fabric band, double brim, double height) =>
        figure.On(Head).Disc(fabric, brim, (32, 32.7)).Box(fabric, 4.5, (32.7, 32.7 + height), 4)
            .Box(band, 4.7, (32.7, 33.9), 4.2);

    public static FigureBuilder Cap(this FigureBuilder figure, Fabric fabric, Fabric peak, bool isBackward = false) =>
        figure.On(Head).Box(fabric, 5.5, (31.3, 33.7), 5.1).Box(fabric, 4.5, (33.7, 34.7), 4)
            .Box(peak, 4.3, (31.3, 31.9), isBackward ? (-9, -5) : (5, 8.5));

    /// <summary>Adds a helmet that leaves the face free.</summary>
    public static FigureBuilder Helmet(this FigureBuilder figure, Fabric fabric, double cheeks = 25) => figure.On(Head)
        .Box(fabric, 5.9, (31, 34), (-5.4, 5.2)).Box(fabric, 4.8, (34, 35), 4.2).Box(fabric, 5.9, (cheeks, 31), (-5.4, 3));
}
