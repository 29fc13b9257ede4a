/*
 * Holds background gradients of three 0xRRGGBB colours each, for paintings to share.
 */
namespace Quorvanel.Content;

/// <summary>The gradients that several paintings have as their background, from the top down.</summary>
internal static class Skies
{
    /// <summary>
    /// The fields are readonly but their elements are not: a write to one would change that
    /// gradient for every later reader.
    /// </summary>
    public static readonly uint[]
        Day = [0x4FA3E8, 0xA6D8F6, 0xE8F6FA],
        Dawn = [0x8FA6E0, 0xF6BCC0, 0xFFE9B8],
        Sunset = [0x5A3E8E, 0xE8665A, 0xFFC861],
        Night = [0x101840, 0x27397A, 0x4C62A8],
        Frost = [0x8DB2DA, 0xD2E2F0, 0xF6EEF0],
        Storm = [0x323C52, 0x66758C, 0xA8B2B8],
        Heat = [0xF29A4A, 0xFBCB78, 0xFFF0C4],
        Lagoon = [0x6FDCE4, 0x2FA0CC, 0x1E6CAC],
        Deep = [0x1C5C9C, 0x123868, 0x0C1C40],
        Cosmos = [0x0A0C24, 0x161A44, 0x221C52],
        Nebula = [0x140C34, 0x44206C, 0x1C3474];
}
