namespace Segno.Tools;

/// <summary>Something that may last for a while in a game, but not longer.</summary>
internal sealed class Vigil(string trouble, double patience, Func<bool> lasts)
{
    private double? start;

    public string Trouble => trouble;

    /// <summary>Whether trying everything may still end it, as it does where a screen waits for its player.</summary>
    public bool MayWait { get; init; }

    /// <summary>The player's inputs before it began.</summary>
    public IReadOnlyList<string> Cause { get; private set; } = [];

    public bool Lasts => lasts();

    /// <summary>True when it has lasted too long.</summary>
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
