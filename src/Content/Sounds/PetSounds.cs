/*
 * Maps the name of each pet's voice to a function that synthesizes it. Setting up the table makes
 * no sound: a voice is computed anew whenever its entry is called, as SoundGenerator does while it
 * writes the files. Most entries start from gliding reeds or tones, shape and filter them, move
 * them in time with After and mix them with +.
 */
using static Quorvanel.Content.Sound;

namespace Quorvanel.Content;

/// <summary>The voices of the animated pets, each named after its pet.</summary>
internal static class PetSounds
{
    /// <summary>
    /// The product binds tighter than the sum, so in pet_Skunk the factor 0.3 softens only the
    /// noise. Times given to After count from the start of the whole sound: the second quack of
    /// pet_Duck starts at 0.22 s, 0.06 s after the first one ended.
    /// </summary>
    public static readonly Dictionary<string, Func<Sound>> All = new()
    {
        ["pet_Rooster"] = () => Call(0.1, 520, 560) + Call(0.08, 640, 660).After(0.12) + Call(0.1, 760, 800).After(0.22)
            + Call(0.36, 900, 520).Tremolo(24, 0.4).After(0.34),
        ["pet_Chick"] = () => Sum(3, i => Tone(0.07, 2900 + 200 * i, 3700).Swell().After(0.12 * i)),
        ["pet_Duck"] = () => Sum(2, i => Reed(0.16, 330, 250).Drive(3).BandPass(1100, 2).Decay(0.06, 0.01).After(0.22 * i)),
        ["pet_Bear"] = () => Reed(0.6, 95, 70).Drive(2).LowPass(700).Tremolo(28, 0.7).Swell(),
        ["pet_Pig"] = () => Sum(2, i => (Reed(0.14, 170, 260).Tremolo(45, 0.8) + Noise(0.14, i + 1).BandPass(900) * 0.5)
            .LowPass(1500).Decay(0.06, 0.02).After(0.2 * i)),
        ["pet_Fox"] = () => Sum(2, i => Reed(0.13, 620, 980).LowPass(3200).Decay(0.05, 0.02).After(0.2 * i)),
        ["pet_Raccoon"] = () => Sum(6, i => Reed(0.05, 520 + 40 * (i % 3), 430).LowPass(2200).Swell().After(0.07 * i)),
        ["pet_Skunk"] = () => Tone(0.12, 1300, 1700).Swell() + Noise(0.2).HighPass(2500).Swell().After(0.1) * 0.3,
        ["pet_Stag"] = () => Reed(0.6, 210, 150).LowPass(1300).Tremolo(13, 0.3).Swell(),
        ["pet_Bull"] = () => Reed(0.7, 92, 118).Drive(1.5).LowPass(700).Swell(),
        ["pet_Cow"] = () => Reed(0.7, 150, 176).LowPass(900).Swell(),
        ["pet_Bernard"] = () => Bark(150, 0.2),
        ["pet_BullDog"] = () => Bark(190, 0.14) + Bark(180, 0.14).After(0.24),
        ["pet_Chihuahua"] = () => Sum(3, i => Bark(640 + 30 * i, 0.07).After(0.13 * i)),
        ["pet_Poodle"] = () => Bark(430, 0.09) + Bark(460, 0.09).After(0.17),
        ["pet_Labrador"] = () => Bark(260, 0.13) + Bark(245, 0.14).After(0.24),
    };

    /// <summary>
    /// Swell starts and ends in silence, so calls can follow each other without clicks.
    /// </summary>
    private static Sound Call(double seconds, double hz, double toHz) => Reed(seconds, hz, toHz).LowPass(3000).Swell();

    /// <summary>Returns a bark, whose pitch rises and falls, with a little breath at its start.</summary>
    private static Sound Bark(double hz, double seconds) =>
        Reed(seconds, hz * 1.35, hz * 0.8).Drive(2).LowPass(hz * 6).Decay(seconds / 2.5, 0.01)
        + Noise(0.04).BandPass(hz * 4).Decay(0.01, 0.004) * 0.6;
}
