/*
 * Builds a snake's head and the chain of body parts that follows it, and wires the snake to the
 * head's events. Make shapes the head, collects its renderers, creates the dust for its death and
 * hands these to a SlitherHead component on Root. It then fills that component's list of body
 * parts, and connects its methods by name to start, stop, kill, clear and level set-up. Tail
 * describes the flat line behind it.
 */
namespace Segno.Game;

/// <summary>A snake that grows when the line collects diamonds.</summary>
internal static class SlitherLook
{
    private const int Parts = 18;
    private const string Green = "1FC96B";
    private const string Yellow = "FFE04A";

    /// <summary>
    /// Both discs rest at -0.5. The one in the line's colour is narrower and 0.02 higher at the
    /// top, so paint 1 shows as a rim around it.
    /// </summary>
    public static SkinTail Tail() => new SkinTail("0E8A50").Rail(0, 0, 0.6f, 0.16f).Rail(1, 0.34f, 0.08f, 0.2f)
        .Knot(1, "Cylinder 16", new(0, -0.39f, 0), new(1.26f, 0.22f, 1.26f)).Knot(0, "Cylinder 16", new(0, -0.38f, 0), new(1.06f, 0.24f, 1.06f));

    [Template("Heads/Slither")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/SlitherThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Slither");
        var (green, white, dark) = (HeadPaint.Glossy(Green, 0.1f), HeadPaint.Matte("FFFFFF"), HeadPaint.Matte("1B2430"));
        head.Body.Solid("Sphere 14", new(0, 0.02f, 0.06f), new(1.16f, 0.9f, 1.3f), green);
        foreach (var side in (int[])[-1, 1])
        {
            head.Body.Solid("Sphere 10", new(side * 0.32f, 0.36f, 0.3f), new(0.46f), white);
            head.Body.Solid("Sphere 8", new(side * 0.33f, 0.46f, 0.44f), new(0.24f), dark);
            head.Body.Part("Tongue", new(0, -0.08f, 0.86f), new(0, side * 18, 0))
                .Solid("Cube", new(side * 0.03f, 0, 0), new(0.08f, 0.05f, 0.5f), HeadPaint.Matte("FF4763"));
        }

        // Finds only what is under Body at this moment, so it must follow the shapes above. The
        // body parts go under Root and are not included.
        var meshes = head.Body.FindAll<MeshRenderer>();
        var tails = head.Root.Part("Tails", default);
        var dust = head.Strew(0, 0.6f, 0.5f).Shows("Sphere 6", Green, Yellow);
        dust.Shape = EmitterShape.Sphere;
        dust.StartSpeed = new(1, 3);
        dust.MaxParticles = 200;
        var snake = head.Root.Add<SlitherHead>(snake =>
        {
            snake.TailsParent = tails.Transform;
            snake.deathParticle = dust;
            snake.headMeshes = meshes;
        });
        // Sizes shrink from 0.94 at the front to about 0.54 at index 17. Indices 1, 4, 7 and so on
        // are Yellow, which makes one stripe in three. The list is filled from front to back, in
        // the order of size.
        for (var i = 0; i < Parts; i++)
        {
            var size = 0.94f - 0.42f * i / Parts;
            var part = tails.Solid("Sphere 10", default, new(size), HeadPaint.Glossy(i % 3 == 1 ? Yellow : Green, 0.1f));
            part.Add<SlitherBodyMovement>(follower => (follower.head, follower.splitRangeTime) = (head.Root.Transform, 0.07f));
            snake.slitherBodyParts.Add(part.Transform);
        }

        var events = head.Head;
        // The line also starts again after a ride on a vehicle. The snake then keeps its length.
        events.OnLevelInit.Wire(snake, nameof(snake.ResetExtraTails));
        // The calls are wired in the order of the array, starting with the reset of the body. With
        // nameof, a renamed method cannot leave a stale string here.
        foreach (var call in (string[])[nameof(snake.ResetBodyOnStart), nameof(snake.DisableExtraTail), nameof(snake.InitEvents),
            nameof(snake.DisconnectBody), nameof(snake.HeroRestartedEvent)]) events.OnHeroStarted.Wire(snake, call);
        events.OnHeroStopped.Wire(snake, nameof(snake.HeroStoppedEvent));
        events.OnKilled.Wire(snake, nameof(snake.PlayDeathAnimation));
        // DisableEvents is the counterpart on clearing to InitEvents on starting.
        foreach (var call in (string[])[nameof(snake.ResetBodyOnStart), nameof(snake.DisableEvents)]) events.OnClear.Wire(snake, call);
        return head;
    }
}
