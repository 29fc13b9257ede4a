/*
 * Holds the shared palette that the drawing classes use by bare name through "using static". Each
 * paint is a static readonly field, built when the class is initialised from colours written as
 * 0xRRGGBB; none reads another field, so their order is free. The Flowing paints give their second
 * colour again as the fourth, so the cycle climbs to the light third colour and returns by the
 * same step.
 */
using static Quorvanel.Content.PixelPaint;

namespace Quorvanel.Content;

/// <summary>The paints of weapons, guns and other things in a hand.</summary>
internal static class Swatches
{
    /// <summary>
    /// A member of a drawing class hides a paint of the same name, and a paint that shares its name
    /// with a field of PixelPaint or Handles becomes ambiguous where it is used.
    /// </summary>
    public static readonly PixelPaint
        White = Plain(0xF4F6F8), Cream = Plain(0xF6E7C1), Grey = Plain(0x98A2AE), Black = Plain(0x424958),
        Red = Plain(0xDE4438), Crimson = Plain(0xA6243A), Orange = Plain(0xF2892B), Yellow = Plain(0xFFDF55),
        Lime = Plain(0x9BDB47), Green = Plain(0x4CAF4A), Pine = Plain(0x2C7A48), Mint = Plain(0x8BEBC0),
        Teal = Plain(0x2AA6A0), Ice = Plain(0xBFEAFA), Azure = Plain(0x62B7F2), Blue = Plain(0x3C74DC),
        Navy = Plain(0x33468F), Purple = Plain(0x9558DC), Plum = Plain(0x5C3585), Pink = Plain(0xF590BA),
        Tan = Plain(0xD9A864), Brown = Plain(0x9A6135), Cocoa = Plain(0x603A26), Flesh = Plain(0xEE8A86);

    public static readonly PixelPaint
        Iron = Plain(0xC6CFD9), Steel = Plain(0x93A2B5), Gunmetal = Plain(0x68758A), Gold = Plain(0xF5BE34),
        Brass = Plain(0xCC9638), Copper = Plain(0xCB7345), Diamond = Plain(0x55DDE4), Bone = Plain(0xE9E1C8),
        Olive = Plain(0x748446), Khaki = Plain(0xC7AE7A);

    /// <summary>
    /// Colours are plain numbers here, not references to other fields: Frost and Glitter repeat
    /// 0x55DDE4 and 0xF5BE34, the values of Diamond and Gold, and keep them if those fields change.
    /// </summary>
    public static readonly PixelPaint
        Oak = Flecked(0xC29358, 0xAC7C46, 2, 6),
        Walnut = Flecked(0x8A5832, 0x734627, 2, 6),
        GunStock = Flecked(0xB0703A, 0x985C2E, 6, 1),
        Stone = Flecked(0x969BA3, 0x7C828C, 3, 3),
        Camouflage = Flecked(0x86985A, 0x4F6238, 4, 2),
        Strapped = Striped(0, 0.5f, 0x8E5A34, 0x6A4027),
        BlackWrap = Striped(0, 0.5f, 0x4C5364, 0x333846),
        RedWrap = Striped(0, 0.5f, 0xC43A3A, 0x8E2633),
        BlueWrap = Striped(0, 0.5f, 0x4670CC, 0x314C98),
        Rope = Striped(0.25f, 0.5f, 0xE4CC92, 0xB89A60),
        CandyCane = Striped(0.25f, 0.25f, 0xFAF6F2, 0xE23C44);

    // These paints are animated on solid weapons.
    public static readonly PixelPaint
        Fire = Flowing(0.3f, 0.25f, 0xE8482A, 0xF5822A, 0xFFC93C, 0xF5822A),
        Frost = Flowing(0.25f, 0.25f, 0x3FC8E0, 0x55DDE4, 0xD8FBFF, 0x55DDE4),
        Arcane = Flowing(0, 0.25f, 0x7A45D0, 0xB070F0, 0xF0C8FF, 0xB070F0),
        Venom = Flowing(0.4f, 0.3f, 0x4FA82E, 0x8FE03A, 0xDDFF7A, 0x8FE03A),
        Glitter = Flowing(0.2f, 0.25f, 0xF5BE34, 0xF5BE34, 0xFFF3B0, 0xF5BE34);
}
