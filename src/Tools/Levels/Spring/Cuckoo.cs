using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;

namespace Segno.Tools;

/// <summary>A cuckoo, cut out of paper. It stands on the origin, looks to the right and is about 4 units high.</summary>
internal static class Cuckoo
{
    /// <summary>Adds a cuckoo that opens its beak when it calls.</summary>
    /// <param name="size">The scale. If negative, the bird looks to the left.</param>
    /// <param name="marks">The colour of the eye and of the bars on the belly.</param>
    public static SceneObject AddCuckoo(this SceneObject part, int layer, float size, Material feathers, Material marks, Material beak, IEnumerable<PlayedNote> calls)
    {
        var bird = part.Part("Cuckoo", default);
        bird.Transform.LocalScale = new(size, MathF.Abs(size), 1);
        bird.Draw(layer, feathers, Blob(1, (-5.4f, 0.2f), (-3, 1), (-1.4f, 2), (-0.1f, 3.3f), (1, 3.4f), (1.5f, 2.2f), (1.1f, 0.9f), (-0.1f, 0.1f), (-1.8f, 0),
            (-3.4f, -0.1f), (-5.5f, -0.5f)));
        for (var i = 0; i < 5; i++)
        {
            var (x, y) = (1.5f - 0.1f * i * i, 2.3f - 0.44f * i);
            bird.Draw(layer + 1, marks, Ink.Stroke(Curve(new(x - 1.5f, y + 0.1f, 0.02f), new(x - 0.8f, y - 0.14f, 0.15f), new(x, y, 0.2f))));
        }

        var head = bird.Part("Head", new(0.6f, 3.3f, 0)).Answers(calls, static nod => (nod.turn, nod.release) = (new(0, 0, 10), 0.4f));
        AddJaw(1);
        AddJaw(-1);
        head.Draw(layer + 3, feathers, Oval(0.1f, 0.3f, 1.9f, 1.7f));
        head.Draw(layer + 4, marks, Oval(0.4f, 0.5f, 0.5f, 0.5f));
        head.Draw(layer + 5, beak, Oval(0.4f, 0.5f, 0.24f, 0.24f));
        return bird;

        void AddJaw(int side) => head.Part("Jaw", new(0.8f, 0.35f, 0))
            .Answers(calls, jaw => (jaw.turn, jaw.release) = (new(0, 0, 24 * side), 0.4f))
            .Draw(layer + 2, beak, side < 0
                ? Ink.Shape(new(-0.2f, 0.02f, 0), new(-0.2f, -0.3f, 0), new(0.6f, -0.24f, 0), new(1.2f, -0.04f, 0))
                : Ink.Shape([new(-0.2f, 0, 0), .. Curve(new(1.2f, -0.02f, 0), new(1.5f, -0.2f, 0), new(1.2f, 0.2f, 0), new(0.5f, 0.36f, 0), new(-0.2f, 0.36f, 0))]));
    }
}
