using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Quorvanel.Engine;

/// <summary>A command of a script.</summary>
/// <param name="Place">The file and line of the command, for error messages.</param>
/// <param name="Subject">The players before the command's colon, such as "2-5"; empty if there are none.</param>
internal sealed record ScriptCommand(string Place, string Subject, string Text);

/// <summary>
/// Reads a script on its own thread, since the next line of standard input may take long to come. Comments are skipped, and
/// an included script is replaced by its commands.
/// </summary>
internal sealed partial class ScriptSource
{
    private const int DeepestInclude = 16;

    private readonly BlockingCollection<ScriptCommand> _commands = [];
    private readonly Thread _reader;

    /// <param name="folder">The folder of the included scripts.</param>
    public ScriptSource(TextReader script, string folder = "")
    {
        _reader = new Thread(() =>
        {
            Read(script, folder, includedBy: null, name: "", depth: 0);
            _commands.CompleteAdding();
        });
        _reader.IsBackground = true;
        _reader.Start();
    }

    public bool HasEnded => _commands.IsCompleted;

    /// <param name="file">The path of the script; "-" for standard input.</param>
    public static ScriptSource Open(string file) =>
        file == "-" ? new(Console.In) : new(new StringReader(File.ReadAllText(file)), Path.GetDirectoryName(file) ?? "");

    /// <summary>Returns the upcoming commands, as far as they are known after a short wait.</summary>
    public ScriptCommand[] LookAhead(bool isTyped)
    {
        _reader.Join(isTyped ? TimeSpan.FromSeconds(0.5) : Timeout.InfiniteTimeSpan);
        return [.. _commands];
    }

    /// <summary>Returns the next command; null if none has come within a number of milliseconds.</summary>
    public ScriptCommand? Take(int milliseconds) => _commands.TryTake(out var command, milliseconds) ? command : null;

    private void Read(TextReader script, string folder, ScriptCommand? includedBy, string name, int depth)
    {
        for (var number = 1; script.ReadLine() is { } line; number++)
        {
            var parts = LinePattern().Match(line).Groups;
            var command = new ScriptCommand(
                includedBy == null ? $"line {number}" : $"{includedBy.Place}, {name} line {number}",
                parts["subject"].Success ? parts["subject"].Value : includedBy?.Subject ?? "",
                parts["text"].Value);
            if (command.Text is "" or ['#', ..])
                continue;
            // An include that can't be followed remains a command, which fails when it is its turn.
            if (depth < DeepestInclude && IncludedFile(command, folder) is { } file)
            {
                using var included = File.OpenText(file);
                Read(included, Path.GetDirectoryName(file)!, command, Path.GetFileName(file), depth + 1);
                continue;
            }
            _commands.Add(command);
        }
    }

    private static string? IncludedFile(ScriptCommand command, string folder) =>
        IncludePattern().Match(command.Text) is { Success: true } include
        && Path.Combine(folder, include.Groups["file"].Value) is var file && File.Exists(file) ? file : null;

    // Some shells write a byte order mark before the first line.
    [GeneratedRegex(@"^[\s\uFEFF]*(?:(?<subject>[\w-]+):\s+)?(?<text>.*)")]
    private static partial Regex LinePattern();

    [GeneratedRegex("""^include\s+(?:"(?<file>[^"]+)"|(?<file>\S+))\s*(?:#.*)?$""")]
    private static partial Regex IncludePattern();
}
