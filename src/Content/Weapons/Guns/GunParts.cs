using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>Parts that many guns share. Barrels lie at y = 7 or 8, above the hand.</summary>
internal static class GunParts
{
    /// <summary>The names of the movable parts.</summary>
    public const string
        Slide = "Slide", Magazine = "Magazine", Bolt = "Bolt", Hammer = "Hammer", Cylinder = "Cylinder", Lever = "Lever",
        Pump = "Pump", Barrels = "Barrels", Round = "Round", Cover = "Cover", Belt = "Belt", Pin = "Pin", Handle = "Handle";

    /// <summary>The name of the point of light in a sight, which is much smaller than a pixel.</summary>
    public const string Dot = "Dot";

    /// <summary>
    /// The names of the points that hands and eyes need. The fist is where the hand closes around the grip, if that isn't at
    /// the origin; the butt is the rear end of what the player sees of a gun with a stock.
    /// </summary>
    public const string Sight = "sight", Hold = "hold", Feed = "feed", Fist = "fist", Butt = "butt";

    /// <summary>Adds a pistol grip with its trigger and guard.</summary>
    public static PixelDrawing Grip(PixelPaint frame, PixelPaint panel) =>
        Trigger(frame).Shape(frame, "-2,4 3,4 1,-6 -5,-6").Shape(panel, "-1,2 1,2 0,-4 -3,-4", 5);

    /// <summary>Adds the magazine in the grip of a pistol. Only its foot is visible, because the rest is drawn over.</summary>
    public static PixelDrawing Loaded(PixelPaint paint) =>
        new PixelDrawing().Part(Magazine).Shape(paint, "-1,3 1,3 -1,-6 -3,-6").Box(paint, -5, -7, 1, -7, 5).Part();

    public static PixelDrawing Trigger(PixelPaint frame) =>
        new PixelDrawing().Line(frame, 1, "2,-1 7,-1 8,0 8,4", 1).Line(Iron, 1, "4,4 4,2 5,1", 1);

    public static PixelDrawing Barrel(this PixelDrawing gun, PixelPaint paint, float from, float to, float y = 7) =>
        gun.Box(paint, from, y - 1, to, y + 1);

    /// <summary>Adds a muzzle brake, a silencer or a shroud around the barrel.</summary>
    public static PixelDrawing Sleeve(this PixelDrawing gun, PixelPaint paint, float from, float to, float y = 7) =>
        gun.Box(paint, from, y - 2, to, y + 2, 5).Domed();

    /// <summary>Adds a rear and a front sight, which stand at a height.</summary>
    public static PixelDrawing Sights(this PixelDrawing gun, float rear, float front, float y) =>
        gun.Box(Black, rear, y - 1, rear + 1, y - 1, 5).Box(Black, rear, y, rear + 1, y, 5).Slotted(3)
            .Box(Orange, front, y, front, y, 1).Mark(Sight, rear, y + 0.5f);

    /// <summary>
    /// Sets the points at which the left hand carries the gun from below, and at which it takes the magazine.
    /// </summary>
    public static PixelDrawing Hands(this PixelDrawing gun, float holdX, float holdY, float feedX, float feedY) =>
        gun.Mark(Hold, holdX, holdY).Mark(Feed, feedX, feedY);

    /// <summary>Adds vertical slots or ribs at every other pixel.</summary>
    public static PixelDrawing Ribs(this PixelDrawing gun, PixelPaint paint, int from, int to, float bottom, float top)
    {
        for (var x = from; x <= to; x += 2)
            gun.Box(paint, x, bottom, x, top).Inlaid();
        return gun;
    }

    /// <summary>Adds a rear sight, and a front sight between two wings on a foot.</summary>
    public static PixelDrawing TallSights(this PixelDrawing gun, float rear, float front, float y, float foot) =>
        gun.Box(Black, front - 1, foot, front, y - 1, 1).Box(Black, front - 1, y - 1, front, y, 5).Slotted(3)
            .Sights(rear, front, y);

    /// <summary>Adds a telescopic sight on two mounts, wide at its ends, with a lens in each.</summary>
    public static PixelDrawing Scope(this PixelDrawing gun, PixelPaint body, PixelPaint lens, float from, float to) =>
        gun.Box(Black, from + 5, 10, from + 6, 12).Box(Black, to - 7, 10, to - 6, 12).Barrel(body, from, to, 14)
            .Sleeve(body, from, from + 3, 14).Sleeve(body, to - 4, to, 14).Barrel(lens, to + 1, to + 1, 14)
            .Barrel(lens, from - 1, from - 1, 14)
            .Box(Iron, (from + to) / 2 - 1, 16, (from + to) / 2, 16).Mark(Sight, from, 14);

    /// <summary>Adds a red dot sight: a point of light in a frame.</summary>
    public static PixelDrawing DotSight(this PixelDrawing gun, PixelPaint light, float x, float y) =>
        gun.Part().Box(Black, x, y, x + 2, y, 5).Box(Black, x + 3, y, x + 4, y, 7).Box(Black, x + 3, y + 1, x + 4, y + 3, 7)
            .Slotted(5)
            .Box(Black, x + 3, y + 4, x + 4, y + 4, 7).Part(Dot, x + 5, y + 2).Box(light, x + 5, y + 2, x + 5, y + 2, 1).Part()
            .Mark(Sight, x, y + 2);
}
