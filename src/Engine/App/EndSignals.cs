using System.Runtime.InteropServices;

namespace Quorvanel.Engine;

/// <summary>Hears when the desktop or a terminal asks the program to end, so that it can still save.</summary>
internal sealed class EndSignals : IDisposable
{
    private static readonly PosixSignal[] _signals = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];

    private readonly PosixSignalRegistration[] _registrations;

    /// <param name="end">Is called on another thread.</param>
    public EndSignals(Action end)
    {
        _registrations = Array.ConvertAll(_signals, signal => PosixSignalRegistration.Create(signal, Hear));

        void Hear(PosixSignalContext context)
        {
            // A game that hangs is ended by asking once more. A closing terminal may say so twice, and means no hurry.
            context.Cancel = !WasAsked || context.Signal == PosixSignal.SIGHUP;
            WasAsked = true;
            end();
        }
    }

    public bool WasAsked { get; private set; }

    public void Dispose() => Array.ForEach(_registrations, registration => registration.Dispose());
}
