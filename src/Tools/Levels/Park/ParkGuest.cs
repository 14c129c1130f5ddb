/*
 * Moves a clown through the air along the course and builds his model. Travel samples At every
 * Step seconds to lay out a path, sends an unseen lead object along it, and lets the guest take
 * over the lead's position. At blends between the timed offsets and adds them to the course's
 * middle, floor height and distance at that time. Build assembles the clown from plain solids
 * below a swinging pivot.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A small clown who flies ahead of the line on balloons.</summary>
internal sealed class ParkGuest(CourseBuilder course, ParkPaints paints)
{
    /// <summary>
    /// Seconds between two samples of the flight path.
    /// </summary>
    private const double Step = 0.25;

    // Offsets of the clown: to the right of the path's middle, above the path, and ahead of the line.
    private readonly (double Time, Vector3 Place)[] places =
    [
        (0, new(-7, 0, 12)), (1, new(-6, 1, 16)), (2.2, new(-2, 1, 22)), (4.2, new(4, 3, 24)), (course.Bar(4), new(8, 5, 22)),
        (course.Phrase(2) + 2, new(-9, 5, 22)), (course.Bar(7), new(9, 6, 22)), (course.Bar(9), new(-10, 3, 12)), (course.Bar(11), new(-11, 3, 10)),
        (course.Phrase(3), new(-13, 3, 6)), (course.Bar(14.5), new(-20, 9, 24)), (course.Phrase(4) - 1, new(-20, 9, 24)), (course.Phrase(4) + 2, new(10, 6, 24)), (course.Bar(20), new(-10, 6, 24)),
        (course.Bar(21) + 2, new(10, 6, 26)), (course.Phrase(5) - 2, new(10, 6, 26)), (course.Phrase(5) + 1, new(12, 3, 8)), (course.Phrase(6), new(12, 4, 12)),
        (course.Bar(31), new(-12, 6, 20)), (course.Bar(33), new(-14, 7, 22)), (course.Phrase(7) - 1, new(-14, 10, 26)),
        (course.Song.End, new(-15, 12, 26)), (course.Song.End + 2.6, new(0, 7, 34)),
    ];

    /// <summary>
    /// Samples eight seconds past the end of the song, so the path outlasts the last offset, which
    /// is due 2.6 seconds after the end.
    /// </summary>
    public void Travel()
    {
        double[] times = [.. Enumerable.Range(0, (int)((course.Song.End + 8) / Step)).Select(static i => i * Step)];
        var way = CourseBuilder.Trace(new SceneObject("Way of the guest", course.Root), times, At);
        var lead = new SceneObject("Lead", course.Root);
        lead.Transform.LocalPosition = At(0);
        lead.Add<ScissorsController>(ride => (ride.path, ride.TriggerTime) = (way, 0.1f));
        // The clown follows only the position of the leading object, so he does not turn with it.
        var guest = new SceneObject("Guest", course.Root);
        guest.Transform.LocalPosition = At(0);
        guest.Add<ParentChanger>(ride => (ride.OnStartTransformParent, ride.TrackParentPosition) = (lead.Transform, true));
        // The pivot is 9 units up, near the balloons, and the inner part moves back down by 9, so
        // the clown's body swings below them while his origin stays put at rest.
        Build(guest.Part("Swing", new(0, 9, 0)).Sways(0, 2 * course.Beat, (int)(course.Song.End / course.Beat / 2) + 4, new(0, 0, 7)).Part("Clown", new(0, -9, 0)));
    }

    private Vector3 At(double time)
    {
        // The search needs the places in ascending order of time. It yields the first place still
        // to come.
        var next = Math.Clamp(Array.FindIndex(places, place => place.Time > time), 1, places.Length - 1);
        // After the last time the search returns -1, which the clamp turns into 1. Without this
        // line, he would jump back to the second place.
        if (time >= places[^1].Time) next = places.Length - 1;
        var (before, after) = (places[next - 1], places[next]);
        var share = (float)Math.Clamp((time - before.Time) / (after.Time - before.Time), 0, 1);
        // Eases in and out of each place: at 0.25 seconds, the share 0.25 becomes 0.156, so he has
        // moved from -7 to about -6.84 sideways.
        var place = Vector3.Lerp(before.Place, after.Place, share * share * (3 - 2 * share));
        // Estimates when the line gets as far as the clown, taking the distance of one second as
        // its speed.
        var near = time + place.Z / CourseWay.Ahead(1);
        // Averaging the path over three seconds before and after keeps its single turns out of his
        // flight. Times past the song's end count as the end.
        var middle = course.Way.MeanX(course.Beats(near - 3, near + 3, 0.5).Select(at => Math.Min(at, course.Song.End)));
        return new(middle + place.X, course.FloorAt(Math.Min(time, course.Song.End)).Height + place.Y, CourseWay.Ahead(time) + place.Z);
    }

    private void Build(SceneObject clown)
    {
        var hand = new Vector3(0, 3.1f, 0);
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            // The first balloon is in the middle, and the other six form a ring around it, 60
            // degrees apart and alternating in height.
            var balloon = i == 0 ? new Vector3(0, 8.2f, 0) : new Vector3(1.7f * cos, 6.9f + 0.5f * (i % 2), 1.5f * sin);
            clown.Solid("Sphere 12", balloon, new(1.9f, 2.2f, 1.9f), paints.Roads[i % 7]);
            // A string is a thin cube centred between hand and balloon and tilted towards the
            // balloon. For the last one, 1.7 to the right and 3.8 above the hand, that is about
            // -24 degrees.
            if (i % 2 == 0) clown.Solid("Cube", (hand + balloon) / 2, new(0.07f, Vector3.Distance(hand, balloon), 0.07f), paints.Canvas,
                new(0, 0, MathF.Atan2(hand.X - balloon.X, balloon.Y - hand.Y) * Maths.Degrees));
        }

        clown.Solid("Cone 10", new(0, 0.9f, 0), new(1.7f, 2, 1.5f), paints.Brass);
        clown.Solid("Cube", new(0, 2.4f, 0.2f), new(0.3f, 1.6f, 0.3f), paints.Brass);
        foreach (var side in new[] { -1, 1 })
        {
            clown.Solid("Cube", new(0.36f * side, -0.3f, 0), new(0.34f, 0.9f, 0.34f), paints.Curl, new(0, 0, 14 * side));
            clown.Solid("Sphere 8", new(0.5f * side, -0.8f, -0.2f), new(0.6f, 0.44f, 0.9f), paints.Cherry);
            clown.Solid("Sphere 8", new(0.72f * side, 2.2f, 0.1f), new(0.8f), paints.Curl);
            // Eyes and nose are at negative z, so he looks back at the line behind him.
            clown.Solid("Cylinder 10", new(0.24f * side, 2.22f, -0.64f), new(0.2f, 0.02f, 0.28f), paints.Night, new(-90, 0, 0));
        }

        clown.Solid("Sphere 14", new(0, 2.1f, 0), new(1.4f), paints.Canvas);
        clown.Solid("Sphere 8", new(0, 2, -0.76f), new(0.4f), paints.Cherry);
        clown.Solid("Cone 10", new(-0.2f, 3, 0), new(0.8f, 0.9f, 0.8f), paints.Cherry, new(0, 0, 12));
    }
}
