using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The views of the camera.
internal sealed partial class MountainsCourse
{
    private void LeadTheCamera()
    {
        course.Fly(
            new(0, new(-2, 8.6f, -23), new(0, 7.6f, 8)),
            // View across the path and the rolling snowball.
            new(course.Bar(5.3), new(-11, 15.5f, -20.5f), new(3, 0.5f, 9), 2.6f),
            // View down into the gorge.
            new(course.Bar(7.2), new(-9, 22, -18), new(2.5f, -1.5f, 9), 2.2f),
            // Low view through the arches of ice.
            new(course.Bar(9.3), new(0, 8.5f, -22), new(0, 4.5f, 8), 2.6f),
            // Low view of the elk that steps across the path.
            new(course.Bar(12.1), new(-1, 8.2f, -23), new(-4.4f, 9.6f, 8), 1.6f),
            new(course.Bar(13), new(-1, 8.2f, -23), new(-2.4f, 8.4f, 8), 2),
            new(course.Bar(14.4), new(-1, 8.2f, -23), new(3.4f, 8.4f, 8), 2),
            new(course.Bar(17) - 0.5, new(13, 15.5f, -18.5f), new(-4.8f, 1, 5.5f), 2.4f),
            new(slides - 2.6, new(0, 17, -20), new(0, 1, 13), 2.8f),
            // View from behind the sledge, which leaps towards the sun.
            new(course.Bar(24), new(-5.5f, 10, -16), new(3.4f, 4.8f, 7), 2.4f),
            new(44.8, new(4, 17, -18), new(0, 2, 6), 1),
            // View from the right of the slope, on which the sledge races down across the picture.
            new(course.Bar(25) - 0.3, new(18, 8.5f, 4), new(0, 2.2f, 3.6f), 1.6f),
            // View of the slope and its elks, from high above.
            new(course.Bar(27.6), new(0, 21, -25), new(0, 5.5f, 14), 2.2f),
            new(course.Bar(30), new(0, 16, -22), new(0, 4.5f, 13), 2.6f),
            // Low view along the street.
            new(course.Bar(32) - 0.4, new(0, 8.4f, -21), new(0, 9, 10), 2.4f),
            // View from high above of the elk that lays the path.
            new(course.Bar(35.3), new(0, 36, -17), new(0, 0, 13), 1.9f),
            new(course.Bar(36.1), new(0, 68, 6), new(0, 0, 31.5f), 2),
            // View of the elk's back and face.
            new(Laid.To - LongTrail - 0.4, new(-5, 12, -21), new(2.5f, 7, 10), 2.2f),
            new(course.Bar(41.1), new(-7, 27, -17), new(1, 3, 10), 1.7f),
            new(course.Bar(43), new(2, 11, -20), new(0.5f, 6.6f, 14), 2.8f),
            // View along the carpet, with the last elk in the middle.
            new(course.Bar(46), new(-3, 12, -20), new(2.4f, 9.4f, 12), 2.2f),
            new(course.Song.End - 0.9, new(0, 20, -52), new(0, 13.5f, 16), 3.4f));
        foreach (var (time, from, to) in new[] { (course.Bar(5.3), 56, 140), (course.Bar(27.5), 56, 98), (course.Bar(36) - 0.4, 90, 150) })
            course.Put(Moods.Fog(time, from, to, 2.6f), course.On(time));
    }
}
