using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A motorway at night after rain: the line runs above the traffic on a ribbon of light, and in the middle it rides on cars. A great snail is always there first.
/// </summary>
internal sealed partial class RaceCourse
{
    /// <summary>Corners of the line that forms the digit nine, for neon signs.</summary>
    public const string Nine = "0.7,1.5 -0.7,1.5 -0.7,2.7 0.7,2.7 0.7,0 -0.7,0";

    // Height of the ribbon of light above the road.
    private const float Depth = 1.7f;
    private const float LaneWidth = 4.5f;
    private const int Lanes = 10;
    private const float Edge = -2.5f;

    // The last rotation of the camera about the line on the bridge, in degrees. Camera shakes return to this rotation.
    private static readonly Vector3 OnBridge = new(-27, -8, 0);

    private readonly CourseBuilder course;
    private readonly RacePaints paints = new();

    // Scenery that never moves (`scenery`), and reflections of such scenery in the wet road (`reflections`).
    private readonly SceneObject scenery;
    private readonly SceneObject reflections;

    // Times in seconds at which the first car takes the line on board (`boards`) and the last one lets it go (`alights`).
    private readonly double boards, alights;

    // Time in seconds of the view towards the express trains (`Overtaken`), and the yaw of this view in degrees (`TrackView`).
    private double Overtaken => course.Bar(9);
    private const float TrackView = -15;

    private RaceCourse(CourseBuilder course)
    {
        this.course = course;
        (boards, alights) = (course.Phrase(4), course.Bar(28.8));
        scenery = new("Roadside", course.Root);
        scenery.Add<StaticObjectsContainer>();
        reflections = scenery.Part("Reflections", new(0, -2 * Depth, 0));
        reflections.Transform.LocalScale = new(1, -1, 1);
    }

    public static void Build(CourseBuilder course) => new RaceCourse(course).Build();

    private static float LaneAt(int lane) => Edge + (lane - 0.5f) * LaneWidth;

    private void Build()
    {
        course.Depth = Depth;
        LayPath();
        LookAround();
        LineThePath();
        BuildFlyovers();
        MarkTheRoad();
        StartTheRace();
        EndTheRace();
        BuildTown();
        PourTheLights();
        TakeTheRide();
        CreepAhead();
        BuildCanyon();
        RushBy();
        SendPolice();
        // The helicopter returns when the countdown reaches the two.
        SendHelicopter(course.Bar(41), course.Bar(43), course.Way.MeanX(course.Bar(42), 6, 0.25) + 9, course.Bar(41));
        Drive();
        SendTrains();
        Vanish();
        AddSky();
        PaintTheRoad();
        foreach (var (from, to) in new[] { (course.Bar(4), course.Phrase(3) - 2), (course.Phrase(6) + 1, course.Song.End - 3) })
            course.Pattern(Motifs.Pool, paints.Puddle, from, to, 4.6f, every: 3, away: 9);
        course.Wear(paints.Phrases);
        course.Wear(paints.GoldenHour, Overtaken);
        course.Wear(paints.Gold, course.Bar(28), 0.2f);
        course.Wear(paints.Finish, course.Bar(45.5), 2);
        EndTrials();
    }

    private void LayPath()
    {
        course.Floor(0, width: 2.9f, thickness: 0.24f);
        RaiseThePath(Flyovers[0]);
        course.Floor(course.Phrase(3), width: 2.82f);
        course.Slope(boards, alights, drop: 0);
        // In the silence before the sunrise, the line leaps from the broken bridge onto the land.
        course.Jump(Gap.From, Gap.To - Gap.From, height: 2.6f);
        course.Floor(course.Phrase(6), width: 2.74f);
        RaiseThePath(Flyovers[1]);
    }

    private void LookAround()
    {
        new SceneObject("Lead", course.Root).Add<ViewLead>(LookBetweenCorners);
        course.View = new(-17, 12, 0);
        course.Turn(course.Song.Taps[0], new(-17, 4, 0));
        // View from near the ground, below the neon car in the sky.
        course.Turn(course.Phrase(2), new(-23, 10, 0));
        course.StepBack(course.Phrase(2), 1.3f);
        // View towards the elevated track, on which the trains overtake the line.
        course.Turn(Overtaken - 0.8, new(-23, TrackView, 0));
        course.Turn(course.Phrase(3) - 3.4, new(-23, 10, 0), 2);
        // View down on the racers on the ring road, and then even more steeply down on the rev counter on the ground.
        course.Turn(course.Phrase(3), new(11, 22, 0), 2);
        course.Turn(course.Bar(16.6), new(24, 0, 0), 2);
        course.StepBack(course.Phrase(3), 2.3f, 2);
        course.Put(Moods.Fog(course.Phrase(3), 75, 150), course.On(course.Phrase(3)));
        course.Put(Moods.Fog(boards, 50, 120, 1.2f), course.On(boards));
        // Low view from behind the car, as in a racing game.
        course.Turn(boards - 0.9, new(-27, 0, 0), 2.2f);
        course.StepBack(boards - 0.9, 1.2f, 2.2f);
        // View towards the bridge, and later along the bridge.
        course.Turn(alights - 1, new(-24, 2, 0), 1.8f);
        course.Turn(Sea.From + 1.7, new(-23, 0, 0), 3);
        course.Turn(course.Bar(33), OnBridge, 1.8f);
        course.StepBack(alights - 1, 1.8f, 1.8f);
        course.StepBack(course.Bar(33), 1.6f, 1.8f);
        course.Turn(course.Phrase(6), new(-22, -3, 0));
        course.StepBack(course.Phrase(6), 1.75f);
        course.Turn(course.Phrase(7), new(-24, 0, 0));
        // View towards the spectators at the finish.
        course.StepBack(course.Bar(45.8), 1.3f, 2.5f);
        course.Turn(course.Bar(45.8), new(-29, 33, 0));
        // There is less fog at the finish, so that the stands are visible.
        course.Put(Moods.Fog(course.Bar(44.6), 84, 150, 1.4f), course.On(course.Bar(44.6)));
        course.Turn(course.Bar(47), new(-29, 0, 0), 1.8f);
    }

    // In an upright window, the camera stands farther away at two times: from the trains that overtake the line to the ring road, and from the ride to the
    // bridge. It then follows the middle between the line and the next corner. Otherwise, the edge of the window would cut off this corner, or its gate.
    private void LookBetweenCorners(ViewLead lead)
    {
        const double step = 0.2, early = 0.2, late = 0.6;
        // The maximum distance to the side. The line stays visible within it.
        const float aside = 7;
        (double From, double To) trains = (Overtaken - 0.8, course.Phrase(3) + 1.6), track = (trains.From, course.Phrase(3) - 1.4), ride = (boards - 0.4, Sea.From + 4);
        double[] withTrains = Steps(trains), onRide = Steps(ride);
        lead.times = [.. withTrains.Concat(onRide).Select(static time => (float)time)];
        lead.uprightOffsets =
        [
            .. withTrains.Select(time => new Vector3(Aside(time), 0, -9) * Share(time, trains) - new Vector3(1.5f, 0, 0) * Share(time, track)),
            .. onRide.Select(time => new Vector3(Aside(time) * SideShare(time), 3.2f, -6.5f) * Share(time, ride)),
        ];

        // At the end of the ride, the camera returns to the line. Otherwise, the edge of the window would cut off the path behind the line.
        float SideShare(double time) => (float)Math.Clamp((alights + 0.8 - time) / 1.8, 0, 1);

        // The average over most of a second keeps the camera steady when the line turns.
        float Aside(double time) =>
            Math.Clamp(Steps((time - early, time + late)).Average(near => (course.Way.At(near).X + NextCorner(near)) / 2) - course.Way.At(time).X, -aside, aside);

        double[] Steps((double From, double To) part) => [.. course.Beats(part.From, part.To, step / course.Beat)];

        float NextCorner(double time) => course.Way.At(course.Way.Corners.First(corner => corner > time)).X;

        // Returns how far the camera has moved away: 0 at both ends of the part, and 1 from 1.6 seconds after its beginning to 1.6 seconds before its end.
        static float Share(double time, (double From, double To) part)
        {
            var share = (float)Math.Clamp(Math.Min(time - part.From, part.To - time) / 1.6, 0, 1);
            return share * share * (3 - 2 * share);
        }
    }

    // Adds lines of light along both edges of the path. They have no reflection, because it would look like another path.
    private void LineThePath()
    {
        const float thick = 0.13f;
        var corners = course.Way.Corners;
        for (var i = 0; i < corners.Count - 1; i++)
        {
            if (corners[i + 1] > boards && corners[i] < alights - 0.01 || IsRaised(corners[i])) continue;
            var (way, half) = (course.Way.Heading(i), course.FloorAt(corners[i] + 0.01).Width / 2);
            var (from, to) = (course.Way.At(corners[i]), course.Way.At(corners[i + 1] - 0.0001));
            foreach (var side in new[] { -1, 1 })
            {
                // Each edge is shifted along the path, so that it meets the next one at the corner.
                var reach = side == (way.X > 0 ? 1 : -1) ? half : -half;
                var aside = new Vector3(way.Z, 0, -way.X) * (half - thick / 2) * side;
                // The edges end at the gap in the bridge.
                if (corners[i] < Gap.From && corners[i + 1] > Gap.To)
                {
                    Shine(from + way * reach + aside, course.Way.At(Gap.From) + aside);
                    Shine(course.Way.At(Gap.To) + aside, to + way * reach + aside);
                }
                else
                {
                    Shine(from + way * reach + aside, to + way * reach + aside);
                }
            }
        }

        void Shine(Vector3 from, Vector3 to) =>
            Stand(new SceneObject("Rail").Solid("Cube", default, new(thick, 0.1f, Vector3.Distance(from, to)), paints.Rail),
                (from + to) / 2 + new Vector3(0, 0.03f, 0), Maths.Degrees * MathF.Atan2(to.X - from.X, to.Z - from.Z), isReflected: false);
    }

    /// <summary>Places an object that never moves. If `isReflected` is true, also adds its reflection in the wet road.</summary>
    private void Stand(SceneObject thing, Vector3 place, float yaw = 0, bool isReflected = true)
    {
        thing.SetParent(scenery, keepWorldPose: false);
        foreach (var one in isReflected ? [thing, Reflect(thing, reflections)] : new[] { thing })
            (one.Transform.LocalPosition, one.Transform.LocalEulerAngles) = (place, new(0, yaw, 0));
    }

    /// <summary>Returns a moving object together with its reflection in the wet road.</summary>
    private SceneObject OnWetRoad(SceneObject thing)
    {
        var pair = new SceneObject(thing.Name).Take(thing);
        pair.Add<StaticObjectsContainer>();
        // A little lower than the road, whose painted fields would flicker through a reflection at the same height.
        var below = pair.Part("Reflection", new(0, -0.04f, 0));
        below.Transform.LocalScale = new(1, -1, 1);
        Reflect(thing, below);
        return pair;
    }

    private SceneObject Reflect(SceneObject thing, SceneObject below)
    {
        var image = thing.Clone(below);
        image.Name = thing.Name;
        foreach (var part in image.FindAll<MeshRenderer>(includeInactive: true))
            // Reflections leave out dark glass and headlights, which would hardly be visible in them.
            if (part.SharedMaterial == paints.Glass || part.SharedMaterial == paints.Head) part.SceneObject.DestroyNow();
            else part.SharedMaterial = paints.Reflection(part.SharedMaterial);
        return image;
    }
}
