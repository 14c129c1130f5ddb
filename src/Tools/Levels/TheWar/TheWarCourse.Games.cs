using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Several board games on one table, which the line crosses before the storm.
internal sealed partial class TheWarCourse
{
    private const float Rim = 1.4f;

    private static readonly Board chess = new(-10.5f, 45.5f, 3.5f, 56);
    private static readonly Board backgammon = new(54.5f, 125.5f, 7, 51);
    private static readonly Board snakes = new(134.5f, 211.5f, 17.5f, 70);

    // The distance from the start to the last board, in world units.
    private const float Front = 220.5f;

    // Whether a row belongs to a chess board. Other games lie between the two chess boards.
    private static bool IsChess(int row) => row * Square < chess.Back || row * Square > Front;

    private void LayTable()
    {
        const float near = -120, left = -120, right = 150;
        var table = new SceneObject("Table");
        // The parts of the table lie side by side, because overlapping ones would show through each other.
        var done = near;
        foreach (var board in new[] { chess, backgammon, snakes })
        {
            var west = board.Middle - board.Width / 2;
            var east = board.Middle + board.Width / 2;
            Cover(left, right, done, board.Front, paints.Table);
            Cover(left, west, board.Front, board.Back, paints.Table);
            Cover(west, east, board.Front, board.Back, paints.Ground);
            Cover(east, right, board.Front, board.Back, paints.Table);
            done = board.Back;
            foreach (var edge in new[] { board.Front - Rim / 2, board.Back + Rim / 2 })
                table.Solid("Cube", new(board.Middle, 0.1f, edge), new(board.Width + 2 * Rim, 0.2f, Rim), paints.Wood);
            foreach (var edge in new[] { west - Rim / 2, east + Rim / 2 })
                table.Solid("Cube", new(edge, 0.1f, (board.Front + board.Back) / 2), new(Rim, 0.2f, board.Back - board.Front), paints.Wood);
            table.Solid("Cube", new(board.Middle + 0.6f, 0.06f, board.Front - Rim - 1), new(board.Width + 2 * Rim, 0.01f, 2), paints.Shadow);
        }

        Cover(left, right, done, Front, paints.Table);
        table.Solid("Cube", new((left + right) / 2, 0.1f, Front - Rim / 2), new(right - left, 0.2f, Rim), paints.Wood);
        table.Part("Cup", new(-42, 0.08f, -17)).Take(BoardTable.Cup(paints, 15));
        var clock = table.Part("Clock", new(-19, 0.08f, -18.2f), new(0, 5, 0));
        clock.Transform.LocalScale = new(2.05f, 1, 2.05f);
        clock.Take(BoardTable.Clock(paints, course.Beat));
        // More objects farther from the path, which fill wide windows.
        table.Part("Record", new(-46, 0.08f, 16), new(0, -12, 0)).Take(BoardTable.Record(paints));
        table.Part("Biscuits", new(55, 0.08f, 22)).Take(BoardTable.Biscuits(paints));
        table.Part("Second cup", new(-29.5f, 0.08f, 58), new(0, 60, 0)).Take(BoardTable.Cup(paints, 13));
        table.Part("Second record", new(54, 0.08f, 98), new(0, 24, 0)).Take(BoardTable.Record(paints));
        for (var i = 0; i < 6; i++)
            table.Part("Taken", new(40 + 6 * (i % 3), 0.08f, -1.5f - 6.4f * (i / 3)), new(0, 20 * i, 0))
                .Take(BoardPieces.Foot(Broad, i % 2 == 0 ? paints.Accent : paints.Slate, paints.Ivory))
                .Take(BoardPieces.Mark(i % 3 == 0 ? "Knight" : "Pawn", Broad, paints.Ivory));
        course.Put(table, course.On(0).Straight with { Place = new(0, -course.Depth, 0) });

        void Cover(float west, float east, float front, float back, Material paint) =>
            table.Solid("Plane", new((west + east) / 2, 0, (front + back) / 2), new(east - west, 0.001f, back - front), paint);
    }

    // Lays the ground of the last boards, before, beside and behind the box.
    private void LayLand()
    {
        const double behind = 16;
        const float side = 200;
        var end = CourseWay.Ahead(course.Song.End + behind);
        course.Ground = paints.Ground;
        Lay(0, 2 * side, Front, BreakStart, 0);
        Lay(BoxMiddle - (BoxWidth + side) / 2, side, BreakStart, Hinge, 0);
        Lay(BoxMiddle + (BoxWidth + side) / 2, side, BreakStart, Hinge, 0);
        Lay(0, 2 * side, Hinge, end, Fall);

        void Lay(float middle, float width, float from, float to, float depth) =>
            course.Solid("Plane", course.On(0).Straight with { Place = new(middle, -course.Depth - depth, (from + to) / 2) },
                new(width, 0.001f, to - from), paints.Ground);
    }

    // Adds a backgammon board, on which some counters move with the beat.
    private void PlayBackgammon()
    {
        const int points = 12;
        const float width = 4, bar = 3, length = 30, counter = 3.9f;
        // Index of the triangle on which a player's hand lays a counter.
        const int played = 7;
        var board = new SceneObject("Points");
        var ground = new Vector3(backgammon.Middle, 0.04f - course.Depth, 0);
        board.Solid("Cube", ground + new Vector3(0, 0, (backgammon.Front + backgammon.Back) / 2),
            new(bar - 0.6f, 0.01f, backgammon.Back - backgammon.Front), paints.Rise);
        foreach (var (i, time) in new[] { 8.2, 12.6 }.Index())
            course.PutFree(TableGames.Die(OnPulse(time - 1), 5 - i, 6, paints.Slate, paints.Ivory, paints.Shadow), time, i == 0, 4.4f, 0, 1.2f, 14);
        for (var i = 0; i < points; i++)
            foreach (var side in new[] { -1, 1 })
            {
                var foot = ground + new Vector3((i - points / 2 + 0.5f) * width + (i < points / 2 ? -bar / 2 : bar / 2), 0,
                    side < 0 ? backgammon.Front : backgammon.Back);
                board.Solid("Plate -0.46,0 0.46,0 0,1", foot, new(width, 0.01f, length), (i + side) % 2 == 0 ? paints.Rise : paints.Plan,
                    new(0, side < 0 ? 0 : 180, 0)).Answers(Waves(Math.Abs(i - points / 2 + 0.5f)), glow =>
                    {
                        glow.glow = paints.Shine;
                        glow.release = 0.5f;
                    });
                var number = 2 * i + (side + 1) / 2;
                var isRed = Any(i, side + 20) < 0.5f;
                var count = (int)(2 + 4.4f * Any(number, 22));
                for (var k = 0; k < count; k++)
                {
                    var place = foot - new Vector3(0, 0, side * (k + 0.5f) * counter);
                    if (!course.TryTake(place, 0.45f * counter, 0)) continue;
                    var piece = board.Part("Counter", place);
                    // On some triangles, the last counter comes from the neighbouring triangle, where it may lie on another one.
                    var moves = OnPulse(place.Z / CourseWay.Ahead(1) - 1.3 - 0.65 * (number % 3));
                    if (k == count - 1 && (i, side) == (played, -1)) piece = LayCounter(piece);
                    else if (k == count - 1 && i % 2 == 0) piece = piece.Part("Move", default).Rises(moves, new(width, 0.15f, side * counter), 0.3f);
                    piece.Take(BoardPieces.Foot(0.96f * counter, isRed ? paints.Accent : paints.Slate, paints.Ivory));
                    piece.Solid("Cylinder 24", new(0.25f, 0.03f, -0.6f), new(counter, 0.01f, counter), paints.Shadow);
                }
            }

        course.Put(board, course.On(backgammon.Front / CourseWay.Ahead(1)).Straight with { Place = default });
    }

    // Returns the times at which a point of the backgammon board lights up. In each bar, a wave of light runs from the middle to the sides.
    private IEnumerable<PlayedNote> Waves(float fromMiddle) =>
        Enumerable.Range(2, 6).Select(bar => new PlayedNote(course.Bar(bar) + fromMiddle * course.Beat / 2, 60, 1));

    // The three blows that silence the trumpet turn over three counters on the backgammon board.
    private void TurnTheCounters()
    {
        const float size = 6;
        foreach (var (i, blow) in Blows(5).Index())
        {
            var spot = course.On(blow + 0.6 + 0.5 * i).Straight.Moved(-8.5f, 3 + 3 * i).Up(0.3f - course.Depth);
            if (!course.TryTake(spot.Place, size / 2, 0)) continue;
            var counter = new SceneObject("Turning counter");
            counter.Solid("Cylinder 24", new(0.3f, -0.1f, -0.8f), new(size, 0.01f, size), paints.Shadow);
            var turns = counter.Part("Leaps", default).Floats(blow - 0.15, 0.15f, 2, new(0, size, 0), Ease.OutQuad).Part("Turns", default)
                .Ticks(blow - 0.15, 0.3f, 1, new(0, 0, 180), Ease.InOutSine);
            turns.Take(BoardPieces.Foot(size, paints.Accent, paints.Ivory)).Take(BoardPieces.Mark("Rook", size, paints.Ivory));
            turns.Part("Lower side", default, new(0, 0, 180)).Take(BoardPieces.Foot(size, paints.Slate, paints.Ivory))
                .Take(BoardPieces.Mark("King", size, paints.Ivory));
            course.Put(counter, spot);
        }
    }

    // Adds a hand that brings a counter from the side of the table. Returns the part of the counter that moves with the hand.
    private SceneObject LayCounter(SceneObject counter)
    {
        const float reach = 60, yaw = 58, seconds = 1.2f;
        var comes = OnPulse(5.2);
        var leaves = OnPulse(10.4);
        var arm = counter.Part("Turn", new(0, 0.25f, 0), new(0, yaw, 0)).Part("Back", default).Leaves(leaves, new(0, 0, reach), 1.8f)
            .Part("Reach", default).Rises(comes, new(0, 0, reach), seconds, Ease.OutCubic);
        AddHand(arm, paints.Slate);
        var (sin, cos) = MathF.SinCos(yaw * Maths.Radians);
        return counter.Part("Along", default).Rises(comes, new(reach * sin, 0, reach * cos), seconds, Ease.OutCubic);
    }

    private void PlaySnakesAndLadders()
    {
        const int columns = 10;
        var pulse = 1.5f * course.Beat;
        var board = new SceneObject("Snakes");
        for (var row = 0; row < 11; row++)
            for (var column = row % 2; column < columns; column += 2)
                board.Solid("Cube", new(snakes.Middle + (column - columns / 2f + 0.5f) * Square, 0.04f, snakes.Front + (row + 0.5f) * Square),
                    new(Square, 0.01f, Square), paints.Rise);
        // The snake on the right lies down again before it would hide the path.
        foreach (var (x, z, yaw, size, sinks) in new[] { (-5f, 157f, 10f, 1f, surfaces), (43, 172, 0, 1, course.Bar(8.75)), (-6, 194, -20, 0.6f, surfaces) })
        {
            var wakes = OnPulse(z / CourseWay.Ahead(1) - 4);
            var place = board.Part("Place", new(x, 0.1f, z), new(0, yaw, 0));
            place.Transform.LocalScale = new(size, 1, size);
            // The solid snake takes the place of the flat one.
            place.Part("Flat", default).Leaves(course.Bar(8), default, 0.01f)
                .Take(TableGames.Snake(wakes, pulse, 14, paints.Snake, paints.Spots, paints.Ivory, paints.Accent, paints.Shadow));
            place.Take(TableGames.RisenSnake(course.Bar(8), sinks, pulse, 14, paints.Snake, paints.Spots, paints.Ivory, paints.Accent, paints.Slate));
        }

        // The ladders fall over with the beat when the line has passed.
        foreach (var (x, z, yaw, falls) in new[] { (42f, 140f, -60f, dives + 2), (-2, 199, -20, course.Bar(10.125)), (50, 201, 30, course.Bar(10.5)) })
            board.Part("Place", new(x, 0.08f, z), new(0, yaw, 0)).Take(TableGames.RisingLadder(course.Bar(8) + 0.5 * course.Beat, falls, 7, paints.Ivory, paints.Shadow));
        foreach (var (time, aside, ahead) in new[] { (20.0, 6.2f, -13f), (22.5, 12.5f, -9f), (24.5, 12f, -10.5f), (24.9, -6f, -8f) })
            board.Part("Die", course.On(time).Straight.Moved(aside, ahead).Place with { Y = 0.08f }, new(0, 25, 0)).Lands(OnPulse(time - 2.3), 22, 0.5f)
                .Take(TableGames.TumblingDie(OnPulse(time - 2), pulse, 5, 3.6f, paints.Ivory, paints.Accent, paints.Shadow));
        // Counters of the players stand before the last corner on this board.
        foreach (var (aside, ahead, paint) in new[] { (-10.5f, -7f, paints.Snake), (-8, -9.5f, paints.Spots) })
            board.Part("Player", course.On(course.Bar(10.25)).Straight.Moved(aside, ahead).Place with { Y = 0.08f }).Grows(dives, 0.4f)
                .Take(BoardPieces.Pawn(2.6f, paint));
        course.Put(board, course.On(snakes.Front / CourseWay.Ahead(1)).Straight with { Place = new(0, -course.Depth, 0) });
    }

    // Long before the war, the two kings stand beyond the snakes and ladders, each behind a row of pawns.
    private void WakeTheKings()
    {
        const float size = 4.8f, away = 5.6f, ahead = 44, apart = 6.4f;
        const int pawns = 4;
        var near = course.On(surfaces - 0.7).Straight.Up(-course.Depth);
        var passes = surfaces - 0.7 + ahead / CourseWay.Ahead(1);
        // The kings also stand clear of the detours to the diamonds.
        var way = course.Beats(passes - 0.5, passes + 0.7, 0.1).SelectMany(time => course.Ways.Select(way => way.At(time).X)).ToArray();
        foreach (var side in new[] { -1, 1 })
        {
            var (army, mark) = side < 0 ? (paints.Slate, paints.Ivory) : (paints.Accent, paints.Ivory);
            var place = near.Place + new Vector3(0, 0, ahead);
            place.X = (side < 0 ? way.Min() : way.Max()) + side * away;
            var court = course.Root.Part("Waiting king", place);
            court.Add<Landmark>();
            court.Part("Sinks", default).Leaves(surfaces - 0.4, new(0, -6 * size, 0), 0.8f).Part("Rises", default)
                .Flows(course.Bar(9.5) + 0.1 * side, 0.8f, isUpwards: true, Ease.OutBack).Take(BoardPieces.King(size, army, mark));
            for (var i = 0; i < pawns; i++)
                court.Part("Sinks", new(side * (apart * i + 4), 0, -10)).Leaves(surfaces - 0.4, new(0, -8, 0), 0.8f).Part("Rises", default)
                    .Flows(course.Bar(9.125) + 0.1 * i, 0.6f, isUpwards: true, Ease.OutBack).Take(BoardPieces.Pawn(3.2f, army));
        }
    }

    private double OnPulse(double time) => Math.Max(Math.Round(time / (1.5 * course.Beat)), 1) * 1.5 * course.Beat;

    /// <summary>Position and size of a game on the table.</summary>
    private readonly record struct Board(float Front, float Back, float Middle, float Width);
}
