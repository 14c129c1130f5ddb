using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// A rainbow across the whole sky, as children draw it. One more band becomes real with every second beat.
internal sealed partial class PlayerGudieCourse
{
    private void SpanRainbow()
    {
        const float band = 2.1f, inner = 10, distance = 122;
        const double first = 25;
        var sky = new SceneObject("Sky");
        sky.Add<Backdrop>();
        var bow = sky.Part("Bow", new(0, -31.5f, distance));
        bow.Transform.LocalScale = new(1.35f);
        foreach (var (i, paint) in paints.Bow.Index())
        {
            var (time, radius) = (course.Bar(first) + i * 2 * beat, inner + (paints.Bow.Count - 1 - i) * band);
            bow.Part("Band", new(0, 0, 0.4f * i)).Grows(time, 0.9f, Ease.OutElastic).Board(Arc(radius, radius + band + 0.03f), default, 1, 1, 0.1f, paint);
        }

        for (var i = 0; i <= paints.Bow.Count; i++)
            bow.Part("Line", new(0, 0, 4)).Grows(course.Bar(first - 0.7) + i * beat / 4, 0.6f, Ease.OutCubic)
                .Board(Arc(inner + i * band - 0.08f, inner + i * band + 0.08f), default, 1, 1, 0.1f, paints.Pencilled);
        foreach (var side in new[] { -1, 1 })
            bow.Part("Foot", new(side * 15.4f, 3.9f, -1)).Grows(course.Bar(first) + (side + 1) * beat / 4, 0.8f, Ease.OutElastic).Take(Cloud(side));

        RaiseSun(bow.Part("Dawn", new(0, 2.6f, 3)));
        DriftClouds(sky);
        sky.SetParent(course.Root);
    }

    // Adds clouds in the low views of the rocket and of the sea. Each appears on a beat.
    private void DriftClouds(SceneObject sky)
    {
        (float Angle, float Height, float Size)[] clouds =
            [(-10, -9, 0.8f), (8, -12.5f, 1), (-26, -13, 1.3f), (24, -15, 0.8f), (38, -11, 1.4f), (-42, -15, 0.9f)];
        foreach (var (from, to) in new[] { (course.Bar(9), course.Bar(12) + beat), (course.Bar(17), course.Bar(20)) })
            foreach (var (i, (angle, height, size)) in clouds.Index())
            {
                // No cloud appears where the serpent's head fills the sky.
                if (IsSea(from) && i == 1) continue;
                var cloud = sky.Part("Side", default, new(0, angle, 0)).Part("Cloud", new(0, height, 98)).Grows(from + i * beat, 0.7f)
                    .Part("Drifts", default).Leaves(to, new(i % 2 == 0 ? -70 : 70, 0, 0), 1.6f).Take(Cloud(i % 2 * 2 - 1));
                cloud.Transform.LocalScale = new(size * 0.6f);
            }
    }

    private SceneObject Cloud(int side)
    {
        var cloud = new SceneObject("Cloud");
        foreach (var (x, y, size) in new[] { (-5.4f, -0.8f, 6.4f), (-1.6f, 0.6f, 9.4f), (3.2f, 0, 8), (6.6f, -1.2f, 5.4f) })
            cloud.Solid("Cylinder 24", new(side * x, y, 0), new(size, 0.1f, size), paints.Puff, new(-90, 0, 0));
        return cloud;
    }

    // The sun rises behind the castle.
    private void RaiseSun(SceneObject place)
    {
        const int rays = 14;
        var disc = place.Part("Rise", default).Comes(course.Song.End - 4 * beat, new(0, -14, 0), 4 * beat, Ease.OutCubic);
        disc.Solid("Cylinder 40", default, new(8.4f, 0.1f, 8.4f), paints.Dawn, new(-90, 0, 0));
        for (var i = 0; i < rays; i++)
            disc.Part("Ray", default, new(0, 0, 360f * i / rays)).Board("-0.5,5 0.5,5 0,7", default, 1, 1, 0.1f, paints.Dawn);
    }

    private static string Arc(float inner, float outer)
    {
        const int corners = 28;
        var outside = Enumerable.Range(0, corners + 1).Select(i => Around(outer, i));
        return Ink.Shape(outside.Concat(Enumerable.Range(0, corners + 1).Select(i => Around(inner, corners - i))));

        static Vector2 Around(float radius, int i) => radius * new Vector2(MathF.Cos(MathF.PI * i / corners), MathF.Sin(MathF.PI * i / corners));
    }
}
