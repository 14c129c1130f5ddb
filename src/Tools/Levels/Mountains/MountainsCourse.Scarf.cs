using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// A giant elk walks through the village ahead of the line. Its scarf trails behind it, and this is the path. Then the elk lies down, and the path leads
// over its back.
internal sealed partial class MountainsCourse
{
    // The times in seconds by which the end of the scarf is ahead of the line: at first, and when the elk lies down.
    private const double Trail = 1.7, LongTrail = 2.7;

    // The width of the elk that lays the path, as a multiple of its usual width.
    private const float Bearer = 1.15f;

    // The height of the elk's back above the path.
    private const float BackHeight = 8.4f;

    // The times between which the line runs on the path that the elk lays, and on its back. From `Hurries` on, the elk walks faster than the line.
    private (double From, double To) Laid => (course.Bar(36) + Trail, Ridden.From);

    private (double From, double To) Ridden => (course.Bar(40.75), course.Bar(42.75));
    private double Hurries => course.Bar(38.9);
    private bool IsLaid(double time) => time > Laid.From && time < Laid.To;

    // Returns by how many seconds a piece of the path comes before the line.
    private double TrailAt(double piece) => double.Lerp(Trail, LongTrail, Math.Clamp((piece - Hurries) / (Laid.To - Hurries), 0, 1));

    private void LayTheScarf()
    {
        course.Floor(Laid.From, width: 2.72f, motion: (piece, comes, goes) => Unrolls(piece, comes + Trail - TrailAt(comes + Trail), goes), lead: Trail,
            every: 0.12);
        var (from, to) = Ridden;
        var climb = (to - from) * 0.37;
        course.Raise(from, to, (from + climb, BackHeight), (to - climb, BackHeight), (to, 0));
        // The path goes on when the elk lies down.
        course.Floor(to, motion: Unrolls, lead: 4.6, every: 0.25);
    }

    private void LeadTheLine()
    {
        const float behind = 5, middle = 5.3f;
        const double turn = 1;
        var start = course.Bar(36);
        var stop = Laid.To - LongTrail;
        var top = (Ridden.From + Ridden.To) / 2;
        KeepTheWayOfTheElkFree();
        var elk = new GreatElk(paints.Fur, hasSnow: false).CarriesHuts(paints).TrailsItsScarf().Walks(course.Beat, 14, start, stop).LiesDown(stop + turn)
            .Blinks(course.Bar(33), course.Bar(34.4), start - 1.4, stop + 1.7).ClosesItsEyes(top - 1, Ridden.To - 0.4);
        elk.Piece.Transform.LocalScale = new(Bearer);
        elk.Piece.Add<Landmark>();
        LookBack(elk, stop + turn, top - 0.9);

        var end = course.On(Laid.To).Place;
        var center = new Vector3(0, -Depth, behind + (12 - middle) * Bearer + 3);
        var rest = course.On(top).Up(-Depth).Place with { X = course.Way.MeanX(top, 8, 0.1) };
        RunAlong("Elk with the path", start, stop, Trail, time => course.On(PieceAt(time)).Place, 0.12, Ahead)
            .Part("Lies across", center).Floats(stop, (float)turn, 1, rest - end - center)
            // The elk waits with its face to the line, turns round, and finally turns until it lies across the path.
            .Part("Turns round", default).Ticks(start - 1.2, 1.2f, 1, new(0, 180, 0), Ease.InOutSine)
            .Part("Turns aside", default).Ticks(stop, (float)turn, 1, new(0, 90, 0), Ease.InOutSine)
            .Part("Middle", new(0, 0, -middle * Bearer))
            .Part("Stands up", default).Comes(course.Bar(32.5), new(0, -50, 0), 1.5f, Ease.OutCubic).Take(elk.Piece);

        // The elk sways only a little, although the path runs in a zigzag.
        Vector3 Ahead(double time)
        {
            var piece = PieceAt(time);
            var here = course.On(piece).Place;
            var sway = piece > Laid.From && piece < Laid.To - 0.4 ? course.On(piece + 0.4).Place.X - here.X : 0;
            return here + new Vector3(sway, 0, 24);
        }
    }

    // Returns the piece of the path that comes `Trail` seconds before `time`.
    private double PieceAt(double time)
    {
        var faster = 1 - (LongTrail - Trail) / (Laid.To - Hurries);
        return Math.Clamp(time < Hurries ? time : Hurries + (time - Hurries) / faster, Laid.From, Laid.To);
    }

    private void KeepTheWayOfTheElkFree()
    {
        for (var time = Laid.From - 1; time < Ridden.To + 1; time += 0.3)
            course.KeepFree(course.On(time).Up(-Depth).Place with { X = course.Way.MeanX(time, 6, 0.2) }, 11, time);
    }

    // The elk turns its head to the line, and then to its own back, on which the line runs.
    private static void LookBack(GreatElk elk, double first, double then)
    {
        elk.Turns(elk.Neck, first, 1.4f, new(-16, 34, 0)).Turns(elk.Head, first, 1.4f, new(0, 44, 0)).Turns(elk.Head, then, 1.6f, new(0, 24, 10));
    }
}
