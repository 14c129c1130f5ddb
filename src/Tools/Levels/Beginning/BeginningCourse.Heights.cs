/*
 * Fills phrase 9 with clouds and two kinds of flight. The small cranes get their way from
 * AlongThePath, which keeps them beside the path, but the great crane goes through Guide, which
 * samples CraneAt to get a position for each moment. Rises and Lands tie the crane to the gap: it
 * is close below the line shortly before Rises and turns away just after Lands. The cloud bank and
 * the crane's height both use Lift, so they fit the higher land.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// Phrase 9: the path runs above clouds, paper cranes fly beside it, and the greatest one carries the line up.
internal sealed partial class BeginningCourse
{
    // The outline of a cloud, like a paper cut-out.
    private static readonly string Cloud = Ink.Shape([.. Enumerable.Range(0, 42).Select(static i => i * MathF.Tau / 42)
        .Select(static angle => (0.76f + 0.24f * MathF.Abs(MathF.Sin(3.5f * angle))) * new Vector2(1.5f * MathF.Cos(angle), MathF.Sin(angle)))]);

    private void AddHeights()
    {
        SpreadClouds();
        LeadTheGreatCrane(course.Phrase(9) - 1);
        (float Aside, float Ahead)[] places = [(-7.5f, 15), (9, 12), (-18, 9), (20, 6), (-29, 3)];
        // The cranes start half a bar apart, but each duration is counted back from the same end,
        // 0.8 seconds before phrase 10, so they finish together. Those farther from the path also
        // fly less far ahead, which makes a slanted formation.
        foreach (var (i, (aside, ahead)) in places.Index())
        {
            var from = course.Phrase(9) - 0.6 + (i + 1) * course.Song.BarLength / 2;
            LeadTheCrane(from, (float)(course.Phrase(10) - 0.8 - from), aside, ahead, i % 2 == 0 ? new(colors.Accent, colors.Flame, colors.Red) : colors.Thread);
        }
    }

    private void SpreadClouds()
    {
        // Sides alternate with each cloud and distances with each pair: left near, right near,
        // left far, right far.
        foreach (var (i, time) in course.Beats(course.Phrase(9) - 1, course.Phrase(10) + 3, every: 2).Index())
            AddCloud(i, time, course.Side(time, i % 2 == 0, i % 4 < 2 ? 5 + 4 * Any(i, 71) : 22 + 9 * Any(i, 71)).Up(1.6f - Depth), 7 + 4 * Any(i, 70));
        // A bank of clouds hides the front of the higher land.
        for (var i = -7; i <= 7; i++)
            AddCloud(i, Lands, course.On(Rises).Moved(14 * i, CourseWay.Ahead(Lands - Rises) - 6 - 3 * Any(i, 72)).Up(Lift - Depth - 3.4f), 9 + 3 * Any(i, 73));
    }

    private void AddCloud(int number, double time, Spot spot, float size)
    {
        // A cloud grows 5 seconds before its own time, but not earlier than 0.3 seconds before the
        // phrase. With a time 8 seconds into the phrase it grows at 3 seconds; with 2 seconds the
        // limit applies. Each movement has its own nested part, so that they add up.
        var from = course.Phrase(9);
        var cloud = new SceneObject("Cloud");
        var drifts = cloud.Part("Sinks", default).Leaves(course.Phrase(10) - 0.6, new(0, -6, 0), 1.2f)
            .Part("Comes", default).Grows(Math.Max(from - 0.3, time - 5), 0.8f, Ease.OutCubic)
            .Part("Drifts", default).Floats(from, 4, 4, new(number % 2 == 0 ? 3 : -3, 0, 0));
        drifts.Sheet(Cloud, default, size, 0.1f, colors.Peak);
        drifts.Sheet(Cloud, new(0.12f * size, 0.6f, 0.16f * size), 0.74f * size, 0.1f, colors.Cloud);
        course.Put(cloud, spot.Straight);
    }

    // The red hill, now a huge crane, flies below the path. At last it carries the line over a gap, up to higher land.
    private void LeadTheGreatCrane(double from)
    {
        const float size = 1.5f;
        // Whole beats only; the divisions below turn them into counts of four-beat sways and
        // two-beat wing strokes.
        var beats = (int)((Lands + 2 - from) / beat);
        Guide("Great crane", from, Lands + 1.6, time => CraneAt(from, time), flock =>
        {
            var crane = flock.Part("Gone", default).Leaves(Lands + 1.3, new(30, -10, 20), 0.8f).Part("Sways", default).Sways(from, 4 * beat, beats / 4, new(0, 9, 0))
                .Part("Leans", default).Ticks(Rises - 0.3, 0.6f, 1, new(-16, 0, 0), Ease.InOutSine).Part("Crane", default);
            crane.Transform.LocalScale = new(size);
            new PaperThread(colors.Red, colors.Rose, colors.Coral).Soar(crane, from, 2 * beat, beats / 2);
            RedHill.Eyes.AddTo(crane, new(2.6f, 0.6f, 4), 2.4f);
        });
    }

    /// <summary>
    /// Guide also asks for times 0.15 seconds before and after each sample, so the result must
    /// depend on the arguments alone and hold slightly outside the flight.
    /// </summary>
    private Vector3 CraneAt(double from, double time)
    {
        // The distances from the path down to the crane, in flight and while it carries the line.
        const float low = 5.6f;
        const float near = 1.3f;
        var comes = Soften(from, 1.6);
        // The approach ends 0.2 seconds before Rises. Halfway, at Rises - 0.8, the crane is 3.45
        // units below the path and 1.5 ahead of the line.
        var carries = Soften(Rises - 1.4, 1.2);
        var leaves = Soften(Lands + 0.1, 1.5);
        // After Lands the x position is held, so the crane no longer follows the turns of the
        // path.
        var aside = float.Lerp(course.Way.MeanX(time, 10, 0.12), course.Way.At(Math.Min(time, Lands)).X, carries);
        var path = course.FloorAt(from).Height + (time < Lands ? course.RaisedAt(time) : Lift);
        var ahead = CourseWay.Ahead(time) + float.Lerp(3, 0, carries) - 46 * (1 - comes);
        return new(aside + 30 * leaves, path - float.Lerp(low, near, carries) - 9 * leaves, ahead + 50 * leaves);

        // Returns a value that goes softly from 0 to 1.
        float Soften(double start, double seconds)
        {
            // Clamping keeps the value at 0 before the start and at 1 afterwards. The curve is
            // flat at both ends, so movements begin and stop without a jerk: a quarter of the time
            // gives about 0.16, half gives 0.5.
            var share = (float)Math.Clamp((time - start) / seconds, 0, 1);
            return share * share * (3 - 2 * share);
        }
    }

    private void LeadTheCrane(double time, float seconds, float aside, float ahead, PaperThread paper)
    {
        const float high = 2.5f;
        const float size = 0.36f;
        var beats = (int)(seconds / beat) + 1;
        var side = Math.Sign(aside);
        var piece = AlongThePath("Crane", time, seconds, aside, ahead, high, new(side * 10, 0, -34), new(1.8f * aside, 6, 34), flock =>
        {
            flock = flock.Part("Leaves", default).Leaves(time + seconds - 1, new(side * 40, 16, 30), 1.6f);
            var crane = flock.Part("Leans", default, new(0, 0, -16 * side)).Sways(time, 4 * beat, beats, new(0, 0, 8)).Part("Crane", default);
            // Subtracting `high` cancels the height of the flight, which puts the shadow 0.2 units
            // above the base height of the clouds beside the path. It is outside "Leans", so it
            // doesn't tilt with the crane.
            var shadow = flock.Part("Shadow", new(-3, 1.8f - high - Depth, 5));
            foreach (var part in new[] { crane, shadow }) part.Transform.LocalScale = new(size);
            paper.Fly(crane, time, beat, beats);
            new PaperThread(colors.Hill, colors.Hill, colors.Hill).Fly(shadow, time, beat, beats);
        });
        piece.Trail(time + 0.3, seconds, 10, 1.6f, high + 4, colors.Accent, colors.Paper);
    }
}
