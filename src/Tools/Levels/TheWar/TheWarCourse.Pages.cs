using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pictures behind the path. They keep their place in the window. Half the height of the window is 10 units.
internal sealed partial class TheWarCourse
{
    /// <summary>Distance of the pictures from the camera, in world units. The drawn part of the path lies before them.</summary>
    public const float Behind = 80;

    // The bar in which the lightning is darker than the page.
    private const int DarkBolt = 20;

    // The eighths of a bar on which the tune strikes the four blows, and those of the sigh that follows in the next bar.
    private static readonly int[] blows = [0, 2, 4, 6], sigh = [3, 5, 6, 8];

    // The times of some eighths of a bar. The black knight comes `late` bars later.
    private double[] Notes(double bar, int[] eighths, double late = 0) => [.. eighths.Select(eighth => course.Bar(bar + late + eighth / 12.0))];

    // Lets the camera see up to this distance, in world units.
    private void SeeUpTo(double time, float distance) => course.Put(Moods.Fog(time, distance, distance + 1, 0.02f), course.On(time));

    // Adds a picture that is visible between two times. `x` is the place of its origin in the window, from -1 to 1. `isFlat` is for the orthographic view.
    private SceneObject Page(double from, double to, float x = 0, bool isFlat = false, float behind = Behind)
    {
        var page = course.AddClearPage(from, to, new(x, 0), behind);
        return isFlat ? page.Sized(FlatSize / (behind * MathF.Tan(FieldOfView / 2 * Maths.Radians))) : page;
    }

    private void PrintWhite(SceneObject part, float size, int layer = 0) => part.PrintKnight(size, paints.White, paints.Black, layer);

    private void PrintBlack(SceneObject part, float size, int layer = 0) => part.PrintKnight(size, paints.Black, paints.White, layer);

    // Adds a long shadow on the ground before a knight. `side` is -1 if the knight looks to the left.
    private SceneObject CastShadow(SceneObject part, float size, int side = 1, float lean = 0.7f)
    {
        part.Part("Shadow", new(0, 0, 0.1f)).Sized(size).Draw(0, paints.Shade, PrintedKnight.Shadow(side, lean, 1.1f));
        return part;
    }

    // Makes the part jump and land again.
    private static SceneObject Jumps(SceneObject part, float height, params ReadOnlySpan<double> times)
    {
        foreach (var time in times) part = part.Part("Jump", default).Floats(time, 0.13f, 2, new(0, height, 0), Ease.OutQuad);
        return part;
    }

    // A small white knight casts a shadow over the whole page. The shadow grows with the bars, and opens an eye.
    private void CastTheShadow()
    {
        var page = Page(0, course.Phrase(2), isFlat: true).Part("Knight", new(-3.85f, -6.9f, 0));
        var shadow = page.Part("Shadow", default, new(0, 0, -12)).Scales(new(1.05f, 1.1f, 1), course.Bar(1.5), course.Bar(2), course.Bar(2.5)).Sized(2.5f);
        shadow.Draw(0, paints.Black, PrintedKnight.Outline);
        shadow.Part("Eye", default).Comes(course.Bar(2), default, 0.01f).Draw(1, paints.Paper, PrintedKnight.Eye);
        PrintWhite(page, 0.62f, 2);
    }

    // The knight's shadow gets up from the ground with the blows, and is larger than he is.
    private void RaiseTheShadow()
    {
        const float step = 2.7f, horizon = -1;
        var blow = Notes(5, blows);
        var page = Page(course.Phrase(2), course.Bar(8));
        var shadow = page.Part("Shadow", new(-1.7f, horizon - 0.4f - 4 * step, 0)).Steps(new(0, step, 0), blow).Sized(1.95f);
        shadow.Draw(0, paints.Black, PrintedKnight.Outline);
        shadow.Part("Eye", default).Comes(course.Bar(6.25), default, 0.01f).Draw(1, paints.White, PrintedKnight.Eye);
        page.Draw(2, paints.Paper, Box(-40, 40, -24, horizon));
        var lies = page.Part("Lies", new(2.5f, horizon, -0.3f)).Leaves(blow[^1], default, 0.01f).Scales(new(1, 0.66f, 1), blow);
        CastShadow(lies, 1.25f, lean: -0.8f);
        PrintWhite(Jumps(page.Part("Knight", new(2.5f, horizon, 0)), 0.7f, [course.Bar(3.5), .. Notes(6, sigh)]), 1.25f, 3);
    }

    // The white knight moves down the page. A bar later, a giant hand moves the black one after him.
    private void MoveTheHand()
    {
        const float size = 0.72f, left = -3.55f;
        var page = Page(course.Bar(8), course.Phrase(3), isFlat: true);
        var white = Jumps(page.Part("White", new(left, -2.6f, 0)), 1.2f, course.Bar(8.5)).Steps(new(0, -1.05f, 0), Notes(10, blows))
            .Steps(new(0, -0.6f, 0), Notes(11, [3, 6]));
        PrintWhite(white, size, 6);
        var black = Jumps(page.Part("Black", new(left, 1.6f, 0)), 1.2f, course.Bar(9.5)).Steps(new(0, -1.35f, 0), Notes(11, blows))
            .Rises(course.Bar(9) - 0.4, new(2, 16, 0), 0.4f, Ease.OutCubic);
        PrintBlack(black, size, 3);
        black.Part("Hand", new(0.4f, 5.3f * size, 0.3f)).Take(GiantHand.Build(2.6f, paints.White, paints.Black));
    }

    // The knights stand on the squares of a board. The black one jumps half a bar later, and at last leaves its square.
    private void ShareThePage()
    {
        const float floor = 1;
        var (from, to) = (course.Phrase(3), course.Phrase(4));
        foreach (var side in new[] { -1, 1 })
        {
            var late = side < 0 ? 0.5 : 0;
            var half = Page(from, to);
            half.Draw(0, paints.DarkGreen, side > 0 ? Box(0, 40, floor, 24) : Box(-40, 0, -24, floor));
            double[] jumps = [course.Bar(13.5 + late), .. Notes(15, blows, late), .. Notes(16, sigh, late)];
            var knight = Jumps(half.Part("Knight", new(2.8f * side - 0.2f, floor, 0)), 0.8f, jumps);
            if (side < 0) PrintBlack(knight.Steps(new(0.35f, 0, 0), Notes(16, sigh, late)), 1.25f, 1);
            else PrintWhite(knight, 1.25f, 4);
        }
    }

    // In each bar, lightning shows the white knight, and a beat later the black one behind it.
    private void StrikeWithLightning()
    {
        const string bolt = "3.2,12 7.8,12 2.2,0.2 4.4,0.2 -4.8,-13 -1.2,-2.6 -3.4,-2.6";
        for (var bar = 18; bar < 23; bar++)
        {
            var page = Page(course.Bar(bar), course.Bar(bar + 1)).Sized(bar % 2 == 0 ? 1 : -1);
            page.Draw(0, bar == DarkBolt ? paints.Black : paints.Green, bolt);
            PrintWhite(page.Part("White", new(2.4f, 0.4f, 0), new(0, 0, 8)), 1.15f, 4);
            PrintBlack(page.Part("Black", new(-1.7f, 0, 0)).Rises(course.Bar(bar + 0.25) - 0.25, new(-30, 0, 0), 0.25f, Ease.OutCubic), 1.68f, 1);
        }
    }

    // The black knight is so close behind the white one that both look like one print with a shifted colour. At last, he covers the white one.
    private void ShiftThePrint()
    {
        const float size = 2.05f;
        var caught = course.Bar(27);
        var page = Page(course.Phrase(5), caught).Part("Knights", new(0.4f, -2.4f, 0));
        var black = page.Part("Black", new(-1.9f, 0, 0)).Steps(new(0.45f, 0, 0), course.Bar(24), course.Bar(25), course.Bar(26));
        PrintBlack(Jumps(black, 0.8f, Notes(25, blows, 1 / 12.0)), size);
        PrintWhite(Jumps(page.Part("White", default), 0.8f, Notes(25, blows)), size, 3);
        PrintBlack(Page(caught, course.Phrase(6)).Part("Caught", new(-0.1f, -2.4f, 0)).Steps(new(0.5f, 0, 0), caught), size);
    }

    // The knights change places: the white one is behind the black one. He grows with the bars. The black one shrinks, and at last turns round.
    private void ChangePlaces()
    {
        double[] bars = [.. Enumerable.Range(29, 4).Select(bar => course.Bar(bar))];
        var page = Page(course.Phrase(6), course.Phrase(7));
        PrintWhite(CastShadow(page.Part("White", new(-2.2f, 0, 0)).Scales(new(1.08f, 1.08f, 1), bars), 1.2f), 1.2f, 3);
        var black = Jumps(CastShadow(page.Part("Black", new(3, 1.6f, 0)).Scales(new(0.86f, 0.86f, 1), bars), 1.1f), 0.7f, Notes(30, blows));
        PrintBlack(black.Scales(new(-1, 1, 1), bars[^1]), 1.1f);
    }

    // The knights jump at the same time, and lay their heads together with the blows.
    private void Meet()
    {
        // The lane behind the finish comes into view when the path reaches it.
        const float near = 64;
        SeeUpTo(course.Phrase(7), near + 2);
        var page = Page(course.Phrase(7), course.Song.End, behind: near);
        foreach (var side in new[] { -1, 1 })
        {
            var knight = page.Part("Knight", new(2.9f * side, 0.5f, 0)).Steps(new(-0.26f * side, 0, 0), Notes(35, blows));
            knight = Jumps(CastShadow(knight, 1.25f, -side), 0.8f, course.Bar(33.5), course.Bar(34), course.Bar(34.5));
            if (side < 0) PrintWhite(knight, 1.25f, 3);
            else PrintBlack(knight, -1.25f);
        }
    }

    // The two knights have one shadow. They stand at the end of the lane, because the view moves when the results appear.
    private void StandTogether()
    {
        const float away = 128, size = 13.5f, apart = 1.55f * size;
        var end = course.Song.End;
        SeeUpTo(end, 1.5f * away);
        var stage = new SceneObject("Last picture");
        var shown = stage.Part("Begins", default).Comes(end, default, 0.01f).Part("Knights", new(0, -20, 0));
        foreach (var side in new[] { -1, 1 })
        {
            var knight = shown.Part("Knight", new(side * apart, 0, 0));
            CastShadow(knight, size, -side);
            if (side < 0) PrintWhite(knight, size, 3);
            else PrintBlack(knight, -size);
        }

        course.Put(stage, course.On(end).Straight.Moved(0, away));
    }
}
