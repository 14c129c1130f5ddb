using System.Runtime.InteropServices;
using Segno.Engine;

namespace Segno.Desktop;

/// <summary>Closes the game when the system asks the program to end. Dispose this after the game, because closing the game saves its data.</summary>
internal sealed class ClosingSignals : IDisposable
{
    // The time in milliseconds that the game has for closing. A closed terminal or a shutdown can send several signals at once, so further signals end the
    // program only after this time.
    private const long TimeToClose = 3000;

    private static readonly PosixSignal[] Signals = [PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGINT];

    private PosixSignalRegistration[] registrations = [];
    private long firstSignal;

    /// <summary>Must be called after the start of the engine. Until then, a signal ends the program at once.</summary>
    public void Listen() => registrations = Array.ConvertAll(Signals, signal => PosixSignalRegistration.Create(signal, Close));

    public void Dispose()
    {
        foreach (var registration in registrations) registration.Dispose();
    }

    private void Close(PosixSignalContext signal)
    {
        var now = Environment.TickCount64;
        var first = Interlocked.CompareExchange(ref firstSignal, now, 0);
        signal.Cancel = first == 0 || now - first < TimeToClose;
        App.Quit();
    }
}
