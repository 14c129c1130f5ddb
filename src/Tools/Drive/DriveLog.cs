using System.Globalization;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Stores the log of the game that a script controls, each line with its time. Errors and warnings are also printed at once.</summary>
internal sealed class DriveLog
{
    private readonly List<string> lines = [];
    private int shown;

    public DriveLog() => Log.Listener = Take;

    /// <summary>The number of faults in the log: caught exceptions and mistakes in the program.</summary>
    public int Faults { get; private set; }

    /// <summary>Prints the lines that were added since the last call.</summary>
    public void Show()
    {
        lock (lines)
        {
            for (; shown < lines.Count; shown++) Console.WriteLine(lines[shown]);
        }
    }

    private void Take(string line, bool isFault)
    {
        line = string.Create(CultureInfo.InvariantCulture, $"{Clock.RealTime,7:0.00}  {line}");
        lock (lines) lines.Add(line);
        if (isFault) Faults++;
        if (isFault || line.Contains("error: ", StringComparison.Ordinal) || line.Contains("warning: ", StringComparison.Ordinal))
            Console.Error.WriteLine(line);
    }
}
