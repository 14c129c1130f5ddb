using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A dragon of lanterns that follows a path by the song's time. Its body comes after its head.</summary>
internal static class Dragon
{
    private const int Length = 15;
    private const float Gap = 0.78f;

    /// <param name="time">When it leaves its place.</param>
    /// <param name="ahead">Seconds by which it is ahead of the line, whose times the path has.</param>
    public static SceneObject Build(double time, double ahead, BezierPath path, ChinaPaints paints)
    {
        var dragon = new SceneObject("Dragon");
        var head = dragon.Part("Head", default);
        Dress(head, paints);
        head.Add<NormalSnakeTailPart>();
        var body = dragon.Part("Body", default);
        for (var i = 1; i <= Length; i++)
        {
            // Thickest behind the neck.
            var size = i < 4 ? 0.86f + 0.08f * i : 1.1f - 0.055f * (i - 4);
            var piece = body.Part("Scale", default);
            piece.Solid("Sphere 8", default, new(size, size * 0.9f, size), i % 3 == 0 ? paints.Belly : paints.Scales);
            piece.Solid("Cone 4", new(0, size * 0.6f, 0), new(size * 0.34f, size * 0.6f, size * 0.5f), paints.Mane);
            piece.Add<NormalSnakeTailPart>(static part => (part.TailGap, part.TailSavePosInterval, part.TailSpeed) = (Gap, 4, 60));
        }

        var snake = dragon.Add<NormalSnakeController>(snake => (snake.Head, snake.TailParts) = (head.Transform, body.Transform));
        var flight = dragon.Add<ScissorsController>(flight => (flight.path, flight.TriggerTime, flight.timeOffset, flight.lookAtRotSpeed) = (path, (float)time, (float)ahead, 9));
        flight.OnTriggered.Wire(snake, nameof(snake.Stop), true);
        flight.OnTriggered.Wire(snake, nameof(snake.Play));
        return dragon;
    }

    /// <summary>The head alone, which looks ahead.</summary>
    public static void Dress(SceneObject head, ChinaPaints paints)
    {
        head.Solid("Sphere 10", default, new(1.3f, 1.05f, 1.5f), paints.Scales);
        head.Solid("Sphere 8", new(0, -0.06f, 0.85f), new(0.9f, 0.6f, 1.2f), paints.Scales);
        head.Solid("Cube", new(0, -0.36f, 0.7f), new(0.6f, 0.16f, 1.1f), paints.Mane, new(12, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Sphere 8", new(side * 0.42f, 0.4f, 0.5f), new(0.4f), paints.Window);
            head.Solid("Cone 5", new(side * 0.4f, 0.72f, -0.5f), new(0.2f, 1.3f, 0.2f), paints.Belly, new(-58, side * 16, 0));
            head.Solid("Cube", new(side * 0.75f, -0.05f, 1.1f), new(0.9f, 0.07f, 0.07f), paints.Belly, new(0, side * 34, side * 20));
            for (var i = 0; i < 3; i++)
                head.Solid("Cone 4", new(side * (0.72f - 0.1f * i), 0.1f + 0.3f * i, -0.6f), new(0.3f, 1.1f, 0.24f), paints.Mane, new(-80 + 14 * i, side * (34 - 10 * i), 0));
        }
    }
}
