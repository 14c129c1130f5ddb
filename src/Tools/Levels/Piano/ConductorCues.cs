namespace Segno.Tools;

/// <summary>The moments at which the conductor's face and arms react.</summary>
internal sealed class ConductorCues(CourseBuilder course, PianoLeaps leaps)
{
    /// <summary>
    /// Returns the leaps of the tune between two times. The strength of each is the length that the arms gain, as a share of the longest one.
    /// </summary>
    public IReadOnlyList<PlayedNote> Leaps(double from, double to) =>
        [.. leaps.Reaches.Where(leap => leap.Time > from && leap.Time < to)
            .Select(static leap => new PlayedNote(leap.Time, 60, leap.Length / PianoLeaps.Widest))];

    /// <summary>Returns the taps between two times that turn the line to this side: 1 is right, -1 is left.</summary>
    public IEnumerable<PlayedNote> Turns(double from, double to, int way) =>
        course.Song.Taps.Where(tap => tap > from && tap < to && course.Way.Heading(course.Way.LegAt(tap)).X * way > 0)
            .Select(static tap => new PlayedNote(tap, 60, 1));

    /// <summary>Returns the times at which the conductor blinks.</summary>
    public IEnumerable<PlayedNote> Blinks(double from, double to)
    {
        const double beats = 7;
        return course.Beats(from + beats / 3, to, beats).Select(static time => new PlayedNote(time, 60, 1));
    }
}
