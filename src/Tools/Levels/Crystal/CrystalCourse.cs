using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The night is a cat that sleeps with one eye open, which is the moon. Each phrase shows a landscape that turns out to be a part of the cat. At the end, the
/// cat opens its other eye, which is the sun. The path is a red thread that kittens follow.
/// </summary>
internal sealed partial class CrystalCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and kittens appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly CrystalPaints paints = new();

    private CrystalCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new CrystalCourse(course).Print();

    private void Print()
    {
        (course.IsPrint, course.HasGoldenGate) = (true, false);
        course.CameraShift = new(0, 17, 0);
        course.Ground = paints.Ground;
        LayPath();
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, Appears(i + 1), Pages.Cut);
        TurnTheView();
        WakeTheMoon();
        PrickTheEars();
        RaiseTheRiver();
        ScratchTheSky();
        LookThroughTheTree();
        BiteWithTheCave();
        ArchTheMountain();
        ShootTheWhiskers();
        StandAmongTheTrees();
        OpenTheSun();
        SeatKittens();
    }

    private void LayPath()
    {
        course.LayGrowingPath(3.2f, Lead);
        course.Floor(course.Phrase(2), width: 2.8f);
    }

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2.2f, new(-20, 0, 0));
        foreach (var (phrase, angles, distance) in new (int, Vector3, float)[]
        {
            (2, new(-14, 10, 0), 2.2f), (3, new(-26, -8, 0), 2), (4, new(-28, 0, 0), 2), (5, new(-16, 0, 0), 2), (6, new(-24, 0, 0), 2),
            (7, new(-18, 10, 0), 2), (8, new(-24, 0, 0), 2.1f), (9, new(-28, 0, 0), 2), (10, new(-26, 0, 0), 2.1f),
        })
            course.Turn(course.Phrase(phrase) - 0.2, angles, ViewTurn, distance);
    }

    // Returns the time at which the page of a phrase appears. The change is complete when the first beat sounds.
    private double Appears(int phrase) => Pages.Appears(course.Phrase(phrase));

    // Puts kittens beside the path, one at a time, and one at the finish.
    private void SeatKittens()
    {
        // Seconds between two kittens, and from the start of a phrase to its first kitten.
        const double apart = 4, first = 1;
        var end = course.Song.End;
        Seat(end, course.On(end).Straight.Moved(3.4f, 3));
        var last = -apart;
        foreach (var tap in course.Song.Taps)
        {
            var spot = course.Beyond(tap, 2.6f).Straight;
            if (tap - last < apart || tap - course.Phrase(course.PhraseAt(tap)) < first || !course.TryTake(spot.Place, 1.4f, 2.4f, tap)) continue;
            Seat(tap, spot);
            last = tap;
        }
    }

    // Puts a kitten on a spot. It stays until its page disappears.
    private void Seat(double tap, Spot spot)
    {
        var phrase = course.PhraseAt(tap - 0.01);
        var kitten = CrystalKitten.Build(Math.Max(tap - Lead, Appears(phrase)), tap, course.PageEnd(phrase), course.ViewAt(course.PhraseEnd(phrase) - 1),
            paints.Ink);
        course.Put(kitten, spot.Up(-course.Depth));
    }
}
