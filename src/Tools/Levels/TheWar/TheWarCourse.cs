using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// Board games, seen from above like a map. Chess pieces stand up behind a weather front. When the storm begins, armies rise from the board.
/// </summary>
internal sealed partial class TheWarCourse
{
    private const float Square = 7;
    private const float Heave = 0.8f;

    private const string Flame = "-0.2,0 0.2,0 0.46,0.16 0.5,0.34 0.3,0.52 0.26,0.72 0.04,1 -0.02,0.74 -0.26,0.6 -0.5,0.34 -0.44,0.14";

    private readonly CourseBuilder course;
    private readonly TheWarPaints paints = new();
    private readonly double storm;

    // The camera is as low as the pieces from `dives` to `surfaces`, in seconds, while the line crosses the snakes and ladders.
    private readonly double dives, surfaces;

    // The time in seconds at which the low camera turns towards the next board.
    private readonly double turns;

    // The bass is alone from `silence` to the second crown.
    private readonly double silence;
    private readonly double last;

    private TheWarCourse(CourseBuilder course)
    {
        this.course = course;
        (storm, silence, last) = (course.Bar(17), course.Bar(26), course.Bar(35));
        (dives, turns, surfaces) = (course.Bar(8) - 1.5 * course.Beat, course.Bar(9.875), course.Bar(11) - 0.5);
        aside = [(course.Bar(23) - 0.3, 36), (silence - 1, -11), (course.Bar(27) - 0.4, -34), (course.Bar(30) - 0.6, 30), (course.Bar(32) - 1, 0)];
    }

    public static void Build(CourseBuilder course) => new TheWarCourse(course).SetUp();

    private void SetUp()
    {
        LayPath();
        Wear();
        LookAtIt();
        LayLand();
        LayBoard();
        ShadeTheWay();
        LayTable();
        OpenTheGame();
        PlayBackgammon();
        PlaySnakesAndLadders();
        WakeTheKings();
        LetTheSunIn();
        CrackTheBoard();
        course.CrossCorners(ThrownPiece, storm + 1, last);
        CrownTheGoal();
        LeapToThePath();
        ThrowPawns();
        BreakTheKing();
        RaiseTheHorses(course.Bar(19), course.Bar(20.75));
        RaiseTheHorses(course.Bar(29.25), course.Bar(32.25));
        SetTowersOnFire();
        LayTheFallen();
        PlacePieces();
        ShineOnTheMap();
        BlowTheWind();
        DriveThemBack();
        TurnTheCyclone();
        Thunder();
        RollOutTheCarpet();
    }

    private void Wear()
    {
        foreach (var (look, time) in new[]
        {
            (paints.Calm, 0), (paints.Field, course.Phrase(2)), (paints.Evening, course.Bar(7)), (paints.Forecast, course.Bar(11)),
            (paints.Front, course.Bar(13.5)), (paints.Squall, course.Bar(15)), (paints.Storm, storm), (paints.Gale, course.Bar(23)), (paints.Silence, silence),
            (paints.Battle, course.Phrase(6)), (paints.Clash, course.Bar(30)), (paints.Mate, course.Bar(32)), (paints.Peace, last),
        }) course.Wear(look, time);
    }

    private void LayPath()
    {
        course.Depth = 1.2f;
        course.Floor(0, width: 3, thickness: 0.5f);
        course.Floor(course.Phrase(2), width: 2.9f);
        course.Floor(course.Bar(11), width: 2.8f);
        course.Floor(storm, width: 2.86f);
        course.Floor(course.Phrase(6), width: 2.8f);
    }

    private void LayBoard()
    {
        const int half = 10;
        for (var row = -1; row * Square < CourseWay.Ahead(course.Song.End + 10); row++)
        {
            if (!IsChess(row)) continue;
            var time = Math.Clamp(row * Square / CourseWay.Ahead(1), 0, course.Song.End);
            var middle = (int)MathF.Round(course.Way.At(time).X / Square);
            var isShaken = time > storm - 2 && time < storm + Sight;
            var thickness = isShaken ? Heave : 0.02f;
            for (var column = middle - half; column <= middle + half; column++)
            {
                if ((row + column) % 2 != 0 || row * Square < chess.Back && (column < -3 || column > 4)) continue;
                var square = course.Solid("Cube",
                    course.On(time).Straight with { Place = new(column * Square, 0.045f - course.Depth - thickness, row * Square) },
                    new(Square, thickness, Square), paints.Rise);
                // A shock wave runs through the board, and the army rises with it.
                if (isShaken) square.Floats(RisesAt(time) - 0.1, 0.2f, 2, new(0, Heave, 0), Ease.OutQuad);
            }
        }
    }

    // Adds the sky, rain, and flashes of lightning that shake the camera.
    private void Thunder()
    {
        new SceneObject("Light", course.Root).Add<MainLightController>(static light => light.lightRotation = new(60, -40, 0));
        foreach (var time in new[] { storm, course.Bar(19), course.Bar(21), course.Bar(23), course.Bar(25), course.Bar(33) })
        {
            var cloud = new SceneObject("Thunder");
            var flash = cloud.Add<Lightining>(static flash =>
            {
                flash.ambientIntensity = 1.16f;
                flash.duration = 0.5f;
                flash.ease = Ease.OutQuad;
            });
            cloud.Add<TimeAnimator>(moment =>
            {
                moment.TriggerTime = (float)time + 0.02f;
                moment.RetriggerOnCheckpoints = false;
                moment.OnTriggered.Wire(flash, nameof(Lightining.Play));
                moment.OnReseted.Wire(flash, nameof(Lightining.Reset));
            });
            course.Put(cloud, course.On(time));
            course.Put(Moods.Quake(time, 0.5f, 0.5f), course.On(time));
        }

        // In the tilted orthographic view, nearer fog would veil the upper part of the screen.
        course.Put(Moods.Fog(course.Bar(11), 70, 170), course.On(course.Bar(11)));
        // The kings beyond the snakes and ladders have to be visible through the fog.
        course.Put(Moods.Fog(dives, 80, 150), course.On(dives));
        course.Put(Moods.Fog(storm, 44, 112, 1.2f), course.On(storm));
        course.Put(Weather.Rain(course, storm + 1, last, (float)course.Beat, paints.Pale, course.Depth), course.On(storm + 1).Straight);
        TheWarSky.Build(course, paints, aside, Swing).SetParent(course.Root);
    }

    // Adds puddles of rain to the board, and later cracks.
    private void CrackTheBoard()
    {
        const string crack = "-1,0.02 -0.72,0.12 -0.5,-0.02 -0.2,0.12 0,0.02 0.3,0.16 0.52,0.04 0.8,0.14 1,0.06 0.8,0.06 0.5,-0.07 0.3,0.07 0.05,-0.08 "
            + "-0.1,-0.42 -0.06,-0.08 -0.2,0.03 -0.5,-0.12 -0.72,0.03";
        course.Pattern(Motifs.Pool, paints.Puddle, storm + 3, course.Bar(22), 2.8f, every: 3, away: 9, height: 0.0515f);
        course.Pattern(crack, paints.Crack, course.Bar(22), last + 4, 7, every: 3, away: 8, turn: 60, height: 0.0515f);
    }

    private SceneObject ThrownPiece(int number)
    {
        const float size = 1.3f;
        var thrown = new SceneObject("Thrown piece");
        var (turned, outline) = (thrown.Part("Turned", default, new(0, 0, 30)), number % 2 == 0 ? PieceOutlines.Pawn : PieceOutlines.Rook);
        turned.Board(outline, new(0, -size, 0), size, size, 0.05f, paints.Ivory);
        turned.Board(outline, new(0.12f, -size - 0.08f, 0.1f), size, size, 0.05f, paints.Accent);
        return thrown;
    }

    // Adds pawns beyond some corners of the path. Each pawn flies away as the line turns.
    private void ThrowPawns()
    {
        foreach (var (i, tap) in course.Song.Taps.Index().Where(tap => tap.Item > course.Phrase(6) && tap.Item < last))
        {
            var spot = course.Beyond(tap, 1.7f).Up(-course.Depth).Straight;
            if (!course.TryTake(spot.Place, 0.8f, 1.2f)) continue;
            var pawn = BoardPieces.Pawn(1.7f, i % 2 == 0 ? paints.Accent : paints.Ivory);
            pawn.Add<Body>(static body => (body.IsKinematic, body.UsesGravity) = (true, true));
            pawn.Add<Obstacle>();
            var ahead = course.Way.Heading(course.Way.LegAt(tap) - 1);
            var flight = pawn.Add<RigidAnimation>(thrown =>
                (thrown.ForceVector, thrown.RandomForceVector) = (new(ahead.X * 9, 9, ahead.Z * 9), new(ahead.X * 15, 14, ahead.Z * 15)));
            pawn.Add<TimeAnimator>(moment =>
            {
                moment.TriggerTime = (float)tap;
                moment.RetriggerOnCheckpoints = false;
                moment.OnTriggered.Wire(flight, nameof(RigidAnimation.TriggerMe));
            });
            course.Put(pawn, spot);
        }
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

    // Adds a huge crown, which falls onto the lane behind the finish. The lane leads through two sides of the crown.
    private void CrownTheGoal()
    {
        const int sides = 8;
        const float radius = 7.4f;
        var (lands, gold) = (last, CourseBuilder.Material("Crown"));
        var spot = course.On(course.Song.End).Straight.Moved(0, 7 + radius).Up(-course.Depth);
        course.KeepFree(spot.Place, radius + 2, course.Song.End);
        var crown = new SceneObject("Crown of the king");
        var falls = crown.Part("Falls", default).Comes(lands - 1.2, new(9, 46, 20), 1.2f, Ease.InQuad)
            .Part("Tumbles", default).Unfolds(lands - 1.2, new(50, 0, -60), 1.2f, Ease.InQuad);
        for (var i = 0; i < sides; i++)
        {
            var side = falls.Part("Side", default, new(0, 360f * i / sides, 0)).Part("Leans", new(0, 0, -radius), new(-7, 0, 0));
            // Two of the sides are gates for the lane.
            var foot = i % 4 == 0 ? "-3.08,0 -2.1,0 -2.1,4.2 -1.2,5.1 0,5.4 1.2,5.1 2.1,4.2 2.1,0 3.08,0" : "-3.08,0 3.08,0";
            side.Board(foot + " 3.7,5.6 2.6,6.2 1,7.4 0,9.4 -1,7.4 -2.6,6.2 -3.7,5.6", default, 1, 1, 0.5f, gold);
            side.Solid("Sphere 10", new(0, 9.7f, 0), new(1.3f), paints.Ivory);
            side.Solid("Crystal 6", new(0, 6.5f, -0.3f), new(1.1f, 1.6f, 0.7f), paints.Accent);
            foreach (var edge in new[] { -1, 1 })
                side.Solid("Crystal 6", new(edge * 2.7f, 3, -0.3f), new(0.6f, 1.2f, 0.5f), i % 2 == 0 ? paints.Move : paints.Accent);
        }

        course.Put(crown, spot);
        course.Put(Moods.Quake(lands, 0.7f, 0.5f), course.On(lands));
    }

    // Knights leap and land beside the path, just before the line arrives.
    private void LeapToThePath()
    {
        const float size = 2.6f, height = 6;
        foreach (var (i, time) in course.Beats(course.Phrase(6) + 1, course.Bar(32) - 4, every: 3).Index())
        {
            var (middle, side) = (course.On(time + 1.3).Straight.Up(-course.Depth), i % 2 == 0 ? 1 : -1);
            for (var away = 7f; away < 15; away += 0.7f)
            {
                if (!course.TryTake(middle.Moved(side * away, 0).Place, size, 5)) continue;
                // The length of the leap. 0 if no position to leap from is free; the knight then leaps on the spot.
                var leap = Enumerable.Range(6, 9).FirstOrDefault(leap => course.TryTake(middle.Moved(side * (away + leap), 0).Place, size, 5));
                var knight = new SceneObject("Leaping knight");
                var (army, mark) = i % 4 < 2 ? (paints.Slate, paints.Ivory) : (paints.Ivory, paints.Slate);
                knight.Part("Leaps", default).Rises(time, new(side * leap, 0, 0), 0.7f, Ease.Linear).Take(BoardPieces.Foot(Broad, army, mark))
                    .Part("Up", default).Floats(time, 0.35f, 2, new(0, height, 0), Ease.OutQuad).Part("Turn", default, new(0, side > 0 ? 180 : 0, 0))
                    .Take(BoardPieces.Knight(size, army, mark));
                course.Put(knight, middle.Moved(side * away, 0));
                break;
            }
        }
    }

    // Two giant knights rise on both sides of the path, and stamp on the beats and sink when the line passes between them.
    private void RaiseTheHorses(double rises, double passes)
    {
        const float size = 6.4f;
        var pulse = 1.5f * course.Beat;
        foreach (var isLeft in new[] { true, false })
        {
            var (army, mark) = isLeft ? (paints.Ivory, paints.Slate) : (paints.Accent, paints.Ivory);
            var horse = new SceneObject("Giant knight");
            horse.Part("Sinks", default).Leaves(passes - 1.3, new(0, -3 * size, 0), 0.8f).Part("Rises", default).Flows(rises, 0.9f, isUpwards: true, Ease.OutBack)
                .Part("Stamps", default).Floats(rises + 2 * pulse + (isLeft ? 0 : pulse), pulse, 5, new(0, 2.4f, 0), Ease.OutQuad)
                .Part("Turn", default, new(0, isLeft ? 0 : 180, 0)).Take(BoardPieces.Knight(size, army, mark));
            // In the storm, the left knight stands farther away, beside the king on the horizon.
            if (!course.PutFree(horse, passes, isLeft, 0.7f * size, 2.7f * size, isLeft && passes < silence ? 9 : 5, 20)) continue;
            // Keep the view of the knight's foot free.
            foreach (var near in new[] { 7, 13 }) course.KeepFree(horse.Transform.Position + new Vector3((isLeft ? 0.3f : -0.3f) * near, 0, -near), 4, passes);
        }
    }

    // Lightning sets rooks beside the path on fire, and they collapse as the line passes.
    private void SetTowersOnFire()
    {
        const float size = 3.4f, height = 2.5f * size;
        foreach (var (i, bar) in new[] { 18, 22, 23 }.Index())
        {
            var (burns, passes, tower) = (course.Bar(bar), course.Bar(bar) + 2.4, new SceneObject("Burning tower"));
            // The tower collapses before it comes close to the camera.
            var walls = tower.Part("Collapses", default).Swells(passes + 0.2, 0.5f, 1, new(1.05f, 0.17f, 1.05f), Ease.InQuad)
                .Take(BoardPieces.Rook(size, paints.Slate, paints.Ivory));
            var fire = walls.Part("Fire", new(0, height, 0)).Swells(passes + 0.4, 0.4f, 1, new(0.01f)).Part("Begins", default).Grows(burns, 0.4f);
            fire.Glow(new(0, 2, -1), 18, paints.Glare, new(1, 0.42f, 0.1f, 0.45f));
            for (var flame = 0; flame < 5; flame++)
            {
                var (aside, tall) = (0.62f * (flame - 2), 6.4f - 1.4f * Math.Abs(flame - 2));
                var tongue = fire.Part("Flame", new(aside, 0, 0.1f * flame))
                    .Beats(burns + 0.1 * flame, course.Beat / 2, 40, new(0.9f, 1.3f, 1)).Part("Flickers", default).Sways(burns, course.Beat / 3, 60, new(0, 0, 7 - 3 * flame));
                tongue.Board(Flame, default, tall / 3, tall, 0.1f, paints.Accent);
                tongue.Board(Flame, new(0, 0, -0.2f), tall / 5, 0.6f * tall, 0.1f, paints.Spots);
            }

            // From bar 23 on, the camera looks from the left, and a tower near the path would hide the next corners.
            var near = bar < 23 ? 3 : 14;
            course.PutFree(tower, passes, i % 2 == 0, 0.8f * size, height, near, near + 11);
        }
    }

    private void BreakTheKing()
    {
        var king = BoardPieces.StoneKing(3.4f, paints.Ivory, paints.Accent, out var arm);
        king.Add<TimeAnimator>(moment =>
        {
            moment.TriggerTime = (float)silence + 0.4f;
            moment.RetriggerOnCheckpoints = false;
            moment.OnTriggered.Wire(arm, nameof(ScullController.Play));
            moment.OnReseted.Wire(arm, nameof(ScullController.Reset));
        });
        // Prefer a position on the right, where the king does not cover the moon.
        course.PutFree(king, silence + 4.4, false, 3.5f, 18, 16, 30);
    }
}
