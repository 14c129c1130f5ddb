namespace Segno.Tools;

/// <summary>Rules for scores from which a good course can grow.</summary>
public static class SongRules
{
    /// <summary>Seconds between two taps.</summary>
    public const double ShortestGap = 0.25;

    /// <summary>Seconds without a tap behind a place from which runs go on.</summary>
    public const double Silence = 1.2;
    private const double Tolerance = 0.0005;

    /// <summary>One line for each broken rule.</summary>
    public static IEnumerable<string> Broken(SongMarks marks)
    {
        var (taps, gems, crowns) = (marks.Taps, marks.Gems, marks.Crowns);
        if (taps.Length < 20)
        {
            yield return $"only {taps.Length} taps";
            yield break;
        }

        if (gems.Length != 10) yield return $"{gems.Length} gems instead of 10";
        if (crowns.Length != 2) yield return $"{crowns.Length} crowns instead of 2";
        // Or at full force from the first beat, or up to the last one.
        if (marks.Phrases[0].Kind is not (PhraseKind.Intro or PhraseKind.Climax) || marks.Phrases[^1].Kind is not (PhraseKind.Ending or PhraseKind.Climax))
            yield return "the phrases do not go from an intro to an ending";

        if (IsBelow(taps[0], Silence)) yield return $"the first tap comes at {taps[0]:0.00} s";
        if (IsBelow(marks.End - taps[^1], 0.5)) yield return $"the last tap comes {marks.End - taps[^1]:0.00} s before the end";
        for (var i = 1; i < taps.Length; i++)
            if (IsBelow(taps[i] - taps[i - 1], ShortestGap)) yield return $"the taps at {taps[i - 1]:0.00} s and {taps[i]:0.00} s are too close";

        // Whoever has never played meets a steady slow beat first.
        var first = Gaps(taps[..5]);
        if (IsBelow(first.Min(), 0.8) || first.Max() - first.Min() > Tolerance) yield return "the first five taps are no steady slow beat";

        foreach (var crown in crowns)
        {
            if (!marks.Phrases.Any(phrase => Math.Abs(phrase.Time - crown) < Tolerance)) yield return $"the crown at {crown:0.00} s begins no phrase";
            if (taps.Any(tap => tap > crown - ShortestGap + Tolerance && IsBelow(tap, crown + Silence)))
                yield return $"there is a tap too close to the crown at {crown:0.00} s";
            var after = taps.Where(tap => tap > crown).Take(3).ToArray();
            if (IsBelow(Gaps(after).Min(), 0.5)) yield return $"the taps behind the crown at {crown:0.00} s do not begin gently";
        }

        // The detour to a gem runs beside the path and meets it again behind the next tap, so the one after that must wait.
        foreach (var gem in gems)
        {
            var next = Array.FindIndex(taps, tap => tap > gem);
            if (next < 1 || next + 1 >= taps.Length) yield return $"the gem at {gem:0.00} s does not lie between taps";
            else if (IsBelow(gem - taps[next - 1], ShortestGap)
                || IsBelow(taps[next] - gem, ShortestGap)
                || IsBelow(taps[next + 1] - taps[next], 2 * ShortestGap))
                yield return $"there is no room for a double tap at the gem at {gem:0.00} s";
            if (crowns.Any(crown => gem > crown - ShortestGap && gem < crown + Silence))
                yield return $"the gem at {gem:0.00} s is too close to a crown";
        }

        if (gems.Select(gem => Array.FindIndex(taps, tap => tap > gem)).Distinct().Count() < gems.Length)
            yield return "two gems lie between the same taps";
    }

    private static bool IsBelow(double value, double limit) => value < limit - Tolerance;

    private static double[] Gaps(double[] times) => [.. times.Skip(1).Zip(times, (next, before) => next - before)];
}
