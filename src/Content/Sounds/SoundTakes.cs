/*
 * Fills a sound table with numbered entries, from first to last inclusive.
 */
namespace Quorvanel.Content;

internal static class SoundTakes
{
    /// <summary>Adds the numbered variations of one sound.</summary>
    public static void AddTakes(
        this Dictionary<string, Func<Sound>> sounds, string name, int first, int last, Func<int, Sound> make)
    {
        for (var number = first; number <= last; number++)
        {
            // Gives each lambda its own number, since they all share the loop variable.
            var take = number;
            sounds.Add(string.Format(name, take), () => make(take));
        }
    }
}
