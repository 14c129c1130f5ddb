using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The armies of chess pieces on the board.
internal sealed partial class TheWarCourse
{
    private const float Broad = 5;

    // A factor for the height of pieces when a free position is sought. It keeps tall pieces farther from the path.
    private const float Overlook = 1.7f;

    // Difference between the numbers of two squares that lie one behind the other.
    private const int NextRank = 31;

    // Pieces rise and leap up to this far ahead of the line, in seconds of the run.
    private const double Sight = 10;

    private void PlacePieces()
    {
        const int half = 4;
        for (var row = -1; row < FirstGone; row++)
        {
            if (!IsChess(row)) continue;
            var time = (row + 0.5) * Square / CourseWay.Ahead(1);
            // In this part of the board, `DriveThemBack` adds the pieces.
            if (time > course.Bar(11) && time < storm - 3) continue;
            var way = course.Way.At(Math.Max(time, 0)).X;
            var middle = (int)MathF.Round(way / Square);
            var rank = new SceneObject("Rank");
            var pieces = row < FirstBroken ? rank : Sinks(rank, Breaks[FirstGone - 1 - row]);
            for (var column = middle - half; column <= middle + half; column++)
            {
                var number = row * NextRank + column;
                if (IsEmpty(number) || row * Square < chess.Back && (column < -3 || column > 4)) continue;
                Stand(pieces, number, time, new(column * Square, -course.Depth, row * Square), column * Square < way);
            }

            course.Put(rank, course.On(Math.Max(time, 0)).Straight with { Place = default });
        }
    }

    // A pawn with a banner hops in time with the song.
    private void RaiseTheBanner()
    {
        const float size = 3;
        var passes = storm + 4.6;
        if (course.FindRoom(passes, true, 5, 2 * size, 6, 24) is not { } spot) return;
        var bearer = new SceneObject("Banner bearer");
        var pawn = bearer.Part("Rises", default).Flows(RisesAt(passes), 0.6f, isUpwards: true, Ease.OutBack)
            .Part("Hops", default).Floats(storm + 4 * course.Beat, 0.75f * course.Beat, 16, new(0, 2.2f, 0), Ease.OutQuad)
            .Take(BoardPieces.Pawn(size, paints.Ivory));
        pawn.Solid("Cylinder 8", new Vector3(-0.5f, 1.5f, 0) * size, new Vector3(0.08f, 3, 0.08f) * size, paints.Wood);
        pawn.Part("Waves", new Vector3(-0.5f, 2.05f, 0) * size).Sways(storm, course.Beat, 24, new(0, 24, 0))
            .Board("0,0 0,0.9 -1.5,0.8 -1.1,0.45 -1.5,0.1", default, size, size, 0.1f, paints.Accent);
        course.Put(bearer, spot);
    }

    // Adds large fallen pieces beside the path, where its long legs leave the board empty.
    private void LayTheFallen()
    {
        const float size = 2.4f;
        (double Time, float Right, float Ahead, string Kind)[] fallen =
        [
            (44, -6.6f, -14.8f, "Pawn"), (48.9, -4.1f, -13.4f, "Knight"), (51, -4.7f, -14.4f, "Pawn"), (52.5, -1.2f, -11, "Bishop"), (54, -8.2f, -15, "Pawn"),
        ];
        foreach (var (i, (time, right, ahead, kind)) in fallen.Index())
        {
            var spot = course.On(time).Straight.Moved(right, ahead).Up(-course.Depth);
            course.KeepFree(spot.Place, Broad / 2, time);
            var (army, mark) = i % 2 == 0 ? (paints.Ivory, paints.Slate) : (paints.Accent, paints.Ivory);
            var piece = new SceneObject("Fallen piece");
            var lies = piece.Part("Lies", default).Take(BoardPieces.Foot(Broad, army, mark))
                // The pieces lie across the view, so that the player sees their heads and not only their feet.
                .Take(BoardPieces.Lying(Figure(kind, size, army, mark), 0.6f * size, Height(kind) * size, course.ViewAt(time).Y + (i % 2 == 0 ? 100 : -100)));
            var passes = spot.Place.Z / CourseWay.Ahead(1);
            if (passes < storm + Sight) lies.Grows(RisesAt(passes));
            course.Put(piece, spot);
        }
    }

    // Returns the time at which pieces rise from the board, if the line passes them at `time`. Each blow raises a third of the pieces.
    private double RisesAt(double time) => Blows(15)[(int)Math.Clamp((time - storm) * 3 / Sight, 0, 2)];

    private static bool IsEmpty(int square) => Any(square, 1) < 0.36f;

    private void Stand(SceneObject rank, int number, double time, Vector3 place, bool isLeft)
    {
        var isStanding = time > storm - 3;
        var size = 2.3f + 0.5f * Any(number, 2);
        var kind = (int)(Any(number, 3) * 9) switch { 0 or 1 => "Rook", 2 or 3 => "Knight", 4 => "Bishop", _ => "Pawn" };
        var room = isStanding && kind != "Pawn" ? Broad / 2 + 0.9f : Broad / 2;
        // Before the board breaks, the armies consist of pawns, to keep the view clear.
        if (time > course.Bar(22.4)) kind = "Pawn";
        if (!course.TryTake(place, room, isStanding ? Height(kind) * size * Overlook : 0.2f))
        {
            if (!isStanding || !course.TryTake(place, Broad / 2, Height(kind = "Pawn") * size)) return;
        }

        // More pieces are red in the storm.
        var isRed = Any(number, 4) < (time < course.Bar(11) ? 0.16f : 0.4f);
        var (army, mark) = isRed ? (paints.Accent, paints.Ivory) : isLeft ? (paints.Ivory, paints.Slate) : (paints.Slate, paints.Ivory);
        var piece = rank.Part("Square", place);
        var foot = piece.Part("Foot", default).Take(BoardPieces.Foot(Broad, army, mark));
        if (time < storm) foot.Solid("Cylinder 24", new(0.25f, 0.055f, -0.6f), new(Broad, 0.01f, Broad), paints.Shadow);
        if (!isStanding)
        {
            // If the next square towards the player is free, the piece comes from there as the line approaches.
            var moves = OnPulse(time < 5 ? 0.65 * (1 + number % 4) : time - 1.3 - 0.65 * (number % 3));
            if (place.Z > 0 && IsEmpty(number - NextRank) && course.TryTake(place - new Vector3(0, 0, Square), 1.4f, 0))
            {
                // The piece lies above the one that it takes.
                foot.Transform.LocalPosition = new(0, 0.07f, 0);
                foot.Rises(moves, new(0, 0, -Square), 0.3f);
                piece.Part("Plan", new(0, 0.06f, -Square)).Flows(moves - course.Beat, 0.25f).Take(Arrow(paints.Move));
                // An enemy pawn on the target square is captured.
                piece.Part("Taken", new(0, -0.01f, 0)).Leaves(moves + 0.1, new(isLeft ? -80 : 80, 0, -30), 0.8f, Ease.InQuad)
                    .Take(BoardPieces.Foot(Broad, isRed ? paints.Slate : paints.Accent, paints.Ivory))
                    .Take(BoardPieces.Mark("Pawn", Broad, paints.Ivory));
            }

            foot.Take(BoardPieces.Mark(kind, Broad, mark));
        }
        else
        {
            var grows = RisesAt(time);
            var figure = piece.Part("Grow", default);
            if (time < storm + Sight)
            {
                figure.Flows(grows, 0.6f, isUpwards: true, Ease.OutBack);
                // Before the storm, the cyclone turns over this part of the board, so the feet appear only when the pieces rise.
                if (time < storm + 5.5) foot.Grows(grows);
                else piece.Part("Sign", default).Leaves(grows, default, 0.01f).Take(BoardPieces.Mark(kind, Broad, mark));
            }

            var isBroken = Any(number, 5) < 0.26f;
            figure.Take(kind switch
            {
                "Pawn" when isBroken => BoardPieces.Lying(BoardPieces.Pawn(size, army), 0.6f * size, 1.8f * size, 360 * Any(number, 6)),
                "Rook" when isBroken => BoardPieces.BrokenRook(size, army, mark),
                "Rook" => BoardPieces.Rook(size, army, mark, isCracked: number % 2 == 0),
                _ => Figure(kind, size, army, mark),
            });
        }
    }

    private static float Height(string kind) => kind switch { "Rook" => 2.9f, "Bishop" => 3, "Knight" => 2.9f, _ => 1.8f };

    private static SceneObject Figure(string kind, float size, Material army, Material mark) => kind switch
    {
        "Rook" => BoardPieces.Rook(size, army, mark),
        "Bishop" => BoardPieces.Bishop(size, army, mark),
        "Knight" => BoardPieces.Knight(size, army, mark),
        _ => BoardPieces.Pawn(size, army),
    };
}
