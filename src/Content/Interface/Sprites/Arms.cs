/*
 * Draws the weapon icons as shapes on the 64 by 64 grid of Sketch. Pistol, Rifle, Grenade and
 * Bullet add their parts to the sketch they get and return it, so that entries can recolour, turn
 * or stack the same drawing.
 */
using SkiaSharp;
using static Quorvanel.Content.Sketch;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Icons of guns and their accessories.</summary>
internal static class Arms
{
    public static readonly SpriteArt[] All =
    [
        Icon("IconGun", s => Pistol(s, White, Steel)),
        Icon("IconGunPistol", s => Pistol(s, White, Steel)),
        Icon("IconGunRifle", s => Rifle(s, White, Steel)),
        Icon("IconGuns", s => s.With(gun => Rifle(gun, Mist, Steel), angle: 35, scaleX: -1).Over()
            .With(gun => Rifle(gun, White, Steel), angle: -35)),
        Icon("IconGunHeavy", s => s.With(gun => gun.Shape("M4 20L12 25V39L4 44Z", Steel).Shape("M20 39H28L26 53H18Z", Brown)
            .Shape("M34 39H41L40 50H34Z", Brown)
            .Shape("M10 25H44V38H10Z", Green).Shape("M44 20H50L62 31.5L50 43H44Z", Red)
            .Line("M16 30H38", Green.Lighter(0.45f), 3), angle: -25)),
        Icon("IconGunOthers", s => Grenade(s)),
        Icon("IconBlankGun", s => Pistol(s, Steel.Darker(0.3f), Steel.Darker(0.5f)), 80, 54),
        new("IconPreviewGun", 72, 160, canvas =>
        {
            // These calls act on the gun in reverse: it is stretched along its length to 112 * 1.3
            // = 145.6 units, turned so that the barrel points up, then moved to the middle of 72
            // by 160.
            canvas.Translate(36, 80);
            canvas.RotateDegrees(-90);
            canvas.Scale(1.3f, 1);
            Sketch.Draw(canvas, -56, -58, 112, s => Rifle(s, Steel, Steel.Darker(0.35f)));
        }),
        Icon("IconBullet", s => Bullet(s, 0), 40, 40),
        Icon("IconBullets", s =>
        {
            // The middle bullet comes last and covers both neighbours: they span 3 to 25 and 39 to
            // 61, it spans 21 to 43.
            Bullet(s, -18);
            Bullet(s.Over(), 18);
            Bullet(s.Over(), 0);
        }, 40, 40),
        Icon("IconWar", s => s.Shape("M32 6L60 56H4Z", Yellow).Line("M32 24V38", Ink, 7).Disc(32, 48, 4.5f, Ink), 96, 96),
        Icon("IconSkull", s => s.Shape("M32 5Q57 5 57 28Q57 40 47 44V57H17V44Q7 40 7 28Q7 5 32 5Z").Disc(21, 28, 7, Ink)
            .Disc(43, 28, 7, Ink)
            .Shape("M32 35L36 42H28Z", Ink).Line("M26 51V57M32 51V57M38 51V57", Ink, 3), 60, 64),
    ];

    private static Sketch Pistol(Sketch sketch, SKColor metal, SKColor grip) => sketch
        .Line("M33 34Q34 43 26 42", metal, 4).Shape("M10 28H27L22 56H6Z", grip).Shape("M5 13H59V29H5Z", metal)
        .Line("M13 19V23M19 19V23M36 22H52", grip, 3.5f);

    /// <summary>
    /// The stock ends at 17 and the body starts at 16. Within one layer the outlines lie below all
    /// fills, so no dark line shows at such a joint.
    /// </summary>
    private static Sketch Rifle(Sketch sketch, SKColor metal, SKColor stock) => sketch
        .Shape("M3 26H17V34L3 42Z", stock).Shape("M24 34H32L29 48H21Z", stock).Shape("M35 34H43L46 50H38Z", metal.Darker(0.3f))
        .Line("M48 28H61", metal, 4).Shape("M16 23H49V34H16Z", metal).Line("M24 18H36", stock, 4).Line("M54 22V28", metal, 3);

    /// <summary>
    /// In the body's path, T mirrors the last control point: (52, 20) about (52, 39) gives (52,
    /// 58), so a single Q rounds all four corners.
    /// </summary>
    private static Sketch Grenade(Sketch sketch) => sketch
        .Ring(47, 13, 6, Steel, 4).Shape("M24 8H40V20H24Z", Steel)
        .Shape("M32 20Q52 20 52 39T32 58T12 39T32 20Z", Green.Darker(0.1f))
        .Line("M14 38H50M32 21V57M23 24V54M41 24V54", Green.Darker(0.45f), 3);

    private static Sketch Bullet(Sketch sketch, float x) => sketch.With(bullet => bullet
        .Shape("M23 26Q23 12 32 5Q41 12 41 26Z", Brown.Lighter(0.2f)).Shape("M23 28H41V53H23Z", Yellow)
        .Shape("M21 54H43V59H21Z", Gold), x, 0);
}
