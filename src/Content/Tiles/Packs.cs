/*
 * Defines the texture packs: a folder, a tile size and a set of style rules for each. Base and
 * Dyed turn one colour into another and are built from small blends such as Vivid, Toward and
 * Turned. Rework takes a tile with its name and changes tones, pigments or shapes, while Finish
 * works on an image of pixels. The list holds these rules as functions, so a change to a shared
 * helper such as Flat or Vivid reaches all the packs that use it. Reworks choose tiles by name, so
 * renaming a tile can change its look.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A texture pack, which shows the same tiles as the others in a style of its own.</summary>
/// <param name="Folder">The pack's folder below "Atlas".</param>
/// <param name="Resolution">The size of a tile in pixels.</param>
internal sealed record Pack(string Folder, int Resolution, PackStyle PackStyle);

/// <summary>The texture packs. Each is defined by a few rules that change the shared tiles.</summary>
internal static class Packs
{
    /// <summary>
    /// Light and Shade are computed once, when the list is built; the lambdas and named methods run
    /// later, for the colours, tiles or images they are given. A rule that a pack leaves out keeps
    /// whatever a new PackStyle holds.
    /// </summary>
    public static readonly IReadOnlyList<Pack> All =
    [
        new("SunnyFields", 64, PackStyle.Plain),
        new("ClearDay", 32, new() { Base = color => Lighter(Vivid(color, 1.15f), 0.08f), Contrast = 0.6f, Rework = Flat }),
        new("Pixels", 16, new() { Base = color => Vivid(color, 1.2f), Contrast = 1.4f }),
        new("Pastel", 32, new()
        {
            Base = color => Toward(Vivid(color, 1.25f), "#FFF1F4", 0.42f),
            Shade = Of("#8E62B4"),
            Contrast = 0.9f,
            Rework = Flat,
        }),
        new("Metal", 64, new()
        {
            Base = color => Toward(Vivid(color, 0.9f), "#B4C0CE", 0.2f),
            Light = Of("#FFFFFF"),
            Shade = Of("#0E1524"),
            Contrast = 1.25f,
            Rework = Forged,
        }),
        new("Paper", 32, new()
        {
            Base = color => Toward(Vivid(color, 0.75f), "#F3E8D0", 0.38f),
            Light = Of("#FBF4E2"),
            Shade = Of("#4A3B35"),
            Contrast = 1.35f,
            Rework = Flat,
            Finish = Pencilled,
        }),
        new("Autumn", 16, new()
        {
            Base = color => Toward(Fallen(color), "#D98A3C", 0.14f),
            Dyed = color => color,
            Light = Of("#FFE9A8"),
            Shade = Of("#4A1420"),
            Contrast = 1.1f,
        }),
        new("Comic", 16, new()
        {
            Base = color => Vivid(color, 1.28f),
            Shade = Of("#14101C"),
            Contrast = 1.5f,
            Gloss = 0.7f,
            Rework = Boxed,
            Finish = Inked,
        }),
        new("Dusk", 16, new()
        {
            Base = Evening,
            Dyed = color => Toward(color * new Vector3(0.8f, 0.76f, 0.95f), "#3A2F86", 0.14f),
            Light = Of("#FFB98A"),
            Shade = Of("#0C0A2A"),
            Contrast = 1.2f,
        }),
        new("DeepSea", 16, new()
        {
            Base = color => Toward(Vivid(color, 1.25f) * new Vector3(0.74f, 0.97f, 1.05f), "#1C8FA8", 0.26f),
            Dyed = color => Toward(color, "#1C8FA8", 0.3f),
            Light = Of("#B8FFF2"),
            Shade = Of("#04203F"),
            Contrast = 1.2f,
            Rework = Sunken,
        }),
        new("Candy", 16, new()
        {
            Base = Sweet,
            Dyed = color => Toward(Vivid(color, 1.25f), "#FFD3E6", 0.2f),
            Light = Of("#FFFFFF"),
            Shade = Of("#8A2F72"),
            Contrast = 1.05f,
            Rework = Sprinkled,
        }),
        new("Jungle", 16, new()
        {
            Base = color => Toward(Vivid(color, 1.2f), "#2E5A1C", 0.18f),
            Light = Of("#F2FFA0"),
            Shade = Of("#0A2410"),
            Contrast = 1.25f,
            Rework = Overgrown,
        }),
        new("Snow", 32, new() { Base = Wintry, Dyed = Frosty, Light = Of("#FFFFFF"), Shade = Of("#2A3C66"), Gloss = 2.8f }),
        new("OldPhoto", 16, new()
        {
            Base = Browned,
            Dyed = color => Vector3.Lerp(Browned(color), color, 0.4f),
            Light = Of("#FFF6DC"),
            Shade = Of("#1E130B"),
            Contrast = 1.1f,
        }),
        new("Clay", 16, new()
        {
            Base = color => Toward(Vivid(color, 1.1f), "#D9B9A0", 0.16f),
            Contrast = 1.1f,
            Rework = Kneaded,
        }),
        new("ZivuvIdaziviri", 32, new()
        {
            Base = color => Toward(Vivid(color, 0.8f), "#8FA3BC", 0.2f),
            Light = Of("#EAF6FF"),
            Shade = Of("#0B1428"),
            Contrast = 1.1f,
            Rework = Panelled,
        }),
    ];

    /// <summary>
    /// The hex string becomes a Pigment through its implicit conversion, which skips the first
    /// character and throws if the rest is not hexadecimal.
    /// </summary>
    private static Vector3 Of(Pigment pigment) => pigment.Color;

    /// <summary>
    /// The weights add up to 1, so a grey keeps its own value: (0.5, 0.5, 0.5) gives 0.5.
    /// </summary>
    private static float Brightness(Vector3 color) => Vector3.Dot(color, new(0.3f, 0.59f, 0.11f));

    /// <summary>
    /// An amount above 1 moves the colour away from the grey of equal brightness, below 1 towards
    /// it. With 1.25, (0.8, 0.4, 0.4) has brightness 0.52 and becomes (0.87, 0.37, 0.37). Moving
    /// away can leave the range from 0 to 1, hence the clamp.
    /// </summary>
    private static Vector3 Vivid(Vector3 color, float amount) =>
        Vector3.Clamp(Vector3.Lerp(new Vector3(Brightness(color)), color, amount), Vector3.Zero, Vector3.One);

    private static Vector3 Lighter(Vector3 color, float share) => Vector3.Lerp(color, Vector3.One, share);

    /// <summary>
    /// A share of 0 keeps the colour and 1 replaces it. The result is not clamped.
    /// </summary>
    private static Vector3 Toward(Vector3 color, Pigment other, float share) => Vector3.Lerp(color, Of(other), share);

    /// <summary>Turns the hues between two angles of the colour circle by some degrees. Red is at 0.</summary>
    private static Vector3 Turned(Vector3 color, float from, float to, float degrees, float brightness = 1)
    {
        color.ToColor().ToHsv(out var hue, out var saturation, out var value);
        // Near-greys are left alone, because their hue means little and a turn would tint stone.
        // Both angles belong to the range, which cannot run across 0.
        if (hue < from || hue > to || saturation < 12)
            return color;
        // In C# the remainder of a negative number is negative, so 360 is added first: hue 60
        // turned by -86 gives -26, then 334.
        return SKColor.FromHsv((hue + degrees + 360) % 360, saturation, value * brightness).ToVector();
    }

    /// <summary>Turns meadows golden and leaves red, as in autumn.</summary>
    private static Vector3 Fallen(Vector3 color) =>
        color.Y > 0.66f ? Turned(color, 60, 170, -46, 1.12f) : Turned(color, 60, 170, -86, 1.45f);

    /// <summary>Tints everything violet, except for colours that glow.</summary>
    private static Vector3 Evening(Vector3 color) => color.X > 0.93f && color.Z < 0.65f
        ? color
        : Toward(Vivid(color, 1.3f) * new Vector3(0.92f, 0.76f, 0.98f), "#5A45A8", 0.24f);

    /// <summary>Turns grass to pink icing, earth to chocolate and stone to lilac sugar.</summary>
    private static Vector3 Sweet(Vector3 color)
    {
        // Green at 120 lands at 352, a pink. Browns have a hue below 70 and pass unchanged.
        var turned = Turned(color, 70, 150, 232, 1.25f);
        // The gap between the strongest and the weakest channel, which is near 0 for greys. It is
        // taken after the turn, so former greens count as coloured.
        var spread = MathF.Max(turned.X, MathF.Max(turned.Y, turned.Z)) - MathF.Min(turned.X, MathF.Min(turned.Y, turned.Z));
        return spread < 0.12f ? Toward(turned, "#E3B8F2", 0.55f) : Toward(Vivid(turned, 1.25f), "#FFD3E6", 0.2f);
    }

    /// <summary>
    /// Only the brightness of the colour survives. It is stretched so that values up to about 0.08
    /// give the dark brown and values from about 0.85 the cream; 0.5 lands at 0.55.
    /// </summary>
    private static Vector3 Browned(Vector3 color) =>
        Vector3.Lerp(Of("#2A1608"), Of("#FFF1D0"), Math.Clamp(Brightness(color) * 1.3f - 0.1f, 0, 1));

    /// <summary>Turns meadows to snow, and covers darker greens with frost.</summary>
    private static Vector3 Wintry(Vector3 color)
    {
        // Measures how far green leads the stronger of the other channels. A lead of a sixth or
        // more covers the colour fully, and no lead leaves it merely frosted. (0.4, 0.5, 0.3)
        // leads by 0.1 and is covered to 0.6.
        var green = Math.Clamp((color.Y - MathF.Max(color.X, color.Z)) * 6, 0, 1);
        var covered = Brightness(color) > 0.5f ? Of("#EDF5FC") : Of("#9CC6BE");
        return Vector3.Lerp(Frosty(color), covered, green);
    }

    /// <summary>
    /// Wintry starts from this, and the Dyed rule of Snow uses it alone, so that rule has no test
    /// for green.
    /// </summary>
    private static Vector3 Frosty(Vector3 color) => Toward(Vivid(color, 0.85f), "#AFC6E2", 0.16f);

    /// <summary>Removes the grain of earth, rock and wood: only strong tones stay. Plain stone keeps its ledges.</summary>
    private static Tile Flat(string name, Tile tile) =>
        GroundTextures.All.ContainsKey(name) || WoodTextures.All.ContainsKey(name) || name.StartsWith("stone") && name != "stone"
            ? Smooth(tile)
            : tile;

    /// <summary>
    /// Integer division rounds towards zero, so tones -1 and 1 become 0 while -2 and 2 stay.
    /// </summary>
    private static Tile Smooth(Tile tile) => tile.Each((_, _, texel) => texel with { Tone = texel.Tone / 2 * 2 });

    /// <summary>Removes the grain, and draws a line of ink between one block and the next.</summary>
    private static Tile Boxed(string name, Tile tile) => tile.IsFilled && name != "lava_flow"
        ? Flat(name, tile).Draw(Shape.Box(0, 60, 64, 4) + Shape.Box(60, 0, 4, 64), tile.Main.Mix("#14101C", 0.6f))
        : tile;

    /// <summary>
    /// Turns blocks to metal plates with a diagonal highlight and a rivet in each corner. The ground is made of tread plates.
    /// </summary>
    private static Tile Forged(string name, Tile tile)
    {
        if (!tile.IsFilled)
            return tile;
        // Sides of ground blocks skip the tread pattern and get the polished plate further down.
        if (GroundTextures.All.ContainsKey(name) && !name.EndsWith("_side"))
        {
            // The result is dropped, so this relies on Each changing the tile itself. Tones go to
            // 0 to give the treads an even ground.
            tile.Each((_, _, texel) => new Texel(texel.Pigment with { Contrast = 0.8f }, 0));
            for (var i = 0; i < 16; i++)
            {
                // Sixteen treads sit in a grid of four by four, with centres at 8, 24, 40 and 56.
                // The lean follows the parity of column plus row, so neighbours slant in opposite
                // ways.
                var (x, y, lean) = (i % 4 * 16 + 8, i / 4 * 16 + 8, (i + i / 4) % 2 == 0 ? 5 : -5);
                // The dark line is wider and lies one unit lower. Drawn first, it remains visible
                // only along the lower edge of the light one.
                tile.Shade(Shape.Line(x - lean, y + 6, x + lean, y - 4, 5), -1)
                    .Shade(Shape.Line(x - lean, y + 5, x + lean, y - 5, 4), 2);
            }
            return tile;
        }
        tile.Shade(Shape.Corners(8, 64, 30, 64, 64, 30, 64, 8), 1).Rim(3);
        // The light discs have their centres at 7 and 57, equally far from both edges; the larger
        // dark disc beneath each is the shadow.
        foreach (var (x, y) in new[] { (5, 5), (55, 5), (5, 55), (55, 55) })
            tile.Shade(Shape.Disc(x + 2.5f, y + 3, 3), -2).Shade(Shape.Disc(x + 2, y + 2, 2), 2);
        return tile;
    }

    private static Tile Sunken(string name, Tile tile)
    {
        if (!tile.IsFilled)
            return tile;
        // A scratch tile that serves as a mask: only its tones are read, so its white and black
        // never reach the result. Its arguments do not depend on the given tile.
        var light = new Tile().Fill("#FFFFFF", 1).Cells(5, 3, 3, 2.2f, _ => "#000000", 0, 1, 0.8f);
        return tile.Each((x, y, texel) => light[x, y].Tone == 1 ? texel.Toned(1) : texel);
    }

    private static Tile Sprinkled(string name, Tile tile)
    {
        // The prefix also matches grass_path_top and grass_path_side, so paths get sprinkles too.
        if (!name.StartsWith("grass_") && !name.StartsWith("leaves_"))
            return tile;
        Pigment[] sugar = ["#FFFFFF", "#FFE14A", "#4FD0F0", "#F2504B"];
        // The seed is the length of the name, so names of equal length share one layout. The
        // generator is a struct: a copy of it would repeat the same numbers.
        var random = new SeededRandom(name.Length);
        for (var i = 0; i < 12; i++)
        {
            // Positions are multiples of 4, which is one pixel when 64 units are drawn at 16
            // pixels. On sides, y stays 0 and the second number is not drawn, so three sprinkles
            // per column line the top edge.
            var (x, y) = (i % 4 * 16 + random.Below(3) * 4, name.EndsWith("_side") ? 0 : i / 4 * 20 + random.Below(4) * 4);
            tile.Draw(i % 2 == 0 ? Shape.Box(x, y, 8, 4) : Shape.Box(x, y, 4, 8), sugar[i % 4]);
        }
        return tile;
    }

    /// <summary>Lets moss creep over rock, walls and wood.</summary>
    private static Tile Overgrown(string name, Tile tile) =>
        tile.IsFilled && (StoneTextures.All.ContainsKey(name) || WoodTextures.All.ContainsKey(name)) && !name.StartsWith("leaves")
            ? tile.Mossy("#4E8A2E")
            : tile;

    /// <summary>Turns surfaces to smooth lumps with thick, round edges.</summary>
    private static Tile Kneaded(string name, Tile tile)
    {
        if (!tile.IsFilled)
            return tile;
        var lump = Shape.Box(0, 0, 64, 64, corner: 14);
        // Only the darkest tone leaves a trace, as -1. The last step darkens what the rounded lump
        // does not cover, which is the four corners.
        return tile.Each((_, _, texel) => new Texel(texel.Pigment with { Contrast = 1 }, texel.Tone == -2 ? -1 : 0))
            .Rim(8).Shade(Shape.Box(0, 0, 64, 64) - lump, -3);
    }

    /// <summary>Replaces rough surfaces with clean plates of the same colour.</summary>
    private static Tile Panelled(string name, Tile tile)
    {
        var rough = StoneTextures.All.ContainsKey(name) || GroundTextures.All.ContainsKey(name)
            || DyedTextures.All.ContainsKey(name) || name.StartsWith("planks");
        if (!rough || !tile.IsFilled || name.EndsWith("_ore") || name.EndsWith("_side") || name.StartsWith("glazed"))
            return tile;
        // The main colour must be read before Fill paints over the tile.
        var ink = tile.Main;
        tile.Fill(ink).Rim(2);
        // The length of the name picks the design, so it stays the same from run to run: "gravel"
        // has 6 letters and gets two panels.
        return (name.Length % 4) switch
        {
            0 => tile.Press(Shape.Box(8, 8, 48, 48, 6), 2),
            1 => tile.Shade(Shape.Box(2, 30, 60, 2), -2).Shade(Shape.Box(2, 32, 60, 2), 1),
            2 => tile.Press(Shape.Box(8, 8, 48, 20, 3), 2).Press(Shape.Box(8, 36, 48, 20, 3), 2),
            _ => tile.Shade(Shape.Box(30, 2, 2, 60), -2).Shade(Shape.Box(32, 2, 2, 60), 1),
        };
    }

    /// <summary>
    /// Brightness cannot differ by more than 1, so this step rules out lines inside a shape.
    /// Looking left and up puts the outline on the right and lower sides, where Boxed draws its ink
    /// too.
    /// </summary>
    private static Pixels Inked(Pixels image) => Lined(image, step: 1, strength: 0.5f, [(-1, 0), (0, -1)]);

    private static Pixels Pencilled(Pixels image) =>
        Lined(image, step: 0.06f, strength: 0.76f, [(1, 0), (0, 1), (-1, 0), (0, -1)]);

    /// <summary>Draws dark lines where light meets dark, and around shapes that stand free.</summary>
    private static Pixels Lined(Pixels image, float step, float strength, (int X, int Y)[] sides)
    {
        // The width serves as the height as well, so the image must be square.
        var size = image.Width;
        // Lines go to a second image; written in place, they would be read as neighbours of later
        // pixels.
        var lined = new Pixels(size, size);
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                var here = image[x, y];
                var around = sides.Select(side => (X: x + side.X, Y: y + side.Y))
                    .Where(place => place.X >= 0 && place.Y >= 0 && place.X < size && place.Y < size)
                    .Select(place => image[place.X, place.Y]).ToArray();
                // Fully transparent pixels take the first opaque neighbour in the order of sides.
                // If there is none, the default has alpha 0 and the pixel goes to the other
                // branch.
                var outside = here.Alpha == 0 ? around.FirstOrDefault(next => next.Alpha == 255) : default;
                if (outside.Alpha > 0)
                {
                    lined[x, y] = Darker(outside, strength * 0.6f);
                }
                else
                {
                    // The line falls on the darker side of an edge. With a step of 0.06, a pixel
                    // of 0.40 is darkened beside one of 0.50, but not beside 0.45.
                    var limit = Brightness(here) + step;
                    var isEdge = here.Alpha > 0 && around.Any(next => next.Alpha > 0 && Brightness(next) > limit);
                    lined[x, y] = isEdge ? Darker(here, strength) : here;
                }
            }
        }
        return lined;
    }

    /// <summary>
    /// The share is what remains, not what is taken away: 0.76 turns 100 into 76. Alpha is kept, so
    /// an outline pixel becomes as opaque as its neighbour.
    /// </summary>
    private static SKColor Darker(SKColor color, float share) =>
        new((byte)(color.Red * share), (byte)(color.Green * share), (byte)(color.Blue * share), color.Alpha);

    private static float Brightness(SKColor color) => Brightness(color.ToVector());
}
