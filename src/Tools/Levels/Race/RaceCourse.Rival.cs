using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The rival, a car that races the line.
internal sealed partial class RaceCourse
{
    private const float RivalLength = 4.3f;

    // The x coordinates that are reserved for the rival and for police cars, each with a time in seconds.
    private readonly List<(double Time, float X)> rivals = [];

    // The rival overtakes the cars that carry the line, as closely as is safe.
    private void PassTheRide()
    {
        const float speed = 24;
        foreach (var bar in new[] { 21.8, 23.8, 26 })
        {
            var place = course.Beats(course.Bar(bar), course.Bar(bar + 1.5), every: 0.5)
                .SelectMany(static time => Enumerable.Range(1, Lanes).Select(lane => (Time: time, X: LaneAt(lane))))
                // The rival does not cross the path in front of the line.
                .Where(at => course.Beats(at.Time, at.Time + 3, every: 0.5).All(time => MathF.Abs(course.Way.At(time).X - at.X) > 3))
                .Where(at => IsClear(new(at.X, 0, CourseWay.Ahead(at.Time)), at.Time, speed, new(1.2f, 0, 2.3f)))
                .OrderBy(at => MathF.Abs(course.Way.At(at.Time).X - at.X))
                .FirstOrDefault();
            if (place != default) SendRival(place.Time, place.X, speed, 3, 6);
        }
    }

    private void RaceTheRival()
    {
        LeapAcross(course.Bar(7.375));
        // On the bridge the line overtakes the rival.
        SendRival(course.Bar(33), Math.Max(BesideTheWay(course.Bar(31), course.Bar(36), -1), BridgeMiddle - DeckWidth / 2 + 3), 3.6f, 11, 8);
        Duel(course.Bar(38), course.Bar(46));
        ComeSecond();
    }

    // Returns an x coordinate that lies beside the path from the time `from` to the time `to`.
    private float BesideTheWay(double from, double to, int side)
    {
        const float room = 4;
        return side * (course.Beats(from, to, every: 0.5).Max(time => side * course.Way.At(time).X) + room);
    }

    private void SendRival(double time, float x, float speed, float before, float after)
    {
        rivals.Add((time, x));
        var lane = new SceneObject("Rival", course.Root);
        lane.Transform.LocalPosition = new(x, -Depth, CourseWay.Ahead(time));
        AddRival(Drives(lane, time, speed, before, after));
    }

    // The rival overtakes on the left and leaps over the path from a ramp. The leap is highest at `time`.
    private void LeapAcross(double time)
    {
        const float speed = 18, seconds = 1.4f, across = 22, ahead = 13, height = 6.5f, size = 1.5f;
        var (start, yaw) = (time - seconds / 2, MathF.Atan2(across, speed * seconds) * Maths.Degrees);
        var x = course.Way.MeanX(time + ahead / CourseWay.Ahead(1), 6, 0.1) - across / 2;
        foreach (var aside in new[] { 0, across }) rivals.Add((time + 2, x + aside));
        var lane = new SceneObject("Rival", course.Root);
        lane.Transform.LocalPosition = new(x, -Depth, CourseWay.Ahead(time) + ahead);
        var car = Drives(lane, time, speed, 5, 6).Part("Crosses", default).Floats(start, seconds, 1, new(across, 0, 0), Ease.Linear)
            .Part("Leaps", default).Floats(start, seconds / 2, 2, new(0, height, 0), Ease.OutQuad)
            .Part("Steers", default).Ticks(start - 0.1, 0.2f, 1, new(0, yaw, 0)).Ticks(start + seconds, 0.3f, 1, new(0, -yaw, 0))
            .Part("Tilts", default, new(-16, 0, 0)).Ticks(start, seconds, 1, new(32, 0, 0), Ease.Linear).Ticks(start + seconds, 0.15f, 1, new(-16, 0, 0));
        car.Transform.LocalScale = new(size);
        AddRival(car, isReflected: false);

        var ramp = new SceneObject("Ramp", course.Root);
        ramp.Transform.LocalPosition = new(x, -Depth, CourseWay.Ahead(time) + ahead - speed * seconds / 2);
        ramp = ramp.Part("Opens", default, new(0, yaw, 0)).Grows(start - 2, 0.4f);
        ramp.Solid("Cube", new(0, 0.5f, -2.6f), new(5, 0.3f, 6), paints.Deck, new(-16, 0, 0));
        foreach (var side in new[] { -2.5f, 2.5f }) ramp.Solid("Cube", new(side, 0.7f, -2.6f), new(0.25f, 0.3f, 6), paints.Tubes[1], new(-16, 0, 0));
    }

    // The rival comes alongside from behind, tries to overtake, and falls back.
    private void Duel(double from, double to)
    {
        var x = BesideTheWay(from, to, -1);
        foreach (var time in course.Beats(from, to, every: 8)) rivals.Add((time, x));
        var (middle, seconds) = ((from + to) / 2, (float)(to - from) / 2);
        var lane = new SceneObject("Rival", course.Root);
        lane.Transform.LocalPosition = new(x, -Depth, CourseWay.Ahead(middle));
        var car = Drives(lane, middle, CourseWay.Ahead(1), seconds, seconds)
            .Part("Catches up", default).Rises(from, new(0, 0, -34), 2.6f, Ease.OutCubic)
            .Part("Attacks", default).Floats(from + 2, 4 * course.Beat, 4, new(0, 0, 9))
            .Part("Lets go", default).Leaves(to - 2.4, new(0, 0, -40), 2.4f);
        AddRival(car);
    }

    // Moves a vehicle along its lane. The vehicle is visible only during this movement.
    private static SceneObject Drives(SceneObject lane, double time, float speed, float before, float after)
    {
        var car = lane.Part("Drives", default).Passes(time, new(0, 0, speed), before, after);
        var way = car.Get<LocalPosAnimator>()!;
        (way.DisableRendB4Anim, way.DisableRendAftAnim) = (true, true);
        return car;
    }

    // At the finish the other cars of the race arrive behind the line.
    private void ComeSecond()
    {
        var end = course.On(course.Song.End).Place;
        foreach (var (i, place) in new[] { new Vector2(5, -1), new(-5, -6), new(8, -9), new(1, -13), new(-8, -15), new(5.5f, -18), new(-3, -22) }.Index())
        {
            var lane = new SceneObject("Comes in", course.Root);
            lane.Transform.LocalPosition = new(end.X + place.X, -Depth, end.Z + place.Y);
            var car = lane.Part("Brakes", default).Comes(course.Song.End - 1.5 + 0.35 * i, new(0, 0, -46), 2.4f, Ease.OutCubic);
            if (i == 0) AddRival(car);
            else AddRacer(car, i);
        }
    }

    // Adds the rival's car, which has a wing at its back.
    private void AddRival(SceneObject place, bool isReflected = true)
    {
        var car = Motorway.Car(RivalLength, paints.Rival, paints.Glass, paints.Tail, paints.Head);
        car.Solid("Cube", new(0, 1.34f, -0.46f * RivalLength), new(2.5f, 0.12f, 0.7f), paints.Rival);
        foreach (var x in new[] { -0.8f, 0.8f }) car.Solid("Cube", new(x, 1.1f, -0.44f * RivalLength), new(0.12f, 0.5f, 0.3f), paints.Glass);
        place.Take(isReflected ? OnWetRoad(car) : car);
        AddTrail(place, new(0.62f, 1, 0.2f, 0.75f), 2.1f);
    }

    private static void AddTrail(SceneObject car, Color color, float width) => car.Part("Tail light", new(0, 0.6f, -2.2f)).Add<TrailRenderer>(light =>
    {
        light.Lifetime = 0.7f;
        light.StartWidth = width;
        light.EndWidth = 0.3f;
        light.StartColor = color;
        light.EndColor = color.WithAlpha(0);
    });
}
