/*
 * Shifts the trigger times of the animators that FindAnimators last stored, so the calls have an
 * order: find, copy, change, restore. A copied time belongs to the animator at the same position
 * in its list, so a new search needs a new copy.
 */
namespace Segno.Game;

/// <summary>For whoever moves a song against its course: shifts the moments of all that moves and turns, and brings them back.</summary>
[ForLevels]
public sealed class ChangeAnimatorsTime : Component
{
    private List<LocalRotAnimator> rotAnimators = [];
    private List<LocalPosAnimator> posAnimators = [];
    private List<float> rotAnimatorsTimesCopy = [];
    private List<float> posAnimatorsTimesCopy = [];

    /// <summary>Seconds to shift by.</summary>
    [Authored] public float triggersOffset;

    [SceneCallable] public void FindAnimators() => (rotAnimators, posAnimators) = (World.FindAll<LocalRotAnimator>(), World.FindAll<LocalPosAnimator>());

    [SceneCallable]
    public void MakeSafeCopy() =>
        (rotAnimatorsTimesCopy, posAnimatorsTimesCopy) = ([.. rotAnimators.Select(static animator => animator.TriggerTime)],
            [.. posAnimators.Select(static animator => animator.TriggerTime)]);

    [SceneCallable]
    public void ChangeTriggerTimes()
    {
        // The offset is added to the present time: two calls with 0.5 shift by 1 second.
        foreach (var animator in rotAnimators.Concat<TimeAnimator>(posAnimators)) animator.TriggerTime += triggersOffset;
    }

    [SceneCallable]
    public void RestoreTimes()
    {
        // Zip ends with the shorter list, so without a copy no time changes.
        foreach (var (animator, time) in rotAnimators.Zip(rotAnimatorsTimesCopy)) animator.TriggerTime = time;
        foreach (var (animator, time) in posAnimators.Zip(posAnimatorsTimesCopy)) animator.TriggerTime = time;
    }
}
