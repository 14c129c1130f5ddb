using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures behind the path. They keep their place in the window. Half the height of the window is 10 units.
internal sealed partial class TheWarCourse
{
    /// <summary>Distance of the pictures from the camera, in world units. The drawn part of the path lies before them.</summary>
    public const float Behind = 80;

    // The eighths of a bar on which the tune strikes the four blows, and those of the sigh that follows in the next bar.
    private static readonly int[] blows = [0, 2, 4, 6], sigh = [3, 5, 6, 8];

    // Returns the times in seconds of some eighths of a bar.
    private double[] Notes(int bar, int[] eighths) => [.. eighths.Select(eighth => course.Bar(bar + eighth / 12.0))];

    // Lets the camera see up to `distance` world units from the time `time` on.
    private void SeeUpTo(double time, float distance) => course.Put(Moods.Fog(time, distance, distance + 1, 0.02f), course.On(time));

    // Adds a picture that is visible between two times. `isFlat` adapts its size to the orthographic view. `behind` is its distance from the camera.
    private SceneObject Page(double from, double to, bool isFlat = false, float behind = Behind)
    {
        var page = course.AddClearPage(from, to, default, behind);
        return isFlat ? page.Sized(FlatSize / (behind * MathF.Tan(FieldOfView / 2 * Maths.Radians))) : page;
    }

    // Adds chess pieces at both sides of the page, which only a wide window shows. The pieces jump at the times `jumps`.
    private static void AddCrowd(SceneObject part, PrintedPiece piece, float floor, float size, Material body, Material cut, params ReadOnlySpan<double> jumps)
    {
        for (var i = 0; i < 6; i++)
        {
            var x = (9 + 4 * (i / 2)) * (i % 2 == 0 ? -1 : 1);
            piece.Print(Jumps(part.Part("Piece", new(x, floor, 0)), 0.5f, jumps), size, body, cut, 3);
        }
    }

    // Adds the squares of a chess board that lies on the ground before the horizon. `from` and `to` are the first and the last column.
    private static void LayBoard(SceneObject part, int layer, Material paint, float horizon, int from, int to)
    {
        const float width = 6, vanishing = 4, height = 7;
        for (var row = 0; row < 5; row++)
        {
            var (near, far) = (0.36f + 0.3f * row, 0.66f + 0.3f * row);
            far = MathF.Min(far, height / (vanishing - horizon));
            if (far <= near) return;
            for (var i = from; i < to; i++)
                if ((i + row) % 2 == 0) part.Draw(layer, paint, Corner(i, near), Corner(i + 1, near), Corner(i + 1, far), Corner(i, far));
        }

        static Vector2 Corner(int column, float depth) => new(width * column / depth, vanishing - height / depth);
    }

    private void PrintWhite(SceneObject part, float size, int layer = 0) => part.PrintKnight(size, paints.White, paints.Black, layer);

    private void PrintBlack(SceneObject part, float size, int layer = 0) => part.PrintKnight(size, paints.Black, paints.White, layer);

    // Adds a long shadow on the ground before a knight. `side` is 1 if the knight looks to the right, -1 if he looks to the left.
    private void CastShadow(SceneObject part, float size, int side) =>
        part.Part("Shadow", new(0, 0, 0.1f)).Sized(size).Draw(0, paints.Shade, PrintedKnight.Shadow(side));

    // Adds a part that jumps and lands again at each of the times.
    private static SceneObject Jumps(SceneObject part, float height, params ReadOnlySpan<double> times)
    {
        foreach (var time in times) part = part.Part("Jump", default).Floats(time, 0.13f, 2, new(0, height, 0), Ease.OutQuad);
        return part;
    }

    // A small white knight casts a shadow over the whole page. The shadow grows, opens an eye, and turns round to the knight.
    private void CastTheShadow()
    {
        var ground = Page(0, course.Phrase(2), isFlat: true);
        // Only a wide window shows the pawns. Their shadows are no larger than they are.
        foreach (var x in new[] { -15.4f, -11.4f, 8, 12, 16 })
        {
            var pawn = ground.Part("Pawn", new(x, -6.9f, 0));
            pawn.Part("Shadow", default, new(0, 0, -12)).Sized(0.74f).Draw(0, paints.Black, PrintedPiece.Pawn.Outline);
            PrintedPiece.Pawn.Print(pawn, 0.62f, paints.White, paints.Paper, 2);
        }

        var page = ground.Part("Knight", new(-3.85f, -6.9f, 0));
        // The shadow turns round about an axis through its middle.
        const float middle = 3.4f;
        var shadow = page.Part("Shadow", default, new(0, 0, -12)).Scales(new(1.05f, 1.1f, 1), course.Bar(1.5), course.Bar(2))
            .Part("Middle", new(middle, 0, 0)).Scales(new(-1, 1, 1), course.Bar(2.25)).Part("Shape", new(-middle, 0, 0)).Sized(2.6f);
        shadow.Draw(0, paints.Black, PrintedKnight.Outline);
        shadow.Part("Eye", default).Comes(course.Bar(2), default, 0.01f).Draw(1, paints.Paper, PrintedKnight.Eye);
        PrintWhite(page, 0.62f, 2);
    }
}
