using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Printed pictures of a chess war in black, white and red, one behind the other. A king fights against a pawn, and the other pieces fall. At the end a
/// pawn casts the king's shadow.
/// </summary>
internal sealed partial class TheWarCourse
{
    // Seconds by which the path appears ahead of the line.
    private const float Lead = 3.6f;

    private readonly CourseBuilder course;
    private readonly TheWarPaints paints = new();

    private TheWarCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new TheWarCourse(course).SetUp();

    private void SetUp()
    {
        course.Depth = 1;
        course.Recess = 0;
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.Ground = paints.Ground;
        LayPath();
        Wear();
        LookAtIt();
        CastTheShadow();
        ShowTheCrown();
        MoveTheHand();
        CutTheKing();
        StrikeWithLightning();
        RunThroughTheArmy();
        RaiseThePawn();
        OpenTheDoor();
        CrownThePawn();
    }

    private void LayPath()
    {
        FloorMotion extends = static (leg, _, _) => leg.ExtendsAhead(Lead);
        (course.SideMotion, course.GemLead) = (extends, Lead - 0.3);
        course.Floor(0, width: 3, thickness: 0.5f, motion: extends);
        course.Floor(course.Phrase(2), width: 2.9f);
        course.Floor(course.Bar(11), width: 2.8f);
        course.Floor(course.Phrase(4), width: 2.86f);
        course.Floor(course.Phrase(6), width: 2.8f);
    }

    private void Wear()
    {
        const float hard = 0.08f;
        foreach (var (look, time) in new[]
        {
            (paints.WhitePage, 0), (paints.BlackPage, course.Phrase(2)), (paints.RedPage, course.Bar(8)), (paints.WhitePage, course.Phrase(3)),
            // For one bar, the lightning is black on white.
            (paints.BlackPage, course.Phrase(4)), (paints.WhitePage, course.Bar(20)), (paints.BlackPage, course.Bar(21)), (paints.BloodyPage, course.Phrase(5)), (paints.RedPage, course.Phrase(6)),
            (paints.BlackPage, course.Phrase(7)), (paints.WhitePage, course.Song.End),
        }) course.Wear(look, time, hard);
    }
}
