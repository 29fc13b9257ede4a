namespace Quorvanel.Catalog;

/// <summary>The numbers of the weapons that the rules of the game speak of.</summary>
public static class WeaponId
{
    public const int IronShovel = 256;
    public const int Bow = 261;
    public const int Arrow = 262;
    public const int DiamondSword = 276;
    public const int Snowball = 332;
    public const int RedSnowball = 804;
    public const int BlueSnowball = 805;

    // The bow while it is drawn, further and further.
    public const int BowPulling0 = 800;
    public const int BowPulling1 = 801;
    public const int BowPulling2 = 802;
}
