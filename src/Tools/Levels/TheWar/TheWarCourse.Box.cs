using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The end of the last board, the box of the taken pieces below it, and the folding board beyond the box.
internal sealed partial class TheWarCourse
{
    // The distance from the last board down to the floor of the box, in world units.
    private const float Fall = 16;

    // The rows of the last board that fall, the first row of the folding board, and the first row behind it.
    private const int FirstBroken = 75, FirstGone = 80, FirstFolding = 96, FirstBehind = 107;

    // The columns of the box.
    private const int West = -8, East = 4;

    private const float BreakStart = (FirstBroken - 0.5f) * Square;
    private const float Edge = (FirstGone - 0.5f) * Square;
    private const float Hinge = (FirstFolding - 0.5f) * Square;
    private const float LidEnd = (FirstBehind - 0.5f) * Square;
    private const float BoxWidth = (East - West + 1) * Square;
    private const float BoxMiddle = (East + West) * Square / 2f;

    // The part of the folding board that carries the path and the squares.
    private readonly SceneObject lid = new("Board");

    // The time in seconds at which the line lands in the box.
    private double Lands => Edge / CourseWay.Ahead(1) + Math.Sqrt(2 * Fall / -Physics.Gravity.Y);

    // The time at which the folding board lies again.
    private double Folded => course.Bar(31);

    // The times at which the ranks fall, beginning with the farthest one: two taps, and the three blows that silence the cello.
    private double[] Breaks => [course.Bar(24.5), course.Bar(24.75), .. Blows(25)];

    // The middle of the folding board's near edge, around which the board turns.
    private Vector3 FoldingPlace => new(BoxMiddle, -Fall - course.Depth, Hinge);

    // Returns the height of the ground on which pieces stand.
    private float GroundAt(float depth) => (depth < Edge ? 0 : -Fall) - course.Depth;

    // Returns the height of the board on both sides of the box.
    private float GroundBeside(int row) => (row < FirstFolding ? 0 : -Fall) - course.Depth;

    private static bool IsOverTheBox(int row, int column) => row is >= FirstBroken and < FirstBehind && column is >= West and <= East;

    // Rank by rank, the end of the board falls into the box, towards the line. Only the path stays in the air.
    private void BreakTheBoard()
    {
        const float thickness = 1.2f;
        foreach (var (i, time) in Breaks.Index())
        {
            var row = FirstGone - 1 - i;
            var rank = new SceneObject("Falling rank");
            rank.Add<Landmark>();
            var falls = Sinks(rank, time);
            falls.Solid("Cube", new(0, -thickness / 2, 0), new(BoxWidth, thickness, Square), paints.Ground);
            AddSquares(falls, row, 0.045f);
            course.Put(rank, course.On(row * Square / CourseWay.Ahead(1)).Straight with { Place = new(BoxMiddle, -course.Depth, row * Square) });
        }
    }

    // Adds a part that trembles at `time` and falls onto the floor of the box.
    private static SceneObject Sinks(SceneObject thing, double time) =>
        thing.Part("Trembles", default).Floats(time - 0.32, 0.08f, 4, new(0, 0.16f, 0)).Part("Falls", default)
            .Floats(time, 0.95f, 1, new(0, 1.3f - Fall, 0), Ease.InQuad);

    // Adds the light squares of a row above the box.
    private void AddSquares(SceneObject part, int row, float height, float ahead = 0)
    {
        for (var column = West; column <= East; column++)
            if ((row + column) % 2 == 0)
                part.Solid("Cube", new(column * Square - BoxMiddle, height - 0.01f, ahead), new(Square, 0.02f, Square), paints.Rise);
    }

    private void BuildTheBox()
    {
        const float thickness = 3, rim = 0.7f, hidden = 20;
        var box = new SceneObject("Box");
        box.Add<Landmark>();
        var near = BreakStart - hidden;
        var far = Hinge;
        box.Solid("Plane", new(0, -Fall, (near + far) / 2), new(BoxWidth, 0.001f, far - near), paints.Felt);
        Quilt(box, far);
        foreach (var side in new[] { -1, 1 })
        {
            var wall = box.Part("Wall", new(side * (BoxWidth + thickness) / 2, 0, (BreakStart + far) / 2));
            wall.Solid("Cube", new(0, -Fall / 2 - 0.1f, 0), new(thickness, Fall, far - BreakStart), paints.Wood);
            // The edge rises from the board shortly before the board breaks.
            wall.Part("Edge", default).Rises(course.Bar(24), new(0, -2 * rim, 0))
                .Solid("Cube", new(0, rim / 2, 0), new(thickness + 1, rim, far - BreakStart), paints.Brass);
            // Strips of wood divide the wall into panels.
            for (var z = Edge; z < far; z += 4 * Square)
                wall.Solid("Cube", new(-side * thickness / 2, -Fall / 2, z - (BreakStart + far) / 2), new(0.9f, Fall, 1.4f), paints.Brass);
        }

        course.Put(box, course.On(Lands).Straight with { Place = new(BoxMiddle, -course.Depth, 0) });
        UnfoldTheBoard();
    }

    // Adds a pattern of diamonds to the lining of the box.
    private void Quilt(SceneObject box, float end)
    {
        const float size = 10.1f, half = 3.4f;
        for (var row = 0; row * size / 2 < end - Edge - half; row++)
        {
            var diamonds = new List<string>();
            for (var x = -BoxWidth / 2 + size / 2 * (1 + row % 2); x < BoxWidth / 2 - half; x += size)
                diamonds.Add(FormattableString.Invariant($"{x - half:0.##},0 {x:0.##},{-half} {x + half:0.##},0 {x:0.##},{half}"));
            box.Solid("Sheets " + string.Join('|', diamonds), new(0, 0.05f - Fall, Edge + row * size / 2), Vector3.One, paints.Quilt);
        }
    }

    // At the end of the box, the next board rises like a wall, with the path on it. Three blows shake the board, and it falls flat: a new game.
    private void UnfoldTheBoard()
    {
        const float seconds = 1.1f, thickness = 0.6f;
        var rises = course.Bar(28.6);
        var board = course.Root.Part("Folding board", FoldingPlace);
        board.Add<Landmark>();
        var shakes = board.Part("Rises", default).Ticks(rises, (float)(course.Bar(29.2) - rises), 1, new(-90, 0, 0), Ease.InOutCubic)
            .Part("Shakes", default).Answers(Blows(30).Select(static blow => new PlayedNote(blow, 60, 1)), static shake =>
            {
                shake.turn = new(5, 0, 0);
                shake.attack = 0.03f;
                shake.release = 0.4f;
                shake.swings = 4;
            });
        lid.SetParent(shakes, keepWorldPose: false);
        lid.Ticks(Folded - seconds, seconds, 1, new(90, 0, 0), Ease.InCubic);
        const float length = LidEnd - Hinge;
        lid.Solid("Cube", new(0, 0.06f - thickness / 2, length / 2), new(BoxWidth, thickness, length), paints.Ground);
        for (var row = FirstFolding; row < FirstBehind; row++) AddSquares(lid, row, 0.11f, row * Square - Hinge);
        course.Put(Moods.Quake(Folded, 1, 0.6f), course.On(Folded));
    }

    // Both armies lie in the box. They hop when the line lands among them, and when the folding board is shaken and falls.
    private void FillTheBox()
    {
        double[] times = [Lands, .. Blows(30), Folded];
        PlayedNote[] shocks = [.. times.Select(static time => new PlayedNote(time, 60, 1))];
        for (var row = FirstGone + 1; row < FirstFolding; row++)
        {
            var rank = new SceneObject("Taken pieces");
            rank.Answers(shocks, hop =>
            {
                hop.move = new(0, 1.5f, 0);
                hop.attack = 0.06f;
                hop.release = 0.42f;
            });
            for (var column = West; column <= East; column++)
            {
                var number = row * NextRank + column;
                var right = column + 0.6f * Any(number, 11) - 0.3f;
                var ahead = row + 0.6f * Any(number, 12) - 0.3f;
                LayTaken(rank, number, new(right * Square, -Fall - course.Depth, ahead * Square));
            }

            course.Put(rank, course.On(row * Square / CourseWay.Ahead(1)).Straight with { Place = default });
        }
    }

    private void LayTaken(SceneObject rank, int number, Vector3 place)
    {
        var time = place.Z / CourseWay.Ahead(1);
        var size = 2.5f + 0.7f * Any(number, 13);
        var isLeft = place.X < course.Way.At(time).X;
        var kind = (int)(Any(number, 14) * 9) switch { 0 => "Rook", 1 => "Knight", 2 or 3 => "Bishop", _ => "Pawn" };
        if (!IsTaken(kind))
        {
            kind = "Pawn";
            if (!IsTaken(kind)) return;
        }

        var (army, mark) = isLeft ? (paints.Ivory, paints.Slate) : Any(number, 15) < 0.7f ? (paints.Accent, paints.Ivory) : (paints.Slate, paints.Ivory);
        rank.Part("Lies", place).Take(BoardPieces.Lying(Figure(kind, size, army, mark), 0.6f * size, Height(kind) * size, 360 * Any(number, 16)));

        // Reserves the place for a lying piece of this kind. Returns false if it does not fit there.
        bool IsTaken(string piece) => course.TryTake(place, 0.5f * Height(piece) * size, 1.2f * size, time);
    }
}
