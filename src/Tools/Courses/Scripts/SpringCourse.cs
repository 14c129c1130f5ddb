/*
 * Plants a garden beside the path, phrase by phrase. Build lays floors and jumps first, since the
 * lawn is worked out from the finished floors, and creates the beds, which keep track of taken
 * ground. Then the flowers of the turns claim their places, and the methods from Dawn to Fields
 * fill in the rest: they walk over beats or notes and hand their plants to Add, which asks the
 * beds for a place. Sizes vary through Any, which depends on nothing but its arguments, so they
 * repeat in each build.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A garden that wakes up: dark at first, then every note opens something, through water and rain into the sun.</summary>
internal sealed class SpringCourse
{
    // From the path down to the ground.
    private const float Depth = 2.4f;

    private readonly CourseBuilder course;
    private readonly SpringColors colors = new();
    private readonly float beat;
    private readonly Flora flora;
    private readonly Fauna fauna;
    /// <summary>
    /// Null until Build sets it; OpenOnTaps and Add read it, so no planting may come earlier.
    /// </summary>
    private Beds beds = null!;

    private SpringCourse(CourseBuilder course)
    {
        this.course = course;
        beat = 60f / course.Song.Tempo;
        (flora, fauna) = (new(colors, beat), new(colors));
    }

    public static void Build(CourseBuilder course) => new SpringCourse(course).Build();

    private void Build()
    {
        foreach (var (phrase, look) in colors.Phrases.Index()) course.Put(Moods.Colors(course.Phrase(phrase + 1), look), course.On(course.Phrase(phrase + 1)));
        LayFloor();
        beds = new(course, Depth);
        LayLawn();
        OpenOnTaps();
        Dawn();
        Wake();
        Morning();
        Water();
        Rain();
        Clearing();
        Noon();
        Fields();
    }

    private void LayFloor()
    {
        course.Floor(0, width: 3.2f, thickness: 0.7f);
        course.Floor(course.Phrase(2), width: 3, drop: 1);
        course.Floor(course.Phrase(3), width: 2.8f);
        course.Floor(course.Phrase(4) + 0.4, width: 2.7f, drop: 1.4f);
        course.Floor(course.Phrase(6) + 0.4, drop: 1.4f);
        course.Jump(course.Bar(29.5) + beat / 2, beat);
        course.Jump(course.Bar(31.5) + beat / 2, beat);
        course.Jump(course.Bar(24) + beat / 2, beat);
        course.Jump(course.Bar(44) + beat / 2, beat);
    }

    // Terraces that step down with the path, its shadow on them, and lighter patches that spread with the bass.
    private void LayLawn()
    {
        // Units gained along z each second by a path that runs at 45 degrees to it; it turns song
        // times into z places below.
        var speed = Hero.SPEED / MathF.Sqrt(2);
        // Borders between terraces, as times: a floor as high as the one before adds none. The
        // outer two carry the lawn 8 s behind the start and 16 s past the end.
        double[] steps = [-8, .. course.Floors.Where((floor, i) => i > 0 && floor.Height != course.Floors[i - 1].Height).Select(floor => floor.From), course.Song.End + 16];
        for (var i = 1; i < steps.Length; i++)
        {
            var (from, to) = ((float)steps[i - 1] * speed, (float)steps[i] * speed);
            // Just past the border, so that FloorAt finds the new floor and not the one before.
            // The first terrace begins at -8 but takes its height at 0.01.
            var spot = course.On(Math.Max(steps[i - 1], 0) + 0.01);
            course.Solid("Plane", spot with { Yaw = 0, Place = new(spot.Place.X, course.FloorAt(spot.Time).Height - Depth, (from + to) / 2) }, new(400, 0.001f, to - from), colors.Lawn);
        }

        var corners = course.Way.Corners;
        for (var i = 1; i < corners.Count; i++)
        {
            var middle = (corners[i - 1] + corners[i]) / 2;
            var spot = course.On(middle) with { Time = corners[i - 1] };
            var width = course.FloorAt(middle).Width;
            // The extra width carries the strip half a width past both corners, so that
            // neighboring strips meet without a gap. The lift of 0.05 keeps it above the patches
            // at 0.02 and the lawn at 0.
            course.Solid("Plane", spot.Moved(-1.15f, 1.65f).Up(-Depth + 0.05f), new(width, 0.001f, (float)(corners[i] - corners[i - 1]) * Hero.SPEED + width), colors.Shade);
        }

        foreach (var (i, time) in course.Beats(-3, course.Song.End + 5).Index())
        {
            var size = 3 + 5 * Any(i, 1);
            // Beats before the song have no place on the path, so the patch takes the one at 0 and
            // moves back from there: at -2 s by 2 * speed.
            var spot = course.Side(Math.Max(time, 0), i % 2 == 0, -3 + 14 * Any(i, 2)).Moved(0, (float)Math.Min(time, 0) * speed).Up(-Depth + 0.02f);
            var patch = new SceneObject("Patch");
            // Patches of the first 6 s get 0 as their time; later ones start 3 s before the line
            // arrives, so the one at 10 s starts at 7.
            patch.Part("Grow", default).Grows(time < 6 ? 0 : time - 3, 0.8f).Solid("Cylinder 20", default, new(size, 0.02f, size), colors.Meadow);
            course.Put(patch, spot with { Yaw = 0 });
        }
    }

    // Each turn has its flower, which opens when the line gets there.
    private void OpenOnTaps()
    {
        foreach (var (i, tap) in course.Song.Taps.Index())
        {
            var spot = course.Beyond(tap, 1.5f).Up(-Depth) with { Yaw = 0 };
            // A turn whose place is taken goes without a flower. Otherwise the place is claimed at
            // once, before the next turn is checked.
            if (!beds.IsFree(spot.Place, 0.9f, Depth - 0.2f)) continue;
            beds.Take(spot.Place, 0.9f);
            var phrase = PhraseAt(tap);
            course.Put(phrase == 4 ? flora.Lotus(tap - 0.1, 2.4f, colors.Pale) : flora.Flower(tap - 0.1, 2.2f, Depth - 0.5f, phrase % 2 == 0 ? colors.Petal : colors.Pale, 5 + i % 3), spot);
        }
    }

    private void Dawn()
    {
        for (var i = 0; i < 8; i++) Add(i * 0.4, i % 2 == 0, 1, 1.8f, flora.Flower(0.01, 1.7f, 1.5f, colors.Petal));
        // The flower gets the time of its note but stands where the line comes 1.6 s later, so it
        // can be seen opening ahead.
        foreach (var (i, note) in Notes("marimba", 1).Index()) Add(note + 1.6, i % 2 == 0, 0.9f, 1.8f, flora.Flower(note, 1.6f + 0.5f * Any(i, 3), 1.5f, colors.Petal, 5 + i % 3));
    }

    private void Wake()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(2) - 2, course.Phrase(3) - 2, every: 2).Index())
            Add(time + 2, i % 2 == 0, 1.5f, 3, flora.Mushroom(Math.Max(time - 2 * beat, 0), 14, 2.6f + Any(i, 4), 1.4f + Any(i, 5), colors.Petal, colors.Pale));
        foreach (var (i, time) in course.Beats(course.Phrase(2) - 1, course.Phrase(3) - 2, every: 2).Index()) Add(time + 2, i % 2 == 1, 1.4f, 3, flora.Fern(time + 0.6, 2.4f));
        Sprinkle(2, "marimba", colors.Pale);
    }

    private void Morning()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(3) - 1, course.Phrase(4) - 2, every: 2).Index()) Add(time + 2, i % 2 == 0, 2.2f, 6, flora.Tree(time + 0.4, 5.5f, i % 3 == 0 ? colors.Pale : colors.Petal), 14);
        foreach (var (i, time) in course.Beats(course.Phrase(3) - 1, course.Phrase(4) - 2, every: 4).Index()) Add(time + 2, i % 2 == 1, 1.5f, 3, fauna.Bee(time - 1, 1.2f, 8, 1.6f, 2.6f, 0.8f));
        Sprinkle(3, "marimba", colors.Petal);
    }

    private void Water()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(4) - 1, course.Phrase(5) - 1).Index())
            if (i % 8 != 5) Add(time + 1.5, i % 2 == 0, 1.1f, 0.3f, flora.Pad(1.6f + Any(i, 6), 360 * Any(i, 7)));
            else Add(time + 1.5, i % 2 == 0, 1.6f, 2, fauna.Fish(time + 0.5, 1, colors.Heart));
        foreach (var time in new[] { course.Bar(22), course.Bar(26) }) Add(time + 2, time < course.Bar(24), 4, 7, Stones.Wheel(time - 4 * beat, beat, 20, 3.6f, colors.Heart, colors.Pale), 16);
    }

    private void Rain()
    {
        var (from, to) = (course.Phrase(5), course.Phrase(6));
        course.Put(Weather.Rain(course, from, to, beat, colors.Pale, Depth), course.On(from) with { Yaw = 0 });
        foreach (var (i, time) in course.Beats(from - 1, to - 2).Index())
            Add(time + 2, i % 2 == 0, 1.3f, 3, flora.Mushroom(time - 2 * beat, 12, 2 + 1.4f * Any(i, 4), 1 + 1.4f * Any(i, 5), colors.Petal, colors.Pale));
    }

    private void Clearing()
    {
        // Sides alternate by one and colors by two, so both sides show both colors: 0 and 1 get
        // Petal, 2 and 3 Pale.
        foreach (var (i, time) in course.Beats(course.Phrase(6), course.Phrase(7), every: 0.5).Index())
            Add(time + 1.5, i % 2 == 0, 0.8f, 2, flora.Flower(time, 1.6f, 1.7f, i / 2 % 2 == 0 ? colors.Petal : colors.Pale, 5));
    }

    private void Noon()
    {
        var (from, to) = (course.Phrase(7), course.Phrase(8));
        course.Put(Weather.Petals(course, from, course.Song.End, colors.Pale, 26, Color.White, Color.White), course.On(from) with { Yaw = 0 });
        foreach (var (i, time) in course.Beats(from - 1, to - 2, every: 2).Index()) Add(time + 2, i % 2 == 0, 2.2f, 6, flora.Tree(time + 0.4, 5.5f, i % 3 == 0 ? colors.Pale : colors.Petal), 14);
        Sprinkle(7, "marimba", colors.Pale);
    }

    private void Fields()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(8) - 1, course.Song.End - 1).Index())
            Add(time + 1.6, i % 2 == 0, 1.5f, 2.6f, flora.Sunflower(time - 2 * beat, 12, 3, 1.6f + Any(i, 4), i % 3 == 0 ? colors.Petal : colors.Pale));
    }

    // A small flower for each note of a voice, as far ahead as one looks.
    private void Sprinkle(int phrase, string voice, Material petals)
    {
        foreach (var (i, note) in Notes(voice, phrase).Index()) Add(note + 1.5, i % 2 == 0, 0.7f, 0.6f, flora.Daisy(note, 1.2f + 0.5f * Any(i, 8), petals), 7);
    }

    private void Add(double time, bool isLeft, float radius, float height, SceneObject thing, float farthest = 9)
    {
        // The lead that callers add can reach past the end of the song; places are sought no more
        // than 3 s beyond it.
        time = Math.Min(time, course.Song.End + 3);
        // Tries the wanted side, then the other. If neither has a place, the thing is dropped
        // silently, so a note or beat may stay without a plant.
        if ((beds.Find(time, isLeft, radius, height, farthest: farthest) ?? beds.Find(time, !isLeft, radius, height, farthest: farthest)) is { } spot) course.Put(thing, spot);
    }

    /// <summary>
    /// The last phrase has no next one to end it, so it runs to the end of the song.
    /// </summary>
    private IEnumerable<double> Notes(string voice, int phrase) => course.Song.Notes(voice, course.Phrase(phrase), phrase < course.Song.Phrases.Length ? course.Phrase(phrase + 1) : course.Song.End);

    /// <summary>
    /// Counts from 1; a time before the first phrase gives 0, as FindLastIndex returns -1. The
    /// small margin keeps rounding from moving a tap on the start of a phrase into the one before.
    /// </summary>
    private int PhraseAt(double time) => Array.FindLastIndex(course.Song.Phrases, phrase => phrase.Time <= time + 1e-6) + 1;

    // The same for each number, from 0 to 1.
    private static float Any(int number, int kind)
    {
        // The large factor leaves digits that look random but repeat for the same input; kind
        // shifts the angle, so that one number gets different values for size and place. Floor
        // also lifts negative values into the range: -0.3 becomes 0.7.
        var value = MathF.Sin(number * 12.9898f + kind * 78.233f) * 43758.547f;
        return value - MathF.Floor(value);
    }
}
