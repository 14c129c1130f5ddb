using System.Numerics;
using Segno.Engine;
using Limb = Segno.Tools.CrayonDrawing.Limb;

namespace Segno.Tools;

/// <summary>A walrus that somebody has drawn with a single tusk. The middle of its head is at the origin of the drawing.</summary>
internal sealed partial class Walrus(PlayerGudiePaints paints, float beat)
{
    /// <summary>Adds a head that looks at the player. It is 10 units wide.</summary>
    /// <param name="laughs">The time at which it begins to laugh; 0 for never. If it laughs, the line is its right tusk.</param>
    public void AddHead(CrayonDrawing drawing, Mood mood = Mood.Calm, double laughs = 0, Vector2 gaze = default)
    {
        AddFace(drawing, paints.Skin, mood, gaze, laughs);
        AddMuzzle(drawing, paints.Snout, laughs);
    }

    /// <summary>Adds a head without its muzzle, which covers the root of what hangs in the gap.</summary>
    /// <param name="gaze">The direction in which wide eyes look. Without a direction, the eyes are small.</param>
    public void AddFace(CrayonDrawing drawing, Material skin, Mood mood, Vector2 gaze, double laughs = 0)
    {
        var head = AddNeck(drawing);
        drawing.Blob(head, skin, (0, 5), (2.7f, 4.4f), (4.1f, 2.2f), (4.9f, -0.6f), (4.3f, -3), (2, -4), (0, -4.2f), (-2, -4), (-4.3f, -3), (-4.9f, -0.6f),
            (-4.1f, 2.2f), (-2.7f, 4.4f));
        var mouth = drawing.Joint(0, -2.4f, head);
        var chin = mood is Mood.Amazed ? -5.9f : -4.9f;
        drawing.Blob(mouth, paints.Mouth, (0, -2), (1.5f, -2.6f), (1.3f, chin + 0.7f), (0, chin), (-1.3f, chin + 0.7f), (-1.5f, -2.6f));
        AddTusk(drawing, drawing.Joint(-1.9f, -2, head));
        if (laughs > 0) AddBentTusk(drawing, drawing.Joint(1.9f, -2, head));
        var lids = AddEyes(drawing, head, mood, gaze);
        drawing.Line(head, (-1.1f, 3.7f), (0, 3.95f), (1.1f, 3.6f));
        drawing.Line(head, (-0.7f, 3), (0, 3.2f), (0.8f, 2.95f));
        if (laughs <= 0) return;
        mouth.Part.Swells(laughs, 0.4f, 1, new(1.1f, 1.5f, 1), Ease.OutBack);
        foreach (var (i, side) in Pages.Sides.Index()) lids[i].Part.Ticks(laughs, 0.4f, 1, new(0, 0, -12 * side)).Floats(laughs, 0.4f, 1, new(0, 0.5f, 0));
    }

    /// <summary>Adds the whiskers, the cheeks and the nose of a head.</summary>
    public void AddMuzzle(CrayonDrawing drawing, Material paint, double laughs = 0)
    {
        var muzzle = drawing.Joint(0, -0.4f, AddNeck(drawing));
        AddWhiskers(drawing, muzzle);
        foreach (var side in Pages.Sides) drawing.Oval(muzzle, paint, 1.95f * side, -1.5f, 4.2f, 3.3f, -10 * side);
        drawing.Blob(muzzle, paints.Outline, (0, -0.9f), (1, 0), (0.8f, 0.5f), (0, 0.65f), (-0.8f, 0.5f), (-1, 0));
        foreach (var side in Pages.Sides)
            foreach (var (x, y) in new[] { (1.3f, -1), (2.4f, -0.8f), (1.8f, -1.7f), (2.9f, -1.6f), (1.1f, -2.1f), (2.4f, -2.4f) })
                drawing.Oval(muzzle, paints.Outline, x * side, y, 0.26f, 0.26f, hasLine: false);
        if (laughs > 0) muzzle.Part.Floats(laughs, 0.4f, 1, new(0, 0.4f, 0), Ease.OutBack);
    }

    // Adds the left tusk, which hangs from a root. It is 8 units long.
    private void AddTusk(CrayonDrawing drawing, Limb root)
    {
        drawing.Arm(root, paints.Paper, At(0, 0, 1.5f), At(0.35f, -2.5f, 1.5f), At(0.4f, -5, 1.15f), At(0.1f, -7, 0.6f), At(-0.1f, -7.9f, 0.1f));

        (float, float, float) At(float aside, float up, float width) => (root.Pivot.X - aside, root.Pivot.Y + up, width);
    }

    /// <summary>Adds a pair of dashes where the right tusk is missing. Its root is at the origin. Pairs with higher numbers are lower.</summary>
    public static void AddDashes(CrayonDrawing drawing, int number)
    {
        var (part, y) = (drawing.Joint(0, 0), -1.2f - 1.2f * number);
        drawing.Line(part, (0.95f - 0.11f * number, y), (0.88f - 0.11f * number, y - 0.75f));
        drawing.Line(part, (-0.6f + 0.05f * number, y), (-0.57f + 0.05f * number, y - 0.75f));
    }

    /// <summary>Adds the body of a walrus that sits upright.</summary>
    /// <param name="lift">The angle of its flippers. They hang down at 0 and point aside at 90 degrees.</param>
    public void AddBody(CrayonDrawing drawing, Material skin, float lift, bool hasFeet = true)
    {
        var body = drawing.Joint(0, -13);
        foreach (var side in Pages.Sides)
        {
            if (hasFeet) drawing.Blob(body, skin, (side, -12.6f), (3.4f * side, -11.6f), (8.6f * side, -12.2f), (10.4f * side, -14),
                (7.6f * side, -14.4f), (7.8f * side, -15.4f), (3 * side, -14.8f));
            var arm = drawing.Joint(4.4f * side, -4.6f, body);
            arm.Part.Sways(0, beat, -1, new(0, 0, 5));
            AddFlipper(drawing, arm, skin, side, lift);
        }

        AddTrunk(drawing, body, skin);
    }

    // Adds a flipper that hangs from a shoulder. The body covers its root.
    private static void AddFlipper(CrayonDrawing drawing, Limb arm, Material skin, int side, float angle)
    {
        (float X, float Y)[] corners = [(-1.6f, 1), (1.2f, 1), (2.2f, -2.4f), (2.9f, -6), (2.5f, -9), (1.2f, -9.6f), (0.4f, -8.9f), (-0.6f, -8.7f),
            (-1.8f, -5)];
        var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
        drawing.Blob(arm, skin, [.. corners.Select(at => (arm.Pivot.X + side * (at.X * cos - at.Y * sin), arm.Pivot.Y + at.X * sin + at.Y * cos))]);
    }

    /// <summary>Adds a flipper that reaches across the belly.</summary>
    public void AddReachingFlipper(CrayonDrawing drawing)
    {
        var flipper = drawing.Joint(9, -7);
        drawing.Blob(flipper, paints.Skin, (1.3f, -7.2f), (2.4f, -5.9f), (4.4f, -5.3f), (7, -4), (9.4f, -1.6f), (13, -2), (13, -9), (8.6f, -8.4f), (5.4f, -9),
            (3, -9.4f), (1.6f, -8.6f));
        drawing.Line(flipper, (2, -7.5f), (3.2f, -7.1f), (4.2f, -7));
        drawing.Line(flipper, (2.4f, -8.6f), (3.6f, -8.2f), (4.6f, -8.1f));
    }

    /// <summary>Adds a flipper that hides the gap.</summary>
    public void AddHidingFlipper(CrayonDrawing drawing)
    {
        var flipper = drawing.Joint(8, -12);
        drawing.Blob(flipper, paints.Skin, (-1.4f, -3.5f), (-0.5f, -1.9f), (1.4f, -1), (3.8f, -1.4f), (6, -4), (8.4f, -8), (11, -14), (6.6f, -15),
            (4.6f, -10.4f), (2.6f, -7.2f), (0.2f, -5.2f));
        drawing.Line(flipper, (0.2f, -3.2f), (1.6f, -3.5f), (2.8f, -4.4f));
        drawing.Line(flipper, (0.9f, -4.5f), (2, -4.9f), (3, -5.9f));
    }

    // Adds the body of a walrus that sits upright, without its flippers.
    private static void AddTrunk(CrayonDrawing drawing, Limb body, Material skin) => drawing.Blob(body, skin,
        (0, 1), (4, -1), (6.4f, -6), (7.4f, -11), (5, -14.2f), (0, -14.8f), (-5, -14.2f), (-7.4f, -11), (-6.4f, -6), (-4, -1));

    /// <summary>Adds the body of a walrus that lies to the left of its head.</summary>
    public void AddLyingBody(CrayonDrawing drawing) => drawing.Blob(drawing.Joint(0, 0), paints.Skin,
        (0, 2), (-4, 4.4f), (-10, 4.6f), (-18, 1), (-26, -4), (-26, -18), (-14, -13), (-6, -10), (-1, -6));

    /// <summary>Adds a body that is broader than an upright page.</summary>
    public void AddBroadBody(CrayonDrawing drawing) => drawing.Blob(drawing.Joint(0, 0), paints.Skin,
        (-19, -26), (-13, -10.6f), (-8, -3.6f), (-3, -0.6f), (3, -0.6f), (8, -3.6f), (13, -10.6f), (19, -26), (0, -32));

    // Adds a tusk that bends like the path.
    private void AddBentTusk(CrayonDrawing drawing, Limb root)
    {
        (float X, float Y, float Width)[] spine =
            [(-0.2f, 0, 2.1f), (1.3f, -3.2f, 2.1f), (-0.3f, -4.7f, 2), (1.2f, -6.4f, 1.7f), (0, -7.7f, 1.3f), (0.5f, -9.8f, 0.1f)];
        drawing.Plate(root, paints.Paper, [.. spine.Select(at => Edge(at, -1)), .. spine.Reverse().Select(at => Edge(at, 1))]);

        (float, float) Edge((float X, float Y, float Width) at, int side) => (root.Pivot.X + at.X + side * at.Width / 2, root.Pivot.Y + at.Y);
    }

    // The face and the muzzle sway together.
    private Limb AddNeck(CrayonDrawing drawing)
    {
        var neck = drawing.Joint(0, 0);
        neck.Part.Sways(0, 3 * beat, -1, new(0, 0, 2));
        return neck;
    }

    // Adds the eyes and their lids. Returns the lids.
    private Limb[] AddEyes(CrayonDrawing drawing, Limb head, Mood mood, Vector2 gaze)
    {
        Limb[] lids = [.. Pages.Sides.Select(side => drawing.Joint(2.5f * side, 1.9f, head))];
        foreach (var (i, side) in Pages.Sides.Index())
        {
            drawing.Line(head, (2.1f * side, 0.75f), (2.7f * side, 0.6f), (3.2f * side, 0.85f));
            if (mood is Mood.Glad)
            {
                drawing.Line(lids[i], (1.6f * side, 1.2f), (2.5f * side, 2.3f), (3.5f * side, 1.2f));
                continue;
            }

            var (isWide, isAmazed) = (gaze != default, mood is Mood.Amazed);
            if (isWide) drawing.Oval(head, paints.Paper, 2.5f * side, 1.75f, 1.9f, 2.2f);
            drawing.Oval(head, paints.Outline, 2.55f * side + gaze.X, 1.6f + gaze.Y, 0.75f, isAmazed && !isWide ? 1.5f : 0.85f, hasLine: false);
            // Sorrow raises the inner ends of the lids.
            var (up, tilt) = (isAmazed || isWide ? 1.3f : 0, mood is Mood.Sad ? 0.4f : 0);
            drawing.Line(lids[i], (1.7f * side, 1.7f + up + tilt), (2.5f * side, 2.15f + up + tilt / 3), (3.5f * side, 1.6f + up - tilt));
        }

        return lids;
    }

    private static void AddWhiskers(CrayonDrawing drawing, Limb part)
    {
        foreach (var side in Pages.Sides)
            for (var i = 0; i < 4; i++)
                drawing.Line(part, ((3.1f + 0.1f * i) * side, -0.7f - 0.55f * i), ((5 - 0.2f * i) * side, -0.7f - 0.85f * i),
                    ((6.3f - 0.6f * i) * side, -1.4f - 1.15f * i));
    }

    /// <summary>The expression of a face.</summary>
    public enum Mood { Calm, Glad, Amazed, Sad }
}
