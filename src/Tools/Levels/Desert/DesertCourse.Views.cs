using System.Numerics;

namespace Segno.Tools;

internal sealed partial class DesertCourse
{
    // Yaw in degrees at which the camera looks between the two kings on their thrones.
    private const float Thrones = 5.4f;

    // Yaw in degrees at which the zigzag of the path leads diagonally across the screen.
    private const float Across = 17;

    // Yaw in degrees at which the camera looks over the lake to the moon.
    private const float Night = -20;

    private static readonly Vector3 Above = new(38, 0, 0);

    // Whether the sand is nearly empty at `time`. This is so at the start, between the kings with spears, and near the finish.
    private bool IsBare(double time) => time < 4.5 || IsDusk(time) || time > course.Bar(49.4);

    private bool IsDusk(double time) => time > shimmer - 0.5 && time < course.Phrase(4) - 0.6;

    private bool IsGorge(double time) => time > Sand.From && time < Sand.To;

    private bool IsInRibs(double time) => time > ribs.From - 1 && time < ribs.To + 0.6;

    // Time in seconds at which the camera turns to the moon. The camera turns before the checkpoint, so that a run from there starts with this view.
    private double Nightfall => course.Phrase(4) - 2.1;

    private (double Time, Vector3 Angles, float Times, float Seconds)[] Views =>
        [
            // The camera moves down from the sundial and shows the kings on their thrones.
            (course.Bar(2.6), new(-17, Thrones, 0), 1.75f, 3.4f),
            (course.Phrase(2) - 0.6, new(-21, Across, 0), 1.55f, 3),
            // The camera looks through the ribs of the huge animal.
            (course.Bar(8), new(-27, 3, 0), 1.5f, 2.4f),
            // The camera turns only after it has passed the last rib.
            (course.Bar(13.6), new(-20, Thrones, 0), 1.85f, 3),
            (shimmer + 0.3, new(-23, 2, 0), 1.6f, 2),
            (Nightfall, new(-18, Night, 0), 1.6f, 2),
            (Storm - 0.8, new(-27, 0, 0), 1.9f, 1.6f),
            // From the side, the camera shows how the path jumps.
            (Storm + 6.3 * Step, new(-24, 22, 0), 1.8f, 1.4f),
            // In the quiet after the storm, the line is small below the moon.
            (course.Phrase(6) - 2.2, new(-33.5f, 0, 0), 2.5f, 1.8f),
            (course.Phrase(6) + 0.5, new(-32.5f, 0, 0), 1.7f, 1.9f),
            (course.Phrase(7) - 2.6, new(-27, -6, 0), 1.95f, 3),
            (GorgeOpens - 0.6, new(-25.5f, -5, 0), 1.95f, 2),
            (course.Phrase(8) + 1.2, new(-36.5f, 0, 0), 1.7f, 3),
        ];

    private void TurnTheView()
    {
        (course.Zoom, course.View) = (2.1f, Above);
        foreach (var (time, angles, times, seconds) in Views) course.Turn(time, angles, seconds, times);

        // The fog comes closer when the camera moves down.
        foreach (var (time, from, to) in new[] { (course.Bar(2.6), 34, 100) })
            course.Put(Moods.Fog(time, from, to, 2.4f), course.On(time));
    }
}
