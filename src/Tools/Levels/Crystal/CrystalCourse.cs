using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A dark cave that is a great cat. Each phrase shows one part of the cat, and only the last one shows all of it, in daylight.</summary>
internal sealed partial class CrystalCourse
{
    // Seconds in which the camera turns to a new view.
    private const float ViewTurn = 0.9f;

    // Seconds by which diamonds and kittens appear before the line reaches them.
    private const double Lead = 2.2;

    private readonly CourseBuilder course;
    private readonly CrystalPaints paints = new();

    private CrystalCourse(CourseBuilder course) => this.course = course;

    public static void Build(CourseBuilder course) => new CrystalCourse(course).Draw();

    private void Draw()
    {
        (course.Zoom, course.View) = (2, new(-20, 0, 0));
        course.HasGoldenGate = false;
        course.Depth = 0.5f;
        course.Ground = paints.Ground;
        course.Floor(0, width: 3.2f, thickness: course.Depth, motion: static (leg, comes, _) => Stroke(leg, comes));
        course.Floor(course.Phrase(2), width: 2.8f);
        course.SideMotion = static (leg, comes, _) => Stroke(leg, comes - Lead);
        course.GemLead = Lead;
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, i == 0 ? 0 : Cut(i + 1), CrystalPage.Cut);
        foreach (var (phrase, angles, distance) in new (int, Vector3, float)[]
        {
            (2, new(30, 0, 0), 2.2f), (3, new(-8, -24, 0), 2), (4, new(-16, 0, 0), 2), (5, new(22, 0, 0), 2.3f), (6, new(-6, 0, 0), 2),
            (7, new(-14, 22, 0), 2), (8, new(8, 0, 0), 2.2f), (9, new(-24, 0, 0), 2), (10, new(-24, 0, 0), 2.1f),
        })
            course.Turn(course.Phrase(phrase) - 0.2, angles, ViewTurn, distance);
        OpenTheEyes();
        NarrowThePupil();
        PrickTheEar();
        SniffAtTheLine();
        PutDownThePaw();
        OpenTheMouth();
        SwingTheTail();
        PeepIn();
        CastTheShadow();
        SitInDaylight();
        SeatKittens();
    }

    // Lets a straight part of the path grow from its beginning.
    private static void Stroke(SceneObject leg, double comes)
    {
        var (place, parent) = (leg.Transform, leg.Parent!);
        var length = place.LocalScale.Z;
        var stroke = parent.Part("Stroke", place.LocalPosition - place.Forward * length / 2, place.LocalEulerAngles);
        stroke.Take(leg).Flows(comes, 0.3f, ease: Ease.OutCubic);
        (place.LocalPosition, place.LocalEulerAngles) = (new(0, 0, length / 2), default);
    }

    // Returns the time at which the picture of a phrase appears. The cut is over when the first beat sounds.
    private double Cut(int phrase) => course.Phrase(phrase) - CrystalPage.Cut - 0.01;

    // One kitten at a time sits beside the path and hops when the line turns.
    private void SeatKittens()
    {
        var last = -9.0;
        foreach (var tap in course.Song.Taps)
        {
            if (tap - last < 4) continue;
            var spot = course.Beyond(tap, 2.6f).Straight.Up(-course.Depth);
            if (!course.TryTake(spot.Place, 1.4f, 2.4f, tap)) continue;
            last = tap;
            var view = course.ViewAt(course.PhraseEnd(course.PhraseAt(tap)) - 1);
            course.Put(CrystalKitten.Build(1.4f, tap - Lead, tap, view, paints.Ink), spot);
        }
    }
}
