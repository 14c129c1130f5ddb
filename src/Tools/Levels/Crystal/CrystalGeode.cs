using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Rings of crystals that point at the way: the line and whoever follows it run through them, as through a hollow stone.</summary>
internal static class CrystalGeode
{
    private const float Radius = 24, Height = 1;
    private const int Shards = 13;

    /// <param name="from">When the first of them rises.</param>
    public static void Arch(CourseBuilder course, CrystalPaints paints, double from, IEnumerable<double> times)
    {
        foreach (var (number, time) in times.Index())
        {
            var spot = course.On(time).Straight.Up(-course.Depth);
            spot = spot with { Place = spot.Place with { X = course.Beats(time - 2, time + 2).Average(near => course.Way.At(near).X) } };
            foreach (var side in new[] { -1, 1 }) course.TryTake(spot.Moved(side * Radius, 0).Place, 3, 0);
            var piece = new SceneObject("Geode");
            // One a beat, out of the ground.
            var arch = piece.Part("Rise", default).Comes(from + number * course.Beat, new(0, -1.4f * Radius, 0), 0.7f);
            for (var i = 0; i < Shards; i++)
            {
                var (angle, length) = (196f * i / (Shards - 1) - 98, (5 + 4 * Any(i, number + 90)) * (i % 2 == 0 ? 1 : 0.7f));
                var shard = arch.Part("Shard", new(0, Height, 0), new(0, 0, angle + 5 * Any(i, number + 95)));
                var (place, width) = (new Vector3(0, Radius - length * 0.42f, 0), 0.36f * length + 0.5f);
                shard.Solid("Crystal 6", place, new(width, length, width), paints.Deep);
                shard.Solid("Crystal 6", place, new(width * 1.3f, length * 1.16f, width * 1.3f), i % 3 == 1 ? paints.Glimmer : paints.Flash);
                shard.Dissolve();
            }

            course.Put(piece, spot);
        }
    }
}
