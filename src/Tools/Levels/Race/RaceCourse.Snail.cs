using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;

namespace Segno.Tools;

// The great snail, whose shell the line meets everywhere: as a hill, on a dial, as a gate, as the moon, as the sun and as the goal.
internal sealed partial class RaceCourse
{
    private const float ShellRadius = 17;

    // The time in seconds at which the car drives through the snail's shell.
    private double Through => course.Bar(28.36);

    private GreatSnail Snail => field ??= new(paints.Snail, course.Song);

    // At the start the snail seems to be a hill behind the town, until her eyes open.
    private void HideAHill(SceneObject sky)
    {
        const float radius = 18;
        var goes = course.Phrase(2) - course.Beat;
        var hill = sky.Part("Hill", At(24, -17.3f) + new Vector3(0, 0, 2)).Shrinks(goes, new(1, 0.01f, 1), course.Beat);
        hill.Take(GreatSnail.BuildShell(radius, paints.Hill));
        hill.Take(Snail.Build(radius, 0, goes, eyes: GreenLight));
    }

    // The snail lies across the road of the ride. Her shell is the gate at its end.
    private void CreepAhead()
    {
        const float start = -30;
        var (comes, place) = (course.Bar(22.9), course.Way.At(Through));
        var lane = new SceneObject("Snail on the road", course.Root);
        lane.Transform.LocalPosition = place with { Y = -Depth };
        lane.Add<Landmark>();
        var snail = lane.Part("Leaps", default).Leaves(Through - 0.1, new(0, 75, 0), 0.42f, Ease.InQuad)
            .Part("Creeps", default).Rises(comes, new(0, 0, start), 6.5f, Ease.InOutSine);
        var shell = snail.Part("Comes", default).Flows(comes, 0.9f, isUpwards: true, Ease.OutBack);
        shell.Answers(course.Song.Taps.Where(tap => tap > comes && tap < Through).Select(static tap => new PlayedNote(tap, 0, 1)), static swells =>
        {
            swells.stretch = new(1.06f, 1.12f, 1);
            swells.attack = 0.05f;
            swells.release = 0.4f;
        });
        shell.Take(GreatSnail.BuildShell(ShellRadius, paints.Coils));
        snail.Take(Snail.Build(ShellRadius, comes, Through, isWhole: false, gaze: Gaze.Player, peers: course.Bar(26.6)));
        // No traffic drives through the snail.
        foreach (var aside in new[] { -16, -12, -8, 8, 12, 16 }) roadworks.Add(lane.Transform.LocalPosition + new Vector3(aside, 0, 0));
    }

    // The snail lies on her side next to the dial, which is her shell. The path crosses her back, so she is flat.
    private void LieByTheDial(Vector3 middle, float radius)
    {
        const float flat = 0.3f;
        var side = new SceneObject("Snail by the dial", course.Root);
        side.Transform.LocalPosition = middle + new Vector3(3, 0.6f, -0.85f * radius);
        side.Transform.LocalEulerAngles = new(90, 0, 0);
        side.Transform.LocalScale = new(1, 1, flat);
        side.Take(Snail.Build(radius, course.Bar(13.4), boards, paints.DimSkin, gaze: Gaze.Ahead));
    }

    // Draws a dark spiral on the moon, a piece with each eighth note. It is complete when the song falls silent.
    private void WindTheMoon(SceneObject moon, float height)
    {
        const int pieces = 24, steps = 5;
        const float turns = 2.5f, outer = 15.5f, inner = 2.5f, broad = 1.7f;
        var from = course.Bar(33);
        var disc = moon.Part("Spiral", new(0, height, -0.4f)).Shrinks(course.Phrase(6) - 0.3, new(1, 0.01f, 1), 0.8f);
        for (var i = 0; i < pieces; i++)
        {
            // Each piece is a little longer than its share, so that no gap shows.
            var way = Enumerable.Range(0, steps + 1).Select(step => (i + 1.04f * step / steps) / pieces)
                .Select(share => (Radius: float.Lerp(inner, outer, share), Turn: MathF.SinCos(-MathF.Tau * turns * share)))
                .Select(static at => new Vector3(at.Radius * at.Turn.Cos, at.Radius * at.Turn.Sin, broad));
            disc.Part("Piece", default).Comes(from + i * course.Beat / 2, default, 0.05f).Board(Ink.Stroke([.. way]), default, 1, 1, 0.01f, paints.MoonDark);
        }
    }

    // The goal is the snail's shell, too. She comes out beside the door and watches how the line arrives.
    private void WaitAtTheGoal(Vector3 goal)
    {
        const float radius = 10.5f;
        var place = new SceneObject("Snail at the goal", course.Root);
        place.Transform.LocalPosition = goal + new Vector3(0, 0, -1.6f);
        place.Add<Landmark>();
        place.Take(Snail.Build(radius, course.Bar(47), course.Song.End + 12, isWhole: false, gaze: Gaze.Player));
    }

    // A small snail rides on the roof of a train, and overtakes the line without any effort.
    private void RideOnTheTrain(SceneObject train, double time)
    {
        const float radius = 2.3f, roof = 7.4f, behind = -17;
        var seat = train.Part("Seat", new(0, roof, behind), new(0, -50, 0));
        seat.Take(GreatSnail.BuildShell(radius, paints.Coils));
        seat.Take(Snail.Build(radius, 0, time + 4, gaze: Gaze.Player));
    }
}
