using System.Runtime.InteropServices;
using Quorvanel.Engine.Native;

namespace Quorvanel.Engine;

/// <summary>Starts the program: reads its options, opens the window and the sound, and runs the loop.</summary>
public static class Launcher
{
    /// <param name="title">What stands above the window.</param>
    /// <param name="words">The words the program was called with.</param>
    /// <param name="start">Names the scenes and loads the first.</param>
    /// <returns>The program's exit code: 0 when all went well and a script had no failing line.</returns>
    public static int Run(string title, string[] words, Action<LaunchOptions> start)
    {
        if (words.Contains("--help") || words.Contains("-h"))
        {
            Console.WriteLine($"{LaunchOptions.Usage}\n\n{Script.Usage}");
            return 0;
        }
        LaunchOptions options;
        ScriptPlayer? player;
        try
        {
            options = LaunchOptions.Parse(words);
            if (options.Data != null)
                Folders.Data = Directory.CreateDirectory(options.Data).FullName;
            player = PlayerOf(options);
            start(options);
        }
        catch (Exception problem)
            when (problem is FormatException or ArgumentException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{problem.Message}\n{LaunchOptions.Usage}");
            return 2;
        }

        Window window;
        try
        {
            window = Open(title, options);
        }
        catch (NoWindowException problem)
        {
            return Fail(problem.Message, problem.Message);
        }
        if (player != null)
            window = new ScriptedWindow(window, player);
        Window.Main = window;

        // Who is asked to end, by the desktop or from a terminal, still saves.
        var wasAskedToEnd = false;
        using var asked = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitInTime);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitInTime);
        Clock clock = options.IsFast ? new JumpingClock() : new SystemClock();
        try
        {
            new Loop(clock, window, Rendering.Device).Run();
        }
        catch (Exception problem)
        {
            const string Advice = "If it does so again, some of its files may be missing: install it anew.";
            return Fail($"The game had to stop. {Advice}", $"{problem}");
        }
        if (wasAskedToEnd)
            player?.Interrupt();
        return player is { HasFailed: true } ? 1 : 0;

        void QuitInTime(PosixSignalContext signal)
        {
            // A game that hangs is ended by asking once more.
            signal.Cancel = !wasAskedToEnd;
            wasAskedToEnd = true;
            Loop.Quit();
        }

        int Fail(string message, string reason)
        {
            Log.Error(reason);
            // Nobody is there to close it while a script plays.
            if (player == null)
                SdlWindow.Tell(title, message);
            return 1;
        }
    }

    private static Window Open(string title, LaunchOptions options)
    {
        if (options.IsHeadless)
        {
            Screen.Start(options.Size.Width, options.Size.Height);
            return new NullWindow();
        }
        var window = new SdlWindow(title, options.Size.Width, options.Size.Height) { WaitsForScreen = !options.IsFast };
        Rendering.Device = new GlDevice(window);
        SdlSound.Open();
        return window;
    }

    private static ScriptPlayer? PlayerOf(LaunchOptions options) => options.Script switch
    {
        null => null,
        "-" => new ScriptPlayer(Console.In, options.IsFast),
        var file => new ScriptPlayer(new StringReader(File.ReadAllText(file)), options.IsFast),
    };
}
