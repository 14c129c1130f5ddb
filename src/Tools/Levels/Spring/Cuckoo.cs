using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A cuckoo, cut out of paper. It stands on the origin, looks to the right and is about 4 units high.</summary>
internal static class Cuckoo
{
    // The outlines are this much larger than the bird, because their corners are rounded to hundredths.
    private const float Unit = 4;

    /// <summary>Adds a cuckoo that opens its beak when it calls.</summary>
    /// <param name="size">The scale. If negative, the bird looks to the left.</param>
    /// <param name="marks">The colour of the eye and of the bars on the belly.</param>
    public static SceneObject AddCuckoo(this SceneObject part, int layer, float size, Material feathers, Material marks, Material beak,
        IEnumerable<PlayedNote> calls)
    {
        var bird = part.Part("Cuckoo", default);
        bird.Transform.LocalScale = new(size / Unit, MathF.Abs(size) / Unit, 1);
        bird.Draw(layer, feathers, Blob(1, (-21.8f, 1), (-12, 4), (-6, 8), (-2.2f, 11.8f), (-0.6f, 15.4f), (2.8f, 17.4f),
            (6.2f, 15.4f), (7, 11.4f), (6.2f, 6.4f), (3.4f, 2), (-1.6f, 0), (-7.2f, -0.2f), (-13.6f, -0.8f), (-21.8f, -2.2f)));
        for (var i = 0; i < 5; i++)
        {
            var (x, y) = (6.2f - 0.36f * i * i, 9.4f - 1.8f * i);
            bird.Draw(layer + 1, marks, Ink.Stroke(Curve(new(x - 6.8f, y + 0.5f, 0.04f), new(x - 3.8f, y - 0.5f, 0.6f), new(x - 1.4f, y - 0.2f, 0.7f),
                new(x - 0.2f, y + 0.3f, 0.04f))));
        }

        var head = bird.Part("Head", new(2.4f, 13.2f, 0)).Answers(calls, static nod => (nod.turn, nod.release) = (new(0, 0, 10), 0.4f));
        AddJaw(1);
        AddJaw(-1);
        head.Draw(layer + 3, feathers, Oval(0.4f, 1.2f, 7.6f, 6.8f));
        head.Draw(layer + 4, marks, Oval(1.6f, 2, 2, 2));
        head.Draw(layer + 5, beak, Oval(1.6f, 2, 0.96f, 0.96f));
        return bird;

        void AddJaw(int side) => head.Part("Jaw", new(3.2f, 1.4f, 0))
            .Answers(calls, jaw => (jaw.turn, jaw.release) = (new(0, 0, 24 * side), 0.4f))
            .Draw(layer + 2, beak, side < 0
                ? Ink.Shape([new(-0.8f, 0.3f, 0), .. Curve(new(-0.8f, -1.2f, 0), new(1.6f, -1.1f, 0), new(4.2f, 0, 0))])
                : Ink.Shape([.. Curve(new(-0.8f, -0.2f, 0), new(3, -0.1f, 0), new(5.2f, -1, 0)), .. Curve(new(5.2f, -1, 0), new(4.4f, 0.7f, 0),
                    new(2, 1.5f, 0), new(-0.8f, 1.5f, 0))]));
    }

    /// <summary>Adds a cuckoo seen from above. It flies upwards, is about 20 units long and beats its wings at the given times.</summary>
    public static void AddFlyingCuckoo(this SceneObject part, int layer, Material feathers, Material marks, Material beak, IEnumerable<PlayedNote> beats)
    {
        const int quills = 7;
        foreach (var side in new[] { -1, 1 })
        {
            var wing = part.Part("Wing", new(0.8f * side, 2.6f, 0)).Answers(beats, static beat => (beat.stretch, beat.attack, beat.release) = (new(0.7f, 1.1f, 1), 0.1f, 0.5f))
                .Part("Side", default);
            wing.Transform.LocalScale = new(side, 1, 1);
            wing.Draw(layer, feathers, Ink.Stroke(Curve(new(-1, -0.6f, 4), new(2.4f, 0.6f, 3.2f), new(5.4f, 1.6f, 2.2f), new(8, 1.6f, 1.4f))));
            for (var i = 0; i < quills; i++)
                AddFeather(wing, new(0.8f + 1.15f * i, 0.1f + 0.3f * i, 0), -176 + 15 * i, 2.5f, 6 + 0.5f * i, i);
        }

        for (var i = -1; i <= 1; i++) AddFeather(part, new(0.5f * i, -3, 0), 180 + 13 * i, 2.4f, i == 0 ? 9 : 8.4f, i + 1);
        part.Draw(layer + 4, beak, Ink.Shape(Twofold([.. Curve(new(1, 7.4f, 0), new(0.6f, 9.4f, 0), new(0, 11, 0))])));
        part.Draw(layer + 5, feathers, Blob(1, (0, -5), (1.7f, -2), (2.2f, 2), (1.5f, 5), (1.75f, 7.2f), (0, 9), (-1.75f, 7.2f), (-1.5f, 5), (-2.2f, 2), (-1.7f, -2)));
        foreach (var side in new[] { -1, 1 }) part.Draw(layer + 6, marks, Oval(1.05f * side, 7.7f, 0.5f, 0.7f));

        void AddFeather(SceneObject place, Vector3 root, float turn, float width, float length, int number)
        {
            var feather = place.Part("Feather", root, new(0, 0, turn));
            feather.Draw(layer + number % 2, feathers, CutOuts.Lobe(width, length));
            feather.Draw(layer + 2, marks, Ink.Stroke(new(0, 0.45f * length, 0.02f), new(0, 0.7f * length, 0.16f), new(0, 0.88f * length, 0.02f)));
        }
    }
}
