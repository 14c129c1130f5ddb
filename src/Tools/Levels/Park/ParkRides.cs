using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Drawings of the rides, which are of thin lines.</summary>
internal sealed class ParkRides(ParkPaints paints)
{
    /// <summary>Draws a thin smooth line, such as a rope.</summary>
    public void AddLine(SceneObject part, int layer, params Vector2[] points) => Stretch(part, layer, 0.28f, points);

    /// <summary>Draws a thicker smooth line, such as a plank.</summary>
    public void AddPlank(SceneObject part, int layer, params Vector2[] points) => Stretch(part, layer, 0.5f, points);

    private void Stretch(SceneObject part, int layer, float width, Vector2[] points) =>
        part.AddLimb(layer, paints.Rail, [.. points.Select(point => new Vector3(point, width))]);

    /// <summary>Draws a big wheel around the origin.</summary>
    public void AddWheel(SceneObject part, int layer, Vector2 radius, int cars)
    {
        const int arcs = 12;
        for (var i = 0; i < arcs; i++) AddArc(part, layer, radius, (float)i / arcs, (i + 1f) / arcs);
        for (var i = 0; i < cars; i++)
        {
            var place = On(radius, (float)i / cars);
            AddLine(part, layer, default, place);
            AddCar(part.Part("Car", new(place, 0)), layer + 1);
        }
    }

    /// <summary>Draws a part of the rim of a big wheel. The shares of the rim count clockwise from the top.</summary>
    public void AddArc(SceneObject part, int layer, Vector2 radius, float from, float to)
    {
        const int corners = 4;
        AddLine(part, layer, [.. Enumerable.Range(0, corners + 1).Select(i => On(radius, from + (to - from) * i / corners))]);
    }

    /// <summary>Draws the big wheel as a skirt around the origin.</summary>
    public void AddTutu(SceneObject part, int layer, Vector2 radius)
    {
        const int pleats = 11;
        AddArc(part, layer, radius, 0.25f, 0.75f);
        for (var i = 0; i < pleats; i++)
        {
            var place = On(radius, 0.25f + 0.5f * i / (pleats - 1));
            AddLine(part, layer, 0.6f * place with { Y = 0 } + new Vector2(0, 1), place);
            AddCar(part.Part("Car", new(place, 0)), layer + 1);
        }
    }

    // Returns a point on the rim of a wheel.
    private static Vector2 On(Vector2 radius, float share) => radius * new Vector2(MathF.Sin(MathF.Tau * share), MathF.Cos(MathF.Tau * share));

    /// <summary>Draws the car of a big wheel. It hangs down from the origin.</summary>
    public void AddCar(SceneObject part, int layer) =>
        part.Draw(layer, paints.Rail, Blob(1, (-1, -0.4f), (-0.8f, -1.2f), (0, -1.5f), (0.8f, -1.2f), (1, -0.4f), (0, -0.35f)));

    /// <summary>Draws the striped roof of a carousel, 11 units wide. The origin is in the middle of its rim.</summary>
    public void AddRoof(SceneObject part, int layer)
    {
        const int stripes = 7;
        const float half = 5.4f, high = 3.6f;
        for (var i = 0; i < stripes; i++)
        {
            var middle = half * ((2 * i + 1f) / stripes - 1);
            var edge = Enumerable.Range(0, 13).Select(static step => MathF.SinCos(MathF.PI * step / 12))
                .Select(at => new Vector2(middle + half / stripes * at.Cos, -0.7f * at.Sin));
            part.Draw(layer, i % 2 == 0 ? paints.Rail : paints.White, [.. edge, new(0, high)]);
        }

        part.Draw(layer + 1, paints.Rail, Oval(0, high, 0.8f, 0.8f));
    }

    /// <summary>Draws a wooden horse on its pole. The origin is in its middle.</summary>
    public void AddHorse(SceneObject part, int layer, float pole)
    {
        AddLine(part, layer, new(0, -pole), new(0, pole));
        part.AddLimb(layer, paints.Rail, new(-0.8f, 0, 0.8f), new(0, -0.1f, 0.7f), new(0.8f, 0.1f, 0.8f));
        part.AddLimb(layer, paints.Rail, new(0.8f, 0.1f, 0.7f), new(1.2f, 1.1f, 0.5f), new(1.9f, 0.9f, 0.36f));
        part.AddLimb(layer, paints.Rail, new(-1, 0, 0.3f), new(-1.6f, 0.1f, 0.3f), new(-1.8f, -0.7f, 0.1f));
        foreach (var (from, to) in new[] { (-0.9f, -1.6f), (-0.6f, -0.6f), (0.8f, 0.6f), (0.9f, 1.8f) })
            part.AddLimb(layer, paints.Rail, new(from, -0.2f, 0.3f), new(to, -1.2f, 0.22f));
    }

    /// <summary>Draws a ticket around the origin.</summary>
    public void AddTicket(SceneObject part, int layer)
    {
        part.Draw(layer, paints.Rail, Box(-1.6f, 1.6f, -0.9f, 0.9f));
        foreach (var side in Pages.Sides) part.Draw(layer + 1, paints.Paper, Oval(1.6f * side, 0, 0.7f, 0.7f));
        part.Draw(layer + 1, paints.Paper, Box(0.7f, 0.8f, -0.7f, 0.7f));
    }

    /// <summary>Draws a ribbon's bow above the origin.</summary>
    public void AddBow(SceneObject part, int layer)
    {
        foreach (var side in Pages.Sides)
        {
            part.Draw(layer, paints.Rail, Blob(side, (0, 0), (2, 2.2f), (4.2f, 2.4f), (4.4f, 0.6f), (2.4f, -0.3f)));
            part.Draw(layer + 1, paints.Paper, Blob(side, (1.4f, 0.7f), (2.4f, 1.5f), (3.5f, 1.5f), (3.5f, 0.8f), (2.4f, 0.4f)));
            part.Draw(layer, paints.Rail, new(0, 0.2f), new(1.6f * side, -2.6f), new(2.2f * side, -1.8f), new(3 * side, -2.2f));
        }

        part.Draw(layer + 1, paints.Rail, Oval(0, 0.2f, 1.3f, 1.4f));
    }

    /// <summary>Draws a balloon above the origin.</summary>
    public void AddBalloon(SceneObject part, int layer, float width, float height) =>
        part.Draw(layer, paints.Rail, Ink.Shape(Closed([.. new Vector2[]
        {
            new(0, 0), new(-0.3f, 0.24f), new(-0.5f, 0.6f), new(-0.3f, 0.93f), new(0, 1), new(0.3f, 0.93f), new(0.5f, 0.6f), new(0.3f, 0.24f),
        }.Select(corner => corner * new Vector2(width, height))])));
}
