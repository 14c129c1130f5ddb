using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A dragon that follows a path in time with the song. Its body follows its head.</summary>
internal static class Dragon
{
    private const int Length = 14;

    /// <param name="time">The time at which the dragon leaves its resting place.</param>
    /// <param name="ahead">The time in seconds by which the dragon is ahead of the line.</param>
    public static SceneObject Build(double time, double ahead, BezierPath path, ChinaPaints paints)
    {
        var dragon = new SceneObject("Dragon");
        // The dragon raises its head when the line approaches.
        var neck = dragon.Part("Neck", default).Rises(time, new(0, -0.9f, 0), 0.4f);
        var head = neck.Part("Head", default);
        head.Transform.LocalScale = new(0.95f);
        DragonHead.Dress(head, paints.Golden, paints);
        neck.Add<NormalSnakeTailPart>();
        var body = dragon.Part("Body", default);
        for (var i = 1; i <= Length; i++)
        {
            // The body is thickest near its front.
            var size = i < 4 ? 1 + 0.1f * i : 1.3f - 0.07f * (i - 4);
            var piece = body.Part("Scale", default);
            piece.Solid("Sphere 8", default, new(size, size * 0.9f, size), i % 3 == 0 ? paints.Belly : paints.Scales);
            piece.Solid("Cone 4", new(0, size * 0.6f, 0), new(size * 0.34f, size * 0.6f, size * 0.5f), paints.Mane);
            // The parts of the body follow slowly. With a higher `TailSpeed`, they would catch up and stop again and again.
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
        // The body takes over the dragon's rotation when the dragon starts. For a run from a later crown (a checkpoint), this happens before the run
        // starts.
        var departure = new SceneObject("Moment", dragon).Add<TimeAnimator>(moment => (moment.TriggerTime, moment.RetriggerOnCheckpoints) = ((float)time, false));
        foreach (var starts in new[] { departure.OnTriggered, flight.OnInitTriggered })
        {
            starts.Wire(snake, nameof(snake.Stop), true);
            starts.Wire(snake, nameof(snake.Play));
        }
        return dragon;
    }
}
