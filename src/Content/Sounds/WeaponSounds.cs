/*
 * Maps names to functions that synthesize shots, reloads, blades and explosions. The entries
 * combine a few shared recipes: Shot and Blast mix fading noise with a falling tone and compress
 * the sum, while Clack, Seat and Steps build the mechanical noises. The static constructor adds
 * the numbered families to the same table. Changing a helper therefore changes every sound built
 * on it; Clack, for instance, is also part of Seat and Steps.
 */
using static Quorvanel.Content.Sound;
using static Quorvanel.Content.Timbre;

namespace Quorvanel.Content;

/// <summary>
/// The sounds of guns, blades and explosives. Numbered sounds are variations of one sound; the game picks one at random.
/// </summary>
internal static class WeaponSounds
{
    /// <summary>
    /// Steps and Seat take times in seconds from the start of the whole sound, so their order in
    /// the code doesn't matter: in reload_pistol the clicks come at 0.2 and 1.19 s, and the
    /// magazine seats between them at 0.95 s. Steps needs at least one pair, because Sum can't add
    /// up nothing. In firework_burst the squared term lets the crackles thin out, from 0.1 s for
    /// the first to 0.595 s for the last, and the remainder makes their spacing uneven.
    /// </summary>
    public static readonly Dictionary<string, Func<Sound>> All = new()
    {
        ["shot_pistol"] = () => Shot(0.022, 3800, 190),
        ["shot_revolver"] = () => Shot(0.034, 3100, 140),
        ["shot_smg"] = () => Shot(0.018, 4200, 210),
        ["shot_rifle"] = () => Shot(0.032, 3000, 150),
        ["shot_lever"] = () => Shot(0.036, 2700, 135) + Clack(12, 800).After(0.09) * 0.4,
        ["shot_sniper"] = () => SniperShot(),
        ["shot_bolt"] = () => SniperShot() + Steps((0.38, 900), (0.54, 700), (0.72, 1000)) * 0.35,
        ["shot_shotgun"] = () => ShotgunShot(),
        ["shot_pump"] = () => ShotgunShot() + Steps((0.46, 520), (0.63, 760)) * 0.5,
        ["shot_heavy"] = () => Shot(0.07, 1800, 85),
        ["launcher"] = () => Tone(0.2, 240, 70).Decay(0.05) + Noise(0.45, 3).LowPass(1200, 4000).Decay(0.07, 0.01),
        ["swing"] = () => Noise(0.2, 6).BandPass(1900, 1.5).Swell() + Noise(0.12, 7).BandPass(3200, 2).Swell().After(0.05) * 0.5,
        ["bow"] = () => Strike(Pluck, 165, 0.03) + Strike(Wood, 420, 0.01) * 0.4
            + Noise(0.2, 8).BandPass(2200, 1.5).Swell().After(0.02) * 0.6,
        ["throw"] = () => Noise(0.22, 8).BandPass(900, 1.5).Swell(),
        ["aim"] = () => Noise(0.09, 21).BandPass(1600, 1.5).Swell() + Clack(22, 1400).After(0.05) * 0.3,
        ["reload_pistol"] = () => Steps((0.2, 1000), (1.19, 1250)) + Seat(0.95),
        ["reload_rifle"] = () => Steps((0.38, 820), (1.6, 900), (1.66, 1150)) + Seat(1.26),
        ["reload_revolver"] = () => Steps((0.3, 1100), (1.66, 760)) + Strike(Metal, 2300, 0.02).After(0.56) * 0.3 + Seat(1.23),
        ["reload_shells"] = () => Seat(0.6) + Seat(1.02) + Seat(1.44) + Seat(1.86) + Steps((2.16, 560), (2.28, 780)),
        ["reload_break"] = () => Steps((0.34, 600), (1.44, 480)) + Seat(1.15),
        ["reload_belt"] = () => Steps((0.6, 700), (1, 420), (2.97, 520), (3.18, 900), (3.28, 1100)) + Seat(2.19),
        ["reload_rocket"] = () => Noise(0.2, 40).BandPass(1300, 2).Swell().After(1.38) * 0.4 + Seat(1.61),
        ["out_of_ammo"] = () => Clack(4, 1500),
        ["PrepareGun1"] = () => Clack(5, 700) + Clack(6, 1000).After(0.11),
        ["PrepareGun2"] = () => Noise(0.07, 9).BandPass(2300, 2).Swell() * 0.5
            + Clack(7, 820).After(0.07) + Clack(8, 1150).After(0.17),
        ["PrepareGun3"] = () => Clack(9, 560) + Clack(10, 760).After(0.09) + Clack(11, 1250).After(0.2),
        ["firework_start"] = () => Noise(0.45, 3).BandPass(2400, 1.5).Swell() + Tone(0.45, 500, 1900).Swell() * 0.3,
        ["firework_burst"] = () => Blast(0.07, 2600, 120, 4)
            + Sum(16, i => Noise(0.01, i + 1).HighPass(2500).Decay(0.002).After(0.1 + 0.0022 * i * i + i * 7 % 5 * 0.006)) * 0.5,
    };

    /// <summary>
    /// Runs after the initializer of the table and before other classes can read it, so they find
    /// the numbered sounds too.
    /// </summary>
    static WeaponSounds()
    {
        // The take is also the seed of the noise. Take 1 has a thump that starts at 87 Hz, and
        // Blast doubles its 1650 Hz, so the filter opens at 3300 Hz.
        All.AddTakes("explosion-{0}", 1, 4, take => Blast(0.13, 1500 + take * 150, 82 + take * 5, take));
        // Adding 10 gives the blasts other seeds than those of the explosions, which use 1 to 4.
        All.AddTakes("grenade-{0}", 1, 3, take =>
            Blast(0.1, 2600 + take * 250, 105 + take * 8, take + 10) + Noise(0.02, take).HighPass(1500).Decay(0.004));
        // The casing hits the ground and bounces twice, each time at half the loudness of the time
        // before. Take 1 rings at 2270 Hz, then at 2350 Hz after 0.056 s and at 2230 Hz after 0.1
        // s. Even in take 5 the first bounce, at 0.08 s, stays ahead of the second.
        All.AddTakes("casing-sound-{0}", 1, 5, take => Strike(Metal, 2100 + take * 170, 0.014)
            + Strike(Metal, 2180 + take * 170, 0.01).After(0.05 + take * 0.006) * 0.5
            + Strike(Metal, 2060 + take * 170, 0.007).After(0.1) * 0.25);
        All.AddTakes("shell-sound-{0}", 1, 4, take => Strike(Wood, 820 + take * 90, 0.009)
            + Strike(Wood, 860 + take * 90, 0.007).After(0.06 + take * 0.007) * 0.5);
    }

    /// <summary>
    /// The added noise fades more slowly than the shot, with a half-life of 0.08 s against 0.06 s,
    /// and so remains as a darkening tail. Its seed differs from the one Shot uses, which keeps the
    /// two noises from being copies.
    /// </summary>
    private static Sound SniperShot() => Shot(0.06, 2600, 95) + Noise(0.4, 18).LowPass(1800, 500).Decay(0.08, 0.02) * 0.4;

    /// <summary>
    /// Shared by shot_shotgun and shot_pump, which adds the pump's clicks after it.
    /// </summary>
    private static Sound ShotgunShot() => Shot(0.05, 2200, 110) + Noise(0.2, 5).BandPass(900).Decay(0.04) * 0.5;

    /// <summary>Returns the sound of a magazine, a shell or a rocket that locks into place after some seconds.</summary>
    private static Sound Seat(double time) =>
        (Strike(Wood, 300, 0.01) + Clack(29, 640) * 0.8 + Noise(0.05, 28).BandPass(1500).Decay(0.01) * 0.4).After(time);

    /// <summary>Returns the clicks of a reload, given by the time and the pitch of each.</summary>
    private static Sound Steps(params (double Time, double Hz)[] steps) =>
        Sum(steps.Length, i => Clack(30 + i, steps[i].Hz).After(steps[i].Time));

    /// <summary>Returns a shot: a crack and the thump behind it.</summary>
    private static Sound Shot(double halfLife, double hz, double thump)
        => (Noise(halfLife * 7).LowPass(hz * 2, hz / 4).Decay(halfLife) * 1.2
            + Tone(halfLife * 6, thump * 2, thump / 2).Decay(halfLife)).Drive(2.5);

    /// <summary>Returns an explosion: a deep burst that rolls away.</summary>
    private static Sound Blast(double halfLife, double hz, double thump, int seed)
        => (Noise(halfLife * 6.5, seed).LowPass(hz * 2, 160).Decay(halfLife, 0.003) * 1.6
            + Tone(halfLife * 5, thump, 38).Decay(halfLife)).Drive(2);

    /// <summary>Returns the sound of metal parts that snap together.</summary>
    private static Sound Clack(int seed, double hz) =>
        Strike(Metal, hz, 0.006) * 0.6 + Noise(0.03, seed).BandPass(hz * 2.4).Decay(0.005);
}
