using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A garden that wakes up: dark at first, then every note opens something, through water and rain into the sun.</summary>
internal sealed partial class SpringCourse
{
    private readonly CourseBuilder course;
    private readonly SpringColors colors = new();
    private readonly float beat;
    private readonly Flora flora;
    private readonly Fauna fauna;

    private SpringCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        flora = new(beat, colors.Leaf, colors.Petal, colors.Pale, colors.Heart, colors.Shade);
        fauna = new(colors.Leaf, colors.Heart, colors.Pale, colors.Shade);
    }

    public static void Build(CourseBuilder course) => new SpringCourse(course).Plant();

    private void Plant()
    {
        LayFloor();
        course.Wear(colors.Phrases);
        course.Wear(colors.Daylight, course.Bar(9));
        course.Wear(colors.Lagoon, course.Bar(25));
        course.Wear(colors.Blossom, course.Bar(53));
        course.Wear(colors.Sunburst, course.Phrase(7) - 2 * beat, 2 * beat);
        course.View = new(-15, 12, 0);
        (double Time, Vector3 Angles, float Distance)[] views =
        [
            (course.Song.Taps[0], new(-16, 0, 0), 1.4f), (course.Phrase(2), new(-13, 4, 0), 1.6f), (course.Phrase(3), new(-15, -5, 0), 1.75f),
            (course.Phrase(4) + 1, new(4, 5, 0), 1.6f), (course.Phrase(5), new(-15, -5, 0), 1.35f), (course.Phrase(6), new(-15, 0, 0), 1.6f),
            (course.Phrase(7) - 0.5, new(-17, 0, 0), 2), (course.Phrase(8), new(-17.5f, 3, 0), 1.8f), (course.Phrase(9) - 1, new(-17.5f, 0, 0), 1.6f),
        ];
        foreach (var (time, angles, distance) in views)
        {
            course.Turn(time, angles);
            course.StepBack(time, distance);
        }

        foreach (var crown in course.Song.Crowns) course.Put(Moods.Quake(crown + 0.7, 0.25f, 0.3f), course.On(crown));
        course.Put(Moods.Fog(course.Phrase(9) - 1, 50, 100), course.On(course.Phrase(9)));
        course.Land(colors.Lawn, colors.Shade);
        AddHorizon();
        SpreadMeadow();
        LeadCaterpillar();
        Hatch();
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
        course.Floor(course.Phrase(2), width: 3.05f, drop: 1);
        course.Floor(course.Phrase(3), width: 3.04f);
        // Over the water and in the sun, each piece lies low until it springs up with a turn.
        FloorMotion springs = static (piece, comes, _) => piece.Rises(comes, new(0, -1.4f, 0), 0.7f, Ease.OutElastic), rests = static (_, _, _) => { };
        StepDown(course.Song.Crowns[0], springs);
        course.Floor(course.Phrase(5), width: 3, motion: rests);
        StepDown(course.Song.Crowns[1], rests);
        course.Floor(course.Phrase(7), motion: springs);
        course.Floor(course.Song.Taps[^1], motion: rests);
        foreach (var bar in new[] { 24, 29.5, 31.5, 44 }) Bounce(course.Bar(bar) + beat / 2, beat, 1.6f);
    }

    // Behind a crown: down a step, and up from a mushroom.
    private void StepDown(double crown, FloorMotion motion)
    {
        course.Floor(crown + 0.22, drop: 1, motion: motion);
        Bounce(crown + 2 * beat, 1.5f * beat, 2.6f);
    }

    private void Bounce(double time, double seconds, float height)
    {
        const float size = 2.6f;
        course.Jump(time, seconds, height, pad: 0.14);
        course.Put(flora.Trampoline(time, size, course.Depth - 0.1f), course.On(time).Up(-course.Depth));
    }

    // Lighter patches that grow with the beat.
    private void SpreadMeadow()
    {
        foreach (var (i, time) in course.Beats(-3, course.Song.End + 8, every: 0.5).Index())
        {
            var isFar = i % 2 == 0;
            var size = (isFar ? 6 : 3) + 5 * Any(i, 1);
            var spot = course.OnGround(time, i % 4 < 2, isFar ? 12 + 40 * Any(i, 2) : -2 + 13 * Any(i, 2));
            // Where the ground steps down, half of it would be cut off.
            if (course.Steps.Any(step => MathF.Abs(CourseWay.Ahead(step.From) - spot.Place.Z) < size / 2)) continue;
            var patch = new SceneObject("Patch");
            patch.Part("Grow", default).Grows(time < 6 ? 0 : time - 3, 0.8f).Solid("Cylinder 20", default, new(size, 0.02f, size), colors.Meadow);
            course.Put(patch, spot.Up(0.03f));
        }
    }

    // Each turn has its flower, which opens when the line gets there.
    private void OpenOnTaps()
    {
        foreach (var (i, tap) in course.Song.Taps.Index())
        {
            var spot = course.Beyond(tap, 1.5f).Up(-course.Depth).Straight;
            if (!course.TryTake(spot.Place, 0.9f, course.Depth - 0.2f)) continue;
            var phrase = course.PhraseAt(tap);
            course.Put(phrase == 4
                ? flora.Lotus(tap - 0.1, 2.6f, colors.Pale)
                : flora.Flower(tap - 0.1, phrase == 1 ? 3.6f : 2.3f, course.Depth - 0.5f, phrase % 2 == 0 ? colors.Petal : colors.Pale, 5 + i % 3), spot);
        }
    }
}
