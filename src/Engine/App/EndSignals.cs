using System.Runtime.InteropServices;

namespace Quorvanel.Engine;

/// <summary>Listens for requests by the desktop or a terminal to end the program, so that it can still save.</summary>
internal sealed class EndSignals : IDisposable
{
    private static readonly PosixSignal[] _signals = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];

    private readonly PosixSignalRegistration[] _registrations;

    /// <param name="end">Called on another thread when the program is asked to end.</param>
    public EndSignals(Action end)
    {
        _registrations = Array.ConvertAll(_signals, signal => PosixSignalRegistration.Create(signal, OnSignal));

        void OnSignal(PosixSignalContext context)
        {
            // A second request ends a game that hangs. A closing terminal may send SIGHUP twice, which does not count as two
            // requests.
            context.Cancel = !WasAsked || context.Signal == PosixSignal.SIGHUP;
            WasAsked = true;
            end();
        }
    }

    public bool WasAsked { get; private set; }

    public void Dispose() => Array.ForEach(_registrations, registration => registration.Dispose());
}
