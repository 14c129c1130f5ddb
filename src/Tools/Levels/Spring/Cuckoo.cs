using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;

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
        bird.Draw(layer, feathers, Blob(1, (-21.6f, 0.8f), (-12, 4), (-6, 8.4f), (-1.84f, 13.2f), (0, 16.4f), (3.2f, 17.2f),
            (6, 14.4f), (6, 8.8f), (4.4f, 3.6f), (-0.4f, 0.4f), (-7.2f, 0), (-13.6f, -0.4f), (-22, -2)));
        for (var i = 0; i < 5; i++)
        {
            var (x, y) = (6 - 0.4f * i * i, 9.2f - 1.76f * i);
            bird.Draw(layer + 1, marks, Ink.Stroke(Curve(new(x - 6, y + 0.4f, 0.08f), new(x - 3.2f, y - 0.56f, 0.6f), new(x, y, 0.8f))));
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
                ? Ink.Shape(new(-0.8f, 0.08f, 0), new(-0.8f, -1.2f, 0), new(2.4f, -0.96f, 0), new(4.8f, -0.16f, 0))
                : Ink.Shape([new(-0.8f, 0, 0), .. Curve(new(4.8f, -0.08f, 0), new(6, -0.8f, 0), new(4.8f, 0.8f, 0), new(2, 1.44f, 0), new(-0.8f, 1.44f, 0))]));
    }
}
