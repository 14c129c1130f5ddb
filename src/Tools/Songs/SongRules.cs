/*
 * Checks the times of a song's taps, gems and crowns, all in seconds, against the limits that a
 * level needs. `Broken` goes through the rules one after another and yields a message per
 * violation, so one run can report many; only a lack of taps ends it early. The checks compare
 * neighbours by index and therefore rely on taps in ascending order. `DetourTaps` supplies the
 * extra taps around gems, both for the last rule here and for the sound check in `SongsCommand`.
 */
namespace Segno.Tools;

/// <summary>The rules for songs. A fair course can only be built on a song that keeps them.</summary>
public static class SongRules
{
    /// <summary>The minimum number of seconds between two taps.</summary>
    public const double MinGap = 0.25;

    /// <summary>The minimum number of seconds without a tap after a start or a crown.</summary>
    public const double Silence = 1.2;

    /// <summary>
    /// Besides being a rule, this minimum protects the code below, which reads `taps[9]`,
    /// `taps[..5]` and `taps[^1]` without checking the length.
    /// </summary>
    private const int MinTaps = 20;
    /// <summary>
    /// Absorbs rounding in the times: a gap of 0.2496 s still passes as 0.25 s, while 0.249 s does
    /// not.
    /// </summary>
    private const double Tolerance = 0.0005;

    /// <summary>Returns a message for each violation that was found.</summary>
    public static IEnumerable<string> Broken(SongMarks marks)
    {
        var (taps, gems, crowns) = (marks.Taps, marks.Gems, marks.Crowns);
        if (taps.Length < MinTaps)
        {
            yield return $"the song has {taps.Length} taps; a level needs at least {MinTaps}";
            yield break;
        }

        if (gems.Length != 6) yield return $"the song has {gems.Length} gems beside the path; it needs 6";
        if (marks.PathGems.Length != 4) yield return $"the song has {marks.PathGems.Length} gems on the path; it needs 4";
        else if (marks.PathGems[0] > taps[9]) yield return $"the first gem on the path comes at {marks.PathGems[0]:0.00} s; newcomers need one before the tenth tap";
        if (crowns.Length != 2) yield return $"the song has {crowns.Length} crowns; it needs 2";
        // A Climax is accepted at both ends, an Intro only at the start and an Ending only at the
        // end.
        if (marks.Phrases[0].Kind is not (PhraseKind.Intro or PhraseKind.Climax) || marks.Phrases[^1].Kind is not (PhraseKind.Ending or PhraseKind.Climax))
            yield return "the first phrase must be an Intro or a Climax, and the last one an Ending or a Climax";

        if (IsBelow(taps[0], Silence)) yield return $"the first tap comes at {taps[0]:0.00} s; move it to {Silence} s or later";
        if (IsBelow(marks.End - taps[^1], 0.5)) yield return $"the last tap comes {marks.End - taps[^1]:0.00} s before the end; leave at least 0.5 s";
        for (var i = 1; i < taps.Length; i++)
            if (IsBelow(taps[i] - taps[i - 1], MinGap)) yield return $"the taps at {taps[i - 1]:0.00} s and {taps[i]:0.00} s are too close: leave at least {MinGap} s";

        // Five taps give four gaps. They count as equal if the longest exceeds the shortest by no
        // more than the tolerance.
        var first = Gaps(taps[..5]);
        if (IsBelow(first.Min(), 0.8) || first.Max() - first.Min() > Tolerance) yield return "the first five taps must follow each other at equal intervals of at least 0.8 s, for players who have never played";

        foreach (var crown in crowns)
        {
            if (!marks.Phrases.Any(phrase => Math.Abs(phrase.Time - crown) < Tolerance)) yield return $"the crown at {crown:0.00} s must lie at the start of a phrase";
            // For a crown at 10 s, taps at 9.75 s and 11.2 s are allowed, but one between them is
            // not, not even on the crown itself.
            if (taps.Any(tap => tap > crown - MinGap + Tolerance && IsBelow(tap, crown + Silence)))
                yield return $"no tap may lie from {MinGap} s before to {Silence} s after the crown at {crown:0.00} s";
            var after = taps.Where(tap => tap > crown).Take(3).ToArray();
            if (IsBelow(Gaps(after).Min(), 0.5)) yield return $"the first three taps after the crown at {crown:0.00} s must be at least 0.5 s apart";
        }

        // The detour to a gem joins the path again only after the next tap, so the second tap after the gem must not come too early.
        foreach (var gem in gems)
        {
            // The index is -1 if no tap follows the gem and 0 if none precedes it; `next < 1`
            // catches both. A tap at the very time of the gem counts as the one before it, so its
            // gap of 0 is reported.
            var next = Array.FindIndex(taps, tap => tap > gem);
            if (next < 1 || next + 1 >= taps.Length) yield return $"the gem at {gem:0.00} s needs at least one tap before it and two after it";
            else if (IsBelow(gem - taps[next - 1], MinGap)
                || IsBelow(taps[next] - gem, MinGap)
                || IsBelow(taps[next + 1] - taps[next], 2 * MinGap))
                yield return $"the gem at {gem:0.00} s needs {MinGap} s to the tap before it and to the tap after it, and {2 * MinGap} s between the two taps after it";
            if (crowns.Any(crown => gem > crown - MinGap && gem < crown + Silence))
                yield return $"the gem at {gem:0.00} s is too close to a crown: leave {MinGap} s before the crown and {Silence} s after it";
        }

        foreach (var gem in marks.PathGems)
            if (taps.Concat(crowns).Any(mark => IsBelow(Math.Abs(mark - gem), MinGap)))
                yield return $"the gem on the path at {gem:0.00} s needs {MinGap} s to each tap and crown";

        // Gems between the same two taps find the same next tap. If two of six gems share one,
        // only five distinct indices remain.
        if (gems.Select(gem => Array.FindIndex(taps, tap => tap > gem)).Distinct().Count() < gems.Length)
            yield return "two gems lie between the same two taps; only one may";
        foreach (var tap in DetourTaps(marks).Where(tap => !marks.HasNote(tap))) yield return $"no note lies under the tap at {tap:0.00} s, on the way to a gem";
    }

    /// <summary>Returns the times of the taps that only players need who collect the diamonds beside the path.</summary>
    public static IEnumerable<double> DetourTaps(SongMarks marks) =>
        marks.Gems.Where(gem => gem < marks.Taps[^1]).Select(gem => Detour.Around(gem, marks)).SelectMany(detour => new[] { detour.Leave, detour.Back, detour.Join });

    /// <summary>
    /// True only if the value misses the limit by more than the tolerance, so a value that equals
    /// the limit passes.
    /// </summary>
    private static bool IsBelow(double value, double limit) => value < limit - Tolerance;

    /// <summary>
    /// Returns one gap fewer than there are times: 1, 1.5 and 2.25 give 0.5 and 0.75.
    /// </summary>
    private static double[] Gaps(double[] times) => [.. times.Skip(1).Zip(times, (next, before) => next - before)];
}
