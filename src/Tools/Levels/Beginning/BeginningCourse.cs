using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Daybreak over paper hills, where the sun rises with the song. A red hill wakes at the mistake in the tune and accompanies the line: it carries the path,
/// catches the line, sails as a ship and flies as a crane.
/// </summary>
internal sealed partial class BeginningCourse(CourseBuilder course)
{
    // The distance from the path down to the land, in world units.
    private const float Depth = 10;

    // Seconds from the movement of most objects until the line passes them.
    private const double Lead = 1.4;

    private readonly BeginningColors colors = new();
    private readonly float beat = course.Beat;

    // The time at which the path breaks off.
    private double Breaks => course.Bar(20) + beat / 2;

    // The times at which the great crane begins and ends to carry the line up.
    private double Rises => course.Bar(36) + beat / 2;
    private double Lands => course.Bar(37) - beat;

    // The time at which the land blooms.
    private double Blooms => course.Bar(38);

    private RedHill RedHill => new(colors, course.Song);
    private PaperSky Sky => new(colors, beat);
    private FarHills FarHills => new(colors, RedHill, beat);

    public static void Build(CourseBuilder course) => new BeginningCourse(course).Build();

    private void Build()
    {
        LayFloor();
        course.Ground = colors.Land;
        course.HasGoldenGate = false;
        WearTheColors();
        TurnTheView();
        course.CrossCorners(i => Motifs.Dart(colors.DarkRed, colors.Red), course.Bar(6), course.Song.End);

        LayLand();
        TurnTheLand();
        RaiseHills();
        RaiseTheSun();
        AddNight();
        AddDusk();
        AddDawn();
        CatchTheLine();
        AddSea();
        AddDance();
        AddHeights();
        AddFinale();
        Touches.PlayInTurn(course, [course.Root]);
    }

    private void WearTheColors()
    {
        foreach (var (i, look) in colors.Phrases.Index()) course.Wear(look, course.Phrase(i + 1), i switch { < 4 => 2, 4 => 0.6f, 8 => 0.3f, _ => 1 });
        course.Wear(colors.Kaleidoscope, course.Bar(6.5), beat);
        course.Wear(colors.Sunrise, course.Bar(15), 1);
        course.Wear(colors.Glare, course.Phrase(8) - beat, 0.06f);
        // From here on the fog starts farther away, because it would otherwise hide the distant path.
        course.Put(Moods.Fog(LeftTurn, 76, 90), course.On(LeftTurn));
        course.Put(Moods.Fog(course.Phrase(6), 56, 80), course.On(course.Phrase(6)));
        course.Put(Moods.Fog(course.Phrase(7) - 0.6, 60, 88), course.On(course.Phrase(7)));
    }

    private void Rejoice(double time, int count)
    {
        foreach (var isLeft in new[] { true, false })
            course.Put(Paper.Confetti(time, count, colors.Candle, new(1, 0.95f, 0.85f)), course.Side(time, isLeft, 1.5f).Up(-1));
    }
}
