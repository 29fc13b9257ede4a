/*
 * Synthesizes the sounds of all tables one after the other, brings each to the loudness that
 * Loudness.Of gives for its name, and writes it as a WAV file.
 */
namespace Quorvanel.Content;

/// <summary>Generates every sound of a table as <c>Sounds/NAME.wav</c>, at the loudness that suits its importance.</summary>
internal static class SoundGenerator
{
    private static readonly Dictionary<string, Func<Sound>>[] _tables
        = [InterfaceSounds.All, BlockSounds.All, PlayerSounds.All, PetSounds.All, WeaponSounds.All];

    public static void Make(AssetFolder assets)
    {
        foreach (var (name, make) in _tables.SelectMany(table => table))
        {
            try
            {
                var samples = Loudness.Normalize(make().Samples, Sound.Rate, Loudness.Of(name));
                assets.Write($"Sounds/{name}.wav", WaveFile.Encode(samples, Sound.Rate));
            }
            catch (InvalidDataException problem)
            {
                // Adds the name, to show which sound failed. The exception ends the loop, so later
                // sounds are not written.
                throw new InvalidDataException($"{name}: {problem.Message}");
            }
        }
    }
}
