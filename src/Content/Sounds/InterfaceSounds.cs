/*
 * Maps names to recipes that mix tones, noise and notes into short sounds. Melodies go through
 * Notes, or through Fanfare and Chord, which share the voice of Horn. Nothing is synthesized until
 * a caller invokes an entry.
 */
using static Quorvanel.Content.Sound;
using static Quorvanel.Content.Timbre;

namespace Quorvanel.Content;

/// <summary>The sounds of buttons, panels, rounds and prizes.</summary>
internal static class InterfaceSounds
{
    // The notes of a bright major scale, in Hz.
    private const double C5 = 523.3, D5 = 587.3, E5 = 659.3, G5 = 784, A5 = 880, C6 = 1046.5, D6 = 1174.7, E6 = 1318.5, G6 = 1568;

    /// <summary>
    /// The start of a closing chord is a fixed number, so it doesn't follow a changed step or note
    /// count. In game_win the last fanfare note starts at 2 * 0.13 = 0.26 s, and the chord at 0.42
    /// s. A repeated key would silently replace the earlier entry.
    /// </summary>
    public static readonly Dictionary<string, Func<Sound>> All = new()
    {
        ["UIClick"] = () => Tone(0.03, 1500, 950).Decay(0.007) + Noise(0.008).HighPass(3000).Decay(0.0015) * 0.5,
        ["UIClose"] = () => Tone(0.045, 900, 520).Decay(0.012) + Tone(0.045, 620, 380).Decay(0.012).After(0.03) * 0.8,
        ["UITab"] = () => Tone(0.04, 1050, 1250).Decay(0.01) + Noise(0.006).HighPass(4000).Decay(0.001) * 0.3,
        ["UIChoose"] = () => Tone(0.06, E5).Decay(0.014) + Tone(0.08, A5).Decay(0.02).After(0.045),
        ["UIError"] = () => Reed(0.08, 230, 215).Decay(0.05) + Reed(0.12, 175, 160).Decay(0.05).After(0.095),
        ["UIOrb"] = () => Strike(Bell, E6, 0.035) + Strike(Bell, G6, 0.05).After(0.05),
        ["UIHarp"] = () => Notes(Pluck, 0.12, 0.055, C5, D5, E5, G5, A5, C6, D6, E6),
        ["UIRespawn"] = () => Noise(0.5).LowPass(400, 5000).Swell() * 0.5 + Notes(Bell, 0.16, 0.09, C5, G5, C6, E6).After(0.12),

        ["game_win"] = () => Fanfare(0.13, C5, E5, G5) + Chord(0.28, C5, E5, G5, C6).After(0.42),
        ["game_finish"] = () => Fanfare(0.17, G5, E5, D5) + Chord(0.28, C5 / 2, G5 / 2, C5, E5).After(0.55),
        ["reward"] = () => Notes(Bell, 0.14, 0.06, G5, C6, E6, G6, E6, G6) + Noise(0.6, 4).HighPass(6000).Swell() * 0.08,

        ["flag_returned"] = () => Fanfare(0.12, G5, C6) + Chord(0.12, E5, G5, C6).After(0.26),
        ["friend_flag_taken"] = () => Fanfare(0.12, E5, C5, E5, C5),
        ["enemy_flag_taken"] = () => Fanfare(0.1, C5, E5, G5, C6),
    };

    /// <summary>
    /// Note i starts at i * step, whatever its half-life, so slow notes ring into the next ones.
    /// </summary>
    private static Sound Notes(Timbre timbre, double halfLife, double step, params double[] pitches)
        => Sum(pitches.Length, i => Strike(timbre, pitches[i], halfLife).After(i * step));

    /// <summary>
    /// Each note lasts 1.4 steps and so overlaps the next one, which avoids gaps.
    /// </summary>
    private static Sound Fanfare(double step, params double[] pitches)
        => Sum(pitches.Length, i => Horn(step * 1.4, pitches[i]).Decay(step * 0.8, 0.01).After(i * step));

    /// <summary>
    /// All notes start together and last six half-lives, 1.68 s for 0.28.
    /// </summary>
    private static Sound Chord(double halfLife, params double[] pitches)
        => Sum(pitches.Length, i => Horn(halfLife * 6, pitches[i]).Decay(halfLife, 0.015)) * 0.6;

    /// <summary>
    /// The second reed is 0.4% sharp, which makes a slow beat, about 2 Hz at C5. The cutoff follows
    /// the pitch, so high notes keep their overtones.
    /// </summary>
    private static Sound Horn(double seconds, double hz) => (Reed(seconds, hz) + Reed(seconds, hz * 1.004)).LowPass(hz * 4);
}
