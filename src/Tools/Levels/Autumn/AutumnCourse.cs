using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>An autumn landscape in which each tap turns the wind.</summary>
internal sealed partial class AutumnCourse
{
    private readonly CourseBuilder course;
    private readonly AutumnPaints paints = new();
    private readonly float beat;
    private readonly Balloons balloons;
    private readonly Kite kite;
    private readonly StormDamage damage;

    private readonly Views views;

    private AutumnCourse(CourseBuilder course)
    {
        (this.course, beat, balloons) = (course, course.Beat * 1.5f, new(paints, course.Beat * 1.5f));
        (kite, damage) = (new(paints, beat), new(paints, beat));
        views = new(2.6f,
            (0, new(-26, 14, 0), 1.5f),
            (course.Song.Taps[0], new(-26, 3, 0), 1.5f),
            (course.Phrase(2) - 0.4, new(-17.5f, 26, 0), 1.85f),
            (course.Phrase(3) - 0.4, new(-18, -4, 0), 1.8f),
            (course.Phrase(4) - 0.4, new(13, 0, 0), 2),
            (course.Phrase(5) - 1.4, new(-22, 5, 0), 1.45f),
            (course.Bar(35), new(-22, -5, 0), 1.45f),
            (course.Phrase(6) - 0.4, new(-17.5f, -25, 0), 1.85f),
            (course.Phrase(7) - 1, new(-26, 0, 0), 1.7f),
            (course.Bar(49) - 0.8, new(-29, 21, 0), 1.5f),
            (course.Phrase(8) - 0.4, new(-28, 0, 0), 1.5f),
            (course.Phrase(9) - 0.4, new(-17, 0, 0), 1.6f));
    }

    public static void Build(CourseBuilder course) => new AutumnCourse(course).Raise();

    private void Raise()
    {
        LayFloor();
        // The storm comes at once, because yellow turns pink and green on a slow way to blue.
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, course.Phrase(i + 1), i == 4 ? 0.01f : 0.2f);
        course.Wear(paints.Frost, course.Bar(9));
        course.Wear(paints.Dusk, course.Phrase(8) + 4 * course.Song.BarLength, 2 * beat);
        course.Wear(paints.Peril, course.Bar(49), 2 * beat);
        course.Wear(paints.Warning, course.Bar(41), 2 * beat);
        views.Set(course);
        ClearTheAir();
        course.Land(paints.Ground, paints.Deep);
        course.Pattern(Motifs.Leafy, paints.Motif, 0, course.Song.End + 4, 8, every: 3, turn: 50, height: 0.007f);
        course.CrossCorners(_ => Motifs.Leaf(paints.Rust, paints.Gold), course.Bar(4), course.Song.End);
        course.Put(Gale.Stream(paints.Breath, paints.Gold, paints.Rust), new(0, new(0, 5, 12), 0));
        RollBale();
        LayGreatLeaves();
        Edge();
        Birches();
        Fields();
        RunRiver();
        Wheat();
        SewFields();
        Lull();
        Hill();
        Village();
        LeadHome();
        Avenue();
        Home();
        Surround();
        StrewLeaves();
        Fly();
        Gale.Blow(course);
    }

    private void LayFloor()
    {
        course.Floor(0, width: 3.2f, thickness: 0.5f);
        course.Floor(course.Phrase(3), width: 3.1f);
        course.Floor(course.Phrase(7), width: 2.9f);
    }

    private void ClearTheAir()
    {
        // Less fog in the view from above, and later for the farm on the hill and the whirlwind, so that the scenery keeps its colours.
        course.Put(Moods.Fog(course.Phrase(4) - 0.4, 64, 100), course.On(course.Phrase(4)));
        course.Put(Moods.Fog(course.Phrase(5) - 1.4, AutumnLevel.Air.From, AutumnLevel.Air.To), course.On(course.Phrase(5)));
        course.Put(Moods.Fog(course.Phrase(6) - 0.4, 62, 100, 1.4f), course.On(course.Phrase(6)));
        course.Put(Moods.Fog(course.Phrase(8) - 0.4, AutumnLevel.Air.From, AutumnLevel.Air.To), course.On(course.Phrase(8)));
        // Less fog, so that the house at the end is visible from far away.
        course.Put(Moods.Fog(course.Phrase(9) - 0.4, 66, 110), course.On(course.Phrase(9)));
    }

    private void Plant(SceneObject tree, double time, bool isLeft, float radius, float height, float nearest, float farthest) =>
        views.PutClear(course, tree.Casts(0.8f * radius, 0.7f * height, paints.Deep), time, isLeft, radius, height, nearest, farthest);
}
