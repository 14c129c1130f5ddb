using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures of the phrases. Each one changes at the start of a bar.
internal sealed partial class BeginningCourse
{
    private static readonly int[] Sides = [-1, 1];

    private SceneObject Page(int phrase, float right = 0, float up = 0) =>
        course.AddPage(Appears(phrase), course.PageEnd(phrase), paints.Page, new(right, up), distance: 90);

    // A corner of the white page is turned over, farther with each bar. Its back is red, and the next page is visible below it. The crease is so long
    // that the corner is large in a wide window, too.
    private void TurnTheCorner()
    {
        Vector2 top = new(-2.4f, 0.4f), right = new(18, -18.5f), tip = new(-4.6f, -3), shift = new(-0.4f, -0.5f);
        var corner = Page(1, 0.5f, 1).Part("Corner", default).Resizes(1.08f, course.Bar(2), course.Bar(2.5), course.Bar(3), course.Bar(4));
        corner.Draw(0, paints.Under, top, new(30, 0.4f), right);
        corner.Draw(1, paints.Shade, top + shift, right + shift, tip + shift);
        corner.Draw(2, paints.Fold, top, right, tip);
    }

    // A red sheet is larger than the page. Its corners fold to the middle one after another.
    private void FoldTheSheet()
    {
        const float half = 4.9f;
        var sheet = Page(2).Part("Sheet", default, new(0, 0, 8));
        sheet.Draw(0, paints.Fold, new(-half, -half), new(half, -half), new(half, half), new(-half, half));
        foreach (var (i, bar) in new[] { 6, 6.5, 7, 8 }.Index())
            sheet.Part("Side", default, new(0, 0, 180 * i + (i > 1 ? 90 : 0)))
                .Fold(course.Bar(bar), 1, new(-half, half), new(half, half), new(0, 2 * half), paints.Fold, i > 1 ? paints.Dim : paints.Lit);
    }

    // A boat rocks on a sea that is a fold of the page.
    private void LaunchTheBoat()
    {
        var (page, swing) = (Page(3), course.Song.BarLength);
        var boat = page.Part("Boat", new(-1.8f, 3.6f, 0)).Sways(course.Phrase(3), (float)swing, 4, new(0, 0, 5));
        boat.Draw(0, paints.Fold, new(-3.4f, 0.6f), new(0, 0.6f), new(0, 6.4f));
        boat.Draw(0, paints.Dim, new(3.4f, 0.6f), new(0, 0.6f), new(0, 6.4f));
        boat.Draw(1, paints.Lit, new(-6.6f, 2.9f), new(0, 0.9f), new(0, -2.2f), new(-3.8f, -2.2f));
        boat.Draw(1, paints.Fold, new(6.6f, 2.9f), new(0, 0.9f), new(0, -2.2f), new(3.8f, -2.2f));
        page.Part("Sea", new(0, 2, 0)).Sways(course.Phrase(3), (float)swing, 4, new(0, 0, -3))
            .Draw(2, paints.Shade, new(-24, 1), new(-9, 0), new(-2, 0.9f), new(5, -0.4f), new(24, 1.4f), new(24, -20), new(-24, -20));
    }

    // A fox looks in from the right. Its ears twitch at each tap.
    private void WakeTheFox()
    {
        const float size = 0.8f;
        var taps = course.Song.Taps.Where(tap => course.PhraseAt(tap) == 4).Select(static tap => new PlayedNote(tap, 60, 1));
        var head = Page(4, 0.34f, 0.42f).Part("Fox", new(0.3f, 1.6f, 0), new(0, 0, 12));
        foreach (var side in Sides)
        {
            var half = head.Sized(side * size);
            var ear = half.Part("Ear", new(4, 2.6f, 0)).Answers(taps, static twitch => (twitch.turn, twitch.release) = (new(0, 0, 14), 0.5f));
            ear.Draw(0, paints.Fold, new(-2.8f, 0.6f), new(1.8f, 7), new(2.6f, -1.6f));
            ear.Draw(1, paints.Dim, new(-0.8f, -0.6f), new(1.4f, 5.2f), new(1.8f, -1.6f));
            half.Draw(2, side < 0 ? paints.Lit : paints.Fold, new(0, 3.4f), new(1.6f, 3.6f), new(6.8f, 1), new(1.7f, -2.6f), new(0, -6.4f));
            half.Draw(3, paints.Back, new(6.8f, 1), new(8, -2), new(0, -7.8f), new(0, -6.2f), new(1.6f, -2.4f));
            // The eye and the nose are holes in the paper.
            half.Draw(4, paints.Page, new(1.7f, 0.5f), new(4.3f, 1.1f), new(3, -0.7f));
            half.Draw(4, paints.Page, new(0, -5.2f), new(1.1f, -5.6f), new(0, -7));
        }
    }

    // A tiny plane casts a huge shadow. Both fly on with each half of a bar.
    private void ThrowThePlane()
    {
        var page = Page(5);
        AddPlane(page.Part("Shadow", new(-2.4f, -4.6f, 0), new(0, 0, 52)), 4.6f, paints.Shade, paints.Shade, paints.Shade);
        AddPlane(page.Part("Plane", new(-4, 4.7f, -0.1f), new(0, 0, 32)), 1.1f, paints.Lit, paints.Dim, paints.Fold);

        void AddPlane(SceneObject place, float size, params ReadOnlySpan<Material> papers)
        {
            var step = new Vector3(0.9f, 0, 0);
            for (var bar = 17.5; bar < 21; bar += 0.5) place = place.Part("Flies", default).Floats(course.Bar(bar), 0.4f, 1, step, Ease.OutCubic);
            var plane = place.Sized(size);
            plane.Draw(0, papers[0], new(-1, 0.9f), new(1.6f, 0), new(-0.8f, 0.1f));
            plane.Draw(0, papers[1], new(-0.8f, 0.1f), new(1.6f, 0), new(-0.7f, -0.4f));
            plane.Draw(0, papers[2], new(-0.7f, -0.4f), new(1.6f, 0), new(-1.1f, -0.9f));
        }
    }

    // The sheet is crumpled to a ball, which becomes smaller with each step and rolls away.
    private void CrumpleTheSheet()
    {
        var ball = Page(6).Part("Ball", new(0.4f, 4.4f, 0));
        foreach (var bar in new[] { 23.5, 24, 24.5 })
            ball = ball.Part("Rolls", default).Floats(course.Bar(bar), 0.4f, 1, new(0.3f, -2.4f, 0), Ease.OutCubic);
        foreach (var time in new[] { course.Bar(21.5), course.Bar(22), course.Bar(22.5), course.Bar(23) })
            ball = ball.Resizes(0.68f, time).Part("Turn", default).Ticks(time, 0.3f, 1, new(0, 0, 38), Ease.OutCubic);
        ball = ball.Sized(1.3f);
        Vector2[] rim =
        [
            new(14, 0), new(9.4f, 7), new(5, 14.4f), new(-4, 10.6f), new(-12.6f, 9.4f), new(-10.4f, -1), new(-11, -9.6f), new(-0.6f, -13.6f), new(7.4f, -7.6f),
        ];
        Vector2 high = new(2.4f, 5.6f), left = new(-6, 1.6f), low = new(0.6f, -5), right = new(6, -0.6f), middle = new(0.4f, 0.6f);
        ball.Draw(0, paints.Fold, rim);
        ball.Draw(1, paints.Lit, rim[1], rim[2], high);
        ball.Draw(1, paints.Dim, rim[2], rim[3], left, high);
        ball.Draw(1, paints.Lit, rim[4], rim[5], left);
        ball.Draw(1, paints.Dim, rim[5], rim[6], low, left);
        ball.Draw(1, paints.Lit, rim[7], rim[8], low);
        ball.Draw(1, paints.Dim, rim[8], rim[0], right);
        ball.Draw(1, paints.Lit, high, left, middle);
        ball.Draw(1, paints.Dim, low, right, middle);
    }

    // Four flaps of the page open one after another. Behind them flies the bird of the next page.
    private void OpenTheWindow()
    {
        const float half = 3.5f, inside = half - 0.05f;
        var window = Page(7).Part("Window", new(0, 5.2f, 0)).Resizes(1.2f, course.Bar(28));
        window.Draw(0, paints.Fold, new(-inside, -inside), new(inside, -inside), new(inside, inside), new(-inside, inside));
        AddWings(window.Part("Bird", new(0, -0.5f, 0)), 7, 1.2f, paints.Back, paints.Back);
        foreach (var (i, bar) in new[] { 25.5, 26, 26.5, 27 }.Index())
        {
            var (front, back) = i % 2 == 0 ? (paints.Page, paints.Shade) : (paints.Shade, paints.Crest);
            window.Part("Side", default, new(0, 0, 90 * i)).Fold(course.Bar(bar), 2, new(-half, half), new(half, half), default, front, back);
        }
    }

    // The bird has left the window and now fills the page. It leans into a new curve with each bar.
    private void SpreadTheWings()
    {
        var bird = Page(8).Part("Bird", new(-1.2f, 4, 0)).Sways(course.Phrase(8), (float)course.Song.BarLength, 4, new(0, 0, 14));
        AddWings(bird, 8, 3.7f, paints.Fold, paints.Dim);
    }

    // Adds two wings that beat during a phrase.
    private void AddWings(SceneObject bird, int phrase, float size, Material lit, Material dim)
    {
        var wings = bird.Part("Wings", default).Swells(course.Phrase(phrase), course.Beat, 16, new(1, 0.4f, 1));
        foreach (var side in Sides)
        {
            var wing = wings.Sized(side * size);
            wing.Draw(1, side < 0 ? lit : dim, new(0, -1.1f), new(2.3f, 1.8f), new(0, -0.1f));
            wing.Draw(1, side < 0 ? dim : lit, new(0, -0.1f), new(2.3f, 1.8f), new(0.8f, 1.2f));
        }
    }

    // The bird flies below the path. It has no head yet.
    private void FlyBelow()
    {
        var bird = Page(9).Part("Bird", new(0, 0.6f, 0), new(0, 0, -6)).Sways(course.Phrase(9), (float)course.Song.BarLength, 4, new(0, 0, 12));
        foreach (var side in Sides)
        {
            var (half, near, far) = (bird.Sized(side), side < 0 ? paints.Fold : paints.Dim, side < 0 ? paints.Dim : paints.Fold);
            var wing = half.Part("Wing", default).Swells(course.Phrase(9), course.Beat, 16, new(0.6f, 1, 1));
            wing.Draw(0, near, new(0, 4.4f), new(10.4f, -3), new(0, 0.6f));
            wing.Draw(0, far, new(0, 0.6f), new(10.4f, -3), new(0, -3));
            half.Draw(1, near, new(0, 10.4f), new(1.1f, 2), new(0, -4));
            half.Draw(1, near, new(0, -2), new(2.2f, -8.4f), new(0, -6.8f));
        }
    }

    // The crane stands at the end of the path, which leads into its body. The tip of its neck first folds to the wrong side, and with the last
    // note to the right one.
    private void FoldTheCrane()
    {
        const float size = 2.6f, depth = 4, behind = 9, buried = 0.6f;
        var piece = new SceneObject("Last page");
        var page = piece.Part("Comes", default).Comes(Appears(10), default, Pages.Cut);
        page.Transform.LocalScale = new(size, size, depth);
        // The paper hides the rest of the path.
        page.Draw(-2, paints.Page, new(-90, 0), new(90, 0), new(90, 60), new(-90, 60));
        var place = new Vector3(-PaperCrane.Belly.X, -PaperCrane.Belly.Y - buried, 0);
        // The shadow grows with the last note, as if the crane took off.
        var shadow = page.Sized(2).Resizes(1.2f, course.Song.End).Part("Shadow", place);
        AddCrane(shadow, -1, paints.Shade, paints.Shade, paints.Shade);
        AddCrane(page.Part("Crane", place), 5, paints.Fold, paints.Lit, paints.Dim);
        course.Put(piece, course.On(course.Song.End).Straight.Moved(0, behind).Up(-course.Depth));
    }

    private void AddCrane(SceneObject crane, int layer, Material side, Material lit, Material dim)
    {
        PaperCrane.Build(side, lit, dim, (above, paper, corners) => crane.Draw(layer + above, paper, corners));
        var (nape, throat, end) = (PaperCrane.Nape, PaperCrane.Throat, course.Song.End);
        crane.Part("Wrong", default).Leaves(end, default, 0.01f).Fold(course.Bar(38), layer + 2, nape, throat, new(6.6f, 7.6f), side, lit);
        crane.Fold(end, layer + 2, nape, throat, new(1.6f, 6.6f), null, lit);
    }
}
