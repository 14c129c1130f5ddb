using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Drawings of the pig's eye. It has a painted lid and long lashes.</summary>
internal sealed class PigEye(PigPaint paints)
{
    private const int Layer = 26;

    /// <summary>Draws an eye that is about 1.4 units wide around the origin. The snout is on the right side.</summary>
    /// <param name="gaze">The direction in which the eye looks. Its length is 1 at most.</param>
    public void Add(SceneObject eye, PigLook look, Vector2 gaze)
    {
        if (look is PigLook.Closed)
        {
            // The lid is a half moon with its round side down.
            eye.Draw(Layer, paints.Leaf, Cap(0.78f, 0.62f, 180, 360));
            eye.DrawCurved(Layer + 1, paints.Ink,
                Ink.Stroke(Curve(new(-0.86f, 0.05f, 0.1f), new(-0.5f, -0.5f, 0.2f), new(0, -0.68f, 0.24f), new(0.5f, -0.5f, 0.2f), new(0.86f, 0.05f, 0.1f))));
            eye.Paint(Layer + 1, paints.Ink, 0.2f, [new(-0.66f, -0.4f), new(-0.95f, -0.6f), new(-1.1f, -0.95f)],
                [new(-0.25f, -0.6f), new(-0.42f, -0.95f), new(-0.45f, -1.3f)], [new(0.2f, -0.6f), new(0.2f, -1), new(0.3f, -1.3f)]);
            return;
        }

        var isWide = look is PigLook.Wide or PigLook.Glad;
        var size = isWide ? 1.15f : 0.85f;
        eye.Draw(Layer, paints.Ink, Oval(0, 0, 2 * size * 0.88f, 2 * size));
        eye.Draw(Layer + 1, paints.Eye, Oval(0, 0, 2 * size * 0.88f - 0.26f, 2 * size - 0.26f));
        var pupil = isWide ? 0.62f : 0.86f;
        var place = gaze * new Vector2(0.88f * size - 0.13f - pupil / 2, size - 0.13f - pupil / 2);
        eye.Draw(Layer + 2, paints.Ink, Oval(place.X, place.Y, pupil, pupil));
        eye.Draw(Layer + 3, paints.Eye, Oval(place.X + 0.14f, place.Y + 0.16f, 0.22f, 0.22f));
        if (isWide) return;
        eye.Draw(Layer + 4, paints.Leaf, Cap(0.82f, 0.92f, 8, 172));
        eye.DrawCurved(Layer + 5, paints.Ink, Ink.Stroke(new(-0.95f, 0.06f, 0.12f), new(0, 0.12f, 0.2f), new(0.9f, 0.06f, 0.1f)));
        eye.Paint(Layer + 5, paints.Ink, 0.2f, [new(-0.72f, 0.1f), new(-1.15f, 0.22f), new(-1.45f, 0.6f)],
            [new(-0.6f, 0.4f), new(-0.95f, 0.7f), new(-1.05f, 1.1f)]);
    }

    // Returns the part of an oval between two angles.
    private static string Cap(float width, float height, float from, float to) =>
        Ink.Shape(Enumerable.Range(0, 25).Select(i => Around(from + (to - from) * i / 24, 1))
            .Select(corner => new Vector2(width * corner.X, height * corner.Y)));
}
