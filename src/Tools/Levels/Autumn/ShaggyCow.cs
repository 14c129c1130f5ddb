using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A cow with long red hair. A fringe covers its eyes, and washing hangs between its horns.</summary>
internal sealed class ShaggyCow(AutumnPaints paints, float beat)
{
    private static readonly int[] Sides = [-1, 1];

    /// <summary>Returns the corners of hair that hangs from a line. The tips of the locks lie `hang` away from the line.</summary>
    public static IEnumerable<Vector2> Hair(Vector2 from, Vector2 to, int locks, Vector2 hang)
    {
        const int steps = 5;
        for (var i = 0; i < locks; i++)
        {
            var (start, end) = (Vector2.Lerp(from, to, (float)i / locks), Vector2.Lerp(from, to, (i + 1f) / locks));
            var tip = Vector2.Lerp(start, end, 0.62f) + hang * (0.75f + 0.4f * Parts.Any(i, locks));
            var across = end - start;
            // Each lock bends to its tip, first outwards and then inwards.
            for (var step = 0; step < steps; step++)
            {
                var share = (float)step / steps;
                yield return Vector2.Lerp(start, tip, share) - across * (0.1f * MathF.Sin(MathF.PI * share));
            }

            for (var step = 0; step < steps; step++)
            {
                var share = (float)step / steps;
                yield return Vector2.Lerp(tip, end, share) + across * (0.16f * MathF.Sin(MathF.PI * share));
            }
        }

        yield return to;
    }

    /// <summary>Returns the outline of a single lock that hangs from the origin.</summary>
    public static string Lock(float width, float length, float bend) => Ink.Shape([
        .. Curve(new(-width / 2, 0, 0), new(-0.52f * width + 0.2f * bend, -0.5f * length, 0), new(bend, -length, 0)),
        .. Curve(new(bend, -length, 0), new(0.5f * width + 0.5f * bend, -0.5f * length, 0), new(width / 2, 0, 0))]);

    /// <summary>
    /// Adds a head that is seen from the front. Its origin lies between the horns, which reach 8 units to each side and 6 units up. The chin is 9 units
    /// below.
    /// </summary>
    /// <param name="chews">The notes at which the jaw moves.</param>
    /// <param name="wind">The angle in degrees by which the wind lifts the fringe and the washing. At 180 degrees, the eyes are visible.</param>
    /// <param name="opens">The time at which the eyes open.</param>
    public void AddHead(SceneObject part, int layer, IEnumerable<PlayedNote> chews, float wind = 0, double opens = double.MaxValue, bool washes = true)
    {
        var (fur, notes) = (paints.Fur, chews.ToArray());
        AddHorns(part, layer, notes);
        part.Draw(layer + 3, fur[1], Blob(1, (-2.9f, 0.4f), (0, 1.1f), (2.9f, 0.4f), (3, -2.4f), (2.3f, -5.8f), (0, -7), (-2.3f, -5.8f), (-3, -2.4f)));
        var jaw = part.Part("Jaw", new(0, -7.4f, 0)).Answers(notes, chew => (chew.move, chew.release) = (new(0.7f, -0.5f, 0), 0.45f));
        jaw.Draw(layer + 4, paints.MuzzleShade, Blob(1, (-2, 0.4f), (0, 0.6f), (2, 0.4f), (1.7f, -1.1f), (0, -1.6f), (-1.7f, -1.1f)));
        part.Draw(layer + 5, paints.Muzzle, Blob(1, (-2.3f, -5.2f), (0, -4.7f), (2.3f, -5.2f), (2.8f, -6.7f), (1.6f, -8), (0, -7.8f), (-1.6f, -8),
            (-2.8f, -6.7f)));
        foreach (var side in Sides)
        {
            part.Draw(layer + 6, paints.Ink, Ink.Stroke(Curve(new(0.9f * side, -6.5f, 0.1f), new(1.5f * side, -6, 0.5f), new(1.9f * side, -6.4f, 0.1f))));
            if (MathF.Abs(wind) > 90) AddEye(part, side, layer + 6, opens);
        }

        AddFringe(part, layer + 10, wind);
        if (washes) part.Part("Washing", new(0, 5.4f, 0)).HangWashing(paints, layer + 20, 7.7f, beat, wind);
    }

    /// <summary>Adds a head that is seen from behind.</summary>
    public void AddBack(SceneObject part, int layer, IEnumerable<PlayedNote> notes)
    {
        AddHorns(part, layer, [.. notes]);
        part.Draw(layer + 3, paints.Fur[1], Blob(1, (-3.2f, -6), (-3, -0.6f), (-1.6f, 1), (0, 1.5f), (1.6f, 1), (3, -0.6f), (3.2f, -6)));
        AddFringe(part, layer + 4, 0);
    }

    private void AddHorns(SceneObject part, int layer, PlayedNote[] notes)
    {
        Vector3[] horn = [new(1.2f, -0.4f, 1.7f), new(3.6f, -0.6f, 1.6f), new(6.2f, 0.3f, 1.3f), new(7.8f, 2.8f, 0.9f), new(7.7f, 6.6f, 0.08f)];
        foreach (var side in Sides)
        {
            part.Draw(layer, paints.HornShade, Ink.Stroke(Curve([.. horn.Select(point => point with { X = side * point.X })])));
            part.Draw(layer + 1, paints.Horn,
                Ink.Stroke(Curve([.. horn.Select(point => new Vector3(side * point.X - 0.1f * point.Z, point.Y + 0.16f * point.Z, 0.62f * point.Z))])));
            var ear = part.Part("Ear", new(2.2f * side, -1.2f, 0)).Answers(notes, flap => (flap.turn, flap.release) = (new(0, 0, 9 * side), 0.5f));
            ear.Draw(layer + 2, paints.Fur[1], Ink.Shape([new Vector2(0, 0.7f), new Vector2(3 * side, 0.3f),
                .. Hair(new(4 * side, -0.3f), new(0.4f * side, -1), 4, new(0.7f * side, -1.9f))]));
        }
    }

    // Adds an eye whose lid opens halfway.
    private void AddEye(SceneObject part, int side, int layer, double opens)
    {
        var eye = part.Part("Eye", new(1.75f * side, -3.1f, 0));
        eye.Draw(layer, paints.Linen, Blob(side, (-1.05f, -0.1f), (-0.4f, 0.75f), (0.6f, 0.8f), (1.15f, 0.1f), (0.4f, -0.75f), (-0.5f, -0.7f)));
        eye.Draw(layer + 1, paints.Ink, Oval(0, 0, 1.2f, 1.5f));
        eye.Draw(layer + 2, paints.Linen, Oval(-0.2f, 0.25f, 0.34f, 0.4f));
        var lid = eye.Part("Lid", default).Steps(new(0, 1, 0), opens);
        lid.Draw(layer + 3, paints.Fur[1], Blob(side, (-1.3f, -0.6f), (0, -0.95f), (1.35f, -0.5f), (1.4f, 0.9f), (0, 1.2f), (-1.3f, 0.9f)));
        lid.Draw(layer + 4, paints.Ink, Ink.Stroke(Curve(new(-1.3f * side, -0.5f, 0.1f), new(0, -0.95f, 0.26f), new(1.5f * side, -0.3f, 0.1f))));
    }

    // Adds locks that hang from the top of the head. The outer ones lie behind the inner ones.
    private void AddFringe(SceneObject part, int layer, float wind)
    {
        (float X, float Length, float Bend, int Tone)[] locks =
        [
            (-2.6f, 4.6f, -0.7f, 1), (2.6f, 4.8f, 0.8f, 1), (-1.9f, 5.6f, -0.6f, 2), (2, 5.4f, 0.5f, 2), (-0.2f, 6, 0.3f, 1),
            (-1.1f, 5.9f, -0.3f, 3), (1.2f, 6, 0.4f, 2), (0.3f, 5, -0.3f, 3),
        ];
        var fan = MathF.Abs(wind) > 90 ? -9 : 4;
        foreach (var (i, (x, length, bend, tone)) in locks.Index())
            part.Part("Lock", new(0.8f * x, 0.9f - 0.12f * x * x, 0), new(0, 0, fan * x + wind))
                .Sways(0.1 * i, 2 * beat, -1, new(0, 0, 3 + 0.05f * MathF.Abs(wind)))
                .Draw(layer + i, paints.Fur[tone], Lock(2.1f, length, bend));
        part.Draw(layer + locks.Length, paints.Fur[3], Blob(1, (-2, 0.7f), (0, 1.7f), (2, 0.7f), (1.2f, -0.1f), (0, 0.1f), (-1.2f, -0.1f)));
    }

    /// <summary>Adds a leg that hangs from the origin, `length` units long.</summary>
    public void AddLeg(SceneObject part, int layer, float length, float width, int tone)
    {
        part.Draw(layer, paints.Fur[tone], Ink.Shape([new Vector2(-0.55f * width, 0), new Vector2(-0.42f * width, -0.6f * length),
            .. Hair(new(-0.6f * width, -length + 0.9f * width), new(0.6f * width, -length + 0.9f * width), 3, new(0, -0.5f * width)),
            new Vector2(0.42f * width, -0.6f * length), new Vector2(0.55f * width, 0)]));
        part.Draw(layer - 1, paints.Ink, Ink.Shape([new Vector2(-0.4f * width, -length + width), new Vector2(-0.58f * width, -length),
            new Vector2(-0.05f * width, -length), new Vector2(0, -length + 0.4f * width), new Vector2(0.05f * width, -length),
            new Vector2(0.58f * width, -length), new Vector2(0.4f * width, -length + width)]));
    }

    /// <summary>Adds a body that is seen from below, 8 units wide and 13 units high.</summary>
    public void AddBelly(SceneObject part, int layer)
    {
        const int corners = 22;
        // The wind blows the hair towards the tail.
        part.Draw(layer, paints.Fur[1], Ink.Shape(Enumerable.Range(0, corners).SelectMany(static i =>
            Hair(Edge(i + 1, 1), Edge(i, 1), 1, 0.14f * Edge(i + 0.5f, 1) - new Vector2(0, 0.7f)).Reverse().Skip(1))));
        part.Draw(layer + 1, paints.Fur[2], Ink.Shape(Enumerable.Range(0, 48).Select(static i => Edge(i * corners / 48f, 0.96f))));
        part.Draw(layer + 2, paints.MuzzleShade, Oval(0.1f, -3.3f, 3.8f, 3));
        part.Draw(layer + 3, paints.Muzzle, Oval(0, -3.1f, 3.6f, 2.8f));
        foreach (var x in Sides)
            foreach (var y in Sides) part.Draw(layer + 4, paints.MuzzleShade, Oval(0.75f * x, -3.1f + 0.6f * y, 0.6f, 0.8f));

        static Vector2 Edge(float number, float size)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * number / corners);
            return new Vector2(4.1f * MathF.Sign(cos) * MathF.Pow(MathF.Abs(cos), 0.8f), 6.3f * sin) * size;
        }
    }

    /// <summary>
    /// Adds the whole cow, seen from the side. It is 15 units long and looks at the player; its head is on the left. The feet are 7 units below the origin.
    /// </summary>
    /// <param name="paddles">The notes at which the legs move.</param>
    /// <param name="spread">The angle in degrees by which the legs are spread.</param>
    /// <param name="bites">The time until which the head is raised.</param>
    public void AddSide(SceneObject part, int layer, IEnumerable<PlayedNote> chews, IEnumerable<PlayedNote> paddles, float spread = 0, float wind = 0,
        bool washes = true, double bites = 0)
    {
        var (fur, steps) = (paints.Fur, paddles.ToArray());
        foreach (var (i, x) in new[] { -3.2f, 3.6f, -4.4f, 5 }.Index())
        {
            var leg = part.Part("Leg", new(x, -1.6f, 0), new(0, 0, spread * (x < 0 ? -1 : 1) + (i < 2 ? 0.4f * spread : 0)));
            AddLeg(leg.Answers(steps, step => (step.turn, step.release) = (new(0, 0, i % 2 == 0 ? 14 : -14), 0.6f)), layer + (i < 2 ? 1 : 4), 5.4f, 2,
                i < 2 ? 0 : 1);
        }

        var tail = part.Part("Tail", new(6.5f, 2.2f, 0), new(0, 0, 14 + spread)).Sways(0, 2 * beat, -1, new(0, 0, 10));
        tail.Draw(layer + 2, fur[1], Ink.Stroke(Curve(new(-0.4f, 0, 0.8f), new(0.6f, -0.6f, 0.6f), new(0.8f, -3, 0.4f))));
        tail.Part("Tuft", new(0.8f, -2.6f, 0)).Draw(layer + 3, fur[0], Lock(1.3f, 2.8f, 0.3f));
        Vector3[] back = Curve(new(-6.4f, -1.4f, 0), new(-6.2f, 1.8f, 0), new(-4, 3.5f, 0), new(0, 3, 0), new(4.4f, 3.4f, 0), new(6.7f, 2, 0),
            new(6.9f, -1.2f, 0));
        AddCoat(layer + 5, 1, -1.4f, 10, -2);
        AddCoat(layer + 6, 2, 0.4f, 7, -1.9f);
        AddCoat(layer + 7, 3, 2.6f, 6, -0.7f);
        AddHead(part.Part("Head", new(-5.4f, 3.4f, 0)).Rises(bites, new(0, 2.2f, 0)).Sized(0.62f), layer + 8, chews, wind, washes: washes);

        // Adds hair from the back down to a height.
        void AddCoat(int on, int tone, float y, int locks, float hang)
        {
            var edge = back.Where(point => point.Y > y + 0.05f).Select(static point => new Vector2(point.X, point.Y)).ToArray();
            part.Draw(on, fur[tone], Ink.Shape([.. edge, .. Hair(edge[^1] with { Y = y }, edge[0] with { Y = y }, locks, new(0.3f, hang))]));
        }
    }

    /// <summary>Adds the cow as a ring around the origin, 10 units wide: the storm has stretched it. It chases its own tail clockwise.</summary>
    public void AddRing(SceneObject part, int layer, IEnumerable<PlayedNote> notes)
    {
        // The angles in degrees at which the body begins and ends.
        const float first = 100, last = 395;
        var steps = notes.ToArray();
        foreach (var (i, angle) in new[] { 140f, 168, 318, 346 }.Index())
            AddLeg(part.Part("Leg", At(angle, 4.2f), new(0, 0, angle + 50))
                .Answers(steps, step => (step.turn, step.release) = (new(0, 0, i % 2 == 0 ? 22 : -22), 0.6f)),
                layer + 1, 3.6f, 1.5f, i % 2);
        part.Part("Tail", At(last - 3, 3.8f), new(0, 0, last + 160)).Draw(layer + 1, paints.Fur[0], Lock(1, 4, 0.9f));
        AddCoat(2, 1, 4.8f, 26, 2.6f);
        AddCoat(3, 2, 4.5f, 0, 2.9f);
        AddCoat(4, 3, 4.2f, 0, 3.6f);
        AddHead(part.Part("Head", At(first - 6, 4.7f), new(0, 0, 14)).Sized(0.44f), layer + 6, steps, 50);

        // Adds a band of fur, which ends in a round rump without locks. The locks point against the motion.
        void AddCoat(int on, int tone, float outer, int locks, float inner)
        {
            const int bends = 60;
            const float rump = 0.08f;
            var (middle, half, apart) = ((outer + inner) / 2, (outer - inner) / 2, (1 - rump) / (locks + 0.4f));
            List<Vector2> outline = [];
            for (var i = 0; i < locks; i++) outline.AddRange([Place(i * apart, 1, 0), Place((i + 0.5f) * apart, 1, 0.2f),
                Place((i + 1.4f) * apart, 1, 0.7f)]);
            for (var i = 0; i <= bends; i++)
                if (locks == 0 || i > (1 - rump) * bends) outline.Add(Place((float)i / bends, 1, 0));
            for (var i = bends; i >= 0; i--) outline.Add(Place((float)i / bends, -1, 0));
            part.Draw(layer + on, paints.Fur[tone], Ink.Shape(outline));

            // Returns a point of the edge. `share` is 0 at the head and 1 at the rump.
            Vector2 Place(float share, int side, float away)
            {
                var end = Math.Clamp((share - 1 + rump) / rump, 0, 1);
                var place = At(first + (last - first) * share, middle + side * half * MathF.Sqrt(1 - end * end) + away);
                return new(place.X, place.Y);
            }
        }

        static Vector3 At(float angle, float radius) => new(radius * MathF.Cos(angle * Maths.Radians), radius * MathF.Sin(angle * Maths.Radians), 0);
    }
}
