/*
 * Builds the comet skin: a glowing ball in a tilted, spinning ring, with stars strewn along the
 * way and thrown up at each turn. Its templates and head go by the name Particle2, and Thumb
 * derives its root's name from that.
 */
namespace Segno.Game;

/// <summary>A shooting star with a trail of small stars.</summary>
internal static class CometLook
{
    private const string Gold = "FFB52E";
    private const string Pink = "FF5FA8";

    public static SkinTail Tail() => new SkinTail(Gold, Pink).Rail(0, 0, 0.56f, 0.8f).Rail(1, 0.36f, 0.16f, 0.6f).Rail(2, 0.48f, 0.1f, 0.4f)
        .Knot(1, "Star 5", new(0, 0.42f, 0), new(1.2f, 0.4f, 1.2f));

    [Template("Heads/Particle2")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/Particle2Thumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Particle2");
        head.Body.Solid("Sphere 16", default, new(0.96f), HeadPaint.Glossy("FFF3C4", 0.35f));
        var ring = head.Body.Part("Ring", default, new(24, 0, 18));
        ring.Solid("Torus 24", default, new(1.75f, 0.5f, 1.75f), HeadPaint.Glossy(Gold, 0.3f));
        ring.Solid("Sphere 8", new(0.78f, 0, 0), new(0.34f), HeadPaint.Glossy(Pink, 0.3f));
        // One turn takes 1.2 seconds. The small pink ball is a child of the ring, so it circles
        // along, and Thumb keeps this component, so the interface model has it too.
        ring.Add<SimpleRotate>(spin => spin.DegPerSec = 300);
        head.Strew(2.2f, 0.9f, 0.62f).From(new(0, 0.25f, -0.4f), new(1.3f, 0.3f, 0)).Pictures("star", Gold, Pink).Flutter = 0.25f;
        head.Burst(head.Head.OnDirectionChanged, 7, 0.7f, 0.7f).Pictures("star", Gold, "FFFFFF");
        return head;
    }
}
