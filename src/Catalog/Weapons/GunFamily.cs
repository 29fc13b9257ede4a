namespace Quorvanel.Catalog;

/// <summary>How a gun is held, fired and reloaded.</summary>
public enum GunFamily
{
    Pistol,
    Revolver,
    SubmachineGun,
    AssaultRifle,
    LeverRifle,

    /// <summary>A sniper rifle that is loaded by hand for each shot.</summary>
    BoltRifle,

    /// <summary>A sniper rifle that loads itself.</summary>
    MarksmanRifle,

    BreakShotgun,
    PumpShotgun,
    MachineGun,
    RocketLauncher,
    Melee,
    Grenade,
}
