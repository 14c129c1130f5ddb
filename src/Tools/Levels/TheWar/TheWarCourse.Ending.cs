using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The last board: both armies lie there until the last blows, and the hand of the first move crowns the pawn.
internal sealed partial class TheWarCourse
{
    // Both armies are set up on the new board as flat counters. When the board falls, the pieces spring up and topple. On the last blows, all stand up.
    private void SetUpTheNewGame()
    {
        const int half = 6;
        // Close to the camera, the lower edge of the last picture would cut off a piece.
        course.KeepFree(course.On(course.Song.End).Straight.Moved(0, -32).Up(-course.Depth).Place, 5, course.Song.End);
        for (var row = FirstFolding; row * Square < CourseWay.Ahead(course.Song.End + 6); row++)
        {
            var time = Math.Min(row * Square / CourseWay.Ahead(1), course.Song.End);
            var way = course.Way.At(time).X;
            var middle = (int)MathF.Round(way / Square);
            for (var column = middle - half; column <= middle + half; column++)
            {
                var number = row * NextRank + column;
                var place = new Vector3(column * Square, -Fall - course.Depth, row * Square);
                if (Any(number, 31) > 0.36f && course.TryTake(place, Broad / 2, 3, time)) SetUpPiece(number, place, column * Square < way);
            }
        }
    }

    private void SetUpPiece(int number, Vector3 place, bool isLeft)
    {
        var row = (int)MathF.Round(place.Z / Square);
        var size = 2.4f + 0.6f * Any(number, 32);
        var kind = (int)(Any(number, 33) * 8) switch { 0 => "Knight", 1 => "Bishop", _ => "Pawn" };
        var (army, mark) = isLeft ? (paints.Ivory, paints.Slate) : Any(number, 34) < 0.6f ? (paints.Accent, paints.Ivory) : (paints.Slate, paints.Ivory);
        var piece = row < FirstBehind ? lid.Part("Counter", place - FoldingPlace + new Vector3(0, 0.1f, 0)) : course.Root.Part("Counter", place);
        // While the board stands upright, the counters dance to the fife, one column after another.
        var column = (int)MathF.Round(place.X / Square);
        var notes = course.Song.Played("fife").Where(note => note.Time > course.Bar(29) && note.Time < Folded - 1.2).Where((_, i) => (i + column) % 3 == 0);
        if (row < FirstBehind) piece.Answers(notes, static dance =>
        {
            dance.stretch = new(1.24f, 1, 1.24f);
            dance.release = 0.4f;
        });
        piece.Take(BoardPieces.Foot(Broad, army, mark));
        var springs = Folded + 0.05 * (row - FirstFolding);
        piece.Part("Sign", default).Leaves(springs, default, 0.01f).Take(BoardPieces.Mark(kind, Broad, mark));
        var topples = springs + 0.5 + 0.4 * Any(number, 35);
        var yaw = (isLeft ? 180 : 0) + 70 * Any(number, 36) - 35;
        piece.Part("Springs up", default).Flows(springs, 0.35f, isUpwards: true, Ease.OutBack)
            .Take(BoardPieces.Toppling(Figure(kind, size, army, mark), 0.6f * size, yaw, topples, Blows(35)[row % 3]));
    }

    // Two giant kings rise beside the path and fall against each other. The path leads between them.
    private void LeanTheKings()
    {
        const float size = 5.6f, away = 15.5f, lean = 30;
        var passes = course.Bar(33.75);
        var meet = course.Bar(33);
        foreach (var side in new[] { -1, 1 })
        {
            var spot = course.On(passes).Straight.Moved(side * away, 0.8f * side).Up(-course.Depth);
            course.KeepFree(spot.Place, size, passes);
            var king = course.Root.Part("Leaning king", spot.Place);
            king.Add<Landmark>();
            var (army, mark) = side < 0 ? (paints.Slate, paints.Ivory) : (paints.Accent, paints.Ivory);
            king.Solid("Cylinder 32", new(0, 0.14f, 0), new(2 * size, 0.01f, 2 * size), paints.Shadow);
            king.Part("Rises", default).Flows(course.Bar(32) + 0.2 * side, 1, isUpwards: true, Ease.OutBack)
                .Take(BoardPieces.Toppling(BoardPieces.King(size, army, mark), 0.74f * size, side < 0 ? 0 : 180, meet, seconds: 0.7f, angle: lean));
        }

        course.Put(Moods.Quake(meet, 0.6f, 0.4f), course.On(meet));
    }

    private void CrownThePawn()
    {
        BuildThePodium();
        var crowned = course.Bar(35.5);
        var top = PodiumHeight + Crowned * GoldenPawn.Size * (GoldenPawn.Height - 0.12f);
        var crown = new SceneObject("Crowning");
        crown.Add<Landmark>();
        // The hand waits above the podium until the last blow.
        var comes = crown.Part("Comes", new(0, top, 0)).Comes(course.Bar(33.75), new(6, 40, 0), 1.6f, Ease.OutCubic)
            .Part("Crowns", default).Rises(crowned - 0.4, new(0, 7, 0), 0.4f, Ease.InQuad);
        comes.Take(GoldCrown.Build(3.1f, CourseBuilder.Material("Crown"), paints.Shine, paints.White, paints.Accent, paints.Move));
        var hand = comes.Part("Lets go", new(0, 4.4f, 0)).Leaves(crowned + 1.1, new(0, 40, 0), 1.4f).Part("Up", default, new(-90, 0, 0));
        AddHand(hand, paints.Cuff, paints.Palm);
        course.Put(crown, course.On(course.Song.End).Straight with { Place = Podium });
        course.Put(Moods.Quake(crowned, 0.7f, 0.5f), course.On(crowned));
        Shine(crown, crowned);
    }

    // Lets the whole picture shine for a moment.
    private static void Shine(SceneObject piece, double time)
    {
        const float large = 6000;
        var canvas = SceneObject.Rect("Shine", piece);
        canvas.Add<Canvas>();
        var light = canvas.AddBox("Light", Palette.Read("#FFF0B0")).Sized(large, large).At(UiKit.Middle);
        light.TakesTouches = false;
        light.SceneObject.Add<CanvasGroup>();
        light.SceneObject.Add<CanvasGroupAnimator>(static fade =>
        {
            fade.StartOnEnable = true;
            fade.AlphaStartValue = 0.6f;
            fade.Duration = 0.8f;
            fade.Ease = Ease.OutQuad;
        });
        piece.SwitchesOn(canvas, time, time + 0.8);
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
