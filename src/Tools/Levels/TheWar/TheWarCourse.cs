using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// A golden pawn makes the first move on a table full of board games and goes on beside the line. The pieces of the last board stand up in a storm and fall
/// one after another, until line and pawn fall into the box of the taken pieces. A new board is laid down, and the pawn is crowned there.
/// </summary>
internal sealed partial class TheWarCourse
{
    private const float Square = 7;
    private const float Heave = 0.8f;

    private const string Flame = "-0.2,0 0.2,0 0.46,0.16 0.5,0.34 0.3,0.52 0.26,0.72 0.04,1 -0.02,0.74 -0.26,0.6 -0.5,0.34 -0.44,0.14";

    private readonly CourseBuilder course;
    private readonly TheWarPaints paints = new();

    // The blows of the strings, on which the pieces of the last board stand up.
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
        storm = course.Bar(15);
        silence = course.Bar(26);
        last = course.Bar(35);
        dives = course.Bar(8) - 1.5 * course.Beat;
        turns = course.Bar(9.875);
        surfaces = course.Bar(11) - 0.5;
    }

    public static void Build(CourseBuilder course) => new TheWarCourse(course).SetUp();

    private void SetUp()
    {
        LayPath();
        Wear();
        LookAtIt();
        LayLand();
        LayBoard();
        BreakTheBoard();
        BuildTheBox();
        ShadeTheWay();
        LayTable();
        SendThePawn();
        OpenTheGame();
        TurnTheCounters();
        PlayBackgammon();
        PlaySnakesAndLadders();
        WakeTheKings();
        LetTheSunIn();
        DriveTheClouds();
        RaiseTheBanner();
        CrackTheBoard();
        course.CrossCorners(ThrownPiece, storm + 1, course.Bar(24));
        CrownThePawn();
        LeanTheKings();
        FellTheGiants();
        ShakeTheBoard();
        LayTheBridge();
        ThrowPawns();
        BreakTheKing();
        SetTowersOnFire();
        LayTheFallen();
        PlacePieces();
        FillTheBox();
        SetUpTheNewGame();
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
            (paints.Front, course.Bar(12.5)), (paints.Squall, course.Bar(13.5)), (paints.Storm, storm),
            (paints.Eye, course.Bar(18)), (paints.Gale, course.Bar(23)), (paints.Silence, silence),
            (paints.Battle, course.Bar(28)), (paints.Clash, course.Bar(30)), (paints.Mate, course.Bar(32)), (paints.Peace, last),
        }) course.Wear(look, time);
    }

    private void LayPath()
    {
        course.Depth = 1.2f;
        course.HasGoldenGate = false;
        course.Floor(0, width: 3, thickness: 0.5f);
        course.Floor(course.Phrase(2), width: 2.9f);
        course.Floor(course.Bar(11), width: 2.8f);
        course.Floor(storm, width: 2.86f);
        course.Raise(BridgeFrom, BridgeTo, (BridgeFrom + 1, BridgeHeight), (BridgeTo - 1, BridgeHeight), (BridgeTo, 0));
        course.Floor(Edge / CourseWay.Ahead(1), drop: Fall);
        // On the folding board, the path turns with the board.
        course.Floor(Hinge / CourseWay.Ahead(1), width: 2.8f, motion: (piece, _, _) => piece.SetParent(lid));
        course.Floor(LidEnd / CourseWay.Ahead(1), motion: CourseBuilder.Still);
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
                if ((row + column) % 2 != 0 || row * Square < chess.Back && (column < -3 || column > 4) || IsOverTheBox(row, column)) continue;
                var square = course.Solid("Cube",
                    course.On(time).Straight with { Place = new(column * Square, 0.045f + GroundBeside(row) - thickness, row * Square) },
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
        foreach (var time in Strikes.Except(Blows(20)))
        {
            var cloud = new SceneObject("Thunder");
            var flash = cloud.Add<Lightining>(static flash =>
            {
                flash.ambientIntensity = 1.16f;
                flash.duration = 0.4f;
                flash.ease = Ease.OutQuad;
            });
            cloud.CallsOnce(time + 0.02, flash, nameof(Lightining.Play), nameof(Lightining.Reset));
            course.Put(cloud, course.On(time));
            course.Put(Moods.Quake(time, 0.5f, 0.4f), course.On(time));
        }

        // In the tilted orthographic view, nearer fog would veil the upper part of the screen.
        course.Put(Moods.Fog(course.Bar(11), 70, 170), course.On(course.Bar(11)));
        // The kings beyond the snakes and ladders have to be visible through the fog.
        course.Put(Moods.Fog(dives, 80, 150), course.On(dives));
        course.Put(Moods.Fog(storm, 44, 112, 1.2f), course.On(storm));
        // The box and the folding board beyond it are visible as a whole.
        course.Put(Moods.Fog(course.Bar(24), 66, 150), course.On(course.Bar(24)));
        course.Put(Moods.Fog(course.Bar(32), 56, 118), course.On(course.Bar(32)));
        course.Put(Weather.Rain(course, storm + 1.08, silence, (float)course.Beat, paints.Pale, course.Depth), course.On(storm + 1).Straight);
        TheWarSky.Build(course, paints, Strikes, Aside, Swing).SetParent(course.Root);
    }

    // The times of the lightning: the three blows that raise the pieces, and the three that fell the giants.
    private double[] Strikes => [.. Blows(15), course.Bar(18), .. Blows(20), course.Bar(23)];

    // Returns the times of the three blows at the beginning of a bar.
    private double[] Blows(int bar) => [.. Enumerable.Range(0, 3).Select(blow => course.Bar(bar) + blow * course.Beat)];

    // Adds puddles of rain to the board, and later cracks.
    private void CrackTheBoard()
    {
        const string crack = "-1,0.02 -0.72,0.12 -0.5,-0.02 -0.2,0.12 0,0.02 0.3,0.16 0.52,0.04 0.8,0.14 1,0.06 0.8,0.06 0.5,-0.07 0.3,0.07 0.05,-0.08 "
            + "-0.1,-0.42 -0.06,-0.08 -0.2,0.03 -0.5,-0.12 -0.72,0.03";
        course.Pattern(Motifs.Pool, paints.Puddle, storm + 3, course.Bar(21), 2.8f, every: 3, away: 9, height: 0.0515f);
        course.Pattern(crack, paints.Crack, course.Bar(20), (BreakStart - Square) / CourseWay.Ahead(1), 7, every: 3, away: 8, turn: 60, height: 0.0515f);
    }

    private SceneObject ThrownPiece(int number)
    {
        const float size = 1.3f;
        var thrown = new SceneObject("Thrown piece");
        var turned = thrown.Part("Turned", default, new(0, 0, 30));
        var outline = number % 2 == 0 ? PieceOutlines.Pawn : PieceOutlines.Rook;
        turned.Board(outline, new(0, -size, 0), size, size, 0.05f, paints.Ivory);
        turned.Board(outline, new(0.12f, -size - 0.08f, 0.1f), size, size, 0.05f, paints.Accent);
        return thrown;
    }

    // Adds pawns beyond some corners of the path. Each pawn flies away as the line turns.
    private void ThrowPawns()
    {
        foreach (var (i, tap) in course.Song.Taps.Index().Where(tap => tap.Item > course.Phrase(4) && tap.Item < course.Bar(24)))
        {
            var spot = course.Beyond(tap, 1.7f).Up(-course.Depth).Straight;
            if (!course.TryTake(spot.Place, 0.8f, 1.2f)) continue;
            var pawn = BoardPieces.Pawn(1.7f, i % 2 == 0 ? paints.Accent : paints.Ivory);
            pawn.Add<Body>(static body =>
            {
                body.IsKinematic = true;
                body.UsesGravity = true;
            });
            pawn.Add<Obstacle>();
            var ahead = course.Way.Heading(course.Way.LegAt(tap) - 1);
            var flight = pawn.Add<RigidAnimation>(thrown =>
            {
                thrown.ForceVector = new(ahead.X * 9, 9, ahead.Z * 9);
                thrown.RandomForceVector = new(ahead.X * 15, 14, ahead.Z * 15);
            });
            pawn.Add<TimeAnimator>(moment =>
            {
                moment.TriggerTime = (float)tap;
                moment.RetriggerOnCheckpoints = false;
                moment.OnTriggered.Wire(flight, nameof(RigidAnimation.TriggerMe));
            });
            course.Put(pawn, spot);
        }
    }

    // Lightning sets rooks beside the path on fire, and they collapse as the line passes.
    private void SetTowersOnFire()
    {
        const float size = 3.4f, height = 2.5f * size;
        foreach (var (i, bar) in new[] { 17, 22, 23 }.Index())
        {
            var burns = course.Bar(bar);
            var passes = course.Bar(bar) + 2.4;
            var tower = new SceneObject("Burning tower");
            // The tower collapses before it comes close to the camera.
            var walls = tower.Part("Collapses", default).Swells(passes + 0.2, 0.5f, 1, new(1.05f, 0.17f, 1.05f), Ease.InQuad)
                .Take(BoardPieces.Rook(size, paints.Slate, paints.Ivory));
            var fire = walls.Part("Fire", new(0, height, 0)).Swells(passes + 0.4, 0.4f, 1, new(0.01f)).Part("Begins", default).Grows(burns, 0.4f);
            fire.Glow(new(0, 2, -1), 18, paints.Glare, new(1, 0.42f, 0.1f, 0.45f));
            for (var flame = 0; flame < 5; flame++)
            {
                var aside = 0.62f * (flame - 2);
                var tall = 6.4f - 1.4f * Math.Abs(flame - 2);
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
            moment.TriggerTime = (float)Lands;
            moment.RetriggerOnCheckpoints = false;
            moment.OnTriggered.Wire(arm, nameof(ScullController.Play));
            moment.OnReseted.Wire(arm, nameof(ScullController.Reset));
        });
        course.PutFree(king, silence + 5.2, false, 3.5f, 18, 19, 34);
    }
}
