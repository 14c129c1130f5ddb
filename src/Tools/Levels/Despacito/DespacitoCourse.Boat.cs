using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The man's boat, which carries the line through the night.
internal sealed partial class DespacitoCourse
{
    // The rate per second at which the boat closes the distance to its target position. The boat lags behind this position by about `Lag` seconds.
    private const float Grip = 18;
    private const double Lag = 1 / (double)Grip - 1 / 60.0;

    // The duration of the leap into the boat, in seconds. Meanwhile, taps do not turn the boat.
    private const float BoardingTime = 0.58f;

    // A tiny delay in seconds. It determines the order of calls within the same frame.
    private const double Moment = 0.001;

    // A position far below the course. The upper side of the boat points away from it, so the boat stays upright everywhere.
    private static readonly Vector3 Nadir = new(0, -100_000, 0);

    // The path ends in the sea. The man's boat takes the line on board, and each tap turns the boat. In the silence between bars 17 and 18, a second boat
    // unnoticeably replaces the first one, so that the player's errors do not add up.
    private void TakeOnBoard(SceneObject sea)
    {
        MarkTheRoute(sea);
        var changes = course.Bar(17.75);
        var (first, last) = (AddBoat(boards, changes), AddBoat(changes, alights));
        course.Root.SwitchesOn(first.Boat, Appears(5), changes);
        course.Root.SwitchesOn(last.Boat, changes, Appears(6));
        course.Root.CallsOnce(changes, first.Control, nameof(first.Control.Stop));
        course.Root.CallsOnce(changes + Moment, first.Control, nameof(first.Control.ReleaseHero));
        course.Root.CallsOnce(alights, last.Control, nameof(last.Control.Finish));
        course.Fence(boards + 0.1, alights - 0.1, LevelBorder.SoundOnKill.WATER);
    }

    // Adds a boat that carries the line between two times. Returns its visible part and its controller.
    private (SceneObject Boat, LevelVehicleController Control) AddBoat(double from, double to)
    {
        // The player steers until shortly after the last tap. From then on, the boat returns to its route.
        var (steers, heeds) = (from + BoardingTime, course.Way.Corners.Last(corner => corner < to) + 0.32);
        var ride = course.Root.Part("Ride", default);
        var way = CourseBuilder.Trace(ride.Part("Way", default), [from, steers, heeds, to, to + 1], time => course.On(time + Lag).Place);
        var start = course.On(from);
        var (boat, lead) = (ride.Part("Boat", start.Place, new(0, start.Yaw, 0)), ride.Part("Lead", start.Place));
        var leap = boat.Part("Leap", default);
        if (from == boards) leap.Floats(from, BoardingTime / 2, 2, new(0, 1.6f, 0), Ease.OutQuad);
        var control = boat.Add<LevelVehicleController>(control =>
        {
            (control.inOutPath, control.inBezierIndex, control.outBezierIndex) = (way, 0, 2);
            (control.vehicleContainer, control.HeroPosition, control.HeroFollower) = (boat.Transform, leap.Part("Seat", new(0, 0.5f, 0)).Transform, lead.Transform);
            (control.SledgeLookAtPos, control.SledgeSpeed, control.HeroSpeed, control.lookAtRotSpeed) = (Nadir, Grip, CourseWay.Ahead(1), 10);
            // The ride begins in the direction `RightVec`. If the line moves to the left, the two directions are therefore swapped.
            if (start.Yaw < 0) (control.LeftVec, control.RightVec) = (control.RightVec, control.LeftVec);
        });
        ride.CallsOnce(from + 2 * Moment, control, nameof(control.Play));
        // Undoes a change of direction by a tap before the player steers.
        ride.CallsOnce(steers, control, nameof(control.Play));
        var body = boat.Part("Body", new(0, -Depth, 0));
        DrawBoat(body);
        return (body, control);
    }

    // Draws the boat with its bow at +z. The line sits at the origin.
    private void DrawBoat(SceneObject boat)
    {
        Vector3[] side = [.. Ink.Round(new(1.1f, -2, 0), new(1.6f, 0.2f, 0), new(1.3f, 3, 0), new(0, 5.4f, 0))];
        var deck = Ink.Shape([.. side, .. side.Reverse().Skip(1).Select(static edge => edge with { X = -edge.X })]);
        boat.Sheet(deck, default, 0.86f, 0.35f, paints.Light);
        boat.Sheet(deck, new(0, 0.35f, 0), 1, 0.3f, paints.Light);
        boat.Sheet(deck, new(0, 0.65f, 0.2f), 0.82f, 0.02f, paints.Both);
        // The man is flat, so each of his sides is a drawing of its own.
        foreach (var face in new[] { -1, 1 })
        {
            var man = boat.Part("Man", new(0, 0.55f, 2.6f), new(0, 90 * face, 0));
            man.Transform.LocalScale = new(-face, 1, 1);
            Caller.Draw(man, 2.6f, paints.Light);
            Sing(man, new(3, 3.4f), 0, 1.3f, paints.Light, course.Bar(17), course.Bar(18));
        }
    }

    // Draws a dotted line on the sea where the boat has to go, with a dot at each turn.
    private void MarkTheRoute(SceneObject sea)
    {
        const float apart = 2.2f, above = 0.1f;
        double[] turns = [boards, .. course.Way.Corners.Where(corner => corner > boards && corner < alights), alights];
        for (var i = 1; i < turns.Length; i++)
        {
            var (from, to) = (course.Way.At(turns[i - 1]), course.Way.At(turns[i]));
            var yaw = course.On((turns[i - 1] + turns[i]) / 2).Yaw;
            var count = (int)MathF.Round(Vector3.Distance(from, to) / apart);
            for (var dash = 1; dash < count; dash++)
                sea.Solid("Plane", Vector3.Lerp(from, to, (float)dash / count) with { Y = above - Depth }, new(0.6f, 0.001f, 1.3f), paints.Ink, new(0, yaw, 0));
            if (i < turns.Length - 1) sea.Solid("Cylinder 24", to with { Y = above - Depth }, new(1.6f, 0.01f, 1.6f), paints.Ink);
        }
    }
}
