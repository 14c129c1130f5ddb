using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Parts of a plant, cut out of paper. They grow upwards from the origin.</summary>
internal static class CutOuts
{
    /// <summary>Returns the outline of a petal with a notch in its tip.</summary>
    public static string Petal(float width, float length) => Ink.Shape(Twofold(Curve(new(0.04f * width, 0, 0), new(0.24f * width, 0.22f * length, 0),
        new(0.49f * width, 0.62f * length, 0), new(0.4f * width, 0.92f * length, 0), new(0.2f * width, length, 0), new(0, 0.9f * length, 0))));

    /// <summary>Returns the outline of a leaf with a pointed tip.</summary>
    public static string Leaflet(float width, float length) => Ink.Shape(Twofold(Curve(new(0.08f * width, 0, 0), new(0.26f * width, 0.24f * length, 0),
        new(0.5f * width, 0.6f * length, 0), new(0.3f * width, 0.86f * length, 0), new(0, length, 0))));

    /// <summary>Returns the outline of a leaf with a round tip, which is slightly uneven, as if cut by hand.</summary>
    public static string Lobe(float width, float length) => Blob(1, (-0.2f * width, 0), (-0.44f * width, 0.42f * length), (-0.5f * width, 0.8f * length),
        (0.04f * width, length), (0.52f * width, 0.76f * length), (0.34f * width, 0.4f * length), (0.2f * width, 0));

    /// <summary>Adds a green hand on a stalk that reaches 24 units down.</summary>
    /// <param name="grows">The time at which each finger grows, or nothing if the hand is complete.</param>
    public static void AddHand(this SceneObject part, int layer, Material leaf, Material vein, params ReadOnlySpan<double> grows)
    {
        part.Draw(layer, leaf, Ink.Stroke(Curve(new(1.4f, -24, 1.2f), new(0.8f, -12, 1.2f), new(0.5f, -5, 1.3f), new(0, 1, 2))));
        part.AddPalm(layer + 1, leaf, vein, grows);
    }

    /// <summary>Adds a green hand without a stalk, 10 units high. Its fingers are leaves, and the thumb points to the left.</summary>
    public static void AddPalm(this SceneObject part, int layer, Material leaf, Material vein, params ReadOnlySpan<double> grows)
    {
        part.Draw(layer, leaf, Blob(1, (0, -0.2f), (1.4f, 0.6f), (2.1f, 2.6f), (2, 4.2f), (0, 4.9f), (-2, 4.2f), (-2, 2.4f), (-1.3f, 0.6f)));
        foreach (var (i, (x, y, turn, length)) in new[]
            { (-1f, 1.2f, 58f, 5.4f), (-1.4f, 3.4f, 17, 5.6f), (-0.5f, 3.8f, 5, 6.4f), (0.6f, 3.8f, -7, 6), (1.5f, 3.3f, -20, 4.9f) }.Index())
        {
            var finger = part.Part("Finger", new(x, y, 0), new(0, 0, turn));
            if (grows.Length > 0) finger = finger.Flows(grows[i], 0.4f, isUpwards: true, Ease.OutBack);
            finger.Draw(layer + 1 + i % 2, leaf, Lobe(i == 0 ? 2 : 1.7f, length));
            finger.Draw(layer + 3, vein, Ink.Stroke(new(0, 0.2f * length, 0.14f), new(0, 0.8f * length, 0.01f)));
        }
    }

    /// <summary>Adds a closed bud that is 10 units high, on two green leaves.</summary>
    public static void AddBud(this SceneObject part, int layer, Material petal, Material edge, Material leaf)
    {
        part.Draw(layer, petal, Ink.Shape(Twofold(Curve(new(0, 0, 0), new(2.4f, 0.8f, 0), new(3.4f, 3.4f, 0), new(2.2f, 7, 0), new(0, 10, 0)))));
        part.Draw(layer + 1, edge, Ink.Stroke(Curve(new(0, 9.6f, 0.02f), new(1, 6.6f, 0.3f), new(0.2f, 3.4f, 0.34f), new(-2, 1.6f, 0.1f))));
        foreach (var side in new[] { -1, 1 })
            part.Part("Sepal", new(0, -0.4f, 0), new(0, 0, -34 * side)).Draw(layer + (side < 0 ? 2 : 3), leaf, Leaflet(2.6f, 5.4f));
    }

    /// <summary>Adds petals around the origin. Neighbours clap: two of them swing together at each of the given times.</summary>
    /// <param name="inner">Distance of the petals from the origin, where the page stays visible.</param>
    public static void AddPetals(this SceneObject part, int layer, Material petal, int count, float width, float length, float inner,
        IEnumerable<PlayedNote> claps)
    {
        for (var i = 0; i < count; i++)
        {
            var swing = (i % 2 == 0 ? 0.3f : -0.3f) * 360 / count;
            part.Part("Place", default, new(0, 0, 360f * i / count)).Part("Claps", default)
                .Answers(claps, clap => (clap.turn, clap.attack, clap.release) = (new(0, 0, swing), 0.1f, 0.4f))
                .Part("Petal", new(0, inner, 0)).Draw(layer + i % 2, petal, Petal(width, length));
        }
    }
}
