using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The giant elks. The path is the other end of their scarf.
internal sealed partial class MountainsCourse
{
    // The first elk stands astride the path, and the line runs between its legs. The end of its scarf hangs down and becomes the path.
    private void GreetTheElk()
    {
        const float size = 1.25f;
        var (slips, stands) = (course.Bar(2), course.Bar(3));
        var elk = new GreatElk(paints.Fur(isLit: false)).Treads((float)course.Song.BarLength).Blinks(0.9, 1.05, stands + 0.1, stands + 0.9).Slips(slips, stands);
        elk.Piece.Transform.LocalScale = new(size);
        var place = AstrideThePath(Dawn, size);
        // The elk leaps over the camera once the line has passed.
        course.Root.Part("Elk at the start", place).Part("Leaps", default).Leaves(Dawn + 0.75, new(0, 46, -14), 0.8f).Take(elk.Piece);
        HangTheScarf(place + size * new Vector3(0, 13.4f, -5.3f), Dawn - 1, pulled: stands - 0.5);
    }

    // Returns the position of an elk under which the line runs at a time. Keeps the ground below its feet free.
    private Vector3 AstrideThePath(double time, float size)
    {
        var place = course.On(time).Up(-Depth).Place with { X = course.Way.MeanX(time, 8, 0.1) };
        foreach (var side in new[] { -GreatElk.Stride, GreatElk.Stride }) course.TryTake(place + new Vector3(side * size, 0, 5), 5, 0, time);
        return place;
    }

    // Hangs the end of a scarf from `top` down to the path, on which it goes on towards the line. It reaches the path where the line runs at `foot`.
    private void HangTheScarf(Vector3 top, double foot, double pulled)
    {
        const float thickness = 0.34f;
        var spot = course.On(foot);
        var height = top.Y - spot.Place.Y;
        var back = Vector2.Dot(new(top.X - spot.Place.X, top.Z - spot.Place.Z), Vector2.Normalize(new(MathF.Sin(spot.Yaw * Maths.Radians), MathF.Cos(spot.Yaw * Maths.Radians))));
        var band = Band(thickness, new(4.4f, 0.1f), new(1.8f, 0.12f), new(0.9f, 0.3f), new(0.3f, 0.9f), new(0, 2), new(-0.3f * back, 0.5f * height), new(-back, height));
        var end = course.Root.Part("End of the scarf", spot.Place, new(0, spot.Yaw + 180, 0)).Shrinks(pulled, new(1, 0.02f, 1), 0.35f);
        end.Part("Band", default, new(-90, -90, 0)).Solid("Plate " + band, default, new(1, course.FloorAt(foot).Width, 1), paints.Path);
    }

    // Returns the outline of a band along these points, from the first to the last one.
    private static string Band(float thickness, params Vector2[] points)
    {
        var sides = points.Select((point, i) =>
        {
            var way = Vector2.Normalize(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]);
            return (Right: point + new Vector2(way.Y, -way.X) * thickness / 2, Left: point + new Vector2(-way.Y, way.X) * thickness / 2);
        }).ToArray();
        return string.Join(' ', sides.Select(static side => side.Right).Concat(sides.Reverse().Select(static side => side.Left))
            .Select(static corner => string.Create(CultureInfo.InvariantCulture, $"{corner.X:0.###},{corner.Y:0.###}")));
    }
}
