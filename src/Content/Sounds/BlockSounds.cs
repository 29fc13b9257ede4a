using static Quorvanel.Content.Sound;
using static Quorvanel.Content.Timbre;

namespace Quorvanel.Content;

/// <summary>The sounds of blocks that are placed, broken, opened and closed, and of items that are picked up.</summary>
internal static class BlockSounds
{
    public static readonly Dictionary<string, Func<Sound>> All = new()
    {
        ["put_item"] = () => Strike(Wood, 260, 0.012) + Tone(0.07, 190, 110).Decay(0.016)
            + Noise(0.02).LowPass(2500).Decay(0.004) * 0.6,
        ["pick_item"] = () => Tone(0.11, 420, 980).Decay(0.03, 0.006) + Strike(Wood, 840, 0.006).After(0.05) * 0.3,

        ["break_wood"] = () => Strike(Wood, 210, 0.022)
            + Crumbs(7, 0.11, seed => Strike(Wood, 420 + seed * 61 % 500, 0.008)) * 0.5
            + Noise(0.12).BandPass(1500).Decay(0.02),
        ["break_stone"] = () => Tone(0.12, 140, 70).Decay(0.025) + Strike(Stone, 330, 0.012)
            + Crumbs(9, 0.13, seed => Noise(0.03, seed).BandPass(700 + seed * 173 % 1400, 2).Decay(0.006)) * 1.6,
        ["break_glass"] = () => Noise(0.06).HighPass(3500).Decay(0.008) * 0.7
            + Crumbs(9, 0.16, seed => Strike(Glass, 2100 + seed * 389 % 2600, 0.014)) * 0.35,
        ["break_plant"] = () => Crumbs(8, 0.11, seed =>
            Noise(0.04, seed).BandPass(2600 + seed * 307 % 2400, 1.2).Decay(0.008, 0.004)),
        ["break_iron"] = () => Strike(Metal, 390, 0.04) + Strike(Metal, 523, 0.03).After(0.025) * 0.6
            + Noise(0.03).HighPass(2000).Decay(0.004),

        ["door_open"] = () => Latch() * 0.5 + Creak(0.2, 95, 150).After(0.04) * 0.8 + Strike(Wood, 170, 0.018).After(0.19) * 0.5,
        ["door_close"] = () => Creak(0.1, 140, 100) * 0.35
            + (Strike(Wood, 130, 0.03) + Tone(0.12, 120, 75).Decay(0.025)).After(0.09)
            + Latch().After(0.12) * 0.6,

        ["laser"] = () => (Reed(0.4, 160, 170) + Reed(0.4, 322, 338) * 0.6).LowPass(2500).Tremolo(30, 0.5).Swell(),
    };

    /// <summary>Returns many small sounds at random times, most of them near the start.</summary>
    private static Sound Crumbs(int count, double seconds, Func<int, Sound> crumb)
        => Sum(count, i => crumb(i + 1).After(seconds * i * i / (count * count)) * (1 - 0.6 * i / count));

    private static Sound Latch() => Strike(Metal, 1250, 0.006) * 0.6 + Noise(0.01).BandPass(2500).Decay(0.002);

    /// <summary>Returns the creak of a hinge, which sticks and slips: short grains whose pace rises or falls.</summary>
    private static Sound Creak(double seconds, double hz, double toHz)
        => Reed(seconds, hz, toHz).Drive(4).BandPass(900, 2).Tremolo(38, 0.8).Swell();
}
