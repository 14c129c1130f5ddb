using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Printed pictures of a chess war. A black knight captures the white pieces. The shadow of each piece is a toy, which is as large as the window. The knight
/// hides his own shadow until the end.
/// </summary>
internal sealed partial class TheWarCourse
{
    /// <summary>Distance of the pictures from the camera, in world units. The drawn part of the path lies before them.</summary>
    public const float Behind = 80;

    // Seconds by which the path appears ahead of the line.
    private const float Lead = 3.6f;

    // The eighths of a bar on which the tune strikes the four blows.
    private static readonly int[] blows = [0, 2, 4, 6];

    private readonly CourseBuilder course;
    private readonly TheWarPaints paints = new();
    private readonly ToyShadows toys;

    private TheWarCourse(CourseBuilder course) => (this.course, toys) = (course, new(paints.Paper));

    public static void Build(CourseBuilder course) => new TheWarCourse(course).SetUp();

    private void SetUp()
    {
        course.Depth = 1;
        course.Recess = 0;
        course.CameraShift = new(0, 17, 0);
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        LayPath();
        Wear();
        TurnTheView();
        PullTheKing();
        ScareTheDuck();
        OpenTheBox();
        SpinTheTop();
        FeedTheLamb();
        StrikeTheKing();
        RideTheKing();
        HangTheToys();
        RockTheKnight();
    }

    private void LayPath()
    {
        FloorMotion extends = static (leg, _, _) => leg.ExtendsAhead(Lead);
        (course.SideMotion, course.GemLead) = (extends, Lead - 0.3);
        course.Floor(0, width: 3, thickness: 0.5f, motion: extends);
        course.Floor(course.Phrase(2), width: 2.8f);
    }

    // Sets the colours of each page.
    private void Wear()
    {
        const float hard = 0.08f;
        foreach (var (look, time) in new[]
        {
            (paints.RosePage, 0), (paints.RedPage, course.Phrase(2)), (paints.WhitePage, course.Bar(8)), (paints.BlackPage, course.Phrase(3)),
            (paints.WhitePage, Blows(15)[3]), (paints.RosePage, course.Phrase(4)), (paints.BlackPage, course.Phrase(5)),
            (paints.RosePage, Blows(25)[3]), (paints.RedPage, course.Bar(26)),
            (paints.WhitePageWithRedPath, course.Phrase(6)), (paints.WhitePage, course.Phrase(7)),
        }) course.Wear(look, time, hard);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (1.9f, new(-22, 0, 0));
        foreach (var (time, angles, distance) in new[]
        {
            (course.Phrase(2), new Vector3(-29, 10, 0), 2f), (course.Bar(8), new(-29, 8, 0), 2), (course.Phrase(3), new(-30, 0, 0), 2),
            (course.Phrase(4), new(-18, -10, 0), 1.95f), (course.Phrase(5), new(-26, 0, 0), 2), (course.Bar(26), new(-14, 0, 0), 1.9f),
            (course.Phrase(6), new(-28, 0, 0), 2), (course.Phrase(7), new(-20, 0, 0), 2.3f),
        }) course.Turn(time - 0.3, angles, 1, distance);
    }
}
