using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A river town on a festival night, where a golden and a porcelain dragon play for a burning pearl.</summary>
internal sealed partial class ChinaCourse
{
    private const float Depth = 1.5f;

    // The average height at which the dragon flies above the path, in world units.
    private const float Height = 2.1f;
    private const float GateHeight = 7.4f;

    // The angles by which the camera turns to the side for the flying carps (`FishView`), for the road that lanterns lift (`LiftView`) and for the feast
    // (`FeastView`), in degrees.
    private const float FishView = 5, LiftView = -22, FeastView = 16;

    // The duration of each turn of the camera in seconds.
    private const float ViewTurn = 2.5f;

    private readonly CourseBuilder course;
    private readonly ChinaPaints paints = new();
    private readonly float beat;
    private readonly double bar, wakes;

    private ChinaCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        bar = course.Song.BarLength;
        wakes = course.Bar(12);
    }

    public static void Build(CourseBuilder course) => new ChinaCourse(course).Build();

    private void Build()
    {
        course.Depth = Depth;
        course.IsWater = true;
        course.HasGoldenGate = false;
        LayPath();
        course.Wear(paints.Phrases);
        course.Land(paints.Ground, paints.Deep);
        DrawWaves(-3, course.Song.End + 10);
        course.CrossCorners(i => i % 2 == 0 ? Motifs.Fish(paints.Red, paints.Scales) : Motifs.Bat(paints.Red, paints.Scales), course.Bar(4), course.Song.End);
        LookAround();
        LeadTheWay();
        LightCorners();
        LetKoiSwim();
        KeepLanesFree();
        KeepWeaveFree();
        KeepFlanksFree();
        LayBack();
        LiftWithLanterns();
        RaisePoles();
        OpenTheMoonGate();
        AddSky();
        LightThePearl();
        BuildTerrace();
        RaiseTowers();
        OpenLastFlowers();
        FollowWithLight();
        PlantPlum();
        RaiseFalls();
        BuildLanternStreet();
        TurnWheels();
        LetFishLeap();
        LeapOverTheGate();
        OpenFlowers(course.Song.Taps[0] + 0.5, course.Phrase(2), every: 3);
        OpenFlowers(wakes, course.Phrase(3) + 1, every: 3);
        FloatFireFlowers(course.Phrase(3) + 1, course.Phrase(5) + 1, every: 5);
        FloatFireFlowers(course.Phrase(6) + 3, course.Phrase(7) - 1, every: 5);
        BuildVillage();
        BuildStreet();
        RaceBoats();
        OpenRiver();
        RaiseDragons();
        CallTheSpirit();
        BeatDrums();
        LightCrackers();
        BuildMarket();
        FlyFish();
        Feast();
        LightWater();
        LayMoonlight();
        RaiseLanterns(course.Phrase(3) - 3, course.Phrase(4));
        AddFarShores();
    }

    private void LayPath()
    {
        course.Floor(0, width: 2.9f, thickness: 0.4f);
        course.Floor(course.Phrase(2), width: 2.78f);
        RaiseRoads();
        LayRoads();
        LayEdges();
    }

    // Lays golden bars below the path. They are slightly wider than the path, and show as an edge on both sides.
    private void LayEdges()
    {
        double[] ends = [.. course.Way.Corners.Concat(Roads.SelectMany(static road => new[] { road.From, road.To })).Distinct().Order()];
        for (var i = 1; i < ends.Length; i++)
        {
            var from = ends[i - 1];
            var to = ends[i];
            if (Roads.Any(road => road.From <= from && road.To >= to)) continue;
            var width = course.FloorAt(from).Width + EdgeWidth;
            course.Solid("Cube", course.On((from + to) / 2).Up(-0.44f), new(width, 0.34f, (float)(to - from) * Hero.SPEED + width), paints.Gold);
        }
    }

    // The views of the camera, each with the time at which the camera starts to turn to it.
    private (double Time, Vector3 Angles, float Distance)[] Views =>
    [
        (course.Song.Taps[0], new(-22, 8, 0), 1.25f), (course.Phrase(2), new(-25, -FishView, 0), 1.5f), (course.Bar(8.9), new(-22, 6, 0), 1.5f),
        (course.Bar(10), new(-12, 6, 0), 1.5f), (course.Bar(11.2), new(-26, 2, 0), 1.5f), (course.Phrase(3), new(-24, 6, 0), 1.5f),
        (course.Bar(14.8), new(-24, LiftView, 0), 1.5f),
        (course.Bar(16.6), new(-10, LiftView, 0), 1.55f), (course.Bar(18.4), new(-22, -4, 0), 1.5f), (course.Phrase(4), new(-21, ContestView, 0), 1.5f),
        (course.Bar(26), new(-30, 0, 0), 1.5f), (course.Phrase(5), new(6, 0, 0), 1.6f), (course.Phrase(6) - 0.5, new(-26, 0, 0), 1.8f),
        (course.Bar(34), new(-22, 0, 0), 1.5f), (course.Bar(35.2), new(-10, 4, 0), 1.5f), (course.Bar(37), new(-27, 0, 0), 1.25f),
        (course.Phrase(7), new(-19, FeastView, 0), 1.6f), (course.Bar(43.2), new(-24, 2, 0), 1.75f), (course.Bar(44.5), new(-10, 2, 0), 1.8f),
        (course.Bar(46.2), new(-26, 3, 0), 1.85f),
    ];

    private void LookAround()
    {
        new SceneObject("Moonlight", course.Root).Add<LevelLightControl>(static moon => moon.eulerAngles = new(44, -40, 0));
        course.View = new(-22, 13, 0);
        course.Zoom = 1.25f;
        foreach (var (time, angles, distance) in Views)
        {
            course.Turn(time, angles, ViewTurn);
            course.StepBack(time, distance);
        }
    }

    // The dragon sleeps on a gate, wakes up and leads the line.
    private void LeadTheWay()
    {
        var gate = wakes + bar;
        var last = course.Song.Taps[^1];
        double[] turns = [.. course.Song.Taps.Where(tap => tap > gate + 1)];
        const double round = 0.1;
        double[] times = [gate, gate + 0.9, .. turns.SelectMany(static tap => new[] { tap - round, tap + round }),
            .. Enumerable.Range(1, 40).Select(i => last + 0.25 * i)];
        var way = CourseBuilder.Trace(new SceneObject("Way of the dragon", course.Root), times, time => WayAt(time, gate, last));
        var dragon = Dragon.Build(wakes, bar, way, paints);
        dragon.Transform.LocalPosition = WayAt(gate, gate, last);
        dragon.Transform.LocalEulerAngles = new(0, 180, 0);
        dragon.SetParent(course.Root);

        var foot = course.On(gate).Straight.Up(-Depth);
        var arch = new SceneObject("Gate");
        // The gate lifts off behind the line, because the gate would hide the path from the camera.
        arch.Part("Lifts", default).Leaves(gate + 0.02, new(0, 44, 0), 0.6f).Take(FeastGate.Build(GateHeight + Depth + 0.6f, paints));
        course.Put(arch, foot);
        foreach (var side in new[] { -1, 1 }) course.TryTake(foot.Moved(side * FeastGate.Reach, 0).Place, 2, 0);
        // A trigger wakes the dragon when the line comes near.
        var ear = new SceneObject("Ear");
        ear.Add<BoxCollider>(static box =>
        {
            box.Size = new(12, 6, 0.5f);
            box.IsTrigger = true;
        });
        ear.Add<DragonAnim>(ear => ear.animPosToTriger.Add(dragon.Find<LocalPosAnimator>()!));
        course.Put(ear, course.On(wakes - beat).Straight);
    }

    private Vector3 WayAt(double time, double gate, double last)
    {
        var place = course.On(Math.Min(time, course.Song.End)).Place;
        var wave = Height + 0.45f * MathF.Sin((float)(time / bar * Math.Tau));
        if (time < gate + 0.9) return place + new Vector3(0, float.Lerp(GateHeight + 1, wave, (float)Math.Clamp((time - gate) / 0.9, 0, 1)), 0);
        const float leaves = 0.3f, arrives = 2.7f, radius = 5.5f;
        if (time < last + leaves) return place + new Vector3(0, wave, 0);
        var (sin, cos) = MathF.SinCos((float)(time - last - arrives) * Hero.SPEED / radius);
        var round = course.On(course.Song.End).Place + new Vector3(6 + radius * sin, 8.5f - radius * cos, 46);
        var share = (float)Math.Min((time - last - leaves) / (arrives - leaves), 1);
        return Vector3.Lerp(place + new Vector3(0, wave, 0), round, share * share * (3 - 2 * share));
    }

    // Puts lanterns behind the turns of the path, where there is room. They appear before the line arrives.
    private void LightCorners()
    {
        foreach (var (i, tap) in course.Song.Taps.Index())
        {
            var spot = course.Beyond(tap, 1.5f).Up(-Depth).Straight;
            if (!course.TryTake(spot.Place, 0.7f, 1.1f)) continue;
            var lantern = new SceneObject("Corner");
            lantern.Part("Light", default, new(0, 24 * i, 0))
                .Grows(tap - bar, 0.3f)
                .Take(Festival.Lantern(1.15f, paints.Mane, paints.Paper, paints.Window, paints.Glow, ChinaPaints.Warm));
            course.Put(lantern, spot);
        }
    }
}
