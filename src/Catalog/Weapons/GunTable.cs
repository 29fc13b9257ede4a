/*
 * Lists the weapons as GunEntry rows, each joining shop data, combat numbers and a recoil preset.
 * Sounds and mechanics are not in the rows: they follow from the family through GunHandling.Of,
 * whose dictionary lookup throws for a family that has no entry there. Id and Model also build
 * names, so "P1" leads to the text key gun_P1 and the path guns/prefabs/tpv/P1, and "Handgun 1" to
 * the first-person name "Handgun 1 - FPSController"; renaming either needs matching texts or
 * models. Static initializers run from top to bottom, so the recoil presets must stay above All,
 * which would otherwise store nulls.
 */
using static Quorvanel.Catalog.GunQuality;
using static Quorvanel.Catalog.ItemGunCategory;
using Family = Quorvanel.Catalog.GunFamily;
using Flash = Quorvanel.Catalog.MuzzleFlashCategory;

namespace Quorvanel.Catalog;

/// <summary>The guns, grenades and melee weapons of the shooter modes.</summary>
public static class GunTable
{
    /// <summary>The folder of the guns' atlas and models among the game's files.</summary>
    public const string Folder = "guns";

    /// <summary>
    /// Rows hold references to these presets, so a change to one reaches each gun that names it:
    /// _smgKick serves R1 to R5, _sniperKick R11 to R16. The mode decides which properties carry
    /// the recoil. _pistolKick is KB_Semi and fills kickAmount and kickOffset, while the TimedKick
    /// presets fill the kb values and the offsets; the other set stays 0. In the rows below, no
    /// kick lasts longer than the gap between shots. H4 fires 10 shots a second, one each 0.1
    /// seconds, which its kick of 0.1 seconds just fills, so a longer time or a faster rate would
    /// make its kicks overlap.
    /// </summary>
    private static readonly kickbackSettings
        _noKick = new(KickBackMode.None, 0),
        _pistolKick = new(KickBackMode.KB_Semi, 7) { kickAmount = 1, kickOffset = 3 },
        _smgKick = TimedKick(returnSpeed: 4, time: 0.05f, amount: 0.2f, offset: 0.4f),
        _heavyRifleKick = TimedKick(returnSpeed: 5, time: 0.05f, amount: 0.5f, offset: 0.5f),
        _rifleKick = TimedKick(returnSpeed: 4, time: 0.05f, amount: 0.3f, offset: 0.3f),
        _sniperKick = TimedKick(returnSpeed: 7, time: 0.1f, amount: 7, offset: 4),
        _shotgunKick = TimedKick(returnSpeed: 7, time: 0.1f, amount: 4, offset: 2),
        _machineGunKick = TimedKick(returnSpeed: 7, time: 0.1f, amount: 1, offset: 1),
        _rocketKick = TimedKick(returnSpeed: 7, time: 0.1f, amount: 8, offset: 5);

    // The second line of a gun reads: (fire rate, damage, slowing, rounds, magazines), (spread at rest, maximum from the
    // hip, maximum when aiming, growth a shot, decrease a second, crosshair size), recoil.
    public static readonly IReadOnlyList<GunEntry> All =
    [
        new("P1", Family.Pistol, "Handgun 1", Pistol, 0, OneStar, Flash.Pistols,
            new(4, 20, 0, 18, 3), new(7, 20, 3, 3, 15, 12), _pistolKick),
        new("P2", Family.Pistol, "Handgun 2", Pistol, 0, OneStar, Flash.Pistols,
            new(4, 24, 0, 18, 3), new(7, 20, 3, 3, 15, 11.5f), _pistolKick),
        new("P3", Family.Pistol, "Handgun 3", Pistol, 0, OneStar, Flash.Pistols,
            new(5, 26, 0, 18, 3), new(7, 20, 3, 3, 15, 11), _pistolKick),
        new("P4", Family.Pistol, "Handgun 4", Pistol, 0, TwoStars, Flash.Pistols,
            new(5, 30, 0, 18, 3), new(7, 20, 3, 3, 15, 10.5f), _pistolKick),
        new("P5", Family.Pistol, "Handgun 5", Pistol, 110, TwoStars, Flash.Pistols,
            new(5, 34, 0, 18, 4), new(7, 20, 3, 3, 15, 10), _pistolKick),
        new("P6", Family.Pistol, "Handgun 6", Pistol, 160, TwoStars, Flash.Pistols,
            new(5, 36, 0, 18, 4), new(7, 20, 3, 3, 15, 9.6f), _pistolKick),
        new("P7", Family.Pistol, "Handgun 7", Pistol, 0, ThreeStars, Flash.Pistols,
            new(5, 36, 0, 18, 4), new(7, 20, 3, 3, 15, 9), _pistolKick),
        new("P8", Family.Pistol, "Handgun 8", Pistol, 230, ThreeStars, Flash.Pistols,
            new(5, 38, 0, 18, 4), new(7, 20, 3, 3, 15, 8.6f), _pistolKick),
        new("P9", Family.Revolver, "Revolver 1", Pistol, 360, ThreeStars, Flash.Pistols,
            new(5, 42, 0, 6, 8), new(7, 20, 3, 3, 15, 9.2f), _pistolKick),
        new("P10", Family.Revolver, "Revolver 2", Pistol, 380, ThreeStars, Flash.Pistols,
            new(5, 44, 0, 6, 8), new(7, 20, 3, 3, 15, 8.4f), _pistolKick),

        new("R1", Family.SubmachineGun, "SMG", Rifle, 140, TwoStars, Flash.Rifles,
            new(8, 28, 0.06f, 30, 4), new(4, 15, 3, 2, 14, 8.5f), _smgKick),
        new("R2", Family.SubmachineGun, "SMG 2", Rifle, 0, OneStar, Flash.Rifles,
            new(8, 29, 0.06f, 30, 4), new(4, 15, 3, 2, 14, 10), _smgKick),
        new("R3", Family.SubmachineGun, "SMG 3", Rifle, 140, TwoStars, Flash.Rifles,
            new(10, 30.5f, 0.06f, 30, 4), new(4, 15, 3, 2, 14, 9), _smgKick),
        new("R4", Family.SubmachineGun, "SMG 4", Rifle, 80, OneStar, Flash.Rifles,
            new(8, 29, 0.06f, 30, 4), new(4, 15, 3, 2, 14, 9.5f), _smgKick),
        new("R5", Family.SubmachineGun, "SMG 5", Rifle, 0, TwoStars, Flash.Rifles,
            new(10, 34, 0.06f, 30, 4), new(4, 15, 3, 2, 14, 8), _smgKick),
        new("R6", Family.AssaultRifle, "Assault Rifle", Rifle, 0, TwoStars, Flash.Rifles,
            new(6, 36, 0.1f, 30, 3), new(8, 18, 5, 3, 14, 8), _heavyRifleKick),
        new("R7", Family.AssaultRifle, "Assault Rifle 2", Rifle, 240, TwoStars, Flash.Rifles,
            new(7, 38, 0.1f, 30, 3), new(8, 18, 5, 3, 14, 7), _heavyRifleKick),
        new("R8", Family.AssaultRifle, "Assault Rifle 3", Rifle, 220, ThreeStars, Flash.Rifles,
            new(8, 38, 0.1f, 30, 3), new(4, 15, 3, 2, 14, 8), _rifleKick),
        new("R9", Family.AssaultRifle, "Assault Rifle 4", Rifle, 320, ThreeStars, Flash.Rifles,
            new(10, 40, 0.1f, 40, 3), new(4, 15, 3, 2, 14, 8), _rifleKick),
        new("R10", Family.LeverRifle, "Lever Action Rifle", Rifle, 160, TwoStars, Flash.Rifles,
            new(10, 42, 0.15f, 30, 3), new(4, 15, 3, 2, 14, 9.5f), _rifleKick),
        new("R11", Family.BoltRifle, "Sniper 1", Rifle, 480, ThreeStars, Flash.Rifles,
            new(1, 200, 0.2f, 6, 2), new(7, 20, 2, 3, 20, 10), _sniperKick),
        new("R12", Family.BoltRifle, "Sniper 2", Rifle, 460, ThreeStars, Flash.Rifles,
            new(1, 200, 0.2f, 6, 2), new(7, 20, 2, 3, 20, 10), _sniperKick),
        new("R13", Family.BoltRifle, "Sniper 3", Rifle, 520, ThreeStars, Flash.Rifles,
            new(1, 200, 0.2f, 8, 2), new(7, 20, 1.6f, 3, 20, 10), _sniperKick),
        new("R14", Family.BoltRifle, "Sniper 4", Rifle, 560, ThreeStars, Flash.Rifles,
            new(1, 200, 0.2f, 8, 2), new(7, 20, 1.6f, 3, 20, 10), _sniperKick),
        new("R15", Family.MarksmanRifle, "Sniper 5", Rifle, 540, ThreeStars, Flash.Rifles,
            new(2, 200, 0.2f, 10, 2), new(7, 20, 1.2f, 3, 20, 10), _sniperKick),
        new("R16", Family.MarksmanRifle, "Sniper 6", Rifle, 460, ThreeStars, Flash.Rifles,
            new(2, 200, 0.2f, 10, 2), new(7, 20, 1.2f, 3, 20, 10), _sniperKick),

        new("H1", Family.BreakShotgun, "Sawn Off Shotgun", Heavy, 220, TwoStars, Flash.Shotguns,
            new(1, 25, 0.1f, 2, 8), new(15, 15, 10, 0, 0, 8.5f), _shotgunKick),
        new("H2", Family.PumpShotgun, "Shotgun", Heavy, 240, TwoStars, Flash.Shotguns,
            new(1, 26, 0.12f, 6, 3), new(15, 15, 10, 0, 0, 8), _shotgunKick),
        new("H3", Family.PumpShotgun, "Shotgun 2", Heavy, 320, TwoStars, Flash.Shotguns,
            new(1, 28, 0.12f, 6, 3), new(15, 15, 10, 0, 0, 8), _shotgunKick),
        new("H4", Family.MachineGun, "Machine Gun", Heavy, 360, ThreeStars, Flash.Heavy,
            new(10, 30, 0.25f, 90, 2), new(8, 16, 8, 4, 20, 10), _machineGunKick),
        new("H6", Family.RocketLauncher, "RPG", Heavy, 520, ThreeStars, Flash.Heavy,
            new(1, 260, 0.3f, 1, 2), new(0.2f, 0.2f, 0.2f, 2, 4, 4), _rocketKick) { ProjectilePath = "RPG Projectile" },

        new("O1", Family.Melee, "Axe 1", Others, 0, OneStar, Flash.None,
            new(2, 36, 0.02f, 0, 0), new(0, 0, 0, 0, 0, 0), _noKick),
        new("O2", Family.Melee, "Knife 1", Others, 0, OneStar, Flash.None,
            new(2, 30, 0.02f, 0, 0), new(0, 0, 0, 0, 0, 0), _noKick),
        new("O3", Family.Melee, "Sledgehammer 1", Others, 0, TwoStars, Flash.None,
            new(2, 60, 0.02f, 0, 0), new(0, 0, 0, 0, 0, 0), _noKick),
        new("O5", Family.Grenade, "Hand Grenade 1", Others, 240, TwoStars, Flash.None,
            new(2, 260, 0.02f, 1, 2), new(0, 0, 0, 0, 0, 0), _noKick),
    ];

    /// <summary>
    /// Turns a single offset into a range around zero, so the sideways kick favours neither side:
    /// 0.4 for _smgKick becomes minOffset -0.4 and maxOffset 0.4, and 0 would leave a purely upward
    /// kick. The offset must not be negative, or the minimum would exceed the maximum. A gun that
    /// should drift to one side needs its own kickbackSettings with unequal offsets. The method
    /// reads no static field, so the initializers above can call it whatever their order. All four
    /// parameters are floats, so swapped arguments would still compile; naming them in the calls
    /// guards against that.
    /// </summary>
    private static kickbackSettings TimedKick(float returnSpeed, float time, float amount, float offset) =>
        new(KickBackMode.KB_ADW, returnSpeed) { kbTime = time, kbAmount = amount, minOffset = -offset, maxOffset = offset };
}
