using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A whole horse that looks to the right, cut like a woodcut. The middle of its belly is the origin.</summary>
internal sealed class PrintedHorse
{
    /// <summary>Leaps with stretched legs. It is about 11 units long.</summary>
    public static readonly PrintedHorse Leaping = new(
        [new(-2.4f, -0.3f, 2), new(-0.8f, -0.1f, 2), new(0.8f, 0.2f, 2.1f), new(1.9f, 0.7f, 2)],
        [new(1.6f, 0.8f, 1.9f), new(2.7f, 2, 1.5f), new(3.5f, 3, 1.2f)], new(3.5f, 3.1f), -22,
        [new(-3, 0.2f, 0.7f), new(-4.2f, 0.9f, 1), new(-5.6f, 0.5f, 0.8f), new(-6.8f, 0.9f, 0.06f)],
        [new(2.2f, 0.2f, 1.1f), new(3.7f, 0.5f, 0.7f), new(4.5f, -0.5f, 0.46f), new(4.9f, -0.7f, 0.56f)],
        [new(1.8f, 0, 1.1f), new(3.3f, -0.5f, 0.7f), new(3.1f, -1.7f, 0.44f), new(3.5f, -2, 0.56f)],
        [new(-2.6f, -0.4f, 1.7f), new(-3.5f, -1.5f, 0.9f), new(-4.8f, -1.6f, 0.5f), new(-5.7f, -2.4f, 0.56f)],
        [new(-2.3f, -0.6f, 1.7f), new(-2.7f, -1.9f, 0.86f), new(-4, -2.4f, 0.5f), new(-4.7f, -3.3f, 0.56f)]);

    /// <summary>Stands on the hind legs. It is about 10 units high.</summary>
    public static readonly PrintedHorse Rearing = new(
        [new(-1.6f, -1.9f, 2.2f), new(-1, -0.5f, 2.1f), new(-0.1f, 0.9f, 2.2f), new(0.6f, 1.9f, 2)],
        [new(0.4f, 1.7f, 1.9f), new(0.9f, 3.1f, 1.5f), new(1.2f, 4.1f, 1.2f)], new(1.2f, 4.1f), -6,
        [new(-2.3f, -2, 0.7f), new(-3.6f, -1.9f, 1), new(-4.3f, -3.3f, 0.8f), new(-5.1f, -4.1f, 0.06f)],
        [new(1, 1.6f, 1.1f), new(2.7f, 2, 0.7f), new(3, 0.9f, 0.46f), new(3.5f, 0.8f, 0.56f)],
        [new(0.8f, 1.1f, 1.1f), new(2.3f, 0.7f, 0.7f), new(2.3f, -0.5f, 0.44f), new(2.8f, -0.7f, 0.56f)],
        [new(-1.5f, -2.2f, 1.8f), new(-0.7f, -3.3f, 0.9f), new(-1.5f, -4.5f, 0.5f), new(-1, -5.5f, 0.6f)],
        [new(-1.9f, -2.2f, 1.8f), new(-1.9f, -3.5f, 0.9f), new(-2.9f, -4.6f, 0.5f), new(-2.5f, -5.5f, 0.6f)]);

    /// <summary>Bows with a bent foreleg. Its hooves are 3.4 units below the origin.</summary>
    public static readonly PrintedHorse Bowing = new(
        [new(-2.4f, 1.3f, 2.2f), new(-0.8f, 0.6f, 2), new(0.8f, -0.3f, 2.1f), new(1.8f, -0.8f, 2)],
        [new(1.5f, -0.5f, 1.9f), new(2.9f, 0.2f, 1.6f), new(3.8f, -0.2f, 1.2f)], new(3.8f, -0.2f), -48,
        [new(-3, 1.9f, 0.7f), new(-4.2f, 1.9f, 1), new(-4.8f, 0.2f, 0.8f), new(-4.6f, -1.4f, 0.06f)],
        [new(1.9f, -1.1f, 1.1f), new(3.6f, -2.2f, 0.7f), new(5, -2.8f, 0.5f), new(5.6f, -3, 0.5f)],
        [new(1.7f, -1.1f, 1.1f), new(2.1f, -2.8f, 0.7f), new(0.9f, -3.1f, 0.46f), new(0.3f, -3.1f, 0.5f)],
        [new(-2.2f, 0.9f, 1.9f), new(-1.8f, -0.7f, 0.9f), new(-2.5f, -2, 0.5f), new(-2.3f, -3, 0.5f)],
        [new(-2.7f, 0.9f, 1.9f), new(-2.9f, -0.7f, 0.9f), new(-3.7f, -2, 0.5f), new(-3.5f, -3, 0.5f)]);

    // The front of the head, from the throat over the muzzle to the ear. The joint with the neck is the origin.
    private static readonly Vector3[] face =
    [
        new(0.1f, -0.5f, 0), new(0.6f, -0.3f, 0), new(1.1f, -0.42f, 0), new(1.6f, -0.66f, 0), new(1.95f, -0.6f, 0), new(2.2f, -0.3f, 0), new(2.24f, 0.02f, 0),
        new(2.02f, 0.36f, 0), new(1.5f, 0.76f, 0), new(1, 1.14f, 0), new(0.72f, 1.4f, 0), new(0.66f, 1.8f, 0), new(0.4f, 2.3f, 0),
    ];

    // The back of the head.
    private static readonly Vector3[] crest = [new(0.02f, 1.6f, 0), new(-0.3f, 1.1f, 0), new(-0.62f, 0.4f, 0), new(-0.5f, -0.3f, 0)];

    // The cuts in the head: the eye, the nostril, the mouth and the cheek. The z value of a point is the width there.
    private static readonly Vector3[][] marks =
    [
        [new(0.5f, 0.9f, 0.02f), new(0.74f, 0.98f, 0.24f), new(1.02f, 0.78f, 0.02f)],
        [new(1.84f, 0.06f, 0.02f), new(1.94f, -0.04f, 0.15f), new(1.96f, -0.2f, 0.02f)],
        [new(2.02f, -0.34f, 0.02f), new(1.7f, -0.3f, 0.11f), new(1.4f, -0.14f, 0.02f)],
        [new(0.3f, 0.86f, 0.02f), new(0.06f, 0.46f, 0.12f), new(0.3f, 0.04f, 0.14f), new(0.7f, 0, 0.02f)],
    ];

    // The outlines in the colour of the body, and those of the cuts.
    private readonly List<string> shapes = [], cuts = [];

    // The joint of the head with the neck, and the angle of the head in degrees.
    private readonly Vector2 head;
    private readonly float turn;

    // The torso, the neck, the tail and the legs are chains of joints. The z value of a joint is the width there.
    private PrintedHorse(Vector3[] torso, Vector3[] neck, Vector2 head, float turn, Vector3[] tail, params Vector3[][] legs)
    {
        (this.head, this.turn) = (head, turn);
        foreach (var limb in legs.Append(torso).Append(neck))
        {
            shapes.Add(Ink.Stroke(Ink.Round(limb)));
            foreach (var joint in new[] { limb[0], limb[^1] }) shapes.Add(Outlines.Oval(joint.X, joint.Y, joint.Z, joint.Z));
        }

        foreach (var leg in legs) AddHoof(leg);
        shapes.Add(Ink.Stroke(Ink.Round(tail)));
        AddMane(neck);
        CutRibs(torso);
    }

    private void AddHoof(Vector3[] leg)
    {
        var (ankle, way) = (leg[^1] with { Z = 0 }, Vector3.Normalize((leg[^1] - leg[^2]) with { Z = 0 }));
        var aside = new Vector3(-way.Y, way.X, 0);
        shapes.Add(Ink.Shape(ankle + 0.3f * aside, ankle + 0.5f * way + 0.44f * aside, ankle + 0.5f * way - 0.44f * aside, ankle - 0.3f * aside));
        cuts.Add(Ink.Stroke((ankle + 0.3f * aside) with { Z = 0.1f }, (ankle - 0.3f * aside) with { Z = 0.1f }));
    }

    // Adds locks that stand up from the neck, and cuts that continue the locks.
    private void AddMane(Vector3[] neck)
    {
        var spine = Ink.Round(neck);
        for (var i = 1; i < spine.Length; i += 2)
        {
            var (joint, way) = (spine[i], Vector3.Normalize((spine[i] - spine[i - 1]) with { Z = 0 }));
            var up = new Vector3(-way.Y, way.X, 0);
            joint.Z = 0;
            var edge = joint + up * spine[i].Z * 0.46f;
            shapes.Add(Ink.Shape(edge - 0.6f * way, edge + 0.5f * way, edge + 0.95f * up - 0.7f * way));
            if (i % 4 != 1) continue;
            var (middle, end) = (joint + 0.1f * up - 0.2f * way, joint - 0.3f * up - 0.7f * way);
            cuts.Add(Ink.Stroke(Ink.Round(edge with { Z = 0.02f }, middle with { Z = 0.16f }, end with { Z = 0.02f })));
        }
    }

    // Adds the cuts that mark the ribs and the hip.
    private void CutRibs(Vector3[] torso)
    {
        var back = Ink.Round(torso);
        for (var i = 4; i < back.Length - 3; i += 5)
        {
            var (joint, way) = (back[i], Vector3.Normalize((back[i + 1] - back[i]) with { Z = 0 }));
            var down = new Vector3(way.Y, -way.X, 0);
            var edge = (joint with { Z = 0 }) + down * joint.Z / 2;
            var (middle, end) = (edge - 0.3f * down - 0.2f * way, edge - 0.7f * down - 0.6f * way);
            cuts.Add(Ink.Stroke(Ink.Round(edge with { Z = 0.24f }, middle with { Z = 0.15f }, end with { Z = 0.02f })));
        }
    }

    /// <summary>Adds the horse, which takes up two layers of the page. If `size` is negative, the horse looks to the left.</summary>
    public void Print(SceneObject part, float size, Material body, Material cut, int layer = 0)
    {
        var horse = part.Sized(size);
        foreach (var shape in shapes) horse.Draw(layer, body, shape);
        foreach (var line in cuts) horse.Draw(layer + 1, cut, line);
        var top = horse.Part("Head", new(head, 0), new(0, 0, turn));
        top.Draw(layer, body, Ink.Shape([.. Ink.Round(face), .. Ink.Round(crest)]));
        foreach (var mark in marks) top.Draw(layer + 1, cut, Ink.Stroke(Ink.Round(mark)));
    }
}
