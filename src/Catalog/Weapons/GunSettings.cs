namespace Quorvanel.Catalog;

/// <summary>The settings of a gun that all shots share.</summary>
/// <param name="fireRate">Shots a second while the trigger is held.</param>
/// <param name="damage">The damage of one hit.</param>
/// <param name="decreaseSpeed">How much the gun slows the player who carries it, from 0 to 1.</param>
/// <param name="ammos">The number of rounds in a magazine; 0 for a melee weapon.</param>
/// <param name="mags">The number of magazines at the start, including the loaded one.</param>
public sealed record commonSettings(int fireRate, float damage, float decreaseSpeed, int ammos, int mags);

/// <summary>The spread of a gun's shots, in units of the crosshair.</summary>
/// <param name="baseSpread">The spread at rest, without aiming.</param>
/// <param name="hipMaxSpread">The maximum spread without aiming.</param>
/// <param name="aimMaxSpread">The maximum spread while aiming.</param>
/// <param name="spreadIncrease">The spread that each shot adds.</param>
/// <param name="spreadDecrease">The spread that is lost each second.</param>
/// <param name="sizeMultiplier">The factor from the spread to the size of the crosshair.</param>
public sealed record accuracySettings(
    float baseSpread, float hipMaxSpread, float aimMaxSpread, float spreadIncrease, float spreadDecrease, float sizeMultiplier);

public enum KickBackMode { None, KB_Semi, KB_ADW }

/// <summary>The recoil of a gun: how a shot turns the view, in degrees, and how fast the view returns.</summary>
public sealed record kickbackSettings(KickBackMode kickBackMode, float kickBackReturnSpeed)
{
    // The recoil of KB_Semi: upward by the amount at once, and sideways by up to the offset.
    public float kickAmount { get; init; }
    public float kickOffset { get; init; }

    // The recoil of KB_ADW, spread over a time in seconds: upward by the amount, and sideways by an angle between the
    // offsets.
    public float kbTime { get; init; }
    public float kbAmount { get; init; }
    public float minOffset { get; init; }
    public float maxOffset { get; init; }
}
