namespace Quorvanel.Content;

/// <summary>
/// How a suit of armour looks. Each piece is drawn in letters, one for each sixteenth of a block: its front, its side
/// (beginning at the front), its back and, for helmets, its top (ending at the front) stand side by side.
/// <list type="bullet">
/// <item>a, b, c: the main colour, darker, lighter; t: trim; g: gems and lights; s: cloth; k: black; w: white</item>
/// <item>m: rings of mail; f: fur; r: rough stone; n: the night sky</item>
/// <item>A dot is a hole, and a capital stands out from the rest.</item>
/// </list>
/// </summary>
/// <param name="Material">The name of its suit in the catalogue.</param>
internal sealed record ArmorDesign(
    string Material, ArmorColors Colors, string Arm, string Leg, string Boot, string Helmet, string Chestplate);

/// <summary>The colours of a suit, each 0xRRGGBB.</summary>
internal readonly record struct ArmorColors(uint Main, uint Trim, uint Gem, uint Cloth);
