/*
 * Builds the robot that flies over the line, walks ahead of it and leaves again, and the two
 * prints its boots make. LeapsOver, Lands and LeapsAway time the motions of body and legs, so
 * these stay in step. LeapOver hangs the legs from AddLeg and the upper body below a chain of
 * moving parts, and returns the robot's controller. HeatTheFootprints doesn't use the robot
 * object, but finds the landing spot from the same constants.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The robot leaps over the player from behind and walks backwards ahead of the line. The path runs between its legs.
internal sealed partial class AllAboutUsCourse
{
    private const float LegLength = 10.5f, HipSide = 2.6f, BootSide = 11.5f, WalkerAhead = 30, WalkerSize = 4.1f;

    // The song pauses while the robot flies over the line.
    private double LeapsOver => course.Bar(21.2);
    private double Lands => course.Bar(21.8);
    private double LeapsAway => course.Phrase(5) - 0.55;

    private RoboController LeapOver(out SceneObject left, out SceneObject right)
    {
        const float high = 16, behind = -76;
        var flight = (float)(Lands - LeapsOver);
        var ahead = new SceneObject("Walker", course.Root);
        ahead.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(1.6f, 60, 60), new(0, -Depth - 0.5f, WalkerAhead)));
        // Each part carries one motion and is the parent of the next, so the motions add up. The
        // flight starts at 30 - 76 = -46, which is 46 units behind the line. Its two floats go up
        // and back down, and the even number of half-beat steps also ends on the ground.
        var place = ahead.Part("Leaps away", default).Leaves(LeapsAway, new(0, 90, 40), 0.8f)
            .Part("Flies over", default).Comes(LeapsOver, new(0, 0, behind), flight, Ease.Linear)
            .Part("Leaps", default).Floats(LeapsOver, flight / 2, 2, new(0, high, 0), Ease.OutQuad)
            .Part("Steps", default).Floats(Lands, course.Beat / 2, 2 * (int)((LeapsAway - Lands) / course.Beat), new(0, 0.7f, 0), Ease.OutQuad);
        foreach (var side in new[] { -1, 1 }) AddLeg(place, side);
        place.Solid("Hull " + "-2.6,0 1.6,1 -1.6,0 4,1.7 1.6,0 4,1.7 2.6,0 1.6,1", new(0, LegLength, 0), new(1), paints.Parts.Case);

        // It has no tracks, because AddLeg supplies the legs. At size 4.1, the origin lies at 10.5
        // + 1 - 3.485 = 8.015, so the body begins at 11.5, one unit above the hips.
        var robot = Robot.Build(WalkerSize, paints.Parts, out left, out right, hasTracks: false);
        // The robot stands on its hips, and its body begins 0.85 sizes above its origin.
        place.Part("Upper body", new(0, LegLength + 1 - 0.85f * WalkerSize, 0)).Take(robot);
        Smile(place, robot.Child("Body")!.Child("Head")!, WalkerSize, Lands + 8 * course.Beat, LeapsAway);
        Blink(robot.Child("Body")!.Child("Head")!, WalkerSize);
        course.Put(Moods.Quake(Lands, 0.6f, 0.5f), course.On(Lands));
        foreach (var time in course.Beats(Lands, LeapsAway, every: 2)) SendWave(time, WalkerAhead / CourseWay.Ahead(1));
        return robot.Get<RoboController>()!;
    }

    // Where the robot lands, its boots leave prints on the ground, which glow from then on.
    private void HeatTheFootprints()
    {
        var middle = new Vector3(course.Way.At(Lands).X, 0.115f - Depth, CourseWay.Ahead(Lands) + WalkerAhead - 1);
        foreach (var side in new[] { -1, 1 })
        {
            course.KeepFree(middle + new Vector3(BootSide * side, 0, 0), 5, Lands);
            var print = moving.Solid("Hull -3.6,0 1.6,0.03 -2,0 2.8,0.03 1,0 2.4,0.03 3,0 1.6,0.03", middle + new Vector3(BootSide * side, 0, 0), new(1.4f, 1, 1.4f), paints.Deep);
            var changer = print.Add<ColorChanger>(heat => (heat.duration, heat.colorTo, heat.defaultColor) = (0.5f, Palette.Read("#F0602C"), paints.Deep));
            moving.Calls(Lands, changer, nameof(changer.StartRender), nameof(changer.ResetColor));
        }
    }

    private void AddLeg(SceneObject hips, int side)
    {
        const float knee = 0.5f;
        // The cast drops an unfinished last beat. LeapOver counts its steps in the same way, with
        // two moves per beat for each swing here, so change both together.
        var steps = (int)((LeapsAway - Lands) / course.Beat);
        var leg = hips.Part("Leg", new(HipSide * side, LegLength, 0)).Sways(Lands, course.Beat, steps, new(9 * side, 0, 0));
        var foot = new Vector3((BootSide - HipSide) * side, 1.6f - LegLength, 0);
        // The foot lies 8.9 to the side of the hip and 8.9 below it, so the leg splays by 45
        // degrees, and by -45 on the left.
        var splay = MathF.Atan2(foot.X, -foot.Y) * Maths.Degrees;
        var length = foot.Length();
        leg.Solid("Cylinder 16", knee / 2 * foot, new(2.6f, knee * length, 2.6f), paints.Parts.Metal, new(0, 0, splay));
        leg.Solid("Cylinder 16", (1 + knee) / 2 * foot, new(2, (1 - knee) * length, 2), paints.Parts.Metal, new(0, 0, splay));
        leg.Solid("Sphere 16", knee * foot, new(3.3f), paints.Parts.Case);
        leg.Solid("Hull -4.4,-0.5 0.7,0.6 -3.6,-0.3 2.1,1.2 -1.6,0 2.6,1.6 1,0.3 2.4,1.9 2.4,0.2 1.8,1.7 3,0 0.7,0.8", foot, new(1), paints.Parts.Alarm);
        leg.Solid("Cube", foot + new Vector3(0, -1.5f, -0.6f), new(4.6f, 0.5f, 7), paints.Parts.Ink);
    }
}
