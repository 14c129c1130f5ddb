/*
 * Builds the jelly skin, whose wobble comes from a physics joint and not from clips. A spring ties
 * the joint to the head's root, and the Jelly component receives that joint together with the
 * model and its upper part, and hears of start, turns and clear. Thumb strips the physics and both
 * jelly components, so the interface model is only the shape.
 */
namespace Segno.Game;

/// <summary>A jelly on cream that wobbles and leaves sprinkles behind.</summary>
internal static class JellyLook
{
    private const string Berry = "FF3E8E";

    public static SkinTail Tail() =>
        new SkinTail(Berry).Rail(0, 0, 0.8f, 0.34f).Rail(1, 0.46f, 0.14f, 0.3f, "Cylinder 8").Knot(1, "Sphere 12", new(0, -0.3f, 0), new(1.2f, 0.6f, 1.2f));

    [Template("Heads/Jelly")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/JellyThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Jelly");
        // The two materials look alike but must be separate objects: JellyMat takes them as
        // different ends, and the dome uses the second while the base keeps the first.
        var (body, clear) = (HeadPaint.Glossy(Berry, 0.1f, 0.9f), HeadPaint.Glossy(Berry, 0.1f, 0.9f));
        head.Body.Add<JellyMat>(jelly =>
        {
            jelly.refMat = body;
            jelly.endMat = clear;
            jelly.endAlpha = 0.62f;
        });
        var model = head.Body.Part("Model", default);
        model.Solid("Star 8", new(0, -0.16f, 0), new(1.7f, 1.1f, 1.7f), body);
        model.Solid("Cylinder 16", new(0, -0.4f, 0), new(1.5f, 0.16f, 1.5f), HeadPaint.Matte("FFF1DC"));
        var top = model.Part("Top", new(0, 0.34f, 0));
        top.Solid("Sphere 14", default, new(1.2f, 0.86f, 1.2f), clear);
        top.Solid("Sphere 10", new(0, 0.36f, 0), new(0.66f, 0.34f, 0.66f), HeadPaint.Matte("FFFFFF"));
        top.Solid("Sphere 10", new(0, 0.6f, 0), new(0.42f), HeadPaint.Glossy("D3122E", 0.1f));

        // The spring's anchor lies ahead of the jelly, because the joint lags behind the anchor while the line runs.
        var joint = head.Body.Part("Joint", new(0, 0.34f, 0));
        // Without gravity the joint does not sag below its anchor, and with its rotation frozen it
        // can only shift.
        joint.Add<Body>(mass => (mass.UsesGravity, mass.FrozenRotation) = (false, Axes.All));
        joint.Add<SpringJoint>(spring =>
        {
            spring.ConnectedTo = head.Root.Transform;
            // The anchor is given in the root's axes, where ahead is -x, unlike in the body, where
            // ahead is z.
            spring.ConnectedAnchor = new(-0.86f, 0.4f, 0);
            spring.Strength = 420;
            spring.Damping = 9;
        });
        var jelly = head.Body.Add<Jelly>(jelly =>
        {
            jelly.bone = top.Transform;
            jelly.modelTrans = model.Transform;
            jelly.jointTrans = joint.Transform;
        });
        head.Head.OnHeroStarted.Wire(jelly, nameof(jelly.Started));
        head.Head.OnDirectionChanged.Wire(jelly, nameof(jelly.DirectionChanged));
        head.Head.OnClear.Wire(jelly, nameof(jelly.Clear));
        head.Burst(head.Head.OnDirectionChanged, 5, 0.6f, 0.34f).Shows("Sphere 8", Berry, "FF8FBF");
        // A particle system holds at most two colours, so two systems give four, together 2.6
        // sprinkles per unit.
        foreach (var (color, other) in ((string, string)[])[(Berry, "17B978"), ("2E86FF", "FFA61A")])
            head.Strew(1.3f, 2.6f, 0.42f).From(new(0, -0.12f, -0.9f), new(0.66f, 0, 0)).Shows(Sprinkle(), color, other).Growing();
        return head;
    }

    /// <summary>
    /// The cylinder is thinned first and then laid along z. In reverse order, the 0.34 on z would
    /// shorten its length instead.
    /// </summary>
    private static Mesh Sprinkle() => Mesh.Join([(Mesh.Shape("Cylinder 6"), Matrix4x4.CreateScale(0.34f, 1, 0.34f) * Matrix4x4.CreateRotationX(MathF.PI / 2))]);
}
