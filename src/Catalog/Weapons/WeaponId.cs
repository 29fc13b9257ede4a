namespace Quorvanel.Catalog;

/// <summary>The numbers of the weapons that the rules of the game speak of.</summary>
public static class WeaponId
{
    public const int IronShovel = 256;
    public const int Bow = 261;
    public const int Arrow = 262;
    public const int DiamondSword = 276;
    public const int Snowball = 332;

    /// <summary>Heals whoever picks it up in a match.</summary>
    public const int HealthPack = 384;

    // What is paid with in bed wars.
    public const int Iron = 401;
    public const int Gold = 402;
    public const int Diamond = 403;
    public const int Crystal = 404;

    public const int RedSnowball = 804;
    public const int BlueSnowball = 805;

    // The magazines of the battle royale.
    public const int PistolBullets = 810;
    public const int RifleBullets = 811;
    public const int GrenadeBullet = 812;
    public const int RocketBullet = 813;

    // The bow while it is drawn, further and further.
    public const int BowPulling0 = 800;
    public const int BowPulling1 = 801;
    public const int BowPulling2 = 802;
}
