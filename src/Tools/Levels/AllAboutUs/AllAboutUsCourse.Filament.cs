using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The inside of a huge valve: glowing arches that the path runs through.
internal sealed partial class AllAboutUsCourse
{
    private const float ArchHalf = 11, ArchTop = 22;

    private void RunThroughTheFilament()
    {
        // The arches stand halfway between the tall valves.
        var (from, to) = (course.Bar(9.25), course.Bar(12.3));
        foreach (var time in course.Beats(from, to, every: 4))
        {
            var place = InView(time, ArchHalf - 6);
            foreach (var side in new[] { -1, 1 }) course.TryTake(place + new Vector3(side * ArchHalf, 0, 0), 1.4f, 0);
            // The arch lifts off soon after the line has passed, because one of its legs would cover the path when the camera comes near. Its feet sink.
            var arch = moving.Part("Filament", place).Part("Goes", default).Leaves(time + 0.3, new(0, ArchTop + 30, 0), 0.5f).Part("Comes", default).Rises(time - 5 * course.Beat, new(0, -ArchTop - 3, 0), 0.8f);
            arch.Add<StaticObjectsContainer>();
            AddHoop(arch, 0.8f, 0, paints.Embers[2]);
            AddHoop(arch, 0.5f, 1, paints.Parts.Fire);
            AddHoop(arch, 0.2f, 2, paints.Parts.Heart);
            var feet = moving.Part("Feet", place).Leaves(time + 0.3, new(0, -3, 0), 0.25f).Part("Come", default).Rises(time - 5 * course.Beat, new(0, -3, 0), 0.8f);
            feet.Add<StaticObjectsContainer>();
            foreach (var side in new[] { -1, 1 })
            {
                feet.Solid("Cylinder 16", new(side * ArchHalf, 0.5f, 0), new(2.6f, 1, 2.6f), paints.Parts.Case);
                feet.Solid("Cylinder 16", new(side * ArchHalf, 1.41f, 0), new(1.6f, 0.82f, 1.6f), paints.Parts.Metal);
            }
        }
    }

    // Returns a position on the ground where the camera looks while the line approaches. Objects on both sides of this position frame the robot. `reach`
    // is the largest distance to the path at this time, in world units.
    private Vector3 InView(double time, float reach)
    {
        var path = course.Way.At(time).X;
        return new(Math.Clamp(course.Way.MeanX(time - 1.5, 10, 0.15), path - reach, path + reach), -Depth, CourseWay.Ahead(time));
    }

    // Adds one layer of an arch. Layers with higher numbers are closer to the player.
    private static void AddHoop(SceneObject arch, float width, int layer, Material paint)
    {
        const int steps = 24;
        IEnumerable<Vector3> bend = Enumerable.Range(0, steps + 1).Select(step => MathF.PI * step / steps)
            .Select(angle => new Vector3(ArchHalf * MathF.Cos(angle), ArchTop - ArchHalf + ArchHalf * MathF.Sin(angle), width));
        arch.Board(Ink.Stroke([new(ArchHalf, 1, width), .. bend, new(-ArchHalf, 1, width)]), new(0, 0, -0.1f * layer), 1, 1, 0.05f, paint);
    }
}
