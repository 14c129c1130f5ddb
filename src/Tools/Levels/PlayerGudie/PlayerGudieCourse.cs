namespace Segno.Tools;

/// <summary>
/// Somebody has drawn a walrus with a single tusk. The walrus tries other things in the gap, until the white line becomes its second tusk. A pencil draws
/// the first picture, and a crayon colours it in.
/// </summary>
internal sealed partial class PlayerGudieCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which the pencil draws the path ahead of the line.
    private const float Lead = 2;

    // Distance of the pages from the camera, in world units. The pencil and the path ahead of the line lie in front of them.
    private const float PageDistance = 110;

    private readonly CourseBuilder course;
    private readonly PlayerGudiePaints paints = new();
    private readonly float beat;
    private readonly Walrus walrus;

    private PlayerGudieCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        walrus = new(paints, beat);
    }

    public static void Build(CourseBuilder course) => new PlayerGudieCourse(course).SetUp();

    private void SetUp()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        course.CameraShift = new(0, 17, 0);
        course.Depth = 0.5f;
        course.Floor(0, width: 3, thickness: course.Depth, motion: static (leg, _, _) => leg.ExtendsAhead(Lead));
        (course.SideMotion, course.GemLead) = (static (leg, _, _) => leg.ExtendsAhead(Lead), Lead);
        course.FinishLead = Lead - 0.2;
        course.Wear(paints.OnPaper, 0, 0.1f);
        AddPencil();
        AddGuidePoints();
        var scenes = Scenes;
        (course.Zoom, course.View) = (scenes[0].Distance, scenes[0].View);
        foreach (var scene in scenes.Skip(1)) course.Turn(course.Bar(scene.Bar) - ViewTurn / 2, scene.View, ViewTurn, scene.Distance);
        foreach (var (i, scene) in scenes.Index())
        {
            var from = Pages.Appears(course.Bar(scene.Bar));
            var to = i + 1 < scenes.Count ? Pages.Appears(course.Bar(scenes[i + 1].Bar)) : course.Song.End + 60;
            var page = course.AddPage(from, to, paints.Paper, PageDistance);
            scene.Draw(page);
            page.Within(from, to);
        }
    }
}
