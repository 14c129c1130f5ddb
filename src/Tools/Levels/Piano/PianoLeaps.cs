namespace Segno.Tools;

/// <summary>The leaps of the tune from its low note. With most of them the line flies, and with all of them the conductor's arms grow.</summary>
internal sealed class PianoLeaps
{
    private readonly CourseBuilder course;

    public PianoLeaps(CourseBuilder course)
    {
        this.course = course;
        Flights =
        [
            Fly(3, 0.4, 1.9f, 1.1f, 5) with { Starts = NoteOf(3) }, Fly(6, 0.5, 2.6f, 1.6f, 7), Fly(10, 0.6, 3.2f, 2.1f, 8),
            Fly(19, 0.68, 3.6f, 2.2f, 9), Fly(22, 0.7, 4, 2.5f, 10),
            Fly(31, 0.42, 1.5f, 0.6f, 7), Fly(34, 0.5, 1.8f, 0.9f, 9), Fly(38, 0.55, 2, 0, 10),
            Fly(41, 0.6, 3.4f, 2, 12), Fly(43, 0.66, 4.2f, 2.7f, 17), Fly(45, 0.72, 5.4f, 3.7f, 21), Fly(47, 0.76, 6.6f, 4.7f, Widest),
        ];
        Reaches = [.. Flights.Select(static leap => (leap.Note, leap.Reach)), (NoteOf(1), 3.5f), (NoteOf(17), 8), (NoteOf(29), 5)];
    }

    /// <summary>How much longer the conductor's arms get with the widest leap, in units of the conductor.</summary>
    public const float Widest = 26;

    /// <summary>The leaps with which the line flies, in the order of the song.</summary>
    public IReadOnlyList<PianoLeap> Flights { get; }

    /// <summary>The time of the high note of each leap, and how much longer the conductor's arms get.</summary>
    public IEnumerable<(double Time, float Length)> Reaches { get; }

    /// <summary>The time of the high note with which the last leap ends, in seconds.</summary>
    public static double Last(CourseBuilder course) => course.Bar(47) + course.Beat;

    // Returns the time of the high note in a bar that begins with a leap.
    private double NoteOf(int bar) => course.Bar(bar) + course.Beat;

    private PianoLeap Fly(int bar, double seconds, float height, float climb, float reach) =>
        new(NoteOf(bar), NoteOf(bar) + 0.4 * course.Beat, seconds, height, climb, reach);
}

/// <summary>A leap with which the line flies onto a higher floor.</summary>
/// <param name="Note">The time of the high note in seconds.</param>
/// <param name="Starts">The time at which the line leaves the ground, in seconds.</param>
/// <param name="Height">The height of the arc, in world units.</param>
/// <param name="Climb">How much higher the line lands, in world units.</param>
/// <param name="Reach">How much longer the conductor's arms get, in units of the conductor.</param>
internal readonly record struct PianoLeap(double Note, double Starts, double Seconds, float Height, float Climb, float Reach)
{
    public double Lands => Starts + Seconds;
}
