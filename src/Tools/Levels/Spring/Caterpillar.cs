using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A caterpillar as long as a bus: asleep in its cocoon, crawling, or as a gate over the path.</summary>
internal static class Caterpillar
{
    private const string Lid = "-0.5,0 -0.25,-0.22 0,-0.3 0.25,-0.22 0.5,0 0.25,-0.1 0,-0.16 -0.25,-0.1";
    private const string Smile = "-0.62,0 -0.4,-0.3 0,-0.42 0.4,-0.3 0.62,0 0,-0.12";

    /// <summary>Builds the caterpillar asleep in its cocoon, which hangs from the origin and swings.</summary>
    public static SceneObject Cocoon(float size, float beat, Material skin, Material stripe, Material cheeks, Material ink)
    {
        var piece = new SceneObject("Cocoon");
        var body = piece.Part("Swing", default).Sways(0, beat * 2, -1, new(4, 0, 9));
        body.Solid("Prism 5", new Vector3(0, -0.8f, 0) * size, new Vector3(0.14f, 1.6f, 0.14f) * size, ink);
        body.Solid("Sphere 18", new Vector3(0, -4.6f, 0) * size, new Vector3(3.4f, 7.2f, 3.2f) * size, skin);
        // Threads around the cocoon, which is narrower towards its ends.
        foreach (var height in new[] { -2.6f, -1.7f, 1.3f, 2.2f, 2.9f })
        {
            var width = 1.05f * MathF.Sqrt(1 - height * height / 13);
            body.Solid("Cylinder 18", new Vector3(0, height - 4.6f, 0) * size, new Vector3(3.4f * width, 0.42f, 3.2f * width) * size, stripe, new(0, 0, 9));
        }

        var face = body.Part("Face", new Vector3(0, -4.6f, -0.25f) * size, new(14, 0, 0));
        foreach (var side in new[] { -1, 1 })
        {
            face.Board(Lid, new Vector3(side * 0.62f, 0.25f, -1.4f) * size, 0.8f * size, size, 0.1f, ink);
            face.Solid("Sphere 8", new Vector3(side * 0.95f, -0.3f, -1.05f) * size, new Vector3(0.45f, 0.35f, 0.3f) * size, cheeks);
        }

        face.Board(Smile, new Vector3(0, -0.3f, -1.45f) * size, 0.5f * size, 0.5f * size, 0.1f, ink);
        return piece;
    }

    /// <param name="speed">Velocity in units per second.</param>
    /// <param name="up">The angle in degrees by which the face looks up.</param>
    public static SceneObject Build(double leaves, float seconds, Vector3 speed, float size, float beat,
        Material skin, Material stripe, Material cheeks, Material white, Material ink, float up = 34)
    {
        const int rings = 8;
        var piece = new SceneObject("Caterpillar");
        var (beats, turn) = ((int)(seconds / beat) + 2, MathF.Atan2(speed.X, speed.Z) * Maths.Degrees);
        var body = piece.Part("Way", default).Passes(leaves, speed, 0, seconds).Part("Turn", default, new(0, turn, 0));
        // Seconds for which the caterpillar already sways from side to side before it starts to crawl.
        const double waits = 6;
        const float winds = 0.75f;
        var bends = (int)((seconds + waits) / beat / 2) + 2;
        for (var i = 0; i < rings; i++)
        {
            var ring = body.Part("Ring", new Vector3(-winds, 1.15f, (i - rings) * 1.55f) * size)
                .Floats(leaves - waits + (rings - i) * beat * 0.6, beat * 2, bends, new Vector3(2 * winds, 0.5f, 0) * size);
            ring.Solid("Sphere 14", default, new Vector3(2.5f, 2.3f, 2.2f) * size * Math.Min(0.7f + 0.12f * i, 1), i % 2 == 0 ? skin : stripe);
            foreach (var side in new[] { -1, 1 })
                ring.Solid("Cone 6", new Vector3(side * 0.8f, -1.05f, 0) * size, new Vector3(0.5f, 0.7f, 0.5f) * size, cheeks, new(180, 0, 0));
        }

        var head = body.Part("Head", new Vector3(-winds, 2.5f, 0.1f) * size, new(0, -turn, 0))
            .Floats(leaves - waits, beat * 2, bends, new Vector3(2 * winds, 0.3f, 0) * size).Sways(leaves, beat, beats, new(0, 0, 9));
        AddFace(head, leaves, beats, up, size, beat, skin, cheeks, white, ink);
        return piece;
    }

    /// <summary>Half the width of a gate or a hoop, in world units.</summary>
    public const float HalfGate = 10.3f;

    /// <summary>Builds a part of the body that leaps over the path. It comes up at `rises`, hops with the notes `hops`, and sinks at `leaves`.</summary>
    public static SceneObject Hoop(double rises, double leaves, PlayedNote[] hops, Material skin, Material stripe, Material cheeks)
    {
        const float thickness = 4.2f;
        return new Hoop(HalfGate, 8.7f, thickness).Build(rises, leaves, 0.7f, hops, (link, number) =>
        {
            link.Solid("Sphere 14", default, new Vector3(1, 0.86f, 1) * thickness, number % 2 == 0 ? skin : stripe);
            foreach (var side in new[] { -1, 1 })
                link.Solid("Cone 6", new Vector3(0.46f, 0, side * 0.2f) * thickness, new Vector3(0.2f, 0.3f, 0.2f) * thickness, cheeks, new(0, 0, -90));
        });
    }

    /// <summary>
    /// Builds the caterpillar as a gate over the path. It comes up curled at `rises`, stretches over the path at `bends`, and from `leaves` on lifts its
    /// head and sinks into the ground.
    /// </summary>
    public static SceneObject Gate(double rises, double bends, double leaves, float beat,
        Material skin, Material stripe, Material cheeks, Material white, Material ink)
    {
        const int links = 15, upright = 4;
        // Until the caterpillar stretches, each link in its bent part is bent by `curl` more degrees.
        const float step = 2.7f, turn = 15, curl = 10, lift = 95, thickness = 4.2f, length = step * links + 8;
        var piece = new SceneObject("Gate");
        var beats = (int)((leaves - rises) / beat) + 4;
        var link = piece.Part("Rises", new(-HalfGate, -2, 0)).Rises(rises, new(0, -length, 0), 2 * beat, Ease.OutCubic)
            .Part("Sinks", default).Leaves(leaves + 2 * beat, new(0, -length, 0), 2 * beat, Ease.InQuad)
            .Part("Lifts", default).Ticks(leaves, 2 * beat, 1, new(0, 0, lift), Ease.InOutSine)
            .Part("Dance", default).Sways(rises - beat, 2 * beat, beats / 2, new(0, 0, 1.6f));
        for (var i = 0; i < links; i++)
        {
            var bend = i < upright ? 0 : turn;
            link = link.Part("Link", new(0, i == 0 ? 0 : step, 0), new(0, 0, -bend));
            if (bend > 0)
                link = link.Unfolds(bends + 0.02 * i, new(0, 0, -curl), 0.9f);
            link.Solid("Sphere 14", default, new Vector3(1, 0.86f, 1) * thickness, i % 2 == 0 ? skin : stripe);
            foreach (var side in new[] { -1, 1 })
                link.Solid("Cone 6", new Vector3(0.46f, 0, side * 0.2f) * thickness,
                    new Vector3(0.2f, 0.3f, 0.2f) * thickness, cheeks, new(0, 0, -90));
        }

        const float size = 1.9f;
        // The head stays upright while the body bends and lifts.
        var upside = new Vector3(0, 0, turn * (links - upright));
        var head = link.Part("Head", new(0, step + 0.5f, 0), upside).Unfolds(bends + 0.02 * links / 2, new(0, 0, curl * (links - upright)), 0.9f)
            .Part("Stays upright", default).Ticks(leaves, 2 * beat, 1, new(0, 0, -lift), Ease.InOutSine)
            .Part("Nods", default).Sways(rises - beat, beat, 2 * beats, new(0, 0, 7));
        AddFace(head, rises, beats, 12, size, beat, skin, cheeks, white, ink);
        return piece;
    }

    // Adds the head with its face. The face looks up to the camera by `up` degrees.
    private static void AddFace(SceneObject head, double from, int beats, float up, float size, float beat,
        Material skin, Material cheeks, Material white, Material ink)
    {
        head.Solid("Sphere 16", default, new Vector3(3.1f, 2.9f, 2.8f) * size, skin);
        var face = head.Part("Face", default, new(up, 0, 0));
        face.Board(Smile, new Vector3(0, -0.25f, -1.42f) * size, size, size, 0.1f, ink);
        foreach (var side in new[] { -1, 1 })
        {
            face.Solid("Sphere 10", new Vector3(side * 0.6f, 0.42f, -1.12f) * size, new Vector3(0.85f, 1, 0.6f) * size, white);
            face.Solid("Sphere 8", new Vector3(side * 0.55f, 0.4f, -1.34f) * size, new Vector3(0.4f, 0.55f, 0.3f) * size, ink);
            face.Solid("Sphere 8", new Vector3(side * 1.1f, -0.22f, -0.95f) * size, new Vector3(0.5f, 0.4f, 0.3f) * size, cheeks);
            var feeler = head.Part("Feeler", new Vector3(side * 0.6f, 1.2f, 0) * size, new(0, 0, side * -24))
                .Sways(from, beat / 2, beats * 2, new(0, 0, 10));
            feeler.Solid("Prism 5", new Vector3(0, 0.6f, 0) * size, new Vector3(0.14f, 1.3f, 0.14f) * size, ink);
            feeler.Solid("Sphere 8", new Vector3(0, 1.35f, 0) * size, new Vector3(0.5f) * size, cheeks);
        }
    }
}
