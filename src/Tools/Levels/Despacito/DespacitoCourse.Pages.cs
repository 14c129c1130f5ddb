using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages behind the path, in the order of the song.
internal sealed partial class DespacitoCourse
{
    // The distance between two layers of a page in its units.
    private const float Layer = 0.05f;

    // The beats of the three notes with which the crowd answers.
    private static readonly float[] Word = [0, 0.5f, 1.5f];

    // Adds the page of a phrase. `x` is the horizontal position of its origin on the screen, from -1 to 1.
    private SceneObject Page(int phrase, float x = 0) =>
        course.AddPage(Appears(phrase), Appears(phrase + 1), paints.Page, new(x, 0));

    // Adds three arcs that appear with the three notes of the answer and stay until the next half bar. `turn` is the direction of the sound in degrees,
    // counterclockwise from the right.
    private void Sing(SceneObject page, Vector2 place, float turn, float size, Material ink, params ReadOnlySpan<double> times)
    {
        const float first = 1, apart = 0.95f;
        foreach (var time in times)
        {
            var sound = page.Part("Sound", new(place, -12 * Layer), new(0, 0, turn)).Leaves(time + 2 * beat - 0.05, default, Pages.Cut);
            sound.Transform.LocalScale = new(size, size, 1);
            foreach (var (i, note) in Word.Index())
                sound.Part("Note", default).Grows(time + note * beat, 0.12f)
                    .Draw(0, ink, WhaleOutlines.Arc(first + apart * i, i == 1 ? 0.5f : 0.28f));
        }
    }

    // The times of the crowd's answers in the second half of some bars.
    private double[] Answers(params int[] bars) => [.. bars.Select(bar => course.Bar(bar + 0.5))];

    // The whale comes up from the deep below the path. In each bar of the long line it grows, until it is larger than the page.
    private void SwimBelow()
    {
        const float size = 0.26f, grows = 1.5f;
        var (page, from) = (Page(3), course.Phrase(3));
        var whale = page.Part("Whale", new(0, -1, -Layer), new(0, 0, -12)).Scales(new(grows), [course.Bar(8), course.Bar(9), course.Bar(10), .. Answers(10)])
            .Part("Sways", default).Sways(from, 2 * beat, 8, new(0, 0, 5)).Part("Size", default);
        whale.Transform.LocalScale = new(size, size, 1);
        whale.Draw(0, paints.Whale, WhaleOutlines.Back);
        foreach (var side in new[] { -1, 1 })
            whale.Draw(1, paints.Page, Ink.Stroke(Ink.Round(new(0.1f * side, 6.2f, 0.02f), new(0.26f * side, 5.9f, 0.14f), new(0.2f * side, 5.4f, 0.02f))));
        Caller.Draw(page.Part("Boat", new(-3.8f, 7.4f, -6 * Layer)), 0.6f, paints.Ink, paints.Light);
    }

    // The man tries it high, low and fast. With each answer, the whale's head rises farther beside him, and its eye follows him.
    private void LookAtTheCaller()
    {
        const float rise = 2;
        var (page, from) = (Page(4, 0.5f), course.Phrase(4));
        var answers = Answers(11, 12, 13);
        var head = page.Part("Head", new(0, -rise * answers.Length, 0)).Steps(new(0, rise, 0), answers);
        head.Draw(1, paints.Whale, WhaleOutlines.Closed((0.6f, 8), (-1, 6.4f), (-1.9f, 3), (-2.8f, -2), (-3.4f, -8), (-3.6f, -18), (12, -20), (17, -8),
            (16, 2), (10, 7.6f), (4, 9)));
        for (var i = 0; i < 4; i++)
            head.Draw(2, paints.Page, Ink.Stroke(Ink.Round(new(-1.5f + 0.8f * i, 3 - 0.9f * i, 0.05f), new(-1.7f + 0.85f * i, -1, 0.26f),
                new(-2.1f + 0.95f * i, -6, 0.26f), new(-2.4f + i, -14, 0.26f))));
        head.Draw(2, paints.Page, Ink.Stroke(Ink.Round(new(-1.1f, 6.6f, 0.1f), new(-0.7f, 4.4f, 0.3f), new(0.3f, 2.6f, 0.3f), new(2, 1.8f, 0.3f), new(4, 2.2f, 0.1f))));
        head.Draw(3, paints.Light, Oval(1.7f, 4.6f, 1.5f, 1.5f));
        var pupil = head.Part("Pupil", new(1.45f, 4.6f, -4 * Layer)).Floats(from, beat, 2, new(0, 0.3f, 0))
            .Part("Down", default).Floats(course.Bar(12), beat, 2, new(0, -0.3f, 0));
        pupil.Draw(0, paints.Ink, Oval(0, 0, 0.8f, 0.8f));
        var man = page.Part("Boat", new(-6.9f, 5, -6 * Layer)).Floats(from, beat, 2, new(0, 3, 0), Ease.OutQuad)
            .Part("Low", default).Floats(course.Bar(12), beat, 2, new(0, -2, 0), Ease.OutQuad)
            .Part("Fast", default).Floats(course.Bar(13), beat / 4, 8, new(0, 1, 0));
        Caller.Draw(man, 0.6f, paints.Light, paints.Light);
        Sing(head, new(-0.6f, 5), 180, 1.1f, paints.Light, [.. answers, .. Answers(14)]);
    }

    // Everybody sings: one face is half a whale and half a man. Each bar tilts the face and swaps the two colours.
    private void SingTogether()
    {
        const float mouth = -0.6f;
        var from = course.Phrase(7);
        var page = Page(7).Part("Face", default);
        foreach (var (bar, turn) in new[] { (24, 9), (25, -18), (26, 9) })
        {
            page = page.Part("Tilts", default).Ticks(course.Bar(bar), 0.3f, 1, new(0, 0, turn), Ease.OutCubic);
            course.Wear(paints.Choir(bar % 2 == 0), course.Bar(bar) - Pages.Cut, Pages.Cut);
        }

        page.Draw(0, paints.Whale, Ink.Shape(new(0, 30, 0), new(60, 30, 0), new(60, -30, 0), new(0, -30, 0)));

        Half(1, paints.Whale, new(0, 9.2f, 0), new(-1.5f, 8.7f, 0), new(-3, 6.9f, 0), new(-4.2f, 4, 0), new(-4.6f, 0.6f, 0), new(-4.2f, -5, 0),
            new(-3.2f, -14, 0));
        page.Draw(1, paints.Whale, WhaleOutlines.Closed((-3.6f, 0.4f), (-5.4f, -1.4f), (-8.4f, -4), (-10.6f, -8), (-10.2f, -8.8f), (-8, -7), (-5.6f, -5.4f),
            (-3.6f, -5)));
        page.Draw(2, paints.Page, Oval(-3.1f, 3.6f, 1.2f, 1.2f));
        for (var i = 0; i < 4; i++)
            page.Draw(2, paints.Page, Ink.Stroke(Ink.Round(new(-0.5f - 0.9f * i, -3.6f + 0.5f * i, 0.05f), new(-0.5f - 0.85f * i, -6, 0.3f),
                new(-0.4f - 0.7f * i, -12, 0.3f))));

        Half(1, paints.Page, new(0, 7, 0), new(3.4f, 7, 0), new(3.7f, 4, 0), new(3.5f, 0.6f, 0), new(2.4f, -3, 0), new(1.8f, -4.6f, 0), new(1.9f, -6.4f, 0),
            new(4.4f, -7.6f, 0), new(7, -9, 0), new(7.8f, -14, 0));
        page.Draw(1, paints.Page, Oval(3.8f, 2.6f, 1.8f, 1.8f));
        page.Draw(3, paints.Page, Ink.Shape(new(0, 6.6f, 0), new(5.4f, 6.6f, 0), new(5.4f, 7.3f, 0), new(3.4f, 7.3f, 0), new(3.2f, 9.4f, 0), new(0, 9.4f, 0)));
        page.Draw(4, paints.Whale, Ink.Shape(new(0, 7.3f, 0), new(3.4f, 7.3f, 0), new(3.35f, 7.9f, 0), new(0, 7.9f, 0)));
        page.Draw(2, paints.Whale, Oval(2, 3.6f, 1.2f, 1.2f));

        foreach (var (side, ink) in new[] { (-1, paints.Page), (1, paints.Whale) })
            page.Part("Mouth", new(0, mouth, -4 * Layer)).Beats(from, beat, 16, new(1, 1.25f, 1))
                .Draw(0, ink, HalfOval(1.9f * side, 2.2f));

        static string HalfOval(float width, float height) => Ink.Shape(Enumerable.Range(0, 25)
            .Select(static i => MathF.SinCos(MathF.PI * i / 24)).Select(way => new Vector2(width * way.Sin, height * way.Cos)));

        // Draws one half of the face. The other edge is the middle of the page.
        void Half(int layer, Material ink, params ReadOnlySpan<Vector3> edge)
        {
            var curve = Ink.Round(edge);
            page.Draw(layer, ink, Ink.Shape([.. curve, curve[^1] with { X = 0 }]));
        }
    }
}
