using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A carp, seen from above, that points ahead and beats its tail.</summary>
internal static class Koi
{
    private const float Layer = 0.012f;

    /// <param name="from">Time in seconds at which the carp begins to beat its tail; `to` is when it stops.</param>
    /// <param name="edge">The material of the eyes and of the line around the carp.</param>
    public static SceneObject Build(double from, double to, float beat, Material body, Material patches, Material edge)
    {
        var times = (int)((to - from) / beat);
        var fish = new SceneObject("Koi");
        foreach (var side in new[] { -1, 1 })
        {
            AddBody(fish, 0, new(3.3f * side, -0.4f, 0.1f), new(2.6f * side, 0.9f, 1), new(0.9f * side, 2.3f, 0.7f));
            Add(fish, 5, edge, new(0.72f * side, 4, 0.24f), new(0.66f * side, 4.4f, 0.2f));
        }

        AddBody(fish, 2, new(0, -0.8f, 2.2f), new(0, 1.2f, 2.7f), new(0, 3, 2.3f), new(0, 4.4f, 1.5f), new(0, 5.2f, 0.5f));
        Add(fish, 4, patches, new(-0.5f, 2.4f, 0.3f), new(-0.1f, 3.3f, 1.3f), new(0.1f, 4.5f, 0.3f));
        Add(fish, 4, patches, new(0.6f, -0.4f, 0.3f), new(0.3f, 0.7f, 1.5f), new(0.5f, 1.8f, 0.3f));

        // Each joint moves the joints behind it.
        var back = fish.Part("Back", new(0, 0, -0.4f)).Sways(from, beat, times, new(0, 11, 0));
        AddBody(back, 2, new(0, -3.6f, 0.7f), new(0, -2, 1.4f), new(0, -0.4f, 2.1f), new(0, 0.4f, 2.2f));
        Add(back, 4, patches, new(0, -2.9f, 0.2f), new(-0.1f, -1.9f, 0.9f), new(0.2f, -0.6f, 0.3f));
        var tail = back.Part("Tail", new(0, 0, -3.4f)).Sways(from + beat / 2, beat, times, new(0, 20, 0));
        foreach (var side in new[] { -1, 1 })
            AddBody(tail, 0, new(1.7f * side, -4, 0.1f), new(1.1f * side, -2.2f, 1.2f), new(0.2f * side, 0.3f, 0.6f));
        return fish;

        void AddBody(SceneObject part, int layer, params Vector3[] spine)
        {
            Add(part, layer, edge, [.. spine.Select(static place => place with { Z = place.Z + 0.3f })]);
            Add(part, layer + 1, body, spine);
        }

        // Adds a stroke along a spine, from the tail forwards; z is the width.
        static void Add(SceneObject part, int layer, Material paint, params ReadOnlySpan<Vector3> spine) =>
            part.Solid("Plate " + Ink.Stroke(Ink.Round(spine)), new(0, Layer * layer, 0), new(1, 0.004f, 1), paint);
    }
}
