/*
 * Turns emoji ids into square icons. All finds the sketch for each id in _sketches, where short
 * drawings are lambdas and longer ones are methods such as Party or Robot. Faces are put together
 * from small extension methods that return the Sketch, so a chain reads in drawing order: Face
 * first, then eyes, cheeks and mouth over it. The coordinates share a grid with its middle at
 * about 32, 32 and y growing downwards, on which With moves, turns and scales a whole part.
 */
using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>The emojis: faces in the shape of blocks, like all people in this game, and a few signs.</summary>
internal static class Emojis
{
    private const int Size = 128;
    /// <summary>
    /// A rounded square from 8 to 56 across and 9 to 57 down. Face follows this outline with its
    /// own numbers for the shade and the light streak, so a change here needs one there.
    /// </summary>
    private const string Block = "M19 9H45Q56 9 56 20V46Q56 57 45 57H19Q8 57 8 46V20Q8 9 19 9Z";

    private static readonly SKColor _dark = new(0xFF4A2A12), _rose = new(0xFFF2566B), _tear = new(0xFF59B8FF);
    private static readonly SKColor _hot = new(0xFFF2603F);

    /// <summary>
    /// With takes its numbers as x, y, angle and scale: the two drops of "laugh" mirror each other
    /// with -23.5 and 23.5 across and 22 and -22 degrees. In "thumbs_down", a half turn and a flip
    /// of x together amount to a flip of y, so the thumb points down while the sleeve stays on the
    /// left.
    /// </summary>
    private static readonly Dictionary<string, Action<Sketch>> _sketches = new()
    {
        ["smile"] = s => s.Face().Eyes().Cheeks().Stroke("M21 39Q32 51 43 39"),
        ["laugh"] = s => s.Face().Stroke("M17 21L26 25L17 29M47 21L38 25L47 29").Grin()
            .Over().With(Drop, -23.5f, 5, 22, 0.75f).With(Drop, 23.5f, 5, -22, 0.75f),
        ["wink"] = s => s.Face().Eye(23).Stroke("M36 28Q41 23 47 28").Cheeks().Stroke("M22 42Q35 50 44 38"),
        ["love"] = s => s.Face().With(heart => heart.Shape(People.Heart, _rose), -11, -6, -10, 0.36f)
            .With(heart => heart.Shape(People.Heart, _rose), 11, -6, 10, 0.36f)
            .Shape("M23 40H41Q40 50 32 50Q24 50 23 40Z", _dark),
        ["cool"] = s => s.Face().Shape("M6 21H58V25H54Q54 36 44 36Q35 36 34 26H30Q29 36 20 36Q10 36 10 25H6Z", Ink)
            .Line("M15 30L20 25M39 30L44 25", White.Faint(0.7f), 2).Stroke("M24 45Q35 50 43 42"),
        ["tongue"] = s => s.Face().Eye(41).Stroke("M17 22L26 27L17 31").Shape("M26 42H40V50Q40 57 33 57Q26 57 26 50Z", _rose)
            .Line("M33 44V50", _dark.Faint(0.4f), 1.5f).Stroke("M20 38Q32 46 45 38"),
        ["party"] = Party,
        ["angel"] = s => s.Shape("M16 36Q8 34 4 27Q2 46 16 49ZM48 36Q56 34 60 27Q62 46 48 49Z").Over()
            .With(head => head.Face().HappyEyes().Cheeks().Stroke("M24 41Q32 49 40 41"), y: 8, scale: 0.8f)
            .Over().Line(Oval(32, 11, 16, 5.5f), Yellow.Lighter(0.65f), 3),
        ["surprised"] = s => s.Face().Stare().Stroke("M16 16Q21 13 27 15M48 16Q43 13 37 15", 2.2f)
            .Shape(Oval(32, 45, 5, 6.5f), _dark),
        ["thinking"] = Thinking,
        ["sad"] = s => s.Face().Eye(23, 31).Eye(41, 31).Stroke("M16 24L26 19M48 24L38 19", 2.5f).Stroke("M23 48Q32 39 41 48"),
        ["cry"] = s => s.Face().Box(15, 28, 9, 29, _tear).Box(40, 28, 9, 29, _tear).Stroke("M14 27Q20 31 26 27M38 27Q44 31 50 27")
            .Stroke("M16 20L25 16M48 20L39 16", 2.2f).Shape("M27 50Q26 38 32 38Q38 38 37 50Z", _dark),
        ["angry"] = s => s.Face(_hot).Eye(23, 31).Eye(41, 31).Stroke("M15 20L29 27M49 20L35 27", 4)
            .Shape("M21 41H43V50H21Z", _dark).Box(22.5f, 42.5f, 19, 6).Line("M28.5 42V49M35.5 42V49", _dark, 1.3f),
        ["scared"] = s => s.Face(new SKColor(0xFF9CCBF5)).Stare().Stroke("M15 18L25 14M49 18L39 14", 2.2f)
            .Stroke("M19 46L24 42L29 47L35 42L40 47L45 43", 2.8f).Over().With(Drop, 23, -17),
        ["sleepy"] = s => s.With(head => head.Face().Stroke("M16 30Q22 35 28 30M36 30Q42 35 48 30")
                .Shape(Oval(32, 45, 3.5f, 4), _dark), -2, 3, -8, 0.9f)
            .Over().Letters("Z", 52, 12, 20, _tear).Letters("z", 38, 12, 16, _tear),
        ["dizzy"] = s => s.Face(new SKColor(0xFFA6D95A)).Stroke("M17 21L27 31M27 21L17 31M37 21L47 31M47 21L37 31")
            .Stroke("M19 45Q23 39 27.5 44T36 44T45 43"),
        ["kiss"] = s => s.Face().Eye(22).Stroke("M35 27Q40 22 46 27").Shape(Oval(15, 37, 3, 1.8f), _rose.Faint(0.45f))
            .Stroke("M29 37Q38 39 31 43Q38 47 29 49", 3)
            .Over().With(heart => heart.Shape(People.Heart, _rose), 19, 12, 18, 0.36f),
        ["secret"] = s => s.Face().Eyes().Box(18, 40, 28, 7, _dark).Line("M22 41V46M27 41V46M32 41V46M37 41V46", Haze, 2.4f)
            .Over().With(pull => pull.Box(29, 26, 6, 12, Mist), 14, 16, -20),
        ["devil"] = s => s.Shape("M11 20Q5 12 10 4Q13 12 23 13ZM53 20Q59 12 54 4Q51 12 41 13Z", _hot).Over()
            .With(head => head.Face(Purple.Lighter(0.2f)).Eye(23, 30).Eye(41, 30).Stroke("M16 21L28 26M48 21L36 26")
                .Shape("M37 45L42 42L41 50Z").Stroke("M20 40Q32 52 45 39"), y: 3, scale: 0.92f),
        ["robot"] = Robot,
        ["wave"] = Wave,
        ["gem"] = s => s.Shape("M18 11H46L59 26L32 57L5 26Z", Aqua).Shape("M18 11H32L21 26H5Z", White.Faint(0.55f))
            .Shape("M32 11L43 26H21Z", White.Faint(0.3f)).Shape("M43 26H59L32 57Z", Blue.Faint(0.6f))
            .Shape("M21 26H43L32 57Z", Blue.Faint(0.22f)),
        ["gift"] = s => s.Box(12, 30, 40, 28, _rose).Box(13, 31, 38, 6, Depth.Faint(0.2f)).Box(27, 30, 10, 28, Gold)
            .Over().Shape("M32 20Q20 0 14 11Q11 20 32 20ZM32 20Q44 0 50 11Q53 20 32 20Z", Yellow)
            .Over().Box(8, 20, 48, 12, _rose).Box(27, 20, 10, 12, Yellow),
        ["bomb"] = s => s.Line("M39 21Q42 9 50 13", Brown.Lighter(0.4f), 3).With(cap => cap.Box(26, 27, 12, 10, Mist), 6, -10, 32)
            .Over().Disc(27, 39, 21, Rim).Shape("M44 29A20 20 0 0 1 14 54Q42 54 44 29Z", Depth.Faint(0.35f))
            .Line("M14 36Q15 27 24 25", White.Faint(0.65f), 3.5f)
            .Over().Shape("M52 4L54 9L60 8L56 13L60 18L54 17L51 22L50 16L45 13L50 10Z", Yellow),
        ["thumbs_up"] = s => Thumb(s, Green),
        ["thumbs_down"] = s => s.With(hand => Thumb(hand, Red), angle: 180, scaleX: -1),
        ["heart"] = s => s.Shape(People.Heart, _rose).Line("M15 23Q16 16 23 17", White.Faint(0.7f), 4),
        ["star"] = s => s.Shape("M32 5L40.5 22L59 25L45.5 38L49 57L32 48L15 57L18.5 38L5 25L23.5 22Z", Yellow)
            .Shape("M32 34L59 25L45.5 38L49 57L32 48L15 57Z", Orange.Faint(0.25f))
            .With(face => face.Eyes().Stroke("M24 39Q32 47 40 39", 4), y: 1, scale: 0.76f),
        ["fire"] = s => s
            .Shape("M30 4Q46 14 44 28Q49 25 49 19Q58 32 54 44Q49 59 32 59Q14 59 10 44Q8 33 17 22Q18 29 22 30Q20 14 30 4Z", _hot)
            .Shape("M32 22Q35 33 43 38Q49 57 32 58Q15 57 20 40Q23 43 26 41Q25 30 32 22Z", Gold)
            .Shape("M32 40Q45 55 32 57Q20 55 32 40Z", Yellow.Lighter(0.6f)),
        ["trophy"] = Trophy,
        ["question"] = s => s.Shape("M17 6H47Q58 6 58 17V38Q58 49 47 49H34L20 59V49H17Q6 49 6 38V17Q6 6 17 6Z")
            .Letters("?", 32, 28, 42, Blue),
        ["ghost"] = s => s.Shape("M11 26Q11 6 32 6Q53 6 53 26V58L46 52L39 58L32 52L25 58L18 52L11 58Z")
            .Shape("M44 10Q53 15 53 26V58L46 52Q49 28 44 10Z", Steel.Faint(0.3f)).Eye(24, 25).Eye(40, 25)
            .Shape(Oval(32, 39, 4, 5), _dark).Shape(Oval(18, 34, 3, 1.5f) + Oval(46, 34, 3, 1.5f), _rose.Faint(0.4f)),
    };

    /// <summary>
    /// Builds the icons anew on each enumeration. An id without an entry in _sketches throws a
    /// KeyNotFoundException, but only when the enumeration reaches it.
    /// </summary>
    public static IEnumerable<SpriteArt> All =>
        EmojiIds.All.Select(id => Sketch.Icon(EmojiIds.ImagePath(id), _sketches[id], Size, Size));

    /// <summary>
    /// Two half arcs are needed, since an SVG arc that ends where it starts draws nothing. Oval(32,
    /// 45, 5, 6.5f) gives M27 45a5 6.5 0 1 1 10 0a5 6.5 0 1 1 -10 0z. The closing z lets callers
    /// join two ovals into one path, as Cheeks does.
    /// </summary>
    private static string Oval(float x, float y, float halfWidth, float halfHeight) =>
        $"M{x - halfWidth} {y}a{halfWidth} {halfHeight} 0 1 1 {2 * halfWidth} 0"
        + $"a{halfWidth} {halfHeight} 0 1 1 {-2 * halfWidth} 0z";

    /// <summary>Draws a head that is lit from above left.</summary>
    private static Sketch Face(this Sketch s, SKColor? skin = null) => s.Shape(Block, skin ?? Yellow)
        .Shape("M55 36V46Q55 56 45 56H19Q11 56 9 48Q13 52 20 52H42Q53 52 55 36Z",
            (skin?.Darker(0.6f) ?? Orange.Darker(0.2f)).Faint(0.28f))
        .Line("M12.5 21Q13 13.5 21 13.5", White.Faint(0.6f), 2.5f);

    private static Sketch Stroke(this Sketch s, string path, float width = 3.4f) => s.Line(path, _dark, width);

    /// <summary>
    /// The glint is a line only 0.1 long but 2 wide, up and to the left of the middle: for x 23 it
    /// starts at 22.2, 25. Sad and angry faces pass y 31 to leave room for brows.
    /// </summary>
    private static Sketch Eye(this Sketch s, float x, float y = 27) =>
        s.Shape(Oval(x, y, 2.6f, 4.4f), _dark).Line($"M{x - 0.8f} {y - 2}h0.1", White, 2);

    private static Sketch Eyes(this Sketch s) => s.Eye(23).Eye(41);

    /// <summary>
    /// The control points at y 22 lie above the ends at 29, so both arcs bulge upwards.
    /// </summary>
    private static Sketch HappyEyes(this Sketch s) => s.Stroke("M17 29Q22 22 28 29M36 29Q42 22 47 29");

    /// <summary>
    /// Works from the outside in: a dark disc of 8, one of 6.8 that leaves a rim of 1.2, then the
    /// pupil, set 0.5 towards the nose.
    /// </summary>
    private static Sketch Stare(this Sketch s) => s.Disc(22, 27, 8, _dark).Disc(42, 27, 8, _dark)
        .Disc(22, 27, 6.8f).Disc(42, 27, 6.8f).Disc(22.5f, 27, 3, _dark).Disc(41.5f, 27, 3, _dark);

    private static Sketch Cheeks(this Sketch s) => s.Shape(Oval(15, 37, 3, 1.8f) + Oval(49, 37, 3, 1.8f), _rose.Faint(0.45f));

    /// <summary>
    /// Teeth and tongue must follow the dark mouth, as they lie inside it: the teeth at y 38 to 40,
    /// the tongue at 46 to 50, above the mouth's lowest point at 52.
    /// </summary>
    private static Sketch Grin(this Sketch s) => s.Shape("M18 36H46Q45 52 32 52Q19 52 18 36Z", _dark)
        .Shape("M21 38H43L42.5 40H21.500Z").Shape(Oval(32, 48, 5, 2), _rose);

    /// <summary>
    /// Drawn around the middle of the grid, from y 23 to 40, so that With can turn it and place it
    /// beside a head.
    /// </summary>
    private static void Drop(Sketch s) => s.Shape("M32 23Q38 32 37 35A5 5 0 0 1 27 35Q26 32 32 23Z", _tear);

    /// <summary>
    /// The head shrinks and moves down by 8 to make room for the hat, which is drawn later and so
    /// covers its top.
    /// </summary>
    private static void Party(Sketch s) => s.With(head => head.Face().HappyEyes().Grin(), 0, 8, 0, 0.8f)
        .Over().With(hat => hat.Shape("M32 17L45 41Q32 45 19 41Z", Purple).Line("M28 27L37 30M24 35L41 38", Aqua, 2.2f)
            .Disc(32, 17, 4, _rose), -5, -14, -12, 0.78f)
        .Over().Box(42, 6, 5, 5, Aqua).Disc(56, 14, 3, _rose).Disc(8, 13, 3, Green);

    /// <summary>
    /// The pupils sit 2.5 to the right of and 2.5 above the middle of the eyes, so the face looks
    /// up at the bubble.
    /// </summary>
    private static void Thinking(Sketch s) => s
        .With(head => head.Face().Disc(22, 30, 7.5f, _dark).Disc(41, 30, 7.5f, _dark).Disc(22, 30, 6.2f).Disc(41, 30, 6.2f)
            .Disc(24.5f, 27.5f, 3.4f, _dark).Disc(43.5f, 27.5f, 3.4f, _dark).Stroke("M16 18H27", 2.8f).Stroke("M26 47L39 44"),
            -5, 6, -6, 0.82f)
        .Over().Shape("M39 6H54A6 6 0 0 1 54 19H46L41 24V19H39A6 6 0 0 1 39 6Z")
        .Disc(40.5f, 12.5f, 1.9f, Blue).Disc(46.5f, 12.5f, 1.9f, Blue).Disc(52.5f, 12.5f, 1.9f, Blue);

    /// <summary>
    /// The box behind the head is 56 wide and the head only 48 times 0.88, about 42, so just the
    /// ends of the box show, as ears. Drawn later, it would cover the face.
    /// </summary>
    private static void Robot(Sketch s) => s.Line("M32 16V8", Steel, 3).Disc(32, 7.5f, 4.5f, _rose).Box(4, 30, 56, 14, _rose)
        .Over().With(head => head.Face(Mist).Box(15, 20, 34, 15, Night).Box(19, 24, 8, 7, Aqua).Box(37, 24, 8, 7, Aqua)
            .Box(20, 41, 24, 8, Night).Line("M26 42V48M32 42V48M38 42V48", Mist, 1.8f), y: 5, scale: 0.88f);

    /// <summary>
    /// Four fingers and the thumb are five strokes of one thick line; the palm has the same yellow,
    /// so their lower ends merge into it.
    /// </summary>
    private static void Wave(Sketch s) => s.With(hand => hand
            .Line("M23 36L20 14M31 34V9M39 35L42 12M45 39L51 21M22 48L11 36", Yellow, 7.5f)
            .Shape("M19 34H49Q49 58 34 58Q21 58 19 46Z", Yellow).Line("M25 43Q32 43 34 50", Gold.Darker(0.1f), 1.8f),
            -1, 1, -14, 0.94f)
        .Over().Line("M54 34Q58 42 54 50", Haze, 2.5f);

    /// <summary>
    /// The sleeve spans x 6 to 18 and meets the hand's straight edge at 18, so the two must move
    /// together.
    /// </summary>
    private static void Thumb(Sketch s, SKColor sleeve) => s
        .Shape("M18 30Q28 23 29 8Q40 5 39 17L37 26H52Q59 28 55 35Q58 40 53 43Q55 48 50 50Q51 57 44 57H28L18 54Z", Yellow)
        .Line("M54 35H44M52 42.500H43M49 50H42", Gold.Darker(0.25f), 1.8f).Over().Box(6, 28, 12, 29, sleeve);

    /// <summary>
    /// Handles and stem come first because the cup hides their ends: the handles reach in to x 18
    /// and 46, inside the cup's 16 to 48, and the stem starts at y 38, above the cup's bottom at
    /// 41. The base, drawn last, covers the stem's foot.
    /// </summary>
    private static void Trophy(Sketch s) => s.Line("M18 14H8Q8 30 21 32M46 14H56Q56 30 43 32", Gold, 4).Box(28, 38, 8, 12, Gold)
        .Shape("M16 7H48V22Q48 39 32 41Q16 39 16 22Z", Yellow).Shape("M42 8H47V22Q47 37 35 40Q42 32 42 22Z", Orange.Faint(0.35f))
        .Line("M22 13V23", White.Faint(0.7f), 3).Letters("1", 32, 22, 22, Orange)
        .Over().Box(18, 49, 28, 10, Brown).Box(26, 52, 12, 4, Yellow);
}
