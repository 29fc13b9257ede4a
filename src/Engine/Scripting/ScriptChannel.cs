using System.Text.Json;

namespace Quorvanel.Engine;

/// <summary>The result of a command.</summary>
/// <param name="Text">The command's output, or why it failed.</param>
internal sealed record ScriptResult(bool IsOk, string Text)
{
    /// <summary>Formats the result as a line of standard output.</summary>
    public string ToLine(string place) => IsOk ? $"ok {Text}".TrimEnd(' ') : $"failed {place}: {Text}";
}

/// <summary>Supplies a <see cref="ScriptPlayer"/> with commands, and outputs their results.</summary>
internal abstract class ScriptChannel
{
    public bool HasFailed { get; protected set; }

    /// <summary>Called first in each update.</summary>
    public virtual void BeginUpdate() { }

    /// <summary>Returns the next command; null if there is none for this update.</summary>
    public abstract string? Next();

    public abstract void Respond(ScriptResult result);

    /// <summary>Called when the script has done all that it can do in this update.</summary>
    public virtual void EndUpdate() { }
}

/// <summary>
/// The channel of a script for one game, with results on standard output. The game ends with the script, or at its first
/// failure.
/// </summary>
/// <param name="waitsForLines">Whether the game stands still until the next line is available.</param>
internal sealed class SoloChannel(ScriptSource source, bool waitsForLines) : ScriptChannel
{
    private ScriptCommand? _command;

    public override string? Next()
    {
        // The game may be asked to end meanwhile, so it waits only briefly at a time.
        do
            _command = source.Take(waitsForLines ? 100 : 0);
        while (_command == null && waitsForLines && !source.HasEnded && !Loop.IsQuitting);

        if (_command is { Subject: not "" })
            throw new FormatException($"'{_command.Subject}:' needs a script that begins with 'players'");
        if (_command == null && source.HasEnded)
            Loop.Quit();
        return _command?.Text;
    }

    public override void Respond(ScriptResult result)
    {
        Console.WriteLine(result.ToLine(_command!.Place));
        if (result.IsOk)
            return;
        HasFailed = true;
        Loop.Quit();
    }
}

/// <summary>
/// The channel of a game that a <see cref="ScriptDirector"/> keeps in step with others. Each update reads a line from
/// standard input, which is empty or a command, and writes one to standard output, which is empty or a result in JSON.
/// </summary>
internal sealed class DirectedChannel : ScriptChannel
{
    private string? _command;
    private ScriptResult? _result;

    public override void BeginUpdate()
    {
        var line = Console.ReadLine();
        if (line == null)
            Loop.Quit();
        // A game that hangs has not taken its last command yet.
        _command = line is "" ? _command : line;
    }

    public override string? Next() => Interlocked.Exchange(ref _command, null);

    public override void Respond(ScriptResult result) => _result = result;

    public override void EndUpdate()
    {
        Console.WriteLine(_result == null ? "" : JsonSerializer.Serialize(_result));
        _result = null;
    }
}
