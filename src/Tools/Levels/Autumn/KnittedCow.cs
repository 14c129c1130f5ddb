using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A long-horned cow whose coat is knitted. Under the wool, it is thin and pink.</summary>
internal sealed class KnittedCow(AutumnPaints paints, float beat)
{
    private const int TrunkRows = 12, Plaits = 5;

    // The number of the leg that may have a yellow sock.
    private const int YellowLeg = 3;

    /// <summary>The cow without its wool.</summary>
    public BareCow Body { get; } = new(paints);

    /// <summary>
    /// Returns a part that is visible while the cow wears it. It comes from the offset `from`. At the end of the time, it has left by the offset `to`.
    /// </summary>
    public static SceneObject Wear(SceneObject part, Worn worn, Vector3 from, Vector3 to)
    {
        const float seconds = 0.16f;
        if (worn.To < double.MaxValue) part = part.Part("Leaves", default).Leaves(worn.To - seconds, to, seconds);
        return part.Part("Comes", default).Comes(worn.From, from, seconds, Ease.OutQuad);
    }

    private Wool Main(CowCoat coat) => coat.Wool ?? paints.Rust;

    /// <summary>
    /// Adds a head that is seen from the front. Its origin lies between the horns, which reach 5 units to each side. The chin is 7 units below.
    /// </summary>
    /// <param name="chews">The notes at which the jaw moves.</param>
    public void AddHead(SceneObject part, int layer, IEnumerable<PlayedNote> chews, CowCoat coat, CowMood mood = CowMood.Worried)
    {
        Body.AddFace(part, layer, [.. chews], mood);
        if (coat.HasCap)
            new Knitting(4, 5, new(0, 1.6f, 2.4f), new(0, 0.5f, 4.2f), new(0, -0.9f, 4.8f)).Draw(part, layer + 10, Main(coat), paints.Ivory, 3);
        else if (!coat.Hood.IsNever)
            new Knitting(5, 5, new(0, 1, 2.6f), new(0, -0.6f, 4.2f), new(0, -2.4f, 4.7f), new(0, -4.4f, 4.2f))
                .Draw(Wear(part, coat.Hood, new(0, 12, 0), new(0, 14, 0)), layer + 5, paints.Rust, paints.Ivory);
        for (var i = 0; i < Plaits; i++)
        {
            // The outer plaits lie behind the inner ones.
            var x = new[] { -2f, 2, -1, 1, 0 }[i];
            var hangs = part.Part("Plait", new(0.5f * x, 0.8f - 0.1f * x * x, 0), new(0, 0, 4 * x)).Sways(0.2 * i, 2 * beat, -1, new(0, 0, 2));
            if (!coat.HasCap && !coat.Plait(i).IsNever)
                new Knitting(5, 1, new(0, 0, 1.1f), new(0.16f * x, -2.4f, 1.4f), new(0.2f * x, -4.4f + 0.25f * MathF.Abs(x), 1))
                    .Draw(Wear(hangs, coat.Plait(i), new(0, 8, 0), new(3 * x, -18, 0)), layer + 8 + 2 * i, paints.Rust, paints.Ivory);
        }
    }

    /// <summary>Adds a head that looks to the left. Its origin is the root of the horns.</summary>
    /// <param name="calls">The notes at which the mouth opens.</param>
    public void AddProfile(SceneObject part, int layer, IEnumerable<PlayedNote> calls, CowCoat coat)
    {
        var notes = calls.ToArray();
        Body.AddProfile(part, layer, notes);
        if (coat.HasCap)
            new Knitting(3, 4, new(1.6f, 0.5f, 2.6f), new(0.6f, 0.1f, 3.4f), new(-0.5f, -0.4f, 3.2f)).DrawRows(part, layer + 11, Main(coat), 0, 3);
        else if (!coat.Hood.IsNever)
            new Knitting(5, 4, new(1.3f, -0.2f, 3), new(0, -0.9f, 3.8f), new(-1.6f, -1.8f, 3.6f), new(-3.2f, -2.7f, 2.6f))
                .Draw(Wear(part, coat.Hood, new(0, 12, 0), new(0, 14, 0)), layer + 11, paints.Rust, paints.Ivory);
        Body.AddEar(part.Part("Ear", new(0.7f, -0.7f, 0)), layer + 14, 1, notes, paints.Hair);
    }

    /// <summary>
    /// Adds the whole cow, seen from the side. Its origin is the middle of the trunk, which is 10 units long. The head is on the left and looks at the player.
    /// </summary>
    /// <param name="legs">The length of the legs.</param>
    /// <param name="spread">The angle in degrees by which the legs are spread.</param>
    public void AddSide(SceneObject part, int layer, IEnumerable<PlayedNote> steps, CowCoat coat, float legs, float spread = 0, bool hasHead = true)
    {
        var notes = steps.ToArray();
        for (var i = 0; i < 4; i++)
        {
            // The first two legs are on the far side.
            var x = new[] { -2.5f, 2.7f, -3.9f, 4 }[i];
            var leg = part.Part("Leg", new(x, -0.6f, 0), new(0, 0, spread * MathF.Sign(x) + (i < 2 ? 0.4f * spread : 0)))
                .Answers(notes, step => (step.turn, step.release) = (new(0, 0, (i % 2 == 0 ? 60 : -60) / legs), 0.5f));
            AddLeg(leg, layer + (i < 2 ? 0 : 12), legs, coat, i, i % 2 == 0 ? 2.2f : MathF.Min(3.4f, 0.42f * legs), (i % 2 == 0 ? -0.03f : 0.1f) * legs);
        }

        AddTail(part.Part("Tail", new(4.5f, 1.2f, 0), new(0, 0, spread)), layer + 6, coat, (-0.3f, -0.1f), (1, 0.2f), (2.2f, -1), (3.4f, -3), (6, -4),
            (9, -1.6f), (12, 0), (15, -1.8f), (19, -1.4f), (23, 0.4f), (27, 0));
        Body.AddTrunk(part, layer + 7);
        var trunk = new Knitting(TrunkRows, 6, new(5.6f, 0.2f, 2.9f), new(4.8f, 0.4f, 4.2f), new(3.2f, 0.4f, 4.8f), new(0.6f, -0.5f, 4.7f),
            new(-1.6f, -0.4f, 5.3f), new(-3.6f, 0.2f, 5.4f), new(-5.5f, 0.2f, 3.8f));
        for (var i = 0; i < TrunkRows;)
        {
            // Neighbouring rows of the same colour that come and leave together are one drawing.
            var (worn, isBand, end) = (coat.Trunk(i), IsBand(i), i + 1);
            while (end < TrunkRows && coat.Trunk(end) == worn && IsBand(end) == isBand) end++;
            if (!worn.IsNever)
                trunk.DrawRows(Wear(part, worn, new(0, 9, 0), new(1.2f, 0, 0)), layer + 20, isBand ? paints.Ivory : Main(coat), i, end);
            i = end;
        }

        if (hasHead) AddHead(part.Part("Head", new(-4.2f, 2.4f, 0)).Sized(0.62f), layer + 24, notes, coat);

        static bool IsBand(int row) => row is 3 or 8;
    }

    /// <summary>Adds a tail that starts at the origin and reaches the edge of wide windows.</summary>
    public void AddTail(SceneObject part, int layer, CowCoat coat, params IReadOnlyList<(float X, float Y)> way)
    {
        var tail = part.Part("Sways", default).Sways(0, 2 * beat, -1, new(0, 0, 3));
        tail.Draw(layer, paints.SkinShade, Ink.Stroke(Curve([.. way.Select(static point => new Vector3(point.X, point.Y, 0.45f))])));
        if (!coat.Tail.IsNever)
            new Knitting(2 * way.Count + 6, 1, [.. way.Select(static (point, i) => new Vector3(point.X, point.Y, i == 0 ? 1 : 1.5f))])
                .Draw(Wear(tail, coat.Tail, new(6, 0, 0), new(6, 0, 0)), layer + 1, Main(coat), paints.Ivory, 5, 12, 18);
    }

    /// <summary>Adds a leg that hangs from the origin.</summary>
    /// <param name="number">The number of the leg, from 0 to 3. The first two are on the far side, and darker.</param>
    /// <param name="thigh">The width of the leg at the top.</param>
    /// <param name="bend">The distance by which the knee lies to the right. A negative one lies to the left.</param>
    public void AddLeg(SceneObject part, int layer, float length, CowCoat coat, int number, float thigh = 1.5f, float bend = 0)
    {
        Body.AddLeg(part, layer, length, number < 2, thigh, bend);
        if (!coat.Legs(number).IsNever)
            AddSock(Wear(part, coat.Legs(number), new(0, -14, 0), new(0, -22, 0)), layer + 3, length, bend, coat, coat.HasYellowSock && number == YellowLeg);
    }

    // Draws the wool of a leg, which hangs from the origin. The yellow wool ends above the knee, with a loose thread.
    private void AddSock(SceneObject part, int layer, float length, float bend, CowCoat coat, bool isYellow)
    {
        var (knee, rows) = (new Vector3(0.8f * bend, -0.5f * length, 1.8f), (int)MathF.Round(length));
        if (isYellow)
        {
            part.Draw(layer, paints.Yellow.Stitch, Ink.Stroke(Curve(knee with { Z = 0.3f }, new(knee.X + 1, -0.62f * length, 0.3f),
                new(knee.X + 0.2f, -0.75f * length, 0.3f), new(knee.X + 1.3f, -0.9f * length, 0.3f))));
            new Knitting(rows / 2 + 1, 2, new(0, 0.4f, 2.4f), new(0, -0.25f * length, 2), knee).DrawRows(part, layer + 1, paints.Yellow, 0, rows / 2 + 1);
            return;
        }

        new Knitting(rows, 2, new(0, 0.4f, 2), knee, new(0.3f * bend, -length + 0.55f, 2.1f)).Draw(part, layer, Main(coat), paints.Ivory, rows - 2);
    }
}
