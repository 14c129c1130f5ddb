using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The parts of a snowman with a long carrot for a nose. The unit of a face is a sixth of the width of its head.</summary>
internal sealed class Snowman(SnowmanPaint paints)
{
    /// <summary>Adds a shape of snow. It covers two layers.</summary>
    public void AddSnow(SceneObject part, int layer, Vector2[] shape, float share = 0.42f) =>
        part.AddBrushed(layer, paints.Snow, paints.Shade, shape, share);

    /// <summary>Adds a ball of snow. It covers two layers.</summary>
    public void AddBall(SceneObject part, int layer, float x, float y, float width, float height) => AddSnow(part, layer, DryBrush.Ball(x, y, width, height));

    /// <summary>Adds a head from the front, without a hat. Its origin is its middle. It covers ten layers.</summary>
    public void AddHead(SceneObject part, int layer, Mien mien, double[] notes)
    {
        AddBall(part, layer, 0, 0, 6, 5.4f);
        AddFace(part, layer + 2, mien, notes);
    }

    /// <summary>Adds the eyes, the brows, the mouth and the nose. The origin is above the root of the nose. They cover eight layers.</summary>
    public void AddFace(SceneObject part, int layer, Mien mien, double[] notes)
    {
        foreach (var side in Pages.Sides) AddEye(part.Part("Eye", new(1.2f * side, 1.05f, 0)), layer, side, mien);
        if (mien.Calls) part.Draw(layer, paints.Coal, Oval(0, -1.6f, 1.5f, 1.5f));
        else AddMouth(part, layer, new(0, -1.45f), 1.25f, mien.Smile);
        var nose = part.Part("Nose", new(0, -0.25f, 0)).Answers(PlayedNote.At(notes), static nod => (nod.turn, nod.release) = (new(0, 0, 7), 0.35f));
        var middle = mien.Nose / 2 + new Vector2(0, mien.Bend);
        AddNose(nose, layer + 4, default, middle, mien.Nose);
    }

    /// <summary>Adds an eye with its brow. It covers two layers.</summary>
    /// <param name="side">1 if the nose is on the left side of the eye, and -1 if it is on the right side.</param>
    public void AddEye(SceneObject part, int layer, int side, Mien mien)
    {
        if (mien.Sleeps)
            part.DrawCurved(layer, paints.Coal, Ink.Stroke(Curve(new(-0.65f, 0.1f, 0.1f), new(0, -0.3f, 0.34f), new(0.65f, 0.1f, 0.1f))));
        else
        {
            part.Draw(layer, paints.Coal, Oval(0, 0, 1.1f, 1.5f));
            part.Draw(layer + 1, paints.Snow, Oval(0.22f * mien.Gaze.X - 0.06f, 0.36f * mien.Gaze.Y + 0.1f, 0.34f, 0.4f));
        }

        part.DrawCurved(layer, paints.Coal, Ink.Stroke(Curve(new(-0.75f * side, 1.2f - 0.45f * mien.Anger, 0.12f), new(0.05f * side, 1.35f, 0.44f),
            new(0.95f * side, 1.2f + 0.4f * mien.Anger, 0.1f))));
    }

    /// <summary>Adds a mouth of five pieces of coal.</summary>
    public void AddMouth(SceneObject part, int layer, Vector2 place, float half, float smile) =>
        part.DrawAll(layer, paints.Coal, Enumerable.Range(-2, 5).Select(i =>
            Oval(place.X + half * i / 2, place.Y + smile * (i * i / 4f - 0.5f), 0.42f, 0.38f)));

    /// <summary>Adds a carrot through three points, from its thick end to its tip. It covers two layers.</summary>
    public void AddNose(SceneObject part, int layer, Vector2 root, Vector2 middle, Vector2 tip, float width = 1.3f)
    {
        var spine = Curve(new(root, width), new(middle, 0.72f * width), new(tip, 0.12f * width));
        part.DrawCurved(layer, paints.Carrot, Ink.Stroke(spine));
        part.Draw(layer, paints.Carrot, Oval(root.X, root.Y, width, width));
        part.DrawAll(layer + 1, paints.CarrotRing, new[] { (0.2f, 1), (0.42f, -1), (0.62f, 1) }.Select(ring =>
        {
            var at = spine[(int)(ring.Item1 * (spine.Length - 1))];
            var way = Vector2.Normalize(tip - root);
            var aside = new Vector2(-way.Y, way.X) * ring.Item2;
            var middle = new Vector2(at.X, at.Y);
            return Ink.Stroke(new(middle + 0.44f * at.Z * aside, 0.12f * width), new(middle - 0.1f * at.Z * aside, 0.02f));
        }));
    }

    /// <summary>Adds a high hat. Its origin is the middle of its brim, which is 6 units wide. It covers three layers.</summary>
    public void AddHat(SceneObject part, int layer)
    {
        part.AddBrushed(layer, paints.Coal, paints.CoalLight, [new(-1.9f, 0), new(1.9f, 0), new(2.2f, 4.1f), new(1, 4.4f), new(-1.2f, 4.2f),
            new(-2.3f, 4.5f)], 0.3f);
        part.DrawCurved(layer + 2, paints.Coal, Ink.Stroke(Curve(new(-3.1f, 0.45f, 0.4f), new(-1.6f, 0, 0.75f), new(1.6f, 0, 0.75f),
            new(3.1f, 0.45f, 0.4f))));
    }

    /// <summary>Adds a twig without fingers.</summary>
    public void AddTwig(SceneObject part, int layer, params Vector2[] joints) =>
        part.DrawCurved(layer, paints.Coal, Ink.Stroke(Curve([.. joints.Select(static (joint, i) => new Vector3(joint, 0.5f - 0.04f * i))])));

    /// <summary>Adds an arm of a twig, with three fingers at its end.</summary>
    public void AddArm(SceneObject part, int layer, params Vector2[] joints)
    {
        var (hand, way) = (joints[^1], Vector2.Normalize(joints[^1] - joints[^2]));
        part.DrawAll(layer, paints.Coal,
        [
            Thin(Ink.Stroke(Curve([.. joints.Select(static (joint, i) => new Vector3(joint, 0.5f - 0.06f * i))]))),
            .. new[] { -50, 5, 48 }.Select(angle =>
            {
                var finger = Vector2.Transform(way, Matrix3x2.CreateRotation(angle * Maths.Radians));
                return Ink.Stroke(new(hand - 0.15f * way, 0.36f), new(hand + 0.7f * finger, 0.28f), new(hand + 1.35f * finger, 0.1f));
            }),
        ]);
    }
}
