using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.InkFigure;

namespace Segno.Tools;

/// <summary>A galloping horse, drawn in a few brush strokes. The horse heads to the right. Its saddle is 7 units above the ground.</summary>
internal static class Horse
{
    /// <summary>Builds the horse. From the time `from` on, its legs reach out or fold every `every` seconds.</summary>
    public static SceneObject Build(double from, float every, int times, Material ink, Material light, Material reins)
    {
        var piece = new SceneObject("Horse");
        // The far legs are half a stride behind the near ones.
        AddLeg(3.6f, 5.2f, 34, 0, isFront: true);
        AddLeg(-3.6f, 5.4f, -30, 0, isFront: false);
        var tail = piece.Part("Tail", new(-4.9f, 6.7f, 0)).Sways(from, every, times, new(0, 0, 9));
        foreach (var (i, low) in new[] { 0.4f, -0.6f, -1.7f }.Index())
            Draw(tail, i, ink, new(0.3f, 0, 0.6f), new(-1.8f, 0.9f, 0.9f), new(-3.6f, 0.3f + 0.5f * low, 0.7f), new(-5.8f, low, 0.04f));
        Draw(piece, 2, ink, new(-5.2f, 6, 1.2f), new(-3.6f, 6.1f, 3.2f), new(-1, 5.9f, 2.5f), new(1.6f, 5.9f, 2.7f), new(3.6f, 6.4f, 2.9f), new(4.7f, 7.2f, 1.6f));
        Draw(piece, 3, ink, new(3.3f, 6.4f, 2.9f), new(5, 8.3f, 2), new(6.6f, 10, 1.4f), new(7.3f, 10.7f, 1.2f));
        Draw(piece, 4, ink, new(6.5f, 10.7f, 1.1f), new(7.7f, 10.3f, 1.5f), new(9, 9.2f, 0.95f), new(9.8f, 8.5f, 0.7f));
        foreach (var x in new[] { 6.7f, 7.3f }) Draw(piece, 4, ink, new(x, 10.8f, 0.5f), new(x - 0.2f, 11.9f, 0.05f));
        // The mane flies back from the neck.
        for (var i = 0; i < 5; i++)
        {
            var root = new Vector3(6.4f - 0.75f * i, 10.8f - 0.85f * i, 0);
            Draw(piece, 5, ink, root with { Z = 0.9f }, root + new Vector3(-1.4f, 0.6f, 0.6f), root + new Vector3(-2.9f, 0.3f + 0.2f * (i % 2), 0.04f));
        }

        Draw(piece, 6, light, new(-4.6f, 6.6f, 0.03f), new(-3.4f, 7, 0.17f), new(-2, 6.7f, 0.03f));
        Draw(piece, 6, light, new(3.9f, 5.7f, 0.03f), new(4.4f, 7, 0.17f), new(5.4f, 8.2f, 0.03f));
        Draw(piece, 6, reins, new(8.9f, 8.8f, 0.2f), new(6.2f, 8.2f, 0.22f), new(2.4f, 8.8f, 0.16f));
        AddLeg(3.1f, 5, 50, 7, isFront: true);
        AddLeg(-3.3f, 5.4f, -46, 7, isFront: false);
        return piece;

        void AddLeg(float x, float y, float reach, int layer, bool isFront)
        {
            var leg = piece.Part("Leg", new(x, y, -Layer * layer), new(0, 0, 0.2f * reach)).Sways(from, every, times, new(0, 0, reach));
            Draw(leg, 0, ink, new(0, 0.4f, 2), new(isFront ? 0.3f : -0.4f, -1.2f, 1.3f), new(0.2f, -2.6f, 0.66f));
            var shin = leg.Part("Shin", new(0.2f, -2.5f, 0), new(0, 0, isFront ? -36 : -24)).Sways(from, every, times, new(0, 0, isFront ? 36 : -26));
            Draw(shin, 0, ink, new(0, 0.2f, 0.7f), new(0, -1.4f, 0.42f), new(-0.1f, -2.3f, 0.5f), new(0.3f, -2.9f, 0.8f));
        }
    }
}
