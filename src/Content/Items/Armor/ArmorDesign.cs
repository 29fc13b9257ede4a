using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// How a suit of armour looks. Each piece is drawn in letters, one for each sixteenth of a block: its front, its side
/// (beginning at the front), its back and, for helmets, its top (ending at the front) stand side by side.
/// <list type="bullet">
/// <item>a, b, c: the main colour, darker, lighter; t: trim; g: gems and lights; s: cloth; k: black; w: white</item>
/// <item>m: rings of mail; f: fur; r: rough stone; n: the night sky</item>
/// <item>A dot is a hole, and a capital stands out from the rest.</item>
/// </list>
/// Suits share these drawings. Their ornaments give each an outline of its own.
/// </summary>
/// <param name="Material">The name of the armour's material in the catalogue.</param>
internal sealed record ArmorDesign(
    string Material, ArmorColors Colors, string Helmet, string Chestplate, string Arm, string Leg, string Boot)
{
    public const string Letters = "abctgskwmfrn";

    /// <summary>
    /// The ornaments of the helmet. They are measured from the middle of the head, which reaches 4 to each side.
    /// </summary>
    public ArmorBox[] OnHead { get; init; } = [];

    /// <summary>
    /// The ornaments of the chestplate. They are measured from the middle of the chest, which reaches 4 to the sides, 6 up and
    /// 2 forward.
    /// </summary>
    public ArmorBox[] OnChest { get; init; } = [];

    /// <summary>
    /// The ornaments of each sleeve. They are measured from the middle of the arm, which reaches 2 to the sides and 6 up.
    /// </summary>
    public ArmorBox[] OnArm { get; init; } = [];
}

/// <summary>A solid ornament in one of the <see cref="ArmorDesign.Letters"/>. The figure looks along +z.</summary>
internal readonly record struct ArmorBox(char Letter, float X1, float Y1, float Z1, float X2, float Y2, float Z2)
{
    /// <summary>
    /// The corners of the ornament. If it lies wholly to the right of the middle, its mirror image on the left is included.
    /// </summary>
    public IEnumerable<(Vector3 Min, Vector3 Max)> Places
    {
        get
        {
            yield return (new(X1, Y1, Z1), new(X2, Y2, Z2));
            if (X1 > 0)
                yield return (new(-X2, Y1, Z1), new(-X1, Y2, Z2));
        }
    }
}

/// <summary>The colours of a suit of armour, each as 0xRRGGBB.</summary>
internal readonly record struct ArmorColors(uint Main, uint Trim, uint Gem, uint Cloth);
