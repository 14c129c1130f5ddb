using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;

namespace Segno.Tools;

// The pages behind the path, in the order of the song.
internal sealed partial class DespacitoCourse
{
    // The distance between two layers of a page in its units.
    private const float Layer = 0.05f;

    // The height of the horizon on the first and the last page, in units of the page.
    private const float Horizon = 4.6f;

    // The horizontal position of the island on these pages, and its height above the sea.
    private const float Middle = 0.5f, Snout = 0.9f;

    // The beats of the three notes with which the crowd answers.
    private static readonly float[] Word = [0, 0.5f, 1.5f];

    // Adds the page of a phrase. `x` is the horizontal position of its origin on the screen, from -1 to 1.
    private SceneObject Page(int phrase, float x = 0) =>
        CrystalPage.Add(course, Appears(phrase), phrase < course.Song.Phrases.Length ? Appears(phrase + 1) : course.Song.End + 60, paints.Page, new(x, 0));

    private void AddSea(SceneObject page, float level)
    {
        const float foam = 0.16f;
        page.Draw(0, paints.Sea, Band(level, -40));
        page.Draw(5, paints.Light, Band(level + foam / 2, level - foam / 2));
    }

    private static string Band(float top, float bottom) => Ink.Shape(new(-60, top, 0), new(60, top, 0), new(60, bottom, 0), new(-60, bottom, 0));

    // Adds a shape that rises out of the sea. `draw` draws the same shape twice: in the whale's ink and, where the shape is below the sea's surface, in
    // the colour of both inks. The first shape leans forwards, so that it is in front only above the surface. The foam covers the line where they meet.
    private void Overprint(SceneObject page, float level, Action<SceneObject, Material> draw)
    {
        // Degrees by which the first shape leans, and the height above the sea from which the page covers the second one.
        const float lean = 2, covered = 1.4f;
        var place = new Vector3(0, level, -2 * Layer);
        draw(page.Part("Above", place, new(-lean, 0, 0)), paints.Whale);
        draw(page.Part("Below", place), paints.Both);
        // The first shape is slightly nearer, so its edges lie farther from the middle of the screen. Here the page covers the second shape.
        page.Part("Cover", new(0, 0, -2.4f * Layer)).Draw(0, paints.Page, Band(40, level + covered));
    }

    // Adds three arcs that appear with the three notes of the answer and stay until the next half bar. `turn` is the direction of the sound in degrees,
    // counterclockwise from the right.
    private void Sing(SceneObject page, Vector2 place, float turn, float size, Material ink, params ReadOnlySpan<double> times)
    {
        const float first = 1, apart = 0.95f;
        foreach (var time in times)
        {
            var sound = page.Part("Sound", new(place, -12 * Layer), new(0, 0, turn)).Leaves(time + 2 * beat - 0.05, default, Cut);
            sound.Transform.LocalScale = new(size, size, 1);
            foreach (var (i, note) in Word.Index())
                sound.Part("Note", default).Grows(time + note * beat, 0.12f)
                    .Draw(0, ink, WhaleOutlines.Arc(first + apart * i, i == 1 ? 0.5f : 0.28f));
        }
    }

    // The times of the crowd's answers in the second half of some bars.
    private double[] Answers(params int[] bars) => [.. bars.Select(bar => course.Bar(bar + 0.5))];

    // The man stands on a tiny island and calls. The answer comes from below.
    private void StandOnTheIsland()
    {
        var page = Page(1);
        AddSea(page, Horizon);
        AddIsland(page);
        Caller.Draw(page.Part("Man", new(Middle, Horizon + Snout - 0.1f, -6 * Layer)), 0.8f, paints.Ink);
        Sing(page, new(Middle, Horizon), -90, 2.6f, paints.Light, [course.Bar(1), .. Answers(1, 2)]);
    }

    // Adds the tip of the whale's snout, which looks like an island.
    private void AddIsland(SceneObject page) => page.Part("Island", new(Middle, Horizon + Snout, Layer / 2)).Draw(0, paints.Whale, WhaleOutlines.Body);

    // The tail rises out of the sea with each answer, until it is wider than the page.
    private void RaiseTheTail()
    {
        const float level = -4, size = 0.7f;
        var page = Page(2);
        AddSea(page, level);
        var answers = Answers(3, 4, 6);
        Overprint(page, level, (part, ink) =>
        {
            var tail = part.Part("Tail", new(1.8f, -1, 0)).Steps(new(0, 3, 0), answers).Part("Size", default)
                .Sways(course.Phrase(2), 2 * beat, 8, new(0, 0, 3));
            tail.Transform.LocalScale = new(size, size, 1);
            tail.Draw(0, ink, WhaleOutlines.Tail);
            tail.Draw(0, ink, Ink.Shape(new(-1.24f, -4.2f, 0), new(1.24f, -4.2f, 0), new(1.46f, -6, 0), new(2.6f, -30, 0), new(-2.6f, -30, 0),
                new(-1.46f, -6, 0)));
        });
        Caller.Draw(page.Part("Boat", new(-4.3f, level + 0.3f, -6 * Layer)), 0.6f, paints.Ink, paints.Ink);
    }

    // The whale swims through the page below the path, from its head to its tail.
    private void SwimBelow()
    {
        const float size = 1.5f;
        var (page, from) = (Page(3), course.Phrase(3));
        var whale = page.Part("Way", default, new(0, 0, -22)).Part("Whale", new(0, 5, -Layer))
            .Floats(from, (float)(course.Phrase(4) - from), 1, new(0, 19, 0), Ease.Linear).Part("Size", default);
        whale.Transform.LocalScale = new(size, size, 1);
        whale.Draw(0, paints.Whale, WhaleOutlines.Back);
        foreach (var side in new[] { -1, 1 })
        {
            var shoulder = whale.Part("Shoulder", new(2 * side, -5, 0)).Sways(from, 2 * beat, 8, new(0, 0, 6 * side));
            DrawFlipper(shoulder.Part("Place", new(-2 * side, 4.4f, 0)), side, paints.Whale);
            whale.Draw(1, paints.Page, Ink.Stroke(Ink.Round(new(0.12f * side, -3.5f, 0.05f), new(0.26f * side, -3.9f, 0.18f), new(0.2f * side, -4.5f, 0.05f))));
            whale.Draw(1, paints.Page, Ink.Stroke(Ink.Round(new(0.4f * side, -0.8f, 0.02f), new(1.1f * side, -2.2f, 0.12f), new(1.75f * side, -4.2f, 0.1f),
                new(1.7f * side, -5, 0.02f))));
        }

        // The tail pushes the boat aside.
        var boat = page.Part("Boat", new(-3.8f, 7.6f, -6 * Layer)).Floats(course.Bar(10), beat, 1, new(8, -4.6f, 0), Ease.OutCubic);
        Caller.Draw(boat, 0.6f, paints.Ink, paints.Light);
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
            head.Draw(2, paints.Page, Ink.Stroke(Ink.Round(new(-0.8f + 0.8f * i, 5 - 0.7f * i, 0.05f), new(-1.3f + 0.85f * i, 0, 0.26f),
                new(-2.1f + 0.95f * i, -6, 0.26f), new(-2.4f + i, -14, 0.26f))));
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

    // At night the whale swims away. The man sings the three notes himself, and nobody answers.
    private void FallSilent()
    {
        const float size = 1.3f;
        var (page, from, silence) = (Page(5), course.Phrase(5), course.Bar(17));
        var whale = page.Part("Whale", new(8, -2, -Layer)).Floats(from, (float)(silence - from), 1, new(-15, -3, 0), Ease.InOutSine)
            .Steps(new(-40, 0, 0), silence - 0.3).Part("Size", default, new(0, 0, 8));
        whale.Transform.LocalScale = new(size, size, 1);
        whale.Draw(0, paints.Whale, WhaleOutlines.Side);
        whale.Draw(1, paints.Light, Oval(-5.4f, 0.2f, 0.4f, 0.4f));
        whale.Part("Shoulder", new(-3, -1.6f, 0)).Sways(from, 2 * beat, 5, new(0, 0, 8)).Draw(0, paints.Whale, WhaleOutlines.Fin);
        Caller.Draw(page.Part("Boat", new(3.4f, 6.4f, -6 * Layer)), -0.6f, paints.Light, paints.Light);
        Sing(page, new(3, 7), 180, 2.4f, paints.Light, silence, course.Bar(18));
    }

    // The crowd sings the tune: the whale leaps out of the sea, higher with each bar.
    private void Leap()
    {
        const float level = -3.4f;
        var (page, from) = (Page(6), course.Phrase(6));
        AddSea(page, level);
        Overprint(page, level, (part, ink) =>
        {
            var whale = part.Part("Leap", new(5.4f, -4, 0)).Steps(new(-1.5f, 3, 0), course.Bar(20), course.Bar(21)).Part("Falls", default)
                .Ticks(course.Bar(22), 4 * beat, 1, new(0, 0, 40), Ease.InOutSine).Part("Whale", default, new(0, 0, -62));
            whale.Draw(0, ink, WhaleOutlines.Side);
            whale.Part("Shoulder", new(-3, -1.6f, 0)).Sways(from, beat, 16, new(0, 0, 8)).Draw(0, ink, WhaleOutlines.Fin);
            foreach (var furrow in WhaleOutlines.Furrows) whale.Draw(1, paints.Light, furrow);
            whale.Draw(1, paints.Light, Oval(-5.4f, 0.2f, 0.8f, 0.8f));
            whale.Draw(2, paints.Ink, Oval(-5.5f, 0.2f, 0.44f, 0.44f));
        });
        // The whale throws the boat up.
        var boat = page.Part("Boat", new(4, 2.2f, -6 * Layer)).Steps(new(0, 2.8f, 0), course.Bar(20), course.Bar(21)).Part("Falls", default)
            .Floats(course.Bar(22), 4 * beat, 1, new(0, -2.4f, 0), Ease.InQuad).Part("Rocks", default).Sways(from, beat, 16, new(0, 0, 12));
        Caller.Draw(boat, -0.6f, paints.Ink, paints.Ink);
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
            course.Wear(paints.Choir(bar % 2 == 0), course.Bar(bar) - Cut, Cut);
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

    // The first page again. With each of the notes, the whale comes nearer from below. On the last one it lifts the man: the island is its snout.
    private void ShowTheWhale()
    {
        const float lift = 1;
        var (page, from, end) = (Page(8), course.Phrase(8), course.Song.End);
        course.Wear(paints.Finish, end, Cut);
        LetGo(page, end + beat);
        double[] notes = [.. Word.Concat(Word.Select(static note => note + 2)).Select(note => from + note * beat)];
        AddSea(page, Horizon);
        AddIsland(page);
        Overprint(page, Horizon, (part, ink) =>
        {
            var whale = part.Part("Whale", new(Middle, -16, 0)).Steps(new(0, 2.6f, 0), notes).Steps(new(0, Snout + lift + 0.4f, 0), end);
            DrawFace(whale, ink, end);
            foreach (var side in new[] { -1, 1 }) DrawFlipper(whale, side, ink);
        });
        Caller.Draw(page.Part("Man", new(Middle, Horizon + Snout - 0.1f, -6 * Layer)).Steps(new(0, lift, 0), end), 0.8f, paints.Ink);
    }

    // Stops moving a page with the camera at `time`. When the results appear, the page then moves aside with the path.
    private void LetGo(SceneObject page, double time)
    {
        // The camera then moves back, so it must see farther.
        const float far = 180;
        course.Put(Moods.Fog(time - Cut, far, far + 1, Cut), course.On(course.Song.End));
        var screen = page.FindAbove<Foreground>()!;
        var change = course.Root.Part("Lets go", default).Add<TimeAnimator>(change => change.TriggerTime = (float)time);
        change.OnTriggered.Wire(screen, nameof(screen.IsEnabled), false);
        change.OnReseted.Wire(screen, nameof(screen.IsEnabled), true);
    }

    // Draws the right flipper (`side` 1) or the left one (-1).
    private static void DrawFlipper(SceneObject whale, int side, Material ink)
    {
        var flipper = whale.Part("Flipper", default);
        flipper.Transform.LocalScale = new(side, 1, 1);
        flipper.Draw(0, ink, WhaleOutlines.Flipper);
    }

    // Draws the whale from the front. It opens its mouth at the time `sings`.
    private void DrawFace(SceneObject whale, Material ink, double sings)
    {
        whale.Draw(0, ink, WhaleOutlines.Body);
        foreach (var side in new[] { -1, 1 })
        {
            whale.Draw(1, paints.Light, Oval(2 * side, -2.9f, 0.9f, 0.9f));
            whale.Draw(2, paints.Ink, Oval(2 * side, -2.75f, 0.48f, 0.48f));
        }

        whale.Part("Mouth", new(0.1f, -5.7f, -Layer)).Grows(sings, 0.3f).Draw(0, paints.Ink, Oval(0, 0, 3.9f, 5.8f));
    }
}
