using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The path, which is the pipe of the tuba, and its forks, at which the player chooses a road by tapping.
internal sealed partial class ParkCourse
{
    private const float PipeWidth = 2.6f;

    // The height of the pipe as a share of its width.
    private const float Flatness = 0.5f;

    // The space between the pipe and the line, in which the enamel of the side roads lies.
    private const float Gap = 0.04f;

    // Lays a pipe that grows from corner to corner.
    private void LayPipe()
    {
        course.Depth = 0.5f;
        course.Floor(0, PipeWidth, thickness: course.Depth, material: paints.Air, motion: (leg, comes, _) => Round(leg).Extends(comes));
        (course.SideMotion, course.GemLead) = ((leg, comes, _) => Round(leg).Extends(comes - Lead), Lead);
    }

    // Adds the mouthpiece at the beginning of the pipe.
    private void AddMouthpiece()
    {
        const float wide = 1.5f;
        var mouthpiece = new SceneObject("Mouthpiece");
        var high = Flatness * PipeWidth;
        foreach (var (behind, size) in new[] { (0f, 1f), (0.9f, wide) })
            mouthpiece.Solid("Cylinder 40", new(0, -Gap - wide * high / 2, -behind), new(size * PipeWidth, 1 + behind, size * high),
                paints.Pipe, new(90, 0, 0));
        course.Put(mouthpiece, course.On(0));
    }

    // Replaces the box of a leg by a round pipe with an elbow at its end.
    private SceneObject Round(SceneObject leg)
    {
        var (width, length) = (leg.Transform.LocalScale.X, leg.Transform.LocalScale.Z);
        leg.Get<MeshRenderer>()!.RemoveNow();
        foreach (var child in leg.Children.ToArray()) child.DestroyNow();
        var high = Flatness * width / course.Depth;
        // The leg begins and ends half a width behind the corners.
        var (middle, back) = (0.5f - high / 2 - Gap / course.Depth, 0.5f * width / length);
        leg.Solid("Tube 20", new(0, middle, -back), new(1, 1, high), paints.Pipe, new(90, 0, 0));
        leg.Solid("Sphere 16", new(0, middle, 0.5f - back), new(1, high, width / length), paints.Pipe);
        return leg;
    }

    // Gives each road of a fork its own enamel.
    private void MarkRoads(Fork fork)
    {
        const float thicker = 1.04f, below = -0.005f;
        var (width, length) = (course.FloorAt(fork.Leave).Width, (float)(fork.Meet - fork.Leave) * Hero.SPEED);
        for (var road = 0; road < fork.Roads; road++)
        {
            var surface = new SceneObject("Road");
            surface.Solid("Cylinder 20", new(0, below - thicker * Flatness * width / 2, 0), new(thicker * width, length - width, thicker * Flatness * width),
                paints.Surfaces[fork.First + road], new(90, 0, 0));
            course.Put(surface, course.OnRung(fork, road, 0.5f));
            surface.Grows(fork.Leave - Lead + 0.3, 0.3f);
        }
    }
}
