using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The parts of the fair's hero, an elephant whose trunk ends in a tuba. Each picture puts them together in another pose. They face -z.</summary>
internal sealed class ParkElephant(ParkPaints paints, IReadOnlyList<PlayedNote> notes, IReadOnlyList<PlayedNote> beats)
{
    /// <summary>Adds a round part of the body.</summary>
    public void AddBall(SceneObject part, Vector3 place, Vector3 size) => part.Solid("Sphere 40", place, size, paints.Hide);

    /// <summary>Adds an ear that flaps on each beat.</summary>
    /// <param name="side">1 if the ear points to the right, -1 if it points to the left.</param>
    public void AddEar(SceneObject head, Vector3 place, float size, int side, float turn = 0, bool isBack = false)
    {
        var ear = head.Part("Ear", place, new(0, 0, turn)).Answers(beats, flap => (flap.turn, flap.release) = (new(0, 24 * side, 5 * side), 0.5f)).Scaled(size);
        ear.Solid("Sphere 40", new(0.46f * side, 0.08f, 0), new(1, 0.98f, 0.16f), paints.Hide);
        ear.Solid("Sphere 40", new(0.4f * side, -0.26f, 0), new(0.72f, 0.9f, 0.15f), paints.Hide, new(0, 0, 14 * side));
        if (isBack) return;
        ear.Solid("Sphere 40", new(0.45f * side, -0.08f, -0.06f), new(0.72f, 1.02f, 0.14f), paints.Pink, new(0, 0, 10 * side));
    }

    /// <summary>Adds a small dark eye below a heavy lid.</summary>
    /// <param name="lid">The angle of the lid in degrees.</param>
    public void AddEye(SceneObject head, Vector3 place, float size, float lid)
    {
        var eye = head.Part("Eye", place).Scaled(size);
        eye.Solid("Sphere 24", default, new(0.62f, 0.95f, 0.4f), paints.Ink);
        eye.Solid("Sphere 12", new(0.12f, 0.12f, -0.2f), new(0.17f), paints.Ivory);
        eye.Part("Lid", new(0, 0.42f, -0.08f), new(0, 0, lid)).Solid("Sphere 24", default, new(1.25f, 0.6f, 0.6f), paints.Hide);
    }

    /// <summary>Adds an eye that is closed with joy.</summary>
    public void AddHappyEye(SceneObject head, Vector3 place, float size)
    {
        var eye = head.Part("Eye", place).Scaled(size);
        eye.Solid("Sphere 32", default, new(1.1f, 0.9f, 0.4f), paints.Ink);
        eye.Solid("Sphere 32", new(0, -0.2f, -0.1f), new(1.1f, 0.9f, 0.4f), paints.Hide);
    }

    /// <summary>Adds a leg that hangs down from the hip.</summary>
    public void AddLeg(SceneObject hip, float length, float width, bool hasSole = false)
    {
        hip.Solid("Cylinder 32", new(0, -length / 2, 0), new(0.86f * width, length, 0.86f * width), paints.Hide);
        hip.Solid("Sphere 32", new(0, -length, 0), new(1.04f * width, 0.5f * width, 1.04f * width), paints.Hide);
        for (var toe = -1; toe <= 1; toe++)
            hip.Solid("Sphere 16", new(0.3f * width * toe, -length, width * (0.07f * toe * toe - 0.46f)), new(0.27f * width), paints.Ivory);
        if (hasSole) hip.Solid("Sphere 32", new(0, -length - 0.13f * width, 0), new(0.78f * width, 0.3f * width, 0.78f * width), paints.Pink);
    }

    /// <summary>Adds a trunk that becomes a tuba. Returns the mouth of the bell, which points upwards.</summary>
    /// <param name="thick">The width of the trunk at the head. It ends with half that width.</param>
    /// <param name="skin">The share of the way that is skin. The rest is brass.</param>
    /// <param name="bell">The radius of the bell.</param>
    public SceneObject AddTrunk(SceneObject part, float thick, float skin, float bell, params ReadOnlySpan<Vector3> way)
    {
        var points = Outlines.Curve(way);
        var trunk = part.Part("Trunk", default);
        trunk.Add<StaticObjectsContainer>();
        var length = points.Zip(points.Skip(1), Vector3.Distance).Sum();
        var (gone, last, joint) = (0f, points[0], (Vector3?)null);
        for (var i = 1; i < points.Length; i++)
        {
            gone += Vector3.Distance(points[i - 1], points[i]);
            var (share, step) = (gone / length, Vector3.Distance(last, points[i]));
            var width = thick * (1 - 0.5f * MathF.Min(share / skin, 1));
            if (step < 0.24f * width) continue;
            // The skin of the trunk has folds, and the brass is smooth.
            if (share < skin) trunk.Solid("Sphere 18", points[i], new(width), paints.Hide);
            else
            {
                joint ??= points[i];
                Point(trunk.Solid("Cylinder 20", (last + points[i]) / 2, new(width, 1.3f * step, width), paints.Brass), points[i] - last);
            }

            last = points[i];
        }

        if (joint is { } place) trunk.Solid("Sphere 24", place, new(0.7f * thick), paints.Brass);
        return AddBell(part, points[^1], points[^1] - points[^4], bell);
    }

    // Rotates an object so that its y axis points along `way`.
    private static void Point(SceneObject thing, Vector3 way)
    {
        way = Vector3.Normalize(way);
        var axis = Vector3.Cross(Vector3.UnitY, way);
        if (axis.Length() > 0.001f) thing.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(way.Y));
    }

    // Adds the bell of the tuba, which swells with each note.
    private SceneObject AddBell(SceneObject part, Vector3 place, Vector3 way, float radius)
    {
        var turned = part.Part("Bell", place);
        Point(turned, way);
        var bell = turned.Part("Blows", default)
            .Answers(notes, static blow => (blow.stretch, blow.attack, blow.release) = (new(1.16f, 1.1f, 1.16f), 0.05f, 0.45f)).Scaled(radius);
        bell.Solid("Sphere 20", default, new(0.68f), paints.Brass);
        bell.Solid("Turned 0,0 0.26,0 0.3,0.4 0.4,0.8 0.6,1.15 0.98,1.5 0.98,1.56 0,1.56", default, Vector3.One, paints.Brass);
        bell.Solid("Cylinder 64", new(0, 1.54f, 0), new(2.06f, 0.13f, 2.06f), paints.Brass);
        bell.Solid("Cylinder 64", new(0, 1.56f, 0), new(1.74f, 0.12f, 1.74f), paints.Throat);
        return bell.Part("Mouth", new(0, 1.6f, 0));
    }

    /// <summary>Adds a whole elephant who sits and faces the player. He is about 10 units high.</summary>
    /// <param name="lid">The angle of the right eyelid in degrees.</param>
    public SceneObject AddSitting(SceneObject part, float lid, params ReadOnlySpan<Vector3> trunk)
    {
        AddBall(part, new(0, 3, 1.4f), new(8, 7.4f, 7));
        foreach (var side in new[] { -1, 1 })
        {
            AddLeg(part.Part("Leg", new(2.6f * side, 1.5f, -1), new(-80, -14 * side, 0)), 3.4f, 2.9f, true);
            AddEar(part, new(1.9f * side, 7.3f, 0), 5.2f, side, -8 * side);
            AddEye(part, new(1.2f * side, 7.6f, -2.9f), 0.9f, lid * side);
        }

        AddBall(part, new(0, 7, -0.4f), new(5.8f, 5.6f, 5.2f));
        return AddTrunk(part, 2, 0.5f, 2.2f, trunk);
    }
}
