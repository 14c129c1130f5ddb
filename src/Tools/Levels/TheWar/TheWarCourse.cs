using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A board game, seen as a flat diagram until the first thunderclap stands it up: its signs are towers.</summary>
internal sealed class TheWarCourse
{
    private const float Square = 9;
    private const float FlatSize = 21;
    private const float FieldOfView = 60;

    // From the usual view to one from straight above.
    private static readonly Vector3 Above = new(45, 0, 0);
    private static readonly Vector3 Aslant = new(4, -10, 0);

    private readonly CourseBuilder course;
    private readonly TheWarPaints paints = new();
    private readonly double storm;
    private readonly double last;

    private TheWarCourse(CourseBuilder course)
    {
        this.course = course;
        (storm, last) = (course.Phrase(4), course.Bar(35));
    }

    public static void Build(CourseBuilder course) => new TheWarCourse(course).SetUp();

    private void SetUp()
    {
        LayPath();
        course.Wear(paints.Phrases);
        course.Land(paints.Ground, paints.Deep);
        LayBoard();
        LookAtIt();
        PlacePieces();
        Thunder();
        ThrowPawns();
        BreakTheKing();
        RaiseBanner();
    }

    private void LayPath()
    {
        course.Depth = 1.2f;
        course.Floor(0, width: 2.8f, thickness: 0.5f);
        course.Floor(course.Phrase(2), width: 2.6f);
        course.Floor(course.Phrase(3), width: 2.5f);
        course.Floor(storm, width: 2.4f);
        course.Floor(course.Phrase(6), width: 2.3f);
    }

    private void LayBoard()
    {
        var (from, to) = (CourseWay.Ahead(-6), CourseWay.Ahead(course.Song.End + 10));
        for (var row = 0; from + row * Square < to; row++)
            for (var column = row % 2 - 6; column < 7; column += 2)
            {
                var place = new Vector3(column * Square, -course.Depth + 0.02f, from + row * Square);
                var time = Math.Clamp(place.Z / CourseWay.Ahead(1), 0, course.Song.End);
                course.Solid("Cube", course.On(time).Straight with { Place = place }, new(Square, 0.02f, Square), paints.Rise);
            }
    }

    // Flat at every start, then aslant; with depth from the storm on, and aslant again for the last position.
    private void LookAtIt()
    {
        course.View = Above;
        var view = new SceneObject("Camera", course.Root);
        // A flat picture shows less of the way ahead.
        view.Add<OrtoCam>(static far => (far.CamSize, far.CamOffset) = (FlatSize, new(0, 0, 6.5f)));
        view.Add<LevelCameraSetup>(static setup =>
        {
            setup.CamMode = LevelCameraSetup.Mode.Orto;
            setup.OrthoSize = FlatSize;
            setup.FieldOfViev = FieldOfView;
        });
        view.Add<TimeCameraModeChange>(change =>
        {
            change.TriggerTime = (float)storm;
            change.ProjectionChangeTime = 1.2f;
            change.ortoSize = FlatSize;
            change.PerspSize = FieldOfView;
        });
        var lies = view.Add<CameraProjectionChange>(static change => change.ProjectionChangeTime = 1.2f);
        new SceneObject("Last", view).Add<TimeAnimator>(moment =>
        {
            moment.TriggerTime = (float)last;
            moment.RetriggerOnCheckpoints = false;
            moment.OnTriggered.Wire(lies, nameof(CameraProjectionChange.Change));
        });

        course.Turn(0, Above, 0.1f);
        course.Turn(course.Phrase(3), Aslant, 3);
        course.Turn(storm, new(-12, 8, 0), 1.6f);
        course.Turn(course.Phrase(5), new(-4, 0, 0));
        course.Turn(course.Phrase(6), new(-14, -8, 0));
        course.Turn(course.Bar(31), new(-13, 8, 0));
        course.Turn(last, Aslant, 1.4f);
    }

    // Armies in formation, which close their ranks as the line comes.
    private void PlacePieces()
    {
        foreach (var (i, time) in course.Beats(-9 * course.Beat, course.Song.End + 8, every: 0.75).Index())
        {
            var army = i / 9 % 3 == 2 ? paints.Accent : i / 9 % 2 == 0 ? paints.Ivory : paints.Slate;
            var size = 1.6f + 0.5f * Any(i, 1);
            var piece = (i % 9) switch
            {
                0 => BoardPieces.Rook(size, army, paints.Ivory),
                3 => BoardPieces.Bishop(size, army, paints.Ivory),
                5 => BoardPieces.Knight(size, army),
                _ => BoardPieces.Pawn(size, army),
            };
            // Only pawns stand where the way can be hidden, and none on the broad lane of the finish.
            var isPawn = piece.Name == "Pawn" && time < course.Song.End - 0.5;
            Stand(piece, size, time, i % 2 == 0, size * 0.6f, isPawn ? 1 : 5, isPawn ? 0.8f : 6, 20);
        }

        foreach (var (i, time) in course.Beats(-2, course.Song.End + 8, every: 3).Index())
        {
            // From aslant the camera is no higher than the greatest.
            var size = (time > course.Phrase(3) - 3 && time < storm) || time > last - 5 ? 2.4f + Any(i, 3) : 4 + 2 * Any(i, 3);
            Stand(BoardPieces.Rook(size, i % 3 == 0 ? paints.Accent : paints.Slate, paints.Ivory), size, time, i % 2 == 1, 3, 14, 16, 46);
        }
    }

    private void Stand(SceneObject piece, float size, double time, bool isLeft, float radius, float height, float nearest, float farthest)
    {
        if ((course.FindRoom(time, isLeft, radius, height, nearest, farthest)
            ?? course.FindRoom(time, !isLeft, radius, height, nearest, farthest)) is not { } spot)
            return;
        // The sun sinks until the storm takes it, and comes back for the last position.
        if (time < storm + 2) piece.InTheSun(size, 0.8f + (float)(Math.Max(time, 0) / storm), paints.Deep).Leaves(storm, new(0, -0.1f, 0), 0.3f);
        else if (time > last - 3) piece.InTheSun(size, 1.6f, paints.Deep).Comes(last + 0.3, new(0, -0.1f, 0), 0.3f);
        var figure = new SceneObject("Figure");
        figure.Part("Step", default)
            .Rises(time - 3 * course.Beat, new(2.2f * MathF.Sign(spot.Place.X - course.Way.At(Math.Max(time, 0)).X), 0, 0), 0.25f).Take(piece);
        course.Put(figure, spot);
    }

    // A clap stands the board up, and others follow on the heavy beats.
    private void Thunder()
    {
        new SceneObject("Light", course.Root).Add<MainLightController>(static light => light.lightRotation = new(60, -40, 0));
        foreach (var time in new[] { storm, course.Bar(21), course.Bar(23), course.Phrase(6), course.Bar(29), course.Bar(31), course.Bar(33) })
        {
            var cloud = new SceneObject("Thunder");
            var flash = cloud.Add<Lightining>(static flash =>
            {
                flash.ambientIntensity = 1.9f;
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

        course.Put(Weather.Rain(course, storm + 1, last, (float)course.Beat, paints.Pale, course.Depth), course.On(storm + 1).Straight);
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        for (var i = 0; i < 14; i++)
        {
            var size = 16 + 14 * Any(i, 8);
            sky.Part("Side", default, new(0, i * 12 - 84, 0))
                .Part("Cloud", new(0, -8 + 16 * Any(i, 9), 84))
                .Comes(storm - 0.2 + 0.06 * i, new(0, 34, 0), 1.6f, Ease.OutCubic)
                .Solid("Sphere 12", default, new(size * 1.8f, size * 0.7f, 4), paints.Cloud);
        }
    }

    // Where the line turns, those who stand in its way fly aside.
    private void ThrowPawns()
    {
        foreach (var (i, tap) in course.Song.Taps.Index().Where(tap => tap.Item > course.Phrase(6) && tap.Item < last))
        {
            var spot = course.Beyond(tap, 0.9f).Up(-course.Depth).Straight;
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

    private void BreakTheKing()
    {
        var time = course.Phrase(5);
        var king = BoardPieces.King(3.4f, paints.Ivory, paints.Accent, out var arm);
        king.Add<TimeAnimator>(moment =>
        {
            moment.TriggerTime = (float)time + 0.4f;
            moment.RetriggerOnCheckpoints = false;
            moment.OnTriggered.Wire(arm, nameof(ScullController.Play));
            moment.OnReseted.Wire(arm, nameof(ScullController.Reset));
        });
        course.PutFree(king, time + 2.2, true, 3.5f, 18, 3, 14);
    }

    // It rises and turns once the second march begins.
    private void RaiseBanner()
    {
        var time = course.Phrase(2) + 1;
        var banner = new SceneObject("Banner");
        banner.Solid("Cylinder 8", new(0, 3, 0), new(0.2f, 6, 0.2f), paints.Slate);
        banner.Part("Cloth", new(0, 4.6f, 0)).Grows(time, 1)
            .Part("Turn", default).Ticks(time, (float)course.Beat, 12, new(0, 90, 0)).Solid("Cube", new(1.6f, 0, 0), new(3.2f, 2, 0.1f), paints.Accent);
        course.PutFree(banner, time + 3, false, 4, 1, 2, 14);
    }
}
