using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Draws the loudspeaker from the front, from behind and from the side.</summary>
internal static class Loudspeaker
{
    private const int Screws = 8;

    /// <summary>Draws the front. Its cone moves when the given notes are played. It needs 6 layers.</summary>
    public static void AddLoudspeaker(this SceneObject part, DespacitoPaints paints, int layer, float radius, IReadOnlyList<PlayedNote> notes)
    {
        AddFrame(part, paints, layer, radius);
        part.DrawCurved(layer + 1, paints.Ink, Round(0.8f * radius));
        var cone = part.Part("Cone", default)
            .Answers(notes, static shake => (shake.stretch, shake.attack, shake.release) = (new(1.07f, 1.07f, 1), 0.05f, 0.35f));
        cone.DrawCurved(layer + 2, paints.Coral, Round(0.72f * radius));
        cone.DrawCurved(layer + 3, paints.Ink, Round(0.6f * radius));
        cone.DrawCurved(layer + 4, paints.DeepGreen, Round(0.47f * radius));
        cone.Part("Dome", default).Answers(notes, static shake => (shake.stretch, shake.attack, shake.release) = (new(1.2f, 1.2f, 1), 0.08f, 0.3f))
            .DrawCurved(layer + 5, paints.Ink, Round(0.27f * radius));
    }

    /// <summary>Draws the back: a magnet on a frame with holes, through which the cone is visible. It needs 4 layers.</summary>
    public static void AddBackOfLoudspeaker(this SceneObject part, DespacitoPaints paints, int layer, float radius)
    {
        const int holes = 5;
        AddFrame(part, paints, layer, radius);
        for (var i = 0; i < holes; i++)
        {
            var angles = new Vector2(64, 116) + new Vector2(360f / holes * i);
            part.DrawCurved(layer + 1, paints.Ink, Ink.Stroke(Spiral(angles, new(0.64f * radius), new(0.3f * radius))));
            part.DrawCurved(layer + 2, paints.Coral, Ink.Stroke(Spiral(angles + new Vector2(5, -5), new(0.68f * radius), new(0.12f * radius))));
        }

        part.DrawCurved(layer + 2, paints.Ink, Round(0.47f * radius));
        part.DrawCurved(layer + 3, paints.Sea, Round(0.37f * radius));
    }

    /// <summary>Draws the loudspeaker from the side. It opens upwards, and the middle of its edge is at the origin. It needs 4 layers.</summary>
    public static void AddSideOfLoudspeaker(this SceneObject part, DespacitoPaints paints, int layer, float radius)
    {
        foreach (var (i, (wide, from, to, paint)) in new[]
        {
            (0.3f, -1.12f, -0.9f, paints.Cream), (0.5f, -1.36f, -1.06f, paints.DeepGreen), (0.44f, -1.5f, -1.36f, paints.Ink),
        }.Index())
            part.Draw(layer + i, paint, Box(-wide * radius, wide * radius, from * radius, to * radius));
        part.Draw(layer + 1, paints.Coral, Ink.Shape(Twofold([.. Curve(new(0.34f * radius, -0.98f * radius, 0), new(0.46f * radius, -0.7f * radius, 0),
            new(0.68f * radius, -0.38f * radius, 0), new(0.92f * radius, -0.1f * radius, 0)), new(0, -0.1f * radius, 0)])));
        foreach (var (half, height) in new[] { (0.64f, -0.3f), (0.48f, -0.5f), (0.36f, -0.7f) })
            part.Draw(layer + 2, paints.CoralShade, Box(-half * radius, half * radius, (height - 0.04f) * radius, (height + 0.04f) * radius));
        part.Draw(layer + 3, paints.Cream, Box(-radius, radius, -0.18f * radius, 0.02f * radius));
    }

    private static void AddFrame(SceneObject part, DespacitoPaints paints, int layer, float radius)
    {
        part.DrawCurved(layer, paints.Cream, Round(radius));
        part.DrawAll(layer + 1, paints.Ink, Enumerable.Range(0, Screws).Select(i => Around(360 * (i + 0.5f) / Screws, 0.9f * radius))
            .Select(place => Thin(Oval(place.X, place.Y, 0.09f * radius, 0.09f * radius))));
    }

    private static string Round(float radius) => Oval(0, 0, 2 * radius, 2 * radius);
}
