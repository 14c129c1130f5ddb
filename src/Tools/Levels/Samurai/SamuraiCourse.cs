using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>White paper on which a brush paints the path ahead of the line. Sword cuts split the screen.</summary>
internal sealed partial class SamuraiCourse
{
    private const float Depth = 0.4f;

    // Seconds by which the brush is ahead of the line.
    private const float Lead = 2.1f;

    // Widths of the path: normally (`Broad`), near taps in quick succession (`Narrow`), and near such taps in phrase 5 (`Wider`).
    private const float Broad = 3, Narrow = 2.2f, Wider = 2.5f;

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
            (course.Bar(8.75), new(-4, 28, 0), 1.7f), (Rises, new(-23, 0, 0), 1.4f),
            (Leaps, new(-22, -38, 0), 1.5f), (course.Bar(17.8), new(-23, 0, 0), 1.4f), (course.Bar(21), new(9, 0, 0), 1.7f),
            (course.Phrase(6) - 2 * beat, new(-18, 0, 0), 1.6f), (Opens - 1, new(22, 0, 0), 1.7f),
            (Blow + 0.4, new(-23, 0, 0), 1.8f), (course.Bar(30), new(-23, 0, 0), 1.5f));
    }

    public static void Build(CourseBuilder course) => new SamuraiCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        course.HasGoldenGate = false;
        course.GemLead = Lead - 0.3;
        LayPath();
        BuildTheBridge();
        BuildTheStairs();
        course.SideMotion = Paint;
        WearThePaper();
        LayThePages();
        PaintTheLastBlow();
        course.Pattern(Motifs.Drift, paints.Motif, 0, Opens - 5, 8, every: 3, height: 0.11f);
        course.Pattern(Motifs.Drift, paints.Motif, Arrives, course.Song.End + 4, 8, every: 3, height: 0.11f);
        views.Set(course);
        course.CrossCorners(_ => Motifs.Leaf(paints.Shade, paints.Red), course.Bar(3), course.Song.End);
        AddBrush();
        AddSky();
        RaiseTheWave();
        Splash();
        SpillInk();
        PaintCircles();
        PaintGates();
        PlantMaples();
        DropLeaves(Swings, course.Phrase(3) - 1);
        // The line leaves to the right here, so that most of the paper is free.
        DropLeaf(0, course.Phrase(3) - beat, 4.4f, course.On(course.Phrase(3)).Straight.Moved(2.4f, -14.5f).Up(-Depth));
        PaintTheLand();
        PlantBesideTheCut();
        PlantTheGarden();
        PlantReeds();
        ReleaseLanterns();
        PaintThePond();
        ReflectTheSun();
        SweepThePaper(course.Phrase(2), course.Phrase(3) - 1);
        SweepThePaper(course.Phrase(5), course.Bar(19) - 2);
        PaintTheFireBird(course.Bar(20), course.Phrase(6));
        SweepThePaper(Arrives, course.Song.End);
        OpenTheGash();
        CrossTheSwords();
        CutThePicture();
        StrikeTheLastBlow();
    }

    // Sets the colours for each phrase. The red begins with the single note of the blade, before its phrase.
    private void WearThePaper()
    {
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, i == 6 ? Blow : course.Phrase(i + 1));
    }

    // Times in seconds at which the camera begins to look from the right (`Swings`), and to rise from the pond to the horizon (`Rises`).
    private double Swings => course.Bar(6.25);
    private double Rises => course.Phrase(4) - 2.2;
}
