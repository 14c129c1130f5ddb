using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// At the far end of the chassis a robot plays along: each tap moves one of its hands, and the needle beside it.
internal sealed partial class AllAboutUsCourse
{
    private void SetTheStage()
    {
        var stage = new SceneObject("Stage", course.Root);
        stage.Add<Backdrop>();
        stage.Surround(paints.BackWall, Distance + 8);

        const float away = 62;
        var desk = course.Root.Part("Desk", new(0, -Depth, away));
        desk.Add<LineCompanion>(static goes => (goes.LerpSpeed, goes.offset) = (new(1, 60, 60), new(0, -Depth - 0.5f, away)));
        var robot = Robot.Build(4.6f, paints.Parts, out var left, out var right);
        desk.Take(robot);
        desk.Solid("Cube", new(0, 3, -6), new(24, 6, 5), paints.Parts.Case);
        var needles = new List<SceneObject>();
        foreach (var side in new[] { -1, 1 })
        {
            var gauge = Amplifier.Gauge(4.6f, paints.Parts, tilt: 0);
            gauge.Transform.LocalPosition = new(17 * side, 1, 0);
            desk.Take(gauge);
            needles.Add(gauge);
        }

        Touches.PlayInTurn(course, [[left, needles[0]], [right, needles[1]]]);
        var control = robot.Get<RoboController>()!;
        desk.Calls(0, control, nameof(control.InitEvents), nameof(control.InitEvents));
        foreach (var phrase in course.Song.Phrases)
            new SceneObject("Moment", desk).Add<TimeAnimator>(moment => moment.TriggerTime = (float)phrase.Time).OnTriggered.Wire(control, nameof(control.SwitchAnimation), (int)RoboAnimation.idle);
    }
}
