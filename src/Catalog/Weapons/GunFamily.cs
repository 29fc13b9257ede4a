namespace Quorvanel.Catalog;

/// <summary>The families of guns. Guns of a family are held, fired and reloaded alike.</summary>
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
