using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The way of the golden pawn beside the line, over all boards, and its crown.
internal sealed partial class TheWarCourse
{
    // The column of the golden pawn's first square, and the duration of its first move in seconds.
    private const int Opening = 3;
    private const float FirstSeconds = 0.5f;

    // The distance of the pawn to the right of the path, in world units, and how far the pawn lands ahead of the line, in seconds.
    private const float Apart = 7.6f;
    private const double Lead = 1.45;

    // The size of the podium's upper side, and its height, in world units.
    private const float PodiumWidth = 12.4f;
    private const float PodiumHeight = 6.6f;

    // How much the pawn grows when it leaps onto the podium.
    private const float Crowned = 2;

    private readonly List<(double Time, float Seconds, Vector3 Place, float Height)> hops = [];

    // The time at which the hand has moved the pawn.
    private double FirstMove => OnPulse(1.3) + FirstSeconds;

    // The middle of the podium on the ground. The lane behind the finish leads through the podium.
    private Vector3 Podium => course.On(course.Song.End).Place + new Vector3(0, -course.Depth, 12.4f);

    private void SendThePawn()
    {
        PlanTheWay();
        var pawn = new GoldenPawn(paints.Gold, paints.Shine, paints.White, paints.Ink).Build(course.Song, dives + course.Beat / 2);
        var moves = course.Root.Part("Hops", default);
        moves.Add<Landmark>();
        moves.Add<Hopper>(hopper =>
        {
            hopper.times = [.. hops.Select(static hop => MathF.Round((float)hop.Time, 3))];
            hopper.seconds = [.. hops.Select(static hop => hop.Seconds)];
            hopper.places = [.. hops.Select(static hop => hop.Place)];
            hopper.heights = [.. hops.Select(static hop => hop.Height)];
        });
        moves.Part("Grows", default).Swells(course.Bar(35) + 2 * course.Beat - 0.4, 0.4f, 1, new(Crowned), Ease.OutBack).Take(pawn);
        foreach (var hop in hops.Where(hop => hop.Place.Z < Hinge))
            course.KeepFree(hop.Place, 2.8f, hop.Place.Z / CourseWay.Ahead(1));
    }

    private void PlanTheWay()
    {
        var pulse = 1.5 * course.Beat;
        var start = new Vector3(Opening * Square, -course.Depth, 0);
        hops.Add((0, 0.1f, start, 0));
        hops.Add((FirstMove, FirstSeconds, start + new Vector3(0, 0, 2 * Square), 0));
        for (var time = 4 * pulse; time < course.Bar(25) - 0.1; time += pulse) Hop(time, BesideTheWay(time + Lead), time > dives ? 1.8f : 0);
        LeapIntoTheBox(pulse);
        foreach (var time in FifeNotes(Lands + 0.3, Folded - 0.1))
        {
            var place = BesideTheWay(time + Lead);
            Hop(time, place with { Z = Math.Min(place.Z, Hinge - 5) }, 1.8f);
        }

        // The falling board throws the pawn up.
        hops.Add((Folded + pulse, (float)pulse, BesideTheWay(Folded + pulse + Lead), 9));
        foreach (var time in FifeNotes(Folded + pulse + 0.3, course.Bar(34.6))) Hop(time, BesideTheWay(time + Lead), 1.8f);
        ClimbThePodium();

        void Hop(double time, Vector3 place, float height) => hops.Add((time, 0.36f, place, height));
    }

    // The pawn is the first one to jump off the broken board. In the box, it waits for the line.
    private void LeapIntoTheBox(double pulse)
    {
        var arrives = course.Bar(25) + 3 * pulse;
        var place = BesideTheWay(Lands + 1.1);
        hops.Add((arrives, (float)(2.6 * pulse), place, 7));
        for (var time = arrives + pulse; time < Lands - 0.2; time += pulse) hops.Add((time, 0.4f, place, 1.6f));
    }

    // On the last three blows, the pawn leaps onto the podium.
    private void ClimbThePodium()
    {
        var blows = Blows(35);
        hops.Add((blows[0], 0.4f, Podium + new Vector3(PodiumWidth / 2 + 5, 0, -9), 2));
        hops.Add((blows[2], 0.6f, Podium + new Vector3(0, PodiumHeight, 0), 9));
    }

    // Returns the notes of the fife between two times, with at least 0.4 seconds between them. Between the notes, the pawn rests.
    private IEnumerable<double> FifeNotes(double from, double to)
    {
        const double rest = 0.4;
        var before = from - rest;
        foreach (var note in course.Song.Notes("fife", from, to))
        {
            if (note < before + rest) continue;
            before = note;
            yield return note;
        }
    }

    // Returns the position on the ground to the right of the path, and of the detours to the diamonds, where the line is at `time`.
    private Vector3 BesideTheWay(double time)
    {
        var there = Math.Min(time, course.Song.End);
        var depth = CourseWay.Ahead(time);
        return new(course.Ways.Max(way => way.At(there).X) + Apart, GroundAt(depth), depth);
    }
}
