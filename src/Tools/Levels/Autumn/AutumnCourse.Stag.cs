using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The great stag, whom the line follows through the whole song.
internal sealed partial class AutumnCourse
{
    private const int TugsInBar = 3;

    // The size of the stag as a share of his modelled size.
    private const float StagSize = 0.55f;

    // How far ahead of the line the stag leaps from the river on, in seconds of the song.
    private const double Ahead = 3.5;

    // The bars in which the band plays one blow, and the blows of the others. The stag leaps at each blow.
    private static readonly double[] Blows =
        [37, 38, 39, 40, 41, 41.5, 42, 42.5, 43, 43 + 1 / 3.0, 43 + 2 / 3.0, 44, 44.5, 45, 45 + 1 / 3.0, 45 + 2 / 3.0, 46, 47, 48, 49, 50, 51, 52, 53, 54, 55];

    // The wind that blows the leaves off his antlers from the river on, in world units per second.
    private static readonly Vector3 Gust = new(-7, -2, -9);

    private float Tug => (float)course.Song.BarLength / TugsInBar;

    // The place in the avenue where the line runs between the stag's legs.
    private Vector3 Gate => Beneath(80.9);

    // The leap over the line, from the avenue to the house.
    private StagLeap LeapHome => new(course.Bar(60 + 2 / 3.0), 1.4f, course.On(course.Song.End).Straight.Moved(16, 19).Up(-course.Depth).Place, 24);

    // The stag waits on the path. In the last bar of each verse, the band tugs three times, and he leaps ahead each time.
    private void LeadThroughTheWood()
    {
        Vector3[] waits = [Beneath(4.8), Beneath(7.4), Beneath(12.6), Beneath(19.8), Beneath(26.4) + new Vector3(-9, 0, 0), Beneath(31.7) + new Vector3(-14, 0, 0)];
        StagLeap[] leaps = [.. new[] { 2, 5, 9, 14, 20 }.Index().SelectMany(verse => Chase(verse.Item, waits[verse.Index], waits[verse.Index + 1]))];
        var stag = new GreatStag(paints.Coat).Listens(course.Beats(0, course.Phrase(5), every: 1.5));
        // Half of the leaves come out while he leaps: one tuft at each tug, on both antlers in turn.
        foreach (var (i, tuft) in stag.Tufts.Index().Where(static tuft => tuft.Index % 2 == 1)) tuft.Grows(leaps[TugsInBar + i / 2].Time + 0.1, 0.5f);
        stag.ShedsLeaves(paints.Coat, leaps.Select(static leap => leap.Time + leap.Seconds), 10, new(3, -4, -3));
        Lead(stag, 0, course.Phrase(5), waits[0], leaps);
    }

    // From the river on, the stag leaps beside the path. In the avenue he stands over it, and leaps over the line when the night falls.
    private void LeadThroughTheStorm()
    {
        List<StagLeap> leaps = [];
        for (var i = 0; i < Blows.Length - 1; i++) leaps.Add(new(course.Bar(Blows[i]), Tug, Beside(Blows[i + 1]), 4));
        leaps.AddRange(Chase(55, leaps[^1].To, Gate));
        leaps.Add(LeapHome);
        var stag = new GreatStag(paints.Coat).Listens(course.Beats(course.Phrase(6), course.Phrase(9), every: 1.5));
        stag.ShedsLeaves(paints.Coat, leaps.Select(static leap => leap.Time + leap.Seconds), 12, Gust);
        Lead(stag, course.Phrase(6), course.Phrase(9), Beside(Blows[0]), leaps);
    }

    // The stag lands behind the house and lets his leaves go.
    private void LeadHome()
    {
        var stag = new GreatStag(paints.Coat, hasLooseLeaves: true).Listens(course.Beats(course.Phrase(9), course.Song.End + 3, every: 1.5));
        stag.LetsLeavesGo(course.Bar(62), course.Bar(63) - 0.1, 1.2f, Gate.X - 12);
        stag.ShedsLeaves(paints.Coat, course.Notes("recorder", 9).Where(note => note >= course.Bar(63)), 12, Gust);
        Lead(stag, course.Phrase(9), null, Gate, [LeapHome]);
    }

    // Adds a stag who is there between two times. No trees stand where he lands.
    private void Lead(GreatStag stag, double comes, double? goes, Vector3 start, IReadOnlyList<StagLeap> leaps)
    {
        const float room = 6;
        // He waits below the ground, because hidden objects would not be drawn together later.
        var below = new Vector3(0, -80, 0);
        var piece = new SceneObject("Stag");
        var there = piece.Part("Comes", default).Rises(comes - Cut, below, Cut).Part("Goes", default);
        if (goes is { } end) there.Leaves(end - Cut, below, Cut);
        there.Take(stag.Runs(start, StagSize, paints.Shadow, leaps));
        course.Put(piece, new(comes, start, 0));
        course.KeepFree(start, room, comes);
        foreach (var leap in leaps) course.KeepFree(leap.To, room, leap.Time);
    }

    // Returns the leaps of a bar, which lead in equal steps from one place to the other.
    private StagLeap[] Chase(int bar, Vector3 from, Vector3 to) =>
        [.. Enumerable.Range(0, TugsInBar).Select(i => new StagLeap(course.Bar(bar) + i * Tug, Tug, Vector3.Lerp(from, to, (i + 1f) / TugsInBar)))];

    // Returns the place on the ground below the path at a time.
    private Vector3 Beneath(double time) => course.On(time).Up(-course.Depth).Place;

    // Returns the place of the stag beside the path in a bar. In bar 45 he changes from the right side to the left one.
    private Vector3 Beside(double bar)
    {
        var time = course.Bar(bar) + Ahead;
        return Beneath(time) with { X = course.Way.MeanX(time, 8, 0.2) + float.Lerp(10, -12, (float)Math.Clamp(bar - 45, 0, 1)) };
    }
}
