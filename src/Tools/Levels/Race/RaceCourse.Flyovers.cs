using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Flyovers: the path climbs above the road, plank by plank, and comes down again.
internal sealed partial class RaceCourse
{
    // Times in seconds between which the path is raised, and the time at which it reaches its greatest height. Both flyovers end between two taps, so that early
    // and late turns stay on the path. The second one sinks slowly, because its top would otherwise hide the corners behind it.
    private (double From, double To, double Top, float Height)[] Flyovers =>
        [(course.Bar(9.375), course.Bar(12.4), course.Bar(10.7), 6), (course.Bar(43.375), course.Bar(45.88), course.Bar(44.1), 4.2f)];

    private bool IsRaised(double time) => Flyovers.Any(flyover => time > flyover.From - 0.01 && time < flyover.To - 0.01);

    private void RaiseThePath((double From, double To, double Top, float Height) flyover)
    {
        var (from, to, top, height) = flyover;
        course.Raise(from, to, (from, 0), (top, height), (to, 0));
    }

    private void BuildFlyovers()
    {
        foreach (var (from, to, top, _) in Flyovers)
        {
            foreach (var plank in course.LayPlanks(from, to, paints.Path, length: 2.2f, motion: Flip)) AddRim(plank);
            foreach (var corner in course.Way.Corners.Where(corner => corner > from && corner < top + 0.5)) AddPylon(corner);
        }
    }

    // Each plank swings up from below, ahead of the line.
    private static void Flip(SceneObject plank, double comes, double goes) => plank.Comes(comes, new(0, -4, 0), 0.35f);

    // Adds shining edges like those of the path on the ground.
    private void AddRim(SceneObject plank)
    {
        const float wide = 0.16f;
        plank.Solid("Cube", new(0, -0.3f, 0), new(1 + 2 * wide / plank.Transform.LocalScale.X, 0.7f, 1.02f), paints.Rail);
    }

    private void AddPylon(double corner)
    {
        const float thick = 0.7f;
        var top = course.OnRaised(corner).Place - new Vector3(0, 0.4f, 0);
        var height = top.Y + Depth;
        if (height > 2.5f) scenery.Solid("Cylinder 8", top - new Vector3(0, height / 2, 0), new(thick, height, thick), paints.Steel);
    }
}
