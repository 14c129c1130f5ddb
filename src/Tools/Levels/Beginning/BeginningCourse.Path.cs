using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The path: its widths and heights, and how it moves.
internal sealed partial class BeginningCourse
{
    // How far the line falls where the path breaks off, in world units.
    private const float FallDepth = 13;

    // The height of a step in the dance, and the height to which the great crane carries the line. In world units.
    private const float Step = 2;
    private const float Lift = 9;

    // The times at which the red hill bumps into the path from below.
    private readonly double[] bumps = [.. new[] { 9.625, 10.125, 10.625 }.Select(course.Bar)];

    private void LayFloor()
    {
        course.Foot = Depth;
        course.Floor(0, width: 3.6f, thickness: 0.8f);
        course.Floor(course.Bar(3), motion: Unfold, lead: 1.3, every: beat / 2);
        course.Floor(course.Bar(8), width: 3, drop: 1.2f, motion: CourseBuilder.Still);
        RaiseOverBumps();
        course.Floor(course.Bar(12), drop: 1.5f);
        RaiseOverLeaps();
        // The lower path is invisible where the line falls onto it.
        course.Floor(Breaks, width: 3, drop: FallDepth, thickness: 0.4f, motion: static (piece, _, _) => piece.IsActive = false);
        course.Floor(course.Phrase(6) - 0.85, motion: CourseBuilder.Still);
        RaiseOverWaves();
        course.Floor(course.Phrase(7) + 2 * beat, motion: static (piece, comes, _) => piece.Comes(comes, new(0, -3, 0), 0.35f), lead: 2, every: beat / 2);
        course.Floor(course.Phrase(8), width: 3, thickness: 1, motion: CourseBuilder.Still);
        // The dance climbs a step with each bar.
        foreach (var leap in new[] { 29.75, 30.75, 31.75, 32.5 }) course.Jump(course.Bar(leap), climb: Step);
        course.Raise(Rises, Lands, (Lands, Lift));
        course.Floor(course.Phrase(10), width: 2.6f);
    }

    // Ahead of the line, the path is a strip of paper with zigzag folds. Each piece becomes flat at its time.
    private static void Unfold(SceneObject piece, double comes, double goes)
    {
        const float steepness = 0.9f;
        const float seconds = 0.24f;
        var size = piece.Transform.LocalScale;
        var material = piece.Get<MeshRenderer>()!.SharedMaterial;
        var folds = piece.Parent!.Part("Folds", piece.Transform.LocalPosition, piece.Transform.LocalEulerAngles).Shrinks(comes, new(1, 0.02f, 1), seconds);
        foreach (var side in new[] { -1, 1 })
            folds.Solid("Cube", new(0, steepness * size.Z / 4, side * size.Z / 4), size with { Z = size.Z / 2 * MathF.Sqrt(1 + steepness * steepness) }, material,
                new(side * MathF.Atan(steepness) * Maths.Degrees, 0, 0));
        piece.Comes(comes + 0.8 * seconds, new(0, -0.02f, 0), 0.05f);
    }

    // The path rises where the red hill hops below it.
    private void RaiseOverBumps()
    {
        const float height = 2.6f;
        var from = bumps[0] - beat;
        var to = bumps[^1] + beat;
        course.Raise(from, to, [.. bumps.SelectMany(bump => new[] { (bump, height), (bump + beat, 0f) })]);
        course.LayPlanks(from, to, colors.Path, 1.2f, 0.1f, (plank, comes, _) => SpringUp(plank, course.FloorAt(from), comes), lead: 0.5);
    }

    // The plank lies level on the floor until it springs up to its place and slope.
    private static void SpringUp(SceneObject plank, FloorStyle floor, double time)
    {
        const float seconds = 0.3f;
        var place = plank.Transform;
        plank.Rises(time, new(0, floor.Height - floor.Thickness / 2 - place.LocalPosition.Y, 0), seconds);
        plank.Unfolds(time, new(-MathF.IEEERemainder(place.LocalEulerAngles.X, 360), 0, 0), seconds);
    }

    // The path leaps like the foxes beside it. Its planks turn over as the sun rises.
    private void RaiseOverLeaps() =>
        Wave([.. course.Beats(course.Bar(15), course.Bar(16.6))], 2.4f, 1.4f, 1.5, static (plank, comes, _) => plank.Unfolds(comes, new(0, 0, 175), 0.35f));

    // The path floats on the sea and follows its waves. Its planks come up out of the water.
    private void RaiseOverWaves() =>
        Wave([.. course.Beats(course.Bar(21.5), course.Bar(24.6), every: 2)], 3, 1.6f, 2, static (plank, comes, _) => plank.Comes(comes, new(0, -3, 0), 0.35f));

    // Lets the path rise by `height` and sink again in turn, from each time to the next.
    private void Wave(double[] times, float height, float length, double lead, FloorMotion motion)
    {
        course.Raise(times[0], times[^1], [.. times.Skip(1).Select((time, i) => (time, i % 2 == 0 ? height : 0))]);
        course.LayPlanks(times[0], times[^1], colors.Path, length, 0.1f, motion, lead);
    }
}
