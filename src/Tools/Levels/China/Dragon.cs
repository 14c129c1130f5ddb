using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A dragon of lanterns that follows a path by the song's time. Its body comes after its head.</summary>
internal static class Dragon
{
    private const int Length = 14;

    /// <param name="time">When it leaves its place.</param>
    /// <param name="ahead">Seconds by which it is ahead of the line, whose times the path has.</param>
    public static SceneObject Build(double time, double ahead, BezierPath path, ChinaPaints paints)
    {
        var dragon = new SceneObject("Dragon");
        // It raises its head when the line comes near; behind a crown it is awake.
        var neck = dragon.Part("Neck", default).Rises(time, new(0, -0.9f, 0), 0.4f);
        var head = neck.Part("Head", default);
        head.Transform.LocalScale = new(1.4f);
        Dress(head, paints);
        neck.Add<NormalSnakeTailPart>();
        var body = dragon.Part("Body", default);
        for (var i = 1; i <= Length; i++)
        {
            // Thickest behind the neck.
            var size = i < 4 ? 1 + 0.1f * i : 1.3f - 0.07f * (i - 4);
            var piece = body.Part("Scale", default);
            piece.Solid("Sphere 8", default, new(size, size * 0.9f, size), i % 3 == 0 ? paints.Belly : paints.Scales);
            piece.Solid("Cone 4", new(0, size * 0.6f, 0), new(size * 0.34f, size * 0.6f, size * 0.5f), paints.Mane);
            // They never get quite as near as they may, or they would go by fits and starts.
            piece.Add<NormalSnakeTailPart>(static part =>
            {
                part.TailGap = 0.5f;
                part.TailSavePosInterval = 4;
                part.TailSpeed = 40;
            });
        }

        var snake = dragon.Add<NormalSnakeController>(snake => (snake.Head, snake.TailParts) = (head.Transform, body.Transform));
        var flight = dragon.Add<ScissorsController>(flight =>
        {
            flight.path = path;
            flight.TriggerTime = (float)time;
            flight.timeOffset = (float)ahead;
            flight.lookAtRotSpeed = 9;
        });
        flight.OnReseted.Wire(snake, nameof(snake.Stop), true);
        flight.OnReseted.Wire(snake, nameof(snake.StopTail), true);
        flight.OnTriggered.Wire(snake, nameof(snake.Stop), true);
        flight.OnTriggered.Wire(snake, nameof(snake.Play));
        return dragon;
    }

    /// <summary>The head alone, which looks ahead.</summary>
    public static void Dress(SceneObject head, ChinaPaints paints)
    {
        head.Solid("Sphere 10", default, new(1.3f, 1.1f, 1.5f), paints.Scales);
        head.Solid("Sphere 8", new(0, -0.04f, 0.9f), new(0.95f, 0.62f, 1.3f), paints.Scales);
        head.Solid("Cube", new(0, -0.4f, 0.72f), new(0.66f, 0.16f, 1.2f), paints.Mane, new(12, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            head.Solid("Sphere 8", new(side * 0.44f, 0.46f, 0.5f), new(0.5f), paints.Window);
            head.Solid("Sphere 6", new(side * 0.5f, 0.56f, 0.66f), new(0.24f), paints.Dark);
            head.Solid("Sphere 6", new(side * 0.26f, 0.24f, 1.4f), new(0.26f), paints.Belly);
            var horn = head.Part("Horn", new(side * 0.34f, 0.5f, -0.1f), new(-52, side * -24, 0));
            horn.Solid("Cone 5", new(0, 0.8f, 0), new(0.26f, 1.7f, 0.26f), paints.Belly);
            horn.Part("Branch", new(0, 0.6f, 0), new(44, 0, 0)).Solid("Cone 5", new(0, 0.34f, 0), new(0.17f, 0.7f, 0.17f), paints.Belly);
            head.Part("Whisker", new(side * 0.4f, -0.05f, 1.2f), new(0, side * 38, side * 16))
                .Solid("Cube", new(side * 0.55f, 0, 0), new(1.1f, 0.08f, 0.08f), paints.Belly);
        }

        const int tufts = 7;
        for (var i = 0; i < tufts; i++)
            head.Part("Mane", new(0, 0, -0.3f), new(0, 0, 220f * i / (tufts - 1) - 110)).Part("Tuft", new(0, 0.5f, 0), new(-58, 0, 0))
                .Solid("Cone 4", new(0, 0.5f, 0), new(0.5f, 1.3f, 0.3f), i % 2 == 0 ? paints.Mane : paints.Red);
    }
}
