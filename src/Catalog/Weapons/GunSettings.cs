namespace Quorvanel.Catalog;

/// <summary>How a gun shoots.</summary>
/// <param name="fireRate">Shots a second while the trigger is held.</param>
/// <param name="damage">Of one hit.</param>
/// <param name="decreaseSpeed">How much it slows its bearer, 0 to 1.</param>
/// <param name="ammos">Rounds in a magazine; 0 for a melee weapon.</param>
/// <param name="mags">Magazines to begin with, the loaded one included.</param>
public sealed record commonSettings(int fireRate, float damage, float decreaseSpeed, int ammos, int mags);

/// <summary>How far shots stray, in units of the crosshair.</summary>
/// <param name="baseSpread">At rest, without aiming.</param>
/// <param name="hipMaxSpread">The most without aiming.</param>
/// <param name="aimMaxSpread">The most while aiming.</param>
/// <param name="spreadIncrease">Added by each shot.</param>
/// <param name="spreadDecrease">Falls away each second.</param>
/// <param name="sizeMultiplier">From the spread to the size of the crosshair.</param>
public sealed record accuracySettings(
    float baseSpread, float hipMaxSpread, float aimMaxSpread, float spreadIncrease, float spreadDecrease, float sizeMultiplier);

public enum KickBackMode { None, KB_Auto, KB_Semi, KB_ADW }

/// <summary>How a shot turns the view, in degrees, and how fast the view comes back.</summary>
public sealed record kickbackSettings(KickBackMode kickBackMode, float kickBackReturnSpeed)
{
    // KB_Auto: offsets of the view, sideways and upward.
    public float kickBackAmountX { get; init; }
    public float kickBackAmountY { get; init; }

    // KB_Semi: up by the amount at once, and up to the offset to either side.
    public float kickAmount { get; init; }
    public float kickOffset { get; init; }

    // KB_ADW: up by the amount and sideways between the offsets, within the time in seconds.
    public float kbTime { get; init; }
    public float kbAmount { get; init; }
    public float minOffset { get; init; }
    public float maxOffset { get; init; }
}
