using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A motorway at night after rain: the line runs over the traffic on a ribbon of light, and in the middle it takes a ride.</summary>
internal sealed partial class RaceCourse
{
    /// <summary>The number of the lane, for tubes of light.</summary>
    public const string Nine = "0.7,1.5 -0.7,1.5 -0.7,2.7 0.7,2.7 0.7,0 -0.7,0";

    // From the ribbon down to the road.
    private const float Depth = 1.7f;
    private const float LaneWidth = 4.5f;
    private const int Lanes = 10;
    private const float Edge = -2.5f;

    // The view there: what shakes it comes back to this.
    private static readonly Vector3 OnBridge = new(-24, 20, 0);

    private readonly CourseBuilder course;
    private readonly RacePaints paints = new();

    // What stands there for good, and what the wet road shows of it.
    private readonly SceneObject scenery;
    private readonly SceneObject reflections;

    // The first car takes the line, and the last one lets it go.
    private readonly double boards, alights;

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
        LineThePath();
        MarkTheRoad();
        StartTheRace();
        EndTheRace();
        BuildTown();
        PourTheLights();
        TakeTheRide();
        RushBy();
        Drive();
        SendTrains();
        SendPolice();
        Vanish();
        AddSky();
        LookAround();
        course.CrossCorners(_ => Motifs.Sign(paints.Glass, paints.Tubes[0]), course.Bar(5), course.Song.End);
        course.Wear(paints.Phrases);
        EndTrials();
    }

    private void LayPath()
    {
        course.Floor(0, width: 2.9f, thickness: 0.24f);
        course.Floor(course.Phrase(3), width: 2.82f);
        course.Slope(boards, alights, drop: 0);
        course.Floor(course.Phrase(6), width: 2.74f);
    }

    private void LookAround()
    {
        new SceneObject("Lead", course.Root).Add<ViewLead>();
        course.View = new(-17, 12, 0);
        course.Turn(course.Song.Taps[0], new(-17, 4, 0));
        // Near the ground, below the great car in the sky.
        course.Turn(course.Phrase(2), new(-23, 10, 0));
        course.StepBack(course.Phrase(2), 1.3f);
        // And up, until the roads are a map.
        course.Turn(course.Phrase(3), new(22, 0, 0), 2);
        course.StepBack(course.Phrase(3), 2.3f, 2);
        course.Put(Moods.Fog(course.Phrase(3), 75, 150), course.On(course.Phrase(3)));
        course.Put(Moods.Fog(boards, 50, 120, 1.2f), course.On(boards));
        // As low behind the car as in a race.
        course.Turn(boards, new(-27, 0, 0), 1.2f);
        course.StepBack(boards, 1.1f, 1.2f);
        course.Turn(alights - 1, OnBridge, 1.8f);
        // From the side, so that the bridge runs across the sea.
        course.StepBack(alights - 1, 1.8f, 1.8f);
        course.Turn(course.Phrase(6), new(-22, -3, 0));
        course.StepBack(course.Phrase(6), 1.75f);
        course.Turn(course.Phrase(7), new(-24, 0, 0));
        // To whoever waits at the goal.
        course.StepBack(course.Bar(46.5), 1.3f, 2.5f);
        course.Turn(course.Bar(46.5), new(-29, 0, 0));
    }

    // Edges of light; their image in the road would look like another path. Inside a corner they end before it, outside they go around it.
    private void LineThePath()
    {
        const float thick = 0.13f;
        var corners = course.Way.Corners;
        for (var i = 0; i < corners.Count - 1; i++)
        {
            if (corners[i + 1] > boards && corners[i] < alights - 0.01) continue;
            var (way, half) = (course.Way.Heading(i), course.FloorAt(corners[i] + 0.01).Width / 2);
            var (from, to) = (course.Way.At(corners[i]), course.Way.At(corners[i + 1] - 0.0001));
            foreach (var side in new[] { -1, 1 })
            {
                // The leg before lies on the right of one that goes to the right, and the next one on its left.
                var reach = side == (way.X > 0 ? 1 : -1) ? half : -half;
                var aside = new Vector3(way.Z, 0, -way.X) * (half - thick / 2) * side;
                Shine(from + way * reach + aside, to + way * reach + aside);
            }
        }

        void Shine(Vector3 from, Vector3 to) =>
            Stand(new SceneObject("Rail").Solid("Cube", default, new(thick, 0.1f, Vector3.Distance(from, to)), paints.Rail),
                (from + to) / 2 + new Vector3(0, 0.03f, 0), Maths.Degrees * MathF.Atan2(to.X - from.X, to.Z - from.Z), isReflected: false);
    }

    /// <summary>Puts a thing that never moves onto its place, and its image into the road.</summary>
    private void Stand(SceneObject thing, Vector3 place, float yaw = 0, bool isReflected = true)
    {
        thing.SetParent(scenery, keepWorldPose: false);
        foreach (var one in isReflected ? [thing, Reflect(thing, reflections)] : new[] { thing })
            (one.Transform.LocalPosition, one.Transform.LocalEulerAngles) = (place, new(0, yaw, 0));
    }

    /// <summary>Something that moves, with its image in the road below it.</summary>
    private SceneObject OnWetRoad(SceneObject thing)
    {
        var pair = new SceneObject(thing.Name).Take(thing);
        pair.Add<StaticObjectsContainer>();
        var below = pair.Part("Reflection", default);
        below.Transform.LocalScale = new(1, -1, 1);
        Reflect(thing, below);
        return pair;
    }

    private SceneObject Reflect(SceneObject thing, SceneObject below)
    {
        var image = thing.Clone(below);
        image.Name = thing.Name;
        foreach (var part in image.FindAll<MeshRenderer>(includeInactive: true))
            // Dark glass is not seen on a dark road, and head lights shine away from the player.
            if (part.SharedMaterial == paints.Glass || part.SharedMaterial == paints.Head) part.SceneObject.DestroyNow();
            else part.SharedMaterial = paints.Reflection(part.SharedMaterial);
        return image;
    }
}
