using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// A garden with maples, and circles of ink around the path.
internal sealed partial class SamuraiCourse
{
    // Outline of a maple leaf with five lobes and a bent stem. The longest lobe is 10 units long.
    private static readonly string MapleLeaf = Ink.Shape(new[] { (-112, 6.4f), (-56, 9), (0, 10f), (56, 8.8f), (112, 6.8f) }
        .SelectMany(static lobe => new[]
        {
            At(lobe.Item1 - 28, 4.1f), At(lobe.Item1 - 15, 0.66f * lobe.Item2), At(lobe.Item1, lobe.Item2), At(lobe.Item1 + 15, 0.66f * lobe.Item2),
        })
        .Concat([At(140, 3.6f), At(172, 2.6f), At(168, 5), At(157, 7.6f), At(160, 7.9f), At(174, 5.2f), At(186, 2.6f), At(220, 3.6f)]));

    private void PlantTheGarden()
    {
        PaintCircles();
        PlantMaples();
        PlantShrubs();
        DropLeaves(Swings, course.Phrase(3) - 1);
        // The line leaves to the right here, so that most of the paper is free.
        DropLeaf(0, course.Phrase(3) - beat, 4.4f, course.On(course.Phrase(3)).Straight.Moved(2.4f, -14.5f).Up(-Depth));
        course.Put(Weather.Petals(course, course.Phrase(2), course.Phrase(3), paints.Flat, 9), course.On(course.Phrase(2)).Straight);
    }

    // Paints upright circles around the path, through which the line runs.
    private void PaintCircles()
    {
        const float radius = 8.4f;
        const int strokes = 14;
        foreach (var (i, time) in course.Beats(course.Bar(5), course.Bar(6.5), every: 4).Index())
        {
            var circle = new SceneObject("Circle in the air", course.Root);
            circle.Transform.LocalPosition = new(MiddleAt(time), 0.7f * radius, CourseWay.Ahead(time));
            var ring = circle.Part("Splashes", default).Bursts(time + 0.08, 5, 0.45f);
            for (var n = 0; n < strokes; n++)
            {
                Vector3[] spine = [.. Enumerable.Range(0, 5).Select(step => PointAt(n + step * 1.08f / 4))];
                ring.Part("Stroke", default).Grows(time - 5 * beat + 0.05 * n, 0.1f, Ease.OutQuad)
                    .Board(Ink.Stroke(spine), default, 1, 1, 0.05f, i % 2 == 1 ? paints.Dry : paints.Strong);
            }
        }

        // The stroke begins wide and ends thin. The circle is open at the bottom, where the path runs through.
        static Vector3 PointAt(float stroke)
        {
            var share = stroke / strokes;
            var angle = (222 - 264 * stroke / strokes) * Maths.Radians;
            return new(radius * MathF.Cos(angle), radius * MathF.Sin(angle), 1.5f - 1.1f * share + 0.16f * MathF.Sin(9 * share));
        }
    }

    // Plants maples on the left of the path, because the camera looks from the right.
    private void PlantMaples()
    {
        foreach (var (bar, aside, size, drawn) in new[] { (7.2f, -18f, 1.15f, 5.9f), (8.3f, -16, 0.95f, 6.7f) })
        {
            var time = course.Bar(bar);
            var spot = course.On(time).Straight.Moved(aside, 4).Up(-Depth).Turned(-26);
            course.TryTake(spot.Place, 2, 0);
            var tree = GreatMaple.Build(course.Bar(drawn), beat, paints);
            tree.Transform.LocalScale = new(size);
            // The tree shrinks away before the camera looks from above, because the tree would then seem to lie on the paper.
            var whole = new SceneObject("Maple").Part("Withers", default).Swells(course.Phrase(3) + 0.3, 0.6f, 1, new(0.01f), Ease.InBack).Take(tree).Parent!;
            course.Put(whole.Within(time - 8, time + 5), spot);
        }
    }

    // Pines, bamboo and raked sand surround the maples.
    private void PlantShrubs()
    {
        foreach (var (i, time) in course.Beats(Swings, course.Bar(7), every: 1.5).Index())
        {
            var comes = time - 3.4;
            var size = 8 + 4 * Any(i, 8);
            var thing = (i % 3) switch
            {
                0 => Ink.Pine(i, comes, size, paints.Strong, i % 2 == 0 ? paints.Flat : paints.Wash),
                1 => RakedSand(i, comes),
                _ => Ink.Bamboo(i, comes, size, paints.Dry, paints.Mist, stalks: 4),
            };
            course.PutFree(thing.Within(time - 8, time + 4), time, i % 2 == 0, i % 3 == 1 ? 7 : 4, i % 3 == 1 ? 3 : size, 7 + 14 * Any(i, 9), 36);
        }
    }

    private SceneObject RakedSand(int number, double time)
    {
        var piece = Ink.Stone(number, time, 4.4f, paints.Strong, paints.Wash);
        foreach (var (i, radius) in new[] { 3.6f, 5, 6.4f }.Index())
            piece.Part("Ring", new(0, 0.08f, 0), new(0, 130 * i, 0)).Take(Ink.Circle(time + 0.3 * (i + 1), radius, paints.Mist));
        return piece;
    }

    // Large maple leaves lie on the paper beside the path.
    private void DropLeaves(double from, double to)
    {
        foreach (var (i, time) in course.Beats(from, to, every: 2).Index())
        {
            var size = 2.2f + 1.6f * Any(i, 71);
            DropLeaf(i, time, size, course.OnGround(time, false, 1.2f * size + 3.5f * Any(i, 73)));
        }
    }

    private void DropLeaf(int number, double time, float size, Spot spot)
    {
        var leaf = new SceneObject("Maple leaf");
        var lies = leaf.Part("Lies", default, new(0, (number % 2 == 0 ? 1 : -1) * (65 + 60 * Any(number, 72)), 0)).Grows(time - 4 * beat, 0.4f);
        lies.Solid("Plate " + MapleLeaf, default, new(size / 10, 0.001f, size / 10), number % 3 == 1 ? paints.Shade : paints.Flat);
        course.Put(leaf, spot.Up(0.15f));
    }

    private static Vector2 At(float angle, float far) => far * new Vector2(MathF.Sin(angle * Maths.Radians), MathF.Cos(angle * Maths.Radians));
}
