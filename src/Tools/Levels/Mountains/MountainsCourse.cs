using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// One long descent: from a wood of antlers, on a sledge between slalom gates, into a village that stands in the antlers of giant
/// elks. An elk moves ahead of the line and blows the horn of the song. At the wrong notes of the horn, the elk has mishaps.
/// </summary>
internal sealed partial class MountainsCourse
{
    private const float Depth = 1.3f;

    // Height of the elk's shadow above the snow, so that the curved slope does not cover it.
    private const float ShadowRoom = 0.33f;

    private readonly CourseBuilder course;
    private readonly MountainsPaints paints = new();
    private readonly PlayedNote[] blown;

    // Times in seconds at which the line gets on a sledge (`slides`, `skates`) and off again (`stands`, `lands`). The second ride crosses the frozen lake.
    private readonly double slides, stands, skates, lands;

    private MountainsCourse(CourseBuilder course)
    {
        this.course = course;
        blown = [.. course.Song.Played("horn")];
        (slides, stands) = (course.Bar(21), course.Bar(31.5));
        (skates, lands) = (course.Bar(44.6), course.Bar(46.95));
    }

    public static void Build(CourseBuilder course) => new MountainsCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        course.HasGoldenGate = false;
        LayPath();
        // The colours change with the tune.
        foreach (var (look, bar) in paints.Phrases.Zip([1, 10, 18, 25, 32, 40, 46])) course.Wear(look, course.Bar(bar), 0.3f);
        course.Wear(paints.Glowing, course.Bar(27.5), 0.3f);
        course.Land(paints.Ground, paints.Deep);
        course.Pattern(Motifs.Drift, paints.Lee, 0, course.Song.End + 4, 8, every: 2, height: 0.024f);
        LeadTheCamera();
        course.CrossCorners(_ => Motifs.Gull(paints.Accent, paints.Pale), course.Bar(4), course.Song.End);
        RideTheSlope();
        RaceTheElk();
        OpenTheCrevasse();
        CarveTheSlope();
        CrossTheLake();
        AddSky();
        WakeTheHerd();
        CrossTheAntler();
        MarchOnThePath();
        RaiseTheArches();
        BuildSummit();
        BuildVillage();
        GrowWoods();
        LetItSnow();
    }

    private void LayPath()
    {
        course.Floor(0, width: 3, thickness: 0.5f);
        course.Floor(course.Bar(6), width: 2.85f, drop: 1);
        course.Floor(course.Bar(11), drop: 1);
        course.Floor(course.Bar(13.5), width: 2.74f, drop: 1);
        course.Floor(course.Bar(15), drop: 1);
        course.Slope(slides, stands, drop: 52);
        course.Floor(course.Bar(32) + 0.3, width: 2.74f);
        course.Floor(course.Bar(40), width: 2.72f);
        course.Slope(skates, lands, drop: 0);
        course.Floor(lands, width: 3.4f);
    }

    private void GrowWoods()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 8, every: 0.5).Index())
        {
            // The antlers that wander through the village need room on the right, and the camera on the left.
            if (time > stands && time < course.Bar(37)) continue;
            var isWoodLeft = IsWoodLeft(time + 1);
            if (IsArcade(time + 1) || isWoodLeft && i % 3 == 0) continue;
            var (isLeft, near, height) = (isWoodLeft || i % 2 == 0, RoomBesideThePath(time), 4 + 3.6f * Any(i, 1));
            if (i % 5 != 0)
                course.PutFree(Winter.Fir(i, height, paints.Wood, paints.Needles, paints.Cap), time + 1, isLeft, height * 0.26f, height, near, near + 21);
        }

        // A few low firs, preferably on the right.
        foreach (var (i, time) in course.Beats(course.Bar(17), course.Bar(17) + 3, every: 0.5).Index())
            course.PutFree(Winter.Fir(i + 300, 3 + 2 * Any(i, 3), paints.Wood, paints.Needles, paints.Cap), time + 1, false, 1.4f, 5, 3, 24);

        LayDrifts();
        FollowTheElk(course.Bar(35.6), course.Bar(39.4));
        GrowFarWoods();
    }

    // Returns the smallest distance between the path and the firs at a time, in world units.
    private float RoomBesideThePath(double time)
    {
        // The camera is low at the start, and firs beside the path would hide its corners.
        if (time < course.Bar(8)) return 16;
        var (isLake, isAntler, isSlope) =
            (time > skates - 2 && time < lands, time > course.Bar(17) - 3 && time < slides - 1, time > slides - 1 && time < stands);
        if (isLake || isAntler || isSlope) return isLake ? 15 : isAntler ? 14 : 8;
        return time > course.Bar(11) && time < course.Bar(16) || time > course.Bar(36) && time < skates ? 6 : 1.2f;
    }

    // Lays long snow drifts, as if blown by the wind.
    private void LayDrifts()
    {
        foreach (var (i, time) in course.Beats(-3, course.Song.End + 8, every: 5).Index())
        {
            // There are no long drifts on the frozen lake, nor on the slope, which has moguls (bumps) instead.
            if (time > skates - 4 && time < lands + 3 || time > course.Bar(15) && time < stands + 2) continue;
            var away = 2 + 14 * Any(i, 7);
            Lay(Rocks.DrawnDune(30 + 24 * Any(i, 6), paints.Drift, paints.Lee),
                course.OnGround(time, i % 2 == 0, away).Up(0.004f + 0.008f * (i % 2)).Turned(24 * Any(i, 8) - 12));
        }
    }

    // Adds woods farther away, which appear only at high quality or better.
    private void GrowFarWoods()
    {
        var far = new SceneObject("Far woods", course.Root);
        far.Add<SceneObjectActivator>(static woods => woods.MinQualityLevel = (int)QualityType.HIGH);
        foreach (var (i, time) in course.Beats(-2, course.Song.End + 10, every: 1.5).Index())
        {
            if (IsLeap(time + 1) || IsArcade(time + 1)) continue;
            var height = 6 + 4 * Any(i, 4);
            // From above, a fir with two layers would look sunk in the snow.
            var fir = Winter.Fir(i + 500, height, paints.Wood, paints.Needles, paints.Cap, layers: time > slides - 2 && time < stands + 4 ? 3 : 2);
            fir.SetParent(far);
            fir.Transform.LocalPosition = course.OnSlope(course.OnGround(time + 1, i % 2 == 0, 26 + 18 * Any(i, 5))).Place;
        }
    }

    // An elk's footprints cross the path.
    private void FollowTheElk(double from, double to)
    {
        const int steps = 26;
        const float wide = 52, size = 3.2f, room = 5;
        var middle = Enumerable.Range(0, 20).Average(i => course.On(from + (to - from) * i / 19).Place.X);
        var yaw = MathF.Atan2(2 * wide, CourseWay.Ahead(to - from)) * Maths.Degrees;
        for (var i = 0; i < steps; i++)
        {
            var share = (float)i / (steps - 1);
            var time = from + (to - from) * share;
            var spot = course.On(time).Straight.Up(0.06f - Depth);
            spot = spot with { Place = spot.Place with { X = middle + wide * (2 * share - 1), Z = CourseWay.Ahead(time) + 2.2f * (i % 2 * 2 - 1) } };
            if (MathF.Abs(spot.Place.X - course.On(time).Place.X) < room) continue;
            Lay(Print(size), spot.Turned(yaw));
        }
    }

    private SceneObject Print(float size)
    {
        var print = new SceneObject("Print");
        foreach (var side in new[] { -1, 1 })
            print.Solid("Plate 0.07,-0.46 0.34,-0.5 0.46,-0.16 0.36,0.24 0.16,0.6 0.1,0.2", default, new(side * size, 0.01f, size), paints.Deep);
        return print;
    }

    // Lays an object on the ground and tilts it like the ground.
    private void Lay(SceneObject flat, Spot spot)
    {
        var fall = course.FloorAt(spot.Time - 0.5).Height - course.FloorAt(spot.Time + 0.5).Height;
        var isSteep = spot.Time > slides && spot.Time < stands;
        flat.Transform.LocalEulerAngles = new(0, spot.Yaw, 0);
        var piece = new SceneObject("On the land");
        piece.Part("Slope", default, new(isSteep ? MathF.Atan2(fall, CourseWay.Ahead(1)) * Maths.Degrees : 0, 0, 0)).Take(flat);
        course.Put(piece, course.OnSlope(spot.Straight).Up(isSteep ? spot.Place.Y + Depth - course.On(spot.Time).Place.Y : 0));
    }
}
