using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The ground, the plants and the weather around the snowman.</summary>
internal sealed class Meadow(SpringPaints paints)
{
    /// <summary>Adds broad brush strokes to the sky. Each `number` has other ones. They cover one layer.</summary>
    public void AddSky(SceneObject part, int layer, int number) => part.DrawAll(layer, paints.Light, Enumerable.Range(-2, 5).SelectMany(i =>
        DryBrush.Stroke(new(8.4f * i + 3 * Parts.Any(i + 9, number), 4.6f + 2 * Parts.Any(i + 9, number + 1)), 11 + 4 * Parts.Any(i + 9, number + 2),
            3.6f + 1.4f * Parts.Any(i + 9, number + 3))));

    /// <summary>Adds the ground, whose highest place is `top`. It covers one layer.</summary>
    public void AddField(SceneObject part, int layer, float top) =>
        part.Draw(layer, paints.Field, Ink.Shape([new(-40, -24, 0), new(-40, top - 1, 0),
            .. Curve(new(-20, top - 0.3f, 0), new(-9, top - 0.9f, 0), new(0, top, 0),
            new(9, top - 0.7f, 0), new(20, top, 0)), new(40, top - 1, 0), new(40, -24, 0)]));

    /// <summary>Adds trees beside the stage of an upright window. They cover three layers.</summary>
    /// <param name="number">Each number has trees of other sizes.</param>
    public void AddTrees(SceneObject part, int layer, float ground, Season season, int number)
    {
        for (var i = 0; i < 4; i++)
        {
            // The crown of a large tree is wider, so the tree stands farther aside.
            var (side, size) = (i % 2 == 0 ? -1 : 1, 0.7f + 0.6f * Parts.Any(i, number));
            AddTree(part.Sized(size * side, new((6 + 5.3f * size + 3 * i) * side, ground, 0)), layer, season, i);
        }
    }

    /// <summary>Adds a tree that is 11 units high. It covers three layers.</summary>
    public void AddTree(SceneObject part, int layer, Season season, int number)
    {
        Vector2[] ends = [new(-2.9f, 6.6f), new(-1.7f, 9.6f), new(0.5f, 10.8f), new(2.5f, 8.6f), new(3, 5.8f)];
        float[] forks = [3, 5, 6.4f, 4.6f, 2.6f];
        part.DrawAll(layer, paints.Wing, [Ink.Stroke(Curve(new(0, -0.4f, 1.5f), new(0.1f, 3, 1), new(0, 7, 0.6f), new(0.5f, 10.8f, 0.1f))),
            .. ends.Select((end, i) => Thin(Ink.Stroke(Curve(new(0.05f, forks[i], 0.6f), new(0.7f * end.X, forks[i] + 0.45f * (end.Y - forks[i]), 0.45f),
                new(end, 0.1f)))))]);
        if (season == Season.Buds)
            part.DrawAll(layer + 1, paints.Green, ends.SelectMany((end, i) => Enumerable.Range(0, 4).Select(n =>
                Leaf(Vector2.Lerp(end, new(0, forks[i]), 0.2f * n), 1.1f, n % 2 == 0 ? 30 : 130))));
        if (season is Season.Bare or Season.Buds) return;
        var (paint, stroke, size) = season switch
        {
            Season.Snow => (paints.Snow, paints.Shade, new Vector2(2.6f, 1.5f)),
            Season.Leaves => (paints.Green, paints.DarkGreen, new(4, 3.4f)),
            _ => (paints.Pink, paints.Rose, new(4, 3.4f)),
        };
        Vector2[][] crowns = [.. ends.Select((end, i) => DryBrush.Ball(end.X, end.Y - 0.4f, size.X + 0.6f * Parts.Any(i, number), size.Y))];
        part.DrawAll(layer + 1, paint, crowns.Select(Ink.Shape));
        part.DrawAll(layer + 2, stroke, crowns.SelectMany(static crown => DryBrush.Streaks(crown, 0.36f)));
    }

    /// <summary>Adds a snowdrop with a bud. Its origin is on the ground, and it is 3 units high. It covers three layers.</summary>
    public void AddShoot(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Green, Ink.Stroke(Curve(new(0, 0, 0.34f), new(0.1f, 1.6f, 0.3f), new(0.4f, 2.8f, 0.24f), new(1, 2.6f, 0.2f))));
        AddLeaves(part, layer + 1);
        part.DrawCurved(layer + 2, paints.Snow, Blob(1, (1, 2.8f), (1.35f, 2.2f), (1.1f, 1.5f), (0.7f, 2.2f)));
    }

    /// <summary>Adds the two leaves of a snowdrop. Their origin is on the ground. They cover two layers.</summary>
    public void AddLeaves(SceneObject part, int layer)
    {
        Vector3[][] leaves = [[new(0, 0, 0.4f), new(-0.6f, 1, 0.6f), new(-1.7f, 1.9f, 0.04f)],
            [new(0, 0, 0.4f), new(0.7f, 0.8f, 0.6f), new(1.9f, 1.3f, 0.04f)]];
        part.DrawAll(layer, paints.Green, leaves.Select(static leaf => Thin(Ink.Stroke(Curve(leaf)))));
        part.DrawAll(layer + 1, paints.Grass, leaves.Select(static leaf => Thin(Ink.Stroke(Curve([.. leaf.Select(static point =>
            new Vector3(point.X, point.Y + 0.06f, 0.36f * point.Z))])))));
    }

    /// <summary>Adds a tulip. Its origin is on the ground, and it is 4 units high. It covers three layers.</summary>
    public void AddTulip(SceneObject part, int layer, Material petal)
    {
        part.DrawAll(layer, paints.DarkGreen,
        [
            Ink.Stroke(new(0, 0, 0.34f), new(0, 2, 0.34f)),
            .. Pages.Sides.Select(static side => Thin(Ink.Stroke(Curve(new(0, 0, 0.4f), new(0.8f * side, 1, 0.44f), new(1.7f * side, 1.7f, 0.05f))))),
        ]);
        part.DrawCurved(layer + 1, petal, Blob(1, (0, 1.6f), (1, 2.1f), (1.45f, 3.8f), (0.7f, 3.1f), (0, 4.2f), (-0.7f, 3.1f), (-1.45f, 3.8f), (-1, 2.1f)));
        part.DrawAll(layer + 2, paints.Snow, [Ink.Stroke(new(0, 2, 0.05f), new(0, 2.8f, 0.2f), new(0, 3.6f, 0.04f))]);
    }

    /// <summary>Adds a sun with pointed rays. It covers one layer.</summary>
    public void AddSun(SceneObject part, int layer, float radius)
    {
        const int rays = 14;
        part.DrawAll(layer, paints.Yellow, [Disc(default, radius), .. Enumerable.Range(0, rays).Select(i =>
        {
            var way = Around(360f * i / rays, 1);
            return Ink.Stroke(way * (1.12f * radius) + new Vector3(0, 0, 0.3f * radius),
                way * ((i % 2 == 0 ? 1.7f : 1.45f) * radius) + new Vector3(0, 0, 0.02f));
        })]);
    }

    /// <summary>Adds rain of broad strokes, which falls during the whole page. It covers one layer.</summary>
    public void AddRain(SceneObject part, int layer, Material paint, float beat)
    {
        // The rain repeats after this height.
        const float period = 6;
        var falls = part.Part("Rain", default).Rains(0, 2 * beat, -1, new(0.25f * period, period, 0));
        var drops = new List<string>();
        for (var row = -3; row < 3; row++)
            for (var i = 0; i < 13; i++)
            {
                var (x, y) = (-19 + 3.1f * i + 0.25f * period * row, period * row + 5.2f * Parts.Any(i, 4));
                var length = 1.2f + 1.4f * Parts.Any(i, 9);
                drops.Add(Ink.Stroke(new(x + 0.25f * length, y + length, 0.04f), new(x + 0.06f * length, y + 0.3f * length, 0.24f), new(x, y, 0.16f)));
            }

        falls.DrawAll(layer, paint, drops);
    }

    /// <summary>Adds drops of water at some places. They cover one layer.</summary>
    public void AddDrops(SceneObject part, int layer, params IEnumerable<Vector2> places) => part.DrawAll(layer, paints.Water, places.Select(place =>
        Blob(1, (place.X, place.Y + 0.7f), (place.X + 0.36f, place.Y - 0.1f), (place.X, place.Y - 0.5f), (place.X - 0.36f, place.Y - 0.1f))));

    private static string Leaf(Vector2 place, float size, float angle)
    {
        var way = Around(angle, size);
        return Thin(Ink.Stroke(Curve(new(place, 0.05f), new Vector3(place, 0) + way / 2 + new Vector3(0, 0, 0.5f * size), new Vector3(place, 0) + way)));
    }
}
