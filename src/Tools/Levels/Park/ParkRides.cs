using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Drawings of the rides, which are of thin lines.</summary>
internal sealed class ParkRides(ParkPaints paints, Material line, Material light)
{
    /// <summary>Draws a thin smooth line, such as a string.</summary>
    public void AddLine(SceneObject part, int layer, params Vector2[] points) => Stretch(part, layer, line, 0.3f, points);

    /// <summary>Draws a thicker smooth line, such as a beam.</summary>
    public void AddPlank(SceneObject part, int layer, params Vector2[] points) => Stretch(part, layer, line, 0.66f, points);

    /// <summary>Draws a light rope.</summary>
    public void AddRope(SceneObject part, int layer, params Vector2[] points) => Stretch(part, layer, light, 0.46f, points);

    private static void Stretch(SceneObject part, int layer, Material paint, float width, Vector2[] points) =>
        part.AddLimb(layer, paint, [.. points.Select(point => new Vector3(point, width))]);

    /// <summary>Draws the handle of a seesaw above the origin.</summary>
    public void AddHandle(SceneObject part, int layer)
    {
        AddLine(part, layer, default, new(0, 1.3f));
        AddLine(part, layer, new(-0.5f, 1.3f), new(0.5f, 1.3f));
    }

    /// <summary>Draws a big wheel around the origin.</summary>
    public void AddWheel(SceneObject part, int layer, float radius, int cars)
    {
        AddRing(part, layer, line, radius, 0.5f);
        AddRing(part, layer, line, 0.8f * radius, 0.24f);
        part.Draw(layer + 1, line, Oval(0, 0, 1.4f, 1.4f));
        for (var i = 0; i < cars; i++)
        {
            var place = Around(90 + 360f * i / cars, radius);
            AddLine(part, layer, default, new(place.X, place.Y));
            if (i != cars / 2) AddCar(part.Part("Car", place), layer + 1);
        }
    }

    private static void AddRing(SceneObject part, int layer, Material paint, float radius, float width)
    {
        foreach (var from in new[] { 0, 180 }) part.Draw(layer, paint, Ink.Stroke(Spiral(new(from, from + 180), new(radius, radius), new(width, width))));
    }

    /// <summary>Draws the big wheel as a skirt around the origin.</summary>
    public void AddTutu(SceneObject part, int layer, Vector2 radius)
    {
        const int pleats = 11;
        for (var i = 0; i < pleats; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / (pleats - 1));
            var place = radius * new Vector2(-cos, -sin);
            AddLine(part, layer, 0.55f * place with { Y = 0 } + new Vector2(0, 1.2f), place);
            AddCar(part.Part("Car", new(place, 0)), layer + 1);
        }
    }

    /// <summary>Draws the car of a big wheel. It hangs down from the origin.</summary>
    public void AddCar(SceneObject part, int layer)
    {
        part.Draw(layer, line, Blob(1, (-1, -0.4f), (-0.8f, -1.2f), (0, -1.5f), (0.8f, -1.2f), (1, -0.4f), (0, -0.35f)));
        part.Draw(layer + 1, light, Ink.Stroke(Curve(new(-0.8f, -0.8f, 0.2f), new(0, -0.95f, 0.2f), new(0.8f, -0.8f, 0.2f))));
    }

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
            part.Draw(layer, i % 2 == 0 ? line : light, [.. edge, new(0, high)]);
        }

        part.Draw(layer + 1, line, Oval(0, high, 0.8f, 0.8f));
    }

    /// <summary>Draws a wooden horse on its pole. The origin is in its middle.</summary>
    public void AddHorse(SceneObject part, int layer, float up, float down)
    {
        AddLine(part, layer, new(0, -down), new(0, up));
        part.Draw(layer + 1, line, Blob(1, (-1.5f, 0.2f), (-1.2f, 0.7f), (0, 0.5f), (0.8f, 0.8f), (1.2f, 1.7f), (1.5f, 2.2f), (1.8f, 1.9f), (2.6f, 1.2f),
            (2.4f, 0.9f), (1.7f, 1), (1.5f, 0), (1, -0.6f), (0, -0.6f), (-1.1f, -0.6f)));
        part.AddLimb(layer + 1, line, new(-1.3f, 0.4f, 0.5f), new(-2, 0.2f, 0.5f), new(-2.2f, -0.8f, 0.2f));
        part.AddLimb(layer + 1, line, new(1, -0.1f, 0.6f), new(2, -0.3f, 0.44f), new(1.9f, -1.2f, 0.34f));
        part.AddLimb(layer + 1, line, new(0.8f, -0.2f, 0.6f), new(0.9f, -1.1f, 0.44f), new(0.3f, -1.6f, 0.34f));
        part.AddLimb(layer + 1, line, new(-1, -0.2f, 0.7f), new(-1.3f, -1.1f, 0.44f), new(-2, -1.5f, 0.34f));
        part.AddLimb(layer + 1, line, new(-0.7f, -0.2f, 0.7f), new(-0.5f, -1.2f, 0.44f), new(-1, -1.9f, 0.34f));
        part.Draw(layer + 2, light, Blob(1, (-0.6f, 0.6f), (0.6f, 0.65f), (0.5f, -0.2f), (-0.5f, -0.2f)));
    }

    /// <summary>Draws a ticket around the origin.</summary>
    public void AddTicket(SceneObject part, int layer)
    {
        part.Draw(layer, line, Box(-1.8f, 1.8f, -1, 1));
        foreach (var side in Pages.Sides) part.Draw(layer + 1, paints.Paper, Oval(1.8f * side, 0, 0.8f, 0.8f));
        AddRing(part, layer + 1, light, 0.5f, 0.2f);
    }

    /// <summary>Draws a ribbon's bow above the origin.</summary>
    public void AddBow(SceneObject part, int layer)
    {
        foreach (var side in Pages.Sides)
        {
            part.Draw(layer, line, Blob(side, (0, 0), (2, 2.2f), (4.2f, 2.4f), (4.4f, 0.6f), (2.4f, -0.3f)));
            part.Carve(layer + 1, light, 4, 0.24f, [new(4.2f * side, 2), new(2.8f * side, 1.6f), new(1.3f * side, 0.9f)],
                [new(4.3f * side, 0.7f), new(2.8f * side, 0.3f), new(1.3f * side, 0.3f)]);
        }

        part.Draw(layer + 2, line, Oval(0, 0.2f, 1.5f, 1.6f));
    }

    /// <summary>Draws a balloon above the origin.</summary>
    public void AddBalloon(SceneObject part, int layer, float width, float height)
    {
        part.Draw(layer, line, Ink.Shape(Closed([.. new Vector2[]
        {
            new(0, 0), new(-0.3f, 0.24f), new(-0.5f, 0.6f), new(-0.3f, 0.93f), new(0, 1), new(0.3f, 0.93f), new(0.5f, 0.6f), new(0.3f, 0.24f),
        }.Select(corner => corner * new Vector2(width, height))])));
        part.Carve(layer + 1, light, 3, 0.22f, [new(0.44f * width, 0.76f * height), new(0.3f * width, 0.7f * height), new(0.06f * width, 0.74f * height)],
            [new(0.42f * width, 0.46f * height), new(0.3f * width, 0.42f * height), new(0.1f * width, 0.48f * height)]);
    }

    /// <summary>Draws the mat of a trampoline in its ring, 11 units wide. The origin is in its middle.</summary>
    public void AddTrampoline(SceneObject part, int layer, float legs)
    {
        const int springs = 20;
        foreach (var x in new[] { -4.6f, -2, 2, 4.6f }) AddPlank(part, layer, new(x, 0), new(1.06f * x, -legs));
        part.Draw(layer + 1, line, Oval(0, 0, 11, 3.6f));
        part.Draw(layer + 2, paints.Paper, Oval(0, 0, 10, 2.8f));
        for (var i = 0; i < springs; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / springs);
            AddLine(part, layer + 3, new(5.2f * cos, 1.6f * sin), new(4.2f * cos, 1.1f * sin));
        }

        part.Draw(layer + 4, light, Oval(0, 0, 8.6f, 2.2f));
    }

    /// <summary>Draws a bell, 4 units wide. The origin is in the middle of its rim.</summary>
    public void AddBell(SceneObject part, int layer)
    {
        part.Draw(layer, line, Oval(0, -0.2f, 1.1f, 1.1f));
        part.Draw(layer + 1, light, Blob(1, (-2.1f, 0), (-1.5f, 0.7f), (-1.3f, 2), (0, 3), (1.3f, 2), (1.5f, 0.7f), (2.1f, 0), (0, -0.1f)));
        part.Carve(layer + 2, line, 3, 0.24f, [new(1.5f, 0.6f), new(0.6f, 0.5f), new(-0.4f, 0.6f)], [new(1.3f, 2), new(0.6f, 1.9f), new(0, 2)]);
    }

    /// <summary>Draws a large hammer. The origin is at the lower end of its handle.</summary>
    public void AddHammer(SceneObject part, int layer)
    {
        AddPlank(part, layer, default, new(0, 3.6f));
        part.Draw(layer + 1, light, Box(-2, 2, 3, 5.2f));
        foreach (var x in new[] { -2.2f, 1.2f }) part.Draw(layer + 2, line, Box(x, x + 1, 2.8f, 5.4f));
    }
}
