/*
 * Turns the command line into one immutable record and back again. Parse starts from the defaults
 * and replaces the record once for each option, so a repeated option keeps its last value.
 * Launcher.Run catches the FormatException that a bad word causes, prints its message with the
 * usage text, and ends with the exit code for wrong use. ToWords goes the other way, so an option
 * added to Parse needs its counterpart there to survive the trip.
 */
namespace Quorvanel.Engine;

/// <summary>The program's command line options.</summary>
public sealed record LaunchOptions
{
    public const string Usage = """
        --script FILE   runs the commands in a file, or from standard input if FILE is -
        --data DIR      uses another folder for the player's files
        --server HOST   plays on that server, HOST or HOST:PORT, instead of starting one on this machine
        --serve         runs only the server, for other machines; ./play --serve --help tells more. An unpacked
                        archive has a program of its own for that, whose name ends in .Server
        --size WxH      the size of the window
        --scene NAME    begins with another scene
        --seed N        sets the seed of all random numbers
        --fast          plays a script as fast as possible, on a simulated clock
        --headless      plays a script without opening a window
        """;

    /// <summary>The value of <c>--script</c> for a game that is one of the several players of another script.</summary>
    internal const string Directed = ":directed";

    public string? Script { get; init; }
    public string? Data { get; init; }
    public string? Server { get; init; }
    /// <summary>
    /// Null leaves the choice to Launcher, which takes Screen.UsualSize when a script plays.
    /// </summary>
    public (int Width, int Height)? Size { get; init; }
    public int? Seed { get; init; }
    public string? Scene { get; init; }
    public bool IsFast { get; init; }
    public bool IsHeadless { get; init; }

    /// <summary>
    /// Whether the game skips loading what only a screen needs. A script with several players starts most of them this way.
    /// </summary>
    public bool IsUnseen { get; init; }

    /// <exception cref="FormatException">An option is unknown, or its value is missing or invalid.</exception>
    public static LaunchOptions Parse(string[] words)
    {
        var options = new LaunchOptions();
        for (var at = 0; at < words.Length; at++)
        {
            var word = words[at];
            options = word switch
            {
                "--script" => options with { Script = Next() },
                "--data" => options with { Data = Next() },
                "--server" => options with { Server = Next() },
                "--size" => options with { Size = SizeOf(Next()) },
                "--scene" => options with { Scene = Next() },
                "--seed" => options with { Seed = NumberOf(Next()) },
                "--fast" => options with { IsFast = true },
                "--headless" => options with { IsHeadless = true },
                "--unseen" => options with { IsUnseen = true },
                _ => throw new FormatException($"There is no option '{word}'."),
            };

            // Advances the loop's own counter, so the loop doesn't read the value as an option.
            // For "--seed 7 --fast", at moves from 0 to 1 here, and the loop goes on with 2.
            string Next() => ++at < words.Length ? words[at] : throw new FormatException($"{word} needs a value.");
        }
        // Checked only after all words are read, because --fast may stand before --script.
        return options.Script == null && (options.IsFast || options.IsHeadless)
            ? throw new FormatException("--fast and --headless need a script.")
            : options;
    }

    /// <summary>Returns the command line from which <see cref="Parse"/> creates these options.</summary>
    internal string[] ToWords()
    {
        // Options that are null or false add no words, and Parse then gives them the same
        // defaults. A size of (1366, 768) becomes "--size", "1366x768".
        return
        [
            .. Option("--script", Script),
            .. Option("--data", Data),
            .. Option("--server", Server),
            .. Option("--size", Size is var (width, height) ? $"{width}x{height}" : null),
            .. Option("--scene", Scene),
            .. Option("--seed", Seed?.ToString()),
            .. Flag("--fast", IsFast),
            .. Flag("--headless", IsHeadless),
            .. Flag("--unseen", IsUnseen),
        ];

        static string[] Option(string name, string? value) => value == null ? [] : [name, value];
        static string[] Flag(string name, bool isSet) => isSet ? [name] : [];
    }

    private static int NumberOf(string text) =>
        int.TryParse(text, out var number) ? number : throw new FormatException($"'{text}' is no whole number.");

    private static (int, int) SizeOf(string text)
    {
        // Needs exactly two parts around a lower-case x: "800x600" gives (800, 600), while "800",
        // "800x600x2" and "300x600" all end in the exception.
        if (text.Split('x') is [var width, var height]
            && int.TryParse(width, out var w) && int.TryParse(height, out var h)
            && w is >= 320 and <= 8192 && h is >= 240 and <= 8192)
        {
            return (w, h);
        }
        throw new FormatException($"'{text}' is no size from 320x240 to 8192x8192, such as 1366x768.");
    }
}
