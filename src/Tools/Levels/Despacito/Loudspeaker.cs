using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Draws the loudspeaker.</summary>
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

    /// <summary>Draws the loudspeaker asleep: a lid covers its cone. Its socket, at an angle in degrees, is empty. It needs 4 layers.</summary>
    public static void AddSleepingLoudspeaker(this SceneObject part, DespacitoPaints paints, int layer, float radius, float socket)
    {
        AddFrame(part, paints, layer, radius);
        part.AddLid(paints, layer + 1, 0.82f * radius);
        var holes = part.Part("Socket", Around(socket, radius), new(0, 0, socket - 90));
        holes.DrawCurved(layer + 2, paints.Cream, Blob(1, (-1, -0.5f), (-0.9f, 0.6f), (0, 0.85f), (0.9f, 0.6f), (1, -0.5f), (0, -0.7f)));
        foreach (var side in Pages.Sides) holes.Draw(layer + 3, paints.Ink, Box(0.32f * side - 0.14f, 0.32f * side + 0.14f, -0.35f, 0.4f));
    }

    private static void AddFrame(SceneObject part, DespacitoPaints paints, int layer, float radius)
    {
        part.DrawCurved(layer, paints.Cream, Round(radius));
        part.DrawAll(layer + 1, paints.Ink, Enumerable.Range(0, Screws).Select(i => Around(360 * (i + 0.5f) / Screws, 0.9f * radius))
            .Select(place => Thin(Oval(place.X, place.Y, 0.09f * radius, 0.09f * radius))));
    }

    private static string Round(float radius) => Oval(0, 0, 2 * radius, 2 * radius);
}
