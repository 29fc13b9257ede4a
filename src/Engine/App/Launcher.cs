using Quorvanel.Engine.Native;

namespace Quorvanel.Engine;

/// <summary>Starts the program: reads its options, opens the window and the sound, and runs the loop.</summary>
public static class Launcher
{
    private const int Success = 0, Failure = 1, WrongUse = 2;

    /// <summary>
    /// With a jumping clock the game draws only two frames for each second of game time, and those that a script saves.
    /// </summary>
    private const int UpdatesPerFastDraw = 30;

    /// <param name="title">The title of the window.</param>
    /// <param name="words">The program's command line.</param>
    /// <param name="start">Registers the scenes and loads the first.</param>
    /// <returns>The program's exit code: 0 if everything was saved and all commands of a script succeeded.</returns>
    public static int Run(string title, string[] words, Action<LaunchOptions> start)
    {
        if (words.Contains("--help") || words.Contains("-h"))
        {
            Console.WriteLine($"{LaunchOptions.Usage}\n\n{Script.Usage}");
            return Success;
        }
        LaunchOptions options;
        ScriptSource? script;
        try
        {
            options = LaunchOptions.Parse(words);
            if (options.Data != null)
                Folders.Shared = Directory.CreateDirectory(options.Data).FullName;
            script = options.Script is null or LaunchOptions.Directed ? null : ScriptSource.Open(options.Script);
            start(options);
        }
        catch (Exception problem)
            when (problem is FormatException or ArgumentException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{problem.Message}\n{LaunchOptions.Usage}");
            return WrongUse;
        }
        if (script != null && ScriptDirector.IsFor(script.LookAhead(isTyped: options.Script == "-")))
            return Direct(new ScriptDirector(script, options));

        using var folder = options.Data == null
            ? DataFolderLock.TakeFirstFree(Folders.Shared)
            : DataFolderLock.Take(Folders.Shared);
        if (folder == null)
            return Refuse($"Another game is playing on {Folders.Shared}. End it, or choose another folder.");
        Folders.Data = folder.Folder;
        if (options.Script == null)
            Log.OpenFile(Path.Combine(Folders.Data, "game.log"));
        try
        {
            Preferences.Open();
        }
        catch (IOException problem)
        {
            return Refuse($"The game's settings can't be read, so it does not start. {problem.Message}");
        }
        return Play(title, options, ChannelOf(options, script));

        int Refuse(string reason)
        {
            Log.Error(reason);
            // A player who started the game by a double click sees no terminal.
            if (options.Script == null)
                SdlWindow.Tell(title, reason);
            return WrongUse;
        }
    }

    private static int Direct(ScriptDirector director)
    {
        using var signals = new EndSignals(director.Interrupt);
        return director.Play() ? Success : Failure;
    }

    private static ScriptChannel? ChannelOf(LaunchOptions options, ScriptSource? script)
    {
        if (options.Script == LaunchOptions.Directed)
            return new DirectedChannel();
        return script == null ? null : new SoloChannel(script, waitsForLines: options.IsFast);
    }

    private static int Play(string title, LaunchOptions options, ScriptChannel? channel)
    {
        if (options.Seed is { } seed)
            GameRandom.Shared = new Random(seed);
        Clock clock = options.IsFast ? new JumpingClock() : new SystemClock();
        var player = channel == null ? null : new ScriptPlayer(channel, clock);
        using var signals = new EndSignals(Loop.Quit);
        try
        {
            var window = Open(title, options);
            Window.Main = player == null ? window : new ScriptedWindow(window, player);
            new Loop(clock, Window.Main, Rendering.Device) { UpdatesPerDraw = options.IsFast ? UpdatesPerFastDraw : 1 }.Run();
        }
        catch (NoWindowException problem)
        {
            return Fail(problem.Message, problem.Message);
        }
        catch (Exception problem)
        {
            const string Advice = "If it does so again, some of its files may be missing: install it anew.";
            return Fail($"The game had to stop. {Advice}", $"{problem}");
        }
        if (signals.WasAsked)
            player?.Interrupt();
        if (AtomicFile.HasUnsaved)
        {
            var message = $"Not everything could be saved. Is the disk full, or is {Folders.Data} read-only?";
            return Fail(message, message);
        }
        return channel is { HasFailed: true } ? Failure : Success;

        int Fail(string message, string reason)
        {
            Log.Error(reason);
            // Nobody could close a message while a script plays or the desktop shuts down.
            if (player == null && !signals.WasAsked)
                SdlWindow.Tell(title, message);
            return Failure;
        }
    }

    private static Window Open(string title, LaunchOptions options)
    {
        // A script needs the same layout on every display.
        var size = options.Size ?? (options.Script == null ? null : Screen.UsualSize);
        if (options.IsHeadless && size is var (width, height))
        {
            Screen.Start(width, height);
            return new NullWindow();
        }
        var window = new SdlWindow(title, size) { UsesVsync = !options.IsFast, Icon = Resources.Texture("WindowIcon") };
        Rendering.Device = new GlDevice(window);
        SdlSound.Open();
        return window;
    }
}
