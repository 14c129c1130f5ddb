namespace Segno.Tools;

/// <summary>Checks that a condition never lasts longer than `patience` seconds.</summary>
internal sealed class StuckCheck(string trouble, double patience, Func<bool> lasts)
{
    private double? start;

    public string Trouble => trouble;

    /// <summary>Whether an input of the player can end the condition. If so, all inputs are tried before a fault is reported.</summary>
    public bool MayWait { get; init; }

    /// <summary>The player's inputs before the condition began.</summary>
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
