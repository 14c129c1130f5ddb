/*
 * Builds a robot from cubes and cylinders, with clips for idling and turning and loose screws at a
 * turn or a kill. Make fixes the tracks straight to Body but puts everything else in the part
 * "Box", so the clips can lift the box while the tracks stay on the ground. The antenna is nested
 * in the box and moves with it, besides bending on its own. Build and BuildThumb differ only in
 * what they take from the finished builder.
 */
namespace Segno.Game;

/// <summary>A tin robot on two tracks. At each turn its antenna bends and some screws come loose.</summary>
internal static class RobotLook
{
    private const string Tin = "AEBBCB";
    private const string Steel = "4A566B";
    private const string Lamp = "4FE3C1";
    private const string Alarm = "FF6B4A";

    /// <summary>
    /// Paint 1 is Steel and paint 2 is Lamp. The narrow Lamp rails rise 0.06 above the middle bar,
    /// so they stay visible from above.
    /// </summary>
    public static SkinTail Tail() => new SkinTail(Steel, Lamp).Rail(0, 0, 0.5f, 0.5f).Rail(1, 0.42f, 0.24f, 0.7f).Rail(2, 0.22f, 0.06f, 0.56f)
        .Knot(0, "Prism 6", new(0, 0.1f, 0), new(1.1f, 0.9f, 1.1f)).Knot(2, "Cylinder 12", new(0, 0.58f, 0), new(0.5f, 0.12f, 0.5f));

    [Template("Heads/Robot")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/RobotThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Robot");
        var (tin, steel, lamp, alarm) = (HeadPaint.Glossy(Tin), HeadPaint.Matte(Steel), HeadPaint.Glossy(Lamp, 0.8f), HeadPaint.Glossy(Alarm, 0.5f));
        foreach (var side in (int[])[-1, 1]) head.Body.Solid("Cube", new(side * 0.5f, -0.3f, 0), new(0.26f, 0.4f, 1.2f), steel);
        var box = head.Body.Part("Box", new(0, 0.3f, 0));
        box.Solid("Cube", default, new(0.96f, 0.84f, 0.86f), tin);
        box.Solid("Cube", new(0, 0.04f, 0.44f), new(0.8f, 0.44f, 0.06f), steel);
        foreach (var side in (int[])[-1, 1])
        {
            // The eyes reach to 0.51 in depth and the face plate only to 0.47, so they stand out
            // from it.
            box.Solid("Cylinder 12", new(side * 0.2f, 0.06f, 0.48f), new(0.24f, 0.06f, 0.24f), lamp, new(90, 0, 0));
            box.Solid("Cylinder 12", new(side * 0.53f, 0, 0), new(0.4f, 0.14f, 0.4f), alarm, new(0, 0, 90));
        }

        // The pivot is at 0.42, half the box's height of 0.84, so the antenna bends about its foot
        // on the lid.
        var antenna = box.Part("Antenna", new(0, 0.42f, 0));
        antenna.Solid("Cylinder 6", new(0, 0.24f, 0), new(0.07f, 0.48f, 0.07f), steel);
        antenna.Solid("Sphere 8", new(0, 0.54f, 0), new(0.24f), alarm);
        // Both clips start and end with the box at 0.3, its built position; change the two
        // together.
        head.Moves(
            Clips.Of("idle", 0.6f, ("Box", "LocalPosition.Y", [(0, 0.3f), (0.3f, 0.35f), (0.6f, 0.3f)]),
                ("Box/Antenna", "LocalEulerAngles.X", [(0, -8), (0.3f, 4), (0.6f, -8)])),
            Clips.Of("turn", 0.4f, ("Box", "LocalPosition.Y", [(0, 0.3f), (0.1f, 0.6f), (0.4f, 0.3f)]),
                ("Box/Antenna", "LocalEulerAngles.X", [(0, 0), (0.1f, -50), (0.25f, 24), (0.4f, 0)])));
        head.Burst(head.Head.OnDirectionChanged, 3, 0.9f, 0.3f).Shows("Prism 6", Tin, Steel);
        head.Burst(head.Head.OnKilled, 14, 1, 0.4f).Shows("Prism 6", Tin, Alarm);
        return head;
    }
}
