using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A cuckoo with a barred breast and a long tail.</summary>
internal sealed class Cuckoo(SpringPaints paints)
{
    // The outlines of a bird that flies upwards, seen from above.
    private static readonly string[] Wings = [.. Pages.Sides.Select(static side => Blob(side, (0, 1.7f), (1.4f, 2.1f), (2.7f, 2), (4.2f, 0.6f), (5.2f, -1.6f),
        (3.8f, -0.7f), (2.6f, -0.5f), (1.4f, -0.9f), (0, -0.8f)))];
    private static readonly string Back = Ink.Stroke(Curve(new(0, 2.8f, 0.7f), new(0, 2, 1.4f), new(0, 0.4f, 1.8f), new(0, -1.6f, 1), new(0, -5, 1.5f)));

    /// <summary>Adds a bird that sits and looks to the right. The origin is between its feet, and it is 6 units high. It covers ten layers.</summary>
    /// <param name="tail">The angle of the tail in degrees. With 0, it hangs down to the left.</param>
    public void AddSitting(SceneObject part, int layer, bool sings = false, float tail = 0)
    {
        AddTail(part.Part("Tail", new(-1.6f, 1.6f, 0), new(0, 0, 30 - tail)), layer);
        part.DrawAll(layer, paints.Yellow, [Ink.Stroke(new(0.2f, 0.8f, 0.2f), new(0.3f, -0.1f, 0.2f), new(0.9f, -0.2f, 0.16f)),
            Ink.Stroke(new(1, 0.8f, 0.2f), new(1.1f, -0.1f, 0.2f), new(1.7f, -0.2f, 0.16f))]);
        part.DrawCurved(layer + 2, paints.Snow, Blob(1, (0.2f, 3.9f), (2.5f, 3.6f), (2.6f, 2.2f), (1.8f, 0.9f), (0.2f, 0.4f), (-1.6f, 0.8f), (-2, 2)));
        part.DrawAll(layer + 3, paints.Wing, Enumerable.Range(0, 5).Select(static i => Thin(Ink.Stroke(Curve(new(-0.6f, 0.95f + 0.52f * i, 0.05f),
            new(1.1f + 0.1f * i, 0.9f + 0.5f * i, 0.22f), new(1.72f + 0.17f * i - 0.02f * i * i, 1.3f + 0.46f * i, 0.1f))))));
        part.DrawCurved(layer + 4, paints.Feather, Blob(1, (2.8f, 4.8f), (2.3f, 5.7f), (1.2f, 6), (0.1f, 5.4f), (-0.6f, 4), (-1.7f, 2.7f), (-2.5f, 1.5f),
            (-1.4f, 1.8f), (0.4f, 3.2f), (2.2f, 3.7f)));
        part.DrawCurved(layer + 5, paints.Wing, Blob(1, (0.3f, 3.9f), (0.7f, 2.7f), (-0.2f, 1.5f), (-2.2f, 0.6f), (-4.3f, -0.3f), (-3, 1.4f), (-1.4f, 3.3f)));
        AddHeadMarks(part.Part("Head", new(1.5f, 4.9f, 0)), layer + 6, sings);
    }

    /// <summary>Adds a bird that flies to the right. Its origin is the middle of its body. It covers ten layers.</summary>
    public void AddFlying(SceneObject part, int layer, double[] notes)
    {
        AddTail(part.Part("Tail", new(-2.2f, 0, 0), new(0, 0, 6)), layer + 2);
        AddWing(part.Part("Far wing", new(0.2f, 0.5f, 0), new(0, 0, -22)), layer, notes, paints.Feather);
        part.DrawCurved(layer + 4, paints.Snow, Blob(1, (2.4f, 0.6f), (1.9f, -0.8f), (0.2f, -1.4f), (-1.8f, -0.9f), (-2.8f, 0), (0, 0.8f)));
        part.DrawAll(layer + 5, paints.Wing, Enumerable.Range(0, 3).Select(static i => Thin(Ink.Stroke(Curve(new(-1.9f + 0.5f * i, -0.3f - 0.3f * i, 0.04f),
            new(0.1f, -0.42f - 0.34f * i, 0.2f), new(1.9f - 0.35f * i, -0.2f - 0.34f * i, 0.04f))))));
        part.DrawCurved(layer + 6, paints.Feather, Blob(1, (3.5f, 0.9f), (3.1f, 1.8f), (2, 2), (0.6f, 1.3f), (-1.4f, 0.9f), (-3, 0.3f), (-1.6f, -0.1f),
            (0.6f, -0.1f), (2.3f, -0.1f)));
        AddWing(part.Part("Near wing", new(-0.4f, 0.5f, 0), new(0, 0, 14)), layer + 7, notes, paints.Wing);
        AddHeadMarks(part.Part("Head", new(2.3f, 1, 0)), layer + 8, false);
    }

    /// <summary>Adds a bird that flies upwards, seen from above. Its origin is its back, and its wings span 10 units. It covers three layers.</summary>
    public void AddAbove(SceneObject part, int layer)
    {
        part.DrawAll(layer, paints.Wing, Wings);
        part.DrawCurved(layer + 1, paints.Feather, Back);
        part.DrawAll(layer + 2, paints.Yellow, [Ink.Stroke(new(0, 2.7f, 0.5f), new(0, 3.7f, 0.04f))]);
    }

    /// <summary>Adds the pale image of a bird that flies upwards. It covers one layer.</summary>
    public void AddImage(SceneObject part, int layer) => part.DrawAll(layer, paints.Shade, [.. Wings, Thin(Back)]);

    /// <summary>Adds a head and a breast from the front. The origin is between the eyes. It covers six layers.</summary>
    public void AddFront(SceneObject part, int layer, bool sings = false)
    {
        part.DrawCurved(layer, paints.Feather, Blob(1, (0, 1.7f), (1.5f, 1.2f), (2, -0.2f), (2.2f, -2), (2.6f, -4.4f), (0, -5), (-2.6f, -4.4f), (-2.2f, -2),
            (-2, -0.2f), (-1.5f, 1.2f)));
        part.DrawCurved(layer + 1, paints.Snow, Blob(1, (0, -1.6f), (1.4f, -2), (1.9f, -4), (0, -4.9f), (-1.9f, -4), (-1.4f, -2)));
        part.DrawAll(layer + 2, paints.Wing, Enumerable.Range(0, 3).Select(static i => Thin(Ink.Stroke(Curve(new(-1.2f - 0.2f * i, -2.4f - 0.7f * i, 0.06f),
            new(0, -2.7f - 0.7f * i, 0.26f), new(1.2f + 0.2f * i, -2.4f - 0.7f * i, 0.06f))))));
        foreach (var side in Pages.Sides)
        {
            part.Draw(layer + 2, paints.Yellow, Oval(0.95f * side, 0.1f, 1.2f, 1.2f));
            part.Draw(layer + 3, paints.Coal, Oval(0.85f * side, 0.1f, 0.6f, 0.7f));
        }

        if (sings) AddGape(part.Sized(0.8f, new(0, -1, 0)), layer + 4);
        else part.DrawCurved(layer + 4, paints.Yellow, Blob(1, (0, -0.3f), (0.5f, -0.7f), (0, -1.7f), (-0.5f, -0.7f)));
    }

    /// <summary>Adds a round chick from the front, 5 units high. Its origin is its middle. It covers eight layers.</summary>
    public void AddChick(SceneObject part, int layer, bool calls, bool flies = false)
    {
        foreach (var side in Pages.Sides)
            part.DrawAll(layer, paints.Wing, Enumerable.Range(0, 3).Select(i => Thin(Ink.Stroke(Curve(new(1.4f * side, 0.2f - 0.3f * i, 0.9f),
                new((flies ? 3.2f : 2.4f) * side, (flies ? 1.6f : -0.6f) - 0.6f * i, 0.9f),
                    new((flies ? 4.6f - 0.4f * i : 2.6f) * side, (flies ? 2.8f - 1.2f * i : -1.5f - 0.3f * i), 0.1f))))));
        part.DrawAll(layer + 1, paints.Feather, [Ink.Shape(DryBrush.Ball(0, 0, 4.6f, 4.8f)), .. Enumerable.Range(-1, 3).Select(static i =>
            Ink.Stroke(new(0.3f * i, 2, 0.5f), new(0.7f * i, 3.3f - 0.3f * i * i, 0.06f)))]);
        part.DrawCurved(layer + 2, paints.Snow, Blob(1, (0, -0.7f), (1.3f, -0.9f), (1.6f, -1.7f), (0, -2.3f), (-1.6f, -1.7f), (-1.3f, -0.9f)));
        foreach (var side in Pages.Sides)
        {
            part.Draw(layer + 3, paints.Yellow, Oval(1.15f * side, 0.9f, 1.2f, 1.2f));
            part.Draw(layer + 4, paints.Coal, Oval(1.05f * side, 0.95f, 0.66f, 0.74f));
        }

        if (calls) AddGape(part, layer + 5);
    }

    // Adds an open beak from the front. Its origin is its middle.
    private void AddGape(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Yellow, Blob(1, (0, 1.3f), (1.1f, 0), (0, -1.3f), (-1.1f, 0)));
        part.DrawCurved(layer + 1, paints.Pink, Blob(1, (0, 0.8f), (0.65f, 0), (0, -0.8f), (-0.65f, 0)));
    }

    // Adds the eye and the beak. The origin is the middle of the head.
    private void AddHeadMarks(SceneObject part, int layer, bool sings)
    {
        if (sings)
        {
            part.Draw(layer, paints.Yellow, new(0.9f, 0.5f), new(3.1f, 1.6f), new(1.3f, -0.1f));
            part.Draw(layer, paints.Yellow, new(1, 0.1f), new(2.7f, -1), new(0.9f, -0.6f));
        }
        else part.DrawCurved(layer, paints.Yellow, Blob(1, (1, 0.4f), (2.1f, 0.2f), (2.9f, -0.4f), (2, -0.4f), (1, -0.4f)));
        part.Draw(layer + 1, paints.Yellow, Oval(0.45f, 0.2f, 1, 1));
        part.Draw(layer + 2, paints.Coal, Oval(0.58f, 0.2f, 0.5f, 0.56f));
        part.DrawCurved(layer + 3, paints.Wing, Ink.Stroke(new(-0.2f, 0.85f, 0.1f), new(0.5f, 0.72f, 0.3f), new(1.15f, 0.4f, 0.1f)));
    }

    // Adds a long tail that points to the left, with white spots.
    private void AddTail(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Wing, Ink.Stroke(Curve(new(0.6f, 0, 1), new(-2, 0, 1.3f), new(-4.4f, 0, 1.7f), new(-5, 0, 1.1f))));
        part.DrawAll(layer + 1, paints.Snow, new[] { -1.6f, -2.7f, -3.8f }.SelectMany(static x => Pages.Sides.Select(side =>
            Oval(x, 0.36f * side, 0.5f, 0.24f))).Append(Oval(-4.8f, 0, 0.3f, 1)));
    }

    // Adds a raised wing with six long feathers.
    private static void AddWing(SceneObject part, int layer, double[] notes, Material paint)
    {
        var wing = part.Part("Beats", default).Answers(PlayedNote.At(notes), static beat => (beat.turn, beat.release) = (new(0, 0, -24), 0.4f));
        wing.DrawAll(layer, paint, Enumerable.Range(0, 6).Select(static i => Thin(Ink.Stroke(Curve(new(0.3f - 0.3f * i, 0, 1.1f),
            new(-0.2f - 0.62f * i, 3.4f - 0.3f * i, 1.15f), new(-1.4f - 0.95f * i, 6.6f - 0.92f * i, 0.3f))))));
    }
}
