using System.Text.Json;

namespace Quorvanel.Engine;

/// <summary>How a command went.</summary>
/// <param name="Text">What it tells, or why it failed.</param>
internal sealed record ScriptResult(bool IsOk, string Text)
{
    /// <summary>The result as the line of standard output.</summary>
    public string ToLine(string place) => IsOk ? $"ok {Text}".TrimEnd(' ') : $"failed {place}: {Text}";
}

/// <summary>Where a <see cref="ScriptPlayer"/> gets its commands from, and where their results go.</summary>
internal abstract class ScriptChannel
{
    public bool HasFailed { get; protected set; }

    /// <summary>Is called first in each update.</summary>
    public virtual void BeginUpdate() { }

    /// <summary>The next command; null if there is none for this update.</summary>
    public abstract string? Next();

    public abstract void Respond(ScriptResult response);

    /// <summary>Is called when the script has done all that it can do in this update.</summary>
    public virtual void EndUpdate() { }
}

/// <summary>A script for one game, answered on standard output. The game ends with it, or at its first failure.</summary>
/// <param name="waitsForLines">Whether the game stands still until the next line is there.</param>
internal sealed class SoloChannel(ScriptSource source, bool waitsForLines) : ScriptChannel
{
    private ScriptCommand? _command;

    public override string? Next()
    {
        // The wait is cut into short ones, since the game may have to end meanwhile.
        do
            _command = source.Take(waitsForLines ? 100 : 0);
        while (_command == null && waitsForLines && !source.HasEnded && !Loop.IsQuitting);

        if (_command is { Subject: not "" })
            throw new FormatException($"'{_command.Subject}:' needs a script that begins with 'players'");
        if (_command == null && source.HasEnded)
            Loop.Quit();
        return _command?.Text;
    }

    public override void Respond(ScriptResult response)
    {
        Console.WriteLine(response.ToLine(_command!.Place));
        if (response.IsOk)
            return;
        HasFailed = true;
        Loop.Quit();
    }
}

/// <summary>
/// One of several games that a <see cref="ScriptDirector"/> keeps in step. Each update waits for a line of standard input, which
/// is empty or a command, and writes one of standard output, which is empty or a result in JSON.
/// </summary>
internal sealed class DirectedChannel : ScriptChannel
{
    private string? _command;
    private ScriptResult? _answer;

    public override void BeginUpdate()
    {
        var line = Console.ReadLine();
        if (line == null)
            Loop.Quit();
        _command = line is "" ? null : line;
    }

    public override string? Next() => Interlocked.Exchange(ref _command, null);

    public override void Respond(ScriptResult response) => _answer = response;

    public override void EndUpdate()
    {
        Console.WriteLine(_answer == null ? "" : JsonSerializer.Serialize(_answer));
        _answer = null;
    }
}
