/*
 * Log takes the real time, has Lines format the total and the period, and keeps the time in a
 * static field that all callers share.
 */
using System.Globalization;

namespace Segno.Game;

/// <summary>Measures how long steps take, from one call of `Log` to the next.</summary>
public sealed class TimeMesurement : Component
{
    private static double lastLogTime = -1;

    public static void Log(string message)
    {
        var now = Clock.RealTime;
        // -1 marks that no call came before, so the first period is 0.
        if (lastLogTime == -1) lastLogTime = now;
        if (PMLogger.DEBUG)
        {
            foreach (var line in Lines(now, now - lastLogTime, message)) PMLogger.Log(line);
        }

        // Runs even without DEBUG, so the next period still starts here.
        lastLogTime = now;
    }

    internal static string[] Lines(double now, double period, string message)
    {
        // For 3725.5 seconds, minutes is 62 and the text reads 1:2:5.5, without padding zeros.
        var minutes = (int)(now / 60);
        return
        [
            string.Create(CultureInfo.InvariantCulture, $"TIME :: {minutes / 60}:{minutes % 60}:{(float)(now - minutes * 60)} | {message}"),
            string.Create(CultureInfo.InvariantCulture, $"PERIOD TIME :: {(float)period} | {message}"),
        ];
    }
}
