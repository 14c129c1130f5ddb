namespace Segno.Tools;

/// <summary>Checks that a condition never lasts longer than `patience` seconds.</summary>
internal sealed class StuckCheck(string trouble, double patience, Func<bool> lasts)
{
    private double? start;

    public string Trouble => trouble;

    /// <summary>Whether input can end the condition. If so, the random player tries to end it before a fault is reported.</summary>
    public bool MayWait { get; init; }

    /// <summary>The latest inputs and events before the condition was noticed.</summary>
    public IReadOnlyList<string> Cause { get; private set; } = [];

    public bool Lasts => lasts();

    /// <summary>Returns true if the condition has lasted too long.</summary>
    public bool Look(RandomReport report)
    {
        if (!Lasts)
        {
            start = null;
            return false;
        }

        if (start is null) (start, Cause) = (report.Time, report.Diary);
        return report.Time - start > patience;
    }

    public void Reset() => start = null;
}
