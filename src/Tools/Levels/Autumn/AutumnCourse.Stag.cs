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

    private float Tug => (float)course.Song.BarLength / TugsInBar;

    // The stag waits on the path. In the last bar of each verse, the band tugs three times, and he leaps ahead each time.
    private void LeadThroughTheWood()
    {
        Vector3[] waits = [Beneath(4.8), Beneath(7.4), Beneath(12.6), Beneath(19.8), Beneath(26.4) + new Vector3(-9, 0, 0), Beneath(33) + new Vector3(-14, 0, 0)];
        List<StagLeap> leaps = [];
        foreach (var (i, bar) in new[] { 2, 5, 9, 14, 20 }.Index()) Chase(leaps, bar, waits[i], waits[i + 1]);
        var stag = new GreatStag(paints.Coat);
        // Half of the leaves come out while he leaps: one tuft at each tug, on both antlers in turn.
        foreach (var (i, tuft) in stag.Tufts.Index().Where(static tuft => tuft.Index % 2 == 1)) tuft.Grows(leaps[3 + i / 2].Time + 0.1, 0.5f);
        stag.ShedsLeaves(paints.Coat, leaps.Select(leap => leap.Time + Tug), 10, new(3, -4, -3));
        course.Put(stag.Runs(waits[0], StagSize, paints.Shadow, leaps), new(0, waits[0], 0));
    }

    // From the river on, the stag leaps with each blow of the band. He stands over the path in the avenue, and behind the house at the end.
    private void LeadHome()
    {
        const double lead = 3.5;
        double[] blows = [37, 38, 39, 40, 41, 41.5, 42, 42.5, 43, 43 + 1 / 3.0, 43 + 2 / 3.0, 44, 44.5, 45, 45 + 1 / 3.0, 45 + 2 / 3.0, 46, 47, 48, 49, 50, 51, 52, 53, 54, 55];
        List<StagLeap> leaps = [];
        for (var i = 0; i < blows.Length - 1; i++)
            leaps.Add(new(course.Bar(blows[i]), Tug, Beside(course.Bar(blows[i + 1]) + lead, float.Lerp(10, -12, (float)Math.Clamp(blows[i + 1] - 45, 0, 1))), 4));
        var gate = Beneath(80.9);
        Chase(leaps, 55, leaps[^1].To, gate);
        leaps.Add(new(course.Bar(60 + 2 / 3.0), 1.4f, course.On(course.Song.End).Straight.Moved(16, 19).Up(-course.Depth).Place, 24));
        var start = Beside(course.Bar(37) + lead, 10);
        var stag = new GreatStag(paints.Coat);
        stag.LetsLeavesGo(course.Bar(62), course.Bar(63) - 0.1, 1.2f, start.X - 12);
        // The last notes of the tune blow the leaves over the house.
        stag.ShedsLeaves(paints.Coat, [.. leaps.Select(leap => leap.Time + leap.Seconds), .. course.Notes("recorder", 9).Where(note => note >= course.Bar(63))], 12, new(-7, -2, -9));
        var piece = stag.Runs(start, StagSize, paints.Shadow, leaps);
        course.Put(piece.Grows(course.Phrase(6) - 0.02, 0.02f), new(course.Phrase(6), start, 0));
    }

    // Adds the leaps of a bar, which lead in equal steps from one place to the other.
    private void Chase(List<StagLeap> leaps, int bar, Vector3 from, Vector3 to)
    {
        for (var i = 0; i < TugsInBar; i++) leaps.Add(new(course.Bar(bar) + i * Tug, Tug, Vector3.Lerp(from, to, (i + 1f) / TugsInBar)));
    }

    // Returns the place on the ground below the path at a time.
    private Vector3 Beneath(double time) => course.On(time).Up(-course.Depth).Place;

    // Returns a place on the ground beside the path at a time, measured from the middle of its bends.
    private Vector3 Beside(double time, float right) => Beneath(time) with { X = course.Way.MeanX(time, 8, 0.2) + right };
}
