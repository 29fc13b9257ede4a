using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>What scripts can query and change in the running game. The game's folders add queries of their own.</summary>
public static class Script
{
    /// <summary>The list of all commands, which <c>--help</c> prints.</summary>
    internal const string Usage = """
        A script has one command on each line. Its result is "ok" or "failed", and the first failure ends the script.
        It begins on the first screen, as a player does; a first line "scene play" opens the player's home at once.
        wait NAME [SECONDS]          until the screen or popup of that name is shown
        gone NAME [SECONDS]          until it is hidden
        tap "TEXT" [N]               touches the first, or N-th, widget with that caption or name
        scroll "TEXT"                turns the wheel over the middle of the screen until that widget can be touched
        touch X Y [SECONDS]          touches a point; the middle of the screen is 0 0, its upper edge 384
        drag X Y X2 Y2 [SECONDS]     from one point to another
        key NAME [SECONDS]           presses A, 1, Space, Return, Escape, "Left Shift", Up, Mouse1 ...
        down NAME, up NAME           holds a key, and releases it
        wheel [STEPS]                turns the mouse wheel
        look YAW PITCH               turns the view by degrees to the right and up
        type "TEXT"                  types into the focused input
        run SECONDS                  lets the game run
        fidget SECONDS KEY...        presses random ones of these keys and turns the view; the script goes on at once
        hang SECONDS                 blocks the game, but not its connections; the script goes on at once
        scene NAME                   changes to another scene
        shot FILE.png                saves a screenshot of the window
        print WHAT                   prints screen (all visible widgets, with names and positions), scene, errors, fps, updates,
                                     objects, memory (megabytes; memory heap: managed objects only), and the game's queries
        expect WHAT OP VALUE [SECONDS]   compares what print shows, by = != < > ~ (contains) or !~
        if WHAT OP VALUE COMMAND     runs the command only if that comparison is true now; fails if there is no such value
        goto X Y Z, goto WHAT        moves the player there, or to a position that print shows
        clock SECONDS                sets the remaining time of a round
        choose FILE                  is the file that the next file dialog returns
        include FILE                 runs the lines of another script
        quit                         ends the game

        A script that begins with "players N" plays N games, each with its own folder. A line is for the first, or begins with:
        2: LINE, 2-5: LINE, all: LINE    for those games, at the same time
        3: kill, 3: freeze, 3: start     kills that game, suspends it, starts it again
        server: kill, server: start      the same for the server, which is started for such a script
        {3: account number}              in any line: what print shows in that game
        """;

    /// <summary>
    /// The queries of <c>print NAME ...</c> by name. The function gets the words after the name and returns the text to
    /// print.
    /// </summary>
    public static Dictionary<string, Func<string[], string>> Queries { get; private set; } = CreateGeneralQueries();

    /// <summary>Returns whether the screen or popup with a name is completely visible.</summary>
    public static Func<string, bool> IsShown { get; set; } = name => Scene.Current == name;

    /// <summary>Returns whether the screen or popup with a name is completely hidden.</summary>
    public static Func<string, bool> IsGone { get; set; } = name => Scene.Current != name;

    /// <summary>Moves the player to a position in the world.</summary>
    public static Action<Vector3> GoTo { get; set; } = _ => throw new InvalidOperationException("there is no player");

    /// <summary>Sets the remaining seconds of the current round.</summary>
    public static Action<double> SetClock { get; set; } = _ => throw new InvalidOperationException("there is no round");

    /// <summary>
    /// Called with the time of the script while the game hangs, to do what threads of their own do in real time.
    /// </summary>
    public static Action<double>? KeepConnections { get; set; }

    /// <summary>Starts a server for scripts with several players; null if the program has none.</summary>
    public static IScriptServer? Server { get; set; }

    /// <summary>The mouse movement in pixels that turns the view by one degree.</summary>
    public static float PixelsPerDegree { get; set; } = 1;

    internal static void ForgetQueries() => Queries = CreateGeneralQueries();

    /// <summary>
    /// The type of the value that the last query returned. Scripts use it to reject comparisons that can never be true.
    /// </summary>
    internal static Type? PrintedType { get; set; }

    /// <summary>
    /// Formats the result of a query that has several values: all of them with their names, or the one whose name was asked
    /// for.
    /// </summary>
    public static string Describe(string[] words, params (string Name, object Value)[] values)
    {
        if (words is not [var wanted, ..])
            return string.Join(", ", values.Select(value => $"{value.Name} {ToText(value.Value)}"));
        var found = Array.Find(values, value => value.Name == wanted).Value;
        PrintedType = found?.GetType();
        return ToText(found ?? throw new FormatException($"there is no value '{wanted}'"));
    }

    /// <summary>
    /// Formats a value. Numbers lose their last digits, which differ by rounding alone, so that scripts can compare them.
    /// </summary>
    private static string ToText(object value) => value is float number ? $"{MathF.Round(number, 3) + 0}" : $"{value}";

    /// <summary>Returns the used memory in megabytes: that of the whole process, or of the managed objects alone.</summary>
    private static string DescribeMemory(string[] words)
    {
        var heap = GC.GetTotalMemory(forceFullCollection: true) >> 20;
        return words is [] ? $"{Environment.WorkingSet >> 20}" : Describe(words, ("heap", heap));
    }

    private static int CountObjects(Transform node) => 1 + node.Children.Sum(CountObjects);

    private static Dictionary<string, Func<string[], string>> CreateGeneralQueries() => new()
    {
        ["fps"] = _ => $"{Loop.DrawsPerSecond}",
        ["errors"] = _ => $"{Log.Errors}",
        ["updates"] = _ => $"{Time.Frame}",
        ["memory"] = DescribeMemory,
        ["objects"] = _ => $"{Scene.Roots.Sum(root => CountObjects(root.Transform))}",
        ["scene"] = _ => Scene.Current,
        ["screen"] = _ => ScreenReader.List(),
        ["text-problems"] = _ => TextProblems.List(),
    };
}
