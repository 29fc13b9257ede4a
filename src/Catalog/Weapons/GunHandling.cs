namespace Quorvanel.Catalog;

/// <summary>The sounds and mechanics that the guns of a family share.</summary>
/// <param name="Shot">The sound of a shot, a swing or a throw.</param>
/// <param name="Reload">The sound of a reload.</param>
/// <param name="Casing">The casing that a shot ejects, if any.</param>
public sealed record GunHandling(string Shot, string Reload = "", ShotModel? Casing = null)
{
    private static readonly Dictionary<GunFamily, GunHandling> _all = new()
    {
        [GunFamily.Pistol] = new("shot_pistol", "reload_pistol", ShotModel.PistolCasing),
        [GunFamily.Revolver] = new("shot_revolver", "reload_revolver", ShotModel.PistolCasing) { EmptiesOnReload = 0.5f },
        [GunFamily.SubmachineGun] = new("shot_smg", "reload_rifle", ShotModel.PistolCasing) { IsAutomatic = true },
        [GunFamily.AssaultRifle] = new("shot_rifle", "reload_rifle", ShotModel.RifleCasing) { IsAutomatic = true },
        [GunFamily.LeverRifle] = new("shot_lever", "reload_shells", ShotModel.RifleCasing),
        [GunFamily.BoltRifle] = new("shot_bolt", "reload_rifle", ShotModel.RifleCasing) { IsSniper = true, CasingDelay = 0.4f },
        [GunFamily.MarksmanRifle] = new("shot_sniper", "reload_rifle", ShotModel.RifleCasing) { IsSniper = true },
        [GunFamily.BreakShotgun] =
            new("shot_shotgun", "reload_break", ShotModel.Shell) { HasPellets = true, EmptiesOnReload = 0.5f },
        [GunFamily.PumpShotgun] = new("shot_pump", "reload_shells", ShotModel.Shell) { HasPellets = true, CasingDelay = 0.4f },
        [GunFamily.MachineGun] = new("shot_heavy", "reload_belt", ShotModel.RifleCasing) { IsAutomatic = true },
        [GunFamily.RocketLauncher] = new("launcher", "reload_rocket") { Projectile = ShotModel.Rocket },
        [GunFamily.Melee] = new("swing"),
        [GunFamily.Grenade] = new("throw") { Projectile = ShotModel.Grenade },
    };

    /// <summary>Whether the gun keeps firing while the trigger is held.</summary>
    public bool IsAutomatic { get; init; }

    /// <summary>Whether the player aims through a scope, which then hides the gun.</summary>
    public bool IsSniper { get; init; }

    public bool HasPellets { get; init; }

    /// <summary>Seconds from the shot until its casing is ejected.</summary>
    public float CasingDelay { get; init; }

    /// <summary>Seconds from the start of a reload until the casings fall out, if the gun keeps them until then.</summary>
    public float? EmptiesOnReload { get; init; }

    /// <summary>The projectile that the gun launches instead of bullets.</summary>
    public ShotModel? Projectile { get; init; }

    public static GunHandling Of(GunFamily family) => _all[family];
}
