namespace Segno.Game;

/// <summary>
/// An authoring tool for moving a song relative to its course. Shifts the trigger times of the active position and rotation animators, and can restore them.
/// </summary>
[ForLevels]
public sealed class ChangeAnimatorsTime : Component
{
    private List<LocalRotAnimator> rotAnimators = [];
    private List<LocalPosAnimator> posAnimators = [];
    private List<float> rotAnimatorsTimesCopy = [];
    private List<float> posAnimatorsTimesCopy = [];

    /// <summary>The number of seconds by which the trigger times are shifted.</summary>
    [Authored] public float triggersOffset;

    [SceneCallable] public void FindAnimators() => (rotAnimators, posAnimators) = (World.FindAll<LocalRotAnimator>(), World.FindAll<LocalPosAnimator>());

    [SceneCallable]
    public void MakeSafeCopy() =>
        (rotAnimatorsTimesCopy, posAnimatorsTimesCopy) = ([.. rotAnimators.Select(static animator => animator.TriggerTime)],
            [.. posAnimators.Select(static animator => animator.TriggerTime)]);

    [SceneCallable]
    public void ChangeTriggerTimes()
    {
        foreach (var animator in rotAnimators.Concat<TimeAnimator>(posAnimators)) animator.TriggerTime += triggersOffset;
    }

    [SceneCallable]
    public void RestoreTimes()
    {
        foreach (var (animator, time) in rotAnimators.Zip(rotAnimatorsTimesCopy)) animator.TriggerTime = time;
        foreach (var (animator, time) in posAnimators.Zip(posAnimatorsTimesCopy)) animator.TriggerTime = time;
    }
}
