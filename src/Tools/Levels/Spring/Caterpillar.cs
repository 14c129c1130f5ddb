using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A caterpillar as long as a bus: in its egg, crawling, upright, as a gate over the path, or asleep in its cocoon.</summary>
internal sealed record Caterpillar(Material Skin, Material Stripe, Material Cheeks, Material White, Material Ink)
{
    private const string Lid = "-0.5,0 -0.25,-0.22 0,-0.3 0.25,-0.22 0.5,0 0.25,-0.1 0,-0.16 -0.25,-0.1";
    private const string Smile = "-0.62,0 -0.4,-0.3 0,-0.42 0.4,-0.3 0.62,0 0,-0.12";

    /// <summary>
    /// Adds the caterpillar, which hangs from the origin of `place` and swings. It spins its cocoon from the bottom to the top, band by band, and is asleep
    /// at `sleeps`.
    /// </summary>
    public void Hang(SceneObject place, double from, double sleeps, float beat, Material shell, Material threads)
    {
        const int bands = 10;
        const float height = 7.6f;
        var beats = (int)((sleeps - from) / beat) + 6;
        var body = place.Part("Swing", default).Sways(from, 2 * beat, beats / 2, new(3, 0, 7));
        body.Solid("Prism 5", new(0, -0.8f, 0), new(0.2f, 1.6f, 0.2f), Ink);
        var hull = body.Part("Hull", new(0, -4.8f, 0));
        for (var i = 0; i < 4; i++)
            hull.Solid("Sphere 14", new(0, -2.9f + 1.1f * i, 0), new Vector3(1, 0.85f, 1) * (1.5f + 0.35f * i), i % 2 == 0 ? Skin : Stripe);
        var head = hull.Part("Head", new(0, 1.75f, 0)).Shrinks(sleeps, new(0.1f), 0.2f);
        AddHead(head.Part("Turns", default).Sways(from, beat, beats, new(0, 14, 8)), from, beats, 8, 1.05f, beat);
        for (var i = 0; i < bands; i++)
        {
            // The last bands close over the head.
            var time = i < 6 ? from + (sleeps - from) * (i + 0.6) / 6.6 : sleeps - beat / 2 + 0.12 * (i - 6);
            var middle = height * ((i + 0.5f) / bands - 0.5f);
            var width = 4.1f * MathF.Pow(1 - 4 * middle * middle / height / height, 0.42f);
            hull.Part("Band", new(0, middle, 0), new(0, 0, i % 2 == 0 ? 5 : -5)).Grows(time, 0.3f, Ease.OutBack)
                .Solid("Sphere 20", default, new(width, 1.45f, width), i % 2 == 0 ? shell : threads);
        }

        var face = hull.Part("Face", new(0, 0.2f, -0.5f), new(8, 0, 0)).Grows(sleeps + beat, 0.2f);
        foreach (var side in new[] { -1, 1 })
        {
            face.Board(Lid, new(side * 0.66f, 0.35f, -1.6f), 0.9f, 1.2f, 0.1f, Ink);
            face.Solid("Sphere 8", new(side * 1.05f, -0.25f, -1.4f), new(0.5f, 0.4f, 0.3f), Cheeks);
        }

        face.Board(Smile, new(0, -0.3f, -1.62f), 0.55f, 0.55f, 0.1f, Ink);
    }

    /// <summary>Adds the front half of the caterpillar, which stands upright on the origin of `place` and dances.</summary>
    /// <param name="up">The angle in degrees by which the face looks up.</param>
    public void Stand(SceneObject place, double from, int beats, float size, float beat, float up, int rings = 4)
    {
        var link = place;
        for (var i = 0; i < rings; i++)
        {
            link = link.Part("Link", new(0, (i == 0 ? 0.6f : 1.35f) * size, 0)).Sways(from + i * beat / 4, beat, beats, new(0, 0, 5));
            link.Solid("Sphere 14", default, new Vector3(2.5f, 2, 2.4f) * size, i % 2 == 0 ? Stripe : Skin);
            link.Solid("Sphere 8", new Vector3(0, 0, -1.12f) * size, new Vector3(0.55f, 0.55f, 0.3f) * size, i % 2 == 0 ? White : Cheeks);
            foreach (var side in new[] { -1, 1 })
                link.Solid("Sphere 8", new Vector3(side * 1.2f, 0, -0.5f) * size, new Vector3(0.8f, 0.45f, 0.45f) * size, Cheeks, new(0, 0, side * 20));
        }

        AddHead(link.Part("Head", new(0, 1.9f * size, -0.1f * size)), from, beats, up, 1.15f * size, beat);
    }

    /// <summary>
    /// Adds a ring of the body with two spots on its back, and a horn on the last ring. Every `every` seconds, a swallowed bite runs through the body.
    /// </summary>
    /// <param name="number">The number of the ring behind the head.</param>
    public void AddRing(SceneObject place, int number, int rings, float width, double from, float every, int bites)
    {
        var size = width * Math.Min(1, 0.6f + 0.16f * (rings - number));
        var ring = place.Part("Ring", default);
        for (var bite = 0; bite < bites; bite++) ring = ring.Part("Swallows", default).Swells(from + bite * every + 0.07 * number, 0.12f, 2, new(1.3f, 1.2f, 1.15f));
        ring.Solid("Sphere 16", default, new Vector3(1.1f, 0.95f, 0.95f) * size, number % 2 == 0 ? Skin : Stripe);
        foreach (var side in new[] { -1, 1 })
        {
            ring.Solid("Sphere 8", new Vector3(side * 0.24f, 0.4f, 0) * size, new Vector3(0.2f, 0.1f, 0.2f) * size, number % 2 == 0 ? Cheeks : White);
            ring.Solid("Cone 6", new Vector3(side * 0.5f, -0.3f, 0) * size, new Vector3(0.22f, 0.34f, 0.22f) * size, Cheeks, new(0, 0, side * -120));
        }

        if (number == rings) ring.Solid("Cone 6", new Vector3(0, 0.5f, -0.3f) * size, new Vector3(0.3f, 1.1f, 0.3f) * size, Cheeks, new(-50, 0, 0));
    }

    /// <summary>
    /// Adds the caterpillar on its flight: it hangs from the seeds of a dandelion. The seeds tear off at the times `tears`, and after the last one it falls.
    /// </summary>
    public void Glide(SceneObject place, double from, IReadOnlyList<double> tears, float size, float beat, Material stem)
    {
        const int rings = 6;
        var beats = (int)((tears[^1] - from) / beat) + 4;
        var body = place.Part("Falls", default).Leaves(tears[^1], new Vector3(2, -16, 0) * size, 2 * beat).Part("Swings", default).Sways(from, 2 * beat, beats / 2, new(0, 0, 9));
        foreach (var (i, time) in tears.Index())
        {
            var lean = 30f * (i - (tears.Count - 1) / 2f);
            var seed = body.Part("Tears off", default).Leaves(time, new Vector3(0.5f * lean, 14, 0) * size / 2, 4 * beat, Ease.InSine)
                .Part("Seed", new(0, size, 0.2f), new(0, 0, -lean)).Sways(from, beat, beats, new(0, 0, 3));
            seed.Solid("Prism 4", new Vector3(0, 2, 0) * size, new Vector3(0.12f, 4, 0.12f) * size, stem);
            for (var spoke = 0; spoke < 14; spoke++)
            {
                var hair = seed.Part("Hair", new Vector3(0, 3.9f, 0) * size, new(0, 360f * spoke / 14, 0)).Part("Leans", default, new(62, 0, 0));
                hair.Solid("Prism 3", new Vector3(0, 0.9f, 0) * size, new Vector3(0.1f, 1.8f, 0.1f) * size, White);
                hair.Solid("Sphere 6", new Vector3(0, 1.85f, 0) * size, new Vector3(0.62f) * size, White);
            }
        }

        // The body hangs in a bow, with the feet on its inner side.
        var link = body;
        for (var i = 1; i <= rings; i++)
        {
            link = link.Part("Link", new Vector3(0, i == 1 ? -1.6f : -1.75f, 0) * size, new(0, 0, i < 3 ? 4 : 17)).Sways(from + i * beat / 4, 2 * beat, beats / 2, new(0, 0, 5));
            var width = size * (i == rings ? 1.9f : 2.5f);
            link.Solid("Sphere 16", default, new Vector3(1, 0.9f, 0.95f) * width, i % 2 == 0 ? Skin : Stripe);
            link.Solid("Cone 6", new Vector3(0.52f, 0, -0.1f) * width, new Vector3(0.22f, 0.36f, 0.22f) * width, Cheeks, new(0, 0, -90));
            link.Solid("Sphere 8", new Vector3(-0.24f, 0, -0.4f) * width, new Vector3(0.22f, 0.22f, 0.14f) * width, i % 2 == 0 ? Cheeks : White);
            if (i == rings) link.Solid("Cone 6", new Vector3(-0.3f, -0.55f, 0) * width, new Vector3(0.26f, 0.9f, 0.26f) * width, Cheeks, new(0, 0, 145));
        }

        AddHead(body.Part("Head", new(0, 0.1f * size, 0), new(0, -34, 0)).Sways(from, beat, beats, new(0, 0, 6)), from, beats, 8, size, beat);
    }

    /// <summary>Adds the caterpillar asleep, curled up around its tail.</summary>
    public void Curl(SceneObject place, double from, int beats, float size, float beat)
    {
        const int rings = 11;
        var body = place.Part("Rolls", default).Sways(from, 2 * beat, beats / 2, new(0, 0, 12));
        for (var i = rings; i > 0; i--)
        {
            var (up, aside) = MathF.SinCos((75 - 38 * i) * Maths.Radians);
            var (away, width) = (size * (2.6f - 0.1f * i), size * (2.1f - 0.1f * i));
            var ring = body.Part("Ring", new(away * aside, away * up, 0.04f * i * size)).Beats(from + 0.07 * i, 2 * beat, beats / 2, new(1.12f));
            ring.Solid("Sphere 16", default, new(width), i % 2 == 0 ? Skin : Stripe);
            ring.Solid("Sphere 8", new Vector3(0, 0, -0.44f) * width, new Vector3(0.26f, 0.26f, 0.16f) * width, i % 2 == 0 ? Cheeks : White);
        }

        AddHead(body.Part("Head", new Vector3(0.7f, 2.5f, -0.3f) * size, new(0, 0, -24)), from, beats, 8, 0.9f * size, beat, isAsleep: true);
    }

    /// <summary>Adds a whole egg.</summary>
    public static void AddEgg(SceneObject place, float size, Material shell, Material spots)
    {
        place.Solid("Turned 0,0 0.26,0.02 0.42,0.16 0.5,0.4 0.48,0.62 0.36,0.92 0.2,1.1 0,1.16", default, new(size), shell);
        AddSpots(place, size, spots);
    }

    /// <summary>Adds an egg that breaks open at `hatches`. The caterpillar comes out of it.</summary>
    public void Hatch(SceneObject place, double hatches, int beats, float size, float beat, Material shell, Material spots)
    {
        const float rim = 0.62f;
        place.Solid("Turned 0,0 0.26,0.02 0.42,0.16 0.5,0.4 0.48,0.62 0.43,0.62 0.4,0.3 0,0.2", default, new(size), shell);
        for (var i = 0; i < 11; i++)
        {
            var (ahead, aside) = MathF.SinCos(i * MathF.Tau / 11);
            place.Solid("Cone 4", new Vector3(0.455f * aside, rim + 0.05f, 0.455f * ahead) * size, new Vector3(0.2f, 0.18f, 0.1f) * size, shell,
                new(0, 90 - 360f * i / 11, 0));
        }

        AddSpots(place, size, spots);
        var lid = place.Part("Lid", new Vector3(0, rim, 0) * size).Sways(0, beat / 2, (int)(hatches / beat) * 2, new(0, 0, 3))
            .Part("Flies", default).Leaves(hatches, new Vector3(1.3f, 0.9f, 0.2f) * size, 0.6f, Ease.OutQuad).Part("Turns", default).Ticks(hatches, 0.6f, 1, new(0, 0, -150));
        lid.Solid("Turned 0,-0.02 0.48,-0.02 0.47,0.12 0.36,0.36 0.2,0.5 0,0.55", default, new(size), shell);
        Stand(place.Part("Comes out", new Vector3(0, 0.2f, 0) * size).Comes(hatches, new Vector3(0, -0.7f, 0) * size, 0.6f), hatches, beats, 0.27f * size, beat, 14, rings: 2);
    }

    private static void AddSpots(SceneObject egg, float size, Material spots)
    {
        foreach (var (around, up, width) in new[] { (245, 0.3f, 0.17f), (290, 0.42f, 0.13f), (215, 0.5f, 0.1f), (318, 0.22f, 0.12f) })
        {
            var (ahead, aside) = MathF.SinCos(around * Maths.Radians);
            egg.Solid("Sphere 8", new Vector3(0.465f * aside, up, 0.465f * ahead) * size, new(width * size), spots);
        }
    }

    /// <summary>Builds the caterpillar as it crawls.</summary>
    /// <param name="speed">Velocity in units per second.</param>
    /// <param name="meals">The times at which the caterpillar grows to `growth` times its size.</param>
    public SceneObject Build(double leaves, float seconds, Vector3 speed, float size, float beat, IReadOnlyList<double> meals, float growth)
    {
        const int rings = 8;
        var piece = new SceneObject("Caterpillar");
        var (beats, turn) = ((int)(seconds / beat) + 2, MathF.Atan2(speed.X, speed.Z) * Maths.Degrees);
        var body = piece.Part("Way", default).Passes(leaves, speed, 0, seconds).Part("Turn", default, new(0, turn, 0));
        foreach (var time in meals) body = body.Part("Grows", default).Swells(time, 0.25f, 1, new(growth), Ease.OutBack);
        // Seconds for which the caterpillar already sways from side to side before it starts to crawl.
        const double waits = 6;
        const float winds = 0.75f;
        var bends = (int)((seconds + waits) / beat / 2) + 2;
        for (var i = 0; i < rings; i++)
        {
            var ring = body.Part("Ring", new Vector3(-winds, 1.15f, (i - rings) * 1.55f) * size)
                .Floats(leaves - waits + (rings - i) * beat * 0.6, beat * 2, bends, new Vector3(2 * winds, 0.5f, 0) * size);
            AddRing(ring, rings - i, rings, 2.4f * size, leaves, 4 * beat, beats / 4);
        }

        var head = body.Part("Head", new Vector3(-winds, 2.5f, 0.1f) * size, new(0, -turn, 0))
            .Floats(leaves - waits, beat * 2, bends, new Vector3(2 * winds, 0.3f, 0) * size).Sways(leaves, beat, beats, new(0, 0, 9));
        AddHead(head, leaves, beats, 34, size, beat);
        return piece;
    }

    /// <summary>
    /// Builds the caterpillar as a gate over the path. It comes up curled at `rises`, stretches over the path at `bends`, and from `leaves` on lifts its
    /// head and sinks into the ground.
    /// </summary>
    public SceneObject Gate(double rises, double bends, double leaves, float beat)
    {
        const int links = 15, upright = 4;
        // Until the caterpillar stretches, each link in its bent part is bent by `curl` more degrees.
        const float step = 2.7f, turn = 15, curl = 10, lift = 95, thickness = 4.2f, length = step * links + 8, half = 10.3f;
        var piece = new SceneObject("Gate");
        var beats = (int)((leaves - rises) / beat) + 4;
        var link = piece.Part("Rises", new(-half, -2, 0)).Rises(rises, new(0, -length, 0), 2 * beat, Ease.OutCubic)
            .Part("Sinks", default).Leaves(leaves + 2 * beat, new(0, -length, 0), 2 * beat, Ease.InQuad)
            .Part("Lifts", default).Ticks(leaves, 2 * beat, 1, new(0, 0, lift), Ease.InOutSine)
            .Part("Dance", default).Sways(rises - beat, 2 * beat, beats / 2, new(0, 0, 1.6f));
        for (var i = 0; i < links; i++)
        {
            var bend = i < upright ? 0 : turn;
            link = link.Part("Link", new(0, i == 0 ? 0 : step, 0), new(0, 0, -bend));
            if (bend > 0)
                link = link.Unfolds(bends + 0.02 * i, new(0, 0, -curl), 0.9f);
            link.Solid("Sphere 14", default, new Vector3(1, 0.86f, 1) * thickness, i % 2 == 0 ? Skin : Stripe);
            link.Solid("Sphere 8", new Vector3(-0.16f, 0, -0.45f) * thickness, new Vector3(0.24f, 0.24f, 0.16f) * thickness, i % 2 == 0 ? Cheeks : White);
            foreach (var side in new[] { -1, 1 })
                link.Solid("Cone 6", new Vector3(0.46f, 0, side * 0.2f) * thickness,
                    new Vector3(0.2f, 0.3f, 0.2f) * thickness, Cheeks, new(0, 0, -90));
        }

        const float size = 1.9f;
        // The head stays upright while the body bends and lifts.
        var upside = new Vector3(0, 0, turn * (links - upright));
        var head = link.Part("Head", new(0, step + 0.5f, 0), upside).Unfolds(bends + 0.02 * links / 2, new(0, 0, curl * (links - upright)), 0.9f)
            .Part("Stays upright", default).Ticks(leaves, 2 * beat, 1, new(0, 0, -lift), Ease.InOutSine)
            .Part("Nods", default).Sways(rises - beat, beat, 2 * beats, new(0, 0, 7));
        AddHead(head, rises, beats, 12, size, beat);
        return piece;
    }

    /// <summary>Adds the head with its face. The face looks up to the camera by `up` degrees.</summary>
    public void AddHead(SceneObject head, double from, int beats, float up, float size, float beat, bool isAsleep = false)
    {
        head.Solid("Sphere 16", default, new Vector3(3.1f, 2.9f, 2.8f) * size, Skin);
        var face = head.Part("Face", default, new(up, 0, 0));
        face.Board(Smile, new Vector3(0, -0.25f, -1.42f) * size, size, size, 0.1f, Ink);
        foreach (var side in new[] { -1, 1 }) AddEye(side);
        AddFeelers(head, from, beats, size, beat);

        void AddEye(int side)
        {
            if (isAsleep)
            {
                face.Board(Lid, new Vector3(side * 0.62f, 0.35f, -1.4f) * size, 0.85f * size, 1.2f * size, 0.1f, Ink);
            }
            else
            {
                face.Solid("Sphere 10", new Vector3(side * 0.6f, 0.42f, -1.12f) * size, new Vector3(0.85f, 1, 0.6f) * size, White);
                face.Solid("Sphere 8", new Vector3(side * 0.55f, 0.4f, -1.34f) * size, new Vector3(0.4f, 0.55f, 0.3f) * size, Ink);
            }

            face.Solid("Sphere 8", new Vector3(side * 1.1f, -0.22f, -0.95f) * size, new Vector3(0.5f, 0.4f, 0.3f) * size, Cheeks);
        }
    }

    public void AddFeelers(SceneObject head, double from, int beats, float size, float beat)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var feeler = head.Part("Feeler", new Vector3(side * 0.6f, 1.2f, 0) * size, new(0, 0, side * -24))
                .Sways(from, beat / 2, beats * 2, new(0, 0, 10));
            feeler.Solid("Prism 5", new Vector3(0, 0.6f, 0) * size, new Vector3(0.14f, 1.3f, 0.14f) * size, Ink);
            feeler.Solid("Sphere 8", new Vector3(0, 1.35f, 0) * size, new Vector3(0.5f) * size, Cheeks);
        }
    }
}
