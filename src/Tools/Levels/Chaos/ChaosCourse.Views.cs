using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The views of the camera.
internal sealed partial class ChaosCourse
{
    // The camera turns round in two steps, one shortly before the line reverses and one with the tap.
    private void LookAround()
    {
        new SceneObject("Lead", course.Root).Add<ViewLead>(LookBetweenCorners);
        course.Zoom = 1.35f;
        course.View = new(-24, 6, 0);
        (double Time, Vector3 Angles, float Seconds)[] views =
        [
            (course.Phrase(2) - 0.6, new(-24, ChaosWall.SideYaw, 0), 2.4f),
            (course.Bar(7) - 0.6, new(-22, 0, 0), 1.6f),
            // Down on the face of the first great clock, and then over it towards the one on the wall.
            (course.Bar(9) - 0.8, new(17, 0, 0), 2.2f),
            (firstClimb.From - 0.9, new(-17, ChaosWall.ClimbYaw, 0), 2.4f),
            (course.Phrase(3) - 1.4, new(-27, 0, 0), 2),
            // Low behind the line, through the gear rings.
            (course.Bar(20), new(-30, 0, 0), 2.4f),
            (alarm - 1.5, new(-26, 0, 0), 2),
            // Towards the long straight part on the next storey, so that its end is visible.
            (fall - 1.2, new(-25, ChaosWall.FallYaw, 0), 1.5f),
            (turn - 2.3, new(-20, ChaosWall.TurnYaw, 0), 2.2f),
            (turn, new(-24, 180, 0), ChaosWall.TurnTime),
            (back - 0.5, new(-24, 180, 0), 2),
            // Down on the broken clock.
            (course.Bar(37.6), new(18, 160, 0), 2.4f),
            (secondFall + 0.1, new(-21, ChaosWall.TurnYaw, 0), 2.4f),
            (secondTurn, new(-23, 0, 0), 1.4f),
            (course.Phrase(7), new(-29, 0, 0), 2.4f),
            // Up to the singing clock, and down from the top of the climb.
            (course.Bar(48.4), new(-25, 0, 0), 2.4f),
            (course.Bar(51.4), new(4, 0, 0), 1.2f),
            (course.Bar(53), new(-27, 0, 0), 2.2f),
            (course.Phrase(8) - 0.5, new(-31, 0, 0), 3.5f),
        ];
        foreach (var (time, angles, seconds) in views) course.Turn(time, angles, seconds);
        StepBack();
    }

    // Sets the distance of the camera. It is greatest where the camera looks down on a clock face.
    private void StepBack()
    {
        (double Time, float Times)[] distances =
        [
            (course.Phrase(2) - 1, 1.5f), (course.Bar(9) - 0.8, 2.4f), (firstClimb.From - 0.9, 1.8f), (course.Phrase(3) - 1.4, 1.45f),
            (course.Bar(20), 1.35f), (alarm - 1.5, 1.7f), (fall - 0.6, 1.9f), (back - 0.8, 1.6f), (course.Bar(37.6), 2.5f), (secondFall, 1.8f),
            (secondTurn, 1.5f), (course.Bar(48.4), 2), (course.Bar(53.2), 1.5f), (course.Phrase(8), 1.75f),
        ];
        foreach (var (time, times) in distances) course.StepBack(time, times);
    }

    // In an upright window, the camera follows the middle between the line and the next corner where this corner would lie outside the window.
    private void LookBetweenCorners(ViewLead lead)
    {
        const double step = 0.2, early = 0.3, late = 0.5, blend = 0.8;
        (double From, double To)[] parts = [(course.Bar(13.6), course.Bar(18.5)), (secondFall - 0.6, secondTurn + 2.4)];
        var times = parts.SelectMany(part => course.Beats(part.From, part.To, step / course.Beat).Select(time => (Time: time, Part: part))).ToArray();
        lead.times = [.. times.Select(static moment => (float)moment.Time)];
        lead.uprightOffsets = [.. times.Select(moment =>
        {
            var (time, (from, to)) = moment;
            // The greatest displacement in world units. It is larger on the long straight part after the second fall.
            var aside = 8 + 4 * (float)Math.Clamp(Math.Min(time - secondFall + 0.6, secondTurn - time) / 1.5, 0, 1);
            // The average over most of a second keeps the camera steady when the line turns.
            double[] near = [.. course.Beats(time - early, time + late, step / course.Beat)];
            var middle = near.Aggregate(Vector3.Zero, (sum, at) => sum + (course.Way.At(at) + NextCorner(at)) / 2) / near.Length;
            var offset = (middle - course.Way.At(time)) with { Y = 0 };
            var share = (float)Math.Clamp(Math.Min(time - from, to - time) / blend, 0, 1);
            return offset * Math.Min(1, aside / Math.Max(offset.Length(), 0.1f)) * (share * share * (3 - 2 * share));
        })];

        Vector3 NextCorner(double time) => course.Way.At(course.Way.Corners.First(corner => corner > time));
    }
}
