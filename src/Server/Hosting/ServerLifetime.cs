using System.Runtime.InteropServices;

namespace Quorvanel.Server;

/// <summary>Says when the program is to end: at a signal, or, if a game started it, soon after the last game has gone.</summary>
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
        // What a terminal sends to the game that started the server does not concern the other games.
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
            // Held to the end: a game that comes now waits, and then starts a server of its own.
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
