using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// In the quiet part of the song, the line runs across a record.
internal sealed partial class AllAboutUsCourse
{
    private const float RecordRadius = 42, LabelRadius = 14.5f;

    // Seconds from the start of the quiet part until the label of the record appears.
    private const float LabelDelay = 0.95f;

    private bool IsOnRecord(double time) => time > course.Phrase(5) - 0.5 && time < course.Phrase(6) - 0.3;

    private void LayTheRecord()
    {
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        var time = (from + to) / 2;
        var middle = new Vector3(course.Way.MeanX(course.Beats(time - 4, time + 4)), -Depth, CourseWay.Ahead(time));
        // Shortly before the quiet part ends, the record player slides away below the line.
        var player = course.Root.Part("Player", default).Floats(to - 1.7, 0.9f, 1, new(0, 0, -120));
        var body = player.Part("Body", default);
        body.Add<StaticObjectsContainer>();
        BuildThePlayer(player, body, middle, from);
        Disc(body, middle, RecordRadius, 0.2f, paints.Groove);
        Disc(body, middle, RecordRadius - 0.7f, 0.3f, paints.Vinyl);
        // The reflections on the record do not rotate with it. They appear when the camera looks down, because thin layers flicker in the distance.
        var light = player.Part("Light", middle).Grows(from + LabelDelay - 0.15, 0.3f, Ease.OutQuad).Part("Shines", default);
        light.Add<StaticObjectsContainer>();
        foreach (var (i, width) in new[] { 27f, 18, 9 }.Index())
            foreach (var yaw in new[] { 62, 242 })
                light.Part("Shine", new(0, 0.33f + 0.07f * i, 0), new(90, yaw, 0)).Wedge(RecordRadius - 1.4f, width, paints.Sheens[i]);
        // Every other groove lights up with notes of the bass.
        var tones = course.Song.Played("bass").Where(note => note.Time > from - 1 && note.Time < to).ToLookup(static note => note.Pitch % 4);
        for (var (i, ring) = (0, LabelRadius + 2.6f); ring < RecordRadius - 1.5f; (i, ring) = (i + 1, ring + (i % 4 == 3 ? 3.2f : 1.9f)))
        {
            var groove = player.Part("Groove", middle + new Vector3(0, 0.6f, 0), new(90, 0, 0))
                .Board(Ring(ring, i % 4 == 3 ? 0.6f : 0.26f), default, 1, 1, 0.001f, paints.Groove);
            if (i % 4 is 1 or 3) groove.Answers(tones[i % 4].Concat(tones[i % 4 - 1]), groove => (groove.glow, groove.attack, groove.release) = (paints.Current, 0.12f, 0.6f));
        }

        // The label of the record is upright when the line crosses its middle.
        var turns = Scratch(player.Part("Record", middle, new(0, 140, 0)).Ticks(from - 4 * course.Beat, course.Beat, 40, new(0, 11, 0), Ease.InOutSine));
        // The label appears when the camera looks down.
        var label = turns.Part("Label", default).Grows(from + LabelDelay, 0.4f).Part("Layers", default);
        label.Add<StaticObjectsContainer>();
        Disc(label, default, LabelRadius, 0.66f, paints.Rose);
        Disc(label, default, LabelRadius - 0.7f, 0.74f, paints.Wine);
        Disc(label, default, 2, 0.9f, paints.Rose);
        LayTheDanceFloor(label, from + 2 * course.Beat);

        // Dots on the edge of the platter make its rotation visible.
        var dots = turns.Part("Dots", default);
        dots.Add<StaticObjectsContainer>();
        for (var i = 0; i < 40; i++)
            dots.Part("Dot", default, new(0, 9 * i, 0)).Solid("Cube", new(0, 0.2f, RecordRadius + 1.7f), new(1.3f, 0.1f, 1.1f), paints.Parts.Fire);

        Dance(turns, from + LabelDelay + 0.4);
        SurroundWithSound(player, middle, from, to);
        AddMargins(player, middle, from, to);
    }

    // A narrow gap remains between both ends of the ring, because an outline must not touch itself.
    private static string Ring(float radius, float width) => Ink.Stroke([.. Enumerable.Range(0, 73)
        .Select(i => Maths.Radians * (i * (360 - 5 / radius) / 72))
        .Select(angle => new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), width))]);

    // The piano pulls the record back on the first beat of a bar, and the brass pulls it forth on the third one.
    private SceneObject Scratch(SceneObject record)
    {
        const float angle = 34;
        foreach (var bar in new[] { 30, 32, 34 })
            record = record.Part("Back", default).Ticks(course.Bar(bar), 0.6f * course.Beat, 1, new(0, -angle, 0), Ease.OutQuad)
                .Part("Forth", default).Ticks(course.Bar(bar) + 2 * course.Beat, course.Beat / 2, 1, new(0, angle, 0), Ease.OutQuad);
        return record;
    }

    // While the bass leads the song, a record rolls along beside the line. It bounces with the bass, and finally leaps onto the record player.
    private void RollTheRecord()
    {
        const float radius = 7;
        var (from, to) = (course.Bar(25), course.Phrase(5) - 0.1);
        var beside = new SceneObject("Beside the line", course.Root);
        beside.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(2, 60, 60), new(0, -Depth - 0.5f, 0)));
        var record = beside.Part("Place", new(25, radius, 30)).Part("Leaps", default).Leaves(to - 0.4, new(10, 86, 20), 0.7f)
            .Part("Rolls in", default, new(0, 24, 0)).Comes(from - 0.4, new(40, 0, 10), 1.6f, Ease.OutCubic)
            .Part("Bounces", default).Answers(course.Song.Played("bass").Where(note => note.Time > from && note.Time < to),
                static bounces => (bounces.move, bounces.attack, bounces.release) = (new(0, 1.5f, 0), 0.08f, 0.4f))
            .Part("Rolls", default).Ticks(from - 0.4, course.Beat, 22, new(0, 0, -60), Ease.Linear);
        record.Add<StaticObjectsContainer>();
        foreach (var (i, (share, paint)) in new[] { (1, paints.Groove), (0.95f, paints.Vinyl), (0.8f, paints.Groove), (0.78f, paints.Vinyl), (0.6f, paints.Groove),
                (0.58f, paints.Vinyl), (0.42f, paints.Rose), (0.38f, paints.Wine), (0.07f, paints.Rose) }.Index())
            record.Solid("Cylinder 48", default, new(2 * share * radius, 0.8f + 0.12f * i, 2 * share * radius), paint, new(90, 0, 0));
        // A note on the label makes the rotation visible.
        record.Solid("Cube", new(0.9f, 0.6f, -1), new(0.3f, 2.4f, 0.1f), paints.Rose);
        record.Solid("Cube", new(1.4f, 1.6f, -1), new(1.2f, 0.4f, 0.1f), paints.Rose);
        record.Solid("Cylinder 16", new(0.5f, -0.6f, -1), new(1.1f, 0.1f, 0.8f), paints.Rose, new(90, 0, 0));
    }

    private static void Disc(SceneObject part, Vector3 place, float radius, float height, Material paint) =>
        part.Solid("Cylinder 64", place + new Vector3(0, height / 2, 0), new(2 * radius, height, 2 * radius), paint);

    // Builds the record player, whose arm moves inwards while the record plays.
    private void BuildThePlayer(SceneObject player, SceneObject body, Vector3 middle, double from)
    {
        const float length = 42, near = -66, far = 51, width = 240;
        body.Solid("Cube", middle + new Vector3(4, 0.025f, (near + far) / 2), new(width, 0.05f, far - near), paints.Plinth);
        foreach (var edge in new[] { near, far }) body.Solid("Cube", middle + new Vector3(4, 0.3f, edge), new(width, 0.6f, 1), paints.Parts.Metal);
        AddKeys(player, body, middle + new Vector3(0, 0, near + 9), from);
        Disc(body, middle, RecordRadius + 3.2f, 0.14f, paints.Deep);
        var pivot = middle + new Vector3(33, 0, 40);
        Disc(body, pivot, 6, 1, paints.Parts.Metal);
        Disc(body, pivot, 3.4f, 3, paints.Parts.Case);

        var arm = player.Part("Tone arm", pivot + new Vector3(0, 3, 0), new(0, 181, 0))
            .Unfolds(from + 3 * course.Beat, new(0, -7, 0), 27 * course.Beat, Ease.Linear)
            .Part("Comes down", default).Unfolds(from, new(-7, -24, 0), 3 * course.Beat, Ease.InOutSine);
        arm.Add<StaticObjectsContainer>();
        arm.Solid("Cylinder 10", new(0, 0, length / 2 - 4), new(1.1f, length + 8, 1.1f), paints.Parts.Metal, new(90, 0, 0));
        arm.Solid("Cylinder 14", new(0, 0, -8), new(5, 5, 5), paints.Parts.Case, new(90, 0, 0));
        arm.Solid("Cube", new(0, -0.6f, length), new(3, 1.4f, 6), paints.Parts.Alarm, new(0, 14, 0));

        // The robot's hand, which has placed the tone arm, leaves afterwards.
        var hand = arm.Parent!.Part("Hand", new(0, 2.6f, length - 1)).Leaves(from + 8 * course.Beat, new(14, 22, -80), 1.8f, Ease.InCubic);
        hand.Solid("Sphere 16", default, new(6.4f), paints.Parts.Alarm);
        hand.Solid("Cylinder 12", new(4, 9, -30), new(3, 64, 3), paints.Parts.Metal, new(-73, -8, 0));
    }

    // Adds keys to the record player, which light up one after another.
    private void AddKeys(SceneObject player, SceneObject body, Vector3 place, double from)
    {
        const float size = 5.4f, apart = 7.6f;
        for (var i = 0; i < 10; i++)
        {
            var key = place + new Vector3((i - 4.5f) * apart, 0, 0);
            if (!course.TryTake(key, 0.6f * size, 0)) continue;
            body.Solid("Cube", key + new Vector3(0, 0.3f, 0), new(size, 0.6f, size), paints.Parts.Case);
            player.Part("Lit key", key).Grows(from + (1 + i) * course.Beat, 0.2f).Solid("Cube", new(0, 0.64f, 0), new(0.7f * size, 0.1f, 0.7f * size), paints.Parts.Fire);
        }
    }
}
