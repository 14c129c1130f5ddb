/*
 * Builds a glowing ball with a spinning crown of rays, a point light above it and two effects,
 * plus the tail that goes with it. Build and BuildThumb both go through Make, which hangs the
 * visible sun under Body and the lamp under Root. The flash at a turn starts as an ordinary burst
 * and is then reshaped, property by property, into one flat ring.
 */
namespace Segno.Game;

/// <summary>A small sun that lights up its surroundings.</summary>
internal static class LightLook
{
    private const string Yellow = "FFC400";

    public static SkinTail Tail() => new SkinTail(Yellow).Rail(0, 0, 0.7f, 0.8f).Rail(1, 0.42f, 0.16f, 0.5f).Knot(1, "Sphere 10", new(0, 0.2f, 0), new(0.9f));

    [Template("Heads/Light")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/LightThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        const int rays = 8;
        var head = new HeadBuilder<CustomizedHead>("Light");
        head.Body.Solid("Sphere 16", new(0, 0.1f, 0), new(1.06f), HeadPaint.Glossy("FFF2A8", 0.5f));
        var crown = head.Body.Part("Rays", new(0, 0.1f, 0));
        crown.Add<SimpleRotate>(spin => spin.DegPerSec = 70);
        // Eight rays stand 45 degrees apart and alternate between lengths 0.46 and 0.66. An even
        // count keeps that alternation intact where the last ray meets the first.
        for (var i = 0; i < rays; i++)
            crown.Part("Ray", default, new(0, i * 360f / rays, 0))
                .Solid("Cone 4", new(0, 0, 0.86f), new(0.34f, 0.46f + i % 2 * 0.2f, 0.3f), HeadPaint.Glossy(Yellow, 0.4f), new(90, 0, 0));
        var lamp = head.Root.Part("Lamp", new(0, 1.6f, 0));
        lamp.Add<Light>(light =>
        {
            light.Kind = LightKind.Point;
            light.Color = HeadPaint.Read("FFDF80");
            light.Intensity = 0.9f;
            light.Range = 9;
        });
        head.Strew(1.8f, 1.1f, 0.42f).From(new(0, 0.3f, -0.4f), new(1.4f, 0.4f, 0)).Pictures("glow", Yellow, "FFFFFF").Velocity = new(0, 1.2f, 0);
        var flash = head.Burst(head.Head.OnDirectionChanged, 1, 0.5f, 4.4f).Pictures("ring", Yellow, isLight: false);
        flash.StartSpeed = default;
        flash.Gravity = 0;
        flash.StartSize = new(4.4f, 4.4f);
        flash.Standing(new(90, 0, 0)).From(new(0, 0.1f, 0));
        // The curve scales the start size of 4.4, so the ring opens from 0.88 to 4.4 while its
        // alpha falls from 0.9 to 0.
        flash.SizeOverLife = new([new(0, 0.2f, 2.4f, 2.4f), new(1, 1, 0, 0)]);
        flash.AlphaOverLife = new([new(0, 0.9f, 0, 0), new(1, 0, -0.9f, 0)]);
        return head;
    }
}
