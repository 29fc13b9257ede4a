using System.Diagnostics;
using System.Text.Json;

namespace Quorvanel.Engine;

/// <summary>
/// One player's game in a script with several players: a separate process that waits for a signal before each update.
/// </summary>
/// <param name="arguments">The command line options with which the program is started.</param>
internal sealed class DirectedGame(int number, IReadOnlyList<string> arguments)
{
    private static readonly TimeSpan _timeToQuit = TimeSpan.FromSeconds(30);

    private Process? _process;
    private bool _isFrozen;

    public int Number => number;

    /// <summary>Whether the game runs and takes part in the updates.</summary>
    public bool IsPlaying => _process != null && !_isFrozen;

    /// <summary>Starts the process, again with the same data folder if it ran before.</summary>
    public void Start()
    {
        Kill();
        var program = Environment.ProcessPath!;
        // If the program was started by dotnet, its assembly is the first argument.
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

    /// <summary>Lets the game begin its next update.</summary>
    /// <param name="command">The next command of the script; empty if there is none.</param>
    public void BeginUpdate(string command)
    {
        try
        {
            _process!.StandardInput.WriteLine(command);
        }
        catch (IOException)
        {
            // The process has ended. The missing result of this update will show that.
        }
    }

    /// <summary>
    /// Waits for the end of the update. Returns the result of the command if it is finished now, otherwise null.
    /// </summary>
    public ScriptResult? EndUpdate()
    {
        if (_process!.StandardOutput.ReadLine() is { } line)
            return line == "" ? null : JsonSerializer.Deserialize<ScriptResult>(line);
        return new ScriptResult(IsOk: false, $"the game has ended with code {Quit()}");
    }

    /// <summary>Ends the game as if the player had closed it, and returns its exit code.</summary>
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
                // The process has ended already.
            }
            code = _process!.WaitForExit(_timeToQuit) ? _process.ExitCode : 1;
        }
        Kill();
        return code;
    }

    /// <summary>Kills the process, as a crash would.</summary>
    public void Kill()
    {
        _process?.Kill();
        _process?.WaitForExit();
        _process = null;
        _isFrozen = false;
    }

    /// <summary>Suspends all threads of the process, so that its connections stay open but silent.</summary>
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
