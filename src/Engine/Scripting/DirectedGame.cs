using System.Diagnostics;
using System.Text.Json;

namespace Quorvanel.Engine;

/// <summary>A game of a script with several players: another process, which waits for a signal before each update.</summary>
/// <param name="arguments">What the program is started with.</param>
internal sealed class DirectedGame(int number, IReadOnlyList<string> arguments)
{
    private static readonly TimeSpan _timeToQuit = TimeSpan.FromSeconds(30);

    private Process? _process;
    private bool _isFrozen;

    public int Number => number;

    /// <summary>Whether it takes part in the updates.</summary>
    public bool IsPlaying => _process != null && !_isFrozen;

    /// <summary>Starts it anew on its folder.</summary>
    public void Start()
    {
        Kill();
        var program = Environment.ProcessPath!;
        // Run by dotnet itself, the program is the first argument.
        string[] assembly = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Environment.GetCommandLineArgs()[0]] : [];
        _process = Process.Start(new ProcessStartInfo(program, [.. assembly, .. arguments])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        _process.ErrorDataReceived += (_, line) =>
        {
            if (line.Data != null)
                Log.Info($"{number}: {line.Data}");
        };
        _process.BeginErrorReadLine();
    }

    /// <summary>Lets it begin its next update.</summary>
    /// <param name="command">Empty if it has nothing new to do.</param>
    public void BeginUpdate(string command)
    {
        try
        {
            _process!.StandardInput.WriteLine(command);
        }
        catch (IOException)
        {
            // The process has ended, which its missing result will show.
        }
    }

    /// <summary>Waits for the update; returns the result of its command if that is finished now.</summary>
    public ScriptResult? EndUpdate()
    {
        if (_process!.StandardOutput.ReadLine() is { } line)
            return line == "" ? null : JsonSerializer.Deserialize<ScriptResult>(line);
        return new ScriptResult(IsOk: false, $"the game has ended with code {Quit()}");
    }

    /// <summary>Ends the game as a player would, and returns its exit code.</summary>
    public int Quit()
    {
        var code = 0;
        if (IsPlaying)
        {
            try
            {
                _process!.StandardInput.Close();
            }
            catch (IOException)
            {
                // It has ended already.
            }
            code = _process!.WaitForExit(_timeToQuit) ? _process.ExitCode : 1;
        }
        Kill();
        return code;
    }

    /// <summary>Ends it without warning.</summary>
    public void Kill()
    {
        _process?.Kill();
        _process?.WaitForExit();
        _process = null;
        _isFrozen = false;
    }

    /// <summary>Stops all its threads, so that its connections stay open and silent.</summary>
    public void Freeze()
    {
        if (OperatingSystem.IsWindows())
            throw new FormatException("games can't be frozen on this system");
        if (!IsPlaying)
            return;
        using var signal = Process.Start("sh", ["-c", $"kill -STOP {_process!.Id}"]);
        signal.WaitForExit();
        _isFrozen = true;
    }
}
