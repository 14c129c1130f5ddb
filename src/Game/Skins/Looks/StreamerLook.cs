/*
 * Builds a reel with coloured discs that scatters paper snippets, and a striped tail to match.
 * Make puts the shapes in one part, "Reel", and gives its transform and the snippets to the
 * PaperLinesController component. Build and BuildThumb each start from a new Make.
 */
namespace Segno.Game;

/// <summary>A reel of party streamers.</summary>
internal static class StreamerLook
{
    private const string Blue = "2F8BFF";
    private const string Yellow = "FFC12E";

    /// <summary>
    /// The side stripes are 0.02 higher than the middle bar, so they show on top of it. In the
    /// knot, the Yellow disc likewise ends 0.02 above the wider Blue one.
    /// </summary>
    public static SkinTail Tail() => new SkinTail(Blue, Yellow).Rail(0, 0, 0.8f, 0.3f).Bar(1, -0.24f, 0.12f, 0.32f).Bar(2, 0.24f, 0.12f, 0.32f)
        .Knot(1, "Cylinder 16", new(0, -0.34f, 0), new(1.24f, 0.34f, 1.24f)).Knot(2, "Cylinder 16", new(0, -0.3f, 0), new(0.8f, 0.3f, 0.8f));

    [Template("Heads/Particle3")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/Particle3Thumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<PaperLinesController> Make()
    {
        var head = new HeadBuilder<PaperLinesController>("Particle3");
        var reel = head.Body.Part("Reel", default);
        reel.Solid("Cylinder 16", default, new(1.2f, 0.84f, 1.2f), HeadPaint.Matte("FFFFFF"), new(0, 0, 90));
        foreach (var (side, color) in ((int, string)[])[(-1, Blue), (1, Yellow)])
        {
            // A quarter turn about Z lays the cylinders along X, the axle of the reel. The discs
            // reach 0.44, just past the white core at 0.42, and cover its ends.
            reel.Solid("Cylinder 16", new(side * 0.34f, 0, 0), new(1.24f, 0.2f, 1.24f), HeadPaint.Matte(color), new(0, 0, 90));
            reel.Solid("Cylinder 10", new(side * 0.44f, 0, 0), new(0.5f, 0.06f, 0.5f), HeadPaint.Matte("FF5C7A"), new(0, 0, 90));
            // The reel is round and needs a mark that shows its rotation.
            reel.Solid("Cube", new(0, side * 0.58f, 0), new(0.5f, 0.1f, 0.24f), HeadPaint.Matte("FF5C7A"));
        }

        head.Head.head = reel.Transform;
        // The four corners describe a rectangle of 1 by 0.6, the shape of one snippet.
        var snippets = head.Strew(1.6f, 1.1f, 0.3f).From(new(0, 0.3f, -0.4f), new(1, 0.4f, 0)).Shows("Plate -0.5,-0.3 0.5,-0.3 0.5,0.3 -0.5,0.3", Blue, Yellow);
        snippets.Velocity = new(0, 0.8f, 0);
        snippets.Flutter = 0.3f;
        snippets.RotationSpeed = 300;
        head.Head.paperEffects = [snippets];
        return head;
    }
}
