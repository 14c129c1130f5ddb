/*
 * Lays the autumn landscape along the line in one pass over the song's times. Build creates an
 * instance whose constructor prepares the shared helpers (paints, balloons, kite, damage, road and
 * views), then Raise calls one step after another, each putting its pieces into the same
 * CourseBuilder. Phrase and bar times drive colours, camera views, fog and scenery alike, so
 * moving a phrase in the song moves them together.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>An autumn landscape in which each tap turns the wind.</summary>
internal sealed partial class AutumnCourse
{
    // The duration of a change of colours in seconds. The colours change within a frame, like a cut in a film, because mixed colours look dull.
    private const float Cut = 0.01f;

    private readonly CourseBuilder course;
    private readonly AutumnPaints paints = new();
    /// <summary>
    /// One and a half beats of the song, so two of these fill a bar of three beats.
    /// </summary>
    private readonly float beat;
    private readonly Balloons balloons;
    private readonly Kite kite;
    private readonly StormDamage damage;
    private readonly WindyRoad road;
    private readonly Views views;

    /// <summary>
    /// The right side of a tuple assignment is computed before any field is set. Balloons therefore
    /// repeats the product instead of reading `beat`, which would still be zero; the second
    /// assignment can use the finished fields.
    /// </summary>
    private AutumnCourse(CourseBuilder course)
    {
        (this.course, beat, balloons) = (course, course.Beat * 1.5f, new(paints, course.Beat * 1.5f));
        (kite, damage, road) = (new(paints, beat), new(paints, beat), new(course, paints));
        // The times ascend. Most views tied to a phrase start 0.4 to 1.4 before it; phrase 8 has
        // no entry, so the view of bar 54.5 serves it too.
        views = new(2.6f,
            (0, new(-27, 10, 0), 1.5f),
            (course.Song.Taps[0], new(-27.5f, 3, 0), 1.55f),
            (course.Phrase(2) - 0.4, new(-26.5f, 10, 0), 1.7f),
            (course.Phrase(3) - 0.4, new(-18, -4, 0), 1.8f),
            (course.Phrase(4) - 0.4, new(-12, 12, 0), 1.9f),
            (course.Bar(24.2), new(13, 0, 0), 2),
            (course.Phrase(5) - 1.4, new(-22, 5, 0), 1.45f),
            (course.Bar(34.2), new(-18, -14, 0), 1.6f),
            (course.Phrase(6) - 0.4, new(-22, -11, 0), 1.9f),
            (course.Phrase(7) - 1, new(-26, 0, 0), 1.7f),
            (course.Bar(50) - 0.8, new(-12, 10, 0), 1.85f),
            (course.Bar(54.5), new(-30, 0, 0), 1.6f),
            (course.Phrase(9) - 0.4, new(-27, 0, 0), 1.65f));
    }

    public static void Build(CourseBuilder course) => new AutumnCourse(course).Raise();

    private void Raise()
    {
        road.Lay();
        foreach (var (i, look) in paints.Phrases.Index()) course.Wear(look, course.Phrase(i + 1), Cut);
        // These four looks begin inside a phrase and hold until the next phrase brings its own:
        // the frost, for example, from bar 10 to bar 15.
        course.Wear(paints.Frost, course.Bar(10), Cut);
        course.Wear(paints.Warning, course.Bar(41), Cut);
        course.Wear(paints.Peril, course.Bar(49), Cut);
        course.Wear(paints.Dusk, course.Bar(60), Cut);
        views.Set(course);
        ClearTheAir();
        course.Land(paints.Ground, paints.Deep);
        course.Pattern(Motifs.Leafy, paints.Motif, 0, course.Song.End + 4, 8, every: 3, turn: 50, height: 0.007f);
        course.CrossCorners(_ => Motifs.Leaf(paints.Rust, paints.Gold), course.Bar(4), course.Song.End);
        course.Put(Gale.Stream(paints.Breath, paints.Coat.Leaves[1], paints.Coat.Leaves[3]), new(0, new(0, 5, 12), 0));
        road.Fly();
        road.HerdCows(beat);
        new GroundAntler(course, paints, beat).Grow(course.Bar(24.9), course.Bar(28) - 0.1);
        // Three separate stags share the song, with none between phrases 5 and 6. The second and
        // third both get `LeapHome`, which is still under way at phrase 9, so the exchange happens
        // in mid-air.
        LeadThroughTheWood();
        LeadThroughTheStorm();
        LeadHome();
        RollBale();
        LayGreatLeaves();
        Edge();
        Birches();
        Fields();
        RunRiver();
        Wheat();
        new Patchwork(course, paints, beat).Sew();
        Lull();
        Hill();
        Village();
        Avenue();
        Home();
        Surround();
        StrewLeaves();
        Fly();
        Gale.Blow(course);
    }

    // Moves the fog away while the camera is farther from the path.
    private void ClearTheAir()
    {
        const float far = 72;
        (double Time, float Mist)[] changes = [(course.Phrase(4), far), (course.Phrase(5), AutumnLevel.Mist), (course.Bar(50), far), (course.Phrase(8), AutumnLevel.Mist)];
        // Clearing takes 2 seconds, but the return to the usual fog takes only a `Cut`, together
        // with the new phrase's colours.
        foreach (var (time, mist) in changes)
            course.Put(Moods.Fog(time, mist, AutumnLevel.Farthest, mist == far ? 2 : Cut), course.On(time));
    }

    /// <summary>
    /// Only the shadow is reduced; PutClear gets the full size. A tree of radius 2 and height 5
    /// casts 1.6 by 3.5.
    /// </summary>
    private void Plant(SceneObject tree, double time, bool isLeft, float radius, float height, float nearest, float farthest) =>
        views.PutClear(course, tree.Casts(0.8f * radius, 0.7f * height, paints.Deep), time, isLeft, radius, height, nearest, farthest);
}
