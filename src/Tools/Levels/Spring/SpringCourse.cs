using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A garden that wakes up: dark at first, then every note opens something, through water and rain into the sun.</summary>
internal sealed partial class SpringCourse
{
    // From the path down to the ground.
    private const float Depth = 2.4f;

    private readonly CourseBuilder course;
    private readonly SpringColors colors = new();
    private readonly float beat;
    private readonly Flora flora;
    private readonly Fauna fauna;
    private readonly Beds beds;

    private SpringCourse(CourseBuilder course)
    {
        this.course = course;
        beat = 60f / course.Song.Tempo;
        (flora, fauna) = (new(colors, beat), new(colors));
        LayFloor();
        beds = new(course, Depth);
    }

    public static void Build(CourseBuilder course) => new SpringCourse(course).Plant();

    private void Plant()
    {
        foreach (var (phrase, look) in colors.Phrases.Index()) course.Put(Moods.Colors(course.Phrase(phrase + 1), look, 1.2f), course.On(course.Phrase(phrase + 1)));
        course.Put(Moods.Colors(course.Phrase(7) - 2 * beat, colors.Sunburst, 2 * beat), course.On(course.Phrase(7) - 2 * beat));
        // The first turn is seen before the start.
        course.View = new(0, 14, 0);
        (double Time, Vector3 Angles)[] views = [(course.Song.Taps[0], default), (course.Phrase(2), new(0, 6, 0)), (course.Phrase(3), new(0, -6, 0)), (course.Phrase(4) + 1, new(-3, 5, 0)), (course.Phrase(5), new(3, -8, 0)),
            (course.Phrase(6), new(-6, 0, 0)), (course.Phrase(7), new(0, 7, 0)), (course.Phrase(8), new(0, -7, 0)), (course.Phrase(9) - 1, new(-8, 0, 0))];
        foreach (var (time, angles) in views) course.Put(Moods.View(time, angles, 2.5f), course.On(time));
        foreach (var crown in course.Song.Crowns) course.Put(Moods.Quake(crown + 0.7, 0.25f, 0.3f), course.On(crown));
        course.Put(Moods.Fog(course.Phrase(9) - 1, 52, 130), course.On(course.Phrase(9)));
        LayLawn();
        DropShadows();
        OpenOnTaps();
        Dawn();
        Wake();
        Morning();
        Water();
        Rain();
        Clearing();
        Noon();
        Fields();
        End();
        Surround();
    }

    private void LayFloor()
    {
        course.Floor(0, width: 3.2f, thickness: 0.7f);
        course.Floor(course.Phrase(2), width: 3, drop: 1);
        course.Floor(course.Phrase(3), width: 2.8f);
        // Over the water and in the sun, each piece lies low until it springs up with a turn.
        FloorMotion springs = static (piece, comes, _) => piece.Rises(comes, new(0, -1.4f, 0), 0.7f, Ease.OutElastic), rests = static (_, _, _) => { };
        StepDown(course.Song.Crowns[0], springs);
        course.Floor(course.Phrase(5), motion: rests);
        StepDown(course.Song.Crowns[1], rests);
        course.Floor(course.Phrase(7), motion: springs);
        course.Floor(course.Song.Taps[^1], motion: rests);
        foreach (var bar in new[] { 24, 29.5, 31.5, 44 }) Bounce(course.Bar(bar) + beat / 2, beat, 1.6f);
    }

    // Behind a crown: down a step, and up from a mushroom.
    private void StepDown(double crown, FloorMotion motion)
    {
        course.Floor(crown + 0.22, width: 2.7f, drop: 1, motion: motion);
        Bounce(crown + 2 * beat, 1.5f * beat, 2.6f);
    }

    private void Bounce(double time, double seconds, float height)
    {
        const float size = 2.6f;
        course.Jump(time, seconds, height, pad: 0.14);
        course.Put(flora.Trampoline(time, size, Depth - 0.1f), course.On(time).Up(-Depth));
    }

    // Terraces that step down with the path, and lighter patches that spread with the beat.
    private void LayLawn()
    {
        var speed = CourseWay.Ahead(1);
        double[] steps = [-8, .. course.Steps.Skip(1).Select(step => step.From), course.Song.End + 16];
        for (var i = 1; i < steps.Length; i++)
        {
            var (from, to) = ((float)steps[i - 1] * speed, (float)steps[i] * speed);
            var spot = course.On(Math.Max(steps[i - 1], 0) + 0.01);
            course.Solid("Plane", spot with { Yaw = 0, Place = new(spot.Place.X, course.FloorAt(spot.Time).Height - Depth, (from + to) / 2) }, new(400, 0.001f, to - from), colors.Lawn);
        }

        foreach (var (i, time) in course.Beats(-3, course.Song.End + 8, every: 0.5).Index())
        {
            var isFar = i % 2 == 0;
            var size = (isFar ? 6 : 3) + 5 * Any(i, 1);
            var patch = new SceneObject("Patch");
            patch.Part("Grow", default).Grows(time < 6 ? 0 : time - 3, 0.8f).Solid("Cylinder 20", default, new(size, 0.02f, size), colors.Meadow);
            course.Put(patch, beds.Beside(time, i % 4 < 2, isFar ? 12 + 40 * Any(i, 2) : -2 + 13 * Any(i, 2)).Up(0.03f));
        }
    }

    private void DropShadows()
    {
        var corners = course.Way.Corners;
        for (var i = 1; i < corners.Count; i++)
        {
            var middle = (corners[i - 1] + corners[i]) / 2;
            var spot = course.On(middle) with { Time = corners[i - 1] };
            var width = course.FloorAt(middle).Width;
            course.Solid("Plane", spot.Moved(-1.15f, 1.65f).Up(-Depth + 0.06f), new(width, 0.001f, (float)(corners[i] - corners[i - 1]) * Hero.SPEED + width), colors.Shade);
        }
    }

    // Each turn has its flower, which opens when the line gets there.
    private void OpenOnTaps()
    {
        foreach (var (i, tap) in course.Song.Taps.Index())
        {
            var spot = course.Beyond(tap, 1.5f).Up(-Depth) with { Yaw = 0 };
            if (!beds.IsFree(spot.Place, 0.9f, Depth - 0.2f)) continue;
            beds.Take(spot.Place, 0.9f);
            var phrase = course.PhraseAt(tap);
            course.Put(phrase == 4 ? flora.Lotus(tap - 0.1, 2.6f, colors.Pale) : flora.Flower(tap - 0.1, 2.3f, Depth - 0.5f, phrase % 2 == 0 ? colors.Petal : colors.Pale, 5 + i % 3), spot);
        }
    }

    // On the nearest free place; where there is none the garden is full.
    private void Add(double time, bool isLeft, float radius, float height, SceneObject thing, float nearest = 0.4f, float farthest = 9)
    {
        if ((beds.Find(time, isLeft, radius, height, nearest, farthest) ?? beds.Find(time, !isLeft, radius, height, nearest, farthest)) is { } spot) course.Put(thing, spot);
    }

    private IEnumerable<double> Notes(string voice, int phrase) => course.Song.Notes(voice, course.Phrase(phrase), phrase < course.Song.Phrases.Length ? course.Phrase(phrase + 1) : course.Song.End);
}
