using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// Drawings of the two robots. The side -1 is the piano, which looks to the right, and the side 1 is the brass, which looks to the left.
/// </summary>
internal static class Quarrel
{
    // Seconds before a note at which a part begins to move, and seconds after the note until the part is at rest again.
    private const float Attack = 0.1f, Release = 0.4f;

    /// <summary>The position of the right eye in a face.</summary>
    public static readonly Vector2 EyePlace = new(2.3f, 2.9f);

    /// <summary>The profiles of both faces, from the top to the bottom. The nose of each face fits below or above the nose of the other one.</summary>
    private static readonly Vector3[] Seam =
        [new(0, 6, 0), new(0, 2.8f, 0), new(1.8f, 0.1f, 0), new(0, 0.1f, 0), new(-1.6f, -2.3f, 0), new(0, -2.3f, 0), new(0, -6, 0)];

    // The back of a head, and a bust that is larger than the page, from the chin to the forehead.
    private static readonly Vector2[] Head = [new(4, -6), new(4.8f, -5.2f), new(4.8f, 5.2f), new(4, 6)],
        Bust = [new(1.6f, -6), new(2.2f, -6.8f), new(2.2f, -30), new(40, -30), new(40, 20), new(0, 20)];

    private static readonly string[] Square =
    [
        Box(-0.5f, 0.5f, 1.3f, 2.1f), Box(-0.06f, 0.06f, 2, 2.5f), Box(-0.1f, 0.1f, 1, 1.5f), Box(-0.42f, 0.42f, 0.5f, 1.2f), Box(-0.36f, -0.12f, 0, 0.6f),
        Box(0.12f, 0.5f, 0, 0.16f), Box(0.12f, 0.36f, 0, 0.6f), "0.3,0.86 1.2,1.16 1.2,0.94 0.3,0.64",
    ];

    private static readonly string[] Round =
    [
        Oval(0, 1.7f, 0.9f, 0.9f), Oval(0, 0.84f, 0.94f, 0.94f), Box(-0.34f, -0.12f, 0, 0.6f), Box(0.12f, 0.5f, 0, 0.16f), Box(0.12f, 0.34f, 0, 0.6f),
        "0.3,1.56 0.9,1.52 1.5,1.16 1.5,2.2 0.9,1.84 0.3,1.8", "0.3,1.1 0.86,1.6 1,1.44 0.4,0.84",
    ];

    /// <summary>Moves the part by an offset at each note. The part returns to its position at once.</summary>
    public static SceneObject Jolts(this SceneObject part, IEnumerable<PlayedNote> notes, Vector3 by) =>
        part.Answers(notes, jolt => (jolt.move, jolt.attack, jolt.release) = (by, Attack, Release));

    /// <summary>Multiplies the size of the part at each note. The part returns to its size at once.</summary>
    public static SceneObject Widens(this SceneObject part, IEnumerable<PlayedNote> notes, Vector3 by) =>
        part.Answers(notes, widen => (widen.stretch, widen.attack, widen.release) = (by, Attack, Release));

    /// <summary>Adds a tiny robot, 2 units high. It stands on its origin and stretches its arms or its horn towards the other one.</summary>
    public static SceneObject AddRobot(this SceneObject page, int side, float size, Vector3 place, Material paint, int layer = 8)
    {
        var robot = page.Part("Robot", place);
        robot.Transform.LocalScale = new(-side * size, size, 1);
        foreach (var outline in side < 0 ? Square : Round) robot.Draw(layer, paint, outline);
        return robot;
    }

    /// <summary>Adds the half of a face that ends at the seam. `isWhole` adds the back of the head; otherwise the head is larger than the page.</summary>
    public static void AddSkull(this SceneObject face, int side, bool isWhole, AllAboutUsPaints paints)
    {
        var skin = side < 0 ? paints.Teal : paints.Orange;
        face.Draw(0, skin, Ink.Shape([.. Seam, .. (isWhole ? Head : Bust).Select(corner => new Vector3(side * corner.X, corner.Y, 0))]));
        if (!isWhole) return;
        // The ear is a loudspeaker.
        face.Draw(0, paints.Ink, Ink.Shape(new(side * 4.8f, 1, 0), new(side * 5.2f, 1, 0), new(side * 6.1f, 2.4f, 0), new(side * 6.1f, -2.4f, 0),
            new(side * 5.2f, -1, 0), new(side * 4.8f, -1, 0)));
        foreach (var x in new[] { 1, 2.3f, 3.6f })
        {
            // The hair of the piano is black keys, and the hair of the brass is three valves.
            face.Draw(0, paints.Ink, side < 0 ? Box(-x - 0.42f, -x + 0.42f, 6, 7.5f) : Box(x - 0.14f, x + 0.14f, 6, 7.2f));
            if (side > 0) face.Draw(0, paints.Ink, Box(x - 0.45f, x + 0.45f, 7, 7.5f));
        }
    }

    /// <summary>Adds an eye with a glowing wire in its pupil. The eye looks towards the seam by the distance `look`.</summary>
    public static SceneObject AddEye(this SceneObject face, int side, float look, AllAboutUsPaints paints)
    {
        var eye = face.Part("Eye", new(EyePlace.X * side, EyePlace.Y, 0));
        eye.Draw(1, paints.Cream, side < 0 ? Box(-1.3f, 1.3f, -1.3f, 1.3f) : Oval(0, 0, 2.8f, 2.8f));
        var pupil = eye.Part("Pupil", new(-look * side, 0, 0));
        pupil.Draw(2, paints.Ink, side < 0 ? Box(-0.7f, 0.7f, -0.7f, 0.7f) : Oval(0, 0, 1.5f, 1.5f));
        pupil.Draw(3, side < 0 ? paints.Teal : paints.Orange, Ink.Stroke(new(-0.4f, -0.3f, 0.12f), new(-0.2f, 0.3f, 0.12f), new(0, -0.3f, 0.12f),
            new(0.2f, 0.3f, 0.12f), new(0.4f, -0.3f, 0.12f)));
        return eye;
    }

    /// <summary>Adds one half of an open mouth. The piano's teeth are keys, and the brass has round lips.</summary>
    /// <param name="open">The height of the mouth, as a share of its full height.</param>
    public static SceneObject AddMouth(this SceneObject face, int side, float open, AllAboutUsPaints paints)
    {
        var mouth = face.Part("Mouth", new(0, -4.1f, 0)).Part("Opens", default);
        mouth.Transform.LocalScale = new(1, open, 1);
        if (side > 0)
        {
            mouth.Draw(1, paints.Cream, HalfOval(3.4f, 1.2f));
            mouth.Draw(2, paints.Ink, HalfOval(2.6f, 0.76f));
            return mouth;
        }

        const int keys = 4;
        const float width = 0.85f, gap = 0.08f;
        mouth.Draw(1, paints.Ink, Box(-keys * width, 0, -1.1f, 1.1f));
        for (var i = 0; i < keys; i++)
        {
            var (left, right) = (-(i + 1) * width + gap / 2, -i * width - gap / 2);
            mouth.Draw(2, paints.Cream, Box(left, right, 0.3f, 1.1f));
            mouth.Draw(2, paints.Cream, Box(left, right, -1.1f, -0.7f));
            if (i > 0) mouth.Draw(3, paints.Ink, Box(-i * width - 0.24f, -i * width + 0.24f, 0.6f, 1.1f));
        }

        return mouth;
    }

    // Returns the right half of an oval around the origin.
    private static string HalfOval(float width, float height)
    {
        const int steps = 32;
        return Ink.Shape(Enumerable.Range(0, steps + 1).Select(static i => MathF.PI * (i / (float)steps - 0.5f))
            .Select(angle => new Vector2(width * MathF.Cos(angle), height * MathF.Sin(angle))));
    }

    /// <summary>Adds a house for one of the robots, which stands on its origin: a white key beside half a black one, or a valve.</summary>
    public static void AddHouse(this SceneObject place, int side, float height, AllAboutUsPaints paints)
    {
        // Large units also enlarge the distance between the layers, so that they don't flicker far from the camera.
        const float unit = 5;
        var house = place.Part("House", default);
        house.Transform.LocalScale = new(unit);
        if (side < 0)
        {
            house.Draw(0, paints.Cream, Box(-1, 0.6f, 0, height));
            house.Draw(1, paints.Ink, Box(0, 0.6f, 0.4f * height, height));
            return;
        }

        house.Draw(0, paints.Cream, Box(-0.2f, 0.2f, 0, height));
        house.Draw(1, paints.Ink, Box(-0.8f, 0.8f, 0, 0.7f * height));
        house.Draw(1, paints.Cream, Oval(0, height, 1.8f, 0.5f));
    }

    /// <summary>Adds the open claw of a robot's hand, 7 units high. The claw reaches from its side almost to the origin.</summary>
    public static void AddClaw(this SceneObject page, int side, AllAboutUsPaints paints)
    {
        const float reach = 4.6f, radius = 3.5f, thick = 1.7f;
        var skin = side < 0 ? paints.Teal : paints.Orange;
        page.Draw(0, skin, side < 0 ? Box(-40, -reach, -1.1f, 1.1f) : Box(reach, 40, -1.1f, 1.1f));
        if (side > 0)
        {
            // Half of the opening in degrees.
            const float gap = 52;
            page.Draw(0, skin, Arc(new(reach + thick / 2 - radius, 0, 0), radius - thick / 2, thick, gap - 180, 180 - gap));
            return;
        }

        page.Draw(0, skin, Box(-reach - thick / 2, -reach + thick / 2, -radius, radius));
        foreach (var up in new[] { -1, 1 })
        {
            var (outer, inner) = (up * radius, up * (radius - thick));
            page.Draw(0, skin, Ink.Shape(new(-reach, outer, 0), new(-0.2f, outer, 0), new(-1.2f, inner, 0), new(-reach, inner, 0)));
        }
    }

    /// <summary>Adds the closed claws of both robots, which hold each other like two links of a chain.</summary>
    public static void AddLinks(this SceneObject page, AllAboutUsPaints paints)
    {
        const float apart = 1.5f, radius = 3.1f, thick = 1.5f, inner = radius - thick;
        var middle = new Vector3(apart, 0, 0);
        page.Draw(0, paints.Teal, Box(-40, -apart - inner, -1.1f, 1.1f));
        page.Draw(0, paints.Orange, Box(apart + inner, 40, -1.1f, 1.1f));
        page.Draw(1, paints.Orange, Arc(middle, radius - thick / 2, thick, 0, 180));
        foreach (var (left, right, bottom, top) in new[]
            { (-radius, radius, inner, radius), (-radius, radius, -radius, -inner), (-radius, -inner, -radius, radius), (inner, radius, -radius, radius) })
            page.Draw(2, paints.Teal, Box(left - apart, right - apart, bottom, top));
        page.Draw(3, paints.Orange, Arc(middle, radius - thick / 2, thick, 180, 360));
    }

    // Returns a part of a ring between two angles in degrees.
    private static string Arc(Vector3 middle, float radius, float thick, float from, float to)
    {
        const int steps = 48;
        return Ink.Stroke([.. Enumerable.Range(0, steps + 1).Select(i => (from + (to - from) * i / steps) * Maths.Radians)
            .Select(angle => middle + new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), thick))]);
    }

    /// <summary>Adds the sign of the piano's note, a flat (-1), or of the brass' note, a natural (1). The sign is about 12 units high.</summary>
    public static void AddSign(this SceneObject page, int side, int layer, Material paint)
    {
        if (side < 0)
        {
            page.Draw(layer, paint, Box(-2.4f, -1.4f, -4.6f, 6));
            page.Draw(layer, paint, Ink.Stroke(Curve(new(-2, 0.2f, 0.6f), new(0.2f, 1.5f, 1.5f), new(1.7f, 0.2f, 2), new(0.4f, -2.4f, 1.5f),
                new(-2, -4.4f, 0.7f))));
            return;
        }

        page.Draw(layer, paint, Box(-2.3f, -1.4f, -3.6f, 6));
        page.Draw(layer, paint, Box(1.4f, 2.3f, -6, 3.6f));
        foreach (var y in new[] { -2.6f, 1.8f })
            page.Draw(layer, paint, Ink.Shape(new(-2.3f, y - 1.3f, 0), new(2.3f, y - 0.1f, 0), new(2.3f, y + 1.5f, 0), new(-2.3f, y + 0.3f, 0)));
    }
}
