namespace Segno.Tools;

/// <summary>
/// Printed pictures of a chess war, which follow each other. A white knight's shadow becomes a black knight and hunts the white knight. The black knight
/// repeats the white knight's moves, and is closer behind on each page. Then both change places. At the end, they stand together.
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
        SetUpCamera();
        CastTheShadow();
        LeapOverThePawns();
        RaiseTheShadow();
        LookIntoTheEye();
        Bargain();
        KnockOverThePawns();
        RepeatTheLeap();
        Argue();
        RaiseTheArmy();
        BurnTheCastle();
        ToppleTheKing();
        CrossTheKing();
        Stamp();
        RunFromTheGiant();
        BreakTheBoard();
        TurnTheCard();
        Rear();
        CloseIn();
        Bow();
        RaiseTheFlag();
        Meet();
        StandTogether();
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

    // Sets the colours of each page.
    private void Wear()
    {
        const float hard = 0.08f;
        foreach (var (look, time) in new[]
        {
            (paints.MossPage, 0), (paints.PinePage, course.Phrase(2)), (paints.MossPage, course.Bar(5)), (paints.NightPage, course.Bar(7)),
            (paints.OrangePage, course.Bar(8)), (paints.PinePage, course.Phrase(3)), (paints.MossPage, course.Bar(15)), (paints.IvoryPage, course.Bar(16)),
            (paints.NightPage, course.Phrase(4)), (paints.MossPage, course.Bar(20)), (paints.NightPage, course.Bar(21)),
            (paints.PinePage, course.Bar(22)), (paints.MossPage, course.Phrase(5)), (paints.IvoryPage, course.Bar(25)),
            (paints.OrangePage, course.Phrase(6)), (paints.MossPage, course.Phrase(7)),
        }) course.Wear(look, time, hard);
    }
}
