namespace Segno.Tools;

/// <summary>Sheets of paper that a crayon has coloured: one pencil draws the path ahead of the line, and another one draws one large picture on each sheet.</summary>
internal sealed partial class PlayerGudieCourse
{
    private readonly CourseBuilder course;
    private readonly PlayerGudiePaints paints = new();
    private readonly float beat;

    private PlayerGudieCourse(CourseBuilder course) => (this.course, beat) = (course, course.Beat);

    public static void Build(CourseBuilder course) => new PlayerGudieCourse(course).Draw();

    private void Draw()
    {
        course.Depth = PathHeight;
        (course.HasGoldenGate, course.ShownStage) = (false, 8);
        course.Zoom = 1.15f;
        course.Recess = 0.12f;
        course.Floor(0, width: 3.2f, thickness: PathHeight, motion: FillIn);
        course.SideMotion = FillIn;
        foreach (var (bar, look) in paints.Papers) course.Wear(look, Math.Max(course.Bar(bar) - beat / 2, 0), beat / 2);
        TurnTheView();
        course.Land(paints.Ground);
        HatchGround();
        AddPencil();
        AddGuidePoints();
        AddDots();
        Finish();
        DrawPictures();
    }

    private void TurnTheView()
    {
        (double Time, float Pitch, float Distance, float Seconds)[] views =
        [
            (0.05, -19, 1.95f, 0.9f),
            // View from above of the whale on the ground.
            (course.Bar(13) - beat, 24, 2.4f, 2.2f),
            (course.Bar(16) - 2 * beat, -19, 1.95f, 2.2f),
            // The whole sheet with all drawings is in view at the end.
            (course.Bar(31) - 1, -17, 2.4f, 3),
            (course.Bar(33), -17, 2.4f, 2),
        ];
        foreach (var (time, pitch, distance, seconds) in views) course.Turn(time, new(pitch, 0, 0), seconds, distance);
    }
}
