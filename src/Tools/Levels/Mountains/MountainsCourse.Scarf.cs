using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// A giant elk walks through the village ahead of the line. Its scarf trails behind it, and this is the path. Then the elk lies down, and the path leads
// over its back.
internal sealed partial class MountainsCourse
{
    // The time in seconds by which the end of the scarf is ahead of the line.
    private const double Trail = 2.6;

    // The width of the elk that lays the path, as a multiple of its usual width.
    private const float Bearer = 1.15f;

    // The height of the elk's back above the path.
    private const float BackHeight = 7.6f;

    // The times between which the line runs on the path that the elk lays, and on its back.
    private (double From, double To) Laid => (course.Bar(36) + Trail, Ridden.From);
    private (double From, double To) Ridden => (course.Bar(41), course.Bar(43));

    private bool IsLaid(double time) => time > Laid.From && time < Laid.To;

    private void LeadTheLine()
    {
        const float behind = 6, middle = 5.3f;
        const double turn = 1;
        var (start, stop) = (course.Bar(36), Ridden.From - Trail);
        var (from, top) = (course.On(Laid.To), (Ridden.From + Ridden.To) / 2);
        for (var time = Laid.From; time < Ridden.To + 1; time += 0.3)
            course.KeepFree(course.On(time).Up(-Depth).Place with { X = course.Way.MeanX(time, 6, 0.2) }, 11, time);

        var elk = new GreatElk(paints.Fur(isLit: true)).CarriesHuts(paints).Walks(course.Beat, 14).LiesDown(stop + turn);
        elk.Piece.Transform.LocalScale = new(Bearer);
        elk.Piece.Add<Landmark>();
        elk.Neck.Ticks(stop + turn, 1.4f, 1, new(-16, 34, 0), Ease.InOutSine);
        elk.Head.Ticks(stop + turn, 1.4f, 1, new(0, 44, 0), Ease.InOutSine);

        // The elk turns about its middle, until it lies across the path.
        var center = new Vector3(0, -Depth, behind + (12 - middle) * Bearer + 3);
        var rest = course.On(top).Up(-Depth).Place with { X = course.Way.MeanX(top, 8, 0.1) };
        RunAlong("Elk with the path", start, stop, Trail, time => course.On(Math.Clamp(time, Laid.From, Laid.To)).Place, 0.12, Ahead)
            .Part("Lies across", center).Floats(stop, (float)turn, 1, rest - from.Place - center)
            .Part("Turns", default).Ticks(stop, (float)turn, 1, new(0, 90, 0), Ease.InOutSine)
            .Part("Ahead", default, new(0, 180, 0)).Part("Middle", new(0, 0, -middle * Bearer)).Take(elk.Piece.Within(start, stop));

        // The elk sways only a little, although the path runs in a zigzag.
        Vector3 Ahead(double time)
        {
            var here = course.On(Math.Clamp(time, Laid.From, Laid.To)).Place;
            var sway = time > Laid.From && time < Laid.To - 0.4 ? course.On(time + 0.4).Place.X - here.X : 0;
            return here + new Vector3(sway, 0, 24);
        }
    }

    private void RideOverTheBack()
    {
        var (from, to) = Ridden;
        var half = (to - from) * 0.37;
        course.Raise(from, to, (from + half, BackHeight), (to - half, BackHeight), (to, 0));
    }
}
