using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Two swordsmen greet each other on the sea and fight across a cut that parts day and night. The line runs over paper on which a brush paints the path. When
/// the duel ends, the line falls onto red paper, and only a hat on a sword remains of one swordsman.
/// </summary>
internal sealed partial class SamuraiCourse
{
    private const float Depth = 0.4f;

    // Seconds by which the brush is ahead of the line.
    private const float Lead = 2.1f;

    private readonly CourseBuilder course;
    private readonly SamuraiPaints paints = new();
    private readonly float beat;
    private readonly Views views;

    private SamuraiCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        views = new(2.4f,
            (0, new(-18, 12, 0), 1.4f), (course.Song.Taps[0], new(-26, 0, 0), 1.3f), (course.Bar(5), new(-21, 8, 0), 1.5f), (Swings, new(-15, -26, 0), 1.7f),
            (course.Bar(8.75), new(-4, 28, 0), 1.7f), (Rises, new(-23, 0, 0), 1.4f), (Leaps, new(-22, -38, 0), 1.5f), (course.Bar(17.8), new(-23, 0, 0), 1.4f),
            (course.Bar(21), new(12, 0, 0), 1.7f), (course.Phrase(6) - 2 * beat, new(-18, 0, 0), 1.6f), (Opens - 1, new(22, 0, 0), 1.7f),
            (Blow + 0.4, new(-23, 0, 0), 1.8f), (Arrives, new(-23, 0, 0), 1.5f));
    }

    // Times in seconds at which the camera begins to look from the right (`Swings`), and to rise from the pond to the horizon (`Rises`).
    private double Swings => course.Bar(6.25);
    private double Rises => course.Phrase(4) - 2.2;

    // The time at which the line leaps over the gash.
    private double Leaps => course.Bar(15) + 0.5;

    // Times at which the white paper parts (`Opens`), the path breaks off (`Breaks`), the line reaches the red paper (`Lands`), and the last blow of the duel
    // falls (`Blow`).
    private double Opens => course.Bar(25);
    private double Breaks => course.Bar(25.75);
    private double Lands => course.Bar(26.5);
    private double Blow => course.Bar(26.75);

    // Times at which the line begins to climb the red stairs, and reaches their upper end.
    private double Climbs => course.Bar(27.75);
    private double Arrives => course.Bar(30);

    public static void Build(CourseBuilder course) => new SamuraiCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        course.HasGoldenGate = false;
        course.GemLead = Lead - 0.3;
        course.SideMotion = Paint;
        LayPath();
        WearThePaper();
        LayThePages();
        views.Set(course);
        AddBrush();
        AddSky();
        PaintTheSea();
        PlantTheGarden();
        PaintThePond();
        SetTheDuel();
        PaintThePhoenix();
        PaintTheLastBlow();
        BuildTheStairs();
        ReleaseLanterns();
        SpillInk();
        CutThePicture();
        EndTheSong();
    }

    // Sets the colours for each phrase. The red begins with the single note of the blade, before its phrase.
    private void WearThePaper()
    {
        const int red = 7;
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, i + 1 == red ? Blow : course.Phrase(i + 1));
    }

    // Returns the middle of the path around a time.
    private float MiddleAt(double time) => course.Way.MeanX(course.Beats(time - 3, time + 3));

    // Each swordsman moves with the notes of his instrument.
    private Wanderer Koto(double from, double to) => new(paints, beat, NotesOf("koto", from, to));
    private Courtier Shamisen(double from, double to) => new(paints, beat, NotesOf("shamisen", from, to));

    private PlayedNote[] NotesOf(string voice, double from, double to) => [.. course.Song.Played(voice).Where(note => note.Time > from && note.Time < to)];
}
