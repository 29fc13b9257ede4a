using System.Text.RegularExpressions;

namespace Quorvanel.Engine;

/// <summary>
/// Plays a script that begins with <c>players N</c>. Each player's game is a process of its own, and all of them update in
/// step, so that the script gives the same result on a busy machine.
/// </summary>
internal sealed partial class ScriptDirector(ScriptSource source, LaunchOptions options)
{
    private const int MaxPlayers = 26;

    private readonly IScriptServer? _server = options.Server == null ? Script.Server : null;
    private DirectedGame[] _games = [];
    private volatile bool _isInterrupted;

    /// <summary>Whether these are the commands of a script for several players.</summary>
    public static bool IsFor(ScriptCommand[] commands) => commands is [{ Text: var first }, ..] && first.StartsWith("players");

    /// <summary>Ends the script after the current update. This may be called on any thread.</summary>
    public void Interrupt() => _isInterrupted = true;

    /// <returns>Whether every command succeeded and every game ended without an error.</returns>
    public bool Play()
    {
        var isOk = true;
        MakeProcessesCheap();
        try
        {
            while (isOk && Next() is { } command)
                isOk = Execute(command);
        }
        finally
        {
            foreach (var game in _games)
                isOk &= game.Quit() == 0;
            _server?.Kill();
        }
        return isOk;
    }

    /// <summary>
    /// Sets options of the runtime that the games and their server inherit: short-lived processes don't gain from profiling,
    /// and spinning threads would take the cores from the other games.
    /// </summary>
    private static void MakeProcessesCheap()
    {
        Environment.SetEnvironmentVariable("DOTNET_TieredPGO", "0");
        Environment.SetEnvironmentVariable("DOTNET_ThreadPool_UnfairSemaphoreSpinLimit", "0");
    }

    /// <summary>Waits for the next command. In real time, the games continue to run meanwhile.</summary>
    private ScriptCommand? Next()
    {
        while (!source.HasEnded && !_isInterrupted)
        {
            if (source.Take(options.IsFast ? 100 : 1) is { } command)
                return command;
            if (!options.IsFast)
                Update([], "");
        }
        return null;
    }

    private bool Execute(ScriptCommand command)
    {
        try
        {
            var text = PrintedPattern().Replace(command.Text, Print);
            var line = new ScriptLine(text);
            var replies = command switch
            {
                _ when _games is [] => StartGames(line),
                { Subject: "server" } => ExecuteOnServer(line),
                _ => Execute(Select(command.Subject), line, text),
            };
            if (replies.Find(reply => !reply.Result.IsOk) is ({ } game, var failure))
            {
                Console.WriteLine(failure.ToLine($"player {game.Number}, {command.Place}"));
                return false;
            }
            var texts = replies.Where(reply => reply.Result.Text != "").OrderBy(reply => reply.Game.Number)
                .Select(reply =>
                    replies.Count == 1 ? reply.Result.Text : $"{reply.Game.Number}: {reply.Result.Text}");
            Console.WriteLine(new ScriptResult(IsOk: true, string.Join('\n', texts)).ToLine(command.Place));
            return true;
        }
        catch (Exception problem)
            when (problem is FormatException or ArgumentException or IOException or OperationCanceledException)
        {
            Console.WriteLine(new ScriptResult(IsOk: false, problem.Message).ToLine(command.Place));
            return false;
        }
    }

    /// <summary>Returns what a player's game prints, to be inserted into another player's command.</summary>
    private string Print(Match printed)
    {
        var result = Command(Select(printed.Groups["player"].Value), $"print {printed.Groups["what"]}")[0].Result;
        return result.IsOk ? result.Text : throw new FormatException(result.Text);
    }

    [GeneratedRegex(@"\{(?<player>\d+): (?<what>[^}]+)\}")]
    private static partial Regex PrintedPattern();

    private List<Reply> StartGames(ScriptLine line)
    {
        if (line.Rest() is not ["players", var word] || !int.TryParse(word, out var count) || count is < 1 or > MaxPlayers)
            throw new FormatException($"'players' needs a number from 1 to {MaxPlayers}");
        // The command "shot" may also stand after a condition.
        var shots = source.LookAhead(isTyped: options.Script == "-")
            .Where(command => new ScriptLine(command.Text).Rest().Contains("shot")).ToArray();
        var server = options.Server ?? _server?.Start();
        _games = new DirectedGame[count];
        for (var number = 1; number <= count; number++)
        {
            var isSeen = number == 1 || shots.Any(shot => Range(shot.Subject) is { } range
                && range.First <= number && number <= range.Last);
            _games[number - 1] = new DirectedGame(number, OptionsOf(number, isSeen, server).ToWords());
        }
        return Start(_games);
    }

    private LaunchOptions OptionsOf(int number, bool isSeen, string? server) => options with
    {
        Script = LaunchOptions.Directed,
        Server = server,
        Data = Path.Combine(Folders.Shared, $"player{number}"),
        IsHeadless = options.IsHeadless || !isSeen,
        // The first game always loads everything, which also tests that without a window.
        IsUnseen = number > 1 && (options.IsHeadless || !isSeen),
        // Players with the same random numbers would get the same ids.
        Seed = options.Seed + number,
    };

    private List<Reply> Execute(DirectedGame[] games, ScriptLine line, string text) => line.Rest() switch
    {
        ["start"] => Start(games),
        ["kill"] => ForEach(games, game => game.Kill()),
        ["freeze"] => ForEach(games, game => game.Freeze()),
        ["quit"] => [.. games.Select(Quit)],
        _ => Command(games, text),
    };

    private List<Reply> ExecuteOnServer(ScriptLine line)
    {
        var server = _server ?? throw new FormatException("this script has no server of its own");
        switch (line.Rest())
        {
            case ["start"]:
                server.Start();
                return [];
            case ["kill"]:
                server.Kill();
                return [];
            default:
                throw new FormatException("the server obeys 'kill' and 'start' only");
        }
    }

    private List<Reply> Start(DirectedGame[] games)
    {
        ForEach(games, game => game.Start());
        return Update([], "");
    }

    private static Reply Quit(DirectedGame game)
    {
        var code = game.Quit();
        return new Reply(game, new ScriptResult(IsOk: code == 0, code == 0 ? "" : $"the game has ended with code {code}"));
    }

    private static List<Reply> ForEach(DirectedGame[] games, Action<DirectedGame> action)
    {
        Array.ForEach(games, action);
        return [];
    }

    /// <summary>
    /// Sends a command to some games, and updates all games until each of those has a result or any has failed.
    /// </summary>
    private List<Reply> Command(DirectedGame[] games, string text)
    {
        if (Array.Find(games, game => !game.IsPlaying) is { } absent)
            return [new(absent, new(IsOk: false, "this game is not running"))];
        var replies = Update(games, text);
        while (replies.Count < games.Length && replies.TrueForAll(reply => reply.Result.IsOk))
        {
            if (_isInterrupted)
                throw new OperationCanceledException("the game was asked to end");
            replies.AddRange(Update([], ""));
        }
        return replies;
    }

    /// <summary>Runs one update of all games in parallel. Some of them get a command with it.</summary>
    private List<Reply> Update(DirectedGame[] commanded, string command)
    {
        var playing = Array.FindAll(_games, game => game.IsPlaying);
        foreach (var game in playing)
            game.BeginUpdate(commanded.Contains(game) ? command : "");
        var replies = new List<Reply>();
        foreach (var game in playing)
        {
            if (game.EndUpdate() is { } result)
                replies.Add(new Reply(game, result));
        }
        return replies;
    }

    /// <summary>Returns the games that a command is for. "all" stands for those that are running.</summary>
    private DirectedGame[] Select(string subject) => subject == "all"
        ? Array.FindAll(_games, game => game.IsPlaying)
        : Range(subject) is var (first, last) && 1 <= first && first <= last && last <= _games.Length
            ? _games[(first - 1)..last]
            : throw new FormatException($"'{subject}' is none of the {_games.Length} players");

    /// <summary>Returns the first and last player number of a subject such as "2-5"; null if it is invalid.</summary>
    private (int First, int Last)? Range(string subject) => subject.Split('-') switch
    {
        [""] => (1, 1),
        ["all"] => (1, _games.Length),
        [var only] when int.TryParse(only, out var number) => (number, number),
        [var from, var to] when int.TryParse(from, out var first) && int.TryParse(to, out var last) => (first, last),
        _ => null,
    };

    private sealed record Reply(DirectedGame Game, ScriptResult Result);
}
