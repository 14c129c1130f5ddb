/*
 * Builds a storm cloud with a lightning bolt on top, rain below and bolts that fly out at a turn,
 * plus a tail in the same colours. Make keeps the cloud and the bolt as separate parts, "Cloud"
 * and "Flash", so the turn clip can squash one and throw the other. The effects are created after
 * the clips and then adjusted. The templates are registered under "Lightining", and that exact
 * spelling is the key.
 */
namespace Segno.Game;

/// <summary>A storm cloud: lightning strikes at each turn of a run.</summary>
internal static class StormLook
{
    private const string Bolt = "FFD91F";
    private const string Cloud = "5D6C92";
    private const string Zigzag = "Plate 0.1,0.7 -0.42,-0.1 -0.06,-0.06 -0.2,-0.7 0.42,0.14 0.04,0.1 0.4,0.7";

    /// <summary>
    /// Paint 1 is Bolt and paint 2 is Cloud. The sides differ on purpose of layout: the right has
    /// one wide Cloud bar, the left a Bolt bar beside a narrow Cloud one.
    /// </summary>
    public static SkinTail Tail() =>
        new SkinTail(Bolt, Cloud).Rail(0, 0, 0.56f, 0.9f).Bar(1, -0.34f, 0.12f, 0.94f).Bar(2, 0.4f, 0.24f, 0.6f).Bar(2, -0.46f, 0.12f, 0.6f)
            .Knot(2, "Sphere 8", new(0.2f, 0.2f, 0), new(0.9f)).Knot(1, "Crystal 4", new(-0.3f, 0.3f, 0), new(0.5f, 1.6f, 0.5f), new(0, 0, 20));

    [Template("Heads/Lightining")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/LightiningThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<ZeusHead> Make()
    {
        var head = new HeadBuilder<ZeusHead>("Lightining");
        var (cloud, dark, bolt) = (HeadPaint.Matte("8595BC"), HeadPaint.Matte(Cloud), HeadPaint.Glossy(Bolt, 0.5f));
        var puffs = head.Body.Part("Cloud", new(0, 0.34f, 0));
        // Only the first puff lies above 0.1, so it alone gets the lighter paint and the four
        // around it stay dark.
        foreach (var (x, y, z, size) in ((float, float, float, float)[])[(0, 0.16f, 0, 1.1f), (-0.52f, 0, 0.16f, 0.8f),
            (0.54f, 0.02f, 0.1f, 0.86f), (0.1f, 0, -0.56f, 0.8f), (-0.1f, 0.02f, 0.56f, 0.74f)])
            puffs.Solid("Sphere 10", new(x, y, z), new Vector3(1, 0.84f, 1) * size, y > 0.1f ? cloud : dark);
        head.Body.Part("Flash", new(0, 0.94f, 0), new(0, 20, 0)).Solid(Zigzag, default, new(1, 0.2f, 1), bolt);
        // At a turn the flash drops from 0.94 to -0.4, below the cloud, within 0.05, then
        // overshoots to 1.3 and returns to its built height. The cloud meanwhile flattens to 0.6
        // and springs back to 1.
        head.Moves(
            Clips.Of("idle", 1, ("Cloud", "LocalPosition.Y", [(0, 0.3f), (0.5f, 0.42f), (1, 0.3f)])),
            Clips.Of("turn", 0.3f, ("Cloud", "LocalScale.Y", [(0, 1), (0.06f, 0.6f), (0.16f, 1.16f), (0.3f, 1)]),
                ("Flash", "LocalPosition.Y", [(0, 0.94f), (0.05f, -0.4f), (0.16f, 1.3f), (0.3f, 0.94f)])));
        // With gravity at zero, the bolts fly out straight, at speeds between 2 and 5.
        var strike = head.Burst(head.Head.OnDirectionChanged, 5, 0.42f, 1.1f).Pictures("bolt", Bolt, "FFFFFF");
        (strike.StartSpeed, strike.Gravity) = (new(2, 5), 0);
        var rain = head.Strew(2, 0.35f, 0.22f).From(new(0, 0.2f, -0.1f), new(1.4f, 0, 0.8f)).Shows("Crystal 4", "7FB4FF", "FFFFFF");
        rain.Velocity = new(0, -2.4f, 0);
        return head;
    }
}
