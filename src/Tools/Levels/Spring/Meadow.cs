using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The ground, the plants and the weather around the snowman.</summary>
internal sealed class Meadow(SpringPaints paints)
{
    /// <summary>Adds two broad brush strokes across the sky. Each `number` has other ones. They cover one layer.</summary>
    public void AddSky(SceneObject part, int layer, int number)
    {
        var (side, height) = (number % 4 == 1 ? 1 : -1, 2 * Parts.Any(number, 4));
        part.DrawAll(layer, paints.Light, [.. DryBrush.Sweep(new(-21 * side, 3 + height, 3.4f), new(-7 * side, 7.4f, 3.4f), new(6 * side, 6.4f - height, 3.8f),
            new(24 * side, 9, 3)), .. DryBrush.Sweep(new(21 * side, 0.6f, 2.2f), new(4 * side, 1.4f + height, 2.6f), new(-13 * side, -0.6f, 2))]);
    }

    /// <summary>Adds the ground. Its edge is straight and rises to one side. It covers one layer.</summary>
    public void AddField(SceneObject part, int layer, float top, float rise) =>
        part.Draw(layer, paints.Field, new(-40, -24), new(-40, top - 40 * rise), new(40, top + 40 * rise), new(40, -24));

    /// <summary>Adds trunks beside the stage of an upright window, which end above the screen. They cover one layer.</summary>
    /// <param name="number">Each number has other trunks.</param>
    public void AddTrees(SceneObject part, int layer, float ground, int number)
    {
        for (var i = 0; i < 4; i++)
        {
            var (side, width, lean) = (i % 2 == 0 ? -1 : 1, 0.9f + 1.5f * Parts.Any(i, number), 1.6f * Parts.Any(i, number + 5) - 0.8f);
            var x = (8.6f + 5.4f * (i / 2) + 1.6f * Parts.Any(i, number + 2)) * side;
            part.DrawAll(layer, paints.Tone,
            [
                Thin(Ink.Stroke(Curve(new(x, ground - 0.4f, 1.5f * width), new(x + 0.1f * lean, ground + 1.6f, width), new(x + lean, 11, 0.8f * width)))),
                .. Enumerable.Range(0, 3).Select(n =>
                {
                    var (fork, height) = (x + lean * (0.3f + 0.2f * n), ground + 3.4f + 2.4f * n);
                    return Ink.Stroke(new(fork, height, 0.6f), new(fork + (n % 2 == 0 ? -side : side) * (2.6f - 0.3f * n), height + 2 + Parts.Any(n, i), 0.1f));
                }),
            ]);
        }
    }

    /// <summary>Adds large plants beside the stage of an upright window, which grow in this season. They cover twenty layers.</summary>
    public void AddPlants(SceneObject part, int layer, float ground, Season season, int number)
    {
        foreach (var (i, x) in new[] { -15.6f, -11.6f, 11.6f, 15.4f }.Index())
        {
            var place = new Vector3(x + 1.4f * Parts.Any(i, number) - 0.7f, ground, 0);
            var size = 1.2f + 0.6f * Parts.Any(i, number + 3);
            // The plants on one side overlap.
            var from = layer + 10 * (i % 2);
            if (season == Season.Snowdrops) AddShoot(part.Sized(i < 2 ? size : -size, place), from);
            else if (season == Season.Leaves) AddLeaves(part.Sized(1.5f * size, place), from);
            else if (season == Season.Tulips) AddTulip(part.Sized(0.95f * size, place), from, i % 2 == 0 ? paints.Pink : paints.Yellow);
        }
    }

    /// <summary>Adds a snowdrop. Its origin is on the ground, and it is 3 units high. It covers ten layers.</summary>
    public void AddShoot(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Green, Ink.Stroke(Curve(new(0, 0, 0.34f), new(0.1f, 1.6f, 0.3f), new(0.5f, 2.9f, 0.24f), new(1.3f, 2.7f, 0.2f))));
        AddLeaves(part, layer);
        AddBlossom(part.Sized(0.28f, new(1.3f, 2.6f, 0)), layer + 1);
    }

    /// <summary>Adds the flower of a snowdrop, which hangs from the origin. It is 8 units high, and covers nine layers.</summary>
    public void AddBlossom(SceneObject part, int layer)
    {
        var petal = Closed(new(0, 0), new(0.9f, -1), new(1.8f, -2.8f), new(2.1f, -4.5f), new(1.5f, -6.1f), new(0.6f, -7.4f), new(0, -8.5f),
            new(-0.6f, -7.4f), new(-1.5f, -6.1f), new(-2.1f, -4.5f), new(-1.8f, -2.8f), new(-0.9f, -1));
        foreach (var side in Pages.Sides)
            part.Part("Petal", default, new(0, 0, 37 * side)).AddBrushed(layer + 1 + side, paints.Snow, paints.Shade, petal, 0.2f);
        part.DrawCurved(layer + 5, paints.Sky, Ink.Shape(Widened(petal, 0.26f)));
        part.AddBrushed(layer + 6, paints.Snow, paints.Shade, petal, 0.2f);
        part.DrawCurved(layer + 8, paints.Green, Blob(1, (0, 1), (0.9f, 0.3f), (1, -0.8f), (0, -1.3f), (-1, -0.8f), (-0.9f, 0.3f)));
    }

    /// <summary>Adds the two leaves of a snowdrop. Their origin is on the ground. They cover one layer.</summary>
    public void AddLeaves(SceneObject part, int layer) => part.DrawAll(layer, paints.Green, new Vector3[][]
    {
        [new(0, 0, 0.4f), new(-0.6f, 1, 0.6f), new(-1.7f, 1.9f, 0.04f)],
        [new(0, 0, 0.4f), new(0.7f, 0.8f, 0.6f), new(1.9f, 1.3f, 0.04f)],
    }.Select(static leaf => Thin(Ink.Stroke(Curve(leaf)))));

    /// <summary>Adds a tulip with a stalk. Its origin is the lower end of the stalk, and it is `height` units high. It covers three layers.</summary>
    public void AddTulip(SceneObject part, int layer, Material petal, float height = 4.6f)
    {
        var neck = height - 2.8f;
        part.DrawAll(layer, paints.DarkGreen,
        [
            Thin(Ink.Stroke(Curve(new(0, 0, 0.36f), new(0.1f, neck / 2, 0.34f), new(0, neck + 0.4f, 0.32f)))),
            Thin(Ink.Stroke(Curve(new(0, 0.2f, 0.4f), new(0.9f, 0.3f * height, 0.62f), new(1.5f, 0.62f * height, 0.05f)))),
            Thin(Ink.Stroke(Curve(new(0, 0.2f, 0.4f), new(-0.8f, 0.22f * height, 0.6f), new(-1.7f, 0.42f * height, 0.05f)))),
        ]);
        AddCup(part.Part("Cup", new(0, neck, 0)), layer + 1, petal);
    }

    /// <summary>Adds the flower of a tulip. Its origin is its lower end, and it is 2.8 units high. It covers two layers.</summary>
    public void AddCup(SceneObject cup, int layer, Material petal)
    {
        cup.DrawCurved(layer, petal, Ink.Shape([.. Smooth(new(0, 0), new(1.1f, 0.5f), new(1.4f, 1.6f), new(1.5f, 2.8f)),
            .. Smooth(new(0.75f, 2), new(0, 3), new(-0.75f, 2)), .. Smooth(new(-1.5f, 2.8f), new(-1.4f, 1.6f), new(-1.1f, 0.5f), new(0, 0))]));
        cup.DrawAll(layer + 1, paints.Snow, [Thin(Ink.Stroke(Curve(new(-0.9f, 0.7f, 0.04f), new(-1, 1.3f, 0.22f), new(-0.94f, 2, 0.04f))))]);
    }

    /// <summary>Adds a bulb with roots. Its origin is its lower end, and it is 5.4 units high. It covers three layers.</summary>
    public void AddBulb(SceneObject part, int layer, Material paint, Material stroke)
    {
        part.DrawAll(layer, paint, Enumerable.Range(-2, 5).Select(static i =>
            Thin(Ink.Stroke(Curve(new(0.4f * i, 0.4f, 0.34f), new(0.8f * i, -0.5f, 0.22f), new(1.4f * i, -1.2f + 0.1f * i * i, 0.04f))))));
        part.AddBrushed(layer + 1, paint, stroke, Closed(new(0, 0), new(2.4f, 0.7f), new(2.8f, 2.2f), new(1.5f, 3.8f), new(0.4f, 5.4f), new(-0.4f, 5.4f),
            new(-1.5f, 3.8f), new(-2.8f, 2.2f), new(-2.4f, 0.7f)));
    }

    /// <summary>Adds rain of broad strokes, which falls during the whole page. It covers one layer.</summary>
    public void AddRain(SceneObject part, int layer, float beat)
    {
        // The rain repeats after this height.
        const float period = 6;
        var falls = part.Part("Rain", default).Rains(0, 2 * beat, -1, new(0.25f * period, period, 0));
        var drops = new List<string>();
        for (var row = -3; row < 3; row++)
            for (var i = 0; i < 13; i++)
            {
                var (x, y) = (-19 + 3.1f * i + 0.25f * period * row, period * row + 5.2f * Parts.Any(i, 4));
                var length = 1.8f + 1.8f * Parts.Any(i, 9);
                drops.Add(Ink.Stroke(new(x + 0.25f * length, y + length, 0.04f), new(x + 0.06f * length, y + 0.3f * length, 0.32f), new(x, y, 0.2f)));
            }

        falls.DrawAll(layer, paints.Shade, drops);
    }

    /// <summary>Adds drops of water at some places. They cover one layer.</summary>
    public void AddDrops(SceneObject part, int layer, params IEnumerable<Vector2> places) => part.DrawAll(layer, paints.Water, places.Select(place =>
        Blob(1, (place.X, place.Y + 0.9f), (place.X + 0.46f, place.Y - 0.1f), (place.X, place.Y - 0.6f), (place.X - 0.46f, place.Y - 0.1f))));
}
