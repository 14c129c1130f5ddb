using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>The mood of the caterpillar, which its eye shows.</summary>
internal enum Mood { Proud, Wonders, Worried, Strains }

/// <summary>A furry caterpillar with an orange band, a bare face and orange boots.</summary>
internal sealed class FurryCaterpillar(SpringPaints paints, LacedBoot boot, float beat)
{
    /// <summary>The outline of the face, around the middle of the head.</summary>
    public static readonly string Face = Blob(1, (-1.2f, 1.6f), (0.2f, 1.95f), (1.4f, 1.5f), (2.1f, 0.8f), (2.9f, 0.7f), (3, -0.3f), (2.2f, -0.9f),
        (1.4f, -1.6f), (0, -1.95f), (-1.3f, -1.5f), (-1.8f, 0));

    /// <summary>The colours of the fur (`Coat`), and of the bristles that are visible on it (`Bristle`).</summary>
    public Material Coat { get; init; } = paints.Fur;
    public Material Bristle { get; init; } = paints.Bristle;

    /// <summary>Adds a body along a curve from its tail to its head. It covers six layers.</summary>
    /// <param name="band">The shares of the length between which the body is orange.</param>
    public void AddBody(SceneObject part, int layer, float ruffle, (float From, float To) band, params Vector3[] spine)
    {
        var fur = new Fur(ruffle, spine);
        AddFur(part, layer, fur, Coat, Bristle, 0, band.To > 0 ? band.From : 1);
        if (band.To <= 0) return;
        AddFur(part, layer + 2, fur, paints.Boot, paints.ShadedBoot, band.From, band.To);
        AddFur(part, layer + 4, fur, Coat, Bristle, band.To, 1);
    }

    /// <summary>Adds a head with a ruff of fur. It covers eight layers.</summary>
    /// <param name="ruffle">0 if the ruff lies flat, and 1 if it stands on end.</param>
    public void AddHead(SceneObject part, int layer, Mood mood, float ruffle)
    {
        part.DrawAll(layer, Coat, Ruff(ruffle, 1.5f, new(1.6f + 0.9f * ruffle, 0.8f)));
        part.DrawAll(layer + 1, Bristle, Ruff(ruffle, 2.2f, new(0.8f + 0.5f * ruffle, 0.18f)));
        AddSmoothHead(part, layer + 2, mood);
    }

    /// <summary>Adds a round head that looks to the right, about 5 units wide. Its origin is its middle. It covers six layers.</summary>
    public void AddSmoothHead(SceneObject part, int layer, Mood mood)
    {
        foreach (var x in new[] { -0.9f, 0.2f })
        {
            var feeler = part.Part("Feeler", new(x, 1.6f, 0)).Sways(0, beat, -1, new(0, 0, 5));
            feeler.DrawCurved(layer, paints.Fur, Ink.Stroke(Curve(new(0, 0, 0.34f), new(0.1f, 1.2f, 0.32f), new(0.6f, 2, 0.3f), new(1.4f, 2.3f, 0.28f))));
            feeler.Draw(layer + 1, paints.Boot, Oval(1.5f, 2.3f, 0.8f, 0.8f));
        }

        part.Draw(layer, Coat, Oval(-0.4f, 0, 4.2f, 4.4f));
        part.DrawCurved(layer + 1, paints.Skin, Face);
        part.Draw(layer + 2, paints.Boot, Oval(3, 0.3f, 1.5f, 1.4f));
        AddEye(part, layer + 3, mood);
    }

    /// <summary>Adds a pair of legs with boots. They step with the beat, and cover 18 layers.</summary>
    /// <param name="hip">The place where the legs begin.</param>
    /// <param name="ground">The height of the ground.</param>
    public void AddPair(SceneObject part, int layer, Vector2 hip, float ground, float size, bool hasBow = false)
    {
        foreach (var isNear in new[] { false, true })
        {
            var x = hip.X + (isNear ? 0 : 1.5f * size);
            var step = part.Part("Leg", new(x, ground + (isNear ? 0 : 0.7f * size), 0)).Floats(isNear ? 0.01 : beat, beat, -1, new(0, 0.5f * size, 0));
            var rim = LacedBoot.Height * size;
            step.Draw(layer, paints.Fur, Ink.Stroke(new(0, rim - 0.4f * size, 2.4f * size), new(0, hip.Y - ground, 3 * size)));
            boot.Add(step.Sized(size, new(0, rim, 0)), layer + 1, hasBow, !isNear);
            layer += 9;
        }
    }

    private static void AddFur(SceneObject part, int layer, Fur fur, Material paint, Material bristle, float from, float to)
    {
        part.DrawAll(layer, paint, fur.Body(from, to));
        part.DrawAll(layer + 1, bristle, fur.Bristles(from, to));
    }

    private void AddEye(SceneObject part, int layer, Mood mood)
    {
        if (mood == Mood.Proud) part.Draw(layer, paints.Fur, Arch(new(1, 0), 0.6f));
        else if (mood == Mood.Strains) part.Draw(layer, paints.Fur, Ink.Stroke(new(0.4f, 0.8f, 0.36f), new(1.5f, 0.1f, 0.12f)));
        else part.Draw(layer, paints.Fur, Oval(1, 0.2f, 0.56f, 0.95f));
        // A raised brow.
        if (mood == Mood.Worried) part.Draw(layer, paints.Fur, Ink.Stroke(new(0.4f, 0.7f, 0.08f), new(1.2f, 1.4f, 0.28f)));
    }

    // Returns the bristles behind the head. They start at a distance from its middle. The size is their length and their width.
    private static IEnumerable<string> Ruff(float ruffle, float away, Vector2 size)
    {
        const int half = 10;
        for (var i = -half; i <= half; i++)
        {
            var root = new Vector2(-0.4f, 0) + away * Fur.Rotate(new(-1, 0), 12 * i);
            yield return Fur.Blade(root, Fur.Rotate(new(-1, 0), (6 + 6 * ruffle) * i), size.X * (0.85f + 0.3f * Parts.Any(i, 1)), size.Y);
        }
    }

    // Returns a closed eye: the upper part of a circle, with thin ends.
    private static string Arch(Vector2 middle, float radius)
    {
        const int steps = 12;
        return Ink.Stroke([.. Enumerable.Range(0, steps + 1).Select(i => (float)i / steps).Select(share =>
            Around(float.Lerp(155, 25, share), radius) + new Vector3(middle, 0.06f + 0.24f * MathF.Sin(MathF.PI * share)))]);
    }
}
