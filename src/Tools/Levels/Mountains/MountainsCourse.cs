using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>One long descent: from a hut on the summit, on a sledge between slalom gates, into a village that lights up.</summary>
internal sealed partial class MountainsCourse
{
    private const float Depth = 1.3f;

    // Height of an elk's shadow above the snow, so that the curved slope does not cover it.
    private const float ShadowRoom = 0.33f;

    private readonly CourseBuilder course;
    private readonly MountainsPaints paints = new();

    // Times in seconds at which the line gets on a sledge (`slides`, `skates`) and off again (`stands`, `lands`). The second ride crosses the frozen lake.
    private readonly double slides, stands, skates, lands;

    private MountainsCourse(CourseBuilder course)
    {
        this.course = course;
        (slides, stands) = (course.Bar(21), course.Bar(31.5));
        (skates, lands) = (course.Bar(44.6), course.Bar(46.95));
    }

    public static void Build(CourseBuilder course) => new MountainsCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        LayPath();
        // The colours change with the keys of the song.
        foreach (var (look, bar) in paints.Phrases.Zip([1, 10, 18, 25, 32, 40, 46])) course.Wear(look, course.Bar(bar), 0.3f);
        course.Wear(paints.Glowing, course.Bar(27.5), 0.3f);
        course.Land(paints.Ground, paints.Deep);
        course.Pattern(Motifs.Drift, paints.Lee, 0, course.Song.End + 4, 8, every: 2, height: 0.024f);
        LeadTheCamera();
        course.CrossCorners(_ => Motifs.Gull(paints.Accent, paints.Pale), course.Bar(4), course.Song.End);
        RideTheSlope();
        LineTheStreet();
        HangGarlands();
        RaceTheSnowman();
        SkiThroughTheVillage();
        CastTheElks();
        UnwindThePath();
        DigTheGorge();
        OpenTheCrevasse();
        LineTheSlope();
        CheerAtTheSlope();
        CarveTheSlope();
        CrossTheLake();
        AddSky();
        GreetTheElk();
        MeetTheHerd();
        LeadTheLine();
        course.LayPlanks(Ridden.From, Ridden.To, paints.Path, motion: Unrolls, lead: 1.6);
        PassBelowTheBelly();
        RaiseTheSnowman(course.Bar(18.6), 16, 12.6f, 10, paints.Red, paints.Dark);
        RaiseTheSnowman(course.Bar(20.4), -29, 9.4f, -30, paints.Blue, paints.Red);
        RaiseTheArches();
        RaceTheCalves();
        RaceTheHerd();
        BuildSummit();
        LeadToTheElk();
        BuildVillage();
        GrowWoods();
        LetItSnow();
        SlipWithTheTune();
    }

    private void LayPath()
    {
        FloorMotion sewn = (piece, _, _) => piece.Sew(paints.Cap);
        course.Floor(0, width: 3, thickness: 0.5f, motion: sewn);
        course.Floor(Unwound.From, width: 2.85f, drop: 1, motion: Unrolls, lead: Lead, every: 0.12);
        course.Floor(course.Bar(11), drop: 1);
        course.Floor(Unwound.To, motion: sewn);
        course.SideMotion = (piece, leave, _) => { if (IsUnwound(leave) || IsLaid(leave)) piece.Grows(leave - Lead + 0.2, 0.3f); };
        course.GemLead = Lead - 0.2;
        course.HasGemLead = time => IsUnwound(time) || IsLaid(time);
        course.Gorge(Gorge.From, Gorge.To);
        course.Floor(course.Bar(13.5), width: 2.74f, drop: 1);
        course.Floor(course.Bar(15), drop: 1);
        course.Slope(slides, stands, drop: 92);
        course.Floor(course.Bar(32) + 0.3, width: 2.74f);
        LayTheScarf();
        course.Slope(skates, lands, drop: 0);
        course.Floor(lands, width: 3.4f, motion: sewn);
    }

    // A piece of the path appears where the scarf unrolls.
    private void Unrolls(SceneObject piece, double comes, double goes)
    {
        piece.Sew(paints.Cap);
        piece.Grows(comes, 0.1f, Ease.OutQuad);
    }

    private void GrowWoods()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 8, every: 0.5).Index())
        {
            if (IsArcade(time + 1) || IsStreet(time + 1) || (IsWoodLeft(time + 1) is not null && i % 3 == 0)) continue;
            var isLeft = IsWoodLeft(time + 1) ?? i % 2 == 0;
            // Firs stand farther from the path at the start, near the running calves, on the slope and at the lake.
            var isSlope = time > slides - 1 && time < stands;
            // Behind the first great elk, the camera is low, and firs beside the path would hide its corners.
            var near = time > Dawn && time < course.Bar(6.5) ? 7 : time > skates - 2 && time < lands ? 15 : time > course.Bar(17) - 3 && time < slides - 1 ? 14 : isSlope ? (isLeft && time < Leaps ? 20 : 8) : IsLaid(time + 1) ? 12 + 16 * Any(i, 2) : time < 4 ? 6 : 1.2f;
            var height = 4 + 3.6f * Any(i, 1);
            if (i % 5 != 0)
                course.PutFree(Winter.Fir(i, height, paints.Wood, paints.Needles, paints.Cap), time + 1, isLeft, height * 0.26f, height, near, near + 21);
        }

        // A few low firs, preferably on the right.
        foreach (var (i, time) in course.Beats(course.Bar(17), course.Bar(17) + 3, every: 0.5).Index())
            course.PutFree(Winter.Fir(i + 300, 3 + 2 * Any(i, 3), paints.Wood, paints.Needles, paints.Cap), time + 1, false, 1.4f, 5, 3, 24);

        // Long snow drifts, as if blown by the wind.
        foreach (var (i, time) in course.Beats(-3, course.Song.End + 8, every: 5).Index())
        {
            // There are no long drifts at the gorge and on the frozen lake, nor on the slope, which has moguls (bumps) instead.
            if (time > skates - 4 && time < lands + 3 || time > slides - 2 && time < stands + 2 || time > Gorge.From - 3 && time < Gorge.To + 3) continue;
            var away = 2 + 14 * Any(i, 7);
            Lay(Rocks.DrawnDune(30 + 24 * Any(i, 6), paints.Drift, paints.Lee),
                course.OnGround(time, i % 2 == 0, away).Up(0.004f + 0.008f * (i % 2)).Turned(24 * Any(i, 8) - 12));
        }

        FollowTheElk(course.Bar(35.6), course.Bar(39.4));

        // Woods farther away, which appear only at high quality or better.
        var far = new SceneObject("Far woods", course.Root);
        far.Add<SceneObjectActivator>(static woods => woods.MinQualityLevel = (int)QualityType.HIGH);
        foreach (var (i, time) in course.Beats(-2, course.Song.End + 10, every: 1.5).Index())
        {
            if (IsLeap(time + 1) || IsArcade(time + 1)) continue;
            var height = 6 + 4 * Any(i, 4);
            var fir = Winter.Fir(i + 500, height, paints.Wood, paints.Needles, paints.Cap);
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

    // Footprints lead along the path to the first giant elk.
    private void LeadToTheElk()
    {
        const float size = 2.6f, stride = 6.4f, room = 3.6f;
        var (middle, end) = (course.Way.MeanX(Dawn, 8, 0.1), course.On(Dawn).Place.Z - 3);
        for (var (i, ahead) = (0, -16f); ahead < end; i++, ahead += stride / 2)
        {
            var (time, aside) = (Math.Max(ahead / CourseWay.Ahead(1), 0), (i % 2 * 2 - 1) * 8.4f);
            var spot = course.On(time).Straight.Up(0.06f - Depth);
            spot = spot with { Place = spot.Place with { X = middle + aside, Z = ahead } };
            if (course.Beats(time - 0.5, time + 0.5, 0.1).All(near => Vector3.Distance(course.On(Math.Max(near, 0)).Place with { Y = 0 }, spot.Place with { Y = 0 }) > room))
                Lay(Print(size), spot);
        }
    }

    // Elks walk towards the track from the right, and their long shadows lie across the track.
    private void CastTheElks()
    {
        const float away = 10, pace = 2, light = -34, before = 6, after = 0.5f;
        var (sin, cos) = MathF.SinCos(light * Maths.Radians);
        foreach (var (bar, size) in new[] { (29.6, 0.4f), (30.7, 0.32f) })
        {
            var time = course.Bar(bar);
            var spot = course.On(time).Straight.Up(-Depth);
            spot = spot with { Place = spot.Place with { X = course.Way.MeanX(time, 12, 0.2) + away } };
            // Keep the shadow and the elk's way free of other objects.
            for (var along = -4; along <= 40 * size; along += 4)
            {
                course.KeepFree(spot.Place + along * new Vector3(sin, 0, cos), 11 * size, time);
                course.KeepFree(spot.Place + along * new Vector3(cos, 0, -sin), 11 * size, time);
            }

            var herd = new SceneObject("Elk and shadow");
            var walk = herd.Part("Ahead", default, new(0, 180 + light, 0)).Part("Walk", default).Passes(time, new(pace, 0, 0), before, after);
            var elk = new GreatElk(paints.Fur, isFar: true).Walks(2 * course.Beat, 16, time - before, time + after).Blinks(time - 2, time - 0.6).Piece;
            var shadow = new GreatElk(paints.Shadow, isFar: true).Walks(2 * course.Beat, 16, time - before, time + after).Piece;
            elk.Transform.LocalScale = new(size);
            // The shadow is an elk squeezed flat, so that its parts merge.
            shadow.Transform.LocalScale = new(size, 1.7f * size, 0.01f);
            // The lower edge of the screen would cut off an elk that the sledge has passed.
            var off = walk.Part("Behind the sledge", default).Leaves(time + 0.5, new(0, 0, 40), 0.7f, Ease.InQuad).Take(elk);
            off.Part("Lying", new(0, ShadowRoom, 0), new(-90, 0, 0)).Take(shadow);
            Lay(herd, spot);
        }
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
