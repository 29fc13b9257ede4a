using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>What a script can ask of the running game. Parts of the game add their own answers.</summary>
public static class Script
{
    /// <summary>What <c>print NAME ...</c> says, by name. The function gets the words after the name.</summary>
    public static Dictionary<string, Func<string[], string>> Answers { get; } = new()
    {
        ["fps"] = _ => $"{Loop.PicturesPerSecond}",
        ["errors"] = _ => $"{Log.Errors}",
        ["memory"] = _ => $"{GC.GetTotalMemory(true) >> 20}",
        ["scene"] = _ => Scene.Current,
        ["screen"] = _ => ScreenReader.List(),
        ["text-faults"] = _ => TextFaults.List(),
    };

    /// <summary>Whether the screen or popup of a name stands there, fully shown.</summary>
    public static Func<string, bool> IsShown { get; set; } = name => Scene.Current == name;

    /// <summary>Whether nothing at all is seen of the screen or popup of a name.</summary>
    public static Func<string, bool> IsGone { get; set; } = name => Scene.Current != name;

    /// <summary>Where the n-th visible thing with a caption or name can be touched, on the virtual screen.</summary>
    public static Func<string, int, Vector2?> Find { get; set; } = ScreenReader.Find;

    /// <summary>How far the mouse moves to turn the view by a degree.</summary>
    public static float PixelsPerDegree { get; set; } = 1;

    /// <summary>An answer of several values: all of them with their names, or the one whose name was asked for.</summary>
    public static string Tell(string[] words, params (string Name, object Value)[] values) => words is [var wanted, ..]
        ? $"{Array.Find(values, value => value.Name == wanted).Value ?? throw new FormatException($"there is no value '{wanted}'")}"
        : string.Join(", ", values.Select(value => $"{value.Name} {value.Value}"));
}
