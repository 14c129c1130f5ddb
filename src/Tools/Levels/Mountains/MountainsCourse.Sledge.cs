using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The ride on the child's sledge, down a slope between firs.
internal sealed partial class MountainsCourse
{
    // Units that the slope falls for each unit ahead.
    private const float Fall = 0.3f;

    // The rate per second at which the sledge closes the distance to its target position. The sledge lags behind by about `Lag` seconds.
    private const float Grip = 18;
    private const double Lag = 1 / (double)Grip - 1 / 60.0;

    // The top of the sledge points away from this position, which is so far below the course that the sledge stays upright.
    private static readonly Vector3 Nadir = new(0, -100_000, 0);

    // The bars at which the line gets on the sledge and off again, and bars between them at which parts of the slope meet. The line takes an even number of
    // turns on each part.
    private static readonly double[] SlopeBars = [28.25, 29.25, 29.875, 30.5625, 31.5];

    private double Boards => course.Bar(SlopeBars[0]);
    private double Alights => course.Bar(SlopeBars[^1]);

    private void LaySlope()
    {
        for (var i = 1; i < SlopeBars.Length; i++)
        {
            var (from, to) = (course.Bar(SlopeBars[i - 1]), course.Bar(SlopeBars[i]));
            course.Slope(from, to, Fall * CourseWay.Ahead(to - from));
        }
    }

    private void RideTheSledge()
    {
        // Seconds after boarding, and before leaving the sledge, in which taps do not steer it.
        const double straight = 0.25;
        const float seatHeight = 0.65f, hop = 0.12f;
        var (start, ride) = (course.On(Boards), new SceneObject("Ride", course.Root));
        var way = CourseBuilder.Trace(ride.Part("Way", default), [Boards, Boards + straight, Alights - straight, Alights, Alights + 1], time => OnSlope(time + Lag));
        var sledge = ride.Part("Sledge", start.Place, new(0, start.Yaw, 0));
        DrawSledge(sledge.Part("Goes", new(0, 0, -0.4f)).Leaves(Alights, new(-16, 0, 12), 1, Ease.InOutSine).Part("Comes", default).Comes(Appears(28), default, Pages.Cut));
        // The head sinks to the ground before the sledge goes on, so that the line does not fall.
        var seat = sledge.Part("Hop", default).Floats(Boards, hop, 1, new(0, seatHeight, 0)).Part("Sinks", default)
            .Floats(Alights - hop, hop, 1, new(0, -seatHeight, 0)).Part("Seat", new(0, 0.5f, 0));
        var lead = ride.Part("Lead", start.Place);
        var control = sledge.Add<LevelVehicleController>(control =>
        {
            control.inOutPath = way;
            control.inBezierIndex = 0;
            control.outBezierIndex = 2;
            control.vehicleContainer = sledge.Transform;
            control.HeroPosition = seat.Transform;
            control.HeroFollower = lead.Transform;
            control.SledgeLookAtPos = Nadir;
            control.SledgeSpeed = Grip;
            // The speed is measured along the slope.
            control.HeroSpeed = CourseWay.Ahead(1) * MathF.Sqrt(1 + Fall * Fall / 2);
            control.lookAtRotSpeed = 12;
            control.LeftVec = Vector3.Normalize(new(-1, -Fall, 1));
            control.RightVec = Vector3.Normalize(new(1, -Fall, 1));
            // The ride begins in the direction `RightVec`.
            if (start.Yaw < 0) (control.LeftVec, control.RightVec) = (control.RightVec, control.LeftVec);
        });
        ride.CallsOnce(Boards, control, nameof(control.Play));
        ride.CallsOnce(Alights, control, nameof(control.Finish));
        LayTrack([Boards, .. course.Song.Taps.Where(tap => tap > Boards && tap < Alights), Alights]);
    }

    // Returns the position of the line at a time, also shortly before and after the slope.
    private Vector3 OnSlope(double time) =>
        course.Way.At(time) with { Y = course.On(Boards - 0.01).Place.Y - Fall * CourseWay.Ahead(Math.Clamp(time, Boards, Alights) - Boards) };

    // Lays the path down the slope. A fir stands behind each corner, and a sledge that does not turn runs into the fir.
    private void LayTrack(double[] corners)
    {
        const float beyond = 5.6f, size = 1.2f;
        var floor = course.FloorAt(Boards - 0.01);
        var up = Vector3.Normalize(new(0, 1, Fall));
        for (var i = 1; i < corners.Length; i++)
        {
            var (from, to) = (OnSlope(corners[i - 1]), OnSlope(corners[i]));
            var heading = Vector3.Normalize(to - from);
            if (i > 1) from -= heading * floor.Width / 2;
            if (i < corners.Length - 1) to += heading * floor.Width / 2;
            var piece = course.Root.Solid("Cube", (from + to) / 2 - up * floor.Thickness / 2, new(floor.Width, floor.Thickness, Vector3.Distance(from, to)), floor.Material);
            piece.Transform.LocalRotation = Maths.LookRotation(heading, up);
            if (i == corners.Length - 1) break;
            course.KeepFree(OnSlope(corners[i]) + heading * beyond, 2, corners[i]);
            var fir = course.Root.Part("Fir", OnSlope(corners[i]) + heading * beyond - up * Depth);
            var shape = fir.Part("Goes", default).Leaves(Appears(32), default, Pages.Cut).Part("Grows", default).Grows(Appears(28), 0.25f).Part("Size", default);
            shape.Transform.LocalScale = new(size, size, 1);
            shape.Draw(0, paints.Elk, Fir);
            fir.Add<BoxCollider>(static box => (box.Center, box.Size) = (new(0, 1, 0), new(1.8f, 4, 1.8f)));
            fir.Add<Obstacle>();
        }
    }

    private void DrawSledge(SceneObject place)
    {
        const float size = 1.4f;
        place.Take(Winter.Sledge(size, paints.Elk, paints.Elk));
        foreach (var side in Sides)
            place.Part("Track", new Vector3(0.56f * side, 0.2f, -1.1f) * size).Add<TrailRenderer>(static track =>
            {
                track.Lifetime = 5;
                (track.StartWidth, track.EndWidth) = (0.3f, 0.3f);
                (track.StartColor, track.EndColor) = (Color.White, Color.White);
            });
        Leaper.Draw(place.Part("Child", new Vector3(0, 0.5f, 1.1f) * size), 1.9f, 2.2f, paints.Child, paints.Scarf);
    }
}
