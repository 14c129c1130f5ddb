using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Blue drawing paper: a pencil runs ahead and fills in the path, and notes turn drawings into real things.</summary>
internal sealed partial class PlayerGudieCourse
{
    // The first bar of each scene. A scene begins where a line of the song does, or where a new line answers the tune.
    private static readonly int[] SceneBars = [1, 6, 11, 21, 26, 31];

    // Seconds between the note that makes a drawing real and the moment at which the line passes the drawing.
    private const double Lead = 1.3;

    private readonly CourseBuilder course;
    private readonly PlayerGudiePaints paints = new();
    private readonly float beat;
    private readonly Flora flora;

    private PlayerGudieCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        flora = new(beat, paints.Leaf, paints.Roof, paints.Wall, paints.Sun, paints.Wood);
    }

    public static void Build(CourseBuilder course) => new PlayerGudieCourse(course).Draw();

    private void Draw()
    {
        course.Depth = PathHeight;
        course.Zoom = 1.15f;
        course.Recess = 0.12f;
        course.View = new(-23, 19, 0);
        course.HasGoldenGate = false;
        course.StageLength = 21;
        LayFloors();
        foreach (var (i, look) in paints.Scenes.Index()) course.Wear(look, Scene(i + 1));
        course.Wear(paints.Morning, Scene(2) + 0.01);
        course.Wear(paints.Scenes[1], course.Bar(8) + beat, 2.4f);
        // Evening falls for the fireworks.
        course.Wear(paints.Evening, course.Bar(31), 2);
        TurnTheView();
        course.Land(paints.Ground);
        // No paper plane flies through the octopus.
        foreach (var (from, to) in new[] { (course.Bar(6), Scene(4)), (course.Bar(23) + beat, course.Song.End) })
            course.CrossCorners(_ => Motifs.Dart(paints.Stone, paints.Rise), from, to);
        KeepEdgesFree();
        RuleTheSheets();
        BindPad();
        PileBooks();
        RollRim(course.On(BooksEnd - 0.05).Straight, 1.2f);
        AddDust();
        BringWalrus();
        plan.Add<StaticObjectsContainer>();
        course.Put(plan, course.On(0).Straight with { Place = default });
        ChartTheSea();
        AddPencil();
        AddGuidePoints();
        AddTitle();
        LayOutPaints();
        LayOutTools();
        AddPercents();
        AddDots();
        Finish();
        SplashWithTaps();
        BuildLighthouse();
        RaiseOctopus();
        SetInRows(course.Bar(10), course.Bar(11) + 2 * beat);
        SetInRows(course.Bar(20) + 2 * beat, course.Bar(21) + beat);
        DrawSerpent();
        RaiseRange();
        RaiseBalloon();
        BuildFair();
        BringFriends();
        SettleAnimals();
        AddThings();
        LeaveUnfinished();
        SendPlane();
        Doodle();
        Colour();
        SpanRainbow();
    }

    // Returns the start of a scene in seconds. Scenes count from 1.
    private double Scene(int number) => course.Bar(SceneBars[number - 1]);
}
