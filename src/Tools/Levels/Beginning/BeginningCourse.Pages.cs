using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures of the phrases. Each one changes at the start of a bar.
internal sealed partial class BeginningCourse
{
    private static readonly int[] Sides = [-1, 1];

    private SceneObject Page(int phrase, float right = 0, float up = 0) =>
        PaperPage.Add(course, Appears(phrase), Disappears(phrase), paints.Page, new(right, up));

    // A corner of the white page turns over, farther with each bar. Its back is red, and the next page is visible below it.
    private void TurnTheCorner()
    {
        Vector2 left = new(-3, 0), down = new(0, -4), tip = new(-3.84f, -2.88f), shift = new(-0.3f, -0.45f);
        var corner = Page(1, 1, 1).Part("Corner", default).Resizes(1.3f, course.Bar(2), course.Bar(2.5), course.Bar(3), course.Bar(4));
        corner.Draw(0, paints.Under, left + 0.2f * (left - down), down + 0.2f * (down - left), new(0.8f, 0.6f));
        corner.Draw(1, paints.Shade, left, down, tip + shift);
        corner.Draw(2, paints.Fold, left, down, tip);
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
        var boat = page.Part("Boat", new(-1.6f, 4.7f, 0)).Sways(course.Phrase(3), (float)swing, 4, new(0, 0, 5)).Part("Size", default);
        boat.Transform.LocalScale = new(0.84f, 0.84f, 1);
        boat.Draw(0, paints.Fold, new(-3.4f, 0.6f), new(0, 0.6f), new(0, 6.4f));
        boat.Draw(0, paints.Dim, new(3.4f, 0.6f), new(0, 0.6f), new(0, 6.4f));
        boat.Draw(1, paints.Lit, new(-6.6f, 2.9f), new(0, 0.9f), new(0, -2.2f), new(-3.8f, -2.2f));
        boat.Draw(1, paints.Fold, new(6.6f, 2.9f), new(0, 0.9f), new(0, -2.2f), new(3.8f, -2.2f));
        page.Part("Sea", new(0, 3.2f, 0)).Sways(course.Phrase(3), (float)swing, 4, new(0, 0, -3))
            .Draw(2, paints.Shade, new(-24, 1), new(-9, 0), new(-2, 0.9f), new(5, -0.4f), new(24, 1.4f), new(24, -20), new(-24, -20));
    }

    // A fox looks in from the right. Its ears twitch at each tap.
    private void WakeTheFox()
    {
        var head = Page(4, 1, 0.42f).Part("Fox", new(-3.6f, 1, 0), new(0, 0, 12)).Part("Size", default);
        head.Transform.LocalScale = new(0.86f, 0.86f, 1);
        foreach (var side in Sides)
        {
            Vector2 At(float x, float y) => new(side * x, y);
            var ear = head.Part("Ear", new(At(4, 2.6f), 0)).Answers(Taps(4), twitch => (twitch.turn, twitch.release) = (new(0, 0, 14 * side), 0.5f));
            ear.Draw(0, paints.Fold, At(-2.8f, 0.6f), At(1.8f, 7), At(2.6f, -1.6f));
            ear.Draw(1, paints.Dim, At(-0.8f, -0.6f), At(1.4f, 5.2f), At(1.8f, -1.6f));
            head.Draw(2, side < 0 ? paints.Lit : paints.Fold, At(0, 3.4f), At(1.6f, 3.6f), At(6.8f, 1), At(2, -3), At(0, -7.4f));
            head.Draw(3, paints.Back, At(6.8f, 1), At(8, -2), At(0, -7.4f), At(1.6f, -2.2f));
            head.Draw(4, paints.Page, At(1.7f, 0.5f), At(4.3f, 1.1f), At(3, -0.7f));
            head.Draw(4, paints.Page, At(0, -5.4f), At(1.3f, -5.9f), At(0.2f, -7.5f), At(0, -7.5f));
        }
    }

    // A tiny plane casts a huge shadow. Both fly on with each half of a bar.
    private void ThrowThePlane()
    {
        var page = Page(5);
        AddPlane(page.Part("Shadow", new(-2.4f, -4.6f, 0), new(0, 0, 52)), 4.6f, paints.Shade, paints.Shade, paints.Shade);
        AddPlane(page.Part("Plane", new(-4, 4, -0.1f), new(0, 0, 32)), 0.9f, paints.Lit, paints.Dim, paints.Fold);

        void AddPlane(SceneObject place, float size, params ReadOnlySpan<Material> papers)
        {
            for (var bar = 17.5; bar < 21; bar += 0.5) place = place.Part("Flies", default).Floats(course.Bar(bar), 0.4f, 1, new(0.9f, 0, 0), Ease.OutCubic);
            var plane = place.Part("Size", default);
            plane.Transform.LocalScale = new(size, size, 1);
            plane.Draw(0, papers[0], new(-1, 0.9f), new(1.6f, 0), new(-0.8f, 0.1f));
            plane.Draw(0, papers[1], new(-0.8f, 0.1f), new(1.6f, 0), new(-0.7f, -0.4f));
            plane.Draw(0, papers[2], new(-0.7f, -0.4f), new(1.6f, 0), new(-1.1f, -0.9f));
        }
    }

    // The sheet is crumpled to a ball, which becomes smaller with each step.
    private void CrumpleTheSheet()
    {
        double[] times = [course.Bar(21.5), course.Bar(22), course.Bar(22.5), course.Bar(23), course.Bar(23.5), course.Bar(24)];
        var ball = Page(6).Part("Ball", new(1.8f, 2, 0)).Resizes(0.7f, times);
        foreach (var time in times) ball = ball.Part("Turn", default).Ticks(time, 0.3f, 1, new(0, 0, 38), Ease.OutCubic);
        Vector2[] rim = [new(14, 0), new(9.4f, 7), new(5, 14.4f), new(-4, 10.6f), new(-12.6f, 9.4f), new(-10.4f, -1), new(-11, -9.6f), new(-0.6f, -13.6f), new(7.4f, -7.6f)];
        Vector2 high = new(2.4f, 5.6f), left = new(-6, 1.6f), low = new(0.6f, -5), right = new(6, -0.6f);
        ball.Draw(0, paints.Fold, rim);
        ball.Draw(1, paints.Lit, rim[1], rim[2], high);
        ball.Draw(1, paints.Dim, rim[2], rim[3], left, high);
        ball.Draw(1, paints.Lit, rim[4], rim[5], left);
        ball.Draw(1, paints.Dim, rim[5], rim[6], low, left);
        ball.Draw(1, paints.Lit, rim[7], rim[8], low);
        ball.Draw(1, paints.Dim, rim[8], rim[0], right);
        ball.Draw(1, paints.Lit, high, left, new(0.4f, 0.6f));
        ball.Draw(1, paints.Dim, low, right, new(0.4f, 0.6f));
    }

    // Four flaps of the page open one after another. Behind them flies the bird of the next page.
    private void OpenTheWindow()
    {
        const float half = 2.9f, inside = half - 0.05f;
        var window = Page(7).Part("Window", new(0, 5.6f, 0));
        window.Draw(0, paints.Fold, new(-inside, -inside), new(inside, -inside), new(inside, inside), new(-inside, inside));
        var bird = window.Part("Bird", new(0, -0.6f, 0)).Swells(course.Phrase(7), course.Beat, 16, new(1, 0.4f, 1));
        foreach (var side in Sides) bird.Draw(1, paints.Back, new(0, -0.8f), new(2.2f * side, 1.9f), new(0.9f * side, 1.3f), new(0, 0.2f));
        foreach (var (i, bar) in new[] { 25.5, 26, 27, 28 }.Index())
            window.Part("Side", default, new(0, 0, 90 * i))
                .Fold(course.Bar(bar), 2, new(-half, half), new(half, half), default, i % 2 == 0 ? paints.Page : paints.Shade, i % 2 == 0 ? paints.Shade : paints.Crest);
    }

    // A white bird that is larger than the page beats its wings.
    private void SpreadTheWings()
    {
        var bird = Page(8, -1).Part("Bird", new(-0.6f, -0.4f, 0));
        Vector2 back = new(-3, 0), shoulder = new(2.6f, 0), chest = new(6.4f, 0);
        AddWing(0, paints.Dim, chest - new Vector2(3, 0), chest, new(13.4f, 9.6f));
        AddWing(1, paints.Dim, shoulder, chest, new(6.8f, 12.6f));
        AddWing(1, paints.Fold, back, shoulder, new(6.8f, 12.6f));
        bird.Draw(2, paints.Dim, chest, new(3.4f, -3), new(14, 4.6f));
        bird.Draw(2, paints.Fold, back, chest, new(1, -7));

        void AddWing(int layer, Material paper, params ReadOnlySpan<Vector2> corners) =>
            bird.Part("Wing", default).Swells(course.Phrase(8), course.Beat, 16, new(1, 0.5f, 1)).Draw(layer, paper, corners);
    }

    // The bird flies below the path. It has no head yet.
    private void FlyBelow()
    {
        var bird = Page(9).Part("Bird", new(0, 0.6f, 0), new(0, 0, -14));
        foreach (var side in Sides)
        {
            Vector2 At(float x, float y) => new(side * x, y);
            var wing = bird.Part("Wing", default).Swells(course.Phrase(9), course.Beat, 16, new(0.6f, 1, 1));
            wing.Draw(0, side < 0 ? paints.Fold : paints.Dim, At(0, 4.4f), At(10.4f, -3), At(0, 0.6f));
            wing.Draw(0, side < 0 ? paints.Dim : paints.Fold, At(0, 0.6f), At(10.4f, -3), At(0, -3));
            bird.Draw(1, side < 0 ? paints.Fold : paints.Dim, At(0, 10.4f), At(1.1f, 2), At(0, -4));
            bird.Draw(1, side < 0 ? paints.Fold : paints.Dim, At(0, -2), At(2.2f, -8.4f), At(0, -6.8f));
        }
    }

    // The crane has everything but a head. The tip of its neck first folds to the wrong side, and with the last note to the right one.
    private void FoldTheCrane()
    {
        var page = Page(10);
        AddCrane(page.Part("Shadow", new(-1.3f, 1.2f, 0)), 0, paints.Shade, paints.Shade, paints.Shade);
        AddCrane(page.Part("Crane", new(-0.6f, 2.2f, 0)), 3, paints.Fold, paints.Lit, paints.Dim);
    }

    private void AddCrane(SceneObject crane, int layer, Material side, Material lit, Material dim)
    {
        Vector2 near = new(3.6f, 5.6f), far = new(4.2f, 5.6f);
        crane.Draw(layer, dim, new(-2.6f, 0.7f), new(-1.2f, -1.4f), new(-4.8f, 6));
        crane.Draw(layer, side, new(2.6f, 0.7f), new(1.2f, -1.4f), near, far);
        crane.Draw(layer, dim, new(-1, 0.6f), new(1.8f, 7), new(2.4f, 0.6f));
        crane.Draw(layer + 1, lit, new(-2.6f, 0.6f), new(-1.6f, 7.6f), new(0.2f, 0.6f));
        crane.Draw(layer + 1, side, new(0.2f, 0.6f), new(-1.6f, 7.6f), new(2.2f, 0.6f));
        crane.Draw(layer + 2, side, new(-3, 0.8f), new(0, -3), new(0, 0.8f));
        crane.Draw(layer + 2, dim, new(3, 0.8f), new(0, -3), new(0, 0.8f));
        crane.Part("Wrong", default).Leaves(course.Song.End, default, 0.01f).Fold(course.Bar(38), layer + 2, near, far, new(4.4f, 7.6f), side, dim);
        crane.Fold(course.Song.End, layer + 2, near, far, new(5.7f, 6.6f), null, lit);
    }

    // Returns the taps of a phrase.
    private IEnumerable<PlayedNote> Taps(int phrase) =>
        course.Song.Taps.Where(tap => course.PhraseAt(tap) == phrase).Select(static tap => new PlayedNote(tap, 60, 1));
}
