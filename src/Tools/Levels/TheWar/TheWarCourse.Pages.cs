using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures behind the path. They keep their place in the window. Half the height of the window is 10 units.
internal sealed partial class TheWarCourse
{
    // Returns the times in seconds of the four blows in a bar.
    private double[] Blows(int bar) => [.. blows.Select(eighth => course.Bar(bar + eighth / 12.0))];

    private SceneObject Page(double from, double to) => course.AddClearPage(from, to, default, Behind);

    private void PrintWhite(SceneObject part, PrintedPiece piece, float size, int layer = 0) => piece.Print(part, size, paints.White, paints.Red, layer);

    // Adds a black knight with a line around it. It takes up three layers of the page.
    private void PrintBlack(SceneObject part, float size, int layer)
    {
        PrintedPiece.Draw(part, size, layer, paints.Paper, PrintedPiece.Rim(PrintedPiece.Knight.Outline));
        PrintedPiece.Knight.Print(part, size, paints.Black, paints.Rose, layer + 1);
    }

    // Adds a shadow with a line around it. It takes up two layers of the page.
    private void PrintShadow(SceneObject part, float size, Material shade, string outline, int layer)
    {
        PrintedPiece.Draw(part, size, layer, paints.Paper, PrintedPiece.Rim(outline));
        PrintedPiece.Draw(part, size, layer + 1, shade, outline);
    }

    // Adds a part that turns by `angle` degrees at each of the times.
    private static SceneObject Tilts(SceneObject part, float angle, params ReadOnlySpan<double> times)
    {
        foreach (var time in times) part = part.Part("Tilts", default).Ticks(time, 0.25f, 1, new(0, 0, angle), Ease.OutBack);
        return part.Part("Tilted", default);
    }

    // The black knight lands on the square of a fallen piece at `time`, and turns round at `turn`.
    private void LandKnight(SceneObject square, double time, double turn, float size, int layer) =>
        PrintBlack(square.Part("Knight", default).Lands(time, 24, 0.3f).Part("Turns", default).Scales(new(-1, 1, 1), turn), -size, layer);

    // Two knights stand nose to nose. The path runs between their chests. The black knight forces the white one back.
    private void Clash()
    {
        const float size = 3, apart = 6.6f, floor = -9.5f;
        var page = Page(0, course.Phrase(2));
        foreach (var side in new[] { -1, 1 })
        {
            var knight = page.Part("Knight", new(side * apart, floor, 0)).Steps(new(side < 0 ? 0 : -1.2f, 0, 0), course.Bar(2), course.Bar(2.5))
                .Answers(Played(course.Beats(course.Beat * 1.5, course.Bar(2), 1.5)), butt => (butt.turn, butt.release) = (new(0, 0, 4 * side), 0.4f));
            knight = Tilts(knight, side < 0 ? 5 : 4, course.Bar(2), course.Bar(2.5));
            if (side < 0) PrintWhite(knight, PrintedPiece.Knight, size);
            else PrintBlack(knight, -size, 3);
        }
    }

    // First, only the crown of the king is visible, then all of him. He falls in four steps, one for each blow. The black knight takes his square, and has
    // the shadow of the king.
    private void OverthrowTheKing()
    {
        const float size = 2.3f, foot = 1.8f * size;
        // The size of the crown at first, and the height in the window that keeps its place when the size changes.
        const float near = 2, top = 9.4f;
        var (page, hits) = (Page(course.Phrase(2), course.Bar(8)), Blows(5));
        page = page.Part("Near", new(0, top, 0)).Scales(new(1 / near, 1 / near, 1), course.Bar(4)).Sized(near).Part("Square", new(-1.1f, -9.4f - top, 0));
        PrintedPiece.Draw(page, size, 0, paints.Red, PrintedPiece.King.Shadow(0.2f, 0.84f));
        var corner = page.Part("Corner", new(-foot, 0, 0)).Steps(new(-2, 0, 0), hits[3]);
        PrintWhite(Tilts(Tilts(corner, 8, hits[..3]), 66, hits[3]).Part("King", new(foot, 0, 0)), PrintedPiece.King, size, 1);
        LandKnight(page, hits[3], course.Bar(6.5), 1.9f, 3);
    }

    // Four black knights stand one behind the other. Three of them fall, and their shadows stay.
    private void March()
    {
        const float size = 2.2f;
        var (page, hits) = (Page(course.Bar(8), course.Phrase(3)), Blows(10));
        var steps = course.Beats(course.Bar(8), course.Bar(10), 1.5).ToArray();
        for (var i = 0; i < 4; i++)
        {
            var place = page.Part("Square", new(4 - 2.5f * i, -9 + 3.3f * (3 - i), 0));
            if (i < 3) PrintShadow(place, size, paints.Rose, PrintedPiece.Knight.Outline, 2 * i);
            var knight = place.Part("Hops", default).Answers(Played(steps), hop => (hop.move, hop.release) = (new(0, 0.7f, 0), 0.35f));
            if (i < 3) knight = knight.Part("Falls", default).Leaves(hits[2 - i], new(6, -26, 0), 0.5f);
            else knight = knight.Steps(new(3.4f, 0, 0), course.Bar(11.5)).Part("Turns", default).Scales(new(-1, 1, 1), course.Bar(11.5));
            PrintBlack(knight, size, 6 + 3 * i);
        }
    }

    // Each blow knocks a slice out of the rook.
    private void BreakTheRook()
    {
        const float size = 2.7f;
        var (page, hits) = (Page(course.Phrase(3), course.Phrase(4)).Part("Square", new(-1.1f, -9.4f, 0)), Blows(15));
        PrintedPiece.Draw(page, size, 0, paints.Black, PrintedPiece.Rook.Shadow(0.28f, 0.9f));
        const float gap = 0.07f;
        float[] cuts = [0, 1.06f, 1.9f, 2.7f, 3.5f, 9];
        for (var i = 0; i < cuts.Length - 1; i++)
        {
            var slice = page.Part("Slice", default);
            // Slices 1 to 3 fly away one by one. The others fly away together with the last blow.
            for (var below = 1; below < Math.Min(i, 4); below++) slice = slice.Steps(new(0, (cuts[below] - cuts[below + 1]) * size, 0), hits[below - 1]);
            slice = slice.Part("Flies", default).Leaves(hits[i is 0 or 4 ? 3 : i - 1], new(i % 2 == 0 ? 26 : -26, 0, 0), 0.3f, Ease.OutQuad);
            PrintedPiece.Draw(slice, size, 1 + i % 2, paints.White, PrintedPiece.Rook.Slice(cuts[i] + gap, cuts[i + 1]));
        }

        LandKnight(page, hits[3], course.Bar(16.5), 1.9f, 4);
    }

    // The shadow of the black knight covers a small bishop.
    private void SwallowTheBishop()
    {
        const float size = 0.7f;
        var (page, hits) = (Page(course.Phrase(4), course.Phrase(5)), Blows(20));
        var shadow = page.Part("Shadow", new(13, -9, 0)).Steps(new(-1.6f, 0, 0), course.Bar(18.5), course.Bar(19), course.Bar(19.5))
            .Steps(new(-0.5f, 0, 0), hits).Steps(new(26, 0, 0), course.Bar(22));
        PrintedPiece.Draw(shadow, -2.9f, 0, paints.Red, PrintedPiece.Knight.Outline);
        var bishop = page.Part("Bishop", new(-1.2f, 0.6f, 0));
        PrintedPiece.Draw(bishop, 1.4f * size, 1, paints.Red, PrintedPiece.Bishop.Shadow(-0.46f, 1.1f));
        PrintWhite(Tilts(bishop, 20, hits).Leaves(hits[3], new(-24, 0, 0), 0.4f), PrintedPiece.Bishop, size, 2);
        LandKnight(bishop, hits[3], course.Bar(21.5), size, 4);
    }

    // Each blow throws back the head of the white knight.
    private void ThrowBackTheHead()
    {
        var hits = Blows(25);
        var head = Tilts(Page(course.Phrase(5), course.Bar(26)).Part("Head", default).Steps(new(0.5f, 0, 0), hits), 24, hits)
            .Sways(course.Phrase(5), (float)course.Song.BarLength / 2, 4, new(0, 0, 2.5f));
        PrintWhite(head.Part("Knight", new(-4, -18, 0)), PrintedPiece.Knight, 5);
    }

    // The black knight stands nose to nose with the shadow of the white knight.
    private void FaceTheShadow()
    {
        const float size = 3, apart = 6.6f, floor = -9.5f;
        var page = Page(course.Bar(26), course.Phrase(6));
        PrintedPiece.Draw(page.Part("Shadow", new(-apart, floor, 0)), size, 0, paints.Shade, PrintedPiece.Knight.Outline);
        PrintBlack(page.Part("Knight", new(apart, floor, 0)), -size, 3);
    }

    // The black knight hops past the shadows of the fallen.
    private void PassTheShadows()
    {
        var page = Page(course.Phrase(6), course.Phrase(7));
        double[] hops = [course.Bar(29), course.Bar(30), course.Bar(31), course.Bar(32)];
        var wall = page.Part("Wall", default).Steps(new(-9, 0, 0), hops[..3]).Steps(new(-28, 0, 0), hops[3]);
        foreach (var (i, piece) in new[] { PrintedPiece.King, PrintedPiece.Rook, PrintedPiece.Bishop, PrintedPiece.Knight }.Index())
            PrintedPiece.Draw(wall.Part("Shadow", new(1.2f + 9 * i, -8, 0)), 2.4f, 0, paints.Rose, piece.Outline);
        PrintBlack(page.Part("Knight", new(-3.4f, -8, 0)).Answers(Played(hops), static hop => (hop.move, hop.release) = (new(0, 2, 0), 0.4f)), 0.8f, 3);
    }

    // The black knight stands alone on the board. He has the shadows of all the others, which rise one after another.
    private void StandAlone()
    {
        var square = Page(course.Phrase(7), course.Song.End + 60).Part("Square", new(0, -3.6f, 0));
        foreach (var (i, (piece, lean, bar)) in new[]
        {
            (PrintedPiece.Rook, -0.56f, 34), (PrintedPiece.Knight, 0.3f, 34.5), (PrintedPiece.Bishop, -0.3f, 33.5), (PrintedPiece.King, 0.02f, 33),
        }.Index())
        {
            var shadow = square.Part("Shadow", default).Flows(course.Bar(bar), 0.5f, isUpwards: true, Ease.OutBack);
            PrintShadow(shadow, 1.55f, paints.Red, piece.Shadow(lean), 2 * i);
        }

        PrintBlack(square, 1.2f, 8);
        LayBoard(square, 7);
    }

    // Adds the squares of a chess board that lies on the ground, from the bottom of the window up to the line on which the pieces stand.
    private void LayBoard(SceneObject part, int rows)
    {
        const float width = 3.4f, vanishing = 4.6f, height = 12;
        for (var row = 0; row < rows; row++)
            for (var column = -14; column < 14; column++)
                if ((column + row) % 2 == 0)
                    part.Draw(-1, paints.Tile, Corner(column, row), Corner(column + 1, row), Corner(column + 1, row + 1), Corner(column, row + 1));

        static Vector2 Corner(int column, int row)
        {
            var depth = 1 + 0.24f * row;
            return new(width * column / depth, vanishing - height / depth);
        }
    }

    private static IEnumerable<PlayedNote> Played(IEnumerable<double> times) => times.Select(static time => new PlayedNote(time, 60, 1));
}
