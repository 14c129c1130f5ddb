using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The ride: the line leaps from car to car, and the player steers each car through the traffic.
internal sealed partial class RaceCourse
{
    private const float CarLength = 4.8f;

    // The rate per second at which a car closes the distance to its target position. The car lags behind this position by about `Lag` seconds.
    private const float Grip = 18;
    private const double Lag = 1 / (double)Grip - 1 / 60.0;

    // A tiny delay in seconds. It determines the order of calls within the same frame.
    private const double Moment = 0.001;

    // Duration of a leap onto a car, in seconds.
    private const float Leap = 0.6f;

    // A position far below the course. The roof of each car points away from it, so the cars stay upright everywhere.
    private static readonly Vector3 Nadir = new(0, -100_000, 0);

    // The positions of the road signs at the turns. `left` contains the time at which the line leaves each car, and the car's rough position afterwards.
    private readonly List<Vector3> roadworks = [];
    private readonly List<(double Time, Vector3 Place)> left = [];

    private void TakeTheRide()
    {
        // The line changes cars while a long note sounds, because each leap ignores taps.
        double[] leaps = [boards, course.Bar(23.5), course.Bar(25.6), alights];
        for (var i = 1; i < leaps.Length; i++) AddCar(leaps[i - 1], leaps[i], i == leaps.Length - 1);
        double[] taps = [.. course.Song.Taps.Where(tap => tap > boards && tap < alights)];
        foreach (var (i, tap) in taps.Index()) MarkTurn(i, tap, i == 0 ? boards : taps[i - 1]);
        LeadThrough([boards, .. taps, alights]);
        LiftThePath();
        PassTheRide();
        RaceTheRival();
    }

    // Draws the path of the ride on the road, as wide as elsewhere and with the same shining edges.
    private void LeadThrough(double[] corners)
    {
        const float width = 2.9f, edge = 0.26f;
        for (var i = 1; i < corners.Length; i++)
        {
            var (from, to) = (course.Way.At(corners[i - 1]), course.Way.At(corners[i] - 1e-4));
            // Except at its end, each part is longer by half the width, so that it meets the next one at the corner.
            if (i == corners.Length - 1) to -= Vector3.Normalize(to - from) * width / 2;
            var angles = new Vector3(0, MathF.Atan2(to.X - from.X, to.Z - from.Z) * Maths.Degrees, 0);
            // All middles lie above all edges, so that no edge crosses the path at a corner.
            foreach (var (wide, height, paint) in new[] { (width, 0.026f, paints.Trace), (width - 2 * edge, 0.038f, paints.Path) })
                scenery.Solid("Plane", (from + to) / 2 + new Vector3(0, height - Depth, 0), new(wide, 0.001f, Vector3.Distance(from, to) + wide), paint, angles);
        }
    }

    // When the last car has left, a ramp rises from the end of the painted path to the beginning of the high path.
    private void LiftThePath()
    {
        const float length = 4.5f, width = 2.9f, edge = 0.26f;
        var start = course.On(alights + 0.01);
        var ramp = course.Root.Part("Ramp", start.Place with { Y = -Depth }, new(0, start.Yaw, 0)).Part("Rises", default)
            .Flows(alights + 0.3, 0.3f, isUpwards: true, Ease.OutCubic);
        ramp.Part("Sides", new(0, 0, -length), new(0, -90, 0)).Board(FormattableString.Invariant($"0,0 {length},0 {length},{Depth}"), default, 1, 1, width, paints.Path);
        foreach (var (wide, height, paint) in new[] { (width, 0f, paints.Trace), (width - 2 * edge, 0.03f, paints.Path) })
            ramp.Solid("Cube", new(0, Depth / 2 + height, -length / 2), new(wide, 0.1f, MathF.Sqrt(length * length + Depth * Depth)), paint,
                new(-MathF.Atan2(Depth, length) * Maths.Degrees, 0, 0));
    }

    private void AddCar(double from, double to, bool isLast)
    {
        var (steers, heeds, gone) = (from + Leap, to - 0.15 * course.Song.BarLength, to + 4.6);
        var ride = new SceneObject("Ride", course.Root);
        var way = CourseBuilder.Trace(ride.Part("Way", default), [from, steers, heeds, to, to + 1], time => course.On(time + Lag).Place);
        var (start, side) = (course.On(from), course.On(from).Yaw > 0 ? 1 : -1);
        var car = ride.Part("Car", start.Place, new(0, start.Yaw, 0));
        var seat = car.Part("Hop", default).Floats(from, Leap / 2, 2, new(0, 2.4f, 0), Ease.OutQuad).Part("Seat", new(0, 0.5f, 0));
        var lead = ride.Part("Lead", start.Place);

        // The car moves in this direction after the line has left it: away from the path at a right angle, so that it does not cover the next car. The last car
        // moves on beside the path.
        var aside = new Vector3(course.On(to).Yaw > 0 ? 7 : -7, 0, isLast ? 8 : -7);
        left.Add((to, course.Way.At(to) + aside));
        var body = car.Part("Leaves", new(0, -Depth, 0)).Leaves(to, aside * 1.5f, isLast ? 4.5f : 1.6f, Ease.OutCubic)
            .Part("Slips in", default).Rises(from, new(-3.6f * side, 0, 1), Leap, Ease.InOutCubic)
            .Part("Comes", default).Passes(from, new(0, 0, 20), 1.5f, 0);
        // The car is white only from the moment at which the line leaps to it until the line leaves it. The last car stays white.
        var (bright, lamps) = (body.Part("Bright", default), body.Part("Lamps", default));
        foreach (var beam in new[] { -1, 1 })
            lamps.Part("Beam", new(0.7f * beam, 0.05f, 0.4f * CarLength), new(0, 5 * beam, 0)).Glow(new(0, 0, 8), 5, paints.Halo, new(0.8f, 0.64f, 0.34f),
                tilt: 90)
                .Transform.LocalScale *= new Vector3(1, 3.6f, 1);
        bright.Take(OnWetRoad(Motorway.Car(CarLength, paints.Taxi, paints.Glass, paints.StartLamp, paints.Chalk)));
        AddTrail(bright, new(1, 1, 1, 0.95f), 2);
        ride.SwitchesOn(bright, from, isLast ? gone : to);
        ride.SwitchesOn(lamps, from, to);
        foreach (var (appears, goes) in isLast ? [(from - 1.6, from)] : new[] { (from - 1.6, from), (to, gone) })
        {
            var dark = body.Part("Dark", default).Take(OnWetRoad(Motorway.Car(CarLength, paints.Parked, paints.Glass, paints.Tail, paints.Glass)));
            ride.SwitchesOn(dark, appears, goes);
        }

        var control = car.Add<LevelVehicleController>(control =>
        {
            control.inOutPath = way;
            control.inBezierIndex = 0;
            control.outBezierIndex = 2;
            control.vehicleContainer = car.Transform;
            control.HeroPosition = seat.Transform;
            control.HeroFollower = lead.Transform;
            control.SledgeLookAtPos = Nadir;
            control.SledgeSpeed = Grip;
            control.HeroSpeed = CourseWay.Ahead(1);
            control.lookAtRotSpeed = 10;
            // The ride begins in the direction `RightVec`. If the line moves to the left, the two directions are therefore swapped.
            if (start.Yaw < 0) (control.LeftVec, control.RightVec) = (control.RightVec, control.LeftVec);
        });
        ride.CallsOnce(from + 2 * Moment, control, nameof(control.Play));
        // Calls `Play` again, which undoes a change of direction by a tap during the leap.
        ride.CallsOnce(steers, control, nameof(control.Play));
        if (isLast)
        {
            ride.CallsOnce(to, control, nameof(control.Finish));
            return;
        }

        ride.CallsOnce(to, control, nameof(control.Stop));
        ride.CallsOnce(to + Moment, control, nameof(control.ReleaseHero));
    }

    // Streaks of light fly towards the player. There are none during the ride, where they would look like parts of the path.
    private void RushBy()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(6), course.Phrase(7), every: 0.5).Index()) SendLine(i, time);
    }

    private void SendLine(int number, double time)
    {
        const float speed = 30, ahead = 3, behind = 1.4f;
        var line = new SceneObject("Line of speed");
        line.Part("Rush", default).Passes(time, new(0, 0, -speed), ahead, behind)
            .Solid("Cube", default, new(0.1f, 0.1f, 7 + 6 * Any(number, 61)), (number % 4) switch { 0 => paints.Tail, 2 => paints.Head, _ => paints.Rail });
        var aside = (number % 2 == 0 ? -1 : 1) * (5 + 13 * Any(number, 62));
        course.Put(line, course.On(time).Straight.Moved(aside, 0).Up(0.6f - Depth + 7 * MathF.Pow(Any(number, 63), 2)));
    }

    // Marks a turn of the ride with a gate of light and a road sign. A car that does not turn runs into the sign.
    private void MarkTurn(int number, double tap, double before)
    {
        const int explained = 4;
        const float beyond = 6.6f, nose = CarLength / 2;
        const string outline = "-6.2,0 -6.2,0.5 -5.47,0.5 -6,4.4 -3.5,7.8 3.5,7.8 6,4.4 5.47,0.5 6.2,0.5 6.2,0 4.1,0 4.1,0.5 4.96,0.5 5.45,4.3 3.25,7.25 -3.25,7.25 -5.45,4.3 -4.96,0.5 -4.1,0.5 -4.1,0";
        if (number < explained) course.CloseRing(tap, course.On(tap).Up(0.05f - Depth).Place, Quaternion.Identity, paints.Rail);
        var (leg, opens) = (course.Way.LegAt(tap), Math.Max(before + 0.1, tap - 5 * course.Beat));
        var place = course.Way.At(tap) + course.Way.Heading(leg - 1) * beyond - new Vector3(0, Depth, 0);
        // The gate flies up behind the car. If it lay down like the sign, it would cross the line's head.
        // The gate is larger where the next turn is so near that the gate would hide it.
        var size = course.Song.Taps.Any(next => next > tap && next < tap + 1) ? 1.35f : 1;
        // Later there are no gates, because they would hide the snail, whose shell is the last gate. The sign before the shell stands in front of her foot.
        var isAtSnail = tap < Through && Through - tap < 1;
        if (tap < course.Bar(25.9))
            course.Root.Part("Gate", new(course.Way.At(tap).X, -Depth, course.Way.At(tap).Z)).Leaves(tap + 0.06, new(0, 34, 0), 0.3f)
                .Part("Opens", default).Grows(opens, 0.3f).Board(outline, default, size, size, 0.4f, paints.Trace);
        Fold(place - new Vector3(0, 0, isAtSnail ? 3 : 0), tap + 0.4).Take(OnWetRoad(Motorway.ArrowBoard(3.4f, course.Way.Heading(leg).X < 0, paints.Steel, paints.Glass, paints.Trace)));
        roadworks.Add(place);
        var wall = course.Root.Part("Wall", place, new(0, course.Way.Yaw(leg - 1), 0));
        // The line's head is in the middle of the car. The collider is as long as the car's nose, so the head hits it when the nose reaches the sign.
        wall.Add<BoxCollider>(static box => (box.Center, box.Size) = (new(0, 1.4f, -nose / 2), new(3.4f, 3.8f, nose)));
        wall.Add<Obstacle>();

        SceneObject Fold(Vector3 foot, double folds) => course.Root.Part("Turn ahead", foot).Leaves(folds + 0.2, default, 0.01f)
            .Part("Lies down", default).Swells(folds, 0.15f, 1, new(1, 0.01f, 1), Ease.InQuad).Part("Opens", default).Grows(opens, 0.3f);
    }

    // Whether a vehicle keeps a safe distance from road signs and from the cars that carry the line. The vehicle drives straight ahead and is at `place` at `time`.
    private bool IsClear(Vector3 place, double time, float speed, Vector3 half)
    {
        const float room = 2.7f, berth = 1.6f, view = 26;
        if (roadworks.Exists(board => MathF.Abs(board.X - place.X) < half.X + 1.8f && MathF.Abs(board.Z - place.Z) < view)) return false;
        for (var late = -4.0; late < 4; late += 0.05)
        {
            var apart = Vector3.Abs(course.Way.At(time + late) - place - new Vector3(0, 0, speed * (float)late));
            if (apart.X < half.X + room + berth && apart.Z < half.Z + room) return false;
            foreach (var (start, parked) in left)
            {
                var gap = Vector3.Abs(parked - place - new Vector3(0, 0, speed * (float)late));
                if (time + late > start && time + late < start + 3 && gap.X < half.X + room + berth && gap.Z < half.Z + 2 * room) return false;
            }
        }

        return true;
    }
}
