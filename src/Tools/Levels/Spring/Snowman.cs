using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// The parts of a lumpy snowman. He has a heavy jaw, a twig for both brows, one eye that is larger than the other, and a long crooked carrot for a nose.
/// </summary>
internal sealed class Snowman(SpringPaints paints)
{
    /// <summary>Adds a shape of snow. It covers two layers.</summary>
    public void AddSnow(SceneObject part, int layer, Vector2[] shape, float width = 0.3f) =>
        part.AddBrushed(layer, paints.Snow, paints.Shade, shape, width);

    /// <summary>Adds the body without a head. Its origin is the middle of its foot, and it is 7 units high. It covers three layers.</summary>
    public void AddTrunk(SceneObject part, int layer, bool hasButtons = true)
    {
        AddSnow(part, layer, Closed(new(-0.4f, -0.2f), new(3, 0), new(4.3f, 1.5f), new(3.5f, 3.3f), new(2.7f, 4), new(3, 5.4f), new(1.8f, 6.9f), new(-1.2f, 7),
            new(-2.7f, 5.8f), new(-2.5f, 4.5f), new(-3.9f, 3.4f), new(-4.6f, 1.7f), new(-3.4f, 0.1f)), 0.34f);
        if (hasButtons) part.DrawAll(layer + 2, paints.Coal, [Lump(-0.5f, 1.7f, 1, 1), Lump(-0.2f, 3.6f, 0.9f, 1), Lump(0.2f, 5.1f, 0.8f, 0.8f)]);
    }

    /// <summary>Adds a head from the front, without a hat. Its origin is its middle, and it is 6 units wide and high. It covers ten layers.</summary>
    public void AddHead(SceneObject part, int layer, Mien mien, double[] notes)
    {
        AddSkull(part, layer);
        AddFace(part, layer + 2, mien, notes);
    }

    /// <summary>Adds a head without a face. Its origin is its middle. It covers two layers.</summary>
    public void AddSkull(SceneObject part, int layer) => AddSnow(part, layer, Closed(new(0.4f, -3), new(2.3f, -2.7f), new(3.3f, -1.3f), new(2.7f, 0.5f),
        new(2.3f, 2), new(0.9f, 2.9f), new(-1.1f, 2.8f), new(-2.3f, 1.7f), new(-2.5f, 0.3f), new(-3.1f, -1), new(-2.4f, -2.5f)));

    /// <summary>Adds the eyes, the brow, the mouth and the nose. The origin is above the root of the nose. They cover eight layers.</summary>
    public void AddFace(SceneObject part, int layer, Mien mien, double[] notes)
    {
        AddEyes(part.Part("Eyes", new(0, 1, 0)), layer, mien);
        if (mien.Calls) part.Draw(layer, paints.Coal, Lump(0.1f, -1.8f, 1.6f, 1.5f));
        else AddMouth(part, layer, new(0.2f, -1.75f), 1.3f, mien.Smile);
        var nose = part.Part("Nose", new(0, -0.2f, 0)).Answers(PlayedNote.At(notes), static nod => (nod.turn, nod.release) = (new(0, 0, 7), 0.35f));
        AddNose(nose, layer + 4, default, mien.Nose / 2 + new Vector2(0, mien.Bend), mien.Nose, 1.5f);
    }

    /// <summary>Adds both eyes and the twig above them. The origin is between the eyes, and they are 3.6 units wide. They cover three layers.</summary>
    public void AddEyes(SceneObject part, int layer, Mien mien)
    {
        AddEye(part.Sized(1.12f, new(-1.2f, 0, 0)), layer, mien);
        AddEye(part.Sized(0.84f, new(1.25f, 0.05f, 0)), layer, mien);
        var (ends, middle) = (1.15f + 0.5f * mien.Anger, 1.25f - 0.75f * mien.Anger);
        part.DrawAll(layer + 2, paints.Coal, [Thin(Ink.Stroke(Curve(new(-2.4f, ends, 0.2f), new(-1.4f, float.Lerp(ends, middle, 0.35f) + 0.14f, 0.5f),
            new(0, middle, 0.46f), new(1.3f, float.Lerp(ends, middle, 0.4f) + 0.06f, 0.42f), new(2.5f, ends + 0.1f, 0.14f)))),
            Ink.Stroke(new(1.3f, float.Lerp(ends, middle, 0.4f), 0.3f), new(2.1f, ends + 0.9f, 0.1f))]);
    }

    /// <summary>Adds an eye without a brow. It covers two layers.</summary>
    public void AddEye(SceneObject part, int layer, Mien mien)
    {
        if (mien.Sleeps) part.DrawCurved(layer, paints.Coal, Ink.Stroke(Curve(new(-0.75f, 0.1f, 0.1f), new(0, -0.35f, 0.4f), new(0.75f, 0.1f, 0.1f))));
        else
        {
            part.Draw(layer, paints.Coal, Lump(0, 0, 1.3f, 1.6f));
            part.Draw(layer + 1, paints.Snow, Oval(0.26f * mien.Gaze.X - 0.04f, 0.4f * mien.Gaze.Y + 0.06f, 0.36f, 0.42f));
        }
    }

    /// <summary>Adds a mouth of five pieces of coal.</summary>
    public void AddMouth(SceneObject part, int layer, Vector2 place, float half, float smile) =>
        part.DrawAll(layer, paints.Coal, Enumerable.Range(-2, 5).Select(i =>
            Lump(place.X + half * i / 2, place.Y + smile * (i * i / 4f - 0.5f), 0.5f + 0.08f * (i & 1), 0.46f)));

    /// <summary>Adds a carrot through three points, from its thick end to its tip. It covers two layers.</summary>
    public void AddNose(SceneObject part, int layer, Vector2 root, Vector2 middle, Vector2 tip, float width)
    {
        var spine = Curve(new(root, width), new(Vector2.Lerp(root, middle, 0.5f), 0.94f * width), new(middle, 0.66f * width), new(tip, 0.08f * width));
        part.DrawAll(layer, paints.Carrot, [Thin(Ink.Stroke(spine)), Oval(root.X, root.Y, width, width)]);
        part.DrawAll(layer + 1, paints.CarrotRing, new[] { (0.16f, 1), (0.34f, -1), (0.5f, 1), (0.68f, -1) }.Select(ring =>
        {
            var at = spine[(int)(ring.Item1 * (spine.Length - 1))];
            var way = Vector2.Normalize(tip - root);
            var (aside, middle) = (new Vector2(-way.Y, way.X) * ring.Item2, new Vector2(at.X, at.Y));
            return Ink.Stroke(new(middle + 0.46f * at.Z * aside, 0.13f * width), new(middle - 0.06f * at.Z * aside, 0.02f));
        }));
    }

    /// <summary>Adds a battered high hat. Its origin is the middle of its brim, which is 6 units wide. It is 5 units high, and covers three layers.</summary>
    public void AddHat(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Coal, Ink.Shape([new(-1.9f, 0), .. Smooth(new(-1.9f, 0), new(-1.7f, 1.7f), new(-2.2f, 2.7f), new(-1.5f, 5)),
            .. Smooth(new(-1.5f, 5), new(0.4f, 4.5f), new(2.6f, 4.7f)), .. Smooth(new(2.6f, 4.7f), new(1.7f, 2.8f), new(1.9f, 0))]));
        part.DrawCurved(layer + 1, paints.Pink, Ink.Stroke(Curve(new(-1.74f, 1, 0.7f), new(0, 0.8f, 0.7f), new(1.8f, 1, 0.7f))));
        part.DrawCurved(layer + 2, paints.Coal, Ink.Stroke(Curve(new(-3.1f, 0.6f, 0.3f), new(-1.6f, 0, 0.8f), new(1.6f, 0, 0.8f), new(3.2f, -0.2f, 0.3f))));
    }

    /// <summary>Adds an arm of a twig, with three fingers at its end.</summary>
    public void AddArm(SceneObject part, int layer, params Vector2[] joints)
    {
        var (hand, way) = (joints[^1], Vector2.Normalize(joints[^1] - joints[^2]));
        part.DrawAll(layer, paints.Coal,
        [
            Thin(Ink.Stroke(Curve([.. joints.Select(static (joint, i) => new Vector3(joint, 0.62f - 0.07f * i))]))),
            .. new[] { -50, 5, 48 }.Select(angle =>
            {
                var finger = Vector2.Transform(way, Matrix3x2.CreateRotation(angle * Maths.Radians));
                return Ink.Stroke(new(hand - 0.15f * way, 0.42f), new(hand + 0.8f * finger, 0.32f), new(hand + 1.5f * finger, 0.1f));
            }),
        ]);
    }

    // Returns the outline of a piece of coal with seven corners.
    private static string Lump(float x, float y, float width, float height)
    {
        const int corners = 7;
        return Ink.Shape(Enumerable.Range(0, corners).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.3f) / corners);
            var uneven = 0.94f + 0.16f * Parts.Any(i, (int)(9 * (x + y)));
            return new Vector2(x + uneven * width / 2 * cos, y + uneven * height / 2 * sin);
        }));
    }
}
