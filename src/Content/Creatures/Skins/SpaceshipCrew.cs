namespace Quorvanel.Content;

/// <summary>The sixteen colours by which players tell the members of the spaceship's crew apart.</summary>
internal static class SpaceshipCrew
{
    public static readonly (string Color, int Paint)[] Suits =
    [
        ("white", 0xE9ECEC), ("orange", 0xF07613), ("magenta", 0xBD44B3), ("light_blue", 0x3AAFD9),
        ("yellow", 0xF8C627), ("lime", 0x70B919), ("pink", 0xED8DAC), ("gray", 0x50575B),
        ("light_gray", 0x9E9E96), ("cyan", 0x158991), ("purple", 0x792AAC), ("blue", 0x353FB5),
        ("brown", 0x724728), ("green", 0x2F8A3A), ("red", 0xBF2D26), ("black", 0x23252B),
    ];
}
