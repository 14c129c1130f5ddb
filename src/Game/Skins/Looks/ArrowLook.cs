/*
 * Supplies the arrow skin's tail and its two head templates, which each call Make for a fresh
 * head: one for the run, one cut down for the interface. The Arrowhead outline shapes both plates
 * of the head and the tail's knot, so an edit to it changes all three. The chevrons hang under the
 * head's root and not its body, so Thumb leaves them out.
 */
namespace Segno.Game;

/// <summary>An arrow that points ahead and leaves chevrons on the tail of the line.</summary>
internal static class ArrowLook
{
    private const string Orange = "FF6A1A";

    // The corners of the arrowhead, counterclockwise, with the tip ahead.
    private const string Arrowhead = "Plate 0,0.62 -0.62,-0.5 0,-0.2 0.62,-0.5";
    private const string Sign = "Plate 0,0.5 -0.5,0 -0.5,-0.4 0,0.1 0.5,-0.4 0.5,0";

    public static SkinTail Tail() => new SkinTail(Orange).Rail(0, 0, 0.9f, 0.5f).Knot(1, Arrowhead, new(0, 0.06f, 0), new(0.9f, 0.24f, 0.9f));

    [Template("Heads/Arrow")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/ArrowThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Arrow");
        head.Body.Solid(Arrowhead, new(0, 0.16f, 0.1f), new(1.75f, 0.4f, 1.9f), HeadPaint.Matte("FFFFFF"));
        head.Body.Solid(Arrowhead, new(0, 0.42f, 0.1f), new(1.2f, 0.24f, 1.3f), HeadPaint.Glossy(Orange, 0.15f));
        // Scaling y to 0.12 flattens the chevron; at 0.62 per unit, one drops about every 1.6
        // units.
        var signs = head.Strew(0.62f, 1.6f, 0.66f)
            .From(new(0, 0.03f, -0.8f)).Shows(Mesh.Join([(Mesh.Shape(Sign), Matrix4x4.CreateScale(1, 0.12f, 1))]), Orange).Standing().Growing();
        head.Root.Add<ModuleCharacter>(signpost => (signpost.pss, signpost.resultTransform) = ([signs], signs.Transform));
        return head;
    }
}
