/*
 * Maps names to functions that synthesize footsteps, hits, swimming and deaths. Single sounds
 * stand in the initializer of the table, while the static constructor adds the numbered families
 * through AddTakes. Each family has one recipe, in which the take number shifts pitches, filters
 * or noise seeds, so that its takes differ but stay related.
 */
using static Quorvanel.Content.Sound;
using static Quorvanel.Content.Timbre;

namespace Quorvanel.Content;

/// <summary>
/// The sounds of players and of hits on them. Numbered sounds are variations of one sound; the game picks one at random.
/// </summary>
internal static class PlayerSounds
{
    public static readonly Dictionary<string, Func<Sound>> All = new()
    {
        ["foot_fall"] = () => Tone(0.12, 130, 60).Decay(0.028) + Noise(0.1).LowPass(1200).Decay(0.018),
        ["big_jump"] = () => Tone(0.32, 190, 760).Tremolo(26, 0.5).Decay(0.1, 0.008) + Strike(Metal, 240, 0.02) * 0.3,
        ["thud"] = () => Strike(Metal, 310, 0.012) * 0.6 + Tone(0.08, 170, 90).Decay(0.016),
    };

    /// <summary>
    /// Field initializers run before this body, so the table exists by now. Add throws on a name
    /// that is already there.
    /// </summary>
    static PlayerSounds()
    {
        All.AddTakes("foot_{0}", 0, 5, take => Tone(0.06, 135 + take * 9, 80).Decay(0.013) * 0.7
            + Noise(0.08, take + 1).LowPass(1500 + take % 3 * 350).HighPass(250).Decay(0.011, 0.003));
        // The remainder scatters the bubbles' pitches instead of letting them climb: take 1 starts
        // them at 470, 740, 560 and 380 Hz.
        All.AddTakes("swimming{0}", 1, 4, take => Noise(0.4, take).LowPass(500 + take * 90, 1400).HighPass(250).Swell()
            + Sum(4, i => Tone(0.05, 380 + (i * 3 + take) % 5 * 90, 900 + i * 60).Swell().After(0.08 + i * 0.06)) * 0.35);

        All.AddTakes("HitBody{0}", 1, 3, take =>
            Noise(0.06, take).BandPass(750 + take * 120).Decay(0.01) * 2 + Tone(0.1, 210 + take * 15, 95).Decay(0.02));
        All.AddTakes("die{0}", 1, 4, take =>
            Reed(0.4, 430 + take * 45, 120).LowPass(1500).Tremolo(11 + take, 0.5).Decay(0.13, 0.015)
            + Tone(0.1, 120, 60).Decay(0.03).After(0.33));

        All.AddTakes("bowhit{0}", 1, 4, take =>
            Strike(Wood, 250 + take * 22, 0.016) + Noise(0.02, take).HighPass(1800).Decay(0.003)
            + Reed(0.16, 92 + take * 6).LowPass(900).Tremolo(34, 0.9).Decay(0.035) * 0.5);
        All.AddTakes("hit{0}", 1, 3, take =>
            Noise(0.12, take).LowPass(2600 + take * 300, 700).Decay(0.02, 0.002) + Tone(0.05, 260, 140).Decay(0.012) * 0.5);
    }
}
