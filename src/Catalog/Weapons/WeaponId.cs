namespace Quorvanel.Catalog;

/// <summary>The ids of the weapons that have special rules.</summary>
public static class WeaponId
{
    public const int IronShovel = 256;
    public const int Bow = 261;
    public const int Arrow = 262;
    public const int DiamondSword = 276;
    public const int Snowball = 332;

    /// <summary>The pack that heals a player who picks it up in a match.</summary>
    public const int HealthPack = 384;

    // The items with which players pay in bed wars.
    public const int Iron = 401;
    public const int Gold = 402;
    public const int Diamond = 403;
    public const int Crystal = 404;

    public const int RedSnowball = 804;
    public const int BlueSnowball = 805;

    // The ammunition of the battle royale.
    public const int PistolBullets = 810;
    public const int RifleBullets = 811;
    public const int GrenadeBullet = 812;
    public const int RocketBullet = 813;

    // The bow in the stages of being drawn.
    public const int BowPulling0 = 800;
    public const int BowPulling1 = 801;
    public const int BowPulling2 = 802;
}
