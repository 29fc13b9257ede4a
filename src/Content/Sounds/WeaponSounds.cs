using static Quorvanel.Content.Sound;
using static Quorvanel.Content.Timbre;

namespace Quorvanel.Content;

/// <summary>What guns, blades and explosives sound like. Numbered sounds are takes of one thing, picked at random.</summary>
internal static class WeaponSounds
{
    public static readonly Dictionary<string, Func<Sound>> All = new()
    {
        ["shot_pistol"] = () => Shot(0.022, 3800, 190),
        ["shot_rifle"] = () => Shot(0.032, 3000, 150),
        ["shot_shotgun"] = () => Shot(0.05, 2200, 110) + Noise(0.2, 5).Band(900).Fall(0.04) * 0.5,
        ["shot_heavy"] = () => Shot(0.07, 1800, 85),
        ["launcher"] = () => Tone(0.2, 240, 70).Fall(0.05) + Noise(0.45, 3).Low(1200, 4000).Fall(0.07, 0.01),
        ["flame"] = () => Noise(0.5, 2).Low(1500, 900).High(180).Tremble(19, 0.5).Swell(),
        ["swing"] = () => Noise(0.2, 6).Band(1900, 1.5).Swell() + Noise(0.12, 7).Band(3200, 2).Swell().After(0.05) * 0.5,
        ["throw"] = () => Noise(0.22, 8).Band(900, 1.5).Swell(),
        ["reload"] = () => Clack(1, 900) + Clack(2, 620).After(0.16) + Clack(3, 1100).After(0.32),
        ["out_of_ammo"] = () => Clack(4, 1500),
        ["PrepareGun1"] = () => Clack(5, 700) + Clack(6, 1000).After(0.11),
        ["PrepareGun2"] = () => Noise(0.07, 9).Band(2300, 2).Swell() * 0.5
            + Clack(7, 820).After(0.07) + Clack(8, 1150).After(0.17),
        ["PrepareGun3"] = () => Clack(9, 560) + Clack(10, 760).After(0.09) + Clack(11, 1250).After(0.2),
        ["firework_start"] = () => Noise(0.45, 3).Band(2400, 1.5).Swell() + Tone(0.45, 500, 1900).Swell() * 0.3,
        ["firework_burst"] = () => Blast(0.07, 2600, 120, 4)
            + Sum(16, i => Noise(0.01, i + 1).High(2500).Fall(0.002).After(0.1 + 0.0022 * i * i + i * 7 % 5 * 0.006)) * 0.5,
    };

    static WeaponSounds()
    {
        All.AddTakes("explosion-{0}", 1, 4, take => Blast(0.13, 1500 + take * 150, 82 + take * 5, take));
        All.AddTakes("grenade-{0}", 1, 3, take =>
            Blast(0.1, 2600 + take * 250, 105 + take * 8, take + 10) + Noise(0.02, take).High(1500).Fall(0.004));
        All.AddTakes("casing-sound-{0}", 1, 5, take => Strike(Metal, 2100 + take * 170, 0.014)
            + Strike(Metal, 2180 + take * 170, 0.01).After(0.05 + take * 0.006) * 0.5
            + Strike(Metal, 2060 + take * 170, 0.007).After(0.1) * 0.25);
        All.AddTakes("shell-sound-{0}", 1, 4, take => Strike(Wood, 820 + take * 90, 0.009)
            + Strike(Wood, 860 + take * 90, 0.007).After(0.06 + take * 0.007) * 0.5);
    }

    /// <summary>A crack and the thump behind it.</summary>
    private static Sound Shot(double halfLife, double hz, double thump)
        => (Noise(halfLife * 7).Low(hz * 2, hz / 4).Fall(halfLife) * 1.2
            + Tone(halfLife * 6, thump * 2, thump / 2).Fall(halfLife)).Drive(2.5);

    /// <summary>A deep burst that rolls away.</summary>
    private static Sound Blast(double halfLife, double hz, double thump, int seed)
        => (Noise(halfLife * 6.5, seed).Low(hz * 2, 160).Fall(halfLife, 0.003) * 1.6
            + Tone(halfLife * 5, thump, 38).Fall(halfLife)).Drive(2);

    /// <summary>Metal parts that snap together.</summary>
    private static Sound Clack(int seed, double hz) =>
        Strike(Metal, hz, 0.006) * 0.6 + Noise(0.03, seed).Band(hz * 2.4).Fall(0.005);
}
