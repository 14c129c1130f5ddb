using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages on which the bull chases the bug.
internal sealed partial class RaceCourse
{
    // The bull fills the page. The bug stands between its horns. The bull tries to shake it off, and the bug looks down at it.
    private void StandBetweenTheHorns(SceneObject page)
    {
        const float size = 0.365f;
        foreach (var side in sides)
            foreach (var x in new[] { 4.2f, 8.4f, 13.4f }) AddTyre(page.Part("Tyre", new(x * side, 0, 0)), x < 5 ? 2.7f : x < 9 ? 4 : 4.6f, -9.6f, 3.6f);
        page.Draw(0, paints.Dark, Outlines.Box(-40, 40, 0.9f, 2.2f));
        var head = page.Part("Head", new(0, 2.4f, -0.3f)).Ticks(course.Bar(3), course.Beat, 1, new(0, 0, 6)).Ticks(course.Bar(4), course.Beat, 1, new(0, 0, -12));
        var face = Trembles(head, course.Bar(2), 3 * Bar).Sized(size);
        foreach (var eye in face.AddBull(paints.Bull)) eye.Beats(course.Bar(1.5), course.Beat, 1, new(1, 0.12f, 1), Ease.OutBack);
        head.Part("Bug", new(0, 12.2f * size, 0.1f)).Floats(course.Bar(3), course.Beat, 2, new(0, 0.6f, 0), Ease.OutSine).Sized(0.15f)
            .AddBug(paints.Bug, 5, new(0, -1), 12, (course.Bar(2), 1.5f));
    }

    private void AddTyre(SceneObject tyre, float width, float bottom, float top)
    {
        var (half, corner) = (width / 2, 0.7f);
        tyre.Draw(0, paints.Dark, new(-half, bottom + corner), new(-half + corner, bottom), new(half - corner, bottom), new(half, bottom + corner),
            new(half, top - corner), new(half - corner, top), new(corner - half, top), new(-half, top - corner));
        for (var y = bottom + 1; y < top - 1.4f; y += 1.5f)
            foreach (var side in sides) tyre.Draw(1, paints.Dusk, new(0.16f * side, y), new(half * side, y + 0.9f), new(half * side, y + 1.4f), new(0.16f * side, y + 0.5f));
    }

    // The back of the bug fills the page. The shadow of the bull rises on it, and the bug looks back over its roof.
    private void LookBack(SceneObject page)
    {
        Vector3[] roof = [.. Enumerable.Range(-40, 81).Select(static x => new Vector3(x, 5 - 0.03f * x * x, 0))];
        page.Draw(0, paints.Dark, Ink.Shape([new(-40, 24, 0), .. roof.Select(static place => place - new Vector3(0, 0.3f, 0)), new(40, 24, 0)]));
        page.Draw(1, paints.Light, Ink.Shape([new(-40, 24, 0), .. roof, new(40, 24, 0)]));
        page.Draw(4, paints.Dark, Ink.Shape(Outlines.Twofold(new(0, 1.6f, 0), new(4, 1.4f, 0), new(4.4f, 1.8f, 0), new(3.5f, 3.4f, 0), new(2.6f, 3.8f, 0), new(0, 4, 0))));
        foreach (var side in sides)
        {
            page.Part("Roof", new(2.4f * side, 4.6f, -0.3f)).AddSpringEye(paints.Bug, -8 * side, 2.6f, 1.35f, new(0, -1), (course.Bar(7), 1.3f));
            page.Draw(4, paints.Dark, Outlines.Oval(4.5f * side, -1.2f, 1.7f, 2.5f));
            page.Draw(5, paints.Bull.Body, Outlines.Oval(4.5f * side, -1.2f, 1.3f, 2.1f));
        }

        var shadow = page.Part("Shadow", new(0, -15.4f, 0)).Steps(new(0, 3.6f, 0), course.Bar(6), course.Bar(7), course.Bar(8));
        shadow.Sized(0.4f).AddBull(new(paints.Amber, paints.Amber, paints.Page));
    }

    // The horns of the bull are as high as the page. The bull tosses the bug from one tip to the other at the start of each bar.
    private void TossTheBug(SceneObject page)
    {
        const float aside = 3.6f, tip = 5.2f;
        var head = Trembles(page.Part("Head", new(0, -8.6f, 0)), course.Bar(9), 4 * Bar);
        foreach (var side in sides) head.Part("Horn", new(4.2f * side, 2, 0)).Draw(0, paints.Light, Horn(side, tip + 6.6f));
        head.Draw(1, paints.Dark, Hill(3.9f));
        head.Draw(2, paints.Bull.Body, Hill(3.6f));
        foreach (var side in sides)
        {
            head.Draw(3, paints.Dark, new(0.5f * side, 0.3f), new(5.3f * side, 2.7f), new(5 * side, -0.8f));
            head.Draw(4, paints.Light, new(1.4f * side, 0.4f), new(4.9f * side, 2.1f), new(4.7f * side, -0.4f));
        }

        var bug = page.Part("Bug", new(-aside, tip, -0.3f));
        for (var bar = 10; bar < 13; bar++)
            bug = bug.Part("Flies", default).Floats(course.Bar(bar), 2 * course.Beat, 1, new(bar % 2 == 0 ? 2 * aside : -2 * aside, 0, 0), Ease.Linear)
                .Part("Rises", default).Floats(course.Bar(bar), course.Beat, 2, new(0, 1.2f, 0), Ease.OutQuad);
        bug.Sized(0.18f).AddBugSide(paints.Bug, new(-0.4f, -0.9f));
    }

    // Returns the outline of a horn of a height, which bends outwards and then back. Its tip lies 0.6 units inside.
    private static string Horn(int side, float height) => Ink.Stroke(Outlines.Curve(new(-1.2f * side, 0, 3.2f), new(0.3f * side, 0.2f * height, 3.1f),
        new(1.1f * side, 0.45f * height, 2.6f), new(0.7f * side, 0.72f * height, 1.7f), new(-0.6f * side, height, 0.05f)));

    // Returns the outline of a rounded hill as wide as any window, which is `top` units high in its middle.
    private static string Hill(float top) =>
        Ink.Shape([new(-28, -30, 0), .. Enumerable.Range(-28, 57).Select(x => new Vector3(x, top - 0.02f * x * x, 0)), new(28, -30, 0)]);

    // The driver's view over the bonnet of the bug. Its eyes look up to the mirror, and the bull fills more and more of the mirror.
    private void FillTheMirror(SceneObject page)
    {
        var (from, fills, to) = (course.Bar(13), course.Bar(16), course.Bar(17));
        page.Draw(0, paints.Dark, Hill(-5.7f));
        page.Draw(1, paints.Bug.Body, Hill(-6));
        foreach (var side in sides) page.Part("Bonnet", new(4 * side, -7, -0.1f)).AddSpringEye(paints.Bug, 0, 4.4f, 1.2f, new(-0.3f * side, 1), (course.Bar(15), 1.3f));
        var mirror = page.Part("Mirror", new(0, 6.6f, -0.1f));
        mirror.Draw(0, paints.Dark, Outlines.Box(-0.6f, 0.6f, 0, 8));
        foreach (var (layer, (more, paint)) in new[] { (0.3f, paints.Dark), (0, paints.Bug.Body), (-0.45f, paints.Dark) }.Index())
            mirror.Draw(layer + 1, paint, Ink.Shape(Outlines.Twofold([.. Outlines.Curve(new(0, -2.7f - more, 0), new(3.6f, -2.6f - more, 0), new(4.7f + more, -1.8f - more / 2, 0),
                new(4.9f + more, 0.6f, 0), new(4.6f + more, 2.2f + more / 2, 0), new(3.6f, 2.7f + more, 0), new(0, 2.8f + more, 0))])));
        var bull = page.Part("Reflection", new(0, 5.4f, -0.4f));
        foreach (var bar in new[] { 14, 15 }) bull = bull.Scales(new(1.6f, 1.6f, 1), course.Bar(bar));
        Shown(bull, from, fills).Sized(0.08f).AddBull(paints.Bull);
        var close = Shown(page, fills, to, new(0, 6.6f, -0.4f));
        close.Draw(0, paints.Bull.Body, Ink.Shape(Outlines.Twofold([.. Outlines.Curve(new(0, -2.25f, 0), new(3.6f, -2.15f, 0), new(4.25f, -1.6f, 0),
            new(4.45f, 0.6f, 0), new(4.15f, 2, 0), new(3.6f, 2.25f, 0), new(0, 2.35f, 0))])));
        foreach (var side in sides)
        {
            close.Draw(1, paints.Dark, new(0.3f * side, -0.9f), new(4.1f * side, 1.6f), new(3.9f * side, -1.5f));
            close.Draw(2, paints.Light, new(1 * side, -0.75f), new(3.8f * side, 1.05f), new(3.65f * side, -1.2f));
        }
    }

    // The bull is right behind the line, seen from above, and swallows the path that the line has passed.
    private void PushTheLine(SceneObject page)
    {
        const float height = 3;
        var (from, to) = (course.Bar(17), course.Phrase(4));
        var behind = course.Root.Part("Behind", new(0, height, 0));
        behind.Add<LineCompanion>(part => (part.LerpSpeed, part.offset) = (new(2, 0, 60), new(0, height, -15.5f)));
        var bull = Shown(behind, from, to).Part("Comes near", default).Rises(from, new(0, 0, -20), 2 * course.Beat, Ease.OutCubic);
        // The bull snaps at the line at the beginning of each bar.
        for (var bar = 18; bar < 21; bar++) bull = bull.Part("Snaps", default).Floats(course.Bar(bar) - course.Beat / 2, course.Beat / 2, 2, new(0, 0, 4), Ease.OutSine);
        bull.Part("Steers", default, new(90, 0, 0)).Sways(from, 4 * course.Beat, 4, new(0, 0, 5)).Sized(0.92f).AddBullTop(paints.Bull);
        page.Part("Bug", new(4, 2.6f, 0)).Steps(new(-8, 0, 0), course.Bar(19)).Sized(0.12f).AddBugTop(paints.Bug, 5, new(0, -1));
    }

    // Returns a part of `parent` that is only visible between two times.
    private static SceneObject Shown(SceneObject parent, double from, double to, Vector3 place = default) =>
        parent.Part("Leaves", place).Leaves(to, default, 0.01f).Part("Shown", default).Comes(from, default, 0.01f);

    // Lets a part tremble in the rhythm of the song.
    private SceneObject Trembles(SceneObject part, double from, double seconds) =>
        part.Part("Trembles", default).Beats(from, course.Beat, (int)Math.Round(seconds / course.Beat), new(1, 1.04f, 1));
}
