using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Where the song is thin the line runs over a record, from its edge across the label to the other edge.
internal sealed partial class AllAboutUsCourse
{
    private const float LabelRadius = 19;

    private bool IsOnRecord(double time) => time > course.Phrase(5) - 0.5 && time < course.Phrase(6) - 0.3;

    private void LayTheRecord()
    {
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        var radius = CourseWay.Ahead((to - from) / 2) - 1;
        var middle = new Vector3(27, -Depth, CourseWay.Ahead((from + to) / 2));
        Disc(chassis, middle, radius, 0.06f, paints.Groove);
        Disc(chassis, middle, radius - 0.8f, 0.08f, paints.Vinyl);
        // Light lies across it, and does not turn.
        foreach (var (yaw, width) in new[] { (58, 26f), (238, 26), (78, 7), (258, 7) })
            chassis.Part("Shine", middle + new Vector3(0, 0.1f, 0), new(90, yaw, 0)).Wedge(radius - 1, width, paints.Sheen);
        // The grooves light up with the tones that are in them.
        var tones = course.Song.Played("bass").Where(note => note.Time > from - 1 && note.Time < to).ToLookup(static note => note.Pitch % 4);
        for (var (i, ring) = (0, LabelRadius + 4.5f); ring < radius - 3; (i, ring) = (i + 1, ring + (i % 4 == 3 ? 6.5f : 3.2f)))
        {
            var groove = course.Root.Part("Groove", middle + new Vector3(0, 0.12f, 0), new(90, 0, 0))
                .Board(Ring(ring, i % 4 == 3 ? 1 : 0.4f), default, 1, 1, 0.001f, paints.Groove);
            groove.Answers(tones[i % 4], groove => (groove.glow, groove.attack, groove.release) = (paints.Current, 0.05f, 0.6f));
        }

        // Its print stands upright when the line is there.
        var turns = course.Root.Part("Record", middle, new(0, 140, 0)).Ticks(from - 4 * course.Beat, course.Beat, 40, new(0, 11, 0), Ease.InOutSine);
        turns.Add<StaticObjectsContainer>();
        Disc(turns, default, LabelRadius, 0.17f, paints.Rose);
        Disc(turns, default, LabelRadius - 1, 0.2f, paints.Wine);
        Disc(turns, default, 1.4f, 0.24f, paints.Rose);
        var print = turns.Part("Print", new(0, 0.22f, 0), new(90, 0, 0));
        // Two notes under one beam.
        print.Board("-5.4,6.4 6.6,9.4 6.6,5.8 -5.4,2.8", default, 1, 1, 0.001f, paints.Rose);
        foreach (var (x, y) in new[] { (-4.9f, -8f), (6.1f, -5) })
        {
            print.Solid("Cube", new(x, y + 6, 0), new(1.1f, 12, 0.001f), paints.Rose);
            print.Part("Head", new(x - 1.9f, y, 0), new(0, 0, 20)).Solid("Cylinder 20", default, new(5.6f, 0.001f, 4), paints.Rose, new(90, 0, 0));
        }

        static void Disc(SceneObject part, Vector3 place, float radius, float height, Material paint) =>
            part.Solid("Cylinder 64", place + new Vector3(0, height / 2, 0), new(2 * radius, height, 2 * radius), paint);

        static string Ring(float radius, float width) => Ink.Stroke([.. Enumerable.Range(0, 73)
            .Select(static i => Maths.Radians * (i * 359.9f / 72))
            .Select(angle => new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), width))]);
    }
}
