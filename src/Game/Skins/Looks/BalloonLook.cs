/*
 * Builds the balloon skin's tail, its run head and the interface model cut from the same kind of
 * head. Make assembles basket and hull, adds particles and an animator, and wires the head's
 * signals to BaloonHead. The clips in States find their target by the part name Hull, so that name
 * must match in both methods.
 */
namespace Segno.Game;

/// <summary>A hot-air balloon that rises at the start and at each turn, and collapses when the line dies. It leaves small balloons, which rise.</summary>
internal static class BalloonLook
{
    private const string Red = "F23B4B";
    private const string Sky = "58B7F2";

    public static SkinTail Tail() => new SkinTail(Red, Sky).Rail(0, 0, 0.72f, 0.5f).Bar(1, -0.46f, 0.2f, 0.4f).Bar(2, 0.46f, 0.2f, 0.4f)
        .Knot(1, "Sphere 10", new(0, 0.1f, 0), new(1.16f))
        .Knot(0, "Cylinder 12", new(0, 0.1f, 0), new(1.24f, 0.3f, 1.24f))
        .Knot(2, "Sphere 8", new(0, 0.62f, 0), new(0.4f));

    [Template("Heads/Balloon")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/BalloonThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Balloon");
        var (red, white, wood) = (HeadPaint.Matte(Red), HeadPaint.Matte("FFFFFF"), HeadPaint.Matte("B9793C"));
        head.Body.Solid("Cube", new(0, -0.26f, 0), new(0.5f, 0.4f, 0.5f), wood);
        var hull = head.Body.Part("Hull", new(0, 0.1f, 0));
        // Eight gores at 45 degrees close the circle. The even count keeps the colours alternating
        // across the join: gore 7 is white, beside red gore 0.
        for (var i = 0; i < 8; i++)
            hull.Part("Gore", new(0, 0.76f, 0), new(0, i * 45, 0)).Solid("Sphere 8", new(0, 0, 0.3f), new(0.62f, 1.5f, 0.86f), i % 2 == 0 ? red : white);
        hull.Solid("Cone 8", new(0, 0.08f, 0), new(0.74f, 0.5f, 0.74f), red, new(180, 0, 0));
        hull.Solid("Cylinder 12", new(0, 1.46f, 0), new(0.44f, 0.14f, 0.44f), HeadPaint.Matte("FFC83A"));

        // Zero per unit switches off dropping by distance; the rate below emits by time instead.
        var air = head.Strew(0, 0.6f, 0.3f).Shows("Sphere 6", "FFE08A", "FFFFFF");
        (air.RateOverTime, air.Velocity) = (60, new(0, -1.5f, 0));
        air.From(new(0, 0.3f, 0), new(0.3f, 0, 0.3f));
        // Lives last 1.8 to 2.4 seconds, so at 1.5 units a second a small balloon climbs 2.7 to
        // 3.6 units.
        var small = head.Strew(0.5f, 2.4f, 0.72f).From(new(0, 0.1f, -1), new(0.6f, 0, 0)).Shows(SmallBalloon(), Red, Sky).Standing().Growing();
        (small.Velocity, small.RotationSpeed) = (new(0, 1.5f, 0), 60);
        // Added directly instead of through Moves, which would wire its own triggers; here the
        // turn and death signals go to BaloonHead.
        head.Body.Add<Animator>(animator => animator.States = States());
        var balloon = head.Body.Add<BaloonHead>(balloon => balloon.airParticles = air);
        head.Head.OnHeroStarted.Wire(balloon, nameof(balloon.StartAnimations));
        head.Head.OnHeroStarted.Wire(balloon, nameof(balloon.PlayRise));
        head.Head.OnDirectionChanged.Wire(balloon, nameof(balloon.PlayRise));
        head.Head.OnKilled.Wire(balloon, nameof(balloon.PlayKill));
        head.Head.OnClear.Wire(balloon, nameof(balloon.StopAnimations));
        return head;
    }

    /// <summary>
    /// Scale comes before translation, so the sphere's centre stays at 0.9; the reverse order would
    /// stretch the offset to 0.99.
    /// </summary>
    private static Mesh SmallBalloon() => Mesh.Join([
        (Mesh.Shape("Sphere 10"), Matrix4x4.CreateScale(0.9f, 1.1f, 0.9f) * Matrix4x4.CreateTranslation(0, 0.9f, 0)),
        (Mesh.Shape("Cone 6"), Matrix4x4.CreateScale(0.3f, 0.24f, 0.3f) * Matrix4x4.CreateTranslation(0, 0.3f, 0)),
    ]);

    private static AnimatorStates States()
    {
        var play = Clips.Of("play", 1.4f, ("Hull", "LocalPosition.Y", [(0, 0.1f), (0.7f, 0.26f), (1.4f, 0.1f)]),
            ("Hull", "LocalEulerAngles.Z", [(0, -5), (0.7f, 5), (1.4f, -5)]));
        // The state takes the clip's name, idle, not the variable's. Equal first and last keys let
        // it repeat without a jump.
        var rise = Clips.Of("idle", 1.4f, ("Hull", "LocalPosition.Y", [(0, 0.5f), (0.7f, 0.16f), (1.4f, 0.5f)]),
            ("Hull", "LocalEulerAngles.Z", [(0, 6), (0.7f, -6), (1.4f, 6)]));
        var kill = Clips.Of("kill", 0.9f, ("Hull", "LocalScale.Y", [(0, 1), (0.16f, 1.2f), (0.7f, 0.16f)]),
            ("Hull", "LocalScale.X", [(0, 1), (0.16f, 0.7f), (0.7f, 1.3f)]), ("Hull", "LocalPosition.Y", [(0, 0.2f), (0.7f, -0.36f)]));
        // A loop would puff the hull up again after its last keys, at 0.7 seconds, have squashed
        // it to 0.16 of its height.
        kill.IsLooping = false;
        var states = Clips.States(play, 0.3f);
        states.States.AddRange([new(rise.Name, rise), new(kill.Name, kill)]);
        return states;
    }
}
