using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures behind the path. They keep their place in the window. Half the height of the window is 10 units.
internal sealed partial class TheWarCourse
{
    private const float HalfHeight = 10;

    /// <summary>Distance of the pictures from the camera, in world units. The drawn part of the path lies before them.</summary>
    public const float Behind = 80;

    // The times of the four blows in the third bar of each sentence.
    private IEnumerable<double> Blows(int bar) => Enumerable.Range(0, 4).Select(blow => course.Bar(bar + blow / 6.0));

    // Lets the camera see up to this distance, in world units.
    private void SeeUpTo(double time, float distance) => course.Put(Moods.Fog(time, distance, distance + 1, 0.02f), course.On(time));

    // Adds a picture that is visible between two times. `x` and `y` are its place in the window, from -1 to 1. `isFlat` is for the orthographic view.
    private SceneObject Page(double from, double to, float x = 0, float y = 0, bool isFlat = false, float behind = Behind)
    {
        var page = course.AddClearPage(from, to, new(x, y), behind);
        return isFlat ? page.Sized(FlatSize / (behind * MathF.Tan(FieldOfView / 2 * Maths.Radians))) : page;
    }

    // Adds one of the `PieceOutlines`.
    private static void Print(SceneObject part, string piece, float size, Material ink, float layer = 0) =>
        part.Board(piece, new(0, 0, -0.1f * layer), size * PieceOutlines.Unit, size * PieceOutlines.Unit, 0.001f, ink);

    // A small king casts a shadow over the whole page. The shadow grows with the bars.
    private void CastTheShadow()
    {
        var page = Page(0, course.Phrase(2), isFlat: true).Part("King", new(-3.6f, -5.6f, 0));
        var shadow = page.Part("Shadow", default, new(0, 0, -27));
        foreach (var bar in new[] { 1.5, 2, 2.5 }) shadow = shadow.Part("Longer", default).Swells(course.Bar(bar), 0.4f, 1, new(1.06f, 1.14f, 1), Ease.OutCubic);
        Print(shadow, PieceOutlines.King, 4, paints.Ink);
        Print(page, PieceOutlines.King, 0.55f, paints.Second, 1);
    }

    // The king is larger than the page. The blows turn the four pieces before him upside down.
    private void ShowTheCrown()
    {
        var (from, to) = (course.Phrase(2), course.Bar(8));
        var king = Page(from, to, 0.62f).Part("King", new(1.6f, -25, 0)).Floats(course.Bar(4), (float)(to - course.Bar(4)), 1, new(-2, 0, 0));
        Print(king, PieceOutlines.King, 7.2f, paints.Ink);
        string[] army = [PieceOutlines.Rook, PieceOutlines.Knight, PieceOutlines.Bishop, PieceOutlines.Queen];
        foreach (var ((i, blow), piece) in Blows(5).Index().Zip(army)) Stand(piece, new(-4.6f + 1.75f * i, 6.8f, 0), 0.85f, from, blow, to);
    }

    // Adds a small piece that turns upside down and red at `taken`. `place` is its middle.
    private void Stand(string piece, Vector3 place, float size, double from, double taken, double to)
    {
        var foot = new Vector3(0, -1.6f * size, 0);
        Print(Page(from, taken).Part("Piece", place + foot), piece, size, paints.Ink, 1);
        Print(Page(taken, to).Part("Turns", place).Ticks(taken, 0.3f, 1, new(0, 0, -180)).Part("Piece", foot), piece, size, paints.Second, 1);
    }

    // A giant hand comes down with the blows and takes a pawn away.
    private void MoveTheHand()
    {
        const float step = 1.6f;
        var (from, to) = (course.Bar(8), course.Phrase(3));
        var taken = Page(from, to, isFlat: true).Part("Taken", new(-2.6f, -1.6f, 0)).Floats(course.Bar(12), 0.6f, 1, new(0, 16, 0), Ease.InQuad);
        Print(taken.Part("Pawn", new(0, -2.4f, 0)), PieceOutlines.Pawn, 1.2f, paints.Second, -1);
        var hand = taken.Part("Hand", new(0, 4 * step, 0)).Rises(from, new(4, 12, 0), 0.5f, Ease.OutCubic);
        foreach (var blow in Blows(10)) hand = hand.Part("Step", default).Floats(blow, 0.2f, 1, new(0, -step, 0), Ease.OutCubic);
        hand.Take(GiantHand.Build(3, paints.Ink, paints.Paper));
    }

    // One half of the king is black on white, the other half white on black. The blows move the halves apart, and a last one joins them again.
    private void CutTheKing()
    {
        const float size = 3.9f, step = 0.4f;
        var (from, to) = (course.Phrase(3), course.Phrase(4));
        foreach (var side in new[] { -1, 1 })
        {
            var half = Page(from, to);
            if (side > 0) half.Solid("Quad", new(20, 0, 0.1f), new(40, 2.4f * HalfHeight, 1), paints.Ink);
            var king = half.Part("Half", new(0, -9, 0));
            foreach (var blow in Blows(15)) king = king.Part("Slides", default).Floats(blow, 0.2f, 1, new(0, step * side, 0), Ease.OutCubic);
            king = king.Part("Joins", default).Floats(course.Bar(17), 0.3f, 1, new(0, -4 * step * side, 0), Ease.OutCubic);
            Print(king, PieceOutlines.HalfKing(side), size, side < 0 ? paints.Ink : paints.Paper);
        }
    }

    // In each bar, lightning strikes another piece: the bolt shows a small piece, or splits one that is as high as the page.
    private void StrikeWithLightning()
    {
        const string bolt = "3.2,12 7.8,12 2.2,0.2 4.4,0.2 -4.8,-13 -1.2,-2.6 -3.4,-2.6";
        const string crack = "1.4,12 3.4,12 0.6,1.6 2.6,1.6 -2.6,-13 -0.6,-1 -2.2,-1";
        foreach (var (i, (piece, size)) in new[]
        {
            (PieceOutlines.Knight, 2), (PieceOutlines.Rook, 6.2f), (PieceOutlines.Bishop, 2.1f), (PieceOutlines.Queen, 4.7f), (PieceOutlines.King, 1.8f),
        }.Index())
        {
            var page = Page(course.Bar(18 + i), course.Bar(19 + i)).Part("Side", default);
            if (i % 2 == 0)
            {
                page.Board(bolt, default, 1, 1, 0.001f, paints.Ink);
                Print(page.Part("Piece", new(0.1f, 0.2f, 0), new(0, 0, -23)), piece, size, paints.Paper, 1);
            }
            else
            {
                Print(page.Part("Piece", new(0, -8.5f, 0)), piece, size, paints.Ink);
                page.Board(crack, new(0, 0, -0.1f), 1, 1, 0.001f, paints.Paper);
            }
        }
    }

    // Two rows of giant pieces stand beside the path. The blows throw them over, one after the other. Only the king is left, and comes nearer.
    private void RunThroughTheArmy()
    {
        const float away = 15, size = 7, end = 140;
        string[] army = [PieceOutlines.Rook, PieceOutlines.Knight, PieceOutlines.Bishop, PieceOutlines.Queen];
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        SeeUpTo(from, end + 10);
        SeeUpTo(to, Behind + 3);
        double[] blows = [.. Blows(25)];
        var king = Page(from, to, behind: end).Part("King", new(0, 9.4f, 0));
        foreach (var bar in new[] { 26, 27 }) king = king.Part("Nearer", default).Swells(course.Bar(bar), 0.3f, 1, new(1.35f, 1.35f, 1), Ease.OutCubic);
        Print(king.Part("Foot", new(0, -7.1f, 0)), PieceOutlines.King, 1.5f, paints.Ink);
        var field = course.Root.Part("Army", default).Leaves(to, default, 0.01f).Part("Begins", default).Comes(from, default, 0.01f);
        field.Add<Landmark>();
        for (var i = 0; i < 9; i++)
        {
            var time = from + i * course.Song.BarLength;
            foreach (var side in new[] { -1, 1 })
            {
                var piece = field.Part("Piece", new(course.Way.MeanX(time, 4, 0.5) + away * side, -course.Depth, CourseWay.Ahead(time)))
                    .Ticks(blows[i % blows.Length], 0.4f, 1, new(84, 0, 0), Ease.InQuad).Part("Side", default);
                // The knights look at the path.
                piece.Transform.LocalScale = new(side, 1, 1);
                Print(piece, army[i % army.Length], size, i % 2 == 0 ? paints.Ink : paints.PaleRed);
            }
        }
    }

    // A pawn has become larger than the page. With each bar it rises, and the small king before it leans back until he falls.
    private void RaiseThePawn()
    {
        var (from, to) = (course.Phrase(6), course.Phrase(7));
        var pawn = Page(from, to, -0.75f).Part("Pawn", new(0, -16, 0));
        var king = Page(from, to, 0.6f).Part("King", new(0, 4.8f, 0));
        for (var bar = 29; bar <= 32; bar++)
        {
            pawn = pawn.Part("Rises", default).Floats(course.Bar(bar), 0.3f, 1, new(0, 1.3f, 0), Ease.OutCubic);
            king = king.Part("Leans", default).Ticks(course.Bar(bar), 0.3f, 1, new(0, 0, bar < 32 ? -6 : -72), Ease.OutCubic);
        }

        Print(pawn, PieceOutlines.Pawn, 10.8f, paints.Ink);
        Print(king, PieceOutlines.King, 0.75f, paints.Second);
    }

    // The path leads into the king. He grows with the blows until the page is white.
    private void OpenTheDoor()
    {
        // The lane behind the finish comes into view when the path reaches it.
        const float near = 64;
        SeeUpTo(course.Phrase(7), near + 2);
        var king = Page(course.Phrase(7), course.Song.End, behind: near).Part("King", new(0, 2, 0));
        foreach (var blow in Blows(35)) king = king.Part("Nearer", default).Swells(blow, 0.3f, 1, new(1.5f, 1.5f, 1), Ease.OutCubic);
        Print(king.Part("Foot", new(0, -4.6f, 0)), PieceOutlines.King, 4.4f, paints.Ink);
    }

    // A small pawn at the end of the lane casts the shadow of a king. They stand there, because the view moves when the results appear.
    private void CrownThePawn()
    {
        const float away = 128;
        var end = course.Song.End;
        SeeUpTo(end, 1.5f * away);
        var stage = new SceneObject("Last picture");
        var shown = stage.Part("Begins", default).Comes(end, default, 0.01f);
        Print(shown.Part("Shadow", new(0, -102, 1)), PieceOutlines.King, 36, paints.Ink);
        Print(shown, PieceOutlines.Pawn, 8, paints.Paper);
        course.Put(stage, course.On(end).Straight.Moved(0, away));
    }
}
