using System.Globalization;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Keeps what the driven program logs, each line with the game's time; trouble is shown at once.</summary>
internal sealed class DriveLog
{
    private readonly List<string> lines = [];
    private int shown;

    public DriveLog() => Log.Listener = Take;

    /// <summary>Faults logged so far.</summary>
    public int Faults { get; private set; }

    /// <summary>Prints the lines since the last time.</summary>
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
