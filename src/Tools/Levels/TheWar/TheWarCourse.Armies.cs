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

    // The number of half beats between the rise of the nearest rank and the rise of the farthest one.
    private const int Ranks = 8;

    // Difference between the numbers of two squares that lie one behind the other.
    private const int NextRank = 31;

    // Pieces rise and leap up to this far ahead of the line, in seconds of the run.
    private const double Sight = 10;

    private void PlacePieces()
    {
        for (var row = -1; row * Square < CourseWay.Ahead(course.Song.End + 8); row++)
        {
            if (!IsChess(row)) continue;
            var time = (row + 0.5) * Square / CourseWay.Ahead(1);
            var way = course.Way.At(Math.Clamp(time, 0, course.Song.End)).X;
            var rank = new SceneObject("Rank");
            // In this part of the board, `DriveThemBack` adds the pieces.
            if (time > course.Bar(11) && time < storm - 3) continue;
            var (middle, isBattle) = ((int)MathF.Round(way / Square), IsBattle(time));
            var half = isBattle ? 9 : 4;
            var (west, east) = (rank.Part("West", default), rank.Part("East", default));
            for (var column = middle - half; column <= middle + half; column++)
            {
                var (number, isLeft) = (row * NextRank + column, column * Square < way);
                if (isBattle ? !IsInFormation(row, MathF.Abs(column * Square - way) / Square) : IsEmpty(number)) continue;
                if (row * Square < chess.Back && (column < -3 || column > 4)) continue;
                Stand(isLeft ? west : east, number, time, new(column * Square, -course.Depth, row * Square), isLeft);
            }

            March(west, row, time, 1);
            March(east, row, time, -1);
            course.Put(rank, course.On(Math.Clamp(time, 0, course.Song.End)).Straight with { Place = default });
        }
    }

    // Adds large fallen pieces beside the path, where its long legs leave the board empty.
    private void LayTheFallen()
    {
        const float size = 2.4f;
        (double Time, float Right, float Ahead, string Kind)[] fallen =
        [
            (44, -6.6f, -14.8f, "Pawn"), (48.9, -4.1f, -13.4f, "Knight"), (51, -4.7f, -14.4f, "Pawn"), (52.5, -1.2f, -11, "Bishop"), (54, -3.2f, -13, "Pawn"),
            (62.5, -14.8f, -8.6f, "Pawn"), (66, 6, -13.4f, "Pawn"), (67, -1, -11.8f, "Pawn"), (70, 3.8f, -10, "Knight"), (84.8, -0.6f, -14.2f, "Pawn"),
            (90, -4.5f, -16.4f, "Pawn"), (91, -1.2f, -13.2f, "Bishop"),
        ];
        // No piece stands before the corners below the giant's hand.
        course.KeepFree(course.On(84.8).Straight.Moved(2.5f, 11).Up(-course.Depth).Place, 3, 84.8);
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

    // Whether a piece stands on a square in the battle. Both armies stand close to the path, with blocks of reserves farther away.
    private static bool IsInFormation(int row, float squaresAway) => squaresAway <= 3.3f || squaresAway > 5 && squaresAway < 9 && row % 5 > 1;

    private bool IsBattle(double time) => time > course.Phrase(6) + 0.5 && time < course.Bar(32) + 1;

    // In the later parts of the course, makes a row of pieces leap in time with the song. In the battle, the row leaps towards the other army.
    private void March(SceneObject rank, int row, double time, int side)
    {
        var pace = 1.5 * course.Beat;
        rank.Answers(
            Enumerable.Range(0, (int)Math.Round((last - course.Phrase(6)) / pace))
                .Where(step => (step + row) % 2 == 0)
                .Select(step => new PlayedNote(course.Phrase(6) + step * pace, 60, 1))
                .Where(step => step.Time > time - Sight && step.Time < time + 2),
            step => (step.move, step.attack, step.release) = (new(IsBattle(time) ? 1.8f * side : 0, 1.3f, 0), 0.16f, 0.34f));
    }

    // Returns the time at which pieces rise from the board, if the line passes them at `time`.
    private double RisesAt(double time) => storm + (1 + (int)Math.Clamp((time - storm + 1.5) * Ranks / Sight, 0, Ranks)) * course.Beat / 2;

    private static bool IsEmpty(int square) => Any(square, 1) < 0.36f;

    private void Stand(SceneObject rank, int number, double time, Vector3 place, bool isLeft)
    {
        var isStanding = time > storm - 3 && time < last + Sight;
        var size = 2.3f + 0.5f * Any(number, 2);
        var kind = (int)(Any(number, 3) * 9) switch { 0 or 1 => IsBattle(time) ? "Knight" : "Rook", 2 or 3 => "Knight", 4 => "Bishop", _ => "Pawn" };
        var room = isStanding && kind != "Pawn" ? Broad / 2 + 0.9f : Broad / 2;
        // In these parts of the course, the armies consist of pawns, to keep the view clear.
        if (time > last - 2 || time > course.Bar(22.4) && time < course.Phrase(6) + 0.5) kind = "Pawn";
        if (!course.TryTake(place, room, isStanding ? Height(kind) * size * Overlook : 0.2f))
        {
            if (!isStanding || !course.TryTake(place, Broad / 2, Height(kind = "Pawn") * size)) return;
        }

        // More pieces are red in the later parts. In the battle, the army on the right is red.
        var isRed = IsBattle(time) ? !isLeft : Any(number, 4) < (time < course.Bar(11) ? 0.16f : 0.4f);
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
