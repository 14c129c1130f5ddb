namespace Segno.Game;

/// <summary>A jelly that wobbles after its own feet.</summary>
internal static class JellyLook
{
    private const string Berry = "FF3E8E";

    public static SkinTail Tail() => new SkinTail(Berry).Rail(0, 0, 0.8f, 0.34f).Rail(1, 0.46f, 0.14f, 0.3f, "Cylinder 8").Knot(1, "Sphere 12", new(0, -0.3f, 0), new(1.2f, 0.6f, 1.2f));

    [Template("Heads/Jelly")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/JellyThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Jelly");
        var (body, clear) = (HeadPaint.Glossy(Berry, 0.1f, 0.9f), HeadPaint.Glossy(Berry, 0.1f, 0.9f));
        head.Body.Add<JellyMat>(jelly => (jelly.refMat, jelly.endMat, jelly.endAlpha) = (body, clear, 0.62f));
        var model = head.Body.Part("Model", default);
        model.Solid("Sphere 14", new(0, -0.26f, 0), new(1.3f, 0.7f, 1.3f), body);
        var top = model.Part("Top", new(0, 0.34f, 0));
        top.Solid("Sphere 14", default, new(1.16f, 1, 1.16f), clear);
        top.Solid("Sphere 8", new(0, 0.5f, 0), new(0.36f), HeadPaint.Glossy("E5203A", 0.1f));
        foreach (var side in (int[])[-1, 1])
        {
            top.Solid("Sphere 8", new(side * 0.24f, 0.16f, 0.5f), new(0.26f), HeadPaint.Matte("FFFFFF"));
            top.Solid("Sphere 6", new(side * 0.24f, 0.18f, 0.62f), new(0.13f), HeadPaint.Matte("2A1830"));
        }

        // Flies free while the line runs; its anchor rides on the feet.
        var joint = head.Body.Part("Joint", new(0, 0.34f, 0));
        joint.Add<Body>(mass => (mass.UsesGravity, mass.FrozenRotation) = (false, Axes.All));
        joint.Add<SpringJoint>(spring => (spring.ConnectedTo, spring.ConnectedAnchor, spring.Strength, spring.Damping) = (model.Transform, new(0, 0.34f, 0), 420, 9));
        var jelly = head.Body.Add<Jelly>(jelly => (jelly.bone, jelly.modelTrans, jelly.jointTrans) = (top.Transform, model.Transform, joint.Transform));
        head.Head.OnHeroStarted.Wire(jelly, nameof(jelly.Started));
        head.Head.OnDirectionChanged.Wire(jelly, nameof(jelly.DirectionChanged));
        head.Head.OnClear.Wire(jelly, nameof(jelly.Clear));
        head.Burst(head.Head.OnDirectionChanged, 5, 0.6f, 0.34f).Shows("Sphere 8", Berry, "FF8FBF");
        return head;
    }
}
