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
        head.Transform.LocalScale = new(0.95f);
        DragonHead.Dress(head, paints);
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
        // The body takes the dragon's rotation when it sets out. Behind a crown that must be before the dragon turns into its path.
        var departure = new SceneObject("Moment", dragon).Add<TimeAnimator>(moment => (moment.TriggerTime, moment.RetriggerOnCheckpoints) = ((float)time, false));
        foreach (var starts in new[] { departure.OnTriggered, flight.OnInitTriggered })
        {
            starts.Wire(snake, nameof(snake.Stop), true);
            starts.Wire(snake, nameof(snake.Play));
        }
        return dragon;
    }
}
