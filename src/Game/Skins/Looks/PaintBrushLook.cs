/*
 * Builds a tilted brush, the coloured trails it draws and the drops it flings at a turn. Make
 * creates the objects and hands them to the PaintBrush component: the trails and their parent, the
 * objects to destroy with it, and the animator that it steers by state. The brush hangs under
 * Body, while the strokes hang under Root. Tail is independent of this and uses one colour besides
 * the line's own.
 */
namespace Segno.Game;

/// <summary>A brush that paints strokes in several colours.</summary>
internal static class PaintBrushLook
{
    /// <summary>
    /// One trail is made for each entry, and neighbours also pair up as drop colours, so the number
    /// of entries must stay even.
    /// </summary>
    private static readonly string[] Colors = ["FF3D6E", "FFB300", "17B978", "2E86FF", "9B4DFF", "FF6A1A"];

    public static SkinTail Tail() =>
        new SkinTail("D9C7A8").Rail(0, 0, 0.96f, 0.3f).Rail(1, 0.5f, 0.06f, 0.36f).Knot(0, "Cylinder 14", new(0, -0.34f, 0), new(1.3f, 0.3f, 1.3f));

    [Template("Heads/PaintBrush")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/PaintBrushThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb(70);

    private static HeadBuilder<PaintBrush> Make()
    {
        var head = new HeadBuilder<PaintBrush>("PaintBrush");
        // The brush has a swing of its own, so the default one is switched off.
        head.Lag.IsEnabled = false;
        var brush = head.Body.Part("Brush", new(0, -0.5f, -0.1f), new(42, 0, 0));
        brush.Solid("Cone 10", new(0, 0.42f, 0), new(0.78f, 0.84f, 0.6f), HeadPaint.Glossy("FF3D6E", 0.1f), new(180, 0, 0));
        brush.Solid("Cylinder 12", new(0, 0.98f, 0), new(0.8f, 0.34f, 0.62f), HeadPaint.Glossy("D5DCE6"));
        brush.Solid("Cylinder 10", new(0, 1.72f, 0), new(0.4f, 1.3f, 0.4f), HeadPaint.Matte("F2B04B"));
        brush.Solid("Sphere 8", new(0, 2.36f, 0), new(0.46f), HeadPaint.Matte("E5384F"));

        // PaintBrush gets the transform of the lag object to rotate, although the lag component
        // itself is off.
        var strokes = head.Root.Part("Strokes", new(0.2f, 0, 0));
        (head.Head.rotateTrans, head.Head.trailsParent) = (head.Lag.Transform, strokes.Transform);
        head.Head.trails = [.. Colors.Select(name => strokes.Part("Stroke", default).Add<TrailRenderer>(stroke =>
        {
            var color = HeadPaint.Read(name);
            stroke.StartWidth = 0.42f;
            stroke.EndWidth = 0.42f;
            stroke.StartColor = color;
            stroke.EndColor = color;
        }))];
        // Reads the trails assigned just above, so it has to come after them.
        head.Head.destroyWithComponent = [.. head.Head.trails.Select(static stroke => stroke.SceneObject)];

        // Steps in twos: six colours give the pairs 0 and 1, 2 and 3, 4 and 5, and so three bursts
        // at each turn.
        for (var i = 0; i < Colors.Length; i += 2)
        {
            var drops = head.Burst(head.Head.OnDirectionChanged, 4, 0.8f, 0.42f).Shows("Sphere 8", Colors[i], Colors[i + 1]);
            drops.Transform.LocalPosition = new(0, -0.2f, 0);
        }

        // The empty path means the brush itself, which holds the animator. The fall starts at 42
        // degrees, the tilt the brush was built with, so death begins without a jerk. Its last key
        // is at 0.54 of a length of 60, which leaves the brush lying at 90 for the rest.
        head.Head.brushAnim = brush.Add<Animator>(animator => animator.States = Clips.States(
            Clips.Of("rest", 1),
            ("State", (int)PaintBrush.AnimState.None, Clips.Of("rest", 1)),
            ("State", (int)PaintBrush.AnimState.Walk, Clips.Of("paint", 0.4f, ("", "LocalEulerAngles.Z", [(0, -13), (0.2f, 13), (0.4f, -13)]))),
            ("State", (int)PaintBrush.AnimState.Death, Clips.Of("fall", 60, ("", "LocalEulerAngles.X", [(0, 42), (0.3f, 96), (0.42f, 84), (0.54f, 90)])))));
        return head;
    }
}
