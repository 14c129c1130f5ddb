namespace Segno.Game;

/// <summary>Base of components that act at several times in the song.</summary>
[ForLevels]
public abstract class MultiTimeAnimator : Component
{
    [Authored] public List<float> timeTriggers = [];

    public abstract void OnTimeTrigger();

    // Add the animators now: the level collects all of them after its content has started.
    protected override void Start()
    {
        foreach (var time in timeTriggers)
        {
            var moment = SceneObject.Add<TimeAnimator>();
            moment.TriggerTime = time;
            moment.OnTriggered.Add(OnTimeTrigger);
        }
    }
}
