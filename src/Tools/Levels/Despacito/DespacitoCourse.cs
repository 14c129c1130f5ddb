using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A beach with loudspeakers. The tide goes out and comes in, and the line dives and later sails in a boat.</summary>
internal sealed partial class DespacitoCourse
{
    // The depth of the sand below the path (`Depth`), and the height of the water relative to the path before the sea draws back (`Ebb`) and after
    // its return (`Flood`).
    private const float Depth = 1.6f;
    private const float Ebb = -2.25f;
    private const float Flood = -0.75f;

    // The depth of the sea bed below the path.
    private const float Flats = 2.9f;
    private const float TideSeconds = 3.6f;

    // A height above the water at which waves do not cover flat shapes, such as foam.
    private const float Crest = 0.46f;

    // The depth of the sea floor below the path where the line dives (`Abyss`), and behind the reef (`Trench`). There, the path lies `Drop` lower.
    private const float Abyss = 4.4f;
    private const float Trench = 8.5f;
    private const float Drop = 9;

    // The duration in seconds and the height of the leap on the back of the whale.
    private const double LeapSeconds = 2;
    private const float LeapHeight = 12;

    private const float BankHeight = 1.5f;
    private const float BankReach = 10.5f;

    private readonly CourseBuilder course;
    private readonly DespacitoPaint paint = new();
    private readonly float beat;
    private readonly double[] bass;

    // Times in seconds at which the camera dives (`dives`) and surfaces (`surfaces`), and at which a boat takes the line on board (`sails`).
    private readonly double dives, surfaces, sails;

    // Times in seconds at which the line falls off the reef (`falls`), at which a column of water lifts the line (`blows`), at which the surface of the sea
    // comes back (`emerges`), and at which the whale leaps with the boat (`leaps`).
    private readonly double falls, blows, emerges, leaps;

    // Times in seconds at which the sea begins to draw back (`draws`) and to return (`returns`).
    private readonly double draws, returns;

    private readonly Views views;

    private DespacitoCourse(CourseBuilder course)
    {
        (this.course, beat) = (course, course.Beat);
        dives = course.Phrase(5);
        falls = dives + 2.5;
        // The line takes the crown before the column of water lifts it.
        blows = course.Phrase(6) + 0.25;
        emerges = course.Phrase(6) + beat / 2;
        surfaces = blows + 0.45;
        // Behind the point where the way to a diamond joins the path, and between two corners.
        sails = course.Bar(20.85);
        leaps = course.Bar(25.8);
        (draws, returns) = (course.Phrase(3) - 0.8, course.Phrase(4) - 2.2);
        views = new(2.6f,
            (0, new(-25, 14, 0), 1.5f),
            (course.Song.Taps[0], new(-25, 4, 0), 1.5f),
            (course.Phrase(2) - 0.4, new(-15, -6, 0), 1.5f),
            (course.Phrase(3) - 0.4, new(12, 0, 0), 1.9f),
            (course.Bar(9) - 0.4, new(-27, 0, 0), 1.45f),
            (course.Phrase(4) - 0.4, new(-25, -17, 0), 1.75f),
            new(Takes - 1.4, new(-33, -12, 0), 1.7f, 1.6f),
            new(dives - 0.6, new(-23, 0, 0), 1.8f, 1.4f),
            new(falls - 1.7, new(4, 0, 0), 1.9f, 1.6f),
            (falls + 2.6, new(-14, 0, 0), 1.9f),
            (surfaces - 0.8, new(-17, -24, 0), 1.9f),
            (course.Phrase(7) - 1.6, new(-33, 0, 0), 1.7f),
            new(leaps - 0.6, new(-41, 27, 0), 1.7f, 1.2f),
            new(leaps + 1.5, new(-22, 0, 0), 1.5f, 1.2f),
            (course.Bar(27.4), new(-25, 0, 0), 1.3f));
        bass = [.. course.Song.Played("bass").Select(static note => note.Time).Distinct()];
    }

    public static void Build(CourseBuilder course) => new DespacitoCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        course.Ground = paint.Sand;
        LayFloor();
        foreach (var (i, look) in paint.Phrases.Index()) WearLook(look, course.Phrase(i + 1));
        course.Wear(paint.Evening, course.Bar(13), 0.2f);
        course.Wear(paint.Darkness, course.Bar(18) - 0.1, 0.5f);
        course.Wear(paint.Morning, course.Bar(25), 0.2f);
        views.Set(course);
        course.CrossCorners(_ => Motifs.Gull(paint.Teal, paint.Cream), course.Bar(2), course.Song.End);
        LayBeach();
        BuildTheCastle();
        LetTheTideIn();
        FollowTheWhale();
        FollowTheRays(returns + 1.9, course.Bar(13) + 1.4, paint.Dark, (1, 12, 5.6f), (8.5f, 15.5f, 3.6f));
        FollowTheRays(dives - 4, dives - 1, paint.Dark, (-7, 13, 5), (5, 15, 4.2f));
        FollowTheRays(course.Phrase(7) - 0.4, leaps - 2, paint.Dark, (-7, 12, 4.2f));
        FollowTheRays(course.Phrase(7) + 0.6, leaps - 2, paint.Dark, (7, 12, 4.2f));
        GreetTheLine();
        RaiseTheChoir();
        RaiseTheWreck();
        DigOutTheGiants();
        LayTheFlats();
        AddHorizon();
        BounceTheBall();
        LightNotes();
        BuildTowers();
        AddBeachLife();
        AddSeaLife();
        AddSunkenThings();
        RaiseTheAvenue();
        SetSail();
        LightTheNight();
        WaitAtTheGoal();
        EndTrials();
    }

    private void LayFloor()
    {
        course.Floor(0, width: 3.4f, thickness: 0.5f);
        RaiseTheWalls();
        course.Floor(course.Phrase(3), width: 3.1f);
        course.Floor(course.Phrase(4), width: 2.8f);
        course.Floor(falls, drop: Drop);
        course.Jump(blows, 1.1, height: 7, climb: Drop);
        course.Floor(surfaces + 1, width: 2.55f);
        course.Jump(leaps, LeapSeconds, height: LeapHeight);
    }

    // Changes the colours of the level at about this time.
    private void WearLook(ColorSet look, double time)
    {
        if (time == dives) course.Wear(look, time - 0.36, 0.26f);
        else if (time == course.Phrase(6)) course.Wear(look, emerges, 0.4f);
        else course.Wear(look, time, time > surfaces ? 0.2f : time == course.Phrase(2) ? 0.6f : 2);
    }

    // Lays the sea floor and the sandbanks.
    private void LayBeach()
    {
        const float margin = 27;
        // This ground moves forwards with the camera.
        var deep = new SceneObject("Deep", course.Root);
        deep.Transform.LocalPosition = new(0, -Flats, 0);
        // Sinks the ground after the sea has returned, to make room for the dive.
        var below = new Vector3(0, Flats - Abyss - 0.6f, 0);
        var surface = deep.Part("Sink", default).Floats(returns + TideSeconds, 4, 1, below)
            .Floats(falls, 0.1f, 1, new(0, -Drop - Trench, 0)).Floats(emerges + 0.2, 0.8f, 1, below, Ease.OutSine)
            .Solid("Plane", default, new(600, 0.001f, 300), paint.Deep);
        deep.Add<WaterCamFollower>(static sea => sea.PosOffsetZ = 80);
        // Only the surface is switched off, so that the part above it still moves.
        course.Root.SwitchesOff(surface, dives + 0.3, course.Phrase(6));
        LaySeaFloor(course.On(dives - 2).Place.Z - margin, course.On(falls).Place.Z + 2, -Abyss);
        LaySeaFloor(course.On(falls).Place.Z + 2, course.On(surfaces + 2).Place.Z + margin, -Drop - Trench, beyond: 80);

        foreach (var (spot, size) in Banks())
            course.Put(new SceneObject("Bank"), spot).Solid("Sphere 20", new(0, -Depth - BankHeight / 2, 0), size, paint.Sand);
    }

    private void LaySeaFloor(float from, float to, float height, float beyond = 0)
    {
        const float width = 190;
        var bottom = course.Root.Part("Bottom", new(PathAt((from + to) / 2), height, (from + to) / 2));
        // The plane ends in the fog.
        bottom.Solid("Plane", new(0, 0, beyond / 2), new(400, 0.001f, to - from + beyond), paint.Bottom);
        LightNet.Lay(bottom, default, width, to - from, paint.Cell);
    }

    private IEnumerable<(Spot Spot, Vector3 Size)> Banks()
    {
        const float margin = 20, slim = 0.75f;
        double[] corners = [-1, .. course.Way.Corners.Where(corner => corner < draws + 1)];
        for (var i = 1; i < corners.Length; i++)
        {
            var (from, to) = (corners[i - 1], corners[i]);
            yield return (course.On(Math.Max((from + to) / 2, 0)).Moved(3 * Any(i, 2) - 1.5f, 0),
                new(2 * BankReach + 2.2f * Any(i, 1), BankHeight, slim * (float)(to - from) * Hero.SPEED + margin));
        }
    }

    // Returns whether an object at this position stands on a sandbank, well above the water.
    private bool IsOnSand(Vector3 place) => Banks().Any(bank =>
    {
        const float dry = 0.8f;
        var way = Vector3.Transform((place - bank.Spot.Place) with { Y = 0 }, Maths.FromEuler(new(0, -bank.Spot.Yaw, 0)));
        return new Vector2(way.X / bank.Size.X, way.Z / bank.Size.Z).Length() < dry / 2;
    });

    // Adds musical notes at corners on the way to the boat. Each note lights up when the line arrives at its corner.
    private void LightNotes()
    {
        foreach (var (i, tap) in course.Song.Taps.Index())
        {
            if (tap > sails) return;
            var spot = course.Beyond(tap, 1.9f).Up(-Depth).Straight;
            if (!course.TryTake(spot.Place, 1, 0)) continue;
            course.Put(Beach.Note(tap - 0.05, 1.9f, paint.Cream, paint.Shine, new(0.5f, 0.62f, 0.66f),
                i % 2 == 0 ? new(1, 0.84f, 0.36f) : new(1, 0.55f, 0.42f), 1.5f),
                spot);
        }
    }

    private void BuildTowers()
    {
        foreach (var (i, time) in course.Beats(-2, course.Phrase(5) - 1, every: 1).Index())
        {
            var width = 2.5f + 0.9f * Any(i, 10);
            var boxes = 2 + i % 2;
            var tower = Beach.Tower(Around(time), boxes, width, i % 2 == 0 ? paint.Hut : paint.OtherHut);
            var isOnSand = time < course.Phrase(3) - 3;
            // The high view over the dry sea bed shows more of the ground behind the line, so towers sink later there.
            var passed = time + (time < course.Bar(9) - 4 ? 3.2 : 2);
            // No roof sticks out of the foam when the sea draws back.
            if (passed > draws - 0.7 && passed < draws + 0.5) passed = draws - 0.7;
            // After the return of the sea, these towers stand only on the right, because the whale swims on the left.
            if (time > returns + 1 && i % 2 == 0) continue;
            // No tower stands in the wreck.
            if (time > course.Bar(8.4) && time < returns + 1.5) continue;
            // No tower stands before the whale on the sand.
            if (time > draws && time < course.Bar(8) && i % 2 == 0) continue;
            var height = 1 + width * (0.92f * boxes + 0.42f);
            var piece = Sinks(isOnSand ? Hops(tower, i) : tower, passed);
            if (time + 2 > returns) Foams(piece, width, time + 2, flooded: FloodedAt(course.On(time + 2).Place.Z));
            views.PutClear(course, piece, time + 2, i % 2 == 0,
                0.7f * width, isOnSand ? height + 3 : height, nearest: isOnSand ? 2 : time < returns ? 5 : 12, farthest: 22);
            // Towers that stand in the sea beside the beach get foam.
            if (isOnSand && piece.Parent != null && !IsOnSand(piece.Transform.LocalPosition))
                Foams(piece, width, Math.Min(passed, draws), water: Depth + Ebb - 0.3f);
        }
    }

    // Makes a tower leap with the bass.
    private SceneObject Hops(SceneObject tower, int number)
    {
        var piece = new SceneObject("Dancer");
        var notes = bass.Where((note, i) => i % 3 == number % 3 && note > course.Phrase(2) - 0.1 && note < course.Phrase(3) + 4);
        piece.Part("Hop", default).Answers(notes.Select(static note => new PlayedNote(note, 0, 1)),
            static hop => (hop.move, hop.stretch, hop.attack, hop.release) = (new(0, 3.4f, 0), new(0.9f, 1.14f, 0.9f), 0.12f, 0.5f)).Take(tower);
        return piece;
    }

    // Sinks a tower at about the time `passed`. Otherwise, the tower would fill the foreground.
    private static SceneObject Sinks(SceneObject tower, double passed)
    {
        const float slope = 5;
        var top = tower.FindAll<MeshRenderer>(includeInactive: true).Max(static part => part.Bounds.Max.Y);
        var piece = new SceneObject("Sinking");
        piece.Part("Sink", default).Leaves(passed - 0.2, new(0, -top - slope, 0), 1).Take(tower);
        return piece;
    }

    private IEnumerable<double> Around(double time) => bass.Where(note => note > time - 4 && note < time + 5);
}
