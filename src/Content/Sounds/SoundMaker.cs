/*
 * Levels and writes the sounds of its tables, and offers AddTakes, which fills such a table with
 * numbered entries. An entry is only a function until Make calls it, so errors in a recipe show up
 * there and not when the entry is added.
 */
namespace Quorvanel.Content;

/// <summary>Writes every sound of a table as <c>Sounds/NAME.wav</c>, all equally loud.</summary>
internal static class SoundMaker
{
    private static readonly Dictionary<string, Func<Sound>>[] _tables
        = [InterfaceSounds.All, BlockSounds.All, PlayerSounds.All, WeaponSounds.All];

    /// <summary>Adds the takes of one sound, each by its number.</summary>
    public static void AddTakes(this Dictionary<string, Func<Sound>> sounds, string name, int first, int last, Func<int, Sound> make)
    {
        for (var number = first; number <= last; number++)
        {
            // The lambda runs after the loop has ended and would then see the shared loop variable
            // at last + 1.
            var take = number;
            sounds.Add(string.Format(name, take), () => make(take));
        }
    }

    public static void Make(AssetFolder assets)
    {
        foreach (var (name, make) in _tables.SelectMany(table => table))
        {
            try
            {
                assets.Write($"Sounds/{name}.wav", WaveFile.Encode(Loudness.Level(make().Samples, Sound.Rate), Sound.Rate));
            }
            catch (InvalidDataException problem)
            {
                throw new InvalidDataException($"{name}: {problem.Message}");
            }
        }
    }
}
