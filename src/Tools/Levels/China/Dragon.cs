using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A dragon that follows a path in time with the song. Its body follows its head.</summary>
internal static class Dragon
{
    private const int Length = 14;

    // The approximate distance between two pieces of the body, in world units.
    private const float Apart = 0.75f;

    /// <param name="time">The time at which the dragon leaves its resting place.</param>
    /// <param name="ahead">The time in seconds by which the dragon is ahead of the line.</param>
    public static SceneObject Build(double time, double ahead, BezierPath path, ChinaPaints paints)
    {
        var dragon = new SceneObject("Dragon");
        // The dragon raises its head when the line approaches.
        var neck = dragon.Part("Neck", default).Rises(time, new(0, -0.9f, 0), 0.4f);
        var head = neck.Part("Head", default);
        head.Transform.LocalScale = new(1.25f);
        DragonHead.Dress(head, paints.Little, paints, isSmall: true);
        neck.Add<NormalSnakeTailPart>();
        var body = dragon.Part("Body", default);
        for (var i = 1; i <= Length; i++)
        {
            // The body is thickest near its front.
            var size = i < 4 ? 1.25f + 0.12f * i : 1.65f - 0.09f * (i - 4);
            var piece = body.Part("Ring", default);
            DragonBody.AddRing(piece, size, Apart, paints.Little);
            DragonBody.AddFin(piece, size, i % 3 == 0 ? paints.Little.Tips : paints.Little.Mane, length: 0.7f);
            // The parts of the body follow slowly. With a higher `TailSpeed`, they would catch up and stop again and again.
            piece.Add<NormalSnakeTailPart>(static part =>
            {
                part.TailGap = 0.5f;
                part.TailSavePosInterval = 4;
                part.TailSpeed = 40;
            });
        }

        var snake = dragon.Add<NormalSnakeController>(snake =>
        {
            snake.Head = head.Transform;
            snake.TailParts = body.Transform;
        });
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
        var departure = new SceneObject("Moment", dragon).Add<TimeAnimator>(moment =>
        {
            moment.TriggerTime = (float)time;
            moment.RetriggerOnCheckpoints = false;
        });
        foreach (var starts in new[] { departure.OnTriggered, flight.OnInitTriggered })
        {
            starts.Wire(snake, nameof(snake.Stop), true);
            starts.Wire(snake, nameof(snake.Play));
        }
        return dragon;
    }
}
