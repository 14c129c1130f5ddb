/*
 * Shows components on the path that steer the line, cut its tail or block its taps. ShowWay runs
 * the legs in a fixed order, and that order matters: ShowTurnedWays widens the floor and
 * ShowTeleports narrows it again. ShowCorners adds its corners to `taken`, so that Fill removes
 * the automatic taps there.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Components on the path that act on the line.
public sealed partial class CourseShow
{
    private void ShowWay()
    {
        ShowTail();
        ShowTurnedWays();
        ShowTeleports();
        ShowResting();
        ShowCorners();
    }

    private void ShowTail()
    {
        var time = Leg(nameof(TrimTailTrigger), nameof(LineTailSetting));
        // `NextHaveTail` applies only to new pieces of the tail, so cut the tail after each change.
        foreach (var (after, hasTail) in new[] { (0.7, false), (1.7, true) })
        {
            // The tail is off from 0.7 and on again from 1.7 seconds, with a cut 0.1 later each
            // time.
            Gate<LineTailSetting>(time + after, tail => tail.NextHaveTail = hasTail);
            Gate<TrimTailTrigger>(time + after + 0.1);
        }
    }

    private void ShowTurnedWays()
    {
        var time = Leg(nameof(HeroRotateTrigger));
        course.Floor(time + 0.3, width: WideFloor);
        // Equal stretches of 0.6 seconds at 20 and -20 degrees cancel the sideways drift, and 0
        // then restores the heading. WayAt is asked at one second, well away from the corners.
        foreach (var (after, angle) in new[] { (0.6, 20), (1.2, -20), (1.8, 0) })
            Gate<HeroRotateTrigger>(time + after, turn => (turn.LocalRotation, turn.Direction) = (new(0, angle, 0), WayAt(time + 1)));
    }

    private void ShowTeleports()
    {
        var time = Leg(nameof(TriggerPlayerTeleport), nameof(TimePlayerTeleport));
        // The jump is 3 to one side and later 3 back, which stays within half of the floor's width
        // of 9.
        var aside = WayAt(time + 1) == GameCharacter.DIRECTION.RIGHT ? 3 : -3;
        Gate<TriggerPlayerTeleport>(time + 0.8, jump => (jump.posXoffset, jump.newDir) = (aside, WayAt(time + 1)));
        course.Put(new SceneObject("Back"), course.On(time + 1.8)).Add<TimePlayerTeleport>(jump =>
        {
            jump.TriggerTime = (float)time + 1.8f;
            jump.posXoffset = -aside;
            jump.newDir = WayAt(time + 1);
        });
        course.Floor(time + LegTime - 0.4, width: PathWidth);
    }

    // Shows sections in which the line ignores taps. Simulated taps in them have no effect.
    private void ShowResting()
    {
        var time = Leg(nameof(DisableInputTrigger), nameof(EndAnimationTrigger));
        // Taps are blocked from 0.4 to 1.2 and again from 1.4 to 2.4 seconds, and the simulated
        // taps fall inside these spans. Input is back before the corner that ends the leg.
        Gate<DisableInputTrigger>(time + 0.4);
        Gate<DisableInputTrigger>(time + 1.2, static taps => taps.Disable = false);
        Gate<EndAnimationTrigger>(time + 1.4);
        Gate<DisableInputTrigger>(time + 2.4, static taps => taps.Disable = false);
        foreach (var after in new[] { 0.7, 0.9, 1.7, 1.9, 2.1 })
            Cue(time + after, static () => LevelsController.INSTANCE.CurrentLevel.OrNull()?.InvokeInput(false));
    }

    // Shows two components that turn the line without a tap, each at its own corner.
    private void ShowCorners()
    {
        var corner = Leg(nameof(GameCharacterChangeDirectionTrigger)) + LegTime;
        // Fill drops automatic taps within 0.1 seconds of this time, so that only the component
        // turns the line.
        taken.Add(corner);
        // Two headings meet at the corner, so the volume gives up the rotation of the path. The
        // direction is read one second later, when the new heading is certain.
        Gate<GameCharacterChangeDirectionTrigger>(corner, turn => turn.newDirection = WayAt(corner + 1)).Transform.LocalEulerAngles = default;
        corner = Leg(nameof(ChangeDirectionTrigger)) + LegTime;
        taken.Add(corner);
        course.Put(new SceneObject("Corner"), course.On(corner)).Add<ChangeDirectionTrigger>(turn => (turn.TriggerTime, turn.Enabled) = ((float)corner, true));
    }
}
