/*
 * Draws each flag from simple shapes on a cloth of 90 by 64 units. Flag clips the canvas to
 * rounded corners, hands a Cloth to the entry's lambda and then adds the dark seam. The methods of
 * Cloth paint at once and return the cloth, so calls chain and later shapes cover earlier ones;
 * all of them end in Paint, through Shape or Line.
 */
using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Flags of languages and of the regions where rooms run, simplified so that they differ even when small.</summary>
internal static class Flags
{
    private const int Width = 90;
    private const int Height = 64;

    private static readonly SKColor _navy = new(0xFF1F3B7A);
    private static readonly SKColor _crimson = new(0xFFC8303A);

    /// <summary>
    /// Mirrored about x = 45, the middle of the flag: a point at x needs its partner at 90 - x,
    /// such as 49 and 41.
    /// </summary>
    private const string Maple =
        "M45 12L49 20L54 18L52 30L59 25L61 30L68 31L57 42L47 43V52H43V43L33 42L22 31L29 30L31 25L38 30L36 18L41 20Z";

    /// <summary>
    /// Equal neighbours in Bands make a wider band: FlagCA names white twice and gets 22.5, 45 and
    /// 22.5 units.
    /// </summary>
    public static readonly SpriteArt[] All =
    [
        Flag("FlagDE", flag => flag.Bands(false, new SKColor(0xFF24272B), _crimson, Yellow)),
        Flag("FlagRU", flag => flag.Bands(false, White, Blue.Darker(0.15f), _crimson)),
        Flag("FlagFR", flag => flag.Bands(true, _navy, White, _crimson)),
        Flag("FlagIn", flag => flag.Bands(false, Orange, White, Green.Darker(0.2f)).Ring(45, 32, 8, _navy)),
        Flag("FlagSG", flag => flag.Bands(false, _crimson, White).Crescent(20, 16, 10, _crimson)
            .Star(33, 9, 3.5f, White).Star(27, 15, 3.5f, White).Star(39, 15, 3.5f, White).Star(29, 23, 3.5f, White)
            .Star(37, 23, 3.5f, White)),
        Flag("FlagJP", flag => flag.Fill(White).Disc(45, 32, 18, _crimson)),
        Flag("FlagKR", flag => flag.Fill(White).Yin(45, 32, 15).Bars(16, 14, -35).Bars(74, 14, 35).Bars(16, 50, 35)
            .Bars(74, 50, -35)),
        Flag("FlagCN", flag => flag.Fill(_crimson).Star(20, 21, 13, Yellow).Star(40, 9, 4, Yellow).Star(47, 17, 4, Yellow)
            .Star(47, 27, 4, Yellow).Star(40, 35, 4, Yellow)),
        Flag("FlagSP", flag => flag.Fill(_crimson).Box(0, 16, Width, 32, Yellow).Box(20, 24, 14, 16, _crimson)
            .Box(24, 28, 6, 8, White)),
        Flag("FlagPO", flag => flag.Fill(_crimson).Box(0, 0, 36, Height, Green.Darker(0.3f)).Disc(36, 32, 13, Yellow)
            .Box(30, 25, 12, 13, _crimson).Box(33, 28, 6, 7, White)),
        Flag("FlagBR", flag => flag.Fill(Green.Darker(0.15f)).Shape("M45 6L82 32L45 58L8 32Z", Yellow).Disc(45, 32, 13, _navy)
            .Line("M33 29Q46 26 57 37", White, 3)),
        Flag("FlagCA", flag => flag.Bands(true, _crimson, White, White, _crimson)
            .Shape(Maple, _crimson)),
        Flag("FlagEU", flag =>
        {
            flag.Fill(_navy);
            // Hour 0 is at the top, (45, 12), and the stars go clockwise: hour 3 lies at (65, 32).
            for (var hour = 0; hour < 12; hour++)
                flag.Star(45 + 20 * MathF.Sin(hour * MathF.Tau / 12), 32 - 20 * MathF.Cos(hour * MathF.Tau / 12), 4, Yellow);
        }),
        Flag("FlagUS", flag =>
        {
            flag.Fill(White);
            // Stripes 0, 2, 4 and 6 of seven are painted; the white ground shows as the others.
            // The blue field must follow, as it covers the upper four.
            for (var stripe = 0; stripe < 7; stripe += 2)
                flag.Box(0, stripe * Height / 7f, Width, Height / 7f, _crimson);
            flag.Box(0, 0, 42, 4 * Height / 7f, _navy);
            // The remainder gives the column and the integer division the row: star 5 stands in
            // column 1 of row 1, at (16.5, 26).
            for (var star = 0; star < 8; star++)
                flag.Star(7 + 9.5f * (star % 4), 11 + 15 * (star / 4), 4, White);
        }),
        Flag("FlagAU", flag => flag.Fill(_navy).Line("M0 0L44 32M44 0L0 32", White, 6).Line("M22 0V32M0 16H44", White, 10)
            .Line("M22 0V32M0 16H44", _crimson, 5)
            .Star(22, 48, 8, White).Star(68, 10, 5, White).Star(56, 28, 5, White).Star(80, 24, 5, White).Star(68, 52, 6, White)),
    ];

    private static SpriteArt Flag(string name, Action<Cloth> draw) => new(name, Width, Height, canvas =>
    {
        using var cut = new SKRoundRect(new SKRect(1, 1, Width - 1, Height - 1), 6);
        canvas.Save();
        canvas.ClipRoundRect(cut, antialias: true);
        draw(new Cloth(canvas));
        canvas.Restore();
        // Follows Restore, because the clip would cut away the outer half of the line. The edge
        // lies 1 unit inside the picture, so a width of 2 just fits.
        using var seam = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2, Color = Ink };
        canvas.DrawRoundRect(cut, seam);
    });

    private sealed class Cloth(SKCanvas canvas)
    {
        public Cloth Fill(SKColor color) => Box(0, 0, Width, Height, color);

        public Cloth Bands(bool upright, params SKColor[] colors)
        {
            // Each band is one unit longer than its share and the next covers the excess, so that
            // no ground shines through at the soft edges; the clip cuts the last. The cast keeps
            // fractions: 64 / 3 is 21.33, not 21.
            for (var i = 0; i < colors.Length; i++)
            {
                if (upright)
                    Box(i * (float)Width / colors.Length, 0, (float)Width / colors.Length + 1, Height, colors[i]);
                else
                    Box(0, i * (float)Height / colors.Length, Width, (float)Height / colors.Length + 1, colors[i]);
            }
            return this;
        }

        public Cloth Box(float x, float y, float width, float height, SKColor color) =>
            Shape($"M{x} {y}h{width}v{height}h{-width}z", color);

        /// <summary>
        /// Takes two half circles, because an arc that ends where it starts draws nothing.
        /// </summary>
        public Cloth Disc(float x, float y, float radius, SKColor color) =>
            Shape($"M{x - radius} {y}a{radius} {radius} 0 1 1 {2 * radius} 0a{radius} {radius} 0 1 1 {-2 * radius} 0z", color);

        /// <summary>
        /// With radius 8 this is a coloured disc, a white one of 5.5 and a hub of 2.5. The white
        /// hides whatever lies behind.
        /// </summary>
        public Cloth Ring(float x, float y, float radius, SKColor color) => Disc(x, y, radius, color)
            .Disc(x, y, radius - 2.5f, White).Disc(x, y, 2.5f, color);

        /// <summary>
        /// The ground must match the colour behind the crescent. The covering disc reaches to x +
        /// radius + 3, so stars in that range have to be drawn afterwards.
        /// </summary>
        public Cloth Crescent(float x, float y, float radius, SKColor ground) => Disc(x, y, radius, White)
            .Disc(x + 4, y, radius - 1, ground);

        /// <summary>Draws a disc of two halves that flow into each other.</summary>
        public Cloth Yin(float x, float y, float radius) => Disc(x, y, radius, Blue.Darker(0.2f))
            .Shape($"M{x - radius} {y}a{radius} {radius} 0 0 1 {2 * radius} 0" +
                $"a{radius / 2} {radius / 2} 0 0 1 {-radius} 0a{radius / 2} {radius / 2} 0 0 0 {-radius} 0z", _crimson);

        /// <summary>Draws three short parallel bars at an angle.</summary>
        public Cloth Bars(float x, float y, float angle)
        {
            canvas.Save();
            canvas.RotateDegrees(angle, x, y);
            // Bars 2.5 high at steps of 4 leave gaps of 1.5, and the middle one is centred on y.
            for (var bar = -1; bar <= 1; bar++)
                Box(x - 6, y + 4 * bar - 1.25f, 12, 2.5f, Ink);
            canvas.Restore();
            return this;
        }

        public Cloth Star(float x, float y, float radius, SKColor color)
        {
            var points = Enumerable.Range(0, 10).Select(i =>
            {
                // Even points lie on the radius, odd ones at 0.4 of it, 36 degrees apart.
                // Subtracting the cosine puts the first at the top: for (20, 21) and radius 13 it
                // is (20, 8), the next about (23.1, 16.8).
                var (length, angle) = (i % 2 == 0 ? radius : 0.4f * radius, i * MathF.Tau / 10);
                return $"{x + length * MathF.Sin(angle)} {y - length * MathF.Cos(angle)}";
            });
            return Shape($"M{string.Join('L', points)}Z", color);
        }

        public Cloth Line(string path, SKColor color, float width) =>
            Paint(path, new SKPaint { Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width });

        public Cloth Shape(string path, SKColor color) => Paint(path, new SKPaint { Color = color });

        /// <summary>
        /// Takes over the paint and disposes it, so a caller must pass a new one each time.
        /// </summary>
        private Cloth Paint(string path, SKPaint paint)
        {
            using var shape = SKPath.ParseSvgPathData(path);
            paint.IsAntialias = true;
            canvas.DrawPath(shape, paint);
            paint.Dispose();
            return this;
        }
    }
}
