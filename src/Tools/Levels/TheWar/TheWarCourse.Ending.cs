using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The last board: both armies lie there until the last blows, and the hand of the first move crowns the pawn.
internal sealed partial class TheWarCourse
{
    // When the new board lies, both armies are poured out onto it. On the last three blows, all pieces stand up.
    private void PourOutThePieces()
    {
        const int half = 6;
        for (var row = FirstFolding; row * Square < CourseWay.Ahead(course.Song.End + 6); row++)
        {
            var time = row * Square / CourseWay.Ahead(1);
            var way = course.Way.At(Math.Min(time, course.Song.End)).X;
            var middle = (int)MathF.Round(way / Square);
            var rank = new SceneObject("Poured out");
            for (var column = middle - half; column <= middle + half; column++)
            {
                var number = row * NextRank + column;
                if (Any(number, 31) < 0.4f) continue;
                LetFall(rank, number, new(column * Square, -Fall - course.Depth, row * Square), column * Square < way);
            }

            course.Put(rank, course.On(Math.Min(time, course.Song.End)).Straight with { Place = default });
        }
    }

    private void LetFall(SceneObject rank, int number, Vector3 place, bool isLeft)
    {
        var time = place.Z / CourseWay.Ahead(1);
        var size = 2.4f + 0.6f * Any(number, 32);
        var kind = (int)(Any(number, 33) * 8) switch { 0 => "Knight", 1 => "Bishop", _ => "Pawn" };
        if (!course.TryTake(place, Broad / 2, 1.4f * size, Math.Min(time, course.Song.End))) return;
        var (army, mark) = isLeft ? (paints.Ivory, paints.Slate) : Any(number, 34) < 0.6f ? (paints.Accent, paints.Ivory) : (paints.Slate, paints.Ivory);
        // The farthest pieces fall last.
        var lands = Folded + 0.3 + 0.12 * (row(place) - FirstFolding) + 0.3 * Any(number, 35);
        var piece = rank.Part("Piece", place);
        piece.Part("Falls", default).Lands(lands, 24, 0.6f).Take(BoardPieces.Toppled(Figure(kind, size, army, mark), 0.6f * size, isLeft ? 180 : 0, out var tips));
        if (time > last - 4) tips.Ticks(Blows(35)[number % 3 + (number % 3 < 0 ? 3 : 0)], 0.45f, 1, new(0, 0, BoardPieces.Lie), Ease.OutBack);

        static int row(Vector3 place) => (int)MathF.Round(place.Z / Square);
    }

    // Three giants rise beside the path. On each of the three blows that silence the oboe, one of them topples.
    private void FellTheGiants()
    {
        const float size = 5;
        string[] kinds = ["Rook", "Bishop", "Knight"];
        foreach (var (i, blow) in Blows(20).Index())
        {
            var isLeft = i != 1;
            var passes = blow + 2.2 + 0.5 * i;
            if (course.FindRoom(passes, isLeft, 0.7f * size, 3 * size, isLeft ? 4 : 12, 26) is not { } spot) continue;
            var (army, mark) = isLeft ? (paints.Ivory, paints.Slate) : (paints.Accent, paints.Ivory);
            var giant = new SceneObject("Giant");
            giant.Add<Landmark>();
            giant.Part("Rises", default).Flows(course.Bar(19) + i * course.Beat, 0.9f, isUpwards: true, Ease.OutBack)
                .Part("Sways", default).Sways(course.Bar(19.5), course.Beat, (int)Math.Round((blow - course.Bar(19.5)) / course.Beat), new(0, 0, 3))
                .Take(BoardPieces.Toppled(Figure(kinds[i], size, army, mark), 0.62f * size, isLeft ? 180 : 0, out var tips));
            tips.Transform.LocalEulerAngles = default;
            tips.Ticks(blow, 0.8f, 1, new(0, 0, -BoardPieces.Lie), Ease.InQuad);
            course.Put(giant, spot);
            course.KeepFree(spot.Place + new Vector3((isLeft ? -1 : 1) * 1.6f * size, 0, 0), 1.6f * size, passes);
        }
    }

    private void CrownThePawn()
    {
        BuildThePodium();
        var crowned = course.Bar(35.5);
        var top = PodiumHeight + Crowned * GoldenPawn.Size * (GoldenPawn.Height - 0.12f);
        var crown = new SceneObject("Crowning");
        crown.Add<Landmark>();
        var comes = crown.Part("Comes", new(0, top, 0)).Comes(crowned - 1.3, new(3, 34, 0), 1.3f, Ease.OutCubic);
        comes.Take(BuildCrown(3.1f));
        AddHand(comes.Part("Lets go", new(0, 4.4f, 0)).Leaves(crowned + 0.5, new(0, 40, 0), 1.4f).Part("Up", default, new(-90, 0, 0)), paints.Move, hasShadow: false);
        course.Put(crown, course.On(course.Song.End).Straight with { Place = Podium });
        course.Put(Moods.Quake(crowned, 0.7f, 0.5f), course.On(crowned));
    }

    // Builds a crown. Its origin is the middle of its lower edge.
    private SceneObject BuildCrown(float radius)
    {
        const int points = 8;
        var gold = CourseBuilder.Material("Crown");
        var crown = new SceneObject("Crown");
        crown.Solid("Tube 32", new(0, 0.24f * radius, 0), new(2 * radius, 0.5f * radius, 2 * radius), gold);
        crown.Solid("Torus 32", default, new(2.14f * radius, 0.5f * radius, 2.14f * radius), paints.Shine);
        for (var i = 0; i < points; i++)
        {
            var side = crown.Part("Point", default, new(0, 360f * i / points, 0)).Part("Leans", new(0, 0.4f * radius, -0.96f * radius), new(-10, 0, 0));
            side.Board("-0.4,0 0.4,0 0.3,0.3 0,1.15 -0.3,0.3", default, radius, radius, 0.1f * radius, gold);
            side.Solid("Sphere 12", new(0, 1.22f * radius, 0), new(0.26f * radius), paints.White);
            side.Solid("Crystal 6", new(0, 0.1f * radius, -0.06f * radius), new Vector3(0.24f, 0.36f, 0.16f) * radius, i % 2 == 0 ? paints.Accent : paints.Move);
        }

        return crown;
    }

    // Builds a round podium with checks, like the foot of a chess piece. The lane leads through two arches.
    private void BuildThePodium()
    {
        const int sides = 8;
        const float radius = PodiumWidth / 2;
        const string arch = "-2.7,0 -2.1,0 -2.1,3.4 -1.3,4.5 0,4.9 1.3,4.5 2.1,3.4 2.1,0 2.7,0 2.7,6 -2.7,6";
        course.KeepFree(Podium, radius + 2, course.Song.End);
        var podium = new SceneObject("Podium");
        podium.Add<Landmark>();
        for (var i = 0; i < sides; i++)
        {
            var side = podium.Part("Side", default, new(0, 360f * i / sides, 0));
            var isGate = i % (sides / 2) == 0;
            side.Board(isGate ? arch : "-2.7,0 2.7,0 2.7,6 -2.7,6", new(0, 0, -radius), 1, 1, 0.6f, i % 2 == 0 ? paints.Ivory : paints.Slate);
        }

        podium.Solid("Cylinder 32", new(0, PodiumHeight - 0.3f, 0), new(PodiumWidth + 2.6f, 0.6f, PodiumWidth + 2.6f), CourseBuilder.Material("Crown"));
        course.Put(podium, course.On(course.Song.End).Straight with { Place = Podium });
    }

    private void RollOutTheCarpet()
    {
        const float begins = 6, half = 4, length = 130;
        var carpet = new SceneObject("Carpet");
        foreach (var side in new[] { -1, 1 })
        {
            carpet.Solid("Cube", new(side * (half - 0.35f), 0.02f, begins + length / 2), new(0.7f, 0.06f, length), CourseBuilder.Material("Crown"));
            // Dark borders let the lane look narrower.
            carpet.Solid("Cube", new(side * (half + 0.7f) / 2, 0.02f, begins + length / 2), new(half - 2.1f, 0.04f, length), paints.Slate);
        }

        course.Put(carpet, course.On(course.Song.End).Straight);
    }
}
