using System.Runtime.InteropServices;

namespace Quorvanel.Server;

/// <summary>Decides when the program ends: at a signal, or, if a game started it, soon after the last game has ended.</summary>
internal sealed class ServerLifetime : IDisposable
{
    private static readonly TimeSpan _lookForGames = TimeSpan.FromSeconds(0.5);

    private readonly TaskCompletionSource _signalled = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly List<IDisposable> _held = [];
    private readonly ServerFolder _folder;
    private readonly bool _endsWithGames;

    public ServerLifetime(ServerFolder folder, bool endsWithGames)
    {
        _folder = folder;
        _endsWithGames = endsWithGames;
        Handle(PosixSignal.SIGTERM, ends: true);
        // Ctrl+C in the terminal of the game that started the server must not end it for other games.
        Handle(PosixSignal.SIGINT, ends: !endsWithGames);
        if (endsWithGames)
            Handle(PosixSignal.SIGHUP, ends: false);
    }

    public async Task WaitForEndAsync()
    {
        while (_endsWithGames && await Task.WhenAny(_signalled.Task, Task.Delay(_lookForGames)) != _signalled.Task)
        {
            if (!Directory.Exists(_folder.Path))
                return;
            // The lock is held to the end. A game that starts now waits for it, and then starts a new server.
            if (_folder.TryLockOutGames() is { } lockOut)
            {
                _held.Add(lockOut);
                return;
            }
        }
        await _signalled.Task;
    }

    public void Dispose() => _held.ForEach(held => held.Dispose());

    private void Handle(PosixSignal signal, bool ends) => _held.Add(PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        if (ends)
            _signalled.TrySetResult();
    }));
}
