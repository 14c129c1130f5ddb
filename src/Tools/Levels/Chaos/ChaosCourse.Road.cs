using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The path, which climbs, falls, comes together before the line and falls apart behind it.
internal sealed partial class ChaosCourse
{
    // The heights of both falls onto another storey, and those of both climbs, in world units.
    private const float ShortFall = 6.5f, DeepFall = 14, FirstClimb = 8, SecondClimb = 12;

    private const float TailTime = 0.9f;

    // The parts of the path that the tune lifts, and the part that the strokes before midnight shake.
    private readonly (double From, double To) firstClimb, secondClimb, shaken;

    private void LayPath()
    {
        course.Depth = 3.2f;
        course.RaisedTailTime = TailTime;
        course.TurnRound(turn);
        course.TurnRound(secondTurn);
        course.Floor(0, width: 2.9f, thickness: 0.6f);
        course.Floor(firstClimb.From, width: 2.8f);
        course.Raise(firstClimb.From, firstClimb.To, (firstClimb.To - 2, FirstClimb), (firstClimb.To - 1.5, FirstClimb), (firstClimb.To, 0));
        course.Raise(shaken.From, shaken.To, [.. Shakes()]);
        course.Floor(fall, width: 3.2f, drop: ShortFall);
        // While time runs backwards, the pieces of the path float apart ahead of the line and fly home just before the line arrives.
        course.Floor(back, motion: FlyHome, lead: 1.7, every: 0.42);
        course.Floor(secondFall, width: 3, drop: DeepFall, motion: CourseBuilder.Still);
        course.Floor(course.Phrase(7), width: 2.65f);
        course.Raise(secondClimb.From, secondClimb.To, (secondClimb.To - 1.7, SecondClimb), (secondClimb.To - 1.1, SecondClimb), (secondClimb.To, 0));
    }

    // Each stroke of the clock lifts the path for a moment.
    private IEnumerable<(double Time, float Height)> Shakes()
    {
        const float high = 0.9f;
        var last = shaken.From;
        foreach (var stroke in course.Song.Notes("bell", shaken.From + 0.2, shaken.To - 0.2))
        {
            yield return ((last + stroke) / 2, 0);
            yield return (stroke, high);
            last = stroke;
        }

        yield return (shaken.To, 0);
    }

    // Shows the parts of the path that the course only carries.
    private void ShowTheRoad()
    {
        Climb(firstClimb);
        Climb(secondClimb);
        course.LayPlanks(shaken.From, shaken.To, paints.Path, length: 1.9f, gap: 0.12f, motion: FlyTogether, lead: 2);
    }

    // Planks on pillars rise out of the clock face before the line, and sink behind it.
    private void Climb((double From, double To) climb)
    {
        const float length = 1.9f, gap = 0.12f, lead = 2.2f;
        foreach (var plank in course.LayPlanks(climb.From, climb.To, paints.Path, length, gap, RiseAndSink, lead)) ChaosFurniture.Move(plank.Parent!);
        var pillars = course.PartOfStorey(climb.From).Part("Pillars", default);
        var every = course.Beat / 2;
        foreach (var time in course.Beats(climb.From + every, climb.To, 0.5))
        {
            var height = course.RaisedAt(time) + course.Depth - 0.6f;
            var below = new Vector3(0, -height - 4, 0);
            // `SideCubes` sets the times at which the pillars rise.
            pillars.Part("Pillar", course.OnRaised(time).Up(-0.7f).Place).Comes(climb.From - lead + every, below, 0.45f)
                .Part("Sinks", default).Leaves(time + 0.9, below, 0.7f)
                .Solid("Cube", new(0, -height / 2, 0), new(1.5f, height, 1.5f), paints.Pillar, new(0, 45, 0));
        }

        pillars.Add<SideCubes>(steps => steps.cubeGap = every);
        ChaosFurniture.Move(pillars);
    }

    private static void RiseAndSink(SceneObject plank, double comes, double goes)
    {
        var deep = new Vector3(0, -12, 0);
        plank.Comes(comes, deep, 0.45f);
        plank.Held("Sinks").Leaves(goes + 0.5, deep, 0.7f);
    }

    private static void FlyHome(SceneObject piece, double comes, double goes)
    {
        const float seconds = 0.45f;
        var number = (int)(100 * goes);
        var from = new Vector3(22 * Any(number, 111) - 11, 1 + 7 * Any(number, 112), 14 * Any(number, 113) - 7);
        piece.Unfolds(comes, new(120 * Any(number, 114) - 60, 160 * Any(number, 115) - 80, 0), seconds, Ease.OutCubic);
        var holder = piece.Held("Flies home").Rises(comes, from, seconds, Ease.OutCubic);
        ChaosFurniture.Move(holder);
    }

    // The planks fly together from both sides before the line, and fall apart behind it.
    private void FlyTogether(SceneObject plank, double comes, double goes)
    {
        var number = (int)(100 * goes);
        plank.Comes(comes, new(30 * Any(number, 101) - 15, -6 - 8 * Any(number, 102), 0), 0.4f);
        plank.Held("Falls").Leaves(goes + 0.4, new(12 * Any(number, 103) - 6, -16, 0), 0.9f);
    }
}
